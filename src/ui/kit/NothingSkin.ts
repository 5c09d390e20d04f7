import * as words from '#data/words';
import { image, label, skin } from '#engine/parts';
import { text } from './text';

/** An empty slot and a few quiet words. */
export const NothingSkin = skin('NothingSkin', { width: 440, height: 180 }, [
  image('iconImg', { source: 'slot_artifact', centerX: 0, top: 0, width: 104, height: 104, alpha: 0.6 }),
  label('titleTxt', {
    ...text.quiet,
    msg: words.nothingHereYet190480,
    left: 0,
    right: 0,
    top: 120,
    align: 'center',
    wordWrap: true,
  }),
]);
