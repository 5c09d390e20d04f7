import { dark, disc, filled, gold, hanging, ink, line, outlined, piece, shaded } from './shapes';

/** What one thing on the head adds: behind the body, under the eyes (ears), over the face, and over the hair. */
export interface Worn {
  back?: string;
  under?: string;
  face?: string;
  front?: string;
}

interface Wearer {
  colour: string;
  accent: string;
  /** How far loose ends swing, in degrees. */
  sway: number;
  skin: string;
}

const catalogue = {
  wizard: ({ colour, accent, sway }: Wearer) => ({
    front:
      shaded(
        `M-34,-70Q-32,-104 ${-18 - sway * 0.3},-126Q${-34 - sway},-140 ${-50 - sway * 1.2},-136Q${-30 - sway},-162 ${2 - sway * 0.4},-150Q30,-130 44,-70Q4,-52 -34,-70Z`,
        colour,
        filled(`M-60,-170L${-4 - sway * 0.4},-150Q-20,-120 -12,-50L-60,-60Z`, dark(colour, 0.28)) +
          filled('M-40,-80Q4,-62 48,-80V-60Q4,-44 -40,-62Z', accent),
      ) +
      shaded(
        'M-66,-66Q-58,-78 -36,-74Q4,-58 46,-75Q66,-80 74,-70Q64,-50 6,-48Q-54,-50 -66,-66Z',
        colour,
        filled('M-70,-60Q4,-40 78,-64V-40H-70Z', dark(colour, 0.3)),
      ) +
      outlined('M2,-78L7,-70L16,-69L9.5,-63L11,-54L2,-59L-7,-54L-5.5,-63L-12,-69L-3,-70Z', gold, 2.4),
  }),
  helm: ({ colour, accent, sway }: Wearer) => ({
    back: hanging(
      -16,
      -96,
      -sway * 1.2,
      outlined('M14,-2C0,-34 -40,-34 -58,-6Q-44,-8 -40,-2Q-52,4 -54,16Q-34,4 -24,10Q-10,14 10,8Z', accent),
    ),
    front:
      shaded(
        'M-36,-22C-54,-44 -52,-78 -30,-92C-4,-106 38,-102 52,-74C58,-58 56,-40 50,-28Q44,-40 44,-54L20,-60L-8,-60Q-20,-56 -22,-42Q-24,-28 -36,-22Z',
        colour,
        filled('M-60,-110L-26,-110Q-40,-80 -36,-20L-60,-20Z', dark(colour, 0.3)) +
          filled('M-10,-96Q24,-100 40,-80Q20,-90 -12,-86Z', '#fff', 'opacity=".75"'),
      ) +
      line('M44,-54L20,-60L-8,-60Q-20,-56 -22,-42', ink, 8) +
      line('M44,-54L20,-60L-8,-60Q-20,-56 -22,-42', gold, 3.6) +
      outlined('M14,-98Q26,-84 24,-62L18,-50L12,-62Q8,-84 4,-99Z', gold, 2.6),
  }),
  /** A helmet with a wing at each side. */
  wings: ({ colour, accent }: Wearer) => ({
    front:
      shaded(
        'M42,-74Q58,-78 62,-92Q70,-102 68,-118Q50,-112 36,-94Z',
        '#ffffff',
        filled('M80,-140Q70,-100 40,-74H90Z', '#bcd8cc'),
      ) +
      shaded(
        'M-42,-62C-48,-92 -20,-106 6,-106C36,-106 58,-88 54,-62Q6,-48 -42,-62Z',
        colour,
        filled('M-50,-110H-22Q-36,-80 -30,-50H-50Z', dark(colour, 0.3)),
      ) +
      line('M-41,-64Q6,-50 53,-64', ink, 12) +
      line('M-41,-64Q6,-50 53,-64', gold, 6) +
      outlined('M8,-72L15,-60L8,-48L1,-60Z', accent, 2.4) +
      shaded(
        'M-18,-62Q-42,-58 -50,-74Q-44,-74 -40,-76Q-58,-84 -62,-100Q-54,-96 -48,-98Q-62,-110 -62,-128Q-32,-116 -10,-84Z',
        '#ffffff',
        filled('M-80,-150Q-50,-100 -16,-70L-40,-50L-90,-70Z', '#bcd8cc') +
          line('M-40,-76Q-32,-72 -26,-74M-48,-98Q-40,-92 -32,-90', dark('#bcd8cc', 0.4), 2.4),
      ),
  }),
  /** Stands high behind the head, and is red inside. */
  collar: ({ colour, accent }: Wearer) => ({
    back: shaded(
      'M-30,16Q-78,-14 -76,-82Q-52,-78 -34,-56H42Q60,-78 82,-84Q86,-16 42,14Z',
      accent,
      filled('M-60,-60Q-40,-20 -10,20H-90V-60ZM66,-62Q50,-20 24,20H100V-62Z', dark(accent)) +
        line('M-30,16Q-78,-14 -76,-82M82,-84Q86,-16 42,14', colour, 12),
    ),
  }),
  tricorn: ({ colour, accent, sway }: Wearer) => ({
    back: hanging(
      -26,
      -96,
      -sway,
      shaded(
        'M10,6Q-10,14 -26,8Q-26,14 -34,14Q-40,6 -44,2Q-52,8 -60,4Q-60,-4 -62,-10Q-74,-10 -78,-20Q-68,-24 -64,-30Q-48,-44 -26,-32Q-2,-20 12,-6Z',
        '#fff4e4',
        filled('M-80,-14Q-30,-16 10,0V20H-80Z', '#f0b8a8') + line('M6,0Q-30,-16 -62,-16', '#d89888', 2.6),
      ),
    ),
    front:
      shaded('M-40,-66Q-36,-108 8,-110Q48,-108 52,-68Q4,-54 -40,-66Z', dark(colour, 0.2)) +
      shaded(
        'M-70,-58Q-64,-92 -34,-98Q-14,-92 8,-70Q26,-94 46,-99Q74,-92 80,-60Q44,-76 8,-58Q-34,-74 -70,-58Z',
        colour,
        filled('M-80,-62Q-34,-84 8,-66Q44,-84 90,-64V-40H-80Z', dark(colour, 0.26)),
      ) +
      line('M-68,-63Q-62,-89 -34,-95Q-14,-89 8,-67Q26,-91 46,-96Q72,-89 78,-64', accent, 4) +
      disc(8, -74, 6, accent, 2.6),
  }),
  furhood: ({ colour }: Wearer) => ({
    back: outlined('M-32,6C-70,-18 -64,-96 -10,-112Q10,-116 30,-110C70,-96 74,-20 42,6Z', dark(colour, 0.3)),
    front:
      shaded(
        'M-30,4C-70,-20 -62,-98 -8,-112Q10,-116 28,-110C72,-96 72,-20 44,6Q58,-30 46,-62Q30,-84 4,-84Q-24,-82 -30,-52Q-34,-20 -16,4Z',
        colour,
        filled('M-80,-130L-38,-120Q-50,-80 -42,-40Q-40,-10 -24,10L-80,10Z', dark(colour, 0.26)),
      ) +
      line('M44,2Q58,-30 46,-60Q30,-84 4,-84Q-24,-82 -30,-52Q-34,-20 -20,0', ink, 20) +
      line('M44,2Q58,-30 46,-60Q30,-84 4,-84Q-24,-82 -30,-52Q-34,-20 -20,0', '#ffffff', 14) +
      line('M51,-20Q55,-36 49,-52M20,-80Q8,-86 -8,-80M-30,-44Q-32,-30 -28,-16', '#cfe4f4', 4),
  }),
  goggles: () => ({
    front:
      line('M-37,-64Q8,-52 50,-66', ink, 12) +
      line('M-37,-64Q8,-52 50,-66', '#7a4a2c', 6) +
      disc(8, -64, 13, gold, 3) +
      disc(8, -64, 8.4, '#8ae8ff', 2) +
      disc(37, -65, 11, gold, 3) +
      disc(37, -65, 7, '#8ae8ff', 2) +
      line('M4,-67L8,-70M34,-68L37,-70', '#fff', 3),
  }),
  /** A smith's cap with a light. */
  lamp: ({ colour, accent }: Wearer) => ({
    front:
      shaded(
        'M-44,-58C-50,-92 -20,-108 6,-108C38,-108 60,-88 55,-60Q6,-46 -44,-58Z',
        colour,
        filled('M-52,-110H-22Q-38,-80 -32,-46H-52Z', dark(colour, 0.3)) +
          line('M-10,-106Q-18,-80 -14,-54', dark(colour, 0.4), 2.6),
      ) +
      line('M-43,-60Q6,-46 54,-62', ink, 12) +
      line('M-43,-60Q6,-46 54,-62', gold, 6) +
      disc(22, -80, 21, '#fff6b0', 0).replace('/>', ' opacity=".5"/>') +
      disc(22, -80, 14, '#cfd8ea', 3) +
      disc(22, -80, 9, accent, 2.4) +
      disc(20, -82, 4, '#fffbe0', 0),
  }),
  /** Bows on both sides. */
  ribbons: ({ colour, sway }: Wearer) => ({
    back: hanging(-44, -84, -sway * 1.4, outlined('M4,-4Q-22,0 -30,34L-22,30L-16,40Q-12,14 6,6Z', colour)),
    front: [
      [-30, -88, -30],
      [40, -92, 26],
    ]
      .map(
        ([x, y, turn]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn})">${outlined('M0,0L-15,-9Q-18,0 -15,9ZM0,0L15,-9Q18,0 15,9Z', colour, 2.8)}${disc(0, 0, 4.4, gold, 2.4)}</g>`,
      )
      .join(''),
  }),
  hood: ({ colour, accent, sway }: Wearer) => ({
    back: outlined(
      `M-30,4C-66,-20 -62,-84 ${-34 - sway * 0.3},-102L${-40 - sway},-116Q-6,-116 10,-110C46,-108 68,-80 62,-42C62,-20 54,-2 40,6Z`,
      dark(colour, 0.42),
    ),
    front:
      shaded(
        `M-26,8C-66,-14 -64,-80 ${-36 - sway * 0.3},-102L${-44 - sway},-118Q-8,-116 10,-110C48,-108 70,-78 62,-40Q60,-16 44,6Q56,-30 46,-60Q30,-84 4,-84Q-24,-82 -30,-52Q-34,-20 -14,2Z`,
        colour,
        filled('M-80,-130L-38,-120Q-50,-80 -42,-40Q-40,-10 -24,10L-80,10Z', dark(colour, 0.3)),
      ) + line('M44,6Q56,-30 46,-60Q30,-84 4,-84Q-24,-82 -30,-52Q-34,-20 -14,2', accent, 3),
  }),
  crown: ({ accent }: Wearer) => ({
    front:
      shaded(
        'M-22,-80L-30,-112L-12,-98L2,-120L14,-99L34,-112L32,-80Q6,-72 -22,-80Z',
        gold,
        filled('M-30,-88Q6,-80 40,-88V-70H-30Z', dark(gold, 0.25)) +
          filled('M-20,-98L-14,-94L2,-112L4,-110L-12,-88Z', '#fff', 'opacity=".7"'),
      ) +
      disc(4, -89, 4.6, accent, 2.2) +
      disc(-15, -89, 3, accent, 2) +
      disc(23, -90, 3, accent, 2),
  }),
  circlet: ({ accent }: Wearer) => ({
    front:
      line('M-33,-62Q10,-48 48,-62', ink, 7.4) +
      line('M-33,-62Q10,-48 48,-62', gold, 3.4) +
      outlined('M14,-66L20,-56L14,-46L8,-56Z', accent, 2.4),
  }),
  horns: ({ colour }: Wearer) => ({
    front:
      shaded(
        'M-26,-82Q-48,-90 -46,-120Q-40,-104 -10,-96Z',
        colour,
        filled('M-50,-120Q-44,-92 -20,-80L-60,-80Z', dark(colour, 0.3)),
      ) +
      shaded(
        'M28,-94Q52,-100 54,-126Q64,-96 42,-78Z',
        colour,
        filled('M60,-130Q56,-90 34,-78L70,-78Z', dark(colour, 0.3)),
      ),
  }),
  catears: ({ colour }: Wearer) => ({
    front:
      shaded(
        'M-42,-70Q-50,-104 -40,-120Q-20,-112 -8,-94Z',
        colour,
        filled('M-36,-82Q-40,-100 -36,-110Q-26,-104 -18,-94Z', '#ffb3b8'),
      ) +
      shaded(
        'M22,-96Q34,-116 50,-120Q58,-100 50,-74Z',
        colour,
        filled('M32,-92Q38,-106 46,-110Q50,-98 46,-84Z', '#ffb3b8'),
      ),
  }),
  elf: ({ skin }: Wearer) => ({
    under: shaded(
      'M-24,-46Q-46,-60 -70,-56Q-62,-34 -30,-24Z',
      skin,
      filled('M-28,-40Q-44,-52 -60,-52Q-48,-36 -30,-32Z', dark(skin, 0.25)),
    ),
  }),
  feather: ({ colour, accent, sway }: Wearer) => ({
    back: '',
    front:
      hanging(
        -24,
        -96,
        -sway,
        shaded(
          'M4,4Q-20,-6 -40,-36Q-20,-40 -4,-22Q6,-10 10,2Z',
          accent,
          filled('M4,4Q-20,-6 -40,-36L-50,10Z', dark(accent, 0.25)),
        ),
      ) +
      shaded(
        'M-46,-64Q-50,-102 4,-111Q40,-108 53,-78L76,-60Q34,-52 4,-62Q-24,-58 -58,-46Q-54,-58 -46,-64Z',
        colour,
        filled('M-66,-42Q-30,-68 2,-68Q46,-60 84,-66V-36H-66Z', dark(colour, 0.28)) +
          filled('M-60,-110L-24,-110Q-42,-80 -40,-60L-60,-50Z', dark(colour, 0.18)),
      ) +
      line('M-45,-68Q2,-82 53,-77', gold, 4),
  }),
  band: ({ colour, sway }: Wearer) => ({
    back: hanging(-36, -62, -sway * 1.6, outlined('M4,-6Q-18,-12 -38,0L-30,4L-40,12Q-18,6 4,6Z', colour)),
    front: line('M-37,-64Q8,-52 50,-66', ink, 13) + line('M-37,-64Q8,-52 50,-66', colour, 7),
  }),
  /** Three long feathers that stand behind a band. */
  plumes: ({ colour, accent, sway }: Wearer) => {
    const feather = (x: number, y: number, turn: number, size: number): string =>
      `<g transform="translate(${x} ${y}) rotate(${turn - sway * 0.8}) scale(${size})">${piece(
        shaded(
          'M-3,8Q-12,-8 -11,-22L-6,-24L-12,-30Q-11,-58 4,-80Q13,-62 12,-44L6,-40L12,-36Q11,-8 3,8Z',
          '#fff4d8',
          filled('M0,8Q-2,-30 4,-84L30,-70V8Z', dark('#fff4d8', 0.2)) +
            filled('M-30,-48L0,-42L30,-52V-90H-30Z', colour) +
            filled('M-30,-8L0,-2L30,-12V-19L0,-9L-30,-15Z', colour),
        ) + line('M0,4Q-2,-30 3,-66', dark(colour, 0.45), 2.4),
      )}</g>`;
    return {
      back: feather(-16, -88, -8, 0.86) + feather(-26, -82, -36, 1) + feather(-34, -72, -64, 0.9),
      front:
        line('M-37,-64Q8,-52 50,-66', ink, 12) +
        line('M-37,-64Q8,-52 50,-66', gold, 6) +
        outlined('M14,-70L21,-59L14,-47L7,-59Z', accent, 2.6),
    };
  },
  /** Wooden beads for prayers, as large as nuts. */
  beads: ({ accent }: Wearer) => ({
    front: [
      [-21, 3],
      [-14, 12],
      [-5, 18],
      [17, 18],
      [25, 11],
      [30, 2],
    ]
      .map(([x, y]) => disc(x!, y!, 6.4, '#a8563a', 2.6))
      .concat(disc(5.5, 19, 8, accent, 2.8))
      .join(''),
  }),
  mask: ({ colour, accent, sway }: Wearer) => ({
    back: hanging(-36, -62, -sway * 1.6, outlined('M4,-6Q-18,-14 -40,-2L-32,4L-42,14Q-18,8 4,6Z', accent)),
    face: shaded(
      'M-38,-30Q8,-16 48,-32Q46,-10 26,-4Q4,2 -16,-6Q-34,-14 -38,-30Z',
      colour,
      filled('M-40,-30Q-30,-8 10,-2L-40,6Z', dark(colour, 0.3)),
    ),
    front:
      shaded(
        'M-36,-34C-54,-56 -46,-90 -20,-98C6,-106 44,-100 53,-72C57,-58 55,-44 50,-36Q46,-48 44,-54Q6,-44 -26,-54Q-28,-42 -36,-34Z',
        colour,
        filled('M-60,-110L-26,-110Q-38,-80 -32,-30H-60Z', dark(colour, 0.3)),
      ) +
      line('M-40,-58Q8,-48 52,-60', ink, 12) +
      line('M-40,-58Q8,-48 52,-60', accent, 6) +
      outlined('M10,-60H28V-46H10Z', '#cfd8ea', 2.4),
  }),
  halo: () => ({
    back: `<ellipse cx="4" cy="-116" rx="28" ry="8" fill="none" stroke="${ink}" stroke-width="9"/><ellipse cx="4" cy="-116" rx="28" ry="8" fill="none" stroke="#ffe07a" stroke-width="4"/>`,
  }),
  flower: ({ accent }: Wearer) => ({
    front:
      [0, 72, 144, 216, 288]
        .map(
          (a) =>
            `<ellipse cx="0" cy="-8" rx="6" ry="7.4" fill="${accent}" stroke="${ink}" stroke-width="2.4" transform="translate(-24 -78) rotate(${a})"/>`,
        )
        .join('') + disc(-24, -78, 5, gold, 2),
  }),
  /** A cloth with holes for the eyes. */
  bandit: ({ colour, sway }: Wearer) => ({
    back: hanging(-36, -40, -sway * 1.6, outlined('M4,-6Q-18,-14 -36,-4L-28,2L-36,12Q-16,8 4,6Z', colour)),
    under: filled('M-38,-50Q6,-58 48,-50Q50,-30 34,-22Q26,-18 19,-26Q12,-16 -4,-18Q-28,-22 -38,-50Z', colour),
  }),
  patch: () => ({
    face: line('M-36,-52L44,-34', ink, 3.4) + outlined('M-7,-42Q5,-48 16,-38Q17,-22 4,-20Q-8,-22 -7,-42Z', ink, 1),
  }),
  glasses: () => ({
    face:
      `<circle cx="4" cy="-32" r="12.5" fill="#fff" fill-opacity=".25" stroke="${ink}" stroke-width="5"/><circle cx="4" cy="-32" r="12.5" fill="none" stroke="${gold}" stroke-width="2"/><ellipse cx="32" cy="-32" rx="10" ry="12.5" fill="#fff" fill-opacity=".25" stroke="${ink}" stroke-width="5"/><ellipse cx="32" cy="-32" rx="10" ry="12.5" fill="none" stroke="${gold}" stroke-width="2"/>` +
      line('M16,-33H22', ink, 3),
  }),
  antlers: () => ({
    front:
      line('M-20,-88Q-36,-104 -34,-126M-30,-104Q-44,-106 -50,-118', ink, 11) +
      line('M-20,-88Q-36,-104 -34,-126M-30,-104Q-44,-106 -50,-118', '#b07a4a', 5) +
      line('M32,-90Q46,-106 42,-128M41,-106Q54,-108 58,-120', ink, 11) +
      line('M32,-90Q46,-106 42,-128M41,-106Q54,-108 58,-120', '#b07a4a', 5),
  }),
  wreath: () => ({
    front: [-34, -20, -6, 8, 22, 36, 47]
      .map(
        (x, i) =>
          `<ellipse cx="${x}" cy="${-74 - 8 * Math.sin(((x + 40) / 90) * Math.PI) + (i % 2 ? 4 : -3)}" rx="10" ry="5.4" fill="${i % 2 ? '#5fb84a' : '#8ad45a'}" stroke="${ink}" stroke-width="2.4" transform="rotate(${i % 2 ? 24 : -24} ${x} -78)"/>`,
      )
      .join(''),
  }),
  kabuto: ({ colour, accent }: Wearer) => ({
    front:
      outlined('M-10,-96Q-40,-110 -38,-138Q-22,-118 6,-114Q34,-118 50,-138Q52,-110 22,-96Z', gold) +
      shaded(
        'M-50,-46C-54,-84 -22,-104 6,-104C36,-104 62,-84 58,-48L44,-58Q6,-68 -34,-56Z',
        colour,
        filled('M-60,-110L-28,-108Q-44,-80 -38,-46H-60Z', dark(colour, 0.3)) +
          line('M-14,-104Q-22,-80 -18,-60M26,-104Q34,-80 32,-60', dark(colour, 0.35), 2.4),
      ) +
      line('M-36,-58Q6,-70 46,-60', ink, 10) +
      line('M-36,-58Q6,-70 46,-60', accent, 5),
  }),
  viking: ({ colour }: Wearer) => ({
    front:
      shaded(
        'M-34,-84Q-66,-90 -62,-122Q-50,-104 -22,-102Z',
        '#fff3d6',
        filled('M-66,-124Q-56,-92 -26,-86L-70,-80Z', '#d9c7a8'),
      ) +
      shaded('M40,-98Q64,-100 66,-128Q80,-96 48,-80Z', '#fff3d6', filled('M70,-130Q68,-92 44,-80L84,-80Z', '#d9c7a8')) +
      shaded(
        'M-42,-62C-48,-92 -20,-106 6,-106C36,-106 58,-88 54,-62Q6,-48 -42,-62Z',
        colour,
        filled('M-50,-110H-22Q-36,-80 -30,-50H-50Z', dark(colour, 0.3)) +
          filled('M-6,-102Q26,-106 42,-84Q24,-94 -8,-92Z', '#fff', 'opacity=".7"'),
      ) +
      line('M-41,-64Q6,-50 53,-64', ink, 12) +
      line('M-41,-64Q6,-50 53,-64', gold, 6),
  }),
};

export type Gear = keyof typeof catalogue;
export const gear: Record<Gear, (wearer: Wearer) => Worn> = catalogue;
