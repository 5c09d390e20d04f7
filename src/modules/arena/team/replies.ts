// What the server tells of teams and of those who may come into one. The letters differ from reply to reply.

/** A hero in a line-up; an empty place has nothing, or an empty list. */
interface Place {
  /** His role and level. */
  b?: number;
  c?: number;
}
export type Places<Hero = Place> = readonly (Hero | null)[];

/** Teams that take members. */
export interface Hall {
  a: { lst: readonly HallTeam[] };
}
export interface HallTeam {
  /** The power that is asked for, and the team's own. */
  ta: number;
  tb: number;
  tc: string;
  td: number;
  te: readonly { ub: number; uc: number }[];
  /** 1 when whoever is strong enough comes in at once. */
  auto_join: number;
  /** 1 when members may fight. */
  imf: number;
}

/** A team that somebody looks at. */
export interface TeamDetails {
  /** Power, name and id. */
  a: number;
  b: string;
  d: number;
  e: readonly TeamDetailsMember[];
}
export interface TeamDetailsMember {
  ea: number;
  eb: number;
  ee: Places<{ ra?: number; rb?: number }>;
  ef?: number;
}

export interface MyTeam {
  a: string;
  g: readonly MyTeamMember[];
  auto_join: number;
  imf: number;
}
export interface MyTeamMember {
  ta: string;
  tb: number;
  /** 1 for the captain. */
  tc: number;
  tf: number;
  ti: number;
  tg: Places;
  th?: number;
}

/** A member, as the captain sees them. */
export interface MemberProfile {
  a: number;
  c: number | string;
  d: string;
  e: number;
  f: number;
  h: string;
  u: number;
  v: Places<{ b?: number; c?: number; f?: number }>;
  w?: number;
}

/** Somebody who would like to come. */
export interface Applicant {
  aa: number;
  ab: number;
  ac: number;
  ad: string;
  ae: number;
  tg?: Places;
  th?: number;
}
export interface Applications {
  a: number;
  c?: readonly Applicant[];
}
/** Somebody who can be invited, or who invites the player. */
export interface Guest {
  a: number;
  b: string;
  c: number;
  d: number;
  e: number;
  /** Their world. */
  f?: number;
  tg?: Places;
  th?: number;
}
export interface Invitations {
  a?: number;
  b?: readonly Guest[];
}
/** 1 accepted, 2 refused, else all were; `b` is the one who was answered. */
export interface Answered {
  a: number;
  b?: number;
}

/** The members in the order in which they fight. */
export interface TeamOrder {
  b: readonly TeamOrderMember[];
}
export interface TeamOrderMember {
  ta: number;
  tb: string;
  tc?: number;
  tg: number;
  th: Places<{ ra?: number; rc?: number }>;
}
