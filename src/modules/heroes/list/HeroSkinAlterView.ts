import { effects } from '#core/effects';
import { App } from '#core/App';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { BaseRoleList, BaseRoleSkinList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import type { RoleShow } from '#modules/main/city/RoleShow';
import { PopUp } from '#ui/PopUp';
import type { HeroSkinAlterSkin } from './HerosSkins';

export interface HeroSkinAlterView extends Parts<typeof HeroSkinAlterSkin> {}

/** Shows a hero in the skin that was just bought. */
export class HeroSkinAlterView extends PopUp {
  protected readonly skinFile = 'HeroSkinAlterSkin';
  protected override readonly grows = false;
  protected override readonly shrinks = false;
  private figure: RoleShow | null = null;

  override open([, what]: [hero: { roleId: number }, skin: { skinId: number }]): void {
    super.open();
    const skin = BaseRoleSkinList.GetInfo(what?.skinId);
    const role = skin && BaseRoleList.getInfo(skin.b_role_id);
    if (!skin || !role) return;
    this.hallImg.source = `role_zhenyingbg${role.role_element}_jpg`;
    this.nameTxt.msg = skin.skin_name || role.role_name;
    this.show(role.role_id, skin.skin_id);
    App.SoundManager.playEffect('common_7_mp3');
    const confetti = this.lightC.addChild(new UIEffect(effects.confetti, 1));
    confetti.setScale(4);
    this.whileOpen.add(() => confetti.dispose());
  }

  private show(role: number, skin: number): void {
    const isShown = this.figure !== null;
    const figure = (this.figure ??= ObjectPool.pop<RoleShow>('RoleShow'));
    const change = (): void => {
      figure.init(role, skin, 'show', true);
      figure.takesTouch = figure.childrenTakeTouch = false;
      Tween.of(figure).to({ alpha: 1 }, 100);
    };
    Tween.removeAll(figure);
    if (isShown) {
      Tween.of(figure).to({ alpha: 0 }, 200).call(change);
      return;
    }
    Object.assign(figure, { x: 320, y: 350, scaleX: 1, scaleY: 1, alpha: 0, visible: true });
    this.roleC.addChild(figure);
    change();
  }

  override close(): void {
    super.close();
    if (this.figure) Tween.removeAll(this.figure);
    this.figure?.dispose();
    this.figure = null;
  }
}
