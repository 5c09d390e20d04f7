/*
 * Describes the layouts of the talent cell, the talent tab, the breakthrough window and the window
 * that asks before a talent is activated. The tree is computed: a few numbers give the centre of a
 * tier, and from it come the branches, the way on and the cells, so that they meet without gaps.
 * The path is laid twice, once dark and once lit, and the lit pieces stay hidden until the panel
 * shows them. The named parts are reached by those names from the classes, so a rename has to be
 * made on both sides.
 */
import * as words from '#data/words';
import { type Part, button, group, image, label, rect, skin } from '#engine/parts';
import { ribbon, windowFrame } from '#ui/kit/pieces';
import { boxed, text } from '#ui/kit/text';
import { TAB_ROOM, slotRow, starCost, starRows } from './StarSkins';
import { talentCell } from './parts';

/**
 * `setLock` and `SetActive` of the cell write to `icon`, `iconLockBg`, `levelBg`, `levelTxt`,
 * `lockImg` and `addicon`. The lock and the plus start hidden until those methods decide.
 */
export const TalentCellSkin = skin('TalentCellSkin', { width: 84, height: 84 }, [
  image('', { source: 'disc_purple', x: 2, y: 2, width: 80, height: 80 }),
  image('iconLockBg', { source: 'avatar_ring', centerX: 0, centerY: 0 }),
  image('icon', { x: 0, y: 0, width: 84, height: 84 }),
  image('lockImg', { source: 'mark_lock', centerX: 0, centerY: 0, visible: false }),
  image('levelBg', { source: 'capsule_plum', right: -2, y: 62, width: 28, height: 24 }),
  label('levelTxt', { ...text.icon, size: 16, right: 0, y: 64, width: 24 }),
  image('addicon', { source: 'mark_plus', x: 68, y: 68, originX: 15, originY: 15, visible: false }),
]);

/** The three tiers stand side by side, with a choice above and one below the path. */
const [FIRST, PITCH, PATH, BRANCH] = [84, 140, 118, 20] as const;
/**
 * Tiers count from 1: their centres are 84, 224 and 364. The last talent uses 4, which gives 504.
 */
const centre = (tier: number): number => FIRST + (tier - 1) * PITCH;
/**
 * Hidden at first; `drawPath` in the panel shows the pieces that the hero has passed.
 */
const lit = { fillColor: 0xff_d8_4f, visible: false, takesTouch: false } as const;
const dark = { fillColor: 0x8d_7c_c9, takesTouch: false } as const;
/**
 * Runs from y 98, the lower edge of the upper cell, to 122, the lower edge of the path, so that
 * the corner is filled.
 */
const up = (tier: number) => ({ x: centre(tier) - 4, y: PATH - BRANCH, width: 8, height: BRANCH + 4 });
/**
 * The mirror of `up`: from 114, the upper edge of the path, to 138, where the lower cell begins.
 */
const down = (tier: number) => ({ x: centre(tier) - 4, y: PATH - 4, width: 8, height: BRANCH + 4 });
/**
 * Four units longer than the pitch: for tier 1 it runs from 80 to 224 and overlaps the next one,
 * which starts at 220.
 */
const on = (tier: number) => ({ x: centre(tier) - 4, y: PATH - 4, width: PITCH + 4, height: 8 });
/**
 * Nine dark pieces without names, since nothing looks them up later. They come first in `treeC`,
 * so the lit pieces and the cells lie on top.
 */
const ways: Part[] = [1, 2, 3].flatMap((tier) =>
  [up(tier), down(tier), on(tier)].map((place) => rect('', { ...dark, ...place })),
);

/**
 * 42 is half a cell's width and 84 its height. Tier 1 lands at 42, 14 and ends at y 98, where its
 * branch starts.
 */
const above = (tier: number) => ({ x: centre(tier) - 42, y: PATH - BRANCH - 84 });
/**
 * From 138 to 222, which leaves 14 below in the tree's height of 236, as much as above.
 */
const below = (tier: number) => ({ x: centre(tier) - 42, y: PATH + BRANCH });

/**
 * `drawPath` builds the names `line1_1` to `line3_3` from the tier and the piece: 1 is up, 2 is
 * down, 3 is on. `treeHome` ends 228 above the bottom, which clears `breakC`, 200 high with a
 * margin of 20, by 8; the panel changes that value when `breakC` is hidden.
 */
export const TalentUpgradeSkin = skin('TalentUpgradeSkin', TAB_ROOM, [
  group('', { left: 0, right: 0, top: 0, bottom: 0, clips: true, takesTouch: false }, [
    image('bgImg', { left: 0, right: 0, top: -160, height: 1136 }),
  ]),
  label('pointTxt', { ...text.gold, size: 22, x: 24, y: 12, width: 380, fit: true }),
  button('resetBtn', { skinName: 'ButtonBlueSSkin', msg: words.reset20038, right: 20, top: 6, width: 140 }),
  group('treeHome', { left: 22, right: 22, top: 44, bottom: 228, passThrough: true }, [
    group('treeC', { x: 0, centerY: 0, width: 596, height: 236, passThrough: true }, [
      ...ways,
      rect('line1_1', { ...lit, ...up(1) }),
      rect('line1_2', { ...lit, ...down(1) }),
      rect('line1_3', { ...lit, ...on(1) }),
      rect('line2_1', { ...lit, ...up(2) }),
      rect('line2_2', { ...lit, ...down(2) }),
      rect('line2_3', { ...lit, ...on(2) }),
      rect('line3_1', { ...lit, ...up(3) }),
      rect('line3_2', { ...lit, ...down(3) }),
      rect('line3_3', { ...lit, ...on(3) }),
      talentCell('skill_item1_1', { name: 'Skill1_1', ...above(1) }),
      talentCell('skill_item1_2', { name: 'Skill1_2', ...below(1) }),
      talentCell('skill_item2_1', { name: 'Skill2_1', ...above(2) }),
      talentCell('skill_item2_2', { name: 'Skill2_2', ...below(2) }),
      talentCell('skill_item3_1', { name: 'Skill3_1', ...above(3) }),
      talentCell('skill_item3_2', { name: 'Skill3_2', ...below(3) }),
      talentCell('skill_item4', { name: 'Skill4', x: centre(4) - 42 + 12, y: PATH - 42 }),
    ]),
  ]),
  group('breakC', { left: 20, right: 20, bottom: 20, height: 200, passThrough: true }, [
    image('', { source: 'panel_plum', left: 0, right: 0, top: 0, bottom: 0, takesTouch: false }),
    group('slotC', { x: 8, y: 14, width: 296, height: 172, passThrough: true, layout: { ...slotRow, gap: 10 } }),
    button('talentBtn', {
      skinName: 'ButtonGoldLSkin',
      msg: words.breakthrough315902,
      right: 20,
      y: 62,
      width: 262,
      height: 76,
    }),
  ]),
]);

/** The next star of a hero of ten and more. */
export const TalentOperSkin = skin('TalentOperSkin', { width: 560, height: 700 }, [
  group('group', { width: 560, height: 700 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.breakthrough315902 }),
    starRows({ left: 40, right: 40, top: 62 }),
    image('', { source: 'panel_sunk', left: 36, right: 36, top: 124, height: 178 }),
    image('', { source: 'grow_talent', x: 56, y: 133, width: 34, height: 34 }),
    label('gainTxt1', { ...text.row, x: 104, y: 138, width: 400, fit: true }),
    image('', { source: 'attr_health', x: 56, y: 174, width: 34, height: 34 }),
    label('gainTxt2', { ...text.row, x: 104, y: 179, width: 400, fit: true }),
    image('', { source: 'attr_attack', x: 56, y: 215, width: 34, height: 34 }),
    label('gainTxt3', { ...text.row, x: 104, y: 220, width: 400, fit: true }),
    image('', { source: 'grow_level', x: 56, y: 256, width: 34, height: 34 }),
    label('gainTxt4', { ...text.row, x: 104, y: 261, width: 400, fit: true }),
    group('slotC', { left: 40, right: 40, y: 318, height: 176, passThrough: true, layout: slotRow }),
    starCost({ centerX: 0, y: 510 }),
    button('starBtn', {
      skinName: 'ButtonGoldLSkin',
      msg: words.breakthrough315902,
      centerX: 0,
      y: 566,
      width: 320,
      height: 80,
    }),
  ]),
]);

/** Asks before a talent is activated. */
export const PopupTalentActiveSkin = skin('PopupTalentActiveSkin', { width: 520, height: 400 }, [
  group('group', { width: 520, height: 400 }, [
    image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
    ...ribbon('', 'blue', -36, words.activateTalent23135),
    image('', { source: 'panel_sunk', left: 34, right: 34, top: 62, height: 152 }),
    group('skillC', { x: 54, y: 96, width: 84, height: 84 }),
    label('descTxt', { ...text.body, x: 160, y: 72, width: 310, height: 132, valign: 'middle' }),
    label('', { ...text.row, ...boxed, msg: words.spendTalentPointOn23119, x: 44, y: 228, width: 432, height: 56 }),
    button('noBtn', { skinName: 'ButtonBlueMSkin', msg: words.cancel20021, x: 50, y: 304, width: 200 }),
    button('yesBtn', { skinName: 'ButtonGreenMSkin', msg: words.ok20020, x: 270, y: 304, width: 200 }),
  ]),
]);
