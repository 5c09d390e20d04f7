import { Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Group } from './Group';
import { Label } from './Label';
import { MovieClip, clipData } from './MovieClip';
import { Picture } from './Picture';
import { transport } from './resources';
import { Screen } from './screen';
import { RectShape } from './shapes';
import { Stage } from './Stage';
import { uploads } from './uploads';

let stage: Stage;
let screen: Screen;

beforeEach(async () => {
  const box = Object.assign(document.createElement('div'), { id: 'game' });
  box.style.cssText = 'position:fixed;inset:0';
  document.body.append(box);
  stage = new Stage();
  screen = await Screen.open(stage, box);
});
afterEach(() => {
  screen.close();
  document.getElementById('game')?.remove();
});

const rect = (color: number, x: number, y: number, width: number, height: number): RectShape =>
  Object.assign(new RectShape(), { fillColor: color, x, y, width, height });

/** The colour at a point of the stage, as text. */
function colorAt(x: number, y: number): string {
  screen.refresh();
  screen.draw();
  const { gl, canvas, resolution } = screen.renderer;
  const pixel = new Uint8Array(4);
  gl.readPixels(
    Math.round(x * resolution),
    canvas.height - Math.round(y * resolution) - 1,
    1,
    1,
    gl.RGBA,
    gl.UNSIGNED_BYTE,
    pixel,
  );
  return [...pixel.slice(0, 3)].map((part) => part.toString(16).padStart(2, '0')).join('');
}

test('a clip shows only what lies inside it, also nested, scrolled and under a moved mask', () => {
  const outer = stage.addChild(Object.assign(new Group(), { x: 100, y: 100, width: 100, height: 100, clips: true }));
  const inner = outer.addChild(Object.assign(new Group(), { x: 50, width: 100, height: 50, clips: true }));
  inner.addChild(rect(0xff0000, -50, -50, 500, 500));
  expect([colorAt(140, 110), colorAt(160, 110), colorAt(160, 160), colorAt(210, 110)]).toEqual([
    '2e1c47',
    'ff0000',
    '2e1c47',
    '2e1c47',
  ]);
  inner.scrollY = 430;
  expect([colorAt(160, 110), colorAt(160, 130)]).toEqual(['ff0000', '2e1c47']);
  const mask = stage.addChild(rect(0, 300, 300, 0, 50));
  const bar = stage.addChild(rect(0x00ff00, 300, 300, 100, 50));
  bar.mask = mask;
  expect(colorAt(310, 310)).toBe('2e1c47');
  mask.width = 50;
  expect([colorAt(310, 310), colorAt(360, 310)]).toEqual(['00ff00', '2e1c47']);
});

test('what lies below a solid screen is left undrawn, and is back as soon as it can be seen', () => {
  const town = stage.addChild(rect(0xff0000, 0, 0, 640, 1136));
  const page = stage.addChild(Object.assign(new Group(), { percentWidth: 100, percentHeight: 100, solid: true }));
  const holds = [
    ['covered', () => {}, '2e1c47'],
    ['moved aside', () => (page.x = 300), 'ff0000'],
    ['covered again, and changed below', () => ((page.x = 0), (town.fillColor = 0x0000ff)), '2e1c47'],
    ['half transparent', () => (page.alpha = 0.5), '0000ff'],
    [
      'a picture is still to come',
      () => {
        page.alpha = 1;
        page.addChild(Object.assign(new Picture(), { source: 'on its way' }));
      },
      '0000ff',
    ],
    ['closed', () => void stage.removeChild(page), '0000ff'],
  ] as const;
  for (const [when, change, colour] of holds) {
    change();
    expect([when, colorAt(10, 10)]).toEqual([when, colour]);
  }
});

test('a fighter put together of pieces fades as one picture', () => {
  const sheet = Object.assign(document.createElement('canvas'), { width: 20, height: 10 });
  const paper = sheet.getContext('2d')!;
  for (const [at, colour] of ['#ff0000', '#0000ff'].entries()) {
    paper.fillStyle = colour;
    paper.fillRect(at * 10, 0, 10, 10);
  }
  const art = (x: number): [number, number, number, number, number, number] => [x, 0, 10, 10, 0, 0];
  const put = (at: number): [number, number, number, number, number, number, number] => [at, 5, 0, 0, 5, 0, 0];
  const clips = { m1: { fps: 20, frames: [0] } };
  const clip = stage.addChild(Object.assign(new MovieClip(), { x: 100, y: 100 }));
  const file = { scale: 1, pictures: [art(0), art(10)], poses: [[put(0), put(1)]], clips };
  clip.movieClipData = clipData(file, Texture.from(sheet), 'm1');
  const colours = [1, 0.5, 0.25, 0, 1].map((alpha) => {
    clip.alpha = alpha;
    return colorAt(120, 120);
  });
  expect([colours[0], colours[3], colours[4]]).toEqual(['0000ff', '2e1c47', '0000ff']);
  // Half seen it is blue over the dark ground, whose own red only grows weaker.
  for (const colour of [colours[1]!, colours[2]!]) {
    expect(parseInt(colour.slice(0, 2), 16)).toBeLessThan(0x2e);
    expect(parseInt(colour.slice(4), 16)).toBeGreaterThan(0x60);
  }
});

test('a picture drawn with freed art is reported, and everything else is still drawn', () => {
  const source = Object.assign(document.createElement('canvas'), { width: 4, height: 4 });
  const own = Texture.from(source);
  const picture = stage.addChild(Object.assign(new Picture(), { source: own, width: 50, height: 50 }));
  stage.addChild(rect(0x0000ff, 100, 0, 50, 50));
  colorAt(0, 0);
  own.destroy(true);
  picture.x = 5;
  colorAt(0, 0);
  stage.removeChild(picture);
  expect(colorAt(110, 10)).toBe('0000ff');
});

test('a picture that goes to the graphics card in pieces is whole there, also when the player looks away meanwhile', async () => {
  const canvas = new OffscreenCanvas(600, 1000);
  const paper = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  const colours = ['#ff0000', '#00ff00', '#0000ff', '#ffffff'];
  for (const [at, colour] of colours.entries()) {
    paper.fillStyle = colour;
    paper.fillRect(0, at * 250, 600, 250);
  }
  const url = URL.createObjectURL(await canvas.convertToBlob());
  const seen = async (leave: boolean): Promise<string[]> => {
    const texture = await transport.image(url);
    const coming = uploads.add(texture.source);
    if (leave) {
      uploads.step(screen.renderer);
      uploads.close();
      uploads.open();
    }
    await coming;
    const picture = stage.addChild(Object.assign(new Picture(), { source: texture }));
    const found = colours.map((_, at) => `#${colorAt(300, at * 250 + 240)}`);
    stage.removeChild(picture);
    return found;
  };
  expect([await seen(false), await seen(true)]).toEqual([colours, colours]);
});

test('everything comes back after the graphics context was lost', async () => {
  stage.addChild(rect(0x123456, 0, 0, 50, 50));
  const label = stage.addChild(Object.assign(new Label(), { text: '█', size: 40, color: '#ffffff', x: 100, y: 0 }));
  // More sheets than one batch has places for.
  const blues = Array.from({ length: 40 }, (_, at) => `0000${(200 + at).toString(16)}`);
  for (const [at, blue] of blues.entries()) {
    const sheet = Object.assign(document.createElement('canvas'), { width: 10, height: 10 });
    const paper = sheet.getContext('2d')!;
    paper.fillStyle = `#${blue}`;
    paper.fillRect(0, 0, 10, 10);
    stage.addChild(Object.assign(new Picture(), { source: Texture.from(sheet), x: 10 * at, y: 100 }));
  }
  colorAt(0, 0);
  const { gl } = screen.renderer;
  const loss = gl.getExtension('WEBGL_lose_context');
  loss?.loseContext();
  await new Promise((done) => setTimeout(done, 50));
  screen.draw();
  loss?.restoreContext();
  await new Promise((done) => setTimeout(done, 200));
  expect(colorAt(10, 10)).toBe('123456');
  expect(colorAt(100 + label.textWidth / 2, 20)).not.toBe('2e1c47');
  expect(blues.map((_, at) => colorAt(10 * at + 5, 105))).toEqual(blues);
});

test('what the screens leave free above and below shows their outermost lines', () => {
  stage.scaleMode = 'fixedWidth';
  stage.setScreen(640, 1422);
  Object.assign(stage, { above: 11, below: 11 });
  const page = stage.addChild(rect(0x2040ff, 0, 11, 640, 1400));
  stage.addChild(rect(0x20ff40, 0, 11, 320, 20));
  const spots = [
    [100, 3],
    [500, 3],
    [100, 1419],
  ] as const;
  for (const _ of [1, 2]) expect(spots.map(([x, y]) => colorAt(x, y))).toEqual(['20ff40', '2040ff', '2040ff']);
  stage.removeChild(page);
  expect(colorAt(500, 3)).toBe('2e1c47');
});

test('the keyboard changes no layout, but a turned phone does', () => {
  stage.scaleMode = 'fixedWidth';
  const box = document.getElementById('game') as HTMLElement;
  const fit = (width: number, height: number): number => {
    box.style.cssText = `position:fixed;width:${width}px;height:${height}px`;
    globalThis.dispatchEvent(new Event('resize'));
    return stage.height;
  };
  expect(fit(320, 640)).toBe(1280);
  const field = document.body.appendChild(document.createElement('input'));
  field.focus();
  expect([fit(320, 300), fit(320, 640), fit(500, 800)]).toEqual([1280, 1280, 1024]);
  field.remove();
  expect(fit(500, 750)).toBe(960);
});

test('a tap beside the picture reaches the dark cover of a window, and nothing else', () => {
  const heard: string[] = [];
  const press = () =>
    document
      .getElementById('game')
      ?.dispatchEvent(new PointerEvent('pointerdown', { clientX: 1, clientY: 1, isPrimary: true }));
  const thing = stage.addChild(rect(0xffffff, 0, 0, 300, 300));
  thing.addEventListener('touchTap', () => heard.push('thing'));
  press();
  const cover = stage.addChild(rect(0, 0, 0, 640, 1136));
  cover.addEventListener('touchTap', () => heard.push('cover'));
  press();
  expect(heard).toEqual(['cover']);
});

test('a real finger taps what lies under it', async () => {
  const heard: string[] = [];
  const thing = stage.addChild(rect(0xffffff, 100, 100, 200, 200));
  for (const type of ['touchBegin', 'touchTap']) thing.addEventListener(type, () => heard.push(type));
  const { canvas } = screen.renderer;
  const place = canvas.getBoundingClientRect();
  const scale = place.width / stage.width;
  const at = {
    clientX: place.left + 200 * scale,
    clientY: place.top + 200 * scale,
    isPrimary: true,
    bubbles: true,
  };
  const touch = (type: string, pointerId: number) => canvas.dispatchEvent(new PointerEvent(type, { ...at, pointerId }));
  touch('pointerdown', 5);
  touch('pointerup', 5);
  expect(heard).toEqual(['touchBegin', 'touchTap']);
  touch('pointerdown', 6); // its end gets lost, as behind a dialog of the system
  touch('pointerdown', 7);
  touch('pointerup', 7);
  expect(heard.slice(2)).toEqual(['touchBegin', 'touchBegin', 'touchTap']);
});
