import { effects } from '#core/effects';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { UIEffect } from '#core/UIEffect';
import { EventConst } from '#data/EventConst';
import { BaseLastTowerPrizesList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { TowerUtil } from './TowerUtil';
import { floorOf } from './floors';
import { AHEAD, CLAIMABLE, CLAIMED, type PrizeState } from './replies';
import { FLOOR_PRIZES } from './TowerProxy';
import type { TowerPrizeItemSkin } from './TowerPrizeSkins';

const looks = {
  [AHEAD]: ['ButtonBlueMSkin', words.go20183],
  [CLAIMABLE]: ['ButtonGreenMSkin', words.claim190016],
  [CLAIMED]: ['ButtonGreenMSkin', words.claimed21521],
} as const;

export interface TowerPrizeItem extends Parts<typeof TowerPrizeItemSkin> {}

/** The prize of a champion's floor. */
export class TowerPrizeItem extends ItemRendererBase<PrizeState> {
  private light: UIEffect | null = null;

  constructor() {
    super('TowerPrizeItemSkin');
    this.bar.slideDuration = 0;
    this.getBtn.addEventListener(TouchEvent.TAP, this.onButton, this);
    this.addEventListener('addedToStage', () =>
      App.MessageCenter.addListener(EventConst.TOWER_PRIZE_STATE_REFRESH, this.claimed, this),
    );
    this.addEventListener('removedFromStage', this.dispose, this);
  }

  protected override dataChanged(): void {
    const { a: scene, b: state } = this.data;
    const floor = floorOf(scene);
    this.bar.maximum = floor;
    this.bar.value = Math.min(floor, TowerUtil.floors - 1);
    this.titleTxt.text = messageWith(words.clearFloor190376, floor);
    this.prizeC.rewards = BaseLastTowerPrizesList.getInfo(scene)?.prizes ?? [];
    this.showState(state);
  }

  private showState(state: PrizeState['b']): void {
    const [skin, label] = looks[state] ?? looks[CLAIMED];
    this.getBtn.skinName = skin;
    this.getBtn.msg = label;
    this.getBtn.enabled = state !== CLAIMED;
    this.light?.dispose();
    this.light = state === CLAIMABLE ? new UIEffect(effects.buttonFrame, -1) : null;
    if (!this.light) return;
    Object.assign(this.light, { scaleX: 0.92, scaleY: 0.95 });
    this.effC.addChild(this.light);
  }

  private claimed({ a }: PrizeState): void {
    if (a === this.data?.a) this.showState(CLAIMED);
  }

  private onButton(): void {
    const { a: scene, b: state } = this.data;
    if (state === AHEAD) App.ViewManager.close(ViewConst.TowerPrizeView);
    else if (state === CLAIMABLE)
      App.ControllerManager.getController('TowerController')?.proxy.reqGetPrizeUp(scene, FLOOR_PRIZES);
  }

  override dispose(): void {
    App.MessageCenter.removeListener(EventConst.TOWER_PRIZE_STATE_REFRESH, this.claimed, this);
    this.light?.dispose();
    this.light = null;
    super.dispose();
  }
}
defineClass('TowerPrizeItem', TowerPrizeItem);
