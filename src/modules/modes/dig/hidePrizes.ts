import { effects } from '#core/effects';
import { UIEffect } from '#core/UIEffect';
import type { PrizeVo } from '#data/PrizeVo';
import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';
import { giveBackCells, takePrizeCell } from '#ui/rewards/prizeCells';
import { Group } from '#engine/Group';
import { cellPoint } from './layLayer';
import type { TreasureMainView } from './TreasureMainView';

const [SLOT_SCALE, CELL_SCALE] = [0.9813, 0.85];
/** Where all meet to be mixed. */
const MIDDLE = { x: 236, y: 236 };

/**
 * The chosen grand prize flies to the others; all turn over and are mixed. `hidden` runs when the first ones are turning:
 * the layer may be laid anew from then on.
 */
export function hidePrizes(
  view: TreasureMainView,
  grand: readonly PrizeVo[],
  { hidden, done }: { hidden: () => void; done: () => void },
): void {
  const { cellG, grandG } = view;
  const sky = view.addChild(Object.assign(new Group(), { takesTouch: false, childrenTakeTouch: false }));
  const clear = (): void => {
    giveBackCells(sky);
    sky.parent?.removeChild(sky);
  };
  view.whenClosed(clear);

  const turn = (): void => {
    clear();
    const [first, ...others] = view.treasureCellArr;
    if (!first) return done();
    first.showFace(grand);
    view.later(400, () => {
      first.addEffect_1225();
      first.turn(() => first.removeEffect_1225());
      for (const cell of others) cell.turn(() => {});
      view.later(1200, mix);
    });
    view.later(1000, hidden);
  };
  const mix = (): void => {
    for (const cell of view.treasureCellArr) {
      if (!cell.isDig) cell.cover();
      cell.removeGrandEff();
      Tween.of(cell).to(MIDDLE, 300).wait(300).to(cellPoint(cell.numID), 300);
    }
    const light = Object.assign(new UIEffect(effects.digWhirl, 1), { x: 281, y: 281 });
    light.setScale(2);
    cellG.addChild(light);
    done();
  };

  const [prize] = grand;
  if (!prize) return turn();
  const at = (part: typeof cellG): { x: number; y: number } => {
    const { x, y } = part.localToStage(0, 0);
    return view.stageToLocal(x, y);
  };
  const icon = sky.addChild(takePrizeCell(prize, SLOT_SCALE));
  Object.assign(icon, at(grandG));
  icon.addEffect_1221();
  Tween.of(icon)
    .to({ ...at(cellG), scaleX: CELL_SCALE, scaleY: CELL_SCALE }, 660, Ease.sineIn)
    .call(() => {
      icon.addEffect_1222();
      view.later(500, turn);
    });
}
