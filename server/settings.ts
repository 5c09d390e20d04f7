import { createHmac, randomBytes } from 'node:crypto';
import { existsSync, readFileSync, renameSync } from 'node:fs';
import type { Settings as ClientSettings } from '#core/settings';
import type { Start } from './game/RoleData';
import { writeBeside } from './journal';

/** One game world; every account can have a role in each. */
export interface World {
  dist_id: number;
  sid: number;
  /** Worlds of one group stand on one tab. */
  gid: number;
  gname: string;
  /** 1 is quiet, 0 and -1 are busy. */
  status: number;
}

export interface ServerSettings {
  /** Signs the tokens of logged-in players. */
  tokenKey: string;
  /** Under maintenance: nobody can log in. */
  closed: boolean;
  worlds: World[];
  /** Gives the page a stand-in for the native shell. */
  shell: boolean;
  /** Its store takes no money, so that only players at this machine may buy there, unless this is set. */
  freeForAll: boolean;
  /** Pages elsewhere that may hold the game or play here, such as "https://example.com". Its own always may. */
  pages: string[];
  /** To see what later days bring: days to skip, how many seconds one lasts, and events that run at any time. */
  calendar: { daysAhead: number; dayLength: number; events: number[] };
  /** What new players begin with, to see what opens later: `{ "level": 60, "stage": 80, "heroes": [502] }`. */
  start: Start;
  /** The channel that it reports, if the page's address names none. */
  channel: number;
  /** What the client is told when it starts. An address that is empty here is this server's own. */
  client: ClientSettings;
}

const hex = (length: number): string => randomBytes(length / 2).toString('hex');
const letters = (length: number): string =>
  Array.from(randomBytes(length), (byte) => String.fromCharCode(65 + (byte % 26))).join('');

/** What proves that an account of the shell's own login belongs to the player. */
export const sessionOf = (account: string, { tokenKey }: Pick<ServerSettings, 'tokenKey'>): string =>
  createHmac('sha256', tokenKey).update(`session ${account}`).digest('hex').slice(0, 32);

/** For play on this machine; every installation has its own keys. */
export function localSettings(tokenKey = hex(64)): ServerSettings {
  return {
    tokenKey,
    closed: false,
    worlds: [1, 2, 3, 4, 5].map((id) => ({
      dist_id: id,
      sid: 100 + id,
      gid: id < 4 ? 1 : 2,
      gname: id < 4 ? 'S1-S3' : 'S4-S5',
      status: id === 1 ? 0 : 1,
    })),
    shell: true,
    freeForAll: false,
    pages: [],
    calendar: { daysAhead: 0, dayLength: 86_400, events: [] },
    start: { guide: 0 },
    channel: 1,
    client: {
      platform: 0,
      isTest: true,
      isDebug: false,
      gateWay: '',
      apiSecretKey: hex(16),
      gateWays: {},
      reviewSockets: {},
      attribution: {},
      testPaySign: hex(40),
      testGateWay: '',
      playTime: {
        address: '',
        verifyAddress: '',
        games: { 30000: '1001', 30011: '1002', default: '1000' },
        key: letters(32),
        testAccount: 'test',
        testSession: sessionOf('test', { tokenKey }),
      },
      partners: { web: { game: '1000', key: hex(16) }, qq: { game: 'margin', key: hex(16) } },
      // Examples of what a published game fills in. The town has an icon for its community page, by language or `default`.
      pages: {
        community: {},
        store: {
          5605: 'https://example.com/store',
          20027: 'https://example.com/store',
          20036: 'https://example.com/store',
        },
      },
      service: { wechat: 'margin-heroes', qq: '10001', qq2: '10002' },
      translation: '',
      publication: {
        5505: 'Approval number\nPublisher\nRights holder\nPlay in good health.\nTake a break now and then.',
      },
      webBackground: '',
    },
  };
}

/** Reads the settings file; what it lacks (all of it, at the first start) gets a local value and is written down. */
export function readSettings(file: string): ServerSettings {
  let text = '';
  let found: Partial<ServerSettings> = {};
  if (existsSync(file)) {
    text = readFileSync(file, 'utf8');
    try {
      found = JSON.parse(text) as Partial<ServerSettings>;
    } catch (error) {
      throw new Error(`${file} can't be read: ${(error as Error).message}`, { cause: error });
    }
  }
  const local = localSettings(found.tokenKey);
  const settings = {
    ...local,
    ...found,
    calendar: { ...local.calendar, ...found.calendar },
    client: { ...local.client, ...found.client },
  };
  const { daysAhead, dayLength } = settings.calendar;
  if (!(Number.isInteger(daysAhead) && daysAhead >= 0 && dayLength >= 1))
    throw new Error(`${file}: calendar needs whole days ahead, and days of a second or more`);
  const whole = `${JSON.stringify(settings, null, 2)}\n`;
  // In one go: without the key in it no guest comes back.
  if (whole !== text) renameSync(writeBeside(file, whole), file);
  return settings;
}
