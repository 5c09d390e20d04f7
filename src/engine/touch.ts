import { clock } from './clock';
import { Event } from './events';
import type { Box, Node } from './Node';

export class TouchEvent extends Event {
  static readonly BEGIN = 'touchBegin';
  static readonly MOVE = 'touchMove';
  static readonly END = 'touchEnd';
  static readonly RELEASE_OUTSIDE = 'touchReleaseOutside';
  static readonly CANCEL = 'touchCancel';
  static readonly TAP = 'touchTap';
  /** The innermost part that does something when it is tapped there. */
  answerer: Node | null = null;

  constructor(
    type: string,
    readonly touchId: number,
    readonly stageX: number,
    readonly stageY: number,
  ) {
    super(type, true);
  }
}

/** Quick taps on one place come at most so far apart, in milliseconds and in units of the stage. */
const [QUICK, NEAR] = [300, 40];
/** Nobody taps sooner what has just come into view, in milliseconds. */
const SEEN = 250;

interface Press {
  target: Node;
  /** The scroller, say, that has taken the drag over. */
  taker: unknown;
  x: number;
  y: number;
  since: number;
}

/** The innermost part that does something when it is tapped there. */
function answererOf(target: Node): Node | null {
  let at: Node | null = target;
  while (at && !at.answersTaps) at = at.parent;
  return at;
}

/** It belongs to the button: it leaves some of it free, and nobody listens to it nor to the group that it is part of. */
function liesOn(node: Node, button: Node): boolean {
  const size = (one: Node): [number, number] => {
    const [from, to] = [one.localToStage(), one.localToStage(one.width, one.height)];
    return [to.x - from.x, to.y - from.y];
  };
  const [[width, height], [most, highest]] = [size(node), size(button)];
  if (width >= most && height >= highest) return false;
  for (let at = node.parent; at && !at.contains(button); at = at.parent) if (at.hearsTouches) return false;
  return true;
}

/**
 * Finds what a finger touches and tells it. A tap is a press and a release on the same innermost object that nobody has
 * taken over in between. What lies under no object belongs to the stage.
 */
export class Touches {
  most = 1;
  private readonly pressed = new Map<number, Press>();
  /** Where the last tap was, the number of what it meant, and until when quick ones there mean the same. */
  private last = { x: 0, y: 0, meant: undefined as number | undefined, until: -Infinity };

  constructor(private readonly stage: Box) {}

  private send(type: string, target: Node, id: number, x: number, y: number): void {
    const event = new TouchEvent(type, id, x, y);
    if (type === TouchEvent.TAP) {
      for (let at: Node | null = target; at; at = at.parent) if (at.muted) return;
      event.answerer = answererOf(target);
    }
    target.dispatchEvent(event);
  }

  /** What a finger touches there. */
  find(x: number, y: number): Node {
    this.stage.stage?.layoutAll();
    const top = this.stage.hit(x, y) ?? this.stage;
    if (top.isButton || top.hearsTouches) return top;
    const above: Node[] = [];
    let under: Node = top;
    while (under !== this.stage && !under.isButton && !under.hearsTouches) {
      above.push(under);
      under.takesTouch = false;
      under = this.stage.hit(x, y) ?? this.stage;
    }
    for (const one of above) one.takesTouch = true;
    return under.isButton && above.every((one) => liesOn(one, under)) ? under : top;
  }

  get count(): number {
    return this.pressed.size;
  }

  /** A window has come or gone. */
  changed(): void {
    this.last.until = Math.max(this.last.until, clock.now() + SEEN);
  }
  /** The second of two quick taps belongs to what was tapped first, and not to what has taken its place. */
  private isLate(x: number, y: number, time: number): boolean {
    const { last } = this;
    if (time >= last.until || Math.hypot(x - last.x, y - last.y) >= NEAR) return false;
    return answererOf(this.find(last.x, last.y))?.view.uid !== last.meant;
  }

  /** A player's finger comes down. Scripts know what they touch, and `begin` at once. */
  press(id: number, x: number, y: number, time = clock.now()): void {
    if (!this.isLate(x, y, time)) this.begin(id, x, y, time);
  }

  begin(id: number, x: number, y: number, since = clock.now()): void {
    if (this.pressed.size >= this.most || this.pressed.has(id)) return;
    const target = this.find(x, y);
    this.pressed.set(id, { target, taker: null, x, y, since });
    this.send(TouchEvent.BEGIN, target, id, x, y);
  }

  move(id: number, x: number, y: number): void {
    const press = this.pressed.get(id);
    if (!press) return;
    press.x = x;
    press.y = y;
    this.send(TouchEvent.MOVE, this.find(x, y), id, x, y);
  }

  end(id: number, x: number, y: number): void {
    const press = this.pressed.get(id);
    if (!press) return;
    this.pressed.delete(id);
    const over = this.find(x, y);
    this.send(TouchEvent.END, over, id, x, y);
    if (press.taker) return;
    if (press.target === over) this.last = { x, y, meant: answererOf(over)?.view.uid, until: press.since + QUICK };
    this.send(press.target === over ? TouchEvent.TAP : TouchEvent.RELEASE_OUTSIDE, press.target, id, x, y);
  }

  /** The system has taken the finger away. */
  abort(id: number): void {
    const press = this.pressed.get(id);
    if (!press) return;
    this.pressed.delete(id);
    if (!press.taker) this.send(TouchEvent.CANCEL, press.target, id, press.x, press.y);
    this.send(TouchEvent.END, this.stage, id, press.x, press.y);
  }

  /**
   * A scroller takes a drag over: the pressed object hears that it was cancelled and gets no tap; the end of the touch
   * is still told. False when another one was quicker.
   */
  take(id: number, taker: unknown): boolean {
    const press = this.pressed.get(id);
    if (!press) return false;
    if (press.taker) return press.taker === taker;
    press.taker = taker;
    this.send(TouchEvent.CANCEL, press.target, id, press.x, press.y);
    return true;
  }

  /** Lets go of all fingers, as when the game is paused. */
  abortAll(): void {
    for (const id of [...this.pressed.keys()]) this.abort(id);
  }
}
