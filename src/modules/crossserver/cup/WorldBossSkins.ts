import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { centred, text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';
import { bossRim } from './bossRim';
import { roundButton } from './roundButton';

export const WorldBossRankButtonSkin = roundButton('WorldBossRankButtonSkin', 'worldboss_rank');
export const WorldBossPrizeButtonSkin = roundButton('WorldBossPrizeButtonSkin', 'worldboss_prize');
export const WorldBossHistoryButtonSkin = roundButton('WorldBossHistoryButtonSkin', 'worldboss_history');

const podium = { width: 192, height: 84 } as const;
const winner = { ...centred, x: 54, width: 130 } as const;
const best = <const Group extends string, const Name extends string, const Value extends string>(
  place: 1 | 2 | 3,
  id: Group,
  name: Name,
  value: Value,
) =>
  group(id, { ...podium, x: 20 + (place - 1) * 204, y: 152 }, [
    image('', { source: `rank_item_bg${place}`, left: 0, right: 0, top: 0, bottom: -6 }),
    image('', { source: `base-rank${place}`, x: 6, y: 16, width: 48, height: 48 }),
    label(name, { ...text.row, size: 19, ...winner, y: 16 }),
    label(value, { ...text.score, size: 18, ...winner, y: 45 }),
  ]);

/** Everybody's boss, huge among those who fight it. */
export const WorldBossMainSkin = skin('WorldBossMainSkin', { width: 640, height: 1136 }, [
  group('contentC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
    group('bgGroup', { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false, childrenTakeTouch: false }, [
      image('bgImg', { centerX: 0, bottom: 156, width: 1180, height: 1180 }),
      rect('', { left: -130, right: -130, top: 0, bottom: 0, fillColor: 0x1e0c38, fillAlpha: 0.18 }),
      image('', { source: 'glow', centerX: 0, bottom: 380, width: 760, height: 700 }),
      group('', { centerX: 0, bottom: 470, width: 640, height: 600 }, [
        group('bossC', { x: 32, y: 6, width: 320, height: 340, scaleX: 1.8, scaleY: 1.8 }),
      ]),
      bossRim({ bottom: 390 }),
    ]),
    group('topGroup', { x: 0, y: 0, width: 640, height: 420, passThrough: true }, [
      image('', { source: 'ribbon_red_m', centerX: 0, y: 92, takesTouch: false }),
      label('titleTxt', { ...text.title, centerX: 0, y: 114, width: 290, msg: words.worldBoss306528, fit: true }),
      group('timeC', { centerX: 0, y: 178, width: 300, height: 34, takesTouch: false }, [
        image('', { source: 'capsule_clear', left: 0, right: 0, top: 0, bottom: 0 }),
        label('countDownTxt', {
          ...text.timer,
          ...centred,
          outline: 1.6,
          outlineColor: '#3b2147',
          left: 12,
          right: 12,
          y: 6,
        }),
      ]),
      iconButton('helpBtn', 'btn_help', { x: 14, y: 108, width: 60, height: 60 }),
      button('rankBtn', { skinName: 'WorldBossRankButtonSkin', msg: words.ranking20081, x: 542, y: 108 }),
      button('prizeBtn', { skinName: 'WorldBossPrizeButtonSkin', msg: words.rewards368096, x: 542, y: 208 }),
      button('historyBtn', { skinName: 'WorldBossHistoryButtonSkin', msg: words.history368001, x: 542, y: 308 }),
    ]),
    group('mainC', { left: 0, right: 0, bottom: 0, height: 440, passThrough: true }, [
      image('', { source: 'panel_lower', left: -120, right: -120, top: 16, bottom: -20 }),
      group('', { centerX: 0, y: -10, width: 280, height: 46, takesTouch: false }, [
        image('', { source: 'plate_gold', left: 0, right: 0, top: 3, height: 40 }),
        image('elementImg', { x: 4, y: -2, width: 50, height: 50 }),
        label('bossNameTxt', { ...text.plate, size: 24, x: 58, y: 8, width: 176, fit: true }),
      ]),
      label('ts_prizeTxt', {
        ...text.heading,
        size: 21,
        x: 24,
        y: 68,
        width: 120,
        msg: words.rewards368096,
        fit: true,
      }),
      image('', { source: 'panel_sunk', x: 150, y: 40, width: 470, height: 84 }),
      prizeRow('prizeC', { x: 164, y: 44, size: 0.7 }),
      label('ts_topTxt', { ...text.quiet, ...centred, x: 24, y: 129, width: 592, msg: words.topDamage368002 }),
      best(1, 'topC1', 'topNameTxt1', 'topScoreTxt1'),
      best(2, 'topC2', 'topNameTxt2', 'topScoreTxt2'),
      best(3, 'topC3', 'topNameTxt3', 'topScoreTxt3'),
      group('myC', { x: 20, y: 246, width: 600, height: 84, takesTouch: false }, [
        image('', { source: 'row_mine', left: 0, right: 0, top: 0, bottom: -6 }),
        image('', { source: 'base-cellNormal3', x: 12, y: 6, width: 72, height: 72 }),
        image('headImg', { x: 20, y: 14, width: 56, height: 56 }),
        label('myRankTxt', { ...text.heading, size: 22, x: 100, y: 28, width: 230, fit: true }),
        label('myScoreTxt', { ...text.score, size: 22, x: 340, y: 28, width: 240, align: 'right', fit: true }),
      ]),
    ]),
    group('closeGroup', { left: 0, right: 0, bottom: 0, height: 100, passThrough: true }, [
      image('', { source: 'panel_lower_dark', left: -120, right: -120, top: 0, bottom: -20 }),
      button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 16, y: 26, width: 136 }),
      label('timesTxt', { ...text.lightRow, ...centred, x: 166, y: 42, width: 178 }),
      button('fightBtn', { skinName: 'WorldBossFightButtonSkin', msg: words.attack21421, right: 16, y: 18 }),
    ]),
  ]),
]);

export const WorldBossFightButtonSkin = skin(
  'WorldBossFightButtonSkin',
  { width: 270, height: 72, states: { down: { bgImg: { source: 'btn_red_l_down' }, labelDisplay: { centerY: 1 } } } },
  [
    image('bgImg', { source: 'btn_red_l', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'arena_fight', x: 14, y: -2 }),
    label('labelDisplay', { ...text.title, size: 30, outline: 3, left: 76, right: 16, centerY: -3, fit: true }),
  ],
);
