import { GlobalData } from '#core/GlobalData';
import type { Label } from '#engine/Label';

export const isChinese = (): boolean => GlobalData.LANGUAGE.startsWith('zh');

/** Chinese lines are filled to their ends; in all other languages words stay whole. */
export function wrapText(...labels: Label[]): void {
  const atWords = !isChinese();
  for (const label of labels) label.wordWrap = atWords;
}
