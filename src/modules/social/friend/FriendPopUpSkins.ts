import * as words from '#data/words';
import { button, group, image, label, list, progress, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { sceneFrame } from '#ui/kit/sceneFrame';
import { centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { nothing, prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** Who waits in the clearing: the face, hit points, stamina and the time that is left. */
const foe = (title: number) =>
  [
    ...sceneFrame('friend_cave_png', 260, { title: 'titleTxt', close: 'closeBtn', msg: title }),
    group('lineupC', { x: 205, y: 86, width: 130, height: 130, passThrough: true }),
    progress('hpPro', { skinName: 'friendBossHpProgressSkin', x: 74, y: 240, width: 391, height: 25 }),
    image('', { source: 'panel_plum', left: 18, right: 18, top: 278, height: 62 }),
    image('', { source: 'attr_energy', x: 36, y: 286, width: 44, height: 44 }),
    label('energyTxt', { ...text.amount, size: 22, x: 84, y: 295, width: 70 }),
    label('timeTitleTxt', { ...text.light, x: 190, y: 297, width: 160, align: 'right', fit: true }),
    label('timeTxt', { ...text.timer, size: 20, x: 362, y: 297, width: 140 }),
  ] as const;

export const FriendBossViewSkin = popUpSkin('FriendBossViewSkin', { width: 540, height: 462, centerY: -30 }, [
  ...foe(words.friendsBoss310015),
  button('sweepBtn', { skinName: 'ButtonBlueLSkin', msg: words.sweep21483, x: 42, y: 362, width: 216 }),
  button('fightBtn', { skinName: 'ButtonRedLSkin', x: 282, y: 362, width: 216 }),
]);

export const FriendSmonsterSkin = popUpSkin('FriendSmonsterSkin', { width: 540, height: 506, centerY: -30 }, [
  ...foe(words.littleMonster190125),
  label('prizeTxt', { ...text.row, x: 42, y: 356, width: 190, fit: true }),
  prizeRow('cellC', { x: 42, y: 388, size: 0.7 }),
  button('fightBtn', { skinName: 'ButtonRedLSkin', x: 250, y: 384, width: 250 }),
]);

/** The first three ranks have medals instead of a number. */
export const BossHurtRankItemSkin = skin(
  'BossHurtRankItemSkin',
  {
    width: 480,
    height: 96,
    states: {
      first: { bgImg: { source: 'row_first' } },
      second: { bgImg: { source: 'row_second' } },
      third: { bgImg: { source: 'row_third' } },
    },
  },
  [
    image('bgImg', { source: 'row_paper', ...whole, bottom: -4 }),
    image('rankImg', { x: 10, y: 16, width: 60, height: 60 }),
    label('rankTxt', { ...text.number, x: 10, y: 28, width: 60, align: 'center' }),
    image('', { source: 'base-cellNormal3', x: 80, y: 8, width: 78, height: 78 }),
    image('headImg', { x: 89, y: 17, width: 60, height: 60 }),
    label('nameTxt', { ...text.row, x: 170, y: 34, width: 160, fit: true }),
    label('hurtTitleTxt', { ...text.beneath, size: 17, right: 16, y: 18, width: 130, align: 'right', fit: true }),
    label('hurtTxt', { ...text.score, size: 22, right: 16, y: 42, width: 130, align: 'right', fit: true }),
  ],
);
const board = <const Name extends string, const Id extends string>(name: Name, id: Id, title: number) =>
  popUpSkin(name, { width: 540, height: 760 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: title }),
    nothing('nothing', { centerX: 0, top: 250, titleMsg: words.nobodyYet190536, visible: false }),
    scroller('scr', { left: 30, right: 30, top: 62, bottom: 28 }, [
      list(id, { layout: { kind: 'vertical', gap: 10 } }),
    ]),
  ]);
export const BossHurtRankSkin = board('BossHurtRankSkin', 'rankList', words.damageRanking190055);
export const FriendRewardsSkin = board('FriendRewardsSkin', 'prizeList', words.rankingRewards20082);

export const FriendRewardsItemSkin = skin('FriendRewardsItemSkin', { width: 480, height: 108 }, [
  image('', { source: 'row_paper', ...whole, bottom: -4 }),
  image('rankImg', { x: 12, y: 24, width: 60, height: 60 }),
  label('rankTxt', { ...text.number, ...centred, size: 25, x: 8, y: 36, width: 84 }),
  prizeRow('cellC', { x: 100, y: 10, size: 0.8, gap: 10 }),
]);
