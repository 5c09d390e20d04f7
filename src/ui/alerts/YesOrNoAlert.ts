import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { WinCustom } from '#core/WinCustom';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuideCons } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import { clock } from '#engine/clock';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Box } from '#engine/Node';
import { RectShape } from '#engine/shapes';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { wrapText } from '#ui/wrapText';

/** Taps that follow so soon are part of the one that has opened the question: they answer nothing. */
const QUICK = 250;

type Recall = (() => void) | null | undefined;

export interface DialogOptions {
  title: string;
  text: string;
  yes?: string;
  no?: string;
  onYes?: Recall;
  onNo?: Recall;
  /** On whom the two are called. */
  owner?: unknown;
  showNo?: boolean;
}

/** Asks the player. It is no view: each call makes a new one, and each goes when it has been answered. */
abstract class Dialog extends Component {
  declare group: Group;
  declare txt: Label;
  declare yesBtn: Button;
  declare noBtn?: Button;
  declare win: WinCustom;
  /** All that are open, so that a switch of the account can take them away. */
  static readonly open = new Set<Dialog>();
  private submitRecall: Recall;
  private cancelRecall: Recall;
  private readonly thisObject: unknown;
  private readonly isShowCancelButton: boolean;
  private isAnswered = false;
  private shownAt = -Infinity;
  private readonly backdrop = Object.assign(new RectShape(), { fillColor: 0x160c26, fillAlpha: 0.7 });

  constructor(skinName: string, { title, text, yes = '', no = '', onYes, onNo, owner, showNo = true }: DialogOptions) {
    super(skinName);
    this.takesTouch = false;
    this.submitRecall = onYes;
    this.cancelRecall = onNo;
    this.thisObject = owner;
    this.win.setTitle = title;
    this.win.setCloseBtn = false;
    this.win.hideClickHint();
    wrapText(this.txt);
    this.txt.text = text;
    this.yesBtn.label = yes;
    this.yesBtn.addEventListener(TouchEvent.TAP, this.onYes, this);
    const { noBtn } = this;
    this.isShowCancelButton = !noBtn || showNo;
    if (noBtn) {
      noBtn.label = no;
      noBtn.addEventListener(TouchEvent.TAP, this.onCancel, this);
      noBtn.visible = showNo;
      if (!showNo) this.yesBtn.x = (this.group.width - this.yesBtn.width) / 2;
    }
    this.backdrop.addEventListener(TouchEvent.TAP, () => this.isShowCancelButton && this.onCancel());
    this.makeRoom();
  }

  /** A long text, as some languages have, makes the window higher. */
  private makeRoom(): void {
    const more = Math.max(0, this.txt.textHeight - 118);
    this.group.height += more;
    this.skin.height += more;
    this.group.y = this.group.originY = this.skin.height / 2;
  }

  /** In the middle of the stage, over all of it: also when the window gets another shape meanwhile. */
  private fit(): void {
    const [width, height] = [App.StageUtils.getWidth(), App.StageUtils.getHeight()];
    this.x = Math.floor((width - this.skin.width) / 2);
    this.y = Math.floor((height - this.skin.height) / 2);
    Object.assign(this.backdrop, { x: -this.x, y: -this.y, width, height });
  }

  show(container: Box): void {
    this.fit();
    App.SendEvent.addEventListener(GameEvent.SCREEN_TOPOFFSET_CHANGE, this.fit, this);
    this.addChildAt(this.backdrop, 0);
    container.addChild(this);
    this.shownAt = clock.now();
    Dialog.open.add(this);
    if (!GlobalData.PLAY_UI_Effect) {
      this.afterOpen();
      return;
    }
    this.group.scaleX = this.group.scaleY = 0.6;
    Tween.of(this.group).to({ scaleX: 1, scaleY: 1 }, 200, Ease.backOut).call(this.afterOpen, this);
  }

  protected afterOpen(): void {
    if (this.isGuided) App.GuideUtils.show(null, null, this.yesBtn, 0);
  }
  /** The tutorial leads to its yes, and has no use for a no. */
  protected get canCancel(): boolean {
    return App.GuideUtils.currGuideId >= GuideCons.GUIDE_END;
  }
  private get isGuided(): boolean {
    return App.GuideUtils.currGuideId === GuideCons.GUIDE11 + 1;
  }

  private get canAnswer(): boolean {
    return !this.isAnswered && clock.now() - this.shownAt >= QUICK;
  }
  private onYes(): void {
    if (!this.canAnswer) return;
    this.isAnswered = true;
    const guided = this.isGuided;
    try {
      this.submitRecall?.call(this.thisObject);
      if (guided) App.GuideUtils.saveGuide(GuideCons.GUIDE12);
    } finally {
      this.remove();
    }
  }

  private onCancel(): void {
    if (!this.canAnswer || !this.canCancel) return;
    this.isAnswered = true;
    try {
      this.cancelRecall?.call(this.thisObject);
    } finally {
      if (!GlobalData.PLAY_UI_Effect) this.remove();
      else Tween.of(this.group).to({ scaleX: 0.8, scaleY: 0.8 }, 200, Ease.backIn).call(this.remove, this);
    }
  }

  /** May happen twice: a dialog's own answer can start the switch that removes all of them. */
  remove(): void {
    Dialog.open.delete(this);
    App.SendEvent.removeEventListener(GameEvent.SCREEN_TOPOFFSET_CHANGE, this.fit, this);
    Tween.removeAll(this.group);
    this.submitRecall = this.cancelRecall = null;
    this.parent?.removeChild(this);
  }
}
export const openDialogs: ReadonlySet<Pick<Dialog, 'txt' | 'remove'>> = Dialog.open;

const message = (text: string | undefined, id: number): string => text || BaseMessagesList.getMessage(id);
const named = (options: DialogOptions): DialogOptions => ({
  ...options,
  title: message(options.title, words.notice20098),
  yes: message(options.yes, words.ok20020),
  no: message(options.no, words.cancel20021),
});

export class YesOrNoAlert extends Dialog {
  constructor(options: DialogOptions) {
    super('AlertSkin', named(options));
  }
}

/** With one button. */
export class TowerAlert extends Dialog {
  constructor(options: DialogOptions) {
    super('TowerAlertSkin', named(options));
  }
  protected override afterOpen(): void {}
}

/** Comes up before the game's texts have been read, so all of its own are given. */
export class YesOrNoAlertLogin extends Dialog {
  constructor(options: DialogOptions) {
    super('AlertLoginSkin', options);
  }
  protected override get canCancel(): boolean {
    return true;
  }
}
