import type { Mood, Mouth } from './eyes';
import { type Point, short } from './shapes';

/** Where a foot stands, and how far it is turned. */
export type Foot = readonly [x: number, y: number, turn: number];

/**
 * How a figure stands at one moment. Its origin lies between its feet, y grows downwards, it looks to the right;
 * angles are degrees. Each body uses the values it has parts for.
 */
export interface Pose {
  /** The whole figure. */
  x: number;
  y: number;
  turn: number;
  wide: number;
  tall: number;
  /** Body and head. */
  hipX: number;
  hipY: number;
  lean: number;
  head: number;
  eyes: Mood;
  mouth: Mouth;
  jaw: number;
  wing: number;
  /** Hands as seen from the hip; what they hold points forward at 0 and up at -90. */
  near: Point;
  far: Point;
  nearTurn: number;
  farTurn: number;
  /** Of a bow: how far it is drawn, and whether an arrow lies on it. */
  pull: number;
  nocked: number;
  nearFoot: Foot;
  farFoot: Foot;
  /** The feet of creatures: near front, far front, near back, far back. */
  foot1: Foot;
  foot2: Foot;
  foot3: Foot;
  foot4: Foot;
}

export const standing: Pose = {
  x: 0,
  y: 0,
  turn: 0,
  wide: 1,
  tall: 1,
  hipX: 0,
  hipY: 0,
  lean: 0,
  head: 0,
  eyes: 'open',
  mouth: 'smile',
  jaw: 0,
  wing: 0,
  near: [-30, -12],
  far: [37, -17],
  nearTurn: -124,
  farTurn: -80,
  pull: 0,
  nocked: 0,
  nearFoot: [-11, 0, 0],
  farFoot: [12, 0, 0],
  foot1: [12, 0, 0],
  foot2: [26, 0, 0],
  foot3: [-40, 0, 0],
  foot4: [-26, 0, 0],
};

/** The whole figure put into its pose. */
export const posed = ({ x, y, turn, wide, tall }: Pose, inner: string): string =>
  `<g transform="translate(${short(x)} ${short(y)}) rotate(${short(turn)}) scale(${wide} ${tall})">${inner}</g>`;

/** The part of the body that leans around the hip. */
export const leaning = ({ hipX, hipY, lean }: Pose, hip: number, inner: string): string =>
  `<g transform="translate(${short(hipX)} ${short(hipY - hip)}) rotate(${short(lean)}) translate(0 ${hip})">${inner}</g>`;
