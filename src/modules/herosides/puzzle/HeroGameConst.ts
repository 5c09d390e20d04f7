import { GlobalData } from '#core/GlobalData';

/** How a level stands; it leaves `PLAY` once. */
export const GameState = { PLAY: 0, WON: 1, BURNED: 2, GOLD_BURNED: 3, CRUSHED: 4, CAUGHT: 5 } as const;

/** What the figures do, and what is heard. */
export class HeroGameConst {
  static readonly ACTION_Stand = 'stand';
  static readonly ACTION_Attack = 'attack';
  static readonly ACTION_Beattack = 'beattack';
  static readonly ACTION_Walk = 'walk';
  static readonly ACTION_Win = 'win';
  /** A pin slides out. */
  static readonly HGAME_RING_MP3 = 'hgame_ring_mp3';
  static readonly HGAME_SNOW_FIRE_MP3 = 'hgame_snow_fire_mp3';
  static readonly HAME_GOLD_MP3 = 'hame_gold_mp3';
  /** Water runs. */
  static readonly HGAME_SNOW_MP3 = 'hgame_snow_mp3';
  static readonly HGAME_FIRE_MP3 = 'hgame_fire_mp3';
  static readonly HGAME_VICTORY_2_MP3 = 'hgame_victory_2_mp3';
  static readonly HGAME_DEATH_2_MP3 = 'hgame_death_2_mp3';
  /** The first level still has to show how it is played: once for each player in a run of the game. */
  static isGuide = true;
}
GlobalData.onDispose(() => (HeroGameConst.isGuide = true));
