import { showHero } from '#ui/cells/openPrize';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { LangType } from '#data/LangType';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { CommentType, CommentVo } from '#modules/battle/api';
import type { AdvancedHeroSkin } from './AdvancedRoadSkins';

export interface AdvancedHeroView extends Parts<typeof AdvancedHeroSkin> {}

/** One of the heroes to choose from. */
export class AdvancedHeroView extends Component {
  constructor(
    private readonly role: number,
    onBuy: () => void,
  ) {
    super('AdvancedHeroSkin');
    this.heroImg.source = `hero_7day_${role}`;
    this.titleImg.source = LangType.getLangSuffix(`hero_7day_${role}a`, GlobalData.LANGUAGE);
    this.nameTxt.msg = BaseRoleList.getInfo(role)?.role_name ?? 0;
    this.limitTxt.text = messageWith(words.limit21220, 1);
    this.buyBtn.addEventListener(TouchEvent.TAP, onBuy);
    this.infoBtn.addEventListener(TouchEvent.TAP, () => showHero(role));
    this.commentBtn.addEventListener(TouchEvent.TAP, this.comment, this);
  }

  private comment(): void {
    const about = Object.assign(new CommentVo(CommentType.Hero), { role_id: this.role });
    App.ControllerManager.open('CommentController', about);
  }
}
