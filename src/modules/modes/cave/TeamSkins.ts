import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { elementFilters } from '#ui/kit/elements';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const screen = { width: 640, height: 1136 } as const;
const seat = (at: number) =>
  image('', { source: 'cell_empty', x: at * 112, y: 6, width: 108, height: 108, alpha: 0.85 });

/** The picture lies between the frame and its title. */
const [frame, ...title] = windowFrame({ title: 'titleTxt', close: 'closeBtn' });

/** Five heroes for the whole season gather by the fire. There is no way out but to save them. */
export const MokuLineupSkin = skin('MokuLineupSkin', screen, [
  dimmer('bgImg'),
  group('group', { width: 600, height: 960, centerX: 0, centerY: 0 }, [
    frame,
    image('', { source: 'moku_gathering_jpg', x: 22, y: 22, width: 556, height: 280, takesTouch: false }),
    ...title,
    group('combatC', { x: 200, y: 228, width: 200, height: 44, takesTouch: false }, [
      image('', { source: 'plate_power', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: 'attr_power', x: 26, y: 5, width: 34, height: 34 }),
      label('combatTxt', { ...text.gold, size: 23, x: 62, y: 9, width: 116, align: 'center', fit: true }),
    ]),
    group('heroC', { x: 22, y: 276, width: 556, height: 120, passThrough: true }, [0, 1, 2, 3, 4].map(seat)),
    group(
      'btnsC',
      { x: 22, y: 408, width: 556, height: 52, layout: { kind: 'horizontal', gap: 4 }, takesTouch: false },
      [button('', { skinName: 'ElementFilterSkin', msg: words.all190205 }), ...elementFilters],
    ),
    image('', { source: 'panel_sunk', x: 18, y: 468, width: 564, height: 346 }),
    image('emptyImg', { source: 'slot_hero', x: 268, y: 590, visible: false }),
    scroller('itemScr', { x: 26, y: 476, width: 552, height: 330 }, [
      list('heroList', { layout: { kind: 'tile', columns: 5, gapX: 3, gapY: 1 } }),
    ]),
    label('', {
      ...text.quiet,
      msg: words.chooseFiveHeroesThey425501,
      x: 30,
      y: 824,
      width: 540,
      align: 'center',
      fit: true,
    }),
    button('saveBtn', { skinName: 'ButtonGreenLSkin', msg: words.save21298, x: 170, y: 858, width: 260 }),
  ]),
]);

/** The heroes that other teams like best, by cave. */
export const HeroHeatRankSkin = skin('HeroHeatRankSkin', screen, [
  dimmer('bgImg'),
  group('group', { width: 600, height: 900, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', msg: words.popularHeroes25099, close: 'closeBtn' }),
    group('levelC', { x: 170, y: 58, width: 260, height: 50 }, [
      image('', { source: 'pill_on', left: 0, right: 0, top: 2, height: 46 }),
      label('levelTxt', {
        ...text.heading,
        size: 22,
        color: '#6b3512',
        x: 20,
        y: 10,
        width: 190,
        align: 'center',
        fit: true,
      }),
      image('', { source: 'sign_down', x: 212, y: 7, width: 34, height: 34 }),
    ]),
    button('helpBtn', { skinName: 'HelpButtonSkin', x: 516, y: 52 }),
    scroller('listSco', { x: 30, y: 122, width: 540, height: 746 }, [
      list('list', { layout: { kind: 'vertical', gap: 10 } }),
    ]),
    group('levelPanel', { x: 150, y: 112, width: 300, height: 330, visible: false }, [
      image('levelBg', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: -6 }),
      scroller('levelSco', { x: 20, y: 18, width: 260, height: 294 }, [
        group('levelG', { width: 260, layout: { kind: 'vertical', gap: 8 } }),
      ]),
    ]),
  ]),
]);
export const ButtonHeroHeatSwitchSkin = skin(
  'ButtonHeroHeatSwitchSkin',
  {
    width: 260,
    height: 52,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', left: 0, right: 0, top: 4, height: 44 }),
    label('labelDisplay', { ...text.icon, size: 20, x: 40, y: 13, width: 180, fit: true }),
    image('iconDisplay', { x: 214, y: 8, width: 34, height: 34 }),
  ],
);

export const HeroHeatRankItemSkin = skin('HeroHeatRankItemSkin', { width: 540, height: 96 }, [
  image('bgImg', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  image('rankImg', { x: 18, y: 18, width: 60, height: 60 }),
  label('rankTxt', { ...text.heading, size: 28, x: 12, y: 30, width: 72, align: 'center', fit: true }),
  prizeRow('cellC', { x: 98, y: 11, size: 0.68 }),
  image('elementImg', { x: 188, y: 30, width: 36, height: 36 }),
  label('nameTxt', { ...text.row, x: 232, y: 36, width: 150, fit: true }),
  image('', { source: 'moku_atlas_json.moku_heat', x: 388, y: 25, width: 44, height: 44 }),
  label('hotTxt', { ...text.score, x: 434, y: 33, width: 96, fit: true }),
]);
