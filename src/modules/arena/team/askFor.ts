import { App } from '#core/App';

/**
 * Sends a request, and tells afterwards whether the server has agreed: it may refuse, or not be heard. `reply` is the
 * number of its answer. False when nothing was sent, as the former request still waits.
 */
export function askFor(
  reply: number,
  send: (ended: () => void) => boolean,
  done: (isGranted: boolean) => void,
): boolean {
  const { MessageCenter } = App;
  const owner = {};
  let isGranted = false;
  const hear = (_: unknown, code = 0): void => void (isGranted = !code);
  MessageCenter.addListener(reply, hear, owner);
  const isSent = send(() => {
    MessageCenter.removeListener(reply, hear, owner);
    done(isGranted);
  });
  if (!isSent) MessageCenter.removeListener(reply, hear, owner);
  return isSent;
}
