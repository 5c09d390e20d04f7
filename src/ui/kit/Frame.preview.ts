/*
 * Builds a sample page of the frame's pieces with fixed values, so their look can be checked
 * without a running game. `previews` hands out the function under the name `Frame`; each call
 * makes a new page.
 */
import { BufferLoading } from '#core/BufferLoading';
import { NumberBox, NumberMaxBox } from '#core/NumberBox';
import { ProgressBarCommon, ProgressBarEffectCommon } from '#core/ProgressBarCommon';
import { WinCustom } from '#core/WinCustom';
import { Component } from '#engine/Component';
import { Group } from '#engine/Group';
import type { Node } from '#engine/Node';

/**
 * Assigns several properties at once and returns the same node, so a piece can be made, placed and
 * added in one expression.
 */
const set = <T extends Node>(node: T, values: Partial<T>): T => Object.assign(node, values);

/** The frame's own pieces: a window with both pickers and the bars, and the two wheels below it. */
function frame(): Node {
  const page = set(new Group(), { width: 640, height: 1136 });
  const win = page.addChild(set(new WinCustom(), { x: 50, y: 180, width: 540, height: 460 }));
  win.setTitle = 'Buy';
  // The first box gets 12 and the second 12 + 987 = 999, to show a short and a longer number.
  [new NumberBox('NumberBoxSkin'), new NumberMaxBox('NumberMaxBoxSkin')].forEach((box, at) => {
    page.addChild(set(box, { x: at ? 140 : 140, y: 270 + at * 80 }));
    box.initComponent(true, true);
    box.setValue(12 + at * 987);
  });
  // Nothing, almost nothing and nearly half: the low values show how the thumb looks when it is
  // very short.
  [0, 3, 45].forEach((value, at) => {
    const bar = page.addChild(set(new ProgressBarCommon(480, 28, 'BigLoading'), { x: 80, y: 440 + at * 40 }));
    bar.setProgress(value, 100);
  });
  const full = page.addChild(set(new ProgressBarEffectCommon(480, 28, 'BigLoading'), { x: 80, y: 560 }));
  full.setProgress(100, 100, '', 2);
  page.addChild(set(new BufferLoading('BufferLoadingSkin'), { x: 120, y: 800 }));
  const small = page.addChild(set(new Component('SmallLoadingSkin'), { x: 272, y: 800 }));
  // `SmallLoadingSkin` starts with this group hidden, so it has to be shown here to be seen at
  // all.
  set(small.part('slowC') as Node, { visible: true });
  return page;
}

export const previews = { Frame: frame };
