import { defineClass } from '#core/classes';
import type { BaseRoleInfo } from '#data/tables/heroes';
import { type Attribute, AttributeWindow, attributeOrder, fill, formatAttribute } from '#modules/heroes/api';
import type { ShownHero } from './HeroCardView';

/** What the table of heroes calls some of them. */
const columns: Partial<Record<Attribute, keyof BaseRoleInfo>> = {
  skill_damage: 'skill_damage_r',
  crit_damage: 'crit_r',
  sunder_armor: 'reduce_armor_r',
  immune_state: 'immune_r',
  reduce_damage: 'reduce_damage_r',
};

/** All attributes of the hero on a card. */
export class SimpleHeroInfoMoreView extends AttributeWindow {
  protected readonly skinFile = this.skinOf('HeroInfoMoreSkin');
  /** Here health stands before armour. */
  protected override readonly order = ['attack', 'hp_max', 'armor', ...attributeOrder.slice(3)] as const;

  override open([hero]: [ShownHero]): void {
    super.open();
    this.turn('base');
    const isRow = hero.urid === undefined;
    const valueOf = (attribute: Attribute): number =>
      Number((hero as Record<string, unknown>)[(isRow && columns[attribute]) || attribute]) || 0;
    fill(
      this.valueC,
      this.order.map((attribute) => formatAttribute(attribute, valueOf(attribute))),
    );
  }
}
defineClass('SimpleHeroInfoMoreView', SimpleHeroInfoMoreView);
