import { defineClass } from '#core/classes';
import { App } from '#core/App';
import { disposeRows } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LineupTypeCons } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import type { TeamHallSkin } from '#modules/arena/TeamHallSkins';
import { ArenaUtil } from '#modules/arena/api';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { emptiedByTap } from './emptiedByTap';
import type { Hall, HallTeam } from './replies';
import { type OpenTeam, TeamHallItem } from './TeamHallItem';

const PAGE = 10;

const openTeam = (team: HallTeam): OpenTeam => ({
  needPower: team.ta,
  currentCombat: team.tb,
  teamName: team.tc,
  teamId: team.td,
  currentTeamInfo: team.te,
  auto_join: team.auto_join,
  auto_fight: team.imf,
});

export interface TeamHallView extends Parts<typeof TeamHallSkin> {}

/** Where a player without a team finds one, or founds one. */
export class TeamHallView extends PopUp<ArenaControl> {
  protected readonly skinFile = 'TeamHallSkin';
  protected override readonly isBig = true;
  override isShowMask = true;
  /** All teams that were told. */
  private hall: Hall | null = null;
  private page = 1;

  override initUI(): void {
    super.initUI();
    this.searchTxt.prompt = BaseMessagesList.getMessage(words.enterATeamId190019);
    emptiedByTap(this.searchTxt);
    this.whenReady(this.searchBtn, this.search);
    this.whenReady(this.refreshBtn, () => {
      this.refreshDown(this.hall);
      // All were seen: others may look for members by now.
      if (this.page === 1) this.proxy.reqShowTeamHallUp(false);
    });
    this.whenReady(this.createBtn, () => App.ViewManager.open(ViewConst.TeamCreateView));
    this.whenReady(this.inviteBtn, () => App.ViewManager.open(ViewConst.ReceiveTeamInviteView));
  }

  override open(hall: Hall): void {
    super.open();
    this.emptyAtClose(this.teamList);
    this.searchTxt.text = '';
    this.showAllTeam(hall);
    this.whileOpen.renewal(() => this.proxy.reqShowTeamHallUp(false));
    // Teams ask for power: that of the line-up which fights here.
    this.proxy.reqZhenrong(LineupTypeCons.ARENA_TEAM_DEFEND);
    this.setInvitedRedDotState(ArenaUtil.invitedNumber);
  }

  showAllTeam(hall: Hall): void {
    this.hall = hall;
    this.showPage(1);
  }
  /** The next teams of those that were told; after the last ones the first. */
  refreshDown(hall: Hall | null): void {
    this.hall = hall;
    this.showPage(this.page < this.pages ? this.page + 1 : 1);
  }

  private get teams(): readonly HallTeam[] {
    return Object.values(this.hall?.a.lst ?? []);
  }
  private get pages(): number {
    return Math.ceil(this.teams.length / PAGE);
  }
  private showPage(page: number): void {
    this.page = page;
    const shown = this.teams.slice(PAGE * (page - 1), PAGE * page).map(openTeam);
    disposeRows(this.teamList);
    fillList(this.teamList, TeamHallItem, shown, this.nothing);
  }

  /** The dot stands at each count that is told. */
  setInvitedRedDotState(count?: number): void {
    this.redDot.visible = count !== undefined && count !== null;
  }

  private search(): void {
    const id = this.searchTxt.text.trim();
    if (!id) say(words.enterATeamId190270);
    else if (!/^\d+$/.test(id)) say(words.aTeamsIdHas21042);
    else this.proxy.reqApplyJoinTeamUp(Number(id));
  }

  /** What has changed here is seen on the arena's screen. */
  protected override leaveAtOnce(): void {
    this.proxy.reqShowZuduiUp();
    super.leaveAtOnce();
  }
}
defineClass('TeamHallView', TeamHallView);
