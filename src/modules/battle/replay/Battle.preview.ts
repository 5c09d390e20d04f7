/*
 * Builds preview pages that run the real battle screen on made-up reports. Two reports are put
 * together here with the server's builder, others come from its samples, and each is loaded only
 * when its preview is opened. `battle` wraps such a source: it sets the player and the speed,
 * opens the controller, and can wind the clock to a chosen moment and leave it paused there. The
 * address can set the speed, the moment and, for the great blows, the heroes.
 */
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons } from '#data/enums';
import { advance, ticker } from '#engine/clock';
import type { Node } from '#engine/Node';
import { BattleUtils } from '#modules/battle/api';
import { onLayers } from '#ui/previewData';
import { demoReport } from './demoReport';
import type { BattleReport } from './report';

type Samples = Record<string, () => BattleReport>;

/**
 * `hits([1, 2, 3], 1300)` gives 1300, 1437 and 1574, of which the second is critical.
 */
const hits = (places: number[], damage: number): [number, { damage: number; critical: boolean }][] =>
  places.map((place, at) => [place, { damage: damage + 137 * at, critical: at % 2 === 1 }]);

/** Twelve heroes and a pet who all have their turn. */
async function large(): Promise<BattleReport> {
  // oxlint-disable-next-line no-restricted-imports -- only the preview's page loads it
  const { ReportBuilder } = await import('#server/fight/builder');
  const builder = new ReportBuilder();
  const roles = [520, 527, 502, 526, 518, 10501, 10403, 557, 367, 10509, 532, 10324];
  roles.forEach((role, at) => builder.add(at + 1, role, { level: 42, hp: 9000, energy: 60 }));
  // The pet is added at place 13, after the twelve heroes, and uses that number for its skill
  // below.
  builder.add(13, 1, { energy: 0 }).round();
  // Pairs the sides crosswise: place 1 strikes 12 for 900, place 6 strikes 7 for 1255.
  for (const at of [0, 1, 2, 3, 4, 5]) builder.attack(at + 1, [12 - at, { damage: 900 + at * 71, energy: 10 }]);
  for (const at of [0, 1, 2]) builder.skill(at + 7, ...hits([1, 2, 3], 1300));
  builder.skill(13, ...hits([7, 8, 9, 10, 11, 12], 2100)).round();
  for (const at of [0, 1, 2, 3, 4, 5]) builder.skill(at + 1, ...hits([7, 8, 9, 10, 11, 12], 1700));
  return builder.build({ scene_id: 8, wrid: '900000000000123' });
}

/** Great blows one after another; `heroes=527,599` in the address says whose. */
async function blows(): Promise<BattleReport> {
  // oxlint-disable-next-line no-restricted-imports -- as above
  const { ReportBuilder } = await import('#server/fight/builder');
  const builder = new ReportBuilder();
  // The heroes take places from 1 on in the order given, and their foes start at 7, so more than
  // six would run into the foes' places.
  const roles = (new URLSearchParams(location.search).get('heroes') ?? '527,599,508,512').split(',').map(Number);
  roles.forEach((role, at) => builder.add(at + 1, role, { level: 42, hp: 9000, energy: 100 }));
  for (const place of [7, 8, 9, 10, 11, 12]) builder.add(place, 367, { level: 42, hp: 9000, energy: 0 });
  builder.round();
  roles.forEach((_, at) => builder.skill(at + 1, ...hits([7, 8, 9], 900)));
  return builder.build({ scene_id: 8, wrid: '900000000000124' });
}

const sample = (name: string) => async (): Promise<BattleReport> => {
  // oxlint-disable-next-line no-restricted-imports -- as above
  const { samples } = (await import('#server/fight/samples')) as unknown as { samples: Samples };
  // A name the samples don't have shows the demo report instead.
  return samples[name]?.() ?? demoReport();
};

/** `at=3000` in the address shows the moment this many milliseconds after the first round has begun. */
const battle =
  (report: () => Promise<BattleReport>, type: number = BattleTypeCons.ARENA) =>
  (): Promise<Node> => {
    const query = new URLSearchParams(location.search);
    const open = async (): Promise<void> => {
      Object.assign(GlobalData.selfRoleVo, { level: 70, vip: 3, nickname: 'Mira' });
      // Type and speed are set before the controller opens, so the battle starts with them.
      BattleUtils.battleType = type;
      BattleUtils.battleSpeed = Number(query.get('speed') ?? 1);
      App.ControllerManager.open('BattleController', { battleData: await report(), battleType: type });
      // Without `at` the battle simply runs on.
      if (!query.has('at')) return;
      // The heroes appear some time after the controller is opened. Winding the clock earlier
      // would use up the time before there is anything to show.
      while (!App.BattleManager.heros.length) await new Promise((done) => setTimeout(done, 10));
      // In small steps, so that art can come in between
      for (let left = 1500 + Number(query.get('at')); left > 0; left -= 50) {
        // `at=3000` makes 1500 + 3000 = 4500 ms, wound in 90 steps of 50; a remainder gets a
        // shorter last step. The clock is paused between steps, so waiting for art costs no battle
        // time, and it stays paused after the last.
        ticker.resume();
        advance(Math.min(50, left));
        ticker.pause();
        await new Promise((done) => setTimeout(done, 0));
      }
    };
    // Returns the layers without waiting for the battle, which goes on opening behind them.
    return onLayers(() => void open())();
  };

const loading = onLayers(() => {
  BattleUtils.showLoading();
  // Follows `showLoading` so that the page can hold the loading screen at a fixed 40 of 100.
  BattleUtils.clearShowLoadingT();
  BattleUtils.showProgress(40, 100);
});

export const previews = {
  BattleLoading: loading,
  Battle: battle(large),
  BattleCampaign: battle(large, BattleTypeCons.CUSTOMS_PASS),
  BattleBlows: battle(blows),
  BattleDemo: battle(async () => demoReport()),
  BattlePet: battle(sample('pet')),
  BattleRevival: battle(sample('revival')),
  BattleShield: battle(sample('shield')),
  BattleControl: battle(sample('control')),
  BattleMarks: battle(sample('marks')),
};
