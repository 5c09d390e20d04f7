import { effects } from '#core/effects';
import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { UIEffect } from '#core/UIEffect';
import { FunctionType } from '#data/FunctionType';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import { hasLevel } from '#ui/alerts/hasLevel';
import { BattleLineupUtil } from './BattleLineupUtil';
import { say } from '#ui/alerts/say';

/** A pet's portrait, or a paw while there is none. */
export const petArt = (pet: number): string =>
  (pet && peerOf('BattleUtils').getPetRes?.(pet)) || 'petlineup_atlas_json.petlineup_chognwu';

/** The pet that goes with the shown team. */
export class PetSlot {
  constructor(
    private readonly button: Button,
    /** The team, from 0 on. */
    private readonly team: () => number,
  ) {}

  draw(): void {
    this.button.icon = petArt(BattleLineupUtil.battlePetId(this.team()));
  }

  choose(): void {
    if (!BattleLineupUtil.petLineup) return;
    const level = App.FunctionData.GetFuncOpenLevel(FunctionType.CHARIOT);
    if (App.PetData.myPetCount <= 0) say(words.youDontHaveA100105);
    else if (hasLevel(level)) App.ViewManager.open(ViewConst.PetLineupView, this.team());
  }

  take(pet: number): void {
    BattleLineupUtil.setPetId(pet, this.team());
    this.draw();
    if (!pet) return;
    const { width, height } = this.button;
    this.button.addChild(Object.assign(new UIEffect(effects.petFlash, 1), { x: width / 2, y: height / 2 }));
  }
}
