import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList, BaseRoleStepList } from '#data/tables';
import { AttributeWindow, fill } from './AttributeWindow';
import { formatAttribute } from './attributes';

const STEP = 10;

/** What a hero that the player doesn't have would be worth at its best. */
export class HeroInfoMoreView extends AttributeWindow {
  protected readonly skinFile = this.skinOf('HeroInfoMoreSkin');

  override open([{ id, info }]: [PrizeVo]): void {
    super.open();
    this.turn('base');
    const role = (info as { role_id: number; role_quality: number } | undefined) ?? BaseRoleList.getInfo(id);
    if (!role) return;
    const level = BaseRoleStepList.GetLvMaxByQuality(role.role_quality);
    const hero = App.HeroData.getHeroBaseInfo(role.role_id, STEP, level);
    fill(
      this.valueC,
      this.order.map((attribute) => formatAttribute(attribute, hero[attribute])),
    );
  }
}
defineClass('HeroInfoMoreView', HeroInfoMoreView);
