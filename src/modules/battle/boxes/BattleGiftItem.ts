import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { BaseSceneList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import { MainUIUtil } from '#modules/main/api';
import type { BattleGiftItemSkin } from './BattleGiftSkins';
import { type BoxRow, HERO_BOX, LOCKED, READY, TAKEN, nameOf } from './boxes';

export interface BattleGiftItem extends Parts<typeof BattleGiftItemSkin> {}

const SCALE = 0.7;

/** A stage's box. Another feature with such boxes names itself, and its window for the parcel. */
export class BattleGiftItem extends ItemRendererBase<BoxRow> {
  protected readonly home: 'BattleGiftController' | 'BootCampController' = 'BattleGiftController';
  protected readonly preview: number = ViewConst.BattleGiftPreView;

  constructor(skinName = 'BattleGiftItemSkin') {
    super(skinName);
    this.getBtn.addEventListener(TouchEvent.TAP, this.onButton, this);
  }

  protected override dataChanged(): void {
    const [stage, state, isNext = false] = this.data;
    const row = BaseSceneList.getInfo(stage);
    const isParcel = stage === HERO_BOX;
    this.prizeC.rewards = isParcel ? [] : PrizeParser.parse(row?.box_prizes);
    if (isParcel && !this.parcelC.numChildren) this.parcelC.addChild(this.heroGift());
    this.parcelC.visible = isParcel;
    this.lblGet.text = messageWith(
      words.clear306519,
      nameOf(row, (id) => BaseMessagesList.getMessage(id)),
    );
    const leads = state === LOCKED && isNext;
    this.getBtn.skinName = leads ? 'ButtonCSkin' : 'ButtonBSkin';
    this.getBtn.enabled = state === READY || leads;
    this.getBtn.msg =
      state === READY
        ? words.claim20088
        : state === TAKEN
          ? words.claimed21521
          : leads
            ? words.go20183
            : words.notReached21678;
  }

  /** One sign for all that it holds; a tap shows it. */
  private heroGift(): Group {
    const gift = new Group();
    for (const source of ['base-cellNormal1', 'propicon_atlas_json.prop10051']) {
      const picture = Object.assign(new Picture(), { source, takesTouch: false });
      picture.scaleX = picture.scaleY = SCALE;
      gift.addChild(picture);
    }
    gift.addEventListener(TouchEvent.TAP, () => App.ViewManager.open(this.preview, BaseSceneList.getInfo(HERO_BOX)));
    return gift;
  }

  private onButton(): void {
    const [stage, state] = this.data;
    const controller = App.ControllerManager.getController(this.home);
    if (state === READY) controller?.proxy.req10429(stage);
    else if (state === LOCKED) {
      App.ControllerManager.close(this.home);
      MainUIUtil.openMainSys('ZhanYiControl');
    }
  }
}
defineClass('BattleGiftItem', BattleGiftItem);
