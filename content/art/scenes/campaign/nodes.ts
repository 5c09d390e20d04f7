import type { Make } from '#content/job';
import { type Drawing, makeAtlas } from '#content/art/lib/atlas';
import { ellipse, emoji, finish, ink, line, path, rect, see, shade, star } from '#content/art/lib/paint';

/** A low disc on the road: its colours from light to dark, and what stands on it. */
const disc = ([light, middle, dark]: readonly [string, string, string], on: string, r = 24): string =>
  ellipse(0, 10, r + 8, r * 0.55 + 5, '#1E4D2E', see(0.35)) +
  path(`M${-r} 0V9A${r} ${r * 0.58} 0 0 0 ${r} 9V0Z`, dark, line(ink, 6)) +
  path(`M${-r} 0V9A${r} ${r * 0.58} 0 0 0 ${r} 9V0Z`, dark) +
  ellipse(0, 0, r, r * 0.58, shade([light, middle]), line(ink, 2.8)) +
  ellipse(0, 0, r - 6, r * 0.58 - 4, 'none', line('#FFFDE8', 2) + see(0.8)) +
  on;
const grey = ['#E4E0EC', '#A59CB4', '#6B6180'] as const;
const gold = ['#FFF0A0', '#F8B62E', '#B96A16'] as const;
const red = ['#FFC09A', '#E9432F', '#8E1C22'] as const;
const faded = (name: string, size: number, y: number): string =>
  emoji(name, 0, y, size, 2.2)
    .replaceAll(/#fff/gi, '#C4BCD0')
    .replaceAll(/#(FFB02E|FCD53F|FFC83D)/gi, '#A8A0B8');

const drawings: Record<string, string> = {
  zhanyi_commonP: disc(gold, star(0, -4, 12)),
  zhanyi_commonP_g: disc(grey, emoji('locked', 0, -5, 20, 1.2)),
  zhanyi_bossP: disc(red, emoji('skull', 0, -24, 46, 2.4), 28),
  zhanyi_bossP_g: disc(grey, faded('skull', 44, -22), 28),
  // The last stage of a map while it is locked.
  map_node_last: disc(grey, faded('skull', 56, -28) + faded('crown', 30, -62), 36),
  map_node_plate: rect(-30, -11, 60, 22, 11, ink, see(0.85)),
  // On the buttons that lead on.
  zhanyi_boss: emoji('skull', 0, 0, 64, 3),
  zhanyi_next: emoji('hiking-boot', 0, 0, 60, 3),
};
const boxes: Record<string, Drawing['box']> = {
  map_node_plate: [-30, -11, 60, 22],
  zhanyi_boss: [-36, -36, 72, 72],
  zhanyi_next: [-36, -36, 72, 72],
};

export const make: Make<string> = (name) =>
  makeAtlas(
    name,
    Object.fromEntries(
      Object.entries(drawings).map(([key, svg]): [string, Drawing] => [
        key,
        { svg: finish(svg), box: boxes[key] ?? [-48, -84, 96, 118] },
      ]),
    ),
  );
