import { BaseGuildMillList } from '#data/tables';
import * as words from '#data/words';
import { firstDayOf, seasonAt } from '#server/game/calendar/seasons';
import { isNeighbour } from '#server/game/world/Neighbours';
import { playsOn } from '#server/game/world/habits';
import type { Guild } from './Guild';
import { type GuildDeed, relive } from './life';

/** Where members work together: what they give makes it larger. */
export interface Workshop {
  exp: number;
  /** What was given on the last day on which anybody did. */
  day: number;
  vitality: number;
  /** Points by week and member. */
  gifts: Record<number, Record<number, number>>;
}

declare module './Guild' {
  interface GuildData {
    /** From when a member has first looked at it. */
    workshop?: Workshop;
  }
}

/** How many weeks are remembered, this one included. */
const KEPT_WEEKS = 4;
/** What a neighbour gives whenever they play. */
const GIFT = 100;
/** Experience of an invented guild for each point in its workshop: a check-in counts three times a gift. */
const EXP_EACH = 3;
const GAVE = words.gaveToTheWorkshop421403;

const momentsOf = ({ game: { clock } }: Guild, at: number): { day: number; week: number } => {
  const day = clock.dayAt(at);
  return { day, week: seasonAt('week', day).number };
};

/** The workshop as it is now. */
export function workshopOf(guild: Guild): Workshop {
  const { data } = guild;
  if (!data.workshop) {
    const { week } = momentsOf(guild, data.livedUntil);
    const exp = data.founded ? 0 : Math.floor(data.exp / EXP_EACH);
    data.workshop = { exp, day: 0, vitality: 0, gifts: {} };
    relive(guild, firstDayOf('week', week), workshopDeeds);
    guild.save();
  }
  return data.workshop;
}

/** Somebody gives: experience, the day's vitality and their own points. */
export function donate(guild: Guild, workshop: Workshop, who: number, points: number, at: number): void {
  const { day, week } = momentsOf(guild, at);
  workshop.exp += points;
  workshop.vitality = points + (workshop.day === day ? workshop.vitality : 0);
  workshop.day = day;
  const gifts = (workshop.gifts[week] ??= {});
  gifts[who] = (gifts[who] ?? 0) + points;
  for (const old of Object.keys(workshop.gifts).map(Number)) if (old <= week - KEPT_WEEKS) delete workshop.gifts[old];
}

export const vitalityOf = ({ day, vitality }: Workshop, today: number): number => (day === today ? vitality : 0);

export const levelOf = ({ exp }: Workshop) => BaseGuildMillList.GetInfoByExp(exp);

/** What a guild has given in a week. Where nobody has looked, it follows from who has played. */
export function pointsIn(guild: Guild, week: number): number {
  const gifts = guild.data.workshop?.gifts[week];
  if (gifts) return Object.values(gifts).reduce((sum, points) => sum + points, 0);
  const { neighbours } = guild.game;
  const first = firstDayOf('week', week);
  const past = Math.min(7, neighbours.today - first);
  const days = Array.from({ length: Math.max(0, past) }, (_, at) => first + at);
  return guild.memberIds.filter(isNeighbour).reduce((sum, id) => {
    const person = neighbours.person(id);
    return sum + GIFT * (person ? days.filter((day) => playsOn(person, day)).length : 0);
  }, 0);
}

export const noteGift = (guild: Guild, name: string, at: number): void => guild.note([GAVE, name], at);

export const workshopDeeds: readonly GuildDeed[] = [
  {
    after: 4,
    do(guild, { id, person }, at) {
      const { workshop } = guild.data;
      if (workshop) donate(guild, workshop, id, GIFT, at);
      if (at > guild.data.livedUntil) noteGift(guild, person.name, at);
    },
  },
];
