/*
 * Stages the entrance of one hero over the whole screen. `play` clears what is left of the last
 * one, darkens the screen and lights the stand; after the delay the hero falls into the scene
 * while name, grade and stars are stamped on. Delayed steps run through one `Steps`, so `clear`
 * can break off at any moment. The end is reported through `onEnd`, and the fetched lights are
 * held separately by `load` and `release`, so that they outlast single entrances.
 */
import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseRoleList } from '#data/tables';
import { Ease } from '#engine/ease';
import { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { Picture } from '#engine/Picture';
import { RectShape } from '#engine/shapes';
import { Tween } from '#engine/Tween';
import type { RoleShow } from '#modules/main/city/RoleShow';
import type { HeroSummonNewView } from '#modules/summon/tavern/HeroSummonNewView';
import { flashIn, putOut } from './lights';
import { Steps } from './Steps';

/**
 * Shared by the stand, the landing hero and the pillar of light, so they stay in line when it is
 * changed.
 */
const FIGURE = { x: 320, y: 708 };
const SIZE = 1.45;
/** From how high the hero comes down, and how long that takes. */
const [HEIGHT, FALL] = [420, 200];
/**
 * Each effect needs a picture and its data, so the seven names become 14 keys.
 */
const lights = [
  effects.goldCardFrame,
  effects.goldCardBurst,
  effects.heroBurst,
  effects.heroStars,
  effects.goldPillar,
  effects.confetti,
  effects.greatSun,
].flatMap((name) => [`${name}_png`, `${name}_json`]);
/** Nobody waits longer, not even for a hero whose art doesn't come. */
const LONGEST = 8000;
const GREAT_PRIZE = 'common_7_mp3';

/** A great hero has the whole screen: darkness, turning light, and the hero comes down into it and speaks. */
export class Entrance {
  private readonly steps = new Steps();
  /** All but the darkness: it shakes under the hero. */
  private readonly scene = Object.assign(new Group(), { takesTouch: false });
  /**
   * It starts 200 left of the view, and `darken` makes it 400 wider than the stage, so it reaches
   * 200 beyond both sides.
   */
  private readonly dark = Object.assign(new RectShape(), { x: -200, y: -132 });
  private figure: RoleShow | null = null;
  /**
   * Keeps `add` and `remove` in pairs, however often `load` or `release` is called.
   */
  private isLoaded = false;

  constructor(private readonly view: HeroSummonNewView) {}

  /** Fetches its lights while the intro still plays, and keeps them until `release`. */
  load(): void {
    if (this.isLoaded) return;
    this.isLoaded = true;
    for (const key of lights) App.RESDestroyMgr.add(key);
    App.ResourceUtils.loadResource(lights, []);
  }
  release(): void {
    if (this.isLoaded) for (const key of lights) App.RESDestroyMgr.remove(key);
    this.isLoaded = false;
  }

  /** `delay`: how long the light is alone. The end comes with the end of the hero's show; `clear` ends it before. */
  play(heroId: number, delay: number, marksWish: boolean, onEnd: () => void): void {
    const { effG, effposNew1, skipBtn } = this.view;
    this.clear();
    // Only after `clear`, which hides this button.
    skipBtn.visible = true;
    this.darken();
    // `clear` has taken the scene out of `effG`, so it is added anew for each hero.
    effG.addChild(this.scene);
    this.layStand();
    App.SoundManager.playEffect(GREAT_PRIZE);
    flashIn(effposNew1, effects.heroBurst, 3);
    this.steps.after(100, () => this.turnLight());
    this.steps.after(delay, () => {
      this.showHero(heroId, onEnd);
      this.nameHero(heroId);
      // The entries are turned into numbers first, as the strict comparison would miss an id held
      // as text.
      const isWished = GlobalData.sum_info.some((one) => Number(one) === heroId);
      // 200 ms is also the length of the fall, so the hearts come as the hero lands.
      if (marksWish && isWished) this.steps.after(200, () => this.showHearts());
    });
  }

  private darken(): void {
    const { dark } = this;
    // `clear` has just begun to fade the dark out. Stopping that keeps its present alpha, so the
    // screen doesn't flash bright between two heroes.
    Tween.removeAll(dark);
    Object.assign(dark, { width: App.StageUtils.getWidth() + 400, height: 1400, takesTouch: true });
    // Nothing in this class shows `heroGp` again; that is left to whoever ends the show.
    const hideCards = (): void => void (this.view.heroGp.visible = false);
    // Cards would be seen through the dark, also between two heroes.
    if (dark.parent) hideCards();
    else dark.alpha = 0;
    this.view.effG.addChildAt(dark, 0);
    Tween.of(dark).to({ alpha: 0.9 }, 160).call(hideCards);
  }
  private lighten(): void {
    const { dark } = this;
    // Taps pass through at once, not only after the 240 ms of fading.
    dark.takesTouch = false;
    // Also drops a pending `hideCards`: if the show is broken off within the first 160 ms, the
    // cards stay visible.
    Tween.removeAll(dark);
    if (dark.parent)
      Tween.of(dark)
        .to({ alpha: 0 }, 240)
        .call(() => this.remove(dark));
  }

  /** Where the hero will stand. */
  private layStand(): void {
    const stand = Object.assign(new Picture(), { source: 'ajiuguan_taizi', takesTouch: false, alpha: 0 });
    Object.assign(stand, { originX: 100, originY: 34, scaleX: 2.3, scaleY: 2.3, ...FIGURE });
    const halo = Object.assign(new Picture(), { source: 'glow', takesTouch: false, alpha: 0 });
    Object.assign(halo, { x: 20, y: 230, width: 600, height: 600 });
    // The halo is added first and so lies behind the stand.
    for (const part of [halo, stand]) {
      this.scene.addChild(part);
      Tween.of(part).to({ alpha: part === halo ? 0.5 : 1 }, 300);
    }
  }

  private turnLight(): void {
    const light = Object.assign(new Picture(), { source: 'xuanzhuanguang02', takesTouch: false });
    Object.assign(light, { originX: 280, originY: 280, x: 320, y: 568 });
    this.scene.addChildAt(light, 0);
    // 180 and -180 are the same angle, so the jump between the two halves of the turn isn't seen.
    Tween.of(light, { loop: true }).to({ rotation: 180 }, 3000).set({ rotation: -180 }).to({ rotation: 0 }, 3000);
    Tween.of(light)
      .wait(1200)
      .to({ alpha: 0 }, 1000)
      .call(() => this.remove(light));
  }
  private remove(part: Node): void {
    // The tweens go first: a looping one, like that of the turning light, would run on for a part
    // no longer on the screen.
    Tween.removeAll(part);
    part.parent?.removeChild(part);
  }

  private showHero(heroId: number, onEnd: () => void): void {
    const figure = (this.figure = ObjectPool.pop<RoleShow>('RoleShow'));
    // The fall starts at 708 - 420 = 288, with the hero still transparent.
    Object.assign(figure, { x: FIGURE.x, y: FIGURE.y - HEIGHT, scaleX: SIZE, scaleY: SIZE, alpha: 0, visible: true });
    figure.init(heroId, 0, 'show', true);
    figure.takesTouch = figure.childrenTakeTouch = false;
    figure.setCompRecall(() => {
      // The end of each later movement would be reported too.
      figure.setCompRecall();
      this.steps.after(1000, onEnd);
    });
    // Both this limit and the end of the show lead to `onEnd`. `clear` stops whichever is still
    // waiting, so the caller should get there from `onEnd`.
    this.steps.after(LONGEST, onEnd);
    this.scene.addChild(figure);
    Tween.of(figure)
      .to({ y: FIGURE.y, alpha: 1 }, FALL, Ease.cubicIn)
      .call(() => this.land());
  }
  private land(): void {
    const { scene } = this;
    // As long as the hero is seen.
    const sun = Object.assign(new UIEffect(effects.greatSun, -1), {
      x: FIGURE.x,
      y: 540,
      alpha: 0.7,
      blend: 'add' as const,
    });
    sun.setScale(1.7);
    scene.addChildAt(sun, 0);
    this.flashBehind(effects.goldPillar, 1.7, FIGURE.y);
    // Confetti is no light: it keeps its colours.
    this.flashBehind(effects.confetti, 4, 540).blend = 'normal';
    // Shakes for 200 ms and ends at 0. The dark isn't part of the scene and stays still, so no
    // bright edge appears.
    Tween.of(scene).to({ y: 12 }, 40).to({ y: -8 }, 50).to({ y: 5 }, 50).to({ y: 0 }, 60);
  }

  /** Nothing covers the hero for whom the player has waited. */
  private flashBehind(name: string, scale: number, y: number): UIEffect {
    const { figure, scene } = this;
    const light = Object.assign(flashIn(scene, name, scale), { x: FIGURE.x, y });
    // Takes the hero's own index, which moves the hero one up and leaves the light directly
    // behind. Without a figure it stays on top.
    if (figure) scene.setChildIndex(light, figure.index);
    return light;
  }

  private nameHero(heroId: number): void {
    const { view } = this;
    const role = BaseRoleList.getInfo(heroId);
    // A hero missing from the table still appears and still ends the show, only without name,
    // grade and stars.
    if (!role) return;
    const { role_element, role_grade, role_quality, role_name } = role;
    view.nameTxt.text = BaseMessagesList.getMessage(role_name);
    view.element.source = `base-zhengying${role_element}`;
    // A badge name is built only for grades 1 to 8: grade 3 gives heroinfo_grade3.
    view.grade.source = role_grade >= 1 && role_grade <= 8 ? `heroinfo_grade${role_grade}` : '';
    // They become visible here, but `stamp` makes them transparent in the same go, so nothing
    // flashes up before its turn.
    view.nameTxt.visible = view.element.visible = view.grade.visible = true;
    for (const part of [view.nameTxt, view.element, view.grade]) this.stamp(part, 0);
    flashIn(view.effposNew3, effects.heroStars, 1.2, () => this.showStars(role_quality));
  }
  private showStars(count: number): void {
    const { starGroup } = this.view;
    for (let at = 0; at < count; at += 1) {
      const star = Object.assign(new Picture(), { source: 'base_star2', width: 52, height: 52 });
      starGroup.addChild(star);
      // Stars start 90 ms apart and take 180 ms each: with five, the last is in place after 4 × 90
      // + 180 = 540 ms.
      this.stamp(star, 90 * at);
    }
    starGroup.visible = true;
  }
  private stamp(part: Node, wait: number): void {
    Object.assign(part, { alpha: 0, pressScale: 2.6 });
    Tween.of(part).wait(wait).to({ alpha: 1, pressScale: 1 }, 180, Ease.cubicIn);
  }

  /** The player has wished for them. */
  private showHearts(): void {
    this.flashBehind(effects.heartsRain, 4, 540).blend = 'normal';
  }

  clear(): void {
    const { effG, effposNew1, effposNew3, nameTxt, element, grade, starGroup, skipBtn } = this.view;
    // The waiting steps go first, so that none of them adds to a scene already cleared.
    this.steps.stop();
    for (const home of [effG, this.scene, effposNew1, effposNew3]) putOut(home);
    // Stopped before the figure is disposed of, or a fall cut short would still call `land`.
    if (this.figure) Tween.removeAll(this.figure);
    this.figure?.dispose();
    this.figure = null;
    this.lighten();
    // Copies of the lists, because `remove` changes the children while the loop runs. The dark is
    // left out, as it is still fading and removes itself.
    for (const part of [...this.scene.children, ...effG.children, ...starGroup.children])
      if (part !== this.dark) this.remove(part);
    // The shake may have been cut off halfway, which would leave the next scene out of place.
    this.scene.y = 0;
    for (const part of [nameTxt, element, grade]) {
      Tween.removeAll(part);
      // A stamp cut short leaves a part half transparent and too large.
      Object.assign(part, { alpha: 1, pressScale: 1 });
    }
    for (const part of [nameTxt, element, grade, starGroup, skipBtn]) part.visible = false;
  }
}
