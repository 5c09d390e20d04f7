import * as words from '#data/words';
import { type Place, group, image, label, rect, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { stepRows } from '#ui/kit/stepRows';
import { centred, text } from '#ui/kit/text';

const PITCH = 38;

const column = <const Id extends string>(id: Id, x: number, width: number, look: object) =>
  group(id, { x, y: 46, width, height: stepRows.length * PITCH }, [
    ...stepRows.map((_, at) => label('', { ...text.lightRow, ...look, ...centred, x: 0, y: at * PITCH + 8, width })),
  ]);
const heading = (msg: number, place: Place) => label('', { ...text.gold, ...centred, size: 21, msg, ...place });
/** The hero before and after. */
const change = <const A extends string, const B extends string>(before: A, after: B, msg: number, x: number) =>
  group('', { x, y: 790, width: 272, height: 138, passThrough: true }, [
    image('', { source: 'panel_plum', left: 0, right: 0, top: 0, bottom: 0, takesTouch: false }),
    heading(msg, { left: 16, right: 16, top: 8 }),
    group(before, { x: 26, y: 40, width: 84, height: 84, passThrough: true }),
    image('', { source: 'arrow_to', x: 118, y: 66, width: 36, height: 32, takesTouch: false }),
    group(after, { x: 162, y: 40, width: 84, height: 84, passThrough: true }),
  ]);

/** The hero has a new star. */
export const HeroStarUpSuccessSkin = skin('HeroStarUpSuccessSkin', { width: 640, height: 1010 }, [
  rect('bgImg', { left: -400, right: -400, top: -400, bottom: -400, fillColor: 0x160c26, fillAlpha: 0.88 }),
  group('group', { width: 640, height: 1010, passThrough: true }, [
    group('lightC', { x: 320, y: 260, takesTouch: false }),
    image('', { source: 'glow', x: 60, y: 40, width: 520, height: 420, takesTouch: false }),
    group('pillarC', { x: 320, y: 400, takesTouch: false }),
    group('roleC', { x: 320, y: 400, takesTouch: false, childrenTakeTouch: false }),
    group(
      'titleC',
      { x: 320, y: 42, originX: 202, originY: 42, width: 404, height: 84, takesTouch: false, childrenTakeTouch: false },
      [
        image('', { source: 'ribbon_gold_m', x: 0, y: 0 }),
        label('', {
          ...text.title,
          outlineColor: '#8a4310',
          msg: words.starUp23047,
          x: 57,
          y: 20,
          width: 290,
          fit: true,
        }),
      ],
    ),
    group('starC', { x: 0, y: 418, width: 640, height: 60, takesTouch: false }),
    group('valuesC', { x: 40, y: 492, width: 560, height: 286, takesTouch: false, childrenTakeTouch: false }, [
      image('', { source: 'panel_gold', left: 0, right: 0, top: 0, bottom: 0 }),
      heading(words.attributes190195, { left: 30, right: 30, top: 14 }),
      ...stepRows.flatMap(([msg, source], at) => [
        image('', { source, x: 26, y: 46 + at * PITCH, width: 36, height: 36 }),
        label('', { ...text.lightRow, msg, x: 72, y: 54 + at * PITCH, width: 158, fit: true }),
        image('', { source: 'arrow_to', x: 362, y: 51 + at * PITCH, width: 32, height: 26 }),
      ]),
      column('oldC', 236, 120, {}),
      column('newC', 404, 130, { color: '#9cf07a', size: 24, weight: 800 }),
    ]),
    change('headC1', 'headC2', words.stars190194, 40),
    change('skillC1', 'skillC2', words.skills190193, 328),
    closeHint('hintTxt', { y: 950 }),
  ]),
]);
