import { effects } from '#core/effects';
import { App } from '#core/App';
import { ComponentBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GoodsTypeCons } from '#data/enums';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { defineWindow, type WonderfulActController } from '#modules/activity/api';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { prizesOf, resultsOf, totalOf } from './extras';
import { MAP, type PrizesReply } from './replies';
import type { CanyonTenPrizeItemSkin, CanyonTenPrizeSkin } from './TenSkins';

const [TEN, BINGO, SLIDE] = [10, 3, 300];
/** From row to row: as they come in one by one, and all at once. */
const [PITCH, PITCH_AT_ONCE] = [100, 105];
/** The last row is higher. */
const TOTAL = 156;
/** An answer that doesn't come keeps nobody here. */
const PATIENCE = 10_000;
const text = (id: number): string => BaseMessagesList.getMessage(id);

export interface CanyonTenPrizeItem extends Parts<typeof CanyonTenPrizeItemSkin> {}

/** One of ten treks, or what they come to. */
export class CanyonTenPrizeItem extends ComponentBase {
  constructor(
    private readonly at: number,
    prizes: readonly PrizeVo[],
    binGo = 0,
  ) {
    super('CanyonTenPrizeItemSkin');
    const isTotal = at === TEN;
    if (isTotal) this.height = TOTAL;
    this.group0.visible = isTotal;
    this.group1.visible = !isTotal;
    this.titleTxt0.msg = words.total190402;
    this.titleTxt.text = `${text(words.no190023)}${at + 1}${text(words.text190313)}`;
    this.binGo.visible = binGo >= BINGO;
    (isTotal ? this.prizeG0 : this.prizeG1).rewards = prizes;
  }

  /** It comes into the list; the total with a flash. */
  addTo(list: Group, y: number): void {
    list.addChild(Object.assign(this, { x: 7, y }));
    if (this.at !== TEN) return;
    const flash = Object.assign(new UIEffect(effects.goldBurst, 1), {
      x: this.width / 2,
      y: TOTAL / 2,
      scaleX: 2.2,
      scaleY: 2,
    });
    this.group0.addChild(flash);
  }
}

export interface CanyonTenPrizeView extends Parts<typeof CanyonTenPrizeSkin> {}

/** Ten treks at once. */
export class CanyonTenPrizeView extends PopUp<WonderfulActController> {
  protected readonly skinFile = 'CanyonTenPrizeSkin';
  /** What was asked for has been shown. */
  isClose = false;
  private asked = 0;

  override initUI(): void {
    super.initUI();
    this.tenBtn.icon = 'prop115';
    (this.tenBtn.part('costTxt') as Label).text = String(TEN);
    this.whenReady(this.confirmBtn, () => this.leave());
    this.whenReady(this.tenBtn, () => this.tenMoreTimes(), 500);
    this.whenReady(this.autoSkinBtn, () => this.skipHander());
  }

  override open(): void {
    super.open();
    this.empty();
    this.whileOpen.add(() => this.empty());
    this.autoSkinBtn.selected = GlobalData.canyon_is_skip;
    this.ask();
  }
  private skipHander(): void {
    GlobalData.canyon_is_skip = !GlobalData.canyon_is_skip;
    this.autoSkinBtn.selected = GlobalData.canyon_is_skip;
  }
  private tenMoreTimes(): void {
    if (!this.isClose) return;
    if (App.BagData.getNumsInBag(GoodsTypeCons.PROP, MAP) < TEN) say(words.notEnoughTreasureMaps21080);
    else this.ask();
  }

  private ask(): void {
    this.hold(false);
    this.asked += 1;
    const { asked } = this;
    const free = (): void => {
      if (asked === this.asked && !this.listG.numChildren) this.hold(true);
    };
    this.empty();
    this.proxy?.req10813(2, ActType.CanyonExplore, () => this.later(PATIENCE / 5, free));
    this.later(PATIENCE, free);
  }
  /** Whether it can be left, and asked for ten more. */
  private hold(isFree: boolean): void {
    this.isClose = isFree;
    this.tenBtn.enabled = this.confirmBtn.enabled = isFree;
  }
  protected override leave(then?: () => void): void {
    if (this.isClose) super.leave(then);
  }

  showTenPrize(reply: PrizesReply): void {
    // The board tells how far the next goal is.
    if (App.ActData.findActId(ActType.CanyonMisson)) this.proxy?.req10803(ActType.CanyonMisson);
    if (!this.isShow()) return;
    App.SoundManager.playEffect('common_10_mp3');
    this.empty();
    const results = resultsOf(reply);
    const rows = results.map((one, at) => new CanyonTenPrizeItem(at, prizesOf(one), one.binGo));
    rows.push(new CanyonTenPrizeItem(TEN, totalOf(results)));
    this.hold(false);
    if (!GlobalData.canyon_is_skip) return this.showFloatEf(rows, 0);
    rows.forEach((row, at) => row.addTo(this.listG, PITCH_AT_ONCE * at));
    this.later(60, () => (this.listG.scrollY = this.listSco.maxY));
    return this.hold(true);
  }
  /** One after the other; when the list is full it moves up. */
  private showFloatEf(rows: readonly CanyonTenPrizeItem[], at: number): void {
    const row = rows[at];
    if (!row) return this.hold(true);
    const y = PITCH * at;
    const scrollY = Math.max(0, y + row.height - this.listSco.height);
    row.addTo(this.listG, scrollY ? y : y + PITCH);
    const next = (): void => this.showFloatEf(rows, at + 1);
    if (scrollY) Tween.of(this.listG).to({ scrollY }, SLIDE).call(next);
    else Tween.of(row).to({ y }, SLIDE).call(next);
    return undefined;
  }
  private empty(): void {
    for (const part of [this.listG, ...this.listG.children]) Tween.removeAll(part);
    this.listG.removeChildren();
    this.listG.scrollY = 0;
  }
}
defineWindow('CanyonTenPrizeView', CanyonTenPrizeView);
