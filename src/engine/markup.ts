import type { TextRun } from './textLayout';

/** Colours as texts and tables write them: "#3dc215" (zeros may be missing in front), 0x82401b, 46281a, or decimal. */
export function readColor(text: string): string | undefined {
  const value = text.trim().replace(/^['"]|['"]$/g, '');
  const hex = /^(?:#|0x)([0-9a-f]{1,6})$/i.exec(value);
  if (hex) return `#${(hex[1] ?? '').toLowerCase().padStart(6, '0')}`;
  if (!/^\d+$/.test(value)) return /^[0-9a-f]{6}$/i.test(value) ? `#${value.toLowerCase()}` : undefined;
  return `#${(Number(value) & 0xffffff).toString(16).padStart(6, '0')}`;
}

const entities = new Map(Object.entries({ lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: ' ' }));
const decode = (text: string): string =>
  text.replace(/&(?:#(\d{1,6})|(\w+));/g, (all, code: string, name: string) =>
    code ? String.fromCodePoint(Math.min(Number(code), 0x10ffff)) : (entities.get(name) ?? all),
  );

/** Makes any text safe to stand inside markup: it will be shown as it is. */
export const escapeMarkup = (text: string): string =>
  text.replace(/[<>&]/g, (sign) => (sign === '<' ? '&lt;' : sign === '>' ? '&gt;' : '&amp;'));

type Look = Omit<TextRun, 'text'>;

function lookOf(tag: string, attributes: string, outer: Look): Look | null {
  const look: Look = { ...outer };
  const values = new Map<string, string>();
  for (const [, name = '', , double, single, bare] of attributes.matchAll(
    /([\w-]+)\s*=\s*("([^"]*)"|'([^']*)'|([^\s>]+))/g,
  ))
    values.set(name.toLowerCase(), double ?? single ?? bare ?? '');
  if (tag === 'b') look.bold = true;
  else if (tag === 'u') look.underline = true;
  else if (tag === 'a') {
    look.underline ??= true;
    const target = values.get('href') ?? '';
    look.link = target.startsWith('event:') ? target.slice(6) : target;
  } else if (tag !== 'font') return null;
  const color = readColor(values.get('color') ?? '');
  if (color) look.color = color;
  const outlineColor = readColor(values.get('strokecolor') ?? '');
  if (outlineColor) look.outlineColor = outlineColor;
  const size = Number(values.get('size'));
  if (size > 0) look.size = Math.min(size, 200);
  const stroke = Number(values.get('stroke') ?? NaN);
  if (stroke >= 0) look.outline = Math.min(stroke, 20);
  if (values.has('bold')) look.bold = values.get('bold') !== 'false';
  return look;
}

/**
 * Texts with `font`, `b`, `u`, `a` and `br` become runs. Nothing is ever an error: unknown attributes are passed over,
 * and what is no known tag is shown as text.
 */
export function parseMarkup(markup: string): TextRun[] {
  const runs: TextRun[] = [];
  const stack: { tag: string; look: Look }[] = [{ tag: '', look: {} }];
  const put = (text: string): void => {
    if (!text) return;
    const { look } = stack.at(-1) as { look: Look };
    const last = runs.at(-1);
    const keys = Object.keys(look) as (keyof Look)[];
    const same = last && Object.keys(last).length === keys.length + 1 && keys.every((key) => last[key] === look[key]);
    if (same) last.text += text;
    else runs.push({ text, ...look });
  };
  let at = 0;
  for (const match of markup.matchAll(/<(\/?)\s*([a-z]+)((?:\s+[^<>]*)?)>/gi)) {
    const tag = (match[2] ?? '').toLowerCase();
    const attributes = match[3] ?? '';
    const known = /^(font|b|u|a|br|color)$/.test(tag);
    if (!known) continue;
    put(decode(markup.slice(at, match.index)));
    at = match.index + match[0].length;
    if (tag === 'br') put('\n');
    else if (match[1]) {
      // An end tag closes the nearest one of its kind; "</color>" ends a font.
      const kind = tag === 'color' ? 'font' : tag;
      const open = stack.findLastIndex((one) => one.tag === kind);
      if (open > 0) stack.splice(open, 1);
    } else {
      const look = lookOf(tag === 'color' ? 'font' : tag, attributes, (stack.at(-1) as { look: Look }).look);
      if (look && !attributes.trimEnd().endsWith('/')) stack.push({ tag: tag === 'color' ? 'font' : tag, look });
    }
  }
  put(decode(markup.slice(at)));
  return runs;
}
