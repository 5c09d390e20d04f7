/** One font from several that hold different letters of the same design: TrueType outlines, without any features. */

type Tables = Record<string, Buffer>;

/** A letter's outline as it stands in its file, and its metrics. */
interface Letter {
  code: number;
  outline: Buffer;
  metrics: Buffer;
}

function tablesOf(font: Buffer): Tables {
  const tables: Tables = {};
  for (let at = 12; at < 12 + 16 * font.readUInt16BE(4); at += 16) {
    const start = font.readUInt32BE(at + 8);
    tables[font.toString('latin1', at, at + 4)] = font.subarray(start, start + font.readUInt32BE(at + 12));
  }
  return tables;
}

const table = (tables: Tables, name: string): Buffer => {
  const found = tables[name];
  if (!found) throw new Error(`A font has no table "${name}"`);
  return found;
};

/** A letter by its number in a font. */
function letterOf(tables: Tables, code: number, glyph: number): Letter {
  const [loca, hmtx] = [table(tables, 'loca'), table(tables, 'hmtx')];
  const isLong = table(tables, 'head').readUInt16BE(50) === 1;
  const place = (at: number): number => (isLong ? loca.readUInt32BE(4 * at) : 2 * loca.readUInt16BE(2 * at));
  const outline = table(tables, 'glyf').subarray(place(glyph), place(glyph + 1));
  if (outline.length && outline.readInt16BE(0) < 0) throw new Error(`A letter (${code}) is made of others`);
  const full = table(tables, 'hhea').readUInt16BE(34);
  const metrics = Buffer.alloc(4);
  hmtx.copy(metrics, 0, 4 * Math.min(glyph, full - 1));
  if (glyph >= full) hmtx.copy(metrics, 2, 4 * full + 2 * (glyph - full));
  return { code, outline, metrics };
}

const shorts = (numbers: readonly number[]): Buffer => {
  const bytes = Buffer.alloc(2 * numbers.length);
  numbers.forEach((number, at) => bytes.writeUInt16BE(number & 0xffff, 2 * at));
  return bytes;
};

/** Which letter stands for which code. The first glyph is the one for missing letters. */
function letterMap(letters: readonly Letter[]): Buffer {
  const runs: { from: number; to: number; delta: number }[] = [];
  letters.forEach(({ code }, at) => {
    const last = runs.at(-1);
    if (last?.to === code - 1) last.to = code;
    else runs.push({ from: code, to: code, delta: at + 1 - code });
  });
  runs.push({ from: 0xffff, to: 0xffff, delta: 1 });
  const power = 2 ** Math.floor(Math.log2(runs.length));
  const search = [2 * runs.length, 2 * power, Math.log2(power), 2 * (runs.length - power)];
  const [ends, starts] = [runs.map(({ to }) => to), runs.map(({ from }) => from)];
  const segments = [...ends, 0, ...starts, ...runs.map(({ delta }) => delta), ...runs.map(() => 0)];
  return shorts([0, 1, 3, 1, 0, 12, 4, 2 * (segments.length + 7), 0, ...search, ...segments]);
}

function fileOf(tables: Tables): Buffer {
  const entries = Object.entries(tables).sort(([a], [b]) => (a < b ? -1 : 1));
  const head = Buffer.alloc(12 + 16 * entries.length);
  head.writeUInt32BE(0x00010000, 0);
  head.writeUInt16BE(entries.length, 4);
  const parts = [head];
  let end = head.length;
  entries.forEach(([name, bytes], at) => {
    head.write(name, 12 + 16 * at, 'latin1');
    head.writeUInt32BE(end, 20 + 16 * at);
    head.writeUInt32BE(bytes.length, 24 + 16 * at);
    const padded = Buffer.concat([bytes, Buffer.alloc(-bytes.length & 3)]);
    parts.push(padded);
    end += padded.length;
  });
  return Buffer.concat(parts);
}

/** Fonts with what they hold: `glyphs` leads from a letter's code to its number in the font. */
export function joinFonts(fonts: readonly { font: Buffer; glyphs: ReadonlyMap<number, number> }[]): Buffer {
  const all = fonts.map(({ font, glyphs }) => ({ tables: tablesOf(font), glyphs }));
  const first = all[0]?.tables;
  if (!first) throw new Error('There is no font to join');
  const letters = all
    .flatMap(({ tables, glyphs }) => [...glyphs].map(([code, glyph]) => letterOf(tables, code, glyph)))
    .sort((a, b) => a.code - b.code);
  const outlines = [letterOf(first, 0, 0), ...letters];

  const loca = Buffer.alloc(4 * (outlines.length + 1));
  const parts = outlines.map(({ outline }) => Buffer.concat([outline, Buffer.alloc(-outline.length & 3)]));
  parts.reduce((end, { length }, at) => loca.writeUInt32BE(end + length, 4 * (at + 1)) && end + length, 0);

  const [head, hhea, maxp] = ['head', 'hhea', 'maxp'].map((name) => Buffer.from(table(first, name))) as [
    Buffer,
    Buffer,
    Buffer,
  ];
  head.writeUInt16BE(1, 50);
  hhea.writeUInt16BE(outlines.length, 34);
  maxp.writeUInt16BE(outlines.length, 4);
  // The most points and lines of any letter.
  for (const at of [6, 8])
    maxp.writeUInt16BE(Math.max(...all.map(({ tables }) => table(tables, 'maxp').readUInt16BE(at))), at);
  return fileOf({
    head,
    hhea,
    maxp,
    loca,
    glyf: Buffer.concat(parts),
    hmtx: Buffer.concat(outlines.map(({ metrics }) => metrics)),
    cmap: letterMap(letters),
    'OS/2': table(first, 'OS/2'),
    name: table(first, 'name'),
    post: table(first, 'post'),
  });
}
