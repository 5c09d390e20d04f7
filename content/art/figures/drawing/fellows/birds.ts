/*
 * Draws six flying or feathered fellows as SVG strings from the recipe colours and the current
 * sway. Each former returns its layers (back, body and sometimes front) together with anchor
 * points, and drawFellow places the eyes, the weapon and the crown on those anchors. Within a
 * layer the parts are simply joined, so a later part covers an earlier one and their order is the
 * depth. Heights are negative upwards, with the feet standing near y 0.
 */
import { wings } from '#content/art/figures/drawing/outfits';
import { at, dark, disc, filled, gold, light, line, outlined, shaded } from '#content/art/figures/drawing/shapes';
import { type Former, feet, round, thick } from './form';

/** A small wing at the side that looks at us. */
const wing = (x: number, y: number, sway: number, colour: string): string =>
  at(
    x,
    y,
    8 - sway,
    shaded(
      'M8,-6Q-18,-10 -26,14Q-30,30 -24,40Q-16,36 -12,38Q-4,32 2,32Q4,24 10,22Z',
      colour,
      filled('M-34,22Q-8,26 14,8V44H-34Z', dark(colour, 0.26)),
    ),
  );
/**
 * The chick and the penguin share this one; the duck and the parrot draw bills of their own.
 * Drawing it does not remove the usual mouth: the entry must also set its beak flag, or drawFellow
 * adds a mouth as well.
 */
const beak = (x: number, y: number, size = 1): string =>
  at(
    x,
    y,
    0,
    shaded('M-9,-5Q4,-14 18,-4Q24,0 22,4Q8,8 -6,8Z', '#ff9a3a', filled('M-10,1H26V12H-10Z', dark('#ff9a3a', 0.3))),
    size,
  );

export const birds = {
  // The zigzag cap peaks at y -114, the same height as top, so a change to one needs the other.
  // The wing comes last in the body to lie over its side; at sway 3 it is turned by 8 - 3 = 5.
  chick: ({ main, second }, sway) => ({
    back: outlined('M-36,-36Q-58,-44 -60,-60Q-46,-60 -34,-54Z', main),
    body:
      feet('#ff9a3a', 14) +
      shaded(
        'M-42,-40C-46,-78 -22,-98 6,-98C38,-98 54,-76 52,-44C50,-14 28,-6 6,-6C-20,-6 -40,-14 -42,-40Z',
        main,
        filled('M-10,-8Q-14,-40 20,-46Q50,-44 54,-20V0H-10Z', light(main, 0.55)),
      ) +
      shaded(
        'M-36,-74Q-34,-112 6,-114Q46,-112 48,-76L38,-86L26,-74L14,-88L2,-76L-10,-88L-22,-74Z',
        second,
        filled('M-40,-84H-18V-120H-40Z', dark(second, 0.16)),
      ) +
      wing(-26, -50, sway, dark(main, 0.08)),
    front: beak(34, -46),
    face: [16, -58, 0.82],
    beak: true,
    hand: [56, -30],
    top: [6, -114],
  }),
  // Third colours nothing but the ribboned box, which sits in back so that the body hides its
  // right part. The cap keeps its fixed blue and gold whatever the recipe says.
  penguin: ({ main, second, third }, sway) => ({
    back: at(-36, -30, 0, shaded('M-22,-20H16V18H-22Z', third, line('M-3,-24V20M-24,-1H18', '#ff5a6a', 5))),
    body:
      feet('#ff9a3a', 18) +
      shaded(
        'M-40,-12C-48,-56 -38,-112 6,-112C52,-112 60,-56 50,-12Q6,4 -40,-12Z',
        main,
        filled('M-14,-8C-22,-40 -14,-52 -8,-60C-14,-84 6,-92 20,-78C36,-92 52,-78 46,-58C56,-40 52,-14 46,-4Z', second),
      ) +
      shaded(
        'M-34,-90Q-34,-124 6,-126Q46,-124 46,-92Q6,-104 -34,-90Z',
        '#3a6ad0',
        filled('M-40,-90Q6,-110 50,-92V-84H-40Z', gold),
      ) +
      outlined('M4,-96Q40,-102 62,-88Q42,-82 6,-88Z', '#2a3a6a') +
      disc(8, -110, 5.4, gold, 2.4) +
      wing(-30, -62, sway, main),
    front: beak(34, -52, 0.9),
    face: [17, -66, 0.74],
    beak: true,
    hand: [68, -44],
    top: [6, -126],
  }),
  // Main colours the head and its tuft here, while second takes the body, tail and wing.
  duck: ({ main, second, third }, sway) => ({
    back: outlined('M-40,-30Q-66,-34 -70,-54Q-58,-52 -54,-58Q-44,-54 -32,-50Z', second),
    body:
      feet('#ff9a3a', 15) +
      shaded(
        'M-48,-32C-50,-52 -30,-60 -6,-56H34C46,-40 44,-8 4,-6C-30,-4 -46,-12 -48,-32Z',
        second,
        filled('M0,-60H50V0H14Z', third),
      ) +
      shaded(round(10, -78, 35, 33), main, filled('M-30,-60Q10,-40 50,-60V-40H-30Z', '#fff')) +
      thick('M4,-108Q-2,-120 -14,-120M10,-108Q12,-121 23,-122', main, 6) +
      wing(-20, -36, sway, dark(second, 0.14)),
    front: at(
      40,
      -66,
      0,
      shaded(
        'M-10,-6Q4,-14 18,-6Q34,-6 34,2Q20,10 -8,8Z',
        '#ffb03a',
        line('M-8,2Q14,6 32,1', dark('#ffb03a', 0.5), 2.4),
      ),
    ),
    face: [18, -82, 0.8],
    beak: true,
    hand: [52, -30],
    chest: [24, -34, 0.85],
    top: [10, -110],
  }),
  // The crest rises to y -146, but top stays at -116, where the skull ends. A crown is drawn after
  // the body, so it sits on the head in front of the crest.
  parrot: ({ main, second, third }, sway) => ({
    back: at(
      -22,
      -20,
      12 - sway,
      shaded('M10,-10Q-22,0 -50,34Q-40,36 -36,44Q-12,30 14,10Z', second, filled('M-60,24L0,0V50H-60Z', third)),
    ),
    body:
      feet('#8a6a5a', 14) +
      shaded(
        'M-36,-36C-42,-84 -26,-116 8,-116C42,-116 54,-90 50,-52C46,-14 28,-6 6,-6C-18,-6 -32,-14 -36,-36Z',
        main,
        filled('M-2,-6C-8,-30 20,-44 52,-36V0H-2Z', third) +
          filled('M0,-84Q20,-98 52,-82L50,-50Q20,-44 2,-58Z', '#fff6e4'),
      ) +
      shaded('M-18,-108Q-38,-118 -40,-136Q-22,-136 -8,-124Q-4,-140 10,-146Q16,-128 12,-112Z', third) +
      wing(-22, -58, sway, second),
    front: shaded('M36,-72Q58,-76 60,-56Q60,-44 50,-38Q50,-50 36,-52Z', '#4a4058'),
    face: [18, -76, 0.78],
    beak: true,
    hand: [56, -34],
    chest: [24, -32, 0.86],
    top: [8, -116],
  }),
  // The left wing follows the sway (at 5 it turns by 16 - 7 = 9), while the right one is mirrored
  // by the negative x scale and keeps its angle. With no beak flag the usual mouth is drawn:
  // closed, it runs from about x 13 to 25 near y -44, so the fangs, starting at y -40 by its
  // corners, must move along with face.
  bat: ({ main, second }, sway) => ({
    back:
      at(-16, -44, 16 - sway * 1.4, wings.bat(second), 0.96) +
      `<g transform="translate(24 -44) scale(-.9 .9) rotate(16)">${wings.bat(dark(second, 0.12))}</g>`,
    body:
      outlined('M-30,-78Q-38,-112 -28,-126Q-10,-114 0,-94Z', main) +
      filled('M-24,-86Q-28,-106 -24,-114Q-14,-106 -8,-94Z', '#ffb3c8') +
      outlined('M18,-96Q30,-116 46,-124Q52,-104 44,-76Z', main) +
      filled('M26,-92Q34,-108 42,-112Q45,-100 40,-84Z', '#ffb3c8') +
      line('M-8,-20V-8M20,-20V-8', '#4a3a5a', 6) +
      shaded(round(6, -56, 40, 40), main, filled('M-20,-30Q8,-50 40,-32V0H-20Z', light(main, 0.35))),
    front: outlined('M8,-40L11,-31L15,-40ZM24,-40L27,-31L31,-40Z', '#fff', 1.8),
    face: [18, -62, 0.9],
    hand: [54, -34],
    top: [6, -96],
  }),
  // The feelers come before the round body, which hides their roots. Both stripes stay left of the
  // face at x 22, so they don't run through the eyes.
  bee: ({ main, second }, sway) => ({
    back:
      at(-10, -86, 14 - sway * 1.6, shaded('M6,6Q-42,4 -46,-24Q-44,-48 -20,-42Q4,-34 10,2Z', '#dff4ff')) +
      outlined('M-42,-42L-66,-38L-44,-28Z', second),
    body:
      feet(second, 14) +
      line('M-2,-88Q-10,-108 -24,-108M20,-90Q26,-110 40,-110', second, 5) +
      disc(-24, -108, 5, main, 2.4) +
      disc(40, -110, 5, main, 2.4) +
      shaded(round(4, -48, 48, 42), main, line('M-34,-94Q-22,-48 -34,0M-10,-94Q2,-48 -10,0', second, 13)),
    face: [22, -52, 0.86],
    hand: [56, -28],
    top: [8, -92],
  }),
} satisfies Record<string, Former>;
