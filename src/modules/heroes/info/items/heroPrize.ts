import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { ResType } from '#data/enums';
import type { HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables/heroes';
import type { Key } from '#data/tables/table';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { BaseCell } from '#ui/cells/BaseCell';
import type { HerosCell } from '#ui/cells/HerosCell';
import { ColorType } from '#data/ColorType';

/** A hero's record, if it has been seen. */
export const heroOf = (urid: Key): HeroVo | undefined => (urid ? GlobalData.heroInfoCacheData[urid] : undefined);
export const roleOf = (hero: { role_id: number } | undefined): BaseRoleInfo | undefined =>
  hero && BaseRoleList.getInfo(hero.role_id);

export function prizeOf(type: number, id: number, num = 1): PrizeVo {
  return new PrizeVo(type, id, num);
}

type Shown = { role_id: number } & Partial<Pick<HeroVo, 'urid' | 'level' | 'special_skin_id' | 'skin_hide'>>;

/** The head of a hero, from the pool. */
export function takeHead(hero: Shown): HerosCell {
  const { role_id, urid = 0, level, special_skin_id, skin_hide } = hero;
  const cell = ObjectPool.pop<HerosCell>('HerosCell');
  cell.initView();
  cell.vo = Object.assign(prizeOf(ResType.Hero, role_id), { urid, level: level || 1, special_skin_id, skin_hide });
  return cell;
}

/** Which of the cells an event has reached, on itself or a part of it. */
export function cellAt<T extends BaseCell>(target: unknown, cells: readonly T[]): T | undefined {
  for (let node = target as Node | null; node; node = node.parent as Node | null) {
    const cell = cells.find((one) => one === node);
    if (cell) return cell;
  }
  return undefined;
}

/** A thing's name in the colour of its quality; white needs an edge on paper. */
export function nameThing(label: Label, { name, quality }: Pick<PrizeVo, 'name' | 'quality'>): void {
  label.text = name;
  label.color = ColorType.getColorByQuality(quality);
  label.outline = quality === 1 ? 2 : 0;
}
