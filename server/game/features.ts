import { requests } from '#net/requests';
import type { Answer, Feature } from './feature';
import * as entered from './features/index';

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

function answersOf({ redPoints: _points, retold: _retold, ...feature }: Feature): Record<number, Answer> {
  const { events: _events, ranks: _ranks, guildDeeds: _deeds, seasonEnds: _ends, ...own } = feature;
  return own;
}

export const answers: Record<number, Answer> = {
  ...empty,
  ...join(
    'an answer to',
    features.map(({ fights: _fights, ...feature }) => answersOf(feature)),
  ),
};

export const kindsOfFights = join(
  'a fight of kind',
  features.map((feature) => feature.fights ?? {}),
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
