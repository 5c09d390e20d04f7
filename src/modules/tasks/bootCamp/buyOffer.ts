import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { PrizeParser } from '#data/PrizeParser';
import * as words from '#data/words';
import { askToBuy } from '#ui/alerts/askToBuy';
import { say } from '#ui/alerts/say';
import type { Mission } from './missions';
import { AHEAD } from './replies';

/** Asks before diamonds are spent. That its day hasn't come is said first of all. */
export function buyOffer({ mission_id, state, day, limit, info }: Mission): void {
  if (state === AHEAD) say(words.thisDealOpensOn302708, day);
  else if (GlobalData.selfRoleVo.diamond < Number(limit.cur_price)) say(words.notEnoughDiamonds21032);
  else
    askToBuy(PrizeParser.parse(info.mission_prizes), PrizeParser.parse({ d: Number(limit.cur_price) })[0], () =>
      App.ControllerManager.getController('BootCampController')?.proxy.req10807(ActType.TenDayChallenge, mission_id),
    );
}
