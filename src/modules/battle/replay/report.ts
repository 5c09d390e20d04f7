// What the server tells of a fight. Rows are lists whose last elements may be missing; the server decides everything.

/** Code or effect id, value, rounds it lasts from the current one on. */
export type EffectRow = readonly [code: number, value: number, rounds?: number];

export type FighterRow = readonly [
  role: number,
  level: number,
  place: number,
  hp: number,
  maximum: number,
  energy: number,
  unused?: number,
  skin?: number,
];

export type TargetRow = readonly [
  place: number,
  unused: number,
  damage: number,
  hp: number,
  energy: number,
  critical: number,
  dodged: number,
  effects: readonly EffectRow[],
  unused2?: number,
  /** Effects that end. */
  ended?: readonly number[],
];

/** Kind 1 is the usual blow, 2 the skill. */
export type ActionRow = readonly [
  kind: number,
  place: number,
  hp: number,
  energy: number,
  targets: readonly TargetRow[],
  ...unused: unknown[],
];

/** Phase 0 is played before the round's revivals, 1 after them. */
export type StatusRow = readonly [
  place: number,
  damage: number,
  hp: number,
  energy: number,
  effects: readonly EffectRow[],
  phase?: number,
];

export type ReliveRow = readonly [unused: number, unused2: number, place: number, hp: number];

export type ReportRound = readonly [
  before: readonly StatusRow[],
  actions: readonly ActionRow[],
  relives: readonly ReliveRow[],
  after: readonly StatusRow[],
];

export interface BattleReport {
  scene_id?: number | string;
  won?: number;
  /** May be too long for a number. */
  wrid?: number | string;
  frs: readonly FighterRow[];
  seq: readonly ReportRound[];
  [more: string]: unknown;
}

/** What a feature opens the battle with. The type decides the layer and the result screen. */
export interface BattlePlayVo {
  battleData: BattleReport;
  battleType: number;
}

export const isPet = (place: number): boolean => place === 13 || place === 14;
/** For heroes' places. */
export const isRightSide = (place: number): boolean => place > 6;
export const areFoes = (one: number, other: number): boolean => isRightSide(one) !== isRightSide(other);
