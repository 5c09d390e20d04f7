/*
 * Checks hero stats against small hand-made tables whose sums can be followed on paper. The first
 * test builds heroes from their sources through HeroVo; the second asks App.HeroData how much each
 * source contributes, and what an unowned hero would have. Several rows carry large values, such
 * as 9999 or 7000, that must not count, so a wrongly applied condition shows at once.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { HeroVo } from './HeroVo';
import { PetData } from './PetData';
import { fillTable } from './tables';

const role = {
  role_profession: 2,
  role_element: 3,
  hp_max: 1000,
  attack: 100,
  armor: 50,
  speed: 100,
  initial_combat: 10,
  skill_passive: '[]',
};
/**
 * Table columns hold effects as JSON text, not as objects.
 */
const json = JSON.stringify;

beforeAll(() => {
  fillTable('BaseRoleList', [
    { role_id: 404, role_quality: 4, ...role },
    { role_id: 707, role_quality: 7, ...role, skill_passive: '[1, 2, 99]' },
    { role_id: 1212, role_quality: 12, ...role },
  ]);
  // The highest level for each quality: a hero of quality 4 stops at level 11, one of quality 9 at
  // 41.
  fillTable('BaseRoleStepList', [
    { ability_step: 4, level_r: 11 },
    { ability_step: 7, level_r: 21 },
    { ability_step: 9, level_r: 41 },
    { ability_step: 12, level_r: 101 },
  ]);
  // Skill 2 needs quality 10, which role 707 can't reach, and skill 99 in its list has no row at
  // all.
  fillTable('BaseSkillList', [
    { skill_id: 1, ability_step_limit: 7 },
    { skill_id: 2, ability_step_limit: 10 },
  ]);
  const effect = { skill_is_addition: 1 };
  fillTable('BaseSkillEffectList', [
    { skill_effect_id: 1, skill_id: 1, effect_id: 106, effect_value: 0.1, ...effect },
    { skill_effect_id: 2, skill_id: 1, effect_id: 101, effect_value: 7, skill_is_addition: 0 },
    { skill_effect_id: 3, skill_id: 2, effect_id: 101, effect_value: 1000, ...effect },
    { skill_effect_id: 4, skill_id: 3, effect_id: 176, effect_value: 0.126, ...effect },
  ]);
  // All three items give 10 attack, but only item 1 matches the role's profession 2 and adds the
  // 100 armor. Profession 0 doesn't count as a match.
  const item = { item_suits_id: 5, item_effect: json({ 101: 10 }), item_pro_effect: json({ 141: 100 }) };
  fillTable('BaseItemList', [
    { item_id: 1, item_use_type: 1, item_profession: 2, ...item },
    { item_id: 2, item_use_type: 2, item_profession: 1, ...item },
    { item_id: 3, item_use_type: 3, item_profession: 0, ...item },
  ]);
  // Three worn parts reach the tiers for 2 and 3, not the one for 4.
  const tiers = { 2: { 106: 0.1 }, 3: { 126: 0.5 }, 4: { 101: 9999 } };
  fillTable('BaseItemSuitsList', [{ item_suits_id: 5, suits_effect: json(tiers) }]);
  fillTable('BaseGemSuitsList', [{ suits_id: 8, suits_effect: json({ 151: 3, 166: 0.05 }) }]);
  // Effect id, value and, if given, the element it is meant for. The role has element 3, so hp_max
  // gains 100 + 50 and not the 7000.
  const triples = [
    [121, 100],
    [121, 50, 3],
    [121, 7000, 4],
  ];
  fillTable('BaseArtifactList', [{ artifact_id: 6, artifact_effect: json(triples) }]);
  fillTable('BaseRoleSkinList', [{ skin_id: 7, skin_effect: json({ 101: 20 }) }]);
});
afterEach(() => void vi.restoreAllMocks());

// For the last row attack is 370 + 30 + 20 + 5 + 10 = 435, times 1.1 from the suit = 478.5,
// rounded down to 478. For 707, quality 12 is cut to 9 and level 99 to 41; skill 1 then raises
// attack from 1400 to 1540.
test.each([
  [
    'its stars and level end at the role',
    [404, 5, 99],
    {},
    { attack: 360, hp_max: 3600, armor: 100, speed: 168, combat: 1070 },
  ],
  [
    '6 to 9 stars are one role',
    [707, 12, 99],
    {},
    { attack: 1540, hp_max: 14000, armor: 250, speed: 288, combat: 4133 },
  ],
  ['all sources', [1212, 12, 1], 'all', { attack: 478, hp_max: 5775, armor: 150, speed: 163, hit: 0.05, crit: 0.13 }],
] as const)('%s', (_what, [id, quality, level], sources, stats) => {
  vi.spyOn(App, 'PetData', 'get').mockReturnValue({ getAllPetAttribute: () => [0, 0] } as unknown as PetData);
  const all = sources === 'all';
  const hero = new HeroVo({ a: 1, i: all ? [1, 2, 3, 0, 999] : [], m: all ? { x: 3 } : undefined });
  const bonuses = all ? [{ 101: 3 }, null, { 101: 2 }] : [null, null, null];
  const pets: [number, number] = all ? [10, 0] : [0, 0];
  const [gem, artifact, skin] = all ? [8, 6, 7] : [0, 0, 0];
  hero.setData(id, quality, level, hero.items, gem, artifact, bonuses[0], skin, bonuses[1], bonuses[2], pets);
  expect(hero).toMatchObject(stats);
});

test('where a stat comes from, and a hero who is not owned', () => {
  const heroes = App.HeroData;
  vi.spyOn(App, 'PetData', 'get').mockReturnValue({ getAllPetAttribute: () => [10, 0] } as unknown as PetData);
  // Guild bonuses are kept by profession, here the role's 2.
  heroes.buffs = { 2: { 101: 5 } };
  heroes.setHomeBuffData(json({ 101: 0.1, 151: 4, 166: 0.01, 167: 0.02 }));
  const hero = new HeroVo({ b: 1212, d: 12, c: 1, i: [1, 2, 3], j: { suits_id: 8 }, ha: 7, m: [3] });
  // The home's tenth is taken after the suit's: 478.5 * 0.1 is 47.85, shown as 48.
  const shares = heroes.getPropertyValue('attack', hero);
  // The suit gives a tenth of the 435 that are there without it.
  expect(shares).toEqual({
    base: 370,
    equip: 74,
    gem: 0,
    decoration: 0,
    tech: 5,
    hero_base: 0,
    pet: 10,
    skin: 20,
    home: 48,
    skill: 0,
  });
  const crit = heroes.getPropertyValue('crit', hero);
  // Shares keep their exact value here, 0.126, where the hero's own stat is rounded to 0.13.
  // Effects 166 and 167 both count as hit, hence 0.03.
  expect([crit.base, crit.skill, heroes.getPropertyValue('hit', hero).home]).toEqual([undefined, 0.126, 0.03]);
  expect(heroes.getPropertyValue('speed', hero).home).toBe(4);
  // For a hero who isn't owned the level cap comes from the row's own quality, 7, so level 99
  // becomes 21 although the quality rises to 9. Attack is 840 * 1.1 = 924.
  expect(heroes.getHeroBaseInfo(707, 12, 99)).toMatchObject({ quality_lv: 9, attack: 924, hp_max: 8400 });
  heroes.reset();
  expect([heroes.buffs, heroes.homeBuff]).toEqual([{}, undefined]);
});
