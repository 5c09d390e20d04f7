import type { LineupReply } from '#modules/battle/lineup/replies';
import { ProtocolType } from '#net/ProtocolType';
import { elementOf, petFor } from '#server/fight/roster';
import type { Team } from '#server/fight/fight';
import { stageRow } from '#server/game/camps/progress';
import { type Feature, on } from '#server/game/feature';
import { id, int, list, optional } from '#server/game/fields';
import { attacksMade } from '#server/game/guild/war/War';
import { combatantOf, statsOf } from '#server/game/heroes';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import type { HeroData } from '#server/game/RoleData';
import { HERO_LEVEL, TRIAL_LINEUP, trialHealth, trialOf } from '#server/game/trialRound';
import { caveTeam } from '#server/game/cave/state';
import { awayOf } from './missions';

export interface Lineup {
  /** Hero ids by place, 0 where nobody stands; 18 for three teams. */
  heroes: number[];
  pets: number[];
}

declare module '#server/game/RoleData' {
  interface RoleData {
    /** By kind. */
    lineups: Record<number, Lineup>;
  }
}

/** The kind that fights in the campaign. */
export const CAMPAIGN_LINEUP = 1;
/** The kind that defends somebody: that of the campaign if there is no other, or all its heroes are gone. */
export const defenceOf = ({ lineups: stored, heroes }: Player['data'], kind: number): number =>
  stored[kind]?.heroes.some((hero) => heroes[hero]) ? kind : CAMPAIGN_LINEUP;
const PLACES = 6;
const THREE_TEAMS = [9, 10, 26];
const KINDS = 26;
const TEAMS = 3;
const CAVE = 17;

/** The line-ups whose heroes can't be given away, by the letters of the busy lists. */
const BUSY = { b: 4, c: 10, d: 15, f: 25, g: 26 };
/** Only while its player fights in the guild war. */
const GUILD_WAR = 14;

/** Until others are chosen, those who defend an arena for somebody attack there, too. */
const STAND_IN: Record<number, number> = { 3: 4, 9: 10 };
const storedOf = ({ lineups: stored }: Player['data'], kind: number): Lineup | undefined =>
  stored[kind] ?? stored[STAND_IN[kind] ?? 0];
/** Where any heroes may fight, those of the campaign are proposed until others were chosen. */
const OPEN_TO_ALL = [5, 6, 7, 8, 11, 12, 13, 14, 15, 16, 24, 25];

/** The line-ups of the camps follow this number. */
export const BEFORE_CAMPS = 17;

const placesOf = (kind: number): number => (kind === CAVE ? 5 : THREE_TEAMS.includes(kind) ? TEAMS * PLACES : PLACES);

const heroesAt = ({ data }: Player, kind: number): (HeroData | undefined)[] =>
  Array.from({ length: placesOf(kind) }, (_, place) => data.heroes[storedOf(data, kind)?.heroes[place] ?? 0]);

const powerOf = (player: Player, heroes: readonly (HeroData | undefined)[]): number =>
  heroes.reduce((sum, hero) => sum + (hero ? statsOf(player, hero).combat : 0), 0);
export const combatOf = (player: Player, kind: number): number => powerOf(player, heroesAt(player, kind));

const lineupReply = (player: Player, kind: number): LineupReply => ({
  ty: kind,
  combat: combatOf(player, kind),
  pos: heroesAt(player, kind).map((hero) => hero?.id ?? 0),
  chariot_ids: storedOf(player.data, kind)?.pets ?? [0],
});

/** Who is proposed where nobody was chosen yet. */
function proposalFor(player: Player, kind: number): LineupReply | null {
  if (storedOf(player.data, kind)) return null;
  const ofCampaign = lineupReply(player, CAMPAIGN_LINEUP);
  if (OPEN_TO_ALL.includes(kind)) return ofCampaign;
  const element = stageRow(kind - BEFORE_CAMPS, 1)?.restrain_lineup_type;
  const hasThree = THREE_TEAMS.includes(kind);
  if (!element && !hasThree) return null;
  // The campaign's heroes are the first of three teams, and the strongest of the others follow.
  const first = hasThree ? Array.from(ofCampaign.pos, Number) : [];
  const best = Object.values(player.data.heroes)
    .filter(({ id, role }) => (hasThree ? !first.includes(id) : elementOf(role) === element))
    .map((hero) => ({ id: hero.id, combat: statsOf(player, hero).combat }))
    .sort((one, other) => other.combat - one.combat)
    .slice(0, placesOf(kind) - first.length);
  const pos = Array.from({ length: placesOf(kind) }, (_, place) => first[place] ?? best[place - first.length]?.id ?? 0);
  const combat = best.reduce((sum, one) => sum + one.combat, hasThree ? ofCampaign.combat : 0);
  return { ty: kind, combat, pos, chariot_ids: hasThree ? ofCampaign.chariot_ids : [0] };
}

/** The ids of heroes who are locked (a) or busy elsewhere, by the reason's letter. */
function busyLists({ data, game }: Player): Record<string, number[]> {
  const isAtWar = attacksMade(game, data.guild ?? 0, data.id) !== null;
  const lists = Object.entries({ ...BUSY, ...(isAtWar && { e: GUILD_WAR }) }).map(([letter, kind]) => [
    letter,
    data.lineups[kind]?.heroes.filter((hero) => hero) ?? [],
  ]);
  return {
    a: Object.values(data.heroes).flatMap((hero) => (hero.locked ? [hero.id] : [])),
    e: [],
    ...Object.fromEntries(lists),
  };
}

/** Whoever stands in any line-up, those included that let their heroes go. */
const inLineups = ({ data }: Player): number[] => [
  ...new Set(Object.values(data.lineups).flatMap(({ heroes }) => heroes.filter((hero) => data.heroes[hero]))),
];

/** Heroes that are locked or busy can't be given away. */
export function needFree(player: Player, heroes: readonly HeroData[]): void {
  const busy = new Set(Object.values(busyLists(player)).flat());
  need(heroes.every((hero) => !busy.has(hero.id)));
}

/** A stored line-up as it goes into a fight, at the left side's places. */
export function teamOf(player: Player, kind: number, team = 0): Team {
  const heroes = heroesAt(player, kind).slice(team * PLACES, (team + 1) * PLACES);
  const pet = player.data.pets?.[storedOf(player.data, kind)?.pets[team] ?? 0];
  return {
    fighters: heroes.flatMap((hero, place) => (hero ? [combatantOf(player, hero, place + 1)] : [])),
    pet: pet
      ? petFor({
          id: pet.a,
          level: pet.b,
          grade: pet.c,
          activeLevel: pet.e ?? 1,
          passiveLevels: [1, 2, 3].map((place) => pet.d?.find((one) => one.a1 === place)?.b1 ?? 1),
        })
      : null,
  };
}

export const lineups = {
  [ProtocolType.HERO_SHOWEMBATTLE_UP]: on({ ty: id }, ({ ty }, { player }): LineupReply => {
    const reply = { ...(proposalFor(player, ty) ?? lineupReply(player, ty)), ty };
    if (ty !== TRIAL_LINEUP) return reply;
    // Beginners stay at home, and so do the fallen: they would take places from those who can fight.
    const { left } = trialOf(player);
    const heroes = Array.from(reply.pos, (id) => player.data.heroes[Number(id)]).map((hero) =>
      hero && hero.level >= HERO_LEVEL && left[hero.id] !== 0 ? hero : undefined,
    );
    const pos = heroes.map((hero) => hero?.id ?? 0);
    return { ...reply, pos, combat: powerOf(player, heroes), def_r_hp: trialHealth(player) };
  }),

  [ProtocolType.HERO_EMBATTLE_UP]: on(
    { ty: id, urids: list(int), chariot_ids: optional(list(int), []) },
    ({ ty, urids, chariot_ids }, { player }) => {
      const { data } = player;
      const heroes = urids.filter((hero) => hero);
      const pets = chariot_ids.filter((pet) => pet);
      need(ty <= KINDS && urids.length === placesOf(ty));
      need(heroes.length > 0 && new Set(heroes).size === heroes.length && heroes.every((hero) => data.heroes[hero]));
      need(chariot_ids.length <= TEAMS && pets.every((pet) => data.pets?.[pet]));
      // Each goes with one team.
      need(new Set(pets).size === pets.length);
      if (ty === CAVE) {
        // It stays for the season, so nobody begins that with fewer heroes than they could have.
        need(!caveTeam(player).length);
        need(heroes.length === Math.min(urids.length, Object.keys(data.heroes).length), 'caveTeam');
      }
      data.lineups[ty] = { heroes: urids, pets: chariot_ids.length ? chariot_ids : [0] };
      return lineupReply(player, ty);
    },
  ),

  [ProtocolType.HERO_SHOWDECOMPOSELIMIT_UP]: (_, { player }) => ({
    ...busyLists(player),
    h: inLineups(player),
    i: awayOf(player),
  }),
} satisfies Feature;
