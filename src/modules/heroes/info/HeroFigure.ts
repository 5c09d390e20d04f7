import { App } from '#core/App';
import { ObjectPool } from '#core/ObjectPool';
import type { HeroVo } from '#data/HeroVo';
import type { Group } from '#engine/Group';
import type { RoleShow } from '#modules/main/city/RoleShow';
import { fitFigure } from './heroLayout';

/** The hero himself. He introduces himself when he comes and when he changes his looks. */
export class HeroFigure {
  private figure: RoleShow | null = null;
  private role = 0;
  private skin = 0;

  constructor(private readonly home: Group) {}

  draw(role: number, hero: HeroVo | undefined): void {
    const skin = App.HeroData.getHeroShowSkinId(hero ?? null);
    if (this.figure && this.role === role && this.skin === skin) return;
    this.role = role;
    this.skin = skin;
    const figure = (this.figure ??= ObjectPool.pop<RoleShow>('RoleShow'));
    if (!figure.parent) this.home.addChild(Object.assign(figure, { x: 0, y: 0, scaleX: 1, scaleY: 1 }));
    fitFigure(figure, role, skin);
    figure.init(role, skin, 'show', true);
  }

  /** Another hero comes, even if he looks the same. */
  forget(): void {
    this.role = this.skin = 0;
  }
  dispose(): void {
    this.figure?.dispose();
    this.figure = null;
  }
}
