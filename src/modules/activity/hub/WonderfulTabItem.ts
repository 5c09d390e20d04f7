import { App } from '#core/App';
import { BaseTabItem } from '#core/ComponentBase';
import { defineClass } from '#core/classes';
import { countDown, endCount } from '#core/countDown';
import { GlobalData } from '#core/GlobalData';
import { ActType as A } from '#data/ActType';
import type { ActVo } from '#data/ActVo';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseActivityItemsList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { isChinese, wrapText } from '#ui/wrapText';
import type { WonderfulTabItemSkin } from './HubSkins';

/** The growth fund stays for two days after its last gift. */
export const FUND_STAYS = 172_800;

/** The stage of the top-up ladder, which has a picture and a name of its own. */
const stages: Readonly<Record<number, readonly [icon: string, name: number]>> = {
  1: ['act_4103_a', words.bronzeGift302568],
  2: ['act_4103_b', words.silverGift302569],
  3: ['act_4103_c', words.goldGift302570],
};
export const stageOf = ({ act_item_id }: ActVo): number =>
  Number(BaseActivityItemsList.getInfo(act_item_id)?.act_item_order ?? 0);

/** Until when an event counts down: for its prizes, where it has ended but they can still be claimed. */
function endOf({ m_act_id: id, m_end_time, m_get_end_time, m_got_time }: ActVo): number {
  if (id === A.LevelFund) return m_got_time + FUND_STAYS;
  const claims = id === A.CanyonExplore || id === A.FridayActFestival;
  return claims && m_end_time <= App.getServerTime() ? m_get_end_time : m_end_time;
}

export interface WonderfulTabItem extends Parts<typeof WonderfulTabItemSkin> {}

/** An event's tab: its picture, name, red point and, where `isShowTime` is set first, the time that is left. */
export class WonderfulTabItem extends BaseTabItem {
  isShowTime = true;
  nodeTime = 0;
  private act: ActVo | null = null;

  constructor() {
    super('WonderfulTabItemSkin');
    this.timeTxt.visible = false;
  }

  get vo(): ActVo | null {
    return this.act;
  }
  set vo(act: ActVo | null) {
    this.act = act;
    this.showDian(false);
    this.stopTime();
    if (!act) return;
    if (act.m_info) this.drawName(act, act.m_info.act_name);
    this.nodeTime = endOf(act);
    this.timeTxt.visible = this.isShowTime && act.m_act_id !== A.NextNotice && this.nodeTime > App.getServerTime();
    if (this.timeTxt.visible) countDown(this.timeTxt, this.nodeTime, { done: () => (this.timeTxt.text = '') });
  }

  private drawName(act: ActVo, name: number): void {
    wrapText(this.nameTxt);
    this.nameTxt.size = isChinese() ? 20 : 18;
    if (act.m_act_id === A.TimeRecharge2) {
      this.update4103Icon();
      return;
    }
    const isShare = act.m_act_id === A.FB_SHARE;
    this.iconImg.source = isShare ? 'fb_icon' : act.getIcon();
    this.nameTxt.text = BaseMessagesList.getMessage(isShare ? words.share190307 : name) || String(name);
  }
  update4103Icon(): void {
    const [icon, name] = (this.act && stages[stageOf(this.act)]) ?? [];
    if (!icon || !name) return;
    this.iconImg.source = icon;
    this.nameTxt.text = BaseMessagesList.getMessage(name);
  }

  showDian(shown: boolean): void {
    this.dianImg.visible = shown;
  }
  /** The ladder has come to another stage since the player last looked. */
  updateDian(): void {
    if (this.act?.m_act_id !== A.TimeRecharge2) return;
    const { lastOrder } = GlobalData;
    if (lastOrder === 0 || (lastOrder > 0 && lastOrder !== stageOf(this.act))) this.showDian(true);
  }

  setScale(scale: number): void {
    this.scaleX = this.scaleY = scale;
  }

  private stopTime(): void {
    endCount(this.timeTxt);
    this.timeTxt.text = '';
  }

  override dispose(): void {
    this.stopTime();
    this.iconImg.source = this.nameTxt.text = '';
    super.dispose();
  }
}
defineClass('WonderfulTabItem', WonderfulTabItem);
