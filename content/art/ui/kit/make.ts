import { makeAtlas } from '#content/art/lib/atlas';
import type { Make } from '#content/job';
import { controls } from './controls';
import { frames } from './frames';
import { hud } from './hud';
import { marks } from './marks';
import { things } from './things';

/** What all windows are built from. The loading screens need no more than the first sheet. */
export const sheets = {
  kit: { drawings: { ...frames, ...controls, ...marks, ...hud }, groups: ['common', 'loading'] },
  things: { drawings: things, groups: ['common'] },
};

export const make: Make<keyof typeof sheets> = (name) =>
  makeAtlas(name, sheets[name].drawings, { groups: sheets[name].groups, full: true });
