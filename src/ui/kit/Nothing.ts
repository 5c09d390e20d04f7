import { defineClass } from '#core/classes';
import { Component } from '#engine/Component';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { defineKind } from '#engine/theme';

/** Stands in place of an empty list. */
export class Nothing extends Component {
  declare titleTxt?: Label;
  declare iconImg?: Picture;

  constructor() {
    super('NothingSkin');
    this.takesTouch = this.childrenTakeTouch = false;
  }

  set setTitle(text: string) {
    if (this.titleTxt) this.titleTxt.text = text;
  }
  /** The same by number: it follows the language. */
  set titleMsg(id: number) {
    if (this.titleTxt) this.titleTxt.msg = id;
  }
  /** What is missing, as an empty slot. */
  set icon(source: string) {
    if (this.iconImg) this.iconImg.source = source;
  }
}
defineClass('Nothing', Nothing);
defineKind('nothing', Nothing);
