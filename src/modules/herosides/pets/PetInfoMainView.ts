/*
 * Shows a pet at its highest tier and level, with the skills it has by then, and lets the player
 * browse the others by their heads. Opening passes in the pet, the list and the scroll position;
 * `show` then reads the top rows of the tables and redraws everything. The same `show` runs again
 * when a head is chosen or the pet data changes. Closing gives up heads, figure and cells, so the
 * next opening builds them anew.
 */
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import { ACTIVE_TOP, PASSIVE_TOP, PLACES } from '#data/petSteps';
import { SkinCons } from '#data/SkinCons';
import { BaseChariotActiveSkillList, BaseChariotLevelList, BaseChariotPassiveSkillList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { BattleUtils } from '#modules/battle/api';
import type { PetVo } from './PetVo';
import { ScreenView } from '#ui/ScreenView';
import { wrapText } from '#ui/wrapText';
import { fitBarn } from './fitBarn';
import { addSkillCell, skillAt } from './petCells';
import type { PetController } from './PetController';
import { PetFigure } from './PetFigure';
import { PetHeads } from './PetHeads';
import { listPets, petToShow } from './petList';
import { statsAt } from './PetPanel';
import type { PetInfoMainSkin } from './PetSkins';

const LAST_TIER = 4;
const PITCH = 128;

export interface PetInfoMainView extends Parts<typeof PetInfoMainSkin> {}

/** Every pet as it will be at the end of its growth, whether the player owns it or not. */
export class PetInfoMainView extends ScreenView<PetController> {
  static override readonly art = ['PetInfoMainSkin'];
  protected readonly skinFile = GlobalData.isPad ? SkinCons.PetInfoMainPadSkin : SkinCons.PetInfoMainSkin;
  private pets: PetVo[] = [];
  private pet: PetVo | null = null;
  private heads!: PetHeads;
  private figure!: PetFigure;

  override initUI(): void {
    super.initUI();
    fitBarn(this);
    this.cleanup.event(GameEvent.SCREEN_TOPOFFSET_CHANGE, () => fitBarn(this));
    this.ts_explain.text = BaseMessagesList.getMessage(words.everyPetYouOwn190240).replaceAll('<br>', '\n');
    wrapText(this.ts_explain);
    this.figure = new PetFigure(this.roleC, { x: 320, y: 416 });
    // The last argument marks a preview: heads of pets the player doesn't own are drawn without
    // the lock.
    this.heads = new PetHeads(this.headTab, (index) => this.show(this.pets[index] ?? null), true);
  }

  /** From the barn, whose row of heads may be scrolled. */
  override open([pet, pets, , scroll = 0]: [pet: PetVo, pets: PetVo[], mode: number, scroll?: number]): void {
    super.open();
    GlobalData.heroInfoCacheData = {};
    this.pets = pets;
    this.show(pet);
    // Set only after `show`, since the first draw is what fills the row with heads and gives it
    // its width.
    this.headTab.scrollX = scroll;
    this.later(200, () => (this.headTab.scrollX = scroll));
    this.whileOpen.event(GameEvent.PET_DATA_UPDATE, () => {
      // The old `PetVo` objects are replaced by a fresh list, so the pet on display has to be
      // looked up in it again.
      this.pets = listPets();
      this.show(petToShow(this.pets, this.pet));
    });
    this.whileOpen.add(() => {
      this.heads.clear();
      this.figure.dispose();
      GlobalData.cacheGroupChildren(this.skillC);
      this.pet = null;
    });
  }

  private show(pet: PetVo | null): void {
    this.pet = pet;
    if (!pet) return;
    const { chariot_id: id, chariot_name } = pet.info;
    // The highest level of the last tier is both the level shown and its limit, so the text reads
    // the same on either side of the slash.
    const level = BaseChariotLevelList.getMaxLevel(id, LAST_TIER);
    this.petNameTxt.text = BaseMessagesList.getMessage(chariot_name);
    this.levelTxt.text = `LV. ${level}/${level}`;
    [this.attackTxt.text, this.hpTxt.text] = statsAt(BaseChariotLevelList.getInfo(id, level, LAST_TIER));
    this.heads.draw(this.pets, pet);
    this.figure.draw(BattleUtils.getPetMaxRes(id));
    GlobalData.cacheGroupChildren(this.skillC);
    // The active skill comes first, then one passive skill for each place. Missing rows and rows
    // without a skill are dropped here, so that the centring below counts only cells that are
    // really drawn.
    const rows = [
      BaseChariotActiveSkillList.getInfo(id, ACTIVE_TOP, 2),
      ...PLACES.map((place) => BaseChariotPassiveSkillList.getInfo(id, PASSIVE_TOP, place)),
    ].flatMap((row) => (row && row.skill_id > 0 ? [row] : []));
    // Centres the cells, counting 84 for the last one instead of a whole pitch. With a width of
    // 600 and 3 rows: (600 - 384 + 128 - 84) / 2 = 130, so the cells start at 130, 258 and 386,
    // and the last ends at 470, again 130 from the edge.
    const first = (this.skillC.width - PITCH * rows.length + PITCH - 84) / 2;
    rows.forEach((row, at) => {
      addSkillCell(this.skillC, skillAt(row.skill_id, row.level), this, first + at * PITCH).qualitylv = LAST_TIER;
    });
  }
}
