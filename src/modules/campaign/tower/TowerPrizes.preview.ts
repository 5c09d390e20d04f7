import type { Component } from '#engine/Component';
import { kit } from '#engine/kit';
import type { Node } from '#engine/Node';
import { fillTables } from '#ui/previewData';
import { inTown, portrait, prizes, show, whole } from '#ui/previewParts';
import {
  TowerBuySkin,
  TowerPrizeItemSkin,
  TowerPrizeSkin,
  TowerPrizeTabItemSkin,
  TowerRankItemSkin,
  TowerRankPrizeItemSkin,
  TowerRankPrizeSkin,
  TowerRankSkin,
  TowerReplayItem,
  TowerReplaySkin,
} from './TowerPrizeSkins';

const people = ['Tilda Brightwater', 'Oskar', 'Captain Longname of the Seven Seas', 'Mina', 'Ivy'];
const floor = (id: number, number: number): string => kit.message(id).replace('{rep1}', String(number));
const framed = async (view: Component, fill: () => void): Promise<Node> => {
  await fillTables();
  fill();
  return inTown(Object.assign(view, whole));
};

function buy(): Promise<Node> {
  const view = show(TowerBuySkin);
  return framed(view, () => {
    view.numBox.initComponent(true, true);
    view.numBox.setValue(3);
    view.diamondTxt.text = '8700/150';
  });
}

function floorPrizes(): Promise<Node> {
  const view = show(TowerPrizeSkin);
  return framed(view, () => {
    view.titleTxt.text = kit.message(21100);
    ['1-100', '101-200', '201-300'].forEach((name, at) => {
      const tab = show(TowerPrizeTabItemSkin) as Component & { labelDisplay: { text: string }; dianImg: Node };
      tab.labelDisplay.text = name;
      tab.dianImg.visible = at === 0;
      if (at === 1) tab.skinState = 'down';
      view.tabC.addChild(tab);
    });
    [105, 110, 115, 120, 125].forEach((number, at) => {
      const one = show(TowerPrizeItemSkin);
      one.titleTxt.text = floor(190376, number);
      one.bar.slideDuration = 0;
      one.bar.maximum = number;
      one.bar.value = Math.min(number, 113);
      one.getBtn.label = kit.message([190016, 190016, 20183, 20183, 21521][at]!);
      one.getBtn.skinName = at === 2 || at === 3 ? 'ButtonBlueMSkin' : 'ButtonGreenMSkin';
      one.getBtn.label = kit.message([190016, 190016, 20183, 20183, 21521][at]!);
      one.getBtn.enabled = at < 4;
      prizes({ d: 50, p: { 5: 1, 4: 10 } }, 0.7).forEach((cell, index) =>
        one.prizeC.addChild(Object.assign(cell, { x: 12 + 80 * index, y: 12 })),
      );
      view.list.addChild(Object.assign(one, { y: 2 + at * 160 }));
    });
  });
}

function rankPrizes(): Promise<Node> {
  const view = show(TowerRankPrizeSkin);
  return framed(view, () => {
    view.titleTxt.text = kit.message(21100);
    [50, 100, 150, 200].forEach((number, at) => {
      const one = show(TowerRankPrizeItemSkin);
      const isFree = at > 2;
      one.titleTxt.text = floor(190534, number);
      one.nameTxt0.text = kit.message(190536);
      one.nameTxt0.visible = isFree;
      one.nameC.visible = one.avatarC.visible = one.lookImg.visible = one.desc.visible = !isFree;
      one.nameTxt.text = people[at] ?? '';
      one.desc.text = kit.message(190535);
      one.avatarC.addChild(portrait(100_001 + at, 0.68));
      for (const cell of prizes({ d: 100 + at * 50, p: { 5: 2 } }, 0.68)) one.prizeC.addChild(cell);
      view.list.addChild(Object.assign(one, { y: 2 + at * 156 }));
    });
  });
}

function cleared(): Promise<Node> {
  const view = show(TowerRankSkin);
  return framed(view, () => {
    view.nameTxt.text = kit.message(190537);
    people.forEach((name, at) => {
      const one = show(TowerRankItemSkin);
      one.rankImg.source = at < 3 ? `base-rank${at + 1}` : '';
      one.rankTxt.text = at < 3 ? '' : String(at + 1);
      one.nameTxt.text = name;
      one.timeTxt.text = `2026-12-1${at} 20:14:0${at}`;
      one.avatarC.addChild(portrait(100_001 + at, 0.68));
      view.list.addChild(Object.assign(one, { y: 2 + at * 106 }));
    });
  });
}

function replays(): Promise<Node> {
  const view = show(TowerReplaySkin);
  return framed(view, () =>
    people.slice(0, 3).forEach((name, at) => {
      const one = show(TowerReplayItem);
      one.headImg.source = ['pet101', 'pet201', 'pet301'][at]!;
      one.levelTxt.text = String(40 + at);
      one.nameTxt.text = name;
      view.rowC.addChild(one);
    }),
  );
}

export const previews = {
  TowerBuy: buy,
  TowerPrizes: floorPrizes,
  TowerRankPrizes: rankPrizes,
  TowerCleared: cleared,
  TowerReplays: replays,
};
