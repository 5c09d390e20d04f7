import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Socket } from 'node:net';

/** Answers a request, or says that it is somebody else's. */
export type Handler = (request: IncomingMessage, response: ServerResponse) => Promise<boolean>;

/** The query's fields and, of a form, the body's. */
export type Fields = Record<string, string>;

const LONGEST_FORM = 100_000;
/** How many answers a connection may wait for. Browsers wait for one, or for some. */
const MOST_AT_ONCE = 20;

const waiting = new WeakMap<Socket, number>();

/** Whoever asks on and on without waiting for answers loses the connection: all others would wait for them, too. */
export function isPatient({ socket }: IncomingMessage, response: ServerResponse): boolean {
  const count = (waiting.get(socket) ?? 0) + 1;
  waiting.set(socket, count);
  response.on('close', () => waiting.set(socket, (waiting.get(socket) ?? 1) - 1));
  if (count > MOST_AT_ONCE) socket.destroy();
  return !socket.destroyed;
}

/** What isn't a path, such as a proxy's whole address, counts as the front page. */
export const addressOf = (request: IncomingMessage): URL =>
  new URL(originOf(request) + (request.url?.startsWith('/') ? request.url : '/'));

/** The address that the client reached this server under. */
export function originOf({ headers, socket }: IncomingMessage): string {
  const origin = `http://${headers.host}`;
  // Much that has a host's letters is none, such as 1.2.3.4.5.
  const isOne = /^[\w.-]+(:\d+)?$|^\[[\da-f:]+\](:\d+)?$/i.test(headers.host ?? '') && URL.canParse(origin);
  return isOne ? origin : `http://localhost:${socket.localPort}`;
}

/** Whether somebody at this machine asks: not over the network, and not through a proxy for others. */
export function isFromHere({ headers, socket }: IncomingMessage): boolean {
  const { remoteAddress = '', localAddress } = socket;
  if (headers.forwarded || headers['x-forwarded-for']) return false;
  return /^(::ffff:)?127\.|^::1$/.test(remoteAddress) || remoteAddress === localAddress;
}

/** No client sends a form that is too long, and nobody waits for the answer to one that broke off: they count as empty. */
export async function readFields(request: IncomingMessage): Promise<Fields> {
  let text = '';
  request.setEncoding('utf8');
  try {
    for await (const part of request) if (text.length <= LONGEST_FORM) text += part;
  } catch {
    text = '';
  }
  if (text.length > LONGEST_FORM) text = '';
  return Object.fromEntries([...addressOf(request).searchParams, ...new URLSearchParams(text)]);
}

export function send(response: ServerResponse, status: number, type: string, content: string): void {
  response.writeHead(status, { 'content-type': `${type}; charset=utf-8`, 'cache-control': 'no-store' }).end(content);
}

export const sendJson = (response: ServerResponse, content: unknown): void =>
  send(response, 200, 'application/json', JSON.stringify(content));
