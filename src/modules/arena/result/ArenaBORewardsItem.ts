import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ComponentBase } from '#core/ComponentBase';
import { UIEffect } from '#core/UIEffect';
import { EventConst } from '#data/EventConst';
import { PrizeParser } from '#data/PrizeParser';
import { after, cancel } from '#engine/clock';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { takePrizeCell } from '#ui/rewards/prizeCells';
import type { ArenaBORewardsItemSkin } from '#modules/arena/ArenaResultSkins';

/** The others turn a little after the one that was picked. */
const OTHERS_WAIT = 200;
const [SINKS, BOB] = [10, 1000];
const GLOW = 1.5;

export interface ArenaBORewardsItem extends Parts<typeof ArenaBORewardsItemSkin> {}

/** A card that lies face down after a fight. */
export class ArenaBORewardsItem extends ComponentBase {
  private glow: UIEffect | null = new UIEffect(effects.hiddenCardSun);
  private readonly bobbing: { y: number };
  private waiting = 0;

  /** Cards count from 1. */
  constructor(readonly num: number) {
    super('ArenaBORewardsItemSkin');
    this.glow?.setScale(GLOW);
    if (this.glow) this.effG.addChild(this.glow);
    const { y } = (this.bobbing = this.effG);
    Tween.of(this.bobbing, { loop: true })
      .to({ y: y + SINKS }, BOB)
      .to({ y }, BOB);
    this.addEventListener(TouchEvent.TAP, this.picked, this);
  }

  private picked(): void {
    App.SoundManager.playEffect('common_10_mp3');
    App.MessageCenter.dispatch(EventConst.ARENA_SHOW_ALL_REWARDS, this);
  }
  removeEvent(): void {
    this.removeEventListener(TouchEvent.TAP, this.picked, this);
  }

  /** Turns it. Without a prize it stays as it is. */
  initData(row: { prize: string } | undefined, isWon: boolean): void {
    const [prize] = row?.prize ? PrizeParser.parse(row.prize) : [];
    if (!prize) return;
    const cell = takePrizeCell(prize);
    cell.visible = cell.tapShowTip = false;
    this.pushOneCell(cell);
    this.prizeC.addChild(cell);
    Tween.removeAll(this.bobbing);
    const show = (): void => {
      cell.visible = true;
      this.showPrize(isWon);
    };
    if (isWon) show();
    else this.waiting = after(OTHERS_WAIT, show);
  }

  private showPrize(isWon: boolean): void {
    this.cardImg.visible = false;
    this.lockC.visible = !isWon;
    this.endGlow();
    this.effG.addChild(new UIEffect(effects.tabFlash, 1));
  }

  private endGlow(): void {
    this.glow?.dispose();
    this.glow = null;
  }

  dispose(): void {
    cancel(this.waiting);
    this.removeEvent();
    Tween.removeAll(this.bobbing);
    this.endGlow();
    for (const effect of [...this.effG.children]) (effect as UIEffect).dispose();
    this.popAllCell();
  }
}
defineClass('ArenaBORewardsItem', ArenaBORewardsItem);
