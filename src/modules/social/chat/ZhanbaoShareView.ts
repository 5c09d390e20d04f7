import { defineClass } from '#core/classes';
import { Component } from '#engine/Component';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { oneLine } from '#ui/oneLine';
import type { ZhanbaoShareSkin } from './ChatLineSkins';

/** By whether the first side has won. */
const badges: Record<string, readonly [string, string]> = {
  '0': ['base_sharelose', 'base_sharewin'],
  '1': ['base_sharewin', 'base_sharelose'],
};

export interface ZhanbaoShareView extends Parts<typeof ZhanbaoShareSkin> {}

/** Who has fought whom, and won; blank when that can't be told. */
export class ZhanbaoShareView extends Component {
  constructor() {
    super('ZhanbaoShareSkin');
  }

  initUI([, , level, otherLevel, won = '', name, otherName]: readonly string[]): void {
    const signs = badges[won];
    this.draw(this.img_p1Logo, this.lbl_p1Txt, signs?.[0], `${name}    LV.${level}`);
    this.draw(this.img_p2Logo, this.lbl_p2Txt, signs?.[1], `${otherName}    LV.${otherLevel}`);
  }
  private draw(sign: Picture, label: Label, source: string | undefined, words: string): void {
    sign.source = source ?? '';
    label.text = source ? oneLine(words) : '';
  }

  dispose(): void {
    this.parent?.removeChild(this);
  }
}
defineClass('ZhanbaoShareView', ZhanbaoShareView);
