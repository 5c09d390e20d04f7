import * as words from '#data/words';
import { type Place, button, group, image, label, rect, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { nothing } from '#ui/parts';

/** What the bag has for one of the hero's places. */
export const HeroInfoItemTipsSkin = skin('HeroInfoItemTipsSkin', { width: 640, height: 1136 }, [
  group('group', { width: 580, height: 640, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'panel_sunk', left: 36, right: 36, top: 66, bottom: 40 }),
    scroller('scr', { left: 46, right: 46, top: 74, bottom: 48 }, [
      group('cellList', {
        layout: { kind: 'tile', columns: 4, gapX: 14, gapY: 14, paddingTop: 14, paddingLeft: 8, paddingBottom: 14 },
      }),
    ]),
    nothing('nothing', { centerX: 0, top: 220 }),
  ]),
]);

const grey = { size: 19, weight: 700, color: '#7e7e7e', x: 0, width: 416, visible: false, inLayout: false } as const;
const shown = { visible: true, inLayout: true };
const bonuses = { suitNameTxt: shown, suitNameTxt0: shown, suitNameTxt1: shown };
const suit = { ...bonuses, suitNameTxt2: shown };
const states = { defualt: {}, profession: bonuses, suit, suit2: suit };

const share = (y: number, place: Place) =>
  group('shareC', { left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
    rect('shareBg', { left: -300, right: -300, top: -600, bottom: -600, fillAlpha: 0 }),
    group('', { y, width: 190, height: 134, ...place }, [
      image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: 0 }),
      button('worldBtn', { skinName: 'ButtonBlueSSkin', msg: words.world20406, x: 20, y: 16, width: 150 }),
      button('guildBtn', { skinName: 'ButtonPurpleSSkin', msg: words.guild20052, x: 20, y: 68, width: 150 }),
    ]),
  ]);

/** What the item is and does. The panel grows downwards with its lines. */
const description = [
  image('bg', { source: 'frame_card', x: 20, y: 100, width: 472, height: 297 }),
  label('nameTxt', { ...text.heading, x: 190, y: 144, width: 160, height: 56, valign: 'middle' }),
  label('typeTxt', { ...text.quiet, x: 190, y: 206, width: 160, fit: true }),
  group('lines', { x: 48, y: 264, width: 416, takesTouch: false, layout: { kind: 'vertical', gap: 5 } }, [
    label('descTxt', { ...text.body, x: 0, width: 416, lineSpacing: 3 }),
    label('suitNameTxt', { ...text.row, x: 0, width: 416, visible: false, inLayout: false }),
    label('suitNameTxt0', grey),
    label('suitNameTxt1', grey),
    label('suitNameTxt2', grey),
  ]),
  group('cellC', { x: 64, y: 140 }),
  group('heroC', { x: 372, y: 150 }),
] as const;

/** One thing that a hero wears or may wear, with what can be done. */
export const HeroInfoItemSelectSkin = skin('HeroInfoItemSelectSkin', { width: 640, height: 1136, states }, [
  group('group', { width: 512, height: 400, centerX: 0, centerY: -50 }, [
    ...description,
    button('upgradeBtn', { skinName: 'ButtonGoldSSkin', msg: words.upgrade21244, x: 356, y: 146, width: 112 }),
    label('upgradeTxt', {
      ...text.hint,
      size: 15,
      msg: words.feedItSpareArtifacts21462,
      x: 300,
      y: 198,
      width: 176,
      align: 'right',
      lineSpacing: 0,
    }),
    group('buttonC', { x: 40, y: 318, width: 432, height: 58, passThrough: true }, [
      button('wearBtn', { skinName: 'ButtonGreenMSkin', msg: words.equip20006, x: 126, width: 180 }),
      button('takeoffBtn', { skinName: 'ButtonBlueMSkin', msg: words.takeOff20007, x: 126, width: 180 }),
      button('replaceBtn', { skinName: 'ButtonGreenMSkin', msg: words.replace20008, x: 226, width: 190 }),
      button('takeoffBtn1', { skinName: 'ButtonBlueMSkin', msg: words.takeOff20007, x: 16, width: 190 }),
      button('gemUpgradeBtn', { skinName: 'ButtonGoldMSkin', msg: words.upgrade21244, x: 226, width: 190 }),
      button('gemConvertBtn', { skinName: 'ButtonBlueMSkin', msg: words.convert21243, x: 16, width: 190 }),
    ]),
    iconButton('shareBtn', 'sign_share', { x: 452, y: 78, width: 60, height: 60 }),
    share(136, { x: 318 }),
  ]),
]);

/** The same of somebody else's hero. */
export const ComplexHeroInfoSelectSkin = skin('ComplexHeroInfoSelectSkin', { width: 640, height: 1136, states }, [
  group('group', { width: 512, height: 320, centerX: 0, centerY: -50 }, description),
]);
