import type { Made } from '#content/job';
import { pack } from '#content/art/lib/pack';
import { type Cut, draw, toPng, trim } from '#content/art/lib/picture';
import type { AtlasFile, SkeletonAnimation, SkeletonFile } from '#engine/formats';
import { bodyOf, drawFigure, moves } from './figure';
import { measure } from './measure';
import { type Motion, player, swing } from './motion';
import { type Piece, piecesOf, times } from './pieces';
import type { Recipe } from './recipe';
import { drawWith } from './shapes';
import { showMotions } from './showMotions';
import { sparkles } from './sparkles';

/** On show screens a figure is this much larger than in a battle. */
const size = 1.5;
/** Pixels for each unit of the drawing. */
const sharpness = 2.4;
const step = 2;
const box = [-150, -170, 300, 300] as const;

type Key = SkeletonAnimation['keys'][number];

/** The figure of a show screen: rigid pictures that move, so it stays sharp at any size. */
export async function makeSkeleton(name: string, look: Recipe, withLight = false): Promise<Made> {
  const { rest } = moves(look);
  const body = bodyOf(look);
  const motions = showMotions(body !== 'person' ? body : 'near' in look && look.near ? 'near' : 'far');
  const pictures = new Map<string, { name: string; cut: Cut }>();
  const place = ({ svg, matrix, alpha = 1 }: Piece & { alpha?: number }): Key[number] => {
    let picture = pictures.get(svg);
    if (!picture) {
      picture = { name: String(pictures.size), cut: trim(draw(svg, box, sharpness)) };
      pictures.set(svg, picture);
    }
    const { cut } = picture;
    const corner = times(matrix, [1, 0, 0, 1, box[0] + cut.x / sharpness, box[1] + cut.y / sharpness]);
    const [a, b, c, d, x, y] = corner.map((value, at) => Number((value * size).toFixed(at < 4 ? 3 : 1)));
    const put = [picture.name, a, b, c, d, x, y] as [string, number, number, number, number, number, number];
    return alpha === 1 ? put : [...put, Number(alpha.toFixed(2))];
  };
  const play = (motion: Motion, light: boolean): SkeletonAnimation => {
    const pose = player(motion, rest);
    const sways = swing(motion, pose, 4);
    const keys: Key[] = [];
    for (let frame = 0; frame < motion.length; frame += step) {
      const now = pose(frame);
      // Each form of a mouth is a picture of its own, so it is either shut or open.
      const simple = { ...now, jaw: now.jaw > 0.4 ? 1 : 0 };
      const pieces = drawWith(true, () => piecesOf(drawFigure(look, simple, sways[frame]))).map(place);
      if (withLight) {
        const { behind, before } = sparkles(look.light ?? '#ffd23a', frame / motion.length);
        pieces.unshift(...behind.map((one) => (light ? place(one) : 0)));
        if (light) pieces.push(...before.map(place));
      }
      keys.push(pieces);
    }
    return { length: motion.length, step, keys };
  };
  const animations: SkeletonFile['armatures'][string]['animations'] = {
    idle: play(motions.idle, false),
    show: play(motions.show, false),
  };
  if (withLight) {
    animations.idle_eff = play(motions.idle, true);
    animations.show_eff = play(motions.show, true);
  }
  const slots = Math.max(...Object.values(animations).flatMap(({ keys }) => keys.map((key) => key.length)));
  const bounds = measure(look).map((value) => Math.round(value * size)) as [number, number, number, number];
  const skeleton: SkeletonFile = { fps: 20, armatures: { armatureName: { bounds, slots, animations } } };

  const all = [...pictures.values()];
  const sheet = pack(all.map(({ cut }) => cut));
  if (!sheet) throw new Error('Its pieces are too many for one sheet');
  const url = `art/figures/${name}`;
  const atlas: AtlasFile = { image: `${name}_tex.png`, scale: sharpness, pictures: {} };
  all.forEach(({ name: key, cut }, at) => {
    const { x, y } = sheet.places[at]!;
    atlas.pictures[key] = [x, y, cut.width, cut.height];
  });
  return {
    files: {
      [`${url}_ske.json`]: JSON.stringify(skeleton),
      [`${url}_tex.json`]: JSON.stringify(atlas),
      [`${url}_tex.png`]: await toPng(sheet),
    },
    resources: {
      [`${name}_ske_json`]: { kind: 'json', url: `${url}_ske.json` },
      [`${name}_tex_json`]: { kind: 'json', url: `${url}_tex.json` },
      [`${name}_tex_png`]: { kind: 'image', url: `${url}_tex.png` },
    },
  };
}
