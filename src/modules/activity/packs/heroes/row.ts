import { GlobalData } from '#core/GlobalData';
import { ActType as A } from '#data/ActType';
import type { ActVo } from '#data/ActVo';

/** From which VIP and player level on the row of packs shows each of them. */
const gates: Readonly<Record<number, readonly [vip: number, level: number]>> = {
  [A.CustomChoosePack1]: [0, 0],
  [A.CustomChoosePack2]: [0, 0],
  [A.CustomChoosePack3]: [0, 0],
  [A.CustomChoosePack4]: [0, 0],
  [A.SixFourEightBonus1]: [4, 20],
  [A.SixFourEightBonus]: [4, 20],
  [A.SkinGift]: [2, 20],
  [A.SkinGift1]: [2, 20],
  [A.SkinGift2]: [0, 0],
  [A.SkinGift3]: [0, 0],
  [A.hero328Gift1]: [2, 20],
  [A.hero328Gift2]: [2, 20],
};
export const heroPackEvents = Object.keys(gates).map(Number);

const orderOf = ({ m_info }: ActVo): number => Number(m_info?.act_order ?? 0);
export const sorted = (acts: readonly ActVo[]): ActVo[] =>
  [...acts].sort((a, b) => orderOf(a) - orderOf(b) || b.m_act_id - a.m_act_id);

/** How many tabs let the row turn without an end. */
const repeats: Readonly<Record<number, number>> = { 2: 3, 3: 2, 4: 2 };
/** The place in the middle of the screen. */
export const CENTRE = 2;

/** The packs that this player may see, from the left: the first one in the middle, those already looked at last. */
export function inRow(acts: readonly ActVo[]): ActVo[] {
  const { vip, level } = GlobalData.selfRoleVo;
  const open = acts.filter(({ m_act_id }) => {
    const [fromVip, fromLevel] = gates[m_act_id] ?? [0, 0];
    return vip >= fromVip && level >= fromLevel;
  });
  const isKnown = ({ m_is_show }: ActVo): boolean => Number(m_is_show) === 1;
  const packs = [...open.filter((act) => !isKnown(act)), ...open.filter(isKnown)];
  const row = Array.from({ length: repeats[packs.length] ?? 1 }, () => packs).flat();
  return row.length > 1 ? [...row.slice(-CENTRE), ...row.slice(0, -CENTRE)] : row;
}
