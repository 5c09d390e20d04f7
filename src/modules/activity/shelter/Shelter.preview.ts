import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { BaseActivityItemsList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { BaseActSingleVo } from '#modules/activity/api';
import { eventPreview } from '#ui/previewData';
import './ActShelterOperView';
import './FridayActShelterPanel';

const EVENT = ActType.Shelter;
const notices = () => Object.values(BaseActivityItemsList.list).filter(({ act_id }) => Number(act_id) === EVENT);

const wanted = (notice = 0) =>
  eventPreview(
    EVENT,
    { [EVENT]: () => ({ lst: notices().map(({ act_item_id: a }, at) => ({ a, b: at === 1 ? 2 : 0 })) }) },
    {
      after: () => {
        const row = notices()[notice - 1];
        if (row) App.ViewManager.open(ViewConst.ActShelterOperView, new BaseActSingleVo(row.act_item_id, row));
      },
    },
  );

export const previews = { HeroesWanted: wanted(), HandHeroesIn: wanted(4) };
