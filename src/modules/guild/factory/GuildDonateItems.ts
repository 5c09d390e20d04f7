import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GlobalData } from '#core/GlobalData';
import type { BaseGuildMillList, BaseGuildMvitalityPrizesList } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { drawRank, drawWho } from '#modules/guild/api';
import { isChinese } from '#ui/wrapText';
import type { GuildDonateAwardItemSkin, GuildDonateItemSkin, GuildDonateRankItemSkin } from './GuildFactorySkins';
import type { DonorRow } from './replies';

type ChestRow = ReturnType<typeof BaseGuildMvitalityPrizesList.getInfo>;
type MillLevel = ReturnType<typeof BaseGuildMillList.GetInfoFormExp>;

const LARGE = 2;

export interface GuildDonateAwardItem extends Parts<typeof GuildDonateAwardItemSkin> {}

/** A chest that opens when the guild has given enough. Its state comes before its row. */
export class GuildDonateAwardItem extends Component {
  /** 1 once the player has opened it. */
  got_state = 0;
  /** What it takes. */
  score = 0;
  /** 1 when the guild has reached that. */
  state = 0;
  /** The last one is larger: 2. */
  type = 1;
  private row: ChestRow;

  constructor() {
    super('GuildDonateAwardItemSkin');
  }

  get isDue(): boolean {
    return this.state === 1 && this.got_state === 0;
  }

  get vo(): ChestRow {
    return this.row;
  }
  set vo(row: ChestRow) {
    this.row = row;
    const { isDue, state, got_state, type } = this;
    const closed = type === LARGE ? 3 : 1;
    this.boxImg.source = `guild_atlas_json.gonghui_Boss_baoxianga${state && got_state ? closed + 1 : closed}`;
    this.scoreTxt.text = String(this.score);
    this.stateTxt.text = isDue ? BaseMessagesList.getMessage(words.claim190016) : '';
    this.glowImg.visible = isDue;
  }

  dispose(): void {
    this.parent?.removeChild(this);
  }
}

export interface GuildDonateItem extends Parts<typeof GuildDonateItemSkin> {}

/** What the workshop is like at a level. */
export class GuildDonateItem extends Component {
  /** Experience within the level, and whether its bar shows. */
  currExp = 0;
  isCurrLevel = false;
  private entry: MillLevel;

  constructor() {
    super('GuildDonateItemSkin');
  }

  get vo(): MillLevel {
    return this.entry;
  }
  set vo(entry: MillLevel) {
    this.entry = entry;
    if (!entry) return;
    const { level, info } = entry;
    this.iconImg.source = `guild_atlas_json.gonghui_jianzhu${level === 1 ? 1 : 2}`;
    this.levelTxt.text = `Lv.${level}`;
    this.numTxt.text = BaseMessagesList.getMessage(words.orders21179) + info.mill_order_num;
    // 0.29 times 100 is a little less than 29.
    const bonus = Math.floor(100 * info.mill_plus + 1e-6);
    this.plusTxt.text = `${BaseMessagesList.getMessage(words.rewardBonus21180)} +${bonus}%`;
    this.numTxt.size = this.plusTxt.size = isChinese() ? 20 : 18;
    this.expBar.visible = this.isCurrLevel;
    this.expBar.maximum = Math.max(1, info.mill_exp);
    this.expBar.value = this.currExp;
  }

  dispose(): void {
    this.parent?.removeChild(this);
  }
}

export interface GuildDonateRankItem extends Parts<typeof GuildDonateRankItemSkin> {}

/** What a member has given. */
export class GuildDonateRankItem extends Component {
  constructor() {
    super('GuildDonateRankItemSkin');
  }

  setDate({ a: points, b: avatar, c: name, d: id, e: post, f: level, g: rank, gender }: DonorRow): void {
    const { ucid, uid } = GlobalData.selfRoleVo;
    drawRank(this, rank);
    drawWho(this, { name, level, avatar, post, gender, isOwn: [String(ucid), String(uid)].includes(String(id)) });
    this.scoreTxt.text = App.MathUtils.numberStr2(points);
  }

  dispose(): void {
    this.parent?.removeChild(this);
  }
}
