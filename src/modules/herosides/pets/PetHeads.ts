import { effects } from '#core/effects';
import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { BattleUtils } from '#modules/battle/api';
import type { PetVo } from './PetVo';
import type { PetHeadTabItemSkin } from './PetSkins';

const [FIRST, PITCH, TOP] = [4, 116, 38] as const;
/** There is room for one more. */
const TO_COME = { name: '??', icon: 'pet_atlas_json.chongwu_tx0' };

const nameSize = (): number =>
  GlobalData.LANGUAGE === LangType.English || GlobalData.LANGUAGE.startsWith('zh') ? 20 : 18;

export interface PetHeadTabItem extends Parts<typeof PetHeadTabItemSkin> {}

/** A pet's head in the row of all pets; one that isn't there yet is a shadow behind a lock. */
export class PetHeadTabItem extends Component {
  constructor() {
    super('PetHeadTabItemSkin');
    this.nameTxt.size = nameSize();
  }

  /** Without a pet it is the place of one to come. */
  show(pet: PetVo | undefined, isPreview: boolean): void {
    const id = pet?.info.chariot_id ?? 0;
    const isThere = !pet || pet.isActive || isPreview;
    // The chosen one has a frame of its own, which comes over the plain one.
    const { skinState } = this;
    this.skinState = '';
    this.nameTxt.text = pet ? BaseMessagesList.getMessage(pet.info.chariot_name) : TO_COME.name;
    this.headImg.source = pet ? (isThere ? BattleUtils.getPetRes(id) : '') : TO_COME.icon;
    this.bgImg.source = pet && isThere ? 'cell_3' : 'cell_1';
    this.lockImg.source = isThere ? '' : `pet_atlas_json.chongwu_pet${id}`;
    this.skinState = skinState;
    App.EffectUtils.stopObjShake(this.lockImg);
    if (!isThere) App.EffectUtils.startObjShake(this.lockImg);
  }

  /** The pet has just moved in. */
  open(): void {
    App.SoundManager.playEffect('common_3_mp3');
    this.addChild(Object.assign(new UIEffect(effects.petBurst, 1), { x: 62, y: 42 }));
  }

  dispose(): void {
    App.EffectUtils.stopObjShake(this.lockImg);
    this.parent?.removeChild(this);
  }
}

/** The row of all pets' heads, one of which is chosen. */
export class PetHeads {
  private items: PetHeadTabItem[] = [];
  private choice: ButtonGroup | null = null;

  constructor(
    private readonly home: Group,
    private readonly chosen: (index: number) => void,
    private readonly isPreview = false,
  ) {}

  draw(pets: readonly PetVo[], shown: PetVo | null): void {
    if (this.items.length !== pets.length + 1) this.make(pets.length + 1);
    this.items.forEach((item, at) => item.show(pets[at], this.isPreview));
    const index = pets.findIndex((pet) => pet.info.chariot_id === shown?.info.chariot_id);
    if (index !== this.choice?.selectIndex) this.choice?.setSelectIndex(index);
  }

  private make(count: number): void {
    this.clear();
    this.items = Array.from({ length: count }, (_, at) =>
      Object.assign(new PetHeadTabItem(), { x: FIRST + at * PITCH, y: TOP }),
    );
    for (const item of this.items) this.home.addChild(item);
    this.home.width = 2 * FIRST + count * PITCH;
    this.choice = new ButtonGroup(this.home, -1).onChoice(this.chosen, (at) => at < count - 1);
  }

  item(index: number): PetHeadTabItem | undefined {
    return this.items[index];
  }

  clear(): void {
    this.choice?.dispose();
    this.choice = null;
    for (const item of this.items) item.dispose();
    this.items = [];
  }
}
