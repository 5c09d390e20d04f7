/** A match of the player's team, as the server tells it. */
export interface TeamRecord {
  a: string;
  b: number;
  c: number;
  d: number;
  e: number;
  f?: { fa: number; fb: number }[];
  g: { ga: number; gb: { tb: number } }[];
}

/** A match of the team arena. */
export class ZDRecordVO {
  o_name!: string;
  record_time!: number;
  is_win!: number;
  myTeamid!: number;
  change_score!: number;
  o_level?: number;
  o_txid?: number;
  /** The reports of its fights, in order. */
  report!: { ga: number; gb: { tb: number } }[];
  /** Whom to strike back at. */
  enemyTeamid?: number;

  copyData(row: TeamRecord): this {
    this.o_name = row.a;
    this.record_time = row.b;
    this.is_win = row.c;
    this.myTeamid = row.d;
    this.change_score = row.e;
    this.o_level = row.f?.[0]?.fa;
    this.o_txid = row.f?.[0]?.fb;
    this.report = row.g;
    this.enemyTeamid = row.g?.[0]?.gb?.tb;
    return this;
  }
}
