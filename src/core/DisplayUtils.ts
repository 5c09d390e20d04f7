import type { Box, Node } from '#engine/Node';
import { copyText } from '#engine/page';
import { BaseClass } from './BaseClass';
import { defineClass, peerOf } from './classes';
import { GlobalData } from './GlobalData';
import { Log } from './Log';
import { toast } from './toast';

export class DisplayUtils extends BaseClass {
  removeFromParent(node: Node | null | undefined): void {
    node?.parent?.removeChild(node);
  }

  removeGroupChildren(group: Box | null | undefined): void {
    GlobalData.removeGroupChildren(group);
  }

  /** Whether a point of the stage lies in the object's rectangle, its edges included. Scales and turns don't count. */
  isCollision(node: Node | null | undefined, x: number, y: number): boolean {
    if (!node) return false;
    const at = node.parent?.localToStage(node.x, node.y) ?? node;
    const [left, top] = [at.x - node.originX, at.y - node.originY];
    return x >= left && x <= left + node.width && y >= top && y <= top + node.height;
  }

  static copyToClipBoard(text: string): void {
    const copied = copyText(text);
    Log.trace(copied ? '已经复制到剪贴板' : '复制到剪贴板失败');
    toast(peerOf('BaseMessagesList').getMessage?.(copied ? 416004 : 416005) ?? '');
  }

  /** False for the heroes that review builds hide. */
  needBlockHero(id: number): boolean {
    return !GlobalData.qqBlockHeroArr.includes(id);
  }
}
defineClass('DisplayUtils', DisplayUtils);
