import { parseMarkup } from '#engine/markup';
import { type Samples, sample, say, screen } from '#ui/previewSamples';

const promotion = (skinName: string, words: number, more: () => Samples = () => ({})) =>
  screen(() => sample(skinName, { descTxt: { runs: parseMarkup(say(words)) }, goBtn: say(20183), ...more() }));
const prizesOn = (floor: number): string => say(21215).replace('{rep1}', String(floor)) + say(312242);

export const previews = {
  NewHero: promotion('NewHeroAdvSkin', 302372, () => ({ starTxt: say(302487), infoBtn: say(190535) })),
  TreeInBloom: promotion('CrystalCallAlertSkin', 302804),
  BossesAtTown: promotion('SnowChallengeAlertSkin', 302805),
  DigForTreasure: promotion('SeaTreasureAlertSkin', 302809, () => ({ floorTxt1: prizesOn(3), floorTxt2: prizesOn(4) })),
};
