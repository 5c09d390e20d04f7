import { filter } from './filter';
import { bamboo, clarinet, flute, horn, spiccato, strings } from './held';
import {
  type Instrument,
  bass,
  glockenspiel,
  harp,
  lute,
  marimba,
  musicBox,
  pizzicato,
  struck,
  zither,
} from './plucked';
import { RATE, add, edges, noise, shape, silence } from './signal';

/** Noise through a band: a drum without pitch. */
const brushed = (seconds: number, envelope: string, centre: number, width: number, top: number): Instrument => {
  return (_midi, _seconds, _strength, seed) =>
    shape(filter(filter(noise(seconds, seed), 'band', centre, width), 'low', top), envelope);
};

const kick: Instrument = () => {
  const out = silence(0.28);
  for (let i = 0, phase = 0; i < out.length; i++) {
    const t = i / RATE;
    phase += (62 + 90 * Math.exp(-t / 0.022)) / RATE;
    const low = Math.sin(2 * Math.PI * phase) * Math.exp(-t / 0.07);
    out[i] = low + 0.3 * Math.sin(4 * Math.PI * phase) * Math.exp(-t / 0.04);
  }
  return edges(out, 0.003, 0.05);
};

const tom: Instrument = (_midi, _seconds, strength, seed) => {
  const skin = struck(118, '1:1:0.55 1.59:0.5:0.32 2.14:0.3:0.22 2.9:0.18:0.14', { attack: 0.004 });
  return add(skin, shape(filter(noise(0.05, seed), 'low', 900), '0:0 0.003:1 0.05:0'), 0, 0.25 * strength);
};

export const instruments = {
  harp,
  lute,
  zither,
  pizzicato,
  bass,
  glockenspiel,
  musicBox,
  marimba,
  flute,
  bamboo,
  clarinet,
  horn,
  strings,
  spiccato,
  swish: brushed(0.24, '0:0 0.05:1 0.12:0.4 0.24:0', 2600, 0.6, 6000),
  brush: brushed(0.16, '0:0 0.004:1 0.03:0.45 0.16:0', 1900, 0.6, 5500),
  shaker: brushed(0.09, '0:0 0.018:1 0.09:0', 5200, 0.9, 8000),
  kick,
  tom,
  tick: () => struck(820, '1:1:0.09 1.83:0.35:0.06 2.9:0.12:0.03', { attack: 0.002 }),
  tock: () => struck(610, '1:1:0.11 1.83:0.35:0.07 2.9:0.12:0.03', { attack: 0.002 }),
} satisfies Record<string, Instrument>;

export type InstrumentName = keyof typeof instruments;

/** Where each of them sits, from -1 (left) to 1; the others in the middle. */
export const seats: Partial<Record<InstrumentName, number>> = {
  harp: -0.55,
  marimba: -0.45,
  lute: -0.35,
  clarinet: -0.25,
  tick: -0.5,
  tock: 0.5,
  musicBox: 0.2,
  flute: 0.3,
  bamboo: 0.3,
  spiccato: -0.4,
  pizzicato: 0.4,
  horn: 0.4,
  zither: 0.35,
  glockenspiel: 0.55,
  brush: -0.2,
  shaker: 0.6,
  swish: 0.4,
};
