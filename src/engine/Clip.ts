import { ExtensionType, Matrix, extensions } from 'pixi.js';
import type {
  Container,
  Effect,
  Instruction,
  InstructionPipe,
  InstructionSet,
  RenderTarget,
  WebGLRenderer,
} from 'pixi.js';

interface Rect {
  width: number;
  height: number;
}

const zero = { x: () => 0, y: () => 0 };

/**
 * Shows a container only inside a rectangle, by the graphics card's scissor: one more draw call instead of a stencil's
 * three. The rectangle lies in `space`, another container's coordinates; turned other than by quarter turns it is the
 * upright box around it.
 */
export class Clip implements Effect {
  priority = 0;
  pipe = 'clip';

  constructor(
    readonly on: Container,
    readonly space: Container,
    private readonly rect: Rect,
    private readonly start: { x(): number; y(): number } = zero,
  ) {
    on.addEffect(this);
  }

  get x(): number {
    return this.start.x();
  }
  get y(): number {
    return this.start.y();
  }
  get width(): number {
    return this.rect.width;
  }
  get height(): number {
    return this.rect.height;
  }

  destroy(): void {
    this.on.removeEffect(this);
  }
}

type Step = Instruction & { clip: Clip | null };

interface Area {
  target: RenderTarget;
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const matrix = new Matrix();

class ClipPipe implements InstructionPipe<Step> {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'clip' } as const;
  private readonly stack: Area[] = [];

  constructor(private readonly renderer: WebGLRenderer) {
    renderer.runners.prerender.add(this);
    const pass = renderer.renderTarget.adaptor;
    const begin = pass.startRenderPass;
    // Another target is cleared whole, then clipped by its own areas.
    pass.startRenderPass = (...rest) => {
      renderer.gl.disable(renderer.gl.SCISSOR_TEST);
      begin.apply(pass, rest);
      this.apply();
    };
  }

  prerender(): void {
    this.stack.length = 0; // matters after a frame that threw
  }

  push(clip: Effect, _on: Container, set: InstructionSet): void {
    this.add(set, clip as Clip);
  }

  pop(_clip: Effect, _on: Container, set: InstructionSet): void {
    this.add(set, null);
  }

  private add(set: InstructionSet, clip: Clip | null): void {
    this.renderer.renderPipes.batch.break(set);
    set.add({ renderPipeId: 'clip', canBundle: false, clip } as Step);
  }

  execute({ clip }: Step): void {
    if (clip) this.stack.push(this.area(clip));
    else this.stack.pop();
    this.apply();
  }

  private area(clip: Clip): Area {
    const { renderTarget, globalUniforms } = this.renderer;
    const target = renderTarget.renderTarget;
    const scale = target.resolution;
    const port = renderTarget.viewport;
    const { worldTransformMatrix, offset } = globalUniforms.globalUniformData;
    const m = matrix
      .copyFrom(clip.space.groupTransform)
      .prepend(worldTransformMatrix)
      .translate(-offset.x, -offset.y)
      .scale(scale, scale)
      .translate(port.x, port.y);
    const span = (a: number, b: number, from: number): [number, number] => {
      const start = a * clip.x + b * clip.y + from;
      const [w, h] = [a * clip.width, b * clip.height];
      return [Math.round(start + Math.min(0, w) + Math.min(0, h)), Math.round(start + Math.max(0, w) + Math.max(0, h))];
    };
    const [left, right] = span(m.a, m.c, m.tx);
    const [top, bottom] = span(m.b, m.d, m.ty);
    const above = this.stack.at(-1);
    const outer =
      above?.target === target
        ? above
        : { left: port.x, top: port.y, right: port.x + port.width, bottom: port.y + port.height };
    return {
      target,
      left: Math.max(left, outer.left),
      top: Math.max(top, outer.top),
      right: Math.min(right, outer.right),
      bottom: Math.min(bottom, outer.bottom),
    };
  }

  private apply(): void {
    const { gl, renderTarget } = this.renderer;
    const target = renderTarget.renderTarget;
    const area = this.stack.at(-1);
    if (!area || area.target !== target) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    const width = Math.max(0, area.right - area.left);
    const height = Math.max(0, area.bottom - area.top);
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(area.left, target.isRoot ? target.pixelHeight - area.top - height : area.top, width, height);
  }

  destroy(): void {}
}

extensions.add(ClipPipe); // before the renderer is made
