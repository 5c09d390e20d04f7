import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { ResType } from '#data/enums';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';

/** How much the player has of what a price asks for. */
export function heldOf({ type, id }: PrizeVo): number {
  if (type === ResType.Gold) return GlobalData.selfRoleVo.gold;
  if (type === ResType.Diamond) return GlobalData.selfRoleVo.diamond;
  return App.BagData.getNumsInBag(type, id);
}

/** Whether the player can pay a price this many times; says what is short when they can't. */
export function canPay(price: PrizeVo, times = 1): boolean {
  if (heldOf(price) >= price.num * times) return true;
  toast(messageWith(words.notEnough20315, price.name));
  return false;
}
