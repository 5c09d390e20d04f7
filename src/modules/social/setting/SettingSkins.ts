import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { bar, dimmer } from '#ui/kit/pieces';
import { sceneFrame } from '#ui/kit/sceneFrame';
import { boxed, centred, text } from '#ui/kit/text';
import { setupSlider } from './parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A wide button of paper with a picture: what it opens needs no colour. */
const paper = <const Name extends string>(name: Name, source: string) =>
  skin(
    name,
    {
      width: 256,
      height: 80,
      states: { down: { bgImg: { source: 'row_chosen' } }, disabled: { bgImg: { source: 'row_done' } } },
    },
    [
      image('bgImg', { source: 'row_paper', ...whole, bottom: -6 }),
      image('', { source: `setting_atlas_json.setting_${source}`, x: 12, y: 10, width: 60, height: 60 }),
      label('labelDisplay', {
        ...text.row,
        size: 20,
        left: 80,
        right: 12,
        height: 60,
        centerY: -1,
        valign: 'middle',
        lineSpacing: -6,
        wordWrap: true,
      }),
      image('iconDisplay', { right: -6, top: -8 }),
    ],
  );
export const SettingLangSkin = paper('SettingLangSkin', 'lang');
export const SettingGiftSkin = paper('SettingGiftSkin', 'gift');
export const SettingOffsetSkin = paper('SettingOffsetSkin', 'offset');
export const SettingServerSkin = paper('SettingServerSkin', 'server');
export const SettingExitSkin = paper('SettingExitSkin', 'exit');
export const SettingPasswordSkin = paper('SettingPasswordSkin', 'password');
export const SettingRegisterSkin = paper('SettingRegisterSkin', 'register');
export const SettingFeedbackSkin = paper('SettingFeedbackSkin', 'feedback');
export const SettingGroupSkin = paper('SettingGroupSkin', 'group');
export const SettingContactSkin = paper('SettingContactSkin', 'service');

/** The thumb shows what the slider makes louder. */
export const SettingSliderSkin = skin('SettingSliderSkin', { width: 320, height: 60 }, [
  image('', { source: 'bar_l', left: 0, right: 0, centerY: 0 }),
  image('thumb', { source: 'bar_l_green', x: 10, y: 20, height: 20 }),
  image('knob', { source: 'setting_atlas_json.setting_music', y: 0, width: 60, height: 60 }),
]);

/** What somebody is in one respect: caption and value in a sunk strip. */
const fact = <const Caption extends string, const Value extends string>(
  caption: Caption,
  value: Value,
  x: number,
  y: number,
  width = 258,
) =>
  group('', { x, y, width, height: 40, takesTouch: false }, [
    image('', { source: 'panel_sunk', ...whole }),
    label(caption, { ...text.quiet, size: 17, x: 14, y: 9, width: width * 0.5 - 32, fit: true }),
    label(value, { ...text.row, size: 19, right: 14, y: 8, width: width * 0.5, align: 'right', fit: true }),
  ]);

/** How far somebody has come: a picture and a number. While it is pressed, a bubble names it. */
const feat = <const Box extends string, const Value extends string>(box: Box, value: Value, sign: string, x: number) =>
  group(box, { x, y: 0, width: 168, height: 92, childrenTakeTouch: false }, [
    image('', { source: 'row_paper', ...whole, bottom: -4 }),
    image('', { source: `setting_atlas_json.setting_${sign}`, x: 8, y: 10, width: 72, height: 72 }),
    label(value, { ...text.number, ...centred, size: 25, x: 82, y: 28, width: 78 }),
  ]);

const profile = group('roleGroup', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
  group('txG', { x: 14, y: 12, width: 108, height: 108 }),
  image('dianImg', { source: 'dot', x: 104, y: 4, takesTouch: false }),
  // The name itself leads to a new one, too.
  group('renameBtn2', { x: 136, y: 12, width: 228, height: 41 }),
  group('nameGroup', { x: 136, y: 12, passThrough: true, layout: { kind: 'horizontal', gap: 6, align: 'center' } }, [
    image('genderImg', { width: 28, height: 28 }),
    label('nameTxt', { ...text.heading, size: 25, takesTouch: false }),
    group('', { width: 42, height: 41, passThrough: true }, [
      iconButton('renameBtn', 'btn_edit', { x: 2, width: 52, height: 52, scaleX: 0.78, scaleY: 0.78 }),
    ]),
  ]),
  group('idGroup', { right: 12, y: 12, width: 170, height: 41, childrenTakeTouch: false }, [
    label('idTxt', { ...text.quiet, size: 17, right: 32, y: 10, width: 130, align: 'right' }),
    image('', { source: 'sign_copy', right: 0, centerY: 0, width: 30, height: 30 }),
  ]),
  group('levelGroup', { x: 136, y: 66, width: 400, height: 46, takesTouch: false }, [
    image('', { source: 'capsule_gold', y: 6, width: 60, height: 34 }),
    label('levelTxt', { ...text.icon, size: 20, x: 4, y: 11, width: 52 }),
    bar('expPro', { x: 68, y: 9, width: 330 }, 'blue'),
  ]),
  fact('guildTitleTxt', 'guildTxt', 14, 134),
  fact('postTitleTxt', 'postTxt', 284, 134),
  group('', { x: 14, y: 180, width: 258, height: 40, takesTouch: false }, [
    image('', { source: 'panel_sunk', ...whole }),
    image('', { source: 'setting_atlas_json.setting_server', x: 8, y: 1, width: 38, height: 38 }),
    label('serverTxt', { ...text.row, size: 19, x: 52, y: 8, width: 192, align: 'right', fit: true }),
  ]),
  group('genderGroup', { x: 284, y: 180, width: 258, height: 40 }, [
    image('genderGrougImg', { source: 'panel_sunk', ...whole }),
    label('genderTxt', { ...text.row, size: 19, x: 14, y: 8, width: 190, fit: true, takesTouch: false }),
    group('genderArrow', { right: 5, y: 5, width: 46, height: 30, takesTouch: false }, [
      image('', { source: 'pill_off', ...whole }),
      image('', { source: 'pic_down', centerX: 0, centerY: 0 }),
    ]),
  ]),
  label('ts_jinduTxt', { ...text.heading, size: 21, x: 16, y: 232, width: 260 }),
  group('', { x: 14, y: 262, width: 528, height: 96, passThrough: true }, [
    feat('infoGroup1', 'stageTxt', 'stage', 0),
    feat('infoGroup2', 'towerTxt', 'tower', 180),
    feat('infoGroup3', 'arenaTxt', 'arena', 360),
  ]),
  label('heroTitleTxt', { ...text.quiet, x: 18, y: 374, width: 170, fit: true }),
  bar('heroPro', { x: 194, y: 371, width: 348 }, 'purple'),
  group('lineupGroup', { x: 14, y: 412, width: 528, height: 196, passThrough: true }, [
    image('', { source: 'panel_sunk', ...whole }),
    label('ts_arenaTxt', { ...text.heading, size: 21, x: 16, y: 12, width: 250, fit: true }),
    image('', { source: 'plate_power', x: 306, y: 4, width: 208, height: 50 }),
    image('', { source: 'attr_power', x: 318, y: 6, width: 42, height: 42 }),
    label('combatTxt', { ...text.gold, ...centred, x: 362, y: 14, width: 130 }),
    ...[0, 1, 2, 3, 4, 5].map((place) =>
      image('', { source: 'cell_empty', x: 12 + place * 84.25, y: 62, width: 81, height: 81, alpha: 0.75 }),
    ),
    group('heroC', { x: 12, y: 62, width: 505, height: 81, passThrough: true }),
    button('zhenrongBtn', {
      skinName: 'ButtonBlueSSkin',
      right: 14,
      y: 146,
      width: 150,
      msg: words.defenseLineup21049,
    }),
  ]),
  group('hideVipGroup', { x: 284, y: 222, width: 258, height: 116, visible: false }, [
    image('', { source: 'frame_card', ...whole }),
    button('hideBtn0', { skinName: 'ButtonBlueSSkin', x: 16, y: 10, width: 226, msg: words.male190469 }),
    button('hideBtn1', {
      skinName: 'ButtonGoldSSkin',
      x: 16,
      y: 10,
      width: 226,
      msg: words.male190469,
      visible: false,
    }),
    button('hideBtn2', { skinName: 'ButtonPurpleSSkin', x: 16, y: 58, width: 226, msg: words.female190470 }),
    button('hideBtn3', {
      skinName: 'ButtonGoldSSkin',
      x: 16,
      y: 58,
      width: 226,
      msg: words.female190470,
      visible: false,
    }),
  ]),
]);

const tiles = { kind: 'tile', columns: 2, gapX: 16, gapY: 16 } as const;
const settings = group('setGroup', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true, visible: false }, [
  group('', { x: 14, y: 12, width: 528, height: 158, passThrough: true }, [
    image('', { source: 'panel_sunk', ...whole }),
    label('ts_setting1Txt', { ...text.row, x: 20, y: 12, width: 150, height: 60, valign: 'middle', fit: true }),
    setupSlider('bgSlider', { skinName: 'SettingSliderSkin', x: 186, y: 12, width: 320, minimum: 0, maximum: 1 }),
    label('ts_setting2Txt', { ...text.row, x: 20, y: 84, width: 150, height: 60, valign: 'middle', fit: true }),
    setupSlider('effSlider', { skinName: 'SettingSliderSkin', x: 186, y: 84, width: 320, minimum: 0, maximum: 1 }),
  ]),
  group('btnGroup', { x: 14, y: 190, width: 528, passThrough: true, layout: tiles }, [
    button('langBtn', { skinName: 'SettingLangSkin', msg: words.language190408 }),
    button('giftBtn', { skinName: 'SettingGiftSkin', msg: words.giftCode190204 }),
    button('regBtn', { skinName: 'SettingRegisterSkin', msg: words.register190331 }),
    button('chgpwBtn', { skinName: 'SettingPasswordSkin', msg: words.changePassword20295 }),
    button('chgServerBtn', { skinName: 'SettingServerSkin', msg: words.switchServer20402 }),
    button('joinGroupBtn', { skinName: 'SettingGroupSkin', msg: words.community306550 }),
    button('feedbackBtn', { skinName: 'SettingFeedbackSkin', msg: words.feedback190436 }),
    button('contactServiceBtn', { skinName: 'SettingContactSkin', msg: words.contactSupport416007 }),
    button('topOffsetBtn', { skinName: 'SettingOffsetSkin', msg: words.screenPosition190206 }),
    button('exitBtn', { skinName: 'SettingExitSkin', msg: words.logOut20296 }),
  ]),
  label('creditsTxt', {
    ...text.hint,
    ...boxed,
    msg: words.iconsByLorcDelapouite429252,
    takesTouch: true,
    left: 20,
    right: 20,
    bottom: 2,
    height: 44,
    wordWrap: true,
    fit: true,
  }),
  group('autoGroup', { x: 14, y: 640, width: 528, height: 50, visible: false }, [
    button('autoBtn0', { skinName: 'SwitchSkin' }),
    button('autoBtn1', { skinName: 'SwitchSkin', skinState: 'selected' }),
  ]),
]);

/** Somebody else's card has no tabs, and nothing to change. */
const others = {
  group: { height: 846 },
  tabGroup: { visible: false },
  pageGroup: { top: 244 },
  renameBtn: { visible: false, inLayout: false },
  renameBtn2: { visible: false },
  expPro: { visible: false },
  genderArrow: { visible: false },
  zhenrongBtn: { visible: false },
  lineupGroup: { height: 156 },
};

export const SettingMainSkin = skin('SettingMainSkin', { width: 640, height: 1136, states: { others } }, [
  dimmer('bgImg'),
  group('group', { width: 600, height: 936, centerX: 0, centerY: 14 }, [
    ...sceneFrame('setting_top_png', 214, { title: 'titleTxt', close: 'closeBtn', msg: words.profile320040 }),
    group('tabGroup', { x: 18, y: 210, width: 564, height: 74, passThrough: true }, [
      image('', { source: 'panel_plum', ...whole }),
      group('tabs', { ...whole, passThrough: true }, [
        button('', { skinName: 'SettingTabSkin', x: 54, y: 12 }),
        button('', { skinName: 'SettingTabSkin', x: 294, y: 12 }),
      ]),
    ]),
    group('pageGroup', { left: 22, right: 22, top: 286, bottom: 22, passThrough: true }, [profile, settings]),
  ]),
]);
export const SettingTabSkin = skin(
  'SettingTabSkin',
  {
    width: 216,
    height: 50,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', ...whole }),
    label('labelDisplay', { ...text.icon, size: 21, left: 16, right: 16, centerY: -1, fit: true }),
    image('iconDisplay', { right: -4, top: -8 }),
  ],
);
