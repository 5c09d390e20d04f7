import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { HttpConst } from '#data/HttpConst';
import * as words from '#data/words';
import { formOf } from '#net/http';
import { say } from '#ui/alerts/say';

interface Reply {
  m?: number;
  e?: string;
  d?: { auth_token?: string; login_token?: string; ty?: number } | null;
}

const successes = { [HttpConst.REGISTER]: 88006, [HttpConst.CHANGEPW]: 88007 } as const;
type Change = keyof typeof successes;

/** Whose account is being changed, and what follows. */
const waiting = new Map<Change, { token: string; done: () => void }>();

/** The old tokens have ended with the change: whatever became of the form, the new ones are kept. */
function keepTokens({ auth_token, login_token, ty }: NonNullable<Reply['d']>): void {
  for (const [key, token] of Object.entries({ auth_token, login_token })) {
    if (!token) continue;
    CommonConfig[key as 'auth_token' | 'login_token'] = token;
    GlobalData.setLocalItem(key, token);
  }
  if (ty !== undefined) GlobalData.selfRoleVo.ty = ty;
}

const hear: Record<Change, (reply: Reply) => void> = {
  [HttpConst.REGISTER]: (reply) => answered(HttpConst.REGISTER, reply),
  [HttpConst.CHANGEPW]: (reply) => answered(HttpConst.CHANGEPW, reply),
};

function answered(change: Change, { m, d, e }: Reply): void {
  App.MessageCenter.removeListener(change, hear[change]);
  const { token, done } = waiting.get(change) ?? {};
  waiting.delete(change);
  if (Number(m) === successes[change] && d) {
    // Somebody else may have logged in meanwhile.
    if (GlobalData.getLocalItem('auth_token') !== token) return;
    keepTokens(d);
    done?.();
  } else if (e) toast(e);
  else say(words.thatDidntWorkPlease30001);
}

/** One request is under way at a time. `done` runs after a success, when the new tokens are kept. */
function send(change: Change, fields: Record<string, string>, done: () => void): void {
  if (App.HttpPost.isPending(change)) return;
  const token = GlobalData.getLocalItem('auth_token') ?? '';
  waiting.set(change, { token, done });
  App.MessageCenter.addListener(change, hear[change]);
  const form = formOf({ ...fields, auth_token: token });
  App.HttpPost.send(change, form, GlobalData.GATE_WAY + GlobalData[change]);
}

/** Turns the guest's account into one with a name. */
export const register = (user: string, pass: string, done: () => void): void =>
  send(HttpConst.REGISTER, { ty: '1', user, pass }, done);

export const changePassword = (opass: string, pass: string, done: () => void): void =>
  send(HttpConst.CHANGEPW, { opass, pass }, done);
