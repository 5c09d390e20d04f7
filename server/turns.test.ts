import { expect, onTestFinished, test, vi } from 'vitest';
import { Turns } from './turns';

test('whoever asks for too much keeps nobody else waiting', async () => {
  let now = 1000;
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => now);
  onTestFinished(() => clock.mockRestore());
  const turns = new Turns();
  const answered: string[] = [];
  const lines: Record<string, object> = { greedy: {}, neighbour: {}, stranger: {} };
  const ask = (address: string, name: string, cost: number): void =>
    turns.take(address, lines[name] ?? {}, () => {
      now += cost;
      answered.push(name);
    });
  const until = async (count: number): Promise<void> => {
    while (answered.length < count) await new Promise((done) => setImmediate(done)); // oxlint-disable-line no-await-in-loop
  };

  for (let time = 0; time < 20; time += 1) ask('here', 'greedy', 50);
  // While that one is within budget others take turns with it.
  ask('there', 'stranger', 1);
  await until(10);
  expect(answered.indexOf('stranger')).toBe(1);
  for (let time = 0; time < 2; time += 1) ask('here', 'neighbour', 1);
  for (let time = 0; time < 2; time += 1) ask('there', 'stranger', 1);
  await until(25);
  expect(answered.slice(10, 14)).toEqual(['stranger', 'stranger', 'neighbour', 'neighbour']);
  expect(answered.slice(14)).toEqual(Array.from({ length: 11 }, () => 'greedy'));
  // Whoever has been quiet for a while is as good as anybody.
  now += 5000;
  ask('here', 'greedy', 1);
  ask('there', 'stranger', 1);
  await until(27);
  expect(answered.slice(25)).toEqual(['greedy', 'stranger']);
  // What was asked before a line closed is done, whatever others at its address use up ...
  for (let time = 0; time < 10; time += 1) ask('here', 'greedy', 50);
  await until(37);
  ask('here', 'neighbour', 1);
  turns.end(lines.neighbour ?? {});
  expect(answered.slice(37)).toEqual(['neighbour']);
  // ... but not without end, however many lines somebody has.
  for (const name of ['greedy', 'neighbour']) for (let time = 0; time < 20; time += 1) ask('here', name, 50);
  for (const name of ['greedy', 'neighbour']) turns.end(lines[name] ?? {});
  expect(answered.slice(38)).toEqual(Array.from({ length: 5 }, () => 'greedy'));
});
