import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import type { LineupArg } from './fightRequests';
import { say } from '#ui/alerts/say';

/** These kinds share one choice. */
const common = new Set<number>([
  Lineup.ACTIVE_COPY,
  Lineup.VS_FRIEND_BOSS,
  Lineup.HOMESTEAD_MONSTER,
  Lineup.WORLD_BOSS,
]);
/** These have one each. */
const apart = new Set<number>([Lineup.BRAVE_COPY, Lineup.ARENA_ATTACK]);

const NEEDED_VIP = 1;

/** Whether the fight is shown. The choice is kept for each player. */
export class SkipChoice {
  readonly isShown: boolean;
  isOn = false;
  private readonly key: string;

  constructor({ type, lineupType }: LineupArg) {
    const { uid } = GlobalData.selfRoleVo;
    const isApart = apart.has(lineupType);
    this.key = isApart ? `${uid}isBattleSkip_${lineupType}` : `${uid}isBattleSkip`;
    const isOffered = isApart || common.has(lineupType) || type === Battle.SPACE_CAMP;
    this.isShown = isOffered && type !== Battle.CROSS_SERVER_MATCH;
    if (!isOffered) return;
    if (this.isAllowed)
      this.isOn =
        GlobalData.getLocalItem(this.key) === 'true' || (!isApart && Boolean(peerOf('BattleUtils').isSaodang));
    else GlobalData.setLocalItem(this.key, 'false');
  }

  private get isAllowed(): boolean {
    return GlobalData.selfRoleVo.vip >= NEEDED_VIP;
  }

  toggle(): void {
    if (this.isAllowed) this.isOn = !this.isOn;
    else say(20109, NEEDED_VIP);
  }

  /** The fight begins: those who show it ask for the choice. */
  store({ type }: LineupArg): void {
    if (this.isShown) GlobalData.setLocalItem(this.key, String(this.isOn));
    const battle = peerOf('BattleUtils');
    battle.isSaodang = this.isOn;
    const friend = peerOf('FriendUtil').battleData;
    if (friend && (type === Battle.VS_FRIEND_BOSS || type === Battle.FRIEND_SMALL_MONSTER))
      friend.isSaodang = this.isOn;
    if (battle.battleDataOther && type === Battle.MONTH_BOSS) battle.battleDataOther.isSaodang = this.isOn;
  }
}
