import { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';

/** Numbers made of pictures: the art of "7" in the set "level_a" is "level_a7". */
export class BitmapNumber extends BaseClass {
  private readonly idle: Picture[] = [];

  /** Its width is that of the number, also when its art arrives or changes later. */
  createNumPic(text: string | number, prefix: string, gap = 0): Group {
    const pic = new Group();
    pic.takesTouch = false;
    pic.layout = { kind: 'horizontal', gap };
    this.changeNum(pic, text, prefix);
    return pic;
  }

  changeNum(pic: Group, text: string | number, prefix: string): void {
    const letters = Array.from(String(text));
    while (pic.numChildren > letters.length) this.release(pic);
    letters.forEach((letter, at) => {
      const digit = (pic.children[at] as Picture | undefined) ?? pic.addChild(this.idle.pop() ?? new Picture());
      digit.source = prefix + letter;
    });
  }

  desstroyNumPic(pic: Group | null | undefined): void {
    if (!pic) return;
    while (pic.numChildren) this.release(pic);
    pic.parent?.removeChild(pic);
  }

  private release(pic: Group): void {
    const digit = pic.removeChild(pic.children.at(-1) as Picture);
    digit.source = null;
    this.idle.push(digit);
  }
}
defineClass('BitmapNumber', BitmapNumber);
