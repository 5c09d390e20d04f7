import type { Piece } from '#content/sounds/synth/score';

export const login: Piece = {
  tempo: 100,
  beats: 3,
  air: 5,
  chords: `
    D | F#m7 | Gmaj7 | D/A | Bm7 | D/F# | Em7 | A7
    D | F#m7 | Gmaj7 | D/F# | Em7 | A7 | D *2
    G | A/G | F#m7 | Bm7 | Em7 | Gm6 | D/A | A7
    D | F#m7 | Gmaj7 | D/F# | Em7 | A7 | D | A7sus4
  `,
  parts: [
    {
      play: 'musicBox',
      level: 0,
      room: -8,
      line: `
      a4 d5 e5 | f#5 . a5 | f#5 e5 d5 | a4
      b4 d5 e5 | f#5 . a5 | g5 f#5 e5 | e5
      a4 d5 e5 | f#5 . a5 | b5 a5 f#5 | a5
      g5 f#5 e5 | c#5 . e5 | d5 | -
      - *8
      - - a5 | - - f#5 | - - d5 | - - a5
      - - g5 | - - e5 | - f#5 a5 | d5
    `,
    },
    {
      play: 'flute',
      level: 0,
      room: -8,
      line: `
      - *15
      - - d5
      b4 d5 g5 | a5 . e5 | a5 . f#5 | d5 . f#5
      e5 . g5 | e5 . d5 | f#5 . d5 | e5
      a4 d5 e5 | f#5 . a5 | b5 a5 f#5 | a5
      g5 f#5 e5 | c#5 . e5 | d5 | . . -
    `,
    },
    {
      play: 'harp',
      level: -6,
      room: -9,
      strength: 0.4,
      from: 'a3',
      line: '- 0 1 2 3 2 *8 | 0 1 2 3 4 3 *23 | 0 1 2 3 4 5',
    },
    { play: 'strings', level: -9, room: -7, from: 'f#3', line: '- *8 | 0+1+2+3 *24' },
    { play: 'clarinet', level: -8, room: -9, line: '- *24 | f#4 | a4 | b4 | a4 | g4 | e4 . g4 | f#4 | e4' },
    { play: 'bass', level: -8, room: -20, line: 'R *8 | R . F *24' },
    {
      play: 'glockenspiel',
      level: -13,
      room: -5,
      strength: 0.3,
      line: '- *14 | a5 d6 f#5 | a5 | - *7 | - e5 a5 | - *8',
    },
    { play: 'swish', level: -19, room: -12, strength: 0.4, line: '- *8 | - x x *24' },
  ],
};
