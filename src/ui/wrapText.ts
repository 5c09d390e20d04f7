import { GlobalData } from '#core/GlobalData';
import type { Label } from '#engine/Label';

/** Chinese lines are filled to their ends; in all other languages words stay whole. */
export function wrapText(...labels: Label[]): void {
  const atWords = !GlobalData.LANGUAGE.startsWith('zh');
  for (const label of labels) label.wordWrap = atWords;
}
