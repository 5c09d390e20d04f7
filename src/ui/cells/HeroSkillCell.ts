import { onHold } from '#core/taps';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import type { Box } from '#engine/Node';
import type { SkillOfTip } from '#ui/alerts/HeroSkillTip';
import { BaseCell } from './BaseCell';
import type { Parts } from '#engine/parts';
import type { HeroSkillCellSkin } from './HeadSkins';

/** A row of the skill table, with the level and state of whoever has it (`skillOf`). */
export interface SkillVo extends SkillOfTip {
  skill_no_icon: string;
  skill_level?: number;
  skill_is_active?: number;
}

export interface HeroSkillCell extends Parts<typeof HeroSkillCellSkin> {}

/** Skills that are had, as against those only shown. */
const ACTIVE = 2;

/** The icon of a skill. While a finger rests on it, it is explained. */
export class HeroSkillCell extends BaseCell<SkillVo> {
  /** The tier of its hero, which opens the skill. */
  qualitylv = 0;
  isPet = false;
  isHeroCollect = false;
  curLockLv = 0;
  unlockLv = 0;
  tipX = 80;
  tipY = 400;
  showParent: Box = LayerManager.UI_Tips;
  protected isLocked = false;
  private isExplained = false;
  private unhook = (): void => {};

  constructor(tapShowTip = false, tipX = 80, tipY = 400, showParent?: Box, skinName = 'HeroSkillCellSkin') {
    super(skinName);
    this.initView(tapShowTip, tipX, tipY, showParent);
  }

  initView(tapShowTip = false, tipX = 80, tipY = 400, showParent: Box = LayerManager.UI_Tips): void {
    this.isPet = this.isHeroCollect = false;
    this.asNew();
    this.levelBg.visible = this.levelTxt.visible = true;
    this.initNull();
    this.unhook();
    Object.assign(this, { tapShowTip, tipX, tipY, showParent });
    if (tapShowTip) this.unhook = onHold(this, (isHeld) => (isHeld ? this.onPress() : this.onRelease()));
  }

  override get vo(): SkillVo | null {
    return this.record;
  }
  override set vo(vo: SkillVo | null) {
    this.record = vo;
    this.icon.source = '';
    this.levelTxt.text = '';
    if (!vo) return;
    const level = Number(vo.skill_level) || 0;
    const isActive = Number(vo.skill_is_active) === ACTIVE;
    this.levelTxt.text = String(level);
    this.levelBg.visible = this.levelTxt.visible =
      (level > 1 && isActive) || (level > 0 && (this.isPet || this.isHeroCollect));
    this.fitLevel(level);
    this.icon.source = vo.skill_no_icon;
    this.setLock(
      isActive &&
        (this.isHeroCollect ? this.curLockLv < this.unlockLv : this.qualitylv < Number(vo.ability_step_limit || 0)),
    );
  }

  /** The badge is as wide as its digits need. */
  protected fitLevel(level: number): void {
    this.levelBg.width = level < 10 ? 28 : level < 100 ? 40 : 50;
    this.levelTxt.width = this.levelBg.width - 4;
  }

  setLock(locked: boolean): void {
    this.isLocked = this.iconLockBg.visible = locked;
    this.levelBg.alpha = this.levelTxt.alpha = locked ? 0.5 : 1;
    this.icon.alpha = locked ? 0.6 : 1;
  }
  hideLevelTxt(): void {
    this.levelBg.visible = this.levelTxt.visible = false;
  }
  initNull(): void {
    this.icon.source = '';
    this.levelTxt.text = '';
    this.setLock(false);
  }

  protected onPress(): void {
    const { record: vo, isLocked, tipX, tipY, showParent } = this;
    if (!vo) return;
    this.isExplained = true;
    if (this.isHeroCollect) App.AlertManger.showSkillTip(vo, isLocked, tipX, tipY, showParent, null, this.unlockLv);
    else App.AlertManger.showSkillTip(vo, isLocked, tipX, tipY, showParent);
  }
  private onRelease(): void {
    this.isExplained = false;
    if (this.record) App.AlertManger.hideSkillTip();
  }

  override dispose(): void {
    this.unhook();
    // The finger still rests on it: nobody would tell the explanation to go.
    if (this.isExplained) App.AlertManger.quickhideSkillTip();
    this.isExplained = false;
    this.record = null;
    this.showParent = LayerManager.UI_Tips;
    this.initNull();
    super.dispose();
  }
}
defineClass('HeroSkillCell', HeroSkillCell);
