import { CommonConfig } from '#core/CommonConfig';
import { remote } from '#core/remote';
import { PlatformCons } from '#data/enums';
import { after } from '#engine/clock';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './InvitationController';
import type { Guest, MineReply, PrizesReply, PrizeState } from './replies';

const guests: Guest[] = [
  ['MossyPebble', 504, 24],
  ['WWWWWWWWWWWWWW', 487, 112],
].map(([nickname, txid, level], at) => ({
  ...{ nickname: String(nickname), txid: Number(txid), level: Number(level) },
  ...{ uid: at + 2, sid: 1, combat: 184_200 - 90_000 * at },
}));
const counted: PrizeState[] = [1000, 2000, 3000, 4000, 5000, 6000].map((a, at) => ({
  a,
  b: at === 1 ? 2 : 0,
  c: at ? 0 : 10,
}));

const invitation = (tab: number, replies: Record<number, unknown> = {}, level = 20) =>
  feature('InvitationController', {
    player: { level },
    replies: {
      [P.SHAREINVITE_SHOWMYINVITE_UP]: { a: '10K4', b: guests } satisfies MineReply,
      [P.SHAREINVITE_SHOWINVITEPRIZES_UP]: { b: counted } satisfies PrizesReply,
      [P.SHAREINVITE_SHOWBEINVITEPRIZES_UP]: {
        b: [7000, 8000, 9000].map((a, at) => ({ a, b: 2 - at })),
        c: { ...guests[0]!, invite_code: '10K7' },
      } satisfies PrizesReply,
      ...replies,
    },
    before: () => void (CommonConfig.platform = PlatformCons.WEI_XIN),
    after: () => void (tab && after(700, () => remote.tap(`InvitationMainView.tabGroup[${tab}]`))),
  });

export const previews = {
  Invitation: invitation(0),
  InvitationNone: invitation(0, { [P.SHAREINVITE_SHOWMYINVITE_UP]: { a: '10K4', b: [] } }, 40),
  InvitationRewards: invitation(1),
  InvitationGifts: invitation(2),
};
