import * as words from '#data/words';
import { button, group, image, label, skin, variant } from '#engine/parts';
import { signButton } from '#ui/kit/SignButtons';
import { text } from '#ui/kit/text';

const art = (name: string): string => `space_atlas_json.space_${name}`;

export const SpaceShopButtonSkin = signButton('SpaceShopButtonSkin', art('shop'));

/** "down" is the camp that is shown. */
const tab = <const Name extends string>(name: Name, camp: number) =>
  skin(
    name,
    {
      width: 92,
      height: 96,
      states: { down: { chosenImg: { visible: true }, picImg: { x: 4, y: 0, width: 84, height: 84 } } },
    },
    [
      image('chosenImg', { source: art('chosen'), x: -12, y: -16, width: 116, height: 116, visible: false }),
      image('picImg', { source: art(`tab${camp}`), x: 12, y: 12, width: 68, height: 68 }),
      image('iconDisplay', { right: 4, top: 2 }),
    ],
  );
export const SpaceTab1Skin = tab('SpaceTab1Skin', 1);
export const SpaceTab2Skin = tab('SpaceTab2Skin', 2);
export const SpaceTab3Skin = tab('SpaceTab3Skin', 3);
export const SpaceTab4Skin = tab('SpaceTab4Skin', 4);
export const SpaceTab5Skin = tab('SpaceTab5Skin', 5);
export const SpaceTab6Skin = tab('SpaceTab6Skin', 6);

const stock = <const Line extends string, const Value extends string, const Plus extends string>(
  line: Line,
  value: Value,
  plus: Plus,
  picture: string,
  y: number,
) =>
  group(line, { x: 456, y, width: 172, height: 50 }, [
    image('', { source: 'capsule', left: 16, right: 0, top: 6, height: 38 }),
    image('', { source: art(picture), x: -6, y: -6, width: 60, height: 60 }),
    label(value, { ...text.amount, size: 22, x: 52, y: 12, width: 66, align: 'center', fit: true }),
    button(plus, { skinName: 'IconButtonSkin', icon: 'mark_plus', x: 122, y: 0, width: 54, height: 50 }),
  ]);

/** One camp, large, on its isle in the sky. The isle's group enters from above and floats. */
export const SpaceMainSkin = skin('SpaceMainSkin', { width: 640, height: 1136 }, [
  image('', { source: 'space_main_bg_jpg', centerX: 0, bottom: 0, width: 640, height: 1400 }),
  group('contentC', { x: 0, centerY: 0, width: 640, height: 1136, passThrough: true }, [
    group('effC1', { y: 130, takesTouch: false, childrenTakeTouch: false }),
    group('mainEffC', { x: 0, y: 206, width: 640, height: 610, takesTouch: false, childrenTakeTouch: false }, [
      image('bgImg', { x: 10, y: 0, width: 620, height: 610 }),
    ]),
    button('leftBtn', { skinName: 'IconButtonSkin', icon: 'arrow_left', x: 4, y: 500, width: 76, height: 88 }),
    button('rightBtn', { skinName: 'IconButtonSkin', icon: 'arrow_right', x: 560, y: 500, width: 76, height: 88 }),
    group('progressC', { x: 220, y: 766, width: 200, height: 56, takesTouch: false }, [
      image('', { source: 'plate_name', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: 'star_gold', x: 34, y: 5, width: 42, height: 42 }),
      label('progressTxt', { ...text.gold, size: 29, align: 'center', x: 78, y: 9, width: 92, fit: true }),
    ]),
    button('fightBtn', { skinName: 'ButtonRedLSkin', msg: words.challenge20041, x: 180, y: 830, width: 280 }),
  ]),
  button('helpBtn', { skinName: 'HelpButtonSkin', x: 14, y: 108 }),
  stock('sweepC', 'sweepTxt', 'sweepAddBtn', 'sweep', 106),
  stock('challengeC', 'challengeTxt', 'challengeAddBtn', 'fight', 162),
  image('', { source: 'bar_bottom', left: 0, right: 0, bottom: 0, height: 208 }),
  image('tabBg', { source: 'panel_night', left: 14, right: 14, bottom: 98, height: 92 }),
  group('tabC', { x: 32, bottom: 94, width: 576, height: 96, passThrough: true }, [
    button('tab1', { skinName: 'SpaceTab1Skin', x: 2 }),
    button('tab2', { skinName: 'SpaceTab2Skin', x: 98 }),
    button('tab3', { skinName: 'SpaceTab3Skin', x: 194 }),
    button('tab4', { skinName: 'SpaceTab4Skin', x: 290 }),
    button('tab5', { skinName: 'SpaceTab5Skin', x: 386 }),
    button('tab6', { skinName: 'SpaceTab6Skin', x: 482 }),
  ]),
  button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 18, bottom: 18, width: 172 }),
  button('shopBtn', { skinName: 'SpaceShopButtonSkin', msg: words.exchange21481, right: 18, bottom: 2 }),
]);
/** Tablets are low: the isle is drawn smaller. */
export const SpaceMainPadSkin = variant(
  SpaceMainSkin,
  'SpaceMainPadSkin',
  {},
  {
    contentC: { x: 80, y: -50, centerY: undefined, scaleX: 0.75, scaleY: 0.75 },
  },
);
