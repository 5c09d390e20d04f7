import { readReward } from '#data/PrizeParser';
import { BaseVipMallList } from '#data/tables';
import { on } from './feature';
import { id } from './fields';
import { countBought, needLeft, productOffer } from './offers';
import { need } from './Refusal';

export const isFree = (product: number): boolean => BaseVipMallList.getInfo(product)?.price_cny === 0;

/** An event's pack that costs nothing is claimed like the gifts of other events. */
export const claimFreePack = (event: number) =>
  on({ aiid: id }, ({ aiid }, { player, award }) => {
    const row = BaseVipMallList.getInfo(aiid);
    need(row?.act_id === event && isFree(aiid), 'nothing');
    const offer = productOffer(player, aiid);
    needLeft(offer);
    countBought(offer);
    const reward = readReward(row.prizes) ?? {};
    award(reward);
    return {};
  });
