import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { fightKind } from '#modules/battle/kinds';
import { say } from '#ui/alerts/say';
import { type LineupArg, isDefence, isThreeTeams } from './fightRequests';

const NEEDED_VIP = 1;

/** Why the player may not skip: a message and what stands in it. */
export type Refusal = [message: number, ...values: number[]];

/** Whether the fight is shown. The choice is kept for each player. */
export class SkipChoice {
  readonly isShown: boolean;
  isOn = false;
  private readonly key: string;

  constructor(protected readonly arg: LineupArg) {
    const { uid } = GlobalData.selfRoleVo;
    const choice = isDefence(arg) || isThreeTeams(arg) ? undefined : this.choice();
    this.key = choice === 'own' ? `${uid}isBattleSkip_${arg.lineupType}` : `${uid}isBattleSkip`;
    this.isShown = choice !== undefined;
    if (!choice) return;
    if (this.refusal()) this.forget(this.key);
    else
      this.isOn =
        GlobalData.getLocalItem(this.key) === 'true' ||
        (choice === 'shared' && Boolean(peerOf('BattleUtils').isSaodang));
  }

  protected choice(): 'shared' | 'own' | undefined {
    return fightKind(this.arg.type).skipChoice;
  }
  protected refusal(): Refusal | null {
    return GlobalData.selfRoleVo.vip < NEEDED_VIP ? [words.reachVipToUse20109, NEEDED_VIP] : null;
  }
  /** What the player once chose is open to them no more. */
  protected forget(key: string): void {
    GlobalData.setLocalItem(key, 'false');
  }

  toggle(): void {
    const refusal = this.refusal();
    if (refusal) say(...refusal);
    else this.isOn = !this.isOn;
  }

  /** The fight begins: those who show it ask for the choice. */
  store({ type }: LineupArg): void {
    if (this.isShown) GlobalData.setLocalItem(this.key, String(this.isOn));
    peerOf('BattleUtils').isSaodang = this.isOn;
    fightKind(type).skips?.(this.isOn);
  }
}
