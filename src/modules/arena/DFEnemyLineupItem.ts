import { defineClass } from '#core/classes';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { ArenaUtil } from './ArenaUtil';
import type { DFEnemyLineupItemSkin } from './DFEnemySkins';
import { LineupStrip, fighter } from './lineupStrip';

interface Fighter {
  role_id: number;
  role_level: number;
}

export interface DFEnemyLineupItem extends Parts<typeof DFEnemyLineupItemSkin> {}

/** A team of somebody else. Whoever shows it disposes of it. */
export class DFEnemyLineupItem extends Component {
  private readonly strip = new LineupStrip(this, { at: ArenaUtil.DF_ENEMY_LINE_UP_POS, scale: 0.63 });

  constructor(readonly num: number) {
    super('DFEnemyLineupItemSkin');
    this.numTxt.text = String(num);
  }

  get headInTeamArr() {
    return this.strip.heads;
  }

  /** By place, 0 where nobody stands. */
  showDFEnemyZhenrong(slots: readonly (Fighter | 0)[], pet = 0): void {
    this.hideC.visible = false;
    this.strip.show(
      slots.map((one) => (one ? fighter(one.role_id, one.role_level) : null)),
      pet,
    );
  }
  showDFRobotZhenrong(rows: readonly Fighter[]): void {
    this.showDFEnemyZhenrong(rows);
  }
  /** A secret. */
  showDFEnemyZhenrong3(): void {
    this.hideC.visible = true;
  }

  updateBuff(): void {
    this.strip.drawAura();
  }
  petAddtoBattle(pet: number): void {
    this.strip.showPet(pet);
  }

  dispose(): void {
    this.strip.dispose();
    this.parent?.removeChild(this);
  }
}
defineClass('DFEnemyLineupItem', DFEnemyLineupItem);
