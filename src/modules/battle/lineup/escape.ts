import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseFormula } from '#data/BaseFormula';

/** Higher up every fight is shown. */
const LAST_FLOOR = 50;

/** A much stronger team may win a floor of the tower without a fight that is shown. */
export function rollEscape(own: number, enemy: number, isSkipped: boolean): boolean {
  const isSure = (peerOf('TowerUtil').floors ?? 0) <= LAST_FLOOR && !isSkipped && enemy > 0 && own > enemy;
  GlobalData.isEscape = isSure && App.RandomUtils.limit(0, 1) <= BaseFormula.calcJumpTower(own, enemy);
  return GlobalData.isEscape;
}
