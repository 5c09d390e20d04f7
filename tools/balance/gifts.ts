/*
 * Claims the gifts a player can pick up in the town, by sending one request after another and
 * counting those that are granted. A refusal is an ordinary outcome and simply doesn't count. The
 * lists of achievements, events and friends' requests are asked for first and supply the ids for
 * what follows. The results tell whether a claim went through; with friends the exchange of hearts
 * alone decides.
 */
import { ProtocolType as Ask } from '#net/ProtocolType';
import type { Gamer } from './Gamer';

/** Tasks of a day, the chest for them last. */
const TASKS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 99];
const TABS = [1, 2, 3, 4, 5];
/** The challenge of the first ten days is claimed by tracks. */
const [CHALLENGE, TRACKS] = [302, [1, 2, 3, 4, 5, 6]];
const HERO_ROAD = 913;

/**
 * A filter asks for every id in turn, where some would stop at the first one granted.
 */
export const takeTasks = (me: Gamer): boolean =>
  TASKS.filter((mission_id) => me.does(Ask.DAILYMISSION_DAILYMISSIONGET_UP, { mission_id })).length > 0;

export function takeAchievements(me: Gamer): boolean {
  let taken = 0;
  for (const gr_ty of TABS) {
    const { sa } = me.ask(Ask.ACHIEVEMENT_SHOWACHIEVEMENT_UP, { gr_ty }) as { sa: { bb: number; dd: number }[] };
    // bb is the id to claim and dd the one after it. With bb 11 and dd 12, once 11 is granted 12
    // is tried, and the fresh list tells what follows 12. A 0 or a refusal ends the chain.
    for (const { bb, dd } of sa)
      for (let ach_id = bb, next = dd; ach_id && me.does(Ask.ACHIEVEMENT_RECEIVEACHIEVEMENT_UP, { gr_ty, ach_id });) {
        taken += 1;
        const rows = me.ask(Ask.ACHIEVEMENT_SHOWACHIEVEMENT_UP, { gr_ty }) as { sa: { bb: number; dd: number }[] };
        ach_id = next;
        next = rows.sa.find((row) => row.bb === ach_id)?.dd ?? 0;
      }
  }
  return taken > 0;
}

/** Takes what running events have to give: whatever isn't due the server refuses. */
export function takeEvents(me: Gamer): boolean {
  let taken = 0;
  const { lst: events } = me.ask(Ask.ACTIVITY_SHOW_UP) as { lst: { a: number; e: number }[] };
  for (const { a: aid } of events.filter(({ e }) => e)) {
    if (aid === CHALLENGE) {
      taken += TRACKS.filter((type) => me.does(Ask.ACTIVITY_ONEKEYPRIZES_UP, { aid, type })).length;
      continue;
    }
    const { lst, list } = me.ask(Ask.ACTIVITY_DETAIL_UP, { aid }) as { lst: object; list: object };
    const rows = Object.values(lst) as { a?: number; id?: number }[];
    for (const item of [...rows.map((row) => row.a ?? row.id), ...Object.keys(list).map(Number)]) {
      const fields = aid === HERO_ROAD ? { type: 1, id: item } : { aiid: item, a: item };
      taken += Number(me.does(Ask.ACTIVITY_GOTPRIZES_UP, { aid, ...fields }));
    }
  }
  return taken > 0;
}

/** Makes friends, and exchanges hearts with them. */
export function meetFriends(me: Gamer): boolean {
  if (Object.keys(me.data.friends?.bonds ?? {}).length < 10)
    for (const { a: fuid } of (me.ask(Ask.FRIEND_RECOMMEND_UP, { p: 1 }) as { d: { a: number }[] }).d)
      me.ask(Ask.FRIEND_APPLY_UP, { fuid });
  for (const { a: fuid } of me.ask(Ask.FRIEND_SHOWAPPLY_UP) as { a: number }[])
    me.ask(Ask.FRIEND_OPERATION_UP, { ty: 1, fuid });
  return me.does(Ask.FRIEND_ONEKEYCLAIMSEND_UP);
}
