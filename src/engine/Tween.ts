import { attempt, reportFailure } from './events';
import { ticker } from './clock';
import { type EaseFunction, Ease } from './ease';

type Values = Record<string, number>;

type Step =
  | { kind: 'to'; to: Values; ms: number; ease: EaseFunction; from: Values | null }
  | { kind: 'wait'; ms: number }
  | { kind: 'call'; fn: (...args: never[]) => void; owner: unknown; args: unknown[] }
  | { kind: 'set'; values: Record<string, unknown> };

const running = new Set<Tween>();
const byTarget = new Map<object, Set<Tween>>();

ticker.addStepper((ms) => {
  // A copy: what is started now begins with the next frame.
  for (const tween of [...running]) {
    if (!running.has(tween)) continue;
    try {
      tween.advance(ms);
    } catch (error) {
      // It would fail at every frame.
      tween.remove();
      reportFailure(error);
    }
  }
});

/** A chain of changes on one target. Several may run side by side on the same one. */
export class Tween {
  private steps: Step[] = [];
  private at = 0;
  private spent = 0;
  private over = false;

  private constructor(
    private readonly target: Record<string, unknown>,
    private readonly options: { loop?: boolean; onStep?: () => void; owner?: unknown },
  ) {}

  static of(target: object, options: { loop?: boolean; onStep?: () => void; owner?: unknown } = {}): Tween {
    const tween = new Tween(target as Record<string, unknown>, options);
    const others = byTarget.get(target);
    if (others) others.add(tween);
    else byTarget.set(target, new Set([tween]));
    running.add(tween);
    return tween;
  }

  /** Ends all tweens of a target where they are; nothing that they were still to call is called. */
  static removeAll(target: object | null | undefined): void {
    if (target) for (const tween of [...(byTarget.get(target) ?? [])]) tween.remove();
  }

  static has(target: object): boolean {
    return byTarget.has(target);
  }

  static get count(): number {
    return running.size;
  }

  to(values: Values, ms = 0, ease: EaseFunction = Ease.linear): this {
    this.steps.push({ kind: 'to', to: values, ms, ease, from: null });
    return this;
  }

  wait(ms: number): this {
    this.steps.push({ kind: 'wait', ms });
    return this;
  }

  call<A extends unknown[]>(fn: (...args: A) => void, owner?: unknown, args?: A): this {
    this.steps.push({ kind: 'call', fn: fn as never, owner, args: args ?? [] });
    return this;
  }

  set(values: Record<string, unknown>): this {
    this.steps.push({ kind: 'set', values });
    return this;
  }

  pause(): this {
    running.delete(this);
    return this;
  }

  play(): this {
    if (!this.over) running.add(this);
    return this;
  }

  remove(): void {
    this.over = true;
    running.delete(this);
    const others = byTarget.get(this.target);
    others?.delete(this);
    if (!others?.size) byTarget.delete(this.target);
  }

  /** Lets time pass; what a step leaves over goes to the next one. */
  advance(ms: number): void {
    let left = ms;
    let idle = 0;
    while (!this.over) {
      const step = this.steps[this.at];
      if (!step) {
        if (!this.options.loop || !this.steps.length || idle > this.steps.length) {
          this.remove();
          break;
        }
        this.at = 0;
        continue;
      }
      if (step.kind === 'to' || step.kind === 'wait') {
        const rest = step.ms - this.spent;
        const used = Math.min(left, Math.max(0, rest));
        this.spent += used;
        left -= used;
        const done = this.spent >= step.ms;
        if (step.kind === 'to') this.change(step, done);
        if (this.over || !done) break;
        if (step.kind === 'to') step.from = null;
        idle = step.ms > 0 ? 0 : idle + 1;
      } else {
        idle += 1;
        if (step.kind === 'set') Object.assign(this.target, step.values);
      }
      this.at += 1;
      this.spent = 0;
      if (step.kind === 'call') attempt(() => step.fn.apply(step.owner, step.args as never[]));
      if (!running.has(this)) return; // paused or removed by what was called
      const next = this.steps[this.at]?.kind;
      if (left <= 0 && (next === 'to' || next === 'wait')) break;
    }
    this.options.onStep?.call(this.options.owner);
  }

  private change(step: Step & { kind: 'to' }, done: boolean): void {
    const { target } = this;
    // The start counts from when the step begins, not from when the chain was written.
    const from = (step.from ??= Object.fromEntries(Object.keys(step.to).map((key) => [key, Number(target[key]) || 0])));
    const part = done ? 1 : step.ease(this.spent / step.ms);
    for (const [key, to] of Object.entries(step.to)) {
      const start = from[key] ?? 0;
      target[key] = done ? to : start + (to - start) * part;
    }
  }
}
