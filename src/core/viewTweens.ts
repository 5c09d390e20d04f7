import { Ease, type EaseFunction } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { App } from './App';
import { GlobalData } from './GlobalData';
import { classOf } from './classes';

type Done = ((...args: never[]) => void) | null | undefined;

const call = (done: Done, owner: unknown): void => void done?.call(owner);

/** From now on it is scaled about its middle, which stays where it is, however the window was placed. */
function holdMiddle(target: Node): void {
  const { width, height, originX, originY, placed } = target;
  if (originX || originY || !width || !height) return;
  target.originX = width / 2;
  target.originY = height / 2;
  if (placed) return;
  target.x += width / 2;
  target.y += height / 2;
}

/** Windows grow and shrink about their middle; on tablets they are drawn smaller altogether. */
function scaleTo(
  target: Node,
  from: number,
  to: number,
  ms: number,
  ease: EaseFunction,
  done: Done,
  owner: unknown,
): void {
  holdMiddle(target);
  Tween.removeAll(target);
  target.scaleX = target.scaleY = from;
  Tween.of(target)
    .to({ scaleX: to, scaleY: to }, ms, ease)
    .call(() => call(done, owner));
}

/** What the ribbon above a window and the hint below it take of a tablet's height. */
const AROUND = 84;
/** Tablets are low: the highest windows get smaller still. */
function full({ height, centerY = 0 }: Node): number {
  if (!GlobalData.isPad) return 1;
  // What stands below the middle has less room there.
  const room = App.StageUtils.getHeight() - AROUND - 2 * Math.abs(centerY);
  return Math.min(GlobalData.PAD_SCALE, room / (height || 1));
}

function standAtOnce(target: Node, done: Done, owner: unknown): void {
  if (GlobalData.isPad) holdMiddle(target);
  target.scaleX = target.scaleY = full(target);
  call(done, owner);
}

type Motion = (target: Node, done?: Done, owner?: unknown) => void;

/** From a part of its size, on tablets and on phones. */
const opening =
  (pad: number, phone: number, ms: number): Motion =>
  (target, done, owner) => {
    if (!GlobalData.PLAY_UI_Effect) standAtOnce(target, done, owner);
    else scaleTo(target, GlobalData.isPad ? pad : phone, full(target), ms, Ease.backOut, done, owner);
  };
const closing =
  (pad: number, phone: number, ms: number): Motion =>
  (target, done, owner) => {
    if (!GlobalData.PLAY_UI_Effect) call(done, owner);
    else scaleTo(target, full(target), GlobalData.isPad ? pad : phone, ms, Ease.backIn, done, owner);
  };
export const playOpenViewTween = opening(0.8, 0.95, 100);
export const playCloseViewTween = closing(0.8, 0.95, 100);
export const playOpenViewTweenBig = opening(0.5, 0.6, 350);
export const playCloseViewTweenBig = closing(0.7, 0.8, 200);

/** Drops in from above. */
export function playOpenWillTween(target: Node, done: Done, owner: unknown, y: number): void {
  if (!GlobalData.PLAY_UI_Effect) return call(done, owner);
  target.y = y - 160;
  Tween.of(target)
    .to({ y }, 800, Ease.bounceOut)
    .call(() => call(done, owner));
}

/** How a cell gives way to a tap, about its middle. */
export function playCellEffect(target: Node): void {
  if (!GlobalData.PLAY_UI_Effect) return;
  Tween.removeAll(target);
  target.pressScale = 1;
  Tween.of(target).to({ pressScale: 0.85 }, 100).to({ pressScale: 1 }, 100, Ease.backOut);
}

/** Shows a group's children one after the other, sliding in from the side when `offsetX` says so. */
export function playGroupTween(group: Group, done?: Done, offsetX = 0): void {
  const children = [...group.children];
  for (const child of children) child.alpha = 0;
  const next = (at: number): void => {
    const child = children[at];
    if (!child) return call(done, null);
    const { x } = child;
    if (offsetX > 0) child.x = x + offsetX;
    Tween.of(child)
      .to(offsetX > 0 ? { alpha: 1, x } : { alpha: 1 }, 100)
      .call(next, null, [at + 1]);
  };
  next(0);
}

interface Cell extends Node {
  playEffectFlash(): void;
  sJeffectGood5Star?: Node | null;
  is_draw_limit?: number;
  vo?: { is_draw_limit?: number } | null;
}

const isCell = (node: Node): node is Cell => {
  const PrizeCell = classOf('PrizeCell');
  return PrizeCell !== undefined && node instanceof PrizeCell;
};

function popUp(node: Node, wait: number, done?: () => void): void {
  const tween = Tween.of(node)
    .wait(wait)
    .to({ alpha: 1, scaleX: 1.2, scaleY: 1.2 }, 260)
    .to({ scaleX: 1, scaleY: 1 }, 100);
  if (done) tween.call(done);
}

function reveal(
  group: Group,
  done: Done,
  cells: readonly Node[],
  waitOf: (at: number) => number,
  flash: (at: number) => boolean,
): void {
  for (const child of group.children) child.alpha = 0;
  if (!cells.length) return call(done, null);
  cells.forEach((node, at) => {
    const wait = waitOf(at);
    popUp(node, wait, at === cells.length - 1 ? () => call(done, null) : undefined);
    if (!isCell(node)) return;
    if (flash(at)) Tween.of(node).wait(wait).call(node.playEffectFlash, node);
    const glow = node.sJeffectGood5Star;
    if (!glow) return;
    const { scaleX, scaleY } = glow;
    const swollen = { scaleX: scaleX * 1.1, scaleY: scaleY * 1.1 };
    Tween.of(glow).wait(wait).to(swollen, 260).to({ scaleX, scaleY }, 100);
  });
}

export function playGroupTweenForScale(group: Group, done?: Done, _extra?: unknown): void {
  reveal(
    group,
    done,
    [...group.children],
    (at) => 200 * at,
    () => true,
  );
}

export function playGroupTweenForScaleWill2(group: Group, done?: Done, _extra?: unknown): void {
  reveal(
    group,
    done,
    group.children.filter(isCell),
    (at) => 200 * at,
    () => false,
  );
}

/** Each rare draw holds the following ones up, so that it is seen. */
export function playGroupTweenForScaleWill(group: Group, done?: Done, _extra?: unknown): void {
  const cells = group.children.filter(isCell);
  const special = (at: number): boolean => [cells[at]?.is_draw_limit, cells[at]?.vo?.is_draw_limit].includes(1);
  const before = (at: number): number => cells.filter((_, index) => index < at && special(index)).length;
  reveal(group, done, cells, (at) => 200 * at + 1000 * before(at), special);
}
