import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { PrizeParser } from '#data/PrizeParser';
import * as words from '#data/words';
import { Label } from '#engine/Label';
import { Picture } from '#engine/Picture';
import type { Parts } from '#engine/parts';
import { text } from '#ui/kit/text';
import { layPrizes } from '#ui/rewards/prizeCells';
import { PopUp } from '#ui/PopUp';
import type { BattleGiftPreSkin } from './BattleGiftSkins';
import type { StageRow } from './boxes';

export interface BattleGiftPreView extends Parts<typeof BattleGiftPreSkin> {}

const [SCALE, PITCH, CELL] = [0.8, 108, 108] as const;

/** What the hero gift holds. */
export class BattleGiftPreView extends PopUp {
  protected readonly skinFile = 'BattleGiftPreSkin';
  protected override readonly grows = false;
  protected override readonly shrinks = false;
  override initUI(): void {
    super.initUI();
    this.nameTxt0.msg = words.melsansParcel312998;
  }

  override open(stage: StageRow): void {
    super.open();
    this.empty();
    const prizes = PrizeParser.parse(stage?.box_prizes);
    for (const [at, cell] of layPrizes(this.prizeC, prizes, { scale: SCALE, pitch: PITCH, columns: 1 }).entries()) {
      cell.showHideNumTxt(false);
      const prize = prizes[at];
      const y = at * PITCH;
      const row = { source: 'row_paper', x: -8, y: y - 6, width: 340, height: 104 };
      this.prizeC.addChildAt(Object.assign(new Picture(), row), 0);
      const beside = { x: CELL * SCALE + 16, width: 220, fit: true };
      this.prizeC.addChild(Object.assign(new Label(), { ...text.row, ...beside, y: y + 14, text: prize?.name ?? '' }));
      this.prizeC.addChild(
        Object.assign(new Label(), { ...text.number, ...beside, y: y + 44, text: `X${prize?.num ?? 1}` }),
      );
    }
  }

  private empty(): void {
    GlobalData.cacheGroupChildren(this.prizeC);
    this.prizeC.removeChildren();
  }
  override close(): void {
    super.close();
    this.empty();
  }
}
defineClass('BattleGiftPreView', BattleGiftPreView);
