import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { CommentVo } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { CommentController } from './CommentController';
import type { CommentMainSkin } from './CommentSkins';
import { HeroCommentItem } from './HeroCommentItem';
import type { HeroComments } from './replies';

/** Whoever writes about a hero must have raised him to this tier. */
const KNOWN_TIER = 2;

export interface CommentMainView extends Parts<typeof CommentMainSkin> {}
/** What players think of a hero, and room to join in. */
export class CommentMainView extends PopUp<CommentController> {
  static override readonly art = ['profile_top_png'];
  protected readonly skinFile = 'CommentMainSkin';
  vo: CommentVo | null = null;
  cvo: HeroComments | null = null;

  override initUI(): void {
    super.initUI();
    this.contentTxt.prompt = BaseMessagesList.getMessage(words.writeAComment190036);
    // Each row is as high as its text.
    this.itemList.virtual = false;
    this.whenReady(this.sendBtn, () => this.checkSendComment());
  }

  override open(vo: CommentVo): void {
    super.open();
    this.vo = vo;
    this.numTxt.text = '';
    this.nothing.visible = false;
    const role = BaseRoleList.getInfo(this.role);
    this.nameTxt.text = role ? BaseMessagesList.getMessage(role.role_name) : '';
    this.herosCell.vo = new PrizeVo(ResType.Hero, this.role, 1);
    this.herosCell.levelTxt.visible = false;
    this.emptyAtClose(this.itemList);
    this.proxy.req10631(this.role);
  }
  private get role(): number {
    return this.vo?.role_id ?? 0;
  }

  showData(comments: HeroComments): void {
    const { vo } = this;
    if (!vo || String(comments.role_id) !== String(vo.role_id)) return;
    this.cvo = comments;
    const { total_num: count, list } = comments;
    this.numTxt.text = count > 0 ? messageWith(words.comments190077, count) : '';
    this.scr.toStart();
    fillList(
      this.itemList,
      HeroCommentItem,
      Object.values(list ?? {}).map((entry) => Object.assign(entry, { type: vo.type })),
      this.nothing,
    );
  }

  /** Only those who have the hero, in this form or his first, and have raised him. */
  private checkSendComment(): void {
    const forms = [this.role, BaseRoleList.getInfo(this.role)?.b_role_id].map(String);
    const knows = Object.values(App.HeroData.memberList).some(
      ({ role_id, quality_lv }) => forms.includes(String(role_id)) && quality_lv >= KNOWN_TIER,
    );
    if (knows) this.CommentHeroReq();
    else say(words.ownThisHeroAt21390);
  }
  CommentHeroReq(): void {
    const { text } = this.contentTxt;
    if (!text || !this.proxy.req10633(text, this.role)) return;
    this.contentTxt.text = '';
    JSUtil.hideBottomUIMenu();
  }
  sendData(): void {
    this.proxy.req10631(this.role);
    say(words.commentPosted21465);
  }

  /** A vote was counted: its row shows it already. */
  pointData(): void {}

  override close(): void {
    super.close();
    JSUtil.hideBottomUIMenu();
    this.vo = this.cvo = null;
  }
}
defineClass('CommentMainView', CommentMainView);
