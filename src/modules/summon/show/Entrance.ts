import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseRoleList } from '#data/tables';
import { Ease } from '#engine/ease';
import { Picture } from '#engine/Picture';
import { RectShape } from '#engine/shapes';
import { Tween } from '#engine/Tween';
import type { RoleShow } from '#modules/main/city/RoleShow';
import type { HeroSummonNewView } from '#modules/summon/HeroSummonNewView';
import { flashIn, putOut } from './lights';
import { Steps } from './Steps';

const FIGURE = { x: 320, y: 708 };
const GREAT_PRIZE = 'common_7_mp3';

/** A great hero has the whole screen: darkness, turning light, and the hero steps out and speaks. */
export class Entrance {
  private readonly steps = new Steps();
  private figure: RoleShow | null = null;

  constructor(private readonly view: HeroSummonNewView) {}

  /** `delay`: how long the light is alone. The end comes with the end of the hero's show; `clear` ends it before. */
  play(heroId: number, delay: number, marksWish: boolean, onEnd: () => void): void {
    const { effG, effposNew1, skipBtn } = this.view;
    this.clear();
    skipBtn.visible = true;
    const dark = Object.assign(new RectShape(), { x: -200, y: -132, alpha: 0.9 });
    Object.assign(dark, { width: App.StageUtils.getWidth() + 400, height: 1400 });
    effG.addChild(dark);
    this.layStand();
    App.SoundManager.playEffect(GREAT_PRIZE);
    flashIn(effposNew1, 'ui_1176', 3);
    this.steps.after(100, () => this.turnLight());
    this.steps.after(delay, () => {
      this.showHero(heroId, onEnd);
      this.nameHero(heroId);
      const isWished = GlobalData.sum_info.some((one) => Number(one) === heroId);
      if (marksWish && isWished) this.steps.after(200, () => this.showHearts());
    });
  }

  /** Where the hero will stand. */
  private layStand(): void {
    const stand = Object.assign(new Picture(), { source: 'ajiuguan_taizi', takesTouch: false, alpha: 0 });
    Object.assign(stand, { originX: 100, originY: 34, scaleX: 1.7, scaleY: 1.7, ...FIGURE });
    const halo = Object.assign(new Picture(), { source: 'glow', takesTouch: false, alpha: 0 });
    Object.assign(halo, { x: 20, y: 230, width: 600, height: 600 });
    for (const part of [halo, stand]) {
      this.view.effG.addChild(part);
      Tween.of(part).to({ alpha: part === halo ? 0.5 : 1 }, 300);
    }
  }

  private turnLight(): void {
    const light = Object.assign(new Picture(), { source: 'xuanzhuanguang02', takesTouch: false });
    Object.assign(light, { originX: 280, originY: 280, x: 320, y: 568 });
    this.view.effG.addChildAt(light, 1);
    Tween.of(light, { loop: true }).to({ rotation: 180 }, 3000).set({ rotation: -180 }).to({ rotation: 0 }, 3000);
    Tween.of(light)
      .wait(1200)
      .to({ alpha: 0 }, 1000)
      .call(() => this.remove(light));
  }
  private remove(part: Picture | RectShape): void {
    Tween.removeAll(part);
    part.parent?.removeChild(part);
  }

  private showHero(heroId: number, onEnd: () => void): void {
    const figure = (this.figure = ObjectPool.pop<RoleShow>('RoleShow'));
    Object.assign(figure, { ...FIGURE, scaleX: 1, scaleY: 1, alpha: 1, visible: true });
    figure.init(heroId, 0, 'show', true);
    figure.takesTouch = figure.childrenTakeTouch = false;
    figure.setCompRecall(() => {
      // The end of each later movement would be reported too.
      figure.setCompRecall();
      this.steps.after(1000, onEnd);
    });
    this.view.effG.addChild(figure);
  }

  private nameHero(heroId: number): void {
    const { view } = this;
    const role = BaseRoleList.getInfo(heroId);
    if (!role) return;
    const { role_element, role_grade, role_quality, role_name } = role;
    view.nameTxt.text = BaseMessagesList.getMessage(role_name);
    view.element.source = `base-zhengying${role_element}`;
    view.grade.source = role_grade >= 1 && role_grade <= 8 ? `heroinfo_grade${role_grade}` : '';
    view.nameTxt.visible = view.element.visible = view.grade.visible = true;
    flashIn(view.effposNew3, 'ui_1175', 1.2, () => this.showStars(role_quality));
  }
  private showStars(count: number): void {
    const { starGroup } = this.view;
    for (let at = 0; at < count; at += 1) {
      const star = Object.assign(new Picture(), { source: 'base_star2', width: 52, height: 52, alpha: 0 });
      starGroup.addChild(star);
      Tween.of(star)
        .wait(70 * at)
        .to({ alpha: 1 }, 160, Ease.quadOut);
    }
    starGroup.visible = true;
  }

  /** The player has wished for them. */
  private showHearts(): void {
    Object.assign(flashIn(this.view.effG, 'ui_1218', 1), { x: 320, y: 650, blend: 'normal' });
  }

  clear(): void {
    const { effG, effposNew1, effposNew3, nameTxt, element, grade, starGroup, skipBtn } = this.view;
    this.steps.stop();
    for (const home of [effG, effposNew1, effposNew3]) putOut(home);
    this.figure?.dispose();
    this.figure = null;
    for (const child of [...effG.children]) this.remove(child as Picture);
    for (const star of [...starGroup.children]) this.remove(star as Picture);
    for (const part of [nameTxt, element, grade, starGroup, skipBtn]) part.visible = false;
  }
}
