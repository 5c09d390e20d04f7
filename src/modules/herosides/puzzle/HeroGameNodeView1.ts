import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { HeroGameContactView } from './HeroGameContactView';
import { GameState, HeroGameConst as Const } from './HeroGameConst';
import type { PuzzleBody } from './HeroGameTools';
import type { PinPlan } from './pins';

const [HINT_DELAY, HINT_TIME] = [500, 3000];
/** Where the hero turns to the gold below him, in metres, and how far above the ground he stops, in pixels. */
const [EDGE, ABOVE] = [5.4, 30];

/** Water and gold lie above, fire between them and the hero. */
export class HeroGameNodeView1 extends HeroGameContactView {
  protected readonly skinFile = 'HeroGameNode1Skin';
  protected readonly platform = 'gaotai';
  protected readonly pins: Record<number, PinPlan> = {
    1: { way: 'left', drift: [0, 2], sound: Const.HGAME_SNOW_MP3 },
    2: { way: 'right', drift: [0, 2], sound: Const.HAME_GOLD_MP3, holdsGold: true },
    3: { way: 'slantLeft', drift: [4, 1] },
    4: { way: 'slantRight', drift: [-4, 1] },
  };

  protected override build(): void {
    this.box('box_shu', 'box1');
    const wall = this.box('box_shu1', '');
    this.gold();
    this.waterList = this.hTools.pool(this.part('water1'), 'water', 'water1');
    this.fireList = this.hTools.pool(this.part('fire1'), 'fire', 'fire1');
    this.pin(1);
    this.pin(2);
    this.box('gaotai', 'mogu');
    this.box('box3', 'zs', false);
    this.hero(-1);
    this.hTools.keepApart(this.roleBody, [wall]);
    this.pin(3);
    this.pin(4);
    this.box('box0', 'mogu1', false);
    this.later(HINT_DELAY, () => this.hint());
  }

  /** A hand shows once what to do. */
  private hint(): void {
    if (!Const.isGuide) return;
    Const.isGuide = false;
    App.GuideUtils.show(null, this, this.part('guideImg'), 0, true);
    let isShown = true;
    this.endHint = () => {
      if (isShown) App.GuideUtils.closeGuide();
      isShown = false;
    };
    this.later(HINT_TIME, this.endHint);
    this.whileOpen.add(this.endHint);
  }
  private endHint = (): void => {};

  protected override pullOut(): void {
    this.endHint();
  }

  protected override check(first: PuzzleBody, second: PuzzleBody): void {
    switch (`${first.tag}-${second.tag}`) {
      case 'gold1-role':
        return this.goldReachesHero();
      case 'gold1-stone1':
        return this.heroFetchesGold(this.roleMove());
      case 'fire1-role':
        return this.heroDies(GameState.BURNED);
      case 'stone1-role':
        return this.heroDies(GameState.CRUSHED);
      case 'gold1-fire1':
        return this.goldBurns(first, 10_000);
      case 'water1-fire1':
        return this.waterMeetsFire(first);
      case 'fire1-water1':
        return this.hTools.clearBody(second);
    }
  }

  /** To the left, then down from the platform. */
  private roleMove(): () => boolean {
    const bottom = this.roleBody.y - (this.part(this.platform).height - ABOVE) / 50;
    let isOverGold = false;
    return () => {
      if (!isOverGold) this.moveHero(-0.1);
      isOverGold ||= this.roleBody.x <= EDGE;
      if (isOverGold) this.moveHero(0, -0.1);
      return this.roleBody.y < bottom;
    };
  }
}
defineClass('HeroGameNodeView1', HeroGameNodeView1);
