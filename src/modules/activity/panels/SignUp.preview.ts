import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ProtocolType as P } from '#net/ProtocolType';
import { onLayers } from '#ui/previewData';
import '#modules/activity/api';
import './SignUpPanel';

/** The window of lasting events, with a player who has come on so many days of this round. */
const checkIn = (taken: number, days: number) =>
  onLayers(() => {
    const now = App.getServerTime();
    const answers: Record<number, () => object> = {
      [P.ACTIVITY_SHOW_UP]: () => ({ lst: [{ a: ActType.Sign, d: now + 1e6 }] }),
      [P.ACTIVITY_DETAIL_UP]: () => ({
        aid: ActType.Sign,
        sign_got_days: taken,
        sign_login_days: days,
        sign_update_time: now + 40_000,
      }),
    };
    App.Socket.send = (map) => {
      const { c } = map as { c: number };
      const answer = answers[c]?.();
      if (answer) App.MessageCenter.dispatch(c + 1, answer);
    };
    GlobalData.selfRoleVo.level = 12;
    void App.ActData;
    App.ControllerManager.open('WonderfulActController', [0]);
  }, 'city_hou_jpg');

export const previews = { CheckIn: checkIn(9, 10), CheckInDone: checkIn(25, 25), CheckInBegins: checkIn(0, 2) };
