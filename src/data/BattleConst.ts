import { GUANKA_POSITION } from './campaignNodes';

/** A place on the stage: x, y. */
export type Place = readonly [x: number, y: number];

/** What the battle, the idle lane and the line-up editors share: labels, speeds, places, elements. */
export class BattleConst {
  static readonly ACTION_Stand = 'stand';
  static readonly ACTION_Attack = 'attack';
  static readonly ACTION_Beattack = 'beattack';
  static readonly ACTION_Skill = 'skill';
  static readonly ACTION_Dead = 'dead';
  static readonly ACTION_Walk = 'walk';

  /** The frames at which a hit lands. */
  static readonly ATTACK_FRAME = '@attack';
  static readonly SKILL_FRAME = '@skill';

  /** A shield that holds, and one that is hit or ends. */
  static readonly HUDUN_1 = 'cycle';
  static readonly HUDUN_2 = 'consumed';

  static readonly MOVIE_FLAG = 'play';
  static readonly WRITE_LOG = 'write_log';
  static readonly SCALEX = 1;

  /** Frames a second of the clips at the three battle speeds, and of a boss who stands. */
  static readonly BATTLE_SPEED1 = 18;
  static readonly BATTLE_SPEED2 = 20;
  static readonly BATTLE_SPEED3 = 25;
  static readonly STAND_FRAME = 7;

  /** Milliseconds before a round's actions: at speed 2 the second one. */
  static readonly GAP_TIME1 = 500;
  static readonly GAP_TIME2 = 300;
  static readonly SKILL_MOVE_TIME = 180;
  static readonly DIREN_MOVE_TO = 3000;

  /** The pets' places in a battle report; heroes have 1 to 6 and 7 to 12. */
  static readonly PET_BATTLE_POS_LEFT = 13;
  static readonly PET_BATTLE_POS_RIGHT = 14;

  static readonly FENG = 1;
  static readonly SHUI = 2;
  static readonly HUO = 3;
  static readonly TU = 4;
  static readonly GUANG = 5;
  static readonly AN = 6;

  /** The idle lane: our heroes, so far apart that no hat hides who stands behind it, and the enemies by their place less 7. */
  static readonly LEFT_POSI: readonly Place[] = [
    [240, 210],
    [112, 338],
    [50, 220],
  ];
  static readonly RIGHT_POSI: readonly Place[] = [
    [400, 274],
    [560, 274],
  ];

  /** The battle: places 1 to 6, and 7 to 12. */
  static readonly ZHAN_LEFT_POSI: readonly Place[] = [
    [220, 930],
    [220, 715],
    [220, 500],
    [90, 1040],
    [90, 825],
    [90, 610],
  ];
  static readonly ZHAN_RIGHT_POSI: readonly Place[] = [
    [419, 950],
    [419, 735],
    [419, 520],
    [549, 1040],
    [549, 825],
    [549, 610],
  ];

  /** The battlefield that the line-up editor shows. */
  static readonly ZHAN_LEFT_POSI_BU: readonly Place[] = [
    [200, 550],
    [200, 335],
    [200, 120],
    [50, 660],
    [50, 445],
    [50, 230],
  ];
  static readonly ZHAN_RIGHT_POSI_BU: readonly Place[] = [
    [449, 570],
    [449, 355],
    [449, 140],
    [599, 660],
    [599, 445],
    [599, 230],
  ];

  /** The slots of the line-up editors. */
  static readonly LINE_UP_POS: readonly Place[] = [
    [116, 0],
    [232, 0],
    [348, 0],
    [116, 129],
    [232, 129],
    [348, 129],
  ];
  static readonly DF_LINE_UP_POS: readonly Place[] = [
    [0, 0],
    [96, 0],
    [192, 0],
    [0, 93],
    [96, 93],
    [192, 93],
  ];
  static readonly MOKU_LINE_UP_POS: readonly Place[] = [
    [0, 6.5],
    [112, 6.5],
    [224, 6.5],
    [336, 6.5],
    [448, 6.5],
  ];

  /** The stages' points on the campaign maps, in map coordinates. */
  static readonly GUANKA_POSITION: readonly (readonly Place[])[] = GUANKA_POSITION;
}
