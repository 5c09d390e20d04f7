/*
 * Draws the rows of the war's rankings, one renderer for guilds and one for players. Both fill
 * themselves from `data` in `dataChanged` and share `drawPlace` for rank and background and
 * `points` for the score. The player's row also remembers the room its skin gives the name, so
 * that `drawGender` can divide it anew for each player.
 */
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { avatarArt } from '#data/PathMar';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { drawRank, GuildConst, hasTongues } from '#modules/guild/api';
import { genderSign } from '#ui/gender';
import type { GuildPlayerGuildItemSkin, GuildPlayerRankItemSkin } from './GuildBattleRankSkins';
import type { GB_RankSingleGuildVo, GB_RankSinglePlayerVo } from './records';
import { worldName } from './versus';

const MEDALS = 3;
const GENDER_WIDTH = 32;

export const points = (message: number, score: number): string => `${BaseMessagesList.getMessage(message)}${score}`;

/** A player's gender stands before their name, if they have told it. `whole` is the room for both. */
export function drawGender(name: Label, mark: Picture, gender: number, whole: { x: number; width: number }): void {
  // The sign decides the layout: in a room at x 100 with width 200 the name moves to 132 and keeps
  // 168. Without a sign it gets the whole room back, which matters when the row showed a signed
  // player before.
  const source = genderSign(gender);
  const shift = source ? GENDER_WIDTH : 0;
  mark.source = source;
  mark.x = whole.x;
  name.x = whole.x + shift;
  name.width = whole.width - shift;
}

function drawPlace(row: { rankImg: Picture; rankTxt: Label; bgImg: Picture }, rank: number): void {
  drawRank(row, rank);
  // Rank 0 means no place, so it gets the plain paper just as rank 4 and beyond do; rank 2 gives
  // `gwar_item_bg2`.
  row.bgImg.source = rank >= 1 && rank <= MEDALS ? `guildbattle_json.gwar_item_bg${rank}` : 'row_paper';
}

export interface GuildPlayerGuildItem extends Parts<typeof GuildPlayerGuildItemSkin> {}
/** A guild in the war's ranking. */
export class GuildPlayerGuildItem extends ItemRendererBase<GB_RankSingleGuildVo> {
  constructor() {
    super('GuildPlayerGuildItemSkin');
  }
  protected override dataChanged(): void {
    const { data } = this;
    drawPlace(this, data.mGuildRank);
    this.nameTxt.text = data.mGuildName;
    this.serverTxt.text = worldName(data.mGuildSever ?? 0);
    this.scoreTxt.text = points(words.points21349, data.mGuildScore);
    this.flagImg.source = GuildConst.getGuildFlagName(data.mGuildFlag);
    this.langGroup.visible = hasTongues();
    this.langTxt.text = LangType.getLangName(String(data.mGuildLang));
  }
}
defineClass('GuildPlayerGuildItem', GuildPlayerGuildItem);

export interface GuildPlayerRankItem extends Parts<typeof GuildPlayerRankItemSkin> {}
/** A player there. */
export class GuildPlayerRankItem extends ItemRendererBase<GB_RankSinglePlayerVo> {
  /**
   * Measured once, before any drawing. `drawGender` overwrites the label's x and width, so reading
   * them from the label at each change would push the name another 32 along.
   */
  private readonly nameRoom: { x: number; width: number };

  constructor() {
    super('GuildPlayerRankItemSkin');
    const { x, width } = this.nameTxt;
    this.nameRoom = { x, width };
    // Set here once, as `dataChanged` leaves both alone.
    this.myImg.visible = false;
    this.postTxt.text = '';
  }
  protected override dataChanged(): void {
    const { data } = this;
    drawPlace(this, data.mRank);
    this.nameTxt.text = data.mName;
    this.serverTxt.text = worldName(data.mServer ?? 0);
    this.scoreTxt.text = points(words.points21349, data.mScore);
    this.levelTxt.text = `Lv.${data.mLevel}`;
    this.headImg.source = avatarArt(data.mHeadID);
    drawGender(this.nameTxt, this.sexImg, data.mGender, this.nameRoom);
  }
}
defineClass('GuildPlayerRankItem', GuildPlayerRankItem);
