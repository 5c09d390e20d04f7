import { GlobalData } from '#core/GlobalData';

/** The grand market's kind among the shops. */
export const GRAND = 10;

/** Whom it lets in. */
const from = { level: 100, vip: 6 };

export const mayEnterGrand = (): boolean => {
  const { level, vip } = GlobalData.selfRoleVo;
  return level >= from.level || vip >= from.vip;
};
