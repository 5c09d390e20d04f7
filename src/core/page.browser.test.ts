import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { Input } from '#engine/Input';
import { Stage } from '#engine/Stage';
import { App } from './App';
import { DisplayUtils } from './DisplayUtils';

test('texts reach the clipboard of the page, and nothing stays behind in it', async () => {
  const show = vi.fn<(kind: number, text: string) => void>();
  vi.spyOn(App, 'AlertManger', 'get').mockReturnValue({ show } as never);
  vi.spyOn(BaseMessagesList, 'getMessage').mockImplementation(String);
  // A page may copy only when it is touched.
  const button = document.body.appendChild(document.createElement('button'));
  for (const text of ['first', 'second']) {
    const copied = vi.fn<(text: string | undefined) => void>();
    const listen = () => copied(getSelection()?.toString());
    document.addEventListener('copy', listen, { once: true });
    button.onclick = () => DisplayUtils.copyToClipBoard(text);
    await userEvent.click(button);
    expect(copied).toHaveBeenCalledWith(text);
    expect(document.getElementById('clipBoard')).toBeNull();
  }
  button.remove();
  vi.spyOn(document, 'execCommand').mockReturnValue(false);
  DisplayUtils.copyToClipBoard('third');
  expect(show.mock.calls.map(([, text]) => text)).toEqual(['416004', '416004', '416005']);
  vi.restoreAllMocks();
});

test('a number that is written takes the place of the one that stood there', async () => {
  const count = new Stage().addChild(Object.assign(new Input(), { numeric: true, text: '1', width: 100, height: 40 }));
  count.focus();
  await userEvent.keyboard('25');
  expect(count.text).toBe('25');
  count.blur();
});
