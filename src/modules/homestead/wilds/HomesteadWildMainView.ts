import { onHold } from '#core/taps';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { Cleanup } from '#core/Cleanup';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { messageWith } from '#data/messageWith';
import { BaseHomesteadWildAreaList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { wildSpots } from './wildSpots';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import { after, cancel } from '#engine/clock';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { type BattleReport, showFight } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import { FOOD, heldOf, HomesteadData, HomeTopHeadPanel } from '#modules/homestead/api';
import type { HomesteadController } from '#modules/homestead/HomesteadController';
import { showHelp } from '#ui/tips/showHelp';
import './wildFight';
import type { WildsReply } from '#modules/homestead/replies';
import { ScreenView } from '#ui/ScreenView';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { EnemyPanel } from './EnemyPanel';
import { BOSS, CHEST, WildMonster } from './WildMonster';
import type { HomesteadWildMainSkin } from './WildSkins';

const { HOMESTEAD_MONSTER } = BattleTypeCons;
/** The levels of the war room that open the areas. */
const OPENS = [1, 4, 7, 10, 13, 16, 18];
const [SAFE, TOP_LEVEL] = [100, 20];
const EXPLORE = 1;
/** Tablets are low: the map is drawn smaller, and moved so that all places are seen. */
const PAD = {
  ...{ left: undefined, right: undefined, centerY: undefined },
  ...{ x: 0, y: -186, width: 800, scaleX: 0.8, scaleY: 0.8 },
};
const MAP_WIDTH = 1280;
/** Whoever stands so near to the screen's edge is hardly seen. */
const EDGE = 60;
/** Figures come one after the other, so that no frame has to make them all. */
const APART = 30;
const [RED, GOLDEN, GREEN] = ['#ff6a5a', '#ffd84f', '#9cf07a'];
const text = (id: number): string => BaseMessagesList.getMessage(id);

export interface HomesteadWildMainView extends Parts<typeof HomesteadWildMainSkin> {}

/** The wilds around the homestead: seven areas with monsters to fight and chests to open. */
export class HomesteadWildMainView extends ScreenView<HomesteadController> {
  static override readonly art = ['homestead_json'];
  protected readonly skinFile = 'HomesteadWildMainSkin';
  override hidesTown = true;
  /** The area that is shown, and how safe it is. */
  areaId = 1;
  security = 0;
  /** Who is there, by place. */
  readonly spawns = new Map<number, WildMonster>();
  /** The next answer shows another area, or the same one anew. */
  private isNew = true;
  /** What the player has met last, and the chest that was asked for. */
  private met: WildMonster | null = null;
  private chest = 0;
  private panel!: EnemyPanel;
  /** Figures that are still to come. */
  private readonly coming = new Cleanup(this);

  private get areaButtons(): Button[] {
    const { areaBtn1, areaBtn2, areaBtn3, areaBtn4, areaBtn5, areaBtn6, areaBtn7 } = this;
    return [areaBtn1, areaBtn2, areaBtn3, areaBtn4, areaBtn5, areaBtn6, areaBtn7];
  }
  private get locks(): Group[] {
    const { lockGp1, lockGp2, lockGp3, lockGp4, lockGp5, lockGp6, lockGp7 } = this;
    return [lockGp1, lockGp2, lockGp3, lockGp4, lockGp5, lockGp6, lockGp7];
  }

  override initUI(): void {
    super.initUI();
    if (GlobalData.isPad) Object.assign(this.mapSco, PAD);
    this.panel = new EnemyPanel(this);
    this.securityLab.text = `${text(words.safety364075)}:`;
    this.securityTipTxt.msg = words.eachMonsterYouBeat364102;
    this.areaButtons.forEach((button, at) => {
      button.label = messageWith(words.wilds364078, at + 1);
      this.onTap(button, () => this.goTo(at + 1));
    });
    this.locks.forEach((cover, at) =>
      this.onTap(cover, () => {
        say(words.opensAtWarRoom364166, OPENS[at]);
      }),
    );
    this.onTap(this.searchBtn, this.explore);
    this.onTap(this.mapBtn, () => (this.areaGp.visible = !this.areaGp.visible));
    this.onTap(this.warRoomBtn, this.openWarRoom);
    this.onTap(this.helpBtn, () => showHelp(words.exploreToLureMonsters306058));
    this.onTap(this.backGp, () => {
      this.leave();
    });
    onHold(this.backGp, (isHeld) => (this.backGp.pressScale = isHeld ? 0.9 : 1));
    this.onTap(this.fightBtn, this.fight);
    for (const part of [this.detailCloseBtn, this.detailMask]) this.onTap(part, () => this.panel.hide());
    onHold(this.securityGp, (isHeld) => (this.securityTipGp.visible = isHeld));
  }

  override open(): void {
    super.open();
    const { whileOpen } = this;
    const head = this.addChildAt(new HomeTopHeadPanel(), this.children.indexOf(this.maskGp));
    whileOpen.add(() => {
      this.clear();
      this.panel.hide();
      head.dispose();
      this.holdMap('');
    });
    whileOpen.message(EventConst.RECEIVE_BATTLE_RESULT, this.showBattle);
    // What was done while the line was down is seen at once.
    whileOpen.renewal(this.refreshData);
    this.areaGp.visible = this.securityTipGp.visible = false;
    this.security = 0;
    this.mapGp.scrollX = this.mapSco.width / 2;
    this.goTo(HomesteadData.CURWILDID);
    // Whoever comes here first has heard of nothing yet.
    if (!HomesteadData.WARROOMDATA) this.proxy.req16801();
  }

  // The area

  private goTo(area: number): void {
    if (area > HomesteadData.CURWILDID) return;
    this.areaId = area;
    this.isNew = true;
    this.btnStateFunc(HomesteadData.CURWILDID);
    this.refreshData();
  }
  refreshData(): void {
    this.proxy.req16813(this.areaId);
  }

  /** Areas can be chosen up to this one. */
  btnStateFunc(highest: number): void {
    this.areaButtons.forEach((button, at) => {
      button.enabled = at < highest;
      button.skinState = at + 1 === this.areaId ? 'down' : '';
    });
    this.locks.forEach((cover, at) => (cover.visible = at >= highest));
  }

  showWildInfo({ a, b, lst }: WildsReply): void {
    // The player has gone on meanwhile.
    if (!this.isShow() || Number(a) !== this.areaId) return;
    this.coming.run();
    this.holdMap(BaseHomesteadWildAreaList.getInfo(a)?.map_source ?? '');
    this.areaGp.visible = false;
    const { isNew } = this;
    const there = new Set(lst.map((spawn) => Number(spawn.a)));
    for (const [place, one] of this.spawns) if (isNew || !there.has(one.getWildApid())) this.remove(place);
    this.isNew = false;
    this.showSecurity(Number(b));
    if (b >= SAFE) return;
    const spots = wildSpots[a - 1] ?? [];
    if (isNew) this.findSomebody(lst.flatMap((spawn) => spots[(spawn.a % 100) - 1]?.[0] ?? []));
    let turn = 0;
    for (const spawn of [...lst].sort((one, other) => (one.a % 100) - (other.a % 100))) {
      const place = spawn.a % 100;
      const spot = spots[place - 1];
      const known = this.spawns.get(place);
      if (known && spawn.c) known.hpInfo = spawn.c;
      if (known || !spot) continue;
      const timer = after(APART * turn, () => {
        const one = new WildMonster(spawn, spot, (tapped) => this.meet(tapped));
        this.spawns.set(place, one);
        this.monsterGp.addChild(one);
        if (isNew) return;
        one.alpha = 0;
        Tween.of(one).to({ alpha: 1 }, 2000);
        this.lookAt(spot[0]);
      });
      this.coming.add(() => cancel(timer));
      turn += 1;
    }
  }

  private lookAt(x: number): void {
    const half = this.mapSco.width / 2;
    Tween.removeAll(this.mapGp);
    Tween.of(this.mapGp).to({ scrollX: Math.max(0, Math.min(MAP_WIDTH - 2 * half, x - half)) }, 500);
  }
  /** Nobody enters an area that looks empty while all its monsters stand beside the screen. */
  private findSomebody(places: readonly number[]): void {
    const middle = this.mapGp.scrollX + this.mapSco.width / 2;
    const [nearest = middle] = [...places].sort((one, other) => Math.abs(one - middle) - Math.abs(other - middle));
    if (Math.abs(nearest - middle) > this.mapSco.width / 2 - EDGE) this.lookAt(nearest);
  }

  private heldMap = '';
  private holdMap(name: string): void {
    const picture = name && `${name}_jpg`;
    if (picture === this.heldMap) return;
    this.holdArt(picture);
    this.dropArt(this.heldMap);
    this.heldMap = this.mapImg.source = picture;
  }

  private showSecurity(value: number): void {
    this.security = value;
    this.securityBar.value = Math.min(SAFE, value);
    this.securityTxt.text = String(Math.min(SAFE, value));
    this.securityTxt.color = value < 50 ? RED : value < 80 ? GOLDEN : GREEN;
    if (value >= SAFE) this.clear();
  }

  private remove(place: number): void {
    const one = this.spawns.get(place);
    if (one) Tween.removeAll(one);
    one?.dispose();
    this.spawns.delete(place);
  }
  private clear(): void {
    this.coming.run();
    Tween.removeAll(this.mapGp);
    for (const place of this.spawns.keys()) this.remove(place);
  }

  /** Takes a beaten monster away, or the chest that was asked for. */
  removeItem(id = this.chest): void {
    const [place, one] = [...this.spawns].find(([, spawn]) => spawn.getWildApid() === id) ?? [];
    if (!place || !one) return;
    this.remove(place);
    if (one.kind === CHEST) return;
    this.monsterGp.addChild(Object.assign(new UIEffect('d01', 1), { x: one.x, y: one.y }));
    this.showSecurity(this.security + (one.kind === BOSS ? 10 : 5));
  }

  // What the player does

  private meet(one: WildMonster): void {
    HomesteadData.wildInfo = one.row ?? null;
    if (one.kind !== CHEST) {
      this.met = one;
      this.panel.show(one, this.areaId);
    } else if (this.proxy.req16817(one.getWildApid())) {
      this.chest = one.getWildApid();
      JSUtil.thinking_track(ThinkingEvent.hometree_box, JSON.stringify({ box_id: one.row?.wild_search_id }));
    }
  }

  private explore(): void {
    if (this.spawns.size >= (wildSpots[0]?.length ?? 0)) say(words.noFreeSpotLeft364098);
    else if (this.security >= SAFE) say(words.thisAreaIsAlready364118);
    else {
      const yes = (): void => void this.proxy.req16815(EXPLORE, this.areaId);
      whenAgreed(words.exploreThisAreaNew364139, yes);
    }
  }

  private openWarRoom(): void {
    const { WARROOMDATA: room } = HomesteadData;
    if (!room) return;
    if (room.c >= TOP_LEVEL) say(words.maxLevelReached364108);
    else App.ViewManager.open(ViewConst.HomesteadLevelUpView, room);
  }

  private fight(): void {
    const { met, panel } = this;
    if (!met) return;
    if (heldOf(FOOD) < panel.cost) {
      say(words.notEnoughFood306067);
      return;
    }
    App.ControllerManager.open('BattleLineupController2', {
      type: HOMESTEAD_MONSTER,
      lineupType: LineupTypeCons.HOMESTEAD_MONSTER,
      data: { wild_apid: met.getWildApid(), scene_id: met.row?.scene_id, monsterHpInfo: met.hpInfo },
    });
  }

  /** Heard for every fight that comes in, also for a late one of the campaign. */
  private showBattle(report: BattleReport): void {
    const { met } = this;
    if (!met || Number(report.scene_id) !== met.row?.scene_id) return;
    const id = met.getWildApid();
    this.panel.hide();
    showFight(report, HOMESTEAD_MONSTER, () => {
      if (!this.isShow()) return;
      if (Number(report.won) === 1) this.removeItem(id);
      // Whoever still stands has wounds now.
      else this.refreshData();
    });
  }

  protected override leave(): void {
    super.leave();
    App.ViewManager.open(ViewConst.HomesteadMainView);
  }
}
defineClass('HomesteadWildMainView', HomesteadWildMainView);
