import type { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import { cellsOf, fill, made, overTown } from '#ui/offers/samples';
import { hub, limited } from './samples';

const stamps = [20, 40, 60, 80, 160];
const chests = [{ p: { 2: 1 } }, { g: 300000 }, { c: { 461: 10 } }, { p: { 22: 2 } }, { c: { 502: 50 } }];
const boxes = [
  ['Bought: 1/1', { g: 200000, p: { 1: 5 } }, '100K', 'sold'],
  ['Bought: 0/3', { p: { 2: 1, 31: 5, 9: 2 } }, '200', 'cost'],
  ['Bought: 1/2', { p: { 22: 3, 2: 3 }, d: 500, c: { 461: 30 }, g: 500000 }, '$ 4.99', 'pay'],
  ['Bought: 0/2', { p: { 22: 5, 2: 8 }, d: 1000, c: { 502: 50 } }, '$ 9.99', 'pay'],
] as const;

export const previews = {
  StampChests: overTown(() => {
    const view = hub('TimeLimitActMainSkin', limited, 4, 'ChangePropPanel2222Skin', {
      bg: 'act_b_2222',
      titleTxt: "Summoner's Chests",
      descTxt0: 'Every chest also gives Grand Scrolls',
      icon: 'prop5',
      descTxt: '',
      resNumtxt: '74',
      timeTxt: '4d 08:20:14',
    });
    const panel = (view.part('childGroup') as Group).children[0] as Component;
    chests.forEach((prizes, at) => {
      const box = panel.part(`box${at + 1}`) as Component;
      const state = at === 0 ? '2_2222a' : at === 3 ? '3_2222a' : at === 4 ? '2_2222ab2' : '1_2222a';
      fill(box, { boxImg: `act_baoxiang${state}`, priceTxt: String(stamps[at]), tipsTxt: `Limit: ${at ? 0 : 3}/3` });
      for (const cell of cellsOf({ prizes, scale: 0.7 })) (box.part('prizeG') as Group).addChild(cell);
    });
    return view;
  }),
  TreasureBoxes: overTown(() =>
    hub('TimeLimitActMainSkin', limited, 3, 'AirDropBoxPanelSkin', {
      bg: 'sky_view',
      titleTxt: 'Treasure Boxes',
      timeTxt: '2d 08:20:14',
      cellList1: {
        rows: boxes.map(([tipsTxt, prizes, price, kind], at) =>
          made('ActBaseItem11Skin', {
            bg: `act_gift_${at + 1}`,
            giftBtn: { icon: `act_gift_${at + 1}a` },
            tipsTxt,
            vipTxt: kind === 'pay' ? 'VIP EXP +60' : '',
            prizeG: { prizes, scale: 0.63, taken: kind === 'sold' ? 9 : 0 },
            buyBtn: { visible: kind === 'pay', label: price },
            costBtn: { visible: kind === 'cost', label: price },
            soldBtn: { visible: kind === 'sold' },
          }),
        ),
      },
    }),
  ),
};
