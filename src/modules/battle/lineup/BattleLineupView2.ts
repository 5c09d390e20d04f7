import { App } from '#core/App';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { fightKind } from '#modules/battle/kinds';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { backgroundOf } from './backgrounds';
import type { BattleLineupProxy2 } from './BattleLineupProxy2';
import { BattleLineupUtil } from './BattleLineupUtil';
import { ElementFilter } from './ElementFilter';
import { rollEscape } from './escape';
import type { LineupArg } from './fightRequests';
import type { HeroBodyItem } from './HeroBodyItem';
import type { HeroHeadItem } from './HeroHeadItem';
import type { HeroListVO } from './HeroListVO';
import { HintTexts } from './HintTexts';
import { LineupAura } from './LineupAura';
import { LineupEditor } from './LineupEditor';
import { LineupField } from './LineupField';
import { placeParts } from './lineupLayout';
import type { BattleLineup2Skin } from './LineupSkins';
import { petArt } from './PetSlot';
import { askForEnemy } from './rosters';
import { TeamTabs } from './TeamTabs';
import { PLACES, teamOf } from './threeTeams';

export interface BattleLineupView2 extends Parts<typeof BattleLineup2Skin> {}

/** The whole field: the player sees their heroes where they will fight, and whom they are up against. */
export class BattleLineupView2 extends LineupEditor {
  enemyCombat = 0;
  bgUrl = '';
  private field: LineupField | null = null;
  private auras: [own: LineupAura, enemy: LineupAura] | null = null;
  private teams!: TeamTabs;

  get heroArr_l(): HeroBodyItem[] {
    return this.field?.own ?? [];
  }
  get heroArr_r(): HeroBodyItem[] {
    return this.field?.enemies ?? [];
  }
  protected get ownPlaces(): readonly HeroBodyItem[] {
    return this.heroArr_l;
  }
  override get team(): number {
    return this.teams.team;
  }
  protected override get showsTeams(): boolean {
    return this.teams.isOn;
  }

  override initUI(): void {
    super.initUI();
    this.skinName = 'BattleLineup2Skin';
    this.solid = true;
    const icons = (from: number): Picture[] =>
      Array.from({ length: PLACES }, (_, at) => this.part(`buff${from + at}`) as Picture);
    this.auras = [new LineupAura(icons(1), this.selfEffC), new LineupAura(icons(7), this.enemyEffC)];
    this.wire();
    this.teams = new TeamTabs(this);
    this.onTap(this.closeBtn, this.onClose);
    this.onTap(this.selfBuffC, () => App.ViewManager.open(ViewConst.LineupGuanghuanView, this.heroArr_l));
    this.onTap(this.enemyBuffC, () => App.ViewManager.open(ViewConst.LineupGuanghuanView, this.heroArr_r));
  }
  protected makeFilter(): ElementFilter {
    const tip = { group: this.tipC, label: this.tipTxt };
    return new ElementFilter(this, this.btnsC, tip, this.mayFilter.bind(this), this.drawList.bind(this));
  }

  override open(arg: LineupArg): void {
    super.open(arg);
    askForEnemy(this._controller.proxy as BattleLineupProxy2, arg, (data) => this.initEnemy(data));
  }

  protected prepare(arg: LineupArg): void {
    placeParts(this);
    this.whileOpen.event(GameEvent.SCREEN_TOPOFFSET_CHANGE, () => placeParts(this));
    for (const button of [this.saveBtn, this.saveBtn0]) button.right = this.skipBtn.visible ? 186 : 18;
    this.bgUrl = backgroundOf(arg);
    this.holdArt(this.bgUrl);
    this.bgImg.source = this.bgUrl;
    this.field = new LineupField(this.fightC, {
      tapped: this.takeOut.bind(this),
      changed: this.lineupChanged.bind(this),
    });
    this.enemyCombat = 0;
    this.enemyC.visible = false;
    this.teams.open();
  }

  protected put(vo: HeroListVO, at: number): void {
    this.heroArr_l[at]?.init(vo);
  }
  protected drawOwn(): void {
    this.field?.restack();
    this.auras?.[0].draw(this.heroArr_l);
  }
  protected drawCombat(combat: number): void {
    this.selfCombatTxt.text = String(combat);
  }
  protected override drawList(): void {
    super.drawList();
    this.emptyImg.visible = !this.heroList.collection?.length;
  }

  protected onAdd({ vo }: HeroHeadItem): void {
    const at = this.freePlaceFor(vo);
    if (vo && at >= 0) this.add(vo, at);
  }
  protected onRemove({ vo }: HeroHeadItem): void {
    const place = this.placeOf(vo);
    if (place) this.takeOut(place);
  }

  /** Draws whom the player is up against. `data` is what the fight's kind takes enemies from. */
  initEnemy(data: unknown): void {
    if (!this.arg || !this.field) return;
    const { type, lineupType } = this.arg;
    const enemies = BattleLineupUtil.getHeroListArr(type, data, lineupType) ?? [];
    this.hints ??= HintTexts.for(type, this.wordC, [this.wordC1, this.wordC2], [this.wordTxt1, this.wordTxt2]);
    for (const item of this.heroArr_r) item.hide();
    for (const vo of enemies) this.heroArr_r[vo.pos - 7]?.init(vo, type);
    this.enemyC.visible = true;
    this.enemyCombat = enemies.reduce((sum, vo) => sum + (Number(vo.combat) || 0), 0);
    this.enemyCombatTxt.text = this.enemyCombat > 0 ? String(this.enemyCombat) : '';
    this.enemyPetBtn.icon = petArt(BattleLineupUtil.getPetId(type, data, lineupType));
    this.auras?.[1].draw(this.heroArr_r);
  }

  /** The ids of one of three teams. */
  getHeros(ids: ArrayLike<number | string>, team: number): string {
    return teamOf(ids, team);
  }
  /** Three teams are kept as one line-up. */
  keep(kind: number, heroes: string, pets: string): void {
    this.proxy.saveZhenrong(kind, heroes, pets);
  }
  protected saveTeam(arg: LineupArg, heroes: string): void {
    this.teams.save(arg, heroes);
  }
  protected override escapes({ type }: LineupArg): boolean {
    return Boolean(fightKind(type).mayEscape) && rollEscape(this.selfCombat, this.enemyCombat, this.isSkip);
  }

  private onClose(): void {
    if (this.arg?.flag !== 1) {
      this.closeEditor();
      return;
    }
    const leave = (): void => {
      this.closeEditor();
      App.ControllerManager.getController('ArenaControl')?.leave();
    };
    whenAgreed(words.leaveNowYouNeed190540, leave);
  }

  override close(): void {
    super.close();
    this.field?.dispose();
    this.field = null;
    for (const aura of this.auras ?? []) aura.dispose();
    this.dropArt(this.bgUrl);
    this.bgUrl = '';
  }
  override destroy(): void {
    if (this.isInit()) this.teams.dispose();
    super.destroy();
  }
}
