import { DragonBonesTool } from '#core/DragonBonesTool';
import type { Node } from '#engine/Node';
import { FudongItem } from './FudongItem';
import type { Parts } from '#engine/parts';
import type { LoginSkin } from '#ui/login/LoginSkins';

/** The figures that float on the login screen: one of two sets, whichever is asked for first. */
export class LoginArt {
  private fudongInit = false;
  private tweenArr: FudongItem[] = [];
  private figures: DragonBonesTool[] = [];

  constructor(private readonly hall: Parts<typeof LoginSkin>) {}

  private begins(): boolean {
    const isFirst = !this.fudongInit;
    this.fudongInit = true;
    return isFirst;
  }

  private float(obj: Node, type: number): void {
    const item = new FudongItem(obj, type);
    item.run();
    this.tweenArr.push(item);
  }

  private figure(name: string, action: string, y: number, scale: number, depth: number): void {
    const figure = new DragonBonesTool(name, action);
    Object.assign(figure, { x: 310, y, scaleX: scale, scaleY: scale });
    const { roleC } = this.hall;
    roleC.addChildAt(figure, Math.min(depth, roleC.children.length));
    this.figures.push(figure);
  }

  /** Four heroes and the knight. */
  fudong(): void {
    if (!this.begins()) return;
    const { role1, role2, role3, role4 } = this.hall;
    [role1, role2, role3, role4].forEach((role, at) => {
      role.source = `login_role${at + 2}_png`;
      this.float(role, [4, 2, 3, 1][at] ?? 1);
    });
    this.figure('nvjianshi4', 'animation', 1040, 1.2, 5);
  }

  /** Two heroes of the game themselves, one behind the pictures and one before them. */
  fudong2(): void {
    if (!this.begins()) return;
    const { roleC, role1, role2 } = this.hall;
    role1.rotation = -1;
    role2.rotation = 1;
    this.float(role1, 5);
    this.float(role2, 5);
    this.figure('show_m592', 'idle', 750, 1.2, Infinity);
    roleC.addChild(role1);
    roleC.addChild(role2);
    this.figure('show_m165', 'idle', 1200, 1.6, Infinity);
  }

  dispose(): void {
    this.fudongInit = false;
    for (const item of this.tweenArr) item.dispose();
    for (const figure of this.figures) figure.dispose();
    this.tweenArr = [];
    this.figures = [];
  }
}
