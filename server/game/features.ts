import { requests } from '#net/requests';
import type { Answer, Feature } from './feature';
import * as entered from './features/index';
import { needOpen } from './unlocks';

const features: Feature[] = Object.values(entered);

/** Joins what features bring; two entries for one number would hide each other. */
export function join<T>(what: string, parts: readonly Record<number, T>[]): Record<number, T> {
  const all: Record<number, T> = {};
  for (const part of parts)
    for (const [number, entry] of Object.entries(part)) {
      if (number in all) throw new Error(`Two features have ${what} ${number}`);
      all[Number(number)] = entry;
    }
  return all;
}

/** What no feature answers yet gets an empty reply, so that the client goes on. */
const empty = Object.fromEntries(Object.values(requests).map((request) => [request, () => ({})]));

/** Nobody asks what their level hasn't opened. */
function guarded<Asks extends Record<number, Answer>>(asks: Asks, opensWith?: number): Asks {
  if (!opensWith) return asks;
  const guard =
    (answer: Answer): Answer =>
    (asked, call) => {
      needOpen(call.player, opensWith);
      return answer(asked, call);
    };
  return Object.fromEntries(Object.entries(asks).map(([request, answer]) => [request, guard(answer)])) as Asks;
}

const answersOf = (feature: Feature): Record<number, Answer> =>
  Object.fromEntries(Object.entries(feature).filter(([name]) => Number(name)));

export const answers: Record<number, Answer> = {
  ...empty,
  ...join(
    'an answer to',
    features.map((feature) => guarded(answersOf(feature), feature.opensWith)),
  ),
};

export const kindsOfFights = join(
  'a fight of kind',
  features.map(({ fights = {}, opensWith }) => guarded(fights, opensWith)),
);

export const redPoints = join(
  'red point',
  features.map((feature) => feature.redPoints ?? {}),
);

export const events = join(
  'event',
  features.map((feature) => feature.events ?? {}),
);

export const ranks = join(
  'a ranking of type',
  features.map((feature) => feature.ranks ?? {}),
);

export const retold = Object.assign({}, ...features.map((feature) => feature.retold)) as NonNullable<Feature['retold']>;

export const seasonEnds = features.flatMap((feature) => feature.seasonEnds ?? []);

export const guildDeeds = features.flatMap((feature) => feature.guildDeeds ?? []);
