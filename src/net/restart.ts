import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { townScript } from '#core/featureScript';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { whenCalm } from '#data/calm';
import * as words from '#data/words';
import { after } from '#engine/clock';
import { isOutdated, reloadPage } from './update';

const [TRIES, PAUSE, PATIENCE] = [3, 2000, 5000];

async function answers(address: string): Promise<boolean> {
  try {
    return (await fetch(address, { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) })).ok;
  } catch {
    return false;
  }
}

/** What a new start needs first: the gateway, and the page itself where it doesn't come with the app. */
function addresses(): string[] {
  const { GATE_WAY, GET_STATUS, LANGUAGE, quDao } = GlobalData;
  const page = globalThis.location?.href ?? '';
  return [GATE_WAY && `${GATE_WAY}${GET_STATUS}${LANGUAGE}&cc=${quDao}`, page].filter((one) => /^https?:/.test(one));
}

/** Starts the game anew once that can succeed: while the server is away, the player is asked again and the game stays. */
export async function restartWhenAnswered(askAgain: () => void): Promise<void> {
  const { EasyLoading } = App;
  EasyLoading.showLoading(restartWhenAnswered);
  let isThere = false;
  for (let tries = 1; !isThere && tries <= TRIES; tries += 1) {
    // oxlint-disable-next-line no-await-in-loop -- one try after the other
    if (tries > 1) await new Promise<void>((done) => after(PAUSE, done));
    // oxlint-disable-next-line no-await-in-loop
    isThere = (await Promise.all(addresses().map(answers))).every(Boolean);
  }
  const isOld = isThere && (await isOutdated());
  EasyLoading.hideLoading(restartWhenAnswered);
  if (!isThere) {
    askAgain();
    return;
  }
  GlobalData.isGameOver = false;
  // A script whose line has fallen silent comes only to a new page.
  if (isOld || !townScript.isHere) reloadPage();
  else App.restart();
}

function tellUpdate(): void {
  const text = BaseMessagesList.getMessage(words.theGameHasBeen427850);
  const restart = (): void => void restartWhenAnswered(tellUpdate);
  App.AlertManger.showWin('', text, false, restart, null, null, false);
}

/** Leads a player of an older build to the new one, as soon as that disturbs nothing, or at once when nothing works. */
export async function lookForUpdate(isUrgent = false): Promise<void> {
  if (!(await isOutdated())) return;
  if (isUrgent) tellUpdate();
  else whenCalm(tellUpdate);
}
