// Runs in the page of the shipped game, beside `game`: what a frame costs, and what a window needs to open.

/** @typedef {{ source?: unknown, texture?: { label: string }, visible: boolean, stage: unknown, children?: Part[] }} Part */
/** @typedef {{ script: number, drawCalls: number, at: number }} Frame */

{
  const { game } = /** @type {any} */ (globalThis);

  /** @type {Frame[]} */
  let frames = [];
  let drawCalls = 0;
  /** What kept a frame waiting without being part of one. @type {number[]} */
  let stops = [];
  new PerformanceObserver((list) => stops.push(...list.getEntries().map((one) => one.duration))).observe({
    entryTypes: ['longtask'],
  });
  const nextFrame = requestAnimationFrame.bind(globalThis);
  globalThis.requestAnimationFrame = (fn) =>
    nextFrame((at) => {
      const start = performance.now();
      fn(at);
      const script = performance.now() - start;
      const last = frames.at(-1);
      // Several things may wait for the same frame.
      if (last?.at === at) {
        last.script += script;
        last.drawCalls += drawCalls;
      } else frames.push({ script, drawCalls, at });
      drawCalls = 0;
    });
  const gl = WebGL2RenderingContext.prototype;
  for (const name of /** @type {const} */ (['drawElements', 'drawArrays', 'drawElementsInstanced'])) {
    const own = /** @type {(...args: unknown[]) => void} */ (gl[name]);
    gl[name] = function (/** @type {unknown[]} */ ...args) {
      drawCalls += 1;
      own.apply(this, args);
    };
  }

  let isDragging = false;
  const frame = () => new Promise(nextFrame);
  const stage = () => /** @type {Part} */ (game.App.StageUtils.getStage());

  /** @param {Part} part @returns {number} */
  const countParts = (part) => (part.children ?? []).reduce((sum, child) => sum + 1 + countParts(child), 0);

  /** Pictures that are seen, but whose art hasn't come yet. @param {Part} part @returns {string[]} */
  function missing(part) {
    if (!part.visible) return [];
    const own = typeof part.source === 'string' && part.source && part.texture?.label === 'EMPTY' ? [part.source] : [];
    return [...own, ...(part.children ?? []).flatMap(missing)];
  }

  Object.assign(globalThis, {
    bench: {
      /** The names of all features that this build has. */
      features() {
        const { ControllerManager } = game.App;
        return [...ControllerManager._modules.keys()].filter((name) => ControllerManager.findType(name));
      },

      /**
       * Milliseconds of script in a usual frame and in the slowest one, and the most draw calls of one: for some time, or
       * from an act until something holds.
       * @param {number | (() => boolean)} end @param {() => void} [act]
       */
      async watch(end, act) {
        frames = [];
        stops = [];
        act?.();
        if (typeof end === 'number') await new Promise((done) => setTimeout(done, end));
        else {
          for (const last = performance.now() + 120_000; !end(); await frame())
            if (performance.now() > last) throw new Error(`Still open are: ${game.views().join(', ')}`);
        }
        const script = frames.map((one) => one.script);
        return {
          script: script.reduce((sum, one) => sum + one, 0) / script.length,
          slowest: Math.max(...script, ...stops),
          drawCalls: Math.max(...frames.map((one) => one.drawCalls)),
        };
      },

      /**
       * Opens something and waits until it stands still: milliseconds until it was drawn, and from then on until its last
       * picture had come. Nothing when it needs more than its name.
       * @param {() => void} act
       */
      async open(act) {
        const before = game.views().join();
        const start = performance.now();
        try {
          act();
        } catch {
          return null;
        }
        let drawn = 0;
        let blank = 0;
        /** @type {Set<string>} */
        const late = new Set();
        for (let end = start + 10_000; performance.now() < end;) {
          await frame();
          const now = performance.now() - start;
          const view = game.find(game.views().at(-1));
          if (!drawn && game.views().join() !== before && view?.stage && view.visible) {
            drawn = now;
            end = start + now + 900;
          }
          const wanted = drawn ? missing(stage()) : [];
          for (const one of wanted) late.add(one);
          if (wanted.length) blank = now - drawn;
        }
        return { drawn, blank, late: [...late] };
      },

      /** Moves a list on and on. @param {string} path */
      scroll(path) {
        const list = game.find(path);
        const move = () => {
          if (!list.stage) return;
          list.scrollY = (list.scrollY + 9) % (list.contentHeight - list.height);
          nextFrame(move);
        };
        move();
      },

      /** Draws a scroller to and fro, as a finger does that lets go at the edge. @param {string} path */
      drag(path) {
        const { touches } = game.App.StageUtils.getStage();
        const { viewport } = game.find(path);
        const [left, right, y] = [180, 480, 540]; // between the icons
        let [x, step, before] = [right, -8, viewport.scrollX];
        touches.begin(0, x, y);
        const move = () => {
          if (!isDragging) return void touches.abort(0);
          x += step;
          touches.move(0, x, y);
          if (x < left || x > right) {
            touches.end(0, x, y);
            step = -step;
            touches.begin(0, x, y);
          }
          this.dragged += Math.abs(viewport.scrollX - before);
          before = viewport.scrollX;
          nextFrame(move);
        };
        this.dragged = 0;
        isDragging = true;
        nextFrame(move);
      },
      /** How far. */
      dragged: 0,
      drop() {
        isDragging = false;
      },

      /** How many frames pass until a touched part looks otherwise, on a screen that stands still. @param {string} path */
      async press(path) {
        const { x, y } = game.middle(path);
        await frame();
        frames = [];
        game.App.StageUtils.getStage().touches.begin(0, x, y);
        for (let count = 0; count < 10; count += 1) await frame();
        game.App.StageUtils.getStage().touches.abort(0);
        return frames.findIndex((one) => one.drawCalls > 0) + 1 || Infinity;
      },

      /** What could stay behind. */
      count() {
        frames = []; // else the bench would count its own notes as memory that stays
        stops = [];
        const { MessageCenter, SendEvent, TimerManager } = game.App;
        return {
          parts: countParts(stage()),
          listeners: MessageCenter.listenerCount + SendEvent.listenerCount,
          timers: TimerManager.count,
        };
      },
    },
  });
}
