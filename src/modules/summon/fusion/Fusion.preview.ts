import { LangUtil } from '#core/LangUtil';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseRoleComposeList, BaseRoleList } from '#data/tables';
import { ResType } from '#data/enums';
import type { Component } from '#engine/Component';
import { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import type { HeroComposeCell } from '#ui/cells/HeroComposeCell';
import type { HerosComposeCell } from '#ui/cells/HerosComposeCell';
import type { HerosCellItem } from '#ui/cells/HerosCellItem';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { sample, screenOf } from '#ui/previewLayout';
import { HeroComposeSelectSkin } from './PickerSkins';
import { HeroComposeAwardSkin, HeroComposeSkin } from './FusionSkins';

const stars = (home: Group, count: number): void => {
  const [source, shown] = count > 5 ? ['base-xingh', count - 5] : ['base-xing', count];
  for (let at = 0; at < shown; at += 1) home.addChild(Object.assign(new Picture(), { source }));
};

/** A target of an element with some of its places filled. */
const fusion = (element: number, role: number, partner: number, filled: readonly number[]) =>
  screenOf(
    HeroComposeSkin,
    (view) => {
      const info = BaseRoleList.getInfo(role);
      if (!info) return;
      const hero = sample(ResType.Hero, role);
      view.bgImg.source = `role_zhenyingbg${element}_jpg`;
      view.elementImg.source = `element_${element}`;
      view.nameTxt.text = hero.name;
      stars(view.starC1, info.role_quality - 1);
      stars(view.starC2, info.role_quality);
      const figure = ObjectPool.pop<Component & { init(role: number): void }>('RoleShow');
      figure.init(role);
      view.roleC.addChild(figure);
      (view.tabC.getChildAt(element - 1) as Component).skinState = 'down';

      const any = (star: number) =>
        sample(ResType.Hero, 0, 1, { quality: star, star, res_no: 'chip_1', element, type: ResType.Hero });
      const recipe = [sample(ResType.Hero, role - 100), sample(ResType.Hero, partner), any(5), any(5)];
      recipe.forEach((vo, at) => {
        const cell = view.slotC.getChildAt(at) as HeroComposeCell;
        const needs = at < 2 ? 1 : 2;
        Object.assign(cell, { needNum: needs, currNum: Math.min(needs, filled[at] ?? 0), isShowPro: false });
        cell.vo = vo;
        cell.herosCell.levelTxt.text = '';
        const short = cell.currNum < needs;
        cell.showAddicon(short);
        cell.setGrayFilter(short);
        cell.showDian(at === 2 && short);
      });
      view.composeBtn.enabled = filled.length === 4;

      Object.values(BaseRoleComposeList.getRoleList())
        .filter((row) => BaseRoleList.getInfo(row.role_id)?.role_element === element)
        .map((row) => sample(ResType.Hero, row.role_id))
        .sort((one, two) => two.star - one.star)
        .forEach((vo, at) => {
          const cell = view.heroList.addChild(ObjectPool.pop<HerosComposeCell>('HerosComposeCell'));
          vo.selected = vo.id === role;
          cell.vo = vo;
          cell.levelTxt.text = '';
          const need = vo.star === 6 ? 6 : 5;
          cell.updateNum(at % 3 ? (at * 2) % need : need, need);
          cell.dianImg.visible = at % 3 === 0;
        });
    },
    { topBar: true },
  );

const award = screenOf(HeroComposeAwardSkin, ({ prizeC }) => {
  for (const [type, id, count] of [
    [ResType.Prop, 2, 870],
    [ResType.Prop, 1, 46_000],
    [ResType.Gold, 0, 128_000],
  ] as const) {
    const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
    cell.vo = sample(type, id, count);
    prizeC.addChild(cell);
  }
});

const picker = screenOf(HeroComposeSelectSkin, (view) => {
  view.numTxt.text = LangUtil.substitute(BaseMessagesList.getMessage(190085), 1, 2);
  view.fragBtn.msg = 413001;
  const slot = view.slotCell;
  Object.assign(slot, { needNum: 2, currNum: 1, isShowPro: false });
  slot.vo = sample(ResType.Hero, 0, 1, { quality: 5, star: 5, res_no: 'chip_1', element: 3 });
  slot.herosCell.levelTxt.text = '';
  const page = Object.assign(new Group(), { height: 480 });
  [511, 515, 532, 509, 520, 511, 515].forEach((role, at) => {
    const cell = ObjectPool.pop<HerosCellItem>('HerosCellItem');
    cell.data = sample(ResType.Hero, role, 1, { level: 80 - at * 11, selected: at === 0, locked: at === 2 });
    page.addChild(Object.assign(cell, { x: 12 + (at % 4) * 124, y: 14 + Math.floor(at / 4) * 124 }));
  });
  view.scr.viewport = page;
});

export const previews = {
  FusionPicker: picker,
  FusionAward: award,
  Fusion: fusion(3, 620, 532, [1, 1, 2, 2]),
  FusionShort: fusion(2, 612, 553, [1, 0, 1]),
};
