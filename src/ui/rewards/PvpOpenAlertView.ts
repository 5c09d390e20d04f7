import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { OpenedWith } from '#core/peers';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType } from '#data/FunctionType';
import { LangType } from '#data/LangType';
import type { RewardMap } from '#data/PrizeParser';
import { BasePvpBossList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { PvpOpenAlertVo } from '#ui/tips/records';
import { TipWindow } from '#ui/tips/TipWindow';
import type { PvpOpenAlertSkin } from './BossSkins';

export interface PvpOpenAlertView extends Parts<typeof PvpOpenAlertSkin> {}

/** A day of the week by its message, and a time. */
type Moment = [day: number, time: string];

interface Contest {
  name: number;
  opens: Moment;
  closes: Moment;
  about: number;
  /** The kinds of its rewards; how many there are depends on the player's place. */
  prizes?: object;
  /** Its season, in server seconds. Without one it runs at the same time each week. */
  begin?: () => number | undefined;
  end?: () => number | undefined;
  go: number;
  func?: number;
  /** What those see who don't take part. */
  watch?: OpenedWith<'CrossServerPVPController'>[0];
}

const GO = words.go368164;
const TAKES_PART = words.fightNow368165;
const small = FunctionType.crossServerPVPSmall;
const big = FunctionType.crossServerPVPBig;
const cup = { p: { 17: [0] }, d: [0] };
/** Both cups count points from Wednesday on, and the rest is fought on Friday and Saturday. */
const points = {
  opens: [words.wednesday368173, '08:00'],
  closes: [words.thursday368174, '22:00'],
} satisfies Partial<Contest>;
const knockout = {
  opens: [words.friday368175, '12:00'],
  closes: [words.saturday368176, '20:00'],
} satisfies Partial<Contest>;
const ranks = { showRankView: 1 };
const bracket = { showZDView: 1 };

const contests: Record<number, Contest> = {
  10: {
    name: words.trioArena23300,
    opens: [words.friday368175, '00:00'],
    closes: [words.sunday368177, '24:00'],
    about: 0,
    prizes: { p: { 16: [0] }, d: [0], g: [0] },
    begin: () => GlobalData.DFArenaCacheData?.d,
    end: () => GlobalData.DFArenaCacheData?.e,
    go: GO,
  },
  11: {
    name: words.teamArena306035,
    opens: [words.tuesday368172, '00:00'],
    closes: [words.thursday368174, '24:00'],
    about: 0,
    prizes: { p: { 17: [0] }, d: [0], g: [0] },
    begin: () => GlobalData.ZDArenaCacheData?.i,
    end: () => GlobalData.ZDArenaCacheData?.c,
    go: GO,
  },
  2: {
    name: words.worldBoss306528,
    opens: [words.monday368171, '00:00'],
    closes: [words.tuesday368172, '24:00'],
    about: words.theMoreDamageYou368179,
    go: GO,
    func: FunctionType.WorldBoss,
  },
  3: {
    name: words.crossServerCup306529,
    ...points,
    about: words.gatherPointsTodayThe368180,
    prizes: cup,
    go: words.seeRanking368167,
    func: small,
    watch: ranks,
  },
  4: {
    name: words.crossServerCup306529,
    ...knockout,
    about: words.backYourFavoritesWith368181,
    prizes: cup,
    go: words.seeBracket368166,
    func: small,
    watch: bracket,
  },
  6: {
    name: words.grandCrossServerCup306530,
    ...points,
    about: words.theBiggestCupOf368182,
    prizes: cup,
    go: words.seeRanking368167,
    func: big,
    watch: ranks,
  },
  7: {
    name: words.grandCrossServerCup306530,
    ...knockout,
    about: words.backYourFavoritesWith368181,
    prizes: { ...cup, c: { 14: [0] } },
    go: words.seeBracket368166,
    func: big,
    watch: bracket,
  },
};
const WORLD_BOSS = 2;

const message = (id: number): string => (id ? BaseMessagesList.getMessage(id) : '');
const moment = ([day, time]: Moment): string => `${message(day)}<font color=0x00ff00>${time}</font>`;
/** A time of the server's, by the phone's clock. */
const momentAt = (seconds: number): Moment => [
  words.monday368171 + ((new Date(seconds * 1000).getDay() + 6) % 7),
  App.DateUtils.getFormatBySecond(seconds * 1000, 6),
];
const [HOUR, DAY] = [60, 24 * 60];
/** The same for one that the server's clock shows each week: its midnight tells how far the phone's is ahead of it. */
const byPhone = (weekly: Moment): Moment => {
  const { mRefreshTime } = App.ActData;
  const midnight = new Date(mRefreshTime * 1000);
  const ahead = mRefreshTime ? ((midnight.getHours() * HOUR + midnight.getMinutes() + DAY / 2) % DAY) - DAY / 2 : 0;
  if (!ahead) return weekly;
  const [day, time] = weekly;
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const at = (day - words.monday368171 + 7) * DAY + hours * HOUR + minutes + ahead;
  const two = (count: number): string => String(Math.floor(count)).padStart(2, '0');
  return [words.monday368171 + (Math.floor(at / DAY) % 7), `${two((at % DAY) / HOUR)}:${two(at % HOUR)}`];
};
const takesPart = (): boolean => App.CrossData.matchData?.s_playerState === 1;

const pictureOf = (type: number): string => `pvpopen_type${type}`;

/** A contest of players has opened. */
export class PvpOpenAlertView extends TipWindow {
  protected override readonly skinFile = 'PvpOpenAlertSkin';
  protected override readonly closesBeside = false;
  private type = 0;

  override loadResource(onLoaded: () => void, onCreated: () => void): void {
    const [{ s_type_id: type }] = this.openArgs as [PvpOpenAlertVo];
    this.setResources([], [pictureOf(type)]);
    super.loadResource(onLoaded, onCreated);
  }

  override initUI(): void {
    super.initUI();
    this.prizeList.each = (cell) => cell.showHideNumTxt(false);
    this.whenReady(this.closeBtn, () => this.leave());
    this.whenReady(this.goBtn, this.go);
  }

  override open({ s_type_id: type }: PvpOpenAlertVo): void {
    super.open();
    this.type = type;
    for (const part of [this.ts_descTxt0, this.ts_descTxt1, this.ts_descTxt2, this.timeTxt]) part.visible = false;
    this.prizeList.rewards = [];
    const contest = contests[type];
    if (!contest) return;
    const art = pictureOf(type);
    this.typeImg.source = art;
    this.bgTitle.source = LangType.getLangSuffix(`${art}_t`, GlobalData.LANGUAGE);
    this.titleTxt.msg = contest.name;
    this.describe(contest);
    this.showPrize(type === WORLD_BOSS ? this.bossPrize() : (contest.prizes as RewardMap));
    this.goBtn.msg = contest.watch && takesPart() ? TAKES_PART : contest.go;
    if (contest.end) this.showTime(contest.end);
  }

  private describe({ about, begin, end, ...weekly }: Contest): void {
    const parse = (markup: string) => BaseMessagesList.getParser(markup);
    const [from, to] = [begin?.(), end?.()];
    const opens = from ? momentAt(from) : byPhone(weekly.opens);
    const closes = from && to ? momentAt(to - 1) : byPhone(weekly.closes);
    this.ts_descTxt0.visible = this.ts_descTxt1.visible = true;
    this.ts_descTxt0.runs = parse(`${moment(opens)} ~ ${moment(closes)}`);
    if (this.type === WORLD_BOSS)
      this.ts_descTxt1.runs = parse(BaseMessagesList.getRichTextId(words.oneBossAgainstMany368178));
    else this.ts_descTxt1.msg = words.fightYourWayUp368170;
    this.ts_descTxt2.visible = about > 0;
    if (about) this.ts_descTxt2.msg = about;
  }

  /** Those of the boss that is there now. */
  private bossPrize(): string | null {
    const { matchId, bossData } = App.CrossData;
    return matchId === WORLD_BOSS ? (BasePvpBossList.getInfo(bossData?.c?.b ?? 0)?.show_prize ?? null) : null;
  }
  showPrize(map: RewardMap | string | null): void {
    this.prizeList.rewards = map ?? [];
  }

  private showTime(end: () => number | undefined): void {
    const draw = (): void => {
      const left = (end() ?? 0) - App.getServerTime();
      this.timeTxt.visible = left > 0;
      if (left > 0) this.timeTxt.text = App.DateUtils.getFormatBySecond(left, 1);
    };
    draw();
    if (this.timeTxt.visible) this.whileOpen.timer(1000, 0, draw);
  }

  private go(): void {
    const contest = contests[this.type];
    this.leave(() => {
      if (!contest) return;
      if (!contest.func) {
        App.ControllerManager.open('ArenaControl');
        return;
      }
      App.CrossData.crossFuncId = contest.func;
      App.ControllerManager.open('CrossServerPVPController', takesPart() ? undefined : contest.watch);
    });
  }
}
defineClass('PvpOpenAlertView', PvpOpenAlertView);
