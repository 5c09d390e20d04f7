import { boardSkin } from '#ui/kit/boardSkin';
import { ribbon } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';
import { chartSize, lessonPlaces } from './lessonPlaces';
import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { threeCosts } from '#ui/kit/prices';

const [width, height] = chartSize;

/** A star of the chart. */
export const ScienceSkillSkin = skin('ScienceSkillSkin', { width: 80, height: 100 }, [
  image('choseImg', { source: 'homestead_json.hskill_chosen', centerX: 0, y: -21, visible: false }),
  image('iconImg', { x: 0, y: 0, width: 80, height: 80 }),
  group('levelGp', { x: 14, y: 66, width: 52, height: 28, takesTouch: false }, [
    image('', { source: 'capsule_plum', left: 0, right: 0, top: 0, bottom: 0 }),
    label('levelTxt', { ...text.icon, size: 18, left: 4, right: 4, y: 4 }),
  ]),
  group('lockImg', { x: 0, y: 0, width: 80, height: 80, takesTouch: false, visible: false }, [
    image('', { source: 'homestead_json.hskill_locked', centerX: 0, centerY: -1 }),
    image('', { source: 'mark_lock', centerX: 0, centerY: -2, width: 38, height: 38 }),
  ]),
]);

/** Twelve places for skills; each one's place is that of its group. */
const places = lessonPlaces.map(([x, y], at) =>
  group(`hskill${at}`, { x: x - 40, y: y - 42, width: 80, height: 100, passThrough: true }),
);

/** What a skill gives now and at its next level, and what that costs. */
const pane = (y: number) =>
  group('detailGp', { x: 0, y, width: 600, height: 376, passThrough: true }, [
    image('', { source: 'plate_name', x: 70, y: 0, width: 460, height: 50 }),
    label('levelTxt', { ...text.plate, size: 24, x: 100, y: 10, width: 400, fit: true }),
    group('valueGp', { x: 36, y: 60, width: 528, height: 72, takesTouch: false }, [
      image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
      label('outputLab', { ...text.quiet, x: 20, y: 25, width: 196, fit: true }),
      label('outputTxt', { ...text.heading, ...centred, x: 216, y: 21, width: 124 }),
      image('arrowImg', { source: 'arrow_to', x: 346, y: 21, width: 38, height: 30 }),
      label('nextOutputTxt', { ...text.number, ...centred, color: '#047a4c', x: 390, y: 18, width: 126 }),
    ]),
    label('descTxt', { ...text.hint, ...boxed, x: 44, y: 140, width: 512, height: 46 }),
    label('maxTxt', {
      ...text.heading,
      msg: words.maxLevelReached364108,
      x: 60,
      y: 270,
      width: 480,
      align: 'center',
      visible: false,
    }),
    group('bottomGp', { x: 0, y: 196, width: 600, height: 180, passThrough: true }, [
      threeCosts({ x: 60, y: 0 }),
      button('upgradeBtn', { skinName: 'ButtonGoldLSkin', msg: words.upgrade21244, centerX: 0, y: 58, width: 320 }),
    ]),
  ]);

export const ScienceSkin = boardSkin('ScienceSkin', { width: 600, height: 836, hint: 444, msg: words.academy302736 }, [
  image('', { source: 'sciencebg_jpg', x: 30, y: 54, width, height }),
  image('', { source: 'homestead_json.frame_picture', x: 24, y: 48, width: width + 12, height: height + 12 }),
  group('skillGp', { x: 30, y: 54, width, height, passThrough: true }, places),
  // Until a skill is chosen.
  group('welcomeGp', { x: 100, y: 520, width: 400, height: 260, takesTouch: false }, [
    image('', { source: 'homestead_json.place_academy', centerX: 0, y: 0, width: 130, height: 130 }),
    label('welcomeTxt', { ...text.quiet, size: 21, x: 0, y: 150, width: 400, height: 90, align: 'center' }),
  ]),
  pane(470),
]);

/** One skill alone. */
export const ScienceLevelUpSkin = boardSkin(
  'ScienceLevelUpSkin',
  { width: 600, height: 570, hint: 320, msg: words.info190427, isGold: true },
  [
    image('', { source: 'panel_plum', x: 36, y: 56, width: 528, height: 164 }),
    image('', { source: 'glow', x: 190, y: 40, width: 220, height: 190 }),
    image('iconImg', { x: 240, y: 72, width: 120, height: 120 }),
    pane(204),
  ],
);

/** News of a skill or a building that is now there. */
export const ScienceTipsSkin = skin('ScienceTipsSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: -400, right: -400, top: -700, bottom: -700, fillColor: 0x160c26, fillAlpha: 0.84 }),
  group('contentGp', { width: 560, height: 560, centerX: 0, centerY: -20 }, [
    image('', { source: 'glow', x: -60, y: -60, width: 680, height: 560 }),
    ...ribbon('infoTxt', 'gold', 0, words.unlock21613),
    group('cstGp', { x: 0, y: 90, width: 560, height: 270, takesTouch: false }, [
      image('cstImg', { centerX: 0, y: -10, width: 450, height: 300 }),
    ]),
    group('skillGp', { x: 0, y: 90, width: 560, height: 270, takesTouch: false, visible: false }, [
      image('skillImg', { centerX: 0, y: 20, width: 160, height: 160 }),
      image('', { source: 'plate_name', centerX: 0, y: 200, width: 320, height: 46 }),
      label('skillTxt', { ...text.plate, centerX: 0, y: 209, width: 270, fit: true }),
    ]),
    label('tipsTxt', { ...text.lightRow, ...boxed, size: 24, x: 20, y: 372, width: 520, height: 70 }),
    button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, centerX: 0, y: 462, width: 240 }),
  ]),
  closeHint('closeImg', { centerY: 300 }),
]);
