import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseFormula } from '#data/BaseFormula';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseArenaRobotItemsList, BaseArenaRobotList } from '#data/tables';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { drawLineup, EmailSendVo, heroAt } from '#modules/social/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import { Portrait } from '#ui/cells/Portrait';
import { PopUp } from '#ui/PopUp';
import { markGender } from '#ui/gender';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { BaseUserInfoController, CardArg } from './BaseUserInfoController';
import type { FriendDone, Person } from './BaseUserInfoProxy';
import type { BaseUserInfoMainSkin } from './BaseUserInfoSkins';

const END_FRIENDSHIP = 3;
/** With the lower buttons and without; the frame's shadow is 8 high. */
const [WHOLE, SHORT] = [377 + 8, 300 + 8];

interface Shown {
  name: string;
  id: string | number;
  guild: string;
  level: number;
  avatar: number;
  gender?: number;
}

export interface BaseUserInfoMainView extends Parts<typeof BaseUserInfoMainSkin> {}
/** Who somebody is, with what the player can do about them. */
export class BaseUserInfoMainView extends PopUp<BaseUserInfoController> {
  static override readonly art = ['BaseUserInfoMainSkin', 'setting_atlas_json'];
  protected readonly skinFile = 'BaseUserInfoMainSkin';
  fuid = '';
  isFriend = false;
  /** Nothing for robots, and before the answer. */
  userInfoData: Person | null = null;
  private portrait!: Portrait;

  override initUI(): void {
    super.initUI();
    this.portrait = new Portrait(this.txG, 0.85);
    for (const label of [this.nameTxt, this.idTxt, this.guildTxt, this.levelTxt, this.combatTxt]) label.text = '';
    markGender(this.genderImg);
    this.whenReady(this.friendBtn, () => this.fuid && this.changeFriendship());
    this.whenReady(this.emailBtn, () => this.write());
    this.whenReady(this.infoBtn, () => {
      if (this.fuid) App.ControllerManager.open('SettingController', { uid: this.fuid });
    });
    this.whenReady(this.blackBtn, () => this.block());
    this.whenReady(this.heroC, ({ target }) => this.showHero(target as Node));
  }

  override open(arg?: CardArg): void {
    super.open();
    App.HeroData.currFrame = 1;
    if (!arg) return;
    const { uid = '', view = false, isFriend, type, isRobot } = arg;
    const isWhole = type === undefined;
    this.blackBtn.visible = view;
    this.friendBtn.visible = this.emailBtn.visible = isWhole;
    this.frameImg.height = isWhole ? WHOLE : SHORT;
    this.fuid = String(uid);
    this.showFriendship(isFriend ?? this.isFriend);
    if (isRobot === 1) this.showRobot(arg);
    else if (this.fuid) this.proxy.req10233(this.fuid);
  }

  private showFriendship(isFriend: boolean): void {
    this.isFriend = isFriend;
    this.friendBtn.skinName = isFriend ? 'ButtonRedMSkin' : 'ButtonGreenMSkin';
    this.friendBtn.msg = isFriend ? words.unfriend190293 : words.addFriend190038;
  }

  private draw({ name, id, guild, level, avatar, gender }: Shown): void {
    this.nameTxt.text = name;
    this.idTxt.text = `ID ${id}`;
    this.guildTxt.text = guild;
    this.levelTxt.text = String(level);
    this.portrait.show(avatar);
    markGender(this.genderImg, gender);
  }

  /** Cards of others may be asked for above this one. */
  updateData(person: Person): void {
    if (!this.isInit() || String(person.a) !== this.fuid) return;
    this.userInfoData = person;
    // Whoever opens the card may not know.
    this.showFriendship(person.isFriend ?? this.isFriend);
    const { c: id, d: name, e: avatar, f: level, gender, h, u, v, w } = person;
    const message = (text: number): string => BaseMessagesList.getMessage(text);
    const guild = h ? `${message(words.guild190014)}${h}` : message(words.noGuild190024);
    this.draw({ name, id, guild, level, avatar, gender });
    this.combatTxt.text = String(u);
    drawLineup(this.heroC, Object.values(v ?? {}), w);
  }

  /** Robots have no one behind them who could be asked. */
  showRobot({ uid = 0 }: CardArg): void {
    const robot = BaseArenaRobotList.getInfo(uid);
    if (robot) {
      const { name, r_uid: id, level, txid: avatar } = robot;
      this.draw({ name, id, guild: BaseMessagesList.getMessage(words.none190006), level, avatar });
    }
    const heroes = (BaseArenaRobotItemsList.getInfosByRuid(uid) ?? []).map((hero) => ({
      b: hero.role_id,
      c: hero.role_level,
      f: BaseFormula.calcFightingCapacity(hero.hp_max, hero.attack, hero.armor, 0),
    }));
    this.combatTxt.text = String(heroes.reduce((sum, { f }) => sum + f, 0));
    drawLineup(this.heroC, heroes);
  }

  private changeFriendship(): void {
    const { proxy } = this._controller;
    const ask = (): void => {
      if (proxy.reqFriendOp(END_FRIENDSHIP, this.fuid)) this.track(ThinkingEvent.del_friend);
    };
    if (this.isFriend) whenAgreed(words.removeThisPlayerFrom21712, ask);
    else if (proxy.req11615(this.fuid)) this.track(ThinkingEvent.add_friend);
  }
  private track(event: string): void {
    const report = { target_uid: this.fuid, target_role_name: this.nameTxt.text };
    JSUtil.thinking_track(event, JSON.stringify(report));
  }

  private write(): void {
    if (!this.userInfoData) return;
    const { b, c, d } = this.userInfoData;
    App.ControllerManager.open('EmailController', new EmailSendVo(Number(b), c, d));
  }
  private block(): void {
    const { userInfoData } = this;
    if (userInfoData) this.proxy.req11407(userInfoData.a, userInfoData.dist_id ?? userInfoData.b);
  }
  private showHero(target: Node): void {
    const urid = heroAt(this.heroC, target);
    if (!urid || !this.userInfoData) return;
    this.proxy.req10211(urid, this.userInfoData.a);
  }

  /** The player has asked for a friendship. */
  updateFriend({ a }: FriendDone): void {
    if (String(a) === this.fuid) this.end(words.friendRequestSent190078);
  }
  friendOpDown({ b }: FriendDone): void {
    if (b === END_FRIENDSHIP) this.end(words.removedFromYourFriends190292);
  }
  private end(message: number): void {
    App.ControllerManager.close(this._controller.name);
    say(message);
  }

  override destroy(): void {
    if (this.isInit()) {
      GlobalData.cacheGroupChildren(this.heroC);
      this.portrait.clear();
    }
    this.userInfoData = null;
    this.fuid = '';
    super.destroy();
  }
}
defineClass('BaseUserInfoMainView', BaseUserInfoMainView);
