import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { HeroPicker, type PickerArg, type PickMaps } from '#modules/heroes/api';
import { LINEUP_LEVEL } from '#ui/openLineups';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { GROWING } from './FusionSlots';
import type { HeroComposeSelectSkin } from './PickerSkins';

/** Heroes whom the player has locked, and who are busy with nothing else. */
const LOCKED = 1;

export interface HeroComposeSelectView extends Pick<Parts<typeof HeroComposeSelectSkin>, 'slotCell'> {}

/** Chooses the heroes for a slot of the fusion. The slot stands above them. */
export class HeroComposeSelectView extends HeroPicker {
  protected override readonly skinFile = 'HeroComposeSelectSkin';
  protected override readonly frame = 400;

  override open(param: PickerArg): void {
    Object.assign(this.slotCell, { isShowPro: false, currNum: 0, needNum: param[4] });
    [this.slotCell.vo] = param;
    this.slotCell.herosCell.hideLevelTxt();
    super.open(param);
  }

  override updateHeroNum(picked: number, count: number): void {
    super.updateHeroNum(picked, count);
    this.slotCell.conditionTxt.text = `${picked}/${count}`;
    this.slotCell.setGrayFilter(picked < count);
  }

  /** The hero who grows keeps his place in the line-ups. */
  protected override get isSpending(): boolean {
    return this.param?.[1] !== GROWING;
  }

  protected override refuse(urid: number, busy: number): void {
    if (busy === LOCKED || GlobalData.selfRoleVo.level < LINEUP_LEVEL) {
      App.HeroData.loctedAlert(urid);
      return;
    }
    const question = `${App.HeroData.loctedAlertStr(urid)}\n${BaseMessagesList.getMessage(words.changeYourLineupsNow428303)}`;
    whenAgreed(question, () => App.ControllerManager.open('ZhenRongController', urid));
  }

  protected override announce(picks: PickMaps): void {
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.HERO_COMPOSE_SELECT_UPDATE, picks));
  }
}
