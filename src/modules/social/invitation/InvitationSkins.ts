import * as words from '#data/words';
import { button, group, image, input, label, list, scroller, skin } from '#engine/parts';
import { person } from '#ui/kit/people';
import { rowFrame, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { nothing, prizeRow } from '#ui/parts';

const still = { takesTouch: false } as const;
const rows = { layout: { kind: 'vertical', gap: 12 } } as const;
const power = label('combatTxt', { ...text.number, size: 22, right: 20, y: 40, width: 150, align: 'right', fit: true });

export const InvitationPeopleItemSkin = skin('InvitationPeopleItemSkin', { width: 528, height: 108 }, [
  ...person(38),
  power,
]);

/** A reward; only one of its three buttons is seen. */
export const InvitationPrizeItemSkin = skin('InvitationPrizeItemSkin', { width: 528, height: 132 }, [
  ...rowFrame('titleTxt', { right: 110 }),
  label('countTxt', { ...text.row, right: 18, top: 13, width: 84, align: 'right', fit: true }),
  prizeRow('prizeC', { x: 18, y: 56, size: 0.6 }),
  button('notBtn', { skinName: 'ButtonBlueMSkin', right: 14, y: 58, width: 150, msg: words.notYet418216 }),
  button('getBtn', { skinName: 'ButtonGreenMSkin', right: 14, y: 58, width: 150, msg: words.claim190016 }),
  button('gotBtn', { skinName: 'ButtonGreenMSkin', right: 14, y: 58, width: 150, msg: words.claimed21521 }),
]);

const codes = group('', { x: 26, y: 58, width: 528, height: 146, passThrough: true }, [
  image('', { source: 'panel_plum', left: 0, right: 0, top: 0, bottom: 0 }),
  label('codeTxt', { ...text.gold, size: 24, x: 18, y: 24, width: 240, fit: true }),
  button('copyBtn', { skinName: 'ButtonBlueMSkin', right: 168, y: 8, width: 100, msg: words.copy414110 }),
  button('shareBtn', { skinName: 'ButtonGoldMSkin', right: 12, y: 8, width: 150, msg: words.share190307 }),
  label('inputTitleTxt', { ...text.light, x: 18, y: 96, width: 154, fit: true, msg: words.aFriendsCode418214 }),
  image('', { source: 'field', x: 176, y: 82, width: 186, height: 50 }),
  input('inputTxt', { ...text.body, x: 192, y: 84, width: 156, height: 46, valign: 'middle', maxLength: 20 }),
  button('okBtn', { skinName: 'ButtonGreenMSkin', right: 12, y: 78, width: 140, msg: words.ok20020 }),
  label('overTxt', { ...text.light, size: 16, right: 12, y: 82, width: 144, height: 50, valign: 'middle' }),
  group('usedImg', { right: 14, y: 84, width: 136, height: 46, ...still }, [
    image('', { source: 'stamp_green', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'btn_check', centerX: 0, centerY: 0, width: 36, height: 36 }),
  ]),
]);

export const InvitationMainSkin = popUpSkin('InvitationMainSkin', { width: 580, height: 960, passThrough: true }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.invite23014 }),
  codes,
  group('tabGroup', { x: 26, y: 218, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }, [
    button('', { skinName: 'TabButtonSkin', width: 172 }),
    button('', { skinName: 'TabButtonSkin', width: 172 }),
    button('', { skinName: 'TabButtonSkin', width: 172 }),
  ]),
  group('listGp', { left: 26, right: 26, top: 284, bottom: 76, passThrough: true }, [
    scroller('listSco', { left: 0, right: 0, top: 0, bottom: 0 }, [list('invitationList', rows)]),
    nothing('nothing', { centerX: 0, top: 150, titleMsg: words.nobodyCameByYour418217, visible: false }),
  ]),
  group('beInvitationGp', { left: 26, right: 26, top: 284, bottom: 76, passThrough: true }, [
    group('heroGp', { x: 0, y: 0, width: 528, height: 108, ...still }, [...person(38), power]),
    scroller('listSco0', { left: 0, right: 0, top: 124, bottom: 0 }, [list('invitationList0', rows)]),
  ]),
  label('countTxt', { ...text.row, left: 32, bottom: 34, width: 360 }),
  button('helpBtn', { skinName: 'HelpButtonSkin', right: 26, bottom: 16 }),
]);
