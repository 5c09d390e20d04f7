import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseEuiView } from '#core/BaseEuiView';
import { peerOf } from '#core/classes';
import type { TapGuard } from '#core/taps';
import type { WayBack } from '#core/peers';
import { GlobalData } from '#core/GlobalData';
import type { WinCustom } from '#core/WinCustom';
import type { Button } from '#engine/Button';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import { Label } from '#engine/Label';
import type { Box, Node } from '#engine/Node';
import type { RectShape } from '#engine/shapes';
import type { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';

/** A skin as high as this is a whole screen and follows the stage; a lower one is only the window. */
const SCREEN = 1136;
const DARK = 0.7;
const WIDTH = 640;
/** The words under each open window, the uppermost last. */
const hints: Node[] = [];
function hintIn(node: Node): Node | undefined {
  if (node instanceof Label) return node.msg === words.tapOutsideToClose21015 ? node : undefined;
  for (const child of (node as Partial<Box>).children ?? []) {
    const hint = hintIn(child);
    if (hint) return hint;
  }
  return undefined;
}
/** How long the darkness behind a window takes to come. It goes as quickly as the panel: a large one takes longer. */
const COMES = 150;
const goes = (isBig: boolean): number => (isBig ? 200 : 100);

/** What layouts call the part that grows into view. */
const panels = ['group', 'contentGroup', 'contentC', 'contentGp', 'winC', 'mainC'];

/**
 * The base of all windows that stand over a screen. It grows into view, takes taps only while it stands still, and goes
 * by its close button or a tap beside it.
 *
 * Its skin has a group named `group` (or as `panels` says), and may have a `dimmer('bgImg')`, a window frame `win` and a
 * `closeBtn`. A window without a dimmer of its own can be made with `isShowMask`.
 *
 * ```ts
 * export class GiftView extends PopUp<GiftController> {
 *   protected readonly skinFile = 'GiftSkin';
 *   override initUI(): void {
 *     super.initUI();
 *     this.whenReady(this.claimBtn, () => this.proxy.claim(1));
 *   }
 * }
 * ```
 */
export abstract class PopUp<C extends BaseController = BaseController> extends BaseEuiView<C> {
  declare group: Group;
  protected abstract readonly skinFile: string;
  /** Small windows come quickly, those that matter in a bigger way. */
  protected readonly isBig: boolean = false;
  /** Some are simply there, or gone. */
  protected readonly grows: boolean = true;
  protected readonly shrinks: boolean = true;
  /** Some can be left by their buttons only. */
  protected readonly closesBeside: boolean = true;
  /** Which lists it brings the player back to, where one of them has led here. */
  protected readonly leadsBack: readonly WayBack[] = [];
  /** It has grown, and isn't closing yet. */
  protected isReady = false;
  /** Says that a tap beside it closes it. */
  private hint?: Node;

  override initUI(): void {
    super.initUI();
    this.wear(this.skinFile);
  }
  protected wear(name: string): void {
    this.skinName = name;
    const parts = this as unknown as Record<string, Group | undefined>;
    const panel = panels.map((id) => parts[id]).find(Boolean);
    if (panel) this.group = panel;
    if (this.skin.height >= SCREEN) this.skin.height = App.StageUtils.getMaxHeight();
    if (GlobalData.isPad) this.keepPhoneHeight();
    this.hint = hintIn(this);
    const { bgImg, closeBtn, win } = this.frameParts;
    // Some skins say how dark it is.
    if (bgImg) this.setMaskBg(bgImg, bgImg.fillAlpha < 1 ? 1 : DARK);
    this.whenReady(bgImg, () => this.touchBlankHandler());
    const close = closeBtn ?? win?.closeBtn;
    // It hangs over the corner, but not over the screen's edge.
    if (close?.right !== undefined && this.group) close.right = Math.max(close.right, (this.group.width - WIDTH) / 2);
    this.whenReady(close, () => this.leave());
  }

  /** Tablets show as much of a window that is nearly as high as its screen as phones do, smaller. */
  private keepPhoneHeight(): void {
    const { top, bottom } = this.group ?? {};
    if (!top || !bottom) return;
    const height = SCREEN - Number(top) - Number(bottom);
    Object.assign(this.group, { top: undefined, bottom: undefined, centerY: -6, height });
  }

  /** A tap that counts only while the window stands. */
  protected whenReady(part: Node | undefined, fn: (event: TouchEvent) => void, guard?: TapGuard): void {
    this.onTap(part, (event) => this.isReady && fn.call(this, event), guard);
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.setCenter();
    if (!this.isReady) App.AlertManger.makeWay();
    if (!this.isReady && this.grows) this.darken();
    this.isReady = false;
    // A new player who is led by the hand can't tap beside it.
    const { win } = this.frameParts;
    if (win?.clickhintBg) win.clickhintBg.visible = this.allGuideIsEnd();
    if (this.hint) this.showHint(this.hint);
    let hasBegun = false;
    this.grow(() => {
      this.isReady = true;
      // Without effects it stands at once, while its class is still opening it.
      if (hasBegun) this.opened();
      else this.later(0, () => this.opened());
    });
    hasBegun = true;
  }
  private get frameParts() {
    return this as { bgImg?: RectShape; closeBtn?: Button; win?: WinCustom };
  }
  /** Of several windows, one above the other, only the uppermost says how it closes. */
  private showHint(hint: Node): void {
    const light = (alpha: number): void => {
      const last = hints.at(-1);
      if (last) last.alpha = alpha;
    };
    light(0);
    hints.push(hint);
    light(1);
    this.whileOpen.add(() => {
      hints.splice(hints.indexOf(hint), 1);
      light(1);
    });
  }
  /** What lies behind it grows dark as it comes, and light again as it goes. */
  private get shade(): Node | null {
    return GlobalData.PLAY_UI_Effect ? ((this as { bgImg?: Node }).bgImg ?? this.myShape) : null;
  }
  private darken(): void {
    const { shade } = this;
    if (!shade) return;
    const { alpha } = shade;
    shade.alpha = 0;
    Tween.of(shade).to({ alpha }, COMES);
    this.whileOpen.add(() => {
      Tween.removeAll(shade);
      shade.alpha = alpha;
    });
  }
  protected grow(done: () => void): void {
    if (!this.grows) done();
    else if (this.isBig) this.playOpenViewTweenBig(this.group, done);
    else this.playOpenViewTween(this.group, done);
  }
  protected shrink(done: () => void): void {
    if (!this.shrinks) done();
    else if (this.isBig) this.playCloseViewTweenBig(this.group, done);
    else this.playCloseViewTween(this.group, done);
  }
  /** It has grown. */
  protected opened(): void {}

  override touchBlankHandler(): void {
    if (this.closesBeside) this.leave();
  }

  protected leave(then?: () => void): void {
    if (!this.isReady) return;
    this.isReady = false;
    const { shade } = this;
    if (shade && this.shrinks) Tween.of(shade).to({ alpha: 0 }, goes(this.isBig));
    this.shrink(() => {
      this.leaveAtOnce();
      for (const list of this.leadsBack) peerOf('MissionUtil')[list]?.();
      then?.();
    });
  }
  /** Whether its feature ends with it: that of the first window does. Some windows belong to no feature. */
  protected get endsFeature(): boolean {
    return this._controller?.isMain(this) ?? false;
  }
  protected leaveAtOnce(): void {
    if (this.endsFeature) App.ControllerManager.close(this._controller.name);
    else App.ViewManager.closeView(this);
  }

  override close(): void {
    this.isReady = false;
    Tween.removeAll(this.group);
    super.close();
  }
}
