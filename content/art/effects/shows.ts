/*
 * Builds the light effects for cells, cards, buttons, bars and rewards, as plans sized by the
 * caller. The functions with options share one order: defaults first, then the caller's options,
 * then the draw function, so frames, speed and box can be replaced but the drawing can't. Inside a
 * draw, the moment is turned into a growth and a remaining strength, or into a separate way for
 * each small piece. The table of signs feeds the burst, the pillar and the sun, which throw sparks
 * when no sign is given. Pieces are scattered by arithmetic on their index, so they keep their
 * places from frame to frame.
 */
import { at, light, line, path, rect, round, see, shade, starPath } from '#content/art/lib/paint';
import type { Plan } from './clip';
import {
  type Element,
  beams,
  bits,
  clamp,
  confetti,
  full,
  halo,
  hoop,
  hump,
  jag,
  many,
  out,
  outline,
  polar,
  ray,
  running,
  spark,
  turnOf,
} from './pieces';
import { column } from './powers';

/**
 * A box with the origin in its middle, square if no height is given: 130 becomes -65, -65, 130,
 * 130.
 */
const around = (w: number, h = w): Plan['box'] => [-w / 2, -h / 2, w, h];
type More = Partial<Plan> & { dx?: number; dy?: number; /** How much light fills the inside. */ inside?: number };

/** A light that runs round a cell, card or button for as long as it is shown. */
export function frameLight(
  w: number,
  h: number,
  colours: readonly [string, string],
  { dx = 0, dy = 0, inside = 0, ...more }: More = {},
): Plan {
  // Read before the plan is built, because the number of rounds depends on it. A clip of more than
  // 40 frames goes round twice, so the light doesn't crawl: at 15 frames a second, 48 frames give
  // 1.6 seconds a round.
  const frames = more.frames ?? 20;
  const rounds = frames > 40 ? 2 : 1;
  return {
    frames,
    fps: 15,
    box: [-w / 2 - 18 + dx, -h / 2 - 18 + dy, w + 36, h + 36],
    ...more,
    // The number of rounds is whole, so the light ends where it began and the clip can loop. With
    // "inside" left at 0 the halo gets no strength, and h / w fits its shape to the frame.
    draw: (part) =>
      at(
        dx,
        dy,
        halo(0, 0, w * 0.62, colours[0], inside * (0.85 + 0.15 * Math.sin(part * full)), h / w) +
          running(w, h, Math.min(20, h * 0.3), (part * rounds) % 1, colours) +
          many(3, (index) =>
            spark(...polar(index * 120 + 40, Math.min(w, h) * 0.5), 9 * hump(turnOf(part, index, 3, 2 * rounds))),
          ),
      ),
  };
}

/** A cell or a row lights up once. */
export const flash = (
  w: number,
  h: number,
  colour: string,
  { white = 0.85, ...more }: Partial<Plan> & { white?: number } = {},
): Plan => ({
  frames: 11,
  box: around(w + 80, h + 80),
  ...more,
  draw(part) {
    const left = 1 - part;
    const grow = 1 + 0.2 * out(part * 1.3);
    // Corners follow the height up to a limit: a cell 40 high gets 12, and from 60 on it stays 18.
    const r = Math.min(18, h * 0.3);
    // The white fill keeps the cell's size and is gone by about part 0.45. Just the two outlines
    // grow, and they thin out until the end.
    return (
      rect(-w / 2, -h / 2, w, h, r, '#fff', see(white * clamp(1 - part * 2.2))) +
      at(
        0,
        0,
        rect(-w / 2, -h / 2, w, h, r, 'none', line(colour, 11 * left) + see(0.7)) +
          rect(-w / 2, -h / 2, w, h, r, 'none', line('#fff', 5 * left)),
        grow,
      ) +
      many(10, (index) => {
        // A radius of 1 gives a bare direction. It is stretched by half the width and half the
        // height separately, so the sparks leave from an ellipse that fits the cell: for 200 by 60
        // they start 100 out sideways but 30 out upwards.
        const [x, y] = polar(index * 36 + 12, 1);
        return spark(
          x * (w / 2 + 30 * out(part)),
          y * (h / 2 + 30 * out(part)),
          13 * hump(part * 1.1),
          index % 2 ? '#fff' : colour,
        );
      })
    );
  },
});

/** Shapes 20 across that tell what has happened: they burst out of a light or rise in it. */
const signs = {
  star: starPath(5, 10, 4.8),
  gem: 'M-10-3L-5-9H5L10-3L0 10Z',
  arrow: 'M0-10L10 1H4.4V10H-4.4V1H-10Z',
  leaf: 'M0-11Q9-3 4 7L0 11L-4 7Q-9-3 0-11Z',
  flame: 'M0-11Q9-2 7 5Q5 10 0 10Q-7 10-7 4Q-6-1-3-4Q-2 0 0-1Q3-5 0-11Z',
  ember: 'M0-12L3 0L0 12L-3 0Z',
  paw: 'M-7 4Q0-6 7 4Q8 10 0 8Q-8 10-7 4ZM-10-4Q-7-7-6-2Q-8 2-10-4ZM-5-9Q-1-12-1-5Q-4-3-5-9ZM5-9Q1-12 1-5Q4-3 5-9ZM10-4Q7-7 6-2Q8 2 10-4Z',
  scrap: 'M-9-5H9V5H-9Z',
  sword: 'M0-14L3.4-10V3H8V6.4H2.4V12H-2.4V6.4H-8V3H-3.4V-10Z',
  shaft: 'M0-14L6-5H2V5L6 9V14L0 10L-6 14V9L-2 5V-5H-6Z',
  daggers: 'M-11-11L-3-7L0-3L3-7L11-11L7-3L3 0L9 7L6 10L0 4L-6 10L-9 7L-3 0L-7-3Z',
  moon: 'M4-11Q-10-10-10 1Q-8 12 4 11Q11 9 11 4Q-2 8-2-2Q-2-8 4-11Z',
  cross: 'M-3.8-11H3.8V-3.8H11V3.8H3.8V11H-3.8V3.8H-11V-3.8H-3.8Z',
} as const;
type Sign = keyof typeof signs;
/**
 * Meant to be spread into a burst's options. The const assertion keeps the sign as the literal
 * "scrap", since a plain string wouldn't fit the type.
 */
export const scraps = { sign: 'scrap', tones: confetti } as const;

const heart = (r: number, colour: string, sign?: Sign): string => {
  // Scraps and embers say nothing as a large shape in the middle, so they get the same jagged star
  // as a burst without a sign.
  if (!sign || sign === 'scrap' || sign === 'ember') return jag(8, r, r * 0.34, colour);
  // Leaves stand together as a blossom.
  const count = sign === 'leaf' ? 5 : 1;
  // Signs reach about 10 from their middle, so 0.092 * r makes a single one nearly r in radius.
  // Leaves are smaller and moved up by half of r, so that turning them by 72 degrees each sets
  // them round the middle.
  const drawn = at(0, count > 1 ? -r * 0.5 : 0, path(signs[sign], colour), (count > 1 ? 0.055 : 0.092) * r);
  return many(count, (index) => at(0, 0, drawn, 1, (index * 360) / count));
};

/** Rays and rings from the middle, and what flies off: sparks, unless a sign tells more. */
export const burst = (
  r: number,
  colour: string,
  { sign, tones = ['#fff', colour], ...more }: Partial<Plan> & { sign?: Sign; tones?: readonly string[] } = {},
): Plan => ({
  frames: 14,
  box: around(r * 2.1),
  ...more,
  draw(part) {
    // The head start gives the first frame some light already, and everything that depends on
    // "left" is gone by part 0.95.
    const now = part + 0.05;
    const [grow, left] = [out(now * 1.4), clamp(1 - now)];
    // The middle reaches full size at about now = 0.27 and holds it until 0.4, then shrinks: 0.6
    // gives 0.64, and about 0.96 gives 0.
    const size = Math.min(1, 0.35 + now * 2.4) * (now > 0.4 ? clamp(1 - (now - 0.4) * 1.8) : 1);
    return (
      halo(0, 0, r * grow, colour, 0.9 * left) +
      many(14, (index) =>
        ray(
          index * 25.7 + part * 30,
          r * 0.2 * grow,
          r * (index % 2 ? 0.96 : 0.74) * grow,
          3.6,
          index % 2 ? '#fff' : light(colour, 0.5),
          0.8 * left,
        ),
      ) +
      hoop(0, 0, r * 0.8 * grow, '#fff', r * 0.07 * left, left) +
      hoop(0, 0, r * 0.6 * grow, colour, r * 0.09 * left, left) +
      at(
        0,
        0,
        heart(r * 0.5, light(colour, 0.4), sign) + heart(r * 0.32, '#fff', sign),
        size + 0.01,
        sign ? 0 : part * 40,
      ) +
      many(14, (index) => {
        const [x, y] = polar(index * 137.5, r * (0.4 + ((index * 17) % 50) / 100) * grow);
        // The tones repeat in turn. An empty list yields no tone, and the main colour steps in.
        const tone = tones[index % tones.length] ?? colour;
        if (!sign) return spark(x, y, (r * 0.085 * left + 1) * 1.3, tone);
        // An ember is a tall needle, so its direction plus 90 degrees lays it along its flight.
        // Paws stay upright to be readable, and other signs tumble.
        const turn = sign === 'ember' ? index * 137.5 + 90 : sign === 'paw' ? 0 : index * 40 + part * 300;
        // The added square of time lets the signs drop as they fly. They keep shrinking, and the
        // factor of 4 speeds this up once less than a quarter of the time is left.
        return at(
          x,
          y + r * 0.35 * now * now,
          path(signs[sign], tone),
          (r / 130) * (0.3 + left) * clamp(left * 4),
          turn,
        );
      })
    );
  },
});

/** A pillar of light around somebody who has become stronger, with rings and sparks or signs that rise. */
export const pillar = (
  colour: string,
  w: number,
  h: number,
  { sign, ...more }: Partial<Plan> & { sign?: Sign } = {},
): Plan => ({
  frames: 20,
  box: [-w * 1.15, -h * 1.04, w * 2.3, h * 1.04 + w * 0.4],
  ...more,
  draw(part) {
    const strong = part < 0.2 ? out(part * 5) : part > 0.6 ? (1 - part) / 0.4 : 1;
    // The pillar opens from half its width and narrows to half again, while its opacity goes all
    // the way down.
    const wide = 0.5 + 0.5 * strong;
    return (
      halo(0, 0, w * 1.1 * wide, colour, 0.85 * strong, 0.3) +
      column(colour, w * 0.55 * wide, h, strong) +
      many(2, (index) => {
        const way = turnOf(part, index, 2);
        const alpha = strong * hump(way * 0.9 + 0.1);
        return hoop(0, -way * h * 0.66, w * 0.72 * wide, index ? light(colour, 0.2) : '#fff', 6, alpha, 0.26);
      }) +
      many(14, (index) => {
        // 5 and 14 share no factor, so the fourteen pieces get different starts.
        const way = turnOf(part, index * 5, 14, 1.5);
        const [y, size] = [-way * h * 0.92, hump(way) * strong];
        // Even with a sign, every second piece stays a spark, which leaves seven signs.
        if (!sign || index % 2)
          return spark(Math.cos(index * 2.4) * w * 0.8, y, 13 * size, index % 3 ? '#fff' : colour);
        // Beside whoever stands there, and dark around, or it couldn't be seen before a bright wall.
        const x = (index % 4 ? 1 : -1) * w * (0.7 + ((index * 5) % 7) * 0.045);
        // Signs that are nearly gone are skipped, since the outline would otherwise remain as a
        // dark speck.
        return size > 0.03 ? at(x, y, path(signs[sign], light(colour, 0.3), line(outline, 2.4)), 2.1 * size) : '';
      })
    );
  },
});

/** Beams that turn slowly behind something, with sparks, signs or what an element throws. */
export const sun = (
  r: number,
  colour: string,
  { element, sign, ...more }: Partial<Plan> & { element?: Element; sign?: Sign } = {},
): Plan => ({
  frames: 24,
  fps: 15,
  box: around(r * 2.04),
  ...more,
  draw: (part) =>
    halo(0, 0, r * 0.82, colour, 0.7 + 0.1 * Math.sin(part * full)) +
    beams(12, r, light(colour, 0.5), part * 60, 0.75) +
    many(8, (index) => {
      const way = turnOf(part, index * 3, 8);
      // Signs and element pieces travel from 0.45 to 0.85 of the radius, plain sparks to 0.75. If
      // both a sign and an element are given, the sign wins.
      const [x, y] = polar(index * 45 + 10, r * (0.45 + (element || sign ? 0.4 : 0.3) * way));
      if (sign) return at(x, y, path(signs[sign], light(colour, 0.6)), (r / 74) * hump(way) + 0.01);
      if (!element) return spark(x, y, r * 0.09 * hump(way));
      return at(x, y, bits[element](light(colour, 0.35)), (r / 70) * hump(way) + 0.01);
    }),
});

/** A glint that runs over a round button, with a sparkle at its end. */
export const glint = (r: number, more: Partial<Plan> = {}): Plan => ({
  frames: 14,
  box: around(r * 2.7),
  ...more,
  draw(part) {
    // The stripe's upper left corner goes from -1.7 r to 2.8 r. At part 0.75 it stands at 1.675 r
    // and the slanted stripes have left the circle, so they can be dropped unseen.
    const x = -r * 1.7 + part * 1.5 * r * 3;
    const stripe = (from: number, w: number, alpha: number): string =>
      path(
        `M${round(x + from)} ${-r * 1.2}h${w}L${round(x + from + w - r * 0.9)} ${r * 1.2}h${-w}Z`,
        '#fff',
        see(alpha),
      );
    const inside = `<clipPath id="glint"><circle r="${r}"/></clipPath><g clip-path="url(#glint)">${part < 0.75 ? stripe(0, r * 0.5, 0.55) + stripe(r * 0.62, r * 0.14, 0.5) : ''}</g>`;
    // The sparkle is added after the clipped group closes, so the button's edge doesn't cut it.
    return inside + spark(r * 0.66, -r * 0.62, r * 0.62 * hump((part - 0.4) / 0.6));
  },
});

/** Small lights that rise and twinkle around something that waits to be pressed. */
export const twinkle = (w: number, h: number, colour: string, more: Partial<Plan> = {}): Plan => ({
  frames: 20,
  fps: 15,
  box: around(w + 40, h + 40),
  ...more,
  draw: (part) =>
    halo(0, 0, w / 2, colour, 0.35 + 0.12 * Math.sin(part * full), h / w) +
    many(12, (index) => {
      const way = turnOf(part, index * 5, 12);
      const [x, y] = polar(index * 137.5, 1);
      // Spreads the lights between 0.55 and 0.94 of the half width and half height, so the middle
      // stays free.
      const r = 0.55 + ((index * 31) % 40) / 100;
      return spark(
        (x * w * r) / 2,
        (y * h * r) / 2 - way * 16,
        Math.min(13, 4 + h * 0.16) * hump(way),
        index % 3 ? '#fff' : colour,
      );
    }),
});

/** The bright end of a bar that fills. */
export const barEnd = (h: number, colour: string, more: Partial<Plan> = {}): Plan => ({
  frames: 12,
  fps: 15,
  box: [-34, -h, 68, h * 2],
  ...more,
  draw: (part) =>
    halo(0, 0, h * 0.9, colour, 0.75 + 0.15 * Math.sin(part * full)) +
    rect(-2.5, -h / 2 + 2, 5, h - 4, 2.5, '#fff', see(0.95)) +
    many(4, (index) => {
      const way = turnOf(part, index, 4);
      // The origin is the bar's end: sparks trail back to the left, from -6 to -30, within the box
      // that starts at -34.
      return spark(-6 - way * 24, Math.sin(index * 2.2) * h * 0.34, 7 * hump(way), '#fff');
    }),
});

/** A full bar glows, and a gleam runs along it from its left end on. */
export const fullBar = (w: number, h: number, colour: string): Plan => ({
  frames: 24,
  fps: 20,
  sharp: 1.5,
  box: [-8, -12, w + 16, 24],
  draw: (part) => {
    const way = part * 1.5;
    // The gleam runs at one and a half times the pace, so it reaches the right end at part 2/3 and
    // then stays there.
    const [x, shine] = [w * clamp(way), hump(way)];
    return (
      halo(w / 2, 0, w * 0.56, colour, 0.3 + 0.2 * Math.sin(part * full), 0.16) +
      rect(0, -h / 2, w, h, h / 2, '#fff6c0', see(0.25 + 0.25 * shine)) +
      halo(x, 0, 15 * shine, '#ffffff', 0.95, 0.45) +
      spark(x, 0, 9 * shine, '#ffffff')
    );
  },
});

/** A ring on the spot to touch. */
export const target: Plan = {
  frames: 20,
  fps: 20,
  box: around(130),
  // Its middle stays clear, or it would hide what the button says.
  draw: (part) =>
    many(2, (index) => {
      // Width and opacity both reach 0 as a ring gets to radius 60, so its restart at 26 isn't
      // noticed.
      const way = turnOf(part, index, 2);
      return (
        hoop(0, 0, 26 + 34 * way, '#ffe45a', 9 * (1 - way), 1 - way) +
        hoop(0, 0, 26 + 34 * way, '#fff', 4 * (1 - way), 1 - way)
      );
    }),
};

/** The light that answers every touch. */
export const touch: Plan = {
  frames: 10,
  fps: 24,
  box: around(130),
  draw(part) {
    // The 0.1 gives the rings and stars some growth on the first frame, so the answer to a touch
    // shows at once.
    const [grow, left] = [out(part + 0.1), 1 - part];
    return (
      halo(0, 0, 40 * grow, '#fff6b8', 0.8 * left) +
      hoop(0, 0, 10 + 36 * grow, '#ffe45a', 8 * left, left) +
      hoop(0, 0, 10 + 36 * grow, '#fff', 4 * left, left) +
      many(6, (index) =>
        at(
          ...polar(index * 60 - 90, 16 + 40 * grow),
          path(starPath(5, 9, 4.4), index % 2 ? '#ffe45a' : '#fff', line('#e9a42e', 1.4)),
          1.1 * left + 0.01,
          part * 180,
        ),
      )
    );
  },
};

const loveHeart =
  path('M0 12Q-22-5-11-15Q-3-18 0-9Q3-18 11-15Q22-5 0 12Z', shade(['#ffb8d0', '#f2558a']), line(outline, 3)) +
  path('M-9-9Q-6-12-3-9', 'none', line('#fff', 2.6));
/** More hearts the closer the wish is. */
export const hearts = (count: number, more: Partial<Plan> = {}): Plan => ({
  frames: 20,
  fps: 15,
  box: around(130, 140),
  ...more,
  // The count sets the glow as well as the number of small hearts: 0 leaves a strength of 0.3, and
  // 5 gives 0.6. The large heart beats twice in each loop.
  draw: (part) =>
    halo(0, 0, 52, '#ff8ab8', 0.3 + count * 0.06) +
    at(0, 4, loveHeart, 1.5 + 0.12 * Math.sin(part * full * 2)) +
    many(count, (index) => {
      const way = turnOf(part, index, count);
      return at(
        Math.cos(index * 2.4) * 36 + 6 * Math.sin(way * 9),
        34 - way * 88,
        loveHeart,
        0.7 * hump(way) + 0.01,
        14 * Math.sin(way * 7),
      );
    }),
});
