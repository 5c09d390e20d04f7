/*
 * Turns a recipe, a pose and a sway into the finished drawing of one fellow. The recipe's form
 * picks a former from the merged tables; its layers are then joined with eyes, mouth, weapon,
 * crown and wings at the anchors it returned, and posed is applied last, over the whole. The same
 * pose opens the mouth and swings the weapon.
 */
import { crown } from '#content/art/figures/drawing/crown';
import { eyes } from '#content/art/figures/drawing/eyes';
import { items } from '#content/art/figures/drawing/items';
import { jaws } from '#content/art/figures/drawing/jaws';
import { breastplate, farWing, wings } from '#content/art/figures/drawing/outfits';
import { type Pose, posed } from '#content/art/figures/drawing/pose';
import type { FellowRecipe } from '#content/art/figures/drawing/recipe';
import { at, dark, disc, light, line, piece, rigid, trim } from '#content/art/figures/drawing/shapes';
import { beasts } from './beasts';
import { birds } from './birds';
import type { Former } from './form';
import { plants } from './plants';
import { water } from './water';

/**
 * On a repeated name the later table silently wins, so names must be unique across all four.
 */
const forms = { ...plants, ...birds, ...water, ...beasts };
export type FellowForm = keyof typeof forms;

/**
 * Fills in missing colours, so formers can count on all three. Main has to be read first because
 * both defaults derive from it.
 */
const coloured = ({ main, second = light(main, 0.6), third = dark(main) }: FellowRecipe) => ({ main, second, third });

/** Where, from left to right, the middle of its face is. */
export const faceOf = (look: FellowRecipe): number => (forms[look.form] as Former)(coloured(look), 0).face[0];

/** The small folk, who hop: monsters, the youngest heroes and some pets. What they hold strikes when they shout. */
export function drawFellow(look: FellowRecipe, pose: Pose, sway: number): string {
  const { main, holds, size = 1 } = look;
  const former: Former = forms[look.form];
  const { back, body, front, face, beak, hand, top, chest } = former(coloured(look), rigid() ? 0 : sway);
  const shut = pose.jaw > 0.05 ? jaws(pose.jaw * 0.7, 19, -12) : line('M12,-13Q19,-8 26,-13');
  const mouth = beak ? '' : shut;
  // The inner shift brings (18, -32), the middle between the eyes, to the origin, so the face's
  // size scales around that point and the eyes stay on their anchor.
  const looks = at(
    face[0],
    face[1],
    0,
    at(
      -18,
      32,
      0,
      eyes(pose.eyes, look.eyes ?? '#3b7ddd', dark(main, 0.7), look.gentle ? undefined : 'fierce') + mouth,
    ),
    face[2],
  );
  // Whoever of them has a rank wears a crown of its metal.
  const metal = trim(look.rank);
  // A crown colour in the recipe works without a rank; a rank alone needs the recipe's light too,
  // or no crown is drawn.
  const jewel = look.crown ?? (metal ? look.light : undefined);
  const [x, y] = hand;
  const rest = holds === 'bow' ? 0 : -66;
  // A cry of pain is no blow.
  const strike = pose.eyes === 'hurt' ? 0 : pose.jaw;
  // At rest the item is turned by -66; at strike 0.5 that becomes -66 + 29.7 = -36.3, at 1 it is
  // -6.6. A bow rests at 0 and so never turns. The disc comes after the item, as a hand closed
  // over the grip.
  const item = holds
    ? at(
        x,
        y,
        rest - strike * rest * 0.9,
        piece(items[holds](look.light ?? main, strike, strike > 0.5)),
        { crook: 0.7, bow: 1.04 }[String(holds)] ?? 0.84,
      ) + at(x, y, 0, piece(disc(0, 0, 7, light(main, 0.2))))
    : '';
  const whole =
    (look.wings ? farWing(look.wings, -16, -52, sway) : '') +
    (back ? piece(back) : '') +
    piece(
      body +
        (look.wings && chest ? at(chest[0], chest[1], 0, breastplate(dark(look.light ?? main, 0.2)), chest[2]) : '') +
        looks +
        (front ?? '') +
        (jewel ? at(top[0], top[1], 0, crown(jewel, metal ?? undefined), 0.86) : ''),
    ) +
    (look.wings ? at(-20, -50, -sway * 1.3, piece(wings.feather(look.wings)), 0.9) : '') +
    item;
  return posed(pose, size === 1 ? whole : at(0, 0, 0, whole, size));
}
