import { ResType } from './enums';
import { BaseAvatarList, BaseRoleList } from './tables/heroes';

/** Names of art that follow from ids. */
export class PathMar {
  /** An avatar's picture; other rewards have none here. */
  static getImagePath(kind: number, id: number | string): string | undefined {
    if (kind !== ResType.Avatar) return undefined;
    const avatar = BaseAvatarList.getInfo(id);
    if (!avatar) return '';
    if (avatar.avatar_type_id === 3 || avatar.role_id <= 0) return avatar.avatar_no;
    return BaseRoleList.getInfo(avatar.role_id)?.role_no ?? '';
  }

  static getVipIconName(vip: number): string {
    const badge = [2, 5, 8, 11].findIndex((last) => vip <= last);
    return `vip_atlas_json.vip_vipbg${badge < 0 ? 4 : badge}`;
  }
}

/** A portrait's picture; none where there is no such portrait. */
export const avatarArt = (id: number | string): string => PathMar.getImagePath(ResType.Avatar, id) ?? '';
