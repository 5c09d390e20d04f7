import type { IncomingMessage, ServerResponse } from 'node:http';

/** Answers a request, or says that it is somebody else's. */
export type Handler = (request: IncomingMessage, response: ServerResponse) => Promise<boolean>;

/** The query's fields and, of a form, the body's. */
export type Fields = Record<string, string>;

const LONGEST_FORM = 100_000;

/** What isn't a path, such as a proxy's whole address, counts as the front page. */
export const addressOf = (request: IncomingMessage): URL =>
  new URL(originOf(request) + (request.url?.startsWith('/') ? request.url : '/'));

/** The address that the client reached this server under. */
export function originOf({ headers, socket }: IncomingMessage): string {
  const host = headers.host ?? '';
  return `http://${/^[\w.-]+(:\d+)?$|^\[[\da-f:]+\](:\d+)?$/i.test(host) ? host : `localhost:${socket.localPort}`}`;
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
