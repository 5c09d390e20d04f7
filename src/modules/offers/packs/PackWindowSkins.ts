import { group, skin } from '#engine/parts';
import { headline, packView, packWindow } from '#ui/offers/packs';
import { dim } from '#ui/offers/pieces';

const inside = { left: 22, right: 22, top: 22, bottom: 22 };

export const OneYuanGiftSkin = skin('OneYuanGiftSkin', { width: 640, height: 1136 }, [
  dim,
  ...packWindow('group', [group('', inside, [packView(), ...headline('band_green')])]),
]);
