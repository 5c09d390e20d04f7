import { App } from '#core/App';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ColorType } from '#data/ColorType';
import type { HeroVo } from '#data/HeroVo';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import { parseMarkup } from '#engine/markup';
import { Tween } from '#engine/Tween';

const HEIGHTS = [435, 385, 335, 285] as const;
const LINE = '<font color=0xffffff>{rep1}</font>   <font color={rep4}>{rep2}{rep3}</font>';
const colorOf = (color: number): string => `0x${color.toString(16).padStart(6, '0')}`;

/** In the order in which their changes are told. */
const stats = [
  ['attack', words.attack20171],
  ['armor', words.armor190149],
  ['hp_max', words.health190386],
  ['speed', words.speed20174],
] as const;
export type Stats = Pick<HeroVo, (typeof stats)[number][0]>;

export function hideChanges(lines: readonly Label[]): void {
  lines.forEach((line, at) => {
    Tween.removeAll(line);
    Object.assign(line, { visible: false, y: HEIGHTS[at] });
  });
}

/** Lets a line rise for each value that has changed, the lowest first. */
export function tellChanges(lines: readonly Label[], old: Stats, now: Stats, ms: number): void {
  hideChanges(lines);
  const free = [...lines];
  for (const [stat, name] of stats) {
    const by = now[stat] - old[stat];
    const line = by ? free.shift() : undefined;
    if (!line) continue;
    const [sign, color] = by > 0 ? ['+', ColorType.ATT_UP_COLOR] : ['-', ColorType.ATT_DOWN_COLOR];
    const values = [BaseMessagesList.getMessage(name), sign, Math.abs(by), colorOf(color)];
    line.runs = parseMarkup(LangUtil.substitute(LINE, ...values));
    line.visible = true;
    App.EffectUtils.startScoreEffect(line, ms);
  }
}
