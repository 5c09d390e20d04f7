import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { PrizeParser } from '#data/PrizeParser';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { cavePlans } from '#data/cavePlans';
import { BaseDungeonBuffPoolList, BaseDungeonPointList, BaseMallList, BaseRoleList } from '#data/tables';
import type { Button } from '#engine/Button';
import { Component } from '#engine/Component';
import { kit } from '#engine/kit';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { type Parts, image, skin } from '#engine/parts';
import { Picture } from '#engine/Picture';
import type { Skin } from '#engine/skin';
import { theme } from '#engine/theme';
import '#ui/cells/index';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { dimmer } from '#ui/kit/pieces';
import { fillTables } from '#ui/previewData';
import { money } from '#ui/previewMoney';
import { MokuMainSkin, MokuMapItemSkin } from './CaveSkins';
import {
  MokuBuffBarSkin,
  MokuBuffCellSkin,
  MokuBuffInfoSkin,
  MokuGuankaItemSkin,
  MokuGuankaSkin,
  MokuHeadItemSkin,
} from './CaveMapSkins';
import { MokuEnemySkin, MokuShuoMingSkin } from './GuideSkins';
import { BusinessmanSkin } from './MerchantSkins';
import { HeroHeatRankItemSkin, HeroHeatRankSkin, MokuLineupSkin } from './TeamSkins';
import { MokuShopItemSkin, MokuShopListSkin, MokuShopSkin } from './ShopSkins';

const EmptySkin = skin('CaveBehindSkin', { width: 640, height: 1136 }, [
  image('', { source: 'moku_guanka1_png', x: 0, y: -420, width: 640, height: 1870 }),
  dimmer(''),
]);
theme.add([EmptySkin]);

export const show = <S extends Skin>(one: S): Component & Parts<S> => new Component(one.name) as Component & Parts<S>;
export const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

export function head(id: number, level: number, health: number, chosen = false): Node {
  const one = show(MokuHeadItemSkin);
  const role = BaseRoleList.GetInfo(id)!;
  one.bgImg.source = `cell_${Math.min(7, role.role_quality)}`;
  one.headImg.source = role.role_no;
  one.qualityImg.source = `base-H${role.role_quality}`;
  one.elementImg.source = `base-zy${role.role_element}`;
  one.levelTxt.text = String(level);
  one.hpBar.slideDuration = 0;
  one.hpBar.value = health;
  one.blackImg.visible = one.failImg.visible = !health;
  one.selectG.visible = chosen;
  return one;
}

const team = [
  [507, 172, 86],
  [520, 180, 54],
  [532, 168, 100],
  [10501, 164, 0],
  [557, 170, 31],
] as const;

const map = (plan: number, passed: number[], scroll: number, left: number) => async (): Promise<Node> => {
  await fillTables();
  const view = Object.assign(show(MokuGuankaSkin), whole);
  view.bgImg.source = `moku_guanka${plan}_png`;
  const { points, ways } = cavePlans[plan - 1]!;
  const open = passed.flatMap((point) => ways[point - 1]!).filter((point) => !passed.includes(point));
  const rows = BaseDungeonPointList.getInfosByPlan_id(plan)!;
  for (const row of rows) {
    const id = row.point_id;
    const point = show(MokuGuankaItemSkin);
    const kind = row.event_type_3;
    const isSeen = passed.includes(id) || open.includes(id) || [3, 7, 8].includes(kind);
    Object.assign(point, { x: points[id - 1]![0], y: points[id - 1]![1] });
    point.iconImg.source = `moku_atlas_json.moku_icon_${kind}`;
    point.iconImg.visible = isSeen;
    point.lockImg.visible = !isSeen;
    point.openImg.visible = open.includes(id);
    point.passImg.visible = passed.includes(id);
    view.pointG.addChild(point);
  }
  team.forEach(([id, level, health], at) => view.headG.addChild(head(id, level, health, at === 2)));
  [3, 1, 2, 12].forEach((stack, at) => {
    const slot = Object.assign(show(MokuBuffBarSkin), { scaleX: 0.8, scaleY: 0.8, x: 10 + at * 63.6, y: 6 });
    slot.iconImg.source = BaseDungeonBuffPoolList.getInfo(at + 1)!.buff_no;
    slot.numTxt.text = String(stack);
    view.buffG.addChild(slot);
  });
  view.stepTxt.text = String(left);
  view.addHpBtn.label = '4';
  view.skipTxt.text = kit.message(23005);
  view.rankBtn.label = kit.message(25098);
  view.closeBtn.label = kit.message(21378);
  if (left === 20) Object.assign(view.tipG, { x: 63 });
  view.tipTxt.text = kit.message(230291).replace('{rep1}', '20').replace('<br>', '\n');
  setTimeout(() => (view.mapG.scrollY = scroll), 100);
  return view;
};

/** How the chests of the cleared caves stand: open ones are taken. */
const entry = (cleared: number, taken: number) => async (): Promise<Node> => {
  await fillTables();
  const view = Object.assign(show(MokuMainSkin), whole);
  const count = 8;
  for (let row = 0; row < count; row += 1) {
    const id = count - row;
    if (row < count - 1) {
      const steps = new Picture();
      steps.source = `moku_atlas_json.moku_line${id % 2 ? 1 : 2}`;
      view.listG.addChild(Object.assign(steps, { x: 191, y: 176 + 180 * row }));
    }
  }
  for (let row = 0; row < count; row += 1) {
    const id = count - row;
    const item = Object.assign(show(MokuMapItemSkin), { x: id % 2 ? 312 : -20, y: 20 + 180 * row });
    item.caveImg.source = `moku_atlas_json.moku_cave${((id - 1) % 4) + 1}`;
    item.nameTxt.text = kit.message(21549).replace('{rep1}', String(id));
    item.curImg.visible = item.lightImg.visible = id === cleared + 1;
    if (id === cleared + 1) {
      const ring = new UIEffect('ui_1033', -1);
      ring.setScale(0.7);
      item.effectG.addChild(Object.assign(ring, { x: 170, y: 152 }));
    }
    item.lockImg.visible = item.fogImg.visible = id > cleared + 1;
    item.openBoxImg.visible = id <= taken;
    item.boxImg.visible = id <= cleared && id > taken;
    view.listG.addChild(item);
  }
  view.listG.height = 20 + 180 * count + 159;
  view.endTxt.text = `${kit.message(20198)}: 9d 08:20:14`;
  view.rankBtn.label = kit.message(20081);
  view.shopBtn.label = kit.message(21481);
  view.closeBtn.label = kit.message(21378);
  view.getAllBtn.label = kit.message(20118);
  view.getAllBtn.visible = cleared - taken > 2;
  setTimeout(() => (view.listG.scrollY = 170 + 180 * (count - cleared) - 520), 100);
  return view;
};

const merchant = (isGrand: boolean) => async (): Promise<Node> => {
  await fillTables();
  const page = Object.assign(show(EmptySkin), whole);
  const view = page.addChild(Object.assign(show(BusinessmanSkin), whole));
  view.npcImg.source = `moku_atlas_json.moku_npc${isGrand ? '' : 2}`;
  view.nameTxt.text = kit.message(isGrand ? 21542 : 190021);
  const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
  cell.initView();
  cell.vo = PrizeParser.parse(isGrand ? '{"p":{"5":3}}' : '{"p":{"4":5}}')[0]!;
  view.cellC.addChild(cell);
  view.priceTxt.text = isGrand ? '480' : '120';
  view.oldC.visible = view.saleC.visible = isGrand;
  view.oldTxt.text = '800';
  view.saleTxt.text = '60%';
  view.timesTxt.text = `${kit.message(190229)}2/3`;
  view.refreshBtn.label = kit.message(20099);
  (view.refreshBtn as unknown as { costTxt: Label }).costTxt.text = isGrand ? '50' : '20';
  view.buyBtn.label = kit.message(20037);
  view.leaveBtn.label = kit.message(20155);
  page.addChild(money());
  return page;
};

/** Something over a dimmed map. */
async function overMap<V extends Component>(view: () => V, place: object, fill: (view: V) => void): Promise<Node> {
  await fillTables();
  const page = Object.assign(show(EmptySkin), whole);
  const one = view();
  page.addChild(Object.assign(one, place));
  fill(one);
  return page;
}

const rules = (): Promise<Node> =>
  overMap(
    () => show(MokuShuoMingSkin),
    whole,
    (view) => {
      view.titleTxt.text = kit.message(190493);
      [1, 2, 3, 4, 5, 6, 7, 8, 9].forEach((n) => (view[`lab${n as 1}`].text = kit.message(190493 + n)));
    },
  );

const foes = (): Promise<Node> =>
  overMap(
    () => show(MokuEnemySkin),
    whole,
    (view) => {
      view.titleTxt.text = kit.message(20031);
      view.fightBtn.label = kit.message(20041);
      [367, 365, 511, 368, 366].forEach((id, at) => view.headG.addChild(head(id, 140 + at, at === 1 ? 40 : 100)));
    },
  );

const shops = (): Promise<Node> =>
  overMap(
    () => show(MokuShopSkin),
    whole,
    (view) => {
      view.titleTxt.text = kit.message(190169);
      view.normalBtn.label = kit.message(21537);
      view.seniorBtn.label = kit.message(21538);
    },
  );

const shop = (): Promise<Node> =>
  overMap(
    () => show(MokuShopListSkin),
    whole,
    (view) => {
      view.titleTxt.text = kit.message(21538);
      const rows = Object.values(BaseMallList.list).filter((row) => row.mall_type === 9);
      rows.slice(0, 8).forEach((row, at) => {
        const item = show(MokuShopItemSkin);
        const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
        cell.initView();
        cell.vo = PrizeParser.parse(row.prizes)[0]!;
        item.cellC.addChild(Object.assign(cell, { scaleX: 0.7, scaleY: 0.7 }));
        const left = 3 - (at % 4);
        item.timesTxt.text = kit.message(21536).replace('{rep1}', String(left)).replace('{rep2}', '3');
        if (!left) item.timesTxt.color = 0xff0000;
        item.saleC.visible = at % 3 === 0;
        item.saleTxt.text = '800';
        const price = (button: Button, label: number, value: string, coin: string): void => {
          button.label = kit.message(label);
          button.icon = coin;
          (button as unknown as { priceTxt: Label }).priceTxt.text = value;
        };
        price(item.buyBtn, 20037, String(PrizeParser.parse(row.prices)[0]!.num), 'diamond');
        price(item.refreshBtn, 20099, '20', 'diamond');
        item.refreshBtn.enabled = left > 0;
        view.listG.addChild(item);
      });
    },
  );

const heroCell = (id: number, scale: number): Node => {
  const vo = new PrizeVo();
  vo.setData(ResType.Hero, id, 1);
  const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
  cell.initView();
  cell.vo = Object.assign(vo, { level: 100 + (id % 40) });
  return Object.assign(cell, { scaleX: scale, scaleY: scale });
};
const known = [
  507, 520, 532, 557, 10501, 518, 526, 553, 512, 504, 594, 555, 10507, 10502, 434, 461, 433, 487, 10413, 421,
];

const lineup = (): Promise<Node> =>
  overMap(
    () => show(MokuLineupSkin),
    whole,
    (view) => {
      view.titleTxt.text = kit.message(20208);
      view.saveBtn.label = kit.message(21298);
      view.closeBtn.visible = false;
      view.combatTxt.text = '84210';
      known
        .slice(0, 3)
        .forEach((id, at) => view.heroC.addChild(Object.assign(heroCell(id, 1), { x: 112 * at, y: 6.5 })));
      known.forEach((id, at) =>
        view.heroList.addChild(
          Object.assign(heroCell(id, 1), { x: (at % 5) * 111, y: Math.floor(at / 5) * 109, inLayout: false }),
        ),
      );
    },
  );

const popular = (): Promise<Node> =>
  overMap(
    () => show(HeroHeatRankSkin),
    whole,
    (view) => {
      view.titleTxt.text = kit.message(25099);
      view.levelTxt.text = kit.message(21549).replace('{rep1}', '3');
      known.slice(0, 8).forEach((id, at) => {
        const one = show(HeroHeatRankItemSkin);
        const role = BaseRoleList.GetInfo(id)!;
        one.bgImg.source = ['row_first', 'row_second', 'row_third'][at] ?? 'row_paper';
        one.rankImg.source = at < 3 ? `base-rank${at + 1}` : '';
        one.rankTxt.text = at < 3 ? '' : String(at + 1);
        one.cellC.addChild(heroCell(id, 0.68));
        one.elementImg.source = `base-zy${role.role_element}`;
        one.nameTxt.text = kit.message(Number(role.role_name));
        one.hotTxt.text = String(980 - at * 87);
        view.listG.addChild(one);
      });
    },
  );

/** Before the season begins: the cover takes all touches but those of the bar below. */
async function closed(): Promise<Node> {
  const view = (await entry(0, 0)()) as Component & Parts<typeof MokuMainSkin>;
  view.coverRect.visible = view.startG.visible = true;
  view.endG.visible = view.shopBtn.visible = view.listG.visible = false;
  view.startTip.text = kit.message(21263).replace('{rep1}', '');
  view.startTxt.text = '1d 03:12:45';
  return view;
}

const boost = (): Promise<Node> =>
  overMap(
    () => show(MokuBuffInfoSkin),
    { x: 80, y: 400 },
    (view) => {
      const row = BaseDungeonBuffPoolList.getInfo(5)!;
      const cell = show(MokuBuffCellSkin);
      cell.iconImg.source = row.buff_no;
      view.nameTxt.text = kit.message(Number(row.buff_name));
      view.descTxt.text = BaseDungeonBuffPoolList.ParseEffect2(5, 3);
      view.addChild(Object.assign(cell, { x: view.cellPos.x, y: view.cellPos.y }));
    },
  );

export const previews = {
  CaveClosed: closed,
  CaveBoost: boost,
  CaveTeam: lineup,
  CaveRanks: popular,
  CaveRules: rules,
  CaveFoes: foes,
  CaveShops: shops,
  CaveShop: shop,
  Merchant: merchant(true),
  Peddler: merchant(false),
  Cave: entry(5, 2),
  CaveMap: map(1, [1, 3, 6, 9, 13], 560, 17),
  CaveMapTop: map(2, [1, 2, 5, 8, 11, 14, 17, 20, 23, 26, 29], 0, 0),
  CaveMapIce: map(3, [1, 3], 644, 20),
  CaveMapInk: map(4, [1, 4, 7, 10, 13, 16], 300, 14),
};
