/*
 * Builds the row of skill tabs for a pet and explains the chosen skill below it. draw keeps the
 * pet, clears the old tabs, adds new ones for the active skill and the passive places that have a
 * skill, and ties a ButtonGroup to them. A choice sets place and runs show, which reads the row
 * again and lets whyNot decide between the price and a reason. place outlives a redraw, so a skill
 * stays chosen after it was raised; it falls back to 0 when the pet has no skill there.
 */
import { messageWith } from '#data/messageWith';
import { ButtonGroup } from '#core/ButtonGroup';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { activeRowOf, canActiveGrow, isPlaceOpen, PASSIVE_TOP, passiveRowOf, PLACES, TOP_LEVEL } from '#data/petSteps';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import type { PetVo } from './PetVo';
import { skillText } from '#ui/alerts/HeroSkillTip';
import type { SkillVo } from '#ui/cells/HeroSkillCell';
import { addSkillCell, skillAt } from './petCells';
import type { PetMainNewView } from './PetMainNewView';
import type { PetSkillTabItemSkin } from './PetSkins';
import { drawCosts } from './drawCosts';

const LONG = 180;

/**
 * Merged with the class of the same name, this types the skin's named parts, such as cellC and
 * lockC, as its fields without declaring them in the class body.
 */
export interface PetSkillTabItem extends Parts<typeof PetSkillTabItemSkin> {}
export class PetSkillTabItem extends Component {
  constructor(skill: SkillVo | null, isOpen: boolean) {
    super('PetSkillTabItemSkin');
    const cell = addSkillCell(this.cellC, skill, null);
    this.lockC.visible = !isOpen;
    if (!isOpen) cell.hideLevelTxt();
  }
  dispose(): void {
    GlobalData.cacheGroupChildren(this.cellC);
    this.parent?.removeChild(this);
  }
}

/** The tab of a pet's skills: one is chosen, explained and raised. */
export class PetSkills {
  /** The chosen one: 0 for the active skill, else the place of a passive one. */
  place = 0;
  private choice: ButtonGroup | null = null;
  private pet: PetVo | null = null;

  constructor(private readonly view: PetMainNewView) {}

  private rowAt(place: number) {
    const { pet } = this;
    const id = pet?.info.chariot_id ?? 0;
    return place ? passiveRowOf(id, pet?.stateData, place) : activeRowOf(id, pet?.stateData);
  }

  draw(pet: PetVo): void {
    this.pet = pet;
    this.clear();
    // A place without a row gives NaN here, which is not above 0, so it drops out like one with
    // skill 0.
    const places = [0, ...PLACES].filter((place) => Number(this.rowAt(place)?.skill_id) > 0);
    if (!places.includes(this.place)) this.place = 0;
    const { skillTab } = this.view;
    for (const place of places) {
      const row = this.rowAt(place);
      const isOpen = !place || isPlaceOpen(pet.stateData, place);
      if (row) skillTab.addChild(new PetSkillTabItem(skillAt(row.skill_id, row.level), isOpen));
    }
    // The tabs stand in the order of places, and the filter above left only those with a row, so
    // an index in the group is also an index in places.
    this.choice = new ButtonGroup(skillTab, places.indexOf(this.place)).onChoice((at) => {
      this.place = places[at] ?? 0;
      this.show();
    });
    this.show();
  }

  /** Tells of the chosen skill, and what its next level costs. */
  private show(): void {
    const { view, place, pet } = this;
    const { skillCellC, skillNameTxt, descTxt, skillCostC, lockTxt } = view;
    const row = this.rowAt(place);
    const skill = row ? skillAt(row.skill_id, row.level) : null;
    GlobalData.cacheGroupChildren(skillCellC);
    if (!row || !skill) return;
    addSkillCell(skillCellC, skill, view).hideLevelTxt();
    skillNameTxt.text = BaseMessagesList.getMessage(skill.skill_name);
    // Measured on the raw message, before skillText fills it: 181 characters in English shrink the
    // text to 15, while 180, or another language, keep 19.
    const isLong = BaseMessagesList.getMessage(skill.skill_desc).length > LONG;
    descTxt.size = isLong && GlobalData.LANGUAGE === LangType.English ? 15 : 19;
    descTxt.runs = BaseMessagesList.getParser(skillText(skill));
    drawCosts(row, view.skillResTxt, view.skillGoldTxt);
    const reason = this.whyNot(pet, row.level);
    skillCostC.visible = !reason;
    lockTxt.visible = Boolean(reason);
    lockTxt.text = reason;
    if (reason) view.skillHold.stop();
  }

  /** Why the chosen skill has no next level; nothing when it has one. */
  private whyNot(pet: PetVo | null, level: number): string {
    const { place } = this;
    const { stateData } = pet ?? {};
    // Comes first, since a closed place may have levels left and would otherwise show a price.
    // Place 2 names tier 3.
    if (place && !isPlaceOpen(stateData, place)) return messageWith(words.opensAtTier190374, place + 1);
    if (place ? level < PASSIVE_TOP : canActiveGrow(stateData)) return '';
    // Only the active skill can wait for a tier: at TOP_LEVEL with g below 2 the text asks for it,
    // otherwise the maximum is reached.
    const waits = !place && level === TOP_LEVEL && (stateData?.g ?? 1) < 2;
    return BaseMessagesList.getMessage(waits ? words.tierUpThisSkill190546 : words.maxLevel190068);
  }

  clear(): void {
    this.choice?.dispose();
    this.choice = null;
    // Goes over a copy, because dispose takes the item out of the very list that is being walked.
    for (const item of [...this.view.skillTab.children]) (item as PetSkillTabItem).dispose();
    GlobalData.cacheGroupChildren(this.view.skillCellC);
  }
}
