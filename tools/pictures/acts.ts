/*
 * Scripts that drive a phone through the game's screens and hand each to `shot`. `takeAct` gives
 * every act a server and a player of its own, gets past notice, login and story, and calls the act
 * once `MainView` is up, so acts don't depend on one another. Within an act the order counts: a
 * tap needs the screen that earlier steps opened. A step that rejects ends the act, and `takeAct`
 * then reports it with a picture of where it stopped.
 */
import type { Phone } from '#tests/driver/phone';

export interface Play extends Phone {
  /** Keeps a picture, once what moves has come to rest. */
  shot(name: string, rest?: number): Promise<void>;
  /** Opens a feature by the name of its controller. */
  open(controller: string): Promise<void>;
  /**
   * Counts time by the page's frames, each for 100 ms at most: a frame that took 250 ms takes only
   * 100 off what is left, so a slow machine waits longer than `ms`.
   */
  wait(ms: number): Promise<void>;
}

/**
 * The name doesn't decide who wins: that hangs on the player, and `takeAct` gives the rookie to
 * `defeat` alone. Lineup and fight are kept under `victory` only, so that the second act doesn't
 * write over the first one's files.
 */
async function fight(phone: Play, name: string): Promise<void> {
  await phone.tap('MainView.zhanyiBtn');
  await phone.tap('ZhanYiView.bossBtn');
  await phone.until('BattleLineupView2');
  if (name === 'victory') await phone.shot('lineup', 1500);
  await phone.tap('BattleLineupView2.saveBtn');
  await phone.until('BattleView');
  if (name === 'victory') await phone.shot('fight', 3500);
  // The battle is played to its end, hence up to two minutes.
  await phone.until('BattleEndView', 120_000);
  await phone.shot(name, 2600);
}

/** Each begins in the town. */
export const acts: Readonly<Record<string, (phone: Play) => Promise<void>>> = {
  // The town is already on show, so a short rest is enough.
  town: (phone) => phone.shot('town', 200),
  async campaign(phone) {
    await phone.tap('MainView.zhanyiBtn');
    await phone.until('ZhanYiView.bossBtn');
    await phone.shot('campaign', 4000);
    await phone.tap('ZhanYiView.mapBtn');
    await phone.until('WorldMapView');
    await phone.shot('world', 2500);
    await phone.tap('WorldMapView.backBtn');
    await phone.tap('RewardsItem');
    await phone.until('DiaoluoView');
    await phone.shot('chest', 1200);
  },
  victory: (phone) => fight(phone, 'victory'),
  defeat: (phone) => fight(phone, 'defeat'),
  async heroes(phone) {
    await phone.tap('MainView.heroBtn');
    await phone.until('HerosMainView');
    await phone.shot('heroes', 1500);
    await phone.tap('HerosMainView.categoryGroup[1]');
    await phone.shot('collection', 1500);
    await phone.tap('HerosMainView.categoryGroup[2]');
    await phone.shot('skins', 1500);
    // Back to the first tab, whose list the next tap needs.
    await phone.tap('HerosMainView.categoryGroup[0]');
    await phone.tap('HerosMainView.cellList1[0]');
    await phone.until('HeroInfoMainView');
    await phone.tap('HeroInfoMainView.tabC[1]');
    await phone.tap('HeroInfoMainView.equipAllBtn');
    await phone.shot('hero-gear', 4000);
    // The place in the list is the tab's number: 0, 2 and 4 are kept, and the blanks pass over 1
    // and 3. Tab 1 has its picture already, as `hero-gear`.
    for (const [tab, name] of ['hero', '', 'hero-stars', '', 'hero-skin'].entries()) {
      if (!name) continue;
      // oxlint-disable-next-line no-await-in-loop -- one tab after the other
      await phone.tap(`HeroInfoMainView.tabC[${tab}]`);
      // oxlint-disable-next-line no-await-in-loop
      await phone.shot(name, 1200);
    }
    await phone.tap('HeroInfoMainView.closeBtn');
    await phone.tap('HerosMainView.cellList1[1]');
    await phone.tap('HeroInfoMainView.tabC[2]');
    await phone.tap('HeroStarUpgradePanel.slots.cells.0');
    await phone.until('HeroStarUpSelectView');
    await phone.wait(500);
    // The list must offer at least four heroes, which is why the veteran has so many to spare.
    for (const row of [0, 1, 2, 3]) {
      // oxlint-disable-next-line no-await-in-loop -- one tap after the other
      await phone.tap(`HeroStarUpSelectView.heroList[${row}]`);
    }
    await phone.shot('star-heroes', 800);
    await phone.tap('HeroStarUpSelectView.okBtn');
    await phone.tap('HeroStarUpgradePanel.starBtn');
    await phone.until('HeroStarUpSuccessView');
    await phone.shot('star-up', 5000);
  },
  async tavern(phone) {
    await phone.open('HeroSummonController');
    await phone.until('HeroSummonNewView');
    await phone.shot('summon', 2500);
    await phone.tap('HeroSummonNewView.settingBtn');
    await phone.shot('summon-settings', 800);
    // The same button puts the settings away again before the shop is tapped.
    await phone.tap('HeroSummonNewView.settingBtn');
    await phone.wait(400);
    await phone.tap('HeroSummonNewView.shopBtn1');
    await phone.until('HeroHopeView');
    await phone.shot('wishes', 1200);
    await phone.tap('HeroHopeView.saveBtn');
    await phone.wait(600);
    await phone.tap('HeroSummonNewView.zhaoHTBtn');
    // No view is awaited here, so the rest alone decides which moment is kept.
    await phone.shot('summoning', 4500);
    await phone.tap('HeroSummonNewView.allopenBtn');
    await phone.shot('ten-heroes', 5500);
  },
  async events(phone) {
    await phone.tap('MainIconView.wonderBtn');
    await phone.until('SignUpPanel');
    await phone.shot('check-in', 1500);
  },
  async tower(phone) {
    await phone.open('TowerController');
    await phone.until('TowerMainView.keyTxt');
    await phone.shot('tower', 3000);
  },
  async homestead(phone) {
    await phone.open('HomesteadController');
    await phone.until('HomesteadMainView.btnBattle');
    await phone.shot('homestead', 4000);
    await phone.tap('HomesteadMainView.btnBattle');
    await phone.until('HomesteadWildMainView');
    await phone.shot('wilds', 3000);
  },
  async dismissal(phone) {
    await phone.open('HeroDecomposeController');
    await phone.until('HeroDecomposeView');
    // Fills the view for the picture; the act ends without confirming anything.
    await phone.tap('HeroDecomposeView.putBtn');
    await phone.shot('dismissal', 2500);
  },
};
