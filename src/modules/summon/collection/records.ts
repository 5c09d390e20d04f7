import { GuardedJSON } from '#data/GuardedJSON';
import { PrizeVo } from '#data/PrizeVo';
import { BaseBillustratedPointList, BaseRoleList } from '#data/tables';
import type { PointsDue } from './HeroCollectProxy';

/** A building of the hall. */
export interface HeroProInfoVo {
  mBaseId: number;
  /** The heroes whose cards are lit. */
  mGetRoleList: number[];
  mLastHeadId?: number;
  /** 1 when something waits there. */
  mHavePrize: number;
}

/** A hero's card in a building. */
export class HeroCollectCellVo {
  /** One of `CardState`. */
  state = 0;
  constructor(readonly mPrizeVo: PrizeVo) {}
}

/** A hero whose new stars bring points. */
export interface HeroAwardCellVo {
  bRoleId: number;
  originalData: unknown;
  roleId?: number;
  /** The highest of the new stars. */
  star: number;
  /** The points of all new stars together. */
  chipNum: number;
}

function cellOf(line: number, stars: unknown): HeroAwardCellVo {
  const all = Object.values(stars ?? {}).map(Number);
  const star = Math.max(0, ...all);
  const chipNum = all.reduce((sum, one) => sum + BaseBillustratedPointList.GetChipNum(one), 0);
  // Lines are listed from 5 stars on; below, a hero has only the form in which it is found.
  const found = BaseRoleList.getInfo(line)?.role_quality === star ? line : undefined;
  const roleId = BaseRoleList.GetRoleIdByBaseId(line, star) ?? found;
  return { bRoleId: line, originalData: stars, roleId, star, chipNum };
}

/** The points that wait to be claimed. */
export class HeroAwardInfoVo {
  mHavaPrize = 0;
  mGetRoleList: HeroAwardCellVo[] = [];
  mTotleGetChipNum = 0;

  setData({ a, b }: PointsDue): void {
    this.mHavaPrize = Number(a) || 0;
    const stars = (b && GuardedJSON.parse<Record<number, unknown>>(this, b)) || {};
    this.mGetRoleList = Object.entries(stars).map(([line, list]) => cellOf(Number(line), list));
    this.mTotleGetChipNum = this.mGetRoleList.reduce((sum, { chipNum }) => sum + chipNum, 0);
  }
}
