import { at, circle, ellipse, fading, path, rect, see, shade } from '#content/art/lib/paint';

/** All stand on the horizon, at y 0; the picture is 640 wide. */
interface CastleLook {
  wall: string;
  roof: string;
  front: string;
  window: string;
  flag: string;
  gate: string;
}
function castle({ wall, roof, front, window, flag, gate }: CastleLook): string {
  const towers = [
    [420, 24, 220, 70],
    [350, 18, 150, 52],
    [492, 18, 164, 54],
    [300, 13, 96, 40],
    [546, 13, 104, 42],
  ] as const;
  const teeth = 'v10h14v-10h14'.repeat(8);
  return (
    towers
      .map(
        ([x, half, h, top]) =>
          path(`M${x - half} 0V${-h}H${x + half}V0Z`, wall) +
          path(`M${x - half - 6} ${-h}L${x} ${-h - top}L${x + half + 6} ${-h}Z`, roof) +
          path(`M${x - 5} ${38 - h}V${22 - h}Q${x} ${12 - h} ${x + 5} ${22 - h}V${38 - h}Z`, window) +
          path(`M${x - 1} ${-h - top - 18}h2v20h-2zM${x + 1} ${-h - top - 18}l18 6l-18 6z`, flag),
      )
      .join('') +
    path(`M300 0V-98h10${teeth}V0Z`, front) +
    path('M400 0V-42Q420-66 440-42V0Z', gate) +
    [336, 372, 468, 504].map((x) => path(`M${x - 4}-44v-14q4-8 8 0v14z`, window)).join('')
  );
}

/** A sand-coloured step of rock. */
const step = (x: number, w: number, h: number, tone: readonly [string, string]): string =>
  path(`M${x} 0L${x + 10} ${-h}H${x + w - 10}L${x + w} 0Z`, tone[0]) +
  path(`M${x + w * 0.62} ${-h}H${x + w - 10}L${x + w} 0H${x + w * 0.54}Z`, tone[1]) +
  path(`M${x + 12} ${-h}h${w - 24}v5h${24 - w}Z`, '#f4d8a4', see(0.7));

const giant = (x: number, w: number, tone: string): string =>
  path(`M${x - w} 20Q${x - w * 0.4}-60 ${x - w * 0.45}-480H${x + w * 0.45}Q${x + w * 0.4}-60 ${x + w} 20Z`, tone) +
  path(
    `M${x} 10Q${x + w * 0.2}-80 ${x + w * 0.14}-480H${x + w * 0.45}Q${x + w * 0.4}-60 ${x + w} 20Z`,
    '#0c2a34',
    see(0.35),
  ) +
  [-70, -140, -205]
    .map(
      (y, index) =>
        ellipse(x - w * 0.3 + index * w * 0.2, y, 13, 5, '#9affc0', see(0.85)) +
        circle(x - w * 0.3 + index * w * 0.2, y, 30, fading('#9affc0', 0.5)),
    )
    .join('');

const isle = (x: number, y: number, size: number): string =>
  at(
    x,
    y,
    path('M-90 0Q-66 34-34 38Q-14 80 6 42Q50 38 90 0Z', shade(['#c8a8d8', '#8a74c0'])) +
      path('M-96 2Q-80-18 0-20Q80-18 96 2Q60 14 30 8Q0 18-30 8Q-64 16-96 2Z', '#a8e08a') +
      rect(-14, -78, 28, 62, 2, '#f0eafc') +
      path('M-20-78L0-116L20-78Z', '#f28ab0') +
      path('M-4-40v-14q4-8 8 0v14z', '#8a74c0'),
    size,
  );

export const landmarks = {
  castle: () =>
    at(
      130,
      0,
      castle({
        wall: '#cfe0ee',
        roof: '#e89a8c',
        front: '#dbe8f2',
        window: '#9ab4cc',
        flag: '#f2c04a',
        gate: '#9ab0c4',
      }),
      0.64,
    ),
  darkCastle: () =>
    circle(420, -110, 190, fading('#8a6ae0', 0.7)) +
    castle({
      wall: '#241f54',
      roof: '#4a2f8a',
      front: '#2c2764',
      window: '#ffd67a',
      flag: '#c8507a',
      gate: '#120f34',
    }) +
    path('M396-60Q392-20 380-8Q420 6 470-4Q444-16 442-60Z', '#6a3fd0', see(0.9)),
  pyramids: () =>
    path('M330 0L450-150L590 0Z', '#e0a060') +
    path('M450-150L590 0H480Z', '#c47f48') +
    path('M230 0L310-92L400 0Z', '#e6ac6c') +
    path('M310-92L400 0H330Z', '#cc8a50'),
  bay: () =>
    rect(-10, -46, 660, 80, 0, shade(['#4fb8ec', '#8fe4f4'])) +
    [-34, -22, -10]
      .map((y, row) =>
        [40, 190, 330, 470, 590].map((x) => rect(x + row * 26 - 20, y, 34, 3, 1.5, '#fff', see(0.7))).join(''),
      )
      .join('') +
    // A teacup of rock, as the bay is called, and a lighthouse.
    path('M390-44Q396-112 410-118H520Q534-112 540-44Z', '#d8c8b0') +
    path('M480-44Q500-80 494-118H520Q534-112 540-44Z', '#b8a48c') +
    path('M534-104Q574-104 566-76Q558-54 532-58', 'none', 'stroke="#c8b69c" stroke-width="12"') +
    ellipse(465, -118, 56, 9, '#7fd08a') +
    path('M116-40L122-128H146L152-40Z', '#fff6ea') +
    path('M119-84L120.500-106H147.500L149-84ZM117-62L118-74H150L151-62Z', '#f2705a') +
    rect(120, -146, 28, 18, 3, '#ffe27a') +
    path('M114-146L134-164L154-146Z', '#d8483c') +
    path('M64-40Q110-62 206-40Z', '#8fcf7a'),
  quarry: () =>
    step(330, 290, 60, ['#d8a870', '#b98450']) +
    at(0, -60, step(370, 210, 60, ['#deb27c', '#c08c58'])) +
    at(0, -120, step(410, 130, 50, ['#e4bc88', '#c89862'])) +
    step(-40, 190, 70, ['#d0a06a', '#b07c4a']) +
    path(
      'M150 0V-170M150-160L280-190M150-168L118-140M262-186V-120',
      'none',
      'stroke="#8a5a34" stroke-width="8" stroke-linecap="round"',
    ) +
    path('M150-168L262-186', 'none', 'stroke="#6b4426" stroke-width="3"') +
    rect(240, -122, 44, 34, 4, '#b9a89a') +
    path('M240-122h44l-10-10h-24Z', '#d0c2b6'),
  giants: () =>
    giant(90, 60, '#17454c') +
    giant(560, 72, '#17454c') +
    giant(330, 40, '#1f5a5c') +
    giant(220, 30, '#1f5a5c') +
    giant(450, 34, '#1f5a5c'),
  peaks: () =>
    path('M120 0L300-240L360-170L400-200L560 0Z', '#b8d0f0') +
    path('M300-240L360-170L400-200L560 0H380L330-90Z', '#8fb0e0') +
    path('M300-240L262-190L284-196L300-176L322-200L346-186L360-170Z', '#ffffff') +
    path('M400-200L380-186L396-176L412-184L428-166Z', '#ffffff'),
  volcano: () =>
    circle(316, -214, 190, fading('#ff8a3a', 0.9)) +
    path('M110 0Q210-70 256-206L276-214L300-204L330-214L352-204L376-212Q430-70 530 0Z', '#4a1c34') +
    path('M262-206L276-213L300-203L330-213L352-203L372-210Q366-196 316-192Q270-194 262-206Z', '#ffd25a') +
    path(
      'M276-200Q270-160 250-128Q246-116 254-118Q280-140 290-196ZM306-196Q300-120 312-70Q318-54 324-70Q330-120 326-196ZM344-197Q356-150 376-118Q386-108 384-122Q366-160 360-200Z',
      '#ff8a2a',
    ) +
    path('M311-196Q308-130 315-96Q320-130 320-196Z', '#ffd25a'),
  isles: () => isle(470, -110, 1) + isle(170, -170, 0.66) + isle(330, -60, 0.42),
  stands: () => {
    const rows = [
      ['#d8b48a', 150],
      ['#e6c69c', 112],
      ['#f0d6ae', 76],
    ] as const;
    const hats = ['#e9523a', '#3c8de4', '#67b63a', '#f7b52e', '#8c52d6', '#fff4e0'];
    const crowd = Array.from({ length: 84 }, (_, index) => {
      const row = index % 3;
      const x = 12 + Math.floor(index / 3) * 22.5 + row * 7;
      const y = -Math.abs(x - 320) * 0.07 - 44 - row * 36;
      return (
        circle(x, y, 7, '#f2c49c') +
        path(`M${x - 8} ${y - 2}Q${x} ${y - 15} ${x + 8} ${y - 2}Z`, hats[(index * 5) % 6]) +
        path(`M${x - 9} ${y + 16}Q${x} ${y + 2} ${x + 9} ${y + 16}Z`, hats[(index * 7 + 2) % 6])
      );
    });
    return (
      rows.map(([tone, h]) => path(`M-20 20V${-h - 30}Q320 ${-h + 14} 660 ${-h - 30}V20Z`, tone)).join('') +
      crowd.join('') +
      path('M-20 24V-36Q320-14 660-36V24Z', '#b98450') +
      path('M-20-34Q320-12 660-34', 'none', 'stroke="#f4dcae" stroke-width="6"') +
      [60, 200, 440, 580]
        .map(
          (x, index) =>
            path(`M${x}-150V-240`, 'none', 'stroke="#8a5a34" stroke-width="5"') +
            path(`M${x + 2}-240q20-9 40 0q-7 12 0 24q-20-10-40 0Z`, index % 2 ? '#3c8de4' : '#e9523a'),
        )
        .join('')
    );
  },
} satisfies Record<string, () => string>;
export type Landmark = keyof typeof landmarks;
