import { phrase } from '#content/texts/phrases';
import { allLanguages, fill, messages, type Text } from '#content/texts/texts';

const told = messages();

/** English says "once" and "1 hero". */
const single = (text: string): string =>
  text
    .replace(/\b1 times\b/, 'once')
    .replace(/\b1 wishes\b/, 'a wish')
    .replace(/\b1 heroes\b/, '1 hero')
    .replace(/\b1 ((?:\w+ )?\w+?)s\b/, '1 $1');

/** A goal's text with its number in place: from a phrase, or from a message that the client fills elsewhere. */
export function goalText(key: string | number, n: number | string): Text {
  const text = typeof key === 'number' ? told.get(key) : phrase(key, { n });
  if (!text) throw new Error(`content/texts/messages.tsv has no ${key}`);
  return allLanguages((language) => {
    const words = fill(text[language], { rep1: n });
    return language === 'en' && n === 1 ? single(words) : words;
  });
}
