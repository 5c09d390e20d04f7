import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './MarketController';
import type { MarketState } from './MarketController';

const shelves: MarketState = {
  d: [1, 2, 3, 4, 5, 6, 7, 8].map((id) => ({ a: id, b: id === 3 ? 1 : 0, c: id })),
  f: 2,
  c: 0,
  ok: 1,
};

export const previews = {
  Market: feature('MarketController', { replies: { [ProtocolType.MARKET_SHOWMARKET_UP]: shelves } }),
};
