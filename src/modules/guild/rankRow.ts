import { ResType } from '#data/enums';
import { PathMar } from '#data/PathMar';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { GuildConst } from './GuildConst';
import { GENDERS } from './people';

const BADGES = 3;

/** A place in a ranking: a badge for the first three, else its number; 0 is none. */
export function drawRank({ rankImg, rankTxt }: { rankImg: Picture; rankTxt: Label }, rank: number): void {
  const hasBadge = rank >= 1 && rank <= BADGES;
  rankImg.source = hasBadge ? `base-rank${rank}` : '';
  rankTxt.text = hasBadge ? '' : String(rank || '-');
}

interface Row {
  bgImg: Picture;
  myImg: Picture;
  headImg: Picture;
  sexImg: Picture;
  nameTxt: Label;
  levelTxt: Label;
  postTxt: Label;
}
interface Who {
  name: string;
  level: number;
  avatar: number;
  /** Their place in the guild. */
  post: number;
  gender?: number;
  isOwn: boolean;
}

/** Who stands there; the player's own row has a colour of its own. */
export function drawWho(row: Row, { name, level, avatar, post, gender = 0, isOwn }: Who): void {
  row.bgImg.visible = !isOwn;
  row.myImg.visible = isOwn;
  row.headImg.source = PathMar.getImagePath(ResType.Avatar, avatar) ?? '';
  row.sexImg.source = GENDERS[gender] ?? '';
  row.nameTxt.text = name;
  row.levelTxt.text = `Lv. ${level}`;
  row.postTxt.text = GuildConst.GUILD_POSITON_NAME[post] ?? '';
}
