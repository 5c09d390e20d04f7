import { ActType as A } from '#data/ActType';
import * as words from '#data/words';
import { definePanel, type WonderfulActController } from '#modules/activity/api';
import { GoalPanel, type Look } from './GoalPanel';

/** Every event that only shows goals: a new one is a line here. */
const looks: Readonly<Record<string, Look>> = {
  FridayActArenaPanel: { event: A.FridayActArena, says: words.fightInTheArena302212 },
  FridayActSummonPanel: {
    event: A.FridayActSummon,
    says: words.makeAdvancedSummonsTo302587,
    skin: 'FridayActSummonPanelSkin',
    order: 'ahead',
    round: 'always',
  },
  FridayActComposePanel: {
    event: A.FridayActCompose,
    says: words.fuseHeroesWhileThe302215,
    row: 'ActBaseItem2',
    round: 'never',
  },
  FridayActMissionPanel: {
    event: A.FridayActMission,
    says: words.finishTheTasksTo302588,
    skin: 'FridayActMissionPanelSkin',
  },
  FridayActCrystalPanel: {
    event: A.FridayActCrystal,
    says: words.summonAtTheWishing302228,
    row: 'ActBaseItem3',
    round: 'counted',
  },
  FridayActHeroTalentPanel: {
    event: A.FridayActHeroTalent,
    says: words.winHeroesOfThe302225,
    row: 'ActBaseItem3',
  },
  FridayActSummonGiftPanel: {
    event: A.FridayActSummonGift,
    says: words.summonAHeroShown302227,
    skin: 'FridayActSummonGiftPanelSkin',
    row: 'ActBaseItem4',
    order: 'received',
    round: 'never',
  },
  FridayActConsumePanel: {
    event: A.FridayActConsume,
    says: words.spendDiamondsWhileThe302232,
    row: 'ActBaseItem3',
  },
  FridayActBossMissonPanel: {
    event: A.FridayActBossMisson,
    says: words.takeOnTheEvent302365,
    row: 'ActBaseItem15',
    order: 'ahead',
    round: 'always',
  },
  CanyonMissonPanel: {
    event: A.CanyonMisson,
    says: words.exploreTheCanyonTo302326,
    row: 'ActBaseItem13',
    order: 'ahead',
  },
  MonthActArenaPanel: { event: A.MonthActArena, says: words.fightInTheArena302212 },
  MonthActComposePanel: {
    event: A.MonthActCompose,
    says: words.fuseHeroesWhileThe302215,
    row: 'ActBaseItem2',
    round: 'never',
  },
  MonthActMissionPanel: {
    event: A.MonthActMission,
    says: words.goodThingsAreWaiting302589,
    skin: 'FridayActMissionPanelSkin',
  },
};

for (const [name, look] of Object.entries(looks)) {
  // Tests and tools find a panel by the name of its class.
  const Panel = {
    [name]: class extends GoalPanel {
      constructor(controller: WonderfulActController | null, skin?: string) {
        super(controller, look, skin);
      }
    },
  }[name]!;
  definePanel(name, Panel, look.event);
}
