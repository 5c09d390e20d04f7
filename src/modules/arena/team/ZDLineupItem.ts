/*
 * Fills one row of the fighting order from a team member's reply. ZDLineupView creates the rows,
 * hands each its member and reads memberUID back when it builds the order to send.
 */
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import { ArenaUtil, fighter, LineupStrip, OrderRow } from '#modules/arena/api';
import type { ZDLineupItemSkin } from '#modules/arena/TeamRowSkins';
import { BattleLineupUtil } from '#modules/battle/api';
import type { TeamOrderMember } from './replies';

export interface ZDLineupItem extends Omit<Parts<typeof ZDLineupItemSkin>, 'upBtn' | 'downBtn' | 'numTxt'> {}

/** A member in the order in which the team fights. */
export class ZDLineupItem extends OrderRow {
  /** Nobody before the team has come. */
  memberUID = 0;
  petId = 0;
  private readonly strip = new LineupStrip(this, { at: ArenaUtil.ZD_LINE_UP_POS, scale: 0.63 });

  constructor(num: number) {
    super('ZDLineupItemSkin', num);
  }

  /**
   * A missing pet counts as 0. An empty place still yields a fighter, made from undefined values,
   * so the heroes after it keep their positions in the strip.
   */
  showTeamInfo({ ta: power, tb: name, tc: pet = 0, tg: uid, th: places }: TeamOrderMember): void {
    this.memberUID = uid;
    this.nameTxt.text = name;
    this.combatTxt.text = String(power);
    this.strip.show(Object.values(places).map((hero) => fighter(hero?.ra, hero?.rc)));
    this.petAddtoBattle(pet);
  }

  updateBuff(): void {
    this.strip.drawAura();
  }
  petAddtoBattle(pet: number): void {
    this.petId = pet;
    // Only a real pet is reported to BattleLineupUtil; the strip is told of 0 as well.
    if (pet) BattleLineupUtil.setPetId(pet, 0);
    this.strip.showPet(pet);
  }

  override dispose(): void {
    this.strip.dispose();
    super.dispose();
  }
}
defineClass('ZDLineupItem', ZDLineupItem);
