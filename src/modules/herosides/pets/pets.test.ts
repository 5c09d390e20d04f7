/*
 * Plays the pet screen from end to end: a started game with its server, real taps, and waiting
 * until the player's data show the result. Each test first calls `enter`, which fills the shared
 * `game` and leads to the barn; the hook afterwards ends that game. What the server has granted is
 * read from `App.PetData`, what the player sees from the labels. Some tests make the server refuse
 * or delay one answer through its switches.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { CityUtil } from '#modules/main/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import type { PetMainNewView } from './PetMainNewView';

/**
 * Set by `enter`, so nothing may use it before that.
 */
let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

/**
 * Pet id to level, for example `{ 1: 1, 2: 2 }`; pets that aren't owned are missing, and without
 * data it is empty.
 */
const levels = () => Object.fromEntries(Object.values(App.PetData.currData ?? {}).map(({ a, b }) => [a, b]));
const barn = () => App.ViewManager.getView(ViewConst.PetMainNewView) as unknown as PetMainNewView;
/**
 * Sends a single touch event straight to the node, so a test can begin a hold and end it much
 * later.
 */
const touch = (path: string, type: string) => (game.find(path) as Node).dispatchEventWith(type);

async function enter(rewards: object): Promise<void> {
  game = await startGame({ start: { level: 30, stage: 40, rewards } });
  await game.login();
  // The building can only be clicked once the main screen stands.
  await game.until(() => game.find('TopHeadPanel'));
  CityUtil.clickBuilding(6);
  // The view exists before it has chosen a pet, so the wait is for the pet.
  await game.until(() => barn()?.pet, 'the barn');
  await game.pass(600);
}

test('the first pet moves in, grows while the button is held, and makes every hero stronger', async () => {
  await enter({ g: 1e6 });
  const combat = () => Object.values(App.HeroData.memberList).map((hero) => hero.combat);
  // Taken before the pet moves in, since the last step compares each hero with this list by
  // position.
  const before = combat();
  game.tap('PetMainNewView.activeBtn');
  await game.until(() => levels()[1] === 1, 'the pet');
  touch('PetMainNewView.upBtn', TouchEvent.BEGIN);
  await game.until(() => (levels()[1] ?? 0) >= 6, 'some levels');
  touch('PetMainNewView.upBtn', TouchEvent.END);
  // Lets answers still under way arrive, so that `reached` is the final level.
  await game.pass(300);
  const reached = levels()[1];
  // The tap that ends a hold raises nothing.
  touch('PetMainNewView.upBtn', TouchEvent.TAP);
  // Time enough for an unwanted level to show up before the comparison.
  await game.pass(500);
  expect([levels()[1], game.text('PetMainNewView.levelTxt')]).toEqual([reached, `LV. ${reached}/30`]);
  game.tap('PetMainNewView.closeBtn');
  await game.until(() => combat().every((now, at) => now > (before[at] ?? 0)), 'stronger heroes');
});

test('a level lands on the pet that it was asked for, also when another is shown by then', async () => {
  await enter({ g: 1e6, p: { 19: 500, 52: 30 } });
  for (const pet of [1, 2]) {
    // Heads count from 0 and pets from 1, so pet 2 is `headTab[1]`.
    touch(`PetMainNewView.headTab[${pet - 1}]`, TouchEvent.TAP);
    await game.pass(300);
    game.tap('PetMainNewView.activeBtn');
    await game.until(() => levels()[pet] === 1, `pet ${pet}`);
  }
  game.tap('PetMainNewView.upBtn');
  // Switches to pet 1 right after asking for pet 2's level, without waiting for the answer.
  touch('PetMainNewView.headTab[0]', TouchEvent.TAP);
  expect(barn().pet?.info.chariot_id).toBe(1);
  await game.until(() => levels()[2] === 2, 'the level');
  // Pet 2 has risen, while the label still tells the level of pet 1, which is shown.
  expect([levels(), game.text('PetMainNewView.levelTxt')]).toEqual([{ 1: 1, 2: 2 }, 'LV. 1/30']);

  // A refusal leaves everything as it was, and the button alive.
  const { switches } = await game.server.game();
  switches.behave(P.CHARIOT_UPGRADECHARIOT_UP, { refuse: 30001, times: 1 });
  await game.pass(300);
  // This tap meets the one refusal; the next one is answered normally, so the level ends at 2.
  game.tap('PetMainNewView.upBtn');
  await game.pass(500);
  game.tap('PetMainNewView.upBtn');
  await game.until(() => levels()[1] === 2, 'the level after a refusal');
});

test('what became of a pet is found out when the answer got lost', async () => {
  await enter({ g: 1e6 });
  const { switches } = await game.server.game();
  // Holds back one answer for a minute, so the pet has to become known in another way.
  switches.behave(P.CHARIOT_ACTIVATECHARIOT_UP, { delay: 60_000, times: 1 });
  game.tap('PetMainNewView.activeBtn');
  await game.until(() => levels()[1] === 1, 'the pet');
  game.tap('PetMainNewView.upBtn');
  await game.until(() => levels()[1] === 2, 'its level');
  switches.behave(P.CHARIOT_RESETCHARIOT_UP, { delay: 60_000, times: 1 });
  await game.pass(300);
  game.tap('PetMainNewView.resetBtn');
  await game.pass(600);
  game.tap('AlertSkin.yesBtn');
  await game.until(() => levels()[1] === 1, 'the new beginning');
  expect(game.text('PetMainNewView.levelTxt')).toBe('LV. 1/30');
});
