import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { EventConst } from '#data/EventConst';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { BattleLineupUtil, type HeroListVO, placed } from '#modules/battle/api';
import type { DFLineupItemSkin } from './DFLineupSkins';
import { OrderRow } from './lineupOrder';
import { LineupStrip } from './lineupStrip';

const places = [0, 93].flatMap((y) => [0, 96, 192].map((x) => [x, y] as const));
const EMPTY = '0_0_0_0_0_0';

/** A team as it is saved: its heroes by place, joined with "_". */
export interface TrioTeam {
  heroStr: string;
  petId?: number;
}

export interface DFLineupItem extends Omit<Parts<typeof DFLineupItemSkin>, 'upBtn' | 'downBtn' | 'numTxt'> {}

/** One of the player's three teams. */
export class DFLineupItem extends OrderRow {
  heroUrid = EMPTY;
  petId = 0;
  combat = 0;
  private readonly strip = new LineupStrip(this, { at: places, scale: 0.8 });

  constructor(num: number) {
    super('DFLineupItemSkin', num);
    for (const button of [this.setBtn, this.petGroup])
      button.addEventListener(TouchEvent.TAP, this.setTeamhander, this);
  }

  get headInTeamArr() {
    return this.strip.heads;
  }

  private setTeamhander(): void {
    App.MessageCenter.dispatch(EventConst.GET_ARENA_DIANFENG_DEFEND, this.num);
  }

  /** `own`: the player's heroes by their ids. Whoever isn't among them leaves his place empty. */
  showDFZhenrong({ heroStr, petId = 0 }: TrioTeam, own: Readonly<Record<string, HeroListVO>>): void {
    this.heroUrid = heroStr;
    const heroes = heroStr.split('_').map((id) => own[id]);
    for (const hero of heroes) if (hero) hero.isInTeam = true;
    this.strip.show(heroes.map((hero) => hero && placed(hero)));
    this.combat = heroes.reduce((sum, hero) => sum + (hero?.combat ?? 0), 0);
    this.combatTxt.text = String(this.combat);
    this.petAddtoBattle(petId);
  }

  updateBuff(): void {
    this.strip.drawAura();
  }

  petAddtoBattle(pet: number): void {
    this.petId = pet;
    BattleLineupUtil.setPetId(pet, this.num - 1);
    this.strip.showPet(pet);
  }

  override dispose(): void {
    this.strip.dispose();
    super.dispose();
  }
}
defineClass('DFLineupItem', DFLineupItem);
