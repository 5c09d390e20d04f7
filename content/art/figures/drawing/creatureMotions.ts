import type { FellowForm } from './fellows';
import type { Motion, Motions } from './motion';
import type { Foot, Pose } from './pose';

const { PI, abs, cos, max, sin } = Math;

const breathing = (middle: Partial<Pose>): Motion => ({
  length: 24,
  loop: true,
  calm: true,
  keys: [
    { at: 12, ...middle },
    { at: 24, rest: true },
  ],
});
const walking = (cycle: Motion['cycle']): Motion => ({ length: 16, loop: true, cycle });
const step = (phase: number, x: number, wide: number, high: number): Foot => [
  x + cos(phase) * wide,
  -max(0, sin(phase)) * high,
  0,
];

const idle = {
  beast: {
    stand: breathing({ hipY: 2, head: 2.5 }),
    walk: walking((a) => ({
      foot1: step(a, 12, 12, 9),
      foot2: step(a + PI, 26, 12, 9),
      foot3: step(a + PI * 0.8, -40, 12, 9),
      foot4: step(a + PI * 1.8, -26, 12, 9),
      hipY: -abs(sin(a)) * 4,
      head: sin(2 * a) * 3,
      lean: sin(2 * a + 1) * 1.5,
    })),
  },
  dragon: {
    stand: breathing({ hipY: 2.4, head: 2.4, wing: 13 }),
    walk: walking((a) => ({
      foot1: step(a, -12, 12, 9),
      foot2: step(a + PI, 18, 12, 9),
      hipY: -abs(sin(a)) * 4,
      head: sin(2 * a) * 2,
      lean: 4,
      wing: sin(2 * a) * 10,
    })),
  },
  golem: {
    stand: breathing({ hipY: 3, head: 1.6, near: [-52, -19], far: [58, -23] }),
    walk: walking((a) => ({
      foot1: step(a, -18, 10, 8),
      foot2: step(a + PI, 20, 10, 8),
      hipY: -abs(sin(a)) * 4,
      lean: sin(a) * 4 + 3,
      head: -sin(a) * 3,
      near: [-50 - cos(a) * 8, -22],
      far: [56 + cos(a) * 8, -26],
    })),
  },
  owl: {
    stand: breathing({ tall: 0.975, wide: 1.015, head: 4, wing: 3 }),
    walk: walking((a) => ({
      y: -abs(sin(a)) * 12,
      lean: sin(a * 2) * 3 + 5,
      wing: 18 + sin(a * 2) * 22,
      foot1: [-12, 0, sin(a) * 10],
      foot2: [14, 0, -sin(a) * 10],
    })),
  },
  phoenix: {
    stand: breathing({ hipY: 3, head: 3, wing: -26 }),
    walk: walking((a) => ({
      y: -16 - abs(sin(a)) * 8,
      lean: 8,
      wing: sin(a * 2) * 44,
      foot1: [-12, 2, 30],
      foot2: [14, 2, 30],
    })),
  },
  slime: {
    stand: breathing({ tall: 0.93, wide: 1.05 }),
    walk: walking((a) => {
      const jump = max(0, sin(a));
      return {
        y: -jump * 18,
        tall: jump > 0 ? 1 + jump * 0.08 : 0.9 + 0.1 * abs(cos(a)),
        wide: jump > 0 ? 1 - jump * 0.06 : 1.08 - 0.08 * abs(cos(a)),
        turn: jump * 3,
      };
    }),
  },
};

export type Body = keyof typeof idle;

export const bodyRest: Record<Body, Partial<Pose>> = {
  beast: {},
  dragon: { foot1: [-12, 0, 0], foot2: [18, 0, 0], near: [-20, -36], far: [38, -38] },
  golem: { foot1: [-18, 0, 0], foot2: [20, 0, 0], near: [-52, -22], far: [58, -26] },
  owl: { foot1: [-12, 0, 0], foot2: [14, 0, 0] },
  phoenix: { foot1: [-8, 0, 0], foot2: [14, 0, 0] },
  slime: {},
};

const fights: Record<Exclude<Body, 'phoenix'>, Record<'attack' | 'skill' | 'beattack', Motion>> = {
  beast: {
    attack: {
      length: 12,
      marks: [6],
      claw: [5, 8],
      keys: [
        {
          at: 3,
          ease: 'out',
          x: -14,
          y: 0,
          hipX: -5,
          hipY: 8,
          lean: 6,
          head: 4,
          eyes: 'angry',
          foot1: [12, 0, 0],
          foot2: [26, 0, 0],
          foot3: [-40, 0, 0],
          foot4: [-26, 0, 0],
        },
        {
          at: 5,
          ease: 'in',
          x: 22,
          y: -22,
          hipY: -2,
          lean: -13,
          head: -4,
          jaw: 1,
          foot1: [26, -16, -20],
          foot2: [42, -18, -20],
          foot3: [-46, 2, 20],
          foot4: [-32, 0, 20],
        },
        {
          at: 7,
          ease: 'out',
          x: 34,
          y: 0,
          hipY: 5,
          lean: 9,
          head: 6,
          jaw: 0.1,
          foot1: [18, 0, 0],
          foot2: [34, 0, 0],
          foot3: [-42, 0, 0],
          foot4: [-28, 0, 0],
        },
        { at: 9, x: 33, lean: 6, jaw: 0 },
        { at: 12, rest: true },
      ],
    },
    skill: {
      length: 20,
      marks: [15],
      aura: [2, 11],
      claw: [14, 17],
      burst: [15, 19, 78],
      keys: [
        { at: 4, ease: 'out', hipY: 6, lean: -4, head: 8, eyes: 'blink' },
        { at: 6, ease: 'out', hipY: -2, lean: -12, head: -26, jaw: 1, tall: 1.03 },
        { at: 10, lean: -12, head: -28, jaw: 1 },
        {
          at: 11,
          ease: 'out',
          x: -14,
          y: 0,
          hipY: 9,
          lean: 7,
          head: 4,
          jaw: 0,
          eyes: 'angry',
          tall: 0.96,
          foot1: [12, 0, 0],
          foot2: [26, 0, 0],
          foot3: [-40, 0, 0],
          foot4: [-26, 0, 0],
        },
        {
          at: 13,
          ease: 'in',
          x: 24,
          y: -42,
          hipY: -3,
          lean: -16,
          head: -6,
          jaw: 1,
          tall: 1.03,
          foot1: [26, -18, -24],
          foot2: [42, -20, -24],
          foot3: [-46, 4, 24],
          foot4: [-32, 2, 24],
        },
        {
          at: 15,
          ease: 'in',
          x: 42,
          y: 0,
          hipY: 7,
          lean: 12,
          head: 8,
          jaw: 0.2,
          tall: 0.95,
          foot1: [20, 0, 0],
          foot2: [36, 0, 0],
          foot3: [-42, 0, 0],
          foot4: [-28, 0, 0],
        },
        { at: 17, x: 41, lean: 8, jaw: 0, tall: 1 },
        { at: 20, rest: true },
      ],
    },
    beattack: {
      length: 10,
      keys: [
        { at: 2, ease: 'out', x: -14, hipX: -4, lean: -9, head: -9, eyes: 'hurt', jaw: 0.5 },
        { at: 5, x: -13, lean: -7 },
        { at: 9, eyes: 'open' },
        { at: 10, rest: true },
      ],
    },
  },
  dragon: {
    attack: {
      length: 12,
      marks: [6],
      claw: [5, 8],
      keys: [
        {
          at: 3,
          ease: 'out',
          x: -10,
          hipX: -4,
          hipY: 4,
          lean: -11,
          head: 5,
          wing: 26,
          near: [-30, -62],
          eyes: 'angry',
          jaw: 0.3,
        },
        { at: 6, ease: 'in', x: 22, hipX: 6, lean: 16, head: -6, wing: -18, near: [16, -36], far: [44, -30], jaw: 1 },
        { at: 8, x: 23, lean: 15, near: [14, -24], jaw: 0.5 },
        { at: 12, rest: true },
      ],
    },
    skill: {
      length: 24,
      marks: [10, 14, 18],
      aura: [2, 8],
      breath: [9, 20],
      keys: [
        {
          at: 5,
          ease: 'out',
          x: -8,
          hipX: -4,
          hipY: 3,
          lean: -12,
          head: -10,
          wing: 34,
          eyes: 'blink',
          near: [-34, -44],
          far: [34, -50],
        },
        { at: 8, lean: -16, head: -16, wing: 40, tall: 1.03 },
        {
          at: 10,
          ease: 'in',
          x: 10,
          lean: 13,
          head: 4,
          wing: -14,
          jaw: 1,
          eyes: 'angry',
          tall: 1,
          near: [-30, -24],
          far: [40, -20],
        },
        { at: 15, lean: 12, head: 1, wing: 8 },
        { at: 19, x: 10, lean: 13, head: 6, wing: -10, jaw: 1 },
        { at: 20, jaw: 0 },
        { at: 24, rest: true },
      ],
    },
    beattack: {
      length: 10,
      keys: [
        { at: 2, ease: 'out', x: -14, hipX: -3, lean: -15, head: -8, wing: 24, eyes: 'hurt', jaw: 0.6 },
        { at: 5, x: -13, lean: -12 },
        { at: 9, eyes: 'open' },
        { at: 10, rest: true },
      ],
    },
  },
  golem: {
    attack: {
      length: 14,
      marks: [8],
      burst: [8, 11, 66],
      keys: [
        { at: 4, ease: 'out', x: -8, lean: -12, head: 4, hipY: -2, near: [-38, -136], far: [44, -120], eyes: 'angry' },
        { at: 8, ease: 'in', x: 22, lean: 18, head: -4, hipY: 6, near: [14, -20], far: [66, -14], jaw: 1 },
        { at: 11, x: 22, lean: 17, jaw: 0 },
        { at: 14, rest: true },
      ],
    },
    skill: {
      length: 23,
      marks: [13, 17],
      aura: [2, 8],
      burst: [13, 19, 96],
      keys: [
        {
          at: 5,
          ease: 'out',
          hipY: 8,
          lean: 4,
          head: 8,
          near: [-40, -30],
          far: [48, -32],
          eyes: 'blink',
          tall: 0.96,
          wide: 1.03,
        },
        { at: 8, hipY: 9, y: 0 },
        {
          at: 10,
          ease: 'out',
          y: -46,
          hipY: -2,
          lean: -12,
          head: -6,
          tall: 1.04,
          wide: 0.98,
          near: [-36, -140],
          far: [44, -126],
          eyes: 'angry',
          foot1: [-18, -4, 10],
          foot2: [18, -8, -10],
          jaw: 1,
        },
        {
          at: 13,
          ease: 'in',
          y: 0,
          x: 20,
          lean: 20,
          hipY: 9,
          tall: 0.94,
          wide: 1.05,
          head: -4,
          near: [12, -16],
          far: [66, -12],
          foot1: [-20, 0, 0],
          foot2: [22, 0, 0],
        },
        { at: 18, x: 20, lean: 18, tall: 1, wide: 1, jaw: 0 },
        { at: 23, rest: true },
      ],
    },
    beattack: {
      length: 10,
      keys: [
        { at: 2, ease: 'out', x: -9, lean: -9, head: -8, eyes: 'hurt', near: [-58, -34], far: [50, -40] },
        { at: 5, x: -8, lean: -7 },
        { at: 9, eyes: 'open' },
        { at: 10, rest: true },
      ],
    },
  },
  owl: {
    attack: {
      length: 12,
      marks: [7],
      claw: [6, 9],
      keys: [
        { at: 2, ease: 'out', y: 0, tall: 0.92, wide: 1.05, wing: 8 },
        { at: 4, ease: 'out', x: -10, y: -36, tall: 1.04, wide: 0.98, lean: -14, wing: 92, eyes: 'angry' },
        { at: 7, ease: 'in', x: 34, y: -8, lean: 20, wing: 14, jaw: 1, foot1: [2, -4, -40], foot2: [28, -8, -40] },
        { at: 9, x: 32, y: -6, lean: 12, wing: 46, jaw: 0 },
        { at: 12, rest: true },
      ],
    },
    skill: {
      length: 21,
      marks: [12],
      aura: [1, 6],
      gust: [9, 18],
      keys: [
        { at: 3, ease: 'out', y: 0, tall: 0.92, wide: 1.05, eyes: 'blink' },
        { at: 7, ease: 'out', y: -34, lean: -8, wing: 100, tall: 1.03, eyes: 'angry' },
        { at: 8, y: -36, wing: 104 },
        { at: 10, ease: 'in', y: -26, lean: 12, wing: 4, jaw: 1 },
        { at: 12, ease: 'out', y: -34, lean: -4, wing: 92 },
        { at: 14, ease: 'in', y: -26, lean: 12, wing: 4 },
        { at: 16, ease: 'out', y: -32, lean: -2, wing: 86 },
        { at: 18, ease: 'in', y: -22, lean: 10, wing: 8, jaw: 0 },
        { at: 21, rest: true },
      ],
    },
    beattack: {
      length: 10,
      keys: [
        { at: 2, ease: 'out', x: -14, lean: -15, wing: 50, tall: 0.96, eyes: 'hurt', jaw: 0.8 },
        { at: 5, x: -13, lean: -11, wing: 34 },
        { at: 9, eyes: 'open' },
        { at: 10, rest: true },
      ],
    },
  },
  slime: {
    attack: {
      length: 12,
      marks: [7],
      keys: [
        { at: 4, ease: 'out', x: -10, y: 0, turn: 0, tall: 0.76, wide: 1.16, eyes: 'angry' },
        { at: 5, ease: 'in', x: 14, y: -34, tall: 1.16, wide: 0.88, turn: 12, jaw: 1 },
        { at: 7, ease: 'in', x: 38, y: 0, tall: 0.84, wide: 1.12, turn: 4 },
        { at: 9, x: 36, tall: 1.05, wide: 0.97, turn: 0, jaw: 0 },
        { at: 12, rest: true },
      ],
    },
    skill: {
      length: 19,
      marks: [12],
      aura: [2, 8],
      burst: [12, 16, 84],
      keys: [
        { at: 5, ease: 'out', tall: 0.68, wide: 1.2, eyes: 'blink' },
        { at: 7, tall: 0.66, y: 0, x: 0 },
        { at: 10, ease: 'out', x: 16, y: -84, tall: 1.2, wide: 0.86, eyes: 'angry', jaw: 1 },
        { at: 12, ease: 'in', x: 26, y: 0, tall: 0.64, wide: 1.26 },
        { at: 14, tall: 1.08, wide: 0.95, jaw: 0 },
        { at: 16, x: 24, tall: 0.97, wide: 1.02 },
        { at: 19, rest: true },
      ],
    },
    beattack: {
      length: 10,
      keys: [
        { at: 2, ease: 'out', x: -14, tall: 0.84, wide: 1.1, turn: -8, eyes: 'hurt', jaw: 0.6 },
        { at: 5, x: -12, tall: 1.05, wide: 0.97 },
        { at: 9, eyes: 'open' },
        { at: 10, rest: true },
      ],
    },
  },
};

/** How archers, mages and priests without hands strike: nobody of them leaves their place. */
const shots: Record<'beast' | 'dragon' | 'owl' | 'slime' | 'bow', Motion> = {
  beast: {
    length: 13,
    marks: [8],
    glow: [3, 9],
    keys: [
      { at: 3, ease: 'out', x: -6, hipY: 6, lean: 4, head: 10, eyes: 'angry', foot1: [10, 0, 0], foot2: [24, 0, 0] },
      {
        at: 6,
        ease: 'out',
        x: -6,
        hipY: -2,
        lean: -16,
        head: -18,
        foot1: [20, -24, -30],
        foot2: [38, -28, -30],
        foot3: [-40, 0, 0],
        foot4: [-26, 0, 0],
      },
      { at: 8, ease: 'in', x: 4, lean: 5, head: 8, jaw: 1, foot1: [14, 0, 0], foot2: [30, 0, 0] },
      { at: 10, x: 4, lean: 4, jaw: 0 },
      { at: 13, rest: true },
    ],
  },
  dragon: {
    length: 13,
    marks: [8],
    breath: [7, 11],
    keys: [
      {
        at: 5,
        ease: 'out',
        x: -8,
        hipX: -4,
        hipY: 3,
        lean: -13,
        head: -14,
        wing: 30,
        tall: 1.03,
        near: [-32, -44],
        far: [34, -48],
        eyes: 'angry',
      },
      { at: 8, ease: 'in', x: 4, lean: 12, head: 6, wing: -14, tall: 1, near: [-30, -26], far: [42, -22], jaw: 1 },
      { at: 10, x: 4, lean: 11, jaw: 0.7 },
      { at: 13, rest: true },
    ],
  },
  owl: {
    length: 13,
    marks: [8],
    gust: [6, 12],
    keys: [
      { at: 2, ease: 'out', y: 0, tall: 0.93, wide: 1.05, wing: 8 },
      { at: 5, ease: 'out', x: -8, y: -22, lean: -12, tall: 1.04, wide: 0.98, wing: 96, eyes: 'angry' },
      { at: 8, ease: 'in', x: 4, y: -14, lean: 14, wing: 4, jaw: 1 },
      { at: 10, x: 4, y: -10, lean: 8, wing: 40, jaw: 0 },
      { at: 13, rest: true },
    ],
  },
  slime: {
    length: 13,
    marks: [8],
    glow: [3, 9],
    keys: [
      { at: 4, ease: 'out', x: -6, y: 0, turn: -5, tall: 0.8, wide: 1.13, eyes: 'angry' },
      { at: 7, ease: 'in', x: 2, y: -16, turn: 6, tall: 1.13, wide: 0.91, jaw: 1 },
      { at: 9, x: 4, y: 0, turn: 3, tall: 0.92, wide: 1.06, jaw: 1 },
      { at: 10, tall: 1, wide: 1, jaw: 0 },
      { at: 13, rest: true },
    ],
  },
  // An open mouth draws the bow, and the arrow leaves it when it shuts.
  bow: {
    length: 13,
    marks: [9],
    glow: [5, 10],
    keys: [
      { at: 4, ease: 'out', x: -3, tall: 0.94, wide: 1.04, jaw: 0.6, eyes: 'angry' },
      { at: 7, ease: 'out', x: -6, turn: -6, tall: 1.04, wide: 0.97, jaw: 1 },
      { at: 8, jaw: 1 },
      { at: 9, ease: 'in', x: -9, turn: -9, jaw: 0 },
      { at: 13, rest: true },
    ],
  },
};

/** Their great skill: they rise in a ring of light and let go. */
const spell: Motion = {
  length: 20,
  marks: [13],
  circle: [1, 17],
  glow: [4, 14],
  keys: [
    { at: 4, ease: 'out', y: 0, hipY: 5, head: 8, tall: 0.9, wide: 1.06, wing: -20, eyes: 'blink', jaw: 0 },
    { at: 9, ease: 'out', y: -26, hipY: 0, head: -12, lean: -7, tall: 1.07, wide: 0.96, wing: 70, eyes: 'angry' },
    { at: 11, y: -28, head: -14, lean: -8, jaw: 1 },
    { at: 13, ease: 'in', y: -18, x: 4, head: 4, lean: 8, tall: 0.97, wide: 1.03, wing: 10 },
    { at: 16, y: 0, x: 4, lean: 4, tall: 1, wide: 1, jaw: 0 },
    { at: 20, rest: true },
  ],
};

/** Those who have no hands heal by rising in a ring of light. */
const bless: Motion = {
  length: 21,
  marks: [13],
  circle: [1, 18],
  keys: [
    { at: 4, ease: 'out', y: 0, hipY: 5, head: 8, tall: 0.94, wide: 1.04, wing: -20, eyes: 'blink' },
    { at: 9, ease: 'out', y: -20, hipY: 0, head: -12, lean: -6, tall: 1.06, wide: 0.97, wing: 70, eyes: 'happy' },
    { at: 11, y: -22, head: -14, lean: -7, wing: 76 },
    { at: 13, ease: 'in', y: -16, head: 2, lean: 5, wing: 10, tall: 1, wide: 1, jaw: 1 },
    { at: 16, y: -12, head: 0, lean: 3, wing: 40, jaw: 0 },
    { at: 21, rest: true },
  ],
};

const flying = walking((a) => ({ y: -16 - sin(a) * 6, turn: 6, tall: 1 + sin(a) * 0.02 }));
const scuttling = walking((a) => ({ y: -abs(sin(2 * a)) * 4, turn: sin(2 * a) * 3.5, wide: 1 + cos(4 * a) * 0.015 }));
const creeping = walking((a) => ({ wide: 1 + sin(a) * 0.09, tall: 1 - sin(a) * 0.05, x: -cos(a) * 3 }));
/** The small folk hop, but not those with wings, many legs or none. */
const gaits: Partial<Record<FellowForm, Motion>> = {
  bee: flying,
  bat: flying,
  ghost: flying,
  crab: scuttling,
  spider: scuttling,
  scorpion: scuttling,
  ladybird: scuttling,
  octopus: scuttling,
  turtle: scuttling,
  snail: creeping,
};

/** What else than its body decides how it fights. */
interface Manner {
  heals?: boolean;
  afar?: boolean;
  bow?: boolean;
  form?: FellowForm;
}

export function creatureMotions(body: Body, { heals, afar, bow, form }: Manner = {}): Motions {
  const kind = body === 'phoenix' ? 'owl' : body;
  const motions: Motions = { ...idle[body], ...fights[kind] };
  if (afar && kind !== 'golem') {
    motions.attack = shots[bow ? 'bow' : kind];
    // Dragons breathe and owls beat their wings from afar as it is.
    if (kind === 'beast' || kind === 'slime') motions.skill = bow ? { ...shots.bow, circle: [1, 10] } : spell;
  }
  if (heals) motions.skill = bless;
  motions.walk = (form && gaits[form]) ?? motions.walk;
  return motions;
}
