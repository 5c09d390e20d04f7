export type EaseFunction = (part: number) => number;

const power =
  (by: number): EaseFunction =>
  (t) =>
    t ** by;
const mirror =
  (ease: EaseFunction): EaseFunction =>
  (t) =>
    1 - ease(1 - t);
const both =
  (ease: EaseFunction): EaseFunction =>
  (t) =>
    t < 0.5 ? ease(t * 2) / 2 : 1 - ease(2 - t * 2) / 2;

const sine: EaseFunction = (t) => 1 - Math.cos((t * Math.PI) / 2);
const overshoot = 1.70158;
const back: EaseFunction = (t) => t * t * ((overshoot + 1) * t - overshoot);
const circ: EaseFunction = (t) => 1 - Math.sqrt(1 - t * t);
const bounceOut: EaseFunction = (t) => {
  const k = 7.5625;
  if (t < 1 / 2.75) return k * t * t;
  const shift = t < 2 / 2.75 ? 1.5 : t < 2.5 / 2.75 ? 2.25 : 2.625;
  const rise = t < 2 / 2.75 ? 0.75 : t < 2.5 / 2.75 ? 0.9375 : 0.984375;
  const u = t - shift / 2.75;
  return k * u * u + rise;
};

export const Ease = {
  linear: ((t) => t) as EaseFunction,
  sineIn: sine,
  sineOut: mirror(sine),
  sineInOut: both(sine),
  quadIn: power(2),
  quadOut: mirror(power(2)),
  cubicIn: power(3),
  cubicOut: mirror(power(3)),
  quartOut: mirror(power(4)),
  circOut: mirror(circ),
  backIn: back,
  backOut: mirror(back),
  backInOut: both(back),
  bounceOut,
};
