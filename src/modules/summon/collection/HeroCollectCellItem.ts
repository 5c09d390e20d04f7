/*
 * Draws one card of a profession's list from its record: name, signs, state, and the hero as a
 * moving figure or a flat picture. Cards are used again for other heroes, and figures and pictures
 * come from a pool, so every drawing starts with `clear`, and leaving the screen or being disposed
 * ends with it.
 */
import { ItemRendererBase } from '#core/ComponentBase';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { playCellEffect } from '#core/viewTweens';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseRoleList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import type { RoleShow } from '#modules/main/city/RoleShow';
import { CardState } from './cardLists';
import { figurePlace } from './cardPlaces';
import type { HeroCollectCellItemSkin } from './CollectionSkins';
import type { HeroCollectCellVo } from './records';

export interface HeroCollectCellItem extends Parts<typeof HeroCollectCellItemSkin> {}

/** A hero's card: dark until the hero was met, and alive once it is lit. */
export class HeroCollectCellItem extends ItemRendererBase<HeroCollectCellVo> {
  /**
   * At most one of these two is held at a time, and only while the card shows a hero.
   */
  private figure: RoleShow | null = null;
  private portrait: Picture | null = null;

  constructor() {
    super('HeroCollectCellItemSkin');
    this.addEventListener(TouchEvent.BEGIN, () => playCellEffect(this.mainC));
  }

  protected override dataChanged(): void {
    this.clear();
    const { mPrizeVo, state } = this.data;
    const role = BaseRoleList.getInfo(mPrizeVo.id);
    // Off the stage nothing is taken from the pool; `onAdded` draws the card once it is there.
    if (!role || !this.stage) return;
    const { nameTxt, elementImg } = this;
    nameTxt.text = BaseMessagesList.getMessage(role.role_name);
    elementImg.source = `base-zhengying${role.role_element}`;
    // Puts the sign right before the centred name: 89 is the middle of the card and 28 the sign's
    // width, so a name 80 wide puts it at 21. The text has to be set before it is measured.
    elementImg.x = 89 - nameTxt.textWidth / 2 - 28;
    this.professionImg.source = `hcollect_atlas_json.hcollect_zy${role.role_profession}`;
    // A card that is due is dark with a dot; an unknown one is dark too, with mask and lock on
    // top.
    this.iconLockBg.visible = state !== CardState.Lit;
    this.maskImg.visible = this.lockImg.visible = state === CardState.Unknown;
    this.dianImg.visible = state === CardState.Due;
    if (GlobalData.isUseKtx) this.showPortrait(role.role_no);
    else this.showFigure(role.role_id, state !== CardState.Lit);
  }

  private showPortrait(art: string): void {
    const portrait = (this.portrait = ObjectPool.pop<Picture>('Picture'));
    this.roleC.addChild(Object.assign(portrait, { source: art, width: 107, height: 107, x: 36, y: 56 }));
  }
  /** Only lit heroes move. */
  private showFigure(role: number, isStill: boolean): void {
    const figure = (this.figure = ObjectPool.pop<RoleShow>('RoleShow'));
    figure.init(role, 0, 'idle', false, isStill);
    this.roleC.addChild(Object.assign(figure, figurePlace(role), { takesTouch: false }));
  }

  private clear(): void {
    this.figure?.dispose();
    if (this.portrait) {
      this.portrait.source = '';
      this.portrait.parent?.removeChild(this.portrait);
      ObjectPool.push(this.portrait);
    }
    // Forgetting both makes a second call harmless, as when a card is removed and then disposed;
    // otherwise one picture could enter the pool twice.
    this.figure = this.portrait = null;
  }

  /** Off the screen its figure lets go of its art. */
  override onAdded(): void {
    // A card may be added before it has been given a hero.
    if (this.data) this.dataChanged();
  }
  override onRemoved(): void {
    this.clear();
  }

  override dispose(): void {
    super.dispose();
    this.clear();
  }
}
defineClass('HeroCollectCellItem', HeroCollectCellItem);
