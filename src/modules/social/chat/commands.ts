import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { Log } from '#core/Log';
import type { FeatureName } from '#core/peers';
import { settings } from '#core/settings';
import { messageWith } from '#data/messageWith';
import { BaseFuncsTriggersList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { DataHttpGet } from '#net/http';
import { JSUtil } from '#platform/JSUtil';
import { translationIn } from './ChatItem';
import { ChatUtil } from './ChatUtil';

/** What commands do to the window in which they are written. */
export interface Desk {
  /** The input field is for the next line. */
  clear(): void;
  close(): void;
}

/** What stands behind the word; null for a command that is something else. */
type Run = (rest: string, desk: Desk) => void;

const open = (name: FeatureName, arg: unknown): void => App.ControllerManager.open<string>(name, arg);
const MOST_OFFSET = 160;
const contests = [2, 3, 4, 6, 7, 10, 11];
const addresses = (): string[] => [settings.pages.community.default ?? '', settings.gateWay];

function levelUp(rest: string, before: (level: number) => number): void {
  open('LevelupController', [1, Number(rest), before(Number(rest))]);
}

function openFeature(rest: string, desk: Desk): void {
  const [one, other] = rest.split('_').map((level) => BaseFuncsTriggersList.GetFuncsByLevel(Number(level)).at(-1));
  if (!other || other === one) return;
  desk.close();
  open('FunctionController', [other.func_id]);
}

function moveDown(rest: string): void {
  const question = messageWith(words.thePictureMovesDown190285, Math.min(MOST_OFFSET, Number(rest) || 0));
  App.AlertManger.showWin('', question, false, () => App.restart(), null, null, false);
}

function translate(): void {
  new DataHttpGet().getTranContent('\u4f60\u597d', 'zh_CN', 'en', (_, body) => {
    const text = translationIn(body);
    if (text) Log.trace(`getTranContent:${text}`);
  });
}

/** The whole text. */
const exact: Record<string, Run> = {
  '#resetPvpOpen': () => {
    for (const id of contests) GlobalData.setLocalItem(`${GlobalData.selfRoleVo.uid}crossAlert${id}`, 'false');
  },
  '#showdebuginfo': (_, desk) => {
    App.DebugUtils.setShowLog();
    desk.clear();
  },
  '#showuieffect': (_, desk) => {
    GlobalData.PLAY_UI_Effect = !GlobalData.PLAY_UI_Effect;
    desk.clear();
  },
  '#deletepreloaddir': () => JSUtil.deletePreloadDir(),
  '#testopenurl1': () => JSUtil.openURL(addresses()[0] ?? ''),
  '#testopenurl2': () => JSUtil.openURL(addresses()[1] ?? ''),
  '#testcopystr1': () => JSUtil.copyStr(addresses()[0] ?? ''),
  '#testcopystr2': () => JSUtil.copyStr(addresses()[1] ?? ''),
  '#trantest': translate,
};

/** How it begins. */
const beginnings: Record<string, Run> = {
  '#testopenlevel_': (rest, desk) => {
    desk.close();
    levelUp(rest, () => 1);
    open('VipUpController', [2, Number(rest)]);
  },
  '#testopenvip_': (rest, desk) => {
    desk.close();
    open('VipUpController', [2, Number(rest)]);
  },
  '#testopenlevel2_': (rest, desk) => {
    desk.close();
    levelUp(rest, (level) => level - 1);
  },
  '#openFunc_': openFeature,
  '#setTopOffset_': (rest) => !rest.includes('_') && moveDown(rest),
};

/** Anywhere in it. */
const parts: Record<string, Run> = {
  '#rep_': (rest) => !rest.includes('_') && ChatUtil.showRecordBattle(rest),
  '#showmap': (rest) => {
    const [, map, ...more] = rest.split('*');
    if (map !== undefined && !more.length) GlobalData.testMapid = map;
  },
  '#show_story': () => peerOf('StoryUtil').showStory?.(),
  '#tovricguide': () => open('BaseTipController', ViewConst.TovricGuideView),
  '#adPlay': () => JSUtil.adPlay(),
  '#clearMemory': () => GlobalData.cleanMemory(),
};

const DICE = '#roll';
const PUZZLE = '#herogame';

/** Does what a support command says. Gives the text that is to be sent: null after a command. */
export function obey(text: string, desk: Desk): string | null {
  const whole = Object.hasOwn(exact, text) ? exact[text] : undefined;
  if (whole) {
    whole('', desk);
    return null;
  }
  const start = Object.keys(beginnings).find((one) => text.startsWith(one));
  const part = start ? undefined : Object.keys(parts).find((one) => text.includes(one));
  const run = start ? beginnings[start] : part && parts[part];
  if (run) {
    run(start ? text.slice(start.length) : text.slice(text.indexOf(part!) + part!.length), desk);
    return null;
  }
  if (text.includes(PUZZLE)) {
    open('HeroGameController', [Number(text.replace(PUZZLE, '') || '1'), false]);
    return null;
  }
  if (!text.includes(DICE)) return text;
  return messageWith(words.rollsTheDice414201, GlobalData.selfRoleVo.nickname, Math.round(Math.random() * 100));
}
