import { kit } from '#engine/kit';
import type { Node } from '#engine/Node';
import { fillTables } from '#ui/previewData';
import { head, inTown, prizes, show, topHead, whole } from '#ui/previewParts';
import { ExpeditionRoadHeroItem, ExpeditionRoadRankItemSkin, ExpeditionRoadRankSkin } from './RoadRankSkins';
import { ExpeditionRoadItemSkin, ExpeditionRoadMainSkin, ExpeditionRoadOpenSkin } from './RoadSkins';

type State = 'claimed' | 'ready' | 'next' | 'open' | 'closed';

function stage(number: number, state: State): Node {
  const one = show(ExpeditionRoadItemSkin);
  one.mapImg.source = `road_bg_${number}_jpg`;
  one.nameTxt.text = one.closedNameTxt.text = kit.message(368501 + number);
  one.talkTxt.text = kit.message(368508 + number);
  one.scoreNameTxt.text = kit.message(368516 + number);
  one.closedTxt.text = kit.message(368530);
  one.headTipTxt.text = kit.message(368524);
  one.endTxt.text = `${kit.message(368526)}2026-12-2${number}`;
  const goal = 100_000 * number ** 2;
  const part = state === 'open' ? 0.58 : 1;
  one.scoreTxt.text = kit
    .message(368525)
    .replace('{rep1}', `${Math.round((goal * part * 0.4) / 1000)}K`)
    .replace(/<[^>]+>/g, '');
  one.scoreBar.slideDuration = 0;
  one.scoreBar.maximum = goal;
  one.scoreBar.value = goal * part;
  const parts = [one.getBtn, one.claimTimeTxt, one.headTipTxt, one.gotC];
  const shown = { claimed: one.gotC, ready: one.getBtn, next: one.headTipTxt, open: null, closed: null }[state];
  for (const part of parts) part.visible = part === shown;
  one.endTxt.visible = state !== 'open' && state !== 'closed';
  one.timeC.visible = state === 'open';
  one.timeTxt.text = '2d 14:20';
  one.closedC.visible = state === 'closed';
  one.contentC.visible = state !== 'closed';
  for (const cell of prizes({ d: 100 * number, p: { 5: 2 * number, 28: number } }, 0.7)) one.prizeC.addChild(cell);
  return one;
}

async function road(states: State[], scrolled = 0): Promise<Node> {
  await fillTables();
  const view = Object.assign(show(ExpeditionRoadMainSkin), whole);
  states.forEach((state, at) => view.listC.addChild(stage(at + 1, state)));
  view.closeBtn.label = kit.message(21378);
  view.addChild(topHead());
  setTimeout(() => {
    view.listSco.height = (view.stage?.height ?? 1136) / 1.18;
    view.listC.scrollY = scrolled;
  }, 100);
  return view;
}

const people = ['Tilda Brightwater', 'Oskar', 'Mina', 'Bartholomew', 'Ivy'];

async function ranks(isHeroes: boolean): Promise<Node> {
  await fillTables();
  const view = Object.assign(show(ExpeditionRoadRankSkin), whole);
  view.titleTxt.text = kit.message(isHeroes ? 368527 : 368531);
  view.mapImg.source = 'road_bg_2_jpg';
  view.rankC.visible = !isHeroes;
  view.heroC.visible = isHeroes;
  people.forEach((name, at) => {
    const one = show(ExpeditionRoadRankItemSkin);
    one.rankImg.source = at < 3 ? `base-rank${at + 1}` : '';
    one.rankTxt.text = at < 3 ? '' : String(at + 1);
    one.mineImg.visible = at === 3;
    one.headImg.source = `pet${at + 1}01`;
    one.levelTxt.text = String(88 - at * 3);
    one.genderImg.source = at % 2 ? 'base_male' : 'base_female';
    one.nameTxt.text = name;
    one.serverTxt.text = 'World 1';
    one.scoreNameTxt.text = kit.message(21068);
    one.scoreTxt.text = `${412 - at * 37}K`;
    for (const cell of prizes({ d: 600 - at * 100, p: { 28: 5 - at } }, 0.7)) one.prizeC.addChild(cell);
    view.rankList.addChild(Object.assign(one, { y: 2 + at * 142 }));
  });
  [511, 507, 502, 526, 553, 487].forEach((role, at) => {
    const one = show(ExpeditionRoadHeroItem);
    one.heroC.addChild(head(role, 0, 0.85));
    one.levelTxt.text = String(100 - at * 6);
    one.nameTxt.text = kit
      .message(368097)
      .replace('{rep1}', `${64 - at * 8}K`)
      .replace(/<[^>]+>/g, '');
    view.heroList.addChild(Object.assign(one, { x: (at % 2) * 277, y: 2 + Math.floor(at / 2) * 126 }));
  });
  return inTown(view);
}

const states: State[] = ['claimed', 'ready', 'next', 'open', 'closed', 'closed', 'closed'];

export const previews = {
  Road: () => road(states, 438),
  RoadFirst: () => road(['open', 'closed', 'closed', 'closed', 'closed', 'closed', 'closed']),
  RoadLater: () => road(states, 438 * 3),
  RoadEnd: () => road(['claimed', 'claimed', 'claimed', 'claimed', 'claimed', 'ready', 'open'], 438 * 5),
  RoadRanks: () => ranks(false),
  RoadHeroes: () => ranks(true),
  RoadOpen: async () => {
    const [view, over] = [await road(states, 438), show(ExpeditionRoadOpenSkin)];
    over.titleTxt.text = kit.message(368534);
    over.descTxt.text = kit.message(368535);
    (view as unknown as { addChild(child: Node): void }).addChild(Object.assign(over, whole));
    return view;
  },
};
