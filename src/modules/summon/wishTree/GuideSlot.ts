import { App } from '#core/App';
import { GameEvent } from '#data/GameEvent';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables';
import { starPrices } from './treePrices';
import { ViewConst } from '#data/ViewConst';
import type { Cleanup } from '#core/Cleanup';
import type { Event } from '#engine/events';
import type { HeroListVO } from '#modules/battle/api';
import { type PickerArg, type PickMaps, entryOf, isFree, pickedIn, wantedBy } from '#modules/heroes/api';
import type { HeroComposeCell } from '#ui/cells/HeroComposeCell';

const ONE_KIND = 1;
const STARS = 5;
const noPicks = (): PickMaps => [{}, {}, {}, {}];

/** The heroes of 5 stars, all of one kind, who show a greater one the way to their line. */
export class GuideSlot {
  private hero: HeroListVO | null = null;
  private selectedList = noPicks();
  /** What the picker is changing. */
  private offered: PickMaps | null = null;

  constructor(
    private readonly cell: HeroComposeCell,
    private readonly changed: () => void,
  ) {
    Object.assign(cell, { postion: 0, isShowPro: false });
  }
  listen(cleanup: Cleanup): void {
    cleanup.event(GameEvent.HERO_SATR_SELECT_UPDATE, this.selectUpdate);
  }
  private readonly selectUpdate = ({ data }: Event<PickMaps>): void => {
    if (!data || data !== this.offered) return;
    this.selectedList = data;
    this.updateTarget();
    this.changed();
  };

  /** Whose line changes. Nobody is chosen yet. */
  findHero(hero: HeroListVO | null): void {
    this.hero = hero;
    this.selectedList = noPicks();
    this.offered = null;
    if (hero) this.updateTarget();
    else this.cell.showAddicon(false);
  }

  get needNum(): number {
    return starPrices[this.hero?.quality ?? 0]?.heroes ?? 0;
  }
  get picked(): number[] {
    return pickedIn(this.selectedList[0], this.needNum);
  }
  private get currnum(): number {
    return this.picked.length;
  }
  /** As the server wants to hear of them. */
  get heroStr(): string {
    return this.picked.join('_');
  }
  get isFull(): boolean {
    return this.needNum > 0 && this.currnum >= this.needNum;
  }
  private get fiveStarHero(): BaseRoleInfo | undefined {
    const [first = 0] = this.picked;
    return BaseRoleList.getInfo(App.HeroData.memberList[first]?.role_id ?? 0);
  }
  /** Whom the hero becomes: always by those who are chosen now. */
  get target(): number {
    const { fiveStarHero, hero } = this;
    return (
      (fiveStarHero && hero && BaseRoleList.GetTopQualityByBase5(fiveStarHero.role_id, hero.quality)?.role_id) || 0
    );
  }

  private get fiveHeroArr(): PrizeVo[] {
    const { hero } = this;
    if (!hero) return [];
    const leadsElsewhere = (role: number): boolean => {
      const target = BaseRoleList.GetTopQualityByBase5(role, hero.quality);
      return Boolean(target && target.role_id !== hero.heroId);
    };
    return App.HeroData.indexArr
      .filter(({ role_id }) => {
        const role = BaseRoleList.getInfo(role_id);
        return role?.role_quality === STARS && role.role_element === hero.zhenyingType && leadsElsewhere(role_id);
      })
      .map(entryOf)
      .sort((a, b) => b.id - a.id);
  }

  private updateTarget(): void {
    const { cell, hero, fiveStarHero, needNum, fiveHeroArr } = this;
    if (!hero) return;
    const { currnum: currNum } = this;
    Object.assign(cell, { canSelectData: fiveHeroArr, canNum: fiveHeroArr.length, currNum, needNum });
    cell.vo = Object.assign(
      wantedBy([hero.zhenyingType, STARS, needNum]),
      fiveStarHero && { res_no: fiveStarHero.role_no },
    );
    cell.herosCell.hideLevelTxt();
    cell.herosCell.showDian(false);
    cell.setGrayFilter(currNum < needNum);
    cell.showAddicon(currNum < needNum);
    cell.showDian(false);
  }

  onComposeItem(): void {
    const { vo, canSelectData } = this.cell;
    if (!vo || !canSelectData || !this.hero) return;
    this.offered = this.selectedList;
    const arg: PickerArg = [vo, 0, canSelectData, this.offered, this.needNum, this.cell, ONE_KIND];
    App.ViewManager.open(ViewConst.HeroStarUpSelectView, arg);
  }

  /** Takes those out who can't be spent any more. */
  dropLost(): void {
    const [picks = {}] = this.selectedList;
    const lost = Object.entries(picks).filter(([, urid]) => urid > 0 && !isFree(urid));
    for (const [place] of lost) picks[Number(place)] = 0;
    this.updateTarget();
    if (lost.length) this.changed();
  }
}
