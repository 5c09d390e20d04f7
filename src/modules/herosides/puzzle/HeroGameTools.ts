import { effects } from '#core/effects';
import { App } from '#core/App';
import { UIEffect } from '#core/UIEffect';
import type { Group } from '#engine/Group';
import { MovieClip } from '#engine/MovieClip';
import type { Node, Point } from '#engine/Node';
import { Body, type BodyOptions, World } from '#engine/physics';
import { Picture } from '#engine/Picture';

// This file brings the physics along. It is loaded only for those who play; all others import its types.

/** Pixels in a metre. */
const factor = 50;
const SHEET = 'herogame_atlas_json.herogame_';
const ROD_HEIGHT = 14;
const FPS = 15;

/** What the rules of the levels tell apart. */
export type Tag = '' | 'gold1' | 'water1' | 'fire1' | 'fire2' | 'stone1' | 'role' | 'monster' | 'pull';

/** A body with the pictures that follow it; the second one of a fire ball is its flame. */
export class PuzzleBody extends Body {
  readonly displays: Node[] = [];

  constructor(
    options: BodyOptions,
    public tag: Tag = '',
  ) {
    super(options);
  }
}

interface Ball {
  radius: number;
  mass: number;
  picture: string;
  size: number;
  /** The lowest row first: at which column it begins, and how many balls it has. */
  rows: readonly (readonly [first: number, count: number])[];
}
const heap = [[0, 6], [0, 6], [0, 6], [2, 2]] as const; // prettier-ignore
const gold = { radius: 9, mass: 2, picture: 'gold1', size: 22, rows: heap };
const water = { radius: 8, mass: 2, picture: 'water', size: 24, rows: heap };
const fire = { radius: 9, mass: 5, picture: 'fire', size: 26, rows: heap };
const pools = {
  gold,
  water,
  heavyWater: { ...water, mass: 3, rows: [[0, 5], [0, 5], [0, 5]] }, // prettier-ignore
  lessWater: { ...water, rows: [[0, 6], [0, 6], [2, 2]] }, // prettier-ignore
  fire,
  lessFire: { ...fire, rows: [[0, 6], [1, 4]] }, // prettier-ignore
} satisfies Record<string, Ball>;
export type Pool = keyof typeof pools;
/** Some gold is pink. */
const pink = new Set(['1:3', '1:5', '2:2']);
const [CORNER, PITCH] = [14, 22];

/** Whose clips they are, and how large they are shown, as they are drawn for battles. */
const figures = { role: { art: 'x001', size: [0.62, 0.62] }, monster: { art: 'm1006', size: [0.6, 0.8] } } as const;

/** Makes the bodies of a level from the parts of its layout, each with its picture. */
export class HeroGameTools {
  readonly world = new World();
  private readonly effects: UIEffect[] = [];

  /** `scene` lies over the play group and holds the pictures; the world's ground line is the stage's lower edge. */
  constructor(
    private readonly scene: Group,
    private readonly stageMaxH: number,
  ) {}

  // Places: the world's y goes up, and 50 pixels are a metre

  toWorld({ x, y }: Point): Point {
    return { x: x / factor, y: (this.stageMaxH - y) / factor };
  }
  toStage({ x, y }: Point): Point {
    return { x: x * factor, y: this.stageMaxH - y * factor };
  }
  /** By its middle where the layout gives one, else by its corner. */
  private middleOf({ x, y, width, height, originX, originY }: Node): Point {
    const left = originX ? x : x + width / 2;
    const top = originY ? y : y + height / 2;
    return this.toWorld({ x: left + this.scene.x, y: top + this.scene.y });
  }

  private add(body: PuzzleBody, ...displays: Node[]): PuzzleBody {
    body.displays.push(...displays);
    this.world.add(body);
    return body;
  }
  private picture(name: string, width: number, height: number): Picture {
    const picture = Object.assign(new Picture(), { source: SHEET + name, width, height, takesTouch: false });
    return this.scene.addChild(Object.assign(picture, { originX: width / 2, originY: height / 2 }));
  }

  /** Puts the pictures where the bodies are. Pins keep the turn that they were drawn with. */
  draw(body: PuzzleBody, isFirst = false): void {
    const { x, y } = this.toStage(body);
    const turn = (-body.angle * 180) / Math.PI;
    for (const one of body.displays) {
      one.x = x - this.scene.x;
      one.y = y - this.scene.y;
      if (isFirst || body.tag !== 'pull') one.rotation = turn;
    }
  }

  // What stands still

  /** A wall, ledge or platform. Without a picture nobody sees it. */
  box(part: Node, picture: string, responds = true): PuzzleBody {
    const { width, height } = part;
    const body = new PuzzleBody({
      type: 'static',
      shape: { box: [width / factor, height / factor] },
      ...this.middleOf(part),
      angle: (-part.rotation * Math.PI) / 180,
      responds,
    });
    return this.add(body, ...(picture ? [this.picture(picture, width, height)] : []));
  }

  /** Everything below its upper edge is solid. */
  ground(part: Node): PuzzleBody {
    const { y } = this.toWorld({ x: 0, y: part.y + this.scene.y });
    const picture = this.picture('plane', part.width, part.height);
    picture.originY = 0;
    return this.add(
      new PuzzleBody({ type: 'static', shape: 'floor', x: (part.x + part.width / 2) / factor, y }),
      picture,
    );
  }

  // Pins

  private pull(part: Node, height: number, responds: boolean, ...displays: Node[]): PuzzleBody {
    const body = new PuzzleBody(
      {
        type: 'kinematic',
        shape: { box: [part.width / factor, height / factor] },
        ...this.middleOf(part),
        angle: (-part.rotation * Math.PI) / 180,
        responds,
      },
      'pull',
    );
    return this.add(body, ...displays);
  }
  /** Holds a rod where it comes out of the wall. */
  clamp(part: Node): PuzzleBody {
    return this.pull(part, part.height, false, this.picture('kakou', part.width, part.height));
  }
  /** The balls lie on it. The layout's own part becomes its picture. */
  rod(part: Node): PuzzleBody {
    const body = this.pull(part, ROD_HEIGHT, true, part);
    this.scene.addChild(Object.assign(part, { takesTouch: false }));
    return body;
  }
  /** Where a finger finds it. */
  grip(part: Node): PuzzleBody {
    return this.pull(part, part.height, false);
  }

  // Balls

  pool(part: Node, kind: Pool, tag: Tag): PuzzleBody[] {
    const { radius, mass, picture, size, rows } = pools[kind] as Ball;
    const corner = { x: part.x + this.scene.x + CORNER, y: part.y + this.scene.y + CORNER };
    return rows.flatMap(([first, count], row) =>
      Array.from({ length: count }, (_, at) => {
        const column = first + at;
        const x = corner.x + PITCH * column + App.MathUtils.random(1, 4);
        // It lies behind its ball.
        const flame = picture === 'fire' ? [this.effect('puzzle_flame', -1)] : [];
        const name = kind === 'gold' && pink.has(`${row}:${column}`) ? 'gold2' : picture;
        return this.add(
          new PuzzleBody(
            {
              type: 'dynamic',
              shape: { circle: radius / factor },
              ...this.toWorld({ x, y: corner.y - PITCH * row }),
              mass,
            },
            tag,
          ),
          this.picture(name, size, size),
          ...flame,
        );
      }),
    );
  }
  /** A glitter over a pool of gold. */
  sparkle({ x, y }: Node, dx = 90, dy = 10): UIEffect {
    return this.effect(effects.goldTwinkle, -1, { x: x + dx, y: y + dy });
  }
  /** Ends with the level at the latest. Places are those of the scene. */
  effect(name: string, times: number, place: Partial<Point> = {}, keep = false): UIEffect {
    const effect = new UIEffect(name, times, null, null, keep);
    this.effects.push(effect);
    return this.scene.addChild(Object.assign(effect, place));
  }

  // Those who stand in it

  /** The hero looks to the right when drawn, so `facing` turns him. */
  figure(part: Node, tag: keyof typeof figures, mass: number, facing: 1 | -1): { body: PuzzleBody; clip: MovieClip } {
    const { width, height } = part;
    const { art, size } = figures[tag];
    const [wide, tall] = size;
    const clip = new MovieClip();
    clip.movieClipData = App.ResourceUtils.getMCDataByHeroNo(art);
    // Its origin is between the feet, on the lower edge of the box.
    Object.assign(clip, { scaleX: facing * wide, scaleY: tall, originY: -height / 2 / tall, takesTouch: false });
    clip.frameRate = FPS;
    clip.playFrom('stand', -1);
    const body = new PuzzleBody(
      {
        type: 'dynamic',
        shape: { box: [width / factor, height / factor] },
        ...this.middleOf(part),
        mass,
        fixedRotation: true,
        sleeps: false,
      },
      tag,
    );
    return { body: this.add(body, this.scene.addChild(clip)), clip };
  }

  // What becomes of them

  keepApart(one: PuzzleBody, others: readonly PuzzleBody[]): void {
    for (const other of others) this.world.disableCollision(one, other);
  }

  /** Does nothing to what has gone already. */
  clearBody(body: PuzzleBody): void {
    this.world.remove(body);
    const [picture] = body.displays;
    picture?.parent?.removeChild(picture);
  }

  /** Balls turn to stone, most of them with a puff of steam. */
  petrify(balls: readonly PuzzleBody[], size: number, steamless = 0): void {
    for (const ball of balls) {
      ball.tag = 'stone1';
      const [picture, flame] = ball.displays as [Picture, UIEffect?];
      Object.assign(picture, {
        source: `${SHEET}stone`,
        width: size,
        height: size,
        originX: size / 2,
        originY: size / 2,
      });
      if (Math.random() >= steamless) this.effect('puzzle_steam', 1, { x: picture.x, y: picture.y + 6 });
      flame?.dispose();
      ball.displays.length = 1;
    }
  }

  dispose(): void {
    this.world.removeAllListeners();
    this.world.clear();
    for (const effect of this.effects) effect.dispose();
  }
}
