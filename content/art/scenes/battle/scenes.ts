import { at, circle, dark, ellipse, light, line, path, random, rect, round, see, shade } from '#content/art/lib/paint';
import type { Make } from '#content/job';
import { makeBackdrops } from '#content/art/scenes/parts/backdrop';
import { distance } from '#content/art/scenes/parts/far/distance';
import { props } from '#content/art/scenes/parts/far/props';
import { type Theme, themes } from '#content/art/scenes/parts/far/themes';

const [width, height, horizon] = [640, 1400, 470];

function cracks(next: () => number): string {
  let svg = '';
  for (let index = 0; index < 9; index += 1) {
    const part = (index + 0.5) / 9;
    const size = 0.5 + part * 0.8;
    let [x, y] = [(index % 2 ? -10 : width * 0.62) + next() * 60, horizon + 50 + part * (height - horizon - 90)];
    let d = `M${round(x)} ${round(y)}`;
    for (let bend = 0; bend < 5; bend += 1) {
      x += (26 + next() * 34) * size;
      y += (next() - 0.5) * 34 * size;
      d += `L${round(x)} ${round(y)}`;
    }
    svg +=
      path(d, 'none', line('#ff5a1a', 13 * size) + see(0.35)) +
      path(d, 'none', line('#ff8a2a', 6 * size)) +
      path(d, 'none', line('#ffe27a', 2.2 * size));
  }
  return svg;
}

/** Grass and things, larger towards the player; the middle stays free for the fight. */
function growth(theme: Theme, next: () => number): string {
  const deep = height - horizon;
  const grown: [y: number, svg: string][] = [];
  for (let index = 0; index < 46; index += 1) {
    const part = (index + next()) / 46;
    const y = horizon + 36 + part * (deep - 50);
    grown.push([y, at(next() * width, y, props.tuft(theme.grass), 0.45 + part * 0.85)]);
  }
  for (let index = 0; index < 24; index += 1) {
    const part = (index + next()) / 24;
    const y = horizon + 46 + part * (deep - 60);
    const [prop, colour] = theme.things[Math.floor(next() * theme.things.length)] ?? theme.things[0]!;
    const small = prop === 'flower';
    const size = (0.34 + part * 0.6) * (small ? 1.15 : prop === 'lamp' ? 1 : 0.62);
    const side = next() > 0.5 ? next() * 120 : width - next() * 120;
    const x = small ? next() * width : side;
    const shadow = small || prop === 'puddle' ? '' : ellipse(x, y, 36 * size, 8 * size, theme.ground[2], see(0.55));
    grown.push([y, shadow + at(x, y, props[prop](colour), size)]);
  }
  return grown
    .sort((one, two) => one[0] - two[0])
    .map((one) => one[1])
    .join('');
}

export function scene(theme: Theme): string {
  const next = random(theme.seed);
  const { ground } = theme;
  let svg = distance(theme, next, width, horizon);
  svg += path(
    `M0 ${horizon + 16}Q160 ${horizon + 2} 320 ${horizon + 14}T640 ${horizon + 10}V${height}H0Z`,
    shade([
      [0, ground[0]],
      [0.45, ground[1]],
      [1, ground[2]],
    ]),
  );
  svg += path(
    `M268 ${horizon + 11}Q330 ${horizon + 60} 236 ${horizon + 140}Q60 ${horizon + 290} 70 ${horizon + 470}Q84 ${horizon + 720} 150 ${height}H500Q590 ${horizon + 720} 580 ${horizon + 470}Q570 ${horizon + 290} 420 ${horizon + 140}Q350 ${horizon + 60} 352 ${horizon + 12}Z`,
    theme.path,
    see(0.42),
  );
  for (let index = 0; index < 20; index += 1) {
    const part = next() ** 0.8;
    const size = 0.35 + part * 0.9;
    const tone = next() > 0.5 ? ground[0] : ground[2];
    svg += ellipse(
      next() * width,
      horizon + 40 + part * (height - horizon - 60),
      (70 + next() * 70) * size,
      (10 + next() * 8) * size,
      tone,
      see(0.3),
    );
  }
  if (theme.cracks) svg += cracks(next);
  svg += growth(theme, next);

  const [corner, cornerColour] = theme.corner;
  const near = props[corner];
  svg += at(24, height + 20, near(cornerColour), 2.1) + at(width - 18, height + 30, near(cornerColour), -2.3, 0, 2.3);
  svg +=
    at(112, height + 10, near(light(cornerColour, 0.08)), 1.2) +
    at(width - 118, height + 12, near(light(cornerColour, 0.08)), -1.1, 0, 1.1);
  for (let index = 0; index < 16; index += 1)
    svg += at(index * 42 + next() * 20, height + 4, props.tuft(dark(theme.grass, 0.22)), 1.8 + next() * 0.8);
  for (let index = 0; theme.air && index < 64; index += 1) {
    svg += circle(
      next() * width,
      next() * height,
      1.3 + next() * 3,
      theme.air[index % theme.air.length] ?? '#fff',
      see(0.5 + next() * 0.5),
    );
  }
  return (
    svg +
    rect(
      0,
      0,
      width,
      height,
      0,
      shade([
        [0, '#1a1040', 0],
        [0.8, '#1a1040', 0],
        [1, '#1a1040', 0.28],
      ]),
    )
  );
}

export const battles = Object.keys(themes) as (keyof typeof themes)[];
/** Bosses of events, hero trials and other fights without a place of their own. */
const also: Partial<Record<keyof typeof themes, string[]>> = {
  scene_4: ['scene_04_jpg'],
  scene_7: ['act_boss_fight_bg3'],
  scene_8: ['act_boss_fight_bg1'],
  scene_tower: ['act_boss_fight_bg2'],
  scene_arena: ['scene_30000_jpg', 'scene_30001_jpg'],
};

export const make: Make<keyof typeof themes> = (name) =>
  makeBackdrops({ [`${name}_jpg`]: { svg: scene(themes[name]), box: [0, 0, width, height], also: also[name] ?? [] } });
