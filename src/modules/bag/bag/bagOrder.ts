import type { BagEntry } from '#data/BagData';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import { BaseArtifactList, BaseChipList, BaseChipRateList, BasePropList, BasePropTypesList } from '#data/tables';
import { ChipKind } from './FragCell';

/** Held, but never shown. */
const HIDDEN = 199;

/** Smaller ones stand first; of equal ones the next number decides. */
const orders: Record<number, (vo: PrizeVo) => number[]> = {
  [ResType.Prop]({ id, quality }) {
    const type = BasePropList.getInfo(id)?.prop_type_id ?? 0;
    return [BasePropTypesList.getInfo(type)?.propt_type_order ?? 0, -quality, -id];
  },
  [ResType.Fragment]({ id, quality }) {
    const row = BaseChipList.getInfo(id);
    const rank = BaseChipRateList.GetTargetList(id)?.length === 1 ? 1 : 2;
    const star = row?.chip_ty === ChipKind.HERO ? row.chip_quality : 0;
    return [-(row?.chip_ty ?? 0), -rank, -quality, -star, row?.role_element ?? 0, -id];
  },
  [ResType.Equipment]: ({ id, quality, star }) => [-quality, -Number(star), -id],
  [ResType.Artifact]: ({ id, quality, star }) => [
    -quality,
    -(BaseArtifactList.getInfo(id)?.is_exclusive ?? 0),
    -Number(star),
    -id,
  ],
};

/** What a tab shows of the things held, and how many there are. With a quality only those of it. */
export function arrange(
  entries: readonly BagEntry[],
  type: number,
  wanted: number,
): { shown: BagEntry[]; count: number } {
  const taken = entries.flatMap((entry) => {
    const vo = new PrizeVo(type, entry[0], entry[1]);
    const quality =
      type === ResType.Artifact ? (BaseArtifactList.getInfo(entry[0])?.artifact_quality ?? 0) : vo.quality;
    return wanted && quality !== wanted ? [] : [{ entry, keys: orders[type]?.(vo) ?? [] }];
  });
  taken.sort((a, b) => {
    const at = a.keys.findIndex((key, index) => key !== b.keys[index]);
    return at < 0 ? 0 : (a.keys[at] ?? 0) - (b.keys[at] ?? 0);
  });
  const shown = taken.map(({ entry }) => entry).filter(([id]) => type !== ResType.Prop || id !== HIDDEN);
  return { shown, count: taken.length };
}
