import { pause } from '#core/taps';
import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import type { UIEffect } from '#core/UIEffect';
import { tryAgain } from '#core/toast';
import { PlatformCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import type { Button } from '#engine/Button';
import { ticker } from '#engine/clock';
import { Group } from '#engine/Group';
import type { MovieClip } from '#engine/MovieClip';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { ZhanYiUtils } from '#modules/campaign/api';
import type { HeroGameController } from './HeroGameController';
import { GameState, HeroGameConst as Const } from './HeroGameConst';
import type { HeroGameTools, PuzzleBody } from './HeroGameTools';
import { type PinPlan, slide } from './pins';

/** The play group is laid out for a stage this high. */
const [PLAY_HEIGHT, PLAY_TOP] = [800, 30];
const TOUCH_GUARD = 200;
const RESET_GUARD = 3000;
const [SOUND_DELAY, GLITTER, FADE, RESULT] = [200, 250, 600, 2000];
const BAR_TOP = 60;
/** The landing line of tablets stands over the ground; what lies on the ground has landed on every stage. */
const [PAD_LINE, ON_GROUND] = [20, 30];
/** A walk may be held up by what lies about: then it ends where the hero is. */
const WALK_LIMIT = 6000;
const miniGames: readonly number[] = [PlatformCons.WEI_XIN, PlatformCons.QQ, PlatformCons.MIX];
const pictures = ['herogame_bg_jpg', 'herogame_xbg_jpg', 'x001_png', 'm1006_png'];

interface Pin {
  rod: PuzzleBody;
  grip: PuzzleBody;
  rotation: number;
}

export interface HeroGameBaseView {
  group: Group;
  topGroup: Group;
  closeBtn: Button;
  resetBtn: Button;
  groundPanelImg: Node;
  wallLeftImg: Node;
  wallRightImg: Node;
}

/**
 * A pin puzzle: balls of gold, water and fire lie on pins that the player pulls out, and what touches what decides. Each
 * level says how it is built, how its pins leave, and what contacts mean. A view lives through one game.
 */
export abstract class HeroGameBaseView extends BaseEuiView<HeroGameController> {
  static override readonly art = ['herogame', 'x001_json', 'm1006_json', ...pictures];
  protected abstract readonly skinFile: string;
  protected abstract readonly pins: Readonly<Record<number, PinPlan>>;
  /** The hero's platform: its height sets the landing line. */
  protected abstract readonly platform: string;

  gameState: number = GameState.PLAY;
  currPass = 0;
  /** Gold, or fire or stone, has come down to the landing line. */
  goldBottom = false;
  fireBottom = false;
  /** The fire has begun to turn to stone. */
  isStoneCompose = false;
  private readonly mayTouch = pause(TOUCH_GUARD);
  private readonly mayTap = pause(RESET_GUARD);
  /** The pin under the finger. */
  private pullState = 0;
  private landing = 0;

  hTools!: HeroGameTools;
  protected roleBody!: PuzzleBody;
  protected roleMC!: MovieClip;
  protected goldList: PuzzleBody[] = [];
  protected waterList: PuzzleBody[] = [];
  protected fireList: PuzzleBody[] = [];
  private glitter: UIEffect | null = null;
  /** The pins that still are in their places. */
  private readonly held = new Map<number, Pin>();
  /** The bodies' pictures. */
  private readonly scene = Object.assign(new Group(), { takesTouch: false, childrenTakeTouch: false });

  // The physics come only with the first level that is played

  private Tools: typeof HeroGameTools | null = null;
  private fetching: object | null = null;

  override loadResource(onLoaded: () => void, onCreated: () => void): void {
    const mine = (this.fetching = {});
    App.EasyLoading.showLoading(this, () => App.ViewManager.giveUp(this));
    import('./HeroGameTools').then(
      (module) => {
        if (this.fetching !== mine) return;
        this.fetching = null;
        this.Tools = module.HeroGameTools;
        super.loadResource(onLoaded, onCreated);
      },
      // The line is down: the player is back where they came from, and may try again.
      () => {
        if (this.fetching !== mine) return;
        App.ControllerManager.close(this._controller.name);
        tryAgain();
      },
    );
  }
  override cancelLoading(): void {
    if (this.fetching) App.EasyLoading.hideLoading(this);
    this.fetching = null;
    super.cancelLoading();
  }

  override initUI(): void {
    super.initUI();
    this.skinName = this.skinFile;
    this.skin.height = App.StageUtils.getHeight();
    this.topGroup.y = miniGames.includes(CommonConfig.platform) ? BAR_TOP : 0;
  }

  override part(id: string): Node {
    const part = super.part(id);
    if (!part) throw new Error(`${this.skinFile} has no ${id}`);
    return part;
  }

  override open(level: number): void {
    super.open();
    this.setCenter();
    ZhanYiUtils.hideZhanYi();
    this.whileOpen.add(() => {
      // At a logout it may have gone first.
      if (App.ControllerManager.getController('ZhanYiControl')) ZhanYiUtils.showZhanYi();
    });
    this.currPass = level;
    const height = App.StageUtils.getHeight();
    const top = (height - PLAY_HEIGHT) / 2 + PLAY_TOP;
    this.group.y = top;
    this.addChild(Object.assign(this.scene, { x: this.group.x, y: top, width: 640, height: PLAY_HEIGHT }));
    this.hTools = new (this.Tools as typeof HeroGameTools)(this.scene, height);
    this.whileOpen.add(() => this.hTools.dispose());
    const ground = this.groundPanelImg.y;
    const line = GlobalData.isPad ? ground - PAD_LINE : ground + this.part(this.platform).height;
    this.landing = Math.min(line, ground + top - ON_GROUND);

    this.hTools.ground(this.groundPanelImg);
    this.hTools.box(this.wallLeftImg, 'box_l');
    this.hTools.box(this.wallRightImg, 'box_r');
    this.build();
    if (this.glitter) this.scene.addChild(this.glitter);
    // The well's edge hides where pins go.
    this.scene.addChild(this.part('mouthImg'));
    this.scene.addChild(this.part('goalTxt'));
    this.addChild(this.topGroup);
    this.clearPos();
    this.run();
  }
  /** Makes the level's bodies, in the order that contacts tell them in. */
  protected abstract build(): void;

  /** What the layout shows in the bodies' places goes. */
  private clearPos(): void {
    for (const one of this.group.children) if (!one.name.includes('keep')) one.visible = false;
  }

  private run(): void {
    const { world } = this.hTools;
    world.addEventListener('beginContact', ({ data }) => this.check(data.a as PuzzleBody, data.b as PuzzleBody));
    this.runGame(-1);
    ticker.add(this.runGame, this);
    this.whileOpen.add(() => ticker.remove(this.runGame, this));
    this.addEventListener(TouchEvent.BEGIN, this.onTouchBegin, this);
    this.addEventListener(TouchEvent.END, this.onTouchEnd, this);
    this.onTap(this.closeBtn, this.leave);
    this.onTap(this.resetBtn, this.reset);
  }

  /** One step of the world for each frame. */
  private runGame(time: number): boolean {
    const { hTools } = this;
    hTools.world.step();
    for (const body of hTools.world.bodies as PuzzleBody[]) {
      hTools.draw(body, time === -1);
      this.land(body);
    }
    this.stepped();
    return false;
  }
  protected stepped(): void {}

  private land({ tag, y }: PuzzleBody): void {
    if (this.gameState !== GameState.PLAY || !tag || this.hTools.toStage({ x: 0, y }).y <= this.landing) return;
    if (tag === 'gold1' && !this.goldBottom) {
      this.goldBottom = true;
      this.play(Const.HAME_GOLD_MP3);
    } else if ((tag === 'fire1' || tag === 'fire2' || tag === 'stone1') && !this.fireBottom) {
      this.fireBottom = true;
      this.play(Const.HGAME_FIRE_MP3);
    }
  }

  /** Two bodies have begun to touch: balls before boxes, else the older one first. */
  protected abstract check(first: PuzzleBody, second: PuzzleBody): void;

  // What levels are built of

  protected box(id: string, picture = 'zs', responds = true): PuzzleBody {
    return this.hTools.box(this.part(id), picture, responds);
  }
  protected gold(x?: number, y?: number): void {
    const part = this.part('gold1');
    this.goldList = this.hTools.pool(part, 'gold', 'gold1');
    this.glitter = this.hTools.sparkle(part, x, y);
  }
  /** `sockets`: further clamps of the same pin. */
  protected pin(number: number, ...sockets: string[]): void {
    const { hTools } = this;
    const part = this.part(`pull${number}a`);
    const clamps = [`kakou${number}`, ...sockets].map((id) => hTools.clamp(this.part(id)));
    const { rotation } = part;
    this.held.set(number, { rod: hTools.rod(part), grip: hTools.grip(this.part(`pull${number}a_big`)), rotation });
    for (const { displays } of clamps) for (const one of displays) this.scene.addChild(one);
  }
  protected hero(facing: 1 | -1): void {
    const { body, clip } = this.hTools.figure(this.part('role'), 'role', 5, facing);
    this.roleBody = body;
    this.roleMC = clip;
  }

  // The pins

  private pinAt(event: TouchEvent): (pin: Pin) => boolean {
    const { x, y } = this.hTools.toWorld(this.stageToLocal(event.stageX, event.stageY));
    return ({ rod, grip }) => this.hTools.world.hit(x, y, [rod, grip]) !== null;
  }

  protected onTouchBegin(event: TouchEvent): void {
    if (!this.mayTouch()) return;
    event.stopImmediatePropagation();
    if (this.gameState !== GameState.PLAY) return;
    this.letGo(false);
    const isHit = this.pinAt(event);
    const [number, pin] = [...this.held].sort(([a], [b]) => a - b).find(([, one]) => isHit(one)) ?? [];
    if (!number || !pin) return;
    this.pullState = number;
    const rod = pin.rod.displays[0] as Node;
    rod.rotation = pin.rotation;
    App.EffectUtils.startFlicker6(rod);
  }

  protected onTouchEnd(event: TouchEvent): void {
    event.stopImmediatePropagation();
    const pin = this.held.get(this.pullState);
    if (this.gameState !== GameState.PLAY || !pin) return;
    if (this.pinAt(event)(pin)) this.release(this.pullState, pin);
    else this.letGo(true);
  }
  /** The pin stays in its place, with a shake of the head. */
  private letGo(wiggles: boolean): void {
    App.EffectUtils.stopFlicker6(this.held.get(this.pullState)?.rod.displays[0], wiggles);
    this.pullState = 0;
  }

  private release(number: number, { rod, grip, rotation }: Pin): void {
    const plan = this.pins[number] as PinPlan;
    this.letGo(false);
    this.held.delete(number);
    this.pullOut(number);
    // Nothing glitters in the air once the gold falls.
    if (plan.holdsGold) this.fadeGlitter();
    const [x, y] = plan.drift ?? [0, 0];
    grip.setVelocity(x, y);
    this.play(Const.HGAME_RING_MP3);
    const { sound } = plan;
    if (sound) this.later(SOUND_DELAY, () => this.play(sound));
    this.eachTurn(() => {
      const { hTools } = this;
      const at = hTools.toStage(rod);
      const next = slide(plan, rotation, at.x, this.skin.height - at.y);
      if (next) {
        const { x, y } = hTools.toWorld({ x: next.x, y: this.skin.height - next.y });
        rod.moveTo(x, y);
        return true;
      }
      hTools.clearBody(rod);
      hTools.clearBody(grip);
      this.pinGone(number);
      return false;
    });
  }
  /** A pin begins to slide. */
  protected pullOut(_pin: number): void {}
  /** It has left the stage. */
  protected pinGone(_pin: number): void {}

  private fadeGlitter(): void {
    const { glitter } = this;
    if (!glitter) return;
    Tween.of(glitter).to({ alpha: 0 }, GLITTER);
    this.later(GLITTER, () => glitter.dispose());
  }

  // Time

  /** Calls `move` on every turn of the timers, 30 times a second, until it says no. */
  private eachTurn(move: () => boolean): () => void {
    const turn = (): void => void (move() || end());
    const end = (): void => App.TimerManager.remove(turn, this);
    App.TimerManager.doFrame(1, 0, turn, this);
    this.whileOpen.add(end);
    return end;
  }

  /** The hero walks: `step` moves him, and tells when he is there. */
  protected walk(step: () => boolean, arrived?: () => void): void {
    this.roleMC.playFrom(Const.ACTION_Walk, -1);
    let isThere = false;
    const arrive = (): void => {
      if (isThere) return;
      isThere = true;
      end();
      arrived?.();
    };
    const end = this.eachTurn(() => {
      if (step()) arrive();
      return !isThere;
    });
    if (arrived) this.later(WALK_LIMIT, arrive);
  }
  protected moveHero(dx: number, dy = 0): void {
    this.roleBody.moveTo(this.roleBody.x + dx, this.roleBody.y + dy);
  }

  protected play(sound: string): void {
    App.SoundManager.playEffect(sound);
  }

  // How it ends

  protected cheer(): void {
    this.play(Const.HGAME_VICTORY_2_MP3);
    this.roleMC.playFrom(Const.ACTION_Win, -1);
  }

  protected showDeadEffect(offset = 65): void {
    const { roleMC, hTools } = this;
    this.play(Const.HGAME_DEATH_2_MP3);
    Tween.of(roleMC).to({ alpha: 0 }, FADE);
    this.later(FADE, () => {
      const { x, y } = roleMC;
      hTools.clearBody(this.roleBody);
      hTools.effect('dead002', 1, { x, y: y + offset }, true);
    });
  }

  /** The level is decided: what it shows stays for a while, then the result comes. */
  protected showWinFail(state: number): void {
    this.removeEventListener(TouchEvent.BEGIN, this.onTouchBegin, this);
    this.removeEventListener(TouchEvent.END, this.onTouchEnd, this);
    this.later(RESULT, () => {
      this.hTools.world.removeAllListeners();
      this.hTools.world.clear();
      const view = state === GameState.WON ? ViewConst.HeroGameWinView : ViewConst.HeroGameFailView;
      App.ViewManager.open(view, [state, this.currPass]);
    });
  }

  // The ways out

  private leave(): void {
    if (this.gameState !== GameState.PLAY) return;
    App.GuideUtils.closeGuide();
    App.MessageCenter.dispatch(EventConst.MAIN_EFFECT, 1);
    App.ControllerManager.close(this._controller.name);
  }
  private reset(): void {
    if (this.gameState !== GameState.PLAY || !this.mayTap()) return;
    App.GuideUtils.closeGuide();
    this._controller.again();
  }
}
