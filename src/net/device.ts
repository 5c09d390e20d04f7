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

/** On a computer the whole picture is shown; a phone's extra height is used, and a tablet has its own layouts. */
export function chooseScale(): void {
  const { StageUtils } = App;
  StageUtils.setScaleMode('fixedWidth');
  const ratio = StageUtils.getHeight() / StageUtils.getWidth();
  if (!App.DeviceUtils.IsMobile) {
    // A computer's window is shown whole, unless it has the shape of a phone.
    if (ratio < 1.775) StageUtils.setScaleMode('showAll');
  } else if (ratio < 1.4) GlobalData.isPad = true;
  else if (ratio < 1.775) StageUtils.setScaleMode('showAll');
}
