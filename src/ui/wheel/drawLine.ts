import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import { escapeMarkup } from '#engine/markup';

// Colours that can be read on paper.
const [WHO, WHAT] = ['0x9a7a5e', '0xa8461a'];

/** A line of a log: who got what, as markup. The player's name is foreign: nothing in it counts as markup. */
export function drawLine(name: string, prize: string, color = WHAT): string {
  const inColor = (own: string, text: string): string => `<font color = ${own} >${text}</font>`;
  const got = BaseMessagesList.getMessage(words.got21013);
  return `${inColor(WHO, escapeMarkup(String(name)))} ${inColor(WHO, got)} ${inColor(color, prize)}\n`;
}
