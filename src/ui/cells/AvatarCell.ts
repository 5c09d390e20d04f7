import { effects } from '#core/effects';
import { defineClass } from '#core/classes';
import { UIEffect } from '#core/UIEffect';
import { avatarArt } from '#data/PathMar';
import { BaseAvatarList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { BaseCell } from './BaseCell';
import type { AvatarCellSkin } from './HeadSkins';

export interface AvatarCell extends Parts<typeof AvatarCellSkin> {}

/** Avatars of the guild war's winners. */
export const guildAvatars: ReadonlySet<number> = new Set([100004, 100005, 100006]);

/** A player's portrait; those that were won have a glow. */
export class AvatarCell extends BaseCell<number> {
  private glow: UIEffect | null = null;

  constructor() {
    super('AvatarCellSkin');
    this.initView();
  }

  initView(): void {
    Object.assign(this, { alpha: 1, visible: true, x: 0, y: 0, scaleX: 1, scaleY: 1 });
    this.levelTxt.visible = false;
  }

  setData(id: number, scaleX = 1, scaleY = 1, level = 15): void {
    this.record = id;
    // Taken off, but kept: the next portrait may want it.
    this.glow?.parent?.removeChild(this.glow);
    this.txImg.source = avatarArt(id);
    if (Number(BaseAvatarList.getInfo(id)?.avatar_type_id) > 1) this.playAvatarEffect(guildAvatars.has(id) ? 1 : 2);
    this.levelTxt.text = String(level);
    this.scaleX = scaleX;
    this.scaleY = scaleY;
  }

  showLevelTxt(shown: boolean): void {
    this.levelTxt.visible = shown;
  }

  playAvatarEffect(kind: number): void {
    const name = kind === 1 ? effects.redFrame : effects.steadyGoldFrame;
    if (this.glow) this.glow.changeEffectRes(name);
    else this.glow = Object.assign(new UIEffect(name, -1), { x: 53, y: 53 });
    this.effG.addChild(this.glow);
  }

  override dispose(): void {
    this.glow?.dispose();
    this.glow = null;
    this.record = null;
    this.txImg.source = '';
    // The next portrait may be the player's own, which shows none.
    this.levelTxt.visible = false;
    super.dispose();
  }
  dispose2(): void {
    this.initView();
    this.dispose();
  }
}
defineClass('AvatarCell', AvatarCell);
