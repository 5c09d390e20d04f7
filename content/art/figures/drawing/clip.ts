import type { Made } from '#content/job';
import { pack } from '#content/art/lib/pack';
import { type Cut, draw, toPng, trim } from '#content/art/lib/picture';
import type { ClipFile } from '#engine/formats';
import { drawFigure, moves } from './figure';
import { drawLight } from './light';
import { canvas, measure } from './measure';
import { type Motion, player, swing } from './motion';
import { type Piece, piecesOf, times } from './pieces';
import type { Recipe } from './recipe';
import { drawWith } from './shapes';

/** Pixels for each design unit: fighters stand a little smaller, then they are as sharp as the bars over them. */
const sharpness = 1.8;
/** Light and dust are soft, and gone at once. */
const lightSharpness = 1;
/** When those who stand close their eyes in the other take of it. */
const blink = [10, 13] as const;

interface Segment {
  name: string;
  motion: Motion;
  /** The name of the events when its blows land. */
  event?: string;
}

/** What the labels of a clip share: each picture and each pose is kept once. */
class Film {
  readonly cuts: Cut[] = [];
  readonly poses: NonNullable<ClipFile['poses']> = [];
  readonly frames: number[] = [];
  private readonly pictures = new Map<string, number>();
  private readonly known = new Map<string, number>();

  constructor(private readonly look: Recipe) {}

  private place({ svg, matrix }: Piece, scale: number): NonNullable<ClipFile['poses']>[number][number] {
    let index = this.pictures.get(svg);
    if (index === undefined) {
      index = this.cuts.push(trim(draw(svg, canvas, scale))) - 1;
      this.pictures.set(svg, index);
    }
    const cut = this.cuts[index]!;
    const unit = 1 / scale;
    const put = times(matrix, [unit, 0, 0, unit, canvas[0] + cut.x * unit, canvas[1] + cut.y * unit]);
    const [a, b, c, d, x, y] = put.map((value, at) => Number(value.toFixed(at < 4 ? 3 : 1)));
    return [index, a!, b!, c!, d!, x!, y!];
  }

  add(motion: Motion, [shut, open]: readonly [number, number] = [0, 0]): void {
    const { look } = this;
    const pose = player(motion, moves(look).rest);
    const sways = swing(motion, pose);
    const light = (svg: string) => (svg ? [this.place({ svg, matrix: [1, 0, 0, 1, 0, 0] }, lightSharpness)] : []);
    for (let frame = 0; frame < motion.length; frame += 1) {
      const now = pose(frame);
      // Each form of a mouth or a bow is a picture of its own.
      const simple = { ...now, jaw: now.jaw > 0.4 ? 1 : 0, pull: Math.round(now.pull * 2) / 2 };
      if (frame >= shut && frame < open) simple.eyes = 'blink';
      const pieces = drawWith(true, () => piecesOf(drawFigure(look, simple, sways[frame])));
      const { behind, before } = drawLight(look, motion, pose, frame);
      const parts = [...light(behind), ...pieces.map((piece) => this.place(piece, sharpness)), ...light(before)];
      const same = JSON.stringify(parts);
      const index = this.known.get(same) ?? this.poses.push(parts) - 1;
      this.known.set(same, index);
      this.frames.push(index);
    }
  }
}

/** Films a figure in rigid pieces: one clip whose labels are the segments, played one after another. */
export async function makeClip(name: string, look: Recipe, segments: readonly Segment[], fps: number): Promise<Made> {
  const film = new Film(look);
  const { cuts, poses, frames } = film;
  const labels: NonNullable<ClipFile['clips'][string]['labels']> = [];
  const events: [number, string][] = [];
  for (const { name: label, motion, event } of segments) {
    const first = frames.length + 1;
    film.add(motion);
    labels.push({ name: label, first, last: frames.length });
    if (event) for (const mark of motion.marks ?? []) events.push([first + mark, event]);
  }
  const standing = segments.findIndex(({ name: label }) => label === 'stand');
  if (standing >= 0) {
    labels[standing]!.other = frames.length + 1;
    film.add(segments[standing]!.motion, blink);
  }
  const sheet = pack(cuts);
  if (!sheet) throw new Error('Its pictures are too many for one sheet');
  const pictures = cuts.map(({ width, height }, at): ClipFile['pictures'][number] => {
    const { x, y } = sheet.places[at]!;
    return [x, y, width, height, 0, 0];
  });
  const top = -measure(look)[1];
  const file: ClipFile = { scale: sharpness, pictures, poses, clips: { [name]: { fps, frames, labels, events, top } } };
  return {
    files: { [`art/figures/${name}.json`]: JSON.stringify(file), [`art/figures/${name}.png`]: await toPng(sheet) },
    resources: {
      [`${name}_json`]: { kind: 'json', url: `art/figures/${name}.json` },
      [`${name}_png`]: { kind: 'image', url: `art/figures/${name}.png` },
    },
  };
}

/** All that a hero or monster does in a battle. */
export function makeBattleClip(name: string, look: Recipe): Promise<Made> {
  const { stand, walk, attack, beattack, skill } = moves(look).motions;
  return makeClip(
    name,
    look,
    [
      { name: 'stand', motion: stand },
      { name: 'walk', motion: walk },
      { name: 'attack', motion: attack, event: '@attack' },
      { name: 'beattack', motion: beattack },
      { name: 'skill', motion: skill, event: '@skill' },
    ],
    20,
  );
}
