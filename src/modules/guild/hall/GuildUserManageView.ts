import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { messageWith } from '#data/messageWith';
import { avatarArt } from '#data/PathMar';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { drawLineup, EmailSendVo, type ShownHero } from '#modules/social/api';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { GuildController } from '#modules/guild/GuildController';
import { GuildConst } from '#modules/guild/api';
import type { GuildUserManageSkin } from './GuildManageSkins';

const [LEADER, DEPUTY, MEMBER] = [1, 2, 3];
const [DEMOTE, MAKE_LEADER, SEND_AWAY, MAKE_DEPUTY] = [1, 2, 3, 4];

/** What the card shows of a member. */
export interface MemberInfo {
  a: number;
  /** Server and public id. */
  b: number;
  c: string;
  d: string;
  e: number;
  f: number;
  /** The guild's name. */
  h: string;
  /** Power, and the heroes behind it. */
  u: number;
  v: (ShownHero | null)[];
}

export interface GuildUserManageView extends Parts<typeof GuildUserManageSkin> {}

/** A member, and what the player may do about them. */
export class GuildUserManageView extends PopUp<GuildController> {
  protected readonly skinFile = 'GuildUserManageSkin';
  private uid = 0;
  private place = 0;
  private info: MemberInfo | null = null;

  override initUI(): void {
    super.initUI();
    const { proxy } = this;
    const changes = [
      [this.downBtn, DEMOTE],
      [this.deputyBtn, MAKE_DEPUTY],
    ] as const;
    for (const [button, change] of changes) this.whenReady(button, () => proxy.req12023(change, this.uid));
    this.whenReady(this.leaderBtn, () => {
      if (!this.info) return;
      whenAgreed(messageWith(words.makeTheLeaderOf419318, this.info.d), () => proxy.req12023(MAKE_LEADER, this.uid));
    });
    this.whenReady(this.outBtn, () => {
      if (this.place === LEADER) say(words.theLeaderCantBe190140);
      else whenAgreed(words.removeThisMemberFrom21711, () => this.pleaseLeaveGuild());
    });
    this.whenReady(this.friendBtn, () => proxy.req11615(this.uid));
    this.whenReady(this.emailBtn, () => {
      if (!this.info) return;
      const { b, c, d } = this.info;
      App.ControllerManager.open('EmailController', new EmailSendVo(b, c, d));
    });
  }

  /** With the member's id, the player's own place in the guild, and the member's. */
  override open([uid = 0, own = MEMBER, place = MEMBER]: number[] = []): void {
    super.open();
    Object.assign(this, { uid, info: null });
    this.showChanges(own, place);
    this.whileOpen.event(GuildConst.GUILD_SHOW_UPDATE, () => this.follow());
    for (const label of [this.nameTxt, this.guildTxt, this.levelTxt, this.powerTxt, this.idTxt]) label.text = '';
    this.headImg.source = '';
    this.proxy.req10233(uid);
  }

  private showChanges(own: number, place: number): void {
    this.place = place;
    const isLed = own === LEADER;
    this.leaderBtn.visible = isLed && place !== LEADER;
    this.downBtn.visible = isLed && place === DEPUTY;
    this.deputyBtn.visible = isLed && place === MEMBER;
    this.outBtn.visible = isLed || own === DEPUTY;
  }

  /** Others may have changed the places meanwhile, or the member has gone. */
  private follow(): void {
    const { b: own, i: members } = this.proxy.cacheShowData ?? {};
    const member = Object.values(members ?? []).find(({ a }) => a === this.uid);
    if (own && member) this.showChanges(own, member.i);
    else this.leaveAtOnce();
  }

  pleaseLeaveGuild(): void {
    this.proxy.req12023(SEND_AWAY, this.uid);
  }

  /** Other cards may be asked for above this one. */
  updateData(info: MemberInfo): void {
    if (!this.isInit() || Number(info.a) !== Number(this.uid)) return;
    this.info = info;
    const { c, d, e, f, h, u, v } = info;
    const text = (id: number): string => BaseMessagesList.getMessage(id);
    this.nameTxt.text = d;
    this.guildTxt.text = h ? `${text(words.guild190014)}${h}` : text(words.noGuild190024);
    this.levelTxt.text = String(f);
    this.powerTxt.text = String(u);
    this.idTxt.text = `ID:${c}`;
    this.headImg.source = avatarArt(e);
    drawLineup(
      this.heroC,
      Object.values(v ?? []).filter((hero) => hero !== null),
    );
  }
  updateFriend({ a }: { a: number }): void {
    if (this.isShow() && String(a) === String(this.uid)) say(words.friendRequestSent190078);
  }

  override close(): void {
    GlobalData.cacheGroupChildren(this.heroC);
    this.info = null;
    super.close();
  }
}
defineClass('GuildUserManageView', GuildUserManageView);
