/*
 * Plays the appearance of one hero: a ring of light, and the figure with its 'show' movement.
 * Everything begun in `open` is handed to `whileOpen`, so that it ends with the view.
 */
import { effects } from '#core/effects';
import { App } from '#core/App';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { SkinCons } from '#data/SkinCons';
import { BaseRoleList } from '#data/tables';
import type { Parts } from '#engine/parts';
import type { RoleShow } from '#modules/main/city/RoleShow';
import { ScreenView } from '#ui/ScreenView';
import type { HeroCollectEffectSkin } from './BonusSkins';
import type { HeroCollectController } from './HeroCollectController';

/**
 * A limit for the whole show, which closes the view even if the figure never reports back.
 */
const LONGEST = 4000;
/** Where the figure stands, from the group's lower edge. */
const FOOT = 180;

export interface HeroCollectEffectView extends Parts<typeof HeroCollectEffectSkin> {}

/** A hero whose card was lit shows itself, then goes by itself. */
export class HeroCollectEffectView extends ScreenView<HeroCollectController> {
  protected readonly skinFile = SkinCons.HeroCollectEffectSkin;
  override open(role: number): void {
    super.open();
    const { group, whileOpen } = this;
    const leave = (): void => App.ViewManager.closeView(this);
    whileOpen.timer(LONGEST, 1, leave);
    const flash = new UIEffect(effects.summonRing, 1);
    flash.setScale(3);
    group.addChild(Object.assign(flash, { x: group.width / 2, y: group.height / 2 }));
    whileOpen.add(() => flash.dispose());
    // Without a row for the hero there is only the ring, and the timer closes the view.
    if (!BaseRoleList.getInfo(role)) return;
    const figure = ObjectPool.pop<RoleShow>('RoleShow');
    figure.init(role, 0, 'show');
    figure.setCompRecall(leave);
    // In a group 900 high the feet are at 720, on the pedestal drawn from 656 to 800.
    group.addChild(Object.assign(figure, { x: group.width / 2, y: group.height - FOOT, alpha: 1, takesTouch: false }));
    whileOpen.add(() => figure.dispose());
  }
}
