import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseEffectList, BasePvpOperationEffectList } from '#data/tables';
import * as words from '#data/words';

/** What flowers and eggs change while there are none: attack and health. */
const NOTHING = { 106: 0, 126: 0 };
const UNKNOWN = ['', -99, 99] as const;

function effectsIn(text: string): Record<string, number> {
  try {
    return text ? (JSON.parse(text) as Record<string, number>) : NOTHING;
  } catch {
    return NOTHING;
  }
}

/** What the difference of somebody's flowers and eggs does to them, and between which differences it stays so. */
export function bonusText(flowers: number, eggs: number): string {
  const [effect, min, max] = BasePvpOperationEffectList.getEffect(flowers - eggs) ?? UNKNOWN;
  const changes = Object.entries(effectsIn(effect)).map(([id, part]) => {
    const percent = Number((Number(part) * 100).toFixed(2));
    return `${BaseEffectList.GetEffectName(id)}${percent < 0 ? '' : '+'}${percent}%  `;
  });
  const text = (message: number): string => BaseMessagesList.getMessage(message);
  const difference = `${text(words.flowers312171)} − ${text(words.eggs368047)}: ${flowers - eggs}`;
  return `${text(words.info190427)}:\n${changes.join('')}\n${difference}  (${min} ~ ${max})`;
}
