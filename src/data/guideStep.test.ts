/*
 * Checks against the server's tables that won stages move the guide forward and never back.
 */
import { expect, test } from 'vitest';
import { loadTables } from '#server/game/tables';
import { guideStep } from './guideStep';

test('players are led on from the last stage that they have won', () => {
  loadTables();
  expect([guideStep(0, 1), guideStep(0, 2), guideStep(1021, 60), guideStep(1051, 2)]).toEqual([0, 1021, 1161, 1051]);
});
