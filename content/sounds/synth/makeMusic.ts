import type { Make } from '#content/job';
import { type Named, made } from './made';
import { type Piece, perform } from './score';

export const make: Make<Named & { piece: Piece }> = ({ piece, ...named }) => {
  const { sound, turn } = perform(piece);
  return made(named, sound, turn);
};
