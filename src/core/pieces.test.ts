import { beforeEach, expect, test, vi } from 'vitest';
import { makeStage, tapOn } from '../../tests/stage';
import { Button } from '#engine/Button';
import { advance } from '#engine/clock';
import { Group } from '#engine/Group';
import type { Stage } from '#engine/Stage';
import { App } from './App';
import { ButtonGroup } from './ButtonGroup';
import { NumberBox } from './NumberBox';
import { ProgressBarCommon } from './ProgressBarCommon';

let stage: Stage;
const alerts = vi.fn<() => void>();
beforeEach(() => {
  stage = makeStage();
  alerts.mockClear();
  vi.spyOn(App, 'AlertManger', 'get').mockReturnValue({ show: alerts } as never);
});

function picker(quick = false): { box: NumberBox; heard: number[] } {
  const box = stage.addChild(new NumberBox('NumberBoxSkin'));
  const heard: number[] = [];
  box.addEventListener('NUMBERBOX_CHANGE', ({ data }) => heard.push(data));
  box.initComponent(quick, true);
  return { box, heard };
}

test('a picker keeps its bounds, and says when there is no more', () => {
  const { box, heard } = picker();
  box.setOption(1, 5);
  box.setValue(4);
  box.setStep(3);
  for (const button of [box.addBtn, box.addBtn, box.reduceBtn, box.reduce10Btn, box.add10Btn]) tapOn(button as Button);
  expect(heard).toEqual([5, 5, 2, 1, 5]);
  expect(alerts).toHaveBeenCalledTimes(1);
  const typed = ['abc', '1e3', '2.5', '007', ''].map((text) => {
    box.numTxt.text = text;
    box.numTxt.dispatchEventWith('focusOut');
    return box.getValue();
  });
  expect(typed).toEqual([1, 5, 2, 5, 1]);
});

test('held down it goes on by one, and the tap that ends the hold adds nothing', () => {
  const { box, heard } = picker(true);
  box.setStep(10);
  const { x, y } = box.addBtn.localToStage(20, 20);
  stage.touches.begin(50, x, y);
  advance(500);
  const value = box.getValue();
  expect(value).toBeGreaterThan(5);
  stage.touches.end(50, x, y);
  advance(500);
  expect(box.getValue()).toBe(value);
  expect(heard.every((one, at) => one === at + 1)).toBe(true);
  expect(App.TimerManager.isExists(box['repeat'], box)).toBe(false);

  // Let go and taken up again, each tap still counts once.
  box.dispose();
  tapOn(box.addBtn);
  expect(box.getValue()).toBe(value);
  box.initComponent(false, true);
  tapOn(box.addBtn);
  expect(box.getValue()).toBe(value + 10);
});

test('a tap on a group is announced, and the view decides', () => {
  const row = stage.addChild(new Group());
  const buttons = [0, 1, 2].map((at) => row.addChild(Object.assign(new Button('TabButtonSkin'), { x: at * 160 })));
  const group = new ButtonGroup(row, 0);
  const heard: unknown[] = [];
  group.addEventListener(ButtonGroup.buttonGroup_Click, ({ data }) => heard.push(data));
  group.addEventListener(ButtonGroup.buttonGroup_Change, ({ data }) =>
    heard.push(data === buttons[1] ? 'second' : data),
  );
  tapOn(buttons[1] as Button);
  expect(group.selectIndex).toBe(0);
  Object.assign(buttons[2] as Button, { name: 'gray', skinState: 'disabled' });
  advance(300);
  group.selectIndex = 1;
  group.selectIndex = 0; // too soon after the last change
  expect(buttons.map((one) => one.skinState)).toEqual(['', 'down', 'disabled']);
  expect(heard).toEqual([1, 'second']);
  group.dispose();
  tapOn(buttons[0] as Button);
  expect(heard.length).toBe(2);
});

test.each([
  [1, 1000, 1, '1%', 1],
  [50, 100, 2, '50/100', 100],
  [5, 0, 1, '0%', 0],
  [300, 100, 1, '100%', 200],
])('a bar at %i of %i', (value, most, mode, text, width) => {
  const bar = new ProgressBarCommon(200, 28, 'BigLoading');
  bar.setProgress(value, most, '', mode);
  expect([bar.labelDisplay?.text, Math.ceil(bar.maskImg.width)]).toEqual([text, width]);
});
