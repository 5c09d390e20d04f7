import { pause } from '#core/taps';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { toast } from '#core/toast';
import { defineClass, peerOf } from '#core/classes';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { SummonTipVo } from '#ui/tips/records';
import { HelpTipVo } from '#ui/tips/records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import { LangType } from '#data/LangType';
import { GoodsTypeCons, PlatformCons, ShopType } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { HeroSummonController } from './HeroSummonController';
import type { FreeSummons, SummonLogs } from './HeroSummonProxy';
import { fitPad } from './fitPad';
import { SummonGuide } from './SummonGuide';
import { SummonSettings } from './SummonSettings';
import type { HeroSummonNewSkin } from './SummonSkins';
import { FULL_ENERGY, TavernSigns } from './TavernSigns';
import {
  ADVANCED_CARD,
  Again,
  DIAMONDS,
  HEART,
  NORMAL_CARD,
  type PullButton,
  buttons,
  campaignEvent,
  pulls,
} from './show/pulls';
import { SummonShow } from './show/SummonShow';

const TAP_GUARD = 200;
const ENERGY_VIP = 3;
const scenery = ['herosummonBg_jpg', 'herosummonBg2_jpg', 'ajiuguan_bar2_png'];
const miniGames: number[] = [PlatformCons.WEI_XIN, PlatformCons.QQ, PlatformCons.MIX];
const panelArt = (): string[] => {
  const isMini = miniGames.includes(CommonConfig.platform);
  const isHavrel = GlobalData.quDao === QudaoCons.TARNEL_HAVREL;
  return [
    isMini || isHavrel ? 'jiuguan_yaoqingBg1_wx_png' : 'jiuguan_yaoqingBg1_jpg',
    isMini ? 'jiuguan_yaoqingBg2_wx_png' : 'jiuguan_yaoqingBg2_jpg',
    'jiuguan_yaoqingBg3_jpg',
  ];
};
/** Whence each panel comes. */
const sides = [-1, 1, -1];

export interface HeroSummonNewView extends Parts<typeof HeroSummonNewSkin> {}

/** The tavern: three ways to summon heroes, free ones now and then, and the show of who has come. */
export class HeroSummonNewView extends ScreenView<HeroSummonController> {
  static override readonly art = ['HeroSummonNewSkin', 'herosummon', ...scenery];
  protected readonly skinFile = GlobalData.isPad ? 'HeroSummonNewPadSkin' : 'HeroSummonNewSkin';
  override hidesTown = true;
  protected override readonly topBar = GlobalData.isPad ? false : 2;
  /** Until the server has told of the free summons, only the energy can be used. */
  isGetServerData = false;
  /** When the free summons return. */
  private nodeTime1 = 0;
  private nodeTime2 = 0;
  private readonly mayTap = pause(TAP_GUARD);
  /** What paid the last summon of each group since the screen was opened. */
  private readonly paidBy: Record<number, number | string> = {};
  private isHere = false;
  private settings!: SummonSettings;
  private signs!: TavernSigns;
  private guide!: SummonGuide;
  show!: SummonShow;
  private heroHandbook: ReturnType<typeof App.HeroData.getHeroHandbook>;
  override _keys = panelArt();

  private get panels(): Node[] {
    return [this.cell0, this.cell1, this.cell2];
  }
  get lv_limit(): number {
    return App.FunctionData.GetFuncOpenLevel(FunctionType.SUMMON_WISH);
  }
  get isWishOpen(): boolean {
    return GlobalData.selfRoleVo.level >= this.lv_limit;
  }
  get hasWishes(): boolean {
    return this.isWishOpen && Boolean(this.proxy?.HopeList?.length);
  }

  override initUI(): void {
    super.initUI();
    this.drawFixed();
    if (GlobalData.isPad) fitPad(this);
    this.settings = new SummonSettings(this);
    this.signs = new TavernSigns(this);
    this.show = new SummonShow(this);
    this.guide = new SummonGuide(this);
    this.heroHandbook = App.HeroData.getHeroHandbook();
    for (const [button, act] of [...this.settings.actions, ...this.actions()])
      button.addEventListener(TouchEvent.TAP, () => this.mbtnHandler(button, act));
    this.onTap(this.skipBtn, () => this.show.skipBtnClick());
    this.onTap(this.allopenBtn, () => this.show.allopenHandler());
    this.onTap(this.shopBtn, () => App.ControllerManager.open('CommonShopController', ShopType.Beers));
    this.onTap(this.upG, () => {
      if (this.heroHandbook) App.ControllerManager.open('HeroInfoController', [...this.heroHandbook, 1]);
    });
  }

  /** Titles, prices, and what is hidden at first. */
  private drawFixed(): void {
    this.bgImg.source = 'herosummonBg_jpg';
    const title = (name: string): string => LangType.getLangSuffix(name, GlobalData.LANGUAGE);
    this.title1Img.source = title('hero_summon_pt');
    this.title2Img.source = title('hero_summon_gj');
    this.title3Img.source = title('hero_summon_yq');
    this.summonNpcImg.visible = GlobalData.isWXBanshu !== 1;
    // The higher the screen, the more is seen of the keeper.
    this.summonNpcImg.scaleX = this.summonNpcImg.scaleY = Math.min(1.5, 1 + (this.skin.height - 1136) / 500);
    for (const name of Object.keys(buttons) as PullButton[])
      this.drawPrice(name, buttons[name]({ isNormalFree: false, isAdvancedFree: false, cards: 10 }));
    for (const part of [this.zhaoLBtnFree, this.zhaoHBtnFree, this.daoLLb, this.daoHLb]) part.visible = false;
    this.shopBtn1.visible = this.isWishOpen;
  }
  private drawPrice(name: PullButton, ty: number): void {
    const icons: Record<number | string, string> = {
      [NORMAL_CARD]: 'herosummon_atlas_json.jiuguan_yaoqingka2',
      [ADVANCED_CARD]: 'herosummon_atlas_json.jiuguan_yaoqingka1',
      [HEART]: 'herosummon_atlas_json.jiuguan_youqingdian',
      [DIAMONDS]: 'base_icon2',
    };
    const [what, price] = pulls[ty]?.pays ?? [];
    if (what) this.setBtnIconCost(this[name], icons[what] ?? '', price ?? 0);
  }

  private actions(): [button: Node, act: () => void][] {
    const help = (text: number, title = ''): void =>
      App.ControllerManager.open('BaseTipController', new HelpTipVo(BaseMessagesList.getRichTextId(text), title, 1));
    return [
      [this.helpBtn, () => help(words.aNormalSummonCosts25001)],
      [this.shuomingBtn, () => help(words.whoAnswersASummon25043, BaseMessagesList.getMessage(words.info190046))],
      [this.logBtn, () => this.proxy?.reqShowLogUp()],
      [this.shopBtn1, () => this.openWishes()],
      [this.giftBtn, () => this.pullWithEnergy()],
      [this.showOkBtn, () => this.confirm()],
      ...(Object.keys(buttons) as PullButton[]).map((name): [Node, () => void] => [this[name], () => this.pull(name)]),
    ];
  }

  override open(): void {
    super.open();
    this.drawPanels();
    this.signs.showFeatured();
    this.isHere = this.guide.open();
    if (this.isHere) return;
    this.signs.start();
    this.whileOpen.timer(1000, 0, this.updateTime);
    this.whileOpen.event(GameEvent.RECONNECT_SUCCESS, this.askAnew);
    const { proxy } = this;
    if (this.allGuideIsEnd()) proxy?.reqShowSummon();
    if (this.isWishOpen) proxy?.req10649();
    proxy?.req10225();
    this.slide(true, () => {
      this.isHere = true;
      this.guide.arrived();
    });
    const { heroSummonCacheData } = GlobalData;
    if (this.allGuideIsEnd() && heroSummonCacheData) this.onShow(heroSummonCacheData);
  }

  /** The line was broken: an answer may have been lost, but not what it told of. */
  private askAnew(): void {
    this.show.showTimeOut();
    this.proxy?.reqShowSummon();
    if (this.isWishOpen) this.proxy?.req10649();
  }

  private drawPanels(): void {
    [this.bg1Img.source, this.bg2Img.source, this.bg3Img.source] = panelArt() as [string, string, string];
  }

  /** The panels come from both sides, and leave the same way. */
  private slide(isComing: boolean, done: () => void): void {
    this.isHere = false;
    if (!GlobalData.PLAY_UI_Effect) return done();
    this.panels.forEach((panel, at) => {
      const side = sides[at] ?? 1;
      Tween.removeAll(panel);
      if (isComing) panel.x = 14 + side * 400;
      const moving = Tween.of(panel).to({ x: isComing ? 14 : side * 640 }, 200);
      if (at === 0) moving.call(done);
    });
  }

  /** When the free summons return, and what is held now. */
  onShow(data: FreeSummons): void {
    if (!this.isInit()) return;
    GlobalData.heroSummonCacheData = data;
    this.isGetServerData = true;
    this.drawCounts();
    this.signs.showEnergy();
    const now = App.getServerTime();
    const [isNormalFree, isAdvancedFree] = [data.a <= now, data.b <= now];
    [this.nodeTime1, this.nodeTime2] = [data.a, data.b];
    this.zhaoLBtnFree.visible = isNormalFree;
    this.zhaoLBtn.visible = this.daoLLb.visible = !isNormalFree;
    this.zhaoHBtnFree.visible = isAdvancedFree;
    this.zhaoHBtn.visible = this.daoHLb.visible = !isAdvancedFree;
    this.updateTime();
    this.guide.begin();
    if (isNormalFree || isAdvancedFree) return;
    App.FunctionData.seen(FunctionType.TAVERN);
  }
  private held(prop: number): number {
    return App.BagData.getNumsInBag(GoodsTypeCons.PROP, prop);
  }
  private drawCounts(): void {
    const cards = this.held(ADVANCED_CARD);
    this.numLLb.text = this.numLLb0.text = `x${this.held(NORMAL_CARD)}`;
    this.numHLb.text = this.numHLb0.text = `x${cards}`;
    this.numFLb.text = this.numFLb0.text = `x${this.held(HEART)}`;
    this.drawPrice('zhaoHBtn', cards >= 1 ? 4 : 5);
    this.drawPrice('zhaoHTBtn', cards >= 10 ? 6 : 7);
  }

  /** A countdown that has run out makes the next tap a free one. */
  private updateTime(): void {
    const draw = (label: Label, until: number): void => {
      const left = until - App.getServerTime();
      if (left <= 0) label.visible = false;
      if (!label.visible) return;
      const time = App.DateUtils.getFormatBySecond(left, 1);
      label.text = messageWith(words.freeIn190072, time);
    };
    draw(this.daoLLb, this.nodeTime1);
    draw(this.daoHLb, this.nodeTime2);
  }

  onShow10650(): void {
    if (this.isInit()) this.signs.showWishes(this.proxy?.SummonTimes ?? 0);
  }
  heroesSeen(): void {
    this.guide.seen();
  }
  moneyUpdate(): void {
    this.signs.showEnergy();
  }
  handerLogData(data: SummonLogs | null): void {
    if (data)
      App.ControllerManager.open(
        'BaseTipController',
        new SummonTipVo(data, BaseMessagesList.getMessage(words.rewardLog21012)),
      );
  }
  showChou2(data: Parameters<SummonShow['showChou2']>[0]): void {
    if (this.isInit()) this.show.showChou2(data);
  }
  /** The server has said why. */
  pullRefused(): void {
    if (!this.isInit()) return;
    this.show.showTimeOut();
    this.guide.refused();
  }

  private mbtnHandler(button: Node, act: () => void): void {
    if (this.show.isPlayEffect || !this.isHere || !this.guide.allows(button)) return;
    if (!this.mayTap()) return;
    act();
  }

  private confirm(): void {
    this.guide.confirmed();
    this.show.leave();
  }

  private openWishes(): void {
    if (!this.isWishOpen) return say(words.opensAtLv21234, this.lv_limit);
    this.showButtonDian(this.shopBtn1, false);
    App.ViewManager.open(ViewConst.HeroHopeView);
  }

  private pullWithEnergy(): void {
    const { energy, vip } = GlobalData.selfRoleVo;
    if (energy < FULL_ENERGY) {
      const text = BaseMessagesList.getRichTextId(words.summoningHeroesFillsThe25032);
      App.ControllerManager.open('BaseTipController', new HelpTipVo(text, '', 1));
    } else if (vip < ENERGY_VIP) say(words.reachVipToSummon190157);
    else if (App.HeroData.getRoomsNum() <= 0) say(words.yourHeroListIs200193);
    else this.show.startChou(11);
  }

  private pull(name: PullButton): void {
    if (/^zhao[LH]Btn/.test(name) && this.guide.takesPull(name.startsWith('zhaoH'))) return;
    if (!this.isGetServerData) return;
    const ty = buttons[name]({
      isNormalFree: !this.daoLLb.visible,
      isAdvancedFree: !this.daoHLb.visible,
      cards: this.held(ADVANCED_CARD),
    });
    const pull = pulls[ty];
    if (!pull) return;
    const [what = '', price = 0] = pull.pays ?? [];
    const isPaid = what === DIAMONDS ? GlobalData.selfRoleVo.diamond >= price : this.held(Number(what)) >= price;
    if (!isPaid) {
      this.guide.refused();
      return toast(what === DIAMONDS ? App.BagData.getResOutMsg(2) : App.BagData.getPropMsg(what));
    }
    const go = (): void => {
      if (!this.proxy) return;
      this.setBtnDelayclick(this[name], pull.count === 10 ? 2000 : 1000);
      if (!this.show.startChou(ty)) return;
      if (what) this.paidBy[pull.again] = what;
      this.report(campaignEvent(ty, name.startsWith('type')));
    };
    // Whoever has paid with cards so far might not notice that diamonds are next.
    if (what === DIAMONDS && this.paidBy[pull.again] === ADVANCED_CARD)
      whenAgreed(messageWith(words.spendDiamondsOnThis20403, price), go);
    else go();
  }
  private report(event: string): void {
    if (!event) return;
    if (event !== 'event_bar_summon_10') JSUtil.adjustEvent(event);
    JSUtil.adjustEvent5603(event);
    JSUtil.adjustEvent20038(event);
  }

  /** The result offers the same again, with whatever pays for it now. */
  setBtnType(again: number): void {
    const cards = this.held(ADVANCED_CARD);
    this.type1Gp.visible = again === Again.AdvancedOnce;
    this.type2Gp.visible = again === Again.AdvancedTen;
    this.type3Gp.visible = again === Again.Normal;
    this.type4Gp.visible = again === Again.Friendship;
    this.advancedGroup.visible = this.type1Gp.visible || this.type2Gp.visible;
    this.showOkBtn.x = again === Again.Energy ? 225 : this.advancedGroup.visible ? 111 : 12;
    this.type1Btn0.visible = cards >= 1;
    this.type1Btn1.visible = cards < 1;
    this.type2Btn0.visible = cards >= 10;
    this.type2Btn1.visible = cards < 10;
  }

  protected override leave(): void {
    if (this.show.isPlayEffect || !this.isHere || !this.mayTap()) return;
    this.slide(false, () => {
      this.guide.left();
      super.leave();
      peerOf('MissionUtil').reOpenMissionView?.();
      if (GlobalData.toShowComment) {
        GlobalData.toShowComment = false;
        App.ControllerManager.open('BaseTipController', ViewConst.CommentView);
      }
      if (!GlobalData.checkOpenFunc) App.ActData.checkLevelGiftId1();
    });
  }

  override close(): void {
    this.isHere = false;
    for (const panel of this.panels) Tween.removeAll(panel);
    this.show.stop();
    this.guide.stop();
    this.signs.stop();
    super.close();
  }

  override destroy(): void {
    if (this.isInit()) this.signs.dispose();
    super.destroy();
  }
}
defineClass('HeroSummonNewView', HeroSummonNewView);
