import { after, cancel } from '#engine/clock';
import { attempt } from '#engine/events';
import { useLetters } from '#engine/letters';
import type { Box, Node } from '#engine/Node';
import { App } from './App';
import { defineClass, madeInstances, oneOf, theOne, peerOf } from './classes';
import { CommonConfig } from './CommonConfig';
import { FeatureState, PlayerMarks } from './FeatureState';
import { inFlight } from './inFlight';
import { Log } from './Log';
import { ObjectPool } from './ObjectPool';
import { serverName } from './serverName';
import { settings } from './settings';
import { storage } from './storage';

// oxlint-disable-next-line typescript/no-explicit-any -- replies as the gateway sent them
type Reply = any;
type Disposable = Node & { dispose?: () => void; dispose2?: () => void };

const TEST_CHANNEL = 1;
/** After this many milliseconds a tutorial step without an answer may be skipped. */
const GUIDE_PATIENCE = 6000;

/** What the whole process knows: build, channel, device, player, session and settings. */
export class GlobalStore extends FeatureState {
  /** From this step on the tutorial is over. */
  readonly GUIDE_END = 100;

  // Build
  GAME_VER = '0.0.0';
  CLIENT_VER = '10';
  /** The native shell's version. */
  GAME_APP_VER = 1;
  /** Platform versions up to this one are under review. */
  SMALL_ROUTINE_VER = 164;

  // The account gateway. The paths stand behind its address; the last is a whole address.
  private gateWay?: string;
  readonly CREATE = '/api/v1/server/create?';
  readonly AUTH = '/api/v1/server/auth?format=json';
  readonly LOGIN = '/api/v1/server/login?format=json';
  readonly TESTPAY = '/api/v4/local/pay';
  readonly REGISTER = '/api/v1/server/register/?format=json';
  readonly CHANGEPW = '/api/v1/server/changepw/?format=json';
  readonly GET_DISTS = '/api/v1/server/dists?format=json';
  readonly GET_STATUS = '/api/v1/server/status?format=json&lang=';
  readonly CHANGE_DIST = '/api/v1/server/changedist?format=json&lang=';
  readonly SERVER_POINT = '/api/v1/server/getBaseNat';
  readonly SERVER_POINT_ALIVE = 'http://{rep1}/api/v1/server/alive';
  /** Asks the platforms' test gateways. */
  INTERNAL_LAN = false;

  // Channel, platform and device
  private channel?: number;
  isIos = false;
  isPad = false;
  isChangeLogin = false;
  isBanshu = 0;
  isWXBanshu = 0;
  isWXIOS = false;
  isQQIOS = false;
  isUseKtx = false;
  device_id = '';
  channelLabel = '';
  DeviceToken = '';
  bCanPay = true;
  DISABLE_PAY = false;
  is_real_name = 1;
  private language = 'zh_CN';

  // Session and login
  dist_id = 0;
  login_account = '';
  session_id = '';
  yyb_login_data?: string;
  /** The transfer node that the player chose. */
  point_auto_id = 0;
  select_vpc = '';
  /** The gateway's last status reply. */
  serverData?: Reply;
  distsCache?: Reply;
  messageObj?: Reply;
  isLogined = false;
  isGameOver = false;
  isReconnecting = false;
  canSendHeart = false;
  isSleep = false;
  chgServerIng = false;
  /** In seconds. */
  online_time = 0;
  private debug?: boolean;
  isSubmitLog = true;
  showDebugInfo = false;
  /** When the object pool was last emptied, in server seconds; 0 before the town. */
  lastCleanTime = 0;

  // Settings that the player changes
  bgSound = 1;
  effSound = 1;
  autoCompose = 0;
  showBullet = 1;
  autoZhenrong = 0;
  powerMode = 0;
  /** Design pixels that the device's notch takes at the top. */
  topOffset = 0;
  /** Whether the interface moves. */
  PLAY_UI_Effect = true;

  /** The red point that buttons show as their icon. */
  readonly dian = 'base_dian1';
  readonly PAD_SCALE = 0.85;
  /** Heroes that review builds hide. */
  readonly qqBlockHeroArr: readonly number[] = [
    1002, 602, 502, 611, 511, 403, 1017, 617, 517, 1026, 626, 526, 620, 520, 618, 518, 1094, 694, 594, 1038, 638, 538,
    643, 534, 417, 679, 579, 446, 313, 11008, 10608, 10508, 21009, 20609, 20509, 21005, 20605, 20505,
  ];

  private readonly resets: (() => void)[] = [];

  /** The player record, one for the process. */
  get selfRoleVo(): import('#data/SelfRoleVo').SelfRoleVo {
    return theOne('SelfRoleVo') as import('#data/SelfRoleVo').SelfRoleVo;
  }

  /** The channel of in-house tests is open to test builds only, whoever asks for it. */
  get quDao(): number {
    const channel = this.channel ?? TEST_CHANNEL;
    return channel === TEST_CHANNEL && !settings.isTest ? 0 : channel;
  }
  set quDao(channel: number) {
    this.channel = channel;
  }

  get LANGUAGE(): string {
    return this.language;
  }
  set LANGUAGE(language: string) {
    this.language = language;
    useLetters(language);
  }

  get GATE_WAY(): string {
    return this.gateWay ?? settings.gateWay;
  }
  set GATE_WAY(address: string) {
    this.gateWay = address;
  }

  /** Signs the creation of guest accounts; never logged. */
  get api_secret_key(): string {
    return settings.apiSecretKey;
  }

  get isDebug(): boolean {
    return this.debug ?? settings.isDebug;
  }
  set isDebug(on: boolean) {
    this.debug = on;
  }

  setLocalItem(key: string, value: string | number): void {
    const text = String(value);
    if (CommonConfig.platform === 1) peerOf('WXUtil').setStorge?.(key, text);
    else storage.setItem(key, text);
  }

  /** Null, and on one platform an empty text, when nothing is stored. */
  getLocalItem(key: string): string | null {
    if (CommonConfig.platform === 1) return peerOf('WXUtil').getStorge?.(key) ?? null;
    return storage.getItem(key);
  }

  /** Takes what the player has set from the device's memory. */
  restoreSettings(): void {
    const number = (key: string, otherwise: number): number => {
      const text = this.getLocalItem(key);
      return text && Number.isFinite(Number(text)) ? Number(text) : otherwise;
    };
    this.topOffset = number('topOffset', 0);
    this.bgSound = number('bgSound', 0.2);
    this.effSound = number('effSound', 0.42);
    this.restoreAutoCompose();
    this.showBullet = (this.getLocalItem('showBullet') || '1') === '1' ? 1 : 0;
    this.autoZhenrong = number('autoZhenrong', 1);
    this.powerMode = 0;
    const chosen = this.quDao === TEST_CHANNEL && this.getLocalItem('LANGUAGE');
    if (chosen) this.LANGUAGE = chosen;
    // A native shell is about to name the language: until then letters would be fetched for nothing.
    else if (!('nativeShell' in globalThis)) useLetters(this.language);
  }

  private restoreAutoCompose(): void {
    this.autoCompose = (this.getLocalItem('autoCompose') || '0') === '0' ? 0 : 1;
  }

  getServerName(id: number, channel: number): string {
    return serverName(id, channel);
  }

  /** 1 while the gateway allows sharing. */
  getFbShareState(): number {
    const state: unknown = this.serverData?.d?.fb_share_status;
    return state !== undefined && Number(state) === 0 ? 1 : 0;
  }

  /** Called at every switch of account or server, for state that isn't kept in a singleton with a `reset()`. */
  onDispose(reset: () => void): () => void {
    this.resets.push(reset);
    return () => void this.resets.splice(this.resets.indexOf(reset), 1);
  }

  /** Makes room for another account or server. */
  dispose(): void {
    const chat = App.ControllerManager.getController('ChatController') as { switchDispose?: () => void } | null;
    attempt(() => chat?.switchDispose?.());
    attempt(() => App.ControllerManager.close('ChatController'));
    attempt(inFlight.endAll);
    cancel(this.serTimeout);
    this.restoreAutoCompose();
    // Whoever comes second is told at once how to become stronger.
    Object.assign(this, new PlayerMarks(), { notEnoughCount: 0, isLogined: false, serverData: undefined });
    Log.awaitLogs = [];
    for (const reset of this.resets) attempt(reset);
    for (const one of madeInstances()) if ('reset' in one) attempt(() => (one as { reset: () => void }).reset());
  }

  /** Empties a container whose rows and cells are used again. */
  cacheGroupChildren(group: Box | null | undefined): void {
    this.empty(group, 'dispose', true);
  }

  /** The same for cells that are cleaned up by `dispose2`. */
  cacheGroupChildren2(group: Box | null | undefined): void {
    this.empty(group, 'dispose2', true);
  }

  removeGroupChildren(group: Box | null | undefined): void {
    this.empty(group, 'dispose', false);
  }

  /** Plain pictures have no clean-up and aren't kept. */
  private empty(group: Box | null | undefined, clean: 'dispose' | 'dispose2', pool: boolean): void {
    for (let child = group?.children[0] as Disposable | undefined; child;) {
      child[clean]?.();
      group?.removeChild(child);
      if (pool && child[clean]) ObjectPool.push(child);
      child = group?.children[0] as Disposable | undefined;
    }
  }

  /** Half up, also below zero. */
  math_round(value: number, digits = 0): number {
    const unit = 10 ** Math.max(0, digits);
    return Math.floor(value * unit + 0.5) / unit;
  }

  private get inGuide(): boolean {
    return App.GuideUtils.currGuideId < this.GUIDE_END;
  }

  /** After a request that the tutorial waits for: offers to skip when no answer comes. */
  guideSetTimeout(): void {
    if (!this.inGuide) return;
    this.isGuideWaiting = true;
    cancel(this.serTimeout);
    this.serTimeout = after(GUIDE_PATIENCE, () => {
      this.serTimeout = 0;
      App.GuideUtils.showSkipBtn();
    });
  }

  clearSetTimeout(): void {
    if (!this.inGuide) return;
    this.isGuideWaiting = false;
    cancel(this.serTimeout);
    this.serTimeout = 0;
  }

  checkClean(): void {
    this.cleanAfter(1200);
  }

  checkCleanKtx(): void {
    this.cleanAfter(600);
  }

  private cleanAfter(seconds: number): void {
    if (!this.lastCleanTime || App.getServerTime() - this.lastCleanTime <= seconds) return;
    this.lastCleanTime = App.getServerTime();
    this.cleanMemory();
  }

  cleanMemory(): void {
    ObjectPool.clear();
    Log.trace('清理对象池完成。。。');
  }
}
defineClass('GlobalStore', GlobalStore);

export const GlobalData = oneOf(GlobalStore);
