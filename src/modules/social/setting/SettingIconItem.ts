import { effects } from '#core/effects';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { avatarArt } from '#data/PathMar';
import { BaseAvatarList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { Lights } from '#ui/cells/Lights';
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
  private readonly glow = new Lights(this.effG);

  constructor() {
    super('SettingIconItemSkin');
  }

  protected override dataChanged(): void {
    const { a, b, txId } = this.data;
    this.icon.source = avatarArt(a);
    this.selectImg.visible = this.checkImg.visible = Number(a) === Number(txId);
    this.dianImg.visible = Boolean(Number(b));
    const isLit = Number(BaseAvatarList.getInfo(a)?.avatar_type_id) > HERO;
    const middle = this.width / 2;
    this.glow.toggle(isLit && guildAvatars.has(a), effects.redFrame, middle, middle);
    this.glow.toggle(isLit && !guildAvatars.has(a), effects.steadyGoldFrame, middle, middle);
  }

  override dispose(): void {
    this.glow.clear();
    super.dispose();
  }
}
defineClass('SettingIconItem', SettingIconItem);
