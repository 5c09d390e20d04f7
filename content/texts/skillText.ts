import { type Script, type Step, tellsChance } from '#content/tables/skillScript';
import { readTsv } from '#content/tables/tsv';
import { allLanguages, fill, type Language, type Text } from './texts';

const words = new Map(readTsv('texts/skill-words.tsv').map((line) => [line.key, line]));
/** English has "all foes lose", but "the front row loses". */
const several = ['foes', 'foes2', 'foes3', 'friends2', 'team'];
/** After a hit on one of these, "them" is a single foe. */
const oneFoe = ['foe', 'weak', 'strong'];

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

function write({ on, onChance, lasting, steps }: Script, language: Language, holes: boolean): string {
  // Where English has a singular of its own, it stands under the key with ".1".
  const say = (key: string, values: Record<string, string | number> = {}, single = false): string => {
    const line = (single && words.get(`${key}.1`)) || words.get(key);
    if (!line) throw new Error(`content/texts/skill-words.tsv has no ${key}`);
    return fill(line[language] ?? '', values);
  };
  const number = (value: number, index: number) => (holes ? `{rep${index + 1}}` : Math.abs(value));
  const join = (key: string, texts: string[]) => texts.reduce((a, b) => say(key, { a, b }));

  if (lasting) {
    const a = join(
      'join.bonus',
      steps.map(({ what, value }, i) => say('bonus', { s: say(`stat.${what}`), v: number(value, i) })),
    );
    const to = steps[0]?.to ?? 'self';
    return to === 'self' ? a : capital(say('bonus.who', { t: say(`who.${to}`), a }));
  }

  const oneHit = on === 'attack' || oneFoe.includes(steps[0]?.to ?? '');
  const sentence = (step: Step, i: number): string => {
    const { to, what, value, stat, times, rounds, chance } = step;
    const values = {
      t: say(`who.${on === 'hurt' && to === 'foe' ? 'attacker' : to}`, {}, oneHit),
      v: tellsChance(step) ? value : number(value, i),
      p: tellsChance(step) ? number(chance, i) : chance,
      n: times,
      r: say('rounds', { r: rounds }, rounds === 1),
      s: stat ? say(`stat.${what}`) : '',
    };
    if (stat) return say(value > 0 ? 'do.gain' : 'do.lose', values, !several.includes(to));
    if (what === 'energy') return say(value > 0 ? 'do.energy+' : 'do.energy-', values);
    return say(times > 1 ? `do.${what}s` : `do.${what}`, values);
  };
  const [first = '', ...rest] = steps.map(sentence);
  const opened = on ? say(`on.${on}`, { a: first, p: onChance }) : first;
  return say('join.end', { a: join('join.step', [opened, ...rest].map(capital)) });
}

/** Says what a skill does. With `holes`, "{rep1}", "{rep2}" … stand for the strength of its steps. */
export const skillText = (script: Script, holes = false): Text =>
  allLanguages((language) => write(script, language, holes));
