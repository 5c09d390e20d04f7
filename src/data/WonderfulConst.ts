const names = [
  'ACT_ACTIVITY_GOTPRIZES',
  'ACT_EXCHANGEPRIZES',
  'ACT_ACTIVITY_DETAIL',
  'ACT_ACTIVITY_DETAIL_7DAY',
  'ACT_ACTIVITY_DETAIL_FIRSTCHARGE',
  'ACT_ACTIVITY_DETAIL_FIRSTRECHARGE',
  'ACT_ACTIVITY_DETAIL_SECONDCHARGE',
  'ACT_ACTIVITY_DETAIL_EIGHTDAY',
  'ACT_ACTIVITY_PROPBUY',
  'ACT_ACTIVITY_ATTACK_BOSS',
  'ACT_ACTIVITY_DETAIL_BOSS',
  'ACT_ACTIVITY_Next_BOSS',
  'ACT_ACTIVITY_SWEEP_BOSS',
  'ACT_ACTIVITY_SET_POINT',
  'ACT_ACTIVITY_BIG_MONTH_CARD',
  'ACT_ACTIVITY_SMALL_MONTH_CARD',
  'ACT_CANYON_MISSON',
  'ACT_CANYON_STEP',
  'ACT_CANYON_SINGLE_PRIZE',
  'ACT_WHEEL_GIFT',
  'ACT_PERMIT_PRIZE',
  'ACT_TRIGGERGIFT',
  'ACT_ACTIVITY_DETAIL_QISHISUMMON',
  'ACT_HERO_CHOOSE',
  'SAVE_HERO_SELECT_SUCCESS',
] as const;

export type WonderfulEvent = (typeof names)[number];

/**
 * As what the answers of events are announced on `App.SendEvent`, with the reply as data. Whoever hears them looks for its
 * own event's number in there. Several features may announce the same reply: `onceEach` counts it once.
 */
export const WonderfulConst = Object.fromEntries(names.map((name) => [name, name])) as {
  readonly [Name in WonderfulEvent]: Name;
};
