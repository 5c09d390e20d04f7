import { Container, Sprite, Text, type Texture, type WebGLRenderer } from 'pixi.js';
import { ticker } from '#engine/clock';
import { Collection } from '#engine/Collection';
import { Group } from '#engine/Group';
import { Label, drawTexts } from '#engine/Label';
import { VerticalLayout } from '#engine/layouts';
import { List, RowBase } from '#engine/List';
import { image, label, skin } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { resources } from '#engine/resources';
import { Scroller } from '#engine/Scroller';
import type { Stage } from '#engine/Stage';
import { theme } from '#engine/theme';

/** One frame of a scene, and what it was made of to be taken away again. */
export interface Scene {
  frame(): void;
  end(): void;
}

const style = { size: 20, color: '#5c3a2e' };
const pictures = ['cell_5', 'element_1', 'btn_green_m'];
theme.add([
  skin('BenchRowSkin', { width: 600, height: 90 }, [
    ...pictures.map((source, at) => image('', { source, x: at * 130, y: 10, width: 70, height: 60 })),
    label('nameTxt', { ...style, x: 400, y: 10 }),
    label('countTxt', { ...style, x: 400, y: 50 }),
  ]),
]);

class BenchRow extends RowBase<number> {
  declare nameTxt: Label;
  declare countTxt: Label;
  constructor() {
    super('BenchRowSkin');
  }
  protected override dataChanged(): void {
    this.nameTxt.text = `Row ${this.data}`;
    this.countTxt.text = `${this.data % 10} / 10`;
  }
}

/** 1,000 rows of five parts, 12 of them seen, always moving. */
export function list(stage: Stage): Scene {
  const rows = new List<number>();
  rows.layout = new VerticalLayout({ gap: 0 });
  rows.rowClass = BenchRow;
  rows.collection = new Collection(Array.from({ length: 1000 }, (_, at) => at));
  const scroller = Object.assign(new Scroller(), { width: 640, height: 1080, viewport: rows });
  stage.addChild(scroller);
  return { frame: () => (rows.scrollY = (rows.scrollY + 7) % 80_000), end: () => void stage.removeChild(scroller) };
}

/** The same drawn with nothing but the renderer's own sprites and texts. */
export function bareList(stage: Container): Scene {
  const holder = stage.addChild(new Container());
  const rows = Array.from({ length: 13 }, () => {
    const row = holder.addChild(new Container());
    for (const [at, source] of pictures.entries()) {
      const sprite = row.addChild(new Sprite(resources.get<Texture>(source) ?? undefined));
      sprite.position.set(at * 130, 10);
    }
    const texts = [10, 50].map((y) => {
      const text = row.addChild(new Text({ style: { fontSize: 20, fontFamily: 'Baloo 2' } }));
      text.position.set(400, y);
      return text;
    });
    return { row, texts, shown: -1 };
  });
  let scroll = 0;
  return {
    frame() {
      scroll = (scroll + 7) % 80_000;
      const first = Math.floor(scroll / 90);
      for (const [at, one] of rows.entries()) {
        const index = first + ((((at - first) % 13) + 13) % 13);
        one.row.position.y = index * 90 - scroll;
        if (one.shown === index) continue;
        one.shown = index;
        (one.texts[0] as Text).text = `Row ${index}`;
        (one.texts[1] as Text).text = `${index % 10} / 10`;
      }
    },
    end: () => holder.destroy({ children: true }),
  };
}

/** None of them is made to be stretched, which would cost more than a sprite. */
const plain = ['element_1', 'element_2', 'element_3'];

/** 300 pictures in 30 groups that all move, as in a battle. */
export function moving(stage: Stage): Scene {
  const holder = stage.addChild(new Group());
  const things = Array.from({ length: 30 }, () => {
    const group = holder.addChild(new Group());
    for (let at = 0; at < 10; at += 1)
      group.addChild(Object.assign(new Picture(), { source: plain[at % 3] ?? '', x: at * 20, width: 40, height: 40 }));
    return group;
  });
  let time = 0;
  return {
    frame() {
      time += 0.05;
      for (const [at, thing] of things.entries()) {
        thing.x = 200 + Math.sin(time + at) * 100;
        thing.y = at * 30;
      }
    },
    end: () => void stage.removeChild(holder),
  };
}

export function bareMoving(stage: Container): Scene {
  const holder = stage.addChild(new Container());
  const things = Array.from({ length: 30 }, () => {
    const group = holder.addChild(new Container());
    for (let at = 0; at < 10; at += 1) {
      const sprite = group.addChild(new Sprite(resources.get<Texture>(plain[at % 3] ?? '') ?? undefined));
      sprite.x = at * 20;
    }
    return group;
  });
  let time = 0;
  return {
    frame() {
      time += 0.05;
      for (const [at, thing] of things.entries()) thing.position.set(200 + Math.sin(time + at) * 100, at * 30);
    },
    end: () => holder.destroy({ children: true }),
  };
}

/** One picture, seen whole or through a window. */
export function clipped(stage: Stage, clips: boolean): Scene {
  const holder = stage.addChild(Object.assign(new Group(), { width: 300, height: 300, clips }));
  for (let at = 0; at < 20; at += 1) holder.addChild(Object.assign(new Picture(), { source: 'cell_5', x: at * 20 }));
  const after = stage.addChild(Object.assign(new Picture(), { source: 'cell_4', y: 400 }));
  return {
    frame: () => (after.x += 1),
    end() {
      stage.removeChild(holder);
      stage.removeChild(after);
    },
  };
}

export interface Figure {
  /** Script milliseconds a frame while the machine did nothing else. */
  script: number;
  drawCalls: number;
}

const draws = { count: 0 };
export function countDraws(gl: WebGL2RenderingContext): void {
  for (const name of ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'] as const) {
    const own = gl[name].bind(gl) as (...args: unknown[]) => void;
    Object.assign(gl, {
      [name]: (...args: unknown[]) => {
        draws.count += 1;
        own(...args);
      },
    });
  }
}

/** The page's clock is coarse, so frames are timed in batches. */
export async function time(scene: Scene, stage: Stage, renderer: WebGLRenderer, batches = 10): Promise<Figure> {
  const times: number[] = [];
  let drawCalls = 0;
  const batch = 25;
  for (let round = 0; round < batches; round += 1) {
    await new Promise((next) => requestAnimationFrame(next));
    const start = performance.now();
    for (let frame = 0; frame < batch; frame += 1) {
      draws.count = 0;
      ticker.step(1000 / 60);
      scene.frame();
      stage.layoutAll();
      drawTexts();
      renderer.render(stage.view);
      drawCalls = Math.max(drawCalls, draws.count);
    }
    times.push((performance.now() - start) / batch);
  }
  scene.end();
  return { script: Math.min(...times), drawCalls };
}
