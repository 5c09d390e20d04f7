import { beforeAll, expect, test, vi } from 'vitest';
import { Group } from '#engine/Group';
import { advance } from '#engine/clock';
import { Wheel } from './Wheel';

beforeAll(() => advance(0));

const parts = () => ({ cricleOGp: new Group(), cricleTGp: new Group(), prizeGp: new Group() });

test.each([1000 / 144, 1000 / 60, 1000 / 7, 5000])(
  'the needle stops exactly at the prize, with %d ms a frame',
  (frame) => {
    const { cricleOGp: ring, cricleTGp: needle, prizeGp } = parts();
    const wheel = new Wheel({ cricleOGp: ring, cricleTGp: needle, prizeGp });
    // From wherever the last spin has left it.
    for (const [place, angle] of [
      [3, -112.5],
      [8, 22.5],
      [1, -22.5],
      [1, -22.5],
    ] as const) {
      wheel.sway();
      advance(777, frame);
      const stopped = vi.fn<() => void>();
      wheel.spin(place, 5, stopped);
      advance(3200, Math.min(frame, 160));
      expect(stopped).not.toHaveBeenCalled();
      advance(3200, frame);
      expect([needle.rotation, ring.rotation]).toEqual([angle, 0]);
      expect(stopped).toHaveBeenCalledOnce();
    }
  },
);

test('a spin goes around as often as it should, and the ring sways about its middle', () => {
  const { cricleOGp: ring, cricleTGp: needle, prizeGp } = parts();
  const wheel = new Wheel({ cricleOGp: ring, cricleTGp: needle, prizeGp });
  wheel.spin(4, 10, () => {});
  let [turned, last] = [0, 0];
  for (let frame = 0; frame < 210; frame += 1) {
    advance(16);
    turned -= (last - needle.rotation + 360) % 360;
    last = needle.rotation;
  }
  expect(turned).toBeCloseTo(-3757.5);
  wheel.sway();
  const angles = Array.from({ length: 120 }, () => (advance(100), ring.rotation));
  expect([Math.min(...angles), Math.max(...angles)].map(Math.round)).toEqual([-6, 6]);
});
