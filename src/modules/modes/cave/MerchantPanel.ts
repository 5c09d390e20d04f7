import { effects } from '#core/effects';
import { App } from '#core/App';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseDungeonList, BaseMallList } from '#data/tables';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { BusinessmanSkin } from './MerchantSkins';
import type { MokuController } from './MokuController';
import { type Offer, Operation } from './replies';

const limitOf = (): number => BaseDungeonList.getInfo(1)?.mall_refresh_limit ?? 0;

export interface MerchantPanel extends Parts<typeof BusinessmanSkin> {}

/** A merchant behind his counter. He has one thing at a time, and goes when it is bought. */
export abstract class MerchantPanel extends PopUp<MokuController> {
  protected readonly skinFile = 'BusinessmanSkin';
  protected override readonly closesBeside = false;
  /** Peddlers have cheaper things than grand merchants. */
  protected isPeddler = false;
  protected price: PrizeVo | undefined;
  private refreshes = 0;

  protected abstract trade(operation: number): void;
  protected abstract buy(): void;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.buyBtn, () => this.buy());
    this.whenReady(this.refreshBtn, () => this.refresh());
    this.whenReady(this.leaveBtn, () =>
      this.ask(words.leaveNowTheMerchant190372, () => this.leave(() => this.trade(Operation.LEAVE))),
    );
  }

  override open(reply: { f?: Offer }): void {
    super.open();
    this.createTopHeadPanel();
    this.updateProp(reply);
    // The answer to a purchase may have been lost: the map tells whether he is still there.
    this.whileOpen.event(GameEvent.RECONNECT_SUCCESS, () => this.leaveAtOnce());
  }

  updateProp({ f: offer }: { f?: Offer }): void {
    const goods = offer && BaseMallList.getInfo(offer.ma);
    if (!goods) return;
    const { MathUtils } = App;
    [this.price] = PrizeParser.parse(goods.prices);
    this.nameTxt.msg = this.isPeddler ? words.peddler190021 : words.grandMerchant21542;
    this.npcImg.source = `moku_atlas_json.moku_npc${this.isPeddler ? 2 : ''}`;
    (this.refreshBtn as Button & { costTxt: Label }).costTxt.text = this.isPeddler ? '20' : '50';
    this.cellC.rewards = PrizeParser.parse(goods.prizes).slice(0, 1);
    const diamonds = BaseMallList.getCost(goods);
    const price = diamonds || BaseMallList.getCostGold(goods);
    this.priceImg.source = diamonds ? 'diamond' : 'coin';
    this.priceTxt.text = MathUtils.numberStr(price);
    const before = goods.develop ? BaseMallList.getCostSell(goods) : 0;
    this.oldC.visible = Boolean(goods.develop);
    this.saleC.visible = before > 0;
    this.oldTxt.text = MathUtils.numberStr(before);
    this.saleTxt.text = before ? MathUtils.adjustPerNumStr(price / before, 0) : '';
    this.refreshes = Math.max(0, limitOf() - offer.mc);
    this.timesTxt.text = `${BaseMessagesList.getMessage(words.refreshesLeft190229)}${this.refreshes}/${limitOf()}`;
  }

  private refresh(): void {
    if (!this.refreshes) return say(words.noRefreshesLeft190167);
    this.ask(this.isPeddler ? words.spendDiamondsToSee190371 : words.spendDiamondsToSee190168, () => {
      this.trade(Operation.REFRESH);
      const shine = this.effectC.addChild(Object.assign(new UIEffect(effects.blueCellFlash, 1), { x: 54, y: 54 }));
      this.whileOpen.add(() => shine.dispose());
    });
  }
  /** The answer counts only while he is still there. */
  private ask(question: number, yes: () => void): void {
    whenAgreed(question, () => this.isReady && yes());
  }
}
