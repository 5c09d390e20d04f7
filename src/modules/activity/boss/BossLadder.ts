import { ProgressBarCommon } from '#core/ProgressBarCommon';
import { SkinCons } from '#data/SkinCons';
import { BaseNewCorpseBossList } from '#data/tables';
import type { Group } from '#engine/Group';
import { Tween } from '#engine/Tween';
import type { BaseActBossVo } from '#ui/tips/records';
import { type BossGift, BossGiftCell } from './BossGiftCell';

/** A level's share of the way, in units of the layout and of the bar. */
const [STEP, PART] = [110, 5];
const [LEVELS, TAKEN] = [10, 2];
/** The bar's value when all levels are done. */
const DONE = 55;
const GLIDE = 1000;
const [TIP_X, TIP_Y] = [90, 214];

/** The chests of a boss's ten levels, and a bar that leads from one to the next. */
export class BossLadder {
  private readonly proBar: ProgressBarCommon;
  private giftCellArr: BossGiftCell[] = [];

  constructor(
    private readonly proList: Group,
    { x, y, width, height }: Group,
    private readonly tips: Group,
  ) {
    this.proBar = new ProgressBarCommon(width, height, SkinCons.ActBossProProgressSkin);
    proList.addChild(Object.assign(this.proBar, { x, y }));
  }

  /** A level's place, from 1 on; one more when all are done. */
  static placeOf({ mType, mBossCheckId }: BaseActBossVo): number {
    const levels = BaseNewCorpseBossList.GetInfosByType(mType);
    const at = levels.findIndex(({ boss_check_id }) => boss_check_id === mBossCheckId);
    return at < 0 ? levels.length + 1 : at + 1;
  }

  /** How far the player is with this boss whose health is this many percent. */
  showHealth(boss: BaseActBossVo, health: number, isTween = false): void {
    const place = BossLadder.placeOf(boss);
    this.proBar.setIsTween(isTween);
    this.proBar.setProgress((place > LEVELS ? DONE : PART * (place - 1)) + (PART * (100 - health)) / 100, 100);
  }

  scrollTo(place: number, isTween = false): void {
    const scrollX = place <= 3 ? 0 : STEP * Math.min(6, place - 2);
    Tween.removeAll(this.proList);
    if (isTween) Tween.of(this.proList).to({ scrollX }, GLIDE);
    else this.proList.scrollX = scrollX;
  }

  resetGiftList({ mType, mBossId, mBossHp, mBossCheckId, mGetBoxId }: BaseActBossVo): void {
    this.emptyGiftList();
    const levels = BaseNewCorpseBossList.GetInfosByType(mType);
    const isPast = (level: number): boolean => mBossCheckId > level;
    levels.forEach((info, index) => {
      const isBeaten = info.boss_id === mBossId && mBossHp <= 0;
      this.addCell({ info, index, isGet: isPast(info.boss_check_id) || isBeaten }, 0);
    });
    levels.forEach((info, index) => {
      if (info.appoint_check_prize)
        this.addCell({ info, index, isGet: mGetBoxId === TAKEN || isPast(info.boss_check_id) }, 1);
    });
  }
  private addCell(gift: BossGift, extra: number): void {
    const cell = new BossGiftCell(true, TIP_X, TIP_Y, extra, this.tips);
    this.giftCellArr.push(cell);
    Object.assign(cell, { currIndex: this.giftCellArr.length, vo: gift });
    Object.assign(cell, { x: STEP * (gift.index + 1) - 26, y: extra ? 45 : -10 });
    this.proBar.addChild(cell);
  }
  private emptyGiftList(): void {
    for (const cell of this.giftCellArr) cell.dispose();
    this.giftCellArr = [];
  }

  /** The number of the chest that this boss guards. */
  chestOf(boss: number): string {
    return this.giftCellArr.find(({ vo }) => vo?.info.boss_id === boss)?.vo?.info.chest_no ?? '';
  }

  dispose(): void {
    Tween.removeAll(this.proList);
    this.emptyGiftList();
    this.proBar.dispose();
  }
}
