import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import * as words from '#data/words';
import { whenAllowed } from '#modules/social/api';
import { QQUtil } from '#platform/adapters/QQUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { say } from '#ui/alerts/say';

const REFUSED = -1;

/** Two platforms want to see what a new team is called. Everywhere else it goes on at once. */
export function whenNameAllowed(name: string, then: () => void): void {
  const refusal = words.thatNameHoldsWords414103;
  if (CommonConfig.platform !== PlatformCons.QQ || GlobalData.quDao !== QudaoCons.QQ) whenAllowed(name, refusal, then);
  else
    void QQUtil.checkContent(name).then((verdict) => {
      if (!verdict || Number(verdict.code) === REFUSED) say(refusal);
      else then();
    });
}
