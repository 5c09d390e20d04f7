import * as words from '#data/words';
import { type Part, button, group, image, label, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { text } from '#ui/kit/text';
import { stripParts } from './lineupStripParts';

/** Somebody with their heroes: name and power, and right of them what can be done. */
const person = <const P extends readonly Part[]>(name: string, parts: P, x = 14) =>
  skin(name, { width: 536, height: 150 }, [
    image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
    image('', { source: 'row_head', left: 5, right: 5, top: 5, height: 58 }),
    label('nameTxt', { ...text.row, x: x + 4, y: 9, width: 236, fit: true }),
    image('', { source: 'attr_power', x, y: 33, width: 28, height: 28 }),
    label('combatTxt', { ...text.number, size: 20, x: x + 30, y: 35, width: 150, fit: true }),
    group('', { x: 7, y: 70, width: 562, height: 80, scaleX: 0.93, scaleY: 0.93, passThrough: true }, stripParts(0, 0)),
    ...parts,
  ]);
const round = { y: 7, width: 54, height: 54 } as const;
const answers = [
  iconButton('noBtn', 'btn_close', { ...round, x: 404 }),
  iconButton('yesBtn', 'btn_check', { ...round, x: 468 }),
] as const;

/** Somebody who wants to come into the player's team. */
export const TeamApplyItemSkin = person('TeamApplyItemSkin', answers);
/** Somebody who wants the player in their team. */
export const ReceiveTeamInviteItemSkin = person('ReceiveTeamInviteItemSkin', answers);
/** Somebody who could be invited. */
export const TeamInviteItemSkin = person('TeamInviteItemSkin', [
  button('inviteBtn', { skinName: 'ButtonGreenSSkin', msg: words.invite23014, x: 390, y: 12, width: 134 }),
]);

/** A place in the player's team. A captain looks at those who have one, and invites others into those that are free. */
export const TeamItemSkin = person('TeamItemSkin', [
  group('captainC', { x: 380, y: 16, width: 142, height: 34, takesTouch: false }, [
    image('', { source: 'capsule_gold', left: 0, right: 0, top: 0, bottom: 0 }),
    label('captainTxt', {
      ...text.icon,
      size: 18,
      left: 12,
      right: 12,
      centerY: 0,
      msg: words.captain190207,
      fit: true,
    }),
  ]),
  iconButton('infoBtn', 'btn_info', { x: 474, y: 9, width: 50, height: 50 }),
  group('wenhaoC', { left: 0, right: 0, top: 0, bottom: 0 }, [
    image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
    image('', { source: 'arena_seat', x: 30, y: 37, width: 76, height: 76 }),
    label('ts_freeTxt', {
      ...text.heading,
      color: '#9a7a5e',
      x: 128,
      y: 60,
      width: 220,
      msg: words.freePlace190082,
      fit: true,
    }),
    button('inviteBtn', { skinName: 'ButtonGreenMSkin', msg: words.invite23014, x: 366, y: 46, width: 150 }),
  ]),
]);

/** A member's place in the order of fights. */
export const ZDLineupItemSkin = person(
  'ZDLineupItemSkin',
  [
    image('', { source: 'arena_pennant', x: -12, y: -10 }),
    label('numTxt', { ...text.title, size: 26, outline: 2.6, x: -8, y: -6, width: 40 }),
    iconButton('upBtn', 'arena_up', { x: 420, y: 9, width: 50, height: 52 }),
    iconButton('downBtn', 'arena_down', { x: 474, y: 9, width: 50, height: 52 }),
  ],
  38,
);
