import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import * as words from '#data/words';
import { QQUtil } from '#platform/adapters/QQUtil';
import { WXUtil } from '#platform/adapters/SdkAdapter';
import { say } from '#ui/alerts/say';

/**
 * One platform wants to see what players write while it reviews the game, and may take its time. Everywhere else it goes
 * on at once. `refusal` is said where it objects.
 */
export function whenAllowed(text: string, refusal: number, then: () => void): void {
  if (CommonConfig.platform !== PlatformCons.WEI_XIN || Number(GlobalData.isWXBanshu) !== 1) {
    then();
    return;
  }
  WXUtil.checkContent(text).then(
    ({ code }) => (Number(code) === 0 ? then() : say(refusal)),
    () => say(words.thatDidntWorkPlease30001),
  );
}

const REFUSED = -1;

/** The same for what many will read: there is a platform that always checks it, and takes a failed check for a refusal. */
export function whenPublic(text: string, refusal: number, then: () => void): void {
  if (CommonConfig.platform !== PlatformCons.QQ) whenAllowed(text, refusal, then);
  else
    void QQUtil.checkContent(text).then((verdict) => {
      if (!verdict || Number(verdict.code) === REFUSED) say(refusal);
      else then();
    });
}
