import { expect, it } from 'vitest';
import type { GuildEntry, GuildShow, LogEntry } from '#modules/guild/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { play, testGame, type TestPlayer } from '#server/game/testPlayer';
import { isNeighbour } from '#server/game/world/Neighbours';

const [DAY, TEAPOTS] = [24 * 3600, 'Teapots'];
const [FAILED, LEADER, TAKEN] = [30_001, 21_288, 418_240];

const guilds = (player: TestPlayer): GuildEntry[] =>
  [1, 2].flatMap((a) => player.ask(P.GUILD_RECOMMEND_UP, { a, lang: 'en' }));
const show = (player: TestPlayer): GuildShow => player.ask(P.GUILD_SHOW_UP);
const idOf = (player: TestPlayer): number => player.role.data.id;
const founding = { guild_name: 'Owls', guild_logo_id: 7, guild_bulletin: 'Hoot', lang: '' };

it('lets a player into a guild of neighbours, who sign in and write into its log', () => {
  const { player, pass, join } = play({ level: 23 });
  const teapots = guilds(player).find(({ c }) => c === TEAPOTS);
  expect(teapots).toMatchObject({ h: 11, m: 1, f: 4 });
  const frames = player.exchange(P.GUILD_APPLYJOIN_UP, { guild_id: teapots?.a });
  expect(frames.find(({ m }) => m === P.PUSH_DOPUSHMAINBASE_DOWN)?.d).toMatchObject({
    o: teapots?.a,
    q: TEAPOTS,
    r: 3,
  });
  const { g, i } = show(player);
  expect([i.length, i.filter((one) => one.i === 1).length, i.find(({ a }) => a === idOf(player))?.i]).toEqual([
    12, 1, 3,
  ]);
  pass(3 * DAY);
  const later = show(player);
  expect(later.g - g).toBeGreaterThan(3 * 300);
  const log: LogEntry[] = player.ask(P.GUILD_SHOWLOGS_UP, { lang: 2 });
  expect(log.map(({ b }) => b)).toContainEqual(expect.stringMatching(/^<MSG_419306\|0_.+>$/));
  // A friend sees at once who has signed in.
  const friend = join().login();
  friend.ask(P.GUILD_APPLYJOIN_UP, { guild_id: teapots?.a });
  player.frames.length = 0;
  const signed = friend.ask(P.GUILD_SIGN_UP);
  expect([signed.guild_exp, friend.role.count('p', 14), friend.ask(P.GUILD_SIGN_UP)]).toEqual([
    later.g + 300,
    20,
    190_345,
  ]);
  expect(player.last(P.GUILD_SHOW_DOWN)).toMatchObject({ g: later.g + 300, h: 13, j: 0 });
  // Whoever leaves waits a day.
  friend.ask(P.GUILD_QUIT_UP);
  expect(player.last(P.GUILD_SHOW_DOWN).h).toBe(12);
  expect(friend.ask(P.GUILD_APPLYJOIN_UP, { guild_id: teapots?.a }).expire_time).toBeGreaterThan(0);
  pass(DAY);
  expect(friend.ask(P.GUILD_APPLYJOIN_UP, { guild_id: teapots?.a })).toEqual({ guild_id: teapots?.a });
});

it('fills a founded guild with neighbours, who stay in it', () => {
  const { player, pass, game } = play({ level: 23, vip: 1, rewards: { d: 100 } });
  expect(player.ask(P.GUILD_CREATE_UP, { ...founding, guild_name: 'Nine long' })).toBe(190_137);
  const frames = player.exchange(P.GUILD_CREATE_UP, founding).map(({ m }) => m);
  // The form closes before the player's record opens the guild.
  expect(frames.indexOf(P.PUSH_DOPUSHMAINBASE_DOWN)).toBeGreaterThan(frames.indexOf(P.GUILD_CREATE_DOWN));
  expect(player.ask(P.GUILD_CREATE_UP, founding)).toBe(FAILED);
  pass(300);
  expect(show(player)).toMatchObject({ b: 1, c: 'Owls', d: 7, e: 'Hoot', f: 1, h: 3 });
  pass(6 * DAY);
  const { h, i } = show(player);
  const company = i.filter(({ a }) => isNeighbour(a));
  expect([h, company.length]).toEqual([11, 10]);
  expect(company.every(({ a }) => game.read(a)?.data.guild === show(player).a)).toBe(true);
  expect(player.ask(P.GUILD_QUIT_UP)).toBe(LEADER);
  // Whoever is sent away doesn't come back, but somebody else does.
  const [gone = 0] = company.map(({ a }) => a);
  player.ask(P.GUILD_MEMBERMANAGE_UP, { ty: 3, uid: gone });
  pass(DAY);
  expect([show(player).h, show(player).i.some(({ a }) => a === gone)]).toEqual([11, false]);
  expect(player.ask(P.GUILD_DISMISS_UP).l).toBeGreaterThan(0);
  pass(DAY);
  player.ask(P.USER_PING_UP);
  expect([game.guilds.of(player.role), player.role.data.guild]).toEqual([null, 0]);
});

it('leaves decisions to those who may take them', () => {
  const { join, pass } = testGame({ start: { level: 23, stage: 40, rewards: { d: 400 } } });
  const [ann, bob, eve] = [join().login(), join().login(), join().login()];
  const guild = ann.ask(P.GUILD_CREATE_UP, founding).a;
  const uid = idOf(bob);
  const found = (more: object): unknown => eve.ask(P.GUILD_CREATE_UP, { ...founding, guild_name: 'Own', ...more });
  const taken = founding.guild_name.toUpperCase();
  expect([found({ guild_logo_id: 21 }), found({ guild_name: taken }), found({ guild_name: 'Teapots' })]).toEqual([
    FAILED,
    TAKEN,
    TAKEN,
  ]);
  ann.ask(P.GUILD_SETJOINSTATE_UP, { type: 0 });
  expect([bob, eve].map((one) => one.ask(P.GUILD_APPLYJOIN_UP, { guild_id: guild }))).toEqual([
    { guild_id: guild },
    { guild_id: guild },
  ]);
  expect(ann.last(P.GUILD_SHOWAPPLYLIST_DOWN).map(({ a }: { a: number }) => a)).toEqual([uid, idOf(eve)]);
  expect([bob.ask(P.GUILD_APPLYMANAGE_UP, { ty: 1, uid }), show(bob)]).toEqual([190_283, 190_283]);
  ann.ask(P.GUILD_APPLYMANAGE_UP, { ty: 1, uid: String(uid) });
  // All officers see who still waits.
  expect(ann.last(P.GUILD_SHOWAPPLYLIST_DOWN).map(({ a }: { a: number }) => a)).toEqual([idOf(eve)]);
  ann.ask(P.GUILD_APPLYMANAGE_UP, { ty: 2, uid: idOf(eve) });
  // Whoever answers after somebody else is told so.
  expect(ann.ask(P.GUILD_APPLYMANAGE_UP, { ty: 1, uid: idOf(eve) })).toBe(418_244);
  expect(bob.last(P.PUSH_DOPUSHMAINBASE_DOWN)).toMatchObject({ o: guild, r: 3 });
  const rename = { ty: 1, val: 'Bats' };
  expect([bob.ask(P.GUILD_SETFIELD_UP, rename), bob.ask(P.GUILD_DISMISS_UP)]).toEqual([FAILED, FAILED]);
  expect(bob.ask(P.GUILD_MEMBERMANAGE_UP, { ty: 3, uid: idOf(ann) })).toBe(FAILED);
  ann.ask(P.GUILD_MEMBERMANAGE_UP, { ty: 4, uid });
  expect(bob.ask(P.GUILD_MEMBERMANAGE_UP, { ty: 3, uid: idOf(ann) })).toBe(FAILED);
  ann.ask(P.GUILD_MEMBERMANAGE_UP, { ty: 2, uid });
  expect([show(ann).b, show(bob).b, bob.ask(P.GUILD_SETFIELD_UP, rename)]).toEqual([3, 1, rename]);
  bob.ask(P.GUILD_MEMBERMANAGE_UP, { ty: 3, uid: idOf(ann) });
  expect(ann.last(P.PUSH_DOPUSHMAINBASE_DOWN)).toMatchObject({ o: 0, q: '', r: 0 });
  pass(60);
  bob.ask(P.GUILD_RECRUIT_UP, { content: 'Come_in <b>' });
  const call = eve.last(P.PUSH_DOPUSHCHAT_DOWN);
  expect([call.a, call.h]).toEqual([3, `<recruit>${guild}_Bats_1_Come in  b </recruit>`]);
});

it('tells people what others have done with their guild, and lets no neighbour lead it', () => {
  const { join, pass, game, store, clock } = testGame({ start: { level: 23, stage: 40, rewards: { d: 400 } } });
  const [ann, bob] = [join().login(), join().login()];
  const guild = ann.ask(P.GUILD_CREATE_UP, founding).a;
  bob.ask(P.GUILD_APPLYJOIN_UP, { guild_id: guild });
  pass(300);
  const news = ({ role }: TestPlayer) =>
    (role.data.mails ?? []).flatMap(({ text }) => (Array.isArray(text) && text[1] === 'Owls' ? [text[0]] : []));
  const manage = (by: TestPlayer, ty: number, uid: number) => by.ask(P.GUILD_MEMBERMANAGE_UP, { ty, uid });
  const neighbour = show(ann).i.find(({ a }) => isNeighbour(a))?.a ?? 0;
  expect(manage(ann, 2, neighbour)).toBe(419_317);
  for (const ty of [4, 1, 4]) manage(ann, ty, idOf(bob));
  ann.ask(P.GUILD_DISMISS_UP);
  expect([news(ann), news(bob)]).toEqual([[], [419_312, 419_316]]);
  // Whoever leads it now doesn't want it to end.
  manage(ann, 2, idOf(bob));
  pass(DAY + 60);
  expect([show(bob).b, show(bob).l, news(bob)]).toEqual([1, 0, [419_315, 419_313, 419_312, 419_316]]);
  manage(bob, 3, idOf(ann));
  expect(news(ann)).toEqual([419_311, 419_313]);

  // Once it could be given away.
  const { members } = store.get(`guilds/${guild}`) ?? {};
  Object.assign(members?.[idOf(bob)] ?? {}, { place: 3 });
  Object.assign(members?.[neighbour] ?? {}, { place: 1 });
  const later = testGame({ store, now: () => clock.now }).game;
  expect(later.guilds.get(guild)?.isLeader(idOf(bob))).toBe(true);

  bob.ask(P.GUILD_DISMISS_UP);
  pass(DAY);
  bob.ask(P.USER_PING_UP);
  expect([game.guilds.get(guild), news(bob)[0]]).toEqual([null, 419_314]);
});
