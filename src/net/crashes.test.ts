import { afterEach, expect, test, vi } from 'vitest';
import { reportFailure } from '#engine/events';
import { JSUtil } from '#platform/JSUtil';
import { reportCrashes } from './crashes';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('errors that are caught, that the page finds and that promises end with reach the shell, until it is over', () => {
  const page = new EventTarget();
  vi.stubGlobal('window', page);
  vi.spyOn(console, 'error').mockReturnValue(undefined);
  const told: string[] = [];
  for (const way of ['sendToNativeBugly', 'reportCrash'] as const)
    vi.spyOn(JSUtil, way).mockImplementation((text) => void told.push(/error \d/.exec(text)?.[0] ?? text));
  const fail = (): void => {
    reportFailure(new Error('error 1'));
    page.dispatchEvent(Object.assign(new Event('error'), { error: new Error('error 2') }));
    page.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: new Error('error 3') }));
  };
  const undo = reportCrashes();
  fail();
  undo();
  fail();
  expect(told).toEqual(['error 1', 'error 2', 'error 3']);
});
