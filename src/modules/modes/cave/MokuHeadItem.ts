import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { LangType } from '#data/LangType';
import { BaseRoleList } from '#data/tables';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { HeroListVO } from '#modules/battle/api';
import type { MokuHeadItemSkin } from './CaveMapSkins';
import { MokuUtil } from './MokuUtil';

export interface MokuHeadItem extends Parts<typeof MokuHeadItemSkin> {}

/** A hero or a foe with what is left of his health. One's own can be chosen while they stand. */
export class MokuHeadItem extends Component {
  constructor(
    readonly vo: HeroListVO,
    private readonly isTappable = true,
  ) {
    super('MokuHeadItemSkin');
    const role = BaseRoleList.getInfo(vo.heroId);
    this.headImg.source = role?.role_no ?? '';
    this.bgImg.source = `cell_${Math.min(7, vo.quality)}`;
    this.qualityImg.source = `base-H${vo.quality}`;
    this.elementImg.source = role?.role_element ? `base-zy${role.role_element}` : '';
    this.levelTxt.text = String(vo.level);
    this.failImg.source = LangType.getLangSuffix('moku_atlas_json.moku_fail', GlobalData.LANGUAGE);
    this.hpBar.slideDuration = 0;
    this.updateHp(vo.hp, vo.hpMax);
    this.updateSelected();
    this.addEventListener(TouchEvent.TAP, this.choose, this);
  }

  private choose(): void {
    if (this.isTappable && this.vo.hp > 0) App.MessageCenter.dispatch(EventConst.MOKU_HERO_SELECTED, this.vo.uid);
  }

  updateHp(hp: number, max: number): void {
    Object.assign(this.vo, { hp, hpMax: max });
    this.hpBar.maximum = max;
    this.hpBar.value = hp;
    this.blackImg.visible = hp <= 0;
    this.setFailImg(hp <= 0);
  }
  updateSelected(): void {
    this.selectG.visible = this.isTappable && Number(this.vo.uid) === MokuUtil.curSelectedHero;
  }
  setFailImg(visible: boolean): void {
    this.failImg.visible = visible;
  }

  dispose(): void {
    this.removeEventListener(TouchEvent.TAP, this.choose, this);
    this.parent?.removeChild(this);
  }
}
defineClass('MokuHeadItem', MokuHeadItem);

/** A head's record. */
export const headOf = (heroId: number, level: number, hp: number, hpMax: number, uid = 0): HeroListVO =>
  Object.assign(new HeroListVO(), {
    ...{ uid: String(uid), heroId, level, hp, hpMax },
    quality: BaseRoleList.getInfo(heroId)?.role_quality ?? 0,
  });
