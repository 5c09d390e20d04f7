/*
 * Draws one sign, with or without digits, and moves it by a tween until it reports that it is
 * done. The sign and digits must be set by init first, because placing and playing both depend on
 * the type and width it leaves behind. When the tween ends, the callback given to init receives
 * the item, and disposing then empties it so that the same object can go through init again.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BloodTypeCons } from '#data/enums';
import { Ease } from '#engine/ease';
import { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import { QudaoCons } from '#platform/QudaoCons';
import { BattleUtils } from './BattleUtils';

const { ADD, BAOJI, KEZHI, PUTONG, SHANBI } = BloodTypeCons;

/** The sign before the digits, and the set of the digits. */
const art: Record<number, [sign: string, digits: string]> = {
  [BAOJI]: [BattleUtils.BAOJI_SUB, BattleUtils.BAOJI],
  [PUTONG]: [BattleUtils.PUTONG_SUB, BattleUtils.PUTONG],
  [KEZHI]: [BattleUtils.KEZHI_SUB, BattleUtils.KEZHI],
  [ADD]: [BattleUtils.ADD, BattleUtils.ADD],
  [SHANBI]: [BattleUtils.SHANBI, ''],
};

const immuneSign = (): string => {
  const channel = GlobalData.quDao;
  return QudaoCons.isHaiwaiAndroid(channel) || QudaoCons.isHaiwaiIOS(channel) ? 'battle_mianyi' : 'battle_mianyi2';
};

/** A number or a sign that rises from a fighter. */
export class BloodItem extends Group {
  dir = 1;
  type = 0;
  private readonly bitTxt = new Picture();
  private bitNum: Group | null = null;
  private func: ((item: BloodItem) => void) | null = null;

  constructor() {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    this.layout = { kind: 'horizontal', gap: 0, align: 'center' };
    this.addChild(this.bitTxt);
  }

  init(dir: number, value: number, type: number, done: (item: BloodItem) => void): void {
    // A type without an entry in the table gets the immunity sign and no digits, so its value is
    // never shown.
    const [sign, digits] = art[type] ?? [immuneSign(), ''];
    this.dir = dir;
    this.type = type;
    this.func = done;
    this.bitTxt.source = sign;
    if (digits) this.bitNum = this.addChild(App.BitmapNumber.createNumPic(Math.round(value), digits, -5));
    // The last play left the item scaled and faded, and dispose does not undo that, so it is
    // undone here. The origin comes after the sign and digits because it is half of their width.
    this.scaleX = this.scaleY = this.alpha = 1;
    this.originX = this.width / 2;
    this.originY = this.height / 2;
  }

  /** The nearest place where all of it can be read; critical ones grow. */
  inSight(x: number): number {
    // With a width of 100 a BAOJI item needs 50 * 1.3 + 4 = 69 on either side, so on a stage 640
    // wide an x of 20 becomes 69 and 600 becomes 571.
    const half = (this.width / 2) * (this.type === BAOJI ? 1.3 : 1) + 4;
    return Math.max(half, Math.min(App.StageUtils.getWidth() - half, x));
  }

  play(): void {
    const { x, y, type } = this;
    const tween = Tween.of(this);
    if (type === BAOJI) {
      this.scaleX = this.scaleY = 0.8;
      tween
        .to({ scaleX: 1.3, scaleY: 1.3, y: y - 50 }, 300, Ease.backOut)
        .wait(100)
        .to({ scaleX: 0.5, scaleY: 0.5, alpha: 0 }, BattleUtils.paced(500, 400));
    } else if (type === PUTONG || type === KEZHI) {
      // Both steps count from the starting x, not from each other: with dir 1 the item drifts to x
      // - 40 and then x - 90, as far as inSight lets it.
      const out = -this.dir;
      this.scaleX = this.scaleY = 0.5;
      tween
        .to(
          { scaleX: 1, scaleY: 1, x: this.inSight(x + 40 * out), y: y - 20 },
          BattleUtils.paced(300, 250),
          Ease.backOut,
        )
        .to(
          { x: this.inSight(x + 90 * out), y: y + 80, scaleX: 0.8, scaleY: 0.8, alpha: 0.2 },
          BattleUtils.paced(600, 500),
          Ease.sineOut,
        );
    } else tween.to({ y: y - 50, alpha: 0.5 }, BattleUtils.paced(800, 600));
    tween.call(this.tweenOver, this);
  }

  private tweenOver(): void {
    this.func?.(this);
  }

  /** Ready for its next use. */
  dispose(): void {
    // The tween stops before the callback is cleared, so an item taken away halfway never reports
    // an end.
    Tween.removeAll(this);
    App.BitmapNumber.desstroyNumPic(this.bitNum);
    this.bitNum = this.func = null;
    this.bitTxt.source = '';
    this.type = 0;
    this.parent?.removeChild(this);
  }
}
defineClass('BloodItem', BloodItem);
