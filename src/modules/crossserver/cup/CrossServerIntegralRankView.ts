import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { disposeRows } from '#core/ComponentBase';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { PopUp } from '#ui/PopUp';
import { CrossServerIntegralRankItems, CrossServerKnockoutRankItems } from './CrossServerRankItems';
import type { CrossServerPVPController } from './CrossServerPVPController';
import { cupState } from './CS_CrossInfoVo';
import type { CrossServerIntegralRankSkin } from './CupRankSkins';
import type { PlaceRow } from './PlaceRow';
import type { RankReply } from './replies';
import { knockoutMatch, pointsMatch } from './stages';

const [POINTS, KNOCKOUT] = [0, 1];
const titles = [words.pointsRound368098, words.knockout368099];

export interface CrossServerIntegralRankView extends Parts<typeof CrossServerIntegralRankSkin> {}

/** The rankings of a division: the points round, and then the knockout. */
export class CrossServerIntegralRankView extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerIntegralRankSkin';
  protected override readonly isBig = true;
  private tabs!: ButtonGroup;
  private division = 1;
  private mine: PlaceRow | null = null;

  override initUI(): void {
    super.initUI();
    this.nothing.titleMsg = words.noRankingYet190087;
    this.tabs = makeTabs(this.tabGroup, titles, (tab) => this.ask(tab));
  }

  override open(division: number): void {
    super.open();
    this.division = division;
    this.emptyAtClose(this.pointsList, this.knockoutList);
    this.whileOpen.add(() => this.dropMine());
    this.nothing.visible = false;
    const state = cupState();
    const tab = state?.c_isKnockout ? KNOCKOUT : POINTS;
    this.tab1.enabled = tab === KNOCKOUT;
    this.tab1.alpha = tab === KNOCKOUT ? 1 : 0.6;
    this.turnTo(tab);
    if (state) this.ask(tab);
  }

  private ask(tab: number): void {
    this.scroller.toStart();
    const { proxy } = this;
    if (tab === KNOCKOUT) proxy.req17411(knockoutMatch(), this.division);
    else proxy.req17407(pointsMatch(), this.division);
  }

  showView(reply: RankReply): void {
    this.show(POINTS, reply);
  }
  showView0(reply: RankReply): void {
    this.show(KNOCKOUT, reply);
  }

  private turnTo(tab: number): void {
    this.dropMine();
    this.skinState = 'all';
    this.tabs.setSelectIndex(tab);
    this.titleTxt.msg = titles[tab] ?? 0;
    this.scroller.visible = tab === POINTS;
    this.scroller1.visible = tab === KNOCKOUT;
  }

  private show(tab: number, { c, d }: RankReply): void {
    if (!this.isShow()) return;
    this.turnTo(tab);
    const list = tab === POINTS ? this.pointsList : this.knockoutList;
    const Row = tab === POINTS ? CrossServerIntegralRankItems : CrossServerKnockoutRankItems;
    disposeRows(list);
    fillList(list, Row, Object.values(c ?? {}), this.nothing);
    if (!d?.e) return;
    this.mine = new Row();
    this.mine.data = d;
    this.myC.addChild(this.mine);
    this.skinState = '';
  }

  private dropMine(): void {
    this.mine?.dispose();
    this.mine?.parent?.removeChild(this.mine);
    this.mine = null;
  }
}
defineClass('CrossServerIntegralRankView', CrossServerIntegralRankView);
