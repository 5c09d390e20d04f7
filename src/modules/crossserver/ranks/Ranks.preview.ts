import { kit } from '#engine/kit';
import type { Node } from '#engine/Node';
import { fillTables } from '#ui/previewData';
import { inTown, portrait, show, whole } from '#ui/previewParts';
import { ActBossRankMainSkin, CommonRankItem, CommonRankSkin } from './RankSkins';

const people = [
  ['Tilda Brightwater', 72, '412', 2],
  ['Oskar', 70, '398', 1],
  ['Captain Longname of the Seven Seas', 69, '391', 0],
  ['Mina', 66, '365', 2],
  ['Bartholomew', 64, '340', 1],
  ['Ivy', 63, '322', 2],
] as const;

function row(
  place: number,
  [name, level, score, gender]: readonly [string, number, string, number],
  isMe = false,
): Node {
  const one = show(CommonRankItem);
  one.rank1Img.visible = place === 1;
  one.rank2Img.visible = place === 2;
  one.rank3Img.visible = place === 3;
  one.rankLb.text = place > 3 ? String(place) : '';
  one.bgImg1.visible = !isMe;
  one.bgImg2.visible = isMe;
  one.levelLb.text = String(level);
  one.genderImg.source = gender ? `base_${gender === 1 ? 'male' : 'female'}` : '';
  one.nameLb.text = name;
  one.nameLb.x = gender ? 253 : 231;
  one.scorenameLb.text = kit.message(21212);
  one.scoreLb.text = score;
  one.txG.addChild(portrait(100_000 + (place % 6) + 1, 0.79));
  return one;
}

async function ranks(title: number, rows: typeof people | readonly [], mine: number, prize = false): Promise<Node> {
  await fillTables();
  const view = Object.assign(show(CommonRankSkin), whole);
  view.win.setTitle = kit.message(title);
  rows.forEach((one, at) => view.cellList1.addChild(Object.assign(row(at + 1, one), { y: 4 + at * 120 })));
  if (mine) view.myC.addChild(row(mine, ['Mira', 64, '24', 2], true));
  view.skinState = mine ? 'default' : 'all';
  view.nothing0.visible = !rows.length;
  (view.nothing0 as unknown as { labelDisplay: { text: string } }).labelDisplay.text = kit.message(190087);
  view.timeC.visible = false;
  view.towerPrizeBtn.visible = prize;
  view.towerPrizeBtn.icon = '';
  return inTown(view);
}

async function tabs(): Promise<Node> {
  await fillTables();
  const view = Object.assign(show(ActBossRankMainSkin), whole);
  view.win.setTitle = kit.message(190032);
  view.typeGroup.children.forEach((tab, at) =>
    Object.assign(tab, { label: kit.message(at ? 21198 : 190037), skinState: at ? '' : 'down' }),
  );
  people.forEach((one, at) => view.cellList1.addChild(Object.assign(row(at + 1, one), { y: 4 + at * 120 })));
  view.myC.addChild(row(18, ['Mira', 64, '24', 2], true));
  return inTown(view);
}

export const previews = {
  Ranks: () => ranks(190115, people, 31, true),
  RanksAll: () => ranks(21222, people, 0),
  RanksEmpty: () => ranks(20081, [], 0),
  RankTabs: tabs,
};
