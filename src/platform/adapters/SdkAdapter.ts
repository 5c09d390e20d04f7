import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { Log } from '#core/Log';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import { formOf } from '#net/http';
import { LoginUtil } from '#platform/LoginUtil';
import { QudaoCons } from '#platform/QudaoCons';
import * as kit from './sdk';
import type { LoginAnswer, Order, Sdk } from './sdk';

/** The runtime's memory takes two arguments. */
interface Storage {
  setStorageSync(key: string, value: unknown): void;
  getStorageSync(key: string): string;
}

interface InfoButton {
  onTap(fn: (tap: { userInfo: object; encryptedData?: string; iv?: string }) => void): void;
  show(): void;
  hide(): void;
  destroy(): void;
}

/** Keeps who has logged in by the platform, and takes no further taps meanwhile. */
export function remember({ data }: LoginAnswer): { device_id: string; login_account: string; session_id: string } {
  LoginUtil.isLoginBtnLock = true;
  App.deviceId = data.device_code;
  App.loginCount = data.open_id;
  App.SessionId = data.session_id;
  return { device_id: data.device_code, login_account: data.open_id, session_id: data.session_id };
}

const askName = (): void => void App.ViewManager.open(ViewConst.VerifyNameView);

/** What the platforms have in common that hand out an instance of their SDK. */
class SdkAdapter {
  protected static readonly updateText: string = '新版本已经准备好，是否重启应用？';

  /** The page or package around the game provides it. */
  static getInstance(): Sdk | undefined {
    return kit.outside<{ getInstance?(): Sdk }>('platformSdk')?.getInstance?.();
  }
  protected static get wx(): Sdk | undefined {
    return kit.outside('wx');
  }

  static Init(): void {
    this.getInstance()?.init?.(kit.noted('init'));
  }
  static login(verify?: () => void, known?: () => void): Promise<LoginAnswer> {
    return kit.loginBySdk(this.getInstance(), verify, known);
  }
  static verifyName(idName: string, idNumber: string, done?: () => void): void {
    const success = (): void => {
      toast('认证成功');
      done?.();
      App.MessageCenter.dispatch(EventConst.TOUCH_LOGIN);
    };
    this.getInstance()?.verifyName?.({ ...kit.noted('verifyName'), idName, idNumber, success });
  }
  static isShowPay(): void {
    const answer = (can: boolean) => () => void (GlobalData.bCanPay = can);
    const { level } = GlobalData.selfRoleVo;
    this.getInstance()?.isShowPay?.({ roleLevel: level, success: answer(true), fail: answer(false) });
  }
  static pay(order: Order): void {
    this.getInstance()?.pay?.({ ...kit.payRecord(order), ...kit.noted('pay', this !== WXUtil) });
  }
  static report(kind: string, oldName = ''): void {
    this.getInstance()?.report?.({ ...kit.roleRecord(kind, oldName), ...kit.noted('report') });
  }

  private static card(query: string): object {
    return { shareTitle: kit.SHARE_TEXT, shareImg: kit.sharePicture(), query };
  }
  static setShare(): void {
    const success = (): void => toast('分享成功');
    this.getInstance()?.setShare?.({ ...this.card('key=1'), ...kit.noted('setShare'), success });
  }
  static goShare(code: string, done?: () => void): void {
    const success = (): void => {
      toast('分享成功');
      done?.();
    };
    this.getInstance()?.goShare?.({ ...this.card(`key=${code}`), isAward: 0, ...kit.noted('goShare'), success });
  }

  /** Nobody sees it: it lies over the whole screen and asks the player for their name. */
  static createUserInfoBtn(): InfoButton | undefined {
    const style = {
      left: 0,
      top: 0,
      width: App.realStageW,
      height: App.realStageH,
      lineHeight: 40,
      backgroundColor: '#00000000',
      color: '#ffffff',
      textAlign: 'center',
      fontSize: 16,
      borderRadius: 4,
    };
    return this.getInstance()?.createUserInfoBtn?.({ type: 'text', text: '    ', style }) as InfoButton | undefined;
  }
  static afterUserAuth(button: InfoButton | undefined): void {
    button?.onTap(({ userInfo, encryptedData, iv }) => {
      button.destroy();
      const keep = (): void => {
        (this.wx as unknown as Storage | undefined)?.setStorageSync('userInfo', userInfo);
        if (iv) this.getInstance()?.afterUserAuth?.({ encryptedData, iv, ...kit.noted('afterUserAuth') });
      };
      void this.login(askName, keep).then((answer) => {
        const form = formOf({ ty: QudaoCons.WEI_XIN, ...remember(answer) });
        App.HttpPost.send('GET_TOKEN', form, GlobalData.GATE_WAY + GlobalData.LOGIN);
      });
    });
  }

  static checkContent(content: string): Promise<{ code: number }> {
    return new Promise((success, fail) => void this.getInstance()?.checkContent?.({ content, success, fail }));
  }
  static setClipboardData(data: string): void {
    this.wx?.setClipboardData?.({ data });
  }
  static showWXModel(
    title: string,
    content: string,
    done: (confirmed: boolean) => void,
    owner?: unknown,
    cancelText = '',
    confirmText = '',
  ): void {
    const success = ({ confirm }: { confirm: boolean }): void => done.call(owner, confirm);
    this.wx?.showModal?.({ title, content, showCancel: true, cancelText, confirmText, success });
  }
  static isIOS(): void {
    const success = ({ platform }: { platform: string }): void => {
      if (platform === 'ios') GlobalData.isWXIOS = true;
    };
    this.wx?.getSystemInfo?.({ success });
  }
  static setKeepScreenOn(): void {
    this.wx?.setKeepScreenOn?.({ keepScreenOn: true, ...kit.noted('setKeepScreenOn') });
  }
  static setEnableDebug(enableDebug: boolean): void {
    kit.outside('qg')?.setEnableDebug?.({ enableDebug });
  }

  static getUpdateManager(): void {
    const manager = this.wx?.getUpdateManager?.() as
      | { onUpdateReady(fn: () => void): void; applyUpdate(): void }
      | undefined;
    manager?.onUpdateReady(() => {
      const success = ({ confirm }: { confirm: boolean }): void => {
        if (!confirm) return;
        this.beforeUpdate();
        manager.applyUpdate();
      };
      this.wx?.showModal?.({ title: '更新提示', content: this.updateText, success });
    });
  }
  protected static beforeUpdate(): void {}
}

/** The mini game of the first platform. All of the client's storage goes through it there. */
export class WXUtil extends SdkAdapter {
  protected static override readonly updateText: string = '新版本已经准备好，是否重启游戏？';

  static setStorge(key: string, value: unknown): void {
    try {
      (this.wx as unknown as Storage | undefined)?.setStorageSync(key, String(value));
    } catch (error) {
      Log.trace(`setStorge:${String(error)}`);
    }
  }
  static getStorge(key: string): string | undefined {
    try {
      return String((this.wx as unknown as Storage | undefined)?.getStorageSync(key) ?? '');
    } catch {
      return undefined;
    }
  }
  static cleanAllAssets(): void {
    const files = this.wx?.getFileSystemManager?.() as Sdk | undefined;
    const success = ({ fileList }: { fileList: { filePath: string }[] }): void => {
      for (const { filePath } of fileList) files?.unlink?.({ filePath, ...kit.noted('unlink') });
    };
    files?.getSavedFileList?.({ ...kit.noted('getSavedFileList'), success });
  }
  protected static override beforeUpdate(): void {
    this.cleanAllAssets();
  }
}

export class QGUtil extends SdkAdapter {}

export class VivoUtil extends SdkAdapter {
  static override setKeepScreenOn(): void {
    kit.outside('qg')?.setKeepScreenOn?.({ keepScreenOn: true, ...kit.noted('setKeepScreenOn') });
  }
}
defineClass('WXUtil', WXUtil);
defineClass('QGUtil', QGUtil);
defineClass('VivoUtil', VivoUtil);
