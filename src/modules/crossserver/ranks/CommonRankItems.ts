import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { guildFlag } from '#data/guildFlag';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { CommonRankType } from '#modules/battle/api';
import { Portrait } from '#ui/cells/Portrait';
import type { CommonRankItem } from './RankSkins';
import type { RankRow } from './replies';

const { Guanka, Tower, Friend, ActBoss, ActBossGuild } = CommonRankType;
const scores: Readonly<Record<number, number>> = {
  [Guanka]: words.stage21223,
  [Tower]: words.floor21212,
  [Friend]: words.points21068,
  [ActBoss]: words.points21068,
  [ActBossGuild]: words.points21068,
};
/** Where a name begins, behind the sign of the gender or in its place. */
const [BEHIND, INSTEAD] = [253, 231];

/** A row, and how it is drawn. */
export interface RankedAs extends RankRow {
  isMe: boolean;
  ranktype: number;
}

export interface CommonRankItems extends Parts<typeof CommonRankItem> {}

/** Somebody's place in a ranking. */
export class CommonRankItems extends ItemRendererBase<RankedAs> {
  private readonly portrait = new Portrait(this.txG, 0.79);

  constructor() {
    super('CommonRankItem');
  }

  get uid(): number {
    return Number(this.data.a) || 0;
  }

  protected override dataChanged(): void {
    const { b, c, d, e, f, gender = 0, isMe, ranktype } = this.data;
    this.bgImg1.visible = !isMe;
    this.bgImg2.visible = isMe;
    this.levelLb.text = String(b);
    this.nameLb.text = c;
    this.scorenameLb.msg = scores[ranktype] ?? words.points190351;
    this.scoreLb.text = String(f ?? '');
    this.showRank(Number(e));
    this.showPicture(d, ranktype === ActBossGuild);
    const hasGender = gender === 1 || gender === 2;
    this.genderImg.source = hasGender ? `base_${gender === 1 ? 'male' : 'female'}` : '';
    this.nameLb.x = hasGender ? BEHIND : INSTEAD;
  }

  private showRank(rank: number): void {
    [this.rank1Img, this.rank2Img, this.rank3Img].forEach((medal, at) => (medal.visible = rank === at + 1));
    this.rankLb.text = rank > 3 ? String(rank) : '';
  }

  private showPicture(id: number, isGuild: boolean): void {
    this.headImg.source = isGuild ? guildFlag(id) : '';
    this.headBgImg.visible = !isGuild;
    if (isGuild) this.portrait.clear();
    else this.portrait.show(id);
  }

  override dispose(): void {
    this.portrait.clear();
    super.dispose();
  }
}
defineClass('CommonRankItems', CommonRankItems);
