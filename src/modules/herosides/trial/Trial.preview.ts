import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './HeroTrialController';
import type { TrialChests, TrialState } from './HeroTrialProxy';
import type { HeroTrialView } from './HeroTrialView';

const DAY = 86_400;
const trial = (now: number, isOpen = true, then: (view: HeroTrialView) => void = () => {}) =>
  feature('HeroTrialController', {
    replies: {
      [ProtocolType.BRAVECOPY_SHOW_UP]: (): TrialState => {
        const d = App.getServerTime() + (isOpen ? -DAY : DAY / 4);
        return { a: d + 3 * DAY, b: 15, d, e: now, f: 0 };
      },
      [ProtocolType.BRAVECOPY_SHOWBRAVECHEST_UP]: {
        c: Array.from({ length: 15 }, (_, at) => ({ a: Number(at % 3 === 2), b: at + 1 < now ? 2 : 0 })),
      } satisfies TrialChests,
    },
    after: () => after(900, () => then(App.ViewManager.getView(ViewConst.HeroTrial) as unknown as HeroTrialView)),
  });

export const previews = {
  Trial: trial(5),
  TrialStart: trial(1, false),
  TrialLast: trial(14),
  TrialChest: trial(5, true, (view) => view.boxC.children[2]?.dispatchEventWith('touchTap')),
};
