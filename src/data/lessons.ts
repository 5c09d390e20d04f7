import { App } from '#core/App';
import { ArenaGuideUtil } from '#core/featureConstants';
import { GlobalData } from '#core/GlobalData';
import { FunctionType } from './FunctionType';

/** Features that begin with a short tutorial of their own, and its first step. */
const lessons: Record<number, number> = { [FunctionType.FARM]: 1001, [FunctionType.ARENA]: ArenaGuideUtil.GUIDE1 };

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
