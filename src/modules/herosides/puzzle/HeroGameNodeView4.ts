import { defineClass } from '#core/classes';
import type { MovieClip } from '#engine/MovieClip';
import { Tween } from '#engine/Tween';
import { HeroGameContactView } from './HeroGameContactView';
import { GameState, HeroGameConst as Const } from './HeroGameConst';
import type { PuzzleBody } from './HeroGameTools';
import { showKeys } from './keys';
import type { PinPlan } from './pins';

/** The hero sets out when this many pins are out; the last one of the level doesn't count. */
const [WAY_IS_FREE, UNCOUNTED] = [3, 5];
/** Where he stops, in metres. */
const END = 7.4;
const [STRIKE, FADE] = [500, 600];

/** A monster lies between the hero and the gold. */
export class HeroGameNodeView4 extends HeroGameContactView {
  protected readonly skinFile = 'HeroGameNode4Skin';
  protected readonly platform = 'gaotai';
  protected readonly pins: Record<number, PinPlan> = {
    1: { way: 'left', drift: [0, 2], sound: Const.HAME_GOLD_MP3, holdsGold: true },
    2: { way: 'right', drift: [0, 2], sound: Const.HGAME_SNOW_MP3 },
    3: { way: 'up', top: 1380 },
    5: { way: 'fastRight', drift: [0, 2] },
  };
  private pullNum = 0;
  private monsterBody!: PuzzleBody;
  private monsterMC!: MovieClip;

  protected override build(): void {
    const { hTools } = this;
    showKeys(this);
    this.box('box0');
    this.box('box1');
    this.box('box_shu', 'box1');
    this.box('box_shu2', '');
    this.gold();
    this.waterList = hTools.pool(this.part('water1'), 'lessWater', 'water1');
    this.fireList = hTools.pool(this.part('fire1'), 'fire', 'fire1');
    this.pin(1, 'kakou1a');
    this.pin(2);
    this.box('gaotai', 'mutiao');
    this.box('gaotai0', 'mogu');
    this.group.addChild(this.part('sanjiao'));
    this.hero(1);
    const { body, clip } = hTools.figure(this.part('monster'), 'monster', 1, -1);
    this.monsterBody = body;
    this.monsterMC = clip;
    hTools.keepApart(this.roleBody, this.waterList);
    hTools.keepApart(body, [...this.waterList, ...this.goldList]);
    this.pin(3);
    this.pin(5);
  }

  protected override pinGone(pin: number): void {
    if (pin === UNCOUNTED) return;
    this.pullNum += 1;
    if (this.pullNum === WAY_IS_FREE && this.gameState === GameState.PLAY) this.startMove();
  }
  /** He wins nothing by that: he meets the gold, or the monster. */
  private startMove(): void {
    this.walk(() => {
      if (this.gameState !== GameState.PLAY) return true;
      this.moveHero(0.1);
      return this.roleBody.x >= END;
    });
  }

  protected override check(first: PuzzleBody, second: PuzzleBody): void {
    switch (`${first.tag}-${second.tag}`) {
      case 'gold1-role':
        return this.goldReachesHero();
      case 'fire1-role':
        return this.heroDies(GameState.BURNED);
      case 'role-monster':
        return this.heroIsCaught();
      case 'fire1-monster':
        return this.monsterDies();
      case 'stone1-role':
        return this.heroDies(GameState.CRUSHED);
      case 'gold1-fire1':
        return this.goldBurns(first, 1000);
      case 'water1-fire1':
        return this.waterMeetsFire(first);
      case 'fire1-water1':
        return this.hTools.clearBody(second);
    }
  }

  private heroIsCaught(): void {
    if (this.gameState !== GameState.PLAY) return;
    this.hTools.keepApart(this.roleBody, [this.monsterBody, ...this.fireList, ...this.goldList]);
    this.gameState = GameState.CAUGHT;
    this.later(STRIKE, () => {
      this.monsterMC.playFrom(Const.ACTION_Attack, 1);
      this.later(STRIKE, () => {
        this.showDeadEffect();
        this.showWinFail(GameState.CAUGHT);
      });
    });
  }

  private monsterDies(): void {
    const { monsterBody, monsterMC } = this;
    this.play(Const.HGAME_DEATH_2_MP3);
    this.hTools.keepApart(monsterBody, [this.roleBody, ...this.fireList, ...this.goldList]);
    monsterMC.playFrom(Const.ACTION_Beattack, 1);
    Tween.of(monsterMC).to({ alpha: 0 }, FADE);
    this.later(FADE, () => this.hTools.clearBody(monsterBody));
  }
}
defineClass('HeroGameNodeView4', HeroGameNodeView4);
