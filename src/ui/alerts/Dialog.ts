/*
 * Shows a question over a darkened stage and runs one of two callbacks for the answer. The
 * constructor fills the skin and wires the buttons, `show` centres it and lets it grow, and both
 * answers end in `remove`. The guide's current step is asked on the way: it can point at the yes
 * button, and it can hold back a cancel.
 */
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { WinCustom } from '#core/WinCustom';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuideCons } from '#data/enums';
import type { Button } from '#engine/Button';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Box } from '#engine/Node';
import { RectShape } from '#engine/shapes';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';

type Recall = (() => void) | null | undefined;

export interface DialogOptions {
  title: string;
  text: string;
  yes?: string;
  no?: string;
  onYes?: Recall;
  onNo?: Recall;
  owner?: unknown;
  /**
   * Counts only where the skin has a `noBtn`.
   */
  showNo?: boolean;
}

/** Asks the player. It is no view: each call makes a new one, and each goes when it has been answered. */
export class Dialog extends Component {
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
  private readonly backdrop = Object.assign(new RectShape(), { fillColor: 0x160c26, fillAlpha: 0.7 });
  private readonly canCancel: boolean;

  constructor(
    skinName: string,
    { title, text, yes = '', no = '', onYes, onNo, owner, showNo = true }: DialogOptions,
    /** The tutorial has a say in those that come up inside the game. */
    private readonly inGame = true,
  ) {
    super(skinName);
    this.takesTouch = false;
    this.submitRecall = onYes;
    this.cancelRecall = onNo;
    this.thisObject = owner;
    this.win.setTitle = title;
    this.win.setCloseBtn = false;
    this.win.hideClickHint();
    this.txt.text = text;
    this.yesBtn.label = yes;
    this.yesBtn.addEventListener(TouchEvent.TAP, this.onYes, this);
    const { noBtn } = this;
    // A hidden no button means that only yes answers, so taps beside it do nothing. A skin that
    // has no such button can still be left that way.
    this.canCancel = !noBtn || showNo;
    if (noBtn) {
      noBtn.label = no;
      noBtn.addEventListener(TouchEvent.TAP, this.onCancel, this);
      noBtn.visible = showNo;
      // Yes moves to the middle: (520 - 200) / 2 = 160.
      if (!showNo) this.yesBtn.x = (this.skin.width - this.yesBtn.width) / 2;
    }
    this.backdrop.addEventListener(TouchEvent.TAP, () => this.canCancel && this.onCancel());
  }

  show(container: Box): void {
    const stage = App.StageUtils.getStage();
    this.x = Math.floor((stage.width - this.skin.width) / 2);
    this.y = Math.floor((stage.height - this.skin.height) / 2);
    // The backdrop is a child of the dialog, so it has to be shifted back by the dialog's own
    // place to cover the stage. On a stage of 640 x 1136 a skin of 520 x 330 stands at 60, 403,
    // and the backdrop at -60, -403.
    Object.assign(this.backdrop, { x: -this.x, y: -this.y, width: stage.width, height: stage.height });
    this.addChildAt(this.backdrop, 0);
    container.addChild(this);
    Dialog.open.add(this);
    if (!GlobalData.PLAY_UI_Effect) {
      this.afterOpen();
      return;
    }
    this.group.scaleX = this.group.scaleY = 0.6;
    Tween.of(this.group).to({ scaleX: 1, scaleY: 1 }, 200, Ease.backOut).call(this.afterOpen, this);
  }

  private get isGuided(): boolean {
    return this.inGame && App.GuideUtils.currGuideId === GuideCons.GUIDE11 + 1;
  }
  private afterOpen(): void {
    if (this.isGuided) App.GuideUtils.show(null, null, this.yesBtn, 0);
  }

  private onYes(): void {
    const { submitRecall } = this;
    // Cleared before the call, so that another tap can't run it again.
    this.submitRecall = null;
    // Asked before the callback runs, since that may move the guide on.
    const guided = this.isGuided;
    submitRecall?.call(this.thisObject);
    if (guided) App.GuideUtils.saveGuide(GuideCons.GUIDE12);
    this.remove();
  }

  private onCancel(): void {
    // Until the guide has reached its end, neither the no button nor a tap beside the window
    // cancels a dialog inside the game.
    if (this.inGame && App.GuideUtils.currGuideId < GuideCons.GUIDE_END) return;
    const { cancelRecall } = this;
    this.cancelRecall = null;
    // The callback runs at once, while the window is still there; only the removal waits for the
    // 200 ms of shrinking.
    cancelRecall?.call(this.thisObject);
    if (!GlobalData.PLAY_UI_Effect) this.remove();
    else Tween.of(this.group).to({ scaleX: 0.8, scaleY: 0.8 }, 200, Ease.backIn).call(this.remove, this);
  }

  /** May happen twice: a dialog's own answer can start the switch that removes all of them. */
  remove(): void {
    Dialog.open.delete(this);
    // A dialog removed while it still grows would otherwise reach `afterOpen` when it is already
    // gone.
    Tween.removeAll(this.group);
    this.parent?.removeChild(this);
  }
}

/**
 * An empty text falls back to the message with this id.
 */
export const message = (text: string, id: number): string => text || BaseMessagesList.getMessage(id);
