import { App } from '#core/App';
import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { avatarArt } from '#data/PathMar';
import * as words from '#data/words';
import type { RowClass } from '#engine/List';
import type { Parts } from '#engine/parts';
import { GuildConst } from '#modules/guild/api';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { PopUp } from '#ui/PopUp';
import type { GuildBattleController } from './GuildBattleController';
import type { GuildBattleRankSkin } from './GuildBattleRankSkins';
import { drawGender, GuildPlayerGuildItem, GuildPlayerRankItem, points } from './rankRows';
import type { GB_RankSingleGuildVo, GB_RankSinglePlayerVo } from './records';
import { worldName } from './versus';

/** Kinds of rankings; their tabs stand in this order. */
const [GUILDS, TOP_GUILD, PLAYERS, TOP_PLAYER] = [1, 2, 3, 4];
/** All guilds and players of the war are in one class. */
const GRADE = 1;
/** How high the list is with and without the player's own row below it. */
const [ABOVE_OWN, ALONE] = [598, 692];
const OWN_NAME = { x: 96, width: 252 };

export interface GuildBattleRankView extends Parts<typeof GuildBattleRankSkin> {}

/** How guilds and players stand in the war, and who is the best. */
export class GuildBattleRankView extends PopUp<GuildBattleController> {
  protected readonly skinFile = 'GuildBattleRankSkin';
  protected override readonly isBig = true;
  private tabs!: ButtonGroup;

  private get kind(): number {
    return this.tabs.selectIndex + 1;
  }

  override initUI(): void {
    super.initUI();
    const tabs = (this.tabs = makeTabs(this.tabC, [], () => this.showTab()));
    this.cleanup.add(() => tabs.dispose());
  }

  override open(): void {
    super.open();
    this.tabs.setSelectIndex(0);
    this.emptyAtClose(this.listC);
    this.clear();
    this.noneGroup.visible = false;
    this.showTab();
  }

  /** Each kind is asked for once, as long as the war is open. */
  private showTab(): void {
    const { guildBattleVo } = this.proxy;
    if (guildBattleVo.GetInfoByTypeAndRank(this.kind, GRADE) !== -1) this.back12078(this.kind);
    else {
      this.clear();
      this.noneGroup.visible = false;
      this.proxy.req12077(this.kind, GRADE);
    }
  }

  private clear(): void {
    this.scr.toStart();
    this.listC.collection = null;
    this.scr.visible = this.myGroup.visible = this.topGuildGroup.visible = this.topPlayerGroup.visible = false;
    this.mySexImg.source = '';
  }

  back12078(kind: number): void {
    if (!this.isShow() || Number(kind) !== this.kind) return;
    this.clear();
    const { guildBattleVo } = this.proxy;
    const rows = guildBattleVo.GetInfoByTypeAndRank(this.kind, GRADE);
    const [first] = Array.isArray(rows) ? rows : [];
    this.noneGroup.visible = !first;
    this.noneTxt.msg = this.kind % 2 ? words.noRankingYet190087 : words.noChampionYet21446;
    if (!first || !Array.isArray(rows)) return;
    if (this.kind === TOP_GUILD) this.showGuild(first as GB_RankSingleGuildVo);
    else if (this.kind === TOP_PLAYER) this.showPlayer(first as GB_RankSinglePlayerVo);
    else if (this.kind === GUILDS) {
      const own = guildBattleVo.getMyGuild(GRADE);
      this.showList(GuildPlayerGuildItem, rows, own && [own.mGuildRank, own.mGuildName, own.mGuildScore]);
    } else if (this.kind === PLAYERS) {
      const own = guildBattleVo.getMy(GRADE);
      this.showList(GuildPlayerRankItem, rows, own && [own.mRank, own.mName, own.mScore], own?.mGender);
    }
  }

  private showList(
    Row: RowClass,
    rows: readonly unknown[],
    own?: readonly [rank: number, name: string, score: number],
    gender = 0,
  ) {
    this.scr.visible = true;
    this.scr.height = own ? ABOVE_OWN : ALONE;
    fillList(this.listC, Row, rows);
    this.myGroup.visible = own !== undefined;
    if (!own) return;
    const [rank, name, score] = own;
    this.myRankTxt.text = String(rank || '-');
    this.myNameTxt.text = name;
    this.myScoreTxt.text = points(words.points21349, score);
    drawGender(this.myNameTxt, this.mySexImg, gender, OWN_NAME);
  }

  private showGuild(guild: GB_RankSingleGuildVo): void {
    this.topGuildGroup.visible = true;
    this.guildNameTxt.text = guild.mGuildName;
    this.guildPowerTxt.text = App.MathUtils.numberStr(guild.mGuildCombat);
    this.guildScoreTxt.text = points(words.points190308, guild.mGuildScore);
    this.guildServerTxt.text = worldName(guild.mGuildSever);
    this.flagImg.source = GuildConst.getGuildFlagName(guild.mGuildFlag);
  }

  private showPlayer(player: GB_RankSinglePlayerVo): void {
    this.topPlayerGroup.visible = true;
    this.playerNameTxt.text = player.mName;
    this.playerPowerTxt.text = App.MathUtils.numberStr(player.mCombat);
    this.playerScoreTxt.text = points(words.points190308, player.mScore);
    this.playerServerTxt.text = `${worldName(player.mServer)}  Lv.${player.mLevel}`;
    this.headImg.source = avatarArt(player.mHeadID);
  }
}
defineClass('GuildBattleRankView', GuildBattleRankView);
