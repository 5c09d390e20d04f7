import { pause } from '#core/taps';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { LangType } from '#data/LangType';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Component } from '#engine/Component';
import type { Dispatcher } from '#engine/events';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { say } from '#ui/alerts/say';
import { Portrait } from '#ui/cells/Portrait';
import { genderSign } from '#ui/gender';
import { bonusText } from './bonus';
import { type CardPlayer, fromFighter, fromRival, fromSide } from './cards';
import { HeroRow } from './HeroRow';
import type { CrossServerInfoItemSkin } from './PlayerCardSkins';
import type { Fighter, Rival, Side, StakeRecord } from './replies';
import { roundName } from './stages';

export const [PREDICTION, FLOWER, EGG] = [1, 2, 3];
const MOST = 5;
const QUICK = 333;
const PULSE = 500;
const PROP = 2;
const THINGS: Readonly<Record<number, number>> = { [FLOWER]: 401, [EGG]: 402 };
const OWN = '#9f5d0b';
const TO_COME = 2;

/** Counts of stakes, and the picture of each: without the player's own, and with them. */
const counts = [
  ['st', 'guildTxt0', 'like', 'crossPVP_icon3', 'crossPVP_icon2'],
  ['fl', 'guildTxt1', 'flower', 'crossPVP_icon12', 'crossPVP_icon13'],
  ['eg', 'guildTxt2', 'egg', 'crossPVP_icon8', 'crossPVP_icon7'],
] as const;
/** What flies to a player, where, and about which point it shrinks. */
const gifts: Readonly<Record<number, object>> = {
  [FLOWER]: { source: 'crossPVP_atlas_json.flower_eff1', x: 91, y: 55, originX: 0, originY: 0 },
  [EGG]: { source: 'crossPVP_atlas_json.egg_eff1', x: 84, y: 20, originX: 63.5, originY: 90.5 },
};

/** Pictures with words have two forms. */
export const worded = (name: string): string => `${name}${GlobalData.LANGUAGE === LangType.ChineseSimplified ? 1 : 2}`;

type Place = Component & Parts<typeof CrossServerInfoItemSkin>;

/** How a side of a pairing is drawn. */
export interface Drawn {
  isWinner: boolean;
  /** 1 is fought, 2 still to come. */
  vs: number;
  division: number;
  match: number;
  round: number;
  /** Nobody fights them: they go on. */
  isBye?: boolean;
}

/** A player's card, which a layout has put somewhere: who they are, their team, and what spectators give them. */
export class CrossServerInfoItem {
  uid = 0;
  match_id = 0;
  join_type = 0;
  ccno = 0;
  isBye = false;
  /** They can still be backed. */
  isCanYZ = false;
  /** Predictions left. */
  numYZ = MOST;
  flowerNum = 0;
  eggNum = 0;
  private readonly mayTap = pause(QUICK);
  private readonly portrait: Portrait;
  private readonly heroes: HeroRow;
  private effect: Picture | null = null;
  private letGo: (() => void)[] = [];

  constructor(readonly place: Place) {
    this.portrait = new Portrait(place.headC, 1);
    this.heroes = new HeroRow(place.heroC);
    this.init();
  }

  init(): void {
    const { place } = this;
    for (const name of ['nameTxt', 'guildTxt', 'combatTxt', 'serverTxt', 'titleTxt'] as const) place[name].text = '';
    place.genderImg.source = place.resultImg.source = '';
    place.tipC.visible = false;
    place.defaultInfobg.visible = place.defaultInfobg2.visible = false;
    this.flowerNum = this.eggNum = 0;
    place.tipTxt.text = bonusText(0, 0);
    if (this.letGo.length) return;
    this.tap(place.commonHeroBtn, () => App.ViewManager.open(ViewConst.CrossServerHeroListView, this.uid));
    this.tap(place.recordBtn, () => this.proxy?.req17405(this.uid));
    this.tap(place.like, () => this.support());
    this.tap(place.flower, () => this.give(FLOWER));
    this.tap(place.egg, () => this.give(EGG));
    // It stays to be read until the next touch, wherever that is.
    this.hear(App.StageUtils.getStage(), TouchEvent.BEGIN, ({ target }) => {
      place.tipC.visible = !place.tipC.visible && place.attrBtn.contains(target as Node);
    });
  }

  private get proxy() {
    return App.ControllerManager.getController('CrossServerPVPController')?.proxy;
  }
  private hear(part: Dispatcher, type: string, fn: (event: TouchEvent) => void): void {
    part.addEventListener(type, fn, this);
    this.letGo.push(() => part.removeEventListener(type, fn, this));
  }
  private tap(part: Node, fn: () => void): void {
    this.hear(part, TouchEvent.TAP, () => this.mayTap() && fn());
  }

  // Who it is

  /** Somebody in the knockout. */
  setData(side: Side, { isWinner, vs, division, match, round, isBye = false }: Drawn): void {
    Object.assign(this, { uid: side.a, match_id: match, join_type: division, ccno: round, isBye });
    this.isCanYZ = vs === TO_COME && !isBye;
    const player = fromSide(side);
    this.draw(player);
    this.drawStakes(player.stakes ?? null);
    this.place.titleTxt.text = '';
    const isDecided = vs !== TO_COME || (isBye && isWinner);
    this.showResult(isDecided ? isWinner : null);
  }

  /** The same, and which of the match's two players it is; of the results only a victory is shown. */
  setData8(side: Side, drawn: Drawn, isUpper = true): void {
    this.setData(side, drawn);
    const text = (message: number): string => BaseMessagesList.getMessage(message);
    const name = text(isUpper ? words.playerA368038 : words.playerB368039);
    this.place.titleTxt.text = `${name}  ·  ID ${side.p}  ·  ${text(roundName(drawn.round))}`;
    if (!drawn.isWinner) this.showResult(null);
  }

  /** Somebody in a match that is over. */
  setData1(side: Fighter, hasWon: boolean): void {
    this.isCanYZ = false;
    const player = fromFighter(side);
    this.draw(player);
    this.drawStakes(player.stakes ?? null);
    this.place.titleTxt.text = '';
    // There is no id to ask for more.
    this.place.commonHeroBtn.visible = this.place.recordBtn.visible = false;
    this.showResult(hasWon);
  }

  /** Somebody in the match that comes next. */
  setData2(side: Rival): void {
    this.uid = side.l;
    this.draw(fromRival(side));
    this.place.resultImg.source = worded(Number(side.m) === 1 ? 'crossPVP_jinggong' : 'crossPVP_fangshou');
  }

  private showResult(hasWon: boolean | null): void {
    this.place.resultImg.source = hasWon === null ? '' : worded(hasWon ? 'crossPVP_win' : 'crossPVP_fail');
  }

  private draw(player: CardPlayer): void {
    const { place } = this;
    place.commonHeroBtn.visible = place.recordBtn.visible = true;
    place.nameTxt.text = player.name;
    place.guildTxt.text = player.guild;
    place.combatTxt.text = String(player.power);
    place.serverTxt.text = GlobalData.getServerName(player.world, GlobalData.quDao);
    place.genderImg.source = genderSign(player.gender);
    place.genderImg.visible = place.genderImg.source !== '';
    this.portrait.show(player.avatar, player.level);
    this.heroes.show(player.heroes, player.pet);
  }

  // What spectators give

  private drawStakes(stakes: StakeRecord | null): void {
    const { place } = this;
    for (const [kind, count, button, plain, marked] of counts) {
      const [all, own] = [Number(stakes?.[kind].a) || 0, Number(stakes?.[kind].b) || 0];
      this.drawCount(place[count], all, own);
      place[button].icon = own ? marked : plain;
    }
    this.numYZ = MOST - (Number(stakes?.abs) || 0);
    this.flowerNum = Number(stakes?.fl.a) || 0;
    this.eggNum = Number(stakes?.eg.a) || 0;
    place.tipTxt.text = bonusText(this.flowerNum, this.eggNum);
    this.pulse(this.isCanYZ && this.numYZ > 0 && !Number(stakes?.st.b));
  }
  private drawCount(label: Label, all: number, own: number): void {
    if (own) label.runs = BaseMessagesList.getParser(` ${all} <font color='${OWN}'>(${own})</font>`);
    else label.text = String(all);
  }
  private pulse(isOn: boolean): void {
    const { like } = this.place;
    Tween.removeAll(like);
    like.scaleX = like.scaleY = 1;
    if (isOn) App.EffectUtils.startFlicker7(like, PULSE);
  }

  private send(kind: number): void {
    this.proxy?.req17419(kind, 1, this.uid, this.ccno, this.match_id, this.join_type);
  }
  private support(): void {
    if (!this.isCanYZ) return say(words.thisMatchCantBe368147);
    if (this.numYZ <= 0) return say(words.youHaveNoPredictions368146);
    // The price is that of this player's round, whatever else was drawn since.
    App.CrossData.ccno = this.ccno;
    const { text: name } = this.place.nameTxt;
    App.ViewManager.open(ViewConst.CrossServerStakeTips, name, this.numYZ, this.match_id, () => this.send(PREDICTION));
  }
  private give(kind: number): void {
    if (this.isBye) return say(words.noRivalHereSo368161);
    if (!this.isCanYZ) return say(words.flowersAndEggsAre368150);
    const thing = THINGS[kind] ?? 0;
    if (App.BagData.getNumsInBag(PROP, thing) >= 1) this.send(kind);
    else say(words.noneLeftTheWorld427752);
  }

  /** A flower or an egg flies to a player. */
  addEffect(target: CrossServerInfoItem, kind: number): void {
    const gift = gifts[kind];
    if (!gift) return;
    const effect = (this.effect ??= Object.assign(new Picture(), { takesTouch: false }));
    Tween.removeAll(effect);
    Object.assign(effect, gift, { alpha: 1, scaleX: 1, scaleY: 1 });
    target.place.addChild(effect);
    Tween.of(effect).to({ alpha: 0, scaleX: 0.6, scaleY: 0.6 }, 500);
  }

  dispose(): void {
    this.portrait.clear();
    this.heroes.clear();
    this.pulse(false);
    if (this.effect) Tween.removeAll(this.effect);
    this.effect?.parent?.removeChild(this.effect);
    this.effect = null;
    for (const end of this.letGo) end();
    this.letGo = [];
  }
}
