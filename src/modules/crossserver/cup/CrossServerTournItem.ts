import * as words from '#data/words';
import type { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { Portrait } from '#ui/cells/Portrait';
import { genderSign } from '#ui/gender';
import { type Place, TO_COME } from './bracket';
import type { CrossServerTournItemSkin } from './BracketSkins';

const [BEHIND, ALONE] = [28, 10];
const NAME = 104;

/** A player's place in the bracket, which the layout has put there. */
export class CrossServerTournItem {
  currData: Place = null;
  private readonly portrait: Portrait;

  constructor(private readonly place: Component & Parts<typeof CrossServerTournItemSkin>) {
    this.portrait = new Portrait(place.headC, 0.79);
  }

  setData(one: Place, isOut = false): void {
    this.currData = one;
    const { nameTxt, genderImg, emptyImg, nameBg, outImg } = this.place;
    const player = one !== null && one !== TO_COME && one.a ? one : null;
    emptyImg.visible = !player;
    nameBg.visible = Boolean(player);
    outImg.visible = isOut;
    genderImg.source = genderSign(player?.s);
    Object.assign(genderImg, { visible: genderImg.source !== '', x: 4, y: 1 });
    nameTxt.x = genderImg.source ? BEHIND : ALONE;
    nameTxt.width = NAME + ALONE - nameTxt.x;
    if (player) {
      nameTxt.text = player.b;
      this.portrait.show(player.d);
      return;
    }
    this.portrait.clear();
    nameTxt.msg = one === TO_COME ? words.toBeDecided368104 : words.noRival368103;
  }
  setNull(): void {
    this.setData(null);
  }

  dispose(): void {
    this.portrait.clear();
    this.currData = null;
  }
}
