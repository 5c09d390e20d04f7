import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import { messageWith } from '#data/messageWith';
import { BaseSceneList } from '#data/tables';
import * as words from '#data/words';
import { Collection } from '#engine/Collection';
import { parseMarkup } from '#engine/markup';
import { nextWaiting, prepareBoxes, stageName, waiting } from '#modules/battle/api';
import type { BoxReply, BoxRow } from '#modules/battle/boxes/boxes';
import { MainIconTypeCons, MainUIUtil } from '#modules/main/api';
import { BountyTab } from './BountyTab';
import { STAGES } from './CampBase';
import { LevelChallengeItem } from './LevelChallengeItem';
import { READY, TAKEN } from './replies';

/** The pictures of those who wait, and their portraits. */
const portraits = [1, 4, 6];

/** The boxes that wait at the campaign's stages. */
export abstract class LevelTab extends BountyTab {
  protected last_scene_id = 0;
  /** The player was asked to the place of fusion, and didn't come. */
  protected cancelcalBack = false;
  private boxes = new Collection<BoxRow>();

  protected wireLevels(): void {
    this.levelList.rowClass = LevelChallengeItem;
    this.levelPro.slideDuration = 0;
    this.levelPro.labelFunction = (value, maximum) => `${value}/${maximum}`;
  }

  showLevelsChallenge(list: readonly BoxRow[], isForced = false): void {
    if (!isForced && this.objDiff(list, GlobalData.levelsChallengeCacheData)) return;
    GlobalData.levelsChallengeCacheData = list;
    const rows = list.map(([stage, state]): BoxRow => [Number(stage), Number(state)]);
    const top = prepareBoxes(rows);
    this.levelList.collection = this.boxes = new Collection(rows);
    this.levelList.validateNow();
    this.levelList.scrollY = Math.min(top, this.levelScr.maxY);
    this.decideTitleHeroImg();
  }

  getBoxPrize({ a }: BoxReply): void {
    const box = this.boxes.source.find(([stage]) => stage === Number(a));
    if (box) {
      box[1] = TAKEN;
      this.boxes.updated(box);
      GlobalData.levelsChallengeCacheData = this.boxes.source.map(([stage, state]) => [stage, state]);
      this.decideTitleHeroImg();
    }
    this.settle(
      STAGES,
      this.boxes.source.some(([, state]) => state === READY),
    );
  }

  getCurLevelStr(stage: number): string {
    return stageName(BaseSceneList.getInfo(stage), (id) => BaseMessagesList.getMessage(id));
  }

  /** Who waits next. The way there begins where the one before him stood. */
  decideTitleHeroImg(): void {
    const last = this.last_scene_id;
    const next = nextWaiting(this.boxes.source, last);
    this.levelTitleG.visible = next !== undefined;
    this.levelOverTxt.visible = !next;
    if (!next) return;
    const { stage, says } = next;
    const at = waiting.indexOf(next);
    const from = waiting[at - 1]?.stage ?? 0;
    this.levelBg.source = `bootCamp_levelChallege${at + 1}_jpg`;
    this.levelHeroImg.source = `free_hero_icon${portraits[at]}`;
    this.levelTxt1.text = messageWith(words.clearStage306546, this.getCurLevelStr(stage));
    this.levelTxt2.runs = parseMarkup(BaseMessagesList.getMessage(says));
    this.levelTxt3.text = last < stage ? messageWith(words.stagesToGo302691, stage - last) : '';
    Object.assign(this.levelPro, { maximum: stage - from, value: last - from });
  }

  /** The gift's heroes become a greater one by fusion. */
  getGiftFunc(): void {
    const question = messageWith(words.isYoursVisitHero306520, BaseMessagesList.getMessage(words.melsansParcel312998));
    const go = (): void => {
      App.ControllerManager.close('BootCampController');
      MainUIUtil.openMainSys('');
      App.SendEvent.dispatchEvent(new GameEvent(GameEvent.GO_HEROCOMPOSE));
    };
    App.AlertManger.showWin('', question, false, go, () => (this.cancelcalBack = true));
  }
  /** Whoever didn't want to go yet is led there once back in the town. */
  protected leadToFusion(): void {
    if (!this.cancelcalBack) return;
    this.cancelcalBack = false;
    if (GlobalData.iconSelectedNum !== MainIconTypeCons.CITY) {
      GlobalData.dataguideToComposeMelSanisstart1 = true;
      return;
    }
    GlobalData.dataguideToComposeMelSanisopen = true;
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.GO_HEROCOMPOSE));
  }
}
