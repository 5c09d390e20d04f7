import { defineClass } from '#core/classes';
import { HeroCardView, type ShownHero } from './HeroCardView';

/** What a kind of hero is worth. */
export class SimpleHeroInfoMainView extends HeroCardView {
  protected readonly skinFile = 'SimpleHeroInfoMainSkin';

  override initUI(): void {
    super.initUI();
    this.commentBtn.visible = false;
  }
  override open(hero: ShownHero | [ShownHero, ...unknown[]]): void {
    this.show(Array.isArray(hero) ? hero[0] : hero);
    super.open();
  }
}
defineClass('SimpleHeroInfoMainView', SimpleHeroInfoMainView);
