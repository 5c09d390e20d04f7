import { BaseGuideC1List } from './tables';

const [STAGE, NEXT] = [1, 10];

/** Where the guide of the first days goes on: what it says before a stage is no news to whoever has won that stage. */
export function guideStep(step: number, wonStage: number): number {
  const won = Object.values(BaseGuideC1List.list).filter(
    ({ guide_type, act_open_id }) => guide_type === STAGE && act_open_id <= wonStage,
  );
  return Math.max(step, ...won.map(({ guide_id }) => guide_id + NEXT));
}
