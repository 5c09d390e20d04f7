import { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import { cellsOf, made, overTown } from '#ui/offers/samples';

const digits = (view: Component, id: string, number: number, scale = 1): void => {
  const part = view.part(id) as Group;
  [...String(number)].forEach((digit, at) =>
    part.addChild(
      Object.assign(new Picture(), {
        source: `vip_atlas_json.vip_b${digit}`,
        x: at * 26 * scale + 14,
        scaleX: scale,
        scaleY: scale,
      }),
    ),
  );
};

function vip(values: object): Component {
  const view = made('VipMainSkin', {
    vipIcon: 'base_vipbg3',
    expBar: { slideDuration: 0, maximum: 1000, value: 640 },
    needdiamondTxt: '360',
    ...values,
  });
  digits(view, 'group2', 3, 0.8);
  digits(view, 'group1', 4);
  const off = { visible: false };
  view.addChild(
    made('TopHeadPanelSkin', {
      nameTxt: 'Reader',
      levelTxt: '42',
      jinbiTxt: '2400K',
      zuanshiTxt: '8700',
      headDianImg: off,
      goldDianImg: off,
    }),
  );
  return view;
}

const packs = [
  [3, 60, '$ 0.99', 94, 72, 0],
  [4, 300, '$ 4.99', 74, 84, 30],
  [5, 680, '$ 9.99', 79, 58, 68],
  [6, 980, '$ 14.99', 70, 68, 120],
  [8, 3280, '$ 49.99', 60, 54, 500],
] as const;
const cards = [
  ['dayueka', 'Big Monthly Card', '12,000', '$ 14.99', '23 days left', 'VIP EXP +150', true],
  ['xiaoyueka', 'Small Monthly Card', '3,000', '$ 4.99', '', 'VIP EXP +50', false],
] as const;

export const previews = {
  VipStore: overTown(() => {
    const view = vip({ tabBtn0: { skinState: 'down' } });
    const list = view.part('cellList1') as Group;
    for (const [icon, nameTxt, aTxt, cTxt, remainTxt, desc, add] of cards) {
      const item = made('MonthPayItemSkin', {
        icon: `vip_atlas_json.VIPshangdian_${icon}`,
        nameTxt,
        aTxt,
        cTxt,
        remainTxt,
        desc,
        add: { visible: add },
        mid: { x: add ? 35 : 67 },
        num: '30',
      });
      for (const cell of cellsOf({ prizes: { p: { 2: 1 } } })) (item.part('prizeG') as Group).addChild(cell);
      list.addChild(item);
    }
    for (const [order, amount, cTxt, x, y, extra] of packs)
      list.addChild(
        made('PayItemSkin', {
          icon: { source: `vip_atlas_json.VIPshangdian_yuanbao${order}`, x, y },
          aTxt: String(amount),
          labTxt: 'Diamonds',
          cTxt,
          desc: `VIP EXP +${amount / 10}`,
          giveGroup: { visible: Boolean(extra) },
          ts_extraTxt: 'Extra',
          nameTxt: `+${extra}`,
        }),
      );
    return view;
  }),
  VipPerks: overTown(() => {
    const view = vip({
      tabBtn1: { skinState: 'down' },
      storeG: { visible: false },
      privilegeG: { visible: true },
      pvipTxt: 'VIP 3 Perks',
      desc: 'VIP EXP +300',
      tipsTxt: '(0/1)',
      buynBtn: '$ 4.99',
      prizeTC: { prizes: { d: 500, p: { 2: 5, 22: 2, 9: 5 }, g: 300000 }, scale: 0.8 },
    });
    for (const [at, nameTxt] of [
      'Achievement of this level',
      'Summon with energy',
      'Ten wishes at once',
      'Extra hero slots: 40',
      'Gold from idling: +30%',
      'More dispatch missions: 3',
      'Double battle speed',
    ].entries())
      (view.part('cellList2') as Group).addChild(made('VipDescItemSkin', { nameTxt, newImg: { visible: at === 1 } }));
    return view;
  }),
};
