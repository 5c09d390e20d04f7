import type { Button } from '#engine/Button';
import { Component } from '#engine/Component';
import type { Listener } from '#engine/events';
import type { Input } from '#engine/Input';
import type { Node } from '#engine/Node';
import { defineKind } from '#engine/theme';
import { TouchEvent } from '#engine/touch';
import { App } from './App';
import { defineClass, peerOf } from './classes';
import { Hold } from './Hold';
import { toast } from './toast';

const TICK = 1000 / 30;

/** Chooses a quantity; announces "NUMBERBOX_CHANGE" with the new one. */
export abstract class QuantityBox extends Component {
  declare reduceBtn: Button;
  declare addBtn: Button;
  declare numTxt: Input;
  currValue = 0;
  minValue = 0;
  maxValue = 999;
  step = 1;
  isQuick = false;
  gapTime = TICK;
  /** Of the buttons for more and for less. */
  private repeats: Hold[] = [];
  private wires: [Node, string, Listener][] = [];

  /** Once, when the skin stands. Held down, a quick one goes on by itself. */
  initComponent(isQuick: boolean, showExtra: boolean, gapTime = 0): void {
    this.isQuick = isQuick;
    this.gapTime = gapTime || TICK;
    for (const button of this.extraButtons) if (button) button.visible = showExtra;
    if (this.wires.length) return;
    this.wire(this.addBtn, TouchEvent.TAP, this.onAdd);
    this.wire(this.reduceBtn, TouchEvent.TAP, this.onReduce);
    this.wireExtra();
    this.wire(this.numTxt, 'change', this.onType);
    this.wire(this.numTxt, 'focusOut', this.onType);
    if (!isQuick) return;
    this.repeats = [
      new Hold(this.addBtn, this.gapTime, () => this.change(Math.min(this.maxValue, this.currValue + 1))),
      new Hold(this.reduceBtn, this.gapTime, () => this.change(Math.max(this.minValue, this.currValue - 1))),
    ];
    for (const button of [this.addBtn, this.reduceBtn]) this.wire(button, TouchEvent.BEGIN, this.onPress);
  }

  protected wire(part: Node | undefined, type: string, fn: Listener): void {
    if (!part) return;
    part.addEventListener(type, fn, this);
    this.wires.push([part, type, fn]);
  }

  protected abstract readonly extraButtons: (Button | undefined)[];
  protected abstract wireExtra(): void;
  protected atMost(): void {}

  getValue(): number {
    return this.currValue;
  }
  setValue(value: number): void {
    this.currValue = value;
    this.numTxt.text = String(value);
  }
  setOption(min: number, max: number): void {
    this.minValue = min;
    this.maxValue = max;
  }
  setStep(step: number): void {
    this.step = step;
  }
  setNumEnabled(enabled: boolean): void {
    this.numTxt.takesTouch = enabled;
  }

  /** By the player: within the bounds, and announced. */
  protected change(value: number): void {
    this.setValue(value);
    this.dispatchEventWith('NUMBERBOX_CHANGE', false, this.currValue);
  }
  protected add(by: number): void {
    if (this.currValue >= this.maxValue) this.atMost();
    this.change(Math.min(this.maxValue, this.currValue + by));
  }
  protected reduce(by: number): void {
    this.change(Math.max(this.minValue, this.currValue - by));
  }
  private onAdd(): void {
    if (!this.repeats[0]?.hasRepeated) this.add(this.step);
  }
  private onReduce(): void {
    if (!this.repeats[1]?.hasRepeated) this.reduce(this.step);
  }

  /** The timer runs only under a finger, so a picker that is merely open, or forgotten, costs nothing. */
  private onPress(): void {
    if (!App.TimerManager.isExists(this.repeat, this)) App.TimerManager.doTimer(TICK, 0, this.repeat, this);
  }
  private repeat(): void {
    for (const hold of this.repeats) hold.tick();
    if (!this.repeats.some(({ isDown }) => isDown)) App.TimerManager.remove(this.repeat, this);
  }

  private onType(): void {
    const typed = Math.trunc(Number(this.numTxt.text));
    const value = Number.isFinite(typed) ? typed : this.minValue;
    this.change(Math.min(this.maxValue, Math.max(this.minValue, value)));
  }

  dispose(): void {
    peerOf('JSUtil').hideBottomUIMenu?.();
    App.TimerManager.remove(this.repeat, this);
    for (const [part, type, fn] of this.wires) part.removeEventListener(type, fn, this);
    this.wires = [];
    this.repeats = [];
  }

  /** Its window may close under the finger. */
  override onRemoved(): void {
    for (const hold of this.repeats) hold.stop();
    App.TimerManager.remove(this.repeat, this);
  }
}

/** With buttons for ten at once. */
export class NumberBox extends QuantityBox {
  declare reduce10Btn?: Button;
  declare add10Btn?: Button;

  protected get extraButtons(): (Button | undefined)[] {
    return [this.reduce10Btn, this.add10Btn];
  }
  protected wireExtra(): void {
    this.wire(this.add10Btn, TouchEvent.TAP, () => this.add(10));
    this.wire(this.reduce10Btn, TouchEvent.TAP, () => this.reduce(10));
  }
  protected override atMost(): void {
    toast(peerOf('BaseMessagesList').getMessage?.(302489) ?? '');
  }
}

/** With a button for as many as possible. */
export class NumberMaxBox extends QuantityBox {
  declare addMaxBtn?: Button;

  protected get extraButtons(): (Button | undefined)[] {
    return [this.addMaxBtn];
  }
  protected wireExtra(): void {
    this.wire(this.addMaxBtn, TouchEvent.TAP, () => this.change(this.maxValue));
  }
}
defineClass('NumberBox', NumberBox);
defineClass('NumberMaxBox', NumberMaxBox);
defineKind('numberBox', NumberBox);
defineKind('numberMaxBox', NumberMaxBox);
