import { App } from '#core/App';
import type { Parts } from '#engine/parts';
import { isFree } from '#modules/heroes/api';
import { PopUp } from '#ui/PopUp';
import type { XuyuanController } from './XuyuanController';
import { DO } from './XuyuanProxy';
import type { XuyuanBackPvDetailsSkin } from './XuyuanWindowSkins';

/** It asks whether the hero shall go, or only shows what he would give back. */
export const [ASKS, SHOWS] = [1, 2] as const;

export interface XuyuanHeroBackPvDetails extends Parts<typeof XuyuanBackPvDetailsSkin> {}

/** Everything that a hero gives back. */
export class XuyuanHeroBackPvDetails extends PopUp<XuyuanController> {
  protected readonly skinFile = 'XuyuanBackPvDetailsSkin';
  protected override readonly isBig = true;
  /** Who goes once the player agrees; "" is nobody. */
  private zhihuanUrid = '';

  override initUI(): void {
    super.initUI();
    this.whenReady(this.cancelBtn, () => this.leave());
    this.whenReady(this.okBtn, this.confirm);
  }

  override open([rewards, mode, urid = '']: [rewards: string, mode: number, urid?: string]): void {
    super.open();
    this.skinState = mode === ASKS ? 'state1' : 'state2';
    this.zhihuanUrid = mode === ASKS ? urid : '';
    this.cellScroller.toStart();
    this.prizeC.rewards = rewards;
  }

  private confirm(): void {
    const { zhihuanUrid: urid, _controller } = this;
    if (!urid) return;
    // He may have become busy since the window opened.
    if (isFree(Number(urid))) _controller.xuyuanProxy.req10645(DO, urid, () => _controller.view.page.settle());
    else App.HeroData.loctedAlert(urid);
    this.leave();
  }
}
