import { MovieClip } from '#engine/MovieClip';
import { Box } from '#engine/Node';
import { App } from './App';
import { defineClass, peerOf } from './classes';

/** A hero as on the battlefield, who goes back to standing after each blow. */
export class MCAn extends Box {
  texpngUrl = '';
  effectJsonUrl = '';
  standFrameNum = 0;
  role: MovieClip | null = null;
  action: string;
  private loads = 0;

  constructor(
    public res: string,
    public initAction: string,
    _times = -1,
  ) {
    super();
    this.action = initAction;
    this.load();
  }

  private get battleRate(): number {
    return peerOf('BattleUtils').FRAME ?? 18;
  }

  private load(): void {
    const load = (this.loads += 1);
    this.texpngUrl = `${this.res}_png`;
    this.effectJsonUrl = `${this.res}_json`;
    const { ResourceUtils } = App;
    ResourceUtils.leave(this);
    const shown = (): unknown => load === this.loads && this.show();
    ResourceUtils.loadResource([this.texpngUrl, this.effectJsonUrl], [], shown, null, this);
  }

  private show(): void {
    if (!this.res) return;
    if (!this.role) {
      this.role = this.addChild(new MovieClip());
      this.role.addEventListener('loop', this.onLoop, this);
    }
    const { role } = this;
    role.movieClipData = App.ResourceUtils.getMCDataByHeroNo(this.res);
    const stand = role.frameLabels.find(({ name }) => name === 'stand');
    this.standFrameNum = stand ? stand.last - stand.first + 1 : 0;
    this.changeAction(this.initAction);
  }

  private onLoop(): void {
    if (this.action === 'attack' || this.action === 'skill') this.changeAction('stand');
  }

  changeRes(res: string): void {
    this.res = res;
    this.action = this.initAction;
    this.load();
  }

  changeAction(action: string, times = -1): void {
    if (!this.role) return;
    this.action = action;
    // Standing takes a second, however many frames it has.
    this.role.frameRate = action === 'stand' ? this.standFrameNum : this.battleRate;
    this.role.playFrom(action, times);
  }

  dispose(): void {
    this.loads += 1;
    App.ResourceUtils.leave(this);
    this.texpngUrl = this.effectJsonUrl = this.res = this.action = this.initAction = '';
    this.role?.removeAllListeners();
    this.role?.stop();
    if (this.role) this.removeChild(this.role);
    this.role = null;
    this.parent?.removeChild(this);
  }
}
defineClass('MCAn', MCAn);
