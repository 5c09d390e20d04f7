import { defineClass } from '#core/classes';
import { BattleTypeCons } from '#data/enums';
import { playReport } from '#modules/battle/api';

const { ARENA_DIANFENG_3V3, ARENA_ZUDUI, CUSTOMS_PASS, FIGHT_REPORT } = BattleTypeCons;
const types: readonly number[] = Object.values(BattleTypeCons);
/** Fights that are shown otherwise to those who have fought them. */
const matches: Record<number, number> = {
  [ARENA_DIANFENG_3V3]: BattleTypeCons.FIGHT_REPORT_ARENA_DIANFENG_3V3,
  // As fights of the campaign they would run under the chat, and count as the player's own.
  [CUSTOMS_PASS]: FIGHT_REPORT,
  [ARENA_ZUDUI]: BattleTypeCons.FIGHT_REPORT_ARENA_TEAM,
};

/** What the chat's lines and its window share. */
export class ChatUtil {
  /** When the server has taken the last line, in its seconds. */
  static touchUpDownTime = 0;
  /** Lets go of a fight that was asked for. */
  static letGo = (): void => undefined;

  /** Shows a fight that somebody has shared; the type only says how. */
  static showRecordBattle(report: string, type: number = FIGHT_REPORT): void {
    this.letGo();
    this.letGo = playReport(report, matches[type] ?? (types.includes(type) ? type : FIGHT_REPORT));
  }
}
defineClass('ChatUtil', ChatUtil);
