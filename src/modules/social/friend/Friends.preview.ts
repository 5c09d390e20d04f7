/*
 * Stands in for the server with made-up replies, so that the pages of the friends' window and some
 * of its pop-ups can be previewed. One small cast of players serves as friends, applicants, damage
 * ranking and blocked list, reshaped to the field letters of each reply. The friends helper joins
 * the default replies, any replacements and a timed row of taps into one preview, and the exported
 * table gives each result its name.
 */
import { App } from '#core/App';
import { remote } from '#core/remote';
import { after } from '#engine/clock';
import { BaseFriendSearchList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './FriendController';
import type { BlockedRecord, FoeReply, FriendsReply, HurtRow, PersonRecord, SearchReply } from './replies';

const HOUR = 3600;
const now = (): number => App.getServerTime();

const people = (): PersonRecord[] => {
  const person = (d: string, e: number, f: number, gender: number, more: Partial<PersonRecord>): PersonRecord => ({
    ...{ a: e, b: 1, c: e, d, e, f, gender, j: 0, k: 0, x: 0, u: 0, v: 0, w: 0 },
    ...more,
  });
  return [
    person('MossyPebble', 504, 61, 2, { j: 1, x: 10, w: 1, u: 1 }),
    person('SirSpoonalot', 487, 52, 1, { j: 1, x: 8, u: 1 }),
    person('Biscuit42', 421, 49, 0, { j: 1, x: 5, u: 2, v: 1 }),
    person('tiny turnip', 319, 17, 2, { k: now() - 3 * HOUR, x: 1 }),
    person('NapCaptain', 10507, 33, 1, { k: now() - 50 * HOUR, x: 3, v: 1 }),
    person('WWWWWWWWWWWWWW', 10413, 144, 2, { k: now() - 130 * HOUR, x: 2, u: 1, w: 2 }),
  ];
};
/**
 * Built once on load. Amounts and people pair up by position, so there can't be more amounts than
 * people: the first row becomes a 504, b 504, c MossyPebble, d 32400.
 */
const hurts: HurtRow[] = [32_400, 28_150, 19_800, 9400, 620].map((d, at) => {
  const { a, e: b, d: c } = people()[at]!;
  return { a, b, c, d };
});
const search = (reply: Partial<SearchReply>) => (): SearchReply => ({
  ...{ a: 0, d: 0, e: now() + 50 * HOUR, g: now() + HOUR },
  ...reply,
});
const boss = search({ a: 1, b: 4, c: 31_200 });
/**
 * The call at the end keeps now() inside the function, so the two hours count from the reply and
 * not from the load.
 */
const monster = (): SearchReply => search({ d: now() + 2 * HOUR })();
const foe = ({ uid }: { uid: number }): FoeReply => {
  const state = { d: 7, e: now() + 2 * HOUR };
  if (uid === 1) return { ...state, f: 51_104, g: 1 };
  // Half of the full health in row 4 of the table, or 0 if there is no such row.
  return { ...state, a: 2, b: 4, c: (BaseFriendSearchList.getInfo(4)?.hp_max ?? 0) / 2 };
};

/** Opens a tab, then taps one part after the other. */
const friends = (tab: number, taps: string[] = [], more: Record<number, unknown> = {}) =>
  feature('FriendController', {
    player: { vip: 2 },
    replies: {
      [P.FRIEND_SHOW_UP]: (): FriendsReply => ({ a: 7, c: people(), d: 1, g: now() + HOUR }),
      [P.FRIEND_RECOMMEND_UP]: () => ({ d: people(), page: 1 }),
      [P.FRIEND_SHOWAPPLY_UP]: () => people().slice(3),
      [P.FRIEND_SHOWSEARCH_UP]: boss,
      [P.FRIEND_SHOWFRIENDBOSS_UP]: foe,
      [P.FRIEND_HURTSTATS_UP]: hurts,
      [P.CHAT_BLACKLISTS_UP]: (): BlockedRecord[] =>
        people()
          .slice(2, 4)
          .map(({ a, e: b, f: c, d, b: s, gender }) => ({ a, b, c, d, s, gender })),
      ...more,
    },
    before: () => {
      App.BagData.getNumsInBag = () => 46;
    },
    // Tab 0 adds no tap. With tab 3 and hurtBtn, the tab is tapped after 700 ms and the button
    // after 1400, once its page is up.
    after: () =>
      [...(tab ? [`tabGroup[${tab}]`] : []), ...taps].forEach((part, at) =>
        after(700 * (at + 1), () => remote.tap(`FriendView.${part}`)),
      ),
  });

export const previews = {
  Friends: friends(0),
  FriendsNone: friends(0, [], { [P.FRIEND_SHOW_UP]: { a: 10, d: 1 } }),
  FriendsFound: friends(1),
  FriendsAsking: friends(2),
  FriendsBoss: friends(3),
  FriendsSearch: friends(3, [], { [P.FRIEND_SHOWSEARCH_UP]: monster }),
  FriendsBlocked: friends(4),
  FriendBoss: friends(0, ['friendList[0].bossBtn']),
  LittleMonster: friends(3, ['monsterG'], { [P.FRIEND_SHOWSEARCH_UP]: monster }),
  BossDamage: friends(3, ['hurtBtn']),
  FriendRewards: friends(3, ['rewardBtn']),
};
