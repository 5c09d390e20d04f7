import { HeroGameBaseView } from './HeroGameBaseView';
import { GameState, HeroGameConst as Const } from './HeroGameConst';
import type { PuzzleBody } from './HeroGameTools';

const [HISS, COOLING] = [300, 500];
const STONE = 28;

/** The levels that contacts decide: gold that reaches the hero wins, fire and stones lose. */
export abstract class HeroGameContactView extends HeroGameBaseView {
  private get isOpen(): boolean {
    return this.gameState === GameState.PLAY;
  }

  protected goldReachesHero(): void {
    if (!this.isOpen) return;
    this.hTools.keepApart(this.roleBody, this.goldList);
    this.gameState = GameState.WON;
    this.cheer();
    this.showWinFail(GameState.WON);
  }

  /** The gold lies down there, and nothing is dangerous any more: the hero goes and fetches it. */
  protected heroFetchesGold(step: () => boolean): void {
    if (!this.isOpen || !this.goldBottom) return;
    this.hTools.keepApart(this.roleBody, this.goldList);
    this.gameState = GameState.WON;
    this.walk(step, () => {
      this.cheer();
      this.showWinFail(GameState.WON);
    });
  }

  protected heroDies(state: number): void {
    if (!this.isOpen) return;
    this.hTools.keepApart(this.roleBody, [...this.fireList, ...this.goldList]);
    this.gameState = state;
    this.showWinFail(state);
    this.showDeadEffect();
  }

  /** What is left of the gold goes `later`. */
  protected goldBurns(gold: PuzzleBody, later: number): void {
    this.hTools.clearBody(gold);
    if (!this.isOpen) return;
    this.later(HISS, () => this.play(Const.HGAME_SNOW_FIRE_MP3));
    this.later(later, () => this.goldList.forEach((one) => this.hTools.clearBody(one)));
    this.gameState = GameState.GOLD_BURNED;
    this.showWinFail(this.gameState);
    this.showDeadEffect();
  }

  /** Water is gone where it meets fire. The first time the fire begins to cool; `cooled` tells which balls are stones then. */
  protected waterMeetsFire(water: PuzzleBody, cooled = (): readonly PuzzleBody[] => this.fireList): void {
    this.hTools.clearBody(water);
    if (this.isStoneCompose) return;
    this.isStoneCompose = true;
    this.later(HISS, () => this.play(Const.HGAME_SNOW_FIRE_MP3));
    this.later(COOLING, () => {
      for (const one of this.waterList) this.hTools.clearBody(one);
      this.hTools.petrify(cooled(), STONE);
    });
  }
}
