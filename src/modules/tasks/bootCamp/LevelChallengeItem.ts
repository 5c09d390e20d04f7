import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import { BattleGiftItem, BattleGiftPreView } from '#modules/battle/api';
import { READY } from './replies';

/** A stage's box, as in the campaign. */
export class LevelChallengeItem extends BattleGiftItem {
  protected override readonly home = 'BootCampController';
  protected override readonly preview = ViewConst.LevelChallengePreView;

  constructor() {
    super('LevelChallengeItemSkin');
  }
  protected override dataChanged(): void {
    super.dataChanged();
    this.getBtn.icon = this.data[1] === READY ? GlobalData.dian : '';
  }
}
defineClass('LevelChallengeItem', LevelChallengeItem);

/** What the hero gift holds. */
export class LevelChallengePreView extends BattleGiftPreView {}
defineClass('LevelChallengePreView', LevelChallengePreView);
