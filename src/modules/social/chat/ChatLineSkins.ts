import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { text } from '#ui/kit/text';

const name = { ...text.row, size: 19, color: '#663322' } as const;
const level = { ...text.icon, size: 15, height: 20, valign: 'middle' } as const;
const speech = {
  ...text.body,
  color: '#ffffff',
  height: 58,
  valign: 'middle',
  wordWrap: true,
} as const;
const states = (plain: string, link: string) => ({
  link: { contentBg: { source: link } },
  notice: { contentBg: { source: plain === 'chat_other' ? 'chat_notice' : plain } },
  recruit: { contentTxt: { width: 330 } },
});

/** What another player says. "link" for what can be tapped, "notice" for the game's own lines, "recruit" for guilds. */
export const OtherChatItemSkin = skin(
  'OtherChatItemSkin',
  { width: 572, height: 117, states: states('chat_other', 'chat_link') },
  [
    group('txG', { x: 0, y: 8, width: 86, height: 86 }),
    image('levelBg', { source: 'capsule_gold', x: 16, y: 83, width: 54, height: 25 }),
    label('levelTxt', { ...level, x: 18, y: 85, width: 50 }),
    group('nameGroup', { x: 104, y: 5, layout: { kind: 'horizontal', gap: 5, align: 'center' }, takesTouch: false }, [
      image('vipIcon', { width: 34, height: 34 }),
      image('genderImg0', { width: 24, height: 24 }),
      label('nameTxt', name),
    ]),
    label('timeTxt', { ...text.hint, size: 15, right: 4, y: 12, width: 120, align: 'right' }),
    image('contentBg', { source: 'chat_other', x: 89, y: 39, width: 300, height: 73 }),
    label('contentTxt', { ...speech, x: 121, y: 43, width: 380 }),
    button('applyBtn', {
      skinName: 'ButtonGreenSSkin',
      right: 10,
      y: 50,
      width: 110,
      msg: words.apply190311,
      visible: false,
    }),
    iconButton('tranBtn', 'chat_translate', { right: 0, y: 44, width: 60, height: 60, visible: false }),
  ],
);

/** What the player says, from the right. */
export const SelfChatItemSkin = skin(
  'SelfChatItemSkin',
  { width: 572, height: 117, states: states('chat_mine', 'chat_mine_link') },
  [
    group('txG', { x: 486, y: 8, width: 86, height: 86 }),
    image('levelBg', { source: 'capsule_gold', x: 502, y: 83, width: 54, height: 25 }),
    label('levelTxt', { ...level, x: 504, y: 85, width: 50 }),
    group(
      'nameGroup',
      { right: 104, y: 5, layout: { kind: 'horizontal', gap: 5, align: 'center' }, takesTouch: false },
      [
        label('nameTxt', name),
        image('genderImg0', { width: 24, height: 24 }),
        image('vipIcon', { width: 34, height: 34 }),
      ],
    ),
    label('timeTxt', { ...text.hint, size: 15, x: 4, y: 12, width: 120 }),
    image('contentBg', { source: 'chat_mine', right: 89, y: 39, width: 300, height: 73 }),
    label('contentTxt', { ...speech, right: 121, y: 43, width: 380, align: 'right' }),
    button('applyBtn', {
      skinName: 'ButtonGreenSSkin',
      x: 10,
      y: 50,
      width: 110,
      msg: words.apply190311,
      visible: false,
    }),
  ],
);

/** A fight that was shared: who won, who lost, and the way to see it. It lies in the bubble of its line. */
export const ZhanbaoShareSkin = skin('ZhanbaoShareSkin', { width: 372, height: 60 }, [
  image('img_p1Logo', { x: 0, y: -1, width: 32, height: 32 }),
  label('lbl_p1Txt', { ...text.row, size: 18, x: 40, y: 2, width: 256, height: 26, valign: 'middle', fit: true }),
  image('img_p2Logo', { x: 0, y: 29, width: 32, height: 32 }),
  label('lbl_p2Txt', {
    ...text.row,
    size: 18,
    color: '#9a7a5e',
    x: 40,
    y: 32,
    width: 256,
    height: 26,
    valign: 'middle',
    fit: true,
  }),
  iconButton('btn_play', 'btn_play', { right: 0, y: 1, width: 58, height: 58 }),
]);
