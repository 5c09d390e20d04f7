import { App } from '#core/App';
import { ActVo } from '#data/ActVo';
import { BaseActivityItemsList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { BaseActSingleVo } from '#modules/activity/api';
import { feature } from '#ui/previewData';
import './index';

const EVENT = 2222;
const window = (key: number, arg: () => unknown) =>
  feature('WonderfulActController', {
    arg: [0],
    player: { created_time_day: 20 },
    before: () => Object.assign(App.BagData, { propDict: { 404: [404, 74] } }),
    after: () => App.ViewManager.open(key, arg()),
  });
const rows = (): BaseActSingleVo[] =>
  Object.values(BaseActivityItemsList.list)
    .filter((row) => Number(row.act_id) === EVENT)
    .map((row, at) => new BaseActSingleVo(row.act_item_id, row, { b: at === 1 ? 2 : 1, c: at }));

export const previews = {
  StampHelp: window(ViewConst.BaseActChangePropHelpView, () => new ActVo({ a: EVENT })),
  StampExchange: window(ViewConst.BaseActChangePropAView, () => [rows(), 4]),
  StampChoice: window(ViewConst.BaseActChangePropBView, () => [rows(), rows()]),
};
