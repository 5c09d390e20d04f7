import type { Make } from '#content/job';
import { plans } from './catalogue';
import { makeClip } from './clip';

export const make: Make<string> = (name) => {
  const plan = plans[name];
  if (!plan) throw new Error(`There is no effect ${name}`);
  return makeClip(name, plan);
};
