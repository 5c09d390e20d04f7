import * as words from '#data/words';
import { button, group, image, label, rect, scroller, skin } from '#engine/parts';
import { signButton } from '#ui/kit/SignButtons';
import { text } from '#ui/kit/text';

const art = (name: string): string => `moku_atlas_json.moku_${name}`;
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

export const MokuShopButtonSkin = signButton('MokuShopButtonSkin', art('shop'), 104);
export const MokuSeasonButtonSkin = signButton('MokuSeasonButtonSkin', art('rank'), 104);

/** The chain of caves, the first at the bottom, over the valley. */
export const MokuMainSkin = skin('MokuMainSkin', { width: 640, height: 1136 }, [
  image('', { source: 'moku_bg_jpg', centerX: 0, centerY: 0, width: 640, height: 1400 }),
  scroller('listSco', { left: 0, right: 0, top: 0, bottom: 92, bounces: false }, [group('listG', { width: 640 })]),
  image('', { source: 'fade_top', left: 0, right: 0, top: 0, height: 130, alpha: 0.7, takesTouch: false }),
  group('endG', { centerX: 0, top: 12, width: 340, height: 48, takesTouch: false }, [
    image('endBg', { source: 'plate_name', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'hourglass2', x: 30, y: 5, width: 36, height: 36 }),
    label('endTxt', { ...text.timer, size: 20, x: 70, y: 12, width: 236, align: 'center', fit: true }),
  ]),
  button('helpBtn', { skinName: 'HelpButtonSkin', x: 12, y: 10 }),
  button('shopBtn', { skinName: 'MokuShopButtonSkin', msg: words.exchange21481, right: 4, y: 70 }),
  group('btnG', { right: 4, y: 168, width: 104, height: 98, passThrough: true }, [
    button('rankBtn', { skinName: 'MokuSeasonButtonSkin', msg: words.ranking20081 }),
  ]),
  image('', { source: 'bar_bottom', left: 0, right: 0, bottom: 0, height: 100 }),
  rect('coverRect', { ...whole, bottom: 96, fillColor: 0x160c26, fillAlpha: 0.6, visible: false }),
  group('startG', { centerX: 0, centerY: -60, width: 580, height: 440, takesTouch: false, visible: false }, [
    image('', { source: 'frame_card_dark', ...whole }),
    image('', { source: 'moku_gathering_jpg', x: 12, y: 12, width: 556, height: 280 }),
    label('startTip', { ...text.light, size: 24, x: 24, y: 318, width: 532, align: 'center', fit: true }),
    label('startTxt', { ...text.timer, size: 40, x: 24, y: 360, width: 532, align: 'center', fit: true }),
  ]),
  button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 18, bottom: 18, width: 172 }),
  button('getAllBtn', { skinName: 'ButtonGreenMSkin', msg: words.claimAll20118, right: 18, bottom: 18, width: 220 }),
]);

/** One cave of the chain. They stand 180 apart, by turns at the left and at the right. */
export const MokuMapItemSkin = skin('MokuMapItemSkin', { width: 340, height: 180 }, [
  image('lightImg', { source: art('glow'), x: 20, y: -70, width: 300, height: 300, takesTouch: false, visible: false }),
  image('caveImg', { source: art('cave1'), x: 0, y: -40, width: 340, height: 256, takesTouch: false }),
  image('fogImg', {
    source: art('fog'),
    x: -30,
    y: 16,
    width: 400,
    height: 200,
    alpha: 0.94,
    takesTouch: false,
    visible: false,
  }),
  group('effectG', { width: 340, height: 180, takesTouch: false, childrenTakeTouch: false }),
  image('', { source: 'plate_name', x: 84, y: 136, width: 172, height: 42, takesTouch: false }),
  label('nameTxt', { ...text.plate, size: 21, x: 106, y: 143, width: 128, fit: true, takesTouch: false }),
  image('lockImg', { source: 'mark_lock', x: 140, y: 66, width: 60, height: 60, takesTouch: false, visible: false }),
  image('boxImg', { source: 'chest_gold', x: 28, y: 98, width: 84, height: 84, takesTouch: false, visible: false }),
  image('openBoxImg', {
    source: 'chest_gold_open',
    x: 28,
    y: 98,
    width: 84,
    height: 84,
    takesTouch: false,
    visible: false,
  }),
  image('curImg', { source: art('here'), x: 120, y: -68, width: 100, height: 110, takesTouch: false, visible: false }),
  rect('container', { x: 20, y: 0, width: 300, height: 178, fillAlpha: 0 }),
]);
