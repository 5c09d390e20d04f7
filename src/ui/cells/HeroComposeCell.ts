import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { defineKind } from '#engine/theme';
import { BaseCell } from './BaseCell';
import type { HeroComposeCellSkin } from './HeadSkins';

const PULSE = 500;
/** Languages whose names are short. */
const LARGE = ['zh_CN', 'zh_TW', 'en'];

export interface HeroComposeCell extends Parts<typeof HeroComposeCellSkin> {}

/** A place for heroes to be spent. It shows what its owner tells it; set the counts before `vo`. */
export class HeroComposeCell extends BaseCell<PrizeVo> {
  needNum = 0;
  currNum = 0;
  /** How many heroes could be chosen, and who. */
  canNum?: number;
  canSelectData?: PrizeVo[];
  /** Its number among its owner's places. */
  postion?: number;
  isShowPro = true;

  constructor() {
    super('HeroComposeCellSkin');
    this.nameTxt.text = '';
    this.pro.source = '';
    // Taps are for the whole cell.
    this.childrenTakeTouch = false;
  }

  override get vo(): PrizeVo | null {
    return this.herosCell.vo;
  }
  override set vo(vo: PrizeVo | null) {
    this.nameTxt.size = LARGE.includes(GlobalData.LANGUAGE) ? 22 : 18;
    this.herosCell.vo = vo;
    if (vo) this.nameTxt.text = vo.id > 0 ? vo.name : messageWith(words.starHero315901, vo.star);
    this.showAddicon(false);
    this.conditionTxt.text = `${this.currNum}/${this.needNum}`;
    const profession = vo?.profession ?? 0;
    this.pro.source = this.isShowPro && profession >= 1 && profession <= 5 ? `base-zhiyes${profession}` : '';
  }

  /** A plus that pulses while heroes are missing. */
  showAddicon(shown: boolean): void {
    const { addicon } = this;
    App.EffectUtils.stopFlicker(addicon);
    Object.assign(addicon, { scaleX: 1, scaleY: 1, alpha: 1, visible: shown });
    if (shown) App.EffectUtils.startFlickerAdd(addicon, PULSE);
  }
  showDian(shown: boolean): void {
    this.dianImg.visible = shown;
  }
  setGrayFilter(shown: boolean): void {
    this.herosCell.setBgFilter(shown);
  }
  setGrayBgFilter(shown: boolean): void {
    this.herosCell.setBgFilter(shown);
  }
  /** Only how many it takes: nothing can be chosen here. */
  setHelpNum(): void {
    this.conditionTxt.text = String(this.needNum);
  }

  override dispose(): void {
    this.showAddicon(false);
    this.herosCell.vo = null;
    super.dispose();
  }
}
defineClass('HeroComposeCell', HeroComposeCell);
defineKind('heroComposeCell', HeroComposeCell);
