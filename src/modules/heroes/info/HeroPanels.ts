import { ChildPanel } from '#core/ComponentBase';
import { classOf } from '#core/classes';
import type { HeroVo } from '#data/HeroVo';
import type { Key } from '#data/tables/table';
import type { Group } from '#engine/Group';
import type { HeroInfoController } from './HeroInfoController';
import type { HeroInfoMainView } from './HeroInfoMainView';
import { Tab } from './tabsOf';

interface Panel extends ChildPanel {
  initView(): void;
  updateView(hero: HeroVo): void;
}
type PanelClass = new (controller: HeroInfoController) => Panel;

/** What stands on the tabs for stars, talents and skins. */
export class HeroPanels {
  private readonly panels: (Panel | undefined)[] = [];
  private readonly stale: ((() => void) | undefined)[] = [];
  /** Whose skins were drawn last. */
  private dressed: Key = 0;

  constructor(view: HeroInfoMainView) {
    const make = (Type: PanelClass | undefined, home: Group): Panel | undefined => {
      if (!Type) return undefined;
      const panel = new Type(view._controller);
      home.addChild(panel);
      panel.initView();
      return panel;
    };
    this.panels[Tab.Star] = make(classOf('HeroStarUpgradePanel'), view.starUpC);
    this.panels[Tab.Talent] = make(classOf('TalentUpgradePanel'), view.talentC);
    this.panels[Tab.Skin] = make(classOf('HeroSkinPanel'), view.skinC);
  }

  /** A hero rises many times a second while the button is held: what isn't seen is drawn when it is. */
  update(hero: HeroVo, tabs: readonly boolean[], step: number, tab: number): void {
    const draws = (shown: boolean | undefined, at: number): void => {
      this.stale[at] = shown ? () => this.panels[at]?.updateView(hero) : undefined;
    };
    draws(tabs[Tab.Star], Tab.Star);
    draws(step >= 10, Tab.Talent);
    draws(tabs[Tab.Skin], Tab.Skin);
    this.show(tab);
    // The tab's red point tells of cards that this hero could wear.
    if (!tabs[Tab.Skin] || this.dressed === hero.urid) return;
    this.dressed = hero.urid;
    this.show(Tab.Skin);
  }

  show(tab: number): void {
    this.stale[tab]?.();
    this.stale[tab] = undefined;
  }

  dispose(): void {
    for (const panel of this.panels) panel?.dispose();
  }
}
