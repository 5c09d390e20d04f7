import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser, readReward, type Reward } from '#data/PrizeParser';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseActivityItemsList } from '#data/tables';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { ActCanyonVo } from '#ui/tips/records';
import type { CanyonListVo } from './CommonShopProxy';
import { type CanyonWare, COIN, ConyonActShopCell } from './ConyonActShopCell';
import { canPay, heldOf } from './prices';
import { ShopWindow } from './ShopWindow';

const coins = (num: number): PrizeVo => new PrizeVo(ResType.Prop, COIN, num);

/** Where the canyon's coins are spent. */
export class ConyonActShopMainView extends ShopWindow<CanyonListVo, ConyonActShopCell> {
  static override readonly art = ['ConyonActShopMainSkin', 'commonshop_atlas_json'];
  protected readonly skinFile = 'ConyonActShopMainSkin';
  protected readonly rowClass = ConyonActShopCell;
  protected readonly coinHint = words.canyonCoinsComeFrom312526;

  override open(kind: number): void {
    super.open(kind);
    this.whileOpen.event(GameEvent.CANYON_BUY, this.buyUpdate);
    this.moneyUpdate();
    this.ask();
  }
  protected ask(): void {
    this.proxy.req16007(this.m_shop_type);
  }

  /** Other shops' lists come here too. */
  updateView(list: CanyonListVo | null): void {
    if (!list?.lst) return;
    this.m_cache1_showInfo = list;
    this.moneyUpdate();
    const wares = Object.values(list.lst).flatMap(({ a, c, p, r }): CanyonWare[] => {
      const row = BaseActivityItemsList.getInfo(a);
      // The row is shared by all who play here: what this player has bought stands beside it.
      return row ? [{ ...row, buy_times: c, server_prize: p, server_act_item_condition_complex: r }] : [];
    });
    this.showItem(wares);
  }
  moneyUpdate(): void {
    this.showPurse(coins(1));
  }

  protected buy({ vo, m_good_id, m_buy_time }: ConyonActShopCell): void {
    const terms = JSON.parse(vo.act_item_condition_complex || '{}') as { limit?: number; spends?: Reward };
    const price = coins(Number(readReward(terms.spends)?.p?.[COIN] ?? 0));
    if (!price.num || !canPay(price)) return;
    const left = Number(terms.limit ?? 0) - m_buy_time;
    const choice = Object.assign(new ActCanyonVo(), {
      vo,
      m_good_id,
      mPriceVo: price,
      mPrizeVo: PrizeParser.parse(vo.act_item_prizes)[0],
      mIsLimit: left > 0,
      mLimitNum: left,
      ownerNum: heldOf(price),
    });
    App.ControllerManager.open('BaseTipController', choice);
  }

  /** The player has chosen how many. */
  buyUpdate({ data }: Event<ActCanyonVo>): void {
    if (!data || !canPay(data.mPriceVo, data.buyNum)) return;
    const { m_good_id, buyNum, mPriceVo, vo } = data;
    if (!this.proxy.req10809(this.m_shop_type, buyNum, m_good_id)) return;
    const report = { cost_count: mPriceVo.num * buyNum, stage: (vo as CanyonWare).act_item_order };
    JSUtil.thinking_track(ThinkingEvent.activity_vandrel_exchange, JSON.stringify(report));
  }
}
defineClass('ConyonActShopMainView', ConyonActShopMainView);
