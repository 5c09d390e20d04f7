import { makeClip } from '#content/art/figures/drawing/clip';
import { moves } from '#content/art/figures/drawing/figure';
import type { Motion } from '#content/art/figures/drawing/motion';
import type { Recipe } from '#content/art/figures/drawing/recipe';
import { showMotions } from '#content/art/figures/drawing/showMotions';
import { lookOf } from '#content/art/figures/figures';
import { fellows } from '#content/art/figures/recipes/fellows';
import type { Make } from '#content/job';

interface Part {
  look: Recipe;
  motions: Record<string, Motion>;
}
const hero = lookOf('m502');
const { stand, walk } = moves(hero).motions;
const monster = { ...fellows.shade!, holds: undefined };
const { stand: lurk, attack, beattack } = moves(monster).motions;

/** Who looks for the gold, and who lies in wait for him. */
export const cast: Record<string, Part> = {
  x001: { look: hero, motions: { stand, walk, win: showMotions('far').show } },
  m1006: { look: monster, motions: { stand: lurk, attack, beattack } },
};

export const make: Make<string> = (name) => {
  const { look, motions } = cast[name]!;
  const parts = Object.entries(motions).map(([label, motion]) => ({ name: label, motion }));
  return makeClip(name, look, parts, 15);
};
