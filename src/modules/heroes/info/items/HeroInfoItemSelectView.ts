import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import type { HeroVo } from '#data/HeroVo';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseArtifactList, BaseGemSuitsList, BaseItemList, BaseItemSuitsList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import type { Parts } from '#engine/parts';
import { HeroInfoVo } from '#modules/heroes/api';
import type { GoodsCell } from '#ui/cells/GoodsCell';
import type { HerosCell } from '#ui/cells/HerosCell';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { wrapText } from '#ui/wrapText';
import { HeroWindow } from './HeroWindow';
import { heroOf, nameThing, prizeOf, roleOf, takeHead } from './heroPrize';
import type { HeroInfoItemSelectSkin } from './ItemSkins';

/** What can be done: see `buttonType` of `HeroInfoVo`. */
const [PUT_ON, TAKE_OFF, REPLACE, GEM] = [1, 2, 3, 4];
/** The two ways of the gem's window. */
const [CONVERT, UPGRADE] = [1, 2];
const LINE = 22;

export interface HeroInfoItemSelectView extends Parts<typeof HeroInfoItemSelectSkin> {}
/** One thing that a hero wears or may wear: what it does, and what can be done with it. */
export class HeroInfoItemSelectView extends HeroWindow {
  protected readonly skinFile = 'HeroInfoItemSelectSkin';
  private info: HeroInfoVo | null = null;
  private cell: GoodsCell | PrizeCell | null = null;
  private head: HerosCell | null = null;
  private light: UIEffect | null = null;

  /** Somebody else's things have no buttons. */
  protected override wear(name: string): void {
    if (this.skinName === name) return;
    super.wear(name);
    const { nameTxt, descTxt, suitNameTxt, suitNameTxt0, suitNameTxt1, suitNameTxt2 } = this;
    wrapText(nameTxt, descTxt, suitNameTxt, suitNameTxt0, suitNameTxt1, suitNameTxt2);
    if (name !== this.skinFile) return;
    this.whenReady(this.wearBtn, () => this.change(PUT_ON));
    this.whenReady(this.takeoffBtn, () => this.change(TAKE_OFF));
    this.whenReady(this.takeoffBtn1, () => this.change(TAKE_OFF));
    this.whenReady(this.replaceBtn, () => this.goTo(ViewConst.HeroInfoItemTipsView));
    this.whenReady(this.upgradeBtn, () => this.goTo(ViewConst.HeroArtifactUpgradeView));
    this.whenReady(this.gemUpgradeBtn, () => this.goTo(ViewConst.HeroGemUpgradeView, UPGRADE));
    this.whenReady(this.gemConvertBtn, () => this.goTo(ViewConst.HeroGemUpgradeView, CONVERT));
    this.whenReady(this.shareBtn, () => (this.shareC.visible = true));
    this.onTap(this.shareBg, () => (this.shareC.visible = false));
    this.whenReady(this.worldBtn, () => this.share(1));
    this.whenReady(this.guildBtn, () => this.share(2));
  }

  override open([info]: [HeroInfoVo]): void {
    this.wear(Number(info.look) ? 'ComplexHeroInfoSelectSkin' : this.skinFile);
    this.info = info;
    this.clear();
    const thing = prizeOf(info.showType, info.item_id, info.item_num);
    const hero = heroOf(info.urid);
    this.drawThing(thing, info);
    this.describe(thing, info, hero);
    const isLook = Boolean(Number(info.look));
    if (!isLook) this.offer(info, hero);
    this.fitPanel(isLook);
    super.open();
  }

  private drawThing(thing: PrizeVo, { showType, item_id, item_num }: HeroInfoVo): void {
    if (showType === ResType.Gem) {
      const cell = ObjectPool.pop<PrizeCell>('PrizeCell', false);
      cell.tapShowTip = false;
      cell.initView();
      cell.vo = thing;
      this.cell = cell;
    } else {
      const cell = ObjectPool.pop<GoodsCell>('GoodsCell');
      cell.initView();
      cell.showType = showType;
      cell.vo = [item_id, item_num];
      this.cell = cell;
    }
    this.cell.showHideNumTxt(false);
    this.cellC.addChild(this.cell);
    nameThing(this.nameTxt, thing);
    this.typeTxt.text = thing.typename ?? '';
  }

  private describe({ desc }: PrizeVo, info: HeroInfoVo, hero: HeroVo | undefined): void {
    const { descTxt, suitNameTxt: title, suitNameTxt0, suitNameTxt1, suitNameTxt2 } = this;
    const lines = [suitNameTxt0, suitNameTxt1, suitNameTxt2];
    for (const label of [title, ...lines]) label.text = '';
    this.skinState = 'defualt';
    if (info.showType === ResType.Gem) descTxt.text = BaseGemSuitsList.ParseEffect(info.suits_id).trimEnd();
    else if (info.showType === ResType.Artifact) {
      const isHis = info.urid > 0 && (info.buttonType === PUT_ON || info.buttonType === REPLACE);
      const texts = BaseArtifactList.ParseEffect(info.item_id, isHis ? roleOf(hero)?.role_element : 0);
      descTxt.runs = BaseMessagesList.getParser(texts.filter(Boolean).join('\n'));
    } else {
      descTxt.text = desc.replaceAll('<br>', '\n');
      const { item_profession = 0, item_suits_id = 0 } = BaseItemList.getInfo(info.item_id) ?? {};
      if (item_profession > 0) {
        this.skinState = 'profession';
        const own = roleOf(hero)?.role_profession ?? 0;
        if (hero) BaseItemSuitsList.setProfessionLabel(info.item_id, title, lines, item_profession, own);
      } else if (item_suits_id > 0) {
        this.skinState = descTxt.textHeight > 30 ? 'suit2' : 'suit';
        const worn = BaseItemSuitsList.CheckSuitsParts(info.item_id, hero?.items ?? {});
        BaseItemSuitsList.setSuitLabel(title, lines, item_suits_id, worn);
      }
    }
    for (const label of [title, ...lines]) if (!label.text) label.visible = label.inLayout = false;
  }

  private offer({ urid, showType, buttonType, item_id }: HeroInfoVo, hero: HeroVo | undefined): void {
    this.shareC.visible = false;
    this.wearBtn.visible = buttonType === PUT_ON;
    this.takeoffBtn.visible = buttonType === TAKE_OFF;
    this.replaceBtn.visible = this.takeoffBtn1.visible = buttonType === REPLACE;
    this.gemUpgradeBtn.visible = this.gemConvertBtn.visible = buttonType === GEM;
    const isWorn = buttonType === TAKE_OFF || buttonType === REPLACE;
    const artifact = showType === ResType.Artifact && item_id > 1 ? BaseArtifactList.getInfo(item_id) : undefined;
    const canRise = urid > 0 && isWorn && Boolean(artifact?.next_artifact_id);
    this.upgradeBtn.visible = this.upgradeTxt.visible = canRise;
    if (canRise && artifact && App.BagData.canArtifactLevel(artifact)) {
      this.light = Object.assign(new UIEffect(effects.buttonFrame, -1), { x: 56, y: 21, scaleX: 0.62, scaleY: 0.72 });
      this.upgradeBtn.addChild(this.light);
    }
    if (hero && ((showType === ResType.Equipment && isWorn) || (showType === ResType.Gem && buttonType === GEM))) {
      this.head = takeHead(hero);
      this.head.scaleX = this.head.scaleY = 0.8;
      this.heroC.addChild(this.head);
    }
  }

  /** The panel is as high as its lines. */
  private fitPanel(isLook: boolean): void {
    const { measuredHeight } = this.lines;
    const extra = measuredHeight > 30 ? measuredHeight - LINE : 0;
    const height = (isLook ? 220 : 297) + extra;
    this.bg.height = height;
    if (!isLook) this.buttonC.y = 318 + extra;
    Object.assign(this.group, { height: height + 100, originX: 256, originY: (height + 100) / 2 });
  }

  private change(way: number): void {
    const { info, heroProxy: proxy } = this;
    if (!info || !proxy) return;
    this.isReady = false;
    App.SoundManager.playEffect('common_2_mp3');
    const { urid, item_id, showType } = info;
    if (showType === ResType.Artifact) proxy.req15205(urid, way, item_id);
    else proxy.itemActionReq(urid, way, item_id);
    this.leaveAtOnce();
    App.ViewManager.close(ViewConst.HeroInfoItemTipsView);
  }

  private goTo(view: number, ...more: number[]): void {
    if (!this.info) return;
    const { urid, useType, item_id, item_num, suits_id } = this.info;
    const info = Object.assign(new HeroInfoVo(), { urid, useType, item_id, item_num, suits_id });
    this.leaveAtOnce();
    App.ViewManager.open(view, [info, ...more]);
  }

  private share(channel: number): void {
    this.shareC.visible = false;
    const { info, heroProxy: proxy } = this;
    if (!info) return;
    if (info.showType === ResType.Artifact) proxy?.req15207(channel, info.item_id);
    else if (info.showType === ResType.Gem) proxy?.req13609(channel, info.urid);
    else proxy?.req11009(channel, info.item_id, info.urid);
  }

  private clear(): void {
    this.cell = ObjectPool.giveBack(this.cell);
    this.head = ObjectPool.giveBack(this.head);
    this.light?.dispose();
    this.light = null;
  }
  override close(): void {
    super.close();
    this.clear();
    this.info = null;
  }
}
defineClass('HeroInfoItemSelectView', HeroInfoItemSelectView);
