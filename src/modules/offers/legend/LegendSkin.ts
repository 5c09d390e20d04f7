import * as words from '#data/words';
import { group, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { headline, packView, packWindow } from '#ui/offers/packs';
import { dim } from '#ui/offers/pieces';

/** The chain of legends: each pack opens the next. */
export const ChuanQiMainViewSkin = skin('ChuanQiMainViewSkin', { width: 640, height: 1136 }, [
  dim,
  ...packWindow('contentGroup', [
    group('', { left: 22, right: 22, top: 22, bottom: 22 }, [
      packView(),
      ...headline('band_gold'),
      label('des1', {
        ...text.light,
        size: 16,
        msg: words.eachPackOpensThe302720,
        right: 16,
        bottom: 34,
        width: 122,
        align: 'center',
        lineSpacing: -3,
      }),
    ]),
  ]),
]);
