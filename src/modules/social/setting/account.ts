import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { HttpConst } from '#data/HttpConst';
import * as words from '#data/words';
import { after, cancel } from '#engine/clock';
import { formOf } from '#net/http';
import { say } from '#ui/alerts/say';

interface Reply {
  m?: number;
  e?: string;
  d?: { auth_token?: string; login_token?: string; ty?: number } | null;
}

const successes = { [HttpConst.REGISTER]: 88006, [HttpConst.CHANGEPW]: 88007 } as const;
type Change = keyof typeof successes;

interface Asked {
  readonly form: string;
  /** Whose account is being changed, and what follows. */
  readonly token: string;
  readonly done: () => void;
  tries: number;
  again: number;
}
const waiting = new Map<Change, Asked>();
const [TRIES, PAUSE] = [3, 2000];

/** The old tokens have ended with the change: whatever became of the form, the new ones are kept. */
function keepTokens({ auth_token, login_token, ty }: NonNullable<Reply['d']>): void {
  for (const [key, token] of Object.entries({ auth_token, login_token })) {
    if (!token) continue;
    CommonConfig[key as 'auth_token' | 'login_token'] = token;
    GlobalData.setLocalItem(key, token);
  }
  if (ty !== undefined) GlobalData.selfRoleVo.ty = ty;
}

const hear: Record<Change, (reply: Reply | null) => void> = {
  [HttpConst.REGISTER]: (reply) => answered(HttpConst.REGISTER, reply),
  [HttpConst.CHANGEPW]: (reply) => answered(HttpConst.CHANGEPW, reply),
};

function ask(change: Change, asked: Asked): void {
  asked.tries += 1;
  App.MessageCenter.addListener(change, hear[change]);
  App.HttpPost.send(change, asked.form, GlobalData.GATE_WAY + GlobalData[change]);
}

function answered(change: Change, reply: Reply | null): void {
  App.MessageCenter.removeListener(change, hear[change]);
  const asked = waiting.get(change);
  if (!asked) return;
  // It may have been done, and then the old tokens lead nowhere any more: only an answer brings the new ones.
  if (!reply && asked.tries < TRIES) {
    asked.again = after(PAUSE, ask, null, change, asked);
    return;
  }
  waiting.delete(change);
  const { m, d, e } = reply ?? {};
  if (Number(m) === successes[change] && d) {
    // Somebody else may have logged in meanwhile.
    if (GlobalData.getLocalItem('auth_token') !== asked.token) return;
    keepTokens(d);
    asked.done();
  } else if (e) toast(e);
  else say(words.thatDidntWorkPlease30001);
}

/** One request is under way at a time. `done` runs after a success, when the new tokens are kept. */
function send(change: Change, fields: Record<string, string>, done: () => void): void {
  if (App.HttpPost.isPending(change)) return;
  cancel(waiting.get(change)?.again);
  const token = GlobalData.getLocalItem('auth_token') ?? '';
  const asked = { form: formOf({ ...fields, auth_token: token }), token, done, tries: 0, again: 0 };
  waiting.set(change, asked);
  ask(change, asked);
}

/** Turns the guest's account into one with a name. */
export const register = (user: string, pass: string, done: () => void): void =>
  send(HttpConst.REGISTER, { ty: '1', user, pass }, done);

export const changePassword = (opass: string, pass: string, done: () => void): void =>
  send(HttpConst.CHANGEPW, { opass, pass }, done);
