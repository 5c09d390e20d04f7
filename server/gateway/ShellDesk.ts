import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage } from 'node:http';
import { fileURLToPath } from 'node:url';
import { type Fields, type Handler, addressOf, isFromHere, readFields, send, sendJson } from '#server/http';
import { type ServerSettings, sessionOf } from '#server/settings';
import type { Accounts } from './Accounts';
import type { Game } from './Gateway';
import { isSame } from './secrets';

const source = fileURLToPath(new URL('../shell/Shell.ts', import.meta.url));

async function script(): Promise<string> {
  // Only needed here, and it takes a moment to load.
  const { transformWithOxc } = await import('vite');
  const { code } = await transformWithOxc(await readFile(source, 'utf8'), source);
  return code;
}

const PAID = '/shell/paid';

/** Where the stand-in for the native shell comes from, and the account service and store behind it. */
export class ShellDesk {
  private readonly paths: Record<string, (fields: Fields) => object | null | Promise<object | null>> = {
    '/shell/login': ({ device = '', token = '' }) => {
      if (device.length < 32) return null;
      const login_account = `local${createHash('sha256').update(device).digest('hex').slice(0, 16)}`;
      this.accounts.adopt(token, login_account);
      return { login_account, session_id: sessionOf(login_account, this.settings) };
    },
    [PAID]: async ({ order = '', storeOrder = '', late = '' }) =>
      (await this.game.paid(order, storeOrder, late === '1')) ? {} : null,
  };

  constructor(
    private readonly settings: ServerSettings,
    private readonly game: Game,
    private readonly accounts: Accounts,
  ) {}

  /** Whether a store that takes no money is open to whoever asks. */
  isFreeFor(request: IncomingMessage): boolean {
    return this.settings.freeForAll || isFromHere(request);
  }

  /** Whom a channel's login names; null if its session doesn't prove it. Each channel calls the fields differently. */
  nameOf(fields: Fields): string | null {
    const name = fields.login_account || fields.openid || fields.username || '';
    const session = fields.session_id || fields.token || fields.openkey || fields.sign || fields.openid || '';
    return name && isSame(session, sessionOf(name, this.settings)) ? name : null;
  }

  readonly handle: Handler = async (request, response) => {
    const { pathname } = addressOf(request);
    if (!this.settings.shell) return false;
    if (pathname === '/shell.js') {
      send(response, 200, 'text/javascript', await script());
      return true;
    }
    const path = request.method === 'POST' && this.paths[pathname];
    if (!path) return false;
    response.setHeader('access-control-allow-origin', '*');
    const answer = (pathname !== PAID || this.isFreeFor(request)) && (await path(await readFields(request)));
    if (answer) sendJson(response, answer);
    else send(response, 403, 'text/plain', 'Refused');
    return true;
  };
}
