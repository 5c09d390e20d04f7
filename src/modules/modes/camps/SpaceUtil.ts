import { GlobalData } from '#core/GlobalData';
import type { CampReply, CampsReply } from './replies';

/** What the screens of the camps know together: the server's last word, and what they leave for one another. */
export class SpaceUtil {
  static showData: CampsReply | null = null;
  static campData: CampReply | null = null;
  /** A fight was begun from the list of camps: the next reply is for the fight's view. */
  static spaceFightFlag = false;
  /** The last fight has won the camp's last scene. */
  static spaceLast = false;
  static spaceSceneId = 0;

  static dispose(): void {
    this.showData = this.campData = null;
    this.spaceFightFlag = false;
  }
}
GlobalData.onDispose(() => {
  SpaceUtil.dispose();
  Object.assign(SpaceUtil, { spaceLast: false, spaceSceneId: 0 });
});
