import type { ContestReply, ModesReply } from '#data/CrossData';
import { ProtocolType } from '#net/ProtocolType';
import { type Feature, on } from '#server/game/feature';
import { int } from '#server/game/fields';

/** Replies that say "nothing there" in the form that the client reads, for what has no rules here yet. */
const replies = {
  [ProtocolType.GUILD_SHOWGUILDOLOGY_UP]: [],
  [ProtocolType.PVPARENACROSS_SHOWICONSTATE_UP]: { kn: 0 } satisfies ModesReply,
  [ProtocolType.PVPARENACROSS_SHOWPVPARENA_UP]: { a: 0 } satisfies ContestReply,
  [ProtocolType.SETTINGS_FEEDBACK_UP]: { ok: 1 },
} as const;

/** The guild war is at peace: nobody is ranked, nobody has fought. The client files the replies under what it asked. */
const war: Feature = {
  [ProtocolType.GUILD_WARPOSTSEASON_UP]: on({ grade: int }, ({ grade }) => ({ grade, items: [] })),
  [ProtocolType.GUILD_WARRANK_UP]: on({ ty: int, grade: int }, ({ ty, grade }) => ({ ty, grade, a: [], b: {} })),
  [ProtocolType.GUILD_WARREPORT_UP]: on({ ty: int }, ({ ty }) => ({ ty, a: { a: 0, b: 0 }, b: [] })),
};

export const quiet: Feature = {
  ...Object.fromEntries(Object.entries(replies).map(([request, reply]) => [request, () => reply])),
  ...war,
};
