import { BaseSkillList } from '#data/tables';
import { ObjectPool } from '#core/ObjectPool';
import { copySkill } from '#data/tables/skills';
import type { HeroSkillCell } from '#ui/cells/HeroSkillCell';
import { kit } from '#engine/kit';
import type { Node } from '#engine/Node';
import { fillTables } from '#ui/previewData';
import { figure, show, whole } from '#ui/previewParts';
import { PetHeadTabItemSkin, PetInfoMainSkin, PetMainNewSkin, PetSkillTabItemSkin } from './PetSkins';

const names = ['Biscuit', 'Puddle', 'Pudding', 'Sir Shellby', 'Captain Squawk', 'Crumbs', '??'];

function skillCell(pet: number, slot: number, level: number): Node {
  const cell = ObjectPool.pop<HeroSkillCell>('HeroSkillCell');
  cell.initView();
  const skill = BaseSkillList.getInfo(9_000_000 + pet * 10_000 + (slot + 1) * 1000 + 1);
  if (skill) cell.vo = copySkill(skill, { skill_level: level }) as never;
  return cell;
}

function fillHeads(tab: Node & { addChild(child: Node): void }, chosen: number, owned: number): void {
  names.forEach((name, at) => {
    const one = show(PetHeadTabItemSkin);
    const isIn = at < owned && at < 6;
    one.nameTxt.text = name;
    one.headImg.source =
      at === 6 ? 'pet_atlas_json.chongwu_tx0' : isIn ? `pet${at + 1}0${at && owned < 6 ? 1 : 2}` : '';
    one.lockImg.source = at < 6 && !isIn ? `pet_atlas_json.chongwu_pet${at + 1}` : '';
    one.bgImg.source = isIn ? 'cell_3' : 'cell_1';
    if (at === chosen - 1) one.skinState = 'down';
    one.dianImg.visible = at === 3 && owned < 6;
    tab.addChild(Object.assign(one, { x: 4 + at * 116, y: 38 }));
  });
  tab.width = 820;
}

async function grown(pet: number): Promise<Node> {
  await fillTables();
  const view = Object.assign(show(PetInfoMainSkin), whole);
  view.petNameTxt.text = names[pet - 1] ?? '';
  view.roleC.addChild(figure(`s_pet${pet}02`, 320, 416, 1));
  fillHeads(view.headTab, pet, 6);
  view.levelTxt.text = 'LV. 120/120';
  view.hpTxt.text = '96400';
  view.attackTxt.text = '14200';
  for (const slot of [0, 1, 2, 3]) view.skillC.addChild(skillCell(pet, slot, slot ? 30 : 150));
  view.ts_explain.text = kit.message(190240).replaceAll('<br>', '\n');
  return view;
}

async function pets(chosen: number, owned: number, tab = 0, asks = false): Promise<Node> {
  await fillTables();
  const view = Object.assign(show(PetMainNewSkin), whole);
  const isOwned = chosen <= owned;
  const form = chosen === 1 ? 2 : 1;
  view.petNameTxt.text = names[chosen - 1] ?? '';
  [view.star1, view.star2, view.star3, view.star4].forEach((star, at) => {
    if (at >= (isOwned ? 2 : 1)) star.source = 'star_off';
  });
  view.roleC.addChild(figure(`s_pet${chosen}0${form}`, 320, 416, 1));
  fillHeads(view.headTab, chosen, owned);
  view.levelTxt.text = isOwned ? 'LV. 42/60' : 'LV. 1/30';
  view.hpTxt.text = isOwned ? '12840' : '860';
  view.attackTxt.text = isOwned ? '1920' : '95';
  view.maxTxt.visible = false;
  view.ts_explain.text = kit.message(190240).replaceAll('<br>', '\n');
  Object.assign(view.res0Txt, { text: '1260' });
  view.gold0Txt.text = view.gold1Txt.text = '2400K';
  view.res1Txt.text = '84';
  view.resC1.visible = tab === 1;
  view.resC0.visible = tab === 0;
  view.upResTxt.text = view.tierResTxt.text = '48';
  view.upGoldTxt.text = view.tierGoldTxt.text = '12K';
  view.levelUpC.visible = isOwned;
  view.activeC.visible = !isOwned;
  view.activeTxt.text = '30';
  view.activeImg.source = `prop${50 + chosen}`;
  view.resetBtn.visible = view.tabC.visible = isOwned;
  view.tabC.children.forEach((button, at) => Object.assign(button, { skinState: at === tab ? 'down' : '' }));
  view.levelC.visible = tab === 0;
  view.skillC.visible = tab === 1;
  for (const slot of [0, 1, 2, 3]) {
    const one = show(PetSkillTabItemSkin);
    one.cellC.addChild(skillCell(chosen, slot, 12 - slot * 3));
    one.lockC.visible = slot === 3;
    if (!slot) one.skinState = 'down';
    view.skillTab.addChild(one);
  }
  view.nextSkillC.addChild(skillCell(chosen, 3, 1));
  view.skillNameTxt.text = 'Fetch!';
  view.descTxt.text = 'Deals 110% of attack to 3 random foes. Gives 20 energy to the ally with the least health.';
  view.skillResTxt.text = '3';
  view.skillGoldTxt.text = '8000';
  view.tierWinC.visible = asks;
  view.nowC.addChild(figure('s_pet101', 0, 0, 0.62));
  view.nextC.addChild(figure('s_pet102', 0, 0, 0.62));
  view.nowCapTxt.text = '60';
  view.nextCapTxt.text = '90';
  view.winResTxt.text = '400';
  view.winGoldTxt.text = '100K';
  return view;
}

export const previews = {
  Pets: () => pets(1, 3),
  PetSkills: () => pets(1, 3, 1),
  PetNew: () => pets(4, 3),
  PetInfo: () => grown(5),
  PetTier: () => pets(1, 3, 0, true),
};
