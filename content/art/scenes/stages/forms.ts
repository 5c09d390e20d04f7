import { actor } from '#content/art/figures/actor';
import { heightOf } from '#content/art/figures/heights';
import { across, at, circle, dark, fading, rect, shade } from '#content/art/lib/paint';
import type { Backdrop } from '#content/art/scenes/parts/backdrop';
import { framed } from '#content/art/scenes/parts/framed';
import { clash, pennants } from '#content/art/scenes/parts/show';
import { type Place, burst, front, land } from '#content/art/scenes/parts/stage';
import { type Prize, gems, hoard, prizes, twinkle } from '#content/art/scenes/parts/treasure';
import { widthOf, within } from '#content/art/scenes/parts/within';
import { icon } from '#content/art/ui/lib/icon';

/** Heroes in some place, and what it is about. */
export interface View {
  scene: Place;
  /** From left to right; the last one stands in front. `m520/skill` is in the middle of a motion. */
  cast: readonly string[];
  /** As icons are named. */
  sign: string;
  /** Light, middle and dark. */
  colours: readonly [string, string, string];
  prize: Prize;
}

type Draw = (view: View, width: number, height: number) => string;
const form =
  (width: number, height: number, draw: Draw) =>
  (view: View): Backdrop => ({ svg: draw(view, width, height), box: [0, 0, width, height] });

/** As large as there is room above the feet, but not larger than that. */
const fitted = (who: string, room: number, most: number): number =>
  Math.min(most, room / heightOf(who.split('/')[0] ?? ''));

/**
 * Heroes stand at the right and look at the text; that has the left, where the place lies in soft colour. The sign stands
 * between them, unless the player's progress does.
 */
const banner =
  (more = 0): Draw =>
  ({ scene, cast, sign, colours: [light, middle, deep] }, width, whole) => {
    const height = whole - more;
    const heroes: string[] = [];
    // From the front one at the right edge; whoever has wide wings is smaller, and moves the others.
    let x = width + 12;
    for (const [behind, who] of cast.toReversed().entries()) {
      const foot = height - 12 - behind * 12;
      const most = (height / 190) * Math.min(behind ? 0.92 : 1.08, 196 / widthOf(who));
      const size = fitted(who, foot - 4, most);
      x = within(who, x - 104, -size, width, 4);
      heroes.unshift(actor(who, x, foot + more, -size));
    }
    return (
      land(scene, width, whole, height * 0.66 + more) +
      burst(width - 130, height * 0.5 + more, height * 0.8, '#FFF6C8', 0.8) +
      rect(
        0,
        0,
        width,
        whole,
        0,
        across([
          [0, deep, 0.94],
          [0.4, middle, 0.82],
          [0.76, light, 0],
        ]),
      ) +
      heroes.join('') +
      (sign ? at(width * 0.515, height * 0.8 + more, icon(sign, height * 0.35, 2.4), 1, -8) : '')
    );
  };

/** The same under pennants, in the camp's colours. */
const camp: Draw = ({ scene, cast, sign }, width, height) =>
  land(scene, width, height, height * 0.56) +
  burst(width - 130, height * 0.56, 150, '#FFF3A8', 0.8) +
  rect(
    0,
    0,
    width,
    height,
    0,
    across([
      [0, '#3A1C80', 0.8],
      [0.42, '#3A1C80', 0.56],
      [0.66, '#3A1C80', 0],
    ]),
  ) +
  cast
    .map((who, index) => {
      const behind = cast.length - 1 - index;
      return actor(who, width - 96 - behind * 112, height - 18 - (behind ? 14 : 0), behind ? -0.9 : -1.04);
    })
    .join('') +
  at(width - 96 - cast.length * 106, height - 62, icon(sign, 68, 2.6), 1, -8) +
  pennants(width * 0.36, -4, width + 10, -4, 30, 11);

/** How high above a prize's foot somebody stands behind it, so that more than a head is seen. */
const steps: Record<Prize, number> = { gold: 92, gems: 96, gifts: 104, chest: 112, stars: 66, pedestal: 32 };

/**
 * A pack's view: its first hero stands large behind the prize, the others beside it. Everything stands near the lower
 * edge; the sky above may be cut off.
 */
const pack: Draw = ({ scene, cast: [star, left, right], prize }, width, height) => {
  const [middle, foot] = [width / 2, height - 60];
  const onTop = prize === 'pedestal';
  const pile = at(middle, foot, prizes[prize](), 0.9);
  const beside = (who: string | undefined, x: number, size: number): string =>
    who ? actor(who, within(who, x, size, width), foot + 8, size) : '';
  return (
    land(scene, width, height, height - 300) +
    burst(middle, foot - 200, 330) +
    (onTop ? pile : '') +
    (star ? actor(star, middle, foot - steps[prize], fitted(star, 338 - steps[prize], 1.75)) : '') +
    (onTop ? '' : pile) +
    beside(left, 78, 1.12) +
    beside(right, width - 78, -1.12) +
    twinkles(width, foot - 410, 200, 14) +
    front(scene, width, height)
  );
};

/** Twinkles beside the middle. */
const twinkles = (width: number, top: number, high: number, count: number): string =>
  Array.from({ length: count }, (_, index) => {
    const side = index % 2 ? 1 : -1;
    const x = width / 2 + side * width * (0.22 + ((index * 37) % 25) / 100);
    return twinkle(x, top + ((index * 71) % high), 5 + ((index * 5) % 9), index % 3 ? '#fff' : '#FFF0A0');
  }).join('');

/** A boss on its own ground, between a card's text at the left and its button at the lower right; it stands before the frame. */
const boss: Draw = ({ scene, cast: [who = ''], colours: [light, , deep] }, width, height) =>
  framed(
    land(scene, width, height, 128) +
      burst(width - 246, 104, 170, light) +
      rect(
        0,
        0,
        width,
        height,
        0,
        across([
          [0, dark(deep, 0.55), 0.94],
          [0.4, dark(deep, 0.55), 0.72],
          [0.66, dark(deep, 0.55), 0],
        ]),
      ),
    width,
    height,
  ) + (who && actor(who, width - 250, height - 20, -fitted(who, height - 26, 1.3)));

/** The tile under which a pack turns up in its row. */
const tile: Draw = ({ scene, cast: [who = ''] }, width, height) =>
  framed(land(scene, width, height, 76) + burst(width / 2, 60, 100, '#FFF6C8', 0.9), width, height) +
  actor(who, width / 2, height - 12, fitted(who, 92, 1));

/** Somebody beside the diamonds that a card gives; the lowest 30 px lie behind its name. */
const card: Draw = ({ scene, cast: [who = ''], prize }, width, height) =>
  framed(
    land(scene, width, height, 142) +
      burst(176, 130, 130, '#FFF6C8', 0.9) +
      (prize === 'gems' ? at(178, 194, prizes.gems(), 0.5) : at(182, 190, gems(2, 1.4))) +
      actor(who, 74, 194, 0.92) +
      twinkle(212, 62, 8) +
      twinkle(140, 84, 5) +
      twinkle(244, 104, 6, '#FFF0A0'),
    width,
    height,
  );

/** Somebody in new clothes on a podium. */
const podium: Draw = ({ scene, cast: [who = ''] }, width, height) =>
  land(scene, width, height, height * 0.66) +
  burst(width / 2, height / 2, 270) +
  at(width / 2, height - 34, prizes.pedestal(), 0.84) +
  actor(who, width / 2, height - 60, fitted(who, 290, 1.6)) +
  twinkles(width, 50, 140, 6);

/** A treasure at the feet of a hero who steps out of the frame: the window adds that one. */
const promotion: Draw = ({ scene, colours: [light], prize }, width, height) =>
  land(scene, width, height, 300) +
  burst(width / 2, 240, 330, light) +
  circle(width / 2, 250, 190, fading(light, 0.5)) +
  at(width / 2, 404, hoard(700, 128, 5)) +
  at(74, 372, prizes[prize](), 0.4) +
  at(width - 74, 372, prizes[prize](), -0.4, 0, 0.4) +
  rect(
    0,
    height - 120,
    width,
    120,
    0,
    shade([
      [0, '#2E1C47', 0],
      [1, '#2E1C47', 0.85],
    ]),
  ) +
  twinkles(width, 60, 150, 6);

/** Two beside gifts, without a place of their own: they stand on the edge of a window. */
const visitors: Draw = ({ cast: [left = '', right = ''], prize }, width, height) =>
  at(width / 2, height - 8, prizes[prize](), 0.4) +
  actor(left, within(left, 50, 0.56, width, 2), height - 6, fitted(left, height - 10, 0.56)) +
  actor(right, within(right, width - 50, -0.56, width, 2), height - 6, -fitted(right, height - 10, 0.56));

/** Two guard a treasure. */
const guards: Draw = ({ scene, cast: [left = '', right = ''], prize }, width, height) =>
  land(scene, width, height, 190) +
  burst(width / 2, 150, 250, '#FFE9A8') +
  at(width / 2, height - 34, prizes[prize](), 0.92) +
  actor(left, 84, height - 34, 0.98) +
  actor(right, width - 84, height - 34, -0.98) +
  twinkles(width, 40, 60, 4);

/** Two sides meet; `vs` in the cast stands between them. */
const contest: Draw = ({ scene, cast, sign, colours: [, middle, deep] }, width, height) => {
  const border = cast.indexOf('vs');
  const side = (all: readonly string[], facing: 1 | -1): string =>
    all
      .map((who, index) => {
        // The one next to the border stands in front.
        const behind = all.length - 1 - index;
        const foot = height - 20 - behind * 12;
        const x = width / 2 - facing * (all.length > 1 ? 84 + behind * (all.length > 2 ? 62 : 84) : 116);
        const most = all.length > 1 ? 1.04 - behind * 0.08 - all.length * 0.02 : 1.26;
        return actor(who, x, foot, facing * fitted(who, foot - 14, most));
      })
      .join('');
  return (
    land(scene, width, height, height * 0.6) +
    rect(
      0,
      0,
      width,
      height,
      0,
      shade([
        [0, deep, 0.5],
        [0.5, middle, 0.12],
        [1, deep, 0.45],
      ]),
    ) +
    burst(width / 2, height * 0.44, height * 0.7) +
    side(cast.slice(0, border), 1) +
    side(cast.slice(border + 1).reverse(), -1) +
    (sign ? at(width / 2, 52, icon(sign, 76, 2.6)) : '') +
    clash(width / 2, height * 0.62, 0.5)
  );
};

export const forms = {
  banner: form(576, 190, banner()),
  tall: form(576, 450, banner(260)),
  door: form(568, 236, banner()),
  camp: form(640, 236, camp),
  pack: form(576, 800, pack),
  boss: form(560, 196, boss),
  tile: form(250, 116, tile),
  card: form(270, 222, card),
  podium: form(576, 440, podium),
  promotion: form(576, 470, promotion),
  guards: form(576, 260, guards),
  visitors: form(264, 112, visitors),
  contest: form(520, 240, contest),
};
export type Form = keyof typeof forms;
