import type { BaseSceneList } from '#data/tables';
import * as words from '#data/words';

/** The box with the hero gift. */
export const HERO_BOX = 20;
export const [LOCKED, READY, TAKEN] = [0, 1, 2] as const;

/** The box of a stage. The next one to be reached leads there. */
export type BoxRow = [stage: number, state: number, isNext?: boolean];
export type StageRow = NonNullable<ReturnType<typeof BaseSceneList.getInfo>>;

/** Heroes who wait in boxes on the road. */
export const waiting = [
  { hero: 561, stage: HERO_BOX, says: words.melsansParcelIsWaiting306543 },
  { hero: 553, stage: 70, says: words.parvikJoinsYouThere306544 },
  { hero: 520, stage: 95, says: words.briselIsReadyTo306545 },
] as const;
/** The one to speak of: who is ahead, or has been reached and not yet fetched. */
export const nextWaiting = (rows: readonly BoxRow[], passed: number) =>
  waiting.find(
    ({ stage }) => passed <= stage && !rows.some(([one, state]) => Number(one) === stage && Number(state) === TAKEN),
  );

/** Chapter and place, as players know a stage. */
export const nameOf = (row: StageRow | undefined, getText: (id: number) => string): string =>
  getText(row?.scene_name ?? 0).replace('=', '-');

/** The answer to a claim: `ok` is 1 when the box of stage `a` has been opened. */
export interface BoxReply {
  ok: number;
  a: number;
}

export const PITCH = 146;
const MOST = 3060;

/** Marks the box that is reached next, and tells how far down the first interesting one stands. */
export function prepare(rows: BoxRow[]): number {
  const ready = rows.findIndex(([, state]) => state === READY);
  const next = rows.findIndex(([, state]) => state === LOCKED);
  if (next >= 0) (rows[next] as BoxRow)[2] = true;
  const top = ready >= 0 ? ready : next - 1;
  return Math.min(MOST, Math.max(0, PITCH * top));
}
