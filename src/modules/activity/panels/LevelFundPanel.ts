import { Lights } from '#ui/cells/Lights';
import { effects } from '#core/effects';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { SkinCons } from '#data/SkinCons';
import { BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { BannerPanel, definePanel, type Item, itemRows, type WonderfulActController } from '#modules/activity/api';
import { say } from '#ui/alerts/say';
import { wrapText } from '#ui/wrapText';
import './levelRows';
import type { ActBaseItem10 } from './levelRows';
import type { LevelFundPanelSkin } from './MorePanelSkins';

export interface FundDetail {
  rd?: number;
  /** The fund itself: its product, and how often it can still be bought. */
  lst: Item[];
  /** The levels that it pays for. */
  its: Item[];
}

const CLAIMABLE = 1;

export interface LevelFundPanel extends Parts<typeof LevelFundPanelSkin> {}

/** Paid once, it pays back at every level. */
export class LevelFundPanel extends BannerPanel<FundDetail> {
  protected override readonly items = 'its';
  protected override readonly timeKind = 0;
  private readonly lights = new Lights(this.buyBtn);

  constructor(controller: WonderfulActController | null, skin: string = SkinCons.LevelFundPanelSkin) {
    super(controller, skin, words.payOnceClaimAt23275);
    this.desc0.msg = words.payOnceGetDiamonds190424;
    this.desc1.msg = words.levelsYouHaveAlready190423;
    wrapText(this.desc0, this.desc1);
    this.buyBtn.msg = words.buy20037;
    this.buyBtn.visible = false;
    this.buyBtn.addEventListener(TouchEvent.TAP, this.buy, this);
  }

  protected draw({ rd, lst, its }: FundDetail, isNew: boolean): void {
    const [fund] = lst;
    this.buyBtn.visible = Number(fund?.b) > 0;
    if (fund) this.buyBtn.label = BaseVipMallList.GetPrice(fund.a);
    this.lights.toggle(this.buyBtn.visible, effects.buttonFrame, 96, 34);
    this.showRound(this.roundText(rd));
    const { level } = GlobalData.selfRoleVo;
    const rows = itemRows(its.map((item) => ({ ...item, c: level })));
    this.fillRows<ActBaseItem10, (typeof rows)[number]>(this.cellList1, 'ActBaseItem10', rows, (row, vo) => {
      row.setDate(vo);
      row.tapped = () => this.take(vo.mID, vo.mState);
    });
    if (isNew) this.cellList1.scrollY = 0;
  }

  private take(aiid: number, state: number): void {
    if (state === CLAIMABLE) this.claim({ aiid });
    else say(words.nothingToClaimHere21710);
  }
  private buy(): void {
    const fund = this.detail?.lst[0];
    if (Number(fund?.b) > 0) this.pay(Number(fund?.a));
  }

  override dispose(): void {
    this.lights.clear();
    super.dispose();
  }
}
definePanel('LevelFundPanel', LevelFundPanel, ActType.LevelFund);
