import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { dimmer, ribbon, windowFrame } from '#ui/kit/pieces';
import { stepRows } from '#ui/kit/stepRows';
import { boxed, centred, text } from '#ui/kit/text';

const PITCH = 46;

/** What each value was and what it becomes. Each column appears by itself. */
const columns = (width: number, dark: boolean) => {
  const names = dark ? text.lightRow : text.quiet;
  const before = dark ? text.lightRow : text.row;
  const after = dark ? { ...text.gold, color: '#9cf07a' } : { ...text.good, size: 23, weight: 800 };
  const [first, second, third] = [width * 0.5, width * 0.66, width * 0.74];
  return [
    group('nameC', { x: 0, y: 0, width: first, height: 6 * PITCH, takesTouch: false }, [
      ...stepRows.map(([msg, source], at) =>
        group('', { x: 0, y: at * PITCH, width: first, height: PITCH }, [
          image('', { source, x: 14, y: 3, width: 38, height: 38 }),
          label('', { ...names, msg, x: 62, y: 11, width: first * 0.36, fit: true }),
        ]),
      ),
    ]),
    group('oldC', { x: first * 0.6, y: 0, width: first * 0.6, height: 6 * PITCH, takesTouch: false }, [
      ...stepRows.map((_, at) => label('', { ...before, ...centred, x: 0, y: at * PITCH + 10, width: first * 0.6 })),
    ]),
    group('arrowC', { x: second - 20, y: 0, width: 40, height: 6 * PITCH, takesTouch: false }, [
      ...stepRows.map((_, at) => image('', { source: 'arrow_to', x: 0, y: at * PITCH + 8, width: 36, height: 28 })),
    ]),
    group('newC', { x: third, y: 0, width: width - third, height: 6 * PITCH, takesTouch: false }, [
      ...stepRows.map((_, at) =>
        label('', { ...after, x: 0, y: at * PITCH + 8, width: width - third - 10, fit: true }),
      ),
    ]),
  ] as const;
};

const price = <const Id extends string>(id: Id, source: string, x: number) =>
  group('', { x, y: 0, width: 196, height: 40, takesTouch: false }, [
    image('', { source: 'capsule', left: 8, right: 0, top: 1, bottom: 1 }),
    image('', { source, x: -2, y: -3, width: 46, height: 46 }),
    label(id, { ...text.amount, ...centred, color: '#ffffff', x: 48, y: 9, width: 136 }),
  ]);

/** Asks before a tier-up. */
export const HeroStepSkin = skin('HeroStepSkin', { width: 560, height: 620 }, [
  dimmer('bgImg'),
  group('contentC', { width: 560, height: 620 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.tierUp21289 }),
    label('', { ...text.body, ...boxed, msg: words.aNewTierLifts190190, x: 44, y: 62, width: 472, height: 54 }),
    image('', { source: 'panel_sunk', left: 38, right: 38, top: 122, height: 296 }),
    group('', { x: 44, y: 132, width: 472, height: 276, takesTouch: false }, columns(472, false)),
    group('costC', { x: 72, y: 436, width: 416, height: 40 }, [
      price('drugTxt', 'prop2', 0),
      price('goldTxt', 'coin', 220),
    ]),
    button('stepBtn', { skinName: 'ButtonGoldLSkin', msg: words.tierUp21289, centerX: 0, y: 494, width: 280 }),
  ]),
]);

/** The hero has risen to a new tier. */
export const HeroStepDoneSkin = skin('HeroStepDoneSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: -400, right: -400, top: -300, bottom: -300, fillColor: 0x160c26, fillAlpha: 0.82 }),
  group('contentC', { width: 560, height: 720, centerX: 0, centerY: -20, takesTouch: false }, [
    image('', { source: 'glow', x: -60, y: -150, width: 680, height: 560 }),
    ...ribbon('', 'gold', 0, words.tierUp21289),
    image('', { source: 'panel_gold', left: 0, right: 0, top: 108, height: 312 }),
    group('', { x: 24, y: 126, width: 512, height: 276 }, columns(512, true)),
    group('skillC', { x: 0, y: 438, width: 560, height: 150 }, [
      label('', { ...text.lightRow, ...centred, msg: words.newSkill21295, x: 60, y: 8, width: 440 }),
      group('skillCellC', { x: 238, y: 44, width: 84, height: 84 }),
    ]),
    closeHint('closeImg', { bottom: 16 }),
  ]),
]);
