import { GlobalData } from '#core/GlobalData';
import { ShopType } from '#data/enums';
import { FunctionType as F } from '#data/FunctionType';
import type { Way } from '#modules/tasks/api';
import type { AchievementVO } from './AchievementVO';

export const [ACCOUNT, NAME, GENDER] = [111, 122, 123];

const arena: Way = { opens: ['ArenaControl', 'ArenaHGView'], gate: F.ARENA };
const campaign: Way = { opens: ['ZhanYiControl'], isTab: true };
const wishingTree: Way = { opens: ['XuyuanController', 1] };

const byKind: Record<number, Way> = {
  6: { opens: ['HeroDecomposeController'] },
  10: arena,
  11: arena,
  12: campaign,
  22: campaign,
  31: { opens: ['HerosController'], isTab: true },
  44: { opens: ['TowerController'], gate: F.TOWER },
  58: wishingTree,
  59: wishingTree,
  60: { opens: ['CommonShopController', ShopType.Campaign] },
  // The profile, where the gender is chosen.
  63: { opens: ['SettingController', null], isAware: true },
};

/** Where an achievement is reached; for many that is no place in particular. */
export function wayOf({ ach_id, ach_type_id }: AchievementVO): Way | undefined {
  if (ach_id === ACCOUNT) return { opens: ['SettingController', { type: 1, uid: GlobalData.selfRoleVo.uid }] };
  if (ach_id === NAME) return { opens: ['RenameController'] };
  return byKind[ach_type_id];
}
