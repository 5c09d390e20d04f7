import * as words from '#data/words';
import { type Place, button, group, image, label } from '#engine/parts';
import { centred, text } from '#ui/kit/text';

const pull = { width: 200, y: 12 } as const;
const once = { ...pull, skinName: 'SummonOnceSkin', msg: words.once20105 } as const;
const ten = { ...pull, skinName: 'SummonTenSkin', msg: words.times20106 } as const;
const again = { x: 212, y: 0, width: 420, height: 84, visible: false } as const;
/** A single button stands beside the green one in the middle. */
const alone = { ...again, x: 329, width: 200 } as const;
const left = { x: 272, y: -36, width: 116 } as const;

/** How many cards or hearts the player has, which pay for a summon. */
export const held = <const Id extends string>(id: Id, source: string, place: Place) =>
  group('', { ...place, height: 38, takesTouch: false }, [
    image('', { source: 'capsule', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source, x: -10, y: -3, width: 44, height: 44 }),
    label(id, { ...text.amount, ...centred, left: 34, right: 10, centerY: 0 }),
  ]);

/** What a summon brings, over the whole tavern. Cards and heroes stand on a field of 640 x 1136 in the middle. */
export const resultParts = [
  group('showGp', { left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
    image('showBg', { source: 'herosummonBg2_jpg', centerX: 0, centerY: 0, width: 640, height: 1400 }),
    group('showC', { centerX: 0, centerY: 0, width: 640, height: 1136, takesTouch: false }, [
      image('taizi', {
        source: 'ajiuguan_taizi',
        visible: false,
        x: 320,
        y: 640,
        originX: 100,
        originY: 40,
        scaleX: 2.1,
        scaleY: 2.1,
      }),
      group('heroGpEff', { takesTouch: false }),
      group('heroGp', { y: -20, takesTouch: false }),
      button('allopenBtn', {
        skinName: 'ButtonGoldLSkin',
        msg: words.revealAll302488,
        centerX: 0,
        y: 1040,
        width: 260,
        visible: false,
      }),
      group('effposNew0', { x: 320, y: 640, takesTouch: false }),
      group('effposNew1', { x: 320, y: 500, takesTouch: false }),
      group('effposNew2', { x: 320, y: 500, takesTouch: false }),
      group('effG', { takesTouch: false }),
      group('effposNew3', { x: 320, y: 868, takesTouch: false }),
      group('', { centerX: 0, y: 772, height: 52, layout: { kind: 'horizontal', gap: 8, align: 'center' } }, [
        image('grade', {}),
        image('element', { width: 46, height: 46 }),
        label('nameTxt', { ...text.gold, size: 36, outline: 4 }),
      ]),
      group('starGroup', { centerX: 0, y: 836, takesTouch: false, layout: { kind: 'horizontal', gap: 2 } }),
    ]),
    group('coinC', { takesTouch: false, childrenTakeTouch: false }),
    group('heroBtnGroup', { left: 0, right: 0, bottom: 30, height: 84, takesTouch: false }, [
      button('showOkBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, x: 12, y: 12, width: 190 }),
      group('type1Gp', alone, [button('type1Btn0', once), button('type1Btn1', once)]),
      group('type2Gp', alone, [button('type2Btn0', ten), button('type2Btn1', ten)]),
      group('type3Gp', again, [
        button('type3Btn0', { ...once, x: 4 }),
        button('type3Btn1', { ...ten, x: 212 }),
        held('numLLb0', 'jiuguan_yaoqingka2', left),
      ]),
      group('type4Gp', again, [
        button('type4Btn0', { ...once, x: 4 }),
        button('type4Btn1', { ...ten, x: 212 }),
        held('numFLb0', 'jiuguan_youqingdian', left),
      ]),
      group('advancedGroup', { x: 168, y: 0, takesTouch: false }, [held('numHLb0', 'jiuguan_yaoqingka1', left)]),
    ]),
    button('skipBtn', {
      skinName: 'ButtonBlueMSkin',
      msg: words.skip190112,
      right: 20,
      bottom: 60,
      width: 150,
      visible: false,
    }),
  ]),
] as const;
