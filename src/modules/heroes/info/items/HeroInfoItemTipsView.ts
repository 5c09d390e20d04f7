import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import type { BagEntry } from '#data/BagData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import { byWorth, type PrizeVo } from '#data/PrizeVo';
import { BaseArtifactList, BaseItemList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { HeroInfoVo } from '#modules/heroes/api';
import type { GoodsCell } from '#ui/cells/GoodsCell';
import { PopUp } from '#ui/PopUp';
import { cellAt, prizeOf } from './heroPrize';
import type { HeroInfoItemTipsSkin } from './ItemSkins';

const ARTIFACT = 6;
const PUT_ON = 1;
/** The empty slots, by the places of a hero. */
const slots = ['', 'slot_weapon', 'slot_armor', 'slot_boots', 'slot_helmet', '', 'slot_artifact'];

export interface HeroInfoItemTipsView extends Parts<typeof HeroInfoItemTipsSkin> {}
/** What the bag holds for a place of a hero, to choose from. */
export class HeroInfoItemTipsView extends PopUp {
  protected readonly skinFile = 'HeroInfoItemTipsSkin';
  private cells: GoodsCell[] = [];
  private urid = 0;

  override initUI(): void {
    super.initUI();
    this.cellList.addEventListener(TouchEvent.BEGIN, ({ target }: TouchEvent) => {
      const cell = cellAt(target, this.cells);
      if (cell && this.isReady) this.playCellEffect(cell);
    });
    this.whenReady(this.cellList, ({ target }) => this.choose(cellAt(target, this.cells)));
  }

  override open([{ urid, useType }]: [HeroInfoVo]): void {
    super.open();
    this.urid = urid;
    const isArtifact = Number(useType) === ARTIFACT;
    this.titleTxt.text = BaseMessagesList.getMessage(
      isArtifact ? words.chooseAnArtifact190150 : words.chooseEquipment25024,
    );
    this.nothing.icon = slots[useType] ?? '';
    this.draw(isArtifact ? this.artifacts() : this.equipment(useType));
  }

  private equipment(useType: number): PrizeVo[] {
    const fits = ([id]: BagEntry): boolean => BaseItemList.getInfo(id)?.item_use_type === Number(useType);
    return Object.values(App.BagData.equipments)
      .filter(fits)
      .map(([id, num]) => prizeOf(ResType.Equipment, id, num));
  }
  private artifacts(): PrizeVo[] {
    return Object.values(App.BagData.artifacts)
      .filter(([id]) => BaseArtifactList.getInfo(id))
      .map(([id, num]) => prizeOf(ResType.Artifact, id, num));
  }

  private draw(things: PrizeVo[]): void {
    this.clear();
    this.cells = things.sort(byWorth).map(({ type, id, num }) => {
      const cell = ObjectPool.pop<GoodsCell>('GoodsCell');
      cell.initView();
      cell.showType = type;
      cell.vo = [id, num];
      return this.cellList.addChild(cell);
    });
    this.scr.toStart();
    this.nothing.visible = !things.length;
  }

  private choose(cell: GoodsCell | undefined): void {
    if (!cell?.vo) return;
    const info = { showType: cell.showType, buttonType: PUT_ON, item_id: Number(cell.vo[0]), urid: this.urid };
    App.ViewManager.open(ViewConst.HeroInfoItemSelectView, [Object.assign(new HeroInfoVo(), info)]);
  }

  private clear(): void {
    for (const cell of this.cells) ObjectPool.giveBack(cell);
    this.cells = [];
  }
  override close(): void {
    super.close();
    this.clear();
  }
}
defineClass('HeroInfoItemTipsView', HeroInfoItemTipsView);
