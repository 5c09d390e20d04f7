import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import { BaseRoleList } from '#data/tables';
import { Component } from '#engine/Component';
import { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import { parseMarkup } from '#engine/markup';
import type { Parts } from '#engine/parts';
import { LangUtil } from '#core/LangUtil';
import type { Picture } from '#engine/Picture';
import { sample, screenOf } from '#ui/previewLayout';
import {
  HeroCollectAwardSkin,
  HeroCollectEffectSkin,
  HeroCollectHeroCellSkin,
  HeroCollectSkillSkin,
} from './BonusSkins';
import {
  HeroCollectCellItemSkin,
  HeroCollectPadSkin,
  HeroCollectProfessionSkin,
  HeroCollectSkin,
} from './CollectionSkins';

const names = [21720, 21721, 21723, 21724, 21722];
const message = (id: number | undefined): string => BaseMessagesList.getMessage(id ?? 0);

const fillHall = (view: Component & Parts<typeof HeroCollectSkin>): void => {
  [view.nameTxt1, view.nameTxt2, view.nameTxt3, view.nameTxt4, view.nameTxt5].forEach((one, at) => {
    one.text = message(names[at]);
  });
  view.dianImg2.visible = view.dianImg3.visible = view.dianImg5.visible = false;
  view.numTxt1.text = '1240';
  view.numTxt2.text = '86';
  view.addEventListener('addedToStage', () => (view.mapScr.scrollX = 85));
};

/** A card that is lit (2), may be lit (1) or not yet (0). */
function card(role: number, state: number): Component {
  const one = new Component('HeroCollectCellItemSkin') as Component & Parts<typeof HeroCollectCellItemSkin>;
  const info = sample(ResType.Hero, role);
  one.nameTxt.text = info.name;
  one.elementImg.source = `element_${info.element}`;
  one.professionImg.source = `hcollect_atlas_json.hcollect_zy${info.profession}`;
  one.iconLockBg.visible = state < 2;
  one.maskImg.visible = one.lockImg.visible = state === 0;
  one.dianImg.visible = state === 1;
  const figure = ObjectPool.pop<Component & { init(role: number, ...more: unknown[]): void }>('RoleShow');
  figure.init(role, 0, 'idle', false, state < 2);
  one.roleC.addChild(Object.assign(figure, { x: 90, y: 196, scaleX: 0.62, scaleY: 0.62 }));
  return one;
}

const profession = (kind: number) =>
  screenOf(
    HeroCollectProfessionSkin,
    (view) => {
      view.titleTxt.text = message(names[kind - 1]);
      const heroes = Object.values(BaseRoleList.getRoleList()).filter(
        (row) => row.role_profession === kind && row.role_quality === 5 && row.b_role_id === row.role_id,
      );
      view.numTxt.text = LangUtil.substitute(message(21729), 3, heroes.length);
      (view.tabC.getChildAt(1) as Component).skinState = 'down';
      heroes.forEach((row, at) => view.heroList.addChild(card(row.role_id, at < 3 ? 2 : at === 3 ? 1 : 0)));
    },
    { topBar: true },
  );

const wisdom = screenOf(HeroCollectSkillSkin, (view) => {
  [view.zhanshiLvTxt, view.youxiaLvTxt, view.cikeLvTxt, view.fashiLvTxt, view.mushiLvTxt].forEach((one, at) => {
    one.text = `${[9, 12, 4, 11, 0][at]}/25`;
  });
  view.allLvTxt.text = '14/60';
  (view.tabC.getChildAt(1) as Component).skinState = 'down';
  view.nameTxt.text = message(390033);
  const rows = [
    [view.effNameTxt1, view.effTxt1, 'Attack', '9.6%', '+0.8%'],
    [view.effNameTxt2, view.effTxt2, 'Crit', '2.4%', '+0.2%'],
  ] as const;
  for (const [name, value, what, now, more] of rows) {
    name.text = what;
    name.color = '#fdf4d2';
    value.runs = parseMarkup(`${now}  <font color='#9cf07a'>(${more})</font>`);
  }
  for (const level of [1, 2]) {
    const cell = ObjectPool.pop<Component & { icon: Picture; levelTxt: Label; iconLockBg: Picture }>('HeroSkillCell');
    cell.icon.source = `skill_${level === 1 ? 51820 : 51830}`;
    cell.levelTxt.text = `${level}`;
    cell.iconLockBg.visible = level === 2;
    view.skillC.addChild(cell);
  }
  view.numTxt1.text = '1240';
  view.numTxt2.text = '86';
  view.costImg.source = 'hcollect_atlas_json.hcollect_jiejing';
  view.costTxt.text = '65';
});

const lit = screenOf(HeroCollectEffectSkin, ({ group }) => {
  const figure = ObjectPool.pop<Component & { init(role: number): void }>('RoleShow');
  figure.init(520);
  group.addChild(Object.assign(figure, { x: 320, y: 720, scaleX: 1.5, scaleY: 1.5 }));
});

/** Points for some heroes' new stars. */
const points = screenOf(HeroCollectAwardSkin, (view) => {
  view.titleTxt.text = message(23462);
  view.totalTxt.text = '180';
  const page = Object.assign(new Group(), { height: 340 });
  [718, 620, 611, 507, 524, 502].forEach((role, at) => {
    const cell = new Component('HeroCollectHeroCellSkin') as Component & Parts<typeof HeroCollectHeroCellSkin>;
    const hero = sample(ResType.Hero, role);
    cell.gridImg.source = `base-cellNormal${Math.min(hero.element ?? 1, 6)}`;
    cell.icon.source = hero.res_no ?? '';
    cell.star.source = `base-H${hero.star}`;
    cell.element.source = `base-zy${hero.element}`;
    cell.numTxt.text = `+${hero.star * 10 - 30}`;
    page.addChild(Object.assign(cell, { x: 2 + (at % 4) * 126, y: 12 + Math.floor(at / 4) * 154 }));
  });
  view.itemScr.viewport = page;
});

export const previews = {
  CollectionPoints: points,
  CollectionLit: lit,
  Collection: screenOf(HeroCollectSkin, fillHall, { topBar: true }),
  CollectionPad: screenOf(HeroCollectPadSkin, fillHall),
  CollectionBonus: wisdom,

  CollectionCards: profession(1),
  CollectionMages: profession(4),
};
