import type { Piece } from '#content/sounds/synth/score';

export const win: Piece = {
  tempo: 150,
  beats: 4,
  once: true,
  tail: 1.8,
  loudness: -21,
  chords: 'C | F G | C',
  parts: [
    { play: 'horn', level: 0, room: -9, line: 'g4 c5 d5 e5 g5 . . - | a4 c5 b4 d5 | c5 . . -' },
    { play: 'glockenspiel', level: -4, room: -7, line: '- - - - - - e5 g5 | a5 f5 b5 g5 | c6 . g5 e5 c5 . . .' },
    { play: 'harp', level: -5, room: -9, from: 'c4', line: '0 1 2 3 4 5 6 7 | 0+1+2 0+1+2 | 0 1 2 3 4 5 6 .' },
    { play: 'strings', level: -7, room: -8, from: 'g3', line: '0+1+2+3 *2 | 0+1+2+3 . . -' },
    { play: 'bass', level: -6, room: -20, line: 'R | R R | R' },
    { play: 'tom', level: -8, room: -10, line: 'x | x x | x - x - x . . .' },
  ],
};

export const lose: Piece = {
  tempo: 84,
  beats: 4,
  once: true,
  tail: 1.8,
  loudness: -22,
  chords: 'F Fm6 | C',
  parts: [
    { play: 'clarinet', level: 0, room: -8, line: 'c5 a4 ab4 f4 | e4 . . -' },
    { play: 'harp', level: -4, room: -8, from: 'f3', line: '0 1 2 3 0 1 2 3 | 0 1 2 3 4 . . .' },
    { play: 'strings', level: -8, room: -8, from: 'a3', line: '0+1 0+1 | 0+1 . . -' },
    { play: 'bass', level: -7, room: -20, line: 'R R | R' },
    { play: 'musicBox', level: -8, room: -5, line: '- | - - - - - g5 . .' },
  ],
};
