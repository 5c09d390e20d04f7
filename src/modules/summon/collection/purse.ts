import { App } from '#core/App';
import type { Cleanup } from '#core/Cleanup';
import { GameEvent } from '#data/GameEvent';
import { ResType } from '#data/enums';
import type { Label } from '#engine/Label';

/** What the bonuses are paid with: points for the one that all heroes have, crystals for those of professions. */
export const [HALL_POINT, HALL_CRYSTAL] = [37, 40] as const;

export const held = (prop: number): number => App.BagData.getNumsInBag(ResType.Prop, prop);

/** Shows how many of both the player has, for as long as the window is open. */
export function showPurse(whileOpen: Cleanup, points: Label, crystals: Label, changed?: () => void): void {
  const count = (): void => {
    points.text = App.MathUtils.numberStr(held(HALL_POINT));
    crystals.text = App.MathUtils.numberStr(held(HALL_CRYSTAL));
    changed?.();
  };
  whileOpen.event(GameEvent.BAG_DATA_UPDATE, count);
  count();
}
