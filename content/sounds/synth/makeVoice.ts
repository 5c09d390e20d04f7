import type { Make } from '#content/job';
import { finish } from './effect';
import { type Named, made } from './made';
import { type Traits, sing } from './voice';

export const make: Make<Named & { song: string; traits: Traits }> = ({ song, traits, ...named }) =>
  made(named, finish(sing(song, traits), -20, -12));
