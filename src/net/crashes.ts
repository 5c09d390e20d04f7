import { Log } from '#core/Log';
import { onFailure } from '#engine/events';
import { JSUtil } from '#platform/JSUtil';

const textOf = (error: unknown): string => (error instanceof Error ? (error.stack ?? error.message) : String(error));

/** Tells the shell's crash reporter and the log of every error, whether the game has caught it or not. */
export function reportCrashes(): () => void {
  const undo = onFailure((error) => {
    console.error(error);
    Log.trace(textOf(error));
    JSUtil.sendToNativeBugly(textOf(error));
  });
  const page = typeof window === 'undefined' ? null : window;
  const hear = ({ message, filename, lineno, colno, error }: ErrorEvent): void =>
    JSUtil.reportCrash(
      ` 错误信息：${message} 出错文件：${filename} 出错行号：${lineno} 出错列号：${colno} 错误详情：${textOf(error)}`,
    );
  const hearPromise = ({ reason }: PromiseRejectionEvent): void =>
    JSUtil.reportCrash(` 错误信息：Promise 错误详情：${textOf(reason)}`);
  page?.addEventListener('error', hear);
  page?.addEventListener('unhandledrejection', hearPromise);
  return () => {
    undo();
    page?.removeEventListener('error', hear);
    page?.removeEventListener('unhandledrejection', hearPromise);
  };
}
