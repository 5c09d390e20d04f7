import { App } from '#core/App';
import { BaseHeroPreheatList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './ExpeditionRoadController';
import { HEROES, RANKING } from './ExpeditionRoadItem';
import type { HeroShare, Ranked, StageState } from './replies';

const DAY = 86_400;
const people = ['Tilda Brightwater', 'Oskar', 'Mina', 'Captain Longname of the Seven Seas', 'Ivy'];

/** How many stages are claimed, the next ones finished, and one is open. */
function stages(claimed: number, finished: number): StageState[] {
  const now = App.getServerTime();
  return [1, 2, 3, 4, 5, 6, 7].map((a): StageState => {
    const c = a <= claimed + finished ? 2 : a === claimed + finished + 1 ? 1 : 0;
    const goal = BaseHeroPreheatList.getInfo(a)?.job_achieve_integral ?? 0;
    const points = Math.round([0, 0.58, 1.02][c]! * goal);
    const e = c === 2 ? now - (8 - a) * DAY : c === 1 ? now + 2.6 * DAY : 0;
    return { a, b: points, c, d: Number(a <= claimed), e: Math.floor(e), f: points };
  });
}

const ranked = (c: string, at: number): Ranked => ({
  ...{ a: at === 3 ? 1 : at + 10, b: 88 - at * 3, c, d: 100_001 + at, e: at + 1, f: 1_412_000 - at * 137_000 },
  ...{ g: 1, h: at % 3 },
});
const share = (c: number, at: number): HeroShare => ({ c, d: 640_000 - at * 80_000, e: 100 - at * 6 });

const road = (claimed: number, finished: number, then: () => void = () => undefined, wait = 0) =>
  feature('ExpeditionRoadController', {
    arg: 0,
    replies: {
      [P.HEROPREHEAT_HEROPREHEATSHOW_UP]: () => ({
        lst: stages(claimed, finished),
        cts: App.getServerTime() + wait,
      }),
      [P.HEROPREHEAT_SHOWUSERRANK_UP]: { c: people.map(ranked) },
      [P.HEROPREHEAT_USERHERORECORD_UP]: { lst: [511, 507, 502, 526, 553, 487].map(share) },
    },
    after: () => after(500, then),
  });
const window = (mode: number) => () => void App.ViewManager.open(ViewConst.ExpeditionRoadRankView, [2, mode]);

export const previews = {
  Road: road(1, 2),
  RoadFirst: road(0, 0),
  RoadWait: road(2, 1, undefined, 5000),
  RoadEnd: road(6, 1),
  RoadRanks: road(1, 1, window(RANKING)),
  RoadHeroes: road(1, 1, window(HEROES)),
  RoadOpen: feature('ExpeditionRoadController', { arg: ViewConst.ExpeditionRoadOpenView }),
};
