import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { inFlight } from '#core/inFlight';
import { BattleTypeCons, LineupTypeCons, LocalStorageConst } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { BattleUtils, type HeroListVO, type LineupReply, heroEntry } from '#modules/battle/api';
import { ProtocolType } from '#net/ProtocolType';
import { PopUp } from '#ui/PopUp';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { ArenaControl } from './ArenaControl';
import { ArenaUtil } from './ArenaUtil';
import { DFLineupItem, type TrioTeam } from './DFLineupItem';
import type { DFLineupSkin } from './DFLineupSkins';
import { MatchSkip, moveRow, stackRows } from './lineupOrder';

const { ARENA_DIANFENG_DEFEND, ARENA_DIANFENG_ATTACK, CROSS_SERVER_PVP_KNOCKOUT } = LineupTypeCons;
const ATTACK = 3;
/** What the editor is opened for: under which kind the teams are kept, and what it says. */
const modes = {
  1: { kind: ARENA_DIANFENG_DEFEND, title: words.defenseLineup21049, text: words.setUpThreeLineups190088 },
  [ATTACK]: { kind: ARENA_DIANFENG_ATTACK, title: words.attackLineup190349, text: words.yourThreeTeamsAttack190348 },
  4: { kind: CROSS_SERVER_PVP_KNOCKOUT, title: words.lineup20208, text: words.setUpThreeLineups190088 },
} as const;

const PLACES = 6;
const GAP = 15;
const SLIDE = 600;
/** Without a fight there is no button below the teams. */
const [HIGH, LOW] = [970, 886];

export interface TrioLineupArg {
  /** 1 the own defence, 3 an attack, 4 the cup of all worlds. */
  type: keyof typeof modes;
  /** The arena can't be entered without it. */
  isFirst: boolean;
  /** Who is attacked. */
  uid?: number;
  isRobot?: number;
  level?: number;
}

export interface DFLineupView extends Parts<typeof DFLineupSkin> {}

/** The player's three teams, and the order in which they fight. */
export class DFLineupView extends PopUp<ArenaControl> {
  static override readonly art = ['arena', 'petlineup'];
  protected readonly skinFile = 'DFLineupSkin';
  protected override readonly isBig = true;
  IsFirstEnter = false;
  /** The order was changed and isn't saved yet. */
  isSetPos = false;
  heroListDataObj: Record<string, HeroListVO> = {};
  private arg: TrioLineupArg = { type: 1, isFirst: false };
  private rows: DFLineupItem[] = [];
  /** The stored teams are shown. Before, nothing can be changed or saved: it would take their place. */
  private isLoaded = false;
  private skip!: MatchSkip;

  override initUI(): void {
    super.initUI();
    this.skip = new MatchSkip(this.skipBtn, LocalStorageConst.BATTLESKIP_ARENA_DIANFENG);
    this.onTap(this.skipBtn, this.skipHandler, 0);
    this.whenReady(this.okBtn, this.saveLineup);
    this.whenReady(this.saveBtn, () => this.mayEdit && this.save());
  }

  private get mode() {
    return modes[this.arg.type];
  }
  get isSkip(): boolean {
    return this.skip.isSkip;
  }
  skipHandler(): void {
    this.skip.toggle();
  }

  override open(arg: TrioLineupArg): void {
    this.arg = arg;
    const attacks = arg.type === ATTACK;
    Object.assign(this.group, { height: attacks || arg.isFirst ? HIGH : LOW, originX: 0, originY: 0 });
    super.open();
    this.IsFirstEnter = arg.isFirst;
    this.isSetPos = this.isLoaded = false;
    ArenaUtil.type = arg.type;
    this.titleTxt.msg = this.mode.title;
    this.descTxt.msg = this.mode.text;
    this.combatTxt.text = '';
    this.okBtn.visible = this.skipC.visible = attacks;
    this.saveBtn.visible = arg.isFirst;
    this.skip.open(attacks);
    this.heroListDataObj = Object.fromEntries(
      App.HeroData.indexArr.map((hero) => [String(hero.urid), heroEntry(hero)]),
    );
    const rows = [1, 2, 3].map((num) => new DFLineupItem(num));
    this.rows = stackRows(this.listC, rows, this.whileOpen, GAP);
    const { whileOpen } = this;
    whileOpen.message(EventConst.GET_ARENA_DIANFENG_DEFEND, this.getDianfengDefend);
    whileOpen.message(EventConst.SET_ARENA_DIANFENG_DEFEND, this.setDianfengDefend);
    whileOpen.message(EventConst.MOVE_UP, this.moveUp);
    whileOpen.message(EventConst.MOVE_DOWN, this.moveDown);
    // What was asked for before has got lost with the line.
    whileOpen.event(GameEvent.RECONNECT_SUCCESS, () => this.isLoaded || this.ask());
    this.ask();
  }

  private ask(): void {
    this.proxy.reqZhenrong(this.mode.kind);
  }
  /** Asks again for teams that haven't come. */
  private get mayEdit(): boolean {
    if (this.isReady && !this.isLoaded) this.ask();
    return this.isReady && this.isLoaded;
  }

  private rowOf(num: number): DFLineupItem | undefined {
    return this.rows.find((row) => row.num === num);
  }
  private get inOrder(): DFLineupItem[] {
    return [...this.rows].sort((a, b) => a.num - b.num);
  }

  setAttackLineup({ ty, combat, pos, chariot_ids }: LineupReply): void {
    if (!this.isShow() || Number(ty) !== this.mode.kind) return;
    this.isLoaded = true;
    this.combatTxt.text = String(combat);
    for (const row of this.rows) {
      const petId = Number(chariot_ids?.[row.num - 1]) || 0;
      row.showDFZhenrong({ heroStr: this.getHeros(pos, row.num), petId }, this.heroListDataObj);
    }
  }

  /** The heroes of a team, as they are saved. */
  getHeros(pos: LineupReply['pos'] | undefined, num: number): string {
    return Array.from({ length: PLACES }, (_, at) => pos?.[PLACES * (num - 1) + at] || 0).join('_');
  }

  // One team

  getDianfengDefend(num: number): void {
    if (!this.rowOf(num) || !this.mayEdit) return;
    const { inOrder } = this;
    App.ControllerManager.open('BattleLineupController2', {
      type: BattleTypeCons.ARENA,
      lineupType: ARENA_DIANFENG_DEFEND,
      cType: this.mode.kind,
      data: {
        combat: 0,
        pos: inOrder.flatMap(({ heroUrid }) => heroUrid.split('_')),
        chariot_ids: inOrder.map(({ petId }) => petId),
        num,
        data: this.arg,
      },
    });
  }

  setDianfengDefend(team: TrioTeam & { num: number }): void {
    this.rowOf(team.num)?.showDFZhenrong(team, this.heroListDataObj);
    this.combatTxt.text = String(this.rows.reduce((sum, { combat }) => sum + combat, 0));
  }

  // Their order

  moveUp(num: number): void {
    this.move(num, -1);
  }
  moveDown(num: number): void {
    this.move(num, 1);
  }
  private move(num: number, by: 1 | -1): void {
    if (this.mayEdit && moveRow(this.rows, num, by, GAP, SLIDE)) this.isSetPos = true;
  }

  // Saving

  private save(): boolean {
    const { inOrder } = this;
    return this.proxy.saveZhenrong(
      this.mode.kind,
      inOrder.map(({ heroUrid }) => heroUrid).join('_'),
      inOrder.map(({ petId }) => petId).join('_'),
    );
  }

  /** The fight follows on the saving. */
  saveLineup(): void {
    if (!this.mayEdit || inFlight.has(ProtocolType.ARENACHAMPION_FIGHTARENACHAMPION_UP)) return;
    this.skip.store();
    BattleUtils.isSaodang = this.isSkip;
    this.save();
  }

  protected override leave(): void {
    if (this.isReady) this.onBackHandle();
  }
  onBackHandle(): void {
    if (this.IsFirstEnter) {
      const arena = this._controller;
      whenAgreed(words.leaveNowYouNeed190540, () => arena.leave());
      return;
    }
    // While the last order is still being saved, this one has to wait.
    if (this.isSetPos && this.arg.type !== ATTACK && !this.save()) return;
    this.isSetPos = false;
    super.leave();
  }

  protected override leaveAtOnce(): void {
    const arena = this._controller;
    super.leaveAtOnce();
    arena.endUnseen();
  }
}
defineClass('DFLineupView', DFLineupView);
