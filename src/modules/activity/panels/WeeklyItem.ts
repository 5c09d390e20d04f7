import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseVipMallList, type Info } from '#data/tables';
import * as words from '#data/words';
import { GreatItem, type Pack } from './GreatItem';

const SCROLL = 5;

/** Scrolls come second, behind what stands out most. */
function scrollsSecond(prizes: PrizeVo[]): PrizeVo[] {
  if (prizes.length < 3) return prizes;
  const others = prizes.filter(({ id }) => Number(id) !== SCROLL);
  return [...others.slice(0, 1), ...prizes.filter(({ id }) => Number(id) === SCROLL), ...others.slice(1)];
}

/** A pack of the week or of the month. One of them costs nothing. */
export class WeeklyItem extends GreatItem {
  /** It costs nothing. */
  isGet = false;

  constructor() {
    super('WeeklyItemSkin');
  }

  protected override draw(vo: Pack): void {
    super.draw(vo);
    const { mID, mState: left } = vo;
    this.isGet = BaseVipMallList.GetPriceD(mID) === 0;
    this.buyBtn.skinName = this.isGet ? 'ButtonFASkin' : 'ButtonFSkin';
    this.buyBtn.icon = this.isGet && left > 0 ? GlobalData.dian : '';
    if (this.isGet) this.buyBtn.msg = left > 0 ? words.free21023 : words.claimed21521;
    this.skinState = !this.isGet ? '' : left > 0 ? 'ready' : 'done';
  }

  protected override drawPack(pack: Info<'BaseVipMallList'>): void {
    if (Number(pack.act_id) !== ActType.WeeklyBonus) {
      this.drawCells(scrollsSecond(PrizeParser.parse0(pack.prizes)));
      return;
    }
    const [shown, extras] = [PrizeParser.parse0(pack.show_prizes), PrizeParser.parse0(pack.extra_prizes)];
    this.drawCells([...shown, ...extras], extras, shown.length || 2);
  }
}
defineClass('WeeklyItem', WeeklyItem);
