import { defineClass } from '#core/classes';
import type { TeamRival, TeamStanding } from './replies';

/** A team in the standings, or among the rivals to choose from. */
export class ArenaZDRankVO {
  teamName!: string;
  teamID!: number | string;
  rank!: number;
  combat!: number;
  score!: number;
  severID!: number;
  memberData!: TeamRival['g'];
  /** The members of a team in the standings. */
  playerInfo!: TeamStanding['rg'];

  ZDcopyDataChallenge(row: TeamRival): this {
    this.teamName = row.a;
    this.score = row.b;
    this.teamID = row.c;
    this.rank = row.d;
    this.combat = row.e;
    this.severID = row.f;
    this.memberData = row.g;
    return this;
  }

  copyZDData(row: TeamStanding): this {
    this.teamName = row.ra;
    this.score = row.rc;
    this.teamID = row.rb;
    this.rank = row.rf;
    this.combat = row.re;
    this.severID = row.rd;
    this.playerInfo = row.rg;
    return this;
  }
}
defineClass('ArenaZDRankVO', ArenaZDRankVO);
