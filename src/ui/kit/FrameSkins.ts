/*
 * Describes the skins of the window frame, the number pickers, the loading wheels and the loading
 * bar. They are data: components find a skin by its name and its parts by their ids, so both are a
 * contract with the code that uses them. Skins also name each other, as the number boxes do with
 * their buttons.
 */
import * as words from '#data/words';
import { button, group, image, input, label, skin } from '#engine/parts';
import { closeHint } from './closeHint';
import { centred, text } from './text';

/** A window's frame, as large as its place. */
export const WinCustomSkin = skin('WinCustomSkin', {}, [
  image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
  image('titleBg', { source: 'ribbon_red_m', centerX: 0, top: -36 }),
  label('titleTxt', { ...text.title, centerX: 0, top: -14, width: 290, fit: true }),
  button('closeBtn', { skinName: 'CloseButtonSkin', right: -20, top: -22 }),
  closeHint('clickhintBg'),
]);

/**
 * From left to right: -10 at 0 to 52, minus at 62 to 114, the field at 120 to 240, plus at 246 to
 * 298, +10 at 308 to 360. `maxLength` lets six digits be typed, so 999999 at most.
 */
export const NumberBoxSkin = skin('NumberBoxSkin', { width: 360, height: 52 }, [
  image('', { source: 'field', left: 120, right: 120, top: 1, height: 50 }),
  input('numTxt', { ...text.heading, left: 128, right: 128, top: 14, align: 'center', numeric: true, maxLength: 6 }),
  button('reduceBtn', { skinName: 'MinusButtonSkin', left: 62 }),
  button('addBtn', { skinName: 'PlusButtonSkin', right: 62 }),
  button('reduce10Btn', { skinName: 'TenButtonSkin', label: '-10', left: 0 }),
  button('add10Btn', { skinName: 'TenButtonSkin', label: '+10', right: 0 }),
]);
/**
 * The field is wider, 62 to 238, as there are no tens beside it. `addMaxBtn` hangs outside the
 * box, at 310 to 362, so whoever places the box must leave some 60 free on its right.
 */
export const NumberMaxBoxSkin = skin('NumberMaxBoxSkin', { width: 300, height: 52 }, [
  image('', { source: 'field', left: 62, right: 62, top: 1, height: 50 }),
  input('numTxt', { ...text.heading, left: 70, right: 70, top: 14, align: 'center', numeric: true, maxLength: 6 }),
  button('reduceBtn', { skinName: 'MinusButtonSkin', left: 0 }),
  button('addBtn', { skinName: 'PlusButtonSkin', right: 0 }),
  button('addMaxBtn', { skinName: 'MostButtonSkin', right: -60 }),
]);
/**
 * `NumberBoxSkin` refers to this by a string, which is why it may be declared after it.
 */
export const TenButtonSkin = skin('TenButtonSkin', { width: 52, height: 52 }, [
  image('', { source: 'btn_blue_square', left: 0, right: 0, top: 0, bottom: 0 }),
  label('labelDisplay', { ...text.icon, size: 19, left: 2, right: 2, centerY: -3 }),
]);

/**
 * The circle's origin of 36, 36 is put at 48, 48, the middle of the square, so that it turns in
 * place around the star.
 */
export const BufferLoadingSkin = skin('BufferLoadingSkin', { width: 96, height: 96 }, [
  image('', { source: 'panel_clear', left: 0, right: 0, top: 0, bottom: 0 }),
  image('bufferCircleImg', { source: 'spinner', x: 48, y: 48, originX: 36, originY: 36 }),
  image('', { source: 'spinner_star', centerX: 0, centerY: 0 }),
]);
/**
 * The same wheel with a notice below it. `slowC` is hidden until code shows it; being 480 wide and
 * centred on 96, it reaches 192 beyond the wheel on both sides.
 */
export const SmallLoadingSkin = skin('SmallLoadingSkin', { width: 96, height: 96 }, [
  image('', { source: 'panel_clear', left: 0, right: 0, top: 0, bottom: 0 }),
  image('wheelImg', { source: 'spinner', x: 48, y: 48, originX: 36, originY: 36 }),
  image('', { source: 'spinner_star', centerX: 0, centerY: 0 }),
  group('slowC', { visible: false, centerX: 0, y: 112, width: 480, height: 140 }, [
    image('', { source: 'panel_clear', left: 0, right: 0, top: 0, bottom: 0 }),
    label('slowTxt', { ...text.light, ...centred, msg: words.theConnectionIsSlow426400, left: 16, right: 16, y: 20 }),
    button('cancelBtn', { skinName: 'ButtonBlueMSkin', msg: words.cancel20021, centerX: 0, bottom: 16 }),
  ]),
]);

/** The bar of the loading screen. */
export const BigLoading = skin('BigLoading', { width: 480, height: 28 }, [
  image('', { source: 'bar_l', left: 0, right: 0, top: 0, bottom: 0 }),
  image('thumb', { source: 'bar_l_gold', x: 4, y: 4, width: 472, height: 20 }),
  label('labelDisplay', { ...text.bar, left: 0, right: 0, centerY: 0 }),
]);
