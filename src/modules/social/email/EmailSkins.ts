/*
 * Declares the looks of the mail feature as data: a row of the letter box, a tab, the box itself,
 * an open letter and the paper for writing one. Each call ties a skin name to a size and a tree of
 * parts. Parts with a name can be reached by it, from a state as much as from outside, so renaming
 * one means changing every place that uses the name. Skins also refer to each other by string: the
 * box builds its two tabs from 'EmailTabSkin'. Positions are fixed numbers that depend on one
 * another, so a changed width or height usually has to be followed in the neighbouring parts.
 */
import * as words from '#data/words';
import { button, group, image, input, label, list, scroller, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { sceneFrame } from '#ui/kit/sceneFrame';
import { centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';

/**
 * Ties a part to all four edges of its parent, so that it takes the parent's size. It is spread
 * before other keys, and a later key wins: the row's background adds `bottom: -4` and so becomes
 * 118 + 4 = 122 high. Several skins share this one object, and `as const` makes its values
 * read-only.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A letter in the box. "read" is quieter. */
export const EmailItemSkin = skin(
  'EmailItemSkin',
  {
    width: 532,
    height: 118,
    states: {
      read: { bgImg: { source: 'row_second' }, nameTxt: { color: '#7d6a86' }, newImg: { visible: false } },
    },
  },
  [
    image('bgImg', { source: 'row_paper', ...whole, bottom: -4 }),
    image('giftImg', { x: 12, y: 16, width: 84, height: 84 }),
    image('unreadImg', { source: 'youjian_new', x: 12, y: 16, width: 84, height: 84 }),
    image('readImg', { source: 'youjian_read', x: 12, y: 16, width: 84, height: 84 }),
    image('newImg', { source: 'dot', x: 80, y: 4, takesTouch: false }),
    label('nameTxt', { ...text.row, size: 20, x: 110, y: 13, width: 284, height: 28, valign: 'middle', fit: true }),
    label('timeTxt', { ...text.hint, size: 16, right: 16, y: 17, width: 120, align: 'right' }),
    scroller('cellScr', { x: 108, y: 46, width: 312, height: 62, policyX: 'auto', policyY: 'off' }, [
      prizeRow('cellC', { size: 0.55, gap: 3 }),
    ]),
    group('gotGroup', { right: 12, y: 54, width: 118, height: 46, takesTouch: false }, [
      image('', { source: 'stamp_green', ...whole }),
      label('', { ...text.good, ...centred, size: 17, msg: words.claimed21521, left: 10, right: 10, centerY: 0 }),
    ]),
    button('buyBtn', { skinName: 'ButtonGoldSSkin', msg: words.renew190042, right: 12, y: 56, width: 112 }),
  ],
);

/**
 * The "down" state swaps the pill and recolours the label without its outline; nothing moves, so
 * the row of tabs keeps its layout. The label has 200 - 16 - 16 = 168 of width and is fitted into
 * that. The icon gets no source here and hangs over the corner, 4 beyond the right edge and 8
 * above the top.
 */
export const EmailTabSkin = skin(
  'EmailTabSkin',
  {
    width: 200,
    height: 50,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', ...whole }),
    label('labelDisplay', { ...text.icon, size: 20, left: 16, right: 16, centerY: -1, fit: true }),
    image('iconDisplay', { right: -4, top: -8 }),
  ],
);

/**
 * The content is tied to top and bottom, so a taller screen lengthens the list and leaves the rest
 * at its distance from the edges. At the design height it has 1136 - 92 - 56 = 988, of which the
 * list gets 988 - 288 - 128 = 572. Its width, 600 - 34 - 34 = 532, is the width of EmailItemSkin;
 * change both together. The tabs stand in the order of the letter kinds, system before personal.
 * The group "nothing" starts hidden and lies over the list, so it takes no touches.
 */
export const EmailMainSkin = skin('EmailMainSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('contentGroup', { width: 600, centerX: 0, top: 92, bottom: 56 }, [
    ...sceneFrame('mail_top_png', 184, { title: 'titleTxt', close: 'closeBtn', msg: words.systemMail20071 }),
    image('', { source: 'panel_plum', left: 18, right: 18, top: 202, height: 74 }),
    group('typeGroup', { centerX: 0, top: 213, passThrough: true, layout: { kind: 'horizontal', gap: 24 } }, [
      button('', { skinName: 'EmailTabSkin', msg: words.systemMail20071 }),
      button('', { skinName: 'EmailTabSkin', msg: words.personalMail20070 }),
    ]),
    scroller('scr', { left: 34, right: 34, top: 288, bottom: 128 }, [
      list('itemList', { layout: { kind: 'vertical', gap: 8 } }),
    ]),
    group('nothing', { left: 0, right: 0, top: 400, height: 240, takesTouch: false, visible: false }, [
      image('', { source: 'empty_page_png', centerX: 0, width: 286, height: 198 }),
      label('nothingTxt', { ...text.quiet, left: 60, right: 60, top: 206, align: 'center' }),
    ]),
    image('', { source: 'line_dark', left: 34, right: 34, bottom: 122 }),
    label('hintTxt', { ...text.hint, ...centred, left: 40, right: 40, bottom: 96 }),
    label('versionTxt', { ...text.hint, size: 14, right: 34, bottom: 24, width: 80, align: 'right' }),
    group('', { centerX: 0, bottom: 26, passThrough: true, layout: { kind: 'horizontal', gap: 20 } }, [
      button('delAllBtn', { skinName: 'ButtonBlueMSkin', msg: words.deleteAll190181, width: 200 }),
      button('getAllBtn', { skinName: 'ButtonGreenMSkin', msg: words.claimAll20118, width: 240 }),
    ]),
  ]),
]);

/** An open letter: paper with a stamp, and what came with it. */
export const EmailDetailSkin = popUpSkin('EmailDetailSkin', { width: 600, height: 800 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.details20188 }),
  image('', { source: 'letter_sheet', left: 34, right: 34, top: 56, bottom: 110 }),
  image('', { source: 'letter_stamp', right: 44, top: 62, width: 96, height: 96, takesTouch: false }),
  label('nameTxt', { ...text.heading, x: 62, y: 84, width: 380, height: 60, valign: 'middle', wordWrap: true }),
  image('', { source: 'line_dark', left: 60, right: 150, top: 150 }),
  scroller('txtScr', { x: 62, y: 164, width: 476, height: 300 }, [
    group('', { passThrough: true }, [
      label('contentTxt', { ...text.body, lineSpacing: 3, wordWrap: true, width: 476 }),
    ]),
  ]),
  image('sealImg', { source: 'letter_seal', x: 56, y: 470, width: 60, height: 60 }),
  label('timeTxt', { ...text.quiet, x: 126, y: 490, width: 410, align: 'right', fit: true }),
  group('prizeGroup', { x: 48, y: 540, width: 504, height: 136, passThrough: true }, [
    image('', { source: 'panel_sunk', ...whole }),
    label('prizeTxt', { ...text.quiet, msg: words.attachments190120, x: 18, y: 8, width: 300 }),
    scroller('cellScr', { x: 14, y: 38, width: 476, height: 90, policyX: 'auto', policyY: 'off' }, [
      prizeRow('cellC', { size: 0.8, gap: 9 }),
    ]),
    group('gotGroup', { right: 14, y: 46, width: 148, height: 56, rotation: -8, takesTouch: false }, [
      image('', { source: 'stamp_red', ...whole }),
      label('', {
        ...text.number,
        size: 22,
        color: '#c5402f',
        msg: words.claimed21521,
        left: 8,
        right: 8,
        centerY: 0,
        align: 'center',
      }),
    ]),
  ]),
  group('btnGroup', { centerX: 0, bottom: 34, passThrough: true, layout: { kind: 'horizontal', gap: 20 } }, [
    button('delBtn', { skinName: 'ButtonRedMSkin', msg: words.delete20072, width: 200 }),
    button('replyBtn', { skinName: 'ButtonBlueMSkin', msg: words.reply20117, width: 200 }),
    button('getBtn', { skinName: 'ButtonGreenMSkin', msg: words.claim20088, width: 260 }),
  ]),
]);

/**
 * The text box is an input called `contentTxt`, the same name that EmailDetailSkin gives to a
 * label, so code for one window can't treat the other's part alike. It takes at most 200
 * characters over several lines. It ends at 168 + 330 = 498, inside the sheet, which ends at 640 -
 * 110 = 530. The name stops at 118 + 320 = 438, short of the stamp, which begins at 600 - 44 - 96
 * = 460.
 */
export const EmailSendSkin = popUpSkin('EmailSendSkin', { width: 600, height: 640, centerY: -60 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.writeMail20122 }),
  image('', { source: 'letter_sheet', left: 34, right: 34, top: 56, bottom: 110 }),
  image('', { source: 'letter_stamp', right: 44, top: 62, width: 96, height: 96, takesTouch: false }),
  image('', { source: 'sign_friend', x: 60, y: 88 }),
  label('nameTxt', { ...text.heading, x: 118, y: 98, width: 320, fit: true }),
  image('', { source: 'line_dark', left: 60, right: 150, top: 150 }),
  input('contentTxt', {
    ...text.body,
    lineSpacing: 3,
    multiline: true,
    maxLength: 200,
    wordWrap: true,
    x: 62,
    y: 168,
    width: 476,
    height: 330,
  }),
  button('sendBtn', { skinName: 'ButtonGreenMSkin', msg: words.send20121, centerX: 0, bottom: 34, width: 260 }),
]);
