import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { filesIn } from '#tools/files';

/** They hold a text in several languages, or the languages' own names. */
const tables = [
  'core/DateUtils.ts',
  'core/LoadingLangUtil.ts',
  'data/LangType.ts',
  'modules/guild/join/GuildJoinSkins.ts',
  'net/login/loginWords.ts',
  'net/login/maintenance.ts',
];
/** Only players of Chinese channels read what they say. */
const chinese = [
  'data/BaseMessagesList.ts',
  'modules/offers/redPackets/CashRedpacketItem.ts',
  'modules/offers/redPackets/CashRedpacketMainView.ts',
  'modules/platform/follow/wxPublicController.ts',
  'modules/platform/follow/wxPublicSkin.ts',
  'net/FangView.ts',
  'platform/adapters/QQUtil.ts',
  'platform/adapters/SdkAdapter.ts',
  'platform/adapters/sdk.ts',
  'platform/adapters/webSdk.ts',
];
/** Only developers read what they say. */
const logs = ['core/DebugUtils.ts', 'core/adapters.ts', 'net/crashes.ts'];
/** A price in yuan, buttons of Chinese channels among those of all, and what testers read of a product that isn't there. */
const others = ['元', '福利', '登录红包', '不存在log'];

const words = /'[^'\n]*'|"[^"\n]*"|`[^`]*`/g;
const isChinese = (text: string): boolean => /\p{Script=Han}/u.test(text);

/** The Chinese texts of a file that players abroad may meet. */
function chineseTexts(code: string): string[] {
  const lines = code
    .replaceAll(/^\s*(\/\/|\/?\*).*$|\s\/\/ .*$/gm, '')
    .replaceAll(/(Log\.trace|sendToNativeBugly)\W.*/g, '');
  return (lines.match(words) ?? []).filter(isChinese);
}

test('nobody but Chinese players meets a text that is written in Chinese only', () => {
  const exempt = new Set([...tables, ...chinese, ...logs]);
  const files = filesIn('src').filter(
    (file) => /(?<!\.test|\.preview)\.ts$/.test(file) && !exempt.has(file.slice('src/'.length)),
  );
  const found = files.flatMap((file) =>
    chineseTexts(readFileSync(file, 'utf8'))
      .filter((text) => !others.some((one) => text.includes(one)))
      .map((text) => `${file}: ${text}`),
  );
  expect(found).toEqual([]);
  expect(chineseTexts("toast('复制成功'); // 'ok'\nLog.trace('好');\n/** '好' */\nlabel = `${a}折`;")).toEqual([
    "'复制成功'",
    '`${a}折`',
  ]);
});
