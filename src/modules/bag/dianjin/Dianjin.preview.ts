import { App } from '#core/App';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './DianjinController';
import type { TouchState } from './DianjinProxy';

/** One free touch and the dearest one are used up. */
const state = (): TouchState => {
  const b = App.getServerTime() + 9000;
  return { a: 1, b, c: { b: 8640 }, d: { b: 17_280 }, e: { b: 43_200, ee: 1 }, f: 1 };
};

export const previews = {
  Dianjin: feature('DianjinController', { replies: { [ProtocolType.MAIN_SHOWGOLDPOINTING_UP]: state } }),
};
