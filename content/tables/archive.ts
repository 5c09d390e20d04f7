import { zipSync } from 'fflate';
import type { Column } from './columns';

export type Value = number | string;
export type Row = Record<string, Value>;

/** Writes big-endian values one after the other into a buffer that grows. */
class Writer {
  private bytes = new Uint8Array(1 << 16);
  private view = new DataView(this.bytes.buffer);
  private at = 0;

  private room(size: number): number {
    const at = this.at;
    this.at += size;
    if (this.at > this.bytes.length) {
      const grown = new Uint8Array(Math.max(this.at, this.bytes.length * 2));
      grown.set(this.bytes);
      this.bytes = grown;
      this.view = new DataView(grown.buffer);
    }
    return at;
  }

  short(value: number): void {
    const at = this.room(2);
    this.view.setInt16(at, value);
  }

  int(value: number): void {
    const at = this.room(4);
    this.view.setInt32(at, value);
  }

  float(value: number): void {
    const at = this.room(4);
    this.view.setFloat32(at, value);
  }

  text(value: string): void {
    const bytes = Buffer.from(value);
    const at = this.room(2 + bytes.length);
    this.view.setUint16(at, bytes.length);
    this.bytes.set(bytes, at + 2);
  }

  done(): Uint8Array {
    return this.bytes.slice(0, this.at);
  }
}

const limits = { SHORT: 0x7fff, INT: 0x7fffffff };

/** The fault that keeps a value out of a column, or nothing. */
export function faultOf(value: Value | undefined, { type }: Column): string | undefined {
  if (value === undefined) return 'is missing';
  if (type === 'STRING') {
    if (typeof value !== 'string') return `is ${value}, not a text`;
    return Buffer.byteLength(value) > 0xffff ? 'is a text of more than 65535 bytes' : undefined;
  }
  if (typeof value !== 'number' || !Number.isFinite(value)) return `is "${value}", not a number`;
  if (type === 'FLOAT') return undefined;
  return Number.isInteger(value) && Math.abs(value) <= limits[type]
    ? undefined
    : `is ${value}, which doesn't fit ${type}`;
}

/** One table: its columns' names and types, the number of rows, and the rows. */
export function encodeTable(columns: readonly Column[], rows: readonly Row[]): Uint8Array {
  if (rows.length > limits.SHORT) throw new Error(`${rows.length} rows are too many for a table`);
  const out = new Writer();
  out.short(columns.length);
  for (const { name, type } of columns) {
    out.text(name);
    out.text(type);
  }
  out.short(rows.length);
  for (const row of rows) {
    for (const column of columns) {
      const value = row[column.name];
      const fault = faultOf(value, column);
      if (fault) throw new Error(`${column.name} ${fault}`);
      if (column.type === 'STRING') out.text(value as string);
      else if (column.type === 'FLOAT') out.float(value as number);
      else if (column.type === 'INT') out.int(value as number);
      else out.short(value as number);
    }
  }
  return out.done();
}

/** The archive: an entry for each table, named after it. It is packed on its way, by better means than its own. */
export function packTables(tables: Record<string, Uint8Array>): Uint8Array {
  const entries = Object.entries(tables).map(([name, bytes]) => [`${name}.data`, bytes] as const);
  return zipSync(Object.fromEntries(entries), { level: 0, mtime: new Date(2026, 0, 1) });
}
