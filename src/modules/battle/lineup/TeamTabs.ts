import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { LineupTypeCons as Lineup } from '#data/enums';
import { EventConst } from '#data/EventConst';
import * as words from '#data/words';
import type { BattleLineupView2 } from './BattleLineupView2';
import { BattleLineupUtil } from './BattleLineupUtil';
import { type LineupArg, isThreeTeams } from './fightRequests';
import { type ShownTeams, teamOf, withTeam } from './threeTeams';

const [NEXT_TEAM, SAVE] = [words.next306547, words.save20203];

/** Three teams are set one after the other; the editor shows one of them. */
export class TeamTabs {
  private readonly tabs: ButtonGroup;

  constructor(private readonly view: BattleLineupView2) {
    this.tabs = new ButtonGroup(view.colorGroupExt).onChoice(
      () => this.show(),
      () => this.isSet(),
    );
  }

  get isOn(): boolean {
    return this.view.arg !== null && isThreeTeams(this.view.arg);
  }
  /** The team that is shown, from 1 on. */
  get team(): number {
    return this.isOn ? Number(this.teams.num) || 1 : 1;
  }
  /** What the editor was opened with. */
  private get teams(): ShownTeams {
    return this.view.arg?.data as ShownTeams;
  }

  open(): void {
    this.view.colorGroupExt.visible = this.isOn;
    this.tabs.setSelectIndex(this.team - 1);
    this.drawLabel();
  }

  private drawLabel(): void {
    this.view.saveBtn0.msg = this.isOn && this.team < 3 ? NEXT_TEAM : SAVE;
  }

  private isSet(): boolean {
    const [hasHeroes] = this.view.getHeroStr();
    if (!hasHeroes) this.view.warnEmpty();
    return Boolean(hasHeroes);
  }

  /** Keeps the team that was shown and shows the chosen one. */
  private show(): void {
    const { view, teams } = this;
    teams.pos = withTeam(teams.pos, this.team, view.getHeroStr()[1]);
    teams.chariot_ids = BattleLineupUtil.petLineup ?? [];
    teams.num = this.tabs.selectIndex + 1;
    view.reqZhenrongDown(teams);
    view.sumCombat();
    this.drawLabel();
  }

  /** Goes on to the next team, and after the last one hands over or saves all three. */
  save({ cType }: LineupArg, heroes: string): void {
    const { view } = this;
    if (this.team < 3) {
      view.battleTime = this.tabs.lastTime = -Infinity;
      this.tabs.selectIndex = this.team;
      return;
    }
    const all = withTeam(this.teams.pos, 3, heroes);
    const pets = [0, 1, 2].map((team) => BattleLineupUtil.battlePetId(team));
    for (const num of [1, 2, 3]) {
      const team = { num, heroStr: teamOf(all, num), petId: pets[num - 1] };
      App.MessageCenter.dispatch(EventConst.SET_ARENA_DIANFENG_DEFEND, team);
    }
    if (cType === Lineup.ARENA_DIANFENG_DEFEND || cType === Lineup.CROSS_SERVER_PVP_KNOCKOUT)
      view.keep(cType, all.join('_'), pets.join('_'));
    view.closeEditor();
  }

  dispose(): void {
    this.tabs.dispose();
  }
}
