import { group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** What a hero says. Its tail points at 42, 104. */
export const HeroTipsSkin = skin('HeroTipsSkin', { width: 250, height: 104 }, [
  group('', { left: 0, right: 0, top: 0, bottom: 18 }, [
    image('bg', { source: 'tip', left: 0, right: 0, bottom: 0, height: 70 }),
    image('', { source: 'tip_tail', x: 24, bottom: -15 }),
    label('descTxt', { ...text.row, size: 19, left: 18, right: 16, bottom: 17, wordWrap: true }),
  ]),
]);
