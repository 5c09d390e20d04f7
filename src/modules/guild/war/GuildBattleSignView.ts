import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import type { DoneReply } from '#modules/guild/replies';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { issueOf } from './attackTrack';
import type { GuildBattleController } from './GuildBattleController';
import { GuildBattleSignItem } from './GuildBattleSignItem';
import type { GuildBattleSignSkin } from './GuildBattleSignSkins';
import type { Candidate } from './replies';
import { takesPart } from './season';

const [LEAST, LEAST_IN_TESTS] = [10, 1];
const [FIRST_TIME, CHANGE] = [1, 2];
const COLORS = { usual: '#ffffff', tooMany: '#ff0000' };

export interface GuildBattleSignView extends Parts<typeof GuildBattleSignSkin> {}

/** The leader and the deputies choose who fights for the guild. */
export class GuildBattleSignView extends PopUp<GuildBattleController> {
  protected readonly skinFile = 'GuildBattleSignSkin';
  protected override readonly isBig = true;
  readonly guildMaxNum = 20;
  /** 1 for a guild that signs up, 2 when it changes its fighters. */
  signType: number = FIRST_TIME;
  private members: Candidate[] = [];

  override initUI(): void {
    super.initUI();
    this.listC.addEventListener('itemTap', ({ data }: { data: ItemTap<Candidate> }) => this.mark(data));
    this.whenReady(this.okBtn, () => this.confirm());
    this.numTxt.text = `0/${this.guildMaxNum}`;
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.listC);
    this.members = [];
    this.numTxt.color = COLORS.usual;
    this.proxy.req12067();
  }

  back12068(members: Candidate[]): void {
    if (!this.isShow()) return;
    this.members = Object.values(members ?? []);
    this.scr.toStart();
    fillList(this.listC, GuildBattleSignItem, this.members);
    this.count();
    const { gb_ShowVo: war } = this.proxy.guildBattleVo;
    this.signType = war && takesPart(war) ? CHANGE : FIRST_TIME;
  }

  private get marked(): Candidate[] {
    return this.members.filter(({ f }) => Number(f) === 1);
  }

  private mark({ item, row }: ItemTap<Candidate>): void {
    if (!this.isReady) return;
    item.f = Number(item.f) === 1 ? 0 : 1;
    (row as unknown as GuildBattleSignItem).changeState();
    this.count();
  }

  private count(): void {
    const { length } = this.marked;
    this.numTxt.text = `${length}/${this.guildMaxNum}`;
    this.numTxt.color = length > this.guildMaxNum ? COLORS.tooMany : COLORS.usual;
  }

  private confirm(): void {
    const { marked } = this;
    const least = GlobalData.quDao === QudaoCons.TEST_LAN ? LEAST_IN_TESTS : LEAST;
    if (marked.length < least) return say(words.chooseAtLeastFighters21581);
    if (marked.length > this.guildMaxNum) return say(words.atMostMembersCan190555);
    const ids = marked.map(({ a }) => a).join('_');
    if (this.proxy.req12069(ids)) this.track(ids);
  }

  private track(participant: string): void {
    const { proxy } = this;
    const { guild_id, guild_name, guild_level } = GlobalData.selfRoleVo;
    const facts = {
      issue: issueOf(proxy),
      ...{ guild_id, guild_name, guild_level, participant },
      gvg_scene: String(proxy.guildBattleVo.gb_ShowVo?.mRound),
    };
    const event = this.signType === FIRST_TIME ? ThinkingEvent.gvg_signup : ThinkingEvent.gvg_array;
    JSUtil.thinking_track(event, JSON.stringify(facts));
  }

  back12070(_reply: DoneReply): void {
    say(words.fightersSaved21398);
    App.ViewManager.close(ViewConst.GuildBattleSignView);
  }
}
defineClass('GuildBattleSignView', GuildBattleSignView);
