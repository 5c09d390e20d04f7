import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { whenAllowed, whenPublic } from '#modules/social/api';
import { QudaoCons } from '#platform/QudaoCons';

/** Two platforms want to see what a new team is called, one of them on one channel only. */
export function whenNameAllowed(name: string, then: () => void): void {
  const check = GlobalData.quDao === QudaoCons.QQ ? whenPublic : whenAllowed;
  check(name, words.thatNameHoldsWords414103, then);
}
