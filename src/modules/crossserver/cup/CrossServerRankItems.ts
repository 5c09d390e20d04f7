import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Button } from '#engine/Button';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { CrossServerIntegralRankItem, CrossServerKnockoutRankItem } from './CupRankSkins';
import { PlaceRow } from './PlaceRow';
import { showResult } from './results';
import { hasMedal } from './showPlace';

const proxy = () => App.ControllerManager.getController('CrossServerPVPController')?.proxy;

/** Somebody's place in the running cup; the button shows their fights. */
abstract class CupRankRow extends PlaceRow {
  protected listen(button: Button): void {
    button.addEventListener(TouchEvent.TAP, () => proxy()?.req17405(Number(this.data.a)));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { a, e } = this.data;
    if (!hasMedal(e) && Number(a) === Number(GlobalData.selfRoleVo.uid)) this.bgImg.source = 'base_skillbg3_d';
  }
}

export interface CrossServerIntegralRankItems extends Parts<typeof CrossServerIntegralRankItem> {}

/** A place in the points round. */
export class CrossServerIntegralRankItems extends CupRankRow {
  constructor() {
    super('CrossServerIntegralRankItem');
    this.listen(this.recordBtn);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.scoreTxt.text = String(this.data.f ?? 0);
    this.combatTxt.text = String(this.data.h);
  }
}
defineClass('CrossServerIntegralRankItems', CrossServerIntegralRankItems);

export interface CrossServerKnockoutRankItems extends Parts<typeof CrossServerKnockoutRankItem> {}

/** How far somebody came in the knockout. */
export class CrossServerKnockoutRankItems extends CupRankRow {
  constructor() {
    super('CrossServerKnockoutRankItem');
    this.listen(this.recordBtn);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { h, k, l } = this.data;
    this.rankImg.source = this.rankTxt.text = '';
    this.outTxt.visible = Number(k) === 0;
    showResult(this.resultTxt, l, proxy()?.rank_join_type ?? 1);
    this.combatTxt.text = String(h);
  }
}
defineClass('CrossServerKnockoutRankItems', CrossServerKnockoutRankItems);
