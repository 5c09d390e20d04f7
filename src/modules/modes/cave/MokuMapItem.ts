import { Lights } from '#ui/cells/Lights';
import { effects } from '#core/effects';
import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import type { Info } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { MapCons } from './MapCons';
import type { MokuMapItemSkin } from './CaveSkins';
import { MokuUtil } from './MokuUtil';

const PICTURES = 4;
const FADE = 600;

export interface MokuMapItem extends Parts<typeof MokuMapItemSkin> {}

/** One cave of the chain. */
export class MokuMapItem extends Component {
  static readonly ITEM_HEIGHT = 180;
  state = 0;
  readonly cave: number;
  private readonly lights = new Lights(this.effectG);

  constructor({ checkpoint_id }: Info<'BaseDungeonCheckpointList'>) {
    super('MokuMapItemSkin');
    this.cave = checkpoint_id;
    this.caveImg.source = `moku_atlas_json.moku_cave${((this.cave - 1) % PICTURES) + 1}`;
    this.nameTxt.text = messageWith(words.cave21549, this.cave);
  }

  init(): void {
    const { passMap, rewardsData } = MokuUtil;
    const isCleared = this.cave <= passMap;
    const isCurrent = this.cave === passMap + 1;
    const chest = isCleared ? rewardsData.find(([cave]) => cave === this.cave) : undefined;
    const wasLocked = this.state === MapCons.LOCKED;
    this.state = isCleared ? MapCons.NO_GOT_REWARDS : isCurrent ? MapCons.CURRENT_UNLOCK : MapCons.LOCKED;
    this.curImg.visible = this.lightImg.visible = isCurrent;
    this.lockImg.visible = this.state === MapCons.LOCKED;
    this.drawFog(wasLocked);
    this.boxImg.visible = this.openBoxImg.visible = false;
    this.lights.toggle(isCurrent, effects.exitSign, this.effectG.width / 2, 152, 0.7);
    this.lights.hide(effects.tabFrame);
    if (chest?.[1]) this.setGotRewards();
    else if (chest) this.showBox();
  }

  /** It clears away where the way goes on. */
  private drawFog(wasLocked: boolean): void {
    const { fogImg, state } = this;
    Tween.removeAll(fogImg);
    fogImg.alpha = 0.94;
    fogImg.visible = state === MapCons.LOCKED || wasLocked;
    if (fogImg.visible && state !== MapCons.LOCKED)
      Tween.of(fogImg)
        .to({ alpha: 0 }, FADE)
        .call(() => (fogImg.visible = false));
  }

  /** Its chest waits. */
  showBox(): void {
    this.state = MapCons.NO_GOT_REWARDS;
    this.boxImg.visible = true;
    this.openBoxImg.visible = false;
    this.lights.show(effects.tabFrame, 112, 154);
  }
  setGotRewards(): void {
    this.state = MapCons.GOT_REWARDS;
    this.boxImg.visible = false;
    this.openBoxImg.visible = true;
    this.lights.hide(effects.tabFrame);
  }

  dispose(): void {
    Tween.removeAll(this.fogImg);
    this.lights.clear();
    this.parent?.removeChild(this);
  }
}
defineClass('MokuMapItem', MokuMapItem);
