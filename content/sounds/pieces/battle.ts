import type { Piece } from '#content/sounds/synth/score';

export const battle: Piece = {
  tempo: 138,
  beats: 4,
  chords: `
    Dm | A7
    Dm *2 | Bb | A7 | Dm | Gm | A7 | Dm
    F | Am7 | Bb | F/A | Dm7 | F/A | Gm7 | A7sus4 A7
    Dm *2 | Bb | A7 | Dm | Gm | A7 | Dm
  `,
  parts: [
    {
      play: 'clarinet',
      level: 0,
      room: -12,
      short: 0.75,
      line: `
      - - - - d4 - c#4 - | a3 - c#4 - e4 - g4 -
      a4 - d5 e5 f5 - a5 - | g5 f5 e5 f5 d5 - - - | f5 - d5 - bb4 - d5 - | c#5 - e5 - a4 - - -
      a4 - d5 e5 f5 - a5 - | bb5 a5 g5 a5 g5 - d5 - | e5 - g5 - c#5 - e5 - | d5 - a4 - d5 - - -
      - *8
      a4 - d5 e5 f5 - a5 - | g5 f5 e5 f5 d5 - - - | f5 - d5 - bb4 - d5 - | c#5 - e5 - a4 - - -
      a4 - d5 e5 f5 - a5 - | bb5 a5 g5 a5 g5 - d5 - | e5 - g5 - c#5 - e5 - | d5 - a4 - d5 - - -
    `,
    },
    {
      play: 'pizzicato',
      level: -3,
      room: -11,
      line: `
      - *2
      a4 - d5 e5 f5 - a5 - | g5 f5 e5 f5 d5 - - - | f5 - d5 - bb4 - d5 - | c#5 - e5 - a4 - - -
      a4 - d5 e5 f5 - a5 - | bb5 a5 g5 a5 g5 - d5 - | e5 - g5 - c#5 - e5 - | d5 - a4 - d5 - - -
      - *8
      a4 - d5 e5 f5 - a5 - | g5 f5 e5 f5 d5 - - - | f5 - d5 - bb4 - d5 - | c#5 - e5 - a4 - - -
      a4 - d5 e5 f5 - a5 - | bb5 a5 g5 a5 g5 - d5 - | e5 - g5 - c#5 - e5 - | d5 - a4 - d5 - - -
    `,
    },
    {
      play: 'horn',
      level: 0,
      room: -9,
      line: `
      - *10
      c4 f4 g4 a4 | c5 . a4 g4 | f4 g4 a4 d4 | c4 . . -
      d4 f4 g4 a4 | c5 . . d5 c5 . a4 . | bb4 . . a4 g4 . bb4 . | a4 . . -
      - *8
    `,
    },
    {
      play: 'flute',
      level: -5,
      room: -9,
      line: `
      - *10
      - - - - - - c5 d5 | e5 - | - - - - - - f5 g5 | a5 . . g5 f5 . c5 .
      a5 . . - | a5 . . f5 a5 . f5 . | g5 d5 | d5 . c#5 e5
      d5 | d5 a4 | d5 . . f5 | e5 -
      a5 f5 | d5 bb4 | c#5 g5 | f5 -
    `,
    },
    {
      play: 'marimba',
      level: -7,
      room: -13,
      from: 'd4',
      strength: 0.45,
      line: '0! 2 1 2 3 2 1 2 *10 | 0! 1 2 1 3 1 2 1 *8 | 0! 2 1 2 3 2 1 2 *8',
    },
    {
      play: 'spiccato',
      level: -9,
      room: -13,
      from: 'f3',
      line: `
      - 0+1+2 - 0+1+2 - 0+1+2 - 0+1+2 *10
      0+1+2 - 0+1+2 0+1+2 - 0+1+2 0+1+2 - *8
      - 0+1+2 - 0+1+2 - 0+1+2 - 0+1+2 *8
    `,
    },
    { play: 'strings', level: -10, room: -9, from: 'f3', line: '- *10 | 0+1+2 *8 | 0+1 *8' },
    {
      play: 'bass',
      level: -5,
      room: -22,
      short: 0.8,
      line: 'R - - R F - R - *10 | R . R R F . F . *7 | R R R R | R - - R F - R - *8',
    },
    { play: 'kick', level: -10, room: -24, line: 'x - - - x - - - *26' },
    {
      play: 'brush',
      level: -12,
      room: -16,
      line: `
      - - x - - - x x? *9
      - - x - x x x x
      - - x - - - x x? *7
      - - x - x x x x
      - - x - - - x x? *7
      - - x - x x x x
    `,
    },
    { play: 'tick', level: -16, room: -12, line: 'x - - - x - - - *10 | - *8 | x - - - x - - - *8' },
    { play: 'tock', level: -16, room: -12, line: '- - x - - - x - *10 | - *8 | - - x - - - x - *8' },
    {
      play: 'tom',
      level: -11,
      room: -14,
      line: `
      - | - - - - x - x x
      - *7
      - - - - - - x x
      x - - x - - x - *7
      x - - x - x x x
      - *7
      - - - - - - x x
    `,
    },
  ],
};
