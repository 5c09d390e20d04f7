import type { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import { type Values, made, overTown, spread } from '#ui/offers/samples';

const carousel = (panel: string, acts: readonly number[], values: Values): Component => {
  const view = made('SkinAndHeroSkin');
  acts.forEach((act, at) => {
    const tab = made('SkinAndHeroTabItemSkin', { iconImg: `actTab_${act}` }, at === 1 ? 'down' : '');
    (view.part('cellList') as Group).addChild(Object.assign(tab, { x: 195 + (at - 1) * 320 }));
  });
  (view.part('childGroup') as Group).addChild(spread(made(panel, values)));
  return view;
};

export const previews = {
  SkinPack: overTown(() =>
    carousel('SkinPackSkin', [4006, 4011, 4117], {
      bg: 'act_b_4011',
      titleTxt: 'Brisel of the Dragon Guard',
      timeTxt: '2d 20:14:08',
      desc: 'VIP EXP +128',
      tipsTxt: 'Limit: 0/1',
      buyBtn: '$ 19.99',
      prizeList: { prizes: { c: { 520: 50 }, d: 1280, p: { 2: 10, 22: 4 } } },
    }),
  ),
  HeroPack: overTown(() =>
    carousel('HeroPackSkin', [4011, 4003, 3700], {
      bg: 'act_b_4003',
      titleTxt: 'Hero Pack',
      timeTxt: '2d 20:14:08',
      desc: 'VIP EXP +648',
      tipsTxt: 'Limit: 0/1',
      buyBtn: '$ 99.99',
      prizeList: {
        prizes: { r: { 10509: 1 }, d: 6480, g: 5000000, p: { 2: 60, 22: 20, 9: 20, 31: 10 }, c: { 10502: 50 } },
      },
    }),
  ),
};
