import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { eventPreview } from '#ui/previewData';
import '#modules/activity/api';
import './SignUpPanel';
import type { SignDetail } from './SignUpPanel';

/** A player who has taken this many gifts and has come on this many days of this round. */
const checkIn = (taken: number, days: number) => {
  const detail = (): SignDetail => ({
    sign_got_days: taken,
    sign_login_days: days,
    sign_update_time: App.getServerTime() + 40_000,
  });
  return eventPreview(ActType.Sign, { [ActType.Sign]: detail }, { window: 0, player: { level: 12 } });
};

export const previews = { CheckIn: checkIn(9, 10), CheckInDone: checkIn(25, 25), CheckInBegins: checkIn(0, 2) };
