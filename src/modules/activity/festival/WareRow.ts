import { messageWith } from '#data/messageWith';
import { ItemRendererBase } from '#core/ComponentBase';
import { App } from '#core/App';
import { PrizeParser, type Reward } from '#data/PrizeParser';
import type { Info } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { termsOf } from '#modules/activity/api';
import { JSUtil } from '#platform/JSUtil';
import type { FestivalItem1Skin } from './FestivalSkins';
import type { FestivalProxy } from './FestivalProxy';

/** A row of the table; what this player has bought of it stands beside it. */
export interface Ware extends Info<'BaseActivityItemsList'> {
  buy_times: number;
}

export interface WareRow extends Pick<Parts<typeof FestivalItem1Skin>, 'bg' | 'limitLab' | 'nameTxt' | 'prizeG'> {}

/** Something at one of the festival's stalls, with a limit for each player. */
export abstract class WareRow extends ItemRendererBase<Ware> {
  protected terms: { spends: Reward; limit: number } = { spends: {}, limit: 0 };

  protected get proxy(): FestivalProxy | undefined {
    return App.ControllerManager.getController('FestivalController')?.proxy;
  }

  /** Gives how often it can still be had. */
  protected showWare(): number {
    const { act_item_order, act_item_prizes, buy_times } = this.data;
    this.terms = { spends: {}, limit: 0, ...termsOf(this, this.data) };
    const left = Math.max(0, Number(this.terms.limit) - buy_times);
    this.limitLab.text = messageWith(words.left23278, left);
    this.bg.source = `festival_atlas_json.fenlan1${act_item_order % 2 ? '_1' : ''}`;
    const prizes = PrizeParser.parse(act_item_prizes);
    this.prizeG.rewards = prizes;
    this.nameTxt.text = prizes.map(({ name }) => name).join(' · ');
    return left;
  }

  protected report(event: string, costs: object): void {
    const { act_item_order: stage, act_item_prizes: reward } = this.data;
    JSUtil.thinking_track(event, JSON.stringify({ stage, reward, ...costs }));
  }
}
