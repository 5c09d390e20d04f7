import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Screen } from './screen';
import { decodeSound } from './Sound';
import { Stage } from './Stage';

afterEach(() => void vi.restoreAllMocks());

/** A tone, as a file. */
function tone(seconds = 0.5): ArrayBuffer {
  const count = 8000 * seconds;
  const data = new DataView(new ArrayBuffer(44 + count * 2));
  const head = [0x46464952, 36 + count * 2, 0x45564157, 0x20746d66, 16, 0x10001, 8000, 16000, 0x100002, 0x61746164];
  for (const [at, value] of [...head, count * 2].entries()) data.setUint32(at * 4, value, true);
  for (let i = 0; i < count; i += 1) data.setInt16(44 + i * 2, 20_000 * Math.sin(i / 3), true);
  return data.buffer;
}

test('only what was heard last stays decoded, and music never', async () => {
  const sounds = [20, 16, 16, 16, 16, 16].map((seconds) => decodeSound(tone(seconds)));
  const first: Promise<unknown>[] = [];
  for (const sound of sounds) {
    first.push(sound.decode());
    await first.at(-1); // oxlint-disable-line no-await-in-loop -- one is heard after the other
  }
  const isKept = sounds.map((sound, at) => sound['buffer'] === first[at]);
  expect(isKept).toEqual([false, false, true, true, true, true]);
});

test('a touch switches sound on, also after a phone call; no two blows sound the same', async () => {
  const box = Object.assign(document.createElement('div'), { id: 'game' });
  box.style.cssText = 'position:fixed;inset:0';
  document.body.append(box);
  const screen = await Screen.open(new Stage(), box);
  const start = vi.spyOn(AudioBufferSourceNode.prototype, 'start');
  const blow = decodeSound(tone(), { vary: 0.04 });
  const ended = vi.fn<() => void>();
  blow.play().addEventListener('complete', ended);
  await userEvent.click(screen.renderer.canvas);
  await vi.waitFor(() => expect(ended).toHaveBeenCalled(), 10_000);
  blow.play();
  await vi.waitFor(() => expect(start).toHaveBeenCalledTimes(2), 30_000);
  const [first, second] = start.mock.contexts as AudioBufferSourceNode[];
  expect(first!.playbackRate.value).not.toBe(second!.playbackRate.value);

  // Half a second of music, whose phrases begin every 0.1 seconds.
  const music = decodeSound(tone(), { loop: [0.05, 0.45], phrases: [0, 0.1, 0.2, 0.3] });
  const out = first!.context as AudioContext;
  const playing = music.play(0);
  await vi.waitFor(() => expect(start).toHaveBeenCalledTimes(3), 30_000);
  const since = out.currentTime;
  await vi.waitFor(() => expect(out.currentTime).toBeGreaterThan(since + 0.01), 10_000);
  playing.stop();
  music.play(0).stop();
  const next = music.play(0);
  await vi.waitFor(() => expect(start).toHaveBeenCalledTimes(4), 30_000);
  next.stop();
  const heard = playing.heard % 0.4;
  expect(start.mock.calls.map(([, from]) => from)).toEqual([0, 0, 0, [0.1, 0.2, 0.3].find((at) => at >= heard) ?? 0]);

  await out.suspend();
  await userEvent.click(screen.renderer.canvas);
  await vi.waitFor(() => expect(out.state).toBe('running'), 30_000);
  screen.close();
  box.remove();
});
