import { GlobalData } from '#core/GlobalData';

const [LEADER, DEPUTY] = [1, 2];
export const isOfficer = (place: number): boolean => place === LEADER || place === DEPUTY;

export const isOwn = (id: number | string): boolean => String(id) === String(GlobalData.selfRoleVo.uid);
