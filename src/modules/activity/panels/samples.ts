import type { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import { type Values, made, spread } from '#ui/offers/samples';

/** For previews: the tabs of the events' windows, and a window with one of them chosen. */
export type Tab = readonly [act: string, name: string, time?: string, red?: boolean];
export const limited: readonly Tab[] = [
  ['3003', 'Level 24 Pack', '1d 08:20'],
  ['2001', 'Arena', '2d 08:20', true],
  ['2002', 'Summon Event', '2d 08:20'],
  ['2014', 'Gift Boxes', '2d 08:20', true],
  ['2222', "Summoner's Chests", '4d 08:20'],
  ['8001', 'Coming Soon'],
  ['2018', 'Boss Challenge', '6d 08:20'],
];

export const lasting: readonly Tab[] = [
  ['101', 'Check-In'],
  ['105', 'Month Cards'],
  ['4004', 'Growth Fund', '1d 20:14', true],
  ['1003', 'Weekly Packs', '3d 08:20', true],
  ['3501', 'Event Perks'],
  ['2999', 'Gift Code'],
];

/** A window with tabs, one of them chosen, and that one's panel. */
export function hub(skin: string, tabs: readonly Tab[], chosen: number, panel: string, values: Values): Component {
  const view = made(skin);
  tabs.forEach(([act, name, time, red], index) => {
    const tab = made('WonderfulTabItemSkin', { iconImg: `act_${act}`, nameTxt: name }, index === chosen ? 'down' : '');
    Object.assign(tab.part('dianImg')!, { visible: Boolean(red) });
    Object.assign(tab.part('timeTxt')!, { text: time ?? '', visible: Boolean(time) });
    (view.part('cellList1') as Group).addChild(tab);
  });
  (view.part('childGroup') as Group).addChild(spread(made(panel, values)));
  return view;
}
