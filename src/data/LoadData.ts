import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { LoadingLangUtil } from '#core/LoadingLangUtil';
import { Log } from '#core/Log';
import { clock } from '#engine/clock';
import { reportFailure } from '#engine/events';
import { loginWords } from '#net/login/loginWords';
import { openArchive, readTable } from './archive';
import type { ArchiveEntry } from './archive';
import { messageColumn } from './BaseMessagesList';
import { EventConst } from './EventConst';
import { BasePropList } from './tables/items';
import { fillLater, findTable } from './tables/table';

/** 1 the archive is asked for, 2 it has come, 3 all tables are filled, 4 the texts are read. */
type Step = 1 | 2 | 3 | 4;
type Progress = (step: Step, address: string | undefined, owner: unknown) => void;

const MESSAGES = 'BaseMessagesList.data';
const UNREAD = new Set([MESSAGES, 'BaseResList.data']);
const tableOf = (entry: ArchiveEntry): ReturnType<typeof findTable> =>
  entry.name.endsWith('.data') ? findTable(entry.name.slice(0, -5)) : undefined;

/** How long the tables may keep a frame waiting, in milliseconds. */
const SLICE = 6;
const nextTask = (): Promise<void> => new Promise((done) => setTimeout(done));

/** Takes all tables from the archive, once for the process, and reads the texts at each login and change of language. */
export class LoadData {
  /** Tables that are being read. */
  static decodenum = 0;

  /** Calls back with 1, 2 and 3; with 3 at once when the tables are filled. */
  getResByUrl(address: string, tell: Progress, owner?: unknown): void {
    if (BasePropList.getInfo(1)) {
      tell.call(owner, 3, address, owner);
      return;
    }
    void this.load(address, tell, owner);
  }

  private async load(address: string, tell: Progress, owner: unknown): Promise<void> {
    try {
      showText(LoadingLangUtil.load_basedata);
      const start = clock.now();
      const coming = fetchBytes(address);
      tell.call(owner, 1, address, owner);
      const bytes = await coming;
      tell.call(owner, 2, address, owner);
      Log.trace(`Tables loaded in ${Math.round(clock.now() - start)} ms`);
      showText(LoadingLangUtil.parse_basedata);
      await this.fill(bytes);
      tell.call(owner, 3, address, owner);
    } catch (error) {
      reportFailure(error);
      askToRetry(() => this.getResByUrl(address, tell, owner));
    }
  }

  private async fill(bytes: Uint8Array): Promise<void> {
    const start = clock.now();
    const entries = openArchive(bytes);
    const messages = entries.find(({ name }) => name === MESSAGES);
    if (!messages) throw new Error('The archive holds no texts');
    // Props come last: they tell whether all tables are filled.
    const known = entries.filter((entry) => !UNREAD.has(entry.name) && tableOf(entry));
    known.sort((a, b) => Number(a.name === 'BasePropList.data') - Number(b.name === 'BasePropList.data'));
    LoadData.decodenum = known.length;
    await inSlices(function* () {
      for (const entry of known) {
        const table = tableOf(entry) as NonNullable<ReturnType<typeof tableOf>>;
        // Damage has to show now, not in the middle of the game.
        yield* readTable(entry.read(), table.Info, () => false);
        fillLater(table, () => allOf(readTable(entry.read(), table.Info)));
        LoadData.decodenum -= 1;
        yield;
      }
    });
    GlobalData.messageObj = messages;
    Log.trace(`${known.length} tables ready in ${Math.round(clock.now() - start)} ms`);
    App.MessageCenter.dispatch(EventConst.ZIP_DECODE_OVER);
  }

  /**
   * Reads the texts of the current language, and calls back with 4. When they can't be read, `failed` is told; without it
   * the player is asked to try again.
   */
  decode_msg(entry: ArchiveEntry, name: string, tell: Progress, owner?: unknown, failed?: () => void): void {
    void this.readMessages(entry, name).then(
      () => {
        App.MessageCenter.dispatch(EventConst.ZIP_DECODE_OVER_MESSAGE);
        tell.call(owner, 4, undefined, owner);
      },
      (error: unknown) => {
        reportFailure(error);
        if (failed) failed();
        else askToRetry(() => this.decode_msg(entry, name, tell, owner));
      },
    );
  }

  private async readMessages(entry: ArchiveEntry, name: string): Promise<void> {
    const table = findTable(name.replace('.data', ''));
    if (!table) return;
    const language = GlobalData.LANGUAGE;
    const column = messageColumn(language);
    const keep = (one: string): boolean => one === 'message_id' || one === column;
    const records = await inSlices(() => readTable(entry.read(), table.Info, keep));
    // A later choice of language reads the texts itself.
    if (GlobalData.LANGUAGE === language) table.init(records);
  }
}

function allOf<T>(steps: Generator<undefined, T>): T {
  for (;;) {
    const step = steps.next();
    if (step.done) return step.value;
  }
}

/** Does long work piece by piece, so that the loading screen goes on moving. */
async function inSlices<T>(work: () => Generator<undefined, T>): Promise<T> {
  const steps = work();
  for (;;) {
    await nextTask();
    const end = performance.now() + SLICE;
    do {
      const step = steps.next();
      if (step.done) return step.value;
    } while (performance.now() < end);
  }
}

/** The engine's loader draws pictures too, so it is fetched only by who loads: the game server reads tables without it. */
async function fetchBytes(address: string): Promise<Uint8Array> {
  const { resources } = await import('#engine/resources');
  const bytes = await new Promise<unknown>((done) => resources.fetchUrl(address, 'binary', done));
  if (!bytes) throw new Error(`${address} can't be loaded`);
  return new Uint8Array(bytes as ArrayBuffer);
}

function showText(text: string): void {
  const setMessageText = 10002;
  App.ControllerManager.applyFunc('LoginController', setMessageText, text);
}

/** Without tables and the town's pictures there is no game, so there is no other choice. */
export function askToRetry(retry: () => void): void {
  const text = loginWords(GlobalData.LANGUAGE).noData;
  const { tips, sure } = LoadingLangUtil;
  if (App.has('AlertManger')) App.AlertManger.showWinForLogin(tips, text, false, sure, '', retry, null, null, false);
}
