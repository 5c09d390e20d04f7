import { defineClass } from '#core/classes';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { BootCampUtil } from '#modules/battle/api';
import { PopUp } from '#ui/PopUp';
import { fillList } from '#ui/kit/fillList';
import type { ChooseOneSkin } from './BootCampSkins';
import type { Mission } from './missions';
import type { Claimed } from './replies';
import { TendayChallengeBuyItem2 } from './TendayChallengeBuyItem';

export interface ChooseOneView extends Parts<typeof ChooseOneSkin> {}

/** Three packs, one of which can be had. */
export class ChooseOneView extends PopUp {
  protected readonly skinFile = 'ChooseOneSkin';

  override initUI(): void {
    super.initUI();
    this.whenReady(this.itemList, ({ target }) => {
      const button = target as Node | null;
      if (button?.name !== 'buyBtn' && button?.name !== 'getBtn') return;
      if (button.parent instanceof TendayChallengeBuyItem2) button.parent.buyHander();
    });
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.itemList);
    fillList(this.itemList, TendayChallengeBuyItem2, BootCampUtil.chooseArr as Mission[]);
  }

  /** Only one of them can be bought. */
  refreshMissonList({ aiid }: Claimed): void {
    const choices = (this.itemList.collection?.source ?? []) as Mission[];
    if (!choices.some(({ mission_id }) => mission_id === Number(aiid))) return;
    for (const choice of choices) choice.progress = 1;
    this.itemList.collection?.refresh();
  }
}
defineClass('ChooseOneView', ChooseOneView);
