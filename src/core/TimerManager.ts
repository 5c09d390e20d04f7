import { clock, ticker } from '#engine/clock';
import { attempt } from '#engine/events';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';
import { ObjectPool } from './ObjectPool';
import './TimerHandler';
import type { TimerHandler, TimerMethod } from './TimerHandler';

/** All countdowns and periodic work. A timer is known by its function and owner, and works on every second tick. */
export class TimerManager extends BaseClass {
  private timestep = 0;
  private readonly _handlers: TimerHandler[] = [];
  /** Removed during a pass. They stay in the list until it ends, so that no other timer loses its turn. */
  private readonly _delHandlers: TimerHandler[] = [];
  private inPass = false;
  private _currTime = clock.now();
  private _currFrame = 0;
  private _count = 0;
  private _timeScale = 1;

  constructor() {
    super();
    this.restart();
  }

  /** Runs `count` times, or until removed when `count` is 0. `fn` is handed the milliseconds since its last run. */
  doTimer(
    delay: number,
    count: number,
    fn: TimerMethod,
    owner?: unknown,
    onDone?: (() => unknown) | null,
    onDoneOwner?: unknown,
  ): void {
    this.create(false, delay, count, fn, owner, onDone, onDoneOwner);
  }

  /** The same, with the delay in passes: 30 a second. */
  doFrame(
    delay: number,
    count: number,
    fn: TimerMethod,
    owner?: unknown,
    onDone?: (() => unknown) | null,
    onDoneOwner?: unknown,
  ): void {
    this.create(true, delay, count, fn, owner, onDone, onDoneOwner);
  }

  remove(fn: TimerMethod, owner?: unknown): void {
    const one = this.find(fn, owner);
    if (one) this.drop(one);
  }

  removeAll(owner: unknown): void {
    const all = this._handlers.filter((one) => !one.gone && one.methodObj === owner);
    for (const one of all) this.drop(one);
  }

  isExists(fn: TimerMethod, owner?: unknown): boolean {
    return this.find(fn, owner) !== undefined;
  }

  get count(): number {
    return this._count;
  }

  setTimeScale(scale: number): void {
    this._timeScale = scale;
  }

  /** While the app is in the background. */
  stop(): void {
    ticker.remove(this.tick, this);
  }

  restart(): void {
    // What begins before the first pass must not count the pause.
    this._currTime = clock.now();
    ticker.add(this.tick, this);
  }

  private create(
    userFrame: boolean,
    delay: number,
    count: number,
    fn: TimerMethod | null | undefined,
    owner: unknown,
    onDone: (() => unknown) | null = null,
    onDoneOwner: unknown = null,
  ): void {
    if (!fn || !(delay >= 0) || !(count >= 0)) return;
    this.remove(fn, owner);
    const one = ObjectPool.pop<TimerHandler>('TimerHandler');
    one.userFrame = userFrame;
    one.delay = delay;
    one.repeat = count === 0;
    one.repeatCount = count;
    one.method = fn;
    one.methodObj = owner;
    one.complateMethod = onDone;
    one.complateMethodObj = onDoneOwner;
    one.exeTime = delay + (userFrame ? this._currFrame : this._currTime);
    one.dealTime = this._currTime;
    one.gone = false;
    this._handlers.push(one);
    this._count += 1;
  }

  private find(fn: TimerMethod, owner: unknown): TimerHandler | undefined {
    return this._handlers.find((one) => one.method === fn && one.methodObj === owner && !one.gone);
  }

  private drop(one: TimerHandler): void {
    one.gone = true;
    this._count -= 1;
    this._delHandlers.push(one);
    if (!this.inPass) this.sweep();
  }

  private sweep(): void {
    if (!this._delHandlers.length) return;
    let kept = 0;
    for (const one of this._handlers) if (!one.gone) this._handlers[kept++] = one;
    this._handlers.length = kept;
    for (const one of this._delHandlers) {
      one.clear();
      ObjectPool.push(one);
    }
    this._delHandlers.length = 0;
  }

  private tick(): boolean {
    this.timestep += 1;
    if (this.timestep % 2 === 0) return false;
    this._currFrame += 1;
    this._currTime = clock.now();
    this.inPass = true;
    // Those that callbacks create wait for the next pass.
    const last = this._handlers.length;
    for (let at = 0; at < last; at++) {
      const one = this._handlers[at] as TimerHandler;
      if (!one.gone && (one.userFrame ? this._currFrame : this._currTime) >= one.exeTime) this.run(one);
    }
    this.inPass = false;
    this.sweep();
    return false;
  }

  private run(one: TimerHandler): void {
    const elapsed = (this._currTime - one.dealTime) * this._timeScale;
    one.dealTime = this._currTime;
    // Runs missed during a pause or a slow frame are not made up.
    one.exeTime = one.userFrame ? one.exeTime + one.delay : this._currTime + one.delay;
    attempt(() => one.method?.call(one.methodObj, elapsed));
    if (one.gone || one.repeat) return;
    one.repeatCount -= 1;
    if (one.repeatCount > 0) return;
    this.drop(one);
    attempt(() => one.complateMethod?.call(one.complateMethodObj));
  }
}
defineClass('TimerManager', TimerManager);
