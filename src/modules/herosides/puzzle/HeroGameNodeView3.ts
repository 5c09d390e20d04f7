import { defineClass } from '#core/classes';
import { HeroGameContactView } from './HeroGameContactView';
import { GameState, HeroGameConst as Const } from './HeroGameConst';
import type { PuzzleBody } from './HeroGameTools';
import { showKeys } from './keys';
import type { PinPlan } from './pins';

/** Where the hero stops, in metres. */
const EDGE = 6.4;

/** Two fires: one cools only together with the other when they have met before. */
export class HeroGameNodeView3 extends HeroGameContactView {
  protected readonly skinFile = 'HeroGameNode3Skin';
  protected readonly platform = 'gaotai';
  protected readonly pins: Record<number, PinPlan> = {
    1: { way: 'left', drift: [0, 2], sound: Const.HAME_GOLD_MP3, holdsGold: true },
    2: { way: 'right', drift: [0, 2], sound: Const.HGAME_SNOW_MP3 },
    3: { way: 'slantLeft', drift: [4, 1] },
    4: { way: 'slantRight', drift: [-4, 1] },
    5: { way: 'fastRight', drift: [0, 2] },
  };
  private fireList1: PuzzleBody[] = [];
  private fireList2: PuzzleBody[] = [];
  isFireCompose = false;

  protected override build(): void {
    const { hTools } = this;
    showKeys(this);
    this.box('box0');
    this.box('box1');
    this.box('box_shu', 'mutou');
    const passed = this.box('box_shu1', '');
    this.box('box_shu2', '');
    this.gold();
    this.waterList = hTools.pool(this.part('water1'), 'lessWater', 'water1');
    this.fireList1 = hTools.pool(this.part('fire1'), 'lessFire', 'fire1');
    this.fireList2 = hTools.pool(this.part('fire2'), 'lessFire', 'fire2');
    this.fireList = [...this.fireList1, ...this.fireList2];
    this.pin(1);
    this.pin(2);
    this.box('gaotai', 'mogu');
    this.box('gaotai0', 'mogu');
    this.group.addChild(this.part('sanjiao'));
    this.hero(-1);
    hTools.keepApart(this.roleBody, [passed, ...this.waterList]);
    this.pin(3);
    this.pin(4);
    this.pin(5);
  }

  protected override check(first: PuzzleBody, second: PuzzleBody): void {
    switch (`${first.tag}-${second.tag}`) {
      case 'gold1-role':
        return this.goldReachesHero();
      case 'fire1-fire2':
      case 'fire2-fire1':
        this.isFireCompose = true;
        return;
      case 'gold1-stone1':
        return this.heroFetchesGold(() => {
          this.moveHero(-0.1);
          return this.roleBody.x <= EDGE;
        });
      case 'fire1-role':
      case 'fire2-role':
        return this.heroDies(GameState.BURNED);
      case 'stone1-role':
        return this.heroDies(GameState.CRUSHED);
      case 'gold1-fire1':
      case 'gold1-fire2':
        return this.goldBurns(first, 1000);
      case 'water1-fire1':
        return this.waterMeetsFire(first, () => (this.isFireCompose ? this.fireList : this.fireList1));
      case 'water1-fire2':
        return this.waterMeetsFire(first, () => (this.isFireCompose ? this.fireList : this.fireList2));
      case 'fire1-water1':
      case 'fire2-water1':
        return this.hTools.clearBody(second);
    }
  }
}
defineClass('HeroGameNodeView3', HeroGameNodeView3);
