/*
 * Draws a hero's talent tree with the way to the next star, and asks the server to take the
 * talents back. `initView` prepares empty cells, and `updateView` redraws them from the hero's
 * data: skill, lock, offer, path and slots. A talent is activated in the window that its cell
 * opens, and heroes are chosen in the breakthrough window, so a touch on the slots here leads
 * there. An answer about an activated talent plays a sound and an effect on its cell.
 */
import { effects } from '#core/effects';
import { onTap } from '#core/taps';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { ChildPanel } from '#core/ComponentBase';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { GameEvent } from '#data/GameEvent';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseSkillList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { Parts } from '#engine/parts';
import type { HeroInfoController } from '#modules/heroes/info/HeroInfoController';
import type { TalentReply } from '#modules/heroes/info/HeroInfoProxy';
import { say } from '#ui/alerts/say';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { RESET_DIAMONDS } from '#data/starMaterials';
import { MaterialSlots } from './MaterialSlots';
import './TalentCell';
import type { TalentCell } from './TalentCell';
import type { TalentUpgradeSkin } from './TalentSkins';
import { needsOf } from './slots';
import { TIERS, hasSpent, talentsOf } from './talents';

/**
 * Below this many stars `updateView` stops before it draws the tree.
 */
const BREAKTHROUGH = 10;
/** The last talent, in what the server answers. */
const LAST = 14;

export interface TalentUpgradePanel extends Parts<typeof TalentUpgradeSkin> {}

/** The talents of a hero of ten stars and more, and the way to the next star. */
export class TalentUpgradePanel extends ChildPanel<HeroInfoController> {
  vo: HeroVo | null = null;
  /** The cells of each tier; the last talent stands alone. */
  talentSkillItems: TalentCell[][] = [];
  readonly slots: MaterialSlots;
  private readonly cleanup = new Cleanup(this);

  constructor(controller: HeroInfoController) {
    super(controller);
    this.skinName = 'TalentUpgradeSkin';
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false });
    this.bgImg.source = 'role_talentbg_jpg';
    this.talentSkillItems = [
      [this.skill_item1_1, this.skill_item1_2],
      [this.skill_item2_1, this.skill_item2_2],
      [this.skill_item3_1, this.skill_item3_2],
      [this.skill_item4],
    ];
    // What they show is chosen in the window of the breakthrough.
    const breakthrough = (): void => void (this.vo && App.ViewManager.open(ViewConst.TalentOperView, this.vo));
    this.slots = new MaterialSlots(this.slotC, breakthrough);
    onTap(this.talentBtn, breakthrough, 300);
    onTap(this.resetBtn, () => this.reset(), 300);
    this.cleanup.event(GameEvent.TALENT_ACTIVE_UPDATE, this.play1114);
  }

  private get cells(): TalentCell[] {
    return this.talentSkillItems.flat();
  }

  initView(): void {
    for (const cell of this.cells) {
      cell.initView(true, 320, -60, this);
      cell.vo = null;
      cell.hideLevelTxt();
    }
  }

  updateView(hero: HeroVo | null): void {
    const role = hero && BaseRoleList.getInfo(hero.role_id);
    // Set before the early return, so that a missing hero, or one without a next star, hides the
    // breakthrough too.
    this.breakC.visible = Boolean(role && role.next_role_id > 0);
    if (!role || hero.quality_lv < BREAKTHROUGH) return;
    this.vo = hero;
    const { talent_num: points } = hero;
    this.pointTxt.text = messageWith(words.talentPoints315903, points);
    const { choices, last, open, isActive } = talentsOf(role, hero);
    // The last talent is wrapped in a list so that it passes through the same loop as the choices.
    [...choices, [last]].forEach((talents, at) => {
      const tier = at + 1;
      talents.forEach((talent, side) => {
        const cell = this.talentSkillItems[at]?.[side];
        if (!cell) return;
        this.setSkillItem(cell, talent, hero);
        cell.setLock(!isActive(talent));
        // Must come after `setSkillItem`, since a new `vo` takes the offer back. With 1 point and
        // tier 2 open, the talents of tier 2 are offered and no others; with 0 points none is.
        cell.SetActive(tier === open && points > 0 && talent > 0 && !isActive(talent));
      });
      if (tier <= TIERS) this.drawPath(tier, tier < open, isActive(talents[0] ?? 0));
    });
    // Without a next star the tree has the tab for itself.
    this.treeHome.bottom = this.breakC.visible ? 228 : 40;
    this.slots.show(hero, role.next_role_id > 0 ? needsOf(role) : []);
  }

  /** To the chosen talent, and on to the next tier. */
  private drawPath(tier: number, isDone: boolean, isLeft: boolean): void {
    // In the order up, down, on. A finished tier with the lower talent gives false, true, true; an
    // unfinished one lights nothing.
    [isDone && isLeft, isDone && !isLeft, isDone].forEach((shown, at) => {
      const line = this.part(`line${tier}_${at + 1}`);
      if (line) line.visible = shown;
    });
  }

  private setSkillItem(cell: TalentCell, id: number, hero: HeroVo): void {
    const skill = id > 0 ? BaseSkillList.getInfo(id) : undefined;
    cell.vo = skill ?? null;
    // An empty cell gets no hero either, which keeps it from reacting to a touch.
    cell.fullHeroInfo = skill ? hero : null;
    if (!skill) cell.hideLevelTxt();
  }

  private play1114({ data }: Event<TalentReply>): void {
    // Compared as text, so that a number and a string of the same id match. Answers about another
    // hero play nothing here.
    if (!data || String(data.a) !== String(this.vo?.urid)) return;
    const isIt = (cell: TalentCell): boolean => Number(cell.vo?.skill_id) === Number(data.d);
    // `e` alone points to the last cell; the others are found by the id of their skill.
    const cell = Number(data.e) === LAST ? this.skill_item4 : this.cells.find(isIt);
    if (!cell) return;
    App.SoundManager.playEffect('common_3_mp3');
    // The cells are children of `treeC` as well, so their coordinates hold for the effect. 42 is
    // half of a cell's 84: the cell at 42, 14 gets its effect at 84, 56.
    this.treeC.addChild(Object.assign(new UIEffect(effects.raisedSkill, 1), { x: cell.x + 42, y: cell.y + 42 }));
  }

  private reset(): void {
    // Held in a local, so that the agreement, which comes later, resets the hero that was asked
    // about even if the panel shows another by then.
    const { vo } = this;
    if (!vo) return;
    if (!hasSpent(vo)) say(words.theresNoTalentTo23143);
    else if (GlobalData.selfRoleVo.diamond < RESET_DIAMONDS) say(words.notEnoughDiamonds21032);
    else whenAgreed(words.resetAllTalentsOf23142, () => this._controller?.proxy.req10643(vo.urid));
  }

  override dispose(): void {
    this.cleanup.run();
    for (const cell of this.cells) cell.destroy();
    // Walks over a copy, because disposing an effect may take it out of `children` during the
    // loop.
    for (const child of [...this.treeC.children]) if (child instanceof UIEffect) child.dispose();
    this.slots.dispose();
    this.vo = null;
    super.dispose();
  }
}
defineClass('TalentUpgradePanel', TalentUpgradePanel);
