/*
 * Plays three ways of growing a hero against a started game and its server: an ordinary star, the
 * talents with their reset, and a breakthrough. The tests press the views and compare what these
 * show with the data of the client and the server. They share one game that is started once, so
 * what one test spends is gone for the next. Texts for `AlertManger.show` land in `say` and open
 * no window.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { rowsOf } from '#content/tables/rows';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ResType } from '#data/enums';
import { HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList } from '#data/tables';
import { readIds } from '#data/tables/heroes';
import { advance } from '#engine/clock';
import { TouchEvent } from '#engine/touch';
import { startGame } from '#tests/driver/game';
import type { MaterialSlots } from './MaterialSlots';
import type { TalentCell } from './TalentCell';

const roles = rowsOf('BaseRoleList') as unknown as Record<string, number>[];
const line = roles.filter((row) => row.b_role_id === 501);
/**
 * The role id of the same hero at some star; 0 if the table has none.
 */
const of = (stars: number): number => line.find((row) => row.role_quality === stars)?.role_id ?? 0;
/** Others of the same element. */
const kin = roles
  .filter((row) => row.role_quality === 5 && row.role_element === line[0]?.role_element && row.role_id !== of(5))
  .map((row) => row.role_id ?? 0);

/**
 * The first one rises in the ordinary star panel, the second has the talents and the breakthrough.
 */
const [RISING, GREAT] = [
  { role: of(6), level: 100, tier: 6 },
  { role: of(11), level: 200, tier: 11 },
];
const STONES = 200_000;

let game: Awaited<ReturnType<typeof startGame>>;
const say = vi.fn<(text: string) => void>();

beforeAll(async () => {
  // The two copies of the hero's own kind and up to four others of its element are the five-star
  // material: the first test spends four, the last one needs one of the own kind. The nine-star
  // hero is for the breakthrough.
  const heroes = [RISING, GREAT, of(5), of(5), ...kin.slice(0, 4), of(9)];
  game = await startGame({ start: { level: 60, stage: 8, heroes, rewards: { p: { 2: STONES }, d: 600 } } });
  await game.login();
  App.GuideUtils.currGuideId = 100;
  await game.until(() => App.HeroData.indexArr.length === heroes.length);
  vi.spyOn(App.AlertManger, 'show').mockImplementation((_, text) => say(text));
  vi.spyOn(App.HeroData, 'isInLineup').mockReturnValue(false);
});
afterEach(() => {
  App.ControllerManager.close('HeroInfoController');
  say.mockClear();
});
afterAll(() => game.end());

/**
 * The cast hides that a role the player doesn't own gives undefined, which the last test relies
 * on.
 */
const ownOf = (role: number): HeroVo => App.HeroData.indexArr.find((one) => one.role_id === role) as HeroVo;
const data = async () => (await game.server.game()).player(GlobalData.selfRoleVo.uid)!.data;
const stones = (): number => App.BagData.getNumsInBag(2, 2);

/**
 * Waits for the hero's cached details as well as for the view, and only then taps the tab.
 */
async function open(role: number, tab: number): Promise<void> {
  const { urid, level } = ownOf(role);
  const entry = new PrizeVo(ResType.Hero, role, 1);
  App.ControllerManager.open('HeroInfoController', [Object.assign(entry, { urid, level }), [entry]]);
  await game.until(() => GlobalData.heroInfoCacheData[urid] && game.find('HeroInfoMainView'));
  await game.pass(300);
  game.tap(`HeroInfoMainView.tabC.[${tab}]`);
  await game.pass(300);
}
/** Puts the first heroes that are offered into a slot. */
async function fill(slots: string, slot: number, rows: number[]): Promise<void> {
  game.tap(`${slots}.slotC.[${slot}]`);
  await game.pass(300);
  for (const row of rows) game.tap(`HeroStarUpSelectView.heroList.[${row}]`);
  game.tap('HeroStarUpSelectView.okBtn');
  await game.pass(300);
}
const count = (slots: string, slot: number): string => game.text(`${slots}.slotC.[${slot}].conditionTxt`);

test('a star takes the chosen heroes and the price that was shown, but nobody who has become busy', async () => {
  await open(RISING.role, 2);
  const panel = 'HeroStarUpgradePanel';
  expect(count(panel, 0)).toBe('0/4');
  game.tap(`${panel}.starBtn`);
  expect(say).toHaveBeenLastCalledWith('Choose enough heroes for every slot');
  // Five rows are tapped for four places; the count must stay at 4/4.
  await fill(panel, 0, [0, 1, 2, 3, 4]);
  expect(count(panel, 0)).toBe('4/4');

  // One of them is sent to the arena meanwhile.
  const { slots } = game.find(panel) as unknown as { slots: MaterialSlots };
  // Places in a slot count from 1, so this is the first chosen hero.
  const busy = slots.selectedList[0]?.[1] ?? 0;
  const player = await data();
  // Written straight into the server's data, so the client learns of it only through the answer to
  // `req10629`.
  player.lineups[4] = { heroes: [busy, 0, 0, 0, 0, 0], pets: [0] };
  App.HeroData.req10629();
  await game.until(() => App.HeroData.getLockedType(busy) === 2);
  const owned = Object.keys(player.heroes).length;
  // This press must drop the busy hero from the slot and spend nobody.
  game.tap(`${panel}.starBtn`);
  await game.pass(400);
  expect(count(panel, 0)).toBe('3/4');
  expect(Object.keys(player.heroes)).toHaveLength(owned);

  // The arena's defender can't be chosen; the others can.
  await fill(panel, 0, [4, 5]);
  expect(count(panel, 0)).toBe('4/4');
  const price = Number(game.text(`${panel}.costTxt`));
  // Read before the rise, to be compared with the real gains afterwards.
  const promised = ['health', 'attack'].map((gain) => game.text(`${panel}.${gain}Txt`));
  const { hp_max, attack } = ownOf(RISING.role);
  // Kept now because it names the heroes about to be spent; their ids are looked up on the server
  // below.
  const chosen = slots.attr;
  say.mockClear();
  game.tap(`${panel}.starBtn`);
  advance(400); // before the answer
  // A second press before the answer must bring no message, and the stones below show that the
  // price was taken once.
  game.tap(`${panel}.starBtn`);
  await game.until(() => game.views().includes('HeroStarUpSuccessView'));
  expect(say).not.toHaveBeenCalled();
  expect(ownOf(of(7)).urid).toBeGreaterThan(0);
  expect(stones()).toBe(STONES - price);
  const risen = ownOf(of(7));
  // The same rounding as in `drawStarGains`: 1200 after 1000 gives 20%.
  const more = (now: number, before: number): string => `${Math.round(100 * (now / before - 1))}%`;
  expect(promised).toEqual([`Health +${more(risen.hp_max, hp_max)}`, `Attack +${more(risen.attack, attack)}`]);
  for (const urid of (JSON.parse(chosen) as string[][]).flat()) expect(player.heroes[Number(urid)]).toBeUndefined();
  expect(player.heroes[busy]).toBeDefined();
  // The four materials are gone, while the risen hero still counts as one.
  expect(Object.keys(player.heroes)).toHaveLength(owned - 4);

  await game.pass(3000);
  const { combat } = ownOf(of(7));
  expect(game.text('HeroStarUpSuccessView.newC').split('\n').slice(0, 2)).toEqual(['160', String(combat)]);
  game.tap('HeroStarUpSuccessView.bgImg');
  await game.until(() => !game.views().includes('HeroStarUpSuccessView'));
});

test('points are spent on talents tier by tier, and come back for diamonds', async () => {
  await open(GREAT.role, 3);
  const panel = 'TalentUpgradePanel';
  const cell = (name: string): TalentCell => game.find(`${panel}.skill_item${name}`) as TalentCell;
  const press = (name: string): void => void cell(name).dispatchEvent(new TouchEvent(TouchEvent.BEGIN, 1, 0, 0));
  const activable = (): string[] => ['1_1', '1_2', '2_1', '2_2', '3_1', '4'].filter((name) => cell(name).isCanActive);
  expect(activable()).toEqual(['1_1', '1_2']);
  // No talent has been activated yet, so the button only gives a message.
  game.tap(`${panel}.resetBtn`);
  expect(say).toHaveBeenCalledOnce();

  press('1_2');
  await game.pass(300);
  game.tap('PopupTalentActive.yesBtn');
  // Index 1 is the second talent of the first tier, which the cell `1_2` shows.
  const second = readIds(BaseRoleList.getInfo(GREAT.role)?.skill_talent_passive)[1];
  await game.until(() => ownOf(GREAT.role).talent_num === 0);
  expect(ownOf(GREAT.role)).toMatchObject({ talent_list: [second], talent_num: 0 });
  // The next tier is open now, but without a point nothing is offered.
  expect(activable()).toEqual([]);
  // The lower branch and the way on are lit; the upper branch and the next tier stay dark.
  const path = ['1_1', '1_2', '1_3', '2_1'].filter((name) => game.find(`${panel}.line${name}`)?.visible);
  expect(path).toEqual(['1_2', '1_3']);

  const { diamond } = GlobalData.selfRoleVo;
  await game.pass(400);
  game.tap(`${panel}.resetBtn`);
  await game.pass(300);
  game.tap('YesOrNoAlert.yesBtn');
  // With the point back, both talents of the first tier are offered again.
  await game.until(() => activable().length === 2);
  expect(GlobalData.selfRoleVo.diamond).toBe(diamond - 500);
});

test("a breakthrough takes one of the hero's own kind and one of nine stars", async () => {
  await open(GREAT.role, 3);
  // Counted here because the first test may have spent some of this kind.
  const own = App.HeroData.indexArr.filter((one) => one.role_id === of(5)).length;
  game.tap('TalentUpgradePanel.talentBtn');
  await game.pass(300);
  const view = 'TalentOperView';
  await fill(view, 0, [0]);
  // Only one of the two slots is filled, so the press must be refused.
  game.tap(`${view}.starBtn`);
  expect(say).toHaveBeenLastCalledWith('Choose enough heroes for every slot');
  await fill(view, 1, [0]);
  await game.pass(200);
  game.tap(`${view}.starBtn`);
  // The hero must have risen to twelve stars and the window must have closed by itself.
  await game.until(() => ownOf(of(12)) && !game.views().includes(view));
  expect(App.HeroData.indexArr.filter((one) => one.role_id === of(5))).toHaveLength(own - 1);
  expect(ownOf(of(9))).toBeUndefined();
});
