import * as words from '#data/words';
import { group, image, label } from '#engine/parts';
import { centred, text } from '#ui/kit/text';

const mark = <const Id extends string>(id: Id, at: number) =>
  image(id, { x: 5 + (at % 3) * 16, y: 12 + Math.floor(at / 3) * 20, width: 16, height: 16 });
const below = {
  ...text.beneath,
  size: 14,
  x: 0,
  y: 58,
  width: 58,
  align: 'center',
  fit: true,
} as const;

/** A team in one line, 562 wide, for a `LineupStrip`: six heroes, their aura and their pet. */
export const stripParts = (x: number, y: number) =>
  [
    group('headC', { x, y: y + 4, width: 436, height: 70, passThrough: true }),
    group('buffGroup', { x: x + 442, y, width: 58, height: 80 }, [
      image('', { source: 'panel_plum', x: 0, y: 0, width: 58, height: 56 }),
      mark('buff0', 0),
      mark('buff1', 1),
      mark('buff2', 2),
      mark('buff3', 3),
      mark('buff4', 4),
      mark('buff5', 5),
      image('buff_on', { source: 'frame_thread', x: 0, y: 0, width: 58, height: 56, visible: false }),
      group('auraC', { x: 29, y: 28, takesTouch: false }),
      label('', { ...below, msg: words.aura190001 }),
    ]),
    group('petGroup', { x: x + 504, y, width: 58, height: 80 }, [
      image('petImg', { source: 'petlineup_atlas_json.petlineup_chognwu', x: 0, y: 0, width: 56, height: 56 }),
      label('', { ...below, msg: words.pet306037 }),
    ]),
  ] as const;

/** Stands over the heroes who defend somebody. */
export const lineupCaption = (y: number, width: number) =>
  label('ts_lineupTxt', { ...text.heading, ...centred, size: 21, x: 24, y, width, msg: words.defenseLineup21049 });
