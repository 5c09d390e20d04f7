import { App } from '#core/App';
import { HelpTipVo } from '#ui/tips/records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import { drawLine } from './drawLine';

/** Who has won which goods of a wheel. */
export interface WonEntry {
  c: string;
  e: number;
}

// Colours that can be read on paper.
const colors: Record<number, string> = { 4: '0x811daa', 5: '0xa8461a' };
const OTHERS = '0xc0392b';

/** Opens the log of a wheel. `prizeOf`: what its goods are. */
export function openWonLog(entries: readonly WonEntry[] = [], prizeOf: (goods: number) => PrizeVo | undefined): void {
  const lines = entries.flatMap(({ c, e }) => {
    const prize = prizeOf(e);
    if (!prize) return [];
    return drawLine(c, `${prize.name} x${prize.num}`, colors[prize.quality] ?? OTHERS);
  });
  const title = BaseMessagesList.getMessage(words.rewardLog21012);
  App.ControllerManager.open('BaseTipController', new HelpTipVo(lines.join(''), title, true));
}
