import { ActType } from '#data/ActType';
import type { ActVo } from '#data/ActVo';
import type { PrizeVo } from '#data/PrizeVo';
import { SkinCons } from '#data/SkinCons';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import { definePanel, PackPanel, type WonderfulActController } from '#modules/activity/api';
import { single } from '#ui/offers/sales';
import { wrapText } from '#ui/wrapText';

const { BlackFridayCard, NewYearCard } = ActType;
const looks: Readonly<Record<number, { line: number; color: number; outlineColor: number; last: string }>> = {
  [BlackFridayCard]: { line: words.oneCardFourRewards23257, color: 0xfce183, outlineColor: 0x1c3b8b, last: 'x240' },
  [NewYearCard]: { line: words.startTheNewYear23258, color: 0xfcf5a5, outlineColor: 0x7a530e, last: 'x320' },
};
/** What stands on the cells goes by their places: essence, one thing, diamonds, stones. */
const inPlaces = (prizes: PrizeVo[]): PrizeVo[] => {
  const [most, ...rest] = prizes.sort((a, b) => b.num - a.num);
  return most ? [most, ...rest.splice(-1), ...rest] : [];
};
const events = Object.keys(looks).map(Number);

export interface BlackFridayCardPanel extends Record<`prizeTxt${0 | 1 | 2 | 3}`, Label> {
  desc1: Label;
}

/** A card of the season: four rewards at once, each with its number written on it. */
export class BlackFridayCardPanel extends PackPanel {
  constructor(controller: WonderfulActController | null, skin: string = SkinCons.BlackFridayCardPanelSkin) {
    super(controller, {
      ...{ skin, events, saleOf: single, order: inPlaces, limit: () => '', button: 'shines' },
      mark: (cell) => cell.showHideNumTxt(false),
    });
    wrapText(this.desc1);
  }

  protected override drawAct(act: ActVo): void {
    super.drawAct(act);
    const look = looks[act.m_act_id];
    if (!look) return;
    const { line, color, outlineColor, last } = look;
    Object.assign(this.desc1, { msg: line, color, outlineColor });
    ['x88k', 'x1', 'x500', last].forEach((text, at) => {
      this[`prizeTxt${at as 0 | 1 | 2 | 3}`].text = text;
    });
  }
}
definePanel('BlackFridayCardPanel', BlackFridayCardPanel, ...events);
