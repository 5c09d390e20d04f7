import { definedClasses } from './classes';

/** What the core asks of classes with static members in the layers above it. */
interface Upper {
  BaseMessagesList: { getMessage(id: number): string };
  BattleUtils: { FRAME: number; battleSpeed: number; speedCheck(speed: number): boolean };
  JSUtil: {
    sendToNative(cmd: string, text?: string): void;
    restart(isChangeUser: boolean): void;
    sendToNativeBugly(text: string): void;
    hideBottomUIMenu(): void;
  };
  LangType: { getLangSuffix(name: string, lang: string): string };
  QudaoCons: typeof import('#platform/QudaoCons').QudaoCons;
  ReconnectUtil: { socketTime: number; reconnect(): void };
  WXUtil: { setStorge(key: string, value: string): void; getStorge(key: string): string | undefined };
}

/** By name, so that nothing is loaded for it. Undefined while its file isn't loaded. */
export const upper = <K extends keyof Upper>(name: K): Upper[K] | undefined =>
  definedClasses().get(name) as Upper[K] | undefined;
