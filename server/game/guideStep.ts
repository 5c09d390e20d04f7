import { BaseGuideC1List } from '#data/tables';
import type { RoleData } from './RoleData';

const [STAGE, NEXT] = [1, 10];

/** Where the guide of the first days goes on: what it says before a stage is no news to whoever has won that stage. */
export function guideStep({ guide3Days, campaign }: RoleData): number {
  const won = Object.values(BaseGuideC1List.list).filter(
    ({ guide_type, act_open_id }) => guide_type === STAGE && act_open_id <= campaign.passed,
  );
  return Math.max(guide3Days, ...won.map(({ guide_id }) => guide_id + NEXT));
}
