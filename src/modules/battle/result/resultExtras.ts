import { fightKind } from '#modules/battle/kinds';
import type { GuildScore } from '#modules/battle/replay/report';

const BONUS = 2000;

/** The points of a guild war with the bonus apart, where there is one in them; empty when there were none. */
export function guildScore({ score = 0, double_state, rate = 1 }: GuildScore = {}): string {
  if (!score) return '';
  const bonus = Number(double_state) === 1 ? BONUS * rate : BONUS;
  return score < bonus ? `+${score}` : `${score - bonus} + ${bonus}`;
}

/** Where the rewards of a battle's kind are shown; where the player's own damage counts there are none. */
export function prizeGroupOf(battle: number): 'prizeGp' | 'prizeC' | 'bossPrizeC' | null {
  const { result } = fightKind(battle);
  if (result === 'points') return 'prizeC';
  if (result === 'bossDamage') return 'bossPrizeC';
  return result === 'ownDamage' ? null : 'prizeGp';
}
