import { ViewConst } from '#data/ViewConst';
import { feature } from '#ui/previewData';
import './NewHeroController';

const promotion = (arg: number) => feature('NewHeroController', { arg });

export const previews = {
  NewHero: promotion(ViewConst.NewHeroAdvView),
  TreeInBloom: promotion(ViewConst.CrystalCallAlertView),
  BossesAtTown: promotion(ViewConst.SnowChallengeAlertView),
  DigForTreasure: promotion(ViewConst.SeaTreasureAlertView),
};
