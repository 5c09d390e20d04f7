import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { JoinGroupType } from '#data/enums';
import { LangType } from '#data/LangType';
import * as words from '#data/words';
import { Button } from '#engine/Button';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { TipWindow } from './TipWindow';
import type { JoinGroupSkin } from './WindowSkins';

const kinds: Record<string, { icon: string; msg: number; url(): string }> = {
  [JoinGroupType.FACEBOOK]: {
    icon: 'join_fb',
    msg: words.fanPage306551,
    url: () => LangType.getFaceBookUrl(GlobalData.LANGUAGE),
  },
};

export interface JoinGroupView extends Parts<typeof JoinGroupSkin> {}
/** Leads to where the channel's players meet. */
export class JoinGroupView extends TipWindow {
  protected readonly skinFile = 'JoinGroupSkin';

  override initUI(): void {
    super.initUI();
    for (const name of LangType.getJoinGroupListByQuDao()) {
      const kind = kinds[name];
      if (!kind) continue;
      const button = Object.assign(new Button('ButtonJoinGroupSkin'), { name, icon: kind.icon, msg: kind.msg });
      this.cellList1.addChild(button);
      this.whenReady(button, () => JSUtil.openURL(kind.url()));
    }
  }
}
defineClass('JoinGroupView', JoinGroupView);
