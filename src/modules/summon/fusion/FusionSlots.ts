import { App } from '#core/App';
import { BaseRoleList } from '#data/tables';
import { fusionSlots } from './fusionRecipes';
import type { PrizeVo } from '#data/PrizeVo';
import {
  type PickerArg,
  type PickMaps,
  type SlotNeed,
  entryOf,
  fits,
  isFree,
  pickedIn,
  wantedBy,
} from '#modules/heroes/api';
import type { HeroComposeCell } from '#ui/cells/HeroComposeCell';

/** The slot of the hero who grows: he may come from a line-up, since he keeps his place there. */
export const GROWING = 1;
/** The slots that are filled by themselves, by the stars of what is made. The player adds the valuable heroes. */
const automatic: Readonly<Record<number, readonly number[]>> = { 4: [1, 2, 3, 4], 5: [1, 2, 3], 6: [1, 2] };

/** By slot from 1 on. */
const noPicks = (): PickMaps => [1, 2, 3, 4].reduce<PickMaps>((picks) => [...picks, {}], [{}]);

/** The four slots of a fusion, and who is in them. */
export class FusionSlots {
  target = 0;
  selectedList = noPicks();
  private needs: SlotNeed[] = [];

  constructor(private readonly cells: readonly HeroComposeCell[]) {
    cells.forEach((cell, at) => Object.assign(cell, { postion: at + 1, isShowPro: false }));
  }

  /** Another hero to be made, or none. Nobody is chosen yet. */
  show(target: number): void {
    this.target = target;
    this.needs = fusionSlots(target);
    this.empty();
  }
  empty(): void {
    this.selectedList = noPicks();
  }
  /** Whether the picker was opened for these slots; others may have come in their place. */
  owns(picks: PickMaps | undefined): boolean {
    return picks === this.selectedList;
  }

  private needOf(slot: number): SlotNeed | undefined {
    return this.needs[slot - 1];
  }
  private countOf(slot: number): number {
    return this.needOf(slot)?.[2] ?? 0;
  }
  private chosenIn(slot: number): number[] {
    return pickedIn(this.selectedList[slot], this.countOf(slot));
  }
  /** The chosen heroes, slot by slot. */
  get chosen(): number[][] {
    return this.needs.map((_, at) => this.chosenIn(at + 1));
  }
  get isFull(): boolean {
    return this.needs.length > 0 && this.needs.every(([, , count], at) => this.chosenIn(at + 1).length >= count);
  }

  /** Who could go into a slot, the strongest first. Whoever stands in another one isn't among them. */
  candidates(slot: number): PrizeVo[] {
    const need = this.needOf(slot);
    if (!need) return [];
    const elsewhere = new Set(this.chosen.flatMap((urids, at) => (at === slot - 1 ? [] : urids)));
    return App.HeroData.indexArr
      .filter((hero) => !elsewhere.has(hero.urid) && fits(hero, need))
      .map(entryOf)
      .sort((a, b) => b.level - a.level || b.id - a.id);
  }

  /** Chooses heroes whom nobody needs: of the growing kind the strongest, of the others those with the least in them. */
  autoFill(): void {
    const stars = BaseRoleList.getInfo(this.target)?.role_quality ?? 0;
    for (const slot of automatic[stars] ?? []) {
      const free = this.candidates(slot).filter(
        ({ urid }) => isFree(urid) && (slot === GROWING || !App.HeroData.isNeeded(urid)),
      );
      if (stars > 4 && (slot === 2 || slot === 3)) free.reverse();
      const chosen = free.slice(0, this.countOf(slot));
      this.selectedList[slot] = Object.fromEntries(chosen.map(({ urid }, at) => [at + 1, urid]));
    }
  }

  /** Takes those out who can't be spent any more, and says who they are. */
  dropLost(): number[] {
    const lost = this.chosen.flat().filter((urid) => !isFree(urid));
    for (const picks of this.selectedList)
      for (const [place, urid] of Object.entries(picks)) if (lost.includes(urid)) picks[Number(place)] = 0;
    return lost;
  }

  draw(): void {
    this.cells.forEach((cell, at) => {
      const need = this.needs[at];
      cell.visible = need !== undefined;
      if (!need) {
        cell.showAddicon(false);
        return;
      }
      const canSelectData = this.candidates(at + 1);
      const [currNum, needNum] = [this.chosenIn(at + 1).length, need[2]];
      Object.assign(cell, { canSelectData, canNum: canSelectData.length, currNum, needNum });
      cell.vo = wantedBy(need);
      cell.herosCell.hideLevelTxt();
      cell.herosCell.showDian(false);
      cell.setGrayFilter(currNum < needNum);
      cell.showAddicon(currNum < needNum);
      cell.showDian(canSelectData.length >= needNum);
    });
  }

  /** What the picker is opened with for a slot. */
  pickerArg(cell: HeroComposeCell): PickerArg | null {
    const { vo, postion = 0, canSelectData, needNum } = cell;
    if (!vo || !this.needOf(postion) || !canSelectData) return null;
    return [vo, postion, canSelectData, this.selectedList, needNum, cell];
  }
}
