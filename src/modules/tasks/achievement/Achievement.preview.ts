import { BaseAchievementList } from '#data/tables';
import { parseMarkup } from '#engine/markup';
import { type Samples, parts, prizes, rows, sample, say, screen } from '#ui/previewSamples';

const tabs = () =>
  ['hero', 'equip', 'stage', 'mission', 'social'].map((name, at) => ({
    state: at ? '' : 'down',
    icon: `achievement_atlas_json.${name}_${at ? 0 : 1}`,
    labelTxt: say(23228 + at),
    dianImg: { visible: at === 0 || at === 3 },
  }));

/** Achievement, how far it is, and whether its reward was taken. */
const items: [id: number, done: number, taken?: boolean][] = [
  [1102, 6],
  [1001, 5],
  [1203, 44],
  [1301, 3],
  [1402, 7],
  [1201, 20, true],
];
function itemRow([id, done, taken = false]: (typeof items)[number]): Samples {
  const { ach_name: name, ach_limit: limit, ach_prize: prize } = BaseAchievementList.getInfo(id)!;
  const ready = done >= limit && !taken;
  return {
    state: taken ? 'done' : ready ? 'ready' : '',
    titleTxt: say(name),
    barPro: { maximum: limit, value: Math.min(done, limit) },
    cellC: prizes(prize, { scale: 0.64, pitch: 78 }),
    goBtn: { label: say(20183), visible: !taken && !ready },
    getBtn: { label: say(taken ? 21521 : 190016), visible: taken || ready, enabled: !taken },
  };
}

export const previews = {
  Achievement: screen(() =>
    sample('AchievementMainSkin', {
      tabGroup: parts('AchievementBtnItemSkin', tabs()),
      tabImg: 'achievement_atlas_json.hero_1',
      headTxt: { runs: parseMarkup(`${say(23228)} ${say(23239)}<font color='#e24a16' size='22'>41%</font>`) },
      headPro: { maximum: 34, value: 14 },
      getAllBtn: say(23301),
      itemList: rows('AchievementItemSkin', items.map(itemRow)),
    }),
  ),
};
