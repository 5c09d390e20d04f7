import type { Made } from '#content/job';
import type { ClipFile } from '#engine/formats';
import { type Piece, piecesOf, times } from '#content/art/figures/drawing/pieces';
import { finish } from '#content/art/lib/paint';
import { pack } from '#content/art/lib/pack';
import { type Cut, draw, sameAs, toPng, trim } from '#content/art/lib/picture';

export interface Plan {
  frames: number;
  /**
   * Draws one frame; `part` runs from 0 to just below 1. It may consist of groups marked as `data-piece`: what lies in
   * them is kept as one picture, however often it comes, and however it is moved, turned and pulled.
   */
  draw: (part: number, frame: number) => string;
  /** What the drawing may cover around its origin: x, y, width, height. */
  box: readonly [number, number, number, number];
  fps?: number;
  /** Pixels a drawn unit. */
  sharp?: number;
  /** The scale at which the client plays it: it is drawn as large as it shows. */
  shownAt?: number;
  labels?: { name: string; first: number; last: number }[];
  events?: [frame: number, name: string][];
  /** Further names under which the clip is found. */
  also?: readonly string[];
}

type Pose = NonNullable<ClipFile['poses']>[number];

/** Several plans that share a sheet belong to one name. */
export async function makeClip(name: string, plan: Plan): Promise<Made> {
  const { frames, box, fps = 20, sharp = 1, shownAt = 1, labels, events, also = [] } = plan;
  const cuts: Cut[] = [];
  const known = new Map<string, number>();
  /** Nothing has no picture, and equal ones are kept once. */
  const keep = (svg: string): number => {
    const cut = trim(draw(finish(svg), box, sharp));
    if (cut.width <= 1 && cut.height <= 1) return -1;
    const same = `${sameAs(cut)},${cut.x},${cut.y}`;
    const index = known.get(same) ?? cuts.push(cut) - 1;
    known.set(same, index);
    return index;
  };
  const drawn = new Map<string, number>();
  const place = ({ svg, matrix }: Piece): Pose[number] => {
    const index = drawn.get(svg) ?? keep(svg);
    drawn.set(svg, index);
    const { x, y } = cuts[index]!;
    const put = times(matrix, [1 / sharp, 0, 0, 1 / sharp, box[0] + x / sharp, box[1] + y / sharp]);
    return [index, ...put.map((value, at) => Number(value.toFixed(at < 4 ? 3 : 1)))] as Pose[number];
  };
  const poses: Pose[] = [];
  const used = Array.from({ length: frames }, (_, frame) => {
    const svg = plan.draw(frame / frames, frame);
    const pieces = piecesOf(svg);
    return pieces.length ? poses.push(pieces.map(place)) - 1 : svg ? keep(svg) : -1;
  });
  const sheet = pack(cuts);
  if (!sheet) throw new Error(`The frames of ${name} don't fit on one sheet`);
  const clip = { fps, frames: used, ...(labels ? { labels } : {}), ...(events ? { events } : {}) };
  const file: ClipFile = {
    scale: sharp * shownAt,
    pictures: cuts.map(({ width, height, x, y }, index) => [
      sheet.places[index]?.x ?? 0,
      sheet.places[index]?.y ?? 0,
      width,
      height,
      Math.round(x + box[0] * sharp),
      Math.round(y + box[1] * sharp),
    ]),
    ...(poses.length ? { poses } : {}),
    clips: Object.fromEntries([name, ...also].map((key) => [key, clip])),
  };
  const [json, png] = [`art/effects/${name}.json`, `art/effects/${name}.png`];
  const resources: Made['resources'] = {};
  for (const key of [name, ...also]) {
    resources[`${key}_json`] = { kind: 'json', url: json };
    resources[`${key}_png`] = { kind: 'image', url: png };
  }
  return { files: { [json]: JSON.stringify(file), [png]: await toPng(sheet) }, resources };
}
