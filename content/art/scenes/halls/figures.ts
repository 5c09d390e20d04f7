import { makeFigure } from '#content/art/scenes/parts/figure';
import type { Make } from '#content/job';
import { forge } from './smithy';

export const figures = { smithy_forge: forge };
export const make: Make<keyof typeof figures> = (name) =>
  makeFigure(name, { animations: { animation: { length: 96, pieces: figures[name] } } });
