import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseRoleList } from '#data/tables';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { RoleShow } from '#modules/main/city/RoleShow';
import type { XuyuanDisplaceSkin } from './XuyuanSkins';

/** Who stands on a card. */
export interface Shown {
  heroId: number;
  level: number;
  uid: string;
}

/** How he is shown: as he is, or as a shape that nobody knows yet. */
export const [KNOWN, UNKNOWN] = [1, 2] as const;
const NOBODY = '?????';
/** The figure's feet, and its size. */
const FIGURE = { x: 221, y: 327, scaleX: 0.84, scaleY: 0.84 };

export interface XuyuanDisplace extends Parts<typeof XuyuanDisplaceSkin> {}

/** A hero on a pedestal. */
export class XuyuanDisplace extends Component {
  data: Shown | null = null;
  quality = 0;
  /** 1 is who is changed, -1 whom he becomes. */
  dir = 1;
  /** The art of the figure that is shown. */
  currherono = '';
  private heroDisplay: RoleShow | null = null;

  constructor() {
    super('XuyuanDisplaceSkin');
    this.takesTouch = false;
    // Cards stand where their heroes' feet are.
    Object.assign(this, { originX: 150, originY: 335 });
  }

  init(): void {
    this.infoBtn.visible = false;
    this.infoBtn.removeEventListener(TouchEvent.TAP, this.infoHandler, this);
    this.infoBtn.addEventListener(TouchEvent.TAP, this.infoHandler, this);
  }

  setData(data: Shown, mode: typeof KNOWN | typeof UNKNOWN, dir = 1): void {
    this.data = data;
    this.dir = dir;
    const role = BaseRoleList.getInfo(data.heroId);
    if (!role) return;
    this.visible = true;
    this.quality = role.role_quality;
    this.starImg.source = `base-H${role.role_quality}`;
    this.elementImg.source = role.role_element ? `element_${role.role_element}` : '';
    this.levelTxt.text = `Lv:${data.level}`;
    this.infoBtn.visible = false;
    if (mode === UNKNOWN) {
      this.clearName();
      this.showYingzi();
      return;
    }
    this.nameTxt.text = BaseMessagesList.getMessage(role.role_name);
    this.roleImg.visible = false;
    this.showHero(role.role_no, role.role_id);
  }
  /** With a way to learn more about him. */
  setData2(data: Shown, dir = -1): void {
    this.setData(data, KNOWN, dir);
    this.infoBtn.visible = true;
  }

  showYingzi(): void {
    this.disposeHero();
    this.roleImg.visible = true;
  }
  clearName(): void {
    this.nameTxt.text = NOBODY;
  }

  showHero(art: string, role: number): void {
    if (art === this.currherono) return;
    this.currherono = art;
    this.heroDisplay ??= this.roleC.addChild(ObjectPool.pop<RoleShow>('RoleShow'));
    this.heroDisplay.init(role);
    Object.assign(this.heroDisplay, FIGURE);
  }
  disposeHero(): void {
    this.currherono = '';
    this.infoBtn.visible = false;
    const figure = this.heroDisplay;
    this.heroDisplay = null;
    if (!figure) return;
    // Whoever uses the figure next expects it as new.
    Object.assign(figure, { x: 0, y: 0, scaleX: 1, scaleY: 1 });
    figure.dispose();
  }

  private infoHandler(): void {
    const { data, quality } = this;
    if (!data) return;
    const { heroId: role_id, level } = data;
    const hero = App.HeroData.getHeroBaseInfo(role_id, quality, level);
    App.ControllerManager.open('SimpleHeroInfoController', Object.assign(hero, { role_id, level }));
  }

  dispose(): void {
    this.infoBtn.removeEventListener(TouchEvent.TAP, this.infoHandler, this);
    this.disposeHero();
    this.data = null;
    this.parent?.removeChild(this);
    ObjectPool.push(this);
  }
}
defineClass('XuyuanDisplace', XuyuanDisplace);
