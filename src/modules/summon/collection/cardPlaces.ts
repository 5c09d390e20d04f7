/** How some figures stand on their cards: how much larger, and how far from where others stand. */
const rows: readonly [roles: string, scale: number, x: number, y: number][] = [
  ['415', -0.1, 0, -5],
  ['411', 0, -25, -15],
  ['505', 0, -20, -10],
  ['422', 0, -15, -10],
  ['430 10403', 0, -15, 0],
  ['423 506 535', 0, -10, -10],
  ['542', 0, -10, -5],
  ['402 414 417 518 522 591 10505 20403', 0, -10, 0],
  ['524', 0, -5, 0],
  ['407', 0, 0, -20],
  ['507 539 553 554 10506', 0, 0, -10],
  ['592', 0, 0, 10],
  ['431 552', 0, 5, -10],
  ['403', 0, 5, 5],
  ['556 559 20505', 0, 10, -10],
  ['10404 10508', 0, 10, -5],
  ['519 536 537 555 20508', 0, 10, 0],
  ['557 588', 0, 15, 0],
  ['525 526', 0, 20, -10],
  ['10507', 0.02, 0, -20],
  ['545', 0.1, -10, 0],
  ['410', 0.1, -5, -10],
  ['20402', 0.1, 0, -10],
  ['551 20404', 0.1, 0, 0],
];
const places = new Map(
  rows.flatMap(([roles, scale, x, y]) => roles.split(' ').map((role) => [Number(role), { scale, x, y }] as const)),
);

/** Where a hero's figure stands on its card, and how large. */
export function figurePlace(role: number): { x: number; y: number; scaleX: number; scaleY: number } {
  const { scale, x, y } = places.get(role) ?? { scale: 0, x: 0, y: 0 };
  return { x: 90 + x, y: 206 + y, scaleX: 0.45 + scale, scaleY: 0.45 + scale };
}
