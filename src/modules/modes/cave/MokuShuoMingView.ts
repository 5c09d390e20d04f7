import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { MokuShuoMingSkin } from './GuideSkins';

const LINES = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

export interface MokuShuoMingView extends Parts<typeof MokuShuoMingSkin> {}

/** What waits at the points of a map. */
export class MokuShuoMingView extends PopUp {
  protected readonly skinFile = 'MokuShuoMingSkin';
  protected override readonly isBig = true;

  override initUI(): void {
    super.initUI();
    // The lines follow the title.
    for (const line of LINES) this[`lab${line}`].text = BaseMessagesList.getMessage(words.mapGuide190493 + line);
  }
}
defineClass('MokuShuoMingView', MokuShuoMingView);
