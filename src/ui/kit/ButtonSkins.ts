/*
 * Builds the skins of buttons and exports each under the name by which other skins and components
 * ask for it. Three makers do most of the work: `colored` for words on a coloured ground, `priced`
 * for a cost beside the word, and `picture` for a bare image. They share part names such as
 * `bgImg` and `labelDisplay`, and a state overrides just the properties it lists. `iconButton`
 * makes no skin: it places a button that wears `IconButtonSkin`.
 */
import { button, image, label, skin } from '#engine/parts';
import type { PartOf, Skin } from '#engine/skin';
import { centred, text } from './text';

/**
 * `size` is that of the letters. The key is also the last piece of the picture's name, so a new
 * size needs pictures as well as numbers.
 */
const sizes = {
  l: { height: 72, width: 200, size: 30 },
  m: { height: 58, width: 160, size: 24 },
  s: { height: 46, width: 120, size: 19 },
};
/**
 * The outline of the letters on each ground. A key is also part of the picture's name: `green`
 * leads to `btn_green_l`. `grey` serves the disabled states.
 */
const outlines = {
  green: '#1f5a1c',
  blue: '#184680',
  gold: '#8a4310',
  red: '#7a161d',
  purple: '#4a1e7c',
  grey: '#5a5166',
};

/**
 * The parts in the order in which `colored` lists them, so that their names and kinds stay known
 * to the type checker.
 */
type ButtonParts = [PartOf<'bgImg', 'image'>, PartOf<'labelDisplay', 'label'>, PartOf<'iconDisplay', 'image'>];

/** A coloured button. Its icon is the red point at its corner. */
function colored(name: string, color: keyof typeof outlines, size: keyof typeof sizes): Skin<ButtonParts> {
  // For 'gold' and 'm' this gives 160 by 58 with letters of 24, and so an outline of 2.4.
  const { height, width, size: letters } = sizes[size];
  // 'gold' and 'm' make `btn_gold_m`, with `btn_gold_m_down` while pressed. The disabled look
  // drops the colour but keeps the size: `btn_grey_m`.
  const source = `btn_${color}_${size}`;
  // `disabled` and `disable` look the same, so a button turns grey under either state name. A
  // change to one belongs in the other too. The label sits 3 above the middle and moves to 1 below
  // it in the down state, a step of 4 that follows the pressed picture.
  return skin(
    name,
    {
      width,
      height,
      states: {
        down: { bgImg: { source: `${source}_down` }, labelDisplay: { centerY: 1 } },
        disabled: { bgImg: { source: `btn_grey_${size}` }, labelDisplay: { outlineColor: outlines.grey } },
        disable: { bgImg: { source: `btn_grey_${size}` }, labelDisplay: { outlineColor: outlines.grey } },
      },
    },
    [
      image('bgImg', { source, left: 0, right: 0, top: 0, bottom: 0 }),
      label('labelDisplay', {
        ...centred,
        size: letters,
        weight: 800,
        color: '#fffdf0',
        outline: letters * 0.1,
        outlineColor: outlines[color],
        left: 14,
        right: 14,
        centerY: -3,
      }),
      image('iconDisplay', { right: -6, top: -8 }),
    ],
  );
}

/**
 * The name is given twice, as the export and as the string. `skinName` refers to the string, so
 * the two have to be renamed together.
 */
export const ButtonGreenLSkin = colored('ButtonGreenLSkin', 'green', 'l');
export const ButtonGreenMSkin = colored('ButtonGreenMSkin', 'green', 'm');
export const ButtonGreenSSkin = colored('ButtonGreenSSkin', 'green', 's');
export const ButtonBlueLSkin = colored('ButtonBlueLSkin', 'blue', 'l');
export const ButtonBlueMSkin = colored('ButtonBlueMSkin', 'blue', 'm');
export const ButtonBlueSSkin = colored('ButtonBlueSSkin', 'blue', 's');
export const ButtonGoldLSkin = colored('ButtonGoldLSkin', 'gold', 'l');
export const ButtonGoldMSkin = colored('ButtonGoldMSkin', 'gold', 'm');
export const ButtonGoldSSkin = colored('ButtonGoldSSkin', 'gold', 's');
export const ButtonRedLSkin = colored('ButtonRedLSkin', 'red', 'l');
export const ButtonRedMSkin = colored('ButtonRedMSkin', 'red', 'm');
export const ButtonRedSSkin = colored('ButtonRedSSkin', 'red', 's');
/**
 * Purple has the sizes m and s here, and no l.
 */
export const ButtonPurpleMSkin = colored('ButtonPurpleMSkin', 'purple', 'm');
export const ButtonPurpleSSkin = colored('ButtonPurpleSSkin', 'purple', 's');

/** What it costs stands before the word: `propNeedTxt`, in what `resIcon` shows. */
const priced = (name: string) =>
  skin(
    name,
    {
      width: 280,
      height: 72,
      states: { down: { bgImg: { source: 'btn_gold_l_down' } }, disabled: { bgImg: { source: 'btn_grey_l' } } },
    },
    [
      image('bgImg', { source: 'btn_gold_l', left: 0, right: 0, top: 0, bottom: 0 }),
      image('resIcon', { source: 'diamond', x: 20, centerY: -4, width: 44, height: 44 }),
      label('propNeedTxt', { ...text.count, size: 26, align: 'left', x: 68, centerY: -4, width: 50 }),
      label('labelDisplay', {
        ...text.title,
        size: 28,
        outlineColor: outlines.gold,
        left: 118,
        right: 18,
        centerY: -3,
        fit: true,
      }),
    ],
  );
/**
 * Both priced skins look alike and differ in name. The cost runs from 68 to 118, where the word
 * begins; the word then has 280 - 118 - 18 = 144 to fit into.
 */
export const ButtonPriceSkin = priced('ButtonPriceSkin');
export const ButtonRenameSkin = priced('ButtonRenameSkin');

// The names under which code switches a button: to claim, to go there, free, and paid.
export const ButtonBSkin = colored('ButtonBSkin', 'green', 'm');
/**
 * Looks the same as `ButtonBlueMSkin`; the separate name lets its look change without touching
 * other blue buttons.
 */
export const ButtonCSkin = colored('ButtonCSkin', 'blue', 'm');
/**
 * Same look as `ButtonBSkin`, green in size m, but switched to under a name of its own.
 */
export const ButtonFASkin = colored('ButtonFASkin', 'green', 'm');
export const ButtonFSkin = colored('ButtonFSkin', 'gold', 'm');

/** A picture that is a button: `iconButton('helpBtn', 'btn_help', { right: 0 })` needs no skin of its own. */
const picture = (
  name: string,
  source: string,
  size: number,
): Skin<[PartOf<'bgImg', 'image'>, PartOf<'iconDisplay', 'image'>]> =>
  skin(name, { width: size, height: size, states: { disabled: { bgImg: { alpha: 0.5 } } } }, [
    image('bgImg', { source, centerX: 0, centerY: 0 }),
    image('iconDisplay', { right: -6, top: -8 }),
  ]);

/**
 * The number is the side of the square button. The picture is centred in it and isn't stretched,
 * unlike the grounds of coloured buttons.
 */
export const CloseButtonSkin = picture('CloseButtonSkin', 'btn_close', 60);
export const BackButtonSkin = picture('BackButtonSkin', 'btn_back', 60);
export const HelpButtonSkin = picture('HelpButtonSkin', 'btn_help', 60);
export const InfoButtonSkin = picture('InfoButtonSkin', 'btn_info', 60);
/**
 * These three are 52 high like the number boxes that hold them, so they need no vertical place
 * there.
 */
export const PlusButtonSkin = picture('PlusButtonSkin', 'btn_square_plus', 52);
export const MinusButtonSkin = picture('MinusButtonSkin', 'btn_square_minus', 52);
export const MostButtonSkin = picture('MostButtonSkin', 'btn_square_most', 52);

/** Nothing but what the button is given: `icon` is its whole picture. */
export const IconButtonSkin = skin('IconButtonSkin', { states: { disabled: { iconDisplay: { alpha: 0.5 } } } }, [
  image('iconDisplay', { centerX: 0, centerY: 0 }),
]);

/** "down" is the chosen tab. */
export const TabButtonSkin = skin(
  'TabButtonSkin',
  {
    width: 150,
    height: 54,
    states: {
      down: {
        bgImg: { source: 'tab_on', top: 0 },
        labelDisplay: { color: '#6b3512', outline: 0, size: 24, weight: 800, centerY: 2 },
      },
    },
  },
  [
    image('bgImg', { source: 'tab_off', left: 0, right: 0, top: 6, bottom: 0 }),
    label('labelDisplay', {
      ...centred,
      size: 22,
      weight: 700,
      color: '#f0e4ff',
      outline: 2,
      outlineColor: '#3b2147',
      valign: 'middle',
      left: 12,
      right: 12,
      height: 32,
      centerY: 4,
    }),
    image('iconDisplay', { right: -4, top: -8 }),
  ],
);

/**
 * When disabled it fades to half instead of turning grey, so a chosen and an unchosen pill need no
 * grey pictures. `down` marks the chosen look, as on the tabs.
 */
export const PillButtonSkin = skin(
  'PillButtonSkin',
  {
    width: 110,
    height: 42,
    states: {
      down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } },
      disabled: { bgImg: { alpha: 0.5 }, labelDisplay: { alpha: 0.5 } },
    },
  },
  [
    image('bgImg', { source: 'pill_off', left: 0, right: 0, top: 0, bottom: 0 }),
    label('labelDisplay', { ...text.icon, size: 19, left: 10, right: 10, centerY: -1, fit: true }),
    image('iconDisplay', { right: -4, top: -8 }),
  ],
);

/**
 * The state is called `selected` here, not `down`, because a `ToggleButton` wears this skin and
 * has a `selected` property.
 */
export const CheckBoxSkin = skin('CheckBoxSkin', { states: { selected: { bgImg: { source: 'check_on' } } } }, [
  image('bgImg', { source: 'check_off' }),
]);
/**
 * Works like `CheckBoxSkin`, with one picture swapped for another.
 */
export const SwitchSkin = skin('SwitchSkin', { states: { selected: { bgImg: { source: 'toggle_on' } } } }, [
  image('bgImg', { source: 'toggle_off' }),
]);

/** A round button with a sign: `btn_search`, `btn_refresh` and their like. */
export const iconButton = <const Id extends string>(
  id: Id,
  source: string,
  props: Omit<Parameters<typeof button>[1], 'skinName' | 'icon'> = {},
): PartOf<Id, 'button'> => button(id, { skinName: 'IconButtonSkin', icon: source, ...props });
