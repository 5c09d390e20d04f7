import { expect, test } from 'vitest';
import type { ClipFile, SkeletonFile } from '#engine/formats';
import { filmed, moves } from './drawing/figure';
import { make } from './drawing/make';
import { player } from './drawing/motion';
import { allFigures } from './figures';
import { pets } from './recipes/pets';

const read = <T>(file: Uint8Array | string | undefined): T => JSON.parse(String(file)) as T;

test('every figure has all motions, each blow lands within its own, and no frame holds a broken number', () => {
  const faults: string[] = [];
  for (const [name, look] of Object.entries({ ...allFigures(), ...pets })) {
    const { rest, motions } = moves(look);
    for (const [label, motion] of Object.entries(motions)) {
      const film = filmed(look, motion, rest);
      for (let frame = 0; frame < motion.length; frame += 3) {
        if (/NaN|undefined|Infinity/.test(film(frame))) faults.push(`${name} ${label} ${frame}`);
      }
    }
    for (const label of ['attack', 'skill'] as const) {
      const { marks = [], length } = motions[label];
      if (!marks.length || marks.some((mark) => mark < 1 || mark >= length)) faults.push(`${name}: blows of ${label}`);
    }
  }
  expect(faults).toEqual([]);
});

test('archers, mages and priests strike from where they stand, fighters and assassins go for the foe', () => {
  const wrong: string[] = [];
  for (const [name, look] of Object.entries(allFigures())) {
    const { rest, motions } = moves(look);
    const { marks = [], claw, trail } = motions.attack;
    const ahead = player(motions.attack, rest)(marks[0]!).x;
    const stays = ahead < 15 && !claw && !trail;
    if (stays !== look.afar) wrong.push(name);
    const weapon = look.kind === 'person' ? look.far : look.kind === 'fellow' ? look.holds : undefined;
    if (weapon === 'bow' && !look.afar) wrong.push(`${name} holds a bow`);
  }
  expect(wrong).toEqual([]);
});

test('a clip plays label after label, tells of its blows inside them, and stands on its origin', async () => {
  const look = allFigures().m502!;
  const { files } = await make({ kind: 'fighter', name: 'm502', look });
  const { clips, pictures, poses = [] } = read<ClipFile>(files['art/figures/m502.json']);
  const { frames, labels = [], events = [], top = 0 } = clips.m502!;
  let next = 1;
  for (const { first, last } of labels) {
    expect(first).toBe(next);
    next = last + 1;
  }
  const [stand] = labels;
  // The other take of standing follows them all: the same, but for the eyes.
  expect(stand!.other).toBe(next);
  expect(frames.length).toBe(next - 1 + stand!.last);
  const differs = frames.slice(0, stand!.last).flatMap((pose, at) => (pose === frames[next - 1 + at] ? [] : [at]));
  expect(differs).toEqual([10, 11, 12]);
  const told = (label: string) => {
    const { first, last } = labels.find(({ name }) => name === label)!;
    return events.filter(([frame]) => frame >= first && frame <= last).map(([, name]) => name);
  };
  expect(told('attack')).toEqual(['@attack']);
  expect(told('skill')).toEqual(['@skill', '@skill', '@skill']);
  const corners = poses[frames[0]!]!.flatMap(([at, , b, , d, , y]) => {
    const [, , width, height] = pictures[at]!;
    return [y, y + b * width, y + d * height, y + b * width + d * height];
  });
  // Turned pieces have empty corners.
  expect(Math.max(...corners)).toBeGreaterThan(0);
  expect(Math.max(...corners)).toBeLessThan(10);
  expect(Math.abs(top + Math.min(...corners))).toBeLessThan(9);
});

test('a pet keeps the order of its pieces through all its animations', async () => {
  const { files } = await make({ kind: 'pet', name: 'pet102', look: pets.pet102! });
  const { animations, slots } = read<SkeletonFile>(files['art/figures/s_pet102_ske.json']).armatures.armatureName!;
  expect(Object.keys(animations)).toEqual(['idle', 'show', 'idle_eff', 'show_eff']);
  const counts = (name: string) => new Set(animations[name]!.keys.map((key) => key.length));
  expect(counts('show_eff')).toEqual(new Set([slots]));
  expect(counts('idle')).toEqual(counts('show'));
});
