import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { ResType } from '#data/enums';
import { BaseRoleList, BaseSkillList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { CommentType, CommentVo } from '#modules/battle/api';
import { EquipmentCell, HeroInfoVo } from '#modules/heroes/api';
import type { TalentCell } from '#modules/heroes/stars/TalentCell';
import type { ComplexHeroInfoMainSkin } from './CardSkins';
import { HeroCardView, type ShownHero } from './HeroCardView';

const [GEM, ARTIFACT] = [5, 6];
const SMALL = 0.74;
const [BELOW_SKILLS, BELOW_TALENTS] = [456, 576];
/** The card's height without and with equipment. */
const [PLAIN, WITH_TALENTS] = [
  [500, 680],
  [610, 800],
] as const;

export interface ComplexHeroInfoMainView extends Omit<
  Parts<typeof ComplexHeroInfoMainSkin>,
  keyof Parts<typeof import('./CardSkins').SimpleHeroInfoMainSkin>
> {}
/** Somebody's hero with what it wears and knows. */
export class ComplexHeroInfoMainView extends HeroCardView {
  protected readonly skinFile = 'ComplexHeroInfoMainSkin';
  private cells: EquipmentCell[] = [];

  override initUI(): void {
    super.initUI();
    this.cells = this.equipC.children.map((home) => {
      const cell = Object.assign(new EquipmentCell(), { scaleX: SMALL, scaleY: SMALL });
      return (home as Group).addChild(cell);
    });
    this.onTap(this.equipC, ({ target }) => {
      const cell = this.cells.find((one) => one === target || one === (target as EquipmentCell).parent);
      if (cell) this.look(cell);
    });
    this.onTap(this.commentBtn, () => {
      const role = this.shareHero && BaseRoleList.getInfo(this.shareHero.role_id);
      if (!role) return;
      const what = Object.assign(new CommentVo(CommentType.Hero), { role_id: role.role_id });
      App.ControllerManager.open('CommentController', what);
    });
  }

  override open([, hero]: [string, ShownHero]): void {
    this.drawEquipment(hero);
    this.drawTalents(hero);
    const hasTalents = this.talentC.children.length > 0;
    this.talentSection.visible = hasTalents;
    this.equipSection.y = hasTalents ? BELOW_TALENTS : BELOW_SKILLS;
    this.resize((hasTalents ? WITH_TALENTS : PLAIN)[this.cells.length ? 1 : 0]);
    this.show(hero);
    super.open();
  }

  private drawEquipment({ urid = 0, level = 1, artifact = 0, gems = {}, items }: ShownHero): void {
    this.cells.forEach((cell, at) => {
      Object.assign(cell, { useType: at + 1, urid, heroLevel: level, artifact, gems, role_profession: 0 });
      cell.vo = items ?? {};
      // Nothing here speaks of the player's own bag.
      cell.stopGemEffect();
      cell.showDian(false);
      cell.showAdd(false);
      cell.lookOther = 1;
    });
  }

  private drawTalents(hero: ShownHero): void {
    GlobalData.cacheGroupChildren(this.talentC);
    Object.values(hero.talent_list ?? {}).forEach((id, at) => {
      const cell = ObjectPool.pop<TalentCell>('TalentCell');
      const skill = BaseSkillList.getInfo(Number(id));
      const x = at * 96;
      cell.initView(
        Boolean(skill),
        this.talentSection.x + this.talentC.x + x + 42,
        this.talentSection.y + 8,
        this.tipC,
      );
      if (skill) {
        cell.vo = skill;
        cell.fullHeroInfo = hero as TalentCell['fullHeroInfo'];
      } else {
        cell.initNull();
        cell.hideLevelTxt();
      }
      this.talentC.addChild(Object.assign(cell, { x, y: 0 }));
    });
  }

  private look({ useType, urid, gems, artifact, vo: items }: EquipmentCell): void {
    const worn = items?.[useType];
    const show = (showType: number, item_id: number, item_num: number, buttonType: number, suits_id = 0): void => {
      const info = { urid, useType, look: 1, showType, item_id, item_num, buttonType, suits_id };
      App.ViewManager.open(ViewConst.HeroInfoItemSelectView, [Object.assign(new HeroInfoVo(), info)]);
    };
    if (useType === GEM) {
      if (gems?.gem_id) show(ResType.Gem, gems.gem_id, 1, 4, gems.suits_id);
    } else if (useType === ARTIFACT) {
      if (artifact) show(ResType.Artifact, artifact, 0, 3);
    } else if (worn) show(ResType.Equipment, worn.item_id, 1, 3);
  }

  override destroy(): void {
    if (this.isInit()) {
      GlobalData.cacheGroupChildren(this.talentC);
      for (const cell of this.cells) cell.dispose();
      this.cells = [];
    }
    super.destroy();
  }
}
defineClass('ComplexHeroInfoMainView', ComplexHeroInfoMainView);
