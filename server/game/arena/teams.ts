import * as words from '#data/words';
import { seasonAt } from '#server/game/calendar/seasons';
import type { Game } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { seeded } from '#server/fight/random';
import { hoursOn } from '#server/game/world/habits';
import { inform } from '#server/game/world/mailbox';
import { isNeighbour } from '#server/game/world/Neighbours';
import { NO_WEEK, type Week } from './contest';
import type { Encounter } from './encounters';
import { powerOf } from './fighters';
import { FIRST_POINTS, guardPower, pointsOn } from './points';

/** The kind of line-up with which each member fights. */
export const LINEUP = 15;
export const SIZE = 3;
export const WORLDS = [1, 2, 3, 4, 5];
/** Neighbours take part from this stage on, which is level 60. */
const STAGE = 227;
/** One in this many of their teams still looks for its third: it isn't ranked, and players may join it. */
const SEEKS = 4;
/** How many of those are shown. */
const OPEN = 3;
const [MINUTE, HOUR] = [60, 3600];

/** Three who fight together: members in the order in which they fight. */
export interface Squad {
  id: number;
  name: string;
  members: number[];
  points: number;
}

/** Somebody who would like to come, or is asked to; they answer from this time on. */
interface Call {
  uid: number;
  at: number;
}

/** A team with a player in it; those of neighbours alone follow from the day. */
export interface Team extends Squad {
  captain: number;
  needPower: number;
  /** Whoever is strong enough comes in at once. */
  autoJoin: boolean;
  /** Not only the captain may fight. */
  membersFight: boolean;
  /** The season that it is signed up for, and the one in which it has fought last. */
  season: number;
  fought: number;
  /** How the last season has ended. */
  ended?: { season: number; rank: number };
  applications: Call[];
  /** Neighbours who are asked to come. */
  asked: Call[];
  rivals: number[];
  encounters: Encounter[];
  reports: string[];
  attackedAt: number;
}

declare module '#server/store' {
  interface Sections {
    [team: `arenaTeams/${number}`]: Team;
  }
}
declare module '#server/game/RoleData' {
  interface RoleData {
    teamArena?: {
      team: number;
      stamina: number;
      staminaAt: number;
      week: Week;
      attacked?: boolean;
      /** They leave their team when the season is over. */
      leaves?: boolean;
      /** Captains who have asked them to come. */
      invitations: Call[];
      /** A neighbour has invited them, once. */
      wasInvited?: boolean;
    };
  }
}

export const STAMINA = 12;

export const placeOf = ({ data, now }: Player) =>
  (data.teamArena ??= { team: 0, stamina: STAMINA, staminaAt: now, week: NO_WEEK, invitations: [] });

export const seasonNow = ({ day }: Pick<Player, 'day'>): number => seasonAt('fortnight', day).number;
export const isSignedUp = (player: Player, team: Team): boolean => team.season === seasonNow(player);

export const save = ({ store }: Game, team: Team): void => store.set(`arenaTeams/${team.id}`, team);

/** All teams with a player in them. */
export const founded = ({ store }: Game): Team[] =>
  store.names('arenaTeams/').flatMap((name) => store.get(name as `arenaTeams/${number}`) ?? []);

/** Everybody in them, neighbours included. */
const membersIn = (game: Game): Set<number> => new Set(founded(game).flatMap(({ members }) => members));

export const teamPower = (game: Game, { members }: Pick<Squad, 'members'>): number =>
  members.reduce((sum, id) => {
    const one = game.read(id);
    return sum + (one ? powerOf(game, one, LINEUP) : 0);
  }, 0);

/** The neighbours' teams: the strongest come together, as they were when the season began. */
function squadsOn({ game }: Player, day: number, areOpen: boolean): Squad[] {
  const { firstDay } = seasonAt('fortnight', day);
  const { neighbours } = game;
  const taken = membersIn(game);
  const people = WORLDS.flatMap((world) => neighbours.in(world))
    .filter(({ data: { id } }) => neighbours.stageOn(id, firstDay) >= STAGE)
    .map(({ data: { id } }) => ({ id, power: guardPower(game, id, firstDay) }))
    .sort((one, other) => other.power - one.power || one.id - other.id);
  const squads: Squad[] = [];
  for (let at = 0; at + SIZE <= people.length; at += SIZE) {
    const members = people.slice(at, at + SIZE).map(({ id }) => id);
    const [captain = 0] = members;
    if (members.some((id) => taken.has(id)) || areOpen !== ((at / SIZE) % SEEKS === 1)) continue;
    const power = members.reduce((sum, id) => sum + guardPower(game, id, day), 0) / SIZE;
    const name = neighbours.read(captain)?.data.nickname ?? '';
    squads.push({ id: captain, name, members, points: pointsOn(day, power, captain) });
  }
  return squads;
}

/** Those of them that take part. */
export const invented = (player: Player, day = player.day): Squad[] => squadsOn(player, day, false);

const isFull = ({ members }: Squad): boolean => members.length >= SIZE;

export function begin(player: Player, squad: Pick<Team, 'id' | 'name' | 'captain' | 'members'>): Team {
  return {
    ...{ points: FIRST_POINTS, needPower: 1, autoJoin: true, membersFight: true, season: 0, fought: 0 },
    ...{ applications: [], asked: [], rivals: [], encounters: [], reports: [], attackedAt: player.now },
    ...squad,
  };
}

/** Those with room for a player. */
const seeking = (player: Player): Team[] =>
  squadsOn(player, player.day, true).map(({ id, name, members }) =>
    begin(player, { id, name, captain: id, members: members.slice(0, SIZE - 1) }),
  );

/** The team into which somebody has invited the player. */
export const teamLedBy = (player: Player, leader: number): Team | undefined =>
  [...founded(player.game), ...seeking(player)].find(({ captain }) => captain === leader);

/** Those near the player's power. */
function openTeams(player: Player): Team[] {
  const { game } = player;
  const power = powerOf(game, player, LINEUP);
  const apart = ({ members }: Squad): number => Math.abs(guardPower(game, members[0] ?? 0, player.day) - power);
  return seeking(player)
    .sort((one, other) => apart(one) - apart(other))
    .slice(0, OPEN);
}

/** Teams that the player can join: those of players, and of neighbours. */
export const hall = (player: Player): Team[] => [
  ...founded(player.game).filter((team) => !isFull(team) && !isSignedUp(player, team)),
  ...openTeams(player),
];

/** Somebody becomes a member: no other team can have anybody of this one now. A neighbour as captain signs it up when full. */
export function join(player: Player, team: Team, uid: number): void {
  const { game } = player;
  need(!isSignedUp(player, team), 'teamBusy');
  need(!isFull(team), 'teamFull');
  need(!membersIn(game).has(uid), 'hasTeam');
  team.members.push(uid);
  if (isNeighbour(team.captain) && isFull(team)) team.season = seasonNow(player);
  const isOther = (one: Call): boolean => one.uid !== uid;
  for (const one of new Set([team, ...founded(game)])) {
    const { applications, asked } = one;
    if (one !== team && [...applications, ...asked].every(isOther)) continue;
    save(game, Object.assign(one, { applications: applications.filter(isOther), asked: asked.filter(isOther) }));
  }
  const member = isNeighbour(uid) ? null : game.player(uid);
  if (member) Object.assign(placeOf(member), { team: team.id, invitations: [] });
}

export const playersIn = ({ members }: Squad): number[] => members.filter((one) => !isNeighbour(one));

/** Tells a player by letter, whether they are here or not: the text has a gap for the team's name. */
export function write(game: Game, { name }: Squad, uid: number, text: number): void {
  const player = isNeighbour(uid) ? null : game.player(uid);
  if (player) inform(player, words.teamArena306035, [text, name]);
}

export function lead(game: Game, team: Team, captain: number): void {
  save(game, Object.assign(team, { captain }));
  write(game, team, captain, words.youreTheCaptainOf421106);
}

function release(game: Game, uid: number): void {
  const member = isNeighbour(uid) ? null : game.player(uid);
  if (member) Object.assign(placeOf(member), { team: 0, leaves: false });
}

/** Somebody goes. Without a player nothing is left of a team. */
export function part(game: Game, team: Team, uid: number): void {
  team.members = team.members.filter((one) => one !== uid);
  release(game, uid);
  const [heir] = playersIn(team);
  if (!heir) game.store.delete(`arenaTeams/${team.id}`);
  else if (team.captain === uid) lead(game, team, heir);
  else save(game, team);
}

export function disband(game: Game, team: Team): void {
  for (const uid of playersIn(team)) {
    release(game, uid);
    if (uid !== team.captain) write(game, team, uid, words.theTeamWasDisbanded421107);
  }
  game.store.delete(`arenaTeams/${team.id}`);
}

/** Nobody of those who have applied comes in, or one of them doesn't. */
export function decline(game: Game, team: Team, uid?: number): void {
  const declined = team.applications.filter((one) => uid === undefined || one.uid === uid);
  team.applications = team.applications.filter((one) => !declined.includes(one));
  save(game, team);
  for (const { uid: who } of declined) write(game, team, who, words.theTeamHasNo421108);
}

/** Whether a neighbour was here for a minute since the call. */
function hasCome({ game, day, now }: Player, { uid, at }: Call): boolean {
  const person = game.neighbours.person(uid);
  const hours = person ? [day - 1, day].flatMap((one) => hoursOn(game.neighbours, person, one)) : [];
  return hours.some(([from, to]) => to > at + MINUTE && Math.max(from, at) + MINUTE <= now);
}

/** Neighbours come who were asked to, or apply where everybody may come. Gives the names of those who are new. */
export function welcome(player: Player, team: Team): string[] {
  const due = team.asked.filter((call) => hasCome(player, call));
  if (team.autoJoin) due.push(...team.applications.filter(({ uid, at }) => isNeighbour(uid) && at <= player.now));
  const taken = membersIn(player.game);
  const free = [...new Set(due.map(({ uid }) => uid))].filter((uid) => !taken.has(uid));
  const fresh = free.slice(0, isSignedUp(player, team) ? 0 : SIZE - team.members.length);
  for (const uid of fresh) join(player, team, uid);
  return fresh.flatMap((uid) => player.game.read(uid)?.data.nickname ?? []);
}

/** Neighbours could once come into two teams: they stay in the other one. */
function leaveToOthers(game: Game, team: Team): void {
  const others = new Set(founded(game).flatMap((one) => (one === team ? [] : one.members)));
  for (const uid of team.members.filter((one) => isNeighbour(one) && others.has(one))) part(game, team, uid);
}

/** The player's own team, with all that has happened to it meanwhile. */
export function teamOf(player: Player): Team | null {
  const { team: id } = placeOf(player);
  const team = id ? player.game.store.get(`arenaTeams/${id}`) : undefined;
  if (!team?.members.includes(player.data.id)) return null;
  if (!isSignedUp(player, team)) leaveToOthers(player.game, team);
  if (isNeighbour(team.captain) && isFull(team) && !isSignedUp(player, team)) {
    team.season = seasonNow(player);
    save(player.game, team);
  }
  welcome(player, team);
  return team;
}

/** The player's team, where only its captain may ask. */
export function ledBy(player: Player): Team {
  const team = teamOf(player);
  need(team?.captain === player.data.id);
  return team;
}

/** Neighbours of the player's own world who could come into the team, the nearest in power first. */
export function candidates(player: Player): number[] {
  const { game, data, day } = player;
  const taken = membersIn(game);
  const power = powerOf(game, player, LINEUP);
  return game.neighbours
    .in(data.world)
    .map((one) => one.data.id)
    .filter((id) => !taken.has(id) && game.neighbours.stageOn(id, day) >= STAGE)
    .map((id) => ({ id, apart: Math.abs(guardPower(game, id, day) - power) }))
    .sort((one, other) => one.apart - other.apart)
    .map(({ id }) => id);
}

/** Two neighbours apply to a new team within some minutes, if possible those who wait for no other. */
export function found(player: Player, about: Pick<Team, 'name' | 'needPower' | 'autoJoin' | 'membersFight'>): Team {
  const { game, data, now } = player;
  const elsewhere = new Set(founded(game).flatMap((team) => team.applications.map(({ uid }) => uid)));
  const applications = candidates(player)
    .sort((one, other) => Number(elsewhere.has(one)) - Number(elsewhere.has(other)))
    .slice(0, SIZE - 1)
    .map((uid, at) => ({ uid, at: now + MINUTE * (1 + 2 * at) }));
  const team = {
    ...begin(player, { id: game.store.nextId(), name: about.name, captain: data.id, members: [] }),
    ...about,
  };
  team.applications = applications;
  join(player, team, data.id);
  return team;
}

/** Who has asked the player to come: one of the neighbours does so within the hour. */
export function invitationsOf(player: Player): Call[] {
  const place = placeOf(player);
  const { now, data } = player;
  if (!place.team && !place.wasInvited) {
    const [nearest] = openTeams(player);
    place.wasInvited = true;
    if (nearest) place.invitations.push({ uid: nearest.id, at: now + Math.floor(HOUR * seeded(data.id)()) });
  }
  return place.team ? [] : place.invitations.filter(({ at }) => at <= now);
}
