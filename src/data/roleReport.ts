import { CommonConfig } from '#core/CommonConfig';
import { definedClasses } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { QudaoCons } from '#platform/QudaoCons';
import { PlatformCons } from './enums';

type Call = [adapter: string, method: string, event?: string];

const quickGames: Record<number, string> = {
  [QudaoCons.H5_XIAOMI]: 'QGUtil',
  [QudaoCons.H5_UC]: 'UCUtil',
  [QudaoCons.H5_HUAWEI]: 'UCUtil',
  [QudaoCons.H5_OPPO]: 'OppoUtil',
  [QudaoCons.H5_MEIZU]: 'OppoUtil',
  [QudaoCons.H5_VIVO]: 'VivoUtil',
};

/** What a role does, in the words of the platforms: most of them, the web portal, and two channels of one platform. */
const moments = {
  create: { event: 'roleCreate', web: 'createRole', qq: undefined, qq2: ['QQUtil', 'createRole'] as Call },
  enter: { event: 'enterGame', web: 'enterServer', qq: 'role_login', qq2: undefined },
  levelUp: { event: 'roleUplevel', web: 'levelUp', qq: 'role_rank', qq2: ['QQUtil', 'levelUp'] as Call },
  rename: { event: 'changeName', web: undefined, qq: undefined, qq2: undefined },
};

function callFor(moment: keyof typeof moments): Call | undefined {
  const { event, web, qq, qq2 } = moments[moment];
  const channel = GlobalData.quDao;
  switch (CommonConfig.platform) {
    case PlatformCons.WEI_XIN:
      return ['WXUtil', 'report', event];
    case PlatformCons.WEIXIN_WEB:
      return ['WXWebUtil', 'report', event];
    case PlatformCons.QQ:
      if (channel === QudaoCons.QQ2) return qq2;
      return channel === QudaoCons.QQ && qq ? ['QQUtil', 'logReport', qq] : undefined;
    case PlatformCons.MIX:
      return quickGames[channel] ? [quickGames[channel], 'report', event] : undefined;
    case PlatformCons.WEB:
      return web ? ['WebUtil', 'report', web] : undefined;
    default:
      return undefined;
  }
}

/** Tells a mini-game platform or web portal of the player's role. The native shell hears of it in other ways. */
export function reportRole(moment: keyof typeof moments, oldName?: string): void {
  const [adapter, method, event] = callFor(moment) ?? [];
  const found =
    adapter && (definedClasses().get(adapter) as unknown as Record<string, (event?: string, oldName?: string) => void>);
  if (found && method) found[method]?.(...(oldName === undefined ? [event] : [event, oldName]));
}
