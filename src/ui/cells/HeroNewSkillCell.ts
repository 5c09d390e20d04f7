import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { Box } from '#engine/Node';
import { HeroSkillCell, type SkillVo } from './HeroSkillCell';
import type { Parts } from '#engine/parts';
import type { HeroNewSkillCellSkin } from './HeadSkins';

export interface HeroNewSkillCell extends Parts<typeof HeroNewSkillCellSkin> {}

/** The skill icon of the hero screen. The tutorial waits for a touch on it. */
export class HeroNewSkillCell extends HeroSkillCell {
  constructor(tapShowTip = false, tipX = 80, tipY = 400, showParent?: Box) {
    super(tapShowTip, tipX, tipY, showParent, 'HeroNewSkillCellSkin');
  }

  override initView(tapShowTip?: boolean, tipX?: number, tipY?: number, showParent?: Box): void {
    super.initView(tapShowTip, tipX, tipY, showParent);
    this.iconBg.visible = false;
  }

  override get vo(): SkillVo | null {
    return super.vo;
  }
  override set vo(vo: SkillVo | null) {
    super.vo = vo;
    if (vo) this.iconBg.visible = true;
  }

  protected override fitLevel(): void {}

  protected override onPress(): void {
    super.onPress();
    if (!this.record || !GlobalData.dataguideToComposeMelSanisstart) return;
    App.GuideUtils.hide();
    App.SendEvent.dispatchEventWith(GameEvent.GUIDE_START_2);
  }
}
defineClass('HeroNewSkillCell', HeroNewSkillCell);
