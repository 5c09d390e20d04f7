import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import { LangType } from '#data/LangType';
import { PrizeParser } from '#data/PrizeParser';
import type { Event } from '#engine/events';
import type { Parts } from '#engine/parts';
import { TipWindow } from './TipWindow';
import type { OldPlayerAwardSkin } from './WindowSkins';

const PLACES = 6;

export interface OldPlayerAwardView extends Parts<typeof OldPlayerAwardSkin> {}
/** Welcomes a player who has come back. Only claiming the gift closes it. */
export class OldPlayerAwardView extends TipWindow {
  static override readonly art = ['act_oldplayer'];
  protected readonly skinFile = 'OldPlayerAwardSkin';
  protected override readonly closesBeside = false;

  override initUI(): void {
    super.initUI();
    this.bgTitle.source = LangType.getLangSuffix('act_lwjhglb', GlobalData.LANGUAGE);
    this.whenReady(this.getBtn, () => this.leave(() => App.ActData.req12227()));
  }

  override open(): void {
    super.open();
    this.whileOpen.event(GameEvent.MAIN_BACKGIFT_DOWN, this.back12226);
    // Without an answer the gift would stay empty, and only claiming it leads out of here.
    this.whileOpen.event(GameEvent.RECONNECT_SUCCESS, () => App.ActData.req12225());
    App.ActData.req12225();
  }

  private back12226({ data }: Event): void {
    if (typeof data !== 'string' || !data) return;
    const best = PrizeParser.parse(data).sort((a, b) => b.quality - a.quality || b.star - a.star);
    this.prizeList.rewards = best.slice(0, PLACES);
  }
}
defineClass('OldPlayerAwardView', OldPlayerAwardView);
