import * as words from '#data/words';
import { button, component, group, image, label, list, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';

const time = { ...text.good, ...centred, size: 19, x: 0, width: 600 } as const;

/** Two who meet next, with who they are in the match. */
export const CrossServerPVPKnockoutItem2Skin = skin('CrossServerPVPKnockoutItem2Skin', { width: 600, height: 520 }, [
  image('', { source: 'crossPVP_side1', left: 0, right: 0, y: 32, height: 194 }),
  image('', { source: 'crossPVP_side2', left: 0, right: 0, y: 288, height: 194 }),
  component('upCard', { skinName: 'CrossServerInfoItemSkin', x: 0, y: 32 }),
  component('downCard', { skinName: 'CrossServerInfoItemSkin', x: 0, y: 288 }),
  label('noneTxt', { ...text.plate, centerX: 0, y: 366, width: 400, msg: words.noRival368103, visible: false }),
  image('vsImg', { source: 'crossPVP_versus', centerX: 0, y: 206, width: 60, height: 60, takesTouch: false }),
  iconButton('recordBtn', 'crossPVP_luxiang', { x: 268, y: 204, width: 64, height: 64, visible: false }),
  label('timeLab', { ...time, y: 494 }),
]);

export const CrossServerMatchDetail2Skin = windowSkin(
  'CrossServerMatchDetail2Skin',
  { width: 624, height: 640, titleMsg: words.matchDetails368106 },
  [group('itemC', { x: 12, y: 72, width: 600, height: 520, passThrough: true })],
);

/** A team in one of a match's fights: who attacks, and who has won. */
export const CrossServerMatchDetailItem3Skin = skin('CrossServerMatchDetailItem3Skin', { width: 480, height: 66 }, [
  image('badgeImg', { x: 4, y: 12, width: 42, height: 42 }),
  group('heroC', { x: 54, y: 2, width: 372, height: 62 }),
  image('winImg', { source: 'crossPVP_win2', x: 430, y: 12, width: 42, height: 42, visible: false }),
]);

/** One fight of a match, which can be watched. */
export const CrossServerMatchDetailItem2Skin = skin('CrossServerMatchDetailItem2Skin', { width: 592, height: 176 }, [
  image('', { source: 'base_skillbg3', left: 0, right: 0, top: 0, bottom: -4 }),
  label('numTxt', { ...text.heading, size: 20, x: 16, y: 6, width: 300 }),
  component('team1', { skinName: 'CrossServerMatchDetailItem3Skin', x: 10, y: 32 }),
  component('team2', { skinName: 'CrossServerMatchDetailItem3Skin', x: 10, y: 102 }),
  iconButton('playBtn', 'crossPVP_luxiang', { x: 504, y: 58, width: 70, height: 70 }),
]);

const score = { ...text.plate, size: 34, y: 184, width: 60 } as const;
/** Both players, what each has won, and the fights below. */
export const CrossServerMatchDetailItem1Skin = skin('CrossServerMatchDetailItem1Skin', { width: 592, height: 986 }, [
  group('', { x: 0, y: 0, width: 600, height: 424, scaleX: 0.986, scaleY: 0.986, passThrough: true }, [
    image('', { source: 'crossPVP_side1', left: 0, right: 0, y: 0, height: 194 }),
    image('', { source: 'crossPVP_side2', left: 0, right: 0, y: 226, height: 194 }),
    component('upCard', { skinName: 'CrossServerInfoItemSkin', x: 0, y: 0 }),
    component('downCard', { skinName: 'CrossServerInfoItemSkin', x: 0, y: 226 }),
    image('', { source: 'plate_name', centerX: 0, y: 184, width: 220, height: 50 }),
    label('scoreTxt1', { ...score, x: 216 }),
    label('', { ...score, x: 270, text: ':' }),
    label('scoreTxt2', { ...score, x: 324 }),
  ]),
  component('game1', { skinName: 'CrossServerMatchDetailItem2Skin', x: 0, y: 430 }),
  component('game2', { skinName: 'CrossServerMatchDetailItem2Skin', x: 0, y: 616 }),
  component('game3', { skinName: 'CrossServerMatchDetailItem2Skin', x: 0, y: 802 }),
]);

export const CrossServerMatchDetailSkin = windowSkin(
  'CrossServerMatchDetailSkin',
  { width: 624, height: 880, titleMsg: words.matchDetails368106 },
  [
    scroller('scr', { x: 16, top: 72, width: 592, bottom: 34 }, [
      group('itemC', { width: 592, height: 986, passThrough: true }),
    ]),
  ],
);

/** What a cup gives, by divisions and rounds. */
export const CrossServerPVPPrizeSkin = windowSkin(
  'CrossServerPVPPrizeSkin',
  { width: 612, height: 900, titleMsg: words.rewards368095 },
  [
    group(
      'tabC',
      { x: 24, y: 62, width: 564, height: 112 },
      [0, 1, 2, 3].map((at) =>
        button(`tab${at}`, {
          skinName: 'PillButtonSkin',
          x: (at % 2) * 284,
          y: at > 1 ? 56 : 0,
          width: 280,
          height: 48,
        }),
      ),
    ),
    scroller('scr', { x: 36, top: 184, width: 540, bottom: 34 }, [
      list('prizeList', { layout: { kind: 'vertical', gap: 8, paddingBottom: 12 } }),
    ]),
  ],
);
