/*
 * Lets the player pick the pet for one team. open builds a record for each pet in the table and
 * gives them to the list, whose rows draw themselves from those records. A tap reaches onChoose,
 * which finds the row and calls addPet or removePet. These only send a message with the pet's id;
 * the team itself is changed by whoever listens.
 */
import { App } from '#core/App';
import { defineClass, peerOf } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { DragonBonesCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { BaseChariotDataList } from '#data/tables';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { resources } from '#engine/resources';
import type { TouchEvent } from '#engine/touch';
import { AlertConsts } from '#ui/alerts/AlertConsts';
import { PopUp } from '#ui/PopUp';
import { fillList } from '#ui/kit/fillList';
import { BattleLineupUtil } from './BattleLineupUtil';
import type { PetLineupItemSkin, PetLineupSkin } from './PetSkins';
import { PetLineupVO } from './records';

export interface PetLineupItem extends Parts<typeof PetLineupItemSkin> {}

/** A pet that may go with the team. */
export class PetLineupItem extends ItemRendererBase<PetLineupVO> {
  /**
   * Kept so that a row given another pet changes this figure's art and doesn't add a second one.
   */
  private figure: DragonBonesTool | null = null;

  constructor() {
    super('PetLineupItemSkin');
  }

  protected override dataChanged(): void {
    const { isActive, isBattle, level, info, index } = this.data;
    this.levelTxt.text = `LV.${level}`;
    this.lockC.visible = !isActive;
    // An owned pet shows either these three or addBtn; a pet not owned shows neither, only the
    // lock.
    this.selectedImg.visible = this.chunzhanC.visible = this.removeBtn.visible = isActive && isBattle;
    this.addBtn.visible = isActive && !isBattle;
    // It may stand in another team: there it has to be taken out.
    this.removeBtn.enabled = BattleLineupUtil.battlePetId(index) === info.chariot_id;
    this.drawFigure(info.chariot_id);
  }

  private drawFigure(pet: number): void {
    const art = `s_${peerOf('BattleUtils').getPetRes?.(pet) ?? ''}`;
    const hasEffects = App.PetData.currData?.[pet]?.g === 2;
    const action = hasEffects ? DragonBonesCons.HERO_ACT_IDLE_EFF : DragonBonesCons.HERO_ACT_IDLE;
    if (!resources.has(`${art}_tex_png`)) return;
    if (this.figure) {
      this.figure.changeRes(art, null, null, action);
      return;
    }
    // The container is 240 wide in the skin, so the figure stands at x 120. The negative scaleX
    // mirrors it, and both scales halve its size.
    this.figure = Object.assign(new DragonBonesTool(art, action), {
      x: this.container.width / 2,
      y: 173,
      scaleX: -0.5,
      scaleY: 0.5,
      takesTouch: false,
      childrenTakeTouch: false,
    });
    this.container.addChild(this.figure);
  }

  addPet(): void {
    App.MessageCenter.dispatch(EventConst.PET_ADD_TO_BATTLE, this.data.info.chariot_id);
  }

  removePet(): void {
    const { info, index } = this.data;
    // A pet of another team is refused with an alert: no message goes out and the row stays as it
    // was.
    if (BattleLineupUtil.battlePetId(index || 0) !== info.chariot_id) {
      App.AlertManger.show(AlertConsts.MessageAlert, BaseMessagesList.getMessage(words.thisPetIsIn190281));
      return;
    }
    App.MessageCenter.dispatch(EventConst.PET_REMOVE_FROM_BATTLE, info.chariot_id);
    // The view stays open after a removal, so the row corrects its own record and redraws, which
    // brings addBtn back.
    this.data.isBattle = false;
    this.dataChanged();
  }

  override dispose(): void {
    this.figure?.dispose();
    this.figure = null;
    super.dispose();
  }
}

export interface PetLineupView extends Parts<typeof PetLineupSkin> {}

/** The player chooses the pet that goes with a team. The editor that opened it puts the pet there. */
export class PetLineupView extends PopUp {
  protected readonly skinFile = 'PetLineupSkin';
  protected override readonly isBig = true;
  override initUI(): void {
    super.initUI();
    // One handler on the list serves all rows, which is why onChoose has to find the row itself.
    this.whenReady(this.petList, this.onChoose, 0);
  }

  override open(team: unknown = 0): void {
    super.open();
    const [attack, health] = App.PetData.getAllPetAttribute();
    this.combatTxt.text = `+${attack}`;
    this.hpTxt.text = `+${health}`;
    this.petList.scrollY = 0;
    this.emptyAtClose(this.petList);
    // Anything that isn't a number counts as team 0.
    fillList(this.petList, PetLineupItem, rowsFor(Number(team) || 0));
  }

  private onChoose({ target }: TouchEvent): void {
    const button = target as Node;
    let row: Node | null = button;
    // The button lies somewhere inside its row, so the search climbs the parents. A tap between
    // rows ends at null and does nothing.
    while (row && !(row instanceof PetLineupItem)) row = row.parent;
    if (!row) return;
    // Adding closes the view; removing leaves it open for another choice.
    if (button.name === 'addBtn') {
      row.addPet();
      this.leave();
    } else if (button.name === 'removeBtn') row.removePet();
  }
}
defineClass('PetLineupView', PetLineupView);

function rowsFor(index: number): PetLineupVO[] {
  // The rows come from the table and not from the player's pets, so pets not owned are listed too,
  // locked and at level 0.
  return Object.values(BaseChariotDataList.list)
    .map((info) => {
      const pet = App.PetData.currData?.[info.chariot_id];
      return Object.assign(new PetLineupVO(), {
        info,
        index,
        isActive: pet !== undefined,
        isBattle: BattleLineupUtil.isPetBattle(info.chariot_id),
        level: pet?.b ?? 0,
        quality: pet?.c,
      });
    })
    .sort((a, b) => a.info.chariot_id - b.info.chariot_id);
}
