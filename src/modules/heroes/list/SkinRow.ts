import { effects } from '#core/effects';
import { messageWith } from '#data/messageWith';
import { ItemRendererBase } from '#core/ComponentBase';
import { toast } from '#core/toast';
import { UIEffect } from '#core/UIEffect';
import { playCellEffect } from '#core/viewTweens';
import { PathMar } from '#data/PathMar';
import { ResType } from '#data/enums';
import { BaseRoleSkinList } from '#data/tables';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import type { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';

/** Skins from this quality on are the rare ones. */
const RARE_SKIN = 5;
const GLOW = effects.skinFrame;
/** The glow is drawn for a cell of this size. */
const CELL = 108;

/** What a row with a skin's card has in common wherever it is shown. */
export interface SkinRow {
  bg: Picture;
  icon: Picture;
  effC: Group;
}
export abstract class SkinRow<T = unknown> extends ItemRendererBase<T> {
  private glow: UIEffect | null = null;
  private isRare = false;

  constructor(skinName: string) {
    super(skinName);
    this.childrenTakeTouch = false;
    this.addEventListener(TouchEvent.BEGIN, () => playCellEffect(this));
  }

  protected drawSkin(skin: number): void {
    const row = BaseRoleSkinList.GetInfo(skin);
    if (!row) toast(messageWith(words.thereIsNoSkin416001, skin));
    const head = row ? PathMar.getImagePath(ResType.Avatar, row.avatar_id) : '';
    this.icon.source = head && (row?.type === 1 || row?.type === 3) ? `${head}_sk` : (head ?? '');
    this.isRare = Number(row?.skin_quality) >= RARE_SKIN;
    this.bg.source = `base-cellNormal${this.isRare ? 6 : 4}`;
    this.light();
  }

  /** It shines only while it can be seen. */
  private light(): void {
    if (!this.isRare || !this.stage) {
      this.glow?.dispose();
      this.glow = null;
    } else if (!this.glow) {
      this.glow = this.effC.addChild(new UIEffect(GLOW, -1));
      this.glow.scaleX = this.width / CELL;
      this.glow.scaleY = this.bg.height / CELL;
    }
  }

  override onAdded(): void {
    this.light();
  }
  override onRemoved(): void {
    this.light();
  }
}
