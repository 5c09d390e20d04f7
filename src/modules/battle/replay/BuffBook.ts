import { BuffCons as Buff } from '#data/enums';

/** How an effect is shown on who carries it. */
export type Look = 'clip' | 'mark' | 'stone' | 'ice' | 'shield' | 'ownShield' | 'icon';

const looks = new Map<number, Look>([
  ...[Buff.DIZZINESS, Buff.SILENT, Buff.JIAO_XIE, Buff.JI_SHEGN, Buff.ZHONG_ZI, Buff.CHAN_RAO].map(clip),
  ...[Buff.BUFF_969, Buff.BUFF_970, Buff.BUFF_956, Buff.BUFF_957].map(clip),
  ...[Buff.BUFF_960, Buff.BUFF_962, Buff.BUFF_974, Buff.BUFF_975].map(clip),
  ...[Buff.YIN_JI1, Buff.YIN_JI2, Buff.YIN_JI3, Buff.YIN_JI4, Buff.YIN_JI5].map((id): [number, Look] => [id, 'mark']),
  [Buff.PETRIFACTION, 'stone'],
  [Buff.FROZEN, 'ice'],
  [Buff.HUDUN, 'shield'],
  [Buff.BUFF_964, 'ownShield'],
  [Buff.BUFF_965, 'ownShield'],
]);
function clip(id: number): [number, Look] {
  return [id, 'clip'];
}
export const lookOf = (effect: number): Look => looks.get(effect) ?? 'icon';

/** Stays until it is taken away. */
const LASTING = 100;
const lasting = new Set<number>([Buff.HUDUN, Buff.BUFF_964, Buff.BUFF_965, Buff.BUFF_969, Buff.BUFF_970]);
const shields = new Set<number>([Buff.HUDUN, Buff.BUFF_964, Buff.BUFF_965]);
/** Their value says how long they last, not how strong they are. */
const timedByValue = new Set<number>([Buff.BUFF_956, Buff.BUFF_957]);

export interface HeldBuff {
  key: string;
  place: number;
  effect: number;
  /** It ends when this round begins. */
  round: number;
}

/** Which effects the fighters of a battle carry, and until when: each at most once. */
export class BuffBook {
  readonly held = new Map<string, HeldBuff>();

  static keyOf = (place: number, effect: number): string => `${place}_${effect}`;

  /** Adds it or, when the fighter carries it already, makes it last longer. True when it is new. */
  add(place: number, effect: number, value: number, rounds: number, now: number): boolean {
    const key = BuffBook.keyOf(place, effect);
    const known = this.held.get(key);
    if (known) {
      if (!shields.has(effect)) known.round = now + rounds;
      return false;
    }
    const length = lasting.has(effect) ? LASTING : timedByValue.has(effect) ? value : rounds;
    this.held.set(key, { key, place, effect, round: now + length });
    return true;
  }

  remove(place: number, effect: number): boolean {
    return this.held.delete(BuffBook.keyOf(place, effect));
  }

  /** Those that end with this round's beginning; they are still held. */
  due(round: number): HeldBuff[] {
    return [...this.held.values()].filter((one) => one.round <= round);
  }
}
