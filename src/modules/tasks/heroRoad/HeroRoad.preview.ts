import { BaseActivityTaskList } from '#data/tables';
import type { ArcShape } from '#engine/shapes';
import type { Button } from '#engine/Button';
import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { type Samples, prizes, rows, sample, say, screen } from '#ui/previewSamples';

/** Task, its picture, and what was done of it. */
const tasks: [id: number, icon: number, done: number][] = [
  [1051, 5, 5],
  [1041, 7, 2],
  [1021, 8, 6],
  [1031, 2, 1],
  [1011, 13, 0],
];
function taskRow([id, icon, done]: (typeof tasks)[number]): Samples {
  const { desc, condition, prize, color } = BaseActivityTaskList.getInfo(id)!;
  const { pt, ...gifts } = JSON.parse(prize) as { pt: number };
  const ready = done >= condition;
  return {
    state: ready ? 'ready' : '',
    itemImg: `heroroad_icon${icon}`,
    stateImg: `heroroad_state${color}`,
    ptTxt: say(302749).replace('{rep1}', String(pt)),
    barArc: (part: Node) =>
      (part as ArcShape).set({ radius: 39, lineWidth: 8, color: 0x34ff91, to: Math.min(1, done / condition) * 360 }),
    titleTxt: say(desc).replace('{rep1}', String(condition)),
    cellC: prizes(JSON.stringify(gifts), { scale: 0.6, pitch: 70 }),
    numTxt: `${done}/${condition}`,
    timeTxt: '',
    getBtn: ready ? { label: say(190016), icon: 'dot' } : { label: say(20183), skinName: 'ButtonCSkin' },
  };
}

export const previews = {
  HeroRoad: screen(
    () =>
      sample('HeroRoadMainSkin', {
        descTxt: say(302817),
        expBar: { maximum: 300, value: 120 },
        prizeGp: prizes([[2, 10001, 1]], { scale: 0.85 }),
        checkBtn: say(302746),
        tabGroup: (group) => {
          const [first, second] = (group as Component).children as Button[];
          Object.assign(first!, { label: say(302744), skinState: 'down', icon: 'dot' });
          second!.label = say(302745);
        },
        closeBtn: say(21378),
        oneKeyBtn: say(20118),
        cellList: rows('HeroRoadItemSkin', tasks.map(taskRow)),
      }),
    true,
  ),
};
