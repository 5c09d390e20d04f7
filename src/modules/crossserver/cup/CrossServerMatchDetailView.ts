import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BattleTypeCons } from '#data/enums';
import { messageWith } from '#data/messageWith';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { playReport } from '#modules/battle/api';
import { PopUp } from '#ui/PopUp';
import type { CrossServerPVPController } from './CrossServerPVPController';
import { worded } from './CrossServerInfoItem';
import { type Detail, fromPairing, fromRecord, hasWon } from './detail';
import type * as Skins from './DetailSkins';
import { HeroRow } from './HeroRow';
import { PairCards } from './PairCards';
import type { MatchRecord, Pairing, Slot } from './replies';

const PLACES = 6;
const [SMALL, BIG] = [3, 4] as const;
/** The window is as high as its fights ask for. */
const [LOW, HIGH] = [690, 880];
const smallCup = [3, 4, 5];

/** Shows a fight of the cup again; `this.whileOpen.add(…)` lets go of it. */
const watchCup = (report: string, isSmall = smallCup.includes(App.CrossData.matchId)): (() => void) =>
  playReport(report, BattleTypeCons.CROSS_SERVER_MATCH, undefined, { report_ty: isSmall ? SMALL : BIG });

type TeamPlace = Component & Parts<typeof Skins.CrossServerMatchDetailItem3Skin>;

/** A team in one of the fights. */
export class CrossServerMatchDetailItem3 {
  private readonly heroes: HeroRow;

  constructor(private readonly place: TeamPlace) {
    this.heroes = new HeroRow(place.heroC);
  }
  /** When mirrored, the badge lies behind the heroes. */
  setData(slots: readonly Slot[], game: number, attacks: boolean, wins: boolean, isMirrored: boolean): void {
    const { badgeImg, winImg, heroC } = this.place;
    badgeImg.source = worded(attacks ? 'crossPVP_jinggong' : 'crossPVP_fangshou');
    [badgeImg.x, heroC.x] = isMirrored ? [382, 4] : [4, 54];
    winImg.source = worded('crossPVP_win');
    winImg.visible = wins;
    this.heroes.show(slots.slice(PLACES * game, PLACES * (game + 1)));
  }
  dispose(): void {
    this.heroes.clear();
  }
}

type GamePlace = Component & Parts<typeof Skins.CrossServerMatchDetailItem2Skin>;

/** One of the fights. */
export class CrossServerMatchDetailItem2 {
  private readonly teams: readonly CrossServerMatchDetailItem3[];
  private report = '';

  constructor(
    private readonly place: GamePlace,
    private readonly watch: (report: string) => void,
  ) {
    this.teams = [place.team1, place.team2].map((team) => new CrossServerMatchDetailItem3(team as TeamPlace));
    place.playBtn.addEventListener(TouchEvent.TAP, this.play, this);
  }
  private play(): void {
    if (this.report) this.watch(this.report);
  }

  setData([first, other]: Detail['teams'], report: string | undefined, game: number, results: readonly number[]): void {
    this.report = report ?? '';
    this.place.numTxt.text = messageWith(words.fight430002, game + 1);
    const [attacks, wins] = [game !== 1, hasWon(results, game)];
    this.teams[0]?.setData(first, game, attacks, wins, false);
    this.teams[1]?.setData(other, game, !attacks, !wins, true);
  }
  dispose(): void {
    this.place.playBtn.removeEventListener(TouchEvent.TAP, this.play, this);
    for (const team of this.teams) team.dispose();
  }
}

export interface CrossServerMatchDetailItem1 extends Parts<typeof Skins.CrossServerMatchDetailItem1Skin> {}

/** Who has met, what each has won, and the fights. */
export class CrossServerMatchDetailItem1 extends Component {
  private readonly cards: PairCards;
  private readonly games: readonly CrossServerMatchDetailItem2[];

  constructor(watch: (report: string) => void) {
    super('CrossServerMatchDetailItem1Skin');
    this.cards = new PairCards(this);
    this.games = [this.game1, this.game2, this.game3].map(
      (game) => new CrossServerMatchDetailItem2(game as GamePlace, watch),
    );
  }

  /** A pairing; gives the number of its fights. */
  setData1(pairing: Pairing): number {
    this.cards.draw(pairing);
    return this.draw(fromPairing(pairing));
  }
  /** A record: its owner stands above, whoever attacked first. */
  setData2(record: MatchRecord): number {
    this.cards.upper.setData1(record.u_data, Number(record.w) === 1);
    this.cards.lower.setData1(record.o_data, Number(record.w) !== 1);
    return this.draw(fromRecord(record));
  }

  private draw({ reports, results, teams, score }: Detail): number {
    this.scoreTxt1.text = String(score[0]);
    this.scoreTxt2.text = String(score[1]);
    this.game3.visible = reports.length > 2;
    this.games.forEach((game, at) => {
      if (at < 2 || this.game3.visible) game.setData(teams, reports[at], at, results);
    });
    return reports.length;
  }

  dispose(): void {
    this.cards.dispose();
    for (const game of this.games) game.dispose();
    this.parent?.removeChild(this);
  }
}

export interface CrossServerMatchDetailView extends Parts<typeof Skins.CrossServerMatchDetailSkin> {}

/** A match of the knockout that is over, fight by fight. */
export class CrossServerMatchDetailView extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerMatchDetailSkin';
  protected override readonly isBig = true;

  override open([match, kind]: readonly [Pairing, 1] | readonly [MatchRecord, 2]): void {
    const item = new CrossServerMatchDetailItem1((report) => this.whileOpen.add(watchCup(report)));
    const games = kind === 1 ? item.setData1(match) : item.setData2(match);
    const height = games > 2 ? HIGH : LOW;
    Object.assign(this.group, { height });
    super.open();
    this.itemC.addChild(item);
    this.itemC.height = games > 2 ? 986 : 800;
    this.whileOpen.add(() => item.dispose());
  }
}
defineClass('CrossServerMatchDetailView', CrossServerMatchDetailView);
