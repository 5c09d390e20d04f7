import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import { BaseArtifactList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { PrizeCell } from '#ui/cells/PrizeCell';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { BagController } from './BagController';
import type { BagArtifactPreSkin } from './BagSkins';

const SIZE = 108;

/** An artifact; a tap tells what it does. */
export class BagArtifactPreCellItem extends ItemRendererBase<PrizeVo> {
  readonly cell = new PrizeCell();

  constructor() {
    super();
    this.width = this.height = SIZE;
    this.addChild(this.cell);
  }
  protected override dataChanged(): void {
    this.cell.vo = this.data;
    this.cell.showHideNumTxt(this.data.showNum);
  }
  override dispose(): void {
    this.cell.vo = null;
    super.dispose();
  }
}
defineClass('BagArtifactPreCellItem', BagArtifactPreCellItem);

/** Every artifact as it is with all its stars, the plainest first; 0 stands for all qualities. */
function albumOf(quality: number): PrizeVo[] {
  return Object.values(BaseArtifactList.list)
    .filter((row) => row.artifact_star === BaseArtifactList.starMax)
    .filter((row) => !quality || row.artifact_quality === quality)
    .sort((a, b) => a.artifact_quality - b.artifact_quality || a.artifact_id - b.artifact_id)
    .map((row) => {
      const vo = new PrizeVo(ResType.Artifact, row.artifact_id, 1);
      vo.showNum = false;
      return vo;
    });
}

export interface BagArtifactPreView extends Parts<typeof BagArtifactPreSkin> {}

/** The album of all artifacts, whether the player has them or not. */
export class BagArtifactPreView extends PopUp<BagController> {
  protected readonly skinFile = 'BagArtifactPreSkin';

  override open(): void {
    super.open();
    const filter = new ButtonGroup(this.qualityC, -1).onFilter((index) => this.fill(index + 1));
    this.whileOpen.add(() => filter.dispose());
    this.emptyAtClose(this.list);
    this.fill(0);
  }

  private fill(quality: number): void {
    this.scr.stop();
    fillList(this.list, BagArtifactPreCellItem, albumOf(quality), this.nothing);
    this.list.scrollY = 0;
  }
}
defineClass('BagArtifactPreView', BagArtifactPreView);
