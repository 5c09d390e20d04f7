import { App } from '#core/App';
import { HelpTipVo } from '#core/records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import { escapeMarkup } from '#engine/markup';

/** Who has won which goods of a wheel. */
export interface WonEntry {
  c: string;
  e: number;
}

// Colours that can be read on paper.
const TEXT = '0x9a7a5e';
const colors: Record<number, string> = { 4: '0x811daa', 5: '0xa8461a' };
const OTHERS = '0xc0392b';

/** Opens the log of a wheel. `prizeOf`: what its goods are. */
export function openWonLog(entries: readonly WonEntry[] = [], prizeOf: (goods: number) => PrizeVo | undefined): void {
  const inColor = (color: string, text: string): string => `<font color = ${color}>${text}</font>`;
  const got = inColor(TEXT, BaseMessagesList.getMessage(words.got21013));
  const lines = entries.flatMap(({ c, e }) => {
    const prize = prizeOf(e);
    if (!prize) return [];
    const won = inColor(colors[prize.quality] ?? OTHERS, `${prize.name} x${prize.num}`);
    return `${inColor(TEXT, escapeMarkup(String(c)))} ${got} ${won}\n`;
  });
  const title = BaseMessagesList.getMessage(words.rewardLog21012);
  App.ControllerManager.open('BaseTipController', new HelpTipVo(lines.join(''), title, true));
}
