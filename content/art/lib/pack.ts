import type { Picture } from './picture';

export interface Place {
  x: number;
  y: number;
}

const gap = 2;

/** Skyline packing, tallest first: gives the height that is used, or nothing when a picture is too wide. */
function place(pictures: readonly Picture[], width: number): { places: Place[]; height: number } | null {
  let sky: [x: number, y: number, width: number][] = [[0, 0, width]];
  const places: Place[] = Array.from(pictures, () => ({ x: 0, y: 0 }));
  let height = 0;
  const order = pictures.map((_, at) => at);
  order.sort((a, b) => {
    const [one, two] = [pictures[a] as Picture, pictures[b] as Picture];
    return two.height - one.height || two.width - one.width;
  });
  for (const index of order) {
    const { width: w0, height: h0 } = pictures[index] as Picture;
    const [w, h] = [w0 + gap, h0 + gap];
    let best: [bottom: number, y: number, x: number] | null = null;
    for (let i = 0; i < sky.length; i += 1) {
      const [x] = sky[i] as [number, number, number];
      if (x + w > width) continue;
      let y = 0;
      for (let j = i, left = w; left > 0 && j < sky.length; j += 1) {
        const step = sky[j] as [number, number, number];
        y = Math.max(y, step[1]);
        left -= step[2];
      }
      if (!best || y + h < best[0] || (y + h === best[0] && x < best[2])) best = [y + h, y, x];
    }
    if (!best) return null;
    const [bottom, y, x] = best;
    places[index] = { x: x + gap / 2, y: y + gap / 2 };
    height = Math.max(height, bottom);
    const next: typeof sky = [[x, bottom, w]];
    for (const step of sky) {
      const [from, to] = [step[0], step[0] + step[2]];
      if (to <= x || from >= x + w) next.push(step);
      else {
        if (from < x) next.push([from, step[1], x - from]);
        if (to > x + w) next.push([x + w, step[1], to - x - w]);
      }
    }
    next.sort((a, b) => a[0] - b[0]);
    sky = [];
    for (const step of next) {
      const last = sky.at(-1);
      if (last && last[1] === step[1]) last[2] += step[2];
      else sky.push(step);
    }
  }
  return { places, height };
}

export interface Sheet extends Picture {
  places: Place[];
}

/** All pictures on one sheet of at most `most` x `most` pixels, or nothing when they don't fit. */
export function pack(pictures: readonly Picture[], most = 2048): Sheet | null {
  let best: { places: Place[]; width: number; height: number } | null = null;
  const area = pictures.reduce((sum, one) => sum + (one.width + gap) * (one.height + gap), 0);
  for (let width = 64; width <= most; width += width < 512 ? 32 : 64) {
    if (width * most < area || (width < most && width * width * 2.2 < area)) continue;
    const tried = place(pictures, width);
    if (!tried || tried.height > most) continue;
    if (!best || width * tried.height < best.width * best.height) best = { ...tried, width };
  }
  if (!best) return null;
  const { places, width, height } = best;
  const pixels = Buffer.alloc(width * height * 4);
  pictures.forEach((picture, index) => {
    const at = places[index] as Place;
    for (let y = 0; y < picture.height; y += 1) {
      const from = y * picture.width * 4;
      picture.pixels.copy(pixels, ((at.y + y) * width + at.x) * 4, from, from + picture.width * 4);
    }
  });
  return { places, width, height, pixels };
}
