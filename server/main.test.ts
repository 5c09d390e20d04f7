/*
 * Runs the real server on a temporary folder and talks to it over HTTP, raw TCP and WebSocket, as
 * browsers and rude clients would. One server, started on a port that the system picks, serves the
 * tests up to the last, so they share its client folder and its settings file. The last test
 * closes its server halfway, so it starts one of its own, with a separate data folder and a clock
 * moved by hand.
 */
import { mkdirSync, mkdtempSync, utimesSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { decode, encode } from '@msgpack/msgpack';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { WebSocket } from 'ws';
import { ProtocolType } from '#net/ProtocolType';
import { packFiles } from '#tools/packFiles';
import { readSettings } from './settings';
import { md5 } from './gateway/secrets';
import { serve } from './main';
import { markOf } from './marks';
import { Store } from './store';

const folder = mkdtempSync(join(tmpdir(), 'serve-'));
const client = join(folder, 'client');
let server: Awaited<ReturnType<typeof serve>>;

beforeAll(async () => {
  mkdirSync(join(client, 'js'), { recursive: true });
  writeFileSync(join(client, 'index.html'), '<p>game</p>');
  writeFileSync(join(client, 'js/game-AbCd1234.js'), '1');
  writeFileSync(join(folder, 'secret.txt'), 'no');
  server = await serve({ port: 0, folder, client });
});
afterAll(() => server.close());

const fetchFrom = (path: string, headers: Record<string, string> = {}) => fetch(server.address + path, { headers });

it('serves the client, and confirms what the browser has', async () => {
  const page = await fetchFrom('');
  expect([await page.text(), page.headers.get('content-type')]).toEqual(['<p>game</p>', 'text/html; charset=utf-8']);
  const again = await fetchFrom('', { 'if-none-match': page.headers.get('etag') ?? '' });
  expect(again.status).toBe(304);
  const [kind, frames] = ['x-content-type-options', 'content-security-policy'].map((name) => again.headers.get(name));
  expect([kind, frames]).toEqual(['nosniff', "frame-ancestors 'self'"]);
  expect((await fetchFrom('js/game-AbCd1234.js')).headers.get('cache-control')).toContain('immutable');
  // "secret.txt" lies one folder above the client. fetch itself resolves "%2e%2e/" before it
  // sends, so that request arrives as "/secret.txt"; "..%2f" isn't a path step to it and reaches
  // the server as written.
  for (const path of ['nothing.js', '%2e%2e/secret.txt', '..%2fsecret.txt']) {
    const missing = await fetchFrom(path); // oxlint-disable-line no-await-in-loop
    expect(missing.status).toBe(404);
  }
});

it('answers whatever is sent as the host, and nobody who asks on and on without waiting', async () => {
  const port = Number(new URL(server.address).port);
  // fetch would set the Host header itself, hence the bare socket. A single request hangs up at
  // its first data; with 500 in one go, the wait lasts until the connection closes from the other
  // side. Splitting gives one part more than there are answers, so fewer than 50 parts means at
  // most 48 answers.
  const ask = async (host: string, times = 1): Promise<string> => {
    const socket = connect(port, '127.0.0.1');
    socket.write(`GET /settings.json HTTP/1.1\r\nHost: ${host}\r\n\r\n`.repeat(times));
    let heard = '';
    socket
      .on('error', () => {})
      .on('data', (part) => {
        heard += String(part);
        if (times === 1) socket.destroy();
      });
    await new Promise((done) => socket.on('close', done));
    return heard;
  };
  for (const host of ['1.2.3.4.5', 'here:99999', '[:::]']) expect(await ask(host)).toContain('200 OK'); // oxlint-disable-line no-await-in-loop
  expect((await ask('here', 500)).split('200 OK').length).toBeLessThan(50);
});

it('sends the smallest copy that is up to date, and lets browsers keep what carries its own mark', async () => {
  const [file, text] = [join(client, 'list.json'), JSON.stringify('text '.repeat(500))];
  writeFileSync(file, text);
  await packFiles(client);
  const ask = async (query = '', accepted = 'gzip, deflate, br') => {
    const reply = await fetchFrom(`list.json${query}`, { 'accept-encoding': accepted });
    const { headers } = reply;
    // fetch unpacks the body by itself, so the text compares equal whichever copy came, and only
    // the header tells them apart. Without a cache-control header the last value would be
    // undefined, not false.
    return [await reply.text(), headers.get('content-encoding'), headers.get('cache-control')?.includes('immutable')];
  };
  const own = `?${markOf(text)}`;
  expect(await ask()).toEqual([text, 'br', false]);
  expect(await ask(own, 'gzip')).toEqual([text, 'gzip', true]);
  expect(await ask(own, 'identity')).toEqual([text, null, true]);
  // Another content never comes under the old address.
  writeFileSync(file, '"new"');
  // Five seconds ahead, the file is surely newer than its packed copies, however coarse the disk's
  // times are.
  utimesSync(file, new Date(), new Date(Date.now() + 5000));
  expect([(await fetchFrom(`list.json${own}`)).status, await ask()]).toEqual([410, ['"new"', null, false]]);
});

it('leads from a new guest account into the game, and survives a broken line', async () => {
  const { client: settings } = readSettings(join(folder, 'settings.json'));
  // What is signed is the two values of the query in a row, "1" and ".0", and then the key that
  // the running server has written to its settings.
  const sig = md5(`1.0${settings.apiSecretKey}`);
  const guest = await fetchFrom(`api/v1/server/create?client_ver=1&ts=.0&sig=${sig}`);
  const { d } = (await guest.json()) as { d: { login_token: string; uri: string } };
  const talk = async (frames: unknown[]): Promise<unknown[]> => {
    const socket = new WebSocket(d.uri.replace('localhost', '127.0.0.1'));
    const heard: unknown[] = [];
    // Ends on "close", whoever hangs up: this side after two answers, or the server before that,
    // which leaves fewer in the list.
    await new Promise<void>((done, fail) => {
      socket.on('open', () => {
        for (const frame of frames) socket.send(frame as string);
      });
      socket.on('message', (frame: Buffer) => {
        heard.push(decode(frame));
        if (heard.length === 2) socket.close();
      });
      socket.on('close', () => done()).on('error', fail);
    });
    return heard;
  };
  const login = encode({ c: ProtocolType.USER_LOGIN_UP, login_token: d.login_token });
  // A text frame is dropped, and 0xc1 is the one byte that MessagePack never uses. Neither may end
  // the line, or the login behind them would go unanswered.
  expect(await talk(['text', Buffer.from([0xc1]), login])).toMatchObject([{ m: 10202, d: { a: 0 } }, { m: 99002 }]);
  // 200,000 bytes are over the 16,000 that a frame may have, so the line ends without an answer.
  // The login after it shows that the server still runs.
  expect(await talk([Buffer.alloc(200_000)])).toEqual([]);
  expect(await talk([login])).toMatchObject([{ m: 10202, d: { a: 1, v: 0 } }, { m: 12230 }]);
});

it('ends at once, whatever lines are open, and keeps what players did last', async () => {
  const clock = { now: Date.now() };
  const data = join(folder, 'ending');
  const ending = await serve({ port: 0, folder: data, client, game: { now: () => clock.now } });
  const { accounts } = ending.gateway;
  const login_token = accounts.loginToken(accounts.add(1));
  const { port } = new URL(ending.address);
  const stray = new WebSocket(`ws://127.0.0.1:${port}/elsewhere`);
  await new Promise((done) => stray.once('error', done));
  const socket = new WebSocket(`ws://127.0.0.1:${port}/game`);
  const ask = async (message: object): Promise<void> => {
    // Listens before it sends, so the answer can't slip by. Whatever message comes next counts as
    // the answer.
    const answer = new Promise((done) => socket.once('message', done));
    socket.send(encode(message));
    await answer;
  };
  await new Promise((done) => socket.once('open', done));
  for (let time = 0; time < 2; time += 1) await ask({ c: ProtocolType.USER_LOGIN_UP, login_token });
  // The pings go out at 0, 10 and 20 seconds. The clock then moves on to 30, but no ping follows,
  // so 20 seconds are what the store must hold.
  for (let time = 0; time < 3; time += 1) {
    await ask({ c: ProtocolType.USER_PING_UP });
    clock.now += 10_000;
  }
  // The socket is still open here, so closing has to end it and have everything written before the
  // file is read again.
  await ending.close();
  const role = accounts.login(login_token)?.role.id ?? 0;
  expect(new Store(join(data, 'players.json')).get(`roles/${role}`)?.online?.seconds).toBe(20);
});
