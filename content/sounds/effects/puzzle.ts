import { type Effect, air, coins, drop, effect, flames, metal, run, thud, water } from '#content/sounds/synth/effect';
import { flute } from '#content/sounds/synth/held';
import { glockenspiel, lute, pizzicato } from '#content/sounds/synth/plucked';

export const puzzle: Record<string, Effect> = {
  /** A pin slides out. */
  hgame_ring: effect(0.6, -23, -14, () => [
    [air('0:1600 0.1:3600', '0:0 0.012:0.8 0.07:1 0.12:0', { width: 2 }), 0, 0.7],
    [thud(320, 0.06), 0, 0.3],
    [metal(1047, 0.4), 0.085, 0.35],
    [thud(240, 0.1), 0.085, 0.4],
  ]),
  /** Water runs. */
  hgame_snow: effect(1.15, -22, -13, () => [[water(1, 5)]]),
  /** Gold pours. */
  hame_gold: effect(1.2, -22, -14, () => [
    [coins(0.75, 22, 4, 0.9), 0, 0.4],
    [thud(170, 0.16), 0.05, 0.3],
  ]),
  /** Fire or stone lands. */
  hgame_fire: effect(0.9, -21, -13, () => [
    [thud(110, 0.3), 0, 0.8],
    [flames(0.7, 3), 0, 0.8],
  ]),
  /** Water puts the fire out. */
  hgame_snow_fire: effect(1.1, -22, -12, () => [
    [air('0:3200 1:1300', '0:0 0.04:1 0.3:0.5 1:0', { width: 0.8 }), 0, 0.6],
    [water(0.5, 2), 0, 0.7],
    [thud(160, 0.2), 0.02, 0.4],
  ]),
  /** The hero wins. */
  hgame_victory_2: effect(1.6, -20, -9, () => [
    [run(lute, 'g4 c5 d5 e5 g5', 0.09), 0, 0.7],
    [run(glockenspiel, '- - - - g5 c6', 0.09), 0, 0.35],
    [run(flute, 'g5', 0.1, { length: 0.45 }), 0.36, 0.2],
  ]),
  /** Somebody gets inked. */
  hgame_death_2: effect(1.2, -21, -11, () => [
    [run(pizzicato, 'e5 eb5 d5 c#5', 0.1), 0, 0.7],
    [drop(520, 130, 0.3), 0.42, 0.7],
    [drop(240, 480, 0.1), 0.72, 0.35],
    [drop(300, 620, 0.08), 0.84, 0.25],
  ]),
};
