import { messageWith } from '#data/messageWith';
import * as words from '#data/words';
import { isOfficer } from '#modules/guild/api';
import type { GB_ShowVo } from './GuildBattleVo';

/** The league's rounds; those of the playoffs follow. */
export const LEAGUE_ROUNDS = 22;
/** Until this round guilds may still sign up. */
const LAST_SIGN_UP = 21;
export const [SIGN_UP, SEASON] = [1, 2];
const LAST_HOUR = 3600;

export const takesPart = ({ mGuildState }: GB_ShowVo): boolean => Number(mGuildState) === 1;

export function roundText({ mBattleState, mRound }: GB_ShowVo): string {
  if (mBattleState === SIGN_UP) return messageWith(words.signUp21412);
  return mRound <= LEAGUE_ROUNDS
    ? messageWith(words.leagueRound21408, mRound)
    : messageWith(words.playoffRound21409, mRound - LEAGUE_ROUNDS);
}

/** What the countdown is for; `left` are its seconds. */
export function timeTip({ mBattleState }: GB_ShowVo, left: number): number {
  if (mBattleState === SIGN_UP) return words.signUpEndsIn21401;
  return left > 0 && left <= LAST_HOUR && mBattleState === SEASON
    ? words.lastHourRoundEnds21445
    : words.roundEndsIn21400;
}

export const hasLastRound = (war: GB_ShowVo): boolean =>
  war.mBattleState !== SIGN_UP && takesPart(war) && war.mRound !== 1;

export const mayChange = (war: GB_ShowVo, place: number): boolean =>
  takesPart(war) && isOfficer(place) && !(war.mBattleState === SEASON && war.mRound > LEAGUE_ROUNDS);

/** What the map shows below: both guilds, or why there is no match, or the way to sign up. */
export function lowerPanel(war: GB_ShowVo): 'match' | 'signUp' | { tip: number } {
  const { mBattleState, mOutState, mBattleInfo, mRound } = war;
  if (mBattleState === SIGN_UP) return takesPart(war) ? { tip: words.yourGuildHasSigned21415 } : 'signUp';
  if (!takesPart(war)) return mRound >= 1 && mRound <= LAST_SIGN_UP ? 'signUp' : { tip: words.signUpIsClosed21444 };
  if (Number(mOutState) === 1) return { tip: words.yourGuildIsOut23007 };
  return mBattleInfo ? 'match' : { tip: words.noRivalThisRound21468 };
}
