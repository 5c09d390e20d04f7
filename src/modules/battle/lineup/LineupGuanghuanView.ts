/*
 * Shows the elements of six places as icons, their summed aura, and which tiers apply. open fills
 * in the fixed texts, keeps the source and calls showView. That turns each place into an element
 * number, has BattleLineupUtil add them up, and colours the labels by the util's lists. A source
 * may hold cells, whose data is read afresh at every showView.
 */
import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { Lights } from '#ui/cells/Lights';
import { isChinese } from '#ui/wrapText';
import { PopUp } from '#ui/PopUp';
import type { LineupGuanghuanSkin } from './AuraSkins';
import { drawTotals } from './auraTotals';
import { BattleLineupUtil } from './BattleLineupUtil';
import { HeroBodyItem } from './HeroBodyItem';
import { HeroHeadItem } from './HeroHeadItem';
import './LineupGuanghuanItem';

const [DIM, LIT] = [0x9b694a, 0xadd26d];
const [GREY, CREAM, GOLD] = ['#999999', '#f9efd1', '#f99e45'];
const PLACES = [1, 2, 3, 4, 5, 6];

/** Six places: their elements, or the cells that show them. */
export type AuraSource = readonly (number | HeroHeadItem | HeroBodyItem)[];

/**
 * Brings the three kinds of place down to one number, with 0 for no element. A cell without data
 * counts as 0 even if it still has a roleInfo. A head prefers the element in its own info and
 * falls back on roleInfo.
 */
function elementOf(place: AuraSource[number] | undefined): number {
  if (place instanceof HeroHeadItem) {
    const { info } = (place.data ?? {}) as { info?: { role_element?: number } };
    return place.data ? (info?.role_element ?? place.roleInfo?.role_element ?? 0) : 0;
  }
  if (place instanceof HeroBodyItem) return (place.data && place.roleInfo?.role_element) || 0;
  return Number(place) || 0;
}

export interface LineupGuanghuanView extends Parts<typeof LineupGuanghuanSkin> {}

/** Explains the aura of one side: what its elements give, and what more of them would. */
export class LineupGuanghuanView extends PopUp {
  static override readonly art = ['petlineup'];
  protected readonly skinFile = 'LineupGuanghuanSkin';
  protected override readonly isBig = true;
  private source: AuraSource | null = null;
  private light!: Lights;

  /** Several features show it; whichever comes first brings it. */
  static register(): void {
    // Later calls find the view registered and build no second one.
    if (!App.ViewManager.getView(ViewConst.LineupGuanghuanView))
      App.ViewManager.register(
        ViewConst.LineupGuanghuanView,
        new LineupGuanghuanView(null as never, LayerManager.UI_Popup, true),
      );
  }

  /**
   * The labels come in order of place, so index 0 is the part whose name ends in 1.
   */
  private labels(name: string): Label[] {
    return PLACES.map((place) => this.part(`${name}${place}`) as Label);
  }

  override open(source: AuraSource): void {
    super.open();
    this.nameTxt.msg = words.aura190277;
    // The message ids follow one another: the three titles take the first id, then plus 1 and plus
    // 2. The six labels below count on in the same way.
    [this.buffTitle1, this.buffTitle2, this.buffTitle3].forEach((title, at) => (title.msg = words.aura323034 + at));
    this.labels('buffZu').forEach((label, at) => (label.msg = words.heroHealthAttack323037 + at));
    this.labels('one').forEach((label, at) => {
      // Fixed texts, not worked out from the source: the first four labels name damage reduction,
      // the last two control resistance.
      label.text =
        at < 4 ? `2.0%  ${message(words.damageReduction20182)}` : `4.0%  ${message(words.controlResist20181)}`;
    });
    this.source = source;
    this.light = new Lights(this.buffC);
    this.whileOpen.add(() => this.light.clear());
    const size = isChinese() ? 20 : 16;
    for (const label of [...this.labels('buffZu'), ...this.labels('one'), ...this.totals]) label.size = size;
    this.showView();
  }

  private get totals(): Label[] {
    return [this.buffTxt1, this.buffTxt2, this.buffTxt3, this.buffTxt4];
  }

  showView(): void {
    // Before the first open there is no source, and nothing is drawn.
    if (!this.source) return;
    const elements = PLACES.map((place) => elementOf(this.source?.[place - 1]));
    elements.forEach((element, at) => {
      const icon = this.part(`buff${at + 1}`) as Picture;
      icon.source = element ? `petlineup_atlas_json.lineup_buff${element}` : '';
    });
    const aura = BattleLineupUtil.calcAuraTotals(elements);
    // Five heroes still give grey totals and no light; only six turn both on.
    const isWhole = aura.heroNum === PLACES.length;
    this.light.toggle(isWhole, effects.auraSun, 50, 53);
    drawTotals(aura, this.totals, isWhole ? [CREAM, GOLD] : [GREY, GREY]);
    // With the third total hidden, the fourth moves left into its column. This has to follow
    // drawTotals, which is handed these labels.
    this.buffTxt4.x = this.buffTxt3.visible ? 326 : 128;
    // The lists count from 1, the labels from 0: a 3 lights the label at index 2. The others go
    // back to DIM, so nothing stays lit from an earlier showing.
    const light = (labels: Label[], lit: readonly number[]): void =>
      labels.forEach((label, at) => (label.color = lit.includes(at + 1) ? LIT : DIM));
    light(this.labels('buffZu'), BattleLineupUtil.buffIdArr);
    light(this.labels('one'), BattleLineupUtil.elementsArr);
  }
}
defineClass('LineupGuanghuanView', LineupGuanghuanView);

/**
 * A const below the class works here because only open calls it, after the module has loaded. A
 * call while the module loads would throw.
 */
const message = (id: number): string => BaseMessagesList.getMessage(id);
