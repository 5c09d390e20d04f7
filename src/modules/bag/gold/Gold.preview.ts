import { App } from '#core/App';
import { ProtocolType } from '#net/ProtocolType';
import { onLayers } from '#ui/previewData';
import './DianjinController';
import type { TouchState } from './DianjinProxy';

/** One free touch and the dearest one are used up. */
const state: TouchState = { a: 1, b: 0, c: { b: 8640 }, d: { b: 17_280 }, e: { b: 43_200, ee: 1 }, f: 1 };

export const previews = {
  GoldenTouch: onLayers(() => {
    App.Socket.send = () =>
      App.MessageCenter.dispatch(ProtocolType.MAIN_SHOWGOLDPOINTING_DOWN, { ...state, b: App.getServerTime() + 9000 });
    App.ControllerManager.open('DianjinController');
  }),
};
