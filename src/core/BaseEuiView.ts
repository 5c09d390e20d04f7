import type { Button } from '#engine/Button';
import { Collection } from '#engine/Collection';
import { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import { resources } from '#engine/resources';
import { RectShape } from '#engine/shapes';
import { TouchEvent } from '#engine/touch';
import { App } from './App';
import type { BaseController } from './BaseController';
import { Cleanup } from './Cleanup';
import { classOf, peerOf } from './classes';
import { disposeRows } from './ComponentBase';
import { countDown } from './countDown';
import { GlobalData } from './GlobalData';
import { artOf } from './layoutArt';
import { objDiff } from './objDiff';
import { onTap, type TapGuard } from './taps';
import * as tweens from './viewTweens';

interface TopBar extends Node {
  dispose(): void;
}

/**
 * The base of every screen and window. It loads its art when it is first opened, then builds itself (`initUI`,
 * `initData`) and hears of each opening and closing.
 */
export class BaseEuiView<C extends BaseController = BaseController> extends Component {
  /**
   * Its art, by the names of layouts, groups and pictures: it opens with all that these show first, and holds it until it
   * ends.
   */
  static readonly art: readonly string[] = [];
  /** The town rests below it. Most windows leave its icons to be seen. */
  hidesTown: boolean | 'butIcons' = false;
  /** More of it that only one view of its class needs: groups, and single keys. */
  _groups: string[] = [];
  _keys: string[] = [];
  private _isInit = false;
  /** Its making has failed: the next opening makes it anew. */
  isHalfMade = false;
  /** Art that it counts in use. */
  disposeResArr: string[] = [];
  myShape: RectShape | null = null;
  topHeadPanel: TopBar | null = null;
  /** What the opening that is under way will be given. */
  openArgs: unknown[] = [];
  private loading: { finish: () => void } | null = null;
  /** What reaches over the whole stage. */
  private readonly covers = new Set<RectShape>();
  /** Undone at each closing: `this.whileOpen.event(...)` in `open`. */
  protected readonly whileOpen = new Cleanup(this);
  /** Undone when the view ends. */
  protected readonly cleanup = new Cleanup(this);

  constructor(
    public _controller: C,
    protected _myParent: Group | null,
    public isShowMask = false,
  ) {
    super();
    this.percentWidth = 100;
    this.percentHeight = 100;
    this.takesTouch = false;
  }

  /** Its feature's talk with the server; nothing once the view has ended. */
  get proxy(): C['proxy'] {
    return this._controller?.proxy;
  }
  get myParent(): Group | null {
    return this._myParent;
  }
  set myParent(layer: Group | null) {
    this._myParent = layer;
  }

  setResources(groups: string[], keys: string[] = []): void {
    this._groups = groups;
    this._keys = keys;
  }

  isInit(): boolean {
    return this._isInit;
  }

  applyFunc(key: number, ...args: unknown[]): unknown {
    return this._controller.applyFunc(key, ...args);
  }
  applyControllerFunc(name: string, key: number, ...args: unknown[]): unknown {
    return this._controller.applyControllerFunc(name, key, ...args);
  }

  isShow(): boolean {
    return this.stage !== null && this.visible;
  }
  addToParent(): void {
    this._myParent?.addChild(this);
    this.stage?.touches.changed();
  }
  removeFromParent(): void {
    this.parent?.removeChild(this);
  }
  setVisible(flag: boolean): void {
    this.visible = flag;
  }

  /** Once: set the skin and wire its parts. */
  initUI(): void {
    this._isInit = true;
  }
  /** Once, after `initUI`. */
  initData(): void {}

  /** At every opening, also while it is shown: what the one before has begun ends first. */
  open(..._args: unknown[]): void {
    this.whileOpen.run();
    if (this.isShowMask) this.addMask();
    this.restTown();
  }
  private restTown(): void {
    if (!this.hidesTown) return;
    const [hide, show] =
      this.hidesTown === true ? (['hideCity', 'showCity'] as const) : (['hideCityAlert', 'showCityAlert'] as const);
    peerOf('CityUtil')[hide]?.();
    this.whileOpen.add(() => peerOf('CityUtil')[show]?.());
  }
  /** At every closing; by then it has left the stage. */
  close(..._args: unknown[]): void {
    this.whileOpen.run();
    this.dropTopBar();
    this.clearBg();
  }
  /** Does something in a while, unless the view is closed by then. */
  later(ms: number, fn: () => void): void {
    this.whileOpen.later(ms, fn);
  }
  /** Counts down to a time of the server's; a new time takes the place of the old one. It ends once, at 0. */
  protected countDown(label: Label, end: number, done?: () => void): void {
    this.whileOpen.add(countDown(label, end, { done }));
  }

  /** Asks what stands now, and again whenever that may have changed without a word. Called at each opening. */
  protected keepAsking(ask: () => void): void {
    ask.call(this);
    this.whileOpen.renewal(ask);
  }

  /** The list's rows give their reward cells back when the window closes. Called at each opening. */
  protected emptyAtClose(...lists: List[]): void {
    this.whileOpen.add(() => lists.forEach(disposeRows));
  }

  destroy(): void {
    this.unmake();
    this.clearBg();
    this.dropTopBar();
    this._controller = null as never;
    this._myParent = null;
    this._groups = [];
    this._keys = [];
  }

  /** Undoes all that its making and its openings have begun. */
  unmake(): void {
    this.cancelLoading();
    this.whileOpen.run();
    this.cleanup.run();
    this.dropArt(...this.disposeResArr);
  }

  /** Counts art in use until the view ends, or lets it go. */
  protected holdArt(...names: string[]): void {
    for (const name of names) App.RESDestroyMgr.add(name);
    this.disposeResArr.push(...names);
  }
  protected dropArt(...names: string[]): void {
    for (const name of names) {
      const at = this.disposeResArr.indexOf(name);
      if (at < 0) continue;
      this.disposeResArr.splice(at, 1);
      App.RESDestroyMgr.remove(name);
    }
  }

  /** Runs both steps as soon as the view's art is there; a load that failed counts as one that ended. */
  loadResource(onLoaded: () => void, onCreated: () => void): void {
    const { all, own } = artOf([...(this.constructor as typeof BaseEuiView).art, ...this._groups, ...this._keys]);
    this.holdArt(...own);
    const groups = this._groups.filter((name) => !resources.isLoaded(name));
    const keys = all.filter((key) => !resources.isLoadedKey(key));
    const loading = {
      finish: (): void => {
        if (this.loading !== loading) return;
        this.loading = null;
        onLoaded();
        onCreated();
      },
    };
    this.loading = loading;
    if (!groups.length && !keys.length) {
      loading.finish();
      return;
    }
    App.EasyLoading.showLoading(this, () => App.ViewManager.giveUp(this));
    const progress = (loaded: number, total: number): void => this.loadProgress(loaded, total);
    App.ResourceUtils.loadResource(groups, keys, loading.finish, progress, loading);
  }
  /** It was closed before it could open. */
  cancelLoading(): void {
    const { loading } = this;
    if (!loading) return;
    this.loading = null;
    App.ResourceUtils.leave(loading);
    this.dropArt(...this.disposeResArr);
    App.EasyLoading.hideLoading(this);
  }
  /** It opens with what has come; each picture asks for the rest itself. */
  openAsIs(): void {
    const { loading } = this;
    if (!loading) return;
    App.ResourceUtils.leave(loading);
    loading.finish();
  }
  loadProgress(loaded: number, total: number): void {
    App.EasyLoading.setProgress(loaded, total);
  }

  /** The bar with the player's level and money, at most one per opening. */
  createTopHeadPanel(index = -1, showType = 0, hideVip = 0, isHideCity = 0): void {
    const TopHeadPanel = classOf('TopHeadPanel');
    if (this.topHeadPanel || !TopHeadPanel) return;
    const panel = (this.topHeadPanel = new TopHeadPanel(showType, hideVip, isHideCity));
    panel.takesTouch = false;
    panel.x = panel.y = 0;
    if (index < 0) this.addChild(panel);
    else this.addChildAt(panel, index);
  }
  private dropTopBar(): void {
    this.topHeadPanel?.dispose();
    this.topHeadPanel = null;
  }

  /** Darkens what lies behind the view and takes the touches there. */
  addMask(): void {
    if (this.myShape) return;
    const shape = (this.myShape = new RectShape());
    shape.fillColor = 0x160c26;
    shape.fillAlpha = 0.7;
    this.coverStage(shape);
    this.addChildAt(shape, 0);
    shape.addEventListener(TouchEvent.TAP, this.touchBlankHandler, this);
  }
  clearBg(): void {
    const { myShape } = this;
    this.myShape = null;
    if (!myShape) return;
    this.covers.delete(myShape);
    myShape.removeAllListeners();
    myShape.parent?.removeChild(myShape);
  }
  /** The player tapped beside the window. */
  touchBlankHandler(): void {}

  /** The stage has another height now: what filled it or stood in its middle still does. */
  followStage(oldHeight: number, oldFull: number): void {
    const { skin } = this;
    const isCentred = this.y === Math.floor((oldHeight - skin.height) / 2);
    if (skin.height === oldFull) skin.height = App.StageUtils.getMaxHeight();
    if (isCentred) this.y = Math.floor((App.StageUtils.getHeight() - skin.height) / 2);
    for (const shape of this.covers) this.coverStage(shape);
  }

  private coverStage(shape: RectShape): void {
    this.covers.add(shape);
    const [width, height] = [App.StageUtils.getWidth(), App.StageUtils.getHeight()];
    shape.width = width;
    shape.height = height;
    shape.x = -Math.floor((width - this.skin.width) / 2);
    shape.y = -Math.floor((height - this.skin.height) / 2);
  }
  /** Stretches a rectangle of the skin over the whole stage. */
  setMaskBg(rect: RectShape, alpha = 0.7): void {
    this.coverStage(rect);
    rect.alpha = alpha;
  }
  setMaskRect(rect: RectShape, fillAlpha = 0.7): void {
    this.coverStage(rect);
    rect.alpha = 1;
    rect.fillAlpha = fillAlpha;
  }

  /** Puts the view into the middle of the stage. */
  setCenter(width = 0, height = 0): void {
    if (!this._isInit) return;
    this.x = Math.floor((App.StageUtils.getWidth() - (width || this.skin.width)) / 2);
    this.y = Math.floor((App.StageUtils.getHeight() - (height || this.skin.height)) / 2);
  }

  /** A tap handler that a second tap within the guard time doesn't reach. The part's own end ends it. */
  protected onTap(part: Node | undefined, fn: (event: TouchEvent) => void, guard?: TapGuard): void {
    onTap(part, fn.bind(this), guard);
  }

  disposeGroupChildren(group: Group | null | undefined): void {
    for (const child of [...(group?.children ?? [])]) (child as Partial<TopBar>).dispose?.();
  }
  disposePanel(panel: { dispose?(): void } | null | undefined): void {
    panel?.dispose?.();
  }
  showButtonDian(button: Button | undefined, show = true): void {
    if (button?.iconDisplay) button.icon = show ? GlobalData.dian : '';
  }
  setBtnIconCost(button: Button, icon: string, cost: number | string): void {
    const parts = button as Button & { resIcon?: { source: string }; costLb?: { text: string } };
    if (parts.resIcon) parts.resIcon.source = icon;
    if (parts.costLb) parts.costLb.text = String(cost);
  }
  /** The same as `button.msg = …`. */
  setBtnLabel(button: Button, messageId: number): void {
    button.msg = messageId;
  }
  /** Takes no taps for a while. */
  setBtnDelayclick(button: Button | null | undefined, ms: number): void {
    if (!button) return;
    button.enabled = false;
    this.cleanup.later(ms, () => (button.enabled = true));
  }
  allGuideIsEnd(): boolean {
    return App.GuideUtils.currGuideId >= GlobalData.GUIDE_END;
  }

  /** Given; lists are filled by `fillList`. */
  getArrayCollection<T = unknown>(data: T[] | Record<string, T> | null | undefined): Collection<T> {
    return new Collection(Array.isArray(data) ? data : Object.values(data ?? {}));
  }
  /** True when two payloads are equal. */
  objDiff(a: unknown, b: unknown): boolean {
    return objDiff(a, b);
  }

  playOpenViewTween = tweens.playOpenViewTween;
  playCloseViewTween = tweens.playCloseViewTween;
  playOpenViewTweenBig = tweens.playOpenViewTweenBig;
  playCloseViewTweenBig = tweens.playCloseViewTweenBig;
  playOpenWillTween = tweens.playOpenWillTween;
  playCellEffect = tweens.playCellEffect;
  playGroupTween = tweens.playGroupTween;
  playGroupTweenForScale = tweens.playGroupTweenForScale;
  playGroupTweenForScaleWill2 = tweens.playGroupTweenForScaleWill2;
  playGroupTweenForScaleWill = tweens.playGroupTweenForScaleWill;
}
