import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';

const topics = [words.about392390, words.story392400, words.likes392380, words.skills392410];

/** She stands in her room; what can be done with her is still to come. */
export const CommunityAssistantMainSkin = skin('CommunityAssistantMainSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'bag_bg_jpg', left: 0, right: 0, bottom: 0, height: 1400 }),
  group('roomC', { x: 0, y: 0, width: 640, height: 1136, passThrough: true }, [
    image('', { source: 'frame_card', centerX: 0, y: 196, width: 288, height: 532 }),
    image('', { source: 'hero_7day_504', centerX: 0, y: 210, width: 260, height: 510 }),
    group('', { centerX: 0, y: 740, width: 420, height: 92, takesTouch: false }, [
      image('', { source: 'panel_plum', left: 0, right: 0, top: 0, bottom: 0 }),
      label('ass_name', { ...text.plate, left: 20, right: 20, y: 10, fit: true }),
      label('ass_score', { ...text.gold, left: 20, right: 20, y: 48, align: 'center' }),
    ]),
    group('', { centerX: 0, y: 870, layout: { kind: 'tile', columns: 2, gapX: 20, gapY: 14 } }, [
      button('btn1', { skinName: 'ButtonGoldMSkin', msg: topics[0]!, width: 200 }),
      button('btn2', { skinName: 'ButtonGoldMSkin', msg: topics[1]!, width: 200 }),
      button('btn3', { skinName: 'ButtonGoldMSkin', msg: topics[2]!, width: 200 }),
      button('btn4', { skinName: 'ButtonGoldMSkin', msg: topics[3]!, width: 200 }),
    ]),
  ]),
  iconButton('helpBtn0', 'btn_help', { right: 24, y: 120, width: 60, height: 60 }),
  button('closeBtn0', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 28, bottom: 28, width: 180 }),
]);

const size = { width: 560, height: 620 };
const close = button('closeBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, centerX: 0, bottom: 36 });
export const CommunityClassSkin = windowSkin('CommunityClassSkin', { ...size, titleMsg: topics[3]! }, [close]);
export const CommunityGiftSkin = windowSkin('CommunityGiftSkin', { ...size, titleMsg: topics[2]! }, [close]);

const line = <const Id extends string>(id: Id) => label(id, { ...text.body, width: 480, wordWrap: true });
export const CommunityRecordSkin = windowSkin('CommunityRecordSkin', { ...size, titleMsg: topics[0]! }, [
  group('', { x: 40, y: 66, layout: { kind: 'vertical', gap: 8 } }, [
    line('tname'),
    line('tage'),
    line('tjob'),
    line('tstature'),
    line('tnationality'),
    line('tbirthday'),
    line('tlike'),
    line('tdesc'),
    line('tbackground'),
    line('tskill_info'),
  ]),
  close,
]);

const row = <const Name extends string>(name: Name) =>
  skin(name, { width: 480, height: 100 }, [image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 })]);
export const CommunityClassItemSkin = row('CommunityClassItemSkin');
export const CommunityGiftItemSkin = row('CommunityGiftItemSkin');
