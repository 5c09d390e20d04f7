import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';

interface Parts extends Node {
  skin: Component['skin'];
  bgImg: Node;
  fightC: Node;
  wordC: Node;
  colorGroupExt: Node;
  listC: Node;
}

const [DESIGN_HEIGHT, LIST_HEIGHT, FIELD_HEIGHT] = [1136, 436, 720];

/** Fits the editor to the screen: a higher one shows more heroes and more sky, a tablet draws all smaller. */
export function placeParts(view: Parts): void {
  const height = App.StageUtils.getMaxHeight();
  const extra = Math.max(0, height - DESIGN_HEIGHT);
  const { isPad, PAD_SCALE } = GlobalData;
  view.skin.height = height;
  // Not the whole screen where that is higher still
  view.percentHeight = undefined;
  view.height = height;
  view.listC.height = LIST_HEIGHT + extra / 2;
  // The bars of the last row stay below the plates at the top.
  const padSize = Math.min(0.6, (height - LIST_HEIGHT * PAD_SCALE - 106) / FIELD_HEIGHT);
  const [size, top] = isPad ? [padSize, 98] : [0.78, 127];
  for (const part of [view.fightC, view.wordC]) part.scaleX = part.scaleY = size;
  const down = isPad ? 4 : extra / 4;
  view.fightC.x = (640 - 650 * size) / 2;
  view.fightC.y = top + down;
  view.wordC.x = (640 - 340 * size) / 2;
  // Below the feet of the front rows, between those of the back rows
  view.wordC.y = top + down + 622 * size;
  view.bgImg.y = -290 + down;
  view.colorGroupExt.bottom = LIST_HEIGHT + 6 + extra / 2;
  if (!isPad) return;
  view.listC.scaleX = view.listC.scaleY = PAD_SCALE;
  view.listC.x = (640 * (1 - PAD_SCALE)) / 2;
  view.listC.originY = view.listC.height;
  view.colorGroupExt.bottom = LIST_HEIGHT * PAD_SCALE + 6;
}
