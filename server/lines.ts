import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Game } from './game/Game';
import { Turns } from './turns';

/** No request of the game is nearly as long. */
const LONGEST_FRAME = 16_000;
/** How many bytes of a line's requests may wait, and what each counts beside its own. A player's screens need a tenth of it. */
const [MOST_WAITING, EACH] = [50_000, 150];
/** How many bytes may wait for a line to read them before it is sent more. All that a rich player can ask for is a fifth. */
const MOST_UNREAD = 500_000;
/** Whoever has neither asked nor answered from one look to the next has gone without a word. */
const LOOK_EVERY = 30_000;

/** Browsers say which page opens a line. Only the game's own may, and those that the settings name. */
function isOwnPage({ headers: { origin, host } }: IncomingMessage, pages: readonly string[]): boolean {
  return !origin || pages.includes(origin) || (URL.canParse(origin) && new URL(origin).host === host);
}

function play(game: Game, socket: WebSocket, address: string, turns: Turns): void {
  const line = game.connect(
    (frame) => {
      if (socket.bufferedAmount > MOST_UNREAD) socket.terminate();
      else socket.send(frame);
    },
    () => socket.close(),
  );
  let waiting = 0;
  socket.on('message', (frame: Buffer, isBinary) => {
    const size = EACH + frame.length;
    waiting += size;
    // Its player comes back by himself once there is a line again.
    if (game.store.isStuck || waiting > MOST_WAITING) socket.terminate();
    else
      turns.take(address, line, () => {
        waiting -= size;
        if (isBinary) line.receive(frame);
      });
  });
  socket.on('close', () => {
    turns.end(line);
    line.closed();
  });
  // Too long or broken frames end the line; "close" follows.
  socket.on('error', () => {});
}

/** Ends lines whose other end has gone; call it again and again. */
function dropDead(sockets: WebSocketServer, silent: WeakSet<WebSocket>): void {
  for (const socket of sockets.clients) {
    if (silent.has(socket)) socket.terminate();
    else {
      silent.add(socket);
      socket.ping();
    }
  }
}

interface Lines {
  http: Server;
  game: () => Promise<Game>;
  /** The addresses of pages elsewhere that may play here. */
  pages: readonly string[];
  /** The development page has lines of its own, which are none of our business. */
  develop?: boolean;
  /** For tests. */
  lookEvery?: number;
}

/** Lets clients open lines to the game. */
export function listen({ http, game, pages, develop = false, lookEvery = LOOK_EVERY }: Lines): WebSocketServer {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: LONGEST_FRAME });
  const turns = new Turns();
  const silent = new WeakSet<WebSocket>();
  const looking = setInterval(() => dropDead(sockets, silent), lookEvery).unref();
  http.on('close', () => clearInterval(looking));
  http.on('upgrade', (request, socket, head) => {
    if (request.url !== '/game') {
      if (!develop) socket.destroy();
      return;
    }
    socket.on('error', () => socket.destroy());
    if (!isOwnPage(request, pages)) {
      socket.end('HTTP/1.1 403 Forbidden\r\n\r\n', () => socket.destroy());
      return;
    }
    // A client speaks at once, so there must be somebody to hear its first words before the line opens.
    game().then(
      (ready) => {
        if (ready.store.isStuck) socket.destroy();
        else
          sockets.handleUpgrade(request, socket, head, (line) => {
            // On a slow line a large answer keeps ours from being heard.
            for (const sign of ['message', 'pong']) line.on(sign, () => silent.delete(line));
            play(ready, line, request.socket.remoteAddress ?? '', turns);
          });
      },
      (error: unknown) => {
        console.error(error);
        socket.destroy();
      },
    );
  });
  return sockets;
}
