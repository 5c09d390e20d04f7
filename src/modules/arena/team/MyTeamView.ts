import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import { ArenaUtil, stackRows } from '#modules/arena/api';
import { ProtocolType } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { MyTeam } from './replies';
import { Setting } from './Setting';
import { TeamItem } from './TeamItem';
import type { MyTeamSkin } from '#modules/arena/TeamSkins';

const SIZE = 3;
const GAP = 14;
const [ON, OFF] = [1, 2] as const;

export interface MyTeamView extends Parts<typeof MyTeamSkin> {}

/** The player's team while it is being formed: once it is signed up, nothing changes any more. */
export class MyTeamView extends PopUp<ArenaControl> {
  protected readonly skinFile = 'MyTeamSkin';
  protected override readonly isBig = true;
  memberNumber = 0;
  private slots: readonly TeamItem[] = [];
  private joins!: Setting;
  private fights!: Setting;

  override initUI(): void {
    super.initUI();
    const { proxy } = this;
    const setting = (box: MyTeamView['joinBtn'], type: 1 | 2): Setting =>
      new Setting(box, ProtocolType.ARENATEAM_SETTING_DOWN, (isOn, ended) =>
        proxy.req15859(type, isOn ? ON : OFF, ended),
      );
    this.joins = setting(this.joinBtn, 1);
    this.fights = setting(this.fightBtn, 2);
    this.whenReady(this.submitBtn, this.submitHander);
    this.whenReady(this.dissolveBtn, this.dissolve);
    this.whenReady(this.applyBtn, () => {
      if (!ArenaUtil.isCaptain) return this.quit();
      this.redDot.visible = false;
      App.ViewManager.open(ViewConst.TeamApplyView);
    });
  }

  /** 1 when whoever is strong enough comes in at once, else 2. */
  get isAutoJoin() {
    return this.joins.isOn ? ON : OFF;
  }
  /** 1 when members may fight, else 2. */
  get isAutoFight() {
    return this.fights.isOn ? ON : OFF;
  }

  override open(): void {
    super.open();
    this.redDot.visible = false;
    this.nameTxt.text = this.combatTxt.text = '';
    const slots = [1, 2, 3].map((num) => new TeamItem(num));
    this.slots = stackRows(this.listC, slots, this.whileOpen, GAP);
    this.whileOpen.message(EventConst.APPLY_RED_DOT, this.setRedDot);
    this.whileOpen.renewal(() => this.proxy.reqShowMyTeamUp());
    this.setBtnState();
  }

  /** A late reply finds no places to fill. */
  setTeamInfo({ a: name, g, auto_join, imf }: MyTeam): void {
    const members = Object.values(g);
    this.memberNumber = ArenaUtil.teamMemberNum = members.length;
    ArenaUtil.isAutoFight = Number(imf);
    this.joins.show(Number(auto_join) === ON);
    this.fights.show(Number(imf) === ON);
    if (Number(imf) === ON) this.submitBtn.visible = true;
    this.nameTxt.text = name;
    this.combatTxt.text = String(members.reduce((sum, { tb }) => sum + Number(tb), 0));
    this.slots.forEach((slot, at) => {
      const member = members[at];
      if (member && (at === 0 || Object.values(member.tg).some(Boolean))) slot.showTeamInfo(member);
      else slot.showWenhaoC();
    });
  }

  setBtnState(): void {
    const { isCaptain, isAutoFight } = ArenaUtil;
    for (const part of [this.dissolveBtn, this.joinBtn, this.fightBtn]) part.visible = isCaptain;
    this.submitBtn.visible = isCaptain || Number(isAutoFight) === ON;
    this.applyBtn.msg = isCaptain ? words.applications20077 : words.leaveTeam190264;
    if (!isCaptain) this.redDot.visible = false;
  }

  setApplyRedDotState(count: number): void {
    this.redDot.visible = Number(count) !== 0;
  }
  setRedDot(count: number): void {
    this.redDot.visible = ArenaUtil.isCaptain && Number(count) !== 0;
  }

  // What is done with it

  submitHander(): void {
    if (!ArenaUtil.isCaptain && Number(ArenaUtil.isAutoFight) !== ON) say(words.onlyYourCaptainCan100110);
    else if (this.memberNumber < SIZE) say(words.aTeamNeedsThree100108);
    else this.proxy.reqSubmitMyTeamUp();
  }

  private dissolve(): void {
    if (ArenaUtil.isSubmit) say(words.yourTeamIsSigned202220);
    else whenAgreed(words.disbandTheTeamEveryone190265, () => this.proxy.reqDissolveTeamUp());
  }
  private quit(): void {
    if (ArenaUtil.isSubmit) say(words.yourTeamHasSigned100109);
    else whenAgreed(words.leaveThisTeam21706, () => this.proxy.reqLeaveTeamUP());
  }
}
defineClass('MyTeamView', MyTeamView);
