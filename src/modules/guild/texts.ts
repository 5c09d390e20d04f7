import { GlobalData } from '#core/GlobalData';
import type { Input } from '#engine/Input';
import { QudaoCons } from '#platform/QudaoCons';
import { LONGEST_NAME } from './replies';

/** Where players of many languages meet, guilds say which one is theirs. */
export function hasTongues(): boolean {
  const { quDao } = GlobalData;
  return QudaoCons.isHaiwaiAndroid(quDao) || QudaoCons.isHaiwaiIOS(quDao) || QudaoCons.isTest(quDao);
}

/** A guild's name as it is sent: some channels take no blanks at all. */
export function withoutBlanks(name: string): string {
  const { quDao } = GlobalData;
  const isStrict = QudaoCons.isGuoNei(quDao) || QudaoCons.isGuoNeiIOS(quDao) || QudaoCons.isTest(quDao);
  return isStrict ? name.replace(/[ \u3000]/g, '') : name;
}

/** Lets a field take only what a guild can be called, and shows what becomes of blanks. */
export function takesName(field: Input): void {
  field.maxLength = LONGEST_NAME;
  field.addEventListener('focusOut', () => (field.text = withoutBlanks(field.text)));
}
