import { after } from '#engine/clock';
import { Box, type Node } from '#engine/Node';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';
import { BaseEuiLayer } from './LayerManager';

/** A container that takes no touches itself. */
export class BaseSpriteLayer extends Box {
  constructor() {
    super();
    this.takesTouch = false;
  }
}

export class BaseScene {
  protected readonly layers: Node[] = [];
  onEnter(_args: unknown[]): void {}
  onExit(): void {}
  layerRemoveAllChild(layer: unknown): void {
    if (layer instanceof BaseSpriteLayer || layer instanceof BaseEuiLayer) layer.removeChildren();
  }
}

export class SceneManager extends BaseClass {
  private readonly scenes = new Map<string | number, BaseScene>();
  private current: string | number | undefined;

  register(key: string | number, scene: BaseScene): void {
    this.scenes.set(key, scene);
  }
  runScene(key: string | number, ...args: unknown[]): void {
    const next = this.scenes.get(key);
    if (!next) return;
    this.leave();
    after(50, () => {
      next.onEnter(args);
      this.current = key;
    });
  }
  private leave(): void {
    if (this.current !== undefined) this.scenes.get(this.current)?.onExit();
  }
  clear(): void {
    this.leave();
    this.current = undefined;
    this.scenes.clear();
  }
  getCurrScene(): string | number | undefined {
    return this.current;
  }
}
defineClass('BaseSpriteLayer', BaseSpriteLayer);
defineClass('SceneManager', SceneManager);
