import { App } from '#core/App';
import { FunctionType } from '#data/FunctionType';
import { messageWith } from '#data/messageWith';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import { BIG_KNOCKOUT, BIG_POINTS, cupState, SMALL_KNOCKOUT, SMALL_POINTS } from './CS_CrossInfoVo';

// The stages of the cup that is open now.

const isSmall = (): boolean => App.CrossData.crossFuncId === FunctionType.crossServerPVPSmall;
export const pointsMatch = (): number => (isSmall() ? SMALL_POINTS : BIG_POINTS);
export const knockoutMatch = (): number => (isSmall() ? SMALL_KNOCKOUT : BIG_KNOCKOUT);
/** Whether it still counts points. */
export const countsPoints = (): boolean => !Number(App.CrossData.isIntegral);

const names = [words.roundOf368033, words.roundOf368034, words.quarterfinals368035, words.semifinals368036];
/** The name of a round of the knockout. */
export const roundName = (round: number | undefined): number => names[Number(round) - 1] ?? words.final368107;

export const divisionTitle = (division: number): string => {
  const { CrossData } = App;
  return division === 1
    ? CrossData.getCrossTitle2(CrossData.crossFuncId)
    : CrossData.getCrossTitle3(CrossData.crossFuncId);
};

/** Draws how long it is until the next round. False once that has begun. */
export function showWait(label: Label): boolean {
  const state = cupState();
  const left = (state?.s_time ?? 0) - App.getServerTime();
  const isShown = state?.c_isKnockout || state?.s_state === 1 || state?.s_state === 2;
  const time = App.DateUtils.getFormatBySecond(left, 1);
  label.text = isShown && left > 0 ? messageWith(words.untilTheNextRound190008, time) : '';
  return left > 0;
}
