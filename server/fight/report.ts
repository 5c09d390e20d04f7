/** Code or effect id, value, rounds it lasts from the current one on. */
export type EffectRow = [code: number, value: number, rounds: number];

export type FighterRow = [
  role: number,
  level: number,
  place: number,
  hp: number,
  maximum: number,
  energy: number,
  unused: number,
  skin: number,
];

/** The last element, a list of effects that end, may be missing. */
export type TargetRow = [
  place: number,
  unused: number,
  damage: number,
  hp: number,
  energy: number,
  critical: number,
  dodged: number,
  effects: EffectRow[],
  unused2: number,
  ended?: number[],
];

export const ATTACK = 1;
export const SKILL = 2;

export type ActionRow = [
  kind: typeof ATTACK | typeof SKILL,
  place: number,
  hp: number,
  energy: number,
  targets: TargetRow[],
  unused: [number, number, number],
  unused2: number,
];

/** At the start of a round phase 0 is played before the revivals, phase 1 after them. */
export type StatusRow = [
  place: number,
  damage: number,
  hp: number,
  energy: number,
  effects: EffectRow[],
  phase: number,
];

export type ReliveRow = [unused: number, unused2: number, place: number, hp: number];

export type Round = [before: StatusRow[], actions: ActionRow[], relives: ReliveRow[], after: StatusRow[]];

export type TotalRow = [role: number, place: number, damage: number, healing: number, level: number];

/** A whole fight, as the client replays it. */
export interface Report {
  scene_id: number;
  won: 0 | 1;
  wrid: string;
  frs: FighterRow[];
  seq: Round[];
  szd: [left: TotalRow[], right: TotalRow[]];
  prizes: object | null;
  [more: string]: unknown;
}

export const LEFT_PET = 13;
export const RIGHT_PET = 14;
/** 0 the left side (the player's), 1 the right one. */
export const sideOf = (place: number): 0 | 1 => (place <= 6 || place === LEFT_PET ? 0 : 1);
