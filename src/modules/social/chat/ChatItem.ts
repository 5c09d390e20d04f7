import { pause } from '#core/taps';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ColorType } from '#data/ColorType';
import { FunctionType } from '#data/FunctionType';
import type { HeroVo } from '#data/HeroVo';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseFuncsTriggersList } from '#data/tables';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { DataHttpGet } from '#net/http';
import { ProtocolType } from '#net/ProtocolType';
import { QudaoCons } from '#platform/QudaoCons';
import { say } from '#ui/alerts/say';
import type { AvatarCell } from '#ui/cells/AvatarCell';
import { oneLine } from '#ui/oneLine';
import { wrapText } from '#ui/wrapText';
import { markGender } from '#ui/gender';
import type { OtherChatItemSkin, SelfChatItemSkin } from './ChatLineSkins';
import { ChatUtil } from './ChatUtil';
import type { ChatRecord } from './replies';
import * as shares from './shares';
import { type Read, type Recruitment, SHARED_HERO } from './shares';
import { ZhanbaoShareView } from './ZhanbaoShareView';

const NOTICE = 2;
const [QUICK, QUICK_TRANSLATION] = [100, 600];
const HIGHEST_VIP = 13;
/** What a bubble is wider than its text, and its least width. */
const [AROUND, NARROWEST] = [62, 80];
const RECRUITING = 483;
const [WIDEST, BESIDE_BUTTON] = [380, 352];
/** Long lines are written smaller, so that all of one fits its bubble. */
const SIZES = [20, 18, 16, 14, 12];
const ROOM = 62;
/** On the dark bubble, on the pale one of what can be tapped, and of the game's notices. */
const [PLAIN, SHARED, FROM_THE_GAME] = ['#ffffff', '#5c3a2e', '#00ff6e'];
const [NAME, NAME_OF_THE_GAME] = ['#663322', '#2db500'];

const isTranslated = (): boolean => {
  const { quDao } = GlobalData;
  return QudaoCons.isHaiwaiAndroid(quDao) || QudaoCons.isTest(quDao) || QudaoCons.isHaiwaiIOS(quDao);
};

export interface ChatItem extends Parts<typeof SelfChatItemSkin> {}
/** A line of the chat: plain words, or something that can be looked at. */
export abstract class ChatItem extends ItemRendererBase<ChatRecord> {
  /** One tag after the other, for whoever looks for a certain one. */
  readonly CheckShare = shares.CheckShare;
  readonly CheckArtifact = shares.CheckArtifact;
  readonly CheckGem = shares.CheckGem;
  readonly CheckEquip = shares.CheckEquip;
  readonly CheckBattlefieldReport = shares.CheckBattlefieldReport;
  readonly CheckRecruit = shares.CheckRecruit;

  /** What the line's tags say of an artifact, a gem, equipment, and a fight. */
  aShare: Read<PrizeVo> | null = null;
  gShare: Read<PrizeVo> | null = null;
  eShare: Read<PrizeVo> | null = null;
  wShare: string[] | null = null;
  /** What can be looked at, or joined. */
  shareHero: HeroVo | null = null;
  shareArtifact: PrizeVo | null = null;
  gemData: PrizeVo | null = null;
  equipData: PrizeVo | null = null;
  warData: string[] | null = null;
  recruitData: Recruitment | null = null;
  commentShare: ZhanbaoShareView | null = null;
  private face: AvatarCell | null = null;
  private readonly mayTap = pause(QUICK);
  /** The bubble is as wide as its text. */
  private followsText = false;

  constructor(skinName: string) {
    super(skinName);
    this.heed(this.contentBg, () => this.look());
    this.heed(this.applyBtn, () => this.applyHandler());
  }

  get vo(): ChatRecord {
    return this.data;
  }

  protected heed(part: Node, act: () => void): void {
    part.addEventListener(TouchEvent.TAP, (event: TouchEvent) => this.mbtnHandler(event, act));
  }
  /** Taps stay with the line; quick ones count once. */
  mbtnHandler(event: TouchEvent, act: () => void): void {
    event.stopPropagation();
    if (this.mayTap()) act();
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.dropCard();
    this.drawSpeaker(data);
    const link = this.readShares(String(data.h ?? ''));
    const { warData, recruitData } = this;
    this.applyBtn.visible = recruitData !== null;
    this.contentTxt.visible = !warData;
    this.contentBg.takesTouch = link !== null;
    const isNotice = Number(data.l) === NOTICE;
    this.skinState = recruitData ? 'recruit' : link || warData ? 'link' : isNotice ? 'notice' : '';
    if (link) this.write(link[0], link[2] === ColorType.WHITE ? SHARED : link[2] || SHARED);
    else if (warData) this.drawFight(warData);
    else if (recruitData) this.write(this.CheckRecruit(data.h)[0], PLAIN, RECRUITING);
    else this.drawWords(data);
  }

  /** The first tag of these counts. Gives back the words and colour of what can be tapped. */
  private readShares(text: string): Read<unknown> | null {
    const hero = this.CheckShare(text);
    this.shareHero = hero[1];
    this.aShare = hero[1] ? null : this.CheckArtifact(text);
    this.gShare = hero[1] || this.aShare ? null : this.CheckGem(text);
    this.eShare = hero[1] || this.aShare || this.gShare ? null : this.CheckEquip(text);
    this.shareArtifact = this.aShare?.[1] ?? null;
    this.gemData = this.gShare?.[1] ?? null;
    this.equipData = this.eShare?.[1] ?? null;
    const link = hero[1] ? hero : (this.aShare ?? this.gShare ?? this.eShare);
    this.warData = this.wShare = link ? null : this.CheckBattlefieldReport(text);
    this.recruitData = link || this.wShare ? null : this.CheckRecruit(text)[1];
    return link;
  }

  /** Plain words. */
  protected drawWords({ h, l }: ChatRecord): void {
    this.write(h, Number(l) === NOTICE ? FROM_THE_GAME : PLAIN);
  }

  protected write(text: string, color: string | number, width = 0): void {
    const { contentTxt, contentBg } = this;
    wrapText(contentTxt);
    contentTxt.color = color;
    contentTxt.text = oneLine(text);
    for (const size of SIZES) {
      contentTxt.size = size;
      if (contentTxt.textHeight <= ROOM) break;
    }
    this.followsText = !width;
    contentBg.width = width || this.textWidth;
  }

  private get textWidth(): number {
    return Math.max(NARROWEST, Math.ceil(this.contentTxt.textWidth) + AROUND);
  }
  /** Letters of other languages may come late, and be wider. */
  override childResized(): void {
    super.childResized();
    if (this.followsText && this.contentBg.width !== this.textWidth) this.contentBg.width = this.textWidth;
  }

  private drawSpeaker({ d, e, f, g, j, l, z, gender }: ChatRecord): void {
    const isNotice = Number(l) === NOTICE;
    const world = Number(z) ? `_${GlobalData.getServerName(Number(z), GlobalData.quDao)}` : '';
    const name = (oneLine(d).trim() || BaseMessagesList.getMessage(words.adventurer190012)) + world;
    this.nameTxt.text = isNotice ? BaseMessagesList.getMessage(words.system190428) : name;
    this.nameTxt.color = isNotice ? NAME_OF_THE_GAME : NAME;
    this.levelTxt.text = String(Number(f) || '');
    this.levelBg.visible = !isNotice;
    this.timeTxt.text = `[${App.DateUtils.getFormatBySecond(Number(j) * 1000, 6)}]`;
    const vip = isNotice ? 0 : Number(g) || 0;
    this.vipIcon.visible = this.vipIcon.inLayout = vip > 0;
    if (vip > 0) this.vipIcon.source = `base_vipbg${Math.min(vip, HIGHEST_VIP)}`;
    markGender(this.genderImg0, Number(gender) || 0);
    this.face ??= this.txG.addChild(ObjectPool.pop<AvatarCell>('AvatarCell'));
    this.face.setData(Number(e) || 0, 0.8, 0.8);
  }

  private drawFight(fight: readonly string[]): void {
    this.followsText = false;
    const { contentBg } = this;
    const [report = '', type] = fight;
    const card = (this.commentShare = new ZhanbaoShareView());
    card.initUI(fight);
    this.heed(card.btn_play, () => ChatUtil.showRecordBattle(report, Number(type)));
    contentBg.width = card.width + 36;
    this.addChild(card);
    this.placeCard(card);
  }
  protected abstract placeCard(card: Node): void;

  private look(): void {
    if (this.shareHero) this.showHeroInfo();
    else if (this.shareArtifact) this.showArtifactInfo();
    else if (this.gemData) this.showGemInfo();
    else if (this.equipData) this.showEquipInfo();
  }
  showHeroInfo(): void {
    const { shareHero: hero } = this;
    if (!hero) return;
    GlobalData.heroInfoCacheData[SHARED_HERO] = hero;
    // The former card may still be leaving.
    App.ControllerManager.close('SimpleHeroInfoController');
    App.ControllerManager.open('SimpleHeroInfoController', ['ComplexHeroInfoMainView', hero]);
  }
  showArtifactInfo(): void {
    App.ControllerManager.open('PrizeTipController', this.shareArtifact);
  }
  showGemInfo(): void {
    App.ControllerManager.open('PrizeTipController', this.gemData);
  }
  showEquipInfo(): void {
    App.ControllerManager.open('PrizeTipController', this.equipData);
  }

  applyHandler(): void {
    const { recruitData } = this;
    const { guild_id, level } = GlobalData.selfRoleVo;
    const needed = BaseFuncsTriggersList.getInfo(FunctionType.GUILD)?.func_level ?? 0;
    if (guild_id > 0) say(words.youreAlreadyInA21286);
    else if (level < needed) say(words.opensAtLv21234, needed);
    else if (recruitData) this.req12005(recruitData.guild_id);
  }
  req12005(guild_id: number): void {
    App.Socket.send({ c: ProtocolType.GUILD_APPLYJOIN_UP, guild_id });
  }

  private dropCard(): void {
    this.commentShare?.dispose();
    this.commentShare = null;
  }

  override dispose(): void {
    this.dropCard();
    this.readShares('');
    this.face = null;
    GlobalData.cacheGroupChildren2(this.txG);
    super.dispose();
  }
}

/** The player's own, from the right. */
export class SelfChatItem extends ChatItem {
  constructor() {
    super('SelfChatItemSkin');
  }
  protected placeCard(card: Node): void {
    Object.assign(card, { x: this.width - 89 - card.width - 24, y: this.contentBg.y + 5 });
  }
}

export interface OtherChatItem extends Omit<Parts<typeof OtherChatItemSkin>, keyof Parts<typeof SelfChatItemSkin>> {}
/** Somebody else's. What is in another language can be translated. */
export class OtherChatItem extends ChatItem {
  declare tranBtn: Button;
  private readonly mayTranslate = pause(QUICK_TRANSLATION);

  constructor() {
    super('OtherChatItemSkin');
    this.heed(this.tranBtn, () => this.translate());
  }

  protected override dataChanged(): void {
    this.tranBtn.visible = false;
    this.tranBtn.enabled = true;
    super.dataChanged();
  }

  protected placeCard(card: Node): void {
    Object.assign(card, { x: this.contentBg.x + 24, y: this.contentBg.y + 5 });
  }

  private keyOf({ c, j }: ChatRecord, language = GlobalData.LANGUAGE): string {
    return `${c}_${j}_${language}`;
  }

  protected override drawWords(data: ChatRecord): void {
    const known: unknown = GlobalData.chatTranCacheData[this.keyOf(data)];
    this.tranBtn.visible = known === undefined && data.i !== GlobalData.LANGUAGE && isTranslated();
    // The bubble leaves room for the button.
    this.contentTxt.width = this.tranBtn.visible ? BESIDE_BUTTON : WIDEST;
    super.drawWords(typeof known === 'string' ? { ...data, h: known } : data);
  }

  private translate(): void {
    const { data } = this;
    const language = GlobalData.LANGUAGE;
    if (data.i === language || !this.mayTranslate()) return;
    this.tranBtn.enabled = false;
    new DataHttpGet().getTranContent(data.h, data.i, language, (state, body) => {
      const text = state === 1 ? translationIn(body) : '';
      if (!text) return say(words.thereIsNoTranslation418243);
      GlobalData.chatTranCacheData[this.keyOf(data, language)] = text;
      // By now the row may show another line.
      if (this.data === data) this.drawWords(data);
    });
  }
}

/** Empty when the service's answer can't be read. */
export function translationIn(body: unknown): string {
  try {
    const { data } = JSON.parse(String(body)) as { data?: { translations?: { translatedText?: unknown }[] } };
    const text = data?.translations?.[0]?.translatedText;
    return typeof text === 'string' ? text : '';
  } catch {
    return '';
  }
}
defineClass('SelfChatItem', SelfChatItem);
defineClass('OtherChatItem', OtherChatItem);
