import { readReward, type RewardMap } from '#data/PrizeParser';
import { BaseGuildWarPrizeList } from '#data/tables';
import * as words from '#data/words';
import { sum } from '#server/game/costs';
import type { Player } from '#server/game/Player';
import { fightersByPoints } from './replies';
import { byPoints } from './rounds';
import { pastWar } from './season';
import { type Entrant, entrantOf, LEAGUE_ROUNDS, type War } from './War';

const GRADE = 1;
const [ROUND, PLAYOFFS, GUILD, FIGHTER] = [1, 2, 3, 4];
const [WON, LOST] = [1, 2];
const LETTER = { title: words.guildWarRewards421200, text: words.theGuildWarIs421201, about: 2006 };

declare module '#server/game/RoleData' {
  interface RoleData {
    /** When they have fought in the guild war last: the season and its round, and in how many rounds for which guild. */
    guildWar?: { season: number; round: number; rounds?: Record<number, number> };
  }
}

type Row = NonNullable<ReturnType<typeof BaseGuildWarPrizeList.GetPrizeList>>[number];
const prizeOf = (kind: number, fits: (row: Row) => boolean): RewardMap[] => {
  const row = BaseGuildWarPrizeList.GetPrizeList(kind, GRADE)?.find(fits);
  const reward = row && readReward(row.prizes);
  return reward ? [reward] : [];
};
const forPlace = (kind: number, place: number): RewardMap[] =>
  prizeOf(kind, (row) => place >= row.condition_min && place <= row.condition_max);

/** For the first fight in a round a fighter gets something at once. */
export function payRound(player: Player, { season, rounds: { length: round } }: War): RewardMap {
  const { guildWar, guild = 0 } = player.data;
  const isSame = guildWar?.season === season;
  if (isSame && guildWar.round === round) return {};
  const { rounds = {} } = isSame ? guildWar : {};
  player.data.guildWar = { season, round, rounds: { ...rounds, [guild]: (rounds[guild] ?? 0) + 1 } };
  const [prize = {}] = prizeOf(ROUND, () => true);
  player.give(prize);
  return prize;
}

/** The guild for which somebody has fought most, wherever they are now. */
function guildOf({ data: { id, guild = 0, guildWar } }: Player, war: War): Entrant | undefined {
  const [most] = Object.entries(guildWar?.rounds ?? {}).sort(([, one], [, other]) => other - one);
  // Rounds weren't always counted by guilds.
  const known = most ? Number(most[0]) : war.entrants.find(({ fighters }) => fighters.includes(id))?.id;
  return entrantOf(war, known ?? guild);
}

/** Pays whoever has fought in a season that is over: for the guild's place, its playoffs, and their own place. */
export function endSeason(player: Player, season: number): void {
  const { data, game } = player;
  if (data.guildWar?.season !== season) return;
  const war = pastWar(game, season);
  const guild = war && guildOf(player, war);
  if (!guild) return;
  const places = [byPoints(war).indexOf(guild) + 1, fightersByPoints(war).indexOf(data.id) + 1] as const;
  const playoffs = war.rounds.slice(LEAGUE_ROUNDS).flatMap((matches, at) => {
    const match = matches.find(({ guilds }) => guilds.includes(guild.id));
    const result = match?.winner === guild.id ? WON : LOST;
    return match ? prizeOf(PLAYOFFS, (row) => row.cc === LEAGUE_ROUNDS + 1 + at && row.condition_min === result) : [];
  });
  const gifts = sum([...forPlace(GUILD, places[0]), ...playoffs, ...forPlace(FIGHTER, places[1])]);
  player.mail({ ...LETTER, text: [LETTER.text, guild.name, ...places], gifts });
}
