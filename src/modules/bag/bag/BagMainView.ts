import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { BagEntry } from '#data/BagData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuideCons, ResType } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { LangType } from '#data/LangType';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import { Collection } from '#engine/Collection';
import { Ease } from '#engine/ease';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { ScreenView } from '#ui/ScreenView';
import type { BagController } from './BagController';
import { type BagItem, FragRow, GoodsRow } from './BagRows';
import type { BagMainSkin } from './BagSkins';
import { arrange } from './bagOrder';

const FRAGMENTS = 1;
/** How far above the screen's lower edge the things of a tab end. */
const [ABOVE_EDGE, ABOVE_ALBUM] = [130, 206] as const;
/** The tabs from left to right. */
const tabs: { label: number; type: number; held: () => Record<string, BagEntry> }[] = [
  { label: words.items190002, type: ResType.Prop, held: () => App.BagData.props },
  { label: words.fragments190073, type: ResType.Fragment, held: () => App.BagData.fragments },
  { label: words.equipment320008, type: ResType.Equipment, held: () => App.BagData.equipments },
  { label: words.artifact21319, type: ResType.Artifact, held: () => App.BagData.artifacts },
];
const HEAD = { width: 44, height: 44, top: -20 };
const promised = [
  { flag: 'getTovRic', fragment: 557, picture: 'main_hero_557' },
  { flag: 'getVanDrelRen', fragment: 10_403, picture: 'main_heroTx' },
] as const;
const NARROW = new Set<string>([LangType.Vietnamese, LangType.Japanese]);

export interface BagMainView extends Parts<typeof BagMainSkin> {}

/** All that the player holds, in four tabs. */
export class BagMainView extends ScreenView<BagController> {
  protected readonly skinFile = GlobalData.isPad ? 'BagMainPadSkin' : 'BagMainSkin';
  override hidesTown = true;
  private tabs!: ButtonGroup;
  private qualities!: ButtonGroup;

  override initUI(): void {
    super.initUI();
    this.allBtn.msg = words.all190205;
    this.nothingTxt.msg = words.nothingHereYet190480;
    this.cellList1.rowClass = GoodsRow;
    this.cellList2.rowClass = FragRow;
    this.tabs = new ButtonGroup(this.tabC).onChoice(() => this.showAnew());
    this.qualities = new ButtonGroup(this.qualityC, -1).onFilter(() => this.showAnew());
    tabs.forEach(({ label }, at) => this.tabs.setBtnText(at, BaseMessagesList.getMessage(label).trim()));
    if (NARROW.has(GlobalData.LANGUAGE)) for (const at of tabs.keys()) this.tabs.setBtnTextSize(at, 20);
    this.wire();
    this.redHintUpdate();
    this.BagDataUpdate();
  }

  private wire(): void {
    const { cleanup } = this;
    for (const group of [this.tabs, this.qualities]) cleanup.add(() => group.dispose());
    this.onTap(this.allBtn, () => (this.qualities.selectIndex = -1));
    this.onTap(this.artifactBtn, () => App.ViewManager.open(ViewConst.BagArtifactPreView));
    for (const list of [this.cellList1, this.cellList2])
      list.addEventListener('itemTap', ({ data }: Event<ItemTap<BagItem>>) => data && this.openItem(data));
    cleanup.event(GameEvent.BAG_DATA_UPDATE, this.BagDataUpdate);
    cleanup.event(GameEvent.BAG_RESHINT_UPDATE, this.redHintUpdate);
    cleanup.message(EventConst.GOT_TOVRIC, () => this.markFragments(promised[0].picture));
    cleanup.message(EventConst.GOT_VAN_DREL_REN, () => this.markFragments(promised[1].picture));
  }

  override open(): void {
    super.open();
    this.bgImg.source = 'bag_bg_jpg';
    const { contentC } = this;
    Tween.removeAll(contentC);
    if (!GlobalData.PLAY_UI_Effect) {
      this.guide();
      return;
    }
    contentC.x = 100;
    Tween.of(contentC)
      .to({ x: 0 }, 400, Ease.backOut)
      .call(() => this.guide());
  }

  /** Another tab or quality: the list begins at its top. */
  private showAnew(): void {
    this.BagDataUpdate();
    this.cellList1.scrollY = this.cellList2.scrollY = 0;
    this.guideToFragment();
  }

  BagDataUpdate(): void {
    const tab = tabs[this.tabs.selectIndex] ?? tabs[0]!;
    const isFragments = tab.type === ResType.Fragment;
    this.scr1.visible = !isFragments;
    this.scr2.visible = isFragments;
    if (isFragments) App.MessageCenter.dispatch(EventConst.BAG_HIDE_RED);
    const { type } = tab;
    // Artifacts leave room below them for the way to their album.
    const hasAlbum = type === ResType.Artifact;
    this.allBtn.visible = !hasAlbum;
    this.artifactBtn.visible = hasAlbum;
    this.scr1.bottom = hasAlbum ? ABOVE_ALBUM : ABOVE_EDGE;
    const { shown, count } = arrange(Object.values(tab.held()), type, this.qualities.selectIndex + 1);
    const scroller = isFragments ? this.scr2 : this.scr1;
    scroller.stop();
    const list = isFragments ? this.cellList2 : this.cellList1;
    const { scrollY } = list;
    list.collection = new Collection(shown.map((entry): BagItem => ({ entry, type })));
    list.scrollY = scrollY;
    this.nothing.visible = !count;
  }

  private openItem({ item }: ItemTap<BagItem>): void {
    App.ViewManager.open(ViewConst.BagTipsView, [item.entry, item.type]);
  }

  redHintUpdate(): void {
    const { uid } = GlobalData.selfRoleVo;
    const hero = promised.find(
      ({ flag, fragment }) =>
        GlobalData.getLocalItem(`${uid}${flag}`) === 'true' && App.BagData.checkSpecificFragmentEnough(fragment),
    );
    this.markFragments(hero?.picture ?? (App.BagData.checkFragment() ? GlobalData.dian : ''));
  }
  private markFragments(picture: string): void {
    const button = this.tabs.showTarget(FRAGMENTS) as Button | undefined;
    if (!button?.iconDisplay) return;
    // A head is larger than a red point, and the tab's name stays free.
    Object.assign(
      button.iconDisplay,
      picture && picture !== GlobalData.dian ? HEAD : { width: NaN, height: NaN, top: -8 },
    );
    button.icon = picture;
  }

  // The tutorial's first composed hero

  private guide(): void {
    if (App.GuideUtils.currGuideId !== GuideCons.GUIDE5) return;
    App.GuideUtils.forbidTouch();
    this.later(300, () => App.GuideUtils.show(null, this, this.tabs.showTarget(FRAGMENTS) ?? null));
  }
  private guideToFragment(): void {
    if (App.GuideUtils.currGuideId !== GuideCons.GUIDE5 || this.tabs.selectIndex !== FRAGMENTS) return;
    App.GuideUtils.forbidTouch();
    this.later(500, () => {
      const { GuideUtils } = App;
      const first = this.cellList2.rowAt(0);
      GuideUtils.currGuideId = first ? GuideCons.GUIDE5 + 1 : GuideCons.GUIDE7;
      if (first) GuideUtils.show(null, this, first, 1);
      else {
        // A lost fight brings no fragments: the next lesson is about the heroes who are there.
        GuideUtils.saveGuide(GuideCons.GUIDE7);
        App.MessageCenter.dispatch(EventConst.GUIDE7_START);
      }
    });
  }

  override destroy(): void {
    if (this.isInit()) {
      Tween.removeAll(this.contentC);
      this.cellList1.collection = this.cellList2.collection = null;
    }
    super.destroy();
  }
}
defineClass('BagMainView', BagMainView);
