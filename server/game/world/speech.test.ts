import { expect, it } from 'vitest';
import { languages } from '#content/texts/texts';
import { play } from '#server/game/testPlayer';
import { isHere } from './habits';
import { lines } from './people';
import { saidOn, wordsOf } from './speech';

it('lets neighbours talk each day, only when they are here, and never say a thing twice', () => {
  const { game, clock } = play();
  const { neighbours } = game;
  const { today } = neighbours;
  const last = new Map<string | number, number>();
  let count = 0;
  for (let day = today; day < today + 60; day += 1) {
    const said = saidOn(neighbours, neighbours.in(1), 'world', day);
    expect(said).toEqual(saidOn(neighbours, neighbours.in(1), 'world', day));
    count += said.length;
    for (const { at, who, line } of said) {
      clock.now = at * 1000;
      expect([line.number, isHere(game.player(who)!)]).toEqual([line.number, true]);
      expect(day - (last.get(line.number) ?? 0), `line ${line.number}`).toBeGreaterThan(7);
      expect(day - (last.get(`${who} ${line.number}`) ?? 0), `line ${line.number} by ${who}`).toBeGreaterThan(30);
      last.set(line.number, day).set(`${who} ${line.number}`, day);
    }
  }
  expect(count / 60).toBeGreaterThan(7);
});

it('has every line in every language, with its gaps filled', () => {
  for (const line of lines)
    for (const language of languages) expect(wordsOf({ line, hero: 502, stage: 25 }, language)).toMatch(/^[^{}]+$/);
});
