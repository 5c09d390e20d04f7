import { copyFileSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { DAY } from './days';
import type { ServerSettings } from './settings';
import { Store } from './store';

const PLAYERS = 'players.json';

/**
 * What players own in a folder. Where the settings change the calendar, what they do would harm them in the days that come
 * again: they play on a copy, which begins anew with each other calendar and is gone with the usual one.
 */
export function openPlayers(folder: string, { calendar }: Pick<ServerSettings, 'calendar'>): Store {
  const trial = `${folder}/trial`;
  const mark = `${trial}/calendar.json`;
  const wanted = JSON.stringify(calendar);
  const isUsual = !calendar.daysAhead && calendar.dayLength === DAY && !calendar.events?.length;
  if (!existsSync(mark) || readFileSync(mark, 'utf8') !== wanted) {
    // First of all, so that it never stands for a copy that is gone.
    rmSync(mark, { force: true });
    rmSync(trial, { recursive: true, force: true });
    if (!isUsual) {
      mkdirSync(trial, { recursive: true });
      for (const name of [PLAYERS, `${PLAYERS}.last`, `${PLAYERS}.new`])
        if (existsSync(`${folder}/${name}`)) copyFileSync(`${folder}/${name}`, `${trial}/${name}`);
      // Last of all, so that a copy that was cut short is made again.
      writeFileSync(mark, wanted);
    }
  }
  if (isUsual) return new Store(`${folder}/${PLAYERS}`);
  console.log(
    `The calendar isn't the usual one: all play on a copy, ${trial}, which goes when the calendar is taken back.`,
  );
  return new Store(`${trial}/${PLAYERS}`);
}
