import * as words from '#data/words';
import { button, group, image, input, label, list, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { iconButton } from '#ui/kit/ButtonSkins';
import { dimmer } from '#ui/kit/pieces';
import { boxed, text } from '#ui/kit/text';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** "down" is the chosen channel; a greyed one can still be tapped. Its icon is the red point. */
const channel = <const Name extends string>(name: Name, sign: string) =>
  skin(
    name,
    {
      width: 142,
      height: 62,
      states: {
        down: {
          bgImg: { source: 'tab_on', top: 0 },
          labelDisplay: { color: '#6b3512', outline: 0, weight: 800, centerY: 2 },
        },
        disabled: { signImg: { alpha: 0.45 }, labelDisplay: { color: '#b9a6d6' } },
      },
    },
    [
      image('bgImg', { source: 'tab_off', left: 0, right: 0, top: 6, bottom: 0 }),
      image('signImg', { source: sign, x: 9, centerY: 3, width: 40, height: 40 }),
      label('labelDisplay', {
        ...boxed,
        size: 17,
        weight: 700,
        color: '#f0e4ff',
        outline: 2,
        outlineColor: '#3b2147',
        lineSpacing: -4,
        wordWrap: true,
        left: 47,
        right: 4,
        height: 50,
        centerY: 4,
      }),
      image('iconDisplay', { right: -4, top: -6 }),
    ],
  );
export const ChatWorldTabSkin = channel('ChatWorldTabSkin', 'chat_tab1');
export const ChatGuildTabSkin = channel('ChatGuildTabSkin', 'chat_tab2');
export const ChatSystemTabSkin = channel('ChatSystemTabSkin', 'chat_tab3');
export const ChatServersTabSkin = channel('ChatServersTabSkin', 'chat_tab4');
export const ChatLanguageTabSkin = channel('ChatLanguageTabSkin', 'chat_tab5');

/** A switch of the settings: two buttons, one of which shows. */
const choice = <const On extends string, const Off extends string>(off: Off, on: On, y: number) =>
  [
    button(off, { skinName: 'ChatSwitchSkin', x: 14, y }),
    button(on, { skinName: 'ChatSwitchSkin', x: 14, y, skinState: 'selected', visible: false }),
  ] as const;
export const ChatSwitchSkin = skin(
  'ChatSwitchSkin',
  { width: 300, height: 50, states: { selected: { bgImg: { source: 'check_on' } } } },
  [
    image('bgImg', { source: 'check_off', x: 4, y: 6 }),
    label('labelDisplay', { ...text.lightRow, x: 54, width: 240, height: 50, valign: 'middle', fit: true }),
  ],
);

/** The window, this much lower than usual. */
const parts = (less: number) =>
  [
    dimmer('bgImg'),
    group('contentGroup', { x: 0, y: 2, width: 640, height: 900 - less }, [
      image('', { source: 'frame_window', left: 3, right: 3, top: -40, bottom: -8 }),
      image('', { source: 'bar_bottom', left: 23, right: 23, top: -14, height: 102, takesTouch: false }),
      image('', { source: 'paper_doodles_png', left: 25, right: 25, top: 84, height: 716 - less, takesTouch: false }),
      image('', { source: 'tab_rail', left: 25, right: 25, top: 78 }),
      group('channelGroup', { x: 33, y: 20, width: 574, height: 62, passThrough: true }, [
        button('', { skinName: 'ChatWorldTabSkin', x: 144, msg: words.world20406 }),
        button('', { skinName: 'ChatGuildTabSkin', x: 288, msg: words.guild20052 }),
        button('', { skinName: 'ChatSystemTabSkin', x: 432, msg: words.system190428 }),
        button('', { skinName: 'ChatServersTabSkin', x: 0, msg: words.crossServer190464, visible: false }),
        button('', { skinName: 'ChatLanguageTabSkin', x: 0 }),
      ]),
      scroller('cellScroller1', { x: 34, y: 92, width: 572, height: 699 - less }, [
        list('cellList1', { layout: { kind: 'vertical', gap: 0 } }),
      ]),
      group('nothing0', { x: 140, y: 320 - less / 2, width: 360, height: 260, takesTouch: false, visible: false }, [
        image('', { source: 'empty_page_png', centerX: 0, y: 0, width: 338, height: 234 }),
      ]),
      image('', { source: 'panel_plum', left: 22, right: 22, top: 796 - less, height: 84 }),
      group('newMsgGroup', { centerX: 0, y: 766 - less, width: 260, height: 46 }, [
        image('newMsgImg', { source: 'btn_gold_s', ...whole }),
        label('newMsgTxt', { ...text.icon, size: 19, outlineColor: '#8a4310', left: 16, right: 16, y: 9, fit: true }),
      ]),
      iconButton('settingBtn', 'sign_gear', { x: 34, y: 816 - less, width: 56, height: 56 }),
      group('sendGroup', { x: 98, y: 812 - less, width: 508, height: 62, passThrough: true }, [
        image('', { source: 'field', x: 0, y: 3, width: 358, height: 56 }),
        input('contentTxt', { ...text.body, x: 18, y: 5, width: 324, height: 52, valign: 'middle', maxLength: 80 }),
        button('sendBtn', { skinName: 'ButtonGreenMSkin', x: 368, y: 2, width: 140, msg: words.send20121 }),
      ]),
      label('sendHintTxt', { ...text.light, left: 100, right: 40, y: 830 - less, align: 'center', visible: false }),
      group('hideVipGroup', { x: 34, y: 676 - less, width: 330, height: 116, visible: false }, [
        image('', { source: 'panel_gold', ...whole }),
        ...choice('hideBtn0', 'hideBtn1', 6),
        ...choice('hideBtn3', 'hideBtn2', 58),
      ]),
    ]),
    closeHint('clickhintBg', { y: 946 - less }),
  ] as const;
export const ChatMainSkin = skin('ChatMainSkin', { width: 640, height: 1136 }, parts(0));
/** Tablets are low, and there has to be room for a tap below it. */
export const ChatMainPadSkin = skin('ChatMainPadSkin', { width: 640, height: 1136 }, parts(130));
