import * as words from '#data/words';
import { group, image, label, list, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';

/** The friends who stand on one floor or in one area. */
export const TowerFriendSkin = windowSkin(
  'TowerFriendSkin',
  { width: 520, height: 600, titleMsg: words.friendsHere190438 },
  [
    image('', { source: 'panel_sunk', left: 34, right: 34, top: 64, bottom: 40 }),
    scroller('friendScr', { left: 44, right: 44, top: 74, bottom: 50 }, [
      list('friendList', { layout: { kind: 'vertical', gap: 12 } }),
    ]),
  ],
);

export const TowerFriendCellSkin = skin('TowerFriendCellSkin', { width: 432, height: 92 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  group('txG', { x: 50, y: 10, takesTouch: false, childrenTakeTouch: false }),
  label('nameTxt', { ...text.heading, size: 23, x: 100, y: 18, width: 312, fit: true }),
  image('', { source: 'capsule_plum', x: 100, y: 52, width: 92 }),
  label('levelTxt', { ...text.icon, size: 18, x: 106, y: 53, width: 80, fit: true }),
]);
