/*
 * Fills the pictures and the level of a reward's cell from a `PrizeVo`. `drawPrize` picks a branch
 * by the reward's kind and sets just the parts which that kind uses, leaving the others as they
 * were, so a cell that is drawn again needs `clearPrize` first. The count in `numTxt` is emptied
 * here but not written.
 */
import type { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import type { Parts } from '#engine/parts';
import type { PrizeCellOnlineSkin } from './CellSkins';

/** The pictures of a reward, which its twin on the online gifts has as well. */
export type RewardParts = Omit<
  Parts<typeof PrizeCellOnlineSkin>,
  'canSelected' | 'iconLockBg' | 'profession' | 'suoBg'
>;

interface Row {
  [column: string]: unknown;
}

/**
 * Kinds that show their icon alone, with no frame, stars or element.
 */
const icons = new Set<number>([
  ResType.Exp,
  ResType.VipExp,
  ResType.Gold,
  ResType.Diamond,
  ResType.TowerKey,
  ResType.DiamondM,
  ResType.GoldM,
  ResType.cornfieldM,
  ResType.sparM,
]);

export function clearPrize(parts: RewardParts): void {
  for (const part of [parts.icon, parts.quality, parts.star, parts.chip, parts.element]) part.source = '';
  parts.element.visible = false;
  parts.levelTxt.text = parts.numTxt.text = '';
}

/**
 * Makes visible the element that `clearPrize` hides. An element of 3 or '3' gives `base-zy3`;
 * zero, or a missing value that turns into NaN, gives an empty source.
 */
const showElement = (parts: RewardParts, element: unknown): void => {
  parts.element.visible = true;
  parts.element.source = Number(element) > 0 ? `base-zy${Number(element)}` : '';
};

/** Icon, frame, stars and marks by the kind of reward. False for a kind that shows nothing but its count. */
export function drawPrize(parts: RewardParts, vo: PrizeVo): boolean {
  const { type, quality } = vo;
  const info = vo.info as unknown as Row | null | undefined;
  const frame = (number: number): void => void (parts.quality.source = `base-cellNormal${number}`);
  const shown = (): void => void (parts.icon.source = vo.res_no ?? '');
  if (icons.has(type)) shown();
  else if (type === ResType.Equipment || type === ResType.Gem) {
    shown();
    frame(quality);
    parts.star.source = `base-S${vo.star}`;
  } else if (type === ResType.Prop) {
    shown();
    frame(quality);
  } else if (type === ResType.Fragment) {
    // Without `info` nothing is drawn, yet the result is true: the kind is known, and false is
    // kept for kinds that have no branch.
    if (!info) return true;
    shown();
    if (Number(info.chip_ty) === 1) parts.star.source = `base-H${Number(info.chip_quality)}`;
    frame(quality);
    showElement(parts, info.role_element);
    parts.chip.source = Number(info.chip_ty) === 3 ? 'base-chipskin' : 'base-chip';
  } else if (type === ResType.Artifact) {
    if (!info) return true;
    shown();
    parts.star.source = `base-S${Number(info.artifact_star)}`;
    frame(quality);
  } else if (type === ResType.Hero) {
    // Set before `info` is looked at, so the level shows even when the rest can't be drawn. Level
    // 0 becomes an empty text.
    parts.levelTxt.text = String(vo.level || '');
    if (!info) return true;
    parts.icon.source = String(info.role_no);
    parts.star.source = `base-H${vo.star}`;
    showElement(parts, info.role_element);
    // Capped, so a hero of quality 8 takes `base-cellNormal6`.
    frame(Math.min(Number(info.role_quality), 6));
  } else if (type === ResType.SkinCard) {
    shown();
    frame(Math.min(quality, 6));
  } else if (type === ResType.Avatar) shown();
  else return false;
  return true;
}
