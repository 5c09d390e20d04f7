import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BaseDungeonBuffPoolList, type BaseDungeonBuffPoolInfo } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { MokuBuffVO } from './MokuBuffVO';
import type { MokuBuffBarSkin } from './CaveMapSkins';

export interface MokuBuffBar extends Parts<typeof MokuBuffBarSkin> {}

/** A boost that the team carries, or a free slot. */
export class MokuBuffBar extends Component {
  data: MokuBuffVO | null = null;
  private info: BaseDungeonBuffPoolInfo | null = null;

  constructor() {
    super('MokuBuffBarSkin');
    this.addEventListener(TouchEvent.TAP, this.explain, this);
  }

  init(vo: MokuBuffVO): void {
    this.data = vo;
    this.info = BaseDungeonBuffPoolList.getInfo(vo.buffId) ?? null;
    this.iconImg.source = this.info?.buff_no ?? '';
    this.numTxt.text = String(vo.buffNum);
  }

  private explain(): void {
    const { data, info } = this;
    if (data && info) App.ViewManager.open(ViewConst.MokuBuffInfoView, { info, num: data.buffNum });
  }

  clear(): void {
    this.data = this.info = null;
    this.iconImg.source = this.numTxt.text = '';
  }

  dispose(): void {
    this.clear();
    this.removeEventListener(TouchEvent.TAP, this.explain, this);
  }
}
defineClass('MokuBuffBar', MokuBuffBar);
