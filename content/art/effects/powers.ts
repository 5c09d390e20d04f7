/*
 * Draws the larger effects around a fighter. Each is a Plan, which holds a frame count, a box and
 * a draw function that returns SVG text for one moment. A draw usually works out a strength from
 * the moment, rising at the start and falling at the end, and scales sizes and opacities by it. It
 * then joins its pieces into one string from back to front, since later shapes paint over earlier
 * ones. Nothing here is kept from one frame to the next. The light column is shared by several
 * plans and exported for others; the element, colours or tissue come from the caller where a plan
 * is made by a function.
 */
import {
  at,
  circle,
  ellipse,
  group,
  light,
  line,
  path,
  round,
  see,
  shade,
  starPath,
  veil,
} from '#content/art/lib/paint';
import type { Plan } from './clip';
import { bursts } from './forms';
import {
  type Element,
  beams,
  bits,
  clamp,
  elements,
  full,
  halo,
  hoop,
  hump,
  jag,
  many,
  out,
  outline,
  polar,
  spark,
  turnOf,
} from './pieces';
import { layers, ring } from './strokes';

/**
 * Both stops carry the same colour and differ just in their last number, so the column changes in
 * strength but not in hue.
 */
const soft = (colour: string): string =>
  shade([
    [0, colour, 0],
    [1, colour, 0.95],
  ]);
/** Broad and weak first, then ever narrower: together their edges fade. */
const LAYERS = [1, 0.86, 0.72, 0.58, 0.44, 0.3];
/** A column of light over the ground. */
export const column = (colour: string, w: number, h: number, alpha = 1): string =>
  w < 1
    ? ''
    : LAYERS.map((part, at) => {
        // The width counts from the middle to one side, and the top is a fifth wider than the
        // foot. With w = 42 the first layer reaches 42 at the ground and 50.4 above, the last 12.6
        // and 15.12, before rounding.
        const [low, high] = [round(w * part), round(w * part * 1.2)];
        // Here "at" is the layer's index and hides the imported painter of that name. The three
        // broad layers keep the plain colour, the three narrow ones get the lighter core.
        const tone = soft(at < 3 ? colour : light(colour, 0.7));
        return path(`M${-low} 0L${-high} ${-h}H${high}L${low} 0Z`, tone, see(alpha * 0.3));
      }).join('');

/** A six-pointed star in a ring of the element that turns on the ground under the caster. */
export const cast = (element: Element): Plan => ({
  frames: 16,
  box: [-100, -130, 200, 170],
  draw(part) {
    const colour = elements[element];
    // Full strength lasts from 0.2 to 0.75, then falls in a straight line: part 0.9 gives 0.4. At
    // 0.75 the falling branch would also give 1, so nothing jumps.
    const strong = part < 0.2 ? out(part * 5) : part > 0.75 ? (1 - part) * 4 : 1;
    // The element's ring is given no strength, so it can't fade like its neighbours and is left
    // out at 0.15 or below. The star is two triangles 60 degrees apart: an inner radius of half
    // the outer one puts the inner corners on straight sides.
    const drawn =
      circle(0, 0, 78, colour, see(0.16 * strong)) +
      (strong > 0.15 ? layers(element, ring(78), part * 2) : '') +
      circle(0, 0, 52, 'none', line(light(colour, 0.5), 2.6) + see(strong)) +
      path(starPath(3, 76, 38, 0), 'none', line('#fff', 3) + see(0.9 * strong)) +
      path(starPath(3, 76, 38, 60), 'none', line('#fff', 3) + see(0.9 * strong)) +
      many(6, (index) => circle(...polar(index * 60, 64), 5, '#fff', see(strong)));
    // The inner call turns the drawing and the outer one flattens it. In the other order the flat
    // ellipse itself would tilt instead of turning on the ground.
    return (
      halo(0, 0, 96 * strong, colour, 0.7, 0.3) +
      at(0, 0, at(0, 0, drawn, 1, part * 140), 0.3 + 0.7 * strong, 0, 0.27 * (0.3 + 0.7 * strong)) +
      many(9, (index) => {
        // Steps of 2 among 9 pieces give nine different places modulo 9 (0, 2, 4, 6, 8, 1, 3, 5,
        // 7), so neighbours don't follow each other in order.
        const way = turnOf(part, index * 2, 9, 1.4);
        const [x] = polar(index * 67, 66);
        return index % 2
          ? spark(x, -way * 100, 9 * hump(way) * strong, '#fff')
          : at(x, -way * 100, bits[element](light(colour, 0.3)), 0.8 * hump(way) * strong + 0.01, way * 200);
      })
    );
  },
});

/** A whole storm of the element, for pets. */
export const storm = (element: Element): Plan => ({
  // Nearly as long as the pets' own show.
  frames: 30,
  box: [-170, -170, 340, 340],
  sharp: 0.8,
  draw(part) {
    const colour = elements[element];
    const strong = out(part * 5);
    // Three arms that whirl, in the form of the element.
    const arms = many(3, (arm) =>
      layers(
        element,
        {
          // At full strength an arm runs from radius 26 to 144 while it sweeps 170 degrees. The
          // offset across the arm is added after the scaling, so the arm's thickness depends on
          // "fat" alone.
          place: (along, off) => polar(arm * 120 + along * 170 + part * 420, (26 + along * 118) * strong + off),
          long: 300 * strong + 1,
          grain: 12,
          fat: (along) => (3 + 15 * hump(along * 0.86 + 0.1)) * strong + 0.01,
        },
        0,
      ),
    );
    // The remainder by 3 puts the pieces on three orbits, with radii 70, 108 and 146 at full
    // strength.
    const flying = many(9, (index) =>
      at(
        ...polar(index * 40 + part * 520, (70 + (index % 3) * 38) * strong),
        bits[element](light(colour, 0.4)),
        1.1 * strong + 0.01,
        part * 500 + index * 30,
      ),
    );
    // Strength only rises here, so the veil over the whole group does the fading. It starts from 1
    // at part 0.7 and is 0.5 at 0.85. Both bursts share one turn, which keeps the white one
    // aligned within the coloured one.
    return group(
      halo(0, 0, 165 * strong, colour, 0.75) +
        beams(12, 160 * strong, light(colour, 0.6), part * 90, 0.5 * strong) +
        hoop(0, 0, 150 * out(part * 1.3), '#fff', 8 * (1 - part)) +
        arms +
        flying +
        at(0, 0, bursts[element](46, light(colour, 0.5)), strong + 0.01, part * 200) +
        at(0, 0, bursts[element](27, '#fff'), strong + 0.01, part * 200),
      // It blows over.
      part > 0.7 ? veil((1 - part) / 0.3) : '',
    );
  },
});

const plus = (colour: string): string => path('M-4-12H4V-4H12V4H4V12H-4V4H-12V-4H-4Z', colour, line('#eaffea', 3));
export const heal: Plan = {
  frames: 16,
  box: [-76, -170, 152, 192],
  draw(part) {
    const strong = hump(part * 0.96 + 0.04);
    return (
      halo(0, 0, 62, '#5ff08a', 0.75 * strong, 0.27) +
      hoop(0, 0, 26 + 34 * out(part * 1.4), '#b8ffc8', 4, strong, 0.26) +
      column('#6df090', 42, 150, strong) +
      many(8, (index) => {
        const way = turnOf(part, index * 1.1, 8, 1.3);
        // One hand-set place for each of the eight pieces; with a higher count the extra ones
        // would all stand at 0.
        const x = [-40, -14, 22, 44, -30, 6, 34, -48][index] ?? 0;
        const size = hump(way) * strong;
        return index % 2
          ? spark(x, -12 - way * 140, 11 * size)
          : at(x, -12 - way * 140, plus('#3fd06a'), (index % 3 ? 0.8 : 1.2) * size + 0.01);
      })
    );
  },
};

/** Who loses is inked: a wave of ink closes over the fighter and runs into a puddle. */
export const defeat: Plan = {
  frames: 12,
  box: [-110, -140, 220, 170],
  draw(part) {
    const [ink, rim] = ['#2e2350', '#8a5ae0'];
    // The puddle keeps its full opacity until about part 0.58, where (1 - part) * 2.4 drops below
    // 1; at 0.75 it is 0.6.
    const [grow, left] = [0.84 + 0.16 * out(part * 2), clamp((1 - part) * 2.4)];
    // It rises at once, then sinks.
    const high = part < 0.25 ? 0.7 + part * 1.4 : Math.max(0, 1.05 - (part - 0.25) * 1.9);
    const wave = (size: number, tone: string): string => {
      const tips = [-62, -40, -18, 6, 30, 54].map((x, index) => {
        const tall = [52, 92, 116, 126, 98, 58][index]! * high;
        // The first curve climbs to the tip, the second bends down to 0.62 of its height, where
        // the next tip begins. The tip at -62 ends at x = -47, and the next one heads for -40.
        // Both tables need the same length.
        return `Q${round((x - 4) * size)} ${round(-tall * size)} ${round((x + 6) * size)} ${round(-tall * size)}Q${round((x + 15) * size)} ${round(-tall * size)} ${round((x + 15) * size)} ${round(-tall * 0.62 * size)}`;
      });
      // The height peaks at 1.05 at part 0.25 and falls below this limit near 0.78. The wave
      // leaves by sinking, not by fading, and the puddle outlasts it.
      return high > 0.05 ? path(`M${round(-74 * size)} 4${tips.join('')}L${round(76 * size)} 4Z`, tone) : '';
    };
    return (
      ellipse(0, 6, 92 * grow, 19 * grow, rim, see(0.9 * left)) +
      ellipse(0, 6, 84 * grow, 15 * grow, ink, see(left)) +
      wave(1.06, rim) +
      wave(0.98, ink) +
      (high > 0.3
        ? path(
            `M-34 ${round(-74 * high)}Q-30 ${round(-96 * high)} -16 ${round(-100 * high)}`,
            'none',
            line('#c8b0ff', 6),
          )
        : '') +
      many(9, (index) => {
        // The angles run from -165 to -13 degrees, all above the ground. The remainder scatters
        // the distances between 56 and 95, the same way in each frame.
        const [x, y] = polar(-165 + index * 19, (56 + ((index * 23) % 40)) * (0.5 + grow));
        const size = (index % 2 ? 8 : 5.4) * clamp(1.2 - part);
        // Drops fall with the square of time and stop at 4, the wave's base line. One that starts
        // at -68 is at 0.4 by part 0.6 and lies still soon after.
        return circle(x, Math.min(4, y * 0.9 - 14 + 190 * part * part), size, ink, line(rim, 2.4) + see(left));
      }) +
      ellipse(-26, 2, 20 * grow, 3 * grow, '#c8b0ff', see(0.6 * left))
    );
  },
};

const feather = path('M0-14Q9-6 4 10L0 14L-4 10Q-9-6 0-14Z', '#fff', line('#e0c8f0', 1.6));
export const revival: Plan = {
  frames: 20,
  box: [-110, -230, 220, 262],
  draw(part) {
    const strong = part < 0.2 ? part * 5 : part > 0.7 ? (1 - part) / 0.3 : 1;
    return (
      halo(0, 0, 104, '#ffd23a', 0.85 * strong, 0.3) +
      column('#ffe98a', 54, 215, strong) +
      many(2, (index) => {
        const way = turnOf(part, index, 2);
        return hoop(0, -way * 150, 64, index ? '#ffb52a' : '#fff', 6, strong * hump(way * 0.9 + 0.1), 0.26);
      }) +
      many(8, (index) => {
        const way = turnOf(part, index * 3, 8, 1.2);
        // Feathers sink from -200 to -10 while they sway. Steps of 2.4 radians, about 137.5
        // degrees, spread them without a visible pattern.
        return at(
          Math.cos(index * 2.4) * 64 + 8 * Math.sin(way * 9),
          -200 + way * 190,
          feather,
          hump(way) * strong + 0.01,
          40 * Math.sin(way * 8 + index),
        );
      })
    );
  },
};
/** Stands where a fighter will come back. */
export const revivalMark: Plan = {
  frames: 20,
  box: [-60, -110, 120, 130],
  draw(part) {
    const beat = 0.5 + 0.5 * Math.sin(part * full);
    // Both wings are one path: a width of -1 mirrors it, and the closing 1 keeps its height
    // upright. The star comes last and covers where they meet.
    return (
      halo(0, 0, 52, '#ffd23a', 0.5 + 0.3 * beat, 0.3) +
      hoop(0, 0, 44, '#ffe98a', 3, 1, 0.3) +
      halo(0, -52, 40, '#ffe98a', 0.7) +
      at(
        0,
        -52 - 5 * beat,
        many(2, (side) =>
          at(
            0,
            0,
            path('M4 0Q24-26 44-18Q40-4 30 2Q22 12 4 8Z', shade(['#ffffff', '#d9d2f4']), line(outline, 2.6)),
            side ? -1 : 1,
            0,
            1,
          ),
        ) + path(starPath(5, 16, 8), shade(['#fff3a0', '#ffc21f', '#e07c10']), line(outline, 3)),
      ) +
      many(5, (index) =>
        spark(Math.cos(index * 2.6) * 40, -10 - turnOf(part, index, 5) * 90, 7 * hump(turnOf(part, index, 5))),
      )
    );
  },
};

/** What a bubble is made of, around the upper end of each piece. */
const tissues = {
  comb: 'l13 7.5v15l-13 7.5l-13-7.5v-15Z',
  scales: 'q13 8 13 22q-13 14-26 0q0-14 13-22Z',
  jewels: 'l11 13l-11 13l-11-13Z',
};
/** A bubble around a fighter; "consumed" cracks and flashes it. */
export const shield = (colour: string, tissue: keyof typeof tissues, lower = 0): Plan => {
  // Built once per shield, not per frame. Odd rows shift by 14.5, half a column. The tissue paths
  // use relative commands, so the M in front places them; what sticks out is clipped later.
  const cells = many(7, (row) =>
    many(6, (column_) =>
      path(
        `M${-72 + column_ * 29 + (row % 2) * 14.5} ${-173 + row * 25}${tissues[tissue]}`,
        'none',
        line(light(colour, 0.5), 2.6) + see(0.6),
      ),
    ),
  );
  return {
    frames: 24,
    box: [-92, -176, 184, 260],
    labels: [
      { name: 'cycle', first: 1, last: 16 },
      { name: 'consumed', first: 17, last: 24 },
    ],
    draw(_, frame) {
      // Frames count from 0 here but from 1 in the labels, so 16 is the first of "consumed". The
      // added 0.5 matters: 0 means "not struck" below, and without it that first frame would show
      // the whole bubble. The values run from 0.0625 to 0.9375.
      const struck = frame >= 16 ? (frame - 16 + 0.5) / 8 : 0;
      const part = frame / 16;
      // The gleam lies outside the bubble at both ends of the cycle, so its return to the start
      // isn't seen.
      const sweep = -150 + (part % 1) * 300;
      const size = struck ? 1 + 0.12 * hump(struck) : 1 + 0.015 * Math.sin(part * full);
      const inside = `clip-path="url(#bubble)"`;
      // The clip has the same ellipse as the border, which hides the cut edges of the cells. Its
      // id must match the one used just above.
      const bubble =
        `<clipPath id="bubble"><ellipse cx="0" cy="-74" rx="74" ry="84"/></clipPath>` +
        ellipse(0, -74, 74, 84, colour, see(0.24 + 0.4 * hump(struck))) +
        `<g ${inside}>${cells}${struck ? '' : path(`M${round(sweep)}-170h34l-50 190h-34Z`, '#fff', see(0.42))}</g>` +
        ellipse(0, -74, 74, 84, 'none', line(colour, 7)) +
        ellipse(0, -74, 72, 82, 'none', line('#fff', 2.6)) +
        path('M-50-110Q-42-136-18-144', 'none', line('#fff', 8) + see(0.85)) +
        (struck
          ? path('M-30-140L-12-104L-34-82L-8-60M34-120L20-90L40-66L24-34', 'none', line('#fff', 5 * (1 - struck)))
          : '');
      const shards = struck
        ? many(8, (index) => {
            const [x, y] = polar(index * 45, 70 + 24 * struck);
            return spark(x, y - 74, 13 * (1 - struck));
          })
        : '';
      // Scaling alone would move the bubble's middle from -74 to -74 * size. The shift takes that
      // back: at size 1.1 it adds 7.4 to -81.4. The shards stay outside the scaling.
      return at(0, lower, at(0, -74 + 74 * size, bubble, size) + shards);
    },
  };
};

/** The light on the ground from which a fighter steps. */
export const entrance: Plan = {
  frames: 14,
  box: [-90, -210, 180, 240],
  draw(part) {
    const strong = part < 0.25 ? out(part * 4) : clamp((1 - part) / 0.6);
    return (
      halo(0, 0, 84, '#7ad8ff', 0.9 * strong, 0.3) +
      column('#9fe8ff', 46, 200, 0.9 * strong) +
      hoop(0, 0, 20 + 62 * out(part), '#fff', 7 * (1 - part), 1, 0.28) +
      hoop(0, -part * 110, 54 * strong, '#d8f6ff', 4 * strong, 1, 0.26) +
      many(9, (index) =>
        spark(
          Math.cos(index * 2.4) * 52,
          -turnOf(part, index * 2, 9, 1.5) * 180,
          10 * strong * hump(turnOf(part, index * 2, 9, 1.5)),
        ),
      )
    );
  },
};

/** Turns on the ground under fighters in a precious skin. */
export const skinHalo = (colour: string, second: string): Plan => ({
  frames: 24,
  fps: 15,
  box: [-86, -60, 172, 90],
  draw(part) {
    // Radius 54 makes a circumference of about 339.3, and eight dashes with their gaps take 339.2,
    // so the pattern closes without a visible seam.
    const ring =
      circle(0, 0, 70, 'none', line(colour, 8)) +
      circle(0, 0, 70, 'none', line('#fff', 2.6)) +
      circle(0, 0, 54, 'none', `${line(second, 5)} stroke-dasharray="20 22.4"`) +
      many(6, (index) => at(...polar(index * 60, 70), jag(4, 12, 5, '#fff')));
    return (
      halo(0, 0, 82, colour, 0.7, 0.32) +
      at(0, 0, at(0, 0, ring, 1, part * 60), 1, 0, 0.3) +
      many(8, (index) =>
        spark(
          Math.cos(index * 2.4) * 64,
          6 - turnOf(part, index, 8) * 52,
          8 * hump(turnOf(part, index, 8)),
          index % 2 ? '#fff' : second,
        ),
      )
    );
  },
});
