import { GuardedJSON } from '#data/GuardedJSON';
import { BaseSceneList } from '#data/tables';
import type { Label } from '#engine/Label';

/** What a stage brings every five seconds. */
export interface IdleRates {
  gold: number;
  spirit: number;
  exp: number;
}

const SPIRIT = '1';

export function idleRates(stage: number): IdleRates {
  const text = BaseSceneList.getInfo(stage)?.h_prizes;
  const rates = text ? GuardedJSON.parse<{ g?: number; e?: number; p?: Record<string, number[]> }>({}, text) : null;
  return { gold: rates?.g ?? 0, spirit: rates?.p?.[SPIRIT]?.[0] ?? 0, exp: rates?.e ?? 0 };
}

export function drawRates(
  view: { goldTxt: Label; spiritTxt: Label; expTxt: Label },
  { gold, spirit, exp }: IdleRates,
): void {
  view.goldTxt.text = `+${gold}/5s`;
  view.spiritTxt.text = `+${spirit}/5s`;
  view.expTxt.text = `+${exp}/5s`;
}
