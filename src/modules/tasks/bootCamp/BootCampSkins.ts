/*
 * Lays out the camp's window, and a smaller one for picking a pack, as plain data. Four pages fill
 * the same box between the upper and lower bars, and the first alone starts visible, so changing
 * tabs means changing `visible`. Names of parts become fields of a view typed with `Parts`, across
 * all pages at once: a name has to be unique within the window, and a rename has to reach the
 * classes that use it. An empty name is for a part that no code looks up. Later parts are drawn
 * over earlier ones, and several places here rely on that.
 */
import * as words from '#data/words';
import { button, group, image, label, list, progress, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { currency, dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/** Between the strip above and the tabs below. */
const page = { left: 0, right: 0, top: 58, bottom: 96 } as const;
/**
 * All head pictures share this one box at the page's upper edge, so one can lie exactly over
 * another and hide it. An id outside the union doesn't compile, so the picture of a new page needs
 * its name added there.
 */
const view = (id: '' | 'challengeBg' | 'bountyBg' | 'levelBg' | 'noviceBg', source: string) =>
  image(id, { source, x: 0, y: 0, width: 640, height: 236 });
/**
 * Has no `y`; whoever uses it adds one. From x 22 a width of 340 ends at 362, which leaves the
 * right 278 of the picture free, and longer text wraps.
 */
const title = { ...text.plate, size: 27, align: 'left', x: 22, width: 340, lineSpacing: -8, wordWrap: true } as const;

/** A track among others. Its icon is the red point. */
const track = <const Name extends string>(name: Name) =>
  skin(name, { width: 84, height: 84, states: { down: { bgImg: { source: 'btn_gold_square' } } } }, [
    image('bgImg', { source: 'btn_purple_square', ...whole }),
    image('icon', { x: 16, y: 4, width: 52, height: 52 }),
    label('nameTxt', { ...text.icon, size: 15.5, x: 3, y: 46, width: 78, height: 32, valign: 'bottom', fit: true }),
    image('iconDisplay', { source: 'dot', right: -5, top: -6 }),
  ]);
export const ChallengeTabItemSkin = track('ChallengeTabItemSkin');
/**
 * Shares its parts with the skin above, so a change in `track` alters both.
 */
export const BountyMissionsTabItemSkin = track('BountyMissionsTabItemSkin');

/** A tab at the lower edge, as those of the town. */
export const BootCampTabSkin = skin(
  'BootCampTabSkin',
  {
    width: 126,
    height: 92,
    states: {
      down: {
        bgImg: { visible: true },
        tabImg: { x: 25, y: -22, width: 76, height: 76 },
        labelDisplay: { color: '#fff6c8', size: 19 },
      },
    },
  },
  [
    image('bgImg', { source: 'bar_bottom_on', x: -2, y: -26, width: 130, height: 118, visible: false }),
    image('tabImg', { x: 33, y: 4, width: 60, height: 60 }),
    label('labelDisplay', { ...text.icon, size: 18, x: 4, width: 118, bottom: 6, fit: true }),
    image('iconDisplay', { right: 4, top: -6 }),
  ],
);
/**
 * One description serves all four tabs. They have no names and are told apart by position, so
 * their order in `tabGroup` has to follow CHALLENGE, BOUNTY, STAGES and PACKS in CampBase.
 */
const tab = button('', { skinName: 'BootCampTabSkin' });

/**
 * The lock is hidden by default, so the disabled state has to turn it on, and it also fades the
 * label to half.
 */
export const BootCampDaySkin = skin(
  'BootCampDaySkin',
  {
    width: 84,
    height: 54,
    states: {
      down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } },
      disabled: { labelDisplay: { alpha: 0.5 }, lockImg: { visible: true } },
    },
  },
  [
    image('bgImg', { source: 'pill_off', ...whole }),
    label('labelDisplay', { ...text.icon, size: 19, left: 6, right: 6, centerY: -1, fit: true }),
    image('lockImg', { source: 'pic_lock', right: 4, top: 2, width: 22, height: 22, visible: false }),
    image('iconDisplay', { right: -4, top: -8 }),
  ],
);
/**
 * Seven stand side by side in `dayC`: 7 times 84 and 6 gaps of 5 make 618, just inside the 620 of
 * `dayScr`. A wider button or gap would make the row overflow.
 */
const day = button('', { skinName: 'BootCampDaySkin' });

/**
 * The bar starts at 228, 8 above the lower end of the head picture at 236, so no gap shows between
 * them. The group is empty here and gets its buttons from `showTendayChallengeTabItem`. The type
 * parameters and `as const` keep the literal names; without them fields such as `challengeTabC`
 * would lose their types.
 */
const tracks = <const Scroll extends string, const Tabs extends string>(scroll: Scroll, tabs: Tabs) =>
  [
    image('', { source: 'bar_bottom', left: 0, right: 0, y: 228, height: 112 }),
    scroller(scroll, { x: 12, y: 246, width: 616, height: 94 }, [
      group(tabs, { passThrough: true, layout: { kind: 'horizontal', gap: 5, paddingTop: 4 } }),
    ]),
  ] as const;
/**
 * Side margins only, which leave 604 of 640. Each scroller adds its own top and bottom.
 */
const rows = { left: 18, right: 18 } as const;

/**
 * `titleTxt` and `overTxt` lie on the same spot, so ChallengeTab never shows both. The list's gap
 * of 0 is part of the row distance that ChallengeTab scrolls by, so a new gap has to go into its
 * PITCH as well. At a height of 1136 the page has 982, and 982 - 374 - 92 leaves 516 for the rows.
 */
const challenge = group('challengeG', { ...page, passThrough: true }, [
  image('', { source: 'panel_lower', left: -120, right: -120, top: 330, bottom: -20 }),
  // The deals' own picture, behind those of the tracks.
  view('', 'bootCamp_tenDayChallengeBg7_jpg'),
  view('challengeBg', 'bootCamp_tenDayChallengeBg1_jpg'),
  label('titleTxt', { ...title, y: 60 }),
  label('progressTxt', { ...text.gold, size: 22, x: 22, y: 150, width: 320, fit: true }),
  iconButton('helpBtn', 'btn_help', { x: 18, y: 176, width: 56, height: 56, scaleX: 0.85, scaleY: 0.85 }),
  ...tracks('challengeTabScr', 'challengeTabC'),
  label('dayTitleTxt', { ...text.quiet, x: 22, y: 348, width: 60 }),
  label('goalTxt', { ...text.quiet, x: 100, y: 348, width: 200, fit: true }),
  label('prizeTitleTxt', { ...text.quiet, x: 354, y: 348, width: 240, fit: true }),
  scroller('challengeScr', { ...rows, top: 374, bottom: 92 }, [
    list('challengeList', { layout: { kind: 'vertical', gap: 0 } }),
  ]),
  label('overTxt', { ...title, y: 60 }),
  button('oneKeyGetBtn', { skinName: 'ButtonGreenLSkin', centerX: 0, bottom: 14, width: 300 }),
]);

/**
 * The two grounds for chests overlap, and BountyTab fills one at a time. `chest2C` is 435 wide but
 * drawn 1.36 times as large, about 592, which matches `chestC`; positions inside it are in its own
 * unscaled units. `goBtn` and `bountyLockTxt` share the lower edge, so one has to be hidden while
 * the other shows.
 */
const bounty = group('bountyG', { ...page, passThrough: true, visible: false }, [
  view('bountyBg', 'bootCamp_bountyMissionBg1_jpg'),
  label('bountyTitleTxt', { ...title, y: 60 }),
  label('scoreTxt', { ...text.gold, size: 21, x: 22, y: 138, width: 270, lineSpacing: -6, wordWrap: true }),
  ...tracks('bountyTabScr', 'bountyTabC'),
  group('chestC', { left: 24, top: 456, width: 592, height: 420, passThrough: true }),
  group('chest2C', { left: 24, top: 470, width: 435, height: 270, scaleX: 1.36, scaleY: 1.36, passThrough: true }),
  label('bountyLockTxt', { ...text.plate, size: 21, left: 40, right: 40, bottom: 34, align: 'center', fit: true }),
  button('goBtn', { skinName: 'ButtonBlueLSkin', centerX: 0, bottom: 18, width: 300 }),
]);

/**
 * `levelTitleG` comes after the unnamed picture and `levelOverTxt`, so its own picture covers both
 * while it is visible. Hiding it uncovers the picture, but `levelOverTxt` starts hidden and has to
 * be shown as well.
 */
const level = group('levelG', { ...page, passThrough: true, visible: false }, [
  image('', { source: 'panel_lower', left: -120, right: -120, top: 224, bottom: -20 }),
  // Seen when nobody waits at a stage any more.
  view('', 'bootCamp_tenDayChallengeBg3_jpg'),
  label('levelOverTxt', { ...title, msg: words.stageChallenge302685, y: 96, visible: false }),
  group('levelTitleG', { x: 0, y: 0, width: 640, height: 236, takesTouch: false }, [
    view('levelBg', 'bootCamp_levelChallege1_jpg'),
    image('levelHeroImg', { source: 'free_hero_icon1', x: 18, y: 74, width: 104, height: 104 }),
    label('levelTxt1', { ...text.plate, size: 25, align: 'left', x: 134, y: 68, width: 270, fit: true }),
    label('levelTxt2', { ...text.light, x: 134, y: 102, width: 250, lineSpacing: -4, wordWrap: true }),
    label('levelTxt3', { ...text.timer, x: 134, y: 152, width: 250, fit: true }),
    progress('levelPro', { skinName: 'LevelChallengeProgressSkin', x: 134, y: 180, width: 200, height: 24 }),
  ]),
  image('', { source: 'line', left: 0, right: 0, top: 234 }),
  scroller('levelScr', { ...rows, top: 246, bottom: 6 }, [
    list('levelList', { layout: { kind: 'vertical', gap: 10 } }),
  ]),
]);
/**
 * `levelPro` refers to this skin by a string, so both have to be renamed together. It is used
 * there at 200 by 24 instead of the size given here.
 */
export const LevelChallengeProgressSkin = skin('LevelChallengeProgressSkin', { width: 154, height: 21 }, [
  image('', { source: 'bar_m', ...whole }),
  image('thumb', { source: 'bar_m_green', x: 4, y: 4, height: 13 }),
  label('labelDisplay', { ...text.bar, size: 14, left: 0, right: 0, centerY: 0 }),
]);

/**
 * The padding of 10 in the day strip leaves room for `iconDisplay`, which reaches 8 above its
 * button and so stays 2 inside the scroller. The panel starts at 296, 10 above the end of the day
 * bar at 228 + 78 = 306, so they overlap without a gap.
 */
const novice = group('noviceG', { ...page, passThrough: true, visible: false }, [
  image('', { source: 'panel_lower', left: -120, right: -120, top: 296, bottom: -20 }),
  view('noviceBg', 'bootCamp_noviceBg_jpg'),
  image('noviceTitleImg', { source: 'act_304a_en', x: 10, y: 66, width: 336, height: 91 }),
  label('', { ...text.plate, msg: words.rookieDeals302622, x: 104, y: 94, width: 196, fit: true }),
  image('', { source: 'bar_bottom', left: 0, right: 0, y: 228, height: 78 }),
  scroller('dayScr', { x: 10, y: 232, width: 620, height: 70 }, [
    group('dayC', { passThrough: true, layout: { kind: 'horizontal', gap: 5, paddingTop: 10 } }, [
      day,
      day,
      day,
      day,
      day,
      day,
      day,
    ]),
  ]),
  scroller('noviceScr', { ...rows, top: 318, bottom: 6 }, [
    list('noviceList', { layout: { kind: 'vertical', gap: 10 } }),
  ]),
]);

/**
 * The pages come before both bars and so lie under them, reaching 4 beneath each (58 against 62,
 * 96 against 100), which hides the seams. The upper bar is the lower one's picture turned over:
 * from 62 the negative scale takes it up to 0. The back button ends at 126 and the tabs start at
 * 130; four of 126 with three gaps of 1 make 507 and end at 637 of 640.
 */
export const BootCampMainSkin = skin('BootCampMainSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'bootCampMainBg_jpg', left: 0, right: 0, top: 26, height: 1400 }),
  challenge,
  bounty,
  level,
  novice,
  image('', { source: 'bar_bottom', left: 0, right: 0, top: 62, height: 62, scaleY: -1 }),
  label('dayTxt', { ...text.light, x: 18, y: 16, width: 270, fit: true }),
  currency('goldImg', 'goldTxt', 'coin', { right: 192, y: 10 }),
  currency('diamondImg', 'diamondTxt', 'diamond', { right: 14, y: 10 }),
  iconButton('goldBtn', 'mark_plus', { right: 178, y: 2, width: 50, height: 54 }),
  iconButton('diamondBtn', 'mark_plus', { right: 0, y: 2, width: 50, height: 54 }),
  image('', { source: 'bar_bottom', left: 0, right: 0, bottom: 0, height: 100 }),
  button('backBtn', { skinName: 'BootCampBackSkin', msg: words.back21378, x: 4, bottom: 0 }),
  group('tabGroup', { x: 130, bottom: 0, height: 92, passThrough: true, layout: { kind: 'horizontal', gap: 1 } }, [
    tab,
    tab,
    tab,
    tab,
  ]),
]);
/**
 * As high as a tab, so that both stand level on the lower bar.
 */
export const BootCampBackSkin = skin('BootCampBackSkin', { width: 122, height: 92 }, [
  image('', { source: 'btn_back', centerX: 0, y: 2, width: 60, height: 60 }),
  label('labelDisplay', { ...text.icon, size: 17, left: 2, right: 2, bottom: 6, fit: true }),
]);

/** Three packs, one of which can be had. */
export const ChooseOneSkin = skin('ChooseOneSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('contentGroup', { width: 580, height: 860, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.pickOf21520, ribbon: 'ribbon_gold_m' }),
    scroller('scr', { left: 30, right: 30, top: 66, bottom: 30 }, [
      list('itemList', { layout: { kind: 'vertical', gap: 14 } }),
    ]),
  ]),
]);
