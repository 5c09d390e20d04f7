import { BaseRoleList } from '#data/tables';
import { type Prize, type Samples, hero, prizes, rows, sample, say, screen } from '#ui/previewSamples';

const days: readonly (readonly Prize[])[] = [
  [
    [2, 5, 1],
    [3, 410, 30],
  ],
  [[4, 557, 1]],
  [
    [6, 0, 80000],
    [2, 1, 30000],
  ],
  [[4, 511, 1]],
  [
    [6, 0, 120000],
    [2, 2, 100],
  ],
  [
    [2, 17, 1],
    [7, 0, 100],
  ],
  [
    [2, 5, 1],
    [2, 2, 150],
  ],
  [
    [6, 0, 160000],
    [2, 1, 60000],
  ],
  [
    [2, 4, 5],
    [7, 0, 150],
  ],
  [[4, 520, 1]],
];

function dayCard(list: readonly Prize[], at: number): Samples {
  const [taken, ready, next] = [at === 0, at === 1, at === 2];
  const one = list.length === 1;
  return {
    bgImg: [1, 2, 9].includes(at) ? 'tenDays_propBg2' : 'tenDays_propBg1',
    dayTxt: { text: say(190099).replace('{rep1}', String(at + 1)), visible: !next },
    timeTxt: { text: '05:12:33', visible: next },
    cellC: prizes(list, { scale: one ? 0.92 : 0.76, columns: 1, pitch: 84, x: one ? 0 : 9, y: one ? 34 : 2 }),
    btnImg: taken ? 'tenDays_btn2' : ready ? 'tenDays_btn1' : 'tenDays_btn',
    btnTxt: {
      text: taken ? say(21521) : ready ? say(190016) : say(190084),
      color: taken || ready ? 0xffffff : 0x5f4033,
      outline: ready ? 2 : 0,
      outlineColor: 0x762da3,
    },
    fourth: { visible: at === 3 },
    gotImg: { visible: taken },
  };
}

export const previews = {
  TenDays: screen(() =>
    sample('TenDaysLoginSkin', {
      heroGroup: hero(557, 320, 350, 0.9),
      giftImg: { visible: false },
      labTxt: say(BaseRoleList.getInfo(557)?.role_name),
      itemList: rows('TenDaysLoginItemSkin', days.map(dayCard)),
    }),
  ),
  TenDaysGift: screen(() =>
    sample('TenDaysLoginSkin', {
      giftImg: { source: 'tenDays_gift', y: 128 },
      labImg: 'tenDays_lab2_en',
      labTxt: say(190099).replace('{rep1}', '3'),
      itemList: rows('TenDaysLoginItemSkin', days.map(dayCard)),
    }),
  ),
  TenDaysPrizes: screen(() =>
    sample('TenDaysRewardPreViewSkin', {
      cellC: prizes(
        [
          [4, 511, 1],
          [7, 0, 100],
          [2, 4, 2],
        ],
        { scale: 0.8, pitch: 97 },
      ),
    }),
  ),
};
