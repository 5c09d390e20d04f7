/*
 * Describes the tavern screen on a field of 640 by 1136 as a tree of named parts, through which
 * the view and its helpers reach them. The constants at the top hold what the three summon panels
 * have in common, so that a change there moves the same part in each panel that uses it. Parts
 * that stand for two states of one thing lie on the same spot, and code elsewhere decides which is
 * visible. The result parts come last in the list, above the tavern, and the tablet skin is
 * derived from the finished phone skin.
 */
import { people } from '#core/parts';
import * as words from '#data/words';
import { button, group, image, label, skin, variant } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { centred, text } from '#ui/kit/text';
import { held, resultParts } from './show/resultParts';

/**
 * The panels start at y 0, 220 and 440, which leaves a gap of 8 between them. The last ends at 440
 * + 212 = 652, the height of `cellList1`, and `fitPad` reckons with the same 652.
 */
const panel = { x: 14, width: 612, height: 212 } as const;
/** Two heroes who may come. */
const guests = (left: string, right: string) =>
  people('', {}, [
    [left, 456, 188, 0.84],
    [right, 530, 194, 0.88],
  ]);
/**
 * It starts at x 62, just right of the gear, which ends at 8 + 52 = 60.
 */
const band = { x: 62, y: 2, width: 281, height: 71 } as const;
/**
 * The spreads come first, so the size, weight and place given here win over whatever the shared
 * styles hold.
 */
const titled = {
  ...text.amount,
  ...centred,
  size: 16.5,
  weight: 800,
  x: 142,
  y: 26,
  width: 164,
} as const;
/**
 * It ends at x 390, short of the first guest at 456.
 */
const line = { ...text.amount, size: 18, x: 20, y: 76, width: 370, fit: true } as const;
/**
 * Begins at x 348, 5 right of the band, which ends at 62 + 281 = 343.
 */
const purse = { x: 348, y: 18, width: 104 } as const;
/**
 * Same column as the line above it, 27 lower; the buttons follow at y 128. The friendship panel
 * has no such label.
 */
const left = { ...text.timer, outline: 2, outlineColor: '#321c50', x: 20, y: 103, width: 370, fit: true } as const;
/**
 * The same object goes to the three panels. A button that is to differ in one of them needs a
 * spread copy with its own values, as the option buttons do with `y`.
 */
const once = { skinName: 'SummonOnceSkin', msg: words.once20105, x: 18, y: 128 } as const;
const ten = { skinName: 'SummonTenSkin', msg: words.times20106, x: 212, y: 128 } as const;
/**
 * Lies exactly where the single summon lies, so only one of the two should be visible at a time.
 * It ends at 18 + 186 = 204, which leaves 8 before the button for ten.
 */
const free = { skinName: 'ButtonGreenLSkin', msg: words.free20017, x: 18, y: 128, width: 186 } as const;
const gear = { x: 8, y: 11, width: 52, height: 52 } as const;

/**
 * Closed at first. `SummonSettings.toggle` ends its slide at x 62, so a new x here has to be
 * changed there too. The boards stand last in their panels, above the summon buttons they overlap.
 */
const options = { x: 62, y: 6, visible: false } as const;
/**
 * Rows lie 52 apart, at y 10, 62 and 114. A board for two rows is 122 high and the one for three
 * is 174, so another row needs another 52.
 */
const choice = { skinName: 'SummonOptionSkin', x: 14 } as const;
/**
 * Differs from `choice` only in its skin. The two buttons of a row share x, y and text, so that
 * showing one and hiding the other looks like a single button changing.
 */
const chosen = { skinName: 'SummonChosenOptionSkin', x: 14 } as const;
/**
 * Pinned to the four edges, it follows the size of its group; as the first child it lies behind
 * the buttons.
 */
const board = { source: 'panel_gold', left: 0, right: 0, top: 0, bottom: 0 } as const;

/** The tavern: three ways to summon, the energy that builds up, and over it all what a summon brings. */
export const HeroSummonNewSkin = skin('HeroSummonNewSkin', { width: 640, height: 1136 }, [
  image('bgImg', { centerX: 0, bottom: 0, width: 640, height: 1400 }),
  group(
    'npcGroup',
    { left: 0, right: 0, top: 90, bottom: 786, clips: true, takesTouch: false, childrenTakeTouch: false },
    [
      people('summonNpcImg', { centerX: 0, bottom: -30, width: 0, height: 0 }, [['m526', 0, 0, 1.3]]),
      image('barImg', { source: 'ajiuguan_bar2_png', left: 0, right: 0, bottom: -120, height: 202 }),
    ],
  ),
  group('topGroup', { left: 0, right: 0, top: 104, height: 200, takesTouch: false }, [
    group('upG', { x: 8, y: 2, width: 98, height: 104, childrenTakeTouch: false }, [
      image('', { source: 'frame_card_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: 'base_new2', x: 46, y: -8 }),
    ]),
    button('shopBtn1', { skinName: 'SummonIconSkin', msg: words.wishList22085, x: 538, y: 0 }),
    button('helpBtn', { skinName: 'HelpButtonSkin', x: 14, y: 118 }),
    button('shuomingBtn', { skinName: 'InfoButtonSkin', x: 78, y: 118 }),
  ]),
  group('cellList1', { left: 0, right: 0, bottom: 160, height: 652, takesTouch: false }, [
    group('cell0', { ...panel, y: 0 }, [
      image('bg1Img', { x: 0, y: 0 }),
      guests('m319', 'm433'),
      image('title1Img', band),
      label('', { ...titled, msg: words.normalSummon21019 }),
      label('desc', { ...line, msg: words.newFacesEveryDay23266 }),
      held('numLLb', 'jiuguan_yaoqingka2', purse),
      label('daoLLb', left),
      button('zhaoLBtn', once),
      button('zhaoLBtnFree', free),
      button('zhaoLTBtn', ten),
      iconButton('settingBtn0', 'sign_gear', gear),
      group('hideVipGroup0', { ...options, width: 400, height: 122 }, [
        image('', board),
        button('hideBtn2', { ...choice, y: 10, msg: words.skipTheAnimation190559 }),
        button('hideBtn3', { ...chosen, y: 10, msg: words.skipTheAnimation190559 }),
        button('hideBtn4', { ...choice, y: 62, msg: words.autoReleaseHeroesBelow190560 }),
        button('hideBtn5', { ...chosen, y: 62, msg: words.autoReleaseHeroesBelow190560 }),
      ]),
    ]),
    group('cell1', { ...panel, y: 220 }, [
      image('bg2Img', { x: 0, y: 0 }),
      guests('m518', 'm520'),
      image('title2Img', band),
      label('', { ...titled, msg: words.advancedSummon20014 }),
      label('desc0', { ...line, msg: words.alwaysStarsOrMore23267 }),
      held('numHLb', 'jiuguan_yaoqingka1', purse),
      label('daoHLb', left),
      button('zhaoHBtn', once),
      button('zhaoHBtnFree', free),
      button('zhaoHTBtn', ten),
      iconButton('settingBtn', 'sign_gear', gear),
      group('hideVipGroup', { ...options, width: 400, height: 174 }, [
        image('', board),
        button('hideBtn0', { ...choice, y: 10, msg: words.skipTheAnimation190525 }),
        button('hideBtn1', { ...chosen, y: 10, msg: words.skipTheAnimation190525 }),
        button('hideBtn6', { ...choice, y: 62, msg: words.autoReleaseStarHeroes20404 }),
        button('hideBtn7', { ...chosen, y: 62, msg: words.autoReleaseStarHeroes20404 }),
        button('hideBtn8', { ...choice, y: 114, msg: words.autoReleaseStarWind190558 }),
        button('hideBtn9', { ...chosen, y: 114, msg: words.autoReleaseStarWind190558 }),
      ]),
    ]),
    group('cell2', { ...panel, y: 440 }, [
      image('bg3Img', { x: 0, y: 0 }),
      guests('m532', 'm10501'),
      image('title3Img', band),
      label('', { ...titled, msg: words.friendshipSummon21021 }),
      label('desc1', { ...line, msg: words.paidWithFriendsHearts23268 }),
      held('numFLb', 'jiuguan_youqingdian', purse),
      button('zhaoFBtn', once),
      button('zhaoFTBtn', ten),
      iconButton('settingBtn1', 'sign_gear', gear),
      group('hideVipGroup1', { ...options, width: 400, height: 122 }, [
        image('', board),
        button('hideBtn10', { ...choice, y: 10, msg: words.skipTheAnimation190561 }),
        button('hideBtn11', { ...chosen, y: 10, msg: words.skipTheAnimation190561 }),
        button('hideBtn12', { ...choice, y: 62, msg: words.autoReleaseHeroesOf190562 }),
        button('hideBtn13', { ...chosen, y: 62, msg: words.autoReleaseHeroesOf190562 }),
      ]),
    ]),
  ]),
  group('bottomGroup', { left: 0, right: 0, bottom: 0, height: 152 }, [
    image('footImg', { source: 'panel_lower_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    group('giftEffG', { x: 56, y: 48, takesTouch: false }),
    iconButton('giftBtn', 'chest_purple', { x: 18, y: 8, width: 76, height: 76 }),
    group('expGroup', { x: 104, y: 18, width: 312, height: 27, takesTouch: false }),
    label('ts_labelTxt', {
      ...text.light,
      size: 16,
      color: '#cdbde6',
      x: 112,
      y: 52,
      width: 508,
      msg: words.aFullEnergyBar190321,
      fit: true,
    }),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 18, bottom: 10, width: 188 }),
    button('logBtn', {
      skinName: 'SummonFootSkin',
      msg: words.log21011,
      icon: 'jiuguan_yaoqingka2',
      x: 225,
      bottom: 10,
    }),
    button('shopBtn', {
      skinName: 'SummonFootSkin',
      msg: words.exchange21481,
      icon: 'common2_shop5',
      x: 434,
      bottom: 10,
    }),
  ]),
  ...resultParts,
]);

/**
 * Reaching 112 past both edges makes a part 640 + 2 × 112 = 864 wide, the width of the backdrop
 * below; change the two together.
 */
const wide = { left: -112, right: -112 } as const;
/**
 * Shared by the tavern's background and `showBg`, so both cover the same width; only the former is
 * also moved 300 below the edge.
 */
const backdrop = { width: 864, height: 1890 } as const;

/** Tablets show more at both sides. */
export const HeroSummonNewPadSkin = variant(
  HeroSummonNewSkin,
  'HeroSummonNewPadSkin',
  {},
  { bgImg: { ...backdrop, bottom: -300 }, showBg: backdrop, npcGroup: wide, footImg: wide },
);
