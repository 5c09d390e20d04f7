import { disposeRows } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { GoodsCons, ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMallList } from '#data/tables';
import type { Label } from '#engine/Label';
import type { RowClass } from '#engine/List';
import type { Parts } from '#engine/parts';
import { Portrait } from '#ui/cells/Portrait';
import { fillList } from '#ui/kit/fillList';
import { ScreenView } from '#ui/ScreenView';
import { showHelp } from '#ui/tips/showHelp';
import type { ArenaControl } from './ArenaControl';
import type { ArenaHGSkin } from './ArenaHGSkins';
import type { ArenaRankVO } from './ArenaRankVO';
import { ArenaUtil } from './ArenaUtil';
import { hasWeekPrize, weekOf } from './weekPrizes';
import { fitScreen } from './fitScreen';
import { seasonCaption } from './seasonCaption';
import { buyTickets } from './ways';

/** How long rank and points run to their new values. */
const ROLL = 1000;

/** Lets a rank or points run from what was drawn before to their new value, where somebody sees it. */
export function roll(text: Label, from: number | null, to: number): void {
  if (from === null || from === to || !text.stage) text.text = String(to);
  else ArenaUtil.startScale(text, ROLL, from, to);
}

/** What a player has reached in an arena. */
export interface Standing {
  rank: number;
  score: number;
  power: number;
  tickets: number;
}

export interface ArenaScreen extends Omit<Parts<typeof ArenaHGSkin>, 'ziyouTimeTxt'> {}

/**
 * What the arenas of one against one and of three against three have in common: the player's own place, tickets, a
 * season and everybody's standings.
 */
export abstract class ArenaScreen extends ScreenView<ArenaControl> {
  override hidesTown = true;
  protected override readonly topBar = true;
  /** Tickets, as they are shown. */
  myNum = 0;
  protected abstract readonly rules: number;
  /** Whose weekly rewards it has, as `weekPrizes` numbers them. */
  protected abstract readonly arena: number;
  protected abstract readonly rowClass: RowClass;
  private portrait: Portrait | null = null;

  override initUI(): void {
    super.initUI();
    fitScreen(this.mainC);
    for (const part of [this.countDownLabel, this.seasonTime, this.myRankTxt, this.myScoreTxt, this.zhanliTxt])
      part.text = '';
    this.myNumTxt.text = '';
    this.portrait = new Portrait(this.headC, 0.79);
    this.onTap(this.shuoBtn, () => showHelp(this.rules));
    this.onTap(this.addNumBtn, () => buyTickets());
    this.onTap(this.backBtn, () => this._controller.back(this));
  }

  /** The label with the season's time. */
  protected abstract get seasonTime(): Label;
  /** The season, in server seconds, once it is known. */
  protected abstract get season(): readonly [begin: number, end: number] | null;

  override open(): void {
    super.open();
    const { whileOpen } = this;
    this.emptyAtClose(this.rankList);
    this.portrait?.show(GlobalData.selfRoleVo.txid);
    whileOpen.add(() => this.portrait?.clear());
    whileOpen.message(EventConst.BUY_SUCCESS, this.buySuccessHandler);
    whileOpen.timer(1000, 0, this.timeHandler);
    this.showButtonDian(this.prizeBtn, false);
    this.timeHandler();
  }

  protected timeHandler(): void {
    const { season } = this;
    if (season) seasonCaption(this.countDownLabel, this.seasonTime, ...season);
  }

  /** `last` is what was drawn before: from there rank and points run to their new values. */
  protected showOwn(own: Standing, last: { rank: number | null; score: number | null }): void {
    roll(this.myRankTxt, last.rank, own.rank);
    roll(this.myScoreTxt, last.score, own.score);
    this.zhanliTxt.text = String(own.power);
    this.showTickets(own.tickets);
  }

  protected showStandings(standings: readonly ArenaRankVO[]): void {
    disposeRows(this.rankList);
    if (this.isShow())
      fillList(
        this.rankList,
        this.rowClass,
        [...standings].sort((a, b) => a.rank - b.rank),
      );
  }

  setRedPoint(): void {
    this.showButtonDian(this.prizeBtn, hasWeekPrize(this.arena));
    this.showButtonDian(this.recordBtn, !!weekOf(this.arena)?.d);
  }

  private showTickets(count: number): void {
    this.myNum = ArenaUtil.tickets = count;
    this.myNumTxt.text = String(count);
  }

  buySuccessHandler(row: number, count: number): void {
    const [bought] = PrizeParser.parse(BaseMallList.getInfo(row)?.prizes);
    if (bought?.type === ResType.Prop && bought.id === GoodsCons.PROP_9) this.showTickets(this.myNum + count);
  }
}
