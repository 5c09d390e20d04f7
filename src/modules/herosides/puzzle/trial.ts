import { Body, World } from '#engine/physics';
import type { Node } from '#engine/Node';

// Lets the balls of a level roll, for previews and to see whether it can be won.

const unit = 50;
export type Kind = 'gold' | 'water' | 'fire' | 'stone';
export interface Ball {
  kind: Kind;
  pool: string;
  body: Body;
}
interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
  originX?: number;
  originY?: number;
  rotation?: number;
}
export type Level = Record<string, Place | Node>;

const body = (part: Place, type: 'static' | 'kinematic', height = part.height): Body =>
  new Body({
    type,
    shape: { box: [part.width / unit, height / unit] },
    x: (part.x + (part.originX ? 0 : part.width / 2)) / unit,
    y: -(part.y + (part.originY ? 0 : part.height / 2)) / unit,
    angle: (-(part.rotation ?? 0) * Math.PI) / 180,
  });

/** The bodies of a level, in the play group's own units. */
export class Trial {
  readonly world = new World();
  readonly balls: Ball[] = [];
  readonly pins = new Map<number, Body>();
  readonly hero: Body;
  met: [string, string][] = [];

  constructor(
    level: Level,
    solid: readonly string[],
    pools: Record<string, Kind>,
    counts: Record<string, number> = {},
  ) {
    const part = (name: string): Place => level[name] as Place;
    this.world.add(new Body({ type: 'static', shape: 'floor', y: -part('groundPanelImg').y / unit }));
    for (const name of ['wallLeftImg', 'wallRightImg', ...solid]) this.world.add(body(part(name), 'static'));
    for (const [name, kind] of Object.entries(pools)) this.fill(name, part(name), kind, counts[name] ?? 20);
    for (let pin = 1; level[`pull${pin}a`]; pin += 1) {
      const rod = body(part(`pull${pin}a`), 'kinematic', 14);
      this.pins.set(pin, rod);
      this.world.add(rod);
    }
    const role = part('role');
    this.hero = body(role, 'static');
    this.world.add(this.hero);
    this.world.addEventListener('beginContact', (event) => {
      const { a, b } = event.data as { a: Body; b: Body };
      this.meet(a, b);
    });
  }
  private readonly leaving = new Set<Body>();
  /** The fire that water has met first, and when it is stone. */
  private cooling: { pool: string; steps: number } | null = null;
  private areFiresOne = false;

  private meet(a: Body, b: Body): void {
    const [one, two] = [a, b].map((body) => this.balls.find((ball) => ball.body === body));
    const names = [one?.kind, two?.kind ?? (b === this.hero ? 'role' : undefined)] as const;
    if (!one || !names[1]) return;
    if (names[0] !== names[1]) this.met.push([one.kind, names[1]]);
    if (!two) return;
    if (one.kind === 'fire' && two.kind === 'fire' && one.pool !== two.pool) this.areFiresOne = true;
    const fire = [one, two].find((ball) => ball.kind === 'fire');
    const other = fire === one ? two : one;
    if (!fire || (other.kind !== 'water' && other.kind !== 'gold')) return;
    this.take(other);
    if (other.kind === 'water') this.cooling ??= { pool: fire.pool, steps: 30 };
  }

  private take(ball: Ball): void {
    this.world.remove(ball.body);
    this.balls.splice(this.balls.indexOf(ball), 1);
  }

  /** Rows of six, and what is left over in the middle above them. */
  private fill(name: string, pool: Place, kind: Kind, count: number): void {
    for (let at = 0; at < count; at += 1) {
      const row = Math.floor(at / 6);
      const left = Math.min(6, count - row * 6);
      const column = (at % 6) + Math.floor((6 - left) / 2);
      const x = (pool.x + 14 + 22 * column + 1 + ((at * 7) % 4)) / unit;
      const y = -(pool.y + 14 - 22 * row) / unit;
      const one = new Body({ type: 'dynamic', shape: { circle: (kind === 'water' ? 8 : 9) / unit }, x, y, mass: 2 });
      this.balls.push({ kind, pool: name, body: one });
      this.world.add(one);
    }
  }

  /** It slides out along itself, its ring first. */
  pull(pin: number): void {
    const rod = this.pins.get(pin);
    if (rod) this.leaving.add(rod);
  }

  run(steps: number): this {
    for (let step = 0; step < steps; step += 1) {
      this.world.step();
      if (step % 2) {
        for (const rod of this.leaving) {
          rod.moveTo(rod.x - Math.cos(rod.angle) / 2, rod.y - Math.sin(rod.angle) / 2);
          if (Math.abs(rod.x) > 30) this.leaving.delete(rod);
        }
      }
      if (this.cooling && (this.cooling.steps -= 1) === 0) this.harden(this.cooling.pool);
    }
    return this;
  }

  private harden(pool: string): void {
    for (const ball of this.balls.filter(({ kind }) => kind === 'water')) this.take(ball);
    for (const ball of this.balls)
      if (ball.kind === 'fire' && (ball.pool === pool || this.areFiresOne)) ball.kind = 'stone';
  }
}
