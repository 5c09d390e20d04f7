import * as words from '#data/words';
import { button, group, image, label, rect, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';

const caption = (msg: number, x: number) =>
  group('', { x, y: 0, width: 220, height: 34, takesTouch: false }, [
    image('', { source: 'capsule_plum', left: 30, right: 30, top: 2, height: 30 }),
    label('', { ...text.icon, size: 18, msg, left: 40, right: 40, top: 7, fit: true }),
  ]);
const cells = (xs: readonly number[], size: number) =>
  xs.map((x) => image('', { source: 'cell_empty', x, y: 0, width: size, height: size, alpha: 0.75 }));

/** Where heroes stand: the first three in front. */
export const ONE_TEAM = [6, 95, 184, 288, 378, 468] as const;
export const THREE_TEAMS = [0, 79, 157, 255, 335, 413] as const;

const page = { x: 38, y: 196, width: 514, height: 330, passThrough: true, visible: false } as const;
const edit = <const Id extends string>(id: Id) => iconButton(id, 'btn_edit', { x: 452, y: -70, width: 60, height: 60 });

const team = <const Id extends string, const Group extends string, const Edit extends string>(
  id: Group,
  heroes: Id,
  button: Edit,
) =>
  group(id, page, [
    edit(button),
    group('', { x: 0, y: 90, width: 514, height: 140, takesTouch: false }, [
      caption(words.frontRow20209, 18),
      caption(words.backRow20210, 276),
      group('', { x: 3, y: 44, width: 560, height: 90, scaleX: 0.91, scaleY: 0.91 }, cells(ONE_TEAM, 86)),
      group(heroes, { x: 3, y: 44, width: 560, height: 90, scaleX: 0.91, scaleY: 0.91 }),
    ]),
  ]);

const row = <const Id extends string>(id: Id, number: number, y: number) =>
  group('', { x: 0, y, width: 514, height: 84, takesTouch: false }, [
    label('', { ...text.plate, text: String(number), x: 0, y: 24, width: 24 }),
    group('', { x: 30, y: 0, width: 489, height: 80, scaleX: 0.96, scaleY: 0.96 }, cells(THREE_TEAMS, 76)),
    group(id, { x: 30, y: 0, width: 489, height: 80, scaleX: 0.96, scaleY: 0.96 }),
  ]);
const teams = <
  const Group extends string,
  const A extends string,
  const B extends string,
  const C extends string,
  const Edit extends string,
>(
  id: Group,
  [first, second, third]: readonly [A, B, C],
  button: Edit,
) =>
  group(id, page, [
    edit(button),
    group('', { x: 26, y: 16, width: 489, height: 34, takesTouch: false }, [
      caption(words.frontRow20209, 0),
      caption(words.backRow20210, 262),
    ]),
    row(first, 1, 62),
    row(second, 2, 150),
    row(third, 3, 238),
  ]);

/** The line-ups that defend while the player is away. */
export const ZhenRongMainSkin = skin('ZhenRongMainSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { x: 0, y: 0, width: 640, height: 1136, fillColor: 0x160c26 }),
  group('group', { width: 590, height: 650, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.myLineups23298 }),
    scroller('typeScr', { left: 38, right: 38, top: 58, height: 58, policyX: 'auto', policyY: 'off' }, [
      group('typeGroup', { layout: { kind: 'horizontal', gap: 4 }, passThrough: true }, [
        ...[0, 1, 2, 3, 4].map(() => button('', { skinName: 'TabButtonSkin', width: 156, height: 58 })),
      ]),
    ]),
    group('', { x: 38, y: 116, width: 514, height: 414, clips: true, takesTouch: false }, [
      image('', { source: 'zhenrong_bg_png', x: -63, y: -260, width: 640, height: 1136 }),
    ]),
    image('', { source: 'frame_thread', x: 34, y: 112, width: 522, height: 422, takesTouch: false }),
    group('', { x: 180, y: 128, width: 230, height: 56, takesTouch: false }, [
      image('', { source: 'plate_power', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: 'attr_power', x: 10, y: 6, width: 42, height: 42 }),
      label('combatTxt', { ...text.gold, ...centred, text: '0', x: 54, y: 15, width: 156 }),
    ]),
    team('group1', 'heroC1', 'group1Btn'),
    teams('group2', ['heroC2_0', 'heroC2_1', 'heroC2_2'], 'group2Btn'),
    team('group3', 'heroC3', 'group3Btn'),
    team('group4', 'heroC4', 'group4Btn'),
    teams('group5', ['heroC5_0', 'heroC5_1', 'heroC5_2'], 'group5Btn'),
    button('settingBtn', {
      skinName: 'ButtonGreenLSkin',
      msg: words.setLineup23033,
      centerX: 0,
      bottom: 36,
      width: 280,
    }),
  ]),
]);
