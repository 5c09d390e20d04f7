import { effects } from '#core/effects';
import { App } from '#core/App';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { BaseRoleList } from '#data/tables';
import { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import type { BossShow } from '#modules/main/city/BossShow';

const SIZE = 1.4;
const [FADE_OUT, FADE_IN] = [200, 100];
const [FLIGHT, SHOCK] = [200, 100];
/** How long a chest takes to open. */
const OPENING = 1400;
/** From where firecrackers fly at the boss, by turns. */
const hands = [
  { x: -463, y: 282 },
  { x: 459, y: 302 },
] as const;
const actions: Readonly<Record<string, string>> = { 6: 'animation1', 7: 'animation2', 8: 'animation3' };

/** The boss, what flies at him, and the chest that he leaves. Everything stands around one point, `place`. */
export class BossStage {
  heroDisplay: BossShow | null = null;
  private currherono2 = 0;
  /** The closed chest, in a place that takes taps before its art is there. */
  private boxBone: Group | null = null;
  private boxBone1: DragonBonesTool | null = null;
  private flash: UIEffect | null = null;
  private shot: UIEffect | null = null;
  /** What happens step by step: a firecracker's flight, and a chest's opening. They end with the fight. */
  private readonly flight = {};
  private readonly opening = {};

  constructor(
    readonly place: Group,
    private readonly ground: Node,
  ) {}

  /** A firecracker is on its way. */
  get isFlying(): boolean {
    return this.shot !== null || Tween.has(this.flight);
  }
  private land(): void {
    Tween.removeAll(this.flight);
    if (this.shot) Tween.removeAll(this.shot);
    this.shot?.dispose();
    this.shot = null;
  }

  /** He can be struck. */
  get isReady(): boolean {
    return this.heroDisplay !== null && this.heroDisplay.roleId === this.currherono2;
  }

  /** He comes when his art is there; whoever stood there before fades away. */
  showHero2(role: number): void {
    this.closeChest();
    if (role === this.currherono2) return;
    this.land();
    this.currherono2 = role;
    this.ground.visible = false;
    const art = BaseRoleList.getInfo(role)?.role_no;
    if (!art) return this.dropHero();
    App.ResourceUtils.loadResource([`${art}_png`, `${art}_json`], [], () => {
      if (role !== this.currherono2) return;
      this.ground.visible = true;
      const { heroDisplay: former } = this;
      if (former)
        Tween.of(former)
          .to({ alpha: 0 }, FADE_OUT)
          .call(() => this.setUp(role));
      else this.setUp(role);
    });
  }
  private setUp(role: number): void {
    if (role !== this.currherono2) return;
    if (!this.heroDisplay) {
      this.heroDisplay = ObjectPool.pop<BossShow>('BossShow');
      Object.assign(this.heroDisplay, { x: 0, y: 0, scaleX: SIZE, scaleY: SIZE, takesTouch: false });
      this.place.addChild(this.heroDisplay);
    }
    const { heroDisplay } = this;
    Tween.removeAll(heroDisplay);
    heroDisplay.init(role);
    heroDisplay.alpha = 0;
    Tween.of(heroDisplay).to({ alpha: 1 }, FADE_IN);
  }
  private dropHero(): void {
    const { heroDisplay } = this;
    this.heroDisplay = null;
    if (!heroDisplay) return;
    Tween.removeAll(heroDisplay);
    Object.assign(heroDisplay, { alpha: 1, scaleX: 1, scaleY: 1 });
    heroDisplay.dispose();
  }

  /** A firecracker flies at him; `done` is called once it has hurt. */
  playEffect(turn: number, done: () => void): void {
    const { heroDisplay, place } = this;
    if (!heroDisplay) return;
    const y = heroDisplay.y - heroDisplay.getBeAttackOffectY() * SIZE;
    const shot = (this.shot = place.addChild(Object.assign(new UIEffect(effects.firecracker, -1), hands[turn % 2])));
    const hit = (): void => {
      shot.dispose();
      this.shot = null;
      this.flash?.dispose();
      this.flash = place.addChild(Object.assign(new UIEffect(effects.bossHit, 1), { x: 0, y }));
      heroDisplay.beAttack();
    };
    Tween.of(shot).to({ x: heroDisplay.x, y }, FLIGHT);
    Tween.of(this.flight).wait(FLIGHT).call(hit).wait(SHOCK).call(done);
  }

  // The chest

  /** It stands in his place; `opened` is called when a tap has opened it. */
  showBoxBone(chest: string, opened: () => void): void {
    this.land();
    this.currherono2 = 0;
    this.ground.visible = false;
    this.dropHero();
    if (this.boxBone || this.boxBone1) return;
    const action = actions[chest] ?? 'animation4';
    this.boxBone = this.place.addChild(Object.assign(new Group(), { x: -100, y: -160, width: 200, height: 180 }));
    this.boxBone.addChild(Object.assign(new DragonBonesTool('baoxiang_1', action, 0), { x: 100, y: 160 }));
    this.boxBone.addEventListener(TouchEvent.TAP, () => this.open(action, opened));
  }
  private open(action: string, opened: () => void): void {
    this.closeChest();
    this.boxBone1 = this.place.addChild(new DragonBonesTool('baoxiang', action, 1));
    this.flash?.dispose();
    this.flash = this.place.addChild(Object.assign(new UIEffect(effects.bossStar, 1), { x: 0, y: -50 }));
    Tween.of(this.opening)
      .wait(OPENING)
      .call(() => {
        this.boxBone1?.dispose();
        this.boxBone1 = null;
        opened();
      });
  }
  private closeChest(): void {
    const { boxBone } = this;
    this.boxBone = null;
    if (!boxBone) return;
    boxBone.removeAllListeners();
    (boxBone.children[0] as DragonBonesTool).dispose();
    this.place.removeChild(boxBone);
  }

  dispose(): void {
    this.land();
    Tween.removeAll(this.opening);
    this.closeChest();
    this.boxBone1?.dispose();
    this.flash?.dispose();
    this.boxBone1 = this.flash = null;
    this.dropHero();
    this.currherono2 = 0;
    this.ground.visible = false;
  }
}
