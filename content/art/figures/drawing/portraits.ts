import type { Made } from '#content/job';
import { type Drawing, makeAtlas } from '#content/art/lib/atlas';
import { faceOf } from './fellows';
import { drawStanding } from './figure';
import { measure } from './measure';
import type { FellowRecipe, Recipe } from './recipe';

/** What a portrait shows of a figure: x, y and the side of a square. */
const crops: Record<Exclude<Recipe['kind'], 'fellow'>, readonly [number, number, number]> = {
  person: [-60, -172, 122],
  beast: [-32, -144, 126],
  dragon: [-52, -176, 136],
  golem: [-50, -166, 116],
  owl: [-62, -136, 132],
  phoenix: [-52, -176, 124],
  inkKing: [-74, -140, 144],
};

const side = 84;
const card = { width: 108, height: 132 };

function whole(look: Recipe, width: number, height: number, edge: number): string {
  const [x, y, w, h] = measure(look);
  const scale = Math.min((width - 2 * edge) / w, (height - 2 * edge) / h);
  const place = `translate(${width / 2 - (x + w / 2) * scale} ${height - edge - (y + h) * scale}) scale(${scale})`;
  return `<g transform="${place}">${drawStanding(look)}</g>`;
}

/** The small folk are all face. Whoever is broad loses a claw or a tail rather than be small. */
function aroundFace(look: FellowRecipe): readonly [number, number, number] {
  const [x, y, w, h] = measure(look);
  const width = Math.max(h, w * 0.76) + 6;
  const spare = w + 6 - width;
  const left = spare > 0 ? Math.min(Math.max(faceOf(look) - width / 2, x - 3), x - 3 + spare) : x + (w - width) / 2;
  return [left, y + h + 3 - width, width];
}

/** The head fills the floor of a cell, whose corners are round. */
function portrait(look: Recipe): Drawing {
  const shown = look.kind === 'fellow' ? { ...look, holds: undefined } : look;
  const [x, y, width] = shown.kind === 'fellow' ? aroundFace(shown) : crops[shown.kind];
  const scale = side / width;
  const figure = `<g transform="scale(${scale}) translate(${-x} ${-y})">${drawStanding(shown)}</g>`;
  const floor = `<clipPath id="floor"><rect width="${side}" height="${side}" rx="10"/></clipPath>`;
  return { svg: `${floor}<g clip-path="url(#floor)">${figure}</g>`, box: [0, 0, side, side] };
}

/** The whole figure, as on a skin's card. */
const onCard = (look: Recipe): Drawing => ({
  svg: whole(look, card.width, card.height, 4),
  box: [0, 0, card.width, card.height],
});

/** Heroes in the clothes that they were born with, for the cards beside their skins'. */
export const makeCards = (atlas: string, looks: Record<string, Recipe>): Promise<Made> =>
  makeAtlas(atlas, Object.fromEntries(Object.entries(looks).map(([name, look]) => [`${name}_sk`, onCard(look)])), {
    groups: [],
  });

export const makePortraits = (atlas: string, looks: Record<string, Recipe>): Promise<Made> =>
  makeAtlas(
    atlas,
    Object.fromEntries(
      Object.entries(looks).flatMap(([name, look]) => {
        const head: [string, Drawing] = [name, portrait(look)];
        const isSkin = name.includes('_s');
        return isSkin ? [head, [`${name}_sk`, onCard(look)]] : [head];
      }),
    ),
    { groups: [] },
  );
