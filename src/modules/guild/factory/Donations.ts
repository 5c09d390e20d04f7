import { App } from '#core/App';
import { countDown } from '#core/countDown';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseGuildLevelList, BaseGuildMillList, BaseGuildMvitalityPrizesList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { TouchEvent } from '#engine/touch';
import type { GuildProxy } from '#modules/guild/GuildProxy';
import { say } from '#ui/alerts/say';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { GuildDonateAwardItem, GuildDonateItem } from './GuildDonateItems';
import type { GuildFactoryView } from './GuildFactoryView';
import type { DonationState } from './replies';

const CHESTS = 4;
/** The last chest is larger, and stands further left. */
const [LARGE, LEFT] = [2, 38];
const DAY = 24 * 3600;
/** Where the next level stands, and the last one alone. */
const [NEXT, ALONE] = [318, 159];

/** The workshop's second tab: what the guild has given today, what that opens, and three ways to give. */
export class Donations {
  private chests: GuildDonateAwardItem[] = [];
  private levels: GuildDonateItem[] = [];
  private stop: (() => void) | null = null;
  /** 0 while the player may still give; -1 until the server has said. */
  private given = -1;

  constructor(
    private readonly view: GuildFactoryView,
    private readonly proxy: GuildProxy,
  ) {}

  /** Draws it, and tells whether there is something to do. */
  draw(state: DonationState): boolean {
    this.clearLevels();
    const { cacheShowData } = this.proxy;
    if (!cacheShowData) return false;
    this.given = Number(state.b);
    const most = BaseGuildLevelList.getInfo(cacheShowData.f)?.mill_energy ?? 0;
    const { vitBar } = this.view;
    vitBar.labelFunction = () => `${state.d}/${most}`;
    vitBar.maximum = Math.max(1, most);
    vitBar.value = Math.min(state.d, most);
    this.drawChests(state, most);
    this.drawLevels(state.c);
    const mayGive = this.given === 0 && this.waitFor(Number(state.e) || 0);
    const { donateBtn1, donateBtn2, donateBtn3 } = this.view;
    for (const button of [donateBtn1, donateBtn2, donateBtn3]) button.enabled = mayGive;
    // Chests open for those who have given; newcomers haven't yet.
    return mayGive || (this.given !== 0 && this.chests.some(({ isDue }) => isDue));
  }

  private drawChests({ a: got, d: vitality }: DonationState, most: number): void {
    this.clearChests();
    const { awardC } = this.view;
    const taken = Object.values(got ?? {});
    for (let number = 1; number <= CHESTS; number += 1) {
      const row = BaseGuildMvitalityPrizesList.getInfo(number);
      if (!row) continue;
      const chest = new GuildDonateAwardItem();
      chest.got_state = Number(taken.find(({ a }) => Number(a) === number)?.b ?? 0);
      chest.score = Math.round(most * row.percent);
      chest.state = vitality >= chest.score ? 1 : 0;
      chest.type = number === CHESTS ? LARGE : 1;
      chest.vo = row;
      chest.x = awardC.width * row.percent - chest.width / 2 - (number === CHESTS ? LEFT : 0);
      chest.addEventListener(TouchEvent.TAP, () => this.onAwardItem(chest));
      this.chests.push(awardC.addChild(chest));
    }
  }

  private drawLevels(exp: number): void {
    const { millC, millArrowImg } = this.view;
    const now = BaseGuildMillList.GetInfoFormExp(BaseGuildMillList.GetInfoByExp(exp)?.level ?? 1);
    const next = now && BaseGuildMillList.GetInfoFormExp(now.level + 1);
    millArrowImg.visible = !!next;
    for (const entry of [now, next]) {
      if (!entry) continue;
      const item = new GuildDonateItem();
      item.currExp = exp - entry.min_exp;
      item.isCurrLevel = entry === now && !!next;
      item.vo = entry;
      item.takesTouch = false;
      item.x = entry === next ? NEXT : next ? 0 : ALONE;
      this.levels.push(millC.addChild(item));
    }
  }

  /** Newcomers give from their second day on. True when that has come. */
  private waitFor(joined: number): boolean {
    const { joinTxt } = this.view;
    const end = joined + DAY;
    this.stop?.();
    this.stop = null;
    joinTxt.text = '';
    if (end <= App.getServerTime()) return true;
    const text = BaseMessagesList.getMessage(words.youCanDonateIn21381);
    const show = (left: number): string => (left > 0 ? `${text} ${App.DateUtils.getFormatBySecond(left, 1)}` : '');
    this.stop = countDown(joinTxt, end, { show, done: () => this.proxy.req12043() });
    return false;
  }

  operDonate(option: number): void {
    whenAgreed(words.makeThisDonation21305, () => this.proxy.req12045(option));
  }

  private onAwardItem({ isDue, vo }: GuildDonateAwardItem): void {
    if (!vo) return;
    if (!isDue)
      App.ViewManager.open(ViewConst.CommonPrizeView, [
        vo.prizes,
        BaseMessagesList.getMessage(words.rewardPreview21427),
      ]);
    else if (this.given === 0) say(words.donateOnceThenThe21626);
    else this.proxy.req12049(vo.auto_id);
  }

  private clearChests(): void {
    for (const chest of this.chests.splice(0)) chest.dispose();
  }
  private clearLevels(): void {
    for (const level of this.levels.splice(0)) level.dispose();
  }

  clear(): void {
    this.stop?.();
    this.stop = null;
    this.clearChests();
    this.clearLevels();
  }
}
