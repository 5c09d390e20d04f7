/*
 * Builds each layout of the theme alone on a stage and probes a grid of spots on its visible
 * buttons, asking the stage what a touch there would hit. Buttons with both live and dead spots
 * are reported by layout and name.
 */
import { expect, test } from 'vitest';
import { Button } from '#engine/Button';
import { Component } from '#engine/Component';
import { Box, type Node } from '#engine/Node';
import { theme } from '#engine/theme';
import { gameStage } from './gameStage';

/** Their pages or states lie over each other, and only one of them is shown at a time. */
const others =
  /^(BattleEnd|GuildSetting(Pad)?|HeroInfoMain(Pad)?|HeroMissionItem|MainIcon(Pad)?|TeamItem)Skin\.|^(CommonShopMain|ZhenRongMain)Skin\.(tabBtn\d)?$/;
const [ACROSS, DOWN] = [
  [0.1, 0.3, 0.5, 0.7, 0.9],
  [0.15, 0.5, 0.85],
];

function* buttonsIn(node: Node): Generator<Button> {
  if (!node.visible) return;
  if (node instanceof Button) yield node;
  else if (node instanceof Box) for (const child of node.children) yield* buttonsIn(child);
}

test('no button of any layout has a spot where a tap does nothing', () => {
  const stage = gameStage();
  // Spots off the stage don't count as dead, nor does a hit on another button or on a box that
  // holds this one.
  const isDead = (button: Button, across: number, down: number): boolean => {
    const { x, y } = button.localToStage(button.width * across, button.height * down);
    if (!stage.holds(x, y)) return false;
    const found = stage.touches.find(x, y);
    return !found.isButton && !(found instanceof Box && found.contains(button));
  };
  const dead = theme.names.flatMap((name) => {
    const view = stage.addChild(new Component(name));
    stage.layoutAll();
    const found = [...buttonsIn(view)].filter((button) => {
      const spots = ACROSS.flatMap((across) => DOWN.map((down) => isDead(button, across, down)));
      // Five by three gives 15 spots: with 4 dead ones the button is reported, with all 15 dead it
      // isn't.
      return spots.includes(true) && spots.includes(false);
    });
    stage.removeChild(view);
    return found.map((button) => `${name}.${button.name}`);
  });
  expect(dead.filter((button) => !others.test(button))).toEqual([]);
});
