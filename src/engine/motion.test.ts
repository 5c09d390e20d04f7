/*
 * Drives delays, tweens, frame clips and armatures through the shared clock and checks what they
 * show and which events they tell. Time passes where a test calls advance, whose optional second
 * number is the length of a frame, so results depend on frame size as well as on total time. Clips
 * and the armature are put on a stage from makeStage, and listeners collect event names in a list
 * whose order is then compared. The art is a blank texture, since sizes and positions come from
 * the data and not from pixels.
 */
import { Texture, TextureSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { makeStage } from '../../tests/stage';
import { Armature } from './Armature';
import { advance, after, cancel, ticker } from './clock';
import type { AtlasFile, ClipFile, SkeletonFile } from './formats';
import { MovieClip, clipData } from './MovieClip';
import { Tween } from './Tween';

const sheet = (): Texture => new Texture({ source: new TextureSource({ width: 64, height: 64 }) });

test('delays keep their order of time, stop with the game and can be taken back', () => {
  const heard: string[] = [];
  after(50, (text: string) => heard.push(text), null, 'late');
  // The shorter delay is started second, so the order heard must come from the time asked for, not
  // from the order of the calls.
  after(10, () => heard.push('early'));
  const id = after(20, () => heard.push('never'));
  // Taking back an id twice, or the id 0, must be harmless, so that callers can cancel without
  // checking first.
  cancel(id);
  cancel(id);
  cancel(0);
  ticker.pause();
  // Time passed during the pause does not count: after resuming, the delay of 50 ms still needs
  // its wait.
  advance(100);
  expect(heard).toEqual([]);
  ticker.resume();
  advance(100);
  expect(heard).toEqual(['early', 'late']);
  for (const ms of [30, 10, 20]) after(ms, () => heard.push(`${ms}`));
  advance(100, 100); // all in one slow frame
  expect(heard.slice(2)).toEqual(['10', '20', '30']);
});

test('a chain hands its spare time on and takes each start when the step begins', () => {
  const thing = { x: 0, y: 5 };
  const calls: number[] = [];
  Tween.of(thing)
    .to({ x: 10 }, 15)
    .call(() => calls.push(thing.x))
    .wait(10)
    .to({ x: 20, y: 0 }, 20);
  // After 10 of 15 ms x is about 6.7. The next 10 ms finish the step and leave 5 ms over, which go
  // into the wait.
  advance(10, 10);
  thing.x = 3; // steps are measured from where they began
  advance(10, 10);
  expect([thing.x, calls]).toEqual([10, [10]]);
  // The wait takes 5 ms more, and the 10 ms left are half of the last step: from 10 towards 20
  // gives 15.
  advance(15, 15);
  expect(thing.x).toBeCloseTo(15);
  advance(20);
  expect([thing.x, thing.y, Tween.has(thing)]).toEqual([20, 0, false]);
});

test('tweens of one target run side by side; removed, they call nothing more', () => {
  const thing = { x: 0, y: 0 };
  let calls = 0;
  const again = (): void => {
    calls += 1;
    Tween.of(thing).to({ x: calls }, 10).call(again);
  };
  again();
  Tween.of(thing, { loop: true }).to({ y: 1 }, 30).to({ y: 0 }, 30);
  // One call comes at once and others at 10, 20 and 30 ms, which makes four. Meanwhile y has
  // reached 1 at 30 ms and is 5 ms into its way back, at about 0.83.
  advance(35, 5);
  expect(calls).toBe(4);
  expect(thing.y).toBeGreaterThan(0.5);
  Tween.removeAll(thing);
  advance(100);
  expect(calls).toBe(4);
});

/**
 * One picture of a pose: its index in `pictures`, then a matrix as a, b, c, d, x, y.
 */
type Piece = NonNullable<ClipFile['poses']>[number][number];

/**
 * At 20 frames a second a frame lasts 50 ms. Labels and events count frames from 1, while `frames`
 * holds indexes into `pictures` counted from 0, so "attack" (3 to 6) shows pictures 0, 1, 1, 0.
 */
const clipFile: ClipFile = {
  scale: 1,
  pictures: [
    [0, 0, 10, 20, -5, -20],
    [10, 0, 12, 18, -6, -18],
  ],
  clips: {
    m1: {
      fps: 20,
      frames: [0, 1, 0, 1, 1, 0],
      labels: [
        { name: 'stand', first: 1, last: 2 },
        { name: 'attack', first: 3, last: 6 },
      ],
      events: [[4, '@attack']],
    },
  },
};

test('a clip plays its label, tells its frames and ends on the last one', () => {
  const stage = makeStage();
  const clip = stage.addChild(new MovieClip());
  const heard: string[] = [];
  for (const type of ['frameEvent', 'loop', 'complete'])
    clip.addEventListener(type, (event) => heard.push(event.data ?? type));
  // The wish is kept until the data arrives, and the 500 ms before that play nothing: the clip
  // then stands on frame 3, the first of its label.
  clip.playFrom('attack', 2); // before its art is there
  advance(500);
  clip.movieClipData = clipData(clipFile, sheet(), 'm1');
  expect(clip.currentFrame).toBe(3);
  // Two passes of four frames take 400 ms. The millisecond more carries the clip over its end.
  advance(401);
  expect(heard).toEqual(['@attack', 'loop', '@attack', 'loop', 'complete']);
  expect([clip.currentFrame, clip.playing, clip.width]).toEqual([6, false, 10]);
  expect(clip.playFrom('dance')).toBe(false);
});

test('a clip of pieces covers what they cover, and now and then shows another take', () => {
  const stage = makeStage();
  const clip = stage.addChild(new MovieClip());
  const [low, high] = [0, 1].map((at) => [at, 0.5, 0, 0, 0.5, -5, -20] as Piece) as [Piece, Piece];
  const poses = [[low], [low, [1, 0, 1, -1, 0, 4, 2] as Piece], [high]];
  // `other` names a frame that may be shown in place of the label's first one. Here it is frame 3,
  // with the larger picture at half size.
  const clips = { m1: { fps: 20, frames: [0, 1, 2, 2], labels: [{ name: 'stand', first: 1, last: 2, other: 3 }] } };
  clip.movieClipData = clipData({ ...clipFile, poses, clips }, sheet(), 'm1');
  const shown = () => [clip.measuredWidth, clip.measuredHeight];
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0.9);
  clip.playFrom('stand');
  expect(shown()).toEqual([5, 10]);
  advance(51);
  // The low piece covers -5 to 0 across and -20 to -10 down. Together with the turned one that is
  // -14 to 4 and -20 to 14, so 18 by 34.
  expect(shown()).toEqual([18, 34]); // the second lies on its side, from -14 to 4 and from 2 to 14
  chance.mockReturnValue(0.1);
  advance(50);
  // The pass has begun again with a low random number, so the other take is shown, 12 by 18 halved
  // to 6 by 9, while currentFrame still says 1.
  expect([clip.currentFrame, ...shown()]).toEqual([1, 6, 9]);
  clip.playFrom('stand');
  expect(shown()).toEqual([5, 10]);
  chance.mockRestore();
});

test('a listener of a pass may start something else, which then is not cut short', () => {
  const stage = makeStage();
  const clip = stage.addChild(new MovieClip());
  clip.movieClipData = clipData(clipFile, sheet(), 'm1');
  let ends = 0;
  clip.addEventListener('complete', () => (ends += 1));
  clip.addEventListener('loop', () => clip.playFrom('stand'));
  clip.playFrom('attack', 1);
  // The pass ends at 200 ms and the listener starts "stand". The remaining 30 ms are less than a
  // frame, so frame 1 is still shown, and "complete" is not told.
  advance(230, 10);
  expect([clip.currentFrame, clip.playing, ends]).toEqual([1, true, 0]);
  stage.removeChild(clip);
  advance(1000);
  expect(clip.currentFrame).toBe(1);
});

test('an armature tells its events and each end, also of a single pass', () => {
  const skeleton: SkeletonFile = {
    fps: 10,
    armatures: {
      armatureName: {
        bounds: [-10, -20, 20, 20],
        slots: 1,
        animations: {
          idle: { length: 10, step: 10, keys: [[['a', 1, 0, 0, 1, 0, 0]], [['a', 1, 0, 0, 1, 100, 0]]] },
          show: { length: 5, step: 5, keys: [[0], [['a', 1, 0, 0, 1, 0, 0]]], events: [[3, 'cry']] },
        },
      },
    },
  };
  const atlas: AtlasFile = { image: 'a.png', scale: 1, pictures: { a: [0, 0, 8, 8] } };
  expect(Armature.build(null, atlas, sheet())).toBeNull();
  const figure = makeStage().addChild(Armature.build(skeleton, atlas, sheet()) as Armature);
  const heard: string[] = [];
  for (const type of ['frameEvent', 'loop']) figure.addEventListener(type, (event) => heard.push(event.data ?? type));
  figure.play();
  advance(500);
  // Ten frames at 10 a second move the slot from 0 to 100, so half a second puts it at 50.
  expect(figure.view.children[0]?.x).toBeCloseTo(50);
  figure.play('dance');
  expect(figure.last).toBe('idle');
  figure.play('show', 1);
  advance(2000);
  // "cry" comes at frame 3, after 300 ms, and the single pass ends after 500 ms with one "loop".
  expect([heard, figure.playing]).toEqual([['cry', 'loop'], false]);
});
