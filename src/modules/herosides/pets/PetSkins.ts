/*
 * Describes the pet screens as nested data: a skin has a name, a size and a list of parts, and the
 * named parts become the fields that the view classes reach, as PetSkillTabItem does with cellC
 * and lockC. Renaming a part therefore means changing the code that uses it, while parts with an
 * empty name are mere decoration or layout. Measures that several parts share are constants spread
 * into their properties, and look builds one half of the tier window, called at x 50 and 310 for
 * the present and the next tier. Its const type parameters keep the part names as literal types.
 */
import * as words from '#data/words';
import { button, group, image, label, skin, variant } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { boxed, centred, text } from '#ui/kit/text';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { attribute, costs, counter, heads, stage } from './petPieces';

/**
 * For parts that are there to be looked at. In a skill tab the lock covers the same 84 by 84
 * square as the cell, both at 10, 10, and a touch on it is meant to choose the tab, not to end at
 * the lock. It is spread at the end of the properties or beside them, and nothing that follows it
 * sets takesTouch again.
 */
const still = { takesTouch: false } as const;

/** A pet in the row of heads; the chosen one stands in the light. Who isn't there yet shows a shadow and a lock. */
export const PetHeadTabItemSkin = skin(
  'PetHeadTabItemSkin',
  {
    width: 124,
    height: 116,
    states: {
      down: {
        glowImg: { visible: true },
        bgImg: { source: 'cell_5', x: 14, y: -8, width: 96, height: 96 },
        headImg: { x: 25, y: 3, width: 74, height: 74 },
        nameTxt: { color: '#ffe27a' },
      },
    },
  },
  [
    image('glowImg', { source: 'glow', x: -12, y: -32, width: 148, height: 148, visible: false }),
    image('bgImg', { source: 'cell_3', x: 20, y: 0, width: 84, height: 84 }),
    image('headImg', { x: 29, y: 9, width: 66, height: 66 }),
    image('lockImg', { x: 29, y: 9, width: 66, height: 66 }),
    label('nameTxt', { ...text.icon, size: 18, x: 2, y: 87, width: 120, fit: true }),
    image('dianImg', { source: 'dot', x: 92, y: -8, visible: false }),
  ],
);

/** A skill that can be chosen, with its level; what a later tier opens is under a lock. */
export const PetSkillTabItemSkin = skin(
  'PetSkillTabItemSkin',
  { width: 104, height: 104, states: { down: { ringImg: { visible: true } } } },
  [
    image('ringImg', { source: 'avatar_ring', x: 0, y: 0, width: 104, height: 104, visible: false }),
    group('cellC', { x: 10, y: 10, width: 84, height: 84, passThrough: true }),
    group('lockC', { x: 10, y: 10, width: 84, height: 84, visible: false, ...still }, [
      image('', { source: 'round_grey', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.8 }),
      image('', { source: 'mark_lock', centerX: 0, centerY: 0, width: 40, height: 40 }),
    ]),
  ],
);

/** How the pet looks at a tier, and how far it can grow then. */
const look = <const Place extends string, const Cap extends string, const Value extends string>(
  place: Place,
  cap: Cap,
  value: Value,
  x: number,
) =>
  [
    image('', { source: 'glow', x: x - 10, y: 62, width: 200, height: 180, ...still }),
    group(place, { x: x + 90, y: 226, ...still }),
    label(cap, { ...text.quiet, msg: words.levelCap21290, x, y: 244, width: 116, fit: true }),
    label(value, { ...text.heading, size: 23, x: x + 116, y: 241, width: 60, align: 'right' }),
  ] as const;

/**
 * The area of one tab's content, shared by levelC and skillC, which lie on the same spot; skillC
 * starts hidden so that only the first is seen. The lower part is 506 high and the tabs take 54 at
 * its top, so a page starts 2 below them and is 506 - 56 = 450 high. Whatever is placed by its y
 * within a page has to fit into that height together with the tray at the bottom.
 */
const page = { left: 0, right: 0, top: 56, bottom: 0, passThrough: true } as const;
/**
 * The sunk panel at the foot of both pages. In a page of 640 by 450 it is 640 - 48 = 592 wide and
 * starts at 450 - 20 - 176 = 254. What stands above it must end before that: the skill's
 * description does so at 118 + 130 = 248, which leaves 6. A taller tray or a longer description
 * would make the two overlap.
 */
const tray = { left: 24, right: 24, bottom: 20, height: 176 } as const;
/**
 * The large button of a tray. Its top is at 176 - 18 - 84 = 74, so the costs have the 74 above it;
 * the picture of the activation prop ends at 8 + 58 = 66. In the level tray four groups hold such
 * a button at the same place, one upon the other, and PetPanel picks among them by visibility
 * alone. Just levelUpC starts visible, so a new group needs visible: false here and a line in
 * PetPanel.
 */
const wide = { centerX: 0, bottom: 18, width: 400, height: 84 } as const;
/**
 * A line of text that takes the place of the button and its costs when there is nothing to raise.
 * Size 26 comes after the spreads, so it wins over a size that they bring. maxTxt has a fixed
 * message, while lockTxt has none, because PetSkills writes the reason into it. Both start hidden.
 * The width of 500 leaves 46 on either side of the 592 wide tray.
 */
const most = { ...text.number, ...centred, size: 26, centerX: 0, bottom: 66, width: 500 } as const;

/**
 * Fills the parent, for the two confirming windows. They are siblings of contentC, not children,
 * so that their dimmer covers the whole screen even where fitBarn makes contentC smaller, and they
 * follow it in the list so that they lie above it. The window inside has its own size and is
 * centred, 540 by 560 for a tier and 540 by 444 for a skill tier.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A pet on its stage before the barn, all heads below it, and what makes it stronger. */
export const PetMainNewSkin = skin('PetMainNewSkin', { width: 640, height: 1136 }, [
  group('contentC', { x: 0, y: 0, width: 640, height: 1136, passThrough: true }, [
    // Longer phones show more of the sky.
    group('stageC', { left: 0, right: 0, bottom: 506, height: 630, passThrough: true }, [
      ...stage,
      iconButton('previewBtn', 'sign_eye', { x: 16, y: 82, width: 52, height: 52 }),
      iconButton('resetBtn', 'sign_refresh', { x: 16, y: 138, width: 52, height: 52 }),
      counter('resC0', 'prop19', 'res0Txt', 'gold0Txt'),
      counter('resC1', 'prop20', 'res1Txt', 'gold1Txt'),
      heads,
    ]),
    button('closeBtn', { skinName: 'BackButtonSkin', x: 12, y: 14 }),
    button('helpBtn', { skinName: 'HelpButtonSkin', right: 12, y: 14 }),

    group('lowerC', { left: 0, right: 0, height: 506, bottom: 0, passThrough: true }, [
      image('', { source: 'panel_lower', left: -200, right: -200, top: 44, bottom: -20 }),
      group(
        'tabC',
        { x: 16, y: 0, width: 608, height: 54, passThrough: true, layout: { kind: 'horizontal', gap: 8 } },
        [
          button('', { skinName: 'TabButtonSkin', width: 200, msg: words.upgrade21244 }),
          button('', { skinName: 'TabButtonSkin', width: 200, msg: words.skills190201 }),
        ],
      ),

      group('levelC', page, [
        group('', { x: 24, y: 16, width: 592, height: 44, ...still }, [
          // As wide as its text, so that it grows about its own middle.
          label('levelTxt', { ...text.number, size: 32, x: 4, y: 2 }),
        ]),
        group('', { x: 24, y: 66, width: 592, height: 54, ...still }, [
          attribute('hpTxt', 'attr_health', words.health20172, 0),
          attribute('attackTxt', 'attr_attack', words.attack20171, 300),
          group('effpos1', { x: 146, y: 27 }),
          group('effpos2', { x: 446, y: 27 }),
        ]),
        label('ts_explain', {
          ...text.hint,
          ...boxed,
          size: 18,
          x: 40,
          y: 132,
          width: 560,
          height: 66,
          lineSpacing: 4,
        }),
        group('trayC', tray, [
          image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0, ...still }),
          group('levelUpC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
            costs('prop19', 'upResTxt', 'upGoldTxt'),
            button('upBtn', { ...wide, skinName: 'ButtonGreenLSkin', msg: words.upgrade21244 }),
          ]),
          group('tierC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true, visible: false }, [
            costs('prop19', 'tierResTxt', 'tierGoldTxt'),
            button('tierBtn', { ...wide, skinName: 'ButtonGoldLSkin', msg: words.tierUp21289 }),
          ]),
          group('activeC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true, visible: false }, [
            image('activeImg', { source: 'prop51', x: 222, y: 8, width: 58, height: 58, ...still }),
            label('activeTxt', { ...text.number, x: 290, y: 18, width: 150, fit: true }),
            button('activeBtn', { ...wide, skinName: 'ButtonGoldLSkin', msg: words.activate21608 }),
          ]),
          group('skillTierC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true, visible: false }, [
            costs('prop20', 'skillTierResTxt', 'skillTierGoldTxt'),
            button('skillTierBtn', { ...wide, skinName: 'ButtonPurpleMSkin', msg: words.skillTierUp190547 }),
          ]),
          label('maxTxt', { ...most, msg: words.maxLevel190068, visible: false }),
        ]),
      ]),

      group('skillC', { ...page, visible: false }, [
        group('skillTab', {
          x: 88,
          y: 8,
          width: 464,
          height: 104,
          passThrough: true,
          layout: { kind: 'horizontal', gap: 16 },
        }),
        group('', { x: 24, y: 118, width: 592, height: 130, passThrough: true }, [
          image('', { source: 'panel_white', left: 0, right: 0, top: 0, bottom: 0, ...still }),
          group('skillCellC', { x: 18, y: 23, width: 84, height: 84, passThrough: true }),
          label('skillNameTxt', { ...text.heading, size: 22, x: 118, y: 10, width: 458, fit: true, ...still }),
          label('descTxt', { ...text.body, size: 19, x: 118, y: 40, width: 458, height: 82, ...still }),
        ]),
        group('', tray, [
          image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0, ...still }),
          group('skillCostC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
            costs('prop20', 'skillResTxt', 'skillGoldTxt'),
            button('skillBtn', { ...wide, skinName: 'ButtonGreenLSkin', msg: words.upgrade21244 }),
          ]),
          label('lockTxt', { ...most, visible: false }),
        ]),
      ]),
    ]),
  ]),
  group('tierWinC', { ...whole, visible: false }, [
    dimmer('tierBg'),
    group('tierWin', { width: 540, height: 560, centerX: 0, centerY: 0 }, [
      ...windowFrame({ title: 'tierTitleTxt', close: 'tierCloseBtn', msg: words.petTierUp190172 }),
      image('', { source: 'panel_sunk', x: 34, y: 62, width: 472, height: 220, ...still }),
      ...look('nowC', 'levelCap', 'nowCapTxt', 50),
      image('', { source: 'arrow_to', centerX: 0, y: 134, ...still }),
      ...look('nextC', 'levelCap0', 'nextCapTxt', 310),
      group('nextSkillC', { x: 44, y: 298, width: 84, height: 84, passThrough: true }),
      label('ts_jsjltxt', {
        ...text.heading,
        size: 21,
        msg: words.newSkill21295,
        x: 146,
        y: 302,
        width: 350,
        fit: true,
      }),
      label('ts_description', { ...text.hint, msg: words.aNewTierLifts190242, x: 146, y: 332, width: 350, height: 48 }),
      group('', { x: -26, y: 388, width: 540, height: 60, ...still }, [costs('prop19', 'winResTxt', 'winGoldTxt')]),
      button('tierSureBtn', {
        skinName: 'ButtonGoldLSkin',
        msg: words.tierUp190202,
        centerX: 0,
        bottom: 34,
        width: 300,
      }),
    ]),
  ]),

  group('skillWinC', { ...whole, visible: false }, [
    dimmer('skillBg'),
    group('skillWin', { width: 540, height: 444, centerX: 0, centerY: 0 }, [
      ...windowFrame({ title: 'skillTitleTxt', close: 'skillCloseBtn', msg: words.skillTierUp190547 }),
      image('', { source: 'panel_sunk', x: 34, y: 62, width: 472, height: 200, ...still }),
      image('', { source: 'glow', x: 40, y: 62, width: 200, height: 190, ...still }),
      image('', { source: 'glow', x: 300, y: 62, width: 200, height: 190, ...still }),
      group('plainC', { x: 140, y: 236, ...still }),
      group('litC', { x: 400, y: 236, ...still }),
      image('', { source: 'arrow_to', centerX: 0, y: 134, ...still }),
      group('', { x: -26, y: 274, width: 540, height: 60, ...still }, [costs('prop20', 'sureResTxt', 'sureGoldTxt')]),
      button('skillSureBtn', {
        skinName: 'ButtonGoldLSkin',
        msg: words.skillTierUp190547,
        centerX: 0,
        bottom: 34,
        width: 300,
      }),
    ]),
  ]),
]);
/**
 * The same parts under a second name, with no changes of its own: a part added to PetMainNewSkin
 * is here as well. Tablets are fitted by scale instead, in fitBarn. At a height of 853 the scale
 * is 853 / 1136, about 0.75, unless PAD_SCALE is smaller; contentC then keeps a height of 1136 in
 * its own measure and moves right by about 80 to stay in the middle of 640.
 */
export const PetMainNewPadSkin = variant(PetMainNewSkin, 'PetMainNewPadSkin', {});

/** Every pet as it will be one day. */
export const PetInfoMainSkin = skin('PetInfoMainSkin', { width: 640, height: 1136 }, [
  group('contentC', { x: 0, y: 0, width: 640, height: 1136, passThrough: true }, [
    group('stageC', { left: 0, right: 0, bottom: 506, height: 630, passThrough: true }, [...stage, heads]),
    button('closeBtn', { skinName: 'BackButtonSkin', x: 12, y: 14 }),
    group('lowerC', { left: 0, right: 0, height: 506, bottom: 0, passThrough: true }, [
      image('', { source: 'panel_lower', left: -200, right: -200, top: 14, bottom: -20 }),
      image('', { source: 'ribbon_gold_m', centerX: 0, y: -16, ...still }),
      label('fullTxt', {
        ...text.title,
        size: 29,
        outlineColor: '#8a4310',
        msg: words.fullyGrown190234,
        centerX: 0,
        y: 9,
        width: 290,
        fit: true,
      }),
      label('levelTxt', { ...text.number, size: 32, centerX: 0, y: 82, width: 400, align: 'center' }),
      group('', { x: 24, y: 134, width: 592, height: 54, ...still }, [
        attribute('hpTxt', 'attr_health', words.health20172, 0),
        attribute('attackTxt', 'attr_attack', words.attack20171, 300),
      ]),
      image('', { source: 'panel_sunk', x: 24, y: 204, width: 592, height: 168, ...still }),
      label('', { ...text.heading, ...centred, size: 21, msg: words.skills190201, centerX: 0, y: 216, width: 400 }),
      group('skillC', { x: 24, y: 260, width: 592, height: 84, passThrough: true }),
      label('ts_explain', { ...text.hint, size: 18, x: 40, y: 396, width: 560, align: 'center', lineSpacing: 4 }),
    ]),
  ]),
]);
/**
 * Also without changes of its own. In both screens the stage is 630 high and the lower part 506,
 * together the 1136 that fitBarn takes as HEIGHT, and both are fixed to the bottom, so additional
 * height opens above the stage. Changing either height means changing the other, the bottom of
 * stageC and that constant with it.
 */
export const PetInfoMainPadSkin = variant(PetInfoMainSkin, 'PetInfoMainPadSkin', {});
