/** For what people of other languages say, on devices that have no letters for it. Nobody else fetches them. */
const foreign = ['zh_CN', 'ja', 'ko', 'th'].map((language) => `"Foreign ${language}"`).join(', ');
const familyOf = (language: string): string =>
  `"Baloo 2", "Letters ${language}", "Letters", "PingFang SC", "Noto Sans CJK SC", "Noto Sans Thai", sans-serif, ${foreign}`;

export const letters = {
  /** The game's own letters, then those of the language, then the device's for what players type. */
  family: familyOf('en'),
  /** Called when texts have to be drawn with other letters. */
  changed: (): void => undefined,
};

/** The game is read in another language from now on: its letters are fetched, and its texts are drawn with them. */
export function useLetters(language: string): void {
  const family = familyOf(language);
  if (family === letters.family) return;
  letters.family = family;
  letters.changed();
  const { fonts } = globalThis.document ?? {};
  // Asked for before the first text needs them. Without them the device's own letters stand in.
  for (const weight of [600, 800]) void fonts?.load(`${weight} 20px "Letters ${language}"`).catch(() => undefined);
}
