import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import type { GuildSkillSkin, GuildSkillTotalSkin } from './GuildSkillSkins';
import type { Total } from './slots';

type Panel = Pick<Parts<typeof GuildSkillSkin>, 'totalC' | 'totalList'>;

/** A row with its gap, and what stands above and below all rows. */
const [ROW, MARGINS] = [36, 42];
/** The panel's foot, right over the button. */
const FOOT = 32;

/** The panel with what all techs of a page give, for as long as its button is pressed. */
export function showTotals({ totalC, totalList }: Panel, totals: readonly Total[]): void {
  totalList.removeChildren();
  for (const { name, value } of totals) {
    const row = new Component('GuildSkillTotalSkin') as Component & Parts<typeof GuildSkillTotalSkin>;
    row.nameTxt.text = name;
    row.valueTxt.text = value;
    totalList.addChild(row);
  }
  totalC.height = MARGINS + ROW * totals.length;
  const y = FOOT - totalC.height;
  Tween.removeAll(totalC);
  Object.assign(totalC, { visible: true, alpha: 0, y: y - 6 });
  Tween.of(totalC).to({ alpha: 1, y }, 150);
}

export function hideTotals({ totalC, totalList }: Panel): void {
  Tween.removeAll(totalC);
  totalC.visible = false;
  totalList.removeChildren();
}
