import { peerOf } from './classes';
import { resources } from '#engine/resources';
import type { Part } from '#engine/skin';
import { theme } from '#engine/theme';
import { GlobalData } from './GlobalData';

/** Some pictures have one for each language. Layouts name the first, which lies on a sheet that others never load. */
export function inLanguage(picture: string): string {
  const own = peerOf('LangType').getLangSuffix?.(picture, GlobalData.LANGUAGE);
  return own && resources.has(own) ? own : picture;
}

/** The files of a figure: how it moves, what its sheet holds, and the sheet. */
export const figureArt = (name: string) => [`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`] as const;

/** Groups whose art stays, since players come by it all the time. */
const LASTING = ['common', 'main', 'loading', 'guide', 'levelup'];

/** What belongs to a view, as resources. */
interface Art {
  /** All that it shows first. */
  all: string[];
  /** What it holds: neither what stays anyway, nor sheets that only its layouts name, since others may show them, too. */
  own: string[];
}

/** The art that names stand for: a layout has all that is seen of it at first, a group what belongs to it. */
export function artOf(names: readonly string[]): Art {
  const all = new Set<string>();
  const own = new Set<string>();
  const layouts = new Set<string>();
  const look = (parts: readonly Part[]): void => {
    for (const { props, parts: inner = [] } of parts) {
      if ('visible' in props && !props.visible) continue;
      for (const value of Object.values(props)) if (typeof value === 'string') add(value, false);
      look(inner);
    }
  };
  const add = (name: string, isNamed: boolean): void => {
    if (name.endsWith('Skin')) {
      if (layouts.has(name)) return;
      layouts.add(name);
      look(theme.find(name)?.parts ?? []);
      return;
    }
    const picture = inLanguage(name);
    const key = resources.keyOf(picture);
    if (!key) return;
    // A figure's first file stands for all of them.
    for (const one of key.endsWith('_ske_json') ? figureArt(key.slice(0, -'_ske_json'.length)) : [key]) {
      all.add(one);
      if (isNamed || key === picture) own.add(one);
    }
  };
  for (const name of names)
    if (resources.hasGroup(name)) for (const one of resources.items(name)) add(one.name, true);
    else add(name, true);
  const lasting = new Set(LASTING.flatMap((group) => resources.items(group).map((one) => one.name)));
  return { all: [...all], own: [...own].filter((key) => !lasting.has(key)) };
}
