import type { HeroListVO } from '#modules/battle/lineup/HeroListVO';
import type { Health } from '#modules/battle/lineup/enemies';
import type { BattleReport } from '#modules/battle/replay/report';

/** Another player whose line-up the server has to tell first, or their three teams. */
export interface Opponent {
  uid: number;
  hasThreeTeams?: boolean;
}

/** The next fight, with the line-up that is kept. It is offered after a victory. */
export interface NextFight<Data> {
  /** The button's text. */
  label: number;
  isOffered(report: BattleReport): boolean;
  /** What an editor would be opened with for it; null when there is none. */
  data(report: BattleReport): Data | null;
}

/**
 * What one kind of fight has of its own, from the line-up editor to the statistics. `Data` is what its editor is opened
 * with. Whatever an entry leaves out is as in most fights.
 */
export interface FightKind<Data = unknown> {
  // Where and against whom

  /** The stage it is fought on: its picture is shown, and its monsters are the enemies. */
  scene?(data: Data): number | undefined;
  /** The picture of the place, where no stage has one. */
  background?: string;
  /** What those who were hurt before have left. */
  health?(data: Data): Health | null;
  /** The enemies, where they are no stage's monsters; null where they are kept secret. */
  enemies?(data: Data, lineupType: number): HeroListVO[] | null;
  enemyPet?(data: Data, lineupType: number): number | undefined;
  /** Whom to ask for before the enemies can be drawn; null when nobody is met. Without it they are drawn at once. */
  opponent?(data: Data, lineupType: number): Opponent | 'known' | null;

  // Who goes into it

  /** Only heroes of this element are admitted. */
  element?(data: Data): number;
  /** Only heroes from this level on are admitted. */
  minLevel?: number;
  /** Heroes come with the health that the last fight has left them. */
  keepsWounds?: boolean;
  /** New players are told how to place their heroes. */
  isExplained?(): boolean;

  // How it begins

  /** What the request says. */
  request?(data: Data): Record<string, unknown>;
  /** The request's number, where it isn't that of most fights. */
  message?: number;
  /** It has been asked for in the editor. */
  begun?(data: Data): void;
  /** The server has refused it. */
  refused?(): void;
  /** Fought at once with the line-up that is kept, behind an editor that nobody sees. */
  isAtOnce?(): boolean;
  /** What follows the saving of the line-up in place of a fight, if anything does. */
  sweep?(): (() => void) | null;
  /** A match of several fights, which the server has fought before it tells their reports' ids: see `playReport`. */
  isFetched?: boolean;
  /** A much stronger team may win without a fight that is shown. */
  mayEscape?: boolean;

  // How it is shown

  /** Whether the editor lets the player skip the replay: by a choice that many kinds share, or one of its own. */
  skipChoice?: 'shared' | 'own';
  /** The player has decided it. */
  skips?(isSkipped: boolean): void;
  /**
   * When the replay's own button ends it: from the third round on, from the second, or as in the rest. Players below
   * level 60 have to be VIPs for these; the rest asks for nothing.
   */
  skipButton?: 'late' | 'early' | 'gated';
  /** The stage's boss stands out by his size, in the editor too or only in the fight. */
  boss?: 'everywhere' | 'fight';
  /** It is shown below the main screen's tabs: the player may go elsewhere, and the result waits for them. */
  isUnderTabs?: boolean;

  // How it ends

  /**
   * Besides victory, defeat and rewards the result shows the points won, the player's own damage or that done to the
   * boss; or the arenas' result screen is shown.
   */
  result?: 'points' | 'ownDamage' | 'bossDamage' | 'arena';
  /** A line that goes with a victory. */
  praise?(): string;
  next?: NextFight<Data>;
  /** New players are led on: after a defeat to their heroes, after a victory to the puzzle that it has opened. */
  leadsOn?: boolean;
  /** The result is shown. */
  ended?(report: BattleReport): void;
  /** The result was closed. */
  left?(report: BattleReport): void;
  /** Tells the statistics how it has ended. */
  track?(report: BattleReport, data: Data): void;
}

const kinds = new Map<number, FightKind>();
const usual: FightKind = {};

/** Each feature that fights brings its entry along. */
export function defineFight<Data = unknown>(type: number, kind: FightKind<Data>): void {
  if (kinds.has(type) && import.meta.env?.MODE !== 'development')
    throw new Error(`The fights of kind ${type} are defined twice`);
  kinds.set(type, kind);
}

export const fightKind = (type: number): FightKind => kinds.get(type) ?? usual;
