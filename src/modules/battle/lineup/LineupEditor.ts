import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { type UIEffect, glitterOn } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuideCons, LineupTypeCons as Lineup } from '#data/enums';
import { EventConst } from '#data/EventConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import { after, clock } from '#engine/clock';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { Scroller } from '#engine/Scroller';
import { fightKind } from '#modules/battle/kinds';
import { AlertConsts } from '#ui/alerts/AlertConsts';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { BattleLineupUtil } from './BattleLineupUtil';
import type { ElementFilter } from './ElementFilter';
import { type LineupArg, isDefence, isThreeTeams } from './fightRequests';
import { HeroHeadItem } from './HeroHeadItem';
import { type HeroListVO, isHero, placed } from './HeroListVO';
import type { HintTexts } from './HintTexts';
import type { LineupController } from './LineupController';
import { LineupGuide } from './LineupGuide';
import { PetSlot } from './PetSlot';
import type { ShownLineup } from './replies';
import { byStrength, ownHeroes } from './rosters';
import { SkipChoice } from './SkipChoice';
import { PLACES } from './threeTeams';

const FIGHT_GUARD = 1000;
const PREPARING = 2000;

/** A place of the player's own side, and who stands there. */
export interface Place extends Node {
  readonly data: HeroListVO | null;
  hide(): void;
}

/**
 * What all line-up editors do: the player chooses who fights and where each stands, saves it, and begins. How the places
 * look and how heroes get there is each editor's own.
 */
export abstract class LineupEditor extends BaseEuiView<LineupController> {
  static override readonly art = ['petlineup'];
  declare heroList: List;
  declare itemScr: Scroller;
  declare saveBtn: Button;
  declare saveBtn0: Button;
  declare skipBtn: Button;
  declare petBtn: Button;

  arg: LineupArg | null = null;
  heroListDataArr: HeroListVO[] = [];
  heroListDataObj: Record<string, HeroListVO> = {};
  selfCombat = 0;
  battleTime = -Infinity;
  protected skip: SkipChoice | null = null;
  protected guide: LineupGuide | null = null;
  protected hints: HintTexts | null = null;
  protected filter!: ElementFilter;
  protected pet!: PetSlot;
  private fightLight: UIEffect | null = null;
  /** The fight has been asked for at the opening: the editor isn't seen. */
  protected isAtOnce = false;
  /** Whether a line-up has been drawn since it opened, and whether the player has changed it. */
  private isDrawn = false;
  private isChanged = false;

  protected readonly order: typeof byStrength = byStrength;
  /** The player's own places, in order. */
  protected abstract readonly ownPlaces: readonly Place[];
  /** Makes the places of this opening. */
  protected abstract prepare(arg: LineupArg): void;
  protected abstract put(vo: HeroListVO, at: number): void;
  /** Somebody has come, gone or moved. */
  protected abstract drawOwn(): void;
  protected abstract drawCombat(combat: number): void;
  protected abstract makeFilter(): ElementFilter;
  /** A head in the list asks for a place. */
  protected abstract onAdd(cell: HeroHeadItem): void;
  protected abstract onRemove(cell: HeroHeadItem): void;

  /** Which of three teams is shown, from 1 on. */
  get team(): number {
    return 1;
  }
  /** Whether heads tell which team they are in. */
  protected get showsTeams(): boolean {
    return false;
  }
  get isSkip(): boolean {
    return this.skip?.isOn ?? false;
  }

  /** Once the skin is there. */
  protected wire(): void {
    this.filter = this.makeFilter();
    this.pet = new PetSlot(this.petBtn, () => this.team - 1);
    this.onTap(this.saveBtn, this.saveHandler, 0);
    this.onTap(this.saveBtn0, this.saveHandler, 0);
    this.onTap(this.skipBtn, this.onSkip);
    this.onTap(this.petBtn, () => this.pet.choose());
  }

  override open(arg: LineupArg): void {
    super.open();
    App.HeroData.currFrame = 1;
    this.arg = arg;
    this.isDrawn = this.isChanged = false;
    this.setSelfCombat(0);
    peerOf('BattleUtils').battleType = arg.type;
    GlobalData.fighting = true;
    const saves = isDefence(arg) || isThreeTeams(arg);
    this.saveBtn.visible = !saves;
    this.saveBtn0.visible = saves;
    this.skip = this.skipChoice(arg);
    this.skipBtn.visible = this.skip.isShown;
    this.drawSkip();
    // Bars of health need room below the heads.
    this.heroList.layout = { kind: 'tile', columns: 5, gapX: 8, gapY: fightKind(arg.type).keepsWounds ? 8 : 1 };
    this.prepare(arg);
    this.setCenter();
    this.isAtOnce = fightKind(arg.type).isAtOnce?.() ?? false;
    if (this.isAtOnce) {
      this.alpha = 0;
      // Nobody taps what they don't see, nor what lies below it.
      this.childrenTakeTouch = false;
      this.takesTouch = true;
      const battle = peerOf('BattleUtils');
      if (!battle.isSaodang) battle.showLoading?.();
      this.proxy.reqBattle(arg.type, arg.data);
    }
    this.guide = new LineupGuide({
      cellAt: (index) => this.heroList.rowAt(index),
      fightButton: this.saveBtn,
      lockList: () => (this.itemScr.policyY = 'off'),
    });
    this.whileOpen.message(EventConst.GUIDE_SKIP, () => (this.itemScr.policyY = 'auto'));
    this.whileOpen.message(EventConst.TEAM_ADD_HERO, this.onAdd);
    this.whileOpen.message(EventConst.TEAM_REMOVE_HERO, this.onRemove);
    this.whileOpen.message(EventConst.PET_ADD_TO_BATTLE, this.takePet);
    this.whileOpen.message(EventConst.PET_REMOVE_FROM_BATTLE, () => this.takePet(0));
    if (!saves) this.fightLight = glitterOn(this.saveBtn);
    this.loadHeroes(arg);
  }

  private loadHeroes(arg: LineupArg): void {
    const { all, admitted } = ownHeroes(arg);
    if (!all.length) return;
    this.heroListDataObj = Object.fromEntries(all.map((vo) => [vo.uid, vo]));
    this.heroListDataArr = admitted;
    if (isThreeTeams(arg)) {
      this.reqZhenrongDown(arg.data as ShownLineup);
      this.sumCombat();
      return;
    }
    this.proxy.reqZhenrong(arg.lineupType);
    this.drawList();
    const kept = GlobalData.customPassCache as ShownLineup | undefined;
    if (arg.lineupType === Lineup.CUSTOM_PASS && kept && App.GuideUtils.currGuideId >= GuideCons.GUIDE_END)
      this.reqZhenrongDown(kept, false);
  }

  /** Draws an own line-up. One that is shown already isn't drawn again, and a late one undoes nothing. */
  reqZhenrongDown(data: ShownLineup, compare = true): void {
    if (!this.arg) return;
    if (this.arg.lineupType === Lineup.CUSTOM_PASS && compare) {
      if (this.isDrawn && this.objDiff(data, GlobalData.customPassCache)) return;
      GlobalData.customPassCache = data;
    }
    if (this.isChanged && !isThreeTeams(this.arg)) return;
    this.isDrawn = true;
    this.setSelfCombat(Number(data.combat) || 0);
    for (const [uid, hp, hpMax] of data.def_r_hp ?? []) {
      const vo = this.heroListDataObj[String(uid)];
      if (vo) Object.assign(vo, { hp, hpMax });
    }
    for (const vo of Object.values(this.heroListDataObj))
      Object.assign(vo, { isInTeam: false, isShowCol: false, col: 0 });
    for (const place of this.ownPlaces) place.hide();
    BattleLineupUtil.petLineup = Array.from(data.chariot_ids ?? [], Number);
    const first = PLACES * (this.team - 1);
    Array.from(data.pos).forEach((uid, at) => {
      const vo = this.heroListDataObj[String(uid)];
      if (!vo) return;
      this.mark(vo, Math.floor(at / PLACES) + 1);
      if (at >= first && at < first + PLACES) this.put(placed(vo), at - first);
    });
    this.drawList();
    this.drawOwn();
    this.pet.draw();
    this.guide?.listDrawn();
  }

  /** He is in a team, or in none any more. */
  private mark(vo: HeroListVO, team: number): void {
    vo.isInTeam = team > 0;
    vo.isShowCol = vo.isInTeam && this.showsTeams;
    if (vo.isShowCol) vo.col = team;
  }

  protected mayFilter(): boolean {
    if (App.GuideUtils.currGuideId < GuideCons.GUIDE14) return false;
    const isOneElement = fightKind(this.arg?.type ?? 0).element !== undefined;
    if (isOneElement) say(words.onlyHeroesOfThis190433);
    return !isOneElement;
  }

  /** The heroes who are offered: those of the team first, then the strongest. */
  protected drawList(): void {
    const { element } = this.filter;
    const heroes = this.heroListDataArr.filter((vo) => !element || vo.zhenyingType === element).sort(this.order);
    this.itemScr.toStart();
    fillList(this.heroList, HeroHeadItem, heroes);
  }

  private setSelfCombat(combat: number): void {
    this.selfCombat = GlobalData.selfCombat = combat;
    this.drawCombat(combat);
  }
  sumCombat(): void {
    this.setSelfCombat(this.ownPlaces.reduce((sum, { data }) => sum + (Number(data?.combat) || 0), 0));
  }

  /** The place that holds him. */
  protected placeOf(vo: HeroListVO | null): Place | undefined {
    return vo ? this.ownPlaces.find(({ data }) => data?.uid === vo.uid) : undefined;
  }

  /** Where he would go; -1 when he is in the team already, or it is full. */
  protected freePlaceFor(vo: HeroListVO | null): number {
    return isHero(vo) && !this.placeOf(vo) ? this.ownPlaces.findIndex(({ data }) => !isHero(data)) : -1;
  }

  /** The player has moved, added or taken out somebody. */
  protected lineupChanged(): void {
    this.isChanged = this.isDrawn;
    this.drawOwn();
  }

  protected add(vo: HeroListVO, at: number): void {
    const entry = this.heroListDataObj[vo.uid] ?? vo;
    this.put(placed(entry), at);
    this.mark(entry, this.team);
    this.heroList.collection?.updated(entry);
    this.guide?.added();
    this.sumCombat();
    this.lineupChanged();
  }

  protected takeOut(place: Place): void {
    const entry = this.heroListDataObj[place.data?.uid ?? ''];
    place.hide();
    if (entry) {
      this.mark(entry, 0);
      this.heroList.collection?.updated(entry);
    }
    this.sumCombat();
    this.lineupChanged();
  }

  protected takePet(pet: number): void {
    this.isChanged = this.isDrawn;
    this.pet.take(pet);
  }

  protected skipChoice(arg: LineupArg): SkipChoice {
    return new SkipChoice(arg);
  }
  private onSkip(): void {
    this.skip?.toggle();
    this.drawSkip();
  }
  private drawSkip(): void {
    this.skipBtn.skinState = this.isSkip ? 'selected' : '';
  }

  /** Whether anybody stands in the shown places, and the line-up as it is saved. */
  getHeroStr(): [boolean, string] {
    const ids = this.ownPlaces.map(({ data }) => (isHero(data) ? data.uid : '0'));
    return [ids.some((id) => id !== '0'), ids.join('_')];
  }

  warnEmpty(): void {
    App.AlertManger.show(AlertConsts.MessageAlert, BaseMessagesList.getMessage(words.putAtLeastOne190079));
  }

  private saveHandler(): void {
    const { arg } = this;
    const now = clock.now();
    if (!arg || now - this.battleTime < FIGHT_GUARD) return;
    this.battleTime = now;
    App.isPrepareBattle = true;
    after(PREPARING, () => (App.isPrepareBattle = false));
    const [isAnybody, heroes] = this.getHeroStr();
    if (!isAnybody) {
      this.warnEmpty();
      return;
    }
    this.guide?.fight();
    if (isThreeTeams(arg)) {
      this.saveTeam(arg, heroes);
      return;
    }
    this.proxy.saveZhenrong(arg.lineupType, heroes, String(BattleLineupUtil.battlePetId()));
    GlobalData.isEscape = false;
    if (this.escapes(arg) || this.isSkip || isDefence(arg) || fightKind(arg.type).sweep?.()) return;
    peerOf('BattleUtils').showLoading?.();
    this.visible = false;
  }
  /** One of three teams is done. */
  protected abstract saveTeam(arg: LineupArg, heroes: string): void;
  /** Whether the enemy runs away from the fight that is asked for. */
  protected escapes(_arg: LineupArg): boolean {
    return false;
  }

  /** The line-up has been saved. */
  reqBattle(): void {
    const { arg } = this;
    if (!arg || this.isAtOnce) return;
    const { begun, sweep } = fightKind(arg.type);
    const goOn = isDefence(arg)
      ? () => App.MessageCenter.dispatch(EventConst.CLOSE_HERO_LINEUP_VIEW)
      : (sweep?.() ?? null);
    if (goOn) {
      goOn();
      this.closeEditor();
      return;
    }
    this.skip?.store(arg);
    this.proxy.reqBattle(arg.type, arg.data);
    begun?.(arg.data);
  }

  /** No fight follows: the player may change the line-up. A sweep, which shows none, ends. */
  showAgain(): void {
    if (this.isAtOnce) {
      this.closeEditor();
      return;
    }
    this.visible = true;
    this.battleTime = -Infinity;
    // The tutorial's hand has gone with the tap that got lost.
    this.guide?.listDrawn();
  }

  closeEditor(): void {
    App.ControllerManager.close(this._controller.name);
  }

  override close(): void {
    super.close();
    this.guide?.dispose();
    this.hints?.dispose();
    this.fightLight?.dispose();
    this.arg = this.guide = this.hints = this.fightLight = null;
    GlobalData.fighting = false;
  }

  override destroy(): void {
    if (this.isInit()) {
      for (const row of this.heroList.shownRows) (row as HeroHeadItem).dispose();
      this.heroList.collection = null;
      this.filter.dispose();
    }
    super.destroy();
  }
}
