import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { AuraTotals } from './BattleLineupUtil';

/** What they stand for: health, attack, damage reduction, resistance to control. */
const NAMES = [words.health20172, words.attack20171, words.damageReduction20182, words.controlResist20181];

/** Writes what an aura gives in four lines. Those that have nothing to tell stay away, with what they stand in. */
export function drawTotals(
  { heroNum, health, attack, reduceDamage, resistControl }: AuraTotals,
  lines: readonly Label[],
  [color, nameColor]: readonly [sum: string, name: string],
  holders: readonly Node[] = lines,
): void {
  const sums = [health, attack, reduceDamage, resistControl];
  lines.forEach((line, at) => {
    const sum = sums[at] ?? 0;
    line.color = color;
    line.runs = [
      { text: `+${at === 1 || !Number.isInteger(sum) ? sum : sum.toFixed(1)}%  ` },
      { text: BaseMessagesList.getMessage(NAMES[at] ?? 0), color: nameColor },
    ];
    const holder = holders[at];
    if (holder) holder.visible = heroNum > 0 && (at < 2 || sum > 0);
  });
}
