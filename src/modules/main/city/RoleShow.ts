import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { MCAn } from '#core/MCAn';
import { ObjectPool } from '#core/ObjectPool';
import { LangType } from '#data/LangType';
import { BaseRoleList, BaseRoleSkinList, BaseRoleSoundList } from '#data/tables';
import { ShowFigure, hasSkeleton } from './ShowFigure';

/** A hero on display. A tap lets them show what they can, with their voice. */
export class RoleShow extends ShowFigure {
  roleId = 0;
  skinId = 0;
  private scale = 2;
  private mc: MCAn | null = null;

  init(roleId: number, skinId = 0, action: string | null = 'idle', sound = false, freeze = false): void {
    this.roleId = roleId;
    this.skinId = skinId;
    this.isSound = sound;
    this.scale = GlobalData.isUseKtx ? 1 : 2;
    const role = BaseRoleList.getInfo(roleId);
    const skin = skinId > 0 ? BaseRoleSkinList.getInfo(skinId) : undefined;
    if (skinId > 0 ? !skin : !role) return;
    this.res = skin ? skin.skin_show_no || skin.skin_no : role?.show_no || role?.role_no || '';
    this.lastTap = -Infinity;
    this.listen();
    if (hasSkeleton(this.res) && !GlobalData.isUseKtx) {
      this.dropClip();
      this.showSkeleton(action, freeze);
      this.stopSecond();
    } else if (role) this.showClip(role.role_no);
    if (sound) this.playHeroSound();
  }

  /** As on the battlefield: shows a skill, then stands. */
  private showClip(art: string): void {
    this.hideSkeleton();
    this.res = art;
    if (this.mc) this.mc.changeRes(art);
    else this.mc = new MCAn(art, 'skill');
    this.mc.scaleX = this.mc.scaleY = this.scale;
    this.addChild(this.mc);
    this.useArt(`${art}_png`);
  }
  private dropClip(): void {
    this.mc?.dispose();
    this.mc = null;
  }

  protected tapped(): void {
    if (this.isSkeleton && this.db?.hasAnimation('show')) {
      this.playShow();
      if (this.isSound) this.playHeroSound(true);
    }
    if (GlobalData.isUseKtx) this.mc?.changeAction('skill');
  }

  playHeroSound(fromTap = false): void {
    this.stopVoice();
    const key =
      this.skinId > 0 ? BaseRoleSkinList.getInfo(this.skinId)?.skin_no : BaseRoleList.getInfo(this.roleId)?.role_no;
    const names = (key && BaseRoleSoundList.getInfo(key)?.debut?.split(',')) || [];
    if (!names[0] || names.length > 3) return;
    const voice = names.length === 3 && fromTap ? names[1] : names[0];
    this.playVoice(voice + (GlobalData.LANGUAGE === LangType.ChineseSimplified ? '_mp3' : '_en_mp3'));
    const second = names.length > 1 && names.at(-1);
    if (second) this.playSecond(`${second}_mp3`);
  }

  override holds(x: number, y: number): boolean {
    return super.holds(x, y) || (this.mc?.role?.holds(x / this.scale, y / this.scale) ?? false);
  }

  dispose(): void {
    this.dropClip();
    this.clear();
    this.roleId = this.skinId = 0;
    ObjectPool.push(this);
  }
}
defineClass('RoleShow', RoleShow);
