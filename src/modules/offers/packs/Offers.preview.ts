import { BaseSkillList } from '#data/tables';
import type { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { ObjectPool } from '#core/ObjectPool';
import { copySkill } from '#data/tables/skills';
import type { HeroSkillCell } from '#ui/cells/HeroSkillCell';
import { type Values, fill, made, overTown, spread } from '#ui/offers/samples';

function skills(view: Component, ...ids: number[]): Component {
  for (const id of ids) {
    const cell = ObjectPool.pop<HeroSkillCell>('HeroSkillCell');
    cell.initView(true);
    cell.qualitylv = 9;
    const row = BaseSkillList.getInfo(id) ?? Object.values(BaseSkillList.list).find((one) => one.skill_no_icon);
    cell.vo = copySkill(row as never, { skill_level: 1, skill_is_active: 2 });
    cell.scaleX = cell.scaleY = 0.85;
    (view.part('skillGroup') as Group).addChild(cell);
  }
  return view;
}

const shown = { visible: true };
const hidden = { visible: false };

const day = (at: number): Component => {
  const prizes = [
    { d: 200 },
    { g: 1 },
    { p: { 2: 3 } },
    { p: { 22: 2 } },
    { r: { 502: 1 } },
    { d: 300 },
    { p: { 2: 5 } },
  ][at]!;
  const view = made('FirstChargeItemSkin', {
    getLab: at < 2 ? 'Claimed' : `Day ${at + 1}`,
    prizeG: { prizes, taken: at < 2 ? 1 : 0 },
    getAwardBtn: at === 2 ? shown : hidden,
  });
  view.part('prizeG')!.visible = at !== 1;
  view.part('specialImg')!.visible = at === 1;
  return view;
};

/** The hero steps onto the stage that the skin leaves free. */
function withHero(view: Component, id: number, x: number, y: number, size: number): Component {
  const hero = ObjectPool.pop<Node & { init(id: number): void }>('RoleShow');
  hero.init(id);
  (view.part('roleGroup') as Group).addChild(Object.assign(hero, { x, y, scaleX: size, scaleY: size }));
  return view;
}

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
  SecondTopUp: overTown(() =>
    withHero(
      made('SecondChargeMainSkin', {
        timeTxt: '6d 08:20:14',
        desc: 'VIP EXP +300',
        getAwardBtn: '$ 14.99',
        prizeList: { prizes: { c: { 524: 50 }, d: 1200, g: 500000, p: { 2: 8, 22: 3 } }, scale: 0.88 },
      }),
      524,
      500,
      336,
      1.3,
    ),
  ),
  LevelOffer: overTown(() =>
    made('TriggerGiftSkin', {
      bg: 'act_b_3014',
      titleTxt: 'Level 78 Pack',
      desc2: "You've reached Lv. 78!",
      timeTxt: '1d 20:14:08',
      desc: 'VIP EXP +98',
      tipsTxt: 'Limit: 0/2',
      buyBtn: '$ 9.99',
      prizeList: { prizes: { d: 980, g: 1000000, p: { 2: 8, 22: 2 } } },
    }),
  ),
  LegendPack: overTown(() =>
    made('ChuanQiMainViewSkin', {
      bg: 'act_b_3062',
      titleTxt: 'Legend Pack 1',
      timeTxt: '3d 20:14:08',
      des0: 'VIP EXP +300',
      buyBtn: '$ 4.99',
      prizeList: { prizes: { c: { 512: 50 }, d: 600, p: { 2: 10, 22: 4, 9: 5 }, g: 800000 }, scale: 0.9 },
    }),
  ),
  TopUpGifts: overTown(() =>
    skills(
      made('FirstChargeMainSkin', {
        heroImg: 'firstcharge_atlas_json.countHero',
        titleTxt: 'Top-Up Gifts',
        skillLab0: 'Active Skill',
        skillLab1: 'Passive Skill',
        countPrizeBgImg: hidden,
        getAwardBtn: hidden,
        infoBtn: hidden,
        lookG: hidden,
        tehuiGp: hidden,
        helpBtn: shown,
        desc0: { ...shown, text: 'Topped up: 98/98' },
        desc1: { ...shown, text: 'A full bar opens a new gift every day' },
        timeTxt0: { text: '6d 12:40:08' },
        timeC0: shown,
        scoreBar: { ...shown, maximum: 98, slideDuration: 0, value: 98 },
        cellScroller: shown,
        cellList: { rows: Array.from({ length: 7 }, (_, at) => day(at)) },
        vipBtn: shown,
        getAwardBtn3: shown,
        tab0: { skinState: '' },
        tab1: { skinState: 'down' },
      }),
      50220,
      50240,
    ),
  ),
  FirstCharge: overTown(() =>
    skills(
      made('FirstChargeMainSkin', {
        timeTxt: '4d 08:20:14',
        skillLab0: 'Active Skill',
        skillLab1: 'Passive Skill',
        titleTxt: 'First Top-Up',
        prizeList: { prizes: { c: { 532: 50 }, d: 300, g: 200000, p: { 2: 5, 22: 2 } }, scale: 0.88 },
      }),
      53220,
      53230,
    ),
  ),
};
