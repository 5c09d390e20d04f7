import { messageIds } from './messageIds';

type Named = { readonly [N in (typeof messageIds)[number] as `M${N}`]: N };

/** What English doesn't count, or has in the plural already. */
const uncounted = /(s|Candy|Cocoa|Dust|EXP|Essence|Food|Fruit|Gingerbread|Gold|Ore|Wheat)$/;
const several = (name: string): string => (uncounted.test(name) ? name : `${name}s`);

/** Fills the placeholders of texts, and names the messages: `M20043` is 20043. */
export const LangUtil = Object.assign(Object.fromEntries(messageIds.map((id) => [`M${id}`, id])) as Named, {
  /** The hints of the battle's loading screen. */
  TIPS_ARR: [20306, 20307, 20308, 20309, 20310, 20311, 20312, 20313, 20314, 21507, 21508, 21509],

  /**
   * Puts the values, or those of one list, in place of "{rep1}", "{rep2}" and so on. In English "{rep1s}" is the name of
   * a thing in the plural, unless a 1 stands before it.
   */
  substitute(text: string | null | undefined, ...values: unknown[]): string {
    if (!text) return '';
    const list: readonly unknown[] = Array.isArray(values[0]) ? values[0] : values;
    // One after the other: a value may itself hold a later placeholder.
    return list.reduce<string>((filled, value, at) => {
      const name = String(value);
      return filled
        .replaceAll(`{rep${at + 1}}`, () => name)
        .replaceAll(new RegExp(`(?<![\\d.,])(1 )?\\{rep${at + 1}s\\}`, 'g'), (_, one?: string) =>
          one ? one + name : several(name),
        );
    }, text);
  },
});
