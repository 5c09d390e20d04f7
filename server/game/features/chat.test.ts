import { expect, it } from 'vitest';
import type { ChatRecord } from '#modules/social/chat/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { play, type TestPlayer, testGame } from '#server/game/testPlayer';
import { isNeighbour } from '#server/game/world/Neighbours';
import { lines } from '#server/game/world/people';
import { hasUnread } from '#server/game/world/talk';

const [WORLD, GUILD, GAME, EVERYBODY] = [1, 2, 3, 4];
const TOO_SOON = 414200;
const [REPORT, STORED, CAMPAIGN] = [P.SCENE_FIGHT_UP, 99, 1];

const read = (player: TestPlayer, channel = WORLD): ChatRecord[] => player.ask(P.CHAT_SHOW_UP, { channel }).chats;
const own = (player: TestPlayer, channel?: number): string[] =>
  read(player, channel).flatMap(({ c, h }) => (isNeighbour(c) || !c ? [] : h));

it('carries what players say to those who should hear it, as one plain line', () => {
  const { join, pass } = testGame({ start: { level: 30, vip: 3 } });
  const [ann, bob] = [join().login(), join().login()];
  const say = (msg: string, channel = WORLD): unknown => ann.ask(P.CHAT_SEND_UP, { msg, channel, lang: 'vi' });
  expect(say('Look: <share>1_2</share>\n\u202eHi')).toEqual({ ok: 1 });
  expect(bob.last(P.PUSH_DOPUSHCHAT_DOWN)).toMatchObject({
    a: WORLD,
    c: ann.role.data.id,
    g: 3,
    h: 'Look: < share>1_2< /share> Hi',
    i: 'vi',
  });
  expect([
    say('Too soon'),
    say('I have no guild', GUILD),
    say('   ', EVERYBODY),
    say('x'.repeat(200), EVERYBODY),
    ann.ask(P.CHAT_SEND_UP, { msg: 'Hi', channel: EVERYBODY, lang: 'x'.repeat(9000) }),
  ]).toEqual([TOO_SOON, 30_001, 30_001, 30_001, 30_001]);
  pass(10);
  ann.ask(P.CHAT_SETTING_UP, { is_hide_vip: 1 });
  const heroes = (): unknown[] => bob.ask(P.USER_INFO_UP, { uid: ann.role.data.id }).v.filter(Boolean);
  expect(heroes()).not.toEqual([]);
  ann.ask(P.USER_SETHEROSTATE_UP, { a: 2 });
  expect(heroes()).toEqual([]);
  say('Hello, worlds', EVERYBODY);
  expect([own(bob), own(bob, EVERYBODY), own(bob, GAME)]).toEqual([[own(ann)[0]], ['Hello, worlds'], []]);
  expect(bob.last(P.PUSH_DOPUSHCHAT_DOWN)).toBeUndefined();
  expect(read(bob, EVERYBODY).findLast(({ c }) => c === ann.role.data.id)?.g).toBe(0);
  for (let line = 0; line < 60; line += 1) {
    pass(10);
    say(`Line ${line}`);
  }
  expect([read(bob).length, own(bob).at(-1)]).toEqual([50, 'Line 59']);
});

it('tells nobody of new lines by somebody who is blocked', () => {
  const { join, game, pass } = testGame({ start: { level: 30 } });
  const [ann, bob] = [join().login(), join().login()];
  const guild = game.guilds.found(ann.role, { name: 'Owls', notice: '', flag: 1, language: '' });
  game.guilds.enter(guild, bob.role.data.id);
  for (const channel of [WORLD, GUILD]) {
    pass(10);
    expect(ann.ask(P.CHAT_SEND_UP, { msg: 'Hi', channel, lang: 'en' })).toEqual({ ok: 1 });
  }
  const before = hasUnread(bob.role);
  bob.ask(P.CHAT_ADDBLACKLIST_UP, { a: ann.role.data.id, b: 1 });
  expect([before, hasUnread(bob.role)]).toEqual([true, false]);
});

it('lets neighbours speak once, at their hour, in the language of whoever listens', () => {
  const { player, clock, game } = play({ level: 60 });
  const heard: ChatRecord[] = [];
  const from = clock.now / 1000;
  for (let ping = 0; ping < 6 * 1200; ping += 1) {
    clock.now += 10_000;
    heard.push(...player.exchange(P.USER_PING_UP).flatMap(({ m, d }) => (m === P.PUSH_DOPUSHCHAT_DOWN ? d : [])));
  }
  const listed = [WORLD, GAME, EVERYBODY].flatMap((channel) => read(player, channel)).filter(({ j }) => j > from);
  const lines = (records: ChatRecord[]): string[] => records.map(({ a, c, h, j }) => `${j} ${a} ${c} ${h}`).toSorted();
  expect(heard.length).toBeGreaterThan(8);
  expect(lines(heard)).toEqual(lines(listed));
  expect(heard.every(({ c }) => !c || isNeighbour(c))).toBe(true);
  const foreign = read(player).find(({ i }) => i !== 'en');
  expect(game.translate(foreign!.h, foreign!.i, 'en')).toMatch(/^[\x20-\x7e…]+$/);
  expect(game.translate('What a player wrote', 'en', 'ja')).toBeNull();
  // Whoever has been away finds it in the lists.
  clock.now += 12 * 3_600_000;
  expect(player.exchange(P.USER_PING_UP).filter(({ m }) => m === P.PUSH_DOPUSHCHAT_DOWN)).toEqual([]);
});

it('lets somebody greet back now and then, once a day, with words that rest after it', () => {
  const { player, pass, game } = play({ level: 60 });
  const greetings = (): string[] =>
    read(player).flatMap(({ c, h }) => (isNeighbour(c) && greeted.includes(h) ? h : []));
  const greeted = lines.filter(({ kind }) => kind === 'greeted').map(({ text }) => text.en);
  const heard: string[] = [];
  for (let day = 0; day < 8; day += 1) {
    for (const msg of ['Hello!', 'Hello again', 'High up']) {
      player.ask(P.CHAT_SEND_UP, { msg, channel: WORLD });
      pass(60);
    }
    heard.push(...greetings().filter((one) => !heard.includes(one)));
    pass(24 * 3600 - 180);
  }
  expect(heard.length).toBeGreaterThan(3);
  expect(game.store.get('chat/1.1')?.filter(({ line }) => line)).toHaveLength(heard.length);
});

it('tells truly what is shared, and keeps a fight for as long as its line', () => {
  const { player, ids, pass, game } = play({
    level: 60,
    heroes: [{ role: 502, level: 30, gem: { gem_id: 1, suits_id: 2 } }],
  });
  const urid = ids.find((id) => player.role.data.heroes[id]?.gem)!;
  const share = (request: number, fields: object): unknown => {
    pass(10);
    return player.ask(request, fields);
  };
  expect(share(P.HERO_SHARE_UP, { urid, channel: WORLD })).toEqual({ ok: 1 });
  expect(share(P.GEM_SHARE_UP, { a: WORLD, b: urid })).toEqual({ ok: 1 });
  expect([
    share(P.ITEM_SHARE_UP, { channel: WORLD, item_id: 99 }),
    share(P.HERO_SHARE_UP, { urid: 5, channel: 1 }),
  ]).toEqual([30_001, 30_001]);
  const { wrid } = player.ask(REPORT, { ty: CAMPAIGN, fsid: 1 });
  const fight = { a: WORLD, b: wrid, d: CAMPAIGN, e: 999, f: 7, g: 0, h: 'Nobody', i: 'Mo|ck' };
  expect(share(P.SCENE_WARSHARE_UP, { ...fight, b: 'other' })).toBe(30_001);
  expect(share(P.SCENE_WARSHARE_UP, fight)).toEqual({ ok: 1 });
  const [hero, gem, war] = own(player);
  expect([hero, gem]).toEqual([
    expect.stringMatching(/^<share>502_30_\d+_.*\[{"gem_id":1,"suits_id":2}\]_0<\/share>$/),
    '<gem>1|2</gem>',
  ]);
  const [copy, type, level, rival, won, , mock] = war!.replace(/<\/?war>/g, '').split('|');
  expect([type, level, rival, won, mock]).toEqual(['1', '60', '7', '1', 'Mo ck']);
  for (let more = 0; more < 12; more += 1) player.ask(REPORT, { ty: CAMPAIGN, fsid: more + 2 });
  expect(player.ask(REPORT, { ty: STORED, wrid: copy }).wrid).toBe(copy);
  for (let line = 0; line < 50; line += 1) share(P.CHAT_SEND_UP, { msg: 'So long', channel: WORLD });
  expect(game.store.get(`reports/${copy}`)).toBeUndefined();
});
