import type { Section } from '#modules/main/screen/icons/BootCamp';
import { ProtocolType } from '#net/ProtocolType';
import { campSections } from './features/bootCamp';
import type { Player } from './Player';

/** After fights in the tower and in the trial, their screens tell of the camp's news. */
const LATER = [4, 5];
const CAN_WAIT = 4;

/**
 * Tells the client of the newcomers' camp: first of all its parts, then of those where something has come. What the player
 * claims, the client knows by itself.
 */
export class CampNews {
  private readonly told = new Map<number, Section>();
  private day = 0;

  /** Looks only after a change, or on a new day. */
  news(player: Player, hasChanged: boolean, message?: { c: number; ty?: unknown }): Section[] {
    if (!hasChanged && this.day === player.day) return [];
    this.day = player.day;
    const canWait = message?.c === ProtocolType.SCENE_FIGHT_UP && LATER.includes(Number(message.ty));
    return campSections(player).flatMap((section) => {
      const known = this.told.get(section.act_id);
      this.told.set(section.act_id, section);
      const isNews = !known || section.a > known.a || section.b !== known.b || section.days !== known.days;
      return isNews ? { ...section, ...(canWait ? { c: CAN_WAIT } : {}) } : [];
    });
  }
}
