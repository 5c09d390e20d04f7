import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseActivityTaskList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './HeroRoadMainView';
import type { RoadDetail, TaskRow } from './replies';

/** Task, and how much of it was done. */
const tasks: [id: number, done: number][] = [
  [1051, 5],
  [1041, 2],
  [1061, 3],
  [1021, 6],
  [1031, 1],
  [1011, 0],
  [2011, 2],
  [2031, 1],
  [2032, 0],
  [2051, 1],
];
function taskRow([id, done]: (typeof tasks)[number], at: number): TaskRow {
  const { p_id, type, desc, condition, prize } = BaseActivityTaskList.getInfo(id)!;
  const target = p_id === 203 ? 1 : condition;
  return {
    ...{ id, p_id, type, order: at, desc, condition, done, progress: (100 * done) / target },
    ...{ prize: JSON.parse(prize) as TaskRow['prize'], state: done >= target ? 1 : 0 },
    ...(id === 1041 && { act: { act_s: App.getServerTime() + 90_000 } }),
  };
}

const road = (points: number) =>
  feature('WonderfulActController', {
    arg: [19],
    before: () => void delete GlobalData.wondtDCacheData[ActType.HeroRoad],
    replies: {
      [ProtocolType.ACTIVITY_DETAIL_UP]: (): RoadDetail => ({
        ...{ b: ActType.HeroRoad, c: { act_item_id: 91_301, act_item_condition_max: 300 }, d: points, e: 0 },
        lst: tasks.map(taskRow),
      }),
    },
  });

export const previews = { HeroRoad: road(120), HeroRoadChest: road(300) };
