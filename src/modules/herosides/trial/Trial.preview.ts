import { BitmapNumber } from '#core/BitmapNumber';
import { Armature } from '#engine/Armature';
import { kit } from '#engine/kit';
import type { Node } from '#engine/Node';
import { resources } from '#engine/resources';
import { fillTables } from '#ui/previewData';
import { prizes, show, topHead, whole } from '#ui/previewParts';
import { BoxItemSkin, HTRewardPreViewSkin, HeroTrialSkin, TrialItemSkin } from './TrialSkins';

const gates = [
  [330, 513],
  [508, 518],
  [639, 573],
  [838, 719],
  [695, 756],
  [536, 719],
  [353, 839],
  [478, 924],
  [623, 962],
  [889, 942],
  [969, 821],
  [1125, 762],
  [1127, 573],
  [1163, 453],
  [1065, 411],
] as const;
const boxes = [
  [835, 607],
  [389, 738],
  [779, 991],
  [1171, 655],
  [945, 337],
] as const;
const large = { scaleX: 1.2, scaleY: 1.2 } as const;

async function alive(name: string): Promise<Node | null> {
  const keys = [`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`];
  const [skeleton, atlas, sheet] = await Promise.all(
    keys.map((key) => new Promise((done) => resources.fetch(key, done))),
  );
  const figure = Armature.build(skeleton as never, atlas as never, sheet as never);
  figure?.play('animation');
  return figure;
}

async function trial(now: number, isOpen = true): Promise<Node> {
  await fillTables();
  const view = Object.assign(show(HeroTrialSkin), whole);
  for (const [name, place] of [
    ['airship', view.shipC],
    ['tree', view.treeC],
  ] as const) {
    const figure = await alive(name);
    if (figure) place.addChild(figure);
  }
  const numbers = new BitmapNumber();
  gates.forEach(([x, y], at) => {
    const one = show(TrialItemSkin);
    one.passedImg.visible = at + 1 < now;
    one.nowImg.visible = one.glowImg.visible = at + 1 === now;
    if (at + 1 > now) one.baseImg.source = 'herotrial_atlas_json.yongzhefuben_dizuo_gray';
    if (at + 1 <= now) {
      const number = numbers.createNumPic(at + 1, 'herotrial_num', -4);
      one.numC.addChild(Object.assign(number, { scaleX: 0.6, scaleY: 0.6, y: 17 }));
      // Its width is known once the digits are there.
      setTimeout(() => (number.x = 27 - number.width * 0.3 + (at < 9 ? 2.5 : 5)), 1500);
    }
    if (at + 1 === now) one.floatC.y = -8;
    view.itemC.addChild(Object.assign(one, { x, y, ...large }));
  });
  boxes.forEach(([x, y], at) => {
    const one = show(BoxItemSkin);
    one.openImg.visible = at * 3 + 3 < now;
    one.closeImg.visible = !one.openImg.visible;
    view.boxC.addChild(Object.assign(one, { x, y, ...large }));
  });
  view.closedC.visible = !isOpen;
  view.openDescTxt.text = kit.message(21263).replace('{rep1}', '');
  view.openTimeTxt.text = '06:20:11';
  view.ts_endTxt.text = kit.message(20198);
  view.endTxt.text = '2d 05:12';
  view.closeBtn.label = kit.message(21378);
  view.shopBtn.label = kit.message(21481);
  view.shopBtn.icon = 'common2_shop2';
  view.addChild(topHead());
  const scrolled = Math.min(1120, Math.max(0, gates[now - 1]![0] - 320));
  setTimeout(() => {
    view.mapC.scrollX = scrolled;
    view.houImg.x = -0.13 * scrolled;
  }, 100);
  return view;
}

export const previews = {
  Trial: () => trial(5),
  TrialStart: () => trial(1, false),
  TrialLast: () => trial(14),
  TrialChest: async () => {
    const [view, over] = [await trial(5), show(HTRewardPreViewSkin)];
    over.titleTxt.text = kit.message(21129);
    for (const cell of prizes({ d: 50, p: { 5: 1, 21: 80 } })) over.prizeC.addChild(cell);
    (view as unknown as { addChild(child: Node): void }).addChild(Object.assign(over, whole));
    return view;
  },
};
