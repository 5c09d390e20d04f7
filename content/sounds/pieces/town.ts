import type { Piece } from '#content/sounds/synth/score';

export const town: Piece = {
  tempo: 112,
  beats: 4,
  swing: 0.06,
  chords: `
    C | Em7 | Fmaj7 | C/G | Am7 | C/E | Dm7 G7 | C
    C | Em7 | Fmaj7 | C/G | Am7 | C/E | Dm7 G7 | C
    F | G | Em7 | Am7 | Dm7 | G7 | C/E | G7sus4 G7
    C | Em7 | Fmaj7 | C/G | Am7 | C/E | Dm7 G7 | C G7sus4
  `,
  parts: [
    {
      play: 'lute',
      level: 0,
      room: -13,
      line: `
      g4 c5 d5 e5 | g5 . e5 d5 | c5 d5 e5 a4 | g4 . . -
      a4 c5 d5 e5 | g5 . . a5 g5 . e5 . | d5 . . e5 d5 . b4 . | c5 . . -
      - *24
    `,
    },
    {
      play: 'flute',
      level: 0,
      room: -9,
      line: `
      - *8
      g4 . c5 b4 c5 d5 e5 . | g5 . . f5 e5 . d5 . | c5 . d5 c5 d5 e5 a4 . | g4 . . -
      a4 . c5 b4 c5 d5 e5 . | g5 . . a5 g5 . e5 . | d5 . . e5 d5 . b4 . | c5 . . -
      a5 . g5 f5 | g5 d5 | g5 . e5 d5 | e5 c5
      f5 . e5 d5 | f5 e5 d5 b4 | e5 . g4 c5 | d5 . . -
      g4 c5 d5 e5 | g5 . e5 d5 | c5 d5 e5 a4 | g4 . . -
      a4 c5 d5 e5 | g5 . . a5 g5 . e5 . | d5 . . e5 d5 . b4 . | c5 . . -
    `,
    },
    {
      play: 'clarinet',
      level: -5,
      room: -10,
      line: `
      - *16
      c4 | b3 | d4 | c4
      a4 | g4 *2 | g4 g4
      e4 g4 g4 c5 | e5 . b4 b4 | a4 a4 c5 e4 | e4 . . -
      e4 a4 a4 c5 | e5 . . f5 e5 . c5 . | a4 . . c5 b4 . g4 . | e4 -
    `,
    },
    {
      play: 'glockenspiel',
      level: -9,
      room: -7,
      strength: 0.35,
      line: `
      - *3 | - - - - e5 g5 c6 .
      - *3 | - - - - g5 e5 c6 .
      - *3 | - - - - c6 g5 e5 .
      - *3 | - - - - e5 g5 c6 .
      - *7
      - - - - b5 g5 d5 .
      - *3 | - - - - e5 g5 c6 .
      - *3 | - - e5 g5 c6 . - -
    `,
    },
    {
      play: 'lute',
      level: -8,
      room: -14,
      strength: 0.35,
      short: 0.7,
      roll: 0.012,
      from: 'e3',
      line: '- 1+2+3 - 1+2+3 *16 | - *8 | - 1+2+3 - 1+2+3 *8',
    },
    {
      play: 'harp',
      level: -7,
      room: -10,
      strength: 0.35,
      from: 'e3',
      line: '- *8 | 0 - - - 2 - 3 - *8 | 0 2 3 4 5 4 3 2 *7 | 0 2 3 4 0 2 3 4 | 0 - 2 - 3 - 2 - *8',
    },
    { play: 'strings', level: -11, room: -8, from: 'g3', line: '- *8 | 0+1+2+3 *24' },
    {
      play: 'bass',
      level: -6,
      room: -20,
      line: `
      R F *6
      R R | R . F -
      R F *6
      R R | R . F -
      R . . F R . F . *7
      R R
      R F *6
      R R *2
    `,
    },
    { play: 'brush', level: -14, room: -14, line: '- *4 | - x - x *12 | - - - x *8 | - x - x *8' },
    {
      play: 'shaker',
      level: -19,
      room: -16,
      strength: 0.4,
      line: '- *8 | x? x x? x x? x x? x *8 | - *8 | x? x x? x x? x x? x *8',
    },
  ],
};
