import type { WebGLRenderer } from 'pixi.js';
import type { Stage } from './Stage';

/**
 * Very long phones have room above and below the screens. It is filled with their own outermost line, drawn out: sky goes
 * on as sky, and a bar as that bar.
 */
export class Edges {
  private texture: WebGLTexture | null = null;
  private source: WebGLFramebuffer | null = null;

  /** The graphics context has been made anew. */
  forget(): void {
    this.texture = this.source = null;
  }

  /** Right after a drawing, while it can still be read. */
  draw({ gl, canvas, resolution }: WebGLRenderer, { above, below }: Stage): void {
    if ((!above && !below) || !('blitFramebuffer' in gl)) return;
    const { width, height } = canvas;
    const [top, bottom] = [above, below].map((size) => Math.ceil(size * resolution)) as [number, number];
    // The renderer remembers what it has bound.
    const bound = gl.getParameter(gl.TEXTURE_BINDING_2D) as WebGLTexture | null;
    this.texture ??= gl.createTexture();
    this.source ??= gl.createFramebuffer();
    // Lines are counted from the bottom.
    this.stretch(gl, width, height - top - 1, height - top, height);
    this.stretch(gl, width, bottom, 0, bottom);
    gl.bindTexture(gl.TEXTURE_2D, bound);
  }

  private stretch(gl: WebGL2RenderingContext, width: number, line: number, from: number, to: number): void {
    if (to <= from) return;
    gl.bindFramebuffer(gl.FRAMEBUFFER, null);
    gl.bindTexture(gl.TEXTURE_2D, this.texture);
    gl.copyTexImage2D(gl.TEXTURE_2D, 0, gl.RGB, 0, line, width, 1, 0);
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, this.source);
    gl.framebufferTexture2D(gl.READ_FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, this.texture, 0);
    gl.blitFramebuffer(0, 0, width, 1, 0, from, width, to, gl.COLOR_BUFFER_BIT, gl.NEAREST);
    gl.bindFramebuffer(gl.FRAMEBUFFER, null);
  }
}
