import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { SkinCons } from '#data/SkinCons';
import { WonderfulConst } from '#data/WonderfulConst';
import { messageWith } from '#data/messageWith';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import {
  ActChildPanel,
  type BaseActSingleVo,
  definePanel,
  type Item,
  itemRows,
  type WonderfulActController,
} from '#modules/activity/api';
import { JSUtil } from '#platform/JSUtil';
import './ActBaseItem14';
import { say } from '#ui/alerts/say';
import type { ActBaseItem14 } from './ActBaseItem14';
import type { FBSharePanelSkin } from './MorePanelSkins';

/** The gift for likes: 1 once it was taken, its item, and how many there are. */
export interface LikesDetail {
  aid: number;
  a: number;
  b: number;
  c: number;
}

const NOT_TAKEN = 0;

export interface FBSharePanel extends Parts<typeof FBSharePanelSkin> {}

/** The game's page among friends: a gift for everybody when enough people like it. */
export class FBSharePanel extends ActChildPanel {
  constructor(controller: WonderfulActController | null, skin: string = SkinCons.FBSharePanelSkin) {
    super(controller, skin);
    this.btnBtn0.visible = this.btnBtn2.visible = false;
    this.btnBtn0.addEventListener(TouchEvent.TAP, () => JSUtil.fbShare(), this);
    this.btnBtn1.addEventListener(TouchEvent.TAP, () => JSUtil.fbLike(), this);
    this.btnBtn2.addEventListener(TouchEvent.TAP, () => JSUtil.fbInvite(), this);
    this.txt0.text = BaseMessagesList.getMessageReplace(words.likeOurPageandShare21675);
    this.drawTarget();
  }
  private drawTarget(): void {
    this.txt1.text = messageWith(words.theGiftOpensAt21676, GlobalData.likes);
  }

  override addEvents(): void {
    this.onReply(WonderfulConst.ACT_ACTIVITY_DETAIL, this.updateView);
    this.onReply(WonderfulConst.ACT_ACTIVITY_GOTPRIZES, this.gotUpdate);
    this.whileShown.renewal(this.gotUpdate);
  }
  override showView(): void {
    super.showView();
    this.gotUpdate();
  }
  gotUpdate(): void {
    this.proxy?.req10803(ActType.FB_SHARE);
  }

  updateView({ aid, a, b, c }: LikesDetail): void {
    if (Number(aid) !== ActType.FB_SHARE) return;
    const gift: Item = { a: b, b: a, c };
    const rows = itemRows([gift]);
    if (!rows[0]) return;
    GlobalData.likes = rows[0].mSqlInfo.act_item_condition_min;
    this.drawTarget();
    this.fillRows<ActBaseItem14, BaseActSingleVo>(this.cellList1, 'ActBaseItem14', rows, (row, vo) => {
      row.setDate(vo);
      row.tapped = () => this.take(vo);
    });
  }
  private take({ mID, mState }: BaseActSingleVo): void {
    if (mState === NOT_TAKEN) this.proxy?.req108057day(ActType.FB_SHARE, mID);
    else say(words.nothingToClaimHere21710);
  }
}
definePanel('FBSharePanel', FBSharePanel, ActType.FB_SHARE);
