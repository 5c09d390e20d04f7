/*
 * Plays guild moves against a test game and checks that two accounts of membership agree: the
 * member lists in the store, and the guild and place in people's own records. The first test makes
 * 240 random moves, three hours apart, and compares after each. The second damages the data by
 * hand, opens a new game on the same store and expects order there.
 */
import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import { below, pickOne, seeded } from '#server/fight/random';
import { testGame, type TestPlayer } from '#server/game/testPlayer';
import { idIn, isNeighbour } from '#server/game/world/Neighbours';
import { places } from './Guild';

const HOUR = 3600;
const start = { level: 23, stage: 40, vip: 1, rewards: { d: 100_000 } };

/** Everybody who is in a kept guild, as the guilds say it, and as their own records do; and how many lead each guild. */
function membership({ store, game }: ReturnType<typeof testGame>) {
  const guilds = (store.names('guilds/') as `guilds/${number}`[]).flatMap((name) => store.get(name) ?? []);
  const listed = guilds.flatMap(({ id, members }) =>
    Object.entries(members).map(
      ([who, { place }]) => `${who} in ${id}${isNeighbour(Number(who)) ? '' : ` as ${place}`}`,
    ),
  );
  // Whoever names no guild, or one that isn't kept, gives no line; if a kept guild still lists
  // them, the two accounts differ.
  const told = game.people(1).flatMap(({ data: { id, guild = 0, guildPlace } }) => {
    if (!game.guilds.isKept(guild)) return [];
    return `${id} in ${guild}${isNeighbour(id) ? '' : ` as ${guildPlace}`}`;
  });
  const leaders = guilds.map(
    ({ members }) => Object.values(members).filter(({ place }) => place === places.leader).length,
  );
  // Sorted, since the two sources may differ in order and toEqual compares place by place. The set
  // holds the distinct counts of leaders, so it is empty when there are no guilds.
  return { listed: listed.sort(), told: told.sort(), leaders: new Set(leaders) };
}

it('keeps everybody in one guild, and one leader in each, whatever players do in a month', () => {
  const test = testGame({ start });
  const random = seeded(3);
  const people = Array.from({ length: 8 }, () => test.join().login()).map((player) => ({
    player,
    data: player.role.data,
  }));
  // The requests granted at least once. The three tables of moves name eight different ones,
  // dismissing and its cancelling counted apart.
  const done = new Set<number>();
  for (let step = 0; step < 30 * 8; step += 1) {
    test.pass(3 * HOUR);
    const { player, data } = pickOne(random, people);
    const { members = {}, applications = [] } = test.store.get(`guilds/${data.guild ?? 0}`) ?? {};
    const guilds = test.store.names('guilds/').map((name) => Number(name.slice('guilds/'.length)));
    // The number from idIn leaves something to pick while the store has no guild.
    const guild_id = pickOne(random, [...guilds, idIn(1, 1 + below(random, 5))]);
    const uid = Object.keys(members)[below(random, Object.keys(members).length)];
    const { who = 0 } = applications[below(random, applications.length)] ?? {};
    const alone = [
      [P.GUILD_APPLYJOIN_UP, { guild_id }],
      [P.GUILD_APPLYJOIN_UP, { guild_id }],
      [P.GUILD_CREATE_UP, { guild_name: `G${step}`, guild_logo_id: 1, guild_bulletin: '' }],
    ] as const;
    // All three tables are built at each step, whichever is used, so their random draws are taken
    // anyway. Another draw here would change the moves that follow.
    const leading = [
      [P.GUILD_SETJOINSTATE_UP, { type: 0 }],
      [P.GUILD_APPLYMANAGE_UP, { ty: 1, uid: who }],
      [P.GUILD_APPLYMANAGE_UP, { ty: 1 + below(random, 2), uid: who }],
      [P.GUILD_MEMBERMANAGE_UP, { ty: 1 + below(random, 4), uid }],
      [random() < 0.2 ? P.GUILD_DISMISS_UP : P.GUILD_CANCELDISMISS_UP, {}],
    ] as const;
    const led = [[P.GUILD_QUIT_UP, {}]] as const;
    const moves = !data.guild ? alone : data.guildPlace === places.leader ? leading : led;
    const [request, fields] = pickOne<readonly [number, object]>(random, moves);
    if (typeof player.ask(request, fields) === 'object') done.add(request);
    const { listed, told, leaders } = membership(test);
    expect(told).toEqual(listed);
    expect([...leaders].filter((count) => count !== 1)).toEqual([]);
  }
  // All of them were granted at times.
  expect(done.size).toBe(8);
});

it('gives back order to guilds whose leader was taken into another one', () => {
  const { store, join, clock } = testGame({ start });
  const [ann, bob, cid, dan] = [join().login(), join().login(), join().login(), join().login()];
  const found = (by: TestPlayer, guild_name: string): number =>
    by.ask(P.GUILD_CREATE_UP, { guild_name, guild_logo_id: 1, guild_bulletin: '' }).a;
  const [owls, foxes, bats] = [found(ann, 'Owls'), found(bob, 'Foxes'), found(dan, 'Bats')];
  cid.ask(P.GUILD_APPLYJOIN_UP, { guild_id: foxes });
  // A line of the players' file was damaged, in which Eve's guild took her in.
  const eve = join().login();
  eve.role.data.guild = foxes;
  expect(eve.ask(P.GUILD_APPLYJOIN_UP, { guild_id: foxes })).toEqual({ guild_id: foxes });
  eve.ask(P.GUILD_QUIT_UP);
  // Earlier versions let it happen.
  for (const { role } of [bob, dan]) {
    // Foxes and Bats still list their founders, so Bob and Dan now stand in two guilds each.
    Object.assign(store.get(`guilds/${owls}`)?.members ?? {}, { [role.data.id]: { place: 3, since: 1 } });
    Object.assign(role.data, { guild: owls, guildPlace: 3 });
  }
  const later = testGame({ store, now: () => clock.now });
  const { listed, told, leaders } = membership(later);
  expect([told, [...leaders]]).toEqual([listed, [1]]);
  const { guilds } = later.game;
  // Owls keeps Ann, Bob and Dan, which makes 3. Foxes has lost Bob, so Cid leads it; Bats has lost
  // its founder and is gone.
  expect([guilds.get(owls)?.memberIds.length, guilds.get(foxes)?.isLeader(cid.role.data.id)]).toEqual([3, true]);
  expect(guilds.get(bats)).toBe(null);
});
