import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ResType } from '#data/enums';
import { BaseArtifactList, BaseItemList, BasePropList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { BaseCell } from './BaseCell';
import type { GoodsCellSkin } from './HeadSkins';

export interface GoodsCell extends Parts<typeof GoodsCellSkin> {}

interface Looks {
  icon: string;
  quality: number;
  star?: number;
  profession?: number;
}

/** How a thing of the bag looks, by the kind that the cell shows. */
const looks: Record<number, (id: number) => Looks | undefined> = {
  [ResType.Equipment](id) {
    const row = BaseItemList.getInfo(id);
    return (
      row && { icon: row.item_no, quality: row.item_quality, star: row.item_star, profession: row.item_profession }
    );
  },
  [ResType.Prop](id) {
    const row = BasePropList.getInfo(id);
    return row && { icon: row.prop_no, quality: row.prop_quality };
  },
  [ResType.Artifact](id) {
    const row = BaseArtifactList.getInfo(id);
    return row && { icon: row.artifact_no, quality: row.artifact_quality, star: row.artifact_star };
  },
};

/** A square of the bag: a thing's id and how many there are. */
export class GoodsCell extends BaseCell<readonly [id: number | string, num: number | string]> {
  constructor(showType = 0) {
    super('GoodsCellSkin');
    this.showType = showType;
    this.initView();
  }

  initView(): void {
    Object.assign(this, { alpha: 1, visible: true, x: 0, y: 0, scaleX: 1, scaleY: 1 });
    this.numTxt.visible = true;
    this.numTxt.text = '';
    this.dianImg.visible = this.profession.visible = false;
  }

  override get vo(): readonly [id: number | string, num: number | string] | null {
    return this.record;
  }
  override set vo(vo: readonly [id: number | string, num: number | string] | null) {
    this.record = vo;
    this.clear();
    if (!vo) return;
    const [id, num] = vo;
    const look = looks[this.showType]?.(Number(id));
    if (look) {
      this.icon.source = look.icon;
      this.quality.source = `base-cellNormal${look.quality}`;
      this.star.source = look.star === undefined ? '' : `base-S${look.star}`;
      this.profession.visible = Number(look.profession) > 0;
      if (this.profession.visible) this.profession.source = `base-zhiye${look.profession}`;
    }
    this.numTxt.text = App.MathUtils.numberStr(Number(num) || 0);
    this.numTxt.y = this.star.source ? 58 : 78;
  }

  private clear(): void {
    for (const part of [this.icon, this.star, this.quality]) part.source = '';
    this.profession.visible = this.dianImg.visible = false;
  }
  showHideNumTxt(shown: boolean): void {
    this.numTxt.visible = shown;
  }
  showDian(shown: boolean): void {
    this.dianImg.visible = shown;
  }

  override dispose(): void {
    this.record = null;
    this.clear();
    super.dispose();
  }
}
defineClass('GoodsCell', GoodsCell);
