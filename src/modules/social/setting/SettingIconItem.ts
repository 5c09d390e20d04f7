import { effects } from '#core/effects';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { UIEffect } from '#core/UIEffect';
import { PathMar } from '#data/PathMar';
import { ResType } from '#data/enums';
import { BaseAvatarList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { guildAvatars } from '#ui/cells/AvatarCell';
import type { SettingIconItemSkin } from './AccountSkins';

export interface IconRecord {
  /** The portrait. */
  a: number;
  /** The one that the player has now. */
  txId: number;
  /** Whether it is new. */
  b: number;
}

/** Portraits of heroes have no light around them. */
const HERO = 1;

export interface SettingIconItem extends Parts<typeof SettingIconItemSkin> {}
/** A portrait to choose. */
export class SettingIconItem extends ItemRendererBase<IconRecord> {
  private glow: UIEffect | null = null;

  constructor() {
    super('SettingIconItemSkin');
  }

  protected override dataChanged(): void {
    const { a, b, txId } = this.data;
    this.icon.source = PathMar.getImagePath(ResType.Avatar, a) ?? '';
    this.selectImg.visible = this.checkImg.visible = Number(a) === Number(txId);
    this.dianImg.visible = Boolean(Number(b));
    if (Number(BaseAvatarList.getInfo(a)?.avatar_type_id) > HERO)
      this.light(guildAvatars.has(a) ? effects.redFrame : effects.steadyGoldFrame);
    else this.dropGlow();
  }

  private light(name: string): void {
    if (this.glow) {
      this.glow.changeEffectRes(name);
      return;
    }
    const middle = this.width / 2;
    this.glow = Object.assign(new UIEffect(name, -1), { x: middle, y: middle });
    this.effG.addChild(this.glow);
  }
  private dropGlow(): void {
    this.glow?.dispose();
    this.glow = null;
  }

  override dispose(): void {
    this.dropGlow();
    super.dispose();
  }
}
defineClass('SettingIconItem', SettingIconItem);
