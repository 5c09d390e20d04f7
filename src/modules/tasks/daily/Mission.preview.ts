import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseDailyMissionList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import { QudaoCons } from '#platform/QudaoCons';
import { feature } from '#ui/previewData';
import './MissionController';
import { CHEST, OPEN, READY, TAKEN, type TaskList } from './replies';

const tasks = (done: Record<number, number>, taken: number[], chest: TaskList['a'][number]['cc']) => (): TaskList => ({
  a: [
    { aa: chest === OPEN ? 4 : 5, bb: CHEST, cc: chest, dd: 0 },
    ...Object.entries(done).map(([task, aa], dd) => {
      const limit = BaseDailyMissionList.getInfo(task)?.mission_limit ?? 1;
      return { aa, bb: Number(task), cc: taken.includes(Number(task)) ? TAKEN : aa >= limit ? READY : OPEN, dd };
    }),
  ],
  c: App.getServerTime() + 18_000,
  e: 0,
});
const mission = (reply: () => TaskList) =>
  feature('MissionController', {
    arg: 0,
    before: () => (GlobalData.quDao = QudaoCons.TEST_LAN),
    replies: { [P.DAILYMISSION_DAILYMISSIONSHOW_UP]: reply },
  });

export const previews = {
  Mission: mission(tasks({ 1: 1, 5: 2, 3: 1, 4: 0, 6: 1, 7: 0, 9: 0, 10: 2, 2: 1, 8: 1 }, [2, 8], OPEN)),
  MissionDone: mission(tasks({ 6: 2, 1: 1, 2: 1, 3: 3, 5: 2, 7: 1, 8: 1, 10: 3 }, [1, 2, 3, 5, 7, 8, 10], READY)),
};
