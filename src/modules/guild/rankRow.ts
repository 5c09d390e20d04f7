import { avatarArt } from '#data/PathMar';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { showPlace } from '#ui/kit/showPlace';
import { genderSign } from '#ui/gender';
import { GuildConst } from './GuildConst';

/** A place in a ranking; 0 is none. */
export const drawRank = (row: { rankImg: Picture; rankTxt: Label }, rank: number): boolean =>
  showPlace(row, rank, String(rank || '-'));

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
  row.headImg.source = avatarArt(avatar);
  row.sexImg.source = genderSign(gender);
  row.nameTxt.text = name;
  row.levelTxt.text = `Lv. ${level}`;
  row.postTxt.text = GuildConst.GUILD_POSITON_NAME[post] ?? '';
}
