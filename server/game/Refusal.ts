/** Why a request is refused: the client shows the message with this id. */
export const reasons = {
  diamonds: 21032,
  gold: 21074,
  food: 306067,
  materials: 190184,
  attempts: 190345,
  purchases: 190434,
  nothing: 21710,
  room: 21623,
  heroes: 23042,
  choice: 302599,
  lastHero: 412000,
  unknownHero: 21390,
  gate: 417250,
  missions: 412300,
  level100: 190152,
  stones: 190153,
  artifacts: 100113,
  over: 302448,
  tooSoon: 414200,
  unknownCode: 414250,
  usedCode: 414251,
  name: 190026,
  nameTaken: 418240,
  login: 100005,
  friends: 418200,
  theirFriends: 418201,
  alreadyFriends: 418202,
  nobody: 418203,
  oneself: 418204,
  stamina: 200161,
  today: 418205,
  code: 418215,
  tickets: 419200,
  rival: 419201,
  teamFull: 202223,
  teamPower: 100107,
  teamBusy: 202220,
  teamGone: 421103,
  hasTeam: 421104,
  guild: 190283,
  unknownGuild: 419307,
  guildFull: 419308,
  guildName: 190137,
  answered: 418244,
  leader: 21288,
  unwilling: 419317,
  warAttack: 21451,
  warDefences: 21452,
  warOfficers: 21467,
  warClosed: 21444,
  warFewFighters: 21581,
  warManyFighters: 190555,
  beforeJoining: 421401,
  quicker: 421402,
  fallen: 421406,
  order: 421407,
  standing: 421408,
  unhurt: 424300,
  steps: 424301,
  way: 424302,
  caveFallen: 425500,
  caveTeam: 425501,
  sweepCoupons: 202342,
  campCoupons: 202343,
  element: 190433,
  failed: 30001,
} as const;

export type Reason = keyof typeof reasons;

/** Ends a request without a payload. Nothing may have changed by then. */
export class Refusal extends Error {
  constructor(readonly reason: Reason) {
    super(`refused: ${reason}`);
  }
}

export function need(condition: unknown, reason: Reason = 'failed'): asserts condition {
  if (!condition) throw new Refusal(reason);
}
