import { STAGES } from './replies';

const SHOWN = 5;

/** The stages that are listed: the one that can be swept, that which is fought over, and those to come. */
export function stagesAround(current: number): number[] {
  const first = current ? Math.max(1, current - 1) : STAGES - SHOWN + 1;
  return Array.from({ length: Math.min(SHOWN, STAGES - first + 1) }, (_, at) => first + at);
}
