import { defineClass } from '#core/classes';
import { BaseNewDgFlopPoolList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { TreasureNextSkin } from './ChoiceSkins';
import { DigWindow } from './DigWindow';
import { TreasureUtil } from './TreasureUtil';
import { FINDS, firstOf, grandPrize } from './finds';
import type { PreviewReply } from './replies';
import { GO_DOWN } from './TreasureProxy';

/** The finds move up where no notice stands above them. */
const [BELOW_NOTICE, WITHOUT] = [250, 191];

export interface TreasureNextView extends Parts<typeof TreasureNextSkin> {}

/** What the layer has given, and the way down. */
export class TreasureNextView extends DigWindow {
  protected readonly skinFile = 'TreasureNextSkin';

  override initUI(): void {
    super.initUI();
    this.titleTxt0.msg = words.foundOnThisLayer312249;
    this.desc.msg = words.readyToDigDeeper312247;
    this.desc0.msg = words.thisLayerStillHides312248;
    this.whenReady(this.cancelBtn, () => this.leave());
    // The new layer closes it.
    this.whenReady(this.sureBtn, () => this.proxy.req18401(GO_DOWN));
  }

  override open({ a, b, c, lst }: PreviewReply): void {
    super.open();
    const layer = TreasureUtil.currentCheck_point ?? 0;
    this.tipC.visible = c < FINDS;
    this.PrizeC.y = this.tipC.visible ? BELOW_NOTICE : WITHOUT;
    const finds = lst.flatMap(({ id, num }) =>
      firstOf(BaseNewDgFlopPoolList.getInfoByGroupId(id, layer)).map((vo) =>
        Object.assign(vo, { num: Number(vo.num) * num }),
      ),
    );
    this.PrizeC.rewards = [...(b === 1 ? firstOf(grandPrize(a)) : []), ...finds];
  }
}
defineClass('TreasureNextView', TreasureNextView);
