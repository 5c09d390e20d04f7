import { defineClass } from '#core/classes';
import type { SoloRival, SoloStanding, TrioRival, TrioStanding } from './replies';

/** A player in the standings, or among the rivals to choose from. */
export class ArenaRankVO {
  rank!: number;
  roleLevel!: number;
  /** Their portrait. */
  txid!: number;
  roleName!: string;
  combat!: number;
  score!: number;
  uid!: number;
  /** 1 for one whom the client's tables hold. */
  isRobot!: number;
  /** Their world. */
  severID!: number;
  /** 0 isn't shown, 1 male, 2 female. */
  gender!: number;

  copyData(row: SoloStanding): this {
    if (row.c) this.rank = row.c;
    this.roleLevel = row.g;
    this.txid = row.e;
    this.roleName = row.a;
    this.combat = row.d;
    this.score = row.b;
    this.uid = row.h;
    this.isRobot = row.f;
    this.gender = row.s;
    return this;
  }

  copyDataChallenge(row: SoloRival): this {
    this.rank = row.a;
    this.roleLevel = row.g;
    this.txid = row.e;
    this.roleName = row.b;
    this.combat = row.h;
    this.score = row.f;
    this.uid = row.d;
    this.isRobot = row.c;
    this.severID = row.i;
    return this;
  }

  DFcopyData(row: TrioStanding): this {
    this.rank = row.a;
    this.roleLevel = row.h;
    this.txid = row.g;
    this.roleName = row.f;
    this.combat = row.b;
    this.score = row.e;
    this.uid = row.d;
    this.isRobot = row.c;
    this.severID = row.i;
    this.gender = row.s;
    return this;
  }

  DFcopyDataChallenge(row: TrioRival): this {
    this.rank = row.b;
    this.roleLevel = row.h;
    this.txid = row.g;
    this.roleName = row.f;
    this.combat = row.e;
    this.score = row.d;
    this.uid = row.c;
    this.isRobot = row.a;
    this.severID = row.i;
    return this;
  }
}
defineClass('ArenaRankVO', ArenaRankVO);
