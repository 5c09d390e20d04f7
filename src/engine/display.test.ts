import { expect, test } from 'vitest';
import { drag, makeStage, tapAt, tapOn } from '../../tests/stage';
import { Button, ToggleButton } from './Button';
import { advance } from './clock';
import { Collection } from './Collection';
import { Component } from './Component';
import { Group } from './Group';
import { Label } from './Label';
import { HorizontalLayout, TileLayout, VerticalLayout } from './layouts';
import { List, RowBase } from './List';
import { Box } from './Node';
import { ProgressBar, Slider } from './ProgressBar';
import { Scroller } from './Scroller';
import { RectShape } from './shapes';
import { group, image, label, list, rect, skin } from './parts';
import { theme } from './theme';
import { TouchEvent } from './touch';

const set = <T extends object>(thing: T, values: Partial<T>): T => Object.assign(thing, values);
const box = (width: number, height: number, x = 0, y = 0): RectShape =>
  Object.assign(new RectShape(), { width, height, x, y });

theme.add([
  skin('TestRowSkin', { width: 300, height: 50 }, [
    rect('bg', { left: 0, right: 0, top: 0, bottom: 0 }),
    label('txt', { x: 10 }),
  ]),
  skin(
    'TestButtonSkin',
    {
      width: 100,
      height: 40,
      states: { down: { labelDisplay: { y: 4 } }, disabled: { labelDisplay: { alpha: 0.5 } } },
    },
    [image('iconDisplay', { right: 0 }), label('labelDisplay', { x: 0, y: 0 })],
  ),
  skin('TestBarSkin', { width: 200, height: 20 }, [rect('thumb', { x: 0, height: 20 })]),
  skin('OtherButtonSkin', { width: 120, height: 50 }, [label('labelDisplay', { x: 5 })]),
  skin('TestListSkin', { width: 300, height: 300 }, [group('box', { left: 0, right: 0, top: 20 }, [list('rows', {})])]),
]);

class TestRow extends RowBase<{ text: string }> {
  declare txt: Label;
  draws = 0;
  constructor() {
    super('TestRowSkin');
  }
  protected override dataChanged(): void {
    this.draws += 1;
    this.txt.text = this.data.text;
  }
}

function listOf(
  count: number,
  height = 300,
): {
  stage: ReturnType<typeof makeStage>;
  rows: List<{ text: string }>;
  scroller: Scroller;
  data: Collection<{ text: string }>;
} {
  const stage = makeStage();
  const data = new Collection(Array.from({ length: count }, (_, at) => ({ text: `row ${at}` })));
  const rows = new List<{ text: string }>();
  rows.rowClass = TestRow;
  rows.collection = data;
  const scroller = set(new Scroller(), { width: 300, height, viewport: rows });
  stage.addChild(scroller);
  stage.layoutAll();
  return { stage, rows, scroller, data };
}

test('a group in the middle stays there, also when its place is read while it is being filled', () => {
  const outer = set(new Group(), { width: 400, height: 200 });
  const row = outer.addChild(set(new Group(), { centerX: 0, layout: new HorizontalLayout({ gap: 0 }) }));
  const places = [50, 50, 100].map((width) => {
    row.addChild(box(width, 20));
    return row.x;
  });
  expect(places).toEqual([175, 150, 100]);
});

test('places follow the edges, the middle and parts of the size, at once when they are read', () => {
  const outer = set(new Group(), { width: 400, height: 200 });
  const inner = outer.addChild(set(box(50, 20), { right: 10, bottom: 5 }));
  const middle = outer.addChild(set(box(51, 20), { centerX: 0, centerY: -10 }));
  const wide = outer.addChild(set(new RectShape(), { left: 20, right: 30, percentHeight: 50 }));
  expect([inner.x, inner.y, middle.x, middle.y, wide.x, wide.width, wide.height]).toEqual([
    340, 175, 175, 80, 20, 350, 100,
  ]);
  outer.width = 300;
  expect([inner.x, wide.width]).toEqual([240, 250]);
  wide.right = undefined;
  wide.width = 77;
  expect(wide.width).toBe(77);
});

test('a group is as large as its content, through several levels, and scale changes no size', () => {
  const outer = new Group();
  const column = outer.addChild(set(new Group(), { layout: new VerticalLayout({ gap: 4 }), x: 5 }));
  const [one, two] = [column.addChild(box(30, 10)), column.addChild(box(50, 20))];
  one.scaleX = 3;
  expect([outer.width, outer.height, two.y]).toEqual([55, 34, 14]);
  two.height = 100;
  expect(outer.height).toBe(114);
  column.layout = new HorizontalLayout({ gap: 2, align: 'end' });
  expect([outer.width, one.y, two.x]).toEqual([87, 90, 32]);
  column.layout = new TileLayout({ columns: 1, gapY: 1 });
  expect(two.y).toBe(101);
  one.inLayout = false;
  expect([two.y, outer.height]).toEqual([0, 100]);
  one.inLayout = true;
  expect(two.y).toBe(101);
  column.removeChild(two);
  expect(outer.height).toBe(10);
});

test.each(['start', 'justify'] as const)('what follows a wrapped text makes room for it at once (%s)', (align) => {
  const column = set(new Group(), { width: 120, layout: new VerticalLayout({ gap: 4, align }) });
  const text = set(new Label(), { size: 20, text: 'The quick brown fox jumps over' });
  if (align === 'justify') column.addChild(text);
  else column.addChild(set(new Group(), { width: 120 })).addChild(set(text, { left: 0, right: 0 }));
  const next = column.addChild(box(10, 10));
  makeStage().addChild(column).validateNow();
  expect([text.height, next.y, column.height]).toEqual([60, 64, 74]);
});

test('tiles fill the width that they are given, and need the height of their rows', () => {
  const tiles = set(new Group(), { layout: new TileLayout({ gapX: 0, gapY: 0 }) });
  for (let n = 0; n < 7; n += 1) tiles.addChild(box(100, 50));
  const scroller = set(new Scroller(), { width: 320, height: 100, viewport: tiles });
  makeStage().addChild(scroller);
  expect([tiles.children[3]?.y, scroller.maxY]).toEqual([50, 50]);
});

test('an index beyond the end means the end, and adding again moves to the top', () => {
  const holder = new Box();
  const [a, b, c] = [holder.addChild(box(1, 1)), holder.addChild(box(1, 1)), box(1, 1)];
  holder.addChildAt(c, 20);
  holder.addChild(a);
  expect(holder.children).toEqual([b, c, a]);
  expect(holder.view.children).toEqual([b.view, c.view, a.view]);
});

test('touches find the innermost object, and views hear what their children are told', () => {
  const stage = makeStage();
  const view = stage.addChild(set(new Group(), { name: 'view', takesTouch: false, width: 640, height: 600 }));
  const below = view.addChild(set(new Button('TestButtonSkin'), { name: 'below' }));
  const cover = view.addChild(set(box(60, 40), { name: 'cover' }));
  const heard: string[] = [];
  const hear = (event: TouchEvent): void => void heard.push((event.target as Group).name);
  view.addEventListener(TouchEvent.TAP, hear);
  tapAt(stage, 10, 10); // the picture lies on the button
  tapAt(stage, 500, 500); // the view itself takes none
  Object.assign(cover, { width: 300, height: 300 });
  tapAt(stage, 10, 10); // now it hides the button
  cover.takesTouch = false;
  tapAt(stage, 10, 10);
  below.enabled = false; // it takes the touch and raises no tap
  tapAt(stage, 10, 10);
  expect(heard).toEqual(['below', 'cover', 'below']);
});

test.each([
  ['tap', [10, 10], 'begin end tap'],
  ['drawn off and let go', [300, 300], 'begin move releaseOutside'],
])('%s', (_name, to, told) => {
  const stage = makeStage();
  const thing = stage.addChild(box(50, 50));
  const heard: string[] = [];
  for (const type of ['Begin', 'Move', 'End', 'ReleaseOutside', 'Cancel', 'Tap'])
    thing.addEventListener(`touch${type}`, () => heard.push(type[0]?.toLowerCase() + type.slice(1)));
  stage.touches.begin(1, 10, 10);
  if (to[0] !== 10) stage.touches.move(1, 40, 40);
  stage.touches.end(1, to[0] as number, to[1] as number);
  expect(heard.join(' ')).toBe(told);
});

test('a scroller that takes a drag over cancels the press, and the end is still told', () => {
  const { stage, rows, scroller } = listOf(100);
  const heard: string[] = [];
  for (const type of ['itemTap', TouchEvent.CANCEL, TouchEvent.END])
    rows.addEventListener(type, () => heard.push(type));
  tapAt(stage, 100, 75);
  let ends = 0;
  scroller.addEventListener('changeEnd', () => (ends += 1));
  drag(stage, [100, 250], [100, 100]);
  expect(heard).toEqual([TouchEvent.END, 'itemTap', TouchEvent.CANCEL, TouchEvent.END]);
  expect(rows.scrollY).toBeGreaterThan(100);
  expect(ends).toBe(0);
  advance(3000);
  expect(ends).toBe(1);
  expect(rows.scrollY % 1).toBe(0);
  rows.scrollY = 40; // set by code: no end of a drag
  advance(1000);
  expect(ends).toBe(1);
});

test.each([2, 118])('a button that gives way under the finger still hears a tap at its edge, at %i', (x) => {
  const stage = makeStage();
  const button = stage.addChild(set(new Button('OtherButtonSkin'), { x: 100, y: 100 }));
  let taps = 0;
  button.addEventListener(TouchEvent.TAP, () => (taps += 1));
  stage.touches.begin(1, 100 + x, 102);
  advance(100);
  expect(button.pressScale).toBeLessThan(1);
  stage.touches.end(1, 100 + x, 102);
  expect(taps).toBe(1);
});

test('a slider follows the finger until a scroller takes it over', () => {
  const stage = makeStage();
  const page = set(new Group(), { layout: null });
  const slider = page.addChild(set(new Slider(), { width: 200, height: 40 }));
  page.addChild(box(10, 900));
  stage.addChild(set(new Scroller(), { width: 300, height: 300, viewport: page }));
  stage.layoutAll();
  drag(stage, [50, 20], [150, 20]);
  expect(slider.value).toBe(75);
  drag(stage, [100, 20], [190, -200]);
  expect(page.scrollY).toBeGreaterThan(100);
  expect(slider.value).toBeLessThan(60);
});

test('a touch on a gliding list stops it for good', () => {
  const { stage, rows } = listOf(1000);
  let taps = 0;
  rows.addEventListener('itemTap', () => (taps += 1));
  drag(stage, [100, 250], [100, 50]);
  advance(50);
  const at = rows.scrollY;
  tapAt(stage, 100, 100);
  advance(3000);
  expect(Math.abs(rows.scrollY - at)).toBeLessThan(1);
  expect(taps, 'it was not meant for the row').toBe(0);
  tapAt(stage, 100, 100);
  expect(taps).toBe(1);
});

test('a glide that is stopped while the list grows short still ends at its beginning', () => {
  const { stage, rows, data } = listOf(100);
  drag(stage, [100, 250], [100, 50]);
  data.source = data.source.slice(0, 2);
  tapAt(stage, 100, 100);
  advance(3000);
  expect(rows.scrollY).toBe(0);
});

test('pulled beyond its end it comes back to exactly the last pixel', () => {
  const { stage, rows, scroller } = listOf(10);
  drag(stage, [100, 280], [100, -900], 100);
  advance(4000);
  expect(rows.scrollY).toBe(200);
  expect(scroller.maxY).toBe(200);
});

test('a long list makes only the rows that are seen, and draws a changed record alone', () => {
  const { stage, rows, data } = listOf(1000);
  expect(rows.children.length).toBe(7);
  expect(rows.contentHeight).toBe(50000);
  rows.scrollY = 25010;
  expect(rows.children.length).toBe(7);
  expect(rows.shownRows.map((row) => row.itemIndex)).toEqual([500, 501, 502, 503, 504, 505, 506]);
  const draws = (): number[] => rows.shownRows.map((row) => (row as TestRow).draws);
  const before = draws();
  data.updated(data.itemAt(502) as { text: string });
  expect(draws().map((count, at) => count - (before[at] ?? 0))).toEqual([0, 0, 1, 0, 0, 0, 0]);
  data.refresh();
  stage.layoutAll();
  expect(rows.scrollY).toBe(25010);
  const row = rows.rowAt(503) as TestRow;
  row.scaleX = 0.2;
  row.alpha = 0;
  rows.scrollY = 0;
  expect(rows.shownRows.every((one) => one.scaleX === 1 && one.alpha === 1)).toBe(true);
});

test('a row is there for as long as a part of it is seen, also below an empty edge', () => {
  const { stage, rows } = listOf(100);
  rows.layout = new VerticalLayout({ gap: 0, paddingTop: 20 });
  stage.layoutAll();
  rows.scrollY = 60;
  expect(rows.shownRows[0]?.itemIndex).toBe(0);
  rows.scrollY = 70;
  expect(rows.shownRows.map((row) => row.itemIndex)).toEqual([1, 2, 3, 4, 5, 6, 7]);
});

test('a position set before the content has come is kept, and one beyond its end is not', () => {
  const { stage, rows, data } = listOf(0);
  rows.scrollY = 400;
  stage.layoutAll();
  data.source = Array.from({ length: 100 }, (_, at) => ({ text: `${at}` }));
  stage.layoutAll();
  expect(rows.scrollY).toBe(400);
  data.source = data.source.slice(0, 10);
  stage.layoutAll();
  expect(rows.scrollY).toBe(200);
});

test('parts are members at once; another skin keeps text, listeners and state', () => {
  const stage = makeStage();
  const button = stage.addChild(new Button('TestButtonSkin'));
  let taps = 0;
  button.addEventListener(TouchEvent.TAP, () => (taps += 1));
  button.label = 'Sell';
  const first = button.labelDisplay;
  button.skinState = 'down';
  expect(first?.y).toBe(4);
  tapOn(button);
  expect(first?.y, 'a state set by code stays').toBe(4);
  button.skinState = 'nonsense';
  expect(first?.y).toBe(0);
  button.skinName = 'OtherButtonSkin';
  expect(button.labelDisplay?.text).toBe('Sell');
  expect(button.labelDisplay).not.toBe(first);
  expect(button.iconDisplay).toBeUndefined();
  tapOn(button);
  expect(taps).toBe(2);
  expect([button.width, button.height]).toEqual([120, 50]);
  const toggle = stage.addChild(new ToggleButton('TestButtonSkin'));
  tapOn(toggle);
  expect(toggle.selected).toBe(true);
});

test('a view is stretched by its skin height', () => {
  const view = new Component('TestListSkin') as Component & { rows: List; box: Group };
  expect([view.width, view.height, view.rows instanceof List]).toEqual([300, 300, true]);
  view.skin.height = 1200;
  expect([view.height, view.skin.height]).toEqual([1200, 1200]);
});

test('a bar slides to a new value of its record, and is simply there for another record', () => {
  class BarRow extends RowBase<{ now: number; most: number }> {
    readonly bar = this.addChild(new ProgressBar('TestBarSkin'));
    protected override dataChanged(): void {
      // In this order the old maximum must not cut the new value.
      this.bar.value = this.data.now;
      this.bar.maximum = this.data.most;
    }
  }
  const stage = makeStage();
  const row = stage.addChild(new BarRow());
  const filled = (): number => Math.round(100 * row.bar.ratio);
  row.data = { now: 500, most: 1000 };
  expect([row.bar.value, filled()]).toEqual([500, 50]);
  row.data = { now: 1, most: 10 };
  expect(filled()).toBe(10);
  Object.assign(row.data, { now: 18, most: 20 });
  const { data } = row;
  row.data = data;
  expect(filled()).toBe(10);
  advance(250);
  expect(filled()).toBeGreaterThan(10);
  advance(1000);
  expect(filled()).toBe(90);
});
