import {
  type Effect,
  type Layer,
  air,
  coins,
  drop,
  effect,
  metal,
  paper,
  run,
  thud,
} from '#content/sounds/synth/effect';
import { flute, horn, strings } from '#content/sounds/synth/held';
import { instruments } from '#content/sounds/synth/instruments';
import { readNote } from '#content/sounds/synth/notation';
import { add, silence } from '#content/sounds/synth/signal';
import { bass, glockenspiel, harp, marimba, musicBox, struck } from '#content/sounds/synth/plucked';

/** The clicks of a wheel that turns four times in 3.3 seconds: quicker, steady, slower. */
function wheel(): Float32Array {
  const out = silence(4.6);
  let turned = 0;
  let next = 0;
  for (let tick = 0; tick < 100; tick++) {
    turned += Math.min(1, tick / 20, (100 - tick) / 40) / 70;
    if (turned * 32 < next) continue;
    next = Math.floor(turned * 32) + 1;
    const click = next % 4 === 1 ? instruments.tick() : instruments.tock();
    add(out, click, tick * 0.033, 0.45 + 0.4 * (tick > 60 ? (tick - 60) / 40 : 0));
  }
  return add(out, run(glockenspiel, 'g5 c6', 0.09), 3.36, 0.5);
}

export const menu: Record<string, Effect> = {
  /** Tap on a button. */
  common_1: effect(0.14, -27, 0, () => [
    [marimba(readNote('g5'), 0.1, 0.3, 1), 0, 0.7],
    [struck(1250, '1:1:0.03'), 0, 0.35],
    [paper(0.03, 3), 0, 0.5],
  ]),
  /** Put on or take off equipment. */
  common_2: effect(0.5, -23, -14, () => [
    [thud(190, 0.14), 0, 0.8],
    [paper(0.09, 5, 900, 3000), 0, 0.8],
    [metal(1046, 0.3), 0.07, 0.35],
    [metal(1568, 0.3), 0.13, 0.22],
  ]),
  /** Hero, pet or building gains a level. */
  common_3: effect(1.3, -20, -9, () => [
    [run(harp, 'c5 e5 g5 c6', 0.06), 0, 0.8],
    [run(glockenspiel, '- - - g5 c6', 0.06), 0, 0.4],
    [air('0:900 0.4:3800', '0:0 0.2:1 0.55:0'), 0, 0.25],
  ]),
  /** The wishing tree drops a fruit. */
  common_4: effect(1.7, -21, -9, () => [
    [air('0:3000 0.5:1800', '0:0 0.12:1 0.25:0.4 0.36:0.8 0.6:0', { width: 0.7 }), 0, 0.4],
    [drop(900, 420, 0.16), 0.5, 0.5],
    [run(harp, 'g4 c5 d5 e5 g5', 0.055), 0.6, 0.7],
    [run(musicBox, 'c6 g5', 0.12), 0.9, 0.3],
  ]),
  /** Hero reaches a new tier. */
  common_5: effect(2.1, -19, -8, () => [
    [run(horn, 'g4 c5+e4 g4+c5+e5', 0.16, { length: 0.16 }), 0, 0.4],
    [horn(readNote('e5'), 0.7, 0.7, 4), 0.48, 0.3],
    [horn(readNote('c5'), 0.7, 0.7, 5), 0.48, 0.3],
    [run(glockenspiel, 'g5 c6 e6 c6', 0.08), 0.48, 0.3],
    [instruments.tom(0, 0, 0.6, 3), 0.48, 0.6],
    [run(harp, 'c4 g4 c5 e5 g5', 0.03), 0.46, 0.5],
  ]),
  /** Something is made or found. */
  common_6: effect(1, -21, -10, () => [
    [thud(260, 0.12), 0, 0.5],
    [metal(784, 0.45), 0, 0.4],
    [run(marimba, 'g5 c6', 0.09), 0.09, 0.6],
    [run(glockenspiel, '- c6', 0.09), 0.09, 0.3],
  ]),
  /** A gem or great prize shows. */
  common_7: effect(1.8, -20, -7, () => [
    [run(musicBox, 'c5 e5 g5 b5 c6 e6', 0.065), 0, 0.5],
    [run(harp, 'c4 g4 e5', 0.02), 0.4, 0.6],
    [run(glockenspiel, 'g5 c6', 0.12), 0.45, 0.35],
    [air('0:1500 0.5:4500', '0:0 0.4:1 0.9:0'), 0, 0.16],
  ]),
  /** A shop opens: a page turns. */
  common_8: effect(1, -22, -12, () => [
    [paper(0.26, 8), 0, 1],
    [air('0:900 0.22:3200', '0:0 0.14:1 0.28:0'), 0.02, 0.6],
    [run(musicBox, 'e5 g5', 0.08), 0.2, 0.3],
    [thud(150, 0.1), 0.24, 0.3],
  ]),
  /** Heroes are released. */
  common_9: effect(1.5, -21, -8, () => [
    [air('0:700 0.25:2400 0.6:900', '0:0 0.06:1 0.5:0', { width: 0.6 }), 0, 0.6],
    [run(musicBox, 'c6 a5 g5 e5 c5', 0.08, { level: (x) => 1 - 0.6 * x }), 0.08, 0.4],
    [flute(readNote('g4'), 0.3, 0.3, 2), 0.45, 0.15],
  ]),
  /** A reward is handed over; may come five times a second. */
  common_10: effect(0.9, -21, -13, () => [
    [coins(0.13, 4, 3), 0, 0.3],
    [run(marimba, 'g5 c6', 0.06), 0, 0.45],
    [run(glockenspiel, '- c6', 0.06), 0, 0.3],
  ]),
  /** A summoning begins: light gathers for a second, then bursts. */
  common_11: effect(2.8, -19, -7, () => [
    [air('0:350 1:3600', '0:0 0.9:1 1.03:0.5 1.5:0', { width: 1.4 }), 0, 0.5],
    [run(harp, 'c4 e4 g4 c5 d5 e5 g5 a5 c6', 0.105, { level: (x) => 0.4 + 0.6 * x }), 0.04, 0.5],
    [strings(readNote('c4'), 1.1, 0.5, 3), 0.3, 0.15],
    [strings(readNote('g4'), 1.1, 0.5, 4), 0.3, 0.15],
    [run(musicBox, 'c5+g5+e6', 0.1), 1, 0.5],
    [bass(readNote('c3'), 1, 0.6, 1), 1, 0.4],
    [run(glockenspiel, 'g5 c6 e6', 0.09), 1.08, 0.25],
  ]),
  /** One thing becomes another. */
  common_12: effect(1.1, -21, -9, () => [
    [air('0:700 0.2:2400 0.5:1000', '0:0 0.03:0.5 0.18:1 0.5:0', { width: 2.2 }), 0, 0.8],
    [run(harp, 'd5 g5 a5 d6', 0.05), 0.03, 0.6],
    [run(musicBox, 'g5', 0.1), 0.24, 0.35],
  ]),
  /** Ten cards are dealt: they fly out one after the other and lie down. */
  common_13: effect(1, -22, -12, () => [
    ...Array.from({ length: 10 }, (_, card): Layer => [
      paper(0.07, 20 + card, 1200, 4600),
      0.045 * card,
      0.5 + 0.05 * card,
    ]),
    [air('0:900 0.3:3400 0.6:1500', '0:0 0.25:1 0.62:0', { width: 1.1 }), 0, 0.5],
    [run(harp, 'c5 d5 e5 g5 a5', 0.09, { level: (x) => 0.4 + 0.5 * x }), 0.02, 0.35],
    [thud(170, 0.1), 0.5, 0.4],
  ]),
  /** A card turns. */
  common_14: effect(0.6, -22, -12, () => [
    [air('0:1100 0.12:3600 0.24:2000', '0:0 0.1:1 0.26:0', { width: 1.2 }), 0, 0.7],
    [paper(0.08, 31, 1500, 4800), 0.1, 0.7],
    [run(musicBox, 'g5 c6', 0.07), 0.14, 0.35],
  ]),
  /** The wish wheel turns and stops. */
  common_16: effect(4.6, -24, -14, () => [[wheel()]]),
  /** The player gains a level. */
  common_17: effect(2.8, -18, -8, () => [
    [run(horn, 'g4 g4 c5', 0.12, { length: 0.1, strength: 0.6 }), 0, 0.4],
    [horn(readNote('e5'), 0.9, 0.7, 4), 0.36, 0.35],
    [horn(readNote('c5'), 0.9, 0.7, 5), 0.36, 0.3],
    [horn(readNote('g4'), 0.9, 0.7, 6), 0.36, 0.3],
    [run(harp, 'c4 g4 c5 e5 g5 c6', 0.04), 0.34, 0.5],
    [run(glockenspiel, 'c6 g5 e6 c6', 0.13), 0.5, 0.3],
    [instruments.tom(0, 0, 0.6, 3), 0.36, 0.7],
    [coins(0.3, 5, 2), 0.9, 0.1],
  ]),
};
