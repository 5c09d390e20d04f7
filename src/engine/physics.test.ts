/*
 * Runs small worlds step by step and checks where bodies come to rest and which contacts are told.
 * A step is a sixtieth of a second, so 120 steps are two seconds of falling.
 */
import { expect, test } from 'vitest';
import { Body, type Contact, World } from './physics';

const run = (world: World, steps: number): void => {
  for (let step = 0; step < steps; step += 1) world.step();
};

test('a ball rests on a pin, and falls when the pin has gone aside', () => {
  const world = new World();
  const pin = new Body({ type: 'kinematic', shape: { box: [2, 0.2] }, y: 1 });
  const ball = new Body({ type: 'dynamic', shape: { circle: 0.2 }, y: 2 });
  const floor = new Body({ type: 'static', shape: 'floor' });
  for (const body of [pin, ball, floor]) world.add(body);
  const contacts: Contact[] = [];
  world.addEventListener('beginContact', (event) => {
    contacts.push(event.data);
    if (event.data.b === floor) world.remove(ball);
    world.remove(ball.body ? floor : ball);
  });
  world.removeAllListeners();
  world.addEventListener('beginContact', (event) => contacts.push(event.data));
  run(world, 200);
  // The pin is 0.2 high around y 1, so its top is at 1.1, and the ball's radius of 0.2 puts its
  // centre at 1.3.
  expect(ball.y).toBeCloseTo(1.3, 1);
  expect(ball.awake).toBe(false);
  expect(contacts.map(({ a, b }) => [a, b])).toEqual([[ball, pin]]);
  // The point is 0.25 from the centre, outside the radius but within the extra 0.1 that hit
  // allows.
  expect(world.hit(0.25, 1.3, [ball])).toBe(ball);
  pin.moveTo(5, 1);
  run(world, 120);
  expect(ball.y).toBeCloseTo(0.2, 1);
  expect(contacts.at(-1)?.b).toBe(floor);
});

test('a body may be taken out while contacts are told; two kept apart never meet', () => {
  const world = new World();
  const ball = new Body({ type: 'dynamic', shape: { circle: 0.2 }, y: 1 });
  const [box, floor] = [
    new Body({ type: 'static', shape: { box: [1, 0.2] }, y: 0.5 }),
    new Body({ type: 'static', shape: 'floor' }),
  ];
  for (const body of [floor, box, ball]) world.add(body);
  // The box lies between the ball and the floor, so reaching the floor proves that the ball passed
  // through it.
  world.disableCollision(box, ball);
  const met: Body[] = [];
  world.addEventListener('beginContact', ({ data }) => {
    met.push(data.b);
    world.remove(ball);
    // The second call finds the ball gone from the list and does nothing.
    world.remove(ball);
  });
  run(world, 120);
  expect(met).toEqual([floor]);
  expect(world.bodies).toEqual([floor, box]);
});
