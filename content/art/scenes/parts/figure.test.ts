import { expect, it } from 'vitest';
import type { AtlasFile, SkeletonFile } from '#engine/formats';
import { makeFigure } from './figure';

const square = '<rect x="-5" y="-5" width="10" height="10" fill="#ff0000"/>';

it('puts each piece where it was drawn, turned, moved and made larger', async () => {
  const made = await makeFigure('thing', {
    scale: 1,
    box: [-20, -30, 40, 60],
    foot: [100, 50, 2],
    animations: {
      animation: {
        length: 8,
        pieces: [square, { svg: square, x: 10, y: 0, move: (part) => (part ? { alpha: 0 } : { turn: 90, y: -3 }) }],
      },
    },
  });
  const figure = (JSON.parse(String(made.files['art/thing_ske.json'])) as SkeletonFile).armatures.armatureName!;
  const atlas = JSON.parse(String(made.files['art/thing_tex.json'])) as AtlasFile;
  expect([figure.slots, Object.keys(atlas.pictures)]).toEqual([2, ['p0']]);

  // Where the upper left corner of what is visible lands.
  const corner = ([name, a, b, c, d, x, y]: [string, ...number[]]) => {
    const [, , , , left = 0, top = 0] = atlas.pictures[name]!;
    return [a! * left + c! * top + x!, b! * left + d! * top + y!];
  };
  const [first, last] = [figure.animations.animation!.keys[0]!, figure.animations.animation!.keys.at(-1)!];
  expect(corner(first[0] as never)).toEqual([90, 40]);
  expect(corner(first[1] as never)).toEqual([130, 34]);
  expect(last[1]).toBe(0);
  expect(Object.keys(made.resources)).toEqual(['thing_ske_json', 'thing_tex_json', 'thing_tex_png']);
  expect(Object.values(made.resources).map(({ url }) => url in made.files)).toEqual([true, true, true]);
});
