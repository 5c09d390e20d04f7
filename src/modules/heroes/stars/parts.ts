// Words for skins that stand for the cells of talents. Only types are imported.
import type { Place } from '#engine/parts';
import { maker } from '#engine/skin';
import type { TalentCell } from './TalentCell';

declare module '#engine/skin' {
  interface Kinds {
    talentCell: { is: TalentCell; props: Place };
  }
}

export const talentCell = maker('talentCell');
