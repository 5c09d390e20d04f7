import * as words from '#data/words';
import { button, component, group, image, label, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { ribbon } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { bossRim } from './bossRim';

/** A player's slot: the portrait with the name below it. */
export const CrossServerTournItemSkin = skin('CrossServerTournItemSkin', { width: 124, height: 88 }, [
  image('emptyImg', { source: 'crossPVP_unknown', x: 30, y: 0, width: 64, height: 64 }),
  group('headC', { x: 30, y: 0, width: 85, height: 85, scaleX: 0.75, scaleY: 0.75 }),
  image('outImg', { source: 'crossPVP_out', x: 30, y: 0, width: 64, height: 64 }),
  image('nameBg', { source: 'capsule_clear', left: 4, right: 4, top: 64, height: 24 }),
  group('nameC', { left: 0, right: 0, top: 64, height: 24 }, [
    image('genderImg', { x: 84, y: -24, width: 22, height: 22 }),
    label('nameTxt', { ...text.icon, size: 17, x: 10, y: 1, width: 104, fit: true }),
  ]),
]);

/** Places, lines and buttons are found by their numbers, so no types are made of their names. */
const numbered = (name: string) => name as '';

/** Where a portrait's middle lies in its slot, and how far it reaches from there. */
const [MIDDLE, HALF, TOP] = [62, 32, 32];
/** Between two levels, and between two players of the first one. */
const [ACROSS, DOWN] = [160, 92];

const slot = (id: string, x: number, y: number, scale = 1) =>
  component(numbered(id), {
    skinName: 'CrossServerTournItemSkin',
    x: x - MIDDLE * scale,
    y: y - TOP * scale,
    scaleX: scale,
    scaleY: scale,
  });
const fight = (id: string, x: number, y: number) =>
  iconButton(numbered(id), 'crossPVP_icon15', { x: x - 26, y: y - 26, width: 52, height: 52 });

/** One group: eight players at the left, of whom one is left at the right. */
function page(number: number) {
  const levels = [32, 16, 8, 4].map((size, level) => {
    const count = 8 >> level;
    return Array.from({ length: count }, (_, at) => ({
      size,
      number: number * count + at,
      x: MIDDLE + 2 + level * ACROSS,
      y: TOP + (at + 0.5) * (DOWN << level) - DOWN / 2,
      isUpper: at % 2 === 0,
      step: (DOWN << level) / 2,
      isLast: level === 3,
    }));
  });
  const all = levels.flat();
  const ways = all.filter(({ isLast }) => !isLast);
  const line = (id: string, lit: string, { x, y, step, isUpper }: (typeof all)[number]) =>
    image(numbered(id), {
      source: `crossPVP_line${isUpper ? 1 : 2}${lit}`,
      x: x + HALF,
      y: isUpper ? y - 6 : y - step - 6,
      width: ACROSS - 2 * HALF,
      height: step + 12,
    });
  return group(
    numbered(`group${number}`),
    { x: 0, y: 0, width: 640, height: 740, visible: number === 0, passThrough: true },
    [
      ...ways.map((one) => line('', '_off', one)),
      ...ways.map((one) => line(`img${one.size}_${one.number}`, '', one)),
      image('', { source: 'glow', x: 434, y: 228, width: 220, height: 220, takesTouch: false }),
      ...all.map(({ size, number: at, x, y, isLast }) =>
        slot(`item${size}_${at}`, isLast ? x + 14 : x, y, isLast ? 1.3 : 1),
      ),
      ...ways
        .filter(({ isUpper }) => isUpper)
        .map(({ size, number: at, x, y, step }) => fight(`recod${size}_${at / 2}`, x + ACROSS / 2, y + step)),
    ],
  );
}

const climb = (id: string, end: string, number: number, x: number, y: number, width: number) =>
  image(numbered(id), { source: `crossPVP_rise${width}_${(number % 2) + 1}${end}`, x, y });
/** The places of the last four, and of the two who are left of them. */
const [SEMIS, FINALS] = [
  [80, 240, 400, 560],
  [160, 480],
];
const climbs = (semi: string, final: string, end: string) => [
  ...SEMIS.map((x, at) => climb(semi && `${semi}${at}`, end, at, at % 2 ? x - 86 : x - 6, 500, 92)),
  ...FINALS.map((x, at) => climb(final && `${final}${at}`, end, at, at ? 314 : x - 6, 270, 172)),
];

/** The last four climb to the crown. */
const lastFour = group('group4', { x: 0, y: 0, width: 640, height: 760, visible: false, passThrough: true }, [
  ...climbs('', '', '_off'),
  ...climbs('img4_', 'img2_', ''),
  image('', { source: 'crossPVP_throne', centerX: 0, y: -28 }),
  slot('item1_0', 320, 160, 1.7),
  ...FINALS.map((x, at) => slot(`item2_${at}`, x, 430, 1.35)),
  ...SEMIS.map((x, at) => slot(`item4_${at + 4}`, x, 662, 1.2)),
  fight('recod4_0', 160, 566),
  fight('recod4_1', 480, 566),
  fight('recod2_0', 320, 336),
]);

/** The way of 32 players to one champion: four groups, then the last four. */
export const CrossServerTournSkin = skin('CrossServerTournSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'crossPVP_bg_jpg', centerX: 0, top: 0 }),
  group('mainC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
    group('typeGroup', { x: 100, y: 176, width: 440, height: 54 }, [
      button('typeBtn0', { skinName: 'TabButtonSkin', msg: words.bracket368090, x: 0, width: 216 }),
      button('typeBtn1', { skinName: 'TabButtonSkin', msg: words.finalFour368091, x: 224, width: 216 }),
    ]),
    image('', { source: 'crossPVP_tree_jpg', centerX: 0, top: 230, width: 864, height: 1170 }),
    // Spectators are seen where the screen is taller than the tree.
    bossRim({ top: 1166 }),
    image('', { source: 'panel_lower_dark', left: -120, right: -120, top: 226, height: 12 }),
    group('tab2', { x: 170, y: 238, width: 300, height: 48, passThrough: true }, [
      image('', { source: 'plate_name', left: 40, right: 40, top: 7, height: 34 }),
      label('roundTxt', { ...text.plate, size: 21, left: 60, right: 60, centerY: 0, fit: true }),
      iconButton('leftBtn', 'btn_back', { x: 0, y: -1, width: 50, height: 50 }),
      iconButton('rightBtn', 'btn_next', { right: 0, y: -1, width: 50, height: 50 }),
    ]),
    group('tabG', { visible: false }),
    group('GroupAll4', { x: 0, y: 292, width: 640, height: 740, passThrough: true }, [0, 1, 2, 3].map(page)),
    group('', { x: 0, y: 270, width: 640, height: 740, passThrough: true }, [lastFour]),
  ]),
  group('topGroup', { x: 0, y: 0, width: 640, height: 176, takesTouch: false }, [...ribbon('titleLab', 'red', 90)]),
  group('closeGroup', { left: 0, right: 0, bottom: 0, height: 100, passThrough: true }, [
    image('', { source: 'panel_lower_dark', left: -120, right: -120, top: 0, bottom: -20 }),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 16, y: 26, width: 136 }),
    label('timeLab', { ...text.timer, size: 20, right: 24, y: 42, width: 420, align: 'right', fit: true }),
  ]),
]);
