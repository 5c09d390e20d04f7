import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { Portrait } from '#ui/cells/Portrait';
import { showPlace } from '#ui/kit/showPlace';
import type { Passed, PassedReply } from './replies';
import type { TowerController } from './TowerController';
import type { TowerRankItemSkin, TowerRankSkin } from './TowerPrizeSkins';

export interface TowerRankItem extends Parts<typeof TowerRankItemSkin> {}

/** Somebody who has come past a floor, and when. */
export class TowerRankItem extends ItemRendererBase<Passed> {
  private readonly portrait = new Portrait(this.avatarC);

  constructor() {
    super('TowerRankItemSkin');
  }

  protected override dataChanged(): void {
    const { b, d, f, g } = this.data;
    this.portrait.show(d);
    this.nameTxt.text = b;
    this.timeTxt.text = App.DateUtils.getFormatBySecond(f * 1000, 2);
    showPlace(this, g);
  }

  override dispose(): void {
    this.portrait.clear();
    super.dispose();
  }
}

export interface TowerRankView extends Parts<typeof TowerRankSkin> {}

/** Who came past a floor first. */
export class TowerRankView extends PopUp<TowerController> {
  protected readonly skinFile = 'TowerRankSkin';

  override initUI(): void {
    super.initUI();
    this.nameTxt.msg = words.whoClearedIt190537;
  }

  override open(scene: number): void {
    super.open();
    this.nothing.visible = false;
    this.emptyAtClose(this.list);
    this.proxy.req14017(scene);
  }

  showView({ list }: PassedReply): void {
    if (this.isShow()) fillList(this.list, TowerRankItem, Object.values(list ?? {}), this.nothing);
  }
}
defineClass('TowerRankView', TowerRankView);
