import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { BaseFormula } from '#data/BaseFormula';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ColorType } from '#data/ColorType';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseSkillList } from '#data/tables';
import { type BaseRoleInfo, readIds } from '#data/tables/heroes';
import { ViewConst } from '#data/ViewConst';
import type { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import type { HeroSkillCell } from '#ui/cells/HeroSkillCell';
import type { HerosCell } from '#ui/cells/HerosCell';
import { PopUp } from '#ui/PopUp';
import { takeHead } from '#modules/heroes/api';
import type { SimpleHeroInfoMainSkin } from './CardSkins';

/** An owned hero, a kind of hero at some level, or its row in the table. */
export type ShownHero = { role_id: number } & Partial<Omit<HeroVo, 'setData'>>;

const MARKS = 6;
const PLAIN = 0x452e20;
const PITCH = 100;

export interface HeroCardView extends Parts<typeof SimpleHeroInfoMainSkin> {}
/** A card that shows a hero, and changes nothing. */
export abstract class HeroCardView extends PopUp {
  shareHero: ShownHero | null = null;
  private head: HerosCell | null = null;

  override initUI(): void {
    super.initUI();
    this.professionTxt.size = GlobalData.LANGUAGE.startsWith('zh') ? 22 : 18;
    this.heropos.visible = false;
    this.whenReady(this.infoBtn, () => {
      if (this.shareHero) App.ViewManager.open(ViewConst.SimpleHeroInfoMoreView, [this.shareHero]);
    });
  }
  /** Other features open cards of their own, without the one that usually brings them. */
  protected override leaveAtOnce(): void {
    App.ViewManager.closeView(this);
    App.ControllerManager.close('SimpleHeroInfoController');
  }

  protected show(hero: ShownHero): void {
    this.shareHero = hero;
    const role = BaseRoleList.getInfo(hero.role_id);
    if (role) this.drawHead(hero, role);
  }

  protected resize(height: number): void {
    this.bg.height = height + 8;
    Object.assign(this.group, { height, originX: this.group.width / 2, originY: height / 2 });
  }

  private drawHead(hero: ShownHero, role: BaseRoleInfo): void {
    const { role_quality: quality, role_profession: profession } = role;
    const { attack = 0, armor = 0, hp_max = 0, speed = 0, quality_lv: step = 0 } = hero;
    this.nameTxt.text = BaseMessagesList.getMessage(role.role_name);
    this.nameTxt.color = quality === 1 ? PLAIN : ColorType.getColorByQualityNew(quality);
    this.nameTxt.outline = quality >= 4 ? 2 : 0;
    this.nameTxt.outlineColor = ColorType.getColorByQualityNewStroke(quality);
    const power = hero.combat || BaseFormula.calcFightingCapacity(hp_max, attack, armor, role.initial_combat);
    this.combatTxt.text = String(power);
    this.attackTxt.text = String(attack);
    this.armorTxt.text = String(armor);
    this.hpTxt.text = String(hp_max);
    this.speedTxt.text = String(speed);
    for (let mark = 1; mark <= MARKS; mark += 1) {
      const part = this.part(`qualityTog${mark}`) as Component;
      part.visible = mark <= Math.min(MARKS, quality);
      part.skinState = step >= mark ? 'down' : '';
    }
    this.professionImg.source = `base-zhiye${profession}`;
    this.professionTxt.text = BaseRoleList.GetProfessionName(profession);
    ObjectPool.giveBack(this.head);
    this.head = takeHead(hero);
    this.head.x = this.heropos.x;
    this.head.y = this.heropos.y;
    this.group.addChild(this.head);
    this.drawSkills(step, role);
  }

  private drawSkills(step: number, role: BaseRoleInfo): void {
    GlobalData.cacheGroupChildren(this.skillC);
    const ids = [readIds(role.skill)[1] ?? 0, ...readIds(role.skill_passive).slice(0, 3)];
    ids
      .filter((id) => id > 0)
      .forEach((id, at) => {
        const cell = ObjectPool.pop<HeroSkillCell>('HeroSkillCell');
        const x = at * PITCH;
        cell.initView(true, this.skillC.x + x + 42, this.skillC.y - 6, this.tipC);
        cell.qualitylv = step;
        cell.vo = BaseSkillList.getInfo(id) ?? null;
        this.skillC.addChild(Object.assign(cell, { x, y: 0 }));
      });
  }

  override close(): void {
    super.close();
    App.AlertManger.quickhideSkillTip();
  }
  override destroy(): void {
    if (this.isInit()) {
      GlobalData.cacheGroupChildren(this.skillC);
      this.head = ObjectPool.giveBack(this.head);
    }
    this.shareHero = null;
    super.destroy();
  }
}
