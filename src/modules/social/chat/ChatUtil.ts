import { defineClass } from '#core/classes';
import { BattleTypeCons } from '#data/enums';
import { playReport } from '#modules/battle/api';

const { FIGHT_REPORT } = BattleTypeCons;
const types: readonly number[] = Object.values(BattleTypeCons);

/** What the chat's lines and its window share. */
export class ChatUtil {
  /** When the server has taken the last line, in its seconds. */
  static touchUpDownTime = 0;
  /** Lets go of a fight that was asked for. */
  static letGo = (): void => undefined;

  /** Shows a fight that somebody has shared; the type only says how. */
  static showRecordBattle(report: string, type: number = FIGHT_REPORT): void {
    this.letGo();
    this.letGo = playReport(report, types.includes(type) ? type : FIGHT_REPORT);
  }
}
defineClass('ChatUtil', ChatUtil);
