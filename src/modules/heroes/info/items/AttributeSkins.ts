import { type Part, button, group, image, label, scroller, skin, variant } from '#engine/parts';
import { text } from '#ui/kit/text';

const ROWS = Array.from({ length: 13 }, (_, at) => at);
const SOURCES = ROWS.slice(0, 10);
const PITCH = 46;
const LIST = ROWS.length * PITCH;
/** The window is as wide as its list, or has room for a second column. */
const [NARROW, WIDE] = [344, 616];

/** A line of a list of values; the chosen one can be told from the others. */
export const AttributeRowSkin = skin(
  'AttributeRowSkin',
  { width: 264, height: PITCH, states: { down: { bgImg: { source: 'row_chosen' } } } },
  [image('bgImg', { source: 'panel_sunk', left: 0, right: 0, top: 2, bottom: 2 })],
);

const names = { ...text.row, size: 19, x: 14, width: 152, fit: true } as const;
const values = { ...text.heading, size: 20, x: 0, width: 82, align: 'right', fit: true } as const;
const lines = (rows: readonly number[], look: typeof names | typeof values, pitch: number) =>
  rows.map((at) => label('', { ...look, y: at * pitch + (pitch - 24) / 2 }));

/** The thirteen attributes: their names and values are filled in by the window. */
const attributes = (isChosen: boolean) =>
  group('', { x: 40, y: 40, width: 264, height: LIST, passThrough: true }, [
    group('tabC', { x: 0, y: 0, width: 264, height: LIST, passThrough: true }, [
      ...ROWS.map((at) => button('', { skinName: 'AttributeRowSkin', y: at * PITCH, takesTouch: isChosen })),
    ]),
    group('nameC', { x: 0, y: 0, width: 170, height: LIST, takesTouch: false }, lines(ROWS, names, PITCH)),
    group('valueC', { x: 168, y: 0, width: 84, height: LIST, takesTouch: false }, lines(ROWS, values, PITCH)),
  ]);

const help = group('helpC', { x: 314, y: 40, width: 264, height: LIST, visible: false }, [
  image('', { source: 'panel_white', left: 0, right: 0, top: 2, bottom: 2 }),
  scroller('helpScr', { left: 14, right: 10, top: 16, bottom: 16, bounces: true }, [
    group('', {}, [label('helpTxt', { ...text.body, size: 19, x: 0, y: 0, width: 240, lineSpacing: 5 })]),
  ]),
]);

const SIZE = { height: LIST + 128, centerX: 0, centerY: 0 } as const;
const frame = image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 });
const below = { y: LIST + 52, height: 46 } as const;
const hint = (width: number) =>
  [
    button('hintBtn', { skinName: 'ButtonPurpleSSkin', x: 40, width, ...below }),
    image('arrowImg', { source: 'base_btn_up', x: width + 6, y: LIST + 58, width: 28, height: 28, takesTouch: false }),
  ] as const;
const screen = { width: 640, height: 1136 } as const;
const wide = { group: { width: WIDE } };

/** The attributes of a hero, and what they mean. */
export const HeroInfoMoreSkin = skin(
  'HeroInfoMoreSkin',
  { ...screen, states: { base: {}, more: { ...wide, helpC: { visible: true } } } },
  [group('group', { width: NARROW, ...SIZE }, [frame, attributes(false), help, ...hint(264)])],
);
export const HeroInfoMorePadSkin = variant(HeroInfoMoreSkin, 'HeroInfoMorePadSkin', {});

const sourceLines: readonly Part[] = SOURCES.map((at) =>
  image('', { source: 'line', x: 12, y: (at + 1) * 58 - 1, width: 240, height: 2, alpha: at < 9 ? 0.6 : 0 }),
);

/** The attributes of a hero of one's own, and where the chosen one comes from. */
export const HeroInfoNewMoreSkin = skin(
  'HeroInfoNewMoreSkin',
  {
    ...screen,
    states: { detail: { ...wide, detailC: { visible: true } }, base: {}, more: { ...wide, helpC: { visible: true } } },
  },
  [
    group('group', { width: NARROW, ...SIZE }, [
      frame,
      attributes(true),
      help,
      group('detailC', { x: 314, y: 40, width: 264, height: LIST, takesTouch: false, visible: false }, [
        image('', { source: 'panel_white', left: 0, right: 0, top: 2, bottom: 2 }),
        group('', { x: 0, y: 10 }, sourceLines),
        group('sourceNameC', { x: 0, y: 10, width: 170, height: 580 }, lines(SOURCES, names, 58)),
        group('sourceValueC', { x: 168, y: 10, width: 84, height: 580 }, lines(SOURCES, values, 58)),
      ]),
      ...hint(152),
      button('detailBtn', { skinName: 'ButtonBlueSSkin', x: 198, width: 106, ...below }),
    ]),
  ],
);
export const HeroInfoNewMorePadSkin = variant(HeroInfoNewMoreSkin, 'HeroInfoNewMorePadSkin', {});
