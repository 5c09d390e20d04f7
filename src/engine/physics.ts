/*
 * Puts planck's rigid bodies behind two classes of the game's own. A Body carries its options and
 * place and can exist outside a world; entering one builds a planck body from them, and leaving
 * copies the place back. While it is inside, planck's body holds the true position and the getters
 * read from there. World advances by one fixed tick a call, however much time has passed, and
 * turns planck's contacts into "beginContact" events. Listeners run in the middle of a step, when
 * planck refuses to destroy bodies, so removals made there wait until it ends.
 */
import { Box, Circle, Edge, type Fixture, Body as PlanckBody, Vec2, World as PlanckWorld } from 'planck';
import { Dispatcher } from './events';

/** One step, whatever time a frame took. */
const tick = 1 / 60;

export interface BodyOptions {
  type: 'static' | 'kinematic' | 'dynamic';
  shape: { circle: number } | { box: [width: number, height: number] } | 'floor';
  x?: number;
  y?: number;
  /** In radians. */
  angle?: number;
  /**
   * Counts for dynamic bodies, and is 1 when left out.
   */
  mass?: number;
  fixedRotation?: boolean;
  /** Off: contacts are reported, but nothing is pushed away. */
  responds?: boolean;
  sleeps?: boolean;
  restitution?: number;
}

/** A thing in the world, in metres, y up. */
export class Body {
  data: unknown;
  responds: boolean;
  /** Set while it is in a world. */
  body: PlanckBody | null = null;
  /**
   * The velocity last set, not the present one: the simulation does not write back to it. It is
   * applied again when the body enters a world.
   */
  velocity = { x: 0, y: 0 };

  constructor(readonly options: BodyOptions) {
    this.responds = options.responds ?? true;
    this.place = { x: options.x ?? 0, y: options.y ?? 0, angle: options.angle ?? 0 };
  }
  /**
   * Where the body is while outside a world. Inside, it goes stale as the body moves, until leave
   * refreshes it.
   */
  private place: { x: number; y: number; angle: number };

  get isBall(): boolean {
    return typeof this.options.shape === 'object' && 'circle' in this.options.shape;
  }
  get x(): number {
    return this.body?.getPosition().x ?? this.place.x;
  }
  get y(): number {
    return this.body?.getPosition().y ?? this.place.y;
  }
  get angle(): number {
    return this.body?.getAngle() ?? this.place.angle;
  }
  get awake(): boolean {
    return this.body?.isAwake() ?? false;
  }
  /** What rested on it wakes up, or it would hang in the air. */
  moveTo(x: number, y: number, angle = this.angle): void {
    this.place = { x, y, angle };
    if (!this.body) return;
    for (let edge = this.body.getContactList(); edge; edge = edge.next ?? null) edge.other?.setAwake(true);
    this.body.setTransform(new Vec2(x, y), angle);
    this.body.setAwake(true);
  }
  setVelocity(x: number, y: number): void {
    this.velocity = { x, y };
    this.body?.setLinearVelocity(new Vec2(x, y));
  }

  /**
   * Called by World.add. It makes a new planck body, so anything changed on a former one is lost
   * unless it is kept in the fields here.
   */
  enter(world: PlanckWorld): void {
    const { type, shape, mass = 1, fixedRotation = false, restitution = 0.1, sleeps = true } = this.options;
    const { x, y, angle } = this.place;
    const body = world.createBody({ type, position: new Vec2(x, y), angle, fixedRotation, allowSleep: sleeps });
    const area =
      shape === 'floor'
        ? new Edge(new Vec2(-1000, 0), new Vec2(1000, 0))
        : 'circle' in shape
          ? new Circle(shape.circle)
          : new Box(shape.box[0] / 2, shape.box[1] / 2);
    // Planck works with density, so the mass is divided by the area. A ball of radius 0.2 covers
    // about 0.126, and mass 1 gives a density near 8. The floor is a line without area and takes
    // 1.
    const size = shape === 'floor' ? 1 : 'circle' in shape ? Math.PI * shape.circle ** 2 : shape.box[0] * shape.box[1];
    body.createFixture({ shape: area, density: type === 'dynamic' ? mass / size : 0, restitution, friction: 0.3 });
    body.setLinearVelocity(new Vec2(this.velocity.x, this.velocity.y));
    // The way back from planck's fixtures to this object, which the contact handlers of World rely
    // on.
    body.setUserData(this);
    this.body = body;
  }

  leave(): void {
    if (!this.body) return;
    // The getters must be read before `body` is cleared, or they would answer with the old place.
    this.place = { x: this.x, y: this.y, angle: this.angle };
    this.body = null;
  }
}

export interface Contact {
  /** The ball first, else the one that was added earlier. */
  a: Body;
  b: Body;
  points: { x: number; y: number }[];
}

/** Announces "beginContact" while it steps. Bodies taken out in between leave when the step is over. */
export class World extends Dispatcher {
  private readonly world: PlanckWorld;
  readonly bodies: Body[] = [];
  private stepping = false;
  /**
   * Already out of `bodies`, but still part of planck's simulation until the step is over.
   */
  private leaving: PlanckBody[] = [];

  constructor(gravity: { x: number; y: number } = { x: 0, y: -15 }) {
    super();
    this.world = new PlanckWorld(new Vec2(gravity.x, gravity.y));
    const bodyOf = (fixture: Fixture): Body => fixture.getBody().getUserData() as Body;
    // Planck enables a contact anew at each update, so it has to be switched off here again in
    // each step. Bodies that do not respond still have their contact told below; pairs kept apart
    // do not.
    this.world.on('pre-solve', (contact) => {
      const [one, two] = [bodyOf(contact.getFixtureA()), bodyOf(contact.getFixtureB())];
      if (!one.responds || !two.responds || this.areApart(one, two)) contact.setEnabled(false);
    });
    this.world.on('begin-contact', (contact) => {
      const pair = [bodyOf(contact.getFixtureA()), bodyOf(contact.getFixtureB())];
      // With a box and a ball the difference of isBall decides. For two balls or two others it is
      // 0, and the order of adding decides.
      pair.sort((a, b) => Number(b.isBall) - Number(a.isBall) || this.bodies.indexOf(a) - this.bodies.indexOf(b));
      const [a, b] = pair as [Body, Body];
      // A listener may have removed one of them earlier in this step, while planck goes on
      // reporting its contacts.
      if (!a.body || !b.body || this.areApart(a, b)) return;
      const points = (contact.getWorldManifold(null)?.points ?? []).map(({ x, y }) => ({ x, y }));
      this.dispatchEventWith('beginContact', false, { a, b, points } satisfies Contact);
    });
  }

  /**
   * Kept in both directions, so one lookup is enough. The pairs outlast a removal: bodies added
   * again are still apart.
   */
  private readonly pairs = new WeakMap<Body, Set<Body>>();
  private areApart(a: Body, b: Body): boolean {
    return this.pairs.get(a)?.has(b) ?? false;
  }

  /**
   * The order of adding matters: it settles who is `a` in a contact and which body hit finds
   * first.
   */
  add(body: Body): void {
    if (this.bodies.includes(body)) return;
    this.bodies.push(body);
    body.enter(this.world);
  }

  /** Taking one out twice does no harm. */
  remove(body: Body): void {
    const at = this.bodies.indexOf(body);
    if (at < 0) return;
    this.bodies.splice(at, 1);
    // Taken before leave clears it, since planck's body still has to be destroyed.
    const { body: inner } = body;
    body.leave();
    if (!inner) return;
    if (this.stepping) this.leaving.push(inner);
    else this.world.destroyBody(inner);
  }

  clear(): void {
    // Goes over a copy, because remove takes entries out of the list itself.
    for (const body of [...this.bodies]) this.remove(body);
  }

  /** These two never meet again, and no contact of theirs is told. */
  disableCollision(a: Body, b: Body): void {
    for (const [one, two] of [
      [a, b],
      [b, a],
    ] as const) {
      const others = this.pairs.get(one);
      if (others) others.add(two);
      else this.pairs.set(one, new Set([two]));
    }
  }

  step(): void {
    this.stepping = true;
    this.world.step(tick);
    this.stepping = false;
    for (const body of this.leaving) this.world.destroyBody(body);
    this.leaving = [];
  }

  /** The first of these bodies at a point, or within the distance of it. */
  hit(x: number, y: number, bodies: readonly Body[] = this.bodies, distance = 0.1): Body | null {
    return (
      bodies.find((one) => {
        // In the body's own axes, so that turned boxes are measured correctly. A body outside a
        // world has no such point and is not hit.
        const local = one.body?.getLocalPoint(new Vec2(x, y));
        const { shape } = one.options;
        if (!local) return false;
        // All that lies below the floor counts as well, at any x.
        if (shape === 'floor') return local.y <= distance;
        if ('circle' in shape) return Math.hypot(local.x, local.y) <= shape.circle + distance;
        // A box of 1 by 0.2 with distance 0.1 is hit up to 0.6 sideways and 0.2 up or down from
        // its centre.
        return Math.abs(local.x) <= shape.box[0] / 2 + distance && Math.abs(local.y) <= shape.box[1] / 2 + distance;
      }) ?? null
    );
  }
}
