import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { BaseRoleList } from '#data/tables';
import { Ease } from '#engine/ease';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { TipWindow } from './TipWindow';
import type { TovricGuideSkin } from './WindowSkins';

const HERO = 557;
const EVENT_WINDOW = 2;

export interface TovricGuideView extends Parts<typeof TovricGuideSkin> {}
/** A hero presents the events, and leads to them. */
export class TovricGuideView extends TipWindow {
  protected readonly skinFile = 'TovricGuideSkin';

  override initUI(): void {
    super.initUI();
    const picture = (name: string): string => LangType.getLangSuffix(name, GlobalData.LANGUAGE);
    this.bgTitle0.source = picture('act_tovric_a');
    this.bgTitle1.source = picture('act_tovric_b');
    this.titleTxt0.text = BaseMessagesList.getMessage(BaseRoleList.getInfo(HERO)?.role_name ?? 0);
    this.whenReady(this.goBtn, () =>
      this.leave(() => App.ControllerManager.open('WonderfulActController', [EVENT_WINDOW])),
    );
  }

  /** Its growth belongs to the picture, so it happens without interface effects too. */
  protected override grow(done: () => void): void {
    const { group } = this;
    group.originX = group.width / 2;
    group.originY = group.height / 2;
    group.scaleX = group.scaleY = 0.2;
    const scale = GlobalData.isPad ? GlobalData.PAD_SCALE : 1;
    Tween.of(group).to({ scaleX: scale, scaleY: scale }, 500, Ease.backOut).call(done);
  }
}
defineClass('TovricGuideView', TovricGuideView);
