/*
 * Sends a burst of copies of one picture from around the middle of the screen to a given node.
 * Each copy is borrowed from the pool, tweened on its own and handed back by flyOver when its
 * tween ends, so no list of running flights is kept here.
 */
import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ObjectPool } from '#core/ObjectPool';
import { Ease } from '#engine/ease';
import type { Box, Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';

const COPIES = 20;

/** A burst of one picture from the middle of the screen to where such things are kept. */
export class PropImgFly extends BaseClass {
  /** The container covers the whole stage. */
  startFly(target: Node, source: string, container: Box = LayerManager.UI_Tips): void {
    // Measured once for the whole burst: if the target moves meanwhile, the copies still land
    // where it was.
    const { x, y } = target.localToStage(0, 0);
    const { StageUtils, MathUtils } = App;
    for (let copy = 1; copy <= COPIES; copy += 1) {
      const picture = ObjectPool.pop<Picture>('Picture');
      Object.assign(picture, {
        source,
        takesTouch: false,
        scaleX: 0.4,
        scaleY: 0.4,
        x: StageUtils.getWidth() / 2 + MathUtils.random(-50, 100),
        y: StageUtils.getHeight() / 2 + MathUtils.random(-50, 100),
      });
      container.addChild(picture);
      // They arrive in five waves.
      const ms = 900 + 100 * ((copy + 4) % 5);
      // Copy 1 takes 900 ms, copy 5 takes 1300 and copy 6 takes 900 again, so each wave has four
      // copies.
      Tween.of(picture)
        .to({ x: x + target.width / 4, y }, ms, Ease.cubicIn)
        .call(() => this.flyOver(picture));
    }
  }

  /**
   * PropFly draws from the same pool, so size and touch are put back before the picture is
   * returned.
   */
  flyOver(picture: Picture): void {
    picture.parent?.removeChild(picture);
    picture.source = '';
    ObjectPool.push(Object.assign(picture, { takesTouch: true, scaleX: 1, scaleY: 1 }));
  }
}
defineClass('PropImgFly', PropImgFly);
