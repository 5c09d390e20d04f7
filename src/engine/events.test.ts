import { afterEach, expect, test } from 'vitest';
import { advance, ticker } from './clock';
import { Dispatcher, onFailure } from './events';
import { Tween } from './Tween';

const failures: unknown[] = [];
onFailure((error) => void failures.push(error));
afterEach(() => void (failures.length = 0));

test.each([1, 2])('of %i listeners, one that is added while they are called waits for its turn', (count) => {
  const bell = new Dispatcher();
  const heard: string[] = [];
  for (let n = 0; n < count; n += 1)
    bell.addEventListener('ring', () => {
      heard.push('old');
      bell.addEventListener('ring', () => heard.push('new'));
    });
  bell.dispatchEventWith('ring');
  expect(heard).toEqual(Array.from({ length: count }, () => 'old'));
});

test('a subscriber of the ticker that adds another one does not run it in the same frame', () => {
  const heard: string[] = [];
  const second = (): void => void heard.push('second');
  const first = (): void => {
    heard.push('first');
    ticker.add(second);
  };
  ticker.add(first);
  advance(10);
  expect(heard).toEqual(['first']);
  for (const one of [first, second]) ticker.remove(one);
});

test('a tween that fails ends alone', () => {
  const [broken, sound] = [{ x: 0 }, { x: 0 }];
  const onStep = (): void => {
    throw new Error('no');
  };
  Tween.of(broken, { onStep }).to({ x: 1 }, 100);
  Tween.of(sound).to({ x: 1 }, 100);
  advance(150);
  expect([sound.x, Tween.has(broken), failures.length]).toEqual([1, false, 1]);
});
