import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseRoleList, BaseRoleSkinList } from '#data/tables';
import { SkinCardVo } from '#ui/tips/records';
import { SkinTmpVo } from './records';

/** The tip of a card from the collection sells it. */
const SHOP = 1;

function skinOf({ skin_id, skin_quality, b_role_id }: (typeof BaseRoleSkinList.specialSkinList)[string]): SkinTmpVo {
  const element = Number(BaseRoleList.getInfo(b_role_id)?.role_element) || 0;
  return Object.assign(new SkinTmpVo(), {
    skin_id,
    skin_quality,
    b_role_id,
    num: Number(App.HeroData.SkinList?.[skin_id]) || 0,
    role_element: element,
    sort_element: element,
    sort_new: [GlobalData.new_skin_id, GlobalData.new_skin_id2].includes(skin_id) ? 1 : 0,
  });
}

const cardOf = (skin_id: number, num: number, equipped: boolean): SkinCardVo =>
  Object.assign(new SkinCardVo(), { skin_id, num, equipped, openType: SHOP });

/** One card for each that the player holds, the worn ones first, and one for a skin without any. */
export function skinCards(element: number, sort: (skins: SkinTmpVo[]) => SkinTmpVo[]): SkinCardVo[] {
  const worn: Record<number, number> = {};
  for (const { special_skin_id: skin } of Object.values(App.HeroData.memberList))
    if (skin > 0) worn[skin] = (worn[skin] ?? 0) + 1;
  return sort(Object.values(BaseRoleSkinList.GetSpecialList()).map(skinOf))
    .filter((skin) => !element || skin.role_element === element)
    .flatMap(({ skin_id, num }) =>
      num
        ? Array.from({ length: num }, (_, at) => cardOf(skin_id, 1, at < (worn[skin_id] ?? 0)))
        : [cardOf(skin_id, 0, false)],
    );
}
