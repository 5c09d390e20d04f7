import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ProtocolType } from '#net/ProtocolType';

type Notice = { kind: 'receipt'; order: string; receipt: string } | { kind: 'notice'; order: string; mall: string };

const KEY = 'payNotices';
/** Each player's own; the store may also speak before anybody has logged in. */
const keyOf = (player: number | undefined): string => `${player ?? ''}${KEY}`;

function read(player?: number): Notice[] {
  try {
    const found: unknown = JSON.parse(GlobalData.getLocalItem(keyOf(player)) || '[]');
    return Array.isArray(found) ? (found as Notice[]) : [];
  } catch {
    return [];
  }
}

const own = (): Notice[] => read(GlobalData.selfRoleVo.uid);
const write = (notices: readonly Notice[], player?: number): void =>
  GlobalData.setLocalItem(keyOf(player), JSON.stringify(notices));
const writeOwn = (notices: readonly Notice[]): void => write(notices, GlobalData.selfRoleVo.uid);

/** Orders that the server was told of on this line, in the order in which it answers. */
let told: string[] = [];
const answered = (_reply?: unknown, code = 0): void => {
  // With a payload a refusal is announced twice.
  if (code <= 0) paymentNotices.granted(told.shift());
};

function send(notice: Notice): void {
  // A line that is open takes no requests before the role is logged in.
  if (!GlobalData.canSendHeart || !App.Socket.isConnecting()) return;
  told.push(notice.order);
  for (const reply of [ProtocolType.PAY_MYAPPPAY_DOWN, ProtocolType.PAY_APPLEGRANTPRIZE_DOWN]) {
    App.MessageCenter.addListener(reply, answered);
    App.MessageCenter.addListener(`${reply}MSG_ERR`, answered);
  }
  if (notice.kind === 'receipt')
    App.Socket.send({ c: ProtocolType.PAY_APPLEGRANTPRIZE_UP, a: notice.order, b: notice.receipt });
  else App.Socket.send({ c: ProtocolType.PAY_MYAPPPAY_UP, a: notice.mall, b: notice.order });
}

/**
 * What a store says of a payment often comes while the line to the server is down. It is kept with the player on the
 * device, and told again after each login, until the server has answered or granted
 * the order.
 */
export const paymentNotices = {
  keep(notice: Notice): void {
    writeOwn([...own().filter(({ order }) => order !== notice.order), notice]);
    send(notice);
  },
  sendAll(): void {
    told = [];
    const early = read();
    if (early.length) {
      writeOwn([...own(), ...early]);
      write([]);
    }
    for (const notice of own()) send(notice);
  },
  granted(...orders: unknown[]): void {
    const known = own();
    const left = known.filter(({ order }) => !orders.includes(order));
    if (left.length < known.length) writeOwn(left);
  },
};
