import { expect, test } from 'vitest';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { shownButtons } from './shownButtons';

test.each([
  ['a guest of the test channel', 0, 1, 0, 'regBtn joinGroupBtn langBtn exitBtn feedbackBtn'],
  ['a registered account there', 0, 1, 1, 'chgpwBtn joinGroupBtn langBtn exitBtn feedbackBtn'],
  ['an Android store at home', 0, 2, 0, 'exitBtn feedbackBtn'],
  ['an Android store abroad', 0, 5601, 0, 'joinGroupBtn langBtn exitBtn feedbackBtn'],
  ['an iOS store abroad', 0, 20_000, 1, 'joinGroupBtn langBtn exitBtn feedbackBtn'],
  ['a mini game', 1, 101, 0, 'contactServiceBtn'],
  ['a quick game', 5, 302, 0, ''],
])('buttons for %s', (_, platform, channel, ty, shown) => {
  const former = { platform: CommonConfig.platform, quDao: GlobalData.quDao };
  CommonConfig.platform = platform;
  settings.pages.community = { default: 'https://example.com' };
  GlobalData.quDao = channel;
  GlobalData.selfRoleVo.ty = ty;
  const names = Object.entries(shownButtons()).flatMap(([name, isShown]) => (isShown ? name : []));
  CommonConfig.platform = former.platform;
  GlobalData.quDao = former.quDao;
  expect(names.join(' ')).toBe(shown);
});
