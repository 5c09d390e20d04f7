/*
 * Lays out the hero screen as data: the tier mark, the profession button, and the main skin with
 * its hall, name plate, tabs, pages and pop-ups. Small builders make the repeated pieces and take
 * only what differs between copies. The ids are the names by which the screen's code reaches the
 * parts, such as spiritTxt or jiejieBtn, so a renamed id must be renamed there too; an empty id
 * gives a part no such name. Several parts share one place or start hidden, and the code that
 * drives the screen decides which of them is seen.
 */
import * as words from '#data/words';
import { button, group, image, label, rect, skin, variant } from '#engine/parts';
import { stepMarks } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';

/** A mark of the hero's tier. */
export const StepMarkSkin = skin(
  'StepMarkSkin',
  { width: 38, height: 40, states: { down: { markImg: { source: 'step_on' } } } },
  [image('markImg', { source: 'step_off', centerX: 0, centerY: 0 })],
);

/** The hero's profession, at the end of its name plate. */
export const ProfessionSkin = skin('ProfessionSkin', { width: 54, height: 54 }, [
  image('', { source: 'disc_purple', left: 0, right: 0, top: 0, bottom: 0 }),
  image('iconDisplay', { x: 9, y: 8, width: 36, height: 36 }),
]);

/** What a step costs, after what is owned. */
const cost = <const Icon extends string, const Owned extends string, const Cost extends string>(
  icon: Icon,
  source: string,
  owned: Owned,
  price: Cost,
  x: number,
) =>
  group('', { x, y: 16, width: 262, height: 40, takesTouch: false }, [
    image('', { source: 'capsule', left: 8, right: 0, top: 1, bottom: 1 }),
    image(icon, { source, x: -2, y: -3, width: 46, height: 46 }),
    label(owned, { ...text.amount, color: '#d9c9ee', x: 48, y: 9, width: 92, align: 'right', fit: true }),
    label('', { ...text.amount, color: '#d9c9ee', text: '/', x: 142, y: 9, width: 16, align: 'center' }),
    label(price, { ...text.amount, color: '#ffffff', x: 160, y: 9, width: 90, fit: true }),
  ]);

/**
 * The negative y lifts these buttons out of lowerC: with its top at 578 they run from 516 to 568,
 * over the foot of the hall. Places are 60 apart, 52 for the button and 8 for the gap, and the
 * outer ones keep 14 from either edge, as 574 + 52 = 626 of 640. lockBtn and unlockBtn both stand
 * at 514, so one covers the other unless one is hidden.
 */
const sign = <const Id extends string>(id: Id, source: string, x: number) =>
  button(id, { skinName: 'IconButtonSkin', icon: source, x, y: -62, width: 52, height: 52 });

/**
 * Tabs follow each other every 153, from -2 to 457. Five are made for four places: the one for
 * stars and the one for breakthrough both stand at 304, so only one of them should show at a time.
 * They carry no id, which leaves their order within tabC and their msg to tell them apart.
 */
const tab = (x: number, msg: number) => button('', { skinName: 'TabButtonSkin', x, msg });

/**
 * Each box is 292 by 50, and the four stand in two columns at 0 and 300 and two rows at 0 and 56,
 * which fills the 592 of attributeC with a gap of 8. SHINES in HeroLevelUp holds the middles of
 * these boxes, for instance 300 + 146 = 446 and 56 + 25 = 81, so a box that moves or changes size
 * needs new numbers there. The boxes take no touch because proBtn2 lies beneath them and fills the
 * whole group.
 */
const attribute = <const Name extends string, const Value extends string>(
  name: Name,
  value: Value,
  icon: string,
  msg: number,
  x: number,
  y: number,
) =>
  group('', { x, y, width: 292, height: 50, takesTouch: false }, [
    image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'capsule_paper', x: 5, y: 4, width: 48, height: 42 }),
    image('', { source: icon, x: 9, y: 5, width: 40, height: 40 }),
    label(name, { ...text.quiet, size: 19, msg, x: 60, y: 14, width: 110, fit: true }),
    label(value, { ...text.heading, size: 23, x: 172, y: 11, width: 106, align: 'right', fit: true }),
  ]);

/**
 * The large buttons of costC share this place and differ in skin, words and height, so they cover
 * each other and one at a time should be visible. In a box 196 high, a button of 84 begins at 196
 * - 34 - 84 = 78, below the cost capsules, which end at 55. HeroStepUp moves jiejieBtn to centerX
 * 76 when a new skill is shown: its left edge goes from 96 to 172, past the skill cell that ends
 * at 139.
 */
const wide = { centerX: 0, bottom: 34, width: 400 } as const;
/**
 * The origin is half the width, so x names the middle of the line and any scaling keeps it
 * centred. Within changeC, which is scaled to 0.75 and starts at 80, the middle falls on 80 + 320
 * * 0.75 = 320, the centre of the hall. The lines are 50 apart here and 37.5 in the hall. They
 * start hidden, and whoever writes a text must also show it.
 */
const change = <const Id extends string>(id: Id, y: number) =>
  label(id, { ...text.plate, align: 'center', x: 320, y, originX: 210, originY: 16, width: 420, visible: false });

/**
 * Six pages lie on top of each other in this one area under the tabs, so an empty stretch of an
 * upper page must let touches through to the one below. Contents hung from the bottom move with
 * the height of the screen: at 1136 a page is 1136 - 578 - 50 = 508 high and costC begins at 292,
 * while the skills of statsC end at 270. A taller lower part widens that gap of 22, and a shorter
 * one eats it up.
 */
const page = { left: 0, right: 0, top: 50, bottom: 0, passThrough: true } as const;

/**
 * The hall with the figure fills the upper part, and the tabs with their contents the lower one. What longer phones have
 * more is shared between both.
 */
export const HeroInfoMainSkin = skin('HeroInfoMainSkin', { width: 640, height: 1136 }, [
  rect('', { left: -200, right: -200, top: -100, bottom: -100, fillColor: 0x24143a }),
  group('hallC', { x: 320, y: 0, originX: 320, width: 640, height: 640, passThrough: true }, [
    image('bgImg', { x: 0, y: 0, width: 640, height: 640 }),
    image('', { source: 'glow', x: 100, y: 110, width: 440, height: 380, alpha: 0.55, takesTouch: false }),
    group('roleEffC', { x: 320, y: 474, takesTouch: false }),
    group('roleC', { x: 320, y: 474, takesTouch: false }),
    // What has changed is written from the pedestal up to the chin.
    group('changeC', { x: 80, y: 166, scaleX: 0.75, scaleY: 0.75, takesTouch: false }, [
      change('changeTxt1', 435),
      change('changeTxt2', 385),
      change('changeTxt3', 335),
      change('changeTxt4', 285),
    ]),
  ]),

  group('nameC', { x: 0, y: 104, width: 640, height: 100, passThrough: true }, [
    button('closeBtn', { skinName: 'BackButtonSkin', x: 12, y: 0 }),
    image('', { source: 'plate_name', x: 120, y: 4, width: 400, height: 50 }),
    label('nameTxt', { ...text.plate, x: 188, y: 13, width: 264, fit: true }),
    image('elementImg', { x: 106, y: 2, width: 54, height: 54 }),
    button('professionBtn', { skinName: 'ProfessionSkin', x: 480, y: 2 }),
    image('gradeImg', { x: 546, y: -12, width: 84, height: 84, takesTouch: false }),
    group('starC', {
      x: 120,
      y: 58,
      width: 400,
      height: 44,
      takesTouch: false,
      layout: { kind: 'horizontal', gap: 0, pack: 'center' },
    }),
  ]),

  group('gearC', { x: 0, y: 178, width: 640, height: 290, passThrough: true }),
  button('leftBtn', { skinName: 'IconButtonSkin', icon: 'arrow_left', x: 112, y: 300, width: 60, height: 84 }),
  button('rightBtn', { skinName: 'IconButtonSkin', icon: 'arrow_right', x: 468, y: 300, width: 60, height: 84 }),
  image('risingImg', { source: 'grow_tier', x: 290, y: 180, visible: false, takesTouch: false }),

  group('lowerC', { left: 0, right: 0, top: 578, bottom: 0, passThrough: true }, [
    sign('commentBtn', 'sign_chat', 14),
    sign('shareBtn', 'sign_share', 74),
    sign('lockBtn', 'sign_unlock', 514),
    sign('unlockBtn', 'sign_lock', 514),
    sign('proBtn', 'sign_info', 574),
    group('combatC', { x: 320, y: -64, originX: 130, width: 260, height: 56, takesTouch: false }, [
      image('', { source: 'plate_power', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: 'attr_power', x: 10, y: 5, width: 46, height: 46 }),
      label('combatTxt', {
        ...text.gold,
        ...boxed,
        size: 30,
        x: 144,
        y: 28,
        originX: 88,
        originY: 18,
        width: 176,
        height: 36,
        fit: true,
      }),
    ]),

    image('', { source: 'panel_lower', left: -200, right: -200, top: 44, bottom: -20 }),
    group('tabC', { x: 16, y: 0, width: 608, height: 54, passThrough: true }, [
      tab(-2, words.upgrade21244),
      tab(151, words.equipment320008),
      tab(304, words.starUp23047),
      tab(304, words.breakthrough315902),
      tab(457, words.skins190504),
    ]),

    group('statsC', page, [
      label('levelTxt', {
        ...text.heading,
        size: 22,
        x: 128,
        y: 32,
        originX: 100,
        originY: 22,
        width: 200,
        height: 44,
        valign: 'middle',
      }),
      label('', {
        ...text.heading,
        size: 22,
        msg: words.tier25019,
        x: 300,
        y: 22,
        width: 84,
        align: 'right',
        fit: true,
      }),
      stepMarks({ x: 390, y: 12 }),
      group('attributeC', { x: 24, y: 62, width: 592, height: 108 }, [
        button('proBtn2', { skinName: 'IconButtonSkin', left: 0, right: 0, top: 0, bottom: 0, pressTo: 1 }),
        attribute('', 'hpTxt', 'attr_health', words.health20172, 0, 0),
        attribute('', 'attackTxt', 'attr_attack', words.attack20171, 300, 0),
        attribute('', 'armorTxt', 'attr_armor', words.armor20002, 0, 56),
        attribute('', 'speedTxt', 'attr_speed', words.speed20174, 300, 56),
        group('attributeEffC', { takesTouch: false }),
      ]),
      group('skillC', { x: 0, y: 178, width: 640, height: 92, passThrough: true }, [
        label('', { ...text.heading, size: 22, msg: words.skills190193, x: 28, y: 32, width: 104, fit: true }),
        group('skillRow', { x: 0, y: 0, width: 640, height: 92, passThrough: true }),
        group('skillEffC', { takesTouch: false }),
      ]),
    ]),

    group('levelC', page, [
      group('costC', { left: 24, right: 24, bottom: 20, height: 196 }, [
        image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
        group('levelCostC', { left: 0, right: 0, top: 0, height: 60, passThrough: true }, [
          cost('', 'prop1', 'prop1Txt', 'spiritTxt', 22),
          cost('', 'coin', 'goldTxt', 'levelGoldTxt', 308),
        ]),
        group('upC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
          button('upBtn', { ...wide, skinName: 'ButtonGreenLSkin', msg: words.upgrade21244, height: 84 }),
        ]),
        group('jiejieC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
          cost('', 'prop2', 'prop2Txt', 'drugTxt', 22),
          cost('', 'coin', 'goldTxt2', 'stepGoldTxt', 308),
          group('nextSkillC', { x: 26, y: 74, width: 150, height: 104, passThrough: true, visible: false }, [
            label('', { ...text.quiet, ...centred, size: 17, msg: words.newSkill21295, x: 0, y: 80, width: 150 }),
            group('nextSkillCellC', { x: 37, y: 0, width: 76, height: 76, passThrough: true }),
          ]),
          button('jiejieBtn', { ...wide, skinName: 'ButtonGoldLSkin', msg: words.tierUp21289, height: 84 }),
        ]),
        button('composeBtn', { ...wide, skinName: 'ButtonPurpleMSkin', msg: words.fuse23253, height: 76 }),
        button('awakenBtn', { ...wide, skinName: 'ButtonPurpleMSkin', msg: words.awaken23451, height: 76 }),
        button('breakBtn', { ...wide, skinName: 'ButtonPurpleMSkin', msg: words.breakthrough23452, height: 76 }),
        button('unsealBtn', { ...wide, skinName: 'ButtonPurpleMSkin', msg: words.unseal368533, height: 76 }),
        button('advancedBtn', { ...wide, skinName: 'ButtonBlueMSkin', msg: words.starUpGuide23453, height: 76 }),
        image('topImg', { centerX: 0, bottom: 16, width: 112, height: 112 }),
      ]),
    ]),

    group('equipC', page, [
      group('', { left: 24, right: 24, bottom: 20, height: 196 }, [
        image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
        button('takeoffAllBtn', {
          skinName: 'ButtonBlueMSkin',
          msg: words.takeOffAll190196,
          x: 26,
          y: 62,
          width: 240,
          height: 72,
        }),
        button('equipAllBtn', {
          skinName: 'ButtonGreenMSkin',
          msg: words.equipAll20010,
          x: 290,
          y: 62,
          width: 276,
          height: 72,
        }),
      ]),
    ]),
    group('starUpC', page),
    group('talentC', page),
    group('skinC', page),
  ]),

  group('shareC', { left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
    rect('shareBg', { left: -200, right: -200, top: -100, bottom: -100, fillAlpha: 0 }),
    group('shareBox', { x: 14, y: 376, width: 190, height: 134 }, [
      image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: 0 }),
      button('worldBtn', { skinName: 'ButtonBlueSSkin', msg: words.world20406, x: 20, y: 16, width: 150 }),
      button('guildBtn', { skinName: 'ButtonPurpleSSkin', msg: words.guild20052, x: 20, y: 68, width: 150 }),
    ]),
  ]),
  group('tipC', { x: 0, y: 0, takesTouch: false }),
  group('professionTip', { width: 150, height: 62, takesTouch: false, visible: false }, [
    image('', { source: 'tip', left: 0, right: 0, top: 0, height: 52 }),
    label('professionTxt', { ...text.row, ...centred, left: 8, right: 8, top: 13 }),
  ]),
  group('talkC', { x: 60, y: 420, width: 520, height: 120, visible: false, takesTouch: false }, [
    image('', { source: 'tip', left: 0, right: 0, top: 0, bottom: 0 }),
    label('talkTxt', { ...text.body, left: 28, right: 28, centerY: 0, align: 'center' }),
  ]),
]);
/**
 * The set of changes is empty, so this variant differs from the main skin by its name alone, and
 * an edit to the main skin's layout counts for both. It has to stand below HeroInfoMainSkin, which
 * must exist when this line runs.
 */
export const HeroInfoMainPadSkin = variant(HeroInfoMainSkin, 'HeroInfoMainPadSkin', {});
