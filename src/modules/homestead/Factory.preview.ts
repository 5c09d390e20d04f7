import { App } from '#core/App';
import { HomesteadType as Type } from '#data/HomesteadType';
import { ViewConst as V } from '#data/ViewConst';
import { ProtocolType as P } from '#net/ProtocolType';
import { grown, live } from './Homestead.preview';
import { HomesteadData } from './HomesteadData';
import type { Building, HomesteadReply, Queue, Queues } from './replies';

const queue = (type: number, total: number, left?: number): Queue => {
  const etime = left === undefined ? 0 : App.getServerTime() + left;
  return { type, total, original_total: total, stime: etime && 1, etime };
};
const factory = (): Building => ({
  a: `1_${Type.Factory}`,
  b: Type.Factory,
  c: 1,
  s: { 1: queue(1, 30, 42), 2: queue(2, 24_000, 958), 3: queue(3, 7500, 0), 4: queue(4, 0) } satisfies Queues,
});
const busy = (): HomesteadReply => {
  const record = grown();
  return { ...record, lst: record.lst.map((one) => (one.b === Type.Factory ? factory() : one)) };
};
const replies = { [P.HOMESTEAD_AUTOMACHINING_UP]: factory };

export const previews = {
  ProcessingFactory: live(busy, () => App.ViewManager.open(V.ProcessingFactory, factory()), { replies }),
  EnergyAcceleration: live(grown, () => {
    HomesteadData.ENERGYNO = 12;
    App.ViewManager.open(V.EnergyAccelerationView, 2, 958);
  }),
};
