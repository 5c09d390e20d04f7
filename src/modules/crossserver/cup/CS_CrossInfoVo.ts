import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { MatchData, MatchReply } from '#data/CrossData';

/** Matches by their numbers. */
export const [SMALL_POINTS, SMALL_KNOCKOUT, SMALL_OVER] = [3, 4, 5];
export const [BIG_POINTS, BIG_KNOCKOUT, BIG_OVER] = [6, 7, 1];
export const isPoints = (match: number): boolean => match === SMALL_POINTS || match === BIG_POINTS;
export const isOver = (match: number): boolean => match === SMALL_OVER || match === BIG_OVER;
const knockouts = [SMALL_KNOCKOUT, SMALL_OVER, BIG_KNOCKOUT, BIG_OVER];

const ROUNDS = 5;
/** The days on which everybody talks of the final. */
const LAST_DAYS = [7, 14];

/** How the cup stands, and the player in it. */
export class CS_CrossInfoVo implements MatchData {
  s_matchId = 0;
  s_actDay?: number;
  /** When this state ends, in server seconds. */
  s_time = 0;
  /** 1 is before it, 2 runs, 3 is over. */
  s_state?: number;
  /** 1 takes part, 2 is out, 3 has no line-up to set. */
  s_playerState?: number;
  /** Counts the knockout's rounds down from 6. */
  s_schedule?: number;
  /** The player's division; 0 is none. */
  s_joinType?: number;
  /** The knockout's round that is shown, from 1 to 5. */
  c_show_schedule?: number;
  c_isKnockout = false;

  setData({ a, b, c, d, e, f, h }: MatchReply): void {
    this.s_matchId = Number(a);
    this.s_actDay = b;
    this.s_time = Number(c ?? 0);
    this.s_state = d;
    this.s_playerState = e;
    this.s_schedule = f;
    this.s_joinType = h;
    this.c_isKnockout = knockouts.includes(this.s_matchId);
    const last = isOver(this.s_matchId) || LAST_DAYS.includes(Number(b)) ? ROUNDS : undefined;
    const round = f ? ROUNDS + 2 - f : last;
    this.c_show_schedule = round === undefined ? undefined : Math.min(ROUNDS, Math.max(1, round));
    if (App.CrossData.endTime === this.s_time) return;
    App.CrossData.endTime = this.s_time;
    App.CrossData.knockoutData = {};
  }
}
defineClass('CS_CrossInfoVo', CS_CrossInfoVo);

/** The last state that the server has told, if there was a cup since the login. */
export const cupState = (): CS_CrossInfoVo | undefined => App.CrossData.matchData as CS_CrossInfoVo | undefined;
