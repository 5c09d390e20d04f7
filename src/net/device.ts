import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';

/** The raw value of a parameter of the page's address. */
export function getQueryString(name: string): string | null {
  const search = globalThis.location?.search ?? '';
  return new RegExp(`[?&]${name}=([^&]+)`, 'i').exec(search)?.[1] ?? null;
}

/** What the shell has put into the page's address. */
export function readQuery(): void {
  const yes = (value: string | null): boolean => value === 'true' || value === '1';
  GlobalData.isUseKtx = getQueryString('isUseKtx') === 'true';
  const channel = Number(getQueryString('qudao'));
  if (channel) GlobalData.quDao = channel;
  if (getQueryString('isios')) GlobalData.isIos = yes(getQueryString('isios'));
  if (getQueryString('isChangeLogin')) GlobalData.isChangeLogin = yes(getQueryString('isChangeLogin'));
  if (getQueryString('isBanshu')) GlobalData.isBanshu = Number(getQueryString('isBanshu'));
}

/**
 * On a computer the whole picture is shown, unless the window has the shape of a phone; a phone's extra height is used,
 * and a tablet has its own layouts. Screens that stand already keep their kind of layout.
 */
export function chooseScale(isBuilt = false): void {
  const { StageUtils, DeviceUtils } = App;
  const { ratio } = StageUtils.getStage();
  const upright = DeviceUtils.IsMobile ? Math.max(ratio, 1 / ratio) : ratio;
  if (DeviceUtils.IsMobile && !isBuilt) GlobalData.isPad = upright < 1.4;
  StageUtils.setScaleMode(upright < 1.775 && !GlobalData.isPad ? 'showAll' : 'fixedWidth');
}

/** Chooses the layout now, and again whenever the window is turned, folded or pulled to another size. */
export function followWindow(): () => void {
  chooseScale();
  const follow = (): void => {
    const { isLogined, isPad } = GlobalData;
    chooseScale(isLogined);
    App.StageUtils.fitScreens();
    // The login screen is built anew, as the tablets' or the phones'.
    if (isPad !== GlobalData.isPad && App.ControllerManager.getController('LoginController'))
      App.SendEvent.dispatchEventWith('ACCOUNT_SWITCH');
  };
  const stage = App.StageUtils.getStage();
  stage.addEventListener('resize', follow);
  return () => stage.removeEventListener('resize', follow);
}
