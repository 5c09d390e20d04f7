import { App } from '#core/App';
import { ActiveCopyUtil } from './ActiveCopyUtil';
import { GlobalData } from '#core/GlobalData';
import { SceneTypeCons } from '#data/enums';
import { readReward } from '#data/PrizeParser';
import { BaseCopyDeployList, type BaseSceneInfo, BaseSceneList, BaseVipList } from '#data/tables';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';

/** A stage of a dungeon. Its row remembers how the server has it. */
export type Stage = BaseSceneInfo & { state?: number };
/** It was beaten, and needn't be fought for again. */
export const SWEPT = 1;

/** The dungeons' numbers: gold, resources, heroes. A stage's type in the tables is one more. */
export const typeOf = ({ scene_type }: Pick<Stage, 'scene_type'>): number => scene_type - 1;
export const isDungeon = (stage: Stage | undefined): stage is Stage =>
  stage !== undefined && stage.scene_type >= SceneTypeCons.GOLD_COPY && stage.scene_type <= SceneTypeCons.HERO_COPY;

export const stagesOf = (type: number): Stage[] =>
  [BaseSceneList.goldCopyArr, BaseSceneList.resCopyArr, BaseSceneList.heroCopyArr][type - 1] ?? [];

/** The power advised for a stage, shortened; nothing for stages that none was written down for. */
export function powerFor({ scene_order }: Stage): string {
  const power = ActiveCopyUtil.COMBAT_ARR[scene_order - 1];
  return power ? App.MathUtils.numberStr(power) : '';
}

/** What one more attempt costs, however many are bought. */
export const priceOf = (type: number): number =>
  Number([readReward(BaseCopyDeployList.getInfo(type)?.price_times)?.d].flat()[0]) || Infinity;

const TOP_VIP = 13;
const limitOf = (vip: number): number => Number(BaseVipList.getInfo(vip)?.copy_buy_limit) || 0;

/** Tells from which VIP level on more attempts can be bought, if there is one. */
export function tellLimit(message: number): void {
  const { vip } = GlobalData.selfRoleVo;
  let better = vip + 1;
  while (better <= BaseVipList.vipMax && limitOf(better) === limitOf(vip)) better += 1;
  if (vip >= TOP_VIP || better > BaseVipList.vipMax) say(words.noMoreCanBe21265);
  else say(message, better, limitOf(better));
}
