import { defineClass } from '#core/classes';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { oneLine } from '#ui/oneLine';
import type { ZhanbaoShareSkin } from './ChatLineSkins';
import type { SharedFight } from './shares';

const badges: Record<number, readonly [string, string]> = {
  0: ['base_sharelose', 'base_sharewin'],
  1: ['base_sharewin', 'base_sharelose'],
};

export interface ZhanbaoShareView extends Parts<typeof ZhanbaoShareSkin> {}

/** Who has fought whom, and won; blank when that can't be told. */
export class ZhanbaoShareView extends Component {
  constructor({ names, levels, won }: SharedFight) {
    super('ZhanbaoShareSkin');
    const signs = badges[won];
    [this.img_p1Logo, this.img_p2Logo].forEach((part, at) => (part.source = signs?.[at] ?? ''));
    [this.lbl_p1Txt, this.lbl_p2Txt].forEach((part, at) => {
      part.text = signs ? oneLine(`${names[at]}    LV.${levels[at]}`) : '';
    });
  }

  dispose(): void {
    this.parent?.removeChild(this);
  }
}
defineClass('ZhanbaoShareView', ZhanbaoShareView);
