import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { person } from '#ui/kit/people';
import { text } from '#ui/kit/text';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

const size = { width: 532, height: 108 } as const;

export const FriendListItemSkin = skin('FriendListItemSkin', size, [
  ...person(12),
  image('closeImg', { x: 106, y: 38, width: 34, height: 34 }),
  label('closeTxt', { ...text.quiet, size: 17, x: 142, y: 45, width: 150, fit: true }),
  label('onlineTxt', {
    ...text.hint,
    size: 19,
    weight: 800,
    outlineColor: '#1f5a1c',
    x: 110,
    y: 74,
    width: 180,
    fit: true,
  }),
  iconButton('bossBtn', 'friend_atlas_json.haoyou_boss', { x: 290, y: 22, width: 60, height: 60 }),
  iconButton('fightBtn', 'friend_atlas_json.haoyou_duel', { x: 348, y: 22, width: 60, height: 60 }),
  iconButton('getBtn', 'friend_atlas_json.haoyou_js', { x: 406, y: 22, width: 60, height: 60 }),
  iconButton('giveBtn', 'friend_atlas_json.haoyou_zs', { x: 464, y: 22, width: 60, height: 60 }),
  group('closeTipGroup', { x: 88, y: -34, width: 76, height: 76, visible: false, takesTouch: false }, [
    image('', { source: 'tip', ...whole }),
    image('closeTipImg', { x: 14, y: 12, width: 48, height: 48 }),
  ]),
]);

export const FriendSearchItemSkin = skin('FriendSearchItemSkin', size, [
  ...person(38),
  button('applyBtn', { skinName: 'ButtonGreenMSkin', right: 14, y: 23, width: 150, msg: words.apply20076 }),
]);

export const FriendApplyItemSkin = skin('FriendApplyItemSkin', size, [
  ...person(38),
  iconButton('noBtn', 'btn_close', { right: 84, y: 22, width: 62, height: 62 }),
  iconButton('yesBtn', 'btn_check', { right: 14, y: 22, width: 62, height: 62 }),
]);

export const FriendBlackItemSkin = skin('FriendBlackItemSkin', size, [
  ...person(38),
  button('openBtn', { skinName: 'ButtonBlueMSkin', right: 14, y: 23, width: 150, msg: words.unblock190451 }),
]);
