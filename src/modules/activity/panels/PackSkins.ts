import * as words from '#data/words';
import { group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { formTag, headline, packView, price, prizeView } from '#ui/offers/packs';
import { onSheet, panelSize } from '#ui/offers/pieces';

const packPanel = <const Name extends string>(name: Name, columns = 4) =>
  skin(name, panelSize, [packView(columns), ...headline()]);

export const GiftPackGuanKaPanelSkin = packPanel('GiftPackGuanKaPanelSkin');
export const GiftPack45HeroPanelSkin = packPanel('GiftPack45HeroPanelSkin');
export const BigGiftActPanelSkin = packPanel('BigGiftActPanelSkin');
export const SixFourEightBonusPanelSkin1 = packPanel('SixFourEightBonusPanelSkin1');

/** A card's rewards never change: their numbers stand written on them, where the board is for four of them. */
const captions = ([0, 1, 2, 3] as const).map((at) =>
  label(`prizeTxt${at}`, {
    ...text.count,
    x: 54 + 122 * at,
    bottom: 148,
    width: 100,
    align: 'right',
    takesTouch: false,
  }),
);
export const BlackFridayCardPanelSkin = skin('BlackFridayCardPanelSkin', panelSize, [
  packView(),
  ...headline('band_gold'),
  label('desc1', { ...text.icon, size: 19, left: 40, right: 40, top: 84 }),
  ...captions,
]);

/** The same with a line that praises it. */
const praised = () =>
  [packView(), ...headline(), label('desc1', { ...text.icon, size: 19, left: 40, right: 40, top: 84 })] as const;
export const OneYuanActPanelSkin = skin('OneYuanActPanelSkin', panelSize, praised());
export const BlackFridayActPanelSkin = skin('BlackFridayActPanelSkin', panelSize, onSheet(praised()));

/** The same, where the headline's picture has another name. */
const titledPack = <const Name extends string>(name: Name) =>
  skin(name, panelSize, [packView(), ...headline('band_purple', 'bgTite1')]);
export const MysteriousTreasurePackPanelSkin = titledPack('MysteriousTreasurePackPanelSkin');
export const HeroCallPackPanelSkin = titledPack('HeroCallPackPanelSkin');
/** What it is good for stands below its name. */
export const CrystalloidTidePanelSkin = skin('CrystalloidTidePanelSkin', panelSize, [
  prizeView(4, price()),
  ...headline('band_purple', 'bgTite1'),
  label('tipsTxt', { ...text.icon, size: 19, left: 40, right: 40, top: 84 }),
]);

/** A card that is bought once, with two lines on what it does. */
export const SuperMonthCardPanelSkin = skin('SuperMonthCardPanelSkin', panelSize, [
  packView(),
  ...headline('band_gold', 'bgTite1'),
  label('desc0', { ...text.icon, left: 30, right: 30, top: 68 }),
  label('desc1', { ...text.icon, left: 30, right: 30, top: 89 }),
  group('prizeList0', { visible: false }),
]);

/** The level that opened the pack stands large beside the hero. */
export const GiftPackLevelPanelSkin = skin('GiftPackLevelPanelSkin', panelSize, [
  packView(),
  ...headline(),
  group('group', { x: 30, top: 84, scaleX: 1.5, scaleY: 1.5, takesTouch: false }),
  formTag('desc0', 150),
]);

/** A step of VIP experience: what it brings, and how much the player has gained. */
export const TimeRecharge2PanelSkin = skin('TimeRecharge2PanelSkin', panelSize, [
  prizeView(4, [
    group('', { centerX: 0, bottom: 34, height: 60 }, [
      image('vipExpBg', { left: -60, right: -60, top: 0 }),
      group('', { centerY: -4, layout: { kind: 'horizontal', gap: 8, align: 'center' } }, [
        label('desc1', { ...text.icon, msg: words.vipExpGained302573, size: 20 }),
        label('vipexpTxt', { ...text.gold, size: 24 }),
      ]),
    ]),
  ]),
  ...headline('band_gold'),
  label('desc', { ...text.icon, size: 18, left: 40, right: 40, top: 78 }),
  label('desc0', { ...text.icon, size: 18, left: 40, right: 40, top: 104 }),
]);
