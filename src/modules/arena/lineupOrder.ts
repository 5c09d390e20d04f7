import { App } from '#core/App';
import type { Cleanup } from '#core/Cleanup';
import { GlobalData } from '#core/GlobalData';
import { pause } from '#core/taps';
import { EventConst } from '#data/EventConst';
import * as words from '#data/words';
import type { Button, ToggleButton } from '#engine/Button';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { say } from '#ui/alerts/say';

/** Of quick taps on the rows one counts; a row has come to its place by then. */
const mayTap = pause(1000);
const LAST = 3;
const NEEDED_VIP = 1;

/** One of three teams, whose order the player changes by arrows. `num` is its place, from 1 on. */
export abstract class OrderRow extends Component {
  declare upBtn: Button;
  declare downBtn: Button;
  declare numTxt: Label;
  /** Where an arrow stands alone, and where two do. */
  private readonly arrows: { outer: number; inner: number };

  constructor(
    skin: string,
    public num: number,
  ) {
    super(skin);
    this.arrows = { outer: this.downBtn.x, inner: this.upBtn.x };
    this.addEventListener(TouchEvent.TAP, this.onClickHandle, this);
    this.setPos();
  }

  setPos(): void {
    this.numTxt.text = String(this.num);
    this.upBtn.visible = this.num > 1;
    this.downBtn.visible = this.num < LAST;
    this.upBtn.x = this.num < LAST ? this.arrows.inner : this.arrows.outer;
  }

  private onClickHandle({ target }: TouchEvent): void {
    if (!mayTap()) return;
    if (this.downBtn.contains(target as Node)) App.MessageCenter.dispatch(EventConst.MOVE_DOWN, this.num);
    else if (this.upBtn.contains(target as Node)) App.MessageCenter.dispatch(EventConst.MOVE_UP, this.num);
  }

  dispose(): void {
    Tween.removeAll(this);
    this.parent?.removeChild(this);
  }
}

/** Puts rows one below the other, by their numbers, as long as their window is open. */
export function stackRows<Row extends Component & { num: number; dispose(): void }>(
  list: Group,
  rows: Row[],
  whileOpen: Cleanup,
  gap = 0,
): Row[] {
  for (const row of rows) list.addChild(row).y = (row.num - 1) * (row.height + gap);
  whileOpen.add(() => rows.splice(0).forEach((row) => row.dispose()));
  return rows;
}

/** Lets a row change places with its neighbour; false at the end of the order. */
export function moveRow(rows: readonly OrderRow[], num: number, by: 1 | -1, gap: number, ms: number): boolean {
  const [row, other] = [num, num + by].map((place) => rows.find((one) => one.num === place));
  if (!row || !other) return false;
  [row.num, other.num] = [other.num, row.num];
  for (const one of [row, other]) {
    one.setPos();
    Tween.removeAll(one);
    Tween.of(one).to({ y: (one.num - 1) * (one.height + gap) }, ms, Ease.backOut);
  }
  return true;
}

/** The box that says whether a match's fights are shown. `arena` is the key under which the player's choice is kept. */
export class MatchSkip {
  isSkip = false;

  constructor(
    private readonly box: ToggleButton,
    private readonly arena: string,
  ) {}

  private get key(): string {
    return GlobalData.selfRoleVo.uid + this.arena;
  }
  private get isAllowed(): boolean {
    return GlobalData.selfRoleVo.vip >= NEEDED_VIP;
  }

  /** Where nothing is skipped, the choice stays as it is. */
  open(isOffered: boolean): void {
    if (isOffered && !this.isAllowed) this.store();
    this.isSkip = isOffered && GlobalData.getLocalItem(this.key) === 'true';
    this.box.selected = this.isSkip;
  }

  toggle(): void {
    if (this.isAllowed) this.isSkip = !this.isSkip;
    else say(words.reachVipToUse20109, NEEDED_VIP);
    this.box.selected = this.isSkip;
  }

  store(): void {
    GlobalData.setLocalItem(this.key, String(this.isAllowed && this.isSkip));
  }
}
