import * as words from '#data/words';
import { label, type Place } from '#engine/parts';
import { text } from './text';

/** Says that a tap beside a window closes it. Such a tap goes through to the dimmed screen. */
export const closeHint = <const Id extends string>(id: Id, place: Place = { bottom: -48 }) =>
  label(id, { ...text.beside, msg: words.tapOutsideToClose21015, centerX: 0, ...place });
