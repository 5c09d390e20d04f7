import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ProtocolType } from '#net/ProtocolType';

type Notice = { kind: 'receipt'; order: string; receipt: string } | { kind: 'notice'; order: string; mall: string };

const KEY = 'payNotices';
const key = (): string => `${GlobalData.selfRoleVo.uid}${KEY}`;

function read(): Notice[] {
  try {
    const found: unknown = JSON.parse(GlobalData.getLocalItem(key()) || '[]');
    return Array.isArray(found) ? (found as Notice[]) : [];
  } catch {
    return [];
  }
}

const write = (notices: readonly Notice[]): void => GlobalData.setLocalItem(key(), JSON.stringify(notices));

function send(notice: Notice): void {
  if (notice.kind === 'receipt')
    App.Socket.send({ c: ProtocolType.PAY_APPLEGRANTPRIZE_UP, a: notice.order, b: notice.receipt });
  else App.Socket.send({ c: ProtocolType.PAY_MYAPPPAY_UP, a: notice.mall, b: notice.order });
}

/**
 * What a store says of a payment often comes while the line to the server is down. It is kept with the player on the
 * device, and told again after each login, until the server has granted the order.
 */
export const paymentNotices = {
  keep(notice: Notice): void {
    write([...read().filter(({ order }) => order !== notice.order), notice]);
    send(notice);
  },
  sendAll(): void {
    for (const notice of read()) send(notice);
  },
  granted(...orders: unknown[]): void {
    const known = read();
    const left = known.filter(({ order }) => !orders.includes(order));
    if (left.length < known.length) write(left);
  },
};
