import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseFormula } from '#data/BaseFormula';
import { BaseSceneItemsList, BaseSceneList } from '#data/tables';
import * as words from '#data/words';
import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';
import { TowerUtil } from './TowerUtil';
import { enemyHead } from '#ui/cells/enemyHead';
import { floorOf } from './floors';
import type { FloorReply, Replay } from './replies';
import type { TowerMainView } from './TowerMainView';

const DROP = 100;

/** Who guards a floor, and what he leaves behind. */
export class FloorDetail {
  replays: readonly Replay[] = [];

  constructor(private readonly view: TowerMainView) {}

  get isShown(): boolean {
    return this.view.detailC.visible;
  }

  show({ a: scene, b }: FloorReply): void {
    this.hide();
    const { view } = this;
    TowerUtil.scene_id = scene;
    this.replays = Object.values(b ?? []);
    view.titleTxt.text = messageWith(words.floor21215, floorOf(scene));
    const units = [...(BaseSceneItemsList.getMapInfos(scene) ?? [])].sort((a, z) => a.role_pos - z.role_pos);
    for (const { role_id, role_level } of units) view.enemyC.addChild(enemyHead(role_id, role_level));
    const combat = units.reduce((sum, { hp_max, attack, armor, role_level }) => {
      const armour = BaseFormula.calcArmorUp(armor, role_level);
      return sum + BaseFormula.calcFightingCapacity(hp_max, attack, armour, 0);
    }, 0);
    view.combatTxt.text = String(combat);
    view.prizeC.rewards = BaseSceneList.getInfo(scene)?.prizes ?? [];
    view.detailC.visible = view.closeBg.visible = view.closeImg.visible = true;
    const middle = App.StageUtils.getMaxHeight() / 2;
    view.detailC.y = middle - DROP;
    Tween.of(view.detailC).to({ y: middle }, 300, Ease.backOut);
  }

  hide(): void {
    const { detailC, closeBg, closeImg, enemyC, prizeC } = this.view;
    Tween.removeAll(detailC);
    detailC.visible = closeBg.visible = closeImg.visible = false;
    GlobalData.cacheGroupChildren(enemyC);
    prizeC.rewards = [];
  }
}
