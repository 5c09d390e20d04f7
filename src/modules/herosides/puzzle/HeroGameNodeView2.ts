import { defineClass } from '#core/classes';
import { HeroGameBaseView } from './HeroGameBaseView';
import { GameState, HeroGameConst as Const } from './HeroGameConst';
import type { PuzzleBody } from './HeroGameTools';
import { showKeys } from './keys';
import type { PinPlan } from './pins';

const COOLING = 300;
/** Some stones come without steam. */
const STEAMLESS = 0.3;
/** Water that is higher than this above the ground stays water once its pin is out. */
const HIGH = 300;
/** Where the gold lies and where the gap is, in metres; how much of the platform's height he needn't fall, in pixels. */
const [GOLD, GAP, ABOVE] = [3.8, 6.8, 60];

/** A gap lies between the hero and the place where the gold falls. What is in it when the gold lands decides. */
export class HeroGameNodeView2 extends HeroGameBaseView {
  protected readonly skinFile = 'HeroGameNode2Skin';
  protected readonly platform = 'gaotai1';
  protected readonly pins: Record<number, PinPlan> = {
    1: { way: 'slantLeft', drift: [4, 1] },
    2: { way: 'up', drift: [3, 0], top: 1580 },
    3: { way: 'slantRight', drift: [-4, 1] },
    4: { way: 'slantLeft', drift: [0, 3], holdsGold: true },
  };
  /** Water has met fire. */
  isCross = false;
  private pullOper1 = false;

  protected override build(): void {
    showKeys(this);
    this.box('box0');
    this.box('box1');
    this.box('box_shu', 'box1');
    this.box('box_shu0', 'box1');
    this.box('box_shu1', 'box1');
    this.gold(50, 48);
    this.waterList = this.hTools.pool(this.part('water1'), 'heavyWater', 'water1');
    this.fireList = this.hTools.pool(this.part('fire1'), 'fire', 'fire1');
    this.pin(1);
    this.pin(2);
    this.box('gaotai1', 'mogu');
    this.box('gaotai2', 'mogu');
    this.box('gaotai3', 'mogu');
    this.hero(-1);
    this.pin(3);
    this.pin(4);
  }

  protected override pullOut(pin: number): void {
    if (pin === 1) this.pullOper1 = true;
  }

  protected override check(first: PuzzleBody, second: PuzzleBody): void {
    const pair = `${first.tag}-${second.tag}`;
    if (pair === 'gold1-fire1') this.hTools.clearBody(first);
    if (pair !== 'water1-fire1' || this.gameState !== GameState.PLAY) return;
    this.isCross = true;
    if (this.isStoneCompose) return;
    this.isStoneCompose = true;
    this.later(COOLING, () => {
      this.play(Const.HGAME_SNOW_FIRE_MP3);
      const low = this.group.y + this.groundPanelImg.y - HIGH;
      const isLow = (ball: PuzzleBody): boolean => this.hTools.toStage(ball).y > low;
      this.hTools.petrify(this.pullOper1 ? this.waterList.filter(isLow) : this.waterList, 24, STEAMLESS);
      this.hTools.petrify(this.fireList, 26, STEAMLESS);
    });
  }

  /** The first gold that lands decides. */
  protected override stepped(): void {
    if (!this.goldBottom) return;
    this.goldBottom = false;
    if (this.gameState !== GameState.PLAY) return;
    this.hTools.keepApart(this.roleBody, [...this.goldList, ...this.fireList, ...this.waterList]);
    this.gameState = this.isCross ? GameState.WON : GameState.BURNED;
    const bottom = this.roleBody.y - (this.part(this.platform).height - ABOVE) / 50;
    if (this.isCross) this.roleMove(bottom);
    else this.roleMove2(bottom);
  }

  /** Over the gap, and down to the gold. */
  private roleMove(bottom: number): void {
    let isThere = false;
    this.walk(
      () => {
        if (!isThere) this.moveHero(-0.1);
        isThere ||= this.roleBody.x <= GOLD;
        return isThere && this.roleBody.y < bottom;
      },
      () => {
        this.cheer();
        this.showWinFail(GameState.WON);
      },
    );
  }
  /** Into the gap. */
  private roleMove2(bottom: number): void {
    let isThere = false;
    this.walk(
      () => {
        isThere ||= this.roleBody.x <= GAP;
        this.moveHero(isThere ? 0 : -0.1, isThere ? -0.1 : 0);
        return this.roleBody.y < bottom;
      },
      () => {
        this.showDeadEffect(-2);
        this.showWinFail(GameState.BURNED);
      },
    );
  }
}
defineClass('HeroGameNodeView2', HeroGameNodeView2);
