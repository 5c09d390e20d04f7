import { ResType } from '#data/enums';
import type { PrizeVo } from '#data/PrizeVo';
import type { PrizeCell } from '#ui/cells/PrizeCell';

/** So many fragments make a hero. */
const WHOLE = 50;

/** For a `PrizeRow`'s `each`: fragments for a whole hero shine among the prizes of an offer. */
export const shineWhole =
  (prizes: readonly PrizeVo[]) =>
  (cell: PrizeCell, at: number): void => {
    const { type, num } = prizes[at] ?? {};
    if (type === ResType.Fragment && num === WHOLE) cell.showPetEff();
    else cell.hidePetEff();
  };
