/*
 * Shows a pet's level, tier, stats and costs on the main pet view, and fills the windows in which
 * a tier or a skill tier is confirmed. draw looks up the table row for the pet's state, lets the
 * row's type choose the visible button group, and hands on to the private methods for the windows
 * and the activation price. Those windows are only hidden here, not opened. lastLevel carries the
 * level from one draw to the next, so forget has to run before another pet is drawn, or its level
 * would pass for a change.
 */
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { activeRowOf, levelRowOf, TOP_LEVEL } from '#data/petSteps';
import { readEffects } from '#data/tables/effects';
import { BaseChariotLevelList, BaseChariotPassiveSkillList } from '#data/tables';
import { Tween } from '#engine/Tween';
import { BattleUtils } from '#modules/battle/api';
import type { PetVo } from './PetVo';
import { addSkillCell, skillAt } from './petCells';
import { drawCosts } from './drawCosts';
import { PetFigure } from './PetFigure';
import type { PetMainNewView } from './PetMainNewView';
import { bellsFor, propsHeld } from './PetOrders';
import { LEVEL, TIER } from './PetProxy';

const [ATTACK, HEALTH] = [101, 121];
const [ENOUGH, SHORT] = ['#2f8a3c', '#e0322a'];
const SMALL = { x: 0, y: 0, scale: 0.62, isSilent: true };

/** A pet's attack and health at a row of its table. */
export function statsAt(row: { chariot_effect: string } | undefined): [attack: string, health: string] {
  const effects = readEffects(row?.chariot_effect);
  return [String(effects[ATTACK] ?? 0), String(effects[HEALTH] ?? 0)];
}

/** A pet's level and tier, and what the next one takes. */
export class PetPanel {
  private readonly now: PetFigure;
  private readonly next: PetFigure;
  private readonly plain: PetFigure;
  private readonly lit: PetFigure;
  private lastLevel = 0;

  constructor(private readonly view: PetMainNewView) {
    this.now = new PetFigure(view.nowC, SMALL);
    this.next = new PetFigure(view.nextC, SMALL);
    this.plain = new PetFigure(view.plainC, SMALL);
    this.lit = new PetFigure(view.litC, SMALL);
  }

  /** The level of another pet is no news. */
  forget(): void {
    this.lastLevel = 0;
  }

  draw(pet: PetVo): void {
    const { view } = this;
    const { info, stateData } = pet;
    const { chariot_id: id } = info;
    // A pet without a record is drawn at level 1 and tier 1.
    const [level, tier] = [stateData?.b ?? 1, stateData?.c ?? 1];
    const row = levelRowOf(id, stateData);
    view.petNameTxt.text = BaseMessagesList.getMessage(info.chariot_name);
    // Tier 2 lights the stars at 0 and 1 and leaves those at 2 and 3 off.
    [view.star1, view.star2, view.star3, view.star4].forEach(
      (star, at) => (star.source = at < tier ? 'star_gold' : 'star_off'),
    );
    view.levelTxt.text = `LV. ${level}/${BaseChariotLevelList.getMaxLevel(id, tier)}`;
    [view.attackTxt.text, view.hpTxt.text] = statsAt(row);
    // Undefined for a pet that isn't active, which hides the level, tier and maximum parts alike;
    // 0 stands for a row with no step left.
    const step = pet.isActive ? row?.type : undefined;
    const canLiftSkill = pet.isActive && level >= TOP_LEVEL && (stateData?.g ?? 1) < 2;
    view.levelUpC.visible = step === LEVEL;
    view.tierC.visible = step === TIER;
    view.skillTierC.visible = canLiftSkill;
    view.maxTxt.visible = step === 0 && !canLiftSkill;
    view.trayC.visible = true;
    // Once the next step is a tier or none at all, a hold on the level button has to end, or it
    // could run on behind a hidden button.
    if (step !== LEVEL) view.levelHold.stop();
    if (row) {
      drawCosts(row, view.upResTxt, view.upGoldTxt);
      drawCosts(row, view.tierResTxt, view.tierGoldTxt);
      drawCosts(row, view.winResTxt, view.winGoldTxt);
    }
    this.drawTierWindow(id, tier, step === TIER);
    this.drawSkillWindow(pet, canLiftSkill);
    this.drawBells(pet);
    // A lastLevel of 0 means nothing to compare with, so the first draw stays quiet; 41 followed
    // by 42 pulses. The comparison has to come before the new level is stored.
    if (this.lastLevel && this.lastLevel !== level && view.tab === 0) this.pulse();
    this.lastLevel = level;
  }

  private drawBells(pet: PetVo): void {
    const { view } = this;
    const [prop, count] = bellsFor(pet);
    view.activeC.visible = !pet.isActive && !view.isMovingIn(pet.info.chariot_id);
    view.activeImg.source = `prop${prop}`;
    view.activeTxt.text = `${propsHeld(prop)}/${count}`;
    view.activeTxt.color = propsHeld(prop) < count ? SHORT : ENOUGH;
  }

  /** What the next tier brings: a higher cap, perhaps another look, and a skill. */
  private drawTierWindow(id: number, tier: number, canLift: boolean): void {
    const { view } = this;
    // Done even when the window closes, and before a cell is added, so that redraws don't pile up
    // cells.
    GlobalData.cacheGroupChildren(view.nextSkillC);
    if (!canLift) {
      view.tierWinC.visible = false;
      return;
    }
    view.nowCapTxt.text = String(BaseChariotLevelList.getMaxLevel(id, tier));
    view.nextCapTxt.text = String(BaseChariotLevelList.getMaxLevel(id, tier + 1));
    this.now.draw(BattleUtils.getPetRes(id));
    this.next.draw(BattleUtils.getPetResNext(id));
    // A place opens at tier place + 1, so the present tier is also the place that the next one
    // opens: going from 2 to 3 it is place 2.
    const skill = BaseChariotPassiveSkillList.getInfo(id, 1, tier);
    if (skill) addSkillCell(view.nextSkillC, skillAt(skill.skill_id, 1), view);
  }

  private drawSkillWindow({ info, stateData }: PetVo, canLift: boolean): void {
    const { view } = this;
    const row = activeRowOf(info.chariot_id, stateData);
    if (!canLift || !row) {
      view.skillWinC.visible = false;
      return;
    }
    // The price is that of the last level before the tier, however far the skill is.
    const last = activeRowOf(info.chariot_id, stateData && { ...stateData, e: TOP_LEVEL }) ?? row;
    drawCosts(last, view.skillTierResTxt, view.skillTierGoldTxt);
    drawCosts(last, view.sureResTxt, view.sureGoldTxt);
    const art = BattleUtils.getPetRes(info.chariot_id);
    this.plain.draw(art);
    this.lit.draw(art, true);
  }

  private pulse(): void {
    const { levelTxt } = this.view;
    Tween.removeAll(levelTxt);
    // A tween cut off halfway leaves the scale somewhere between 1 and 1.2, and the next pulse
    // would start from there.
    levelTxt.pressScale = 1;
    if (GlobalData.PLAY_UI_Effect) Tween.of(levelTxt).to({ pressScale: 1.2 }, 300).wait(100).to({ pressScale: 1 }, 300);
  }

  clear(): void {
    Tween.removeAll(this.view.levelTxt);
    GlobalData.cacheGroupChildren(this.view.nextSkillC);
    for (const figure of [this.now, this.next, this.plain, this.lit]) figure.dispose();
    this.forget();
  }
}
