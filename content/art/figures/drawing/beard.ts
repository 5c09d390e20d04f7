import { dark, filled, gold, ink, line, outlined, shaded } from './shapes';

const catalogue = {
  full: (colour: string) =>
    shaded(
      'M-34,-30Q-24,-16 6,-20Q20,-26 30,-20Q40,-20 45,-32Q48,-4 36,10Q28,22 14,26Q16,18 10,20Q-4,18 -14,8Q-32,-6 -34,-30Z',
      colour,
      filled('M-36,-34Q-26,0 14,18L10,40L-40,20Z', dark(colour, 0.2)),
    ) + line('M13,-11Q19,-8 25,-11', ink, 2.4),
  long: (colour: string) =>
    shaded(
      'M-34,-30Q-24,-14 6,-19Q20,-26 30,-19Q40,-18 45,-32Q50,0 38,22Q28,42 10,52Q10,44 2,42Q-12,34 -20,14Q-34,-4 -34,-30Z',
      colour,
      filled('M-36,-34Q-26,10 8,40L4,60L-40,30Z', dark(colour, 0.16)),
    ) +
    line('M13,-11Q19,-8 25,-11', ink, 2.4) +
    line('M6,10Q8,24 12,34M24,6Q24,18 20,28', dark(colour, 0.3), 2.2) +
    line('M-4,31Q8,38 24,32', ink, 10) +
    line('M-4,31Q8,38 24,32', gold, 5),
  stubble: (colour: string) => outlined('M10,-3Q18,-8 26,-4Q24,8 17,12Q10,8 10,-3Z', colour, 2.6),
};

export type Beard = keyof typeof catalogue;
export const beards: Record<Beard, (colour: string) => string> = catalogue;
