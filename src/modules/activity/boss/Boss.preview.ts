import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { GameEvent } from '#data/GameEvent';
import { TouchEvent } from '#engine/touch';
import { eventPreview } from '#ui/previewData';
import { remote } from '#core/remote';
import './FridayActBossPanel';
import type { BossState } from './replies';

const lst: BossState[] = [
  { a: 1, b: 210, c: 62, d: 1, e: 0, f: 104, g: 0 },
  { a: 2, b: 507, c: 0, d: 0, e: 0, f: 208, g: 1 },
  { a: 3, b: 0, c: 0, d: 0, e: 1, f: 311, g: 0 },
];
/** The list, or the fight with one kind of bosses. */
const bosses = (kind = 0, more?: () => void) =>
  eventPreview(
    ActType.FridayActNewBoss,
    { [ActType.FridayActNewBoss]: () => ({ lst }) },
    {
      bag: { p: [[31, 86]] },
      after: () => {
        if (kind) App.SendEvent.dispatchEvent(new GameEvent(GameEvent.ACT_BOSS_FIGHT_TYPE, kind));
        if (more) setTimeout(more, 500);
      },
    },
  );

export const previews = {
  BossList: bosses(),
  BossFight: bosses(1),
  BossStruck: bosses(1, () => {
    // Firecrackers fly for as long as he is shown.
    const strike = setInterval(() => {
      if (remote.find('FridayActBossPanel.fightBtn0')?.stage) remote.tap('FridayActBossPanel.fightBtn0');
      else clearInterval(strike);
    }, 420);
  }),
  BossChest: bosses(2),
  BossesDone: bosses(3),
  BossChestTip: bosses(1, () => {
    const cell = remote.find('BossGiftCell');
    cell?.dispatchEvent(new TouchEvent(TouchEvent.BEGIN, 0, 0, 0));
  }),
};
