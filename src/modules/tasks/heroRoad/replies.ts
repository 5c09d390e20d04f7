import type { RewardMap } from '#data/PrizeParser';

export const [OPEN, READY, TAKEN] = [0, 1, 2];
/** What a claim is about: tasks, or the chest at the end. */
export const [TASKS, CHEST] = [1, 2];
/** Tasks to join an event: their condition is its number. */
export const EVENT_TASK = 203;

export interface TaskRow {
  id: number;
  /** Its kind: what is counted, and where it is done. */
  p_id: number;
  /** 1 stands among the fights, 2 among the plans. */
  type: number;
  order: number;
  /** A text with a place for the condition. */
  desc: number;
  condition: number;
  done: number;
  /** In hundredths. */
  progress: number;
  /** `pt` are the points that it gives. */
  prize: RewardMap & { pt?: number };
  /** `OPEN`, `READY` or `TAKEN`. */
  state: number;
  act?: { act_s: number };
}

export interface RoadDetail {
  aid?: number;
  /** The event. */
  b: number;
  /** The chest, and the points that it takes. */
  c: { act_item_id: number; act_item_condition_max: number };
  /** The points so far. */
  d: number;
  /** 1: the chest was taken. */
  e: number;
  /** 1: asked for after a claim. */
  flag?: number;
  lst: TaskRow[];
}

export interface RoadClaimed {
  aid: number;
  /** The kinds of tasks that were claimed. */
  pid: number[];
  /** Begins with the chest, if that was it. */
  aiid: number[];
}
