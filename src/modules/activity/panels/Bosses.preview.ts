import { ObjectPool } from '#core/ObjectPool';
import type { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { ProgressBar } from '#engine/ProgressBar';
import { cellsOf, made, overTown } from '#ui/offers/samples';
import { hub, limited } from './samples';

function bar(view: Component, place: string, skinName: string, value: number): void {
  const at = view.part(place)!;
  const one = Object.assign(new ProgressBar(), { x: at.x, y: at.y, width: at.width, height: at.height });
  one.skinName = skinName;
  one.slideDuration = 0;
  one.value = value;
  (at.parent as unknown as Group).addChild(one);
}

function fight(): Component {
  const view = hub('TimeLimitActMainSkin', limited, 6, 'FridayActBossPanelSkin', {
    listGroup: { visible: false },
    fightGroup: { visible: true },
    titleTxt: 'King Blot  ·  Stage 4',
    ownerResNumtxt0: '86',
    ownerResNumtxt1: 'X1',
    prizeFinalTxt: 'Last prize',
  });
  const panel = (view.part('childGroup') as Group).children[0] as Component;
  for (const cell of cellsOf({ prizes: { c: { 20507: 50 } }, scale: 0.8 }))
    (panel.part('prizeFinalGp') as Group).addChild(cell);
  bar(panel, 'hpBarPos', 'ActBossHpProgressSkin', 62);
  bar(panel, 'proBarPos', 'ActBossProProgressSkin', 33);
  for (let at = 1; at <= 10; at += 1) {
    const cell = made('BossGiftCellSkin', {
      icon: ['chest_wood', 'chest_blue', 'chest_purple', 'chest_gold'][at % 4]!,
    });
    cell.part('iconLockBg')!.visible = at < 4;
    (panel.part('proList') as Group).addChild(Object.assign(cell, { x: 110 * at - 26, y: 0 }));
  }
  const boss = ObjectPool.pop<Node & { init(id: number): void }>('RoleShow');
  boss.init(20507);
  boss.scaleX = boss.scaleY = 1.7;
  (panel.part('bosspos') as Group).addChild(boss);
  return view;
}

export const previews = {
  BossFight: overTown(fight),
};
