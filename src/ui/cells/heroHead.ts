import { effects } from '#core/effects';
import { PathMar } from '#data/PathMar';
import type { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseRoleSkinList } from '#data/tables';
import type { Lights } from './Lights';
import type { Parts } from '#engine/parts';
import type { HerosCellSkin } from './HeadSkins';

/** What all heads of heroes have in common. */
export type HeadParts = Omit<Parts<typeof HerosCellSkin>, 'canSelected'>;

const FRAME = effects.steadyGoldFrame;
const FLAME = effects.goldTwinkle;
/** Frames are drawn for qualities up to this one. */
const TOP_FRAME = 6;

/** Whether a special skin is worn for all to see. */
export const wearsSkin = ({ special_skin_id, skin_hide }: PrizeVo): boolean =>
  Number(special_skin_id) > 0 && !Number(skin_hide);

export function clearHead(head: HeadParts): void {
  for (const part of [head.icon, head.star, head.element]) part.source = '';
  head.levelTxt.text = '';
  for (const part of [head.locked, head.dianImg, head.noget]) part.visible = false;
  head.gridImg.source = 'base_kuang';
}

/** Draws a hero. False for any other reward, which leaves an empty frame. */
export function drawHead(head: HeadParts, vo: PrizeVo | null, withSkin = true): vo is PrizeVo {
  clearHead(head);
  if (vo?.type !== ResType.Hero) return false;
  head.levelTxt.text = String(vo.level);
  head.icon.source =
    withSkin && wearsSkin(vo)
      ? (PathMar.getImagePath(ResType.Avatar, BaseRoleSkinList.getInfo(Number(vo.special_skin_id))?.avatar_id ?? 0) ??
        '')
      : (vo.res_no ?? '');
  head.star.source = `base-H${vo.star}`;
  head.element.source = vo.element ? `base-zy${vo.element}` : '';
  head.locked.visible = Boolean(vo.locked);
  head.gridImg.source = `base-cellNormal${Math.min(vo.quality, TOP_FRAME)}`;
  return true;
}

/** The lights of the two highest ranks; the flame moves the stars down a little. */
export function lightHead(head: HeadParts, lights: Lights, framed: boolean, flaming: boolean): void {
  lights.toggle(framed, FRAME);
  lights.toggle(flaming, FLAME, 53.5, 97.5, 0.9);
  head.star.y = flaming ? 6 : 0;
}
