import * as words from '#data/words';
import { component, group, image, label, rect, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { iconButton } from '#ui/kit/ButtonSkins';
import { stepMarks } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';

const WIDTH = 600;

const stat = <const Value extends string>(value: Value, icon: string, msg: number, x: number, y: number) =>
  group('', { x, y, width: 258, height: 50, takesTouch: false }, [
    image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: icon, x: 8, y: 5, width: 40, height: 40 }),
    label('', { ...text.quiet, msg, x: 56, y: 14, width: 94, fit: true }),
    label(value, { ...text.heading, size: 22, x: 150, y: 12, width: 96, align: 'right', fit: true }),
  ]);

/** Who the hero is, and what it is worth. */
const head = [
  image('bg', { source: 'frame_window', x: 0, y: 0, width: WIDTH, height: 508 }),
  component('heropos', { x: 42, y: 44, width: 108, height: 108 }),
  label('nameTxt', { ...text.heading, size: 26, x: 166, y: 44, width: 318, fit: true }),
  image('professionImg', { x: 164, y: 80, width: 30, height: 30 }),
  label('professionTxt', { ...text.quiet, x: 200, y: 84, width: 284, fit: true }),
  image('', { source: 'plate_power', x: 164, y: 112, width: 216, height: 44 }),
  image('', { source: 'attr_power', x: 172, y: 114, width: 38, height: 38 }),
  label('combatTxt', { ...text.gold, ...centred, x: 212, y: 121, width: 150 }),
  iconButton('infoBtn', 'btn_info', { x: 500, y: 40, width: 60, height: 60 }),
  iconButton('commentBtn', 'btn_chat', { x: 500, y: 102, width: 60, height: 60 }),

  label('label0', { ...text.heading, size: 22, msg: words.attributes190490, x: 44, y: 176, width: 250, fit: true }),
  stepMarks({ x: 330, y: 166 }),
  stat('hpTxt', 'attr_health', words.health20172, 38, 212),
  stat('attackTxt', 'attr_attack', words.attack20171, 304, 212),
  stat('armorTxt', 'attr_armor', words.armor20173, 38, 268),
  stat('speedTxt', 'attr_speed', words.speed20174, 304, 268),
  label('label1', { ...text.heading, size: 22, msg: words.skills190201, x: 44, y: 374, width: 112, fit: true }),
  group('skillC', { x: 166, y: 342, width: 400, height: 84, passThrough: true }),
] as const;
const closeImg = closeHint('closeImg', { bottom: -42 });
const screen = { width: 640, height: 1136 } as const;
const bgImg = rect('bgImg', { x: 0, y: 0, width: 640, height: 1136, fillColor: 0x160c26 });

/** A kind of hero, as anybody may get it. */
export const SimpleHeroInfoMainSkin = skin('SimpleHeroInfoMainSkin', screen, [
  bgImg,
  group('group', { width: WIDTH, height: 500, centerX: 0, centerY: 0 }, [
    ...head,
    closeImg,
    group('tipC', { x: 0, y: 0, takesTouch: false }),
  ]),
]);

/** A hero that somebody has, with all that it wears. */
export const ComplexHeroInfoMainSkin = skin('ComplexHeroInfoMainSkin', screen, [
  bgImg,
  group('group', { width: WIDTH, height: 800, centerX: 0, centerY: 0 }, [
    ...head,
    group('talentSection', { x: 38, y: 446, width: 524, height: 108, passThrough: true }, [
      image('', { source: 'line', x: 0, y: 0, width: 524 }),
      label('label3', { ...text.heading, size: 22, msg: words.talents190491, x: 6, y: 46, width: 112, fit: true }),
      group('talentC', { x: 128, y: 16, width: 396, height: 84, passThrough: true }),
    ]),
    group('equipSection', { x: 38, y: 576, width: 524, height: 158, passThrough: true }, [
      image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
      label('label2', { ...text.heading, ...centred, size: 22, msg: words.equipment320008, x: 0, y: 14, width: 524 }),
      group('equipC', { x: 11, y: 58, width: 504, height: 92, passThrough: true }, [
        ...[0, 1, 2, 3, 4, 5].map((at) => group('', { x: at * 85, y: 0, width: 80, height: 80, passThrough: true })),
      ]),
    ]),
    closeImg,
    group('tipC', { x: 0, y: 0, takesTouch: false }),
  ]),
]);
