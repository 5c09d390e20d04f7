import { ObjectPool } from '#core/ObjectPool';
import { PrizeParser } from '#data/PrizeParser';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseMallList, BaseRoleList } from '#data/tables';
import type { Button } from '#engine/Button';
import { Component } from '#engine/Component';
import { kit } from '#engine/kit';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { type Parts, image, skin } from '#engine/parts';
import type { Skin } from '#engine/skin';
import { theme } from '#engine/theme';
import '#ui/cells/index';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { dimmer } from '#ui/kit/pieces';
import { fillTables } from '#ui/previewData';
import { money } from '#ui/previewMoney';
import { BusinessmanSkin } from './MerchantSkins';
import { HeroHeatRankItemSkin, HeroHeatRankSkin } from './TeamSkins';
import { MokuShopItemSkin, MokuShopListSkin, MokuShopSkin } from './ShopSkins';

const EmptySkin = skin('CaveBehindSkin', { width: 640, height: 1136 }, [
  image('', { source: 'moku_guanka1_png', x: 0, y: -420, width: 640, height: 1870 }),
  dimmer(''),
]);
theme.add([EmptySkin]);

const show = <S extends Skin>(one: S): Component & Parts<S> => new Component(one.name) as Component & Parts<S>;
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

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

export const previews = {
  CaveRanks: popular,
  CaveShops: shops,
  CaveShop: shop,
  Merchant: merchant(true),
  Peddler: merchant(false),
};
