import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { BaseActivityItemsList } from '#data/tables';
// oxlint-disable-next-line no-restricted-imports -- its rows come from there by their class
import '#modules/activity/panels/boxRows';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './VandrelSupportStoreMainViewController';

const aid = ActType.AirDropBoxOne;
/** The first stage is sold out, the last two are for money. */
const lst = () =>
  Object.values(BaseActivityItemsList.list)
    .filter(({ act_id }) => Number(act_id) === aid)
    .map(({ act_item_id: a }, at) => ({ a, c: Number(at === 0), d: at > 2 ? 30_678 + at : 0 }));

export const previews = {
  SupportStore: feature('VandrelSupportStoreMainViewController', {
    before: () => App.ActData.showActListBack({ rh: 0, lst: [{ a: aid, d: App.getServerTime() + 202_814 }] }),
    replies: { [ProtocolType.ACTIVITY_DETAIL_UP]: () => ({ aid, lst: lst() }) },
    scenery: 'city_hou_jpg',
  }),
};
