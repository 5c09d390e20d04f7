import { ActType as A } from '#data/ActType';
import * as words from '#data/words';

interface Notice {
  /** What the event is about. */
  says: number;
  /** The things that it takes or gives. */
  props?: readonly number[];
  /** Where they come from. */
  from?: number;
}

/** Things that have no picture of their own. */
const [DIAMONDS, ANYTHING] = [9999, 30101];

/** What is told of events before they begin; no others are announced. */
export const notices: Readonly<Record<number, Notice>> = {
  [A.GreatBonus]: { says: words.aSmallChoiceOf302507 },
  [A.GreatBonusEx]: { says: words.aSmallChoiceOf302507 },
  [A.FridayActArena]: { says: words.fightInTheArena302212 },
  [A.FridayActSummon]: {
    says: words.everyAdvancedSummonCounts302778,
    props: [5],
    from: words.foundInEventsPacks302783,
  },
  [A.FridayActCasino]: { says: words.makeWishesAtThe302772, props: [6], from: words.foundInEventsAnd302777 },
  [A.FridayActCompose]: { says: words.fuseHeroesWhileThe302215 },
  [A.FridayActMission]: { says: words.aListOfTasks302219 },
  [A.FridayActCrystal]: { says: words.summonAtTheWishing302792, props: [17], from: words.foundInArenaSeasons302794 },
  [A.FridayActHeroTalent]: { says: words.gatherHeroesOfThe302793, props: [17, 5, ANYTHING] },
  [A.FridayActHeroCome]: {
    says: words.rareGuestsComeTo302781,
    props: [ANYTHING, ANYTHING],
    from: words.inTheReleaseShop302786,
  },
  [A.FridayActSummonGift]: {
    says: words.someHeroesBringA302780,
    props: [ANYTHING, ANYTHING],
    from: words.summonTheHeroesDuring302784,
  },
  [A.FridayActFestival]: { says: words.theWinterFairHas302595 },
  [A.FridayActBoss]: { says: words.playersOfManyServers368013 },
  [A.FridayActConsume]: { says: words.spendDiamondsWhileThe302232 },
  [A.Shelter]: { says: words.theHeroHavenLooks302774, props: [ANYTHING] },
  [A.GiftBox]: { says: words.giftBoxesForDiamonds302231 },
  [A.CanyonExplore]: {
    says: words.walkTheCanyonBoard302788,
    props: [DIAMONDS, 116, ANYTHING],
    from: words.allOfItWaits302791,
  },
  [A.FridayActNewBoss]: { says: words.threeKindsOfBosses302773, props: [1, 19, 30] },
  [A.CanyonMisson]: { says: words.theCanyonHasA302787, props: [115], from: words.foundInEventsPacks302790 },
  [A.FridayActBossMisson]: { says: words.theEventBossComes302771, props: [31], from: words.foundInEventPacks302776 },
  [A.HeroSummon]: { says: words.aNewHeroVisits302779, props: [ANYTHING], from: words.answersSummonsDuringThe302785 },
  [A.BlackFridayMisson]: { says: words.theNewYearFair302593 },
  [A.ChangeProp2221]: { says: words.collectRedStampsAnd302556 },
  [A.ChangeProp2222]: { says: words.collectBlueStampsAnd302557 },
  [A.ChangeProp2223]: { says: words.collectGreenStampsAnd302558 },
  [A.ChangeProp2224]: { says: words.collectGoldStampsAnd302559 },
  [A.TimeRecharge]: { says: words.topUpWhileThe302491 },
  [A.TimeRecharge1]: { says: words.topUpWhileThe302491 },
  [A.BigFestival]: { says: words.threeFestivalFiguresAre302594 },
  [A.TreasureDig]: { says: words.firstChooseTheGrand25067 },
  [A.AirDropBox]: { says: words.giftBoxesFloatDown302789, props: [1, 2, ANYTHING] },
};
