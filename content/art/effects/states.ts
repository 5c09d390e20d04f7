/*
 * Holds the looks of the lasting states on a fighter, in a table looked up by number. A few
 * builders make the plans: a beating mark, things that circle a head, pieces that rise or sink, a
 * glow around some drawing, and a cover that closes over the whole body. The builders supply
 * frames, box and backing light, while the entries supply colours and shapes. Small shapes are
 * drawn around the origin once, when the module loads, and then placed, scaled and turned in each
 * frame. They must therefore be defined above the table.
 */
import { at, circle, ellipse, emoji, line, path, round, see, shade, starPath } from '#content/art/lib/paint';
import type { Plan } from './clip';
import { bits, clamp, full, halo, hoop, hump, jag, many, out, outline, polar, spark, turnOf } from './pieces';

/** A mark that floats and beats above or on a fighter; the origin is its middle. */
const mark = (colour: string, drawn: string, size = 1): Plan => ({
  frames: 16,
  fps: 15,
  box: [-40, -40, 80, 80],
  draw(part) {
    const beat = Math.sin(part * full);
    // One beat drives the glow, the drift and the size together. The four sparks stand 90 degrees
    // apart and turn by 90 in a loop, so each ends where the next one began.
    return (
      halo(0, 0, 36, colour, 0.6 + 0.2 * beat) +
      at(0, 2 * beat, drawn, size * (1 + 0.06 * beat)) +
      many(4, (index) => spark(...polar(index * 90 + part * 90, 27), 6 * hump(turnOf(part, index, 4, 2))))
    );
  },
});
/**
 * Full circles stacked from large to small: what stays uncovered is a dark rim and a gold rim,
 * each 2.5 wide, around the shaded middle.
 */
const disc = (colours: readonly [string, string], inner: string): string =>
  circle(0, 0, 19, outline) + circle(0, 0, 16.5, '#ffc53d') + circle(0, 0, 14, shade(colours)) + inner;

/** Small things that circle over a head. */
const circling = (count: number, drawn: string, colour: string): Plan => ({
  frames: 12,
  fps: 15,
  box: [-56, -32, 112, 64],
  draw(part) {
    const things = Array.from({ length: count }, (_, index) => {
      // In one loop everything moves on by a single gap, 90 degrees for four things, so the clip
      // repeats without a jump. The 0.3 flattens the circle to about 11 up and down.
      const [x, y] = polar((part * 360) / count + (index * 360) / count, 38, 0.3);
      // The height is kept beside the drawing for the sorting below. Lower on the screen counts as
      // nearer and is drawn larger, from about 0.54 at the back to 1.16 in front.
      return [y, at(x, y, drawn, 0.85 + (0.3 * y) / 11)] as const;
    });
    // Far things come first in the string, so the near ones paint over them.
    const sorted = things.sort((one, two) => one[0] - two[0]).map((one) => one[1]);
    return halo(0, 0, 46, colour, 0.35, 0.4) + sorted.join('');
  },
});

/**
 * Nine links from -64 to 64 ride on a wave that moves with the time. The replace on the start of
 * the text puts the opening group tag in front, and the closing tag is added after it; both are
 * needed to turn the chain as a whole.
 */
const chain = (angle: number, part: number): string =>
  many(9, (index) =>
    at(
      -64 + index * 16,
      7 * Math.sin(index * 0.8 + part * full),
      ellipse(0, 0, 9, 5.5, 'none', line(outline, 6.5)) +
        ellipse(0, 0, 9, 5.5, 'none', line(index % 2 ? '#b8c4e0' : '#8a98c0', 3.4)),
      1,
      index % 2 ? 0 : 12,
    ),
  ).replace(/^/, `<g transform="rotate(${angle})">`) + '</g>';

/**
 * Unlike the marks, this covers the body: the glow lies at the back, and "make" is called anew for
 * each frame.
 */
const around = (colour: string, make: (part: number) => string): Plan => ({
  frames: 16,
  fps: 15,
  box: [-80, -80, 160, 160],
  draw: (part) => halo(0, 0, 70, colour, 0.3 + 0.12 * Math.sin(part * full)) + make(part),
});
const rising = (colour: string, drawn: string, down = false): Plan =>
  around(colour, (part) =>
    many(6, (index) => {
      const way = turnOf(part, index, 6);
      // Pieces go from 60 below the middle to 60 above it. For sinking just this sign is swapped;
      // the shape isn't turned, so the caller has to pass one that already points down.
      const y = 60 - way * 120;
      return at([-46, 20, -14, 44, -32, 6][index] ?? 0, down ? -y : y, drawn, hump(way) * 0.9 + 0.01);
    }),
  );

const ice = (part: number): string => {
  const block = 'M-58 22L-66-60L-44-128L-6-152L40-134L64-66L58 22Q0 36-58 22Z';
  // The thin blue line follows the same outline as the wide white one and leaves white on both
  // sides of it. The block itself is whole from the first frame on; only the sparks depend on the
  // time.
  return (
    path(block, shade(['#e8faff', '#8fd8ff', '#4fa8ec']), line('#ffffff', 5) + see(0.62)) +
    path('M-44-128L-30-50L-52 18L-58 22L-66-60ZM-6-152L8-80L-10 26L20 26L30-70Z', '#fff', see(0.4)) +
    path(block, 'none', line('#3a86d8', 3)) +
    many(5, (index) =>
      spark(
        [-40, 30, 0, 46, -22][index] ?? 0,
        [-100, -120, -60, -20, -10][index] ?? 0,
        11 * hump(turnOf(part, index, 5)),
      ),
    )
  );
};
const petrified = (part: number): string => {
  // Each row is x, y and radius. The order counts twice: later rocks paint over earlier ones, and
  // they also rise later.
  const rocks = [
    [-44, 0, 30],
    [44, 2, 32],
    [-20, 10, 26],
    [20, 12, 28],
    [-50, -34, 22],
    [50, -36, 22],
    [0, 16, 24],
  ] as const;
  return (
    ellipse(0, 10, 78 * out(part * 2), 18 * out(part * 2), '#b8a890', see(0.7)) +
    rocks
      .map(([x, y, r], index) => {
        // Each rock waits 0.05 longer than the one before and needs a third of the clip to rise.
        // The last starts at 0.3 and stands at about 0.63.
        const up = clamp((part - index * 0.05) * 3);
        return up <= 0
          ? ''
          : at(
              x,
              y + 30 - 30 * out(up),
              path(
                `M${-r} 4L${round(-r * 0.8)} ${round(-r * 0.7)}L${round(-r * 0.2)} ${-r}L${round(r * 0.6)} ${round(-r * 0.8)}L${r} 4Z`,
                shade(['#d0c8d8', '#8a8098']),
                line(outline, 3),
              ) +
                path(
                  `M${round(-r * 0.8)} ${round(-r * 0.7)}L${round(-r * 0.2)} ${-r}L${round(r * 0.1)} ${round(-r * 0.4)}Z`,
                  '#efeaf4',
                ),
              out(up),
            );
      })
      .join('') +
    many(6, (index) =>
      circle(...polar(-160 + index * 28, 84 * out(part * 1.4)), 9 * (1 - part) + 0.01, '#d8ccb8', see(1 - part)),
    )
  );
};
const roots = (part: number): string => {
  const vine = (x: number, lean: number, high: number, delay: number): string => {
    // With the longest delay, 0.22, a vine is fully grown at about part 0.64, so all of them stand
    // before the clip ends.
    const up = clamp((part - delay) * 2.4);
    if (up <= 0.02) return '';
    // The two control points lean to opposite sides, which gives the S shape. Every height above
    // the foot is scaled by the growth. The first vine ends at -17, -84, and the leaf below uses
    // the same point, so change both together.
    const d = `M${x} 12C${x + lean} ${round(-high * 0.3 * up)} ${x - lean} ${round(-high * 0.6 * up)} ${x + lean * 0.7} ${round(-high * up)}`;
    // The same curve three times, ever narrower, gives a dark edge, a green body and a light
    // streak.
    return (
      path(d, 'none', line(outline, 14)) +
      path(d, 'none', line('#4f9a3a', 8.6)) +
      path(d, 'none', line('#9ade6a', 3)) +
      at(x + lean * 0.7, -high * up, path('M0 0Q12-16 22-6Q16 6 0 0Z', '#8fd65a', line(outline, 2.4)), up)
    );
  };
  return (
    ellipse(0, 10, 64 * out(part * 3), 15 * out(part * 3), '#5a3a28', see(0.7)) +
    vine(-38, 30, 84, 0) +
    vine(36, -32, 92, 0.08) +
    vine(-10, 42, 70, 0.16) +
    vine(14, -40, 62, 0.22)
  );
};
/**
 * For covers that stand on the ground: the box reaches 170 up, which leaves room above the ice's
 * top at -152, and 40 down.
 */
const once = (draw: Plan['draw'], frames = 14): Plan => ({ frames, box: [-92, -170, 184, 210], draw });

const star = path(starPath(5, 12, 6), '#ffd23a', line(outline, 3));
const note =
  path('M-5 8V-10L9-13V4', 'none', line(outline, 6)) +
  path('M-5 8V-10L9-13V4', 'none', line('#c08aff', 3)) +
  ellipse(-8, 8, 5, 4, '#c08aff', line(outline, 2)) +
  ellipse(6, 5, 5, 4, '#c08aff', line(outline, 2));
const heart = path('M0 10Q-18-4-9-12Q-2-15 0-7Q2-15 9-12Q18-4 0 10Z', '#ff7aa8', line(outline, 2.6));
/**
 * Points up. The sinking state has its own violet arrow, turned by 180 degrees.
 */
const up = path('M0-13L13 1H6V12H-6V1H-13Z', '#ffb52a', line(outline, 2.8));

/** By the number that the client puts behind "skillbuff_". */
export const states: Record<number, Plan> = {
  216: mark(
    '#9a8ad8',
    path(
      'M-20-15H20Q25-15 25-10V8Q25 13 20 13H2L-8 22V13H-20Q-25 13-25 8V-10Q-25-15-20-15Z',
      '#fff',
      line(outline, 3),
    ) + path('M-10-8L10 6M10-8L-10 6', 'none', line('#e0445a', 5)),
  ),
  221: circling(4, star, '#ffd23a'),
  222: once(ice),
  223: once(petrified),
  225: once(roots),
  231: {
    frames: 16,
    box: [-76, -170, 152, 192],
    draw: (part) =>
      halo(0, 0, 62 * hump(part), '#8ae8ff', 0.8, 0.28) +
      hoop(0, -part * 150, 56 * hump(part * 0.9 + 0.1), '#fff', 6, 1, 0.26) +
      hoop(0, -part * 150, 56 * hump(part * 0.9 + 0.1), '#8ae8ff', 12, 0.4, 0.26) +
      many(9, (index) => {
        const way = turnOf(part, index * 2, 9, 1.3);
        // Halving the index picks from a table for each kind: bubbles 1, 3, 5, 7 take places 0 to
        // 3, and sparks 0, 2, 4, 6, 8 take 0 to 4.
        return index % 2
          ? circle([-40, 0, 30, -20, 46][index >> 1] ?? 0, -way * 150, 7 * hump(way), 'none', line('#d8f8ff', 2.4))
          : spark([40, -30, 10, -50, 24][index >> 1] ?? 0, -way * 150, 11 * hump(way));
      }),
  },
  340: mark('#ff6a2a', disc(['#ffc07a', '#a32216'], at(0, 0, bits.fire('#ffe45a'), 0.85))),
  380: mark('#3fa9ff', disc(['#9be2ff', '#1659a8'], at(0, 0, bits.water('#e8fbff'), 0.8))),
  390: mark('#9a5aff', disc(['#d3a6ff', '#4a1e8c'], at(0, 0, bits.dark('#fff'), 0.8))),
  400: mark('#ffd23a', disc(['#fff3a6', '#b57708'], at(0, 0, bits.light('#fff'), 0.85))),
  506: mark(
    '#c0c8e0',
    emoji('crossed-swords', 0, 0, 36, 2.2) +
      path('M-16-16L16 16', 'none', line(outline, 9)) +
      path('M-16-16L16 16', 'none', line('#ff5a4a', 5)),
  ),
  955: mark('#6fd06a', emoji('seedling', 0, 0, 38, 2.2)),
  956: rising('#ffb52a', up),
  957: rising('#9a5aff', at(0, 0, path('M0-13L13 1H6V12H-6V1H-13Z', '#a86aff', line(outline, 2.8)), 1, 180), true),
  958: around('#b98aff', (part) =>
    many(5, (index) =>
      at(
        ...polar(index * 72 + part * 72, 52),
        emoji('spider-web', 0, 0, 34, 1.6),
        0.8 + 0.1 * Math.sin(part * full + index),
      ),
    ),
  ),
  960: around('#ff6a4a', (part) =>
    many(7, (index) =>
      at(
        ...polar(index * 51.4 + part * 51.4, 56),
        bits.fire(index % 2 ? '#ff6a2a' : '#ffa03a'),
        1.15 + 0.2 * Math.sin(part * full * 2 + index),
      ),
    ),
  ),
  962: rising('#ff8ab8', heart),
  969: around(
    '#ffd23a',
    (part) =>
      hoop(0, 0, 62, '#ffe98a', 4) +
      many(
        6,
        (index) =>
          at(...polar(index * 60 + part * 60, 62), jag(4, 14, 6, '#fff')) +
          at(...polar(index * 60 + part * 60, 62), jag(4, 9, 4, '#ffc23a')),
      ),
  ),
  970: around('#8a98c0', (part) => chain(24, part) + chain(-24, part)),
  974: mark('#a86aff', at(0, 0, note, 1.3)),
  975: around(
    '#5fd0ff',
    (part) =>
      many(3, (index) => hoop(0, 0, 28 + 44 * turnOf(part, index, 3), '#8ae8ff', 6 * (1 - turnOf(part, index, 3)))) +
      many(5, (index) => spark(...polar(index * 72 + part * 72, 46), 9)),
  ),
};
