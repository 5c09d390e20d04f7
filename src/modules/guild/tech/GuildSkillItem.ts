import { defineClass } from '#core/classes';
import { BaseTabItem } from '#core/ComponentBase';
import type { Parts } from '#engine/parts';
import { GuildConst } from '#modules/guild/api';
import type { GuildSkillItemSkin } from './GuildSkillSkins';
import type { TechSlot } from './slots';

export const [MAXED, BELOW] = [0xffe145, 0xffffff];

/** The picture of a tech. */
export function techIcon({ mPro, mPlaceID, isSenoir }: TechSlot): string {
  return `${isSenoir ? 'guild_sg' : 'guild_so'}${GuildConst.GUILD_SKILL_ICON_INDEX[mPro - 1]?.[mPlaceID - 1] ?? ''}`;
}

export interface GuildSkillItem extends Parts<typeof GuildSkillItemSkin> {}

/** A tech on the ring, with its level. */
export class GuildSkillItem extends BaseTabItem {
  private slot: TechSlot | null = null;

  constructor() {
    super('GuildSkillItemSkin');
    this.levelTxt.text = '0/20';
  }

  get vo(): TechSlot | null {
    return this.slot;
  }
  set vo(slot: TechSlot | null) {
    this.slot = slot;
    if (!slot) return;
    const most = slot.mSqlInfo?.max_level ?? 0;
    this.iconImg.source = techIcon(slot);
    this.levelTxt.text = `${slot.mLevel}/${most}`;
    this.levelTxt.color = slot.mLevel >= most ? MAXED : BELOW;
    this.suoImg.visible = slot.mState === 0;
  }

  override dispose(): void {
    this.slot = null;
    super.dispose();
  }
}
defineClass('GuildSkillItem', GuildSkillItem);
