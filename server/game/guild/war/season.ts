import { BaseGuildWarCfgsList } from '#data/tables';
import type { Game } from '#server/game/Game';
import { powerOf } from '#server/game/arena/fighters';
import type { Guild, GuildData } from '#server/game/guild/Guild';
import { isNeighbour } from '#server/game/world/Neighbours';
import { DEFENCE, neighboursAttack, powers } from './fighting';
import { begin, settle } from './rounds';
import { type Entrant, entrantOf, LAST_SIGN_UP, ROUNDS, seasonNow, startOfRound, type War } from './War';

const WORLDS = [1, 2, 3, 4, 5];
/** How many fight for a guild. */
export const TEAM = { least: 10, most: 20 } as const;

export const leastLevel = (): number => BaseGuildWarCfgsList.getInfo(1)?.guild_lv_min ?? 0;

/** A neighbour who leads a guild sees to its war alone; players sign up theirs. */
const isLedByNeighbour = (guild: Guild): boolean => guild.memberIds.some((id) => guild.isLeader(id) && isNeighbour(id));

/** Who should fight, of those who are there by then: all players, and the strongest of the others. */
export function bestOf({ game, data, playerIds, memberIds }: Guild, at: number): number[] {
  const isThere = (id: number): boolean => (data.members[id]?.since ?? 0) <= at;
  const power = (id: number): number => {
    const one = game.read(id);
    return one ? powerOf(game, one, DEFENCE) : 0;
  };
  const others = memberIds.filter((id) => isNeighbour(id) && isThere(id)).map((id) => ({ id, power: power(id) }));
  const strongest = others.sort((one, other) => other.power - one.power).map(({ id }) => id);
  return [...playerIds.filter(isThere), ...strongest].slice(0, TEAM.most);
}

const looksOf = ({ name, flag, language }: GuildData) => ({ name, flag, language });

/** Signs a guild up, or gives it other fighters. */
export function enter(war: War, { data }: Guild, fighters: number[]): void {
  const known = entrantOf(war, data.id);
  if (known) known.fighters = fighters;
  else war.entrants.push({ id: data.id, world: data.world, ...looksOf(data), fighters, points: 0 });
}

/** What a neighbour does for the guild that they lead. Small ones are left out, but not a player's. */
function enterByNeighbour(war: War, guild: Guild, at: number): void {
  if (!isLedByNeighbour(guild) || guild.level < leastLevel()) return;
  if (guild.memberIds.length >= TEAM.least || guild.playerIds.length) enter(war, guild, bestOf(guild, at));
}

/** Whoever has left a guild doesn't fight for it any more, and whoever comes later doesn't yet. */
function refresh(game: Game, war: War, entrant: Entrant, at: number): void {
  const guild = game.guilds.isKept(entrant.id) ? game.guilds.get(entrant.id) : null;
  if (guild && isLedByNeighbour(guild)) enterByNeighbour(war, guild, at);
  else entrant.fighters = entrant.fighters.filter((id) => game.read(id)?.data.guild === entrant.id);
}

function open(game: Game, season: number): War {
  const war: War = { season, entrants: [], rounds: [], points: {} };
  const now = game.now() / 1000;
  for (const world of WORLDS) for (const guild of game.guilds.in(world)) enterByNeighbour(war, guild, now);
  for (const name of game.store.names('guildWars/'))
    if (Number(name.slice('guildWars/'.length)) < season - 1) game.store.delete(name as `guildWars/${number}`);
  return war;
}

export const keep = ({ store }: Game, war: War): void => store.set(`guildWars/${war.season}`, war);

/** Lets everything happen that is due until now: attacks, results, new rounds. */
function live(game: Game, war: War): boolean {
  for (const entrant of war.entrants) {
    const guild = game.store.get(`guilds/${entrant.id}`);
    if (guild) Object.assign(entrant, looksOf(guild));
  }
  const now = game.now() / 1000;
  const power = powers(game);
  let hasLived = false;
  while (!war.isOver) {
    const round = war.rounds.length;
    const end = startOfRound(game, war.season, round + 1);
    const matches = war.rounds.at(-1) ?? [];
    for (const match of matches) hasLived = neighboursAttack(war, match, Math.min(now, end), power) || hasLived;
    if (now < end) return hasLived;
    hasLived = true;
    settle(war, matches);
    if (round === ROUNDS) war.isOver = true;
    else {
      for (const entrant of war.entrants) refresh(game, war, entrant, end);
      begin(game, war);
    }
  }
  return hasLived;
}

/** The running season, up to this moment. */
export function currentWar(game: Game): War {
  const season = seasonNow(game);
  const known = game.store.get(`guildWars/${season}`);
  const war = known ?? open(game, season);
  if (live(game, war) || !known) keep(game, war);
  return war;
}

/** A season that is over, if anybody has seen it. */
export function pastWar(game: Game, season: number): War | null {
  const war = game.store.get(`guildWars/${season}`);
  if (war && live(game, war)) keep(game, war);
  return war ?? null;
}

/** A guild that has got its player since the season began takes part too, and so does the player at once. */
export function welcome(game: Game, war: War, guild: Guild, player: number): void {
  if (!isLedByNeighbour(guild) || war.rounds.length > LAST_SIGN_UP) return;
  const entrant = entrantOf(war, guild.data.id);
  if (entrant?.fighters.includes(player)) return;
  enterByNeighbour(war, guild, game.now() / 1000);
  const round = war.rounds.at(-1) ?? [];
  const match = round.find(({ guilds }) => guilds.includes(guild.data.id));
  const team = match?.teams[match.guilds.indexOf(guild.data.id)];
  // Nobody fights for two guilds in one round.
  if (team && team.length < TEAM.most && !round.some(({ teams }) => teams.flat().includes(player))) team.push(player);
  keep(game, war);
}
