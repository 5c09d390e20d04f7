import { group, image, rect, skin } from '#engine/parts';
import { backdrop, barWithKeys, block, keep, leaning, pin, plank, pool, topGroup, well } from './puzzlePieces';

/** Starts the level anew. */
export const PuzzleAgainSkin = skin('PuzzleAgainSkin', { width: 60, height: 60 }, [
  image('bgImg', { source: 'btn_refresh', centerX: 0, centerY: 0 }),
]);

const play = { x: 0, y: 198, width: 640, height: 800, passThrough: true } as const;
const hero = (x: number, y: number) =>
  image('role', { source: 'herogame_atlas_json.herogame_role', x, y, width: 46, height: 92 });
const sprouts = { ...keep, source: 'herogame_atlas_json.herogame_mogu1', width: 90, height: 62 } as const;

const clamp = {
  source: 'herogame_atlas_json.herogame_kakou',
  width: 26,
  height: 46,
  originX: 13,
  originY: 23,
} as const;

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
    hero(424, 468),
    ...pin(3, [193, 365, 271], 24.8, 68),
    ...pin(4, [447, 365, 271], 155.2, 68),
    block('box0', 'herogame_mogu1', [136, 640, 90, 62]),
    rect('guideImg', { x: 52, y: 218, width: 44, height: 44, fillAlpha: 0 }),
  ]),
  topGroup,
]);

/**
 * Fire burns on the ground between the hero and the place where the gold will land. Water lies on the right side of the
 * cup (3), and must go first; the gold (4) falls into its left side (1). Without the wall between them (2) all goes at
 * once, and the gold may be quicker.
 */
export const HeroGameNode2Skin = skin('HeroGameNode2Skin', { width: 640, height: 1136 }, [
  ...backdrop,
  group('group', play, [
    ...well,
    block('box0', 'herogame_zs', [464, 154, 50, 26]),
    block('box1', 'herogame_zs', [470, 418, 44, 24]),
    block('box_shu', 'herogame_box1', [306, 6, 20, 236]),
    block('box_shu0', 'herogame_box1', [492, 6, 18, 150]),
    leaning('box_shu1', 'herogame_box1', [448, 426, 12, 136], 69.5),
    pool('gold1', 150, 140),
    pool('water1', 362, 300),
    pool('fire1', 225, 662),
    ...pin(1, [193, 365, 271], 24.8, 68),
    ...pin(2, [320, 340, 190], 90, 60),
    block('gaotai1', 'herogame_mogu', [380, 560, 130, 130]),
    block('gaotai2', 'herogame_mogu', [130, 662, 28, 28]),
    block('gaotai3', 'herogame_mogu', [478, 528, 32, 32]),
    hero(424, 468),
    ...pin(3, [447, 365, 271], 155.2, 68),
    ...pin(4, [178, 206, 264], 10, 82),
  ]),
  barWithKeys,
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
    image('sanjiao', { ...sprouts, x: 136, y: 640 }),
    hero(424, 484),
    ...pin(3, [193, 345, 271], 24.8, 68),
    ...pin(4, [447, 345, 271], 155.2, 68),
    ...pin(5, [480, 446, 216], 180, 80),
  ]),
  barWithKeys,
]);

/**
 * A monster lies in the pit where the gold must go. Fire drives it out (5), water cools the fire (2), then the gold may
 * roll down its chute (1, 3), and the hero, who sets out as soon as the last of these three is gone, falls upon it.
 */
export const HeroGameNode4Skin = skin('HeroGameNode4Skin', { width: 640, height: 1136 }, [
  ...backdrop,
  group('group', play, [
    ...well,
    plank([214, 402, 180, 20], 19.3),
    block('box0', 'herogame_zs', [126, 150, 58, 28]),
    block('box1', 'herogame_zs', [350, 384, 20, 142]),
    block('box_shu', 'herogame_box1', [304, 6, 16, 300]),
    leaning('box_shu2', 'herogame_box1', [214, 402, 180, 12], 19.3, 0),
    pool('gold1', 162, 256),
    pool('water1', 350, 196),
    pool('fire1', 372, 402),
    ...pin(1, [158, 290, 290], 0, 117),
    image('kakou1a', { ...clamp, x: 190, y: 290 }),
    ...pin(2, [457, 230, 266], 180, 82),
    block('gaotai', 'herogame_mutiao', [128, 624, 172, 22]),
    block('gaotai0', 'herogame_mogu', [140, 644, 158, 46]),
    image('sanjiao', { ...sprouts, x: 426, y: 640 }),
    hero(131, 532),
    image('monster', { source: 'herogame_atlas_json.herogame_role', x: 308, y: 606, width: 62, height: 84 }),
    ...pin(3, [312, 394, 150], 90, 60),
    ...pin(5, [481, 440, 218], 180, 82),
  ]),
  barWithKeys,
]);
