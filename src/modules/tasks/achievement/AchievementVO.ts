import { defineClass } from '#core/classes';
import { BaseAchievementList } from '#data/tables';
import type { AchievementRecord } from './replies';

/** A step of an achievement, as its row shows it. */
export class AchievementVO {
  next_ach_id = 0;
  /** 1 when its reward was taken. */
  is_receive = 0;
  ach_id = 0;
  /** Where its button leads. */
  ach_type_id = 0;
  ach_progress = 0;
  /** Its tab. */
  ach_type = 0;

  copyData({ aa, bb, cc, dd, ee, ff }: AchievementRecord): this {
    this.ach_type_id = Number(aa);
    this.ach_id = Number(bb);
    this.ach_progress = Number(cc);
    this.next_ach_id = Number(dd);
    this.is_receive = Number(ee);
    this.ach_type = Number(ff);
    return this;
  }

  get isReady(): boolean {
    const goal = BaseAchievementList.getInfo(this.ach_id)?.ach_limit ?? Infinity;
    return !this.is_receive && this.ach_progress >= goal;
  }
}
defineClass('AchievementVO', AchievementVO);

/** What can be claimed comes first, what was claimed last. What the tables don't know is left out. */
export function sorted(records: readonly AchievementRecord[]): AchievementVO[] {
  const place = (row: AchievementVO): number => (row.is_receive ? 2 : row.isReady ? 0 : 1);
  return Object.values(records)
    .map((record) => new AchievementVO().copyData(record))
    .filter(({ ach_id }) => BaseAchievementList.getInfo(ach_id))
    .sort((one, other) => place(one) - place(other));
}
