import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType as P } from '#net/ProtocolType';
import type { TeamRival, TeamStanding, TeamState } from './replies';
import { arena, players, team, whenShown } from './Solo.preview';
import type {
  Applications,
  Guest,
  Hall,
  Invitations,
  MemberProfile,
  MyTeam,
  Places,
  TeamDetails,
  TeamOrder,
} from './team/replies';

const names = ['Crumpet Club', 'Tilda and Company', 'Corridor Racers', 'The Night Shift', 'Otto', 'Midnight Bakers'];
const heroes = [520, 10_403, 557, 526, 518, 433, 10_507, 444, 512, 10_501, 508, 555, 487, 461, 10_412, 319];
const person = (at: number) => players[at % players.length]!;

/** Six places of a line-up; some are empty in every third one. */
const line = (at: number): Places =>
  Array.from({ length: 6 }, (_, place) =>
    at % 3 === 2 && place > 3 ? null : { b: heroes[(at * 6 + place) % heroes.length]!, c: 140 - place },
  );
const state =
  (more: Partial<TeamState> = {}) =>
  (): TeamState => ({
    ...{ a: 1, b: 4, j: 1902, l: 288_104, d: 1, e: 'The Night Shift', f: 20_418, g: 0, o: 9, p: 4930, imf: 1 },
    n: [0, 1, 2].map((at) => ({ ta: person(at + 2)[1], tb: 64 + at })),
    ...(team() as Pick<TeamState, 'i' | 'c' | 'h' | 'week'>),
    ...more,
  });
const standings = (): TeamStanding[] =>
  names.map((ra, at) => ({
    ...{ ra, rb: at === 3 ? 20_418 : at, rc: 2318 - 80 * at, rd: 1 + (at % 3), re: 388_420 - 20_117 * at, rf: at + 1 },
    rg: [0, 1, 2].map((one) => ({ ma: person(at + 3 * one)[1], mc: 80 - at - one })),
  }));
const rivals = (): { b: number; d: TeamRival[] } => ({
  b: 288_104,
  d: [2, 0, 5].map((at) => ({
    ...{ a: names[at]!, b: 2318 - 80 * at, c: at, d: at + 1, e: 388_420 - 20_117 * at, f: 1 },
    g: [0, 1, 2].map((one) => ({ ra: person(at + 3 * one)[1], rb: 80 - at - one })),
  })),
});
const records = () =>
  [-18, 32, 27, -9, 31].map((change, at) => ({
    ...{ a: names[at]!, b: App.getServerTime() - (at + 1) ** 3 * 4000, c: Number(change > 0), d: 20_418 },
    ...{ e: Math.abs(change), f: [{ fa: 78 - at, fb: person(at)[1] }], g: [{ ga: at, gb: { tb: at } }] },
  }));
const hall = (): Hall => ({
  a: {
    lst: names.map((tc, at) => ({
      ...{ ta: [60_000, 1, 80_000][at % 3]!, tb: 128_400 - 9000 * at, tc, td: 20_400 + at },
      te: [0, 1].slice(0, 1 + (at % 2)).map((one) => ({ ub: person(2 * at + one)[1], uc: 71 - at - one })),
      ...{ auto_join: 1 + (at % 2), imf: 1 + (at % 2) },
    })),
  },
});
const mine = (): MyTeam => ({
  a: 'The Night Shift',
  g: [4, 6].map((at, place) => ({
    ...{
      ta: person(at)[0],
      tb: person(at)[3],
      tc: Number(!place),
      tf: place ? 100 + at : 1,
      ti: 1,
      tg: line(at),
      th: 1,
    },
  })),
  ...{ auto_join: 1, imf: 2 },
});
const member = (): MemberProfile => {
  const [d, e, , u] = person(6);
  return { a: 106, c: 1_048_812, d, e, f: 71, h: 'The Teapots', u, v: line(6), w: 1 };
};
const guests = (): Guest[] =>
  [0, 1, 2, 5, 7].map((at) => {
    const [b, d, , e] = person(at);
    return { a: 70 - at, b, c: 100 + at, d, e, f: 1, tg: line(at), th: at % 2 };
  });
const applications = (): Applications => {
  const c = guests().map((one) => ({ aa: one.a, ab: one.c, ac: one.e, ad: one.b, ae: one.d, tg: one.tg!, th: 0 }));
  return { a: c.length, c };
};
const invitations = (): Invitations => ({ a: 5, b: guests() });
const details = (): TeamDetails => ({
  ...{ a: 388_420, b: 'Crumpet Club', d: 20_400 },
  e: [0, 3, 6].map((at) => ({
    ...{ ea: person(at)[1], eb: 80 - at, ef: at % 2 },
    ee: line(at).map((hero) => (hero ? { ra: hero.b!, rb: hero.c! } : null)),
  })),
});
const order = (): TeamOrder => ({
  b: [4, 6, 1].map((at) => ({
    ...{ ta: person(at)[3], tb: person(at)[0], tc: at % 2, tg: 100 + at },
    th: line(at).map((hero) => (hero ? { ra: hero.b!, rc: hero.c! } : null)),
  })),
});

const none = { a: 0, d: 0, e: '', f: 0, n: [] } as const;
const forming = { a: 0, n: [4, 6].map((at) => ({ ta: person(at)[1], tb: 70 })) } as const;

/** The arena of teams, and whatever is opened on it. */
const inTeam = (next: () => void = () => {}, own: Partial<TeamState> = {}) =>
  arena(undefined, {
    more: {
      [P.ARENATEAM_SHOWARENATEAM_UP]: state(own),
      [P.ARENATEAM_SHOWARENATEAMRANK_UP]: standings,
      [P.ARENATEAM_EXTRACTTEAMARENA_UP]: rivals,
      [P.ARENATEAM_SHOWARENATEAMRECORD_UP]: records,
      [P.ARENATEAM_ORGANIZETEAMHALL_UP]: hall,
      [P.ARENATEAM_MYTEAMARENA_UP]: mine,
      [P.ARENATEAM_SHOWUSERINFO_UP]: member,
      [P.ARENATEAM_ABLEREQUESTTEAMLIST_UP]: guests,
      [P.ARENATEAM_APPLYLISTTEAM_UP]: applications,
      [P.ARENATEAM_REQUESTFRIENDSTEAM_UP]: invitations,
      [P.ARENATEAM_SHOWDETAILSTEAM_UP]: details,
      [P.ARENATEAM_SHOWLINEUPTEAM_UP]: order,
    },
    next: () => {
      GlobalData.ZDArenaCacheData = GlobalData.ZDRankCacheData = undefined;
      GlobalData.selfRoleVo.vip = 2;
      App.ViewManager.open(ViewConst.ArenaZDView);
      whenShown(ViewConst.ArenaZDView, next);
    },
  });
const open = (key: number, own: Partial<TeamState> = {}, arg?: unknown) =>
  inTeam(() => void App.ViewManager.open(key, arg), own);
const ask = (c: number, own: Partial<TeamState> = {}) => inTeam(() => App.Socket.send({ c }), own);

export const previews = {
  TeamArena: inTeam(),
  TeamArenaAlone: inTeam(undefined, none),
  TeamHall: ask(P.ARENATEAM_ORGANIZETEAMHALL_UP, none),
  TeamCreate: open(ViewConst.TeamCreateView, none),
  TeamDetails: inTeam(() => void App.ViewManager.open(ViewConst.TeamDetailsView, details()), none),
  TeamInvited: open(ViewConst.ReceiveTeamInviteView, none),
  MyTeam: inTeam(() => {
    App.ViewManager.open(ViewConst.MyTeamView);
    App.Socket.send({ c: P.ARENATEAM_MYTEAMARENA_UP });
  }, forming),
  TeamMember: ask(P.ARENATEAM_SHOWUSERINFO_UP, forming),
  TeamApply: open(ViewConst.TeamApplyView, forming),
  TeamInvite: ask(P.ARENATEAM_ABLEREQUESTTEAMLIST_UP, forming),
  TeamOrder: open(ViewConst.ZDLineupView, {}, { type: 2, teamID: 1 }),
  TeamDefence: open(ViewConst.ZDLineupView, {}, { type: 1 }),
  TeamRename: open(ViewConst.ZDAlterNameView),
  TeamRivals: ask(P.ARENATEAM_EXTRACTTEAMARENA_UP),
  RivalTeam: ask(P.ARENATEAM_SHOWDETAILSTEAM_UP),
  TeamRecords: ask(P.ARENATEAM_SHOWARENATEAMRECORD_UP),
  TeamSeason: open(ViewConst.ZDRewardsView),
};
