import { HomesteadType as Type } from '#data/HomesteadType';
import { messageWith } from '#data/messageWith';
import * as words from '#data/words';

/** What the tree's levels open, by the names of the buildings. */
const buildings: readonly [level: number, ...names: number[]][] = [
  [2, words.goldMine364019, words.academy306066],
  [3, words.diamondMine364022],
  [6, words.farm364132],
  [7, words.crystalMine364135],
  [13, words.farm364133, words.crystalMine364136],
];
/** What the academy's levels open: the skills and what they are called. */
export const lessons: readonly (readonly [level: number, name: number, skill: Type])[] = [
  [4, words.healthBoost306089, Type.SciHp],
  [5, words.attackBoost306091, Type.SciAtt],
  [5, words.speedBoost306092, Type.SciSpeed],
  [10, words.farming306085, Type.SciFarm],
  [11, words.crystalMining306087, Type.SciSpar],
  [13, words.diamondMining306081, Type.SciDiamond],
  [14, words.goldMining306083, Type.SciGold],
  [15, words.pvpHealth306093, Type.SciPVPHp],
  [16, words.pvpDodge306094, Type.SciPVPDodge],
  [17, words.pvpAttack306095, Type.SciPVPAtt],
  [18, words.pvpSpeed306096, Type.SciPVPSpeed],
  [19, words.pvpAccuracy306097, Type.SciPVPHit],
];
/** The war room's levels that open the second wild area and those behind it. */
const areas = [4, 7, 10, 13, 16, 18];

const listed = (names: readonly number[]): string => names.map((name) => messageWith(name)).join(' · ');

/** What the next levels of the tree, the academy or the war room lead to. */
export function nextStep(kind: number, level: number): string {
  if (kind === Type.TreeGod) {
    const [opens, ...names] = buildings.find(([needed]) => needed > level) ?? [];
    return opens ? `${messageWith(words.opensAtGuardianTree364067, opens)}\n${listed(names)}` : '';
  }
  if (kind === Type.Science) {
    const [opens] = lessons.find(([needed]) => needed > level) ?? [];
    if (!opens) return messageWith(words.theNextLevelRaises190449);
    const names = lessons.filter(([needed]) => needed === opens).map(([, name]) => name);
    return messageWith(words.lvUnlocks364165, opens, listed(names));
  }
  const opens = areas.find((needed) => needed > level);
  return opens ? messageWith(words.aNewWildArea306064, opens) : messageWith(words.allWildsAreOpen364186);
}

/** The wild area that a new level of the war room has opened. */
export const openedArea = (level: number): number => (areas.includes(level) ? areas.indexOf(level) + 2 : 0);
