import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { HeroVo } from '#data/HeroVo';
import { BaseArtifactList, BaseGemList, BaseItemSuitsList } from '#data/tables';
import { after, cancel } from '#engine/clock';
import type { Parts } from '#engine/parts';
import { BaseCell } from '#ui/cells/BaseCell';
import { Lights } from '#ui/cells/Lights';
import type { EquipmentCellSkin } from './EquipmentCellSkin';

type Worn = HeroVo['items'];

const [GEM, ARTIFACT] = [5, 6];
const GEM_LEVEL = 40;
/** An artifact shines from this quality on, when it can't rise any more. */
const PRECIOUS = 5;
const emptyPlaces = ['', 'wuqi', 'yifu', 'xiezi', 'maozi', '', 'shenqi'];
const [SUIT, PROFESSION, GLOW, OPENING] = [
  effects.suitFrame,
  effects.professionFrame,
  effects.violetFrame,
  effects.violetCellFlash,
] as const;

interface Look {
  icon: string;
  quality: number;
  star: number;
}

export interface EquipmentCell extends Parts<typeof EquipmentCellSkin> {}

/** A place for something that a hero wears. Tell it of whom first; setting `vo` draws it. */
export class EquipmentCell extends BaseCell<Worn> {
  /** 1 to 4 equipment, 5 the gem, 6 the artifact. */
  useType = 1;
  /** 0 for a hero that isn't the player's. */
  urid = 0;
  heroLevel = 0;
  artifact = 0;
  /** An empty list while the place for the gem is closed. */
  gems: HeroVo['gems'];
  /** The hero's; 0 when it doesn't matter whether the equipment is made for it. */
  role_profession = 0;
  lookOther = 0;
  private readonly lights = new Lights(this.lightC);
  private opening: ReturnType<typeof after> | null = null;

  constructor() {
    super('EquipmentCellSkin');
    this.initShow();
  }

  override get vo(): Worn | null {
    return this.record;
  }
  override set vo(worn: Worn | null) {
    this.record = worn;
    if (this.useType === GEM) this.drawGem();
    else if (this.useType === ARTIFACT) this.drawArtifact();
    else this.drawEquipment();
  }

  private drawEquipment(): void {
    const { record: worn, useType } = this;
    const item = worn?.[useType];
    if (!item) {
      this.initShow();
      this.lights.hide(PROFESSION, SUIT);
      this.showAdd(Boolean(worn) && App.BagData.hasItemByUsetype(useType));
      return;
    }
    const { item_id, item_no: icon, item_quality: quality, item_star: star, item_profession: profession } = item;
    this.show({ icon, quality, star });
    this.profession.visible = profession > 0;
    if (profession > 0) this.profession.source = `base-zhiye${profession}`;
    this.light(PROFESSION, profession > 0 && profession === this.role_profession, 53, 52, 1.1);
    this.light(SUIT, BaseItemSuitsList.CheckSuitsParts(item_id, worn) >= 2, 57, 55, 0.94);
    this.showDian(App.BagData.hasBetterItem(item_id).length > 0);
  }

  private drawArtifact(): void {
    const { artifact, urid } = this;
    const row = urid > 0 && artifact ? BaseArtifactList.getInfo(artifact) : undefined;
    if (!row) {
      this.initShow();
      this.stopGemEffect();
      this.showAdd(urid > 0 && App.BagData.hasArtifactNum());
      return;
    }
    const { artifact_no: icon, artifact_quality: quality, artifact_star: star } = row;
    this.show({ icon, quality, star });
    this.showDian(App.BagData.hasBetterArtifact(artifact));
    if (!row.next_artifact_id && quality >= PRECIOUS) this.playGemEffect();
    else this.stopGemEffect();
  }

  private drawGem(): void {
    const { gems, heroLevel } = this;
    const row = gems?.gem_id ? BaseGemList.getInfo(gems.gem_id) : undefined;
    if (row) {
      this.stopGemEffect();
      this.show({ icon: row.gem_no, quality: row.gem_quality, star: row.gem_star });
      return;
    }
    this.initShow();
    const opens = Boolean(gems) && heroLevel >= GEM_LEVEL;
    this.suo.visible = !opens;
    this.effect.visible = opens;
    if (opens) this.playGemEffect();
    else this.stopGemEffect();
  }

  /** A thing in its frame, without any mark. */
  private show({ icon, quality, star }: Look): void {
    this.typeImg.visible = this.suo.visible = this.effect.visible = this.profession.visible = false;
    this.icon.source = icon;
    this.quality.source = `base-cellNormal${quality}`;
    this.star.source = `base-S${star}`;
    this.showDian(false);
    this.showAdd(false);
  }

  /** Nothing but a sign of what belongs here. */
  initShow(): void {
    const { useType } = this;
    this.lookOther = 0;
    for (const part of [this.icon, this.quality, this.star]) part.source = '';
    this.profession.visible = this.effect.visible = false;
    this.suo.visible = useType === GEM;
    this.typeImg.visible = useType !== GEM;
    if (useType !== GEM) this.typeImg.source = `heroinfo_atlas_json.${emptyPlaces[useType]}`;
    this.showDian(false);
    this.showAdd(false);
  }

  showDian(visible: boolean): void {
    this.dianImg.visible = visible;
  }

  /** Whether something could be put here. */
  showAdd(visible: boolean): void {
    const { addImg } = this;
    if (visible && addImg.visible) return;
    App.EffectUtils.stopFlicker(addImg);
    Object.assign(addImg, { visible, scaleX: 1, scaleY: 1, alpha: 1 });
    if (visible) App.EffectUtils.startFlickerAdd(addImg, 500);
  }

  private light(name: string, shines: boolean, x: number, y: number, scale: number): void {
    if (shines) this.lights.show(name, x, y, scale);
    else this.lights.hide(name);
  }
  playGemEffect(): void {
    this.lights.show(GLOW, 59, 55, 2.2);
  }
  stopGemEffect(): void {
    this.lights.hide(GLOW);
  }

  /** The place for the gem opens. */
  playOpenEffect(): void {
    this.stopOpening();
    this.opening = after(200, () => {
      this.lights.hide(OPENING);
      this.lights.show(OPENING, 53, 53, 1, 1);
    });
  }
  private stopOpening(): void {
    if (this.opening) cancel(this.opening);
    this.opening = null;
  }

  override dispose(): void {
    this.stopOpening();
    this.lights.clear();
    this.record = null;
    this.initShow();
    super.dispose();
  }
}
defineClass('EquipmentCell', EquipmentCell);
