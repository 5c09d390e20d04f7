import { GlobalData } from '#core/GlobalData';

/** Pictures of the genders; the first is that of people who don't say. */
export const GENDERS = ['', 'base_male', 'base_female'];

const [LEADER, DEPUTY] = [1, 2];
export const isOfficer = (place: number): boolean => place === LEADER || place === DEPUTY;

export const isOwn = (id: number | string): boolean => String(id) === String(GlobalData.selfRoleVo.uid);
