import { debuglog, inspect } from 'node:util';
import { ProtocolType } from '#net/ProtocolType';
import type { Player } from './Player';

const log = debuglog('talk');
const names = new Map(Object.entries(ProtocolType).map(([name, number]) => [number, name]));
const MOST = 600;

/**
 * With `NODE_DEBUG=talk` the server prints what players ask and hear, in the words of a test: `ask(P.TOWER_SHOW_UP, {})`.
 * Whoever logs in or names a device sends a secret, so these fields aren't told.
 */
export function note(player: Player | null, does: 'ask' | 'hear', message: number, envelope: object): void {
  if (!log.enabled) return;
  const { c: _, m: __, ...content } = envelope as Record<string, unknown>;
  const name = names.get(message) ?? String(message);
  const said = /^USER_LOGIN_|TOKEN/.test(name)
    ? '…'
    : inspect(content, { depth: 6, breakLength: Infinity, maxArrayLength: 20 });
  log('%s %s(P.%s, %s)', player?.data.id ?? 'somebody', does, name, said.slice(0, MOST));
}
