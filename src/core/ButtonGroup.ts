import { effects } from './effects';
import { Button } from '#engine/Button';
import { clock } from '#engine/clock';
import type { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import { Dispatcher, type Event } from '#engine/events';
import type { Box, Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { defineClass } from './classes';
import { GlobalData } from './GlobalData';
import { UIEffect } from './UIEffect';

/**
 * The buttons of a container, of which one is chosen. A tap is only announced ("buttonGroup_Click" with the index); the
 * view answers by writing `selectIndex`, which announces the change ("buttonGroup_Change" with the button). `onChoice` does
 * both.
 */
export class ButtonGroup extends Dispatcher {
  static readonly buttonGroup_Click = 'buttonGroup_Click';
  static readonly buttonGroup_Change = 'buttonGroup_Change';

  group: Box | null;
  btnList: Node[];
  currIndex = -1;
  /** When the choice last changed. Set to 0, the next change is taken at once. */
  lastTime = 0;
  selectEff: UIEffect | null = null;

  constructor(
    group: Box,
    index = 0,
    hasEffect = false,
    public loginFlag = false,
    place: { x: number; y: number } = { x: 68, y: 68 },
  ) {
    super();
    this.group = group;
    this.btnList = [...group.children];
    for (const button of this.btnList) button.addEventListener(TouchEvent.TAP, this.onTap, this);
    if (hasEffect) {
      this.selectEff = Object.assign(new UIEffect(effects.goldTwinkle, -1), place);
      this.selectEff.setScale(1.2);
    }
    this.setSelectIndex(index);
  }

  private onTap(event: TouchEvent): void {
    const index = this.btnList.indexOf(event.currentTarget as Node);
    if (index >= 0) this.dispatchEventWith(ButtonGroup.buttonGroup_Click, false, index);
  }

  /** Taps choose, where `may` lets them; `changed` hears the new choice. */
  onChoice(changed: (index: number) => void, may: (index: number) => boolean = () => true): this {
    return this.follow((index) => index, changed, may);
  }
  /** The same for filters: a second tap on the chosen one chooses `none`. */
  onFilter(changed: (index: number) => void, may: (index: number) => boolean = () => true, none = -1): this {
    return this.follow((index) => (index === this.selectIndex ? none : index), changed, may);
  }
  private follow(
    next: (index: number) => number,
    changed: (index: number) => void,
    may: (index: number) => boolean,
  ): this {
    this.addEventListener(ButtonGroup.buttonGroup_Click, ({ data }: Event<number>) => {
      if (may(Number(data))) this.selectIndex = next(Number(data));
    });
    this.addEventListener(ButtonGroup.buttonGroup_Change, () => changed(this.selectIndex));
    return this;
  }

  private setState(button: Node | undefined, state: string): void {
    if (button && 'skinState' in button) (button as Component).skinState = state;
  }

  private choose(index: number): void {
    this.currIndex = index;
    const button = this.btnList[index];
    this.setState(button, 'down');
    const { selectEff } = this;
    if (!selectEff) return;
    if (button && 'addChild' in button) (button as Box).addChild(selectEff);
    else selectEff.parent?.removeChild(selectEff);
  }

  setSelectIndex(index: number): void {
    for (const button of this.btnList) this.setState(button, '');
    this.choose(index);
  }

  setSelectIndexOnly(index: number): void {
    this.choose(index);
  }

  get selectIndex(): number {
    return this.currIndex;
  }
  set selectIndex(index: number) {
    const now = clock.now();
    if (index === this.currIndex || now - this.lastTime <= 200) return;
    this.lastTime = now;
    // Buttons named "gray" are locked and keep their look.
    for (const button of this.btnList) if (button.name !== 'gray') this.setState(button, '');
    this.choose(index);
    const button = this.btnList[index];
    if (this.loginFlag && button) this.press(button);
    this.dispatchEventWith(ButtonGroup.buttonGroup_Change, false, button);
  }

  private press(button: Node): void {
    if (!GlobalData.PLAY_UI_Effect) return;
    Tween.removeAll(button);
    button.pressScale = 1;
    Tween.of(button).to({ pressScale: 0.75 }, 100).to({ pressScale: 1 }, 100, Ease.backOut);
  }

  private button(index: number): Button | null {
    const one = this.btnList[index];
    return one instanceof Button ? one : null;
  }

  showDian(index: number, show = true): void {
    const button = this.button(index);
    if (button) button.icon = show ? GlobalData.dian : '';
  }
  showTarget(index: number): Node | undefined {
    return this.btnList[index];
  }
  showButton(index: number, visible = true): void {
    const button = this.button(index);
    if (button) button.visible = visible;
  }
  setBtnText(index: number, text: string): void {
    const button = this.button(index);
    if (button) button.label = text;
  }
  setBtnTextSize(index: number, size: number): void {
    const label = this.button(index)?.labelDisplay;
    if (label) label.size = size;
  }

  dispose(): void {
    for (const button of this.btnList) button.removeEventListener(TouchEvent.TAP, this.onTap, this);
    this.btnList = [];
    this.group = null;
    this.selectEff?.dispose();
    this.selectEff = null;
  }
}
defineClass('ButtonGroup', ButtonGroup);
