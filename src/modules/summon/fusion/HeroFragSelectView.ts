import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import type { BagEntry } from '#data/BagData';
import { GameEvent } from '#data/GameEvent';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseChipList, BaseChipRateList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { ResType } from '#data/enums';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { defineWindow } from '#modules/activity/api';
import type { FragCell } from '#modules/bag/bag/FragCell';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import type { HeroFragSelectSkin } from './FragmentSkins';

const HERO = 1;
/** Of the window's height, what isn't list, and a row of the list. */
const [FRAME, ROW, COLUMNS] = [130, 130, 4];

/** The fragments that can become a hero for a slot: a certain one, or any of its stars and element. */
function fragmentsFor({ id, quality, element }: PrizeVo): BagEntry[] {
  const rowOf = ([chip]: BagEntry) => BaseChipList.getInfo(chip);
  return Object.values(App.BagData.fragments)
    .filter((entry) => {
      const row = rowOf(entry);
      if (!row || row.chip_ty !== HERO || row.collect_num <= 0) return false;
      if (row.chip_quality !== quality || row.role_element !== element) return false;
      const targets = BaseChipRateList.GetTargetList(row.chip_id) ?? [];
      return !id || targets.some(({ target_id }) => target_id === id);
    })
    .sort((a, b) => b[0] - a[0]);
}

export interface HeroFragSelectView extends Parts<typeof HeroFragSelectSkin> {}

/** Makes the hero whom a slot misses of fragments. */
export class HeroFragSelectView extends PopUp {
  protected readonly skinFile = 'HeroFragSelectSkin';
  private wanted: PrizeVo | null = null;

  override initUI(): void {
    super.initUI();
    this.isShowMask = true;
    this.whenReady(this.heroList, ({ target }) => {
      const cell = this.cellOf(target as Node);
      if (cell?.vo) this.choose(cell.vo);
    });
    this.heroList.addEventListener(TouchEvent.BEGIN, ({ target }: TouchEvent) => {
      const cell = this.cellOf(target as Node);
      if (cell) this.playCellEffect(cell);
    });
  }

  override open(wanted: PrizeVo): void {
    super.open();
    this.wanted = wanted;
    this.BagDataUpdate();
    this.whileOpen.event(GameEvent.BAG_DATA_UPDATE, this.BagDataUpdate);
    this.whileOpen.add(() => GlobalData.cacheGroupChildren(this.heroList));
  }

  BagDataUpdate(): void {
    if (!this.wanted) return;
    this.scr.stop();
    GlobalData.cacheGroupChildren(this.heroList);
    const entries = fragmentsFor(this.wanted);
    this.emptyTxt.visible = !entries.length;
    this.fit(entries.length);
    for (const entry of entries) {
      const cell = ObjectPool.pop<FragCell>('FragCell', ResType.Fragment);
      cell.showType = ResType.Fragment;
      cell.initView();
      cell.vo = entry;
      this.heroList.addChild(cell);
    }
  }

  /** The window is as high as its fragments need, about the same middle. */
  private fit(kinds: number): void {
    const highest = this.skin.height;
    const height = Math.min(highest, FRAME + ROW * Math.max(2, Math.ceil(kinds / COLUMNS)));
    Object.assign(this.group, { height, originY: height / 2, y: highest / 2 });
  }

  private cellOf(target: Node): FragCell | undefined {
    let node: Node | null = target;
    while (node && node.parent !== this.heroList) node = node.parent;
    return (node as FragCell | null) ?? undefined;
  }

  private choose([id, count]: BagEntry): void {
    if (count < (BaseChipList.getInfo(id)?.collect_num ?? Infinity)) say(words.youNeedMorePieces190123);
    else App.ViewManager.open(ViewConst.HeroFragCallView, [[id, count], ResType.Fragment]);
  }

  override close(): void {
    super.close();
    this.wanted = null;
  }
}
defineWindow('HeroFragSelectView', HeroFragSelectView);
