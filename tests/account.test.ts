/*
 * Logs in and out of one running client and compares what singletons, static members and the
 * leftover counters hold at the login screen, before and after a player has gone through the
 * features. `state` turns the members into strings by name, so that two moments can be compared
 * key by key. `login` and `leave` must alternate, and the first snapshot needs one full round
 * before it. Storage keys and the uids of the logins are checked along the way.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { definedClasses, madeInstances } from '#core/classes';
import { controllerNames } from '#core/controllerNames';
import { GlobalData } from '#core/GlobalData';
import { storage } from '#core/storage';
import { Node } from '#engine/Node';
import { EmailSendVo } from '#modules/social/email/EmailSendVo';
import { startGame } from '#tests/driver/game';
import { count } from '#tests/leftovers';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(async () => {
  vi.restoreAllMocks();
  await game.end();
});

/** Tables, art, pools and clocks belong to all accounts. The player's record and first goals come with the login. */
const SHARED =
  /^(Base\w+List|ObjectPool|\w+Manager|\w+Mgr|MessageCenter|GameDispatcher|ResourceUtils|BitmapNumber|GlobalTimer|Preloading|SelfRoleVo)\.|\.(online_time|lastCleanTime|currFrame|records|guideId3days)$/;
/** Settings, and what leads back to the last account. */
const DEVICE = /^(auth_token|login_token|dist_id|dist_name|friendMonsPos|autoZhenrong|autoCompose|(bg|eff)Sound)$/;

/**
 * A replacer for `JSON.stringify`, which would write a Map or Set as `{}`, so that one that has
 * grown would look unchanged. A Map from 'a' to 1 becomes `[["a",1]]`. Nodes shrink to their class
 * name, so what they hold isn't compared.
 */
const plain = (_: string, value: unknown): unknown => {
  if (value instanceof Node) return value.constructor.name;
  return value instanceof Map || value instanceof Set ? [...(value as Set<unknown>)] : value;
};

/** What singletons and static members hold, by their names. */
function state(): Record<string, string | undefined> {
  const holders = [...madeInstances()].map((one) => [one.constructor.name, one] as const);
  const members = [...holders, ...definedClasses()]
    .filter(([, one]) => !(one instanceof Node))
    .flatMap(([name, one]) => Object.entries(one).map(([key, value]) => [`${name}.${key}`, value] as const))
    .filter(([key]) => !SHARED.test(key));
  return Object.fromEntries(members.map(([key, value]) => [key, JSON.stringify(value, plain)]));
}

const HUB = 'WonderfulActController';
const BELOW = ['LoginController', 'MainController', 'CityController', 'ZhanYiControl', 'BattleController'];
/** Every feature by its name, and those of several windows with each of them. */
const features: (readonly [name: string, arg?: unknown])[] = [
  ...controllerNames.filter((name) => !BELOW.includes(name)).map((name) => [name] as const),
  ...Array.from({ length: 20 }, (_, window) => [HUB, [window]] as const),
  ...['ArenaHGView', 'DFLineupView', 'CrossServerPvp'].map((view) => ['ArenaControl', view] as const),
  ['LevelupController', [1, 60, 20]],
];

test('nothing that a player has opened is left for the next account', async () => {
  game = await startGame({ start: { level: 150, stage: 400, vip: 8, rewards: { d: 1000 } } });
  const { main, login, pass, until } = game;
  await main.onAddToStage();
  const leave = async (next = ''): Promise<void> => {
    App.SendEvent.dispatchEventWith('ACCOUNT_SWITCH');
    storage.setItem('auth_token', next);
    await until(() => game.views().includes('LoginView') && GlobalData.serverData);
    await pass(5000);
  };
  await login();
  await leave();
  // The round before this lets the first login make and fill what stays for good; otherwise that
  // would count as left behind.
  const before = { ...state(), ...count() };

  await login();
  const { uid } = GlobalData.selfRoleVo;
  const token = storage.getItem('auth_token') ?? '';
  const stored = vi.spyOn(storage, 'setItem');
  // Some can't be opened without saying what they are to show.
  vi.spyOn(console, 'error').mockReturnValue();
  const opened = new Set<string>();
  for (const [name, arg = null] of features) {
    try {
      App.ControllerManager.open(name, arg);
    } catch {}
    // oxlint-disable-next-line no-await-in-loop -- one after the other
    await pass(500);
    for (const view of game.views()) opened.add(view);
    // The level-up feature comes last in the list and isn't closed here, so the account is left
    // without that cleaning up.
    if (name !== 'LevelupController') App.ControllerManager.closeAll();
  }
  App.ControllerManager.open('EmailController', Object.assign(new EmailSendVo(1, 1, 'Ann')));
  await until(() => game.find('EmailSendView.contentTxt'));
  Object.assign(game.find('EmailSendView.contentTxt')!, { text: 'Only for Ann' });
  // Openings that throw are swallowed above, so this keeps the test from passing when hardly
  // anything has opened.
  expect(opened.size).toBeGreaterThan(60);
  expect(stored.mock.calls.map(([key]) => key).filter((key) => !key.startsWith(`${uid}`) && !DEVICE.test(key))).toEqual(
    [],
  );

  await leave();
  const after: Record<string, unknown> = { ...state(), ...count() };
  // Only keys of the first snapshot are compared. A value that has gone since reads as undefined
  // and is told; a key that is new isn't.
  const left = Object.entries(before).filter(([key, value]) => after[key] !== value);
  expect(left.map(([key, value]) => `${key}: ${value} became ${String(after[key])}`)).toEqual([]);
  await login();
  expect(GlobalData.selfRoleVo.uid).not.toBe(uid);
  // The token goes back into storage during the switch, and the next login must then bring the
  // same uid as before.
  await leave(token);
  await login();
  expect(GlobalData.selfRoleVo.uid).toBe(uid);
});
