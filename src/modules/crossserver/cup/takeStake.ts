import type { Pairing, Side, StakeRecord, StakeReply } from './replies';

const kinds = { 1: 'st', 2: 'fl', 3: 'eg' } as const;

const sidesOf = ({ win, fail }: Pairing): Side[] => (fail ? [win, fail] : [win]);
/** An empty list stands for no stakes. */
function stakesOf(side: Side): StakeRecord {
  if (!Array.isArray(side.sk)) return side.sk;
  return (side.sk = { st: { a: 0, b: 0 }, fl: { a: 0, b: 0 }, eg: { a: 0, b: 0 }, abs: 0 });
}

/** The predictions that the player has made so far count for everybody. */
export function countPredictions(pairings: readonly Pairing[], { data }: StakeReply): void {
  if (data.c) for (const side of pairings.flatMap(sidesOf)) stakesOf(side).abs = data.c;
}

/** Writes a stake that the server has taken into the pairings that are shown. */
export function takeStake(pairings: readonly Pairing[], reply: StakeReply): void {
  countPredictions(pairings, reply);
  const side = pairings.flatMap(sidesOf).find(({ a }) => Number(a) === Number(reply.uid));
  const kind = kinds[Number(reply.ty) as keyof typeof kinds];
  if (side && kind) stakesOf(side)[kind] = { a: reply.data.a, b: reply.data.b };
}
