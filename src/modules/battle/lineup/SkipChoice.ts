import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { fightKind } from '#modules/battle/kinds';
import { type LineupArg, isDefence, isThreeTeams } from './fightRequests';
import { say } from '#ui/alerts/say';

const NEEDED_VIP = 1;

/** Whether the fight is shown. The choice is kept for each player. */
export class SkipChoice {
  readonly isShown: boolean;
  isOn = false;
  private readonly key: string;

  constructor(arg: LineupArg) {
    const { uid } = GlobalData.selfRoleVo;
    const choice = isDefence(arg) || isThreeTeams(arg) ? undefined : fightKind(arg.type).skipChoice;
    this.key = choice === 'own' ? `${uid}isBattleSkip_${arg.lineupType}` : `${uid}isBattleSkip`;
    this.isShown = choice !== undefined;
    if (!choice) return;
    if (this.isAllowed)
      this.isOn =
        GlobalData.getLocalItem(this.key) === 'true' ||
        (choice === 'shared' && Boolean(peerOf('BattleUtils').isSaodang));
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
    peerOf('BattleUtils').isSaodang = this.isOn;
    fightKind(type).skips?.(this.isOn);
  }
}
