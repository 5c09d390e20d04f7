import * as words from '#data/words';
import { type Place, button, component, group, image, label, list, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { centred, text } from '#ui/kit/text';

const light = { ...text.icon, align: 'left', fit: true } as const;
/** What spectators give a player: a button over the number of gifts. */
const stake = <const Button extends string, const Count extends string>(
  id: Button,
  count: Count,
  source: string,
  x: number,
) =>
  group('', { x, y: 10, width: 66, height: 92, passThrough: true }, [
    image('', { source: 'panel_clear', left: 0, right: 0, top: 0, bottom: 0 }),
    iconButton(id, source, { x: 1, y: 0, width: 64, height: 62 }),
    label(count, { ...text.icon, size: 16, left: 0, right: 0, y: 62, fit: true }),
  ]);

/** Before a fight nobody gives anything; the mark of attack or defence has the room. */
const alone = { stakeC: { visible: false }, resultImg: { x: 480, y: 14, width: 92, height: 92 } };
/** A player of a cup: who it is, with whom they fight, and what spectators think of them. */
export const CrossServerInfoItemSkin = skin(
  'CrossServerInfoItemSkin',
  {
    width: 600,
    height: 190,
    states: { state3: alone, state4: alone },
  },
  [
    label('titleTxt', { ...text.icon, size: 18, x: 0, y: -28, width: 600, fit: true }),
    image('defaultInfobg', { source: 'crossPVP_side1', left: 0, right: 0, top: 0, bottom: -4 }),
    image('defaultInfobg2', { source: 'crossPVP_side2', left: 0, right: 0, top: 0, bottom: -4, visible: false }),
    group('headC', { x: 14, y: 12, width: 108, height: 108, scaleX: 0.84, scaleY: 0.84 }),
    group('nameC', { x: 114, y: 12, width: 252, height: 30, layout: { kind: 'horizontal', gap: 5, align: 'center' } }, [
      image('genderImg', { width: 26, height: 26 }),
      label('nameTxt', { ...light, size: 21, width: 216, fit: true }),
    ]),
    image('', { source: 'attr_power', x: 112, y: 42, width: 32, height: 32 }),
    label('combatTxt', { ...text.gold, size: 22, x: 148, y: 44, width: 130, fit: true }),
    label('serverTxt', { ...light, size: 16, color: '#e4f0ff', x: 114, y: 78, width: 110 }),
    label('guildTxt', { ...light, size: 16, color: '#e4f0ff', x: 230, y: 78, width: 134 }),
    image('resultImg', { x: -4, y: -4, width: 56, height: 56 }),
    group('heroC', { x: 14, y: 116, width: 372, height: 62 }),
    group('stakeC', { x: 376, y: 0, width: 214, height: 110, passThrough: true }, [
      stake('like', 'guildTxt0', 'crossPVP_icon3', 0),
      stake('flower', 'guildTxt1', 'crossPVP_icon12', 72),
      stake('egg', 'guildTxt2', 'crossPVP_icon8', 144),
    ]),
    iconButton('commonHeroBtn', 'crossPVP_heroes', { x: 410, y: 118, width: 54, height: 54 }),
    iconButton('recordBtn', 'crossPVP_records', { x: 470, y: 118, width: 54, height: 54 }),
    iconButton('attrBtn', 'btn_info', { x: 530, y: 118, width: 54, height: 54 }),
    group('tipC', { x: 300, y: 8, width: 290, height: 104, visible: false, takesTouch: false }, [
      image('', { source: 'tip', left: 0, right: 0, top: 0, bottom: 0 }),
      label('tipTxt', { ...text.body, size: 17, x: 14, y: 10, width: 262, height: 84 }),
    ]),
  ],
);

/** Two players who meet, and those who can still be backed. */
export const CrossServerPVPKnockoutItemSkin = skin('CrossServerPVPKnockoutItemSkin', { width: 600, height: 424 }, [
  image('upBg', { source: 'crossPVP_side1', left: 0, right: 0, y: 0, height: 194 }),
  image('downBg', { source: 'crossPVP_side2', left: 0, right: 0, y: 226, height: 194 }),
  component('upCard', { skinName: 'CrossServerInfoItemSkin', x: 0, y: 0 }),
  component('downCard', { skinName: 'CrossServerInfoItemSkin', x: 0, y: 226 }),
  label('noneTxt', { ...text.plate, centerX: 0, y: 304, width: 400, msg: words.noRival368103, visible: false }),
  image('vsImg', { source: 'crossPVP_versus', centerX: 0, y: 174, width: 68, height: 68, takesTouch: false }),
  iconButton('recordBtn', 'crossPVP_luxiang', { x: 268, y: 176, width: 64, height: 64, visible: false }),
  group('outcomeC', { centerX: 0, y: 186, width: 230, height: 46, visible: false, takesTouch: false }, [
    image('', { source: 'plate_gold', left: 0, right: 0, top: 0, bottom: 0 }),
    label('outcomeTxt', { ...text.icon, size: 21, left: 20, right: 20, centerY: 0, fit: true }),
  ]),
]);

const chip: Place = { y: 182, width: 112, height: 38, takesTouch: false };
const capsule = { source: 'capsule', left: 0, right: 0, top: 0, bottom: 0 } as const;
const count = { ...text.amount, ...centred, left: 38, right: 10, centerY: 0 } as const;

const round = <const Id extends string>(id: Id, msg: number, at: number) =>
  button(id, { skinName: 'PillButtonSkin', msg, x: 0, y: at * 54, width: 218, height: 46 });

/** The knockout of a division, round by round. */
export const CrossServerPVPKnockoutSkin = skin('CrossServerPVPKnockoutSkin', { width: 640, height: 1136 }, [
  group('bgGroup', { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false, childrenTakeTouch: false }, [
    image('bgImg', { source: 'crossPVP_bg_jpg', centerX: 0, top: 0 }),
    image('', { source: 'crossPVP_tree_jpg', centerX: 0, top: 230, width: 864, height: 1170 }),
    image('', { source: 'panel_lower_dark', left: -120, right: -120, top: 226, height: 12 }),
  ]),
  group('mainC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
    scroller('scr', { left: 20, right: 20, top: 240, bottom: 100 }, [
      list('listC', { layout: { kind: 'vertical', gap: 12, paddingTop: 8, paddingBottom: 16 } }),
    ]),
    group('topGroup', { x: 0, y: 0, width: 640, height: 240, passThrough: true }, [
      image('', { source: 'ribbon_red_m', centerX: 0, y: 88, takesTouch: false }),
      label('titleLab', { ...text.title, centerX: 0, y: 110, width: 290, msg: words.knockout368026, fit: true }),
      group('', { ...chip, x: 24 }, [
        image('', capsule),
        image('', { source: 'crossPVP_icon12', x: -10, y: -5, width: 46, height: 46 }),
        label('flowerTxt', count),
      ]),
      group('', { ...chip, x: 152 }, [
        image('', capsule),
        image('', { source: 'crossPVP_icon8', x: -10, y: -5, width: 46, height: 46 }),
        label('eggTxt', count),
      ]),
      image('fightImg', { source: 'crossPVP_icon15', x: 326, y: 176, width: 44, height: 44, takesTouch: false }),
      button('roundBtn', { skinName: 'CupRoundButtonSkin', x: 370, y: 174 }),
      iconButton('rankBtn', 'crossPVP_rank', { x: 566, y: 100, width: 64, height: 64 }),
    ]),
    group('roundC', { x: 370, y: 232, width: 250, height: 300, visible: false }, [
      image('', { source: 'frame_card_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      group('roundListC', { x: 16, y: 16, width: 218, height: 270 }, [
        round('roundBtn0', words.roundOf368027, 0),
        round('roundBtn1', words.roundOf368028, 1),
        round('roundBtn2', words.quarterfinals368029, 2),
        round('roundBtn3', words.semifinals368030, 3),
        round('roundBtn4', words.final368107, 4),
      ]),
      image('markImg', { source: 'crossPVP_icon15', x: -18, width: 44, height: 44 }),
    ]),
  ]),
  group('closeGroup', { left: 0, right: 0, bottom: 0, height: 100, passThrough: true }, [
    image('', { source: 'panel_lower_dark', left: -120, right: -120, top: 0, bottom: -20 }),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 16, y: 26, width: 136 }),
    label('timeLab', { ...text.timer, size: 20, right: 24, y: 42, width: 420, align: 'right', fit: true }),
  ]),
]);

/** The round that is shown; a tap offers the others. */
export const CupRoundButtonSkin = skin('CupRoundButtonSkin', { width: 250, height: 50 }, [
  image('bgImg', { source: 'btn_purple_s', left: 0, right: 0, top: 0, bottom: 0 }),
  label('labelDisplay', { ...text.icon, size: 21, left: 16, right: 44, centerY: -3, fit: true }),
  image('', { source: 'pic_down', right: 12, centerY: -3 }),
]);
