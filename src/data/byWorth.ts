import type { BaseArtifactInfo } from './tables/items';

/** Sorts artifacts, the best first. */
export const byWorth = (a: BaseArtifactInfo, b: BaseArtifactInfo): number =>
  b.artifact_quality - a.artifact_quality ||
  b.is_exclusive - a.is_exclusive ||
  b.artifact_star - a.artifact_star ||
  b.artifact_id - a.artifact_id;
