import type { Player } from './Player';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Time spent in the game in seconds, and the gifts that were taken for it. */
    online?: { seconds: number; seen: number; taken: number };
  }
}

/** The client says hello every few seconds; a longer silence means that it was away. */
const LONGEST_SILENCE = 60;

export function countOnline({ data, now }: Player) {
  const online = (data.online ??= { seconds: 0, seen: now, taken: 0 });
  const passed = now - online.seen;
  if (passed > 0 && passed <= LONGEST_SILENCE) online.seconds += passed;
  online.seen = now;
  return online;
}
