import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { MokuEnemySkin } from './GuideSkins';
import type { MokuController } from './MokuController';
import { headOf, MokuHeadItem } from './MokuHeadItem';
import { MokuUtil } from './MokuUtil';
import { Operation, type PointReply } from './replies';

const GUARD = 1000;

export interface MokuEnemyView extends Parts<typeof MokuEnemySkin> {}

/** Who bars the way. It stays until the fight was shown. */
export class MokuEnemyView extends PopUp<MokuController> {
  protected readonly skinFile = 'MokuEnemySkin';
  protected override readonly isBig = true;

  override initUI(): void {
    super.initUI();
    this.titleTxt.msg = words.preview20031;
    this.whenReady(this.fightBtn, this.fight, GUARD);
  }

  override open({ j = [] }: PointReply): void {
    super.open();
    const heads = j.map(({ ra, rb, rd, re }) => new MokuHeadItem(headOf(ra, rb, rd, re), false));
    for (const head of heads) {
      // They aren't beaten yet, whoever of them has fallen.
      head.setFailImg(false);
      this.headG.addChild(head);
    }
    this.whileOpen.add(() => heads.forEach((head) => head.dispose()));
  }

  private fight(): void {
    this.proxy.reqTriggerEvent(MokuUtil.curGuankaPoint, Operation.FIGHT, MokuUtil.curMap);
  }
}
defineClass('MokuEnemyView', MokuEnemyView);
