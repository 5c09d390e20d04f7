import { BaseEuiView } from '#core/BaseEuiView';
import type { HeroVo } from '#data/HeroVo';
import type { PrizeVo } from '#data/PrizeVo';
import type { HeroInfoController } from './HeroInfoController';

/** One hero: its figure, stats, skills and gear, and what makes it stronger. */
export class HeroInfoMainView extends BaseEuiView<HeroInfoController> {
  updateView(): void {}
  resetPrizeVo(_hero: PrizeVo): void {}
  updateQualityUpView0(_hero: HeroVo): void {}
  beginLevelUp(): void {}
}
