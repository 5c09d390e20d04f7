import { ComponentBase } from '#core/ComponentBase';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseAchievementList, type Info } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { VipDescItemSkin } from './VipSkins';

type Level = Info<'BaseVipList'>;
/** A perk: the field of the level that has it, its text, and whether its value is shown, as it is or in per cent. */
export type Perk = readonly [field: keyof Level, message: number, kind: 0 | 1 | 2];

/** The level that first brings a perk; all others come with level 1. */
const news: Readonly<Record<number, number>> = {
  [words.extraDailyRewardsWith318001]: 2,
  [words.tenWishesAtOnce318003]: 2,
  [words.skipFightsInThe318014]: 2,
  [words.energySummonUnlocked318002]: 3,
};
const NEW = 0xd5470f;
const values = ['', ' <font color=#d5470f>{rep1}</font>', ' <font color=#d5470f>{rep1}%</font>'];
/** The height of a perk with cells below its text. */
const WITH_CELLS = 134;

export interface VipDescItem extends Parts<typeof VipDescItemSkin> {}

/** One thing that a VIP level is good for. */
export class VipDescItem extends ComponentBase {
  vip_info: Level | null = null;
  /** Whether the level has this perk. */
  isOpen = true;

  constructor() {
    super('VipDescItemSkin');
  }
  initView(): void {
    this.nameTxt.size = ['ja', 'en'].includes(GlobalData.LANGUAGE) ? 18 : 20;
  }

  set vo([field, message, kind]: Perk) {
    const { vip_info: level } = this;
    const value = level?.[field] ?? '';
    this.isOpen = typeof value === 'number' ? value > 0 : value !== '';
    if (!level || !this.isOpen) return;
    const isNew = level.vip === (news[message] ?? 1);
    this.newImg.visible = isNew;
    if (isNew) this.nameTxt.color = NEW;
    const shown = kind === 2 ? Math.floor(Number(value) * 100 + 0.5) : value;
    const text =
      message === words.foundingAGuildCosts319555 ? '' : (values[kind] ?? '').replace('{rep1}', String(shown));
    this.nameTxt.runs = BaseMessagesList.getParser(`${BaseMessagesList.getMessage(message)}${text}`);
    if (message === words.vipAchievementRewards318000)
      this.showPrizes(BaseAchievementList.getInfo(level.achievement_id)?.ach_prize);
    else if (message === words.extraDailyRewardsWith318001) this.showPrizes(level.daily_extra_prizes);
  }

  private showPrizes(prizes = ''): void {
    this.prizebg.visible = prizes !== '';
    if (!prizes) return;
    this.prizeC.rewards = prizes;
    this.height = WITH_CELLS;
  }

  dispose(): void {
    this.popAllCell();
    this.parent?.removeChild(this);
  }
}
defineClass('VipDescItem', VipDescItem);
