import type { Piece } from '#content/sounds/synth/score';

export const campaign: Piece = {
  tempo: 116,
  beats: 4,
  chords: `
    G | D/F# | Em7 | Bm7 | C | G/B | Am7 D7 | G
    C | D | Bm7 | Em7 | Am7 | Cm6 | G/D | D7
    G | D/F# | Em7 | Bm7 | C | G/B | Am7 D7 | G
  `,
  parts: [
    {
      play: 'flute',
      level: 0,
      room: -9,
      line: `
      b4 . . c5 d5 . g5 . | f#5 e5 d5 . | e5 . . d5 b4 . g4 . | a4 d5
      e5 . . f#5 g5 . e5 . | d5 . . b4 g4 . b4 . | c5 e5 d5 a4 | g4 . . -
      - *8
      b4 . . c5 d5 . g5 . | f#5 e5 d5 . | e5 . . d5 b4 . g4 . | a4 d5
      e5 . . f#5 g5 . e5 . | d5 . . b4 g4 . b4 . | c5 e5 d5 a4 | g4 . . -
    `,
    },
    {
      play: 'horn',
      level: 0,
      room: -8,
      line: `
      - *8
      g4 . e4 g4 | a4 f#4 | f#4 e4 d4 b3 | e4 b3
      c4 d4 e4 g4 | g4 eb4 | d4 . g4 b4 | a4 . c5 a4
      d4 *2 | b3 | f#4
      g4 *2 | e4 f#4 | d4 . . -
    `,
    },
    {
      play: 'lute',
      level: -6,
      room: -14,
      strength: 0.4,
      roll: 0.01,
      short: 0.8,
      from: 'd3',
      line: '0 1+2+3 0 1+2+3 *24',
    },
    {
      play: 'harp',
      level: -8,
      room: -10,
      strength: 0.4,
      from: 'g3',
      line: '- *8 | 0 1 2 3 4 3 2 1 *8 | 0 - 2 - 3 - 2 - *8',
    },
    { play: 'strings', level: -10, room: -8, from: 'f#3', line: '0+1+2+3 *24' },
    { play: 'bass', level: -6, room: -20, line: 'R F *6 | R R | R F *15 | R R | R F' },
    {
      play: 'brush',
      level: -11,
      room: -13,
      line: `
      x? - x x x? - x - *3 | x? - x x x x x x
      x? - x x x? - x - *3 | x? - x x x x x x
      x? - x x x? - x - *3 | x? - x x x x x x
      x? - x x x? - x - *3 | x? - x x x x x x
      x? - x x x? - x - *3 | x? - x x x x x x
      x? - x x x? - x - *3 | x? - x x x x x x
    `,
    },
    { play: 'tom', level: -12, room: -13, line: 'x - x? - *24' },
    {
      play: 'glockenspiel',
      level: -11,
      room: -7,
      strength: 0.35,
      line: '- *7 | - - - - b4 d5 g5 . | - *7 | - - - - d5 f#5 a5 . | - *7 | - - - - d5 b4 g5 .',
    },
  ],
};
