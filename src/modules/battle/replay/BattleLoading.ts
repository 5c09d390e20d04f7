import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { ProgressBarCommon } from '#core/ProgressBarCommon';
import { PlatformCons } from '#data/enums';
import { LangType } from '#data/LangType';
import type { Parts } from '#engine/parts';
import { resources } from '#engine/resources';
import { ScreenView } from '#ui/ScreenView';
import { isChinese, wrapText } from '#ui/wrapText';
import type { BattleLoadingSkin } from './BattleLoadingSkins';

/** For players of the first two days there is one more. */
const pictures = [1, 2, 4, 5, 3];

export interface BattleLoading extends Parts<typeof BattleLoadingSkin> {}

/** Covers the screen while a fight is fetched and its art loads. */
export class BattleLoading extends ScreenView {
  protected readonly skinFile = 'BattleLoadingSkin';
  private bar: ProgressBarCommon | null = null;

  override initUI(): void {
    super.initUI();
    this.progressTxt.size = isChinese() ? 22 : 20;
    wrapText(this.progressTxt);
    this.progressTxt.msg = LangUtil.TIPS_ARR[App.MathUtils.random(0, LangUtil.TIPS_ARR.length - 1)] ?? 0;
    this.showPicture(this.choosePicture());
    this.bar = new ProgressBarCommon(560, 30, 'BattleBigLoading');
    this.bar.x = 40;
    this.bar.y = 62;
    this.bottomC.addChild(this.bar);
    this.setProgress(0, 100);
  }

  private choosePicture(): number {
    if (GlobalData.isUseKtx) return 2;
    if (CommonConfig.platform === PlatformCons.WEI_XIN && GlobalData.isWXBanshu === 1) return 3;
    const isOld = GlobalData.selfRoleVo.created_time_day > 2;
    return pictures[App.MathUtils.random(0, isOld ? 3 : 4)] ?? 1;
  }

  private showPicture(number: number): void {
    this.bgImg.source = `${number}_jpg`;
    const title = LangType.getLangSuffixForLoding(`loading${number}a`, GlobalData.LANGUAGE);
    // Pictures without a title are complete as they are.
    this.nameImg.source = resources.has(title) ? title : '';
    this.nameImg.x = number === 3 ? 326 : 0;
  }

  override open(): void {
    super.open();
  }

  setProgress(done: number, total: number): void {
    this.bar?.setProgress(done, total);
  }

  override destroy(): void {
    this.bar?.dispose();
    this.bar = null;
    this.removeFromParent();
    super.destroy();
  }
}
defineClass('BattleLoading', BattleLoading);
