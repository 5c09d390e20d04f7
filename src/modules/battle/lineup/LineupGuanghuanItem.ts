/*
 * Draws one aura tier from its record: element picture, wrapped description, a frame when its egid
 * equals BattleLineupUtil.buffId, and at most two gains in coloured text.
 */
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseEffectList, type Info } from '#data/tables';
import { readEffects } from '#data/tables/effects';
import type { Parts } from '#engine/parts';
import { wrapText } from '#ui/wrapText';
import type { LineupGuanghuanItemSkin } from './AuraSkins';
import { BattleLineupUtil } from './BattleLineupUtil';

const GAIN = '#3dc215';

export interface LineupGuanghuanItem extends Parts<typeof LineupGuanghuanItemSkin> {}

/** A tier of the aura in a list: what it asks for and what it gives. */
export class LineupGuanghuanItem extends ItemRendererBase<Info<'BaseElementLightNewList'>> {
  constructor() {
    super('LineupGuanghuanItemSkin');
  }

  protected override dataChanged(): void {
    const { egid, element_no, element_desc, effects } = this.data;
    this.buffImg.source = element_no;
    this.desTxt.msg = element_desc;
    wrapText(this.desTxt);
    this.selectedImg.visible = egid === BattleLineupUtil.buffId;
    // Only the first two entries are shown; a tier with fewer gives fewer lines.
    const gains = Object.entries(readEffects(effects)).slice(0, 2);
    // Each gain is a name and a green percentage, the second on a new line. Rounding before the
    // division keeps two decimals at most: 0.125 becomes 1250, then +12.5%.
    this.effTxt.runs = gains.flatMap(([effect, value], at) => [
      { text: `${at ? '\n' : ''}${BaseMessagesList.getMessage(BaseEffectList.getInfo(effect)?.effect_name ?? 0)} ` },
      { text: `+${Math.round(Number(value) * 10_000) / 100}%`, color: GAIN },
    ]);
  }
}
defineClass('LineupGuanghuanItem', LineupGuanghuanItem);
