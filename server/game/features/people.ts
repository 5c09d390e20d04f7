import { BaseRoleList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { type Feature, on } from '#server/game/feature';
import { id, oneOf, optional } from '#server/game/fields';
import { heroRecord } from '#server/game/heroes';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { CAMPAIGN_LINEUP, combatOf } from './lineups';
import { BEFORE_FIRST_FLOOR } from './tower';

const THREE_TEAMS = 10;
const TEAM_PLACES = 18;

/** What everybody may know of a player. The letters are the client's. */
function profile(player: Player) {
  const { data, game } = player;
  const lineup = data.lineups[CAMPAIGN_LINEUP];
  const here = game.sessionOf(data.id) ? 1 : 0;
  return {
    a: data.id,
    b: data.world,
    c: String(data.id),
    d: data.nickname,
    e: data.avatar,
    f: data.level,
    g: 0,
    h: '',
    i: 0,
    j: here,
    k: player.now,
    u: combatOf(player, CAMPAIGN_LINEUP),
    v: Array.from({ length: 6 }, (_, place) => {
      const hero = data.heroes[lineup?.heroes[place] ?? 0];
      return hero ? heroRecord(player, hero) : null;
    }),
    w: lineup?.pets[0] ?? 0,
    y: data.exp,
    gender: data.gender,
  };
}

/** A player's three teams for the arena; who has none defends with those of the campaign. */
function threeTeams(player: Player) {
  const { data } = player;
  const kind = data.lineups[THREE_TEAMS] ? THREE_TEAMS : CAMPAIGN_LINEUP;
  const lineup = data.lineups[kind];
  return {
    a: [0, 1, 2].map((team) => lineup?.pets[team] ?? 0),
    c: data.id,
    d: data.nickname,
    f: data.avatar,
    h: '',
    i: combatOf(player, kind),
    s: data.gender,
    j: Array.from({ length: TEAM_PLACES }, (_, place) => {
      const hero = data.heroes[lineup?.heroes[place] ?? 0];
      return hero ? { a: hero.role, b: hero.level } : {};
    }),
  };
}

function known(player: Player, uid: number): Player {
  const found = player.game.player(uid);
  need(found);
  return found;
}

/** Neighbours that every world has, so that nobody climbs alone: their pace is so many stages a day. */
const invented = [
  { name: 'Margo', avatar: 421, pace: 9 },
  { name: 'Tom Thimble', avatar: 433, pace: 14 },
  { name: 'Old Quillby', avatar: 507, pace: 21 },
  { name: 'Nia', avatar: 487, pace: 30 },
];

function progress(player: Player, isTower: boolean) {
  const { data, game, now } = player;
  const days = 0.2 + (now - data.created) / DAY;
  const reached = (stage: number) => (isTower ? BEFORE_FIRST_FLOOR : 0) + Math.max(1, Math.min(850, Math.floor(stage)));
  const others = game
    .neighbours(data.world)
    .filter((other) => other !== player)
    .map(({ data: other }) => ({
      b: other.nickname,
      c: other.avatar,
      d: other.level,
      e: reached(isTower ? (other.tower?.passed ?? 0) + 1 : other.campaign.hook),
    }));
  const company = invented.map(({ name, avatar, pace }) => {
    const stage = pace * days ** 0.7;
    return { b: name, c: avatar, d: Math.floor(3 + stage / 3), e: reached(isTower ? stage / 2 : stage) };
  });
  return [...others, ...company];
}

export const people: Feature = {
  [ProtocolType.USER_GETAVATARS_UP]: (_, { player }) => player.data.avatars.map((a) => ({ a })),

  [ProtocolType.USER_SETAVATAR_UP]: on({ txid: id }, ({ txid }, { player }) => {
    need(player.data.avatars.includes(txid));
    player.data.avatar = txid;
    player.changed.add('main');
    return { ok: 1 };
  }),

  [ProtocolType.USER_INFO_UP]: on({ uid: id }, ({ uid }, { player }) => profile(known(player, uid))),

  [ProtocolType.ARENACHAMPION_SHOWUSERRANKCHAMPION_UP]: on({ uid: id }, ({ uid }, { player }) =>
    threeTeams(known(player, uid)),
  ),

  [ProtocolType.GETUSERINFO_GETINFO_UP]: on({ uid: id }, ({ uid }, { player }) => {
    const other = known(player, uid);
    const regular = Object.keys(BaseRoleList.getRoleList()).length;
    return {
      a: profile(other),
      b: {
        a: other.data.campaign.passed,
        b: other.data.tower?.passed ?? 0,
        c: 0,
        d: 0,
        e: { a: regular, b: other.data.avatars.length },
        f: [],
      },
    };
  }),

  /** How far friends have come: in the campaign, or in the tower. */
  [ProtocolType.FRIEND_SHOWFRIENDPROGRESS_UP]: on({ ty: optional(oneOf(1, 2), 1) }, ({ ty }, { player }) =>
    progress(player, ty === 2),
  ),
};
