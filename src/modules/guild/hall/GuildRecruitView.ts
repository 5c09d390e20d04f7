import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import type { GuildController } from '#modules/guild/GuildController';
import type { GuildRecruitSkin } from './GuildManageSkins';

export interface GuildRecruitView extends Parts<typeof GuildRecruitSkin> {}

/** Calls for members in the chat. */
export class GuildRecruitView extends PopUp<GuildController> {
  protected readonly skinFile = 'GuildRecruitSkin';

  override initUI(): void {
    super.initUI();
    this.wordTxt.prompt = BaseMessagesList.getMessage(words.tellPlayersWhyYour190198);
    wrapText(this.wordTxt);
    this.whenReady(this.sendBtn, () => {
      this.proxy.req12025(this.wordTxt.text);
      this.leaveAtOnce();
    });
  }

  override open(): void {
    super.open();
    this.wordTxt.text = '';
  }

  override close(): void {
    JSUtil.hideBottomUIMenu();
    super.close();
  }
}
defineClass('GuildRecruitView', GuildRecruitView);
