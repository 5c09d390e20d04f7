import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { FunctionType } from './FunctionType';

/** The steps of the arena's own short tutorial. */
export const ArenaGuideUtil = {
  GUIDE1: 2001,
  GUIDE2: 2002,
  GUIDE3: 2003,
  GUIDE4: 2004,
  GUIDE5: 2005,
  GUIDE6: 2006,
  GUIDE7: 2007,
} as const;

/** The steps of the homestead's own short tutorial. */
export const HomeGuideUtil = {
  GUIDE1: 1001,
  GUIDE2: 1002,
  GUIDE3: 1003,
  GUIDE4: 1004,
  GUIDE5: 1005,
  GUIDE6: 1006,
  GUIDE7: 1007,
} as const;

/** Features that begin with a short tutorial of their own, and its first step. */
const lessons: Record<number, number> = {
  [FunctionType.FARM]: HomeGuideUtil.GUIDE1,
  [FunctionType.ARENA]: ArenaGuideUtil.GUIDE1,
};

const keyOf = (feature: number): string => `${GlobalData.selfRoleVo.uid}lesson${feature}`;

export function beginLesson(feature: number): void {
  const step = lessons[feature];
  if (step) App.GuideUtils.currGuideId = step;
}

/** Several features have opened at once, and the way leads to another one: this one's tutorial waits for the first visit. */
export function keepLesson(feature: number): void {
  if (lessons[feature]) GlobalData.setLocalItem(keyOf(feature), 'true');
}

/** The player comes to a feature: begins what was kept for this visit, unless another tutorial runs. */
export function beginKeptLesson(feature: number): void {
  if (GlobalData.getLocalItem(keyOf(feature)) !== 'true' || App.GuideUtils.currGuideId !== GlobalData.GUIDE_END) return;
  GlobalData.setLocalItem(keyOf(feature), 'false');
  beginLesson(feature);
}
