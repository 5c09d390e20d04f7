import { type Line, readTsv } from '#content/tables/tsv';

/** Activities, features and buttons of the town, and what stands for each. */
export const featureLines = (): Line[] => readTsv('art/ui/features/features.tsv');
export const namesOf = (line: Line): string[] => (line.names ?? '').split(' ');
