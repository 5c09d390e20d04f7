import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { attributionNames } from './attributionNames';

/** Their tokens differ between the channels that share the rest of a table. */
const levels = new Set(['Lv1', 'Lv3', 'Lv5', 'Lv10', 'Lv15', 'Lv20', 'Lv25', 'Lv30']);

/**
 * A table of the build's settings: `android` with `android5602` and `android5603` for the levels, `ios20033`,
 * `ios20034`, `ios20037`, `more5603`, `more20038`, and `gift5602`, `gift5603`, `gift20038`.
 */
function token(table: string, name: string): string {
  const tokens = settings.attribution[table];
  return tokens && Object.hasOwn(tokens, name) ? String(tokens[name]) : '';
}

/**
 * The names of the attribution events, and the tokens by which the service knows them on each channel. A name without a
 * token gives the empty text and is never sent.
 */
export const AppsFlyerEvent = Object.assign(
  Object.fromEntries(attributionNames.map((name) => [name, name])) as {
    readonly [N in (typeof attributionNames)[number]]: N;
  },
  {
    getEvent: (name: string) => token(levels.has(name) ? `android${GlobalData.quDao}` : 'android', name),
    getEventIOS: (name: string) => token(`ios${GlobalData.quDao}`, name),
    getEvent5603: (name: string) => token('more5603', name),
    getEvent20038: (name: string) => token('more20038', name),
    adjustEvent_gift: (name: string) => token(`gift${GlobalData.quDao}`, name),
  },
);
