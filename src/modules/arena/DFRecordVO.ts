import type { Rows, TrioRecord } from './replies';

/** A match of three against three. */
export class DFRecordVO {
  o_name!: string;
  uid!: number;
  o_txid!: number;
  o_level!: number;
  change_score!: number;
  is_win!: number;
  record_time!: number;
  /** The reports of its fights, in order. */
  report!: Rows<{ aa: number | string }>;
  isRobot?: number;

  copyData(row: TrioRecord): this {
    this.o_name = row.a;
    this.uid = row.b;
    this.o_txid = row.c;
    this.o_level = row.d;
    this.change_score = row.e;
    this.is_win = row.f;
    this.record_time = row.g;
    this.report = row.h;
    this.isRobot = row.i;
    return this;
  }
}
