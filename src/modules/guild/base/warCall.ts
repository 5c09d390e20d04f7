import { GlobalData } from '#core/GlobalData';
import type { GB_ShowVo } from '#modules/guild/war/GuildBattleVo';

/** Officers are asked to sign their guild up, fighters to come to the war. */
export const [SIGN_UP, TO_BATTLE] = [1, 2] as const;
export type WarCall = typeof SIGN_UP | typeof TO_BATTLE;

const LEAGUE_ROUNDS = 21;
const OFFICERS = [1, 2];
/** What was shown in a season is remembered on this device. */
const [SEASON, IN_LEAGUE, IN_FINALS] = ['mseason', 'crossAlert20', 'crossAlert21'];

const read = (key: string): string | null => GlobalData.getLocalItem(`${GlobalData.selfRoleVo.uid}${key}`);
const write = (key: string, value: string | number): void =>
  GlobalData.setLocalItem(`${GlobalData.selfRoleVo.uid}${key}`, String(value));

/** The call that is due, if any. It counts as shown from then on. */
export function dueCall(war: GB_ShowVo): WarCall | null {
  const { mSeason, mRound, mBattleState, mGuildState, mPlayerState } = war;
  if (Number(read(SEASON) || 0) !== mSeason) {
    write(SEASON, mSeason);
    write(IN_LEAGUE, 'false');
    write(IN_FINALS, 'false');
  }
  const isLeague = mRound >= 1 && mRound <= LEAGUE_ROUNDS;
  const canSignUp = Number(mGuildState) === 0 && (mBattleState === 1 || isLeague);
  if (canSignUp && OFFICERS.includes(GlobalData.selfRoleVo.guild_position) && GlobalData.is_guildwar) {
    GlobalData.is_guildwar = false;
    return SIGN_UP;
  }
  const fights = mBattleState === 2 && mGuildState === 1 && mPlayerState === 1 && mRound >= 1;
  const shown = isLeague ? IN_LEAGUE : IN_FINALS;
  if (!fights || !['', 'false'].includes(read(shown) ?? '')) return null;
  write(shown, 'true');
  return TO_BATTLE;
}
