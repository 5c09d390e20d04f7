import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { fitScreen } from '#modules/arena/api';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import { decidedRounds, findPairing, type Level, LEVELS, levelsOf, roundOf } from './bracket';
import type { CrossServerTournItemSkin, CrossServerTournSkin } from './BracketSkins';
import type { CrossServerPVPController } from './CrossServerPVPController';
import { CrossServerTournItem } from './CrossServerTournItem';
import { cachedRound } from './CrossServerPVPKnockoutView';
import { cupState, isOver } from './CS_CrossInfoVo';
import type { Plan } from './replies';
import { divisionTitle } from './stages';

const PAGES = 4;
/** How many rounds are left when the last four are known. */
const FINAL_FOUR = 3;
const SMALLER = { x: 32, scaleX: 0.9, scaleY: 0.9 };
const [REPLAY, COMING] = ['crossPVP_luxiang', 'crossPVP_icon15'];
/** The last four stand on their own page too. */
const COPIED = 4;

export interface CrossServerTournView extends Parts<typeof CrossServerTournSkin> {}

/** The way of 32 players to one champion. */
export class CrossServerTournView extends ScreenView<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerTournSkin';
  protected override readonly topBar = true;
  private match = 0;
  private division = 0;
  private levels: Level[] = [];
  private readonly items = new Map<string, CrossServerTournItem>();
  /** The fight that was asked for: its level, and its number there. */
  private tapped: readonly [size: number, fight: number] | null = null;
  private page = 0;
  /** How many rounds were over when it was drawn. */
  private decided = 0;
  private tabs!: ButtonGroup;

  private named<T>(name: string): T | undefined {
    return (this as unknown as Record<string, T | undefined>)[name];
  }

  override initUI(): void {
    super.initUI();
    fitScreen(this.mainC);
    // On tablets the trees would end below the bar.
    if (GlobalData.isPad) for (const tree of [this.GroupAll4, this.group4]) Object.assign(tree, SMALLER);
    this.onTap(this.leftBtn, () => this.showItem(this.page - 1));
    this.onTap(this.rightBtn, () => this.showItem(this.page + 1));
    const isKnown = (tab: number): boolean => {
      const isAhead = tab === 1 && Number(cupState()?.s_schedule) > FINAL_FOUR;
      if (isAhead) say(words.theFinalFourAre368152);
      return !isAhead;
    };
    this.tabs = new ButtonGroup(this.typeGroup).onChoice(() => this.showType(), isKnown);
    this.cleanup.add(() => this.tabs.dispose());
    for (const size of LEVELS)
      for (let fight = 0; fight < size / 2; fight += 1)
        this.onTap(this.named<Button>(`recod${size}_${fight}`), () => this.mbtnHandler(size, fight), 0);
  }

  override open([plan, match, division]: readonly [plan: Plan, match: number, division: number]): void {
    const isDrawnAnew = this.levels.length > 0 && this.match === match && this.division === division;
    super.open();
    Object.assign(this, { match, division, tapped: null });
    this.titleLab.text = divisionTitle(division);
    if (!isDrawnAnew) {
      // After the final everybody wants to see the champion.
      this.tabs.setSelectIndex(isOver(cupState()?.s_matchId ?? 0) ? 1 : 0);
      this.showItem(0);
      this.showType();
    }
    const { whileOpen } = this;
    whileOpen.event(GameEvent.CROSS_SERVER_PVP_DATA, this.renew);
    whileOpen.event(GameEvent.CROSS_SHOW_KNOCKOUT, this.showKnockout);
    whileOpen.timer(1000, 0, this.timeHandler);
    whileOpen.add(() => {
      for (const item of this.items.values()) item.dispose();
      this.levels = [];
    });
    this.timeHandler();
    this.showView(plan);
  }

  /** A round was fought meanwhile. */
  private renew(): void {
    const state = cupState();
    if (decidedRounds(state?.c_show_schedule, state?.s_schedule) !== this.decided)
      this.proxy.req17417(this.match, this.division);
  }

  private showType(): void {
    const isFinal = this.tabs.selectIndex === 1;
    this.GroupAll4.visible = this.tab2.visible = !isFinal;
    this.group4.visible = isFinal;
  }
  showItem(page: number): void {
    if (page < 0 || page >= PAGES) return;
    this.page = page;
    for (let at = 0; at < PAGES; at += 1) {
      const group = this.named<{ visible: boolean }>(`group${at}`);
      if (group) group.visible = at === page;
    }
    this.roundTxt.text = messageWith(words.group368089, page + 1);
  }

  // The places

  private showView(plan: Plan): void {
    const state = cupState();
    const decided = (this.decided = decidedRounds(state?.c_show_schedule, state?.s_schedule));
    this.levels = levelsOf(plan, decided);
    for (const [before, { size, places, won, out }] of this.levels.entries()) {
      places.forEach((one, at) => {
        this.itemAt(`item${size}_${at}`)?.setData(one, out[at]);
        if (size === COPIED) this.itemAt(`item${size}_${at + COPIED}`)?.setData(one);
        const line = this.named<Picture>(`img${size}_${at}`);
        if (line) line.visible = won[at] ?? false;
      });
      for (let fight = 0; fight < size / 2; fight += 1) {
        const button = this.named<Button>(`recod${size}_${fight}`);
        if (!button) continue;
        button.visible = before <= decided;
        button.icon = before < decided ? REPLAY : COMING;
      }
    }
  }
  private itemAt(name: string): CrossServerTournItem | undefined {
    const place = this.named<Component & Parts<typeof CrossServerTournItemSkin>>(name);
    if (place && !this.items.has(name)) this.items.set(name, new CrossServerTournItem(place));
    return this.items.get(name);
  }

  // The fights

  private mbtnHandler(size: number, fight: number): void {
    this.tapped = [size, fight];
    if (cachedRound(`${this.match}_${this.division}`, roundOf(size))) this.showKnockout();
    else this.proxy.req17413(this.match, this.division, roundOf(size));
  }

  /** Opens the fight that was tapped: how it went, or who can still be backed. */
  private showKnockout(): void {
    const [size, fight] = this.tapped ?? [0, 0];
    const level = this.levels.find((one) => one.size === size);
    const round = cachedRound(`${this.match}_${this.division}`, roundOf(size));
    if (!level || !round) return;
    this.tapped = null;
    const [upper = null, lower = null] = level.places.slice(2 * fight, 2 * fight + 2);
    const pairing = findPairing(Object.values(round.data ?? []), [upper, lower]);
    if (!pairing) return;
    const { CrossServerMatchDetailView, CrossServerMatchDetail2View } = ViewConst;
    if (!level.won.includes(true))
      App.ViewManager.open(CrossServerMatchDetail2View, [pairing, 1, this.match, this.division]);
    else if (pairing.desc?.length) App.ViewManager.open(CrossServerMatchDetailView, [pairing, 1]);
  }

  private timeHandler(): void {
    const state = cupState();
    const left = (state?.s_time ?? 0) - App.getServerTime();
    if (state && isOver(state.s_matchId)) this.timeLab.msg = words.ended368020;
    else if (state?.c_isKnockout && left > 0)
      // Rounds are fought at once: it is always the next one that is awaited.
      this.timeLab.text = BaseMessagesList.getMessage(words.startsIn368021) + App.DateUtils.getFormatBySecond(left, 1);
    else this.timeLab.text = '';
  }
}
defineClass('CrossServerTournView', CrossServerTournView);
