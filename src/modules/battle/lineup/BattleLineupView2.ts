import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { BaseEuiView } from '#core/BaseEuiView';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuideCons, LineupTypeCons as Lineup } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import type { Payload } from '#data/PlayerState';
import { ViewConst } from '#data/ViewConst';
import { after, clock } from '#engine/clock';
import { Collection } from '#engine/Collection';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { AlertConsts } from '#ui/alerts/AlertConsts';
import type { BattleLineupController2 } from './BattleLineupController2';
import { BattleLineupUtil } from './BattleLineupUtil';
import type { HeroBodyItem } from './HeroBodyItem';
import { HeroHeadItem } from './HeroHeadItem';
import { HeroListVO, isHero } from './HeroListVO';
import { LineupAura } from './LineupAura';
import { LineupField } from './LineupField';
import { LineupGuide } from './LineupGuide';
import type { BattleLineup2Skin } from './LineupSkins';
import { SkipChoice } from './SkipChoice';
import { backgroundOf } from './backgrounds';
import { ElementFilter } from './ElementFilter';
import { PetSlot, petArt } from './PetSlot';
import { say } from '#ui/alerts/say';
import { askForEnemy, byStrength, ownHeroes } from './rosters';
import { rollEscape } from './escape';
import { fightKind } from '#modules/battle/kinds';
import { type LineupArg, isDefence } from './fightRequests';
import { HintTexts } from './HintTexts';
import { placeParts } from './lineupLayout';
import { TeamTabs } from './TeamTabs';
import { PLACES, teamOf } from './threeTeams';

const FIGHT_GUARD = 1000;
const PREPARING = 2000;

export interface BattleLineupView2 extends Parts<typeof BattleLineup2Skin> {}

/** The player chooses who fights and where each stands, sees whom he is up against, and begins. */
export class BattleLineupView2 extends BaseEuiView<BattleLineupController2> {
  arg: LineupArg | null = null;
  heroListDataArr: HeroListVO[] = [];
  heroListDataObj: Record<string, HeroListVO> = {};
  selfCombat = 0;
  enemyCombat = 0;
  battleTime = -Infinity;
  bgUrl = '';
  private field: LineupField | null = null;
  private skip: SkipChoice | null = null;
  private guide: LineupGuide | null = null;
  private hints: HintTexts | null = null;
  private auras: [own: LineupAura, enemy: LineupAura] | null = null;
  private fightLight: UIEffect | null = null;
  private filter!: ElementFilter;
  private pet!: PetSlot;
  private teams!: TeamTabs;
  /** The fight has been asked for at the opening: the editor isn't seen. */
  private isAtOnce = false;
  /** Whether a line-up has been drawn since it opened. */
  private isDrawn = false;

  constructor(...args: ConstructorParameters<typeof BaseEuiView<BattleLineupController2>>) {
    super(...args);
    this.setResources(['petlineup']);
  }

  get battleData(): Payload {
    return this.arg?.data;
  }
  get heroArr_l(): HeroBodyItem[] {
    return this.field?.own ?? [];
  }
  get heroArr_r(): HeroBodyItem[] {
    return this.field?.enemies ?? [];
  }
  get isSkip(): boolean {
    return this.skip?.isOn ?? false;
  }
  private get proxy() {
    return this._controller.getProxy();
  }
  override initUI(): void {
    super.initUI();
    this.skinName = 'BattleLineup2Skin';
    this.solid = true;
    this.heroList.rowClass = HeroHeadItem;
    const icons = (from: number): Picture[] =>
      Array.from({ length: PLACES }, (_, at) => this.part(`buff${from + at}`) as Picture);
    this.auras = [new LineupAura(icons(1), this.selfEffC), new LineupAura(icons(7), this.enemyEffC)];
    this.filter = new ElementFilter(
      this,
      () => this.mayFilter(),
      () => this.drawList(),
    );
    this.pet = new PetSlot(this.petBtn, () => this.teams.team - 1);
    this.teams = new TeamTabs(this);
    this.onTap(this.closeBtn, this.onClose);
    this.onTap(this.saveBtn, this.saveHandler, 0);
    this.onTap(this.saveBtn0, this.saveHandler, 0);
    this.onTap(this.skipBtn, this.onSkip);
    this.onTap(this.petBtn, () => this.pet.choose());
    this.onTap(this.selfBuffC, () => App.ViewManager.open(ViewConst.LineupGuanghuanView, this.heroArr_l));
    this.onTap(this.enemyBuffC, () => App.ViewManager.open(ViewConst.LineupGuanghuanView, this.heroArr_r));
  }

  override open(arg: LineupArg): void {
    super.open();
    App.HeroData.currFrame = 1;
    this.arg = arg;
    this.isDrawn = false;
    this.setSelfCombat(0);
    this.enemyCombat = 0;
    peerOf('BattleUtils').battleType = arg.type;
    GlobalData.fighting = true;
    const saves = isDefence(arg) || this.teams.isOn;
    this.saveBtn.visible = !saves;
    this.saveBtn0.visible = saves;
    placeParts(this);
    this.whileOpen.event(GameEvent.SCREEN_TOPOFFSET_CHANGE, () => placeParts(this));
    this.setCenter();
    this.isAtOnce = fightKind(arg.type).isAtOnce?.() ?? false;
    if (this.isAtOnce) {
      this.alpha = 0;
      this.proxy.reqBattle(arg.type, arg.data);
    }
    this.guide = new LineupGuide({
      cellAt: (index) => this.heroList.rowAt(index),
      fightButton: this.saveBtn,
      lockList: () => (this.itemScr.policyY = 'off'),
    });
    this.whileOpen.message(EventConst.GUIDE_SKIP, () => (this.itemScr.policyY = 'auto'));
    this.skip = new SkipChoice(arg);
    this.skipBtn.visible = this.skip.isShown;
    for (const button of [this.saveBtn, this.saveBtn0]) button.right = this.skip.isShown ? 186 : 18;
    this.drawSkip();
    this.drawBackground(arg);
    this.field = new LineupField(this.fightC, { tapped: this.takeOut.bind(this), changed: this.drawOwn.bind(this) });
    this.whileOpen.message(EventConst.TEAM_ADD_HERO, this.onAdd);
    this.whileOpen.message(EventConst.TEAM_REMOVE_HERO, (cell: HeroHeadItem) => this.takeOutHero(cell.vo));
    this.whileOpen.message(EventConst.PET_ADD_TO_BATTLE, (pet: number) => this.pet.take(pet));
    this.whileOpen.message(EventConst.PET_REMOVE_FROM_BATTLE, () => this.pet.take(0));
    if (!saves) {
      const { width, height } = this.saveBtn;
      this.fightLight = Object.assign(new UIEffect('ui_1031', -1), { x: width / 2, y: height / 2 });
      this.saveBtn.addChildAt(this.fightLight, 1);
    }
    this.enemyC.visible = false;
    this.loadHeroes(arg);
    askForEnemy(this.proxy, arg, (data) => this.initEnemy(data));
  }

  private drawBackground(arg: LineupArg): void {
    this.bgUrl = backgroundOf(arg);
    if (this.bgUrl) App.RESDestroyMgr.add(this.bgUrl);
    this.bgImg.source = this.bgUrl;
  }

  private loadHeroes(arg: LineupArg): void {
    const { all, admitted } = ownHeroes(arg);
    this.teams.open();
    if (!all.length) return;
    this.heroListDataObj = Object.fromEntries(all.map((vo) => [vo.uid, vo]));
    this.heroListDataArr = admitted;
    if (this.teams.isOn) {
      this.reqZhenrongDown(arg.data);
      this.sumCombat();
      return;
    }
    this.proxy.reqZhenrong(arg.lineupType);
    this.drawList();
    const kept: Payload = GlobalData.customPassCache;
    if (arg.lineupType === Lineup.CUSTOM_PASS && kept && App.GuideUtils.currGuideId >= GuideCons.GUIDE_END)
      this.reqZhenrongDown(kept, false);
  }

  /** Draws an own line-up. One that is shown already isn't drawn again. */
  reqZhenrongDown(data: Payload, compare = true): void {
    if (!this.arg || !this.field) return;
    if (this.arg.lineupType === Lineup.CUSTOM_PASS && compare) {
      if (this.isDrawn && this.objDiff(data, GlobalData.customPassCache)) return;
      GlobalData.customPassCache = data;
    }
    this.isDrawn = true;
    this.setSelfCombat(Number(data.combat) || 0);
    for (const [uid, hp, hpMax] of (data.def_r_hp ?? []) as number[][]) {
      const vo = this.heroListDataObj[String(uid)];
      if (vo) Object.assign(vo, { hp, hpMax });
    }
    for (const vo of Object.values(this.heroListDataObj))
      Object.assign(vo, { isInTeam: false, isShowCol: false, col: 0 });
    for (const item of this.heroArr_l) item.hide();
    const first = PLACES * (this.teams.team - 1);
    Array.from((data.pos ?? []) as ArrayLike<unknown>).forEach((uid, at) => {
      const vo = this.heroListDataObj[String(uid)];
      if (!vo) return;
      vo.isInTeam = true;
      if (this.teams.isOn) Object.assign(vo, { isShowCol: true, col: Math.floor(at / PLACES) + 1 });
      if (at >= first && at < first + PLACES) this.put(vo, at - first);
    });
    this.drawList();
    this.drawOwn();
    BattleLineupUtil.petLineup = Array.from((data.chariot_ids ?? []) as ArrayLike<unknown>, Number);
    this.pet.draw();
    this.guide?.listDrawn();
  }

  private put(vo: HeroListVO, index: number): void {
    const copy: HeroListVO = Object.assign(new HeroListVO(), vo, { type: 2 });
    this.heroArr_l[index]?.init(copy);
  }

  private mayFilter(): boolean {
    if (App.GuideUtils.currGuideId < GuideCons.GUIDE14) return false;
    const isOneElement = fightKind(this.arg?.type ?? 0).element !== undefined;
    if (isOneElement) say(190433);
    return !isOneElement;
  }

  /** The heroes who are offered: those of the team first, then the strongest. */
  private drawList(): void {
    const { element } = this.filter;
    const heroes = this.heroListDataArr.filter((vo) => !element || vo.zhenyingType === element).sort(byStrength);
    this.itemScr.stop();
    this.heroList.scrollY = 0;
    this.heroList.collection = new Collection(heroes);
    this.emptyImg.visible = !heroes.length;
  }

  initEnemy(data: Payload): void {
    if (!this.arg || !this.field) return;
    const { type, lineupType } = this.arg;
    const enemies = BattleLineupUtil.getHeroListArr(type, data, lineupType) ?? [];
    this.hints ??= HintTexts.for(type, this);
    for (const item of this.heroArr_r) item.hide();
    for (const vo of enemies) this.heroArr_r[vo.pos - 7]?.init(vo, type);
    this.enemyC.visible = true;
    this.enemyCombat = enemies.reduce((sum, vo) => sum + (Number(vo.combat) || 0), 0);
    this.enemyCombatTxt.text = this.enemyCombat > 0 ? String(this.enemyCombat) : '';
    this.enemyPetBtn.icon = petArt(BattleLineupUtil.getPetId(type, data, lineupType));
    this.auras?.[1].draw(this.heroArr_r);
  }

  private setSelfCombat(combat: number): void {
    this.selfCombat = GlobalData.selfCombat = combat;
    this.selfCombatTxt.text = String(combat);
  }
  sumCombat(): void {
    this.setSelfCombat(this.heroArr_l.reduce((sum, { data }) => sum + (Number(data?.combat) || 0), 0));
  }
  private drawOwn(): void {
    this.field?.restack();
    this.auras?.[0].draw(this.heroArr_l);
  }

  private onAdd(cell: HeroHeadItem): void {
    const { vo } = cell;
    if (!isHero(vo) || this.heroArr_l.some(({ data }) => data?.uid === vo.uid)) return;
    const free = this.heroArr_l.findIndex(({ data }) => !isHero(data));
    if (free < 0) return;
    const entry = this.heroListDataObj[vo.uid] ?? vo;
    this.put(entry, free);
    entry.isInTeam = true;
    if (this.teams.isOn) Object.assign(entry, { isShowCol: true, col: this.teams.team });
    this.heroList.collection?.updated(entry);
    this.guide?.added();
    this.sumCombat();
    this.drawOwn();
  }

  private takeOutHero(vo: HeroListVO | null): void {
    const item = vo && this.heroArr_l.find(({ data }) => data?.uid === vo.uid);
    if (item) this.takeOut(item);
  }
  private takeOut(item: HeroBodyItem): void {
    const entry = this.heroListDataObj[item.data?.uid ?? ''];
    item.hide();
    if (entry) {
      Object.assign(entry, { isInTeam: false, isShowCol: false });
      this.heroList.collection?.updated(entry);
    }
    this.sumCombat();
    this.drawOwn();
  }

  private onSkip(): void {
    this.skip?.toggle();
    this.drawSkip();
  }
  private drawSkip(): void {
    this.skipBtn.skinState = this.isSkip ? 'selected' : '';
  }

  /** The ids of one of three teams. */
  getHeros(ids: readonly unknown[], team: number): string {
    return teamOf(ids, team);
  }
  /** Whether anybody stands in the shown places, and the line-up as it is saved. */
  getHeroStr(): [boolean, string] {
    const ids = this.heroArr_l.map(({ data }) => (isHero(data) ? data.uid : '0'));
    return [ids.some((id) => id !== '0'), ids.join('_')];
  }

  warnEmpty(): void {
    App.AlertManger.show(AlertConsts.MessageAlert, BaseMessagesList.getMessage(190079));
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
    if (this.teams.isOn) {
      this.teams.save(arg, heroes);
      return;
    }
    this.proxy.saveZhenrong(arg.lineupType, heroes, String(BattleLineupUtil.battlePetId()));
    const { mayEscape, sweep } = fightKind(arg.type);
    GlobalData.isEscape = false;
    if (mayEscape) rollEscape(this.selfCombat, this.enemyCombat, this.isSkip);
    if (this.isSkip || GlobalData.isEscape || isDefence(arg) || sweep?.()) return;
    peerOf('BattleUtils').showLoading?.();
    this.visible = false;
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
  }

  closeEditor(): void {
    App.ControllerManager.close('BattleLineupController2');
  }
  private onClose(): void {
    if (this.arg?.flag !== 1) {
      this.closeEditor();
      return;
    }
    const leave = (): void => {
      this.closeEditor();
      App.ControllerManager.close('ArenaControl');
    };
    App.AlertManger.showWin('', BaseMessagesList.getMessage(190540), false, leave);
  }

  override close(): void {
    super.close();
    this.guide?.dispose();
    this.hints?.dispose();
    this.field?.dispose();
    for (const aura of this.auras ?? []) aura.dispose();
    this.fightLight?.dispose();
    if (this.bgUrl) App.RESDestroyMgr.remove(this.bgUrl);
    this.bgUrl = '';
    this.arg = this.field = this.guide = this.hints = this.fightLight = null;
    GlobalData.fighting = false;
  }

  override destroy(): void {
    if (this.isInit()) {
      for (const row of this.heroList.shownRows) (row as HeroHeadItem).dispose();
      this.heroList.collection = null;
      this.filter.dispose();
      this.teams.dispose();
    }
    super.destroy();
  }
}
