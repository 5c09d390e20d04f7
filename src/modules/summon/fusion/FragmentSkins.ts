import { numberBox } from '#core/parts';
import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';

/** Whose fragments make a hero for a slot. */
export const HeroFragSelectSkin = skin('HeroFragSelectSkin', { width: 592, height: 560 }, [
  group('group', { width: 592, height: 560 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.combineFragments413001 }),
    image('', { source: 'panel_sunk', left: 30, right: 30, top: 64, bottom: 40 }),
    label('emptyTxt', {
      ...text.quiet,
      msg: words.noFragmentsYetFor414111,
      centerX: 0,
      centerY: 10,
      width: 440,
      align: 'center',
    }),
    scroller('scr', { left: 38, right: 38, top: 70, bottom: 46 }, [
      group('heroList', {
        passThrough: true,
        layout: { kind: 'tile', columns: 4, gapX: 18, gapY: 22, paddingTop: 16, paddingLeft: 15, paddingBottom: 16 },
      }),
    ]),
  ]),
]);

/** How many heroes are made of them. */
export const HeroFragCallSkin = skin('HeroFragCallSkin', { width: 460, height: 430 }, [
  group('group', { width: 460, height: 430 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.combineFragments413001 }),
    group('cellPos', { centerX: 0, y: 66, width: 108, height: 108 }),
    label('nameTxt', { ...text.heading, ...centred, left: 40, right: 40, y: 184 }),
    numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, y: 224 }),
    button('callBtn', { skinName: 'ButtonGreenLSkin', msg: words.summon20012, centerX: 0, bottom: 34, width: 220 }),
  ]),
]);
