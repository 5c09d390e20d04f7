/*
 * Draws one talent of a hero and decides what a touch on it does. The panel hands over the skill
 * through `vo` and the hero through `fullHeroInfo`, then calls `setLock` and `SetActive`; the
 * offer has to come after the skill, since each new `vo` takes it back. A touch opens the window
 * that activates the talent or shows a tip, with the stars it waits for when the hero has too few.
 * The tier is read from the cell's name, so the skin must set that name.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { toast } from '#core/toast';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { HeroVo } from '#data/HeroVo';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Picture } from '#engine/Picture';
import { defineKind } from '#engine/theme';
import { HeroSkillCell, type SkillVo } from '#ui/cells/HeroSkillCell';
import type { TalentChoice } from './PopupTalentActive';
import { FIRST_STARS } from './talents';

const PULSE = 500;
/** "Opens at 11 stars" and the three after it. */
const OPENS_AT = words.opensAtStars23130;

export interface TalentCell {
  addicon: Picture;
  lockImg: Picture;
}

/**
 * A talent of a hero, which a touch explains or, when its turn has come, offers. The cells are named "Skill1_1" to
 * "Skill3_2" by tier and side, and "Skill4".
 */
export class TalentCell extends HeroSkillCell {
  /**
   * While this is null a touch does nothing, so it has to be set along with `vo`.
   */
  fullHeroInfo: HeroVo | null = null;
  isCanActive = false;

  constructor() {
    super(false, 80, 400, undefined, 'TalentCellSkin');
  }

  /** It keeps the place that its skin gives it. */
  protected override asNew(): void {}

  /**
   * Repeated here because a class that overrides only the setter would read as undefined.
   */
  override get vo(): SkillVo | null {
    return this.record;
  }
  override set vo(vo: SkillVo | null) {
    // Talents open by stars, not by tiers.
    this.qualitylv = Infinity;
    super.vo = vo;
    this.SetActive(false);
  }

  /**
   * "Skill2_1" gives 2 and "Skill4" gives 4; a name without a digit at that place gives 0.
   */
  private get tier(): number {
    return Number(this.name.charAt('Skill'.length)) || 0;
  }

  /** Whether it can be chosen now. */
  SetActive(can: boolean): void {
    this.isCanActive = can;
    const { addicon } = this;
    App.EffectUtils.stopFlicker(addicon);
    Object.assign(addicon, { visible: can, scaleX: 1, scaleY: 1, alpha: 1 });
    if (can) App.EffectUtils.startFlickerAdd(addicon, PULSE);
    // `setLock` writes the same condition, so the lock comes out right whichever of the two runs
    // last.
    this.lockImg.visible = this.isLocked && !can;
  }
  override setLock(locked: boolean): void {
    this.isLocked = locked;
    this.levelBg.alpha = this.levelTxt.alpha = locked ? 0.5 : 1;
    this.icon.alpha = locked ? 0.45 : 1;
    this.iconLockBg.alpha = locked ? 0.5 : 1;
    this.lockImg.visible = locked && !this.isCanActive;
  }

  protected override onPress(): void {
    const { record: vo, fullHeroInfo: hero } = this;
    if (!vo || !hero) return;
    App.SoundManager.playEffect('common_1_mp3');
    if (this.isCanActive) {
      this.offer(vo, hero);
      return;
    }
    const stars = FIRST_STARS + this.tier - 1;
    // A locked talent whose stars are reached gets a tip without a reason. For tier 3 the limit is
    // FIRST_STARS + 2 and the message OPENS_AT + 2.
    const isShut = this.isLocked && hero.quality_lv < stars;
    const reason = isShut ? BaseMessagesList.getMessage(OPENS_AT + this.tier - 1) : null;
    App.AlertManger.showSkillTip(vo, isShut, this.tipX, this.tipY, this.showParent, reason);
  }
  private offer({ skill_id }: SkillVo, heroVo: HeroVo): void {
    if (heroVo.talent_num < 1) {
      toast(BaseMessagesList.getMessage(words.youHaveNoTalent416000));
      return;
    }
    const choice: TalentChoice = { urid: heroVo.urid, skill_id, skill_quality: FIRST_STARS + this.tier - 1, heroVo };
    App.ViewManager.open(ViewConst.PopupTalentActive, choice);
  }

  override initNull(): void {
    super.initNull();
    this.SetActive(false);
    this.fullHeroInfo = null;
  }
  destroy(): void {
    this.initView();
    this.record = null;
  }
  override dispose(): void {
    this.destroy();
    super.dispose();
  }
}
defineClass('TalentCell', TalentCell);
defineKind('talentCell', TalentCell);
