import type { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import { type Values, fill, made, overTown, spread } from '#ui/offers/samples';

const carousel = (panel: string, acts: readonly number[], values: Values): Component => {
  const view = made('SkinAndHeroSkin');
  acts.forEach((act, at) => {
    const tab = made('SkinAndHeroTabItemSkin', { iconImg: `actTab_${act}` }, at === 1 ? 'down' : '');
    (view.part('cellList') as Group).addChild(Object.assign(tab, { x: 195 + (at - 1) * 320 }));
  });
  (view.part('childGroup') as Group).addChild(spread(made(panel, values)));
  return view;
};

const gifts = [
  ['Spring Clothes', '$ 19.99', '$ 99.00', { c: { 461: 50 }, d: 1280, p: { 2: 8 } }],
  ['Spring Training', '$ 9.99', '$ 49.00', { d: 680, p: { 2: 5, 22: 2 }, g: 500000 }],
] as const;

function packets(): Component {
  const view = made('CashRedpacketMainSkin', {
    titleTxt: 'Red Packets',
    cashNoTxt: 'Balance: 3.28',
    loginDayTxt: 'Days logged in: 3',
    countDownTxt: 'Ends in 4d 08:20:14',
    tixianBtn: 'Withdraw',
  });
  (view.part('rpGroup') as Group).children.forEach((one, at) =>
    fill(one as Component, {
      itemBg: `cashRed_atlas_json.smallRed${at < 2 ? 2 : 1}`,
      loginDayTxt: `Day ${at + 1}`,
      tixianImg: { visible: [0, 2, 6].includes(at) },
      guafenImg: { visible: at < 2 },
    }),
  );
  return view;
}

export const previews = {
  RedPackets: overTown(packets),
  GiftShop: overTown(() =>
    made('OpenServiceGiftPackSkin', {
      timeTxt: '3d 08:20:14',
      icon0: { skinState: 'down' },
      desc1: 'Fresh as spring',
      desc2: 'Light on the feet',
      desc3: 'A smile that sticks',
      desc4: 'All in one pack',
      giftList: {
        rows: gifts.map(([titleTxt, buyBtn, originalPrice, prizes]) =>
          made('OpenServiceGiftPackItemSkin', { titleTxt, buyBtn, originalPrice, prizeG: { prizes, scale: 0.76 } }),
        ),
      },
    }),
  ),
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
