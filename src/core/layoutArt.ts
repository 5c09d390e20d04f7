import { resources } from '#engine/resources';
import type { Part } from '#engine/skin';
import { theme } from '#engine/theme';
import { GlobalData } from './GlobalData';
import { upper } from './upper';

/** Some pictures have one for each language. Layouts name the first, which lies on a sheet that others never load. */
export function inLanguage(picture: string): string {
  const own = upper('LangType')?.getLangSuffix(picture, GlobalData.LANGUAGE);
  return own && resources.has(own) ? own : picture;
}

/** The pictures that names stand for: a layout has all that is seen of it at first, a group what belongs to it. */
export function artOf(names: readonly string[]): string[] {
  const art = new Set<string>();
  const layouts = new Set<string>();
  const look = (parts: readonly Part[]): void => {
    for (const { props, parts: inner = [] } of parts) {
      if ('visible' in props && !props.visible) continue;
      for (const value of Object.values(props)) if (typeof value === 'string') add(value);
      look(inner);
    }
  };
  const add = (name: string): void => {
    if (!name.endsWith('Skin')) {
      if (resources.has(name)) art.add(inLanguage(name));
    } else if (!layouts.has(name)) {
      layouts.add(name);
      look(theme.find(name)?.parts ?? []);
    }
  };
  for (const name of names)
    if (resources.hasGroup(name)) for (const one of resources.items(name)) art.add(one.name);
    else add(name);
  return [...art];
}
