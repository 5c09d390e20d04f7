import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { signButton } from '#ui/kit/SignButtons';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

export const TreasureTasksButtonSkin = signButton('TreasureTasksButtonSkin', 'treasure_atlas_json.treasure_tasks');
export const TreasurePacksButtonSkin = signButton('TreasurePacksButtonSkin', 'treasure_atlas_json.treasure_packs');
export const TreasureRewardsButtonSkin = signButton(
  'TreasureRewardsButtonSkin',
  'treasure_atlas_json.treasure_rewards',
);

/** The prize waits on its pedestal in the light; below it lies the layer, covered with bricks. */
export const TreasureMainSkin = skin('TreasureMainSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'treasureMBg_jpg', centerX: 0, centerY: 0, width: 640, height: 1400 }),
  group('contentC', { width: 640, height: 1136, centerX: 0, centerY: 4, passThrough: true }, [
    group('topC', { width: 640, height: 384, passThrough: true }, [
      image('image1', { y: 70, width: 640, height: 310, takesTouch: false }),
      group('effectC1', { takesTouch: false, childrenTakeTouch: false }),
      image('', { source: 'ribbon_red_m', centerX: 0, y: -8, takesTouch: false }),
      label('title', { ...text.title, centerX: 0, y: 14, width: 290, fit: true }),
      image('', { source: 'glow', centerX: 0, y: 90, width: 250, height: 250, takesTouch: false }),
      image('', { source: 'treasure_atlas_json.treasure_slot', x: 254, y: 150, width: 132, height: 138 }),
      prizeRow('grandG', { x: 267, y: 163, size: 0.9813 }),
      image('addImg', { source: 'treasure_atlas_json.treasure_addPrize', x: 269, y: 165, width: 102, height: 102 }),
      group('effectC', { x: 267, y: 163, takesTouch: false, childrenTakeTouch: false }),
      image('hasGet', {
        source: 'treasure_atlas_json.treasure_Get',
        x: 267,
        y: 163,
        takesTouch: false,
        visible: false,
      }),
      image('', { source: 'plate_gold', x: 216, y: 112, width: 208, height: 42, takesTouch: false }),
      label('lab', { ...text.plate, msg: words.grandPrize312236, size: 21, x: 238, y: 119, width: 164, fit: true }),
      button('prizePvBtn', { skinName: 'TreasureLayerButtonSkin', x: 552, y: 150 }),
      group('tipC', { x: 448, y: 88, width: 180, height: 62 }, [
        image('', { source: 'capsule_plum', left: 10, right: 0, top: 8, height: 48 }),
        image('', { source: 'treasure_atlas_json.treasure_key', x: -8, y: -2, width: 66, height: 66 }),
        label('lab0', { ...text.icon, msg: words.digKeys312253, size: 15, x: 58, y: 13, width: 112, fit: true }),
        label('keyNumTxt', { ...text.count, size: 23, x: 58, y: 28, width: 112, align: 'center', fit: true }),
      ]),
      button('shuoBtn', { skinName: 'HelpButtonSkin', x: 568, y: 12 }),
    ]),
    rect('maskBg', { y: 366, width: 640, height: 770, fillAlpha: 0, takesTouch: false }),
    group('bottomC', { y: 384, width: 640, height: 620, passThrough: true }, [
      image('', { source: 'treasureBg_png', x: -2, y: -18, takesTouch: false }),
      group('cellG', { x: 38, y: 22, width: 562, height: 562, passThrough: true }),
      image('', { source: 'treasure_atlas_json.treasure_vines', x: -2, y: 0, takesTouch: false }),
    ]),
  ]),
  // It goes on below the screen, which shakes when a grand prize is found.
  image('', { source: 'bar_bottom', left: 0, right: 0, bottom: -24, height: 136 }),
  button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 18, bottom: 24, width: 172 }),
  button('missionBtn', { skinName: 'TreasureTasksButtonSkin', msg: words.tasks312218, x: 214, bottom: 18 }),
  button('giftbtn', { skinName: 'TreasurePacksButtonSkin', msg: words.giftPacks312219, x: 354, bottom: 18 }),
  button('allPrizebtn', { skinName: 'TreasureRewardsButtonSkin', msg: words.allRewards312234, x: 494, bottom: 18 }),
]);

/** What else lies on this layer. */
export const TreasureLayerButtonSkin = skin('TreasureLayerButtonSkin', { width: 76, height: 76 }, [
  image('bgImg', { source: 'treasure_atlas_json.treasure_layer', width: 76, height: 76 }),
  image('iconDisplay', { right: -4, top: -6 }),
]);

export const TreasureCellSkin = skin('TreasureCellSkin', { width: 92, height: 92 }, [
  prizeRow('prizeG', { x: 46, originX: 46, size: 0.85 }),
  image('stateImg', { x: 46, originX: 46, width: 92, height: 92 }),
  label('desc', {
    ...text.icon,
    size: 16,
    msg: words.nextLayer312246,
    x: 0,
    y: 68,
    width: 92,
    fit: true,
    visible: false,
  }),
]);
