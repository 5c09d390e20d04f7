/** Three hundred heroes of all kinds, as a player has after some months. */
const kinds = [502, 503, 504, 507, 508, 509, 511, 512, 601, 602, 603, 607, 901, 902, 410, 421, 433, 319, 362, 101, 201];
export const heroes = [
  { role: 1101, level: 200, tier: 11 },
  ...Array.from({ length: 300 }, (_, at) => kinds[at % kinds.length] as number),
];

export const open = (feature: string): string => `game.App.ControllerManager.open('${feature}')`;
const tap = (part: string): string => `game.tap('${part}')`;

/**
 * How windows are opened that need more than their feature's name; the last step is the one measured. A feature with no
 * steps opens none by itself. All other features are found and opened by name.
 */
export const windows: Record<string, string[]> = {
  LoginController: [],
  MainController: [],
  CityController: [],
  GuideController: [],
  BattleController: [],
  BaseTipController: [],
  EnemyLineupController: [],
  HerosController0: [],
  HeroInfoController: [open('HerosController'), tap('HerosMainView.cellList1[0]')],
  BattleLineupController2: [open('ZhanYiControl'), tap('ZhanYiView.bossBtn')],
  'World map': [open('ZhanYiControl'), tap('ZhanYiView.mapBtn')],
  'Idle rewards': [open('ZhanYiControl'), tap('ZhanYiView.rewardsBtn')],
  Wishes: [open('HeroSummonController'), tap('HeroSummonNewView.shopBtn1')],
};

/** What goes on longest in front of players, and how to get there from the town. */
export const scenes: Record<string, string[]> = {
  Town: [],
  'A list that is scrolled': [open('HerosController'), `bench.scroll('HerosMainView.cellList1')`],
  'Ten summons': [open('HeroSummonController'), tap('HeroSummonNewView.zhaoHTBtn')],
  Fight: [open('ZhanYiControl'), tap('ZhanYiView.bossBtn'), tap('BattleLineupView2.saveBtn')],
};
