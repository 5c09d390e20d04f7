import type { SoloRecord } from './replies';

/** A fight in the arena of one against one. */
export class HGRecordVO {
  o_name!: string;
  uid!: number;
  /** Its report. */
  wrid!: number | string;
  is_win!: number;
  /** In server seconds, as in the other arenas. */
  record_time!: number;
  o_level!: number;
  change_score!: number;
  o_txid!: number;

  copyData(row: SoloRecord): this {
    this.o_name = row.a;
    this.uid = row.b;
    this.wrid = row.c;
    this.is_win = row.d;
    this.record_time = row.e;
    this.o_level = row.f;
    this.change_score = row.g;
    this.o_txid = row.h;
    return this;
  }
}
