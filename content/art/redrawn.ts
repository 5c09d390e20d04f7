const shape = (d: string, fill: string): string => `<path fill="${fill}" d="${d}"/>`;
const round = (x: number, y: number, rx: number, fill: string, ry = rx): string =>
  `<ellipse fill="${fill}" cx="${x}" cy="${y}" rx="${rx}" ry="${ry}"/>`;
const [gold, deepGold, wood, darkWood] = ['#ffc53d', '#c8801e', '#a8683a', '#6e4024'];

/** A leaf of a calendar on its board: a coloured head with two rings, and what the day brings. */
const leaf = (head: string, shade: string, day: string): string =>
  shape('M3.4 5.6Q3.4 4 5 4H27Q28.6 4 28.6 5.6V28.4Q28.6 30 27 30H5Q3.4 30 3.4 28.4Z', wood) +
  shape('M5.4 6H26.6V25.4L23 28.4H5.4Z', '#fff4d4') +
  shape('M26.6 25.4H23V28.4Z', '#e0bc84') +
  shape('M5.4 6H26.6V12.4H5.4Z', head) +
  shape('M5.4 10.8H26.6V12.4H5.4Z', shade) +
  shape('M9 2.4Q10.6 1.4 12.2 2.4V8.4Q10.6 9.6 9 8.4Z', gold) +
  shape('M19.8 2.4Q21.4 1.4 23 2.4V8.4Q21.4 9.6 19.8 8.4Z', gold) +
  day;

const mirrored = (inner: string): string => `<g transform="matrix(-1 0 0 1 32 0)">${inner}</g>`;
const letter =
  shape('M1.6 7Q1.6 5 3.6 5H28.4Q30.4 5 30.4 7V26Q30.4 28 28.4 28H3.6Q1.6 28 1.6 26Z', '#fff0c8') +
  shape('M2.2 27.4L13 16H19L29.8 27.4Q29.2 28 28.4 28H3.6Q2.8 28 2.2 27.4Z', '#ecd09a') +
  shape('M1.6 7Q1.6 5 3.6 5H28.4Q30.4 5 30.4 7V8.4L18.4 18.4Q16 20.2 13.6 18.4L1.6 8.4Z', '#c89a5a') +
  shape('M1.6 7Q1.6 5 3.6 5H28.4Q30.4 5 30.4 7L18 16.6Q16 18 14 16.6Z', '#fffaea') +
  round(16, 16.6, 5.4, '#b8283a') +
  round(15.6, 16, 4.2, '#e8404a') +
  shape('M15.6 13L16.5 15L18.6 15.2L17.1 16.7L17.5 18.8L15.6 17.8L13.7 18.8L14.1 16.7L12.6 15.2L14.7 15Z', '#ffd0a0');
const wing = 'M10 17.4Q4 17.2 3.4 13Q0.4 10 0.6 2.6Q8.4 4 12 11Z';
const feathers = 'M10 17.4Q4 17.2 3.4 13Q7 15 11 14.6ZM3.4 13Q1.4 10.8 0.9 7.4Q5 11 10.6 11.6L11.4 12.6Q7 13.4 3.4 13Z';

const order = (ribbon: string, shade: string, enamel: string): string =>
  shape('M6.4 0.8H13L19 11H12Z', ribbon) +
  shape('M25.6 0.8H19L13 11H20Z', shade) +
  shape('M8.8 0.8H10.6L16 10L14.4 11ZM23.2 0.8H21.4L16 10L17.6 11Z', gold) +
  shape(
    'M16 8L19.4 11.6L24.2 11.2L24.8 16L28.8 19.6L24.8 23L24.2 27.8L19.4 27.6L16 31.2L12.6 27.6L7.8 27.8L7.2 23L3.2 19.6L7.2 16L7.8 11.2L12.6 11.6Z',
    gold,
  ) +
  shape('M28.8 19.6L24.8 23L24.2 27.8L19.4 27.6L16 31.2L12.6 27.6L7.8 27.8Q18 27 24.8 16Z', deepGold) +
  round(16, 19.6, 6.8, '#fff0b0') +
  round(16, 19.6, 5.6, enamel) +
  shape('M16 15L17.3 18.2L20.8 18.4L18.1 20.6L19 24L16 22.1L13 24L13.9 20.6L11.2 18.4L14.7 18.2Z', '#fff4c0');

/** A hand in its sleeve, the thumb up. */
const thumb = (sleeve: string, shade: string): string =>
  shape('M0.8 14.6H8V30H0.8Z', sleeve) +
  shape('M0.8 24H8V30H0.8Z', shade) +
  shape(
    'M9 15L14.6 8L15.6 2.6Q16.8 0.6 19.4 1.8Q22.4 3.6 21.6 8L20.6 12.6H27.4Q30.6 13 30.4 16Q30.2 18 28.6 18.4Q30 20 29 22Q28.4 23.2 27.2 23.4Q28 25.4 26.8 26.8Q26 29.6 22.4 29.6H15L9 27.4Z',
    '#ffd0a0',
  ) +
  shape('M9 24.4L15 26.4H27Q26.6 29.6 22.4 29.6H15L9 27.4Z', '#f0a468') +
  shape(
    'M20.6 17.4H28.6V18.8H20.6Q19.4 18 20.6 17.4ZM20.2 22.2H27.6V23.6H20.2Q19 22.8 20.2 22.2ZM14.6 13.6Q18 12 20.9 11.4L20.6 12.6Q17 13.4 15 15Z',
    '#d88a50',
  ) +
  shape('M6.6 13.4H10.6V30.8H6.6Z', gold);

/** Head and shoulders of somebody in a cloak. */
const bust = (hair: string, cloak: string, shade: string, long = false): string =>
  shape('M1.6 31Q1.6 21 10 19.6H22Q30.4 21 30.4 31Z', cloak) +
  shape('M20 19.6H22Q30.4 21 30.4 31H21Q23.6 25 20 19.6Z', shade) +
  shape(long ? 'M6.4 12Q5.4 1 16 1Q26.6 1 25.6 12L24.6 20H7.4Z' : 'M7.4 13.6Q4.6 1 16 1Q27.4 1 24.6 13.6Z', hair) +
  shape('M12.6 17H19.4V22Q16 25.4 12.6 22Z', '#f0a468') +
  shape('M8.8 10.6Q14 10.4 17.4 6.6Q19.4 9.8 23.2 10.6V13.6Q22.4 20.6 16 20.6Q9.6 20.6 8.8 13.6Z', '#ffd0a0') +
  round(12.8, 13.6, 1.2, '#4a2a3a', 1.7) +
  round(19.2, 13.6, 1.2, '#4a2a3a', 1.7) +
  shape('M13.6 17Q16 18.8 18.4 17Q16 19.8 13.6 17Z', '#b8504a') +
  shape('M8.4 19.8L12.4 20.4L16 24.4L19.6 20.4L23.6 19.8L22.4 24L16 28L9.6 24Z', gold) +
  round(16, 25.4, 2.1, '#fff4c0');

const pass = (paper: string, shade: string, sign: string): string =>
  `<g transform="rotate(-14 16 16)">${
    shape('M1 7H31V12.6Q28 13.4 28 16Q28 18.6 31 19.4V25H1V19.4Q4 18.6 4 16Q4 13.4 1 12.6Z', paper) +
    shape('M1 21.8H31V25H1Z', shade) +
    shape('M6.4 9.4H25.6V10.8H6.4ZM6.4 20H25.6V21.4H6.4Z', sign) +
    shape('M16 9.6L17.8 13.8L22.2 14.2L18.9 17L19.9 21.4L16 19L12.1 21.4L13.1 17L9.8 14.2L14.2 13.8Z', sign)
  }</g>`;

/**
 * Things of this world in the place of emojis that come from another one, as 32 x 32 of flat shapes. They are used as
 * those are, and whoever has the name of one stands for it everywhere.
 */
export const redrawn: Readonly<Record<string, string>> = {
  // The world on a golden stand, its isles in the sea
  'desk-globe':
    shape('M9 30Q9 26.5 14 26.5V23H18V26.5Q23 26.5 23 30Z', deepGold) +
    shape('M10.5 30Q11 27.6 15 27.4H17Q21 27.6 21.5 30Z', gold) +
    shape(
      'M22 2.2Q30.5 7.5 28.6 16.4Q26 25.2 16 25.6Q9.6 25.6 5 21.6L7 19.4Q11 22.6 16 22.6Q23.8 22.4 25.7 15.6Q27 8.8 20.4 4.8Z',
      gold,
    ) +
    round(14.6, 12.6, 10.6, '#2f8fe0') +
    round(13.8, 11.8, 9.4, '#58bcf8') +
    shape('M7 7.4Q10 3.6 14 4.4L15.6 7.4L12.4 9.2L13 12L9.4 13.4L5.8 11Z', '#7fd65a') +
    shape('M16.4 11.4L21 9L23.8 12.8L21.4 17.6L17.6 19.6L15.6 15.6Z', '#7fd65a') +
    shape('M8.4 16.4L12.4 16L13 19.6L10 20.4Z', '#7fd65a') +
    shape('M18 4.8L20.6 6.4L18.6 7.8Z', '#fff6d8') +
    round(9, 8, 1.4, '#fff6d8'),
  // Something to watch: a puppet theatre
  'puppet-theatre':
    shape('M3 12H29V30H3Z', darkWood) +
    shape('M5.4 12H26.6V23.4H5.4Z', '#4a3a8c') +
    round(16, 17, 6.6, '#7a62c8') +
    shape('M16 10.4L17.7 14.4L22 14.8L18.8 17.6L19.8 21.8L16 19.6L12.2 21.8L13.2 17.6L10 14.8L14.3 14.4Z', '#ffe27a') +
    shape('M4.6 11H12Q11.6 18 5 23.6H4.6Z', '#e8404a') +
    shape('M27.4 11H20Q20.4 18 27 23.6H27.4Z', '#e8404a') +
    shape('M7 11H9.2Q9 17 5.4 21.4Z', '#ff8a7a') +
    shape('M22.8 11H25L26.6 21.4Q23 17 22.8 11Z', '#b8283a') +
    shape('M3 23.4H29V30H3Z', wood) +
    shape('M3 23.4H29V25.4H3Z', gold) +
    shape(
      'M1.6 12.6Q3 5 10 5.4Q12 1.6 16 1.6Q20 1.6 22 5.4Q29 5 30.4 12.6Q27 14.6 24 12.4Q20 15 16 12.6Q12 15 8 12.4Q5 14.6 1.6 12.6Z',
      '#d8303e',
    ) +
    shape('M10 5.4Q12 1.6 16 1.6Q20 1.6 22 5.4Q16 3.6 10 5.4Z', gold) +
    round(16, 8.6, 2, gold),
  // A good idea lights up: a lantern with a star in it
  'idea-lantern':
    shape('M11 5.4Q11 1 16 1Q21 1 21 5.4H18.8Q18.6 3.2 16 3.2Q13.4 3.2 13.2 5.4Z', deepGold) +
    shape('M9 9L12.4 4.8H19.6L23 9Z', gold) +
    shape('M7.4 9H24.6L26 24H6Z', deepGold) +
    shape('M9.6 11H22.4L23.4 23H8.6Z', '#ffe98a') +
    round(16, 17, 5.6, '#fffbe0') +
    shape(
      'M16 11.6L17.5 15.4L21.6 15.7L18.5 18.3L19.4 22.2L16 20.1L12.6 22.2L13.5 18.3L10.4 15.7L14.5 15.4Z',
      '#ff9a2a',
    ) +
    shape('M11 11H12.6L11.8 23H10Z', '#fffbe0') +
    shape('M4.6 24H27.4L25.6 28.6H6.4Z', gold) +
    shape('M6.4 28.6H25.6L24.6 30.6H7.4Z', deepGold),
  // What others say in another tongue: an open book with two kinds of letters
  'word-book':
    shape('M1.6 8Q9 4.6 16 8.4Q23 4.6 30.4 8V27.4Q23 24 16 27.6Q9 24 1.6 27.4Z', '#3a62c0') +
    shape('M3.6 6Q10 3.4 15.4 7V24.6Q10 21.4 3.6 23.6Z', '#fff6dc') +
    shape('M28.4 6Q22 3.4 16.6 7V24.6Q22 21.4 28.4 23.6Z', '#ffe9b8') +
    shape('M9.6 8.6L13.2 18.8H10.9L10.3 16.9H7.9L7.3 18.8H5.2L8.5 8.6ZM9.1 11.6L8.4 15.1H9.8Z', '#d8404a') +
    shape(
      'M18.6 9.8H22V8.2H23.8V9.8H27V11.6H25.6Q25 14.2 23.8 15.8Q25 17 27 17.6L26.2 19.4Q24 18.6 22.6 17.2Q21 18.6 19 19.4L18.2 17.6Q20.2 16.9 21.4 15.8Q20.3 14.4 19.8 12.6H21.6Q22 13.6 22.6 14.4Q23.4 13.2 23.8 11.6H18.6Z',
      '#2f7a5c',
    ),
  calendar: leaf(
    '#e8404a',
    '#b8283a',
    shape('M16 13.8L18 18L22.6 18.5L19.2 21.6L20.2 26.1L16 23.8L11.8 26.1L12.8 21.6L9.4 18.5L14 18Z', '#ffb02e'),
  ),
  'spiral-calendar': leaf(
    '#4cb86a',
    '#2c8a4c',
    shape('M9.4 19.6L11.8 17.2L14.8 20L21 13.8L23.4 16.2L14.8 25Z', '#3aa05a'),
  ),
  // A basket from the market
  'shopping-bags':
    shape('M5 15Q5 2 16 2Q27 2 27 15H24Q24 5 16 5Q8 5 8 15Z', darkWood) +
    round(11, 13, 4.8, '#e8404a') +
    round(9.8, 11.6, 1.4, '#ff9a8a') +
    round(20.6, 12.8, 5, '#7fd65a') +
    round(19.2, 11.4, 1.4, '#d0f8a8') +
    round(15.8, 12.2, 4.2, '#ffb02e') +
    shape('M3 14.4H29L26.2 28.4Q26 30 24.4 30H7.6Q6 30 5.8 28.4Z', '#d8964a') +
    shape('M4 19.2H28L27.4 22H4.6ZM5.2 25H26.8L26.4 27.6H5.6Z', wood) +
    shape('M10 17H12.6L13.2 30H10.8ZM19.4 17H22L21.2 30H18.8Z', '#b87434') +
    shape('M2 13.2H30V17.2H2Z', '#f0b868'),
  // A workshop with its forge and a wheel
  factory:
    shape('M20.4 2.6H26.6V16H20.4Z', '#9a8ca8') +
    shape('M23.8 2.6H26.6V16H23.8Z', '#74688a') +
    shape('M19.4 1H27.6V4.4H19.4Z', '#c8bcd0') +
    shape('M3.4 13H28.6V30H3.4Z', '#f0d8a8') +
    shape('M23 13H28.6V30H23Z', '#d0ac78') +
    shape('M0.8 15.4L7.4 6.4H24.6L31.2 15.4Z', '#d8503a') +
    shape('M0.8 15.4L2.8 12.6H29.2L31.2 15.4Z', '#a8342e') +
    shape('M3.4 15.4H5.8V30H3.4ZM26.2 15.4H28.6V30H26.2ZM3.4 27.8H28.6V30H3.4Z', wood) +
    shape('M16.6 30V22.4Q16.6 18 20.4 18Q24.2 18 24.2 22.4V30Z', darkWood) +
    shape('M17.8 30Q17.4 26 19.8 22.4Q20.4 24.6 21.4 24Q23.6 26.6 23 30Z', '#ff9a2a') +
    shape('M19.2 30Q19.2 27.6 20.6 26.2Q22 27.8 21.8 30Z', '#ffe07a') +
    round(10.4, 21.6, 5.6, deepGold) +
    round(10.4, 21.4, 4.9, gold) +
    shape(
      'M9.6 16.6H11.2V26.4H9.6ZM5.6 20.7H15.2V22.3H5.6ZM6.4 18.6L7.5 17.4L14.4 24.3L13.3 25.5ZM13.3 17.4L14.4 18.6L7.5 25.5L6.4 24.3Z',
      wood,
    ) +
    round(10.4, 21.5, 1.9, '#fff4c0'),
  // Three flowers in paper with a ribbon
  bouquet:
    shape('M4 13Q1 8 6 6Q9 9 10 15ZM28 13Q31 8 26 6Q23 9 22 15Z', '#5fb84a') +
    shape('M5.4 12.6H26.6L18.6 30.4Q16 32 13.4 30.4Z', '#fff4dc') +
    shape('M16 12.6H26.6L18.6 30.4Q17.4 31.2 16 31.2Z', '#ecd0a8') +
    [
      [8.6, 10.4, '#ff8ab8', '#e0508a'],
      [23.4, 10.4, '#a88af0', '#7a5ad0'],
      [16, 7.4, '#ff6a5a', '#d03a3e'],
    ]
      .map(([x, y, light, dark]) => {
        const [middle, high] = [Number(x), Number(y)];
        const petals = [-90, -18, 54, 126, 198].map((turn) => {
          const angle = (turn * Math.PI) / 180;
          return round(middle + 3.5 * Math.cos(angle), high + 3.5 * Math.sin(angle), 2.9, String(light));
        });
        return round(middle, high + 0.8, 5.4, String(dark)) + petals.join('') + round(middle, high, 2.1, '#ffe07a');
      })
      .join('') +
    shape('M10.2 21.6H21.8L20.4 24.8H11.6Z', '#e8404a') +
    shape('M16 23.2L10.4 19.6Q8.4 23 10.4 26.8ZM16 23.2L21.6 19.6Q23.6 23 21.6 26.8Z', '#ff6a6a') +
    round(16, 23.2, 1.9, '#b8283a'),
  // The tower whose storeys reach above the clouds
  'japanese-castle':
    shape('M15.2 0.6H16.8V5H15.2Z', darkWood) +
    shape('M16.8 0.8L23 2.4L16.8 4.2Z', '#e8404a') +
    shape('M9 11.6L16 3.4L23 11.6Z', '#8a5ad8') +
    shape('M16 3.4L23 11.6H17.6Z', '#6438ac') +
    shape('M10.4 11.6H21.6V18H10.4Z', '#f6ecd8') +
    shape('M18.4 11.6H21.6V18H18.4Z', '#cdb8b4') +
    shape('M7 19.6L9.6 16.6H22.4L25 19.6Z', gold) +
    shape('M7 19.6L8 18.4H24L25 19.6Z', deepGold) +
    shape('M8.4 19.6H23.6V28H8.4Z', '#f6ecd8') +
    shape('M19.6 19.6H23.6V28H19.6Z', '#cdb8b4') +
    shape('M14.6 15.8V14Q14.6 12.6 16 12.6Q17.4 12.6 17.4 14V15.8Z', '#3f8fe8') +
    shape('M13.4 28V24Q13.4 21.4 16 21.4Q18.6 21.4 18.6 24V28Z', darkWood) +
    shape(
      'M1.6 27.8Q1.6 24.4 5 24.6Q6.8 21.8 9.6 24Q11.8 24 12.2 26.2Q16 24.6 19 26.4Q20 23.4 23 24Q26 21.6 28 24.8Q31 25 30.6 28Q30.2 30.8 27 30.8H5Q1.8 30.8 1.6 27.8Z',
      '#ffffff',
    ) +
    shape('M1.8 28.4Q9 30 16 28.8Q24 30.2 30.5 28.4Q30 30.8 27 30.8H5Q2.2 30.8 1.8 28.4Z', '#c8d4f4'),
  // An egg that shines: the sun of breakfast, set in gold
  'sun-with-face':
    [0, 30, 60, 90, 120, 150, 180, 210, 240, 270, 300, 330]
      .map(
        (turn) =>
          `<g transform="rotate(${turn} 16 16)">${shape('M13.2 5L16 0.4L18.8 5Z', turn % 60 ? '#ff9a2a' : gold)}</g>`,
      )
      .join('') +
    round(16, 16, 12, deepGold) +
    round(16, 15.6, 11.6, gold) +
    shape(
      'M7.4 16Q5.6 10 11.4 9.4Q14 5.4 18.4 7.6Q24 7 24.4 12.4Q27.4 17 23.6 20.2Q22 25.4 16.6 23.8Q10.6 26 9 21Q6 19.6 7.4 16Z',
      '#e0c8a8',
    ) +
    shape(
      'M7.4 15Q5.6 9.4 11.4 8.8Q14 5 18.4 7Q24 6.4 24.4 11.8Q27.4 16 23.6 19Q22 24 16.6 22.4Q10.6 24.6 9 19.8Q6 18.4 7.4 15Z',
      '#fffdf4',
    ) +
    round(16, 15.6, 5.6, '#e8871a') +
    round(15.7, 14.9, 5.2, '#ffb81f') +
    round(13.9, 13.2, 1.6, '#fff4b0'),
  // A clock of brass
  'alarm-clock':
    shape('M12.6 4.6Q12.6 0.8 16 0.8Q19.4 0.8 19.4 4.6V7H12.6Z', deepGold) +
    round(16, 18, 13, deepGold) +
    round(16, 17.4, 12.4, gold) +
    round(16, 17.8, 9.8, wood) +
    round(16, 18, 9.2, '#fff6dc') +
    shape(
      'M15.2 10.2H16.8V12.6H15.2ZM15.2 23.4H16.8V25.8H15.2ZM8.2 17.2H10.6V18.8H8.2ZM21.4 17.2H23.8V18.8H21.4Z',
      wood,
    ) +
    shape('M14.9 18.6V11.8L16 10.6L17.1 11.8V17.2L21.4 20.4L20.2 22.2Z', '#d8404a') +
    round(16, 18.2, 1.7, deepGold),
  // The moon of a month, between clouds
  'full-moon-face':
    round(16, 14.6, 13, '#ffd86a') +
    round(15, 13.6, 11.4, '#fff0a8') +
    round(11, 10, 2.8, '#f0cc66') +
    round(20.4, 14.6, 2, '#f0cc66') +
    round(18, 7, 1.5, '#f0cc66') +
    shape(
      'M2.4 29Q-0.4 25 4 23Q5 18.6 9.6 20.4Q13 16.6 16.6 20.8Q20.6 18.8 22 22.6Q27 20.8 28 25Q31.4 27 29 29.6H4Z',
      '#8fa8e8',
    ) +
    shape('M4 27.4Q4 24.6 7.4 25Q9.4 22 12.4 24.4Q16.4 22.4 17.6 26Q22 24.4 23.4 27.6Q25 29.6 23 29.6H5Z', '#dfe8ff'),
  // A parcel with a seal
  package:
    shape('M2.6 9L16 4L29.4 9V26L16 31L2.6 26Z', '#b87a42') +
    shape('M2.6 9L16 14V31L2.6 26Z', '#d89a58') +
    shape('M2.6 9L16 4L29.4 9L16 14Z', '#f0c07c') +
    shape('M8.2 6.9L21.8 11.9V28.8L24.4 27.8V10.9L11 5.9Z', '#fff0cc') +
    shape('M2.6 16.6L16 21.6L29.4 16.6V19.4L16 24.4L2.6 19.4Z', '#fff0cc') +
    round(16, 22.4, 4.6, '#b8283a') +
    round(15.6, 21.8, 3.6, '#e8404a') +
    shape('M15.6 19.4L16.3 21L18 21.2L16.8 22.4L17.1 24.1L15.6 23.3L14.1 24.1L14.4 22.4L13.2 21.2L14.9 21Z', '#ffd0a0'),
  // A bag of the game's own coins
  'money-bag':
    shape('M11.4 9.4Q7 3.4 9 1.8Q11.4 0.8 13 3Q16 0.4 19 3Q20.6 0.8 23 1.8Q25 3.4 20.6 9.4Z', '#e8b070') +
    shape('M11.4 9H20.6Q30 16.4 30 24Q30 31 22 31H10Q2 31 2 24Q2 16.4 11.4 9Z', '#c88444') +
    shape('M11.4 9H17Q8 17 8 24Q8 29 12 31H10Q2 31 2 24Q2 16.4 11.4 9Z', '#e0a060') +
    shape('M9.8 8Q16 10.4 22.2 8L22.6 11Q16 13.4 9.4 11Z', '#d8404a') +
    round(16.6, 21, 7, deepGold) +
    round(16.6, 20.6, 6.2, gold) +
    shape('M16.6 15.8L18 19L21.4 19.3L18.8 21.5L19.6 24.9L16.6 23.1L13.6 24.9L14.4 21.5L11.8 19.3L15.2 19Z', '#fff4c0'),
  // The night sky in a crystal ball
  'milky-way':
    shape('M7 30Q7 25.4 12 25H20Q25 25.4 25 30Z', deepGold) +
    shape('M8.6 30Q9 27.4 12.4 27.2H19.6Q23 27.4 23.4 30Z', gold) +
    round(16, 14.4, 13, '#2a2a78') +
    round(15.2, 13.4, 11.2, '#4648b0') +
    shape(
      'M4.6 18.4Q12 17.6 16.4 12.6Q20 7.6 26.4 7.2Q28 10 28 12.4Q22 12 18.6 16.4Q14 22.4 7.6 23Q5.6 21.4 4.6 18.4Z',
      '#9a8af0',
    ) +
    shape('M10 6L11.2 8.8L14 10L11.2 11.2L10 14L8.8 11.2L6 10L8.8 8.8Z', '#fff6c8') +
    shape('M21.6 16.6L22.6 19L25 20L22.6 21L21.6 23.4L20.6 21L18.2 20L20.6 19Z', '#fff6c8') +
    round(17.4, 6, 1, '#ffffff') +
    round(14, 16.4, 1, '#ffffff') +
    round(20.6, 11.6, 1.1, '#ffffff'),
  // A feast begins: a fanfare with a banner, and what is thrown
  'party-popper':
    shape('M1.6 22.4L4.4 19.4L22 9.4L23.8 12.8L5.6 24.4Z', gold) +
    shape('M2.4 23.4L5.6 24.4L23.8 12.8L23 11.4Z', deepGold) +
    shape('M19.4 10.8Q22.6 7.4 23 1.8L31 15.6Q25.8 14.6 21.6 14.4Z', gold) +
    shape('M21.6 14.4Q25.8 14.6 31 15.6L29.4 12.8Q24.6 12.4 21 13Z', deepGold) +
    shape('M23 1.8Q26.4 2 29.4 7Q32 12.4 31 15.6Q27.6 14.6 24.8 9.8Q22.4 5 23 1.8Z', '#fff0b0') +
    shape('M24.4 4.6Q27 6 28.6 8.8Q30 11.4 29.8 13.4Q27.6 11.8 26.2 9.2Q24.8 6.8 24.4 4.6Z', deepGold) +
    shape('M7.6 20.4L17.4 14.4L21.2 26L17 24.4L14.6 30.4L11 24.4Z', '#e8404a') +
    shape('M7.6 20.4L17.4 14.4L18.2 16.8L8.6 22.8Z', '#b8283a') +
    shape('M14.4 19.6L15.4 21.6L17.4 21.8L15.9 23.3L16.3 25.4L14.4 24.4L12.6 25.4L13 23.3L11.5 21.8L13.5 21.6Z', gold) +
    shape('M3 8.4L6.6 6.6L8 9.8L4.6 11.6Z', '#58bcf8') +
    shape('M11 3L13.8 1.8L15 5L12.2 6Z', '#7fd65a') +
    round(9.6, 13, 1.8, '#ff9a2a') +
    round(17.4, 6.4, 1.5, '#ff7ab8') +
    round(26.8, 22.4, 1.8, '#58bcf8') +
    shape('M23.8 27L26.6 26L27.6 29L24.8 30Z', '#7fd65a'),
  // What comes from the sky: a balloon with its basket
  parachute:
    shape('M11.4 20.4H13L13.8 26H12.6ZM19 20.4H20.6L19.4 26H18.2Z', darkWood) +
    shape('M16 0.8Q27.4 0.8 27.4 10.8Q27 17 20.8 21.4H11.2Q5 17 4.6 10.8Q4.6 0.8 16 0.8Z', '#e8404a') +
    shape('M16 0.8Q21.6 4 21.8 10.8Q21.6 17.4 18.4 21.4H13.6Q10.4 17.4 10.2 10.8Q10.4 4 16 0.8Z', '#fff0cc') +
    shape('M16 0.8Q18 5 18 10.8Q18 17.4 17 21.4H15Q14 17.4 14 10.8Q14 5 16 0.8Z', '#58bcf8') +
    shape('M27.4 10.8Q27 17 20.8 21.4H18.4Q24 16 24.4 4Q27.4 6.4 27.4 10.8Z', '#b8283a') +
    shape('M4.9 12.4Q16 16.4 27.1 12.4L26.4 15.2Q16 18.8 5.6 15.2Z', gold) +
    shape('M10.6 19.8H21.4L20.4 22.4H11.6Z', deepGold) +
    shape('M11 25H21L20 31H12Z', '#d8964a') +
    shape('M10.4 24.4H21.6V26.6H10.4Z', '#f0b868') +
    shape('M13.6 26.6H15V31H13.6ZM17.2 26.6H18.6V31H17.2Z', wood),
  // A carpenter's box, out of which one takes what one needs
  toolbox:
    shape('M20.4 15L23.8 2.4L26 3L23 15.6Z', '#d8964a') +
    shape('M19.6 1L29.6 3.8L28.6 7.4L18.6 4.6Z', '#a8b4c8') +
    shape('M19.6 1L29.6 3.8L29.2 5.2L19.2 2.4Z', '#e4ecf8') +
    shape('M9.6 16L6 5.6Q3.4 2.6 5.4 1L7.4 3.6L9.8 2.8L9.6 0Q12.2 0.8 11.4 4L14 15Z', '#c0cadc') +
    shape('M3.4 14.6L6 9.4H8L6.6 15Z', darkWood) +
    shape('M28.6 14.6L26 9.4H24L25.4 15Z', darkWood) +
    shape('M5 8H27V11H5Z', '#d89a58') +
    shape('M5 10H27V11H5Z', wood) +
    shape('M1.6 14H30.4L28.6 30H3.4Z', '#c07c40') +
    shape('M1.6 14H30.4L30 17.4H2Z', '#e8b070') +
    shape('M2.6 22.4H29.4L29.2 24H2.8Z', darkWood) +
    shape('M12.4 17.4H19.6V25.4L16 28L12.4 25.4Z', gold) +
    shape('M16 18.8L17 21L19 21.2L17.6 22.6L18 24.8L16 23.8L14 24.8L14.4 22.6L13 21.2L15 21Z', '#fff4c0'),
  // The isles of this world on a folded map, and the way to its treasure
  'world-map':
    shape('M1 7.6L11 4V25.6L1 29Z', '#fff0c8') +
    shape('M11 4L21 7.6V29L11 25.6Z', '#ecd09a') +
    shape('M21 7.6L31 4V25.6L21 29Z', '#fff0c8') +
    shape('M2.4 9.2L9.8 6.4V24L2.4 26.8Z', '#6ac8f0') +
    shape('M11.8 6L20.2 9V26.6L11.8 23.6Z', '#46a8dc') +
    shape('M22 9L29.6 6.2V24L22 26.8Z', '#6ac8f0') +
    shape('M3.6 13Q5.4 9.8 9.8 10V16.2Q6 18.6 4 16.6Q2.8 15 3.6 13Z', '#7fd65a') +
    shape('M11.8 10.2Q15.6 11 16 13.6Q15 16.4 11.8 16Z', '#5cb840') +
    shape('M15 19Q18 17 20.2 19.2V25.4Q15.4 25.2 14.2 22.4Q14 20.4 15 19Z', '#e8b84a') +
    shape('M22 19Q25.6 17.4 27.8 19.4Q28.6 22.4 25.4 23.8Q23.4 24.8 22 24.6Z', '#ffd86a') +
    shape('M23.6 9.8Q27 8.4 28.4 10.4Q28 13.4 25 13.6Q22.8 12.4 23.6 9.8Z', '#fffbf0') +
    shape(
      'M5 20.8L7 20.2L7.2 21.8L5.2 22.4ZM9 20L11 20.2L10.8 21.8L9 21.6ZM12.6 19.4L14 18L15.2 19.2L13.8 20.6ZM16 15.6L17.4 14.4L18.6 15.6L17.2 17ZM19.6 13L21.4 12.6L21.8 14.2L20 14.8Z',
      '#fff6dc',
    ) +
    shape(
      'M23.4 13.6L25 12.4L26.6 14.6L28.8 13.2L30 14.8L27.8 16.4L29.4 18.6L27.8 19.8L26.2 17.6L24 19L22.8 17.4L25 15.8Z',
      '#e8303e',
    ),
  // A leather rucksack with a blanket on it
  backpack:
    shape('M12.4 4.6Q12.4 0.6 16 0.6Q19.6 0.6 19.6 4.6H17.6Q17.4 2.6 16 2.6Q14.6 2.6 14.4 4.6Z', darkWood) +
    shape('M6 12.6Q6 8 12 8H20Q26 8 26 12.6L27.6 27Q27.8 31 24 31H8Q4.2 31 4.4 27Z', '#b8743c') +
    shape('M22 8Q26 8.4 26 12.6L27.6 27Q27.8 31 24 31H20Q23.4 29 23 25Z', '#8f5428') +
    shape('M6.4 17.6Q3 18 2.4 22V26.4Q2.6 29.4 5.6 29.4H7Z', '#8f5428') +
    shape('M25.6 17.6Q29 18 29.6 22V26.4Q29.4 29.4 26.4 29.4H25Z', '#7a4420') +
    round(5.6, 7, 3.6, '#2f9a6a') +
    round(26.4, 7, 3.6, '#2f9a6a') +
    shape('M5.6 3.4H26.4V10.6H5.6Z', '#4cc08a') +
    shape('M5.6 8.4H26.4V10.6H5.6Z', '#2f9a6a') +
    round(26.4, 7, 1.7, '#c8f4d8') +
    shape('M9 3H11.6V11H9ZM20.4 3H23V11H20.4Z', gold) +
    shape('M5.8 12Q16 9.6 26.2 12L26.8 18.6Q22 22.4 16 22.4Q10 22.4 5.2 18.6Z', '#dc9a58') +
    shape('M5.3 17.2Q10 20.8 16 20.8Q22 20.8 26.7 17.2L26.8 18.6Q22 22.4 16 22.4Q10 22.4 5.2 18.6Z', '#a8662e') +
    shape('M13.4 15H18.6V25.4H13.4Z', darkWood) +
    shape('M12.6 19.4H19.4V25H12.6ZM14.6 21.2V23.2H17.4V21.2Z', gold),
  // What one learns, in a bottle
  'test-tube':
    shape('M12.4 1H19.6V6H12.4Z', wood) +
    shape('M12.4 3.8H19.6V6H12.4Z', darkWood) +
    shape('M10.6 5.4H21.4V8.6H10.6Z', '#e8fbff') +
    shape('M12.2 8H19.8V11.6Q28.6 14.4 28.6 21.4Q28.2 31 16 31Q3.8 31 3.4 21.4Q3.4 14.4 12.2 11.6Z', '#dcf6f4') +
    shape('M5.4 18.4Q10 16.4 16 18.4Q22 20.4 26.6 18.4Q28.4 28.8 16 29Q3.6 28.8 5.4 18.4Z', '#3fc44a') +
    shape('M5.4 18.4Q10 16.4 16 18.4Q22 20.4 26.6 18.4L26.8 20.6Q22 22.6 16 20.6Q10 18.6 5.2 20.6Z', '#a8f47a') +
    shape(
      'M16 18.2L17.8 21.8L21.8 22.2L18.8 24.8L19.7 28.6L16 26.6L12.3 28.6L13.2 24.8L10.2 22.2L14.2 21.8Z',
      '#fff4a0',
    ) +
    shape('M7.4 16.4Q8.6 14.4 11.4 13.6L11.8 15Q9.8 15.8 8.8 17.2Z', '#ffffff') +
    round(23, 15.6, 1.2, '#ffffff'),
  // A notice on a nail
  'page-facing-up':
    shape('M5 4.4Q16 6.4 27 4L27.8 26Q26 29.8 22.4 28.4Q14 27 5.4 29.4Z', '#f4dca4') +
    shape('M27.8 26Q26 29.8 22.4 28.4Q24.4 27.4 23.8 24.6Q26 25.6 27.8 26Z', '#c89a5a') +
    shape('M8 10.6Q16 11.8 24 10.4V12.4Q16 13.8 8 12.6Z', '#a8683a') +
    shape('M9 23.6Q14 22.6 19.6 23.2V24.8Q14 24.2 9 25.2Z', '#a8683a') +
    shape(
      'M16 13.8L17.5 16.8L20.8 17.1L18.3 19.2L19.1 22.4L16 20.7L12.9 22.4L13.7 19.2L11.2 17.1L14.5 16.8Z',
      '#d8503a',
    ) +
    round(16, 5, 3, '#8a94a8') +
    round(15.4, 4.4, 1.6, '#eef4ff'),
  // The same, with a ribbon and a seal
  'bookmark-tabs':
    shape('M5 3.4Q16 5.4 27 3L27.8 25Q26 28.8 22.4 27.4Q14 26 5.4 28.4Z', '#ffe9a8') +
    shape('M5 3.4Q16 5.4 27 3L27.1 6Q16 8.4 5.1 6.4Z', gold) +
    shape('M27.8 25Q26 28.8 22.4 27.4Q24.4 26.4 23.8 23.6Q26 24.6 27.8 25Z', deepGold) +
    shape('M8 10Q16 11.2 24 9.8V11.8Q16 13.2 8 12ZM8 14.4Q13 15.2 18 14.8V16.6Q13 17 8 16.2Z', '#a8683a') +
    shape('M9.4 21L12.8 20.4L13.4 30L11 28.4L8.8 30.4Z', '#b8283a') +
    round(11, 20.6, 3.9, '#e8404a') +
    round(10.4, 20, 1.7, '#ff9a8a'),
  // A stone with two ways
  'yin-yang':
    shape('M8 3L23 2L30 11L28.6 24L20 30.4L8 29L1.8 19L2.6 9Z', '#7a5ac8') +
    shape('M8 3L23 2L20.6 7L10.4 8L6 12L2.6 9Z', '#b8a0f4') +
    shape('M28.6 24L20 30.4L8 29L10 25.4L19.6 26L25.4 21.4Z', '#4a3290') +
    shape(
      'M8 14.6Q9.4 8.6 16 8.6Q19.4 8.6 21.4 10.6L23.4 8.4L24.4 15.6L17.2 15L19.2 12.8Q17.8 11.6 16 11.6Q11.8 11.6 11 15.2Z',
      '#fff0a0',
    ) +
    shape(
      'M24 18Q22.6 24 16 24Q12.6 24 10.6 22L8.6 24.2L7.6 17L14.8 17.6L12.8 19.8Q14.2 21 16 21Q20.2 21 21 17.4Z',
      '#8af0e0',
    ),
  // A letter under a seal
  envelope: letter,
  // The same, on its way
  'incoming-envelope':
    shape(wing, '#ffffff') +
    shape(feathers, '#a8d0f4') +
    mirrored(shape(wing, '#ffffff') + shape(feathers, '#a8d0f4')) +
    `<g transform="translate(4.8 8.4) scale(.7)">${letter}</g>`,
  // An order on its ribbon
  'sports-medal': order('#e8404a', '#b8283a', '#3a62c0'),
  'military-medal': order('#3f8fe8', '#2a5cb0', '#d8404a'),
  // Two who have met
  handshake:
    shape('M0.8 10.4L8.4 7L12 20L4.6 24Z', '#3f8fe8') +
    shape('M2.8 17.4L10.6 14.6L12 20L4.6 24Z', '#2a5cb0') +
    shape('M31.2 10.4L23.6 7L20 20L27.4 24Z', '#e8404a') +
    shape('M29.2 17.4L21.4 14.6L20 20L27.4 24Z', '#b8283a') +
    shape('M10.4 9.4L15 8.2L22.4 9.6L22.8 19.4L17.6 25Q15.4 26.6 13.6 24.8L10.4 20.6Z', '#ffd0a0') +
    shape('M22.8 9.2L17.6 7.6Q15.4 7.4 13.6 9.4L10.6 13Q10.4 15.8 13.6 15.4L17 13.4L23 19.8Z', '#f0a468') +
    shape('M12.4 18.6L14 17.4L19 23.2L17.6 25ZM15.4 16.6L17 15.6L21.6 20.4L20.2 22.2Z', '#d88a50') +
    shape('M7.4 7.2L10.4 6L13.6 20L10.8 21.4Z', gold) +
    shape('M24.6 7.2L21.6 6L18.4 20L21.2 21.4Z', gold),
  'thumbs-up': thumb('#e8404a', '#b8283a'),
  'thumbs-down': `<g transform="matrix(1 0 0 -1 0 32)">${thumb('#3f8fe8', '#2a5cb0')}</g>`,
  // Somebody, and some of them
  'bust-in-silhouette': bust('#8a4a24', '#3f8fe8', '#2a5cb0'),
  'busts-in-silhouette':
    `<g transform="translate(11.6 .4) scale(.66)">${bust('#ffc53d', '#4cb86a', '#2c8a4c', true)}</g>` +
    `<g transform="translate(-1.4 6.4) scale(.8)">${bust('#8a4a24', '#e8404a', '#b8283a')}</g>`,
  // What is broken goes to the smith
  'hammer-and-wrench':
    shape('M1 18H8V16H29V20.4Q21.6 21 20.6 25L24 28V31H8.4V28L12 25Q11.6 23 8.6 22.6Q2.4 22 1 18Z', '#7484a8') +
    shape('M1 18H8V16H29V18.4H8.4L4 20.6Q1.8 19.8 1 18Z', '#c8d4ec') +
    shape('M8.4 28H24V31H8.4Z', '#54628a') +
    shape('M14 6.4L29.4 1.4L30.6 4.6L15 9.8Z', wood) +
    shape('M14 6.4L29.4 1.4L29.9 2.8L14.4 7.9Z', '#d89a58') +
    shape('M8.8 3.4L15.2 1.4L18.6 12L12.2 14Z', '#a8b4c8') +
    shape('M8.8 3.4L12 2.4L15.4 13L12.2 14Z', '#e4ecf8') +
    shape('M4.4 9.6L8.6 12L7 7.6L9.4 12.6L5 14.4L9.8 14.6Z', gold) +
    shape('M20.6 11L24.8 9.6L22 12.8L26 13.8L20.4 14.4Z', gold),
  // The colours of two sides
  'crossed-flags':
    shape('M9.8 2.6L12 1.8L23.2 29.6L21 30.6Z', wood) +
    shape('M22.2 2.6L20 1.8L8.8 29.6L11 30.6Z', darkWood) +
    shape('M10.4 3.6Q5.6 6 0.8 4L3.4 9.4L2.2 15.6Q8.8 17.4 14.8 14.4Z', '#e8404a') +
    shape('M12.8 9.6Q8 12 3.2 10.6L2.2 15.6Q8.8 17.4 14.8 14.4Z', '#b8283a') +
    shape('M21.6 3.6Q26.4 6 31.2 4L28.6 9.4L29.8 15.6Q23.2 17.4 17.2 14.4Z', '#3f8fe8') +
    shape('M19.2 9.6Q24 12 28.8 10.6L29.8 15.6Q23.2 17.4 17.2 14.4Z', '#2a5cb0') +
    round(8.2, 10, 2.4, '#ffe27a') +
    round(23.8, 10, 2.4, '#ffe27a') +
    round(10.6, 2.4, 1.9, gold) +
    round(21.4, 2.4, 1.9, gold),
  // Where the road ends
  'chequered-flag':
    shape('M5 2H8V31H5Z', wood) +
    shape('M5 2H6.4V31H5Z', '#d89a58') +
    shape('M8 4Q14 1.6 19 4.4Q24 7 30.4 4.6L26.8 11.6L30.4 19.4Q24 21.6 19 19Q14 16.4 8 18.8Z', '#e8404a') +
    shape('M8 14.8Q14 12.4 19 15Q24 17.6 28.8 16L30.4 19.4Q24 21.6 19 19Q14 16.4 8 18.8Z', '#b8283a') +
    shape('M16.4 5.4L18 9L21.8 9.6L19.2 12.2L19.8 16L16.4 14L13 15.6L13.8 11.8L11.2 9L15 8.6Z', '#ffe27a') +
    round(6.5, 2.6, 2.4, gold),
  // A list that is being written
  memo:
    shape('M3 4Q13 6 23.4 3.4L24.6 27.6Q14 30.6 3.8 28.6Z', '#fff0c8') +
    shape('M3 4Q13 6 23.4 3.4L23.6 6.8Q13 9.2 3.2 7.2Z', '#ecd09a') +
    shape(
      'M6 11Q11 12 16 11.4V13.2Q11 13.8 6 12.8ZM6 15.6Q10 16.4 14 16V17.8Q10 18.2 6 17.4ZM6 20.2Q9 20.8 12 20.6V22.4Q9 22.6 6 22Z',
      wood,
    ) +
    shape('M17 17.4L12.4 27.4L14.4 26.8L19.2 19Z', darkWood) +
    shape('M31 1Q20.4 3.4 17.4 13L15.8 20.4Q24.4 19.4 28 11.6Q30.8 6 31 1Z', '#58bcf8') +
    shape('M31 1Q28.6 8.6 15.8 20.4Q24.4 19.4 28 11.6Q30.8 6 31 1Z', '#2f7fd0') +
    shape('M29.6 2.8Q25.6 9.4 15.8 20.4L17 20.2Q26.4 10.4 29.6 2.8Z', '#e8f8ff'),
  // A pass with a star
  ticket: pass(gold, deepGold, '#fff4c0'),
  'admission-tickets': pass('#e8404a', '#b8283a', '#ffe27a'),
  // A horn that is heard from afar
  'speaker-high-volume':
    shape('M1.4 22.4L4 19.4Q11 20.4 13 13.4L16.4 4L24 15.4Q19.6 28.4 8.6 27.4Q3.4 26.6 1.4 22.4Z', '#f4dca4') +
    shape('M2.6 24.2Q11 25.4 15.6 20Q18.6 16.4 19 11L24 15.4Q19.6 28.4 8.6 27.4Q4.8 26.8 2.6 24.2Z', '#c89a5a') +
    shape('M16.4 4Q20.8 4.4 23.2 8.4Q25.4 12.2 24 15.4Q19.6 14.8 17.4 11Q15.2 7.2 16.4 4Z', gold) +
    shape('M17.8 5.8Q20.4 6.6 22 9.4Q23.4 11.8 23 13.8Q20.2 13 18.6 10.2Q17 7.6 17.8 5.8Z', darkWood) +
    shape('M9.4 18.6L12 16L16 24L12.6 26.4Z', gold) +
    shape('M1.4 22.4L4 19.4L5.8 19.6L4 25.6Z', gold) +
    shape('M25.2 3.4Q29 6.8 29 12L27 12Q26.8 7.8 23.8 5Z', '#58bcf8') +
    shape('M27.6 0.6Q32 5 31.8 12.4L30 12.4Q30 6 26.4 2.2Z', '#58bcf8'),
  // What a crier speaks through
  megaphone:
    shape('M8.4 20.6L13.6 19L16 27.4Q15.8 30 13.4 30Q11.6 30 11 28.4Z', darkWood) +
    shape('M2 15.4L5.4 14L21.4 2.4L28.6 21.4L8.4 21.8L4.8 22.6Z', gold) +
    shape('M3.4 19L26.6 16L28.6 21.4L8.4 21.8L4.8 22.6Z', deepGold) +
    shape('M21.4 2.4Q24.6 2 28 9.4Q31.2 18.6 28.6 21.4Q25 21.6 22 13Q19.2 5.2 21.4 2.4Z', '#fff0b0') +
    shape('M22.6 4.8Q24.4 5 26.6 10.4Q28.8 16.6 27.8 19Q25.6 18.6 23.4 12.4Q21.4 6.6 22.6 4.8Z', '#b8283a') +
    shape('M9.4 11.2L12.6 8.8L17 21.6L13 21.8Z', '#e8404a') +
    shape('M2 15.4L5.4 14L8.4 21.8L4.8 22.6Q1.4 20 2 15.4Z', '#fff0b0'),
  // Boots and coat for long ways
  'hiking-boot':
    shape('M8 3H20.6L20 16.4Q29.4 17.6 30 23V26.4H6.4Q6.8 14 8 3Z', '#b8743c') +
    shape('M8 3H12.4Q11 14 11.4 26.4H6.4Q6.8 14 8 3Z', '#dc9a58') +
    shape('M20 16.4Q29.4 17.6 30 23V26.4H21Q23.6 21 20 16.4Z', '#9a5c2c') +
    shape('M6.6 1.6H22Q22.6 5 21.4 8.4H6.4Q5.4 5 6.6 1.6Z', '#4cc08a') +
    shape('M5.9 6H22L21.4 8.4H6.4Z', '#2f9a6a') +
    shape('M6.8 15H20.2L20.6 18.2H6.6Z', darkWood) +
    shape('M12 13.6H17V19.6H12ZM13.6 15.2V18H15.4V15.2Z', gold) +
    shape('M6.2 25.6H30.2Q30.6 29.6 29 30H15.4V28.4H13V30H6.2Z', darkWood),
  coat:
    shape('M10.6 3H21.4L29 8L30.6 24L25 25L24.4 31H7.6L7 25L1.4 24L3 8Z', '#3f9a6a') +
    shape('M10.6 3L3 8L1.4 24L7 25L8.4 13Z', '#5cc08a') +
    shape('M21.4 3L29 8L30.6 24L25 25L23.6 13Z', '#2c7a52') +
    shape('M15.2 8H16.8V31H15.2Z', '#1f5a3c') +
    shape('M8.6 2.6Q16 0.4 23.4 2.6L22.4 8.6Q19.4 11.4 16 9.6Q12.6 11.4 9.6 8.6Z', '#d89a58') +
    shape('M12.4 3.2H19.6L16 9.6Z', '#7a4420') +
    shape('M7.8 17.6H24.2V21.4H7.8Z', wood) +
    shape('M13.4 16.6H18.6V22.4H13.4ZM15 18.2V20.8H17V18.2Z', gold) +
    shape('M1.6 21.4L7.3 22.4L7 25L1.4 24ZM30.4 21.4L24.7 22.4L25 25L30.6 24ZM7.4 28.4H24.6L24.4 31H7.6Z', gold),
  // A bell of brass with a handle
  'bellhop-bell':
    shape('M13.4 1.4Q16 0 18.6 1.4L18 11H14Z', wood) +
    shape('M13.4 1.4Q14.6 0.6 16 0.6L15.6 11H14Z', '#d89a58') +
    round(16, 27.6, 3.4, deepGold) +
    shape('M16 8.4Q24.4 8.8 24.8 17Q25.2 22 29 24.6V27.4H3V24.6Q6.8 22 7.2 17Q7.6 8.8 16 8.4Z', gold) +
    shape('M19 8.8Q24.4 10 24.8 17Q25.2 22 29 24.6V27.4H20Q21.8 16 19 8.8Z', deepGold) +
    shape('M10 13Q11.4 10.4 13.6 10.2Q11.4 14 11 20L8.6 21.4Q9.4 16 10 13Z', '#fff4c0') +
    shape('M3 24.6H29V27.4H3Z', '#fff0b0') +
    shape('M12.6 7.4H19.4V10H12.6Z', deepGold),
  // Whom one doesn't want to hear: a board across the way
  prohibited:
    round(16, 16, 15.2, deepGold) +
    round(16, 16, 12.4, '#e8404a') +
    shape('M9.4 24.6H22.6V28H9.4Z', '#3f8fe8') +
    `<g transform="translate(6.4 6.6) scale(.6)">${bust('#8a4a24', '#3f8fe8', '#2a5cb0')}</g>` +
    shape(
      'M1.2 15.5A14.4 14.4 0 1 1 30 15.5A14.4 14.4 0 1 1 1.2 15.5ZM4.2 16A11.8 11.8 0 1 0 27.8 16A11.8 11.8 0 1 0 4.2 16Z',
      gold,
    ) +
    `<g transform="rotate(-38 16 16)">` +
    shape('M1.4 12H30.6V20.4H1.4Z', '#c89a5a') +
    shape('M1.4 12H30.6V18H1.4Z', '#fff0c8') +
    shape('M8 14.2H13V15.6H8ZM18 14.2H24V15.6H18Z', '#ecd09a') +
    round(4.6, 15.4, 1.5, darkWood) +
    round(27.4, 15.4, 1.5, darkWood) +
    `</g>`,
  // What is said
  'speech-balloon':
    shape(
      'M4.6 2.6H27.4Q31.4 3.4 31.2 8V18.4Q31 23.4 26.6 23.8H16.4L6.4 31L8.4 23.8H5.4Q1 23.4 0.8 18.4V8Q0.6 3.4 4.6 2.6Z',
      deepGold,
    ) +
    shape(
      'M4.8 2.4H27.2Q30.6 3 30.4 7.4V17.4Q30.2 21.8 26.4 22H15.8L8.2 27.6L9.6 22H5.6Q1.8 21.8 1.6 17.4V7.4Q1.4 3 4.8 2.4Z',
      gold,
    ) +
    shape('M5.8 4.8H26.2Q28.2 5 28 7.8V16.8Q28 19.6 25.6 19.6H6.4Q4 19.6 4 16.8V7.8Q3.8 5 5.8 4.8Z', '#fff8e4') +
    shape('M4 15.4Q16 19 28 15.4V16.8Q28 19.6 25.6 19.6H6.4Q4 19.6 4 16.8Z', '#ecd09a') +
    round(9.4, 12, 2.3, wood) +
    round(16, 12, 2.3, wood) +
    round(22.6, 12, 2.3, wood),
  // What spectators think of a fighter
  'broken-egg':
    shape(
      'M1.4 14.6Q1 9.4 6.4 9.6Q7 4 13.4 5.4Q19 1.4 23.4 5.6Q30.6 5.4 30 12Q32.4 17 27.4 19.6L27.2 25.4Q25.6 27.6 24.2 25.2L23.4 21.6Q20.8 23.4 18.6 22.8L17.8 30Q16 32.2 14.4 29.8L13.8 22.6Q10.6 23.6 8.6 21.4L7.4 24Q5.6 25 5 22.8L5 19.4Q1.4 18.4 1.4 14.6Z',
      '#d8c4b4',
    ) +
    shape(
      'M1.4 13.6Q1 8.4 6.4 8.6Q7 3 13.4 4.4Q19 .4 23.4 4.6Q30.6 4.4 30 11Q32 16 27 18L26.6 22.8Q25.6 24.4 24.6 22.8L23.6 19.4Q20.8 21.4 18 20.6L17.2 27.6Q16 29.2 14.8 27.4L14 20.4Q10.6 21.6 8.4 19.2L7.2 21.4Q6 22 5.4 20.4L5 17.6Q1.4 17.2 1.4 13.6Z',
      '#fffdf4',
    ) +
    round(16.6, 12.6, 6.4, '#e8871a') +
    round(16.2, 11.8, 6, '#ffc02a') +
    round(14, 9.8, 1.8, '#fff4b0') +
    `<g transform="translate(1.4 32) rotate(-16)">` +
    shape('M0 -6.6L2 -4.8L4 -7L6.2 -4.8L8.4 -7L10.6 -5.2Q10 1 5.2 1Q.4 .6 0 -6.6Z', '#f4dcb8') +
    shape('M8.4 -7L10.6 -5.2Q10 1 5.2 1Q8.6 -1.6 8.4 -7Z', '#d0a878') +
    `</g><g transform="translate(20.6 29.6) rotate(14)">` +
    shape('M0 -5L2 -3.4L4 -5.6L6 -3.6L8.6 -5.4Q8.6 1.4 4.4 1.4Q.4 1.2 0 -5Z', '#f4dcb8') +
    shape('M6.6 -4L8.6 -5.4Q8.6 1.4 4.4 1.4Q7 -.6 6.6 -4Z', '#d0a878') +
    `</g>`,
};

const asked = new Set<string>();
export function redrawnIcon(name: string): string | undefined {
  if (name in redrawn) asked.add(name);
  return redrawn[name];
}
/** The names of all that were drawn since the last call. */
export function takeAsked(): string[] {
  const names = [...asked];
  asked.clear();
  return names;
}
