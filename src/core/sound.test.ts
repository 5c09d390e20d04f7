import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { Dispatcher } from '#engine/events';
import { resources } from '#engine/resources';
import { App } from './App';
import { GlobalData } from './GlobalData';
import { SoundManager } from './SoundManager';

const loaded = new Set<string>();
let waiting: [key: string, done: (sound: unknown) => void][] = [];
let heard: string[] = [];
let channels: FakeChannel[] = [];
const guide = { currGuideId: 100 };
const voices = { guideSoundList: [] as string[] };
let sound: SoundManager;

class FakeChannel extends Dispatcher {
  constructor(
    readonly key: string,
    public volume: number,
  ) {
    super();
  }
  stop(): void {
    heard.push(`${this.key} stops`);
  }
}
const soundOf = (key: string) => ({
  play(times: number, volume: number) {
    heard.push(`${key} ${times}`);
    const channel = new FakeChannel(key, volume);
    channels.push(channel);
    return channel;
  },
});
/** All loads under way end, with a sound or without one. */
function arrive(found = true): void {
  for (const [key, done] of waiting.splice(0)) {
    if (found) loaded.add(key);
    done(found ? soundOf(key) : null);
  }
}
const news = (): string[] => heard.splice(0);

afterAll(() => void vi.restoreAllMocks());
beforeEach(() => {
  loaded.clear();
  [waiting, heard, channels] = [[], [], []];
  guide.currGuideId = 100;
  voices.guideSoundList = [];
  vi.spyOn(App, 'GuideUtils', 'get').mockReturnValue(guide as never);
  vi.spyOn(App, 'FunctionData', 'get').mockReturnValue(voices as never);
  vi.spyOn(resources, 'isLoadedKey').mockImplementation((key) => loaded.has(key));
  vi.spyOn(resources, 'fetch').mockImplementation((key, done) => {
    if (loaded.has(key)) done(soundOf(key), key);
    else waiting.push([key, (content) => done(content, key)]);
  });
  sound = new SoundManager();
});

test('one piece of music plays at a time, and only the newest one asked for', () => {
  sound.playBg('town');
  sound.playBg('fight', 2);
  arrive();
  expect(news()).toEqual(['fight -1']);
  sound.playBg('fight');
  sound.playBg('town', 2);
  expect(news()).toEqual(['fight stops', 'town 2']);
  sound.setBgVolume(1.5);
  expect([channels.at(-1)?.volume, sound.getBgVolume()]).toEqual([1, 1]);
  sound.setBgOn(false);
  sound.playBg('fight');
  expect(news()).toEqual(['town stops']);
  sound.setBgOn(true);
  sound.stopBg();
  sound.setBgOn(false);
  sound.setBgOn(true);
  expect(news()).toEqual(['fight -1', 'fight stops', 'fight -1']);
});

test('music that could not be had is asked for again; victory falls silent when music comes back', () => {
  sound.playBg('town');
  arrive(false);
  sound.playBg('town');
  arrive();
  expect(news()).toEqual(['town -1']);
  sound.stopBg();
  sound.playEffect('zdsl_mp3');
  arrive();
  sound.playBg('town');
  expect(news()).toEqual(['town stops', 'zdsl_mp3 1', 'zdsl_mp3 stops', 'town -1']);
});

test('an effect starts again, but waits for its end during the tutorial', () => {
  sound.playEffect('tap');
  arrive(false);
  sound.playEffect('tap');
  arrive();
  sound.playEffect('tap');
  expect(news()).toEqual(['tap 1', 'tap stops', 'tap 1']);
  guide.currGuideId = 5;
  sound.playEffect('tap');
  expect(news()).toEqual([]);
  channels.at(-1)?.dispatchEventWith('complete');
  sound.playEffect('tap', 3);
  sound.setEffectOn(false);
  sound.stopEffect('tap');
  expect(news()).toEqual(['tap 3']);
});

test('the sound of a tap that loads for long stays silent, a voice does not', () => {
  const now = vi.spyOn(clock, 'now').mockReturnValue(0);
  sound.playEffect('common_1_mp3');
  sound.playEffect('audio1_mp3');
  now.mockReturnValue(2000);
  arrive();
  expect(news()).toEqual(['audio1_mp3 1']);
  sound.playEffect('common_1_mp3');
  expect(news()).toEqual(['common_1_mp3 1']);
  now.mockRestore();
});

test('a voice that was talked over before it came stays silent', () => {
  sound.playEffect('first');
  voices.guideSoundList.push('first');
  arrive();
  sound.playEffect('first');
  expect(news()).toEqual([]);
  voices.guideSoundList = [];
  sound.playEffect('first');
  expect(news()).toEqual(['first 1']);
  // Asked for again on its way, it speaks once.
  sound.playEffect('second');
  sound.playEffect('second');
  arrive();
  expect(news()).toEqual(['second 1']);
});

test('review builds are silent, and with compressed textures nothing changes either', () => {
  const before = [GlobalData.isIos, GlobalData.isBanshu, GlobalData.isUseKtx] as const;
  Object.assign(GlobalData, { isIos: true, isBanshu: 1 });
  sound.playBg('town');
  sound.playEffect('tap');
  sound.setBgVolume(0.5);
  GlobalData.isUseKtx = true;
  sound.setBgVolume(0.9);
  sound.setBgOn(false);
  expect([waiting.length, sound.getBgVolume(), sound.bgOn]).toEqual([0, 0.5, true]);
  [GlobalData.isIos, GlobalData.isBanshu, GlobalData.isUseKtx] = before;
});
