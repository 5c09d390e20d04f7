import { DAY, dayAt } from '#server/days';
import { type Fields, type Handler, addressOf, readFields, send, sendJson } from '#server/http';
import { type ServerSettings, sessionOf } from '#server/settings';
import type { Store } from '#server/store';
import { isSame, md5 } from './secrets';

interface Player {
  day: number;
  /** Played on that day. */
  seconds: number;
  /** Once they have shown who they are. */
  isAdult?: boolean;
}

declare module '#server/store' {
  interface Sections {
    [player: `playTime/${string}`]: Player;
  }
}

/** How long somebody may play each day who hasn't shown to be grown up. */
const ALLOWED = 3600;

const page = `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Who plays?</title>
  <style>
    body { font: 1.2rem system-ui; text-align: center; padding: 20vh 1rem; background: #fdf4d2; color: #3b2147; }
    button { font: inherit; padding: 0.6em 1.2em; margin: 0.4em; }
  </style>
  <p>This page stands in for the real-name check.</p>
  <button value="1">I am grown up</button><button value="0">I am not yet 18</button>
  <script>
    for (const button of document.querySelectorAll('button')) {
      button.onclick = async () => {
        const body = new URLSearchParams(location.search);
        body.set('adult', button.value);
        const reply = await fetch(location.pathname, { method: 'POST', body });
        document.body.textContent = reply.ok ? 'Thank you. You can go back to the game.' : 'That did not work.';
      };
    }
  </script>
</html>`;

/** Stands in for the service that watches over minors' play time, and for its page where players say who they are. */
export class PlayTime {
  constructor(
    private readonly store: Store,
    private readonly settings: ServerSettings,
    private readonly now: () => number,
  ) {}

  report(fields: Fields) {
    const { login_account = '', session_id = '', game_id = '', time = '', sign = '', online_duration } = fields;
    const { key } = this.settings.client.playTime;
    const signed = `login_account=${login_account}&session_id=${session_id}&game_id=${game_id}&time=${time}&key=${key}`;
    if (!isSame(sign, md5(signed)) || !this.isPlayer(login_account, session_id)) return { code: 1 };
    const player = this.playerOf(login_account);
    player.seconds += Math.max(0, Number(online_duration) || 0);
    this.store.set(`playTime/${login_account}`, player);
    return {
      code: 0,
      data: {
        is_open: 1,
        is_real_name: player.isAdult === undefined ? 0 : 1,
        is_adult: player.isAdult ? 1 : 0,
        surplus_duration: player.isAdult ? DAY : ALLOWED - player.seconds,
        server_time: Math.floor(this.now() / 1000),
      },
    };
  }

  readonly handle: Handler = async (request, response) => {
    if (addressOf(request).pathname !== '/sdk_verified/index.html') return false;
    if (request.method !== 'POST') {
      send(response, 200, 'text/html', page);
      return true;
    }
    const { login_account = '', session_id = '', adult } = await readFields(request);
    if (!this.isPlayer(login_account, session_id)) {
      send(response, 403, 'text/plain', 'Unknown player');
      return true;
    }
    const player = this.playerOf(login_account);
    player.isAdult = adult === '1';
    this.store.set(`playTime/${login_account}`, player);
    sendJson(response, {});
    return true;
  };

  private isPlayer(account: string, session: string): boolean {
    return isSame(session, sessionOf(account, this.settings));
  }

  private playerOf(account: string): Player {
    const day = dayAt(this.now() / 1000);
    const player = this.store.get(`playTime/${account}`) ?? { day, seconds: 0 };
    // A clock that is set back over midnight gives no second day.
    if (player.day !== day && player.day !== day + 1) Object.assign(player, { day, seconds: 0 });
    return player;
  }
}
