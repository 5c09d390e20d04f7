import { defineClass } from './classes';
import { LangUtil } from './LangUtil';
import { upper } from './upper';

// oxlint-disable-next-line typescript/no-explicit-any -- one element of a reply's list
type Row = any;

/** A row of the achievements. */
export class AchievementVO {
  /** The kind of its condition. */
  ach_type_id!: number;
  ach_id!: number;
  ach_progress!: number;
  next_ach_id!: number;
  /** 1 once its reward has been claimed. */
  is_receive!: number;
  /** The tab that it stands on. */
  ach_type!: number;

  copyData(row: Row): void {
    this.ach_type_id = row.aa;
    this.ach_id = row.bb;
    this.ach_progress = row.cc;
    this.next_ach_id = row.dd;
    this.is_receive = row.ee;
    this.ach_type = row.ff;
  }
}

/** A fight in the arena of one against one. */
export class HGRecordVO {
  o_name!: string;
  uid!: number;
  /** Its report. */
  wrid!: number;
  is_win!: number;
  /** In server seconds, as in the other arenas. */
  record_time!: number;
  o_level!: number;
  change_score!: number;
  o_txid!: number;

  copyData(row: Row): void {
    this.o_name = row.a;
    this.uid = row.b;
    this.wrid = row.c;
    this.is_win = row.d;
    this.record_time = row.e;
    this.o_level = row.f;
    this.change_score = row.g;
    this.o_txid = row.h;
  }
}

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
  report!: { aa: number }[];
  isRobot = 0;

  copyData(row: Row): void {
    this.o_name = row.a;
    this.uid = row.b;
    this.o_txid = row.c;
    this.o_level = row.d;
    this.change_score = row.e;
    this.is_win = row.f;
    this.record_time = row.g;
    this.report = row.h;
    this.isRobot = row.i;
  }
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

  copyData(row: Row): void {
    this.o_name = row.a;
    this.record_time = row.b;
    this.is_win = row.c;
    this.myTeamid = row.d;
    this.change_score = row.e;
    this.o_level = row.f?.[0]?.fa;
    this.o_txid = row.f?.[0]?.fb;
    this.report = row.g;
    this.enemyTeamid = row.g?.[0]?.gb?.tb;
  }
}

/** Opens the statistics of a fight. */
export class BattleAccountVo {
  constructor(
    readonly param1: unknown,
    readonly param2: unknown,
  ) {}
}

/** What the pop-ups with a title take. Without one they are titled "Rules" in the player's language. */
class TitledVo {
  readonly title: string;
  /** Whether the text is markup. */
  readonly isHtmlText: boolean;

  constructor(title: string | null | undefined, isHtmlText: number | boolean) {
    this.title = title || (upper('BaseMessagesList')?.getMessage(LangUtil.M20043) ?? '');
    this.isHtmlText = Number(isHtmlText) === 1;
  }
}

export class HelpTipVo extends TitledVo {
  constructor(
    readonly content: string,
    title?: string | null,
    isHtmlText: number | boolean = false,
  ) {
    super(title, isHtmlText);
  }
}

/** The log of summons. */
export class SummonTipVo extends TitledVo {
  constructor(
    readonly data: unknown,
    title?: string | null,
    isHtmlText: number | boolean = false,
  ) {
    super(title, isHtmlText);
  }
}

/** The notice of a coming activity. */
export class NextNoticeVo extends TitledVo {
  constructor(
    readonly actNo: number,
    readonly content: string,
    title?: string | null,
    isHtmlText: number | boolean = false,
    /** The prizes shown; 9999 stands for diamonds. */
    readonly propId: readonly number[] | null = null,
    /** The message that tells where they come from. */
    readonly sourceNo: number | null = null,
  ) {
    super(title, isHtmlText);
  }
}

/** A row of help in an activity that exchanges things: where to get them. */
export class BaseActChangePropHelpVo {
  /** Which activity the row's button leads to. */
  type!: number;
  title!: string;
  actVo!: unknown;
}

defineClass('BattleAccountVo', BattleAccountVo);
defineClass('HelpTipVo', HelpTipVo);
defineClass('SummonTipVo', SummonTipVo);
defineClass('NextNoticeVo', NextNoticeVo);
