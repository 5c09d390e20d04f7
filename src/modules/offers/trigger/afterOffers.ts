import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';

/** An offer was left. Once the player has seen all of them and nothing is left, the server's list is asked again: they go. */
export function afterOffers(): void {
  const { triggerActVoArr: seen } = GlobalData;
  const isAll = seen.length === App.ActData.triggerActVo.length;
  if (isAll && seen.every(({ restBuyTimes }) => !(Number(restBuyTimes) > 0))) App.ActData.showActListReq();
}
