import { DragonBonesTool } from '#core/DragonBonesTool';
import { ObjectPool } from '#core/ObjectPool';
import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMysticalSummonPrizesList, BaseRoleList } from '#data/tables';
import { Component } from '#engine/Component';
import { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import type { HeroComposeCell } from '#ui/cells/HeroComposeCell';
import type { HerosCellItem } from '#ui/cells/HerosCellItem';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { sample, screenOf } from '#ui/previewLayout';
import { XuyuanCellSkin, XuyuanDisplaceSkin, XuyuanSkin } from './XuyuanSkins';
import { XuyuanBackPvDetailsSkin } from './XuyuanWindowSkins';

type View = Component & Parts<typeof XuyuanSkin>;
const put = <T extends Node>(node: T, place: Partial<T>): T => Object.assign(node, place);

/** Around the tree, the front one first. */
const around = [
  [320, 587, 1],
  [509, 485, 0.75],
  [400, 421, 0.52],
  [240, 420, 0.52],
  [131, 484, 0.75],
] as const;
const floating = [
  [15, 93, 0.42],
  [81, 42, 0.42],
  [172, 60, 0.55],
  [265, 25, 0.42],
  [333, 80, 0.55],
  [432, 13, 0.65],
  [568, 55, 0.42],
] as const;

function frame(view: View, tab: number): void {
  view.tabGroup.children.forEach((one, at) => ((one as Component).skinState = at === tab ? 'down' : ''));
  view.prop1Txt.text = '36';
  view.prop2Txt.text = '240';
  view.prop0Txt.text = '15';
  view.logBtn.visible = tab === 0;
  view.zhaohuanC.visible = tab === 0;
  view.zhihuanC.visible = tab > 0;
}
const price = (button: Component, icon: string, count: string): void => {
  const { resIcon, costLb } = button as Component & { resIcon: Picture; costLb: Label };
  resIcon.source = icon;
  costLb.text = count;
};

const tree = screenOf(
  XuyuanSkin,
  (view) => {
    frame(view, 0);
    price(view.zhaohuanBtn, 'prop17', '1');
    price(view.zhaohuanBtn0, 'prop17', '10');
    const signs = around.map(([x, y, size], at) =>
      put(new Picture(), { source: `smsj_${at + 1}`, originX: 83, originY: 83, x, y, scaleX: size, scaleY: size }),
    );
    const figure = put(new DragonBonesTool('summonnpc_1', 'animation'), { x: 315, y: 850 });
    for (const one of [signs[2], signs[3], figure, signs[4], signs[1], signs[0]]) if (one) view.itemC.addChild(one);
    const rows = Object.values(BaseMysticalSummonPrizesList.getInfo(1) ?? {});
    floating.forEach(([x, y, size], at) => {
      const [prize] = PrizeParser.parse(rows[at % rows.length]?.prizes ?? '');
      if (!prize) return;
      const cell = view.mysteryG.addChild(ObjectPool.pop<PrizeCell>('PrizeCell'));
      cell.vo = prize;
      put(cell, { x, y, scaleX: size, scaleY: size });
    });
    const bar = put(new Component('XuyuanProgressSkin') as Component & { labelDisplay: Label; thumb: Picture }, {});
    bar.labelDisplay.text = '64/100';
    bar.thumb.width = 200;
    view.pBarC.addChild(bar);
  },
  { topBar: true },
);

function card(role: number, level: number, known = true): Component {
  const one = new Component('XuyuanDisplaceSkin') as Component & Parts<typeof XuyuanDisplaceSkin>;
  const hero = sample(ResType.Hero, role);
  one.nameTxt.text = known ? hero.name : '?????';
  one.elementImg.source = `element_${hero.element}`;
  one.starImg.source = `base-H${hero.star}`;
  one.levelTxt.text = `Lv:${level}`;
  one.roleImg.visible = !known;
  one.infoBtn.visible = known;
  if (!known) return one;
  const figure = ObjectPool.pop<Component & { init(role: number): void }>('RoleShow');
  figure.init(role);
  one.roleC.addChild(put(figure, { x: 221, y: 327, scaleX: 0.84, scaleY: 0.84 }));
  return one;
}

/** The player's heroes of some stars, and two of them on show. */
const heroes = (tab: number, stars: number, shown: number, fill: (view: View) => void) =>
  screenOf(
    XuyuanSkin,
    (view) => {
      frame(view, tab);
      view.zhenyingG.visible = tab === 1;
      view.zhenyingG0.visible = tab > 1;
      for (const one of [view.zhihuanBtn, view.exchangeBtn, view.heroBackBtn, view.saveZhihuanBtn]) one.visible = false;
      for (const one of [view.cancelZhihuanBtn, view.selectG, view.heroBackG, view.zhihuanDesTxt]) one.visible = false;
      view.allHeroBtn.visible = tab === 1;
      const rows = Object.values(BaseRoleList.getRoleList()).filter(
        (row) => row.role_quality === stars && row.role_element < 5,
      );
      const page = put(new Group(), { height: 720 });
      rows.slice(0, 20).forEach((row, at) => {
        const cell = ObjectPool.pop<HerosCellItem>('HerosCellItem');
        cell.data = sample(ResType.Hero, row.role_id, 1, { level: 140 - at * 7, selected: row.role_id === shown });
        page.addChild(put(cell, { x: 2 + (at % 5) * 118, y: 10 + Math.floor(at / 5) * 118 }));
      });
      view.zhihuanScr.viewport = page;
      fill(view);
    },
    { topBar: true },
  );
const place = (one: Component, x: number): Component => put(one, { originX: 150, originY: 335, x, y: 440 });

const details = screenOf(XuyuanBackPvDetailsSkin, (view) => {
  const back = [
    [ResType.Hero, 518, 9],
    [ResType.Hero, 502, 4],
    [ResType.Hero, 503, 2],
    [ResType.Prop, 2, 21_400],
    [ResType.Prop, 1, 640_000],
    [ResType.Gold, 0, 1_870_000],
  ] as const;
  for (const [type, id, count] of back) {
    const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
    cell.vo = sample(type, id, count);
    view.cellList.addChild(cell);
  }
});

export const previews = {
  HeroRewindDetails: details,
  WishTree: tree,
  HeroSwap: heroes(1, 5, 518, (view) => {
    view.roleC.addChild(place(card(518, 140), 155));
    view.roleC.addChild(place(card(502, 140, false), 485));
    view.zhihuanBtn.visible = true;
    price(view.zhihuanBtn, 'prop18', '100');
  }),
  HeroTenStarSwap: heroes(2, 10, 1020, (view) => {
    view.roleC.addChild(place(card(1020, 200), 155));
    view.roleC.addChild(place(card(1011, 200), 485));
    view.selectG.visible = view.exchangeBtn.visible = true;
    view.jiantou.visible = false;
    const slot = view.selectG.getChildAt(0) as HeroComposeCell;
    Object.assign(slot, { needNum: 5, currNum: 5, isShowPro: false });
    slot.vo = sample(ResType.Hero, 511);
    slot.herosCell.levelTxt.text = '';
    price(view.exchangeBtn, 'prop28', '5');
  }),
  HeroRewind: heroes(3, 10, 1018, (view) => {
    view.roleC.addChild(place(card(1018, 200), 155));
    view.heroBackG.visible = view.heroBackBtn.visible = true;
    price(view.heroBackBtn, 'prop28', '5');
    view.jiantou.visible = false;
    [518, 502, 503, 507].forEach((role, at) => {
      const cell = new Component('XuyuanCellSkin') as Component & Parts<typeof XuyuanCellSkin>;
      const head = ObjectPool.pop<HerosCellItem>('HerosCellItem');
      head.data = sample(ResType.Hero, role);
      cell.effG.addChild(head);
      cell.levelTxt.text = `x${[9, 4, 2, 1][at]}`;
      view.heroG.addChild(put(cell, { scaleX: 0.84, scaleY: 0.84 }));
    });
  }),
};
