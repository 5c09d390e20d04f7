import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Label } from '#engine/Label';
import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';
import type { ArenaMain, SeasonWindow, TeamState, TrioState, WeekRecord } from './replies';

/** Six heroes beside each other, with a gap between the rows of their line-up. */
const IN_ROWS = [0, 71, 142, 223, 294, 365].map((x) => [x, 0] as const);

/** What all arenas share. Line-up editors and the cup of all worlds know it, too. */
export class ArenaUtil {
  /** Where the heads of six heroes stand: in rivals' teams, in the rows of the player's own team, and in a member's window. */
  static readonly DF_ENEMY_LINE_UP_POS = IN_ROWS;
  static readonly ZD_LINE_UP_POS = IN_ROWS;
  static readonly ZD_LINE_UP_POS1 = [0, 73, 146, 219, 292, 365].map((x) => [x, 0] as const);

  /** The power of the line-up that was loaded last. */
  static currentCombat = 0;
  /** The world of the rival who is fought; nothing when it isn't known. */
  static opponentSid: number | '' = 1;
  /** 1 when the team lets its members fight for it. */
  static isAutoFight = 0;

  // One against one
  static showData: ArenaMain | null = null;
  static ziyouShowData: SeasonWindow | null = null;
  static myZhanliMax = 0;
  static ticketNum = 0;
  static weekPrizeData: WeekRecord | null = null;
  /** Last drawn; null before the first time. */
  static singleRank: number | null = null;
  static singleScores: number | null = null;

  // One against one, and three against three
  /** Tickets held, as an arena last showed them. */
  static tickets = 0;
  /** Fights made, as told with the last rivals. Before that none counts as free. */
  static battleTime = 2;

  // Three against three
  static dianfengShowData: TrioState | null = null;
  static weekDFPrizeData: WeekRecord | null = null;
  static myDFZhanliMax = 0;
  static myRank = 0;
  static DFRank: number | null = null;
  static DFScores: number | null = null;
  /** Who is fought as soon as the line-up is saved. */
  static attackUid: number | string = 0;
  static attackIs_robot = 0;
  /** The editor of three teams: 1 own defence, 2 a rival's teams, 3 attack, 4 the cup of all worlds. */
  static type = 0;

  // In a team
  static zuduiShowData: TeamState | null = null;
  static isCaptain = false;
  static isSubmit = false;
  /** The team's id; empty without a team. */
  static isInTeam: number | string = '';
  /** When the team's state arrived, in server seconds. */
  static serverTime = 0;
  static weekZDPrizeData: WeekRecord | null = null;
  static ZYRank: number | null = null;
  static ZYScores: number | null = null;
  static applyNumber = 0;
  /** Nothing while there are none. */
  static invitedNumber: number | undefined;
  static teamMemberNum = 0;
  /** The editor of the team's order: 1 defence, 2 a challenge, 3 revenge. */
  static type2 = 0;
  static enemyTeamID: number | string = 0;

  /** Of the fights that are to be shown, the reports still to be fetched. */
  static battleReports: string[] = [];

  /** Lets a number run from its old to its new value. */
  static startScale(text: Label, duration: number, from: number, to: number): void {
    const count = { value: from };
    const onStep = (): void => void (text.text = String(Math.floor(count.value)));
    Tween.of(count, { onStep }).to({ value: to }, duration, Ease.quadOut);
  }

  /** The arenas close: what they have drawn is forgotten. */
  static dispose(): void {
    this.showData = this.ziyouShowData = this.dianfengShowData = this.zuduiShowData = null;
    this.weekPrizeData = this.weekDFPrizeData = this.weekZDPrizeData = null;
    this.singleRank = this.singleScores = this.DFRank = this.DFScores = this.ZYRank = this.ZYScores = null;
  }
}
defineClass('ArenaUtil', ArenaUtil);

const fresh = { ...ArenaUtil };
GlobalData.onDispose(() => Object.assign(ArenaUtil, fresh, { battleReports: [] }));
