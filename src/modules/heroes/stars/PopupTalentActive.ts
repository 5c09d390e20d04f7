import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { HeroVo } from '#data/HeroVo';
import { BaseSkillList } from '#data/tables';
import type { Parts } from '#engine/parts';
import type { HeroInfoController } from '#modules/heroes/info/HeroInfoController';
import { skillText } from '#ui/alerts/HeroSkillTip';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import type { PopupTalentActiveSkin } from './TalentSkins';
import { drawSkill } from './drawing';

export interface TalentChoice {
  urid: number;
  skill_id: number;
  /** The stars that open it: 11 to 14. */
  skill_quality: number;
  heroVo: HeroVo;
}

export interface PopupTalentActive extends Parts<typeof PopupTalentActiveSkin> {}

/** Asks before a point is spent on a talent. */
export class PopupTalentActive extends PopUp<HeroInfoController> {
  protected override readonly skinFile = 'PopupTalentActiveSkin';
  private choice: TalentChoice | null = null;

  override initUI(): void {
    super.initUI();
    wrapText(this.descTxt);
    this.whenReady(this.noBtn, () => this.leave());
    this.whenReady(this.yesBtn, () => {
      const { choice } = this;
      if (choice) this._controller.proxy.req10641(choice.urid, choice.skill_quality, choice.skill_id);
      this.leave();
    });
  }

  override open(choice: TalentChoice): void {
    super.open();
    this.choice = choice;
    const skill = BaseSkillList.getInfo(choice.skill_id);
    this.descTxt.runs = skill ? BaseMessagesList.getParser(skillText(skill)) : [];
    drawSkill(this.skillC, choice.skill_id);
    this.skillC.childrenTakeTouch = false;
  }

  override close(): void {
    super.close();
    this.choice = null;
    GlobalData.cacheGroupChildren(this.skillC);
  }
}
defineClass('PopupTalentActive', PopupTalentActive);
