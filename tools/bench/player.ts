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
  BattleLineupController: [],
  AdvancedRoadController: [],
  HerosController0: [],
  HeroInfoController: [open('HerosController'), tap('HerosMainView.cellList1[0]')],
  BattleLineupController2: [open('ZhanYiControl'), tap('ZhanYiView.bossBtn')],
  'World map': [open('ZhanYiControl'), tap('ZhanYiView.mapBtn')],
  'Idle rewards': [open('ZhanYiControl'), tap('ZhanYiView.rewardsBtn')],
  Wishes: [open('HeroSummonController'), tap('HeroSummonNewView.shopBtn1')],
};

/** What goes on longest in front of players, how to get there from the town, and how to tell that it goes on. */
export const scenes: Record<string, { steps: string[]; goesOn: string }> = {
  'The town at rest': { steps: [], goesOn: `game.find('CityView').stage` },
  'The town dragged': { steps: [`bench.drag('CityView.scroller')`], goesOn: 'bench.dragged > 300' },
  'A list that is scrolled': {
    steps: [open('HerosController'), `bench.scroll('HerosMainView.cellList1')`],
    goesOn: `game.find('HerosMainView.cellList1').scrollY > 0`,
  },
  'Ten summons': {
    steps: [open('HeroSummonController'), tap('HeroSummonNewView.zhaoHTBtn')],
    goesOn: `game.find('HeroSummonNewView.showGp').visible`,
  },
};

/** The way to a fight; its last step begins it. Results are shown to those who are in the campaign's tab. */
export const fight = [tap('MainView.zhanyiBtn'), tap('ZhanYiView.bossBtn'), tap('BattleLineupView2.saveBtn')];
export const fighters = { level: 90, vip: 8, stage: 45, heroes: heroes.slice(0, 20) };
