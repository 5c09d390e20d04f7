import { ProtocolType } from '#net/ProtocolType';
import type { Feature } from '#server/game/feature';

/** Replies that say "nothing there" in the form that the client reads, for what has no rules here yet. */
const replies = {
  [ProtocolType.SETTINGS_FEEDBACK_UP]: { ok: 1 },
} as const;

export const quiet: Feature = {
  ...Object.fromEntries(Object.entries(replies).map(([request, reply]) => [request, () => reply])),
};
