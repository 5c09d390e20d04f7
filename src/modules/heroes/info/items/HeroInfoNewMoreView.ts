import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { HeroVo } from '#data/HeroVo';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { HeroPropertyClassify } from '#modules/heroes/api';
import type { HeroInfoNewMoreSkin } from './AttributeSkins';
import { AttributeWindow, fill } from './AttributeWindow';
import { HeroPropertyType, formatAttribute } from './attributes';
import { heroOf } from './heroPrize';

const C = HeroPropertyClassify;
/** Where an attribute comes from, with the message of each. */
const sources = [
  [C.base, words.base190566],
  [C.skill, words.skills190567],
  [C.equip, words.equipment190568],
  [C.gem, words.gem190569],
  [C.decoration, words.artifact190570],
  [C.skin, words.skin190571],
  [C.hero_base, words.heroHall190572],
  [C.tech, words.guildTech190573],
  [C.pet, words.pets190575],
  [C.home, words.homestead190574],
] as const;

export interface HeroInfoNewMoreView extends Omit<Parts<typeof HeroInfoNewMoreSkin>, 'helpScr'> {}
/** The attributes of a hero of one's own, and where each comes from. */
export class HeroInfoNewMoreView extends AttributeWindow {
  protected readonly skinFile = this.skinOf('HeroInfoNewMoreSkin');
  private hero: HeroVo | undefined;
  private tabs: ButtonGroup | null = null;

  override initUI(): void {
    super.initUI();
    fill(
      this.sourceNameC,
      sources.map(([, name]) => BaseMessagesList.getMessage(name)),
    );
    this.detailBtn.msg = words.details190565;
    this.whenReady(this.detailBtn, () => this.turn(this.skinState === 'detail' ? 'base' : 'detail'), 0);
  }

  override open([{ urid }]: [{ urid: number }]): void {
    super.open();
    this.turn('detail');
    this.hero = heroOf(urid);
    const { hero } = this;
    if (hero && urid > 0)
      fill(
        this.valueC,
        this.order.map((attribute) => formatAttribute(attribute, hero[attribute], 1)),
      );
    this.tabs?.dispose();
    this.tabs = new ButtonGroup(this.tabC).onChoice(() => {
      this.turn('detail');
      this.drawSources();
    });
    this.drawSources();
  }

  private drawSources(): void {
    const attribute = HeroPropertyType.getTypeByIndex(this.tabs?.selectIndex ?? 0);
    if (!this.hero || !attribute) return;
    const shares = App.HeroData.getPropertyValue(attribute, this.hero);
    fill(
      this.sourceValueC,
      sources.map(([source]) => formatAttribute(attribute, shares[source], 1)),
    );
  }

  override close(): void {
    super.close();
    this.tabs?.dispose();
    this.tabs = null;
    this.hero = undefined;
  }
}
defineClass('HeroInfoNewMoreView', HeroInfoNewMoreView);
