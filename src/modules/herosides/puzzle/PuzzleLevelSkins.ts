import { group, image, rect, skin } from '#engine/parts';
import { backdrop, block, keys, leaning, pin, pool, topGroup, well } from './puzzlePieces';

/** Starts the level anew. */
export const PuzzleAgainSkin = skin('PuzzleAgainSkin', { width: 60, height: 60 }, [
  image('bgImg', { source: 'btn_refresh', centerX: 0, centerY: 0 }),
]);

const play = { x: 0, y: 198, width: 640, height: 800, passThrough: true } as const;

/**
 * Water and gold lie on the upper pins, fire in the cup below them. The way out: water on the fire (1), the cup's left
 * side away (3), and the gold rolls after the stones (2), to where the hero can fetch it.
 */
export const HeroGameNode1Skin = skin('HeroGameNode1Skin', { width: 640, height: 1136 }, [
  ...backdrop,
  group('group', play, [
    ...well,
    block('box_shu', 'herogame_box1', [310, 6, 20, 296]),
    leaning('box_shu1', 'herogame_box1', [372, 528, 12, 96], -14, 0),
    pool('gold1', 347, 202),
    pool('water1', 147, 202),
    pool('fire1', 247, 352),
    ...pin(1, [180, 240, 260], 0, 82),
    ...pin(2, [460, 240, 260], 180, 82),
    block('gaotai', 'herogame_mogu', [380, 560, 130, 130]),
    block('box3', 'herogame_zs', [126, 560, 62, 30]),
    image('role', { source: 'herogame_atlas_json.herogame_role', x: 424, y: 468, width: 46, height: 92 }),
    ...pin(3, [193, 365, 271], 24.8, 68),
    ...pin(4, [447, 365, 271], 155.2, 68),
    block('box0', 'herogame_mogu1', [136, 640, 90, 62]),
    rect('guideImg', { x: 52, y: 218, width: 44, height: 44, fillAlpha: 0 }),
  ]),
  topGroup,
]);

/**
 * As the first, with gold and water changed over and a second fire on a pin (5) that had better stay. Water first (2),
 * then the cup's left side (3), then the gold (1).
 */
export const HeroGameNode3Skin = skin('HeroGameNode3Skin', { width: 640, height: 1136 }, [
  ...backdrop,
  group('group', play, [
    ...well,
    block('box0', 'herogame_zs', [126, 520, 56, 30]),
    block('box1', 'herogame_zs', [348, 414, 24, 34]),
    block('box_shu', 'herogame_mutou', [308, 6, 24, 270]),
    leaning('box_shu1', 'herogame_box1', [286, 574, 12, 70], -12, 0),
    leaning('box_shu2', 'herogame_box1', [506, 500, 8, 110], 0, 0),
    pool('gold1', 147, 182),
    pool('water1', 347, 182),
    pool('fire1', 247, 332),
    pool('fire2', 372, 410),
    ...pin(1, [180, 220, 260], 0, 82),
    ...pin(2, [460, 220, 260], 180, 82),
    block('gaotai', 'herogame_mogu', [380, 576, 130, 114]),
    block('gaotai0', 'herogame_mogu', [292, 606, 86, 84]),
    image('sanjiao', {
      source: 'herogame_atlas_json.herogame_mogu1',
      name: 'keep',
      x: 136,
      y: 640,
      width: 90,
      height: 62,
    }),
    image('role', { source: 'herogame_atlas_json.herogame_role', x: 424, y: 484, width: 46, height: 92 }),
    ...pin(3, [193, 345, 271], 24.8, 68),
    ...pin(4, [447, 345, 271], 155.2, 68),
    ...pin(5, [480, 446, 216], 180, 80),
  ]),
  topGroup,
  keys,
]);
