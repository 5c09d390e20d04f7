import { BaseDailyMissionList } from '#data/tables';
import { type Prize, type Samples, prizes, rows, sample, say, screen } from '#ui/previewSamples';

/** Task, how often it was done, and its reward. */
const tasks: [id: number, done: number, prize: Prize][] = [
  [5, 2, [2, 1, 16000]],
  [1, 1, [7, 0, 10]],
  [3, 1, [7, 0, 10]],
  [9, 0, [7, 0, 10]],
  [6, 1, [7, 0, 10]],
  [10, 0, [7, 0, 10]],
  [2, 1, [6, 0, 23000]],
  [8, 1, [7, 0, 10]],
];

function taskRow([id, done, prize]: (typeof tasks)[number], at: number): Samples {
  const { mission_desc: name, mission_limit: limit } = BaseDailyMissionList.getInfo(id)!;
  const taken = at > 5;
  const ready = done >= limit && !taken;
  return {
    state: taken ? 'done' : ready ? 'ready' : '',
    cellC: prizes([prize], { scale: 0.76 }),
    titleTxt: say(name),
    barPro: { maximum: limit, value: done },
    goBtn: { label: say(20183), visible: !taken && !ready },
    getBtn: { label: say(taken ? 21521 : 20088), visible: taken || ready, enabled: !taken },
    maskImg: { visible: taken },
  };
}

export const previews = {
  Mission: screen(() =>
    sample('MissionSkin', {
      totalTxt: say(BaseDailyMissionList.getInfo(99)?.mission_desc),
      totalPro: { maximum: 10, value: 6 },
      totalCellC: prizes([[2, 5, 1]], { scale: 0.76 }),
      totalGetBtn: { label: say(190084), enabled: false },
      timeTitleTxt: say(190329),
      timeTxt: '05:12:33',
      itemList: rows('MissionItemSkin', tasks.map(taskRow)),
    }),
  ),
};
