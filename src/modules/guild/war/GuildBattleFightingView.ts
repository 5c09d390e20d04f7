import { App } from '#core/App';
import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { pause } from '#core/taps';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { ScreenView } from '#ui/ScreenView';
import { GuildBattleEnemyUnit, GuildBattleMemberUnit } from './FighterRow';
import type { GuildBattleController } from './GuildBattleController';
import type { GuildBattleFightingSkin } from './GuildBattleFighterSkins';
import { clearGuilds, drawRoundGuild } from './versus';

const LAST_ROUND = 2;
const ENEMIES = 1;
const GUARD = 300;

export interface GuildBattleFightingView extends Parts<typeof GuildBattleFightingSkin> {}

/** The last round: who has fought for both guilds, and how. */
export class GuildBattleFightingView extends ScreenView<GuildBattleController> {
  protected readonly skinFile = GlobalData.isPad ? 'GuildBattleFightingPadSkin' : 'GuildBattleFightingSkin';
  protected override readonly topBar = !GlobalData.isPad;
  mType = LAST_ROUND;
  private tabs: ButtonGroup | null = null;

  override initUI(): void {
    super.initUI();
    for (const list of [this.myList, this.enemyList]) this.hearTaps(list);
  }

  /** Each list minds its own quick taps. */
  private hearTaps(list: List): void {
    const mayTap = pause(GUARD);
    list.addEventListener(TouchEvent.TAP, ({ target }: TouchEvent) => {
      let row = target as Node | null;
      while (row && !(row instanceof GuildBattleMemberUnit || row instanceof GuildBattleEnemyUnit)) row = row.parent;
      const vo = row?.data;
      if (!row || !vo || target !== row.uBtnRecord || !mayTap()) return;
      App.ViewManager.open(ViewConst.GuildBattleNoteView, [vo.mRoundType, vo.mGuildID, vo.mUid]);
    });
  }

  override open(type = LAST_ROUND): void {
    super.open();
    this.mType = type;
    const map = App.ViewManager.getView(ViewConst.GuildBattleMainView);
    map?.setVisible(false);
    this.whileOpen.add(() => map?.setVisible(true));
    this.timeC.visible = false;
    clearGuilds(this);
    for (const side of [1, 2] as const) this[`powerTxt${side}`].visible = this[`powerImg${side}`].visible = false;
    this.tabs = makeTabs(this.tabC, [words.ourSide190316, words.enemies21424], () => this.showList());
    this.tabs.selectIndex = ENEMIES;
    this.whileOpen.add(() => this.tabs?.dispose());
    this.showList();
    this.emptyAtClose(this.myList, this.enemyList);
    this.whileOpen.event(GameEvent.GUILDBATTLE_SHOWFIGHT, this.draw);
    this.proxy.req12071(type);
  }

  private showList(): void {
    const isTheirs = this.tabs?.selectIndex === ENEMIES;
    this.myScr.visible = !isTheirs;
    this.enemyScr.visible = isTheirs;
  }

  private draw(): void {
    const { mLastFightVo: round } = this.proxy.guildBattleVo;
    if (!round) return;
    // Until the next round there is time to learn from this one.
    this.timeC.visible = round.mDate > App.getServerTime();
    this.countDown(this.uTxtTime, round.mDate, () => (this.timeC.visible = false));
    drawRoundGuild(this, 1, round.mMyGuildInfo);
    drawRoundGuild(this, 2, round.mEnemyGuildInfo);
    if (round.mIsBye) say(words.noRivalGuildIn21449);
    for (const [list, Row, scroller, team] of [
      [this.myList, GuildBattleMemberUnit, this.myScr, round.mMyTeam],
      [this.enemyList, GuildBattleEnemyUnit, this.enemyScr, round.mEnemyTeam],
    ] as const) {
      scroller.toStart();
      fillList(list, Row, team ?? []);
    }
  }
}
defineClass('GuildBattleFightingView', GuildBattleFightingView);
