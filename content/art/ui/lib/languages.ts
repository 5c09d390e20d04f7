import type { Drawing } from '#content/art/lib/atlas';

/** Pictures without words serve all languages, under the name that each of them asks for. */
export const inAllLanguages = (name: string, drawing: Drawing): Record<string, Drawing> =>
  Object.fromEntries(['', '_zh_TW', '_en'].map((language) => [name + language, drawing]));
