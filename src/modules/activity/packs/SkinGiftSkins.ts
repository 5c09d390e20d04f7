import { group, image, skin } from '#engine/parts';
import { headline, packView, packWindow } from '#ui/offers/packs';
import { dim } from '#ui/offers/pieces';

/** The title stands on the ribbon, so the pictures for it stay empty. */
const gift = <const Name extends string>(name: Name) =>
  skin(name, { width: 640, height: 1136 }, [
    dim,
    ...packWindow('contentGroup', [
      group('', { left: 22, right: 22, top: 22, bottom: 22 }, [
        packView(),
        ...headline('band_purple'),
        image('star5', { visible: false }),
        image('titleImg0', { x: 30, y: 80 }),
        image('titleImg1', { x: 30, y: 120 }),
      ]),
    ]),
  ]);
export const SkinGiftSkin = gift('SkinGiftSkin');
export const SkinGiftSkin1 = gift('SkinGiftSkin1');
export const SixFourEightBonusSkin = gift('SixFourEightBonusSkin');
export const SixFourEightBonusSkin1 = gift('SixFourEightBonusSkin1');
