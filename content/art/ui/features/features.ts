import type { Drawing } from '#content/art/lib/atlas';
import { at } from '#content/art/lib/paint';
import { icon } from '#content/art/ui/lib/icon';
import { activityDisc } from '#content/art/ui/lib/marks';
import { type Drawings, centred } from '#content/art/ui/lib/shapes';
import { vipButton } from '#content/art/ui/lib/vip';
import type { Line } from '#content/tables/tsv';
import { featureLines, namesOf } from './lines';

/** The icon of a feature or an activity in its golden ring. */
const round = ({ picture = '', disc = '' }: Line): Drawing =>
  centred(72, activityDisc(disc) + at(0, -1, icon(picture, 44, 1.7)));

export function features(sheet: string): Drawings {
  const drawings: Drawings = {};
  for (const line of featureLines()) {
    if (line.sheet !== sheet) continue;
    for (const name of namesOf(line)) {
      drawings[name] = round(line);
      // The town shows offers by a name of their own.
      if (sheet === 'acts') drawings[`${name}_icon`] = drawings[name];
    }
  }
  if (sheet === 'main_atlas') {
    for (let level = 0; level <= 13; level += 1) drawings[`base_vipbg${level}`] = vipButton(level);
  }
  return drawings;
}
