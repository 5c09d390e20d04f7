import { pause } from '#core/taps';
import { App } from '#core/App';
import { classOf } from '#core/classes';
import { ResType } from '#data/enums';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { HeroInfoVo } from '#modules/heroes/api';
import { say } from '#ui/alerts/say';
import type { HeroInfoMainView } from './HeroInfoMainView';
import type { EquipmentCell } from './items/EquipmentCell';

const EQUIPMENT = [1, 2, 3, 4];
const [GEM, ARTIFACT] = [5, 6];
const GEM_LEVEL = 40;
const GUARD = 200;
const SCALE = 0.82;
/** Weapon, clothes and gem at the left; helmet, shoes and artifact at the right. */
const places = [
  [16, 0],
  [16, 98],
  [535, 98],
  [535, 0],
  [16, 196],
  [535, 196],
] as const;

/** A gem's place that is still closed is an empty list. */
const isClosed = (gems: HeroVo['gems']): boolean => Array.isArray(gems) && !gems.length;

/** The six places around the figure for what the hero wears. */
export class HeroGear {
  private cells: EquipmentCell[] = [];
  private readonly mayTap = pause(GUARD);

  constructor(private readonly view: HeroInfoMainView) {}

  private make(): void {
    const Cell = classOf('EquipmentCell');
    if (this.cells.length || !Cell) return;
    this.cells = places.map(([x, y]) => {
      const cell = new Cell();
      Object.assign(cell, { x, y, scaleX: SCALE, scaleY: SCALE });
      this.view.onPart(cell, () => this.tap(cell), 0);
      return cell;
    });
  }

  /** Whether something better could be worn. */
  draw(hero: HeroVo | undefined): boolean {
    this.make();
    const profession = (hero && BaseRoleList.getInfo(hero.role_id)?.role_profession) ?? 0;
    let isAny = false;
    this.cells.forEach((cell, at) => {
      if (!cell.parent) this.view.gearC.addChild(cell);
      cell.visible = hero !== undefined;
      const useType = at + 1;
      Object.assign(cell, { useType, urid: 0, heroLevel: 1, artifact: 0, gems: [], role_profession: 0, lookOther: 0 });
      if (!hero) {
        cell.vo = null;
        return;
      }
      const { urid, level: heroLevel, artifact, gems } = hero;
      Object.assign(cell, { urid, heroLevel, artifact, gems, role_profession: profession });
      cell.vo = hero.items ?? {};
      const isRed = this.isRed(useType, hero);
      cell.showDian(isRed);
      isAny ||= isRed;
    });
    return isAny;
  }

  equipAll(): void {
    const { hero, proxy, vo } = this.view;
    if (hero && ![...EQUIPMENT, ARTIFACT].some((place) => this.isRed(place, hero)))
      say(words.noBetterEquipmentIn412200);
    proxy.equipAllReq(vo?.urid ?? 0);
  }

  private isRed(place: number, { items, gems, level, artifact }: HeroVo): boolean {
    if (place === GEM) return isClosed(gems) && level >= GEM_LEVEL;
    if (place === ARTIFACT) return artifact ? App.BagData.hasBetterArtifact(artifact) : App.BagData.hasArtifactNum();
    const worn = items?.[place];
    return worn ? App.BagData.hasBetterItem(worn.item_id).length > 0 : App.BagData.hasItemByUsetype(place);
  }

  private tap(cell: EquipmentCell): void {
    if ((cell.urid && !this.view.hero) || !this.mayTap()) return;
    // The record that follows a change of gear knows only of levels that were asked for.
    this.view.beginLevelUp();
    const { useType, urid, artifact, gems, vo: items } = cell;
    const show = (view: number, info: Partial<HeroInfoVo>): void =>
      void App.ViewManager.open(view, [Object.assign(new HeroInfoVo(), { urid, useType }, info)]);
    if (useType === GEM) {
      if (isClosed(gems)) this.openGem(cell);
      else if (gems?.gem_id)
        show(ViewConst.HeroInfoItemSelectView, {
          showType: ResType.Gem,
          item_id: gems.gem_id,
          suits_id: gems.suits_id,
          item_num: 1,
          buttonType: 4,
        });
    } else if (useType === ARTIFACT) {
      if (artifact)
        show(ViewConst.HeroInfoItemSelectView, { showType: ResType.Artifact, item_id: artifact, buttonType: 3 });
      else if (urid > 0) show(ViewConst.HeroInfoItemTipsView, { buttonType: 1 });
    } else if (items) {
      const worn = items[useType];
      if (!worn) show(ViewConst.HeroInfoItemTipsView, { buttonType: 1 });
      else
        show(ViewConst.HeroInfoItemSelectView, {
          showType: ResType.Equipment,
          item_id: worn.item_id,
          item_num: 1,
          buttonType: App.BagData.hasItemByUsetype(useType) ? 3 : 2,
        });
    }
  }

  /** The place opens once, however often it is tapped before the answer. */
  private openGem(cell: EquipmentCell): void {
    if (cell.heroLevel < GEM_LEVEL || cell.urid <= 0) return;
    if (this.view.proxy.req13601(cell.urid)) cell.playOpenEffect();
  }

  clear(): void {
    for (const cell of this.cells) cell.dispose();
  }
}
