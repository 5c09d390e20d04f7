/*
 * Plays a hero's part of a battle report: his own actions and what others do to him. `attack`
 * opens a turn, leaps to the target if the skill is a melee one, and starts the gesture; a frame
 * event in it lands the blow or launches what flies, and the end of the gesture sends him home and
 * ends the turn, which calls the next action. Blows reach the targets through `excuteOrder`, where
 * rules turn a row into steps that `showSteps` plays in order. The turn, `curAction` and the hit
 * points in `vo` tie these callbacks together.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';
import { BuffCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { BaseRoleSoundList } from '#data/tables';
import type { BaseSkillInfo } from '#data/tables';
import { Ease } from '#engine/ease';
import type { Event } from '#engine/events';
import type { Point } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { BaseDisplayVo } from '#modules/battle/api';
import { ActorFigure } from './ActorFigure';
import { Afterimage } from './Afterimage';
import { BattleUtils } from './BattleUtils';
import { type ActionRow, type ReliveRow, type StatusRow, type TargetRow, SKILL, areFoes, isPet } from './report';
import { type Step, applyRelive, applyStatus, applyTarget } from './rules';
import { isBeam } from './Blows';
import { effectsOf } from './SkillManager';
import { Turn } from './Turn';

const { ACTION_Attack, ACTION_Beattack, ACTION_Skill, ACTION_Stand } = BattleConst;
const MELEE = 1;
/** Nearer than this nobody walks. */
const NEAR = 50;
/** Whoever falls is gone so soon. */
const FADE = 180;

/** A hero on the battlefield. He shows what the report's rows say and hands over when his action is over. */
export class BaseDisplay extends ActorFigure {
  /**
   * The kind of his current action. It picks the row in `skills`, so `attack` sets it before
   * anything that reads the skill.
   */
  attackType = 1;
  private turn: Turn | null = null;
  private targets: readonly TargetRow[] = [];
  /**
   * Keeps the fall from being played twice; `rise` clears it.
   */
  private isFallen = false;
  /**
   * Lets the waiting-for-revival effect start once in a battle; only `dispose` clears it.
   */
  private isRelived = false;
  private reliveEff: UIEffect | null = null;

  /** What is heard when he strikes with his weapon and with his skill. */
  private get blows(): { attack?: string; skill?: string } {
    const row = BaseRoleSoundList.getInfo((this.isSpecial && this.skin?.skin_no) || this.roleInfo?.role_no || '');
    return { attack: row?.attack && `${row.attack}_mp3`, skill: row?.skill && `${row.skill}_mp3` };
  }

  override init(vo: BaseDisplayVo): void {
    super.init(vo);
    App.SoundManager.prepareEffects(this.blows.attack, this.blows.skill);
  }

  private get attackSkillInfo(): BaseSkillInfo | null {
    return this.skills[this.attackType] ?? null;
  }

  // His action

  attack(row: ActionRow): void {
    const { vo } = this;
    const [kind, , hp, energy, targets] = row;
    // The new turn is made before the early exits below, because `callNext` needs one to end even
    // when he can't act.
    this.turn?.drop();
    this.turn = new Turn(
      row,
      (target) => this.land(target),
      this.announce,
      () => this.giveUp(),
    );
    this.targets = targets;
    if (!vo || !this.stage) return this.callNext();
    this.attackType = kind;
    // The report's value is cut off at 0, so -50 is kept as 0. He falls from this only when his
    // gesture is over.
    vo.hp = Math.max(0, hp);
    vo.energy = energy;
    if (!targets.length) {
      this.pBar?.setEnegy(energy);
      this.callNext();
    } else if (kind === SKILL) {
      App.BattleManager.addGrayBg(this, targets);
      this.timers.later(200, this.moveToTarget);
    } else this.moveToTarget();
  }

  private moveToTarget(): void {
    const first = App.BattleManager.getHero(this.targets[0]?.[0] ?? 0);
    // Without a first target, or with a skill that isn't melee, he strikes from where he stands.
    if (!first || this.attackSkillInfo?.skill_dis_ty !== MELEE) return this.moveToBack();
    // Far enough for the bars of both
    const reach = Math.max(110, 124 * this.roleScale) + (this.isBoss ? 30 : 0);
    // At scale 0.9 the reach is 111.6, at 0.6 the floor of 110 holds, and a boss at 1.1 gets 136.4
    // + 30 = 166.4. Facing right towards a target at 500, the first stops at 388.4. A skill goes
    // to the middle of the stage instead, at the row worked out from its targets.
    const [x, y] =
      this.attackType === SKILL
        ? [App.StageUtils.getWidth() / 2, BattleUtils.calCenterPosByHurt(this.targets)[1]]
        : [first.originalX - reach * this.dir, first.y + 2];
    if (Math.hypot(x - this.x, y - this.y) < NEAR) return this.moveToBack();
    this.leap(x, y).call(() => {
      if (this.attackType !== SKILL) App.BattleManager.posSort();
      this.moveToBack();
    });
  }

  private leap(x: number, y: number, ease = Ease.linear): Tween {
    // Laid before the tween starts, while x and y still hold the point he leaves.
    Afterimage.trail(this.role, this, { x, y }, App.BattleManager.roleLayer);
    return Tween.of(this).to({ x, y }, BattleUtils.paced(50, 20), ease);
  }

  private get flying(): string {
    // Empty when nothing flies; then the blow lands with the gesture itself.
    return effectsOf(this, this.attackSkillInfo).process;
  }

  private moveToBack(): void {
    const { attackSkillInfo, attackType } = this;
    // Each beam brings its own beginning.
    if (!isBeam(this.flying)) App.SkillManger.createHandleEffect(attackSkillInfo, this);
    if (attackType === SKILL) BattleUtils.BuffManager.removeBuff(this.place, BuffCons.JI_SHEGN);
    // Once the gesture has started, its frame event and its end carry the turn on. A refused one
    // brings neither, so the timer below stands in for both.
    if (this.play(attackType === SKILL ? ACTION_Skill : ACTION_Attack, 1)) return;
    // Whoever can't strike is still told to have struck.
    this.timers.later(BattleUtils.paced(300, 150), () => {
      this.turn?.hitAll();
      this.attackEnd();
    });
  }

  /** Whatever else is shown, a blow lands with his gesture, or flies off with it. */
  protected onFrameEvent({ data }: Event): void {
    const { turn } = this;
    // Other frame events of the clip are ignored, as are those that come when he has no turn.
    if (!turn || (data !== BattleConst.ATTACK_FRAME && data !== BattleConst.SKILL_FRAME)) return;
    if (!this.flying) return this.bloodAndBeattack();
    App.SkillManger.createProcessSkill(this.attackSkillInfo, this, this.targets, () => {
      // What still flies as his next action begins lands nothing of that one.
      if (turn === this.turn) this.bloodAndBeattack();
    });
  }

  /** The blow lands. One that strikes several times has done its work at the first; the others only show. */
  bloodAndBeattack(): void {
    const { turn, vo } = this;
    if (!turn || !vo) return;
    // `attack` has stored the new energy long before, but the bar shows it only as the blow lands.
    this.pBar?.setEnegy(vo.energy);
    if (this.attackSkillInfo?.trigger_shake === 1 && App.ShakeScreenManager.holds(this))
      App.ShakeScreenManager.shakeScreen(...(this.isBoss ? ([20, 0.5] as const) : ([10, 0.3] as const)));
    BattleUtils.playSound(this.blows[this.attackType === SKILL ? 'skill' : 'attack']);
    // The first strike applies the rows. Later ones only make foes who took damage flinch, with
    // false passed so that the shield doesn't react again.
    if (turn.isFresh) turn.hitAll();
    else
      for (const [place, , damage] of this.targets)
        if (damage > 0 && areFoes(place, this.place)) App.BattleManager.getHero(place)?.beAttack(this, false);
  }

  private land(row: TargetRow): void {
    // A pet has no figure to take the row, so only its energy is passed on, as a message.
    const [place, , , , energy] = row;
    if (isPet(place)) App.MessageCenter.dispatch(EventConst.SET_PET_ENERGY, [place, energy]);
    else App.BattleManager.getHero(place)?.excuteOrder(row, this);
  }

  /** A part of what the figure does has ended. */
  protected onMcComplete(): void {
    const { curAction } = this;
    // Standing ends a round again and again and must not count as the end of an action.
    if (curAction === ACTION_Stand || curAction === '') return;
    // Read before `curAction` changes, since it is derived from it. The change must come before
    // the death check too, which would otherwise take him for still striking.
    const wasBusy = this.isBusy;
    this.curAction = ACTION_Stand;
    if (wasBusy) {
      if (BattleUtils.isAttackDelay(this.role_no)) this.timers.later(200, this.attackEnd);
      else this.attackEnd();
    }
    // He may have been killed during his own blow; that is when his fall is made up for. Otherwise
    // stone or ice claims him before he goes back to standing.
    if (this.vo && this.vo.hp <= 0) this.deadActHandler();
    else if (!this.turnStill()) this.play(ACTION_Stand);
  }

  private attackEnd(): void {
    const { x, y, originalX, originalY } = this;
    if (x === originalX && y === originalY) this.callNext();
    else this.leap(originalX, originalY, Ease.sineIn).call(this.callNext, this);
  }

  callNext(): void {
    // After a skill the field stays dark until it is known what follows.
    if (this.attackType !== SKILL) App.BattleManager.posSort();
    Tween.removeAll(this);
    // Held in a variable, so the late timer ends the turn it belongs to and not one begun since.
    const { turn } = this;
    this.timers.later(BattleUtils.paced(200, 100), () => turn?.end());
  }

  private readonly announce = (): void => {
    // Cleared before the event goes out: a listener may start his next action at once, and that
    // turn must not be wiped.
    this.turn = null;
    this.updateHp();
    App.SendEvent.dispatchEventWith(EventConst.BATTLE_CALL_NEXT);
  };

  /** His action should have ended long ago. */
  private giveUp(): void {
    // Stops a leap half way and puts him home. The emptied action makes him no longer busy before
    // standing is asked for.
    Tween.removeAll(this);
    this.setPos(this.originalX, this.originalY);
    this.curAction = '';
    this.play(ACTION_Stand);
    this.turn?.end();
  }

  // What happens to him

  excuteOrder(row: TargetRow, attacker: BaseDisplay): void {
    const blow = {
      isPet: false,
      isFoe: areFoes(attacker.place, this.place),
      counters: BattleUtils.isKezhi(attacker, this),
    };
    if (this.vo) this.showSteps(applyTarget(this.vo, row, blow), attacker);
  }
  /** The same from a pet. */
  petOrder(row: TargetRow): void {
    if (this.vo) this.showSteps(applyTarget(this.vo, row, { isPet: true, isFoe: false, counters: false }));
  }

  doPreAction(row: StatusRow): void {
    if (this.vo) this.showSteps(applyStatus(this.vo, row));
  }

  private showSteps(steps: Step[], attacker?: BaseDisplay): void {
    // Steps are played in the order given. Those from a pet or a status row have no attacker, so a
    // strike then shows no hit effect, and a step of none of the named kinds is a death.
    const buffs = BattleUtils.BuffManager;
    for (const step of steps) {
      if (step.do === 'number') App.BloodManager.createBloodItem(this, this.dir, step.value, step.kind, step.low);
      else if (step.do === 'heal') App.BattleManager.flash('b_1001', this);
      else if (step.do === 'cleanse') this.addChild(new UIEffect(`skillbuff_${BuffCons.JING_HUA}`, 1));
      else if (step.do === 'add') buffs.addBuff(this, step.effect, step.value, step.rounds);
      else if (step.do === 'remove') buffs.removeBuff(this.place, step.effect);
      else if (step.do === 'bars') this.updateHp();
      else if (step.do === 'struck') this.beAttack(attacker ?? null);
      else this.deadActHandler(attacker);
    }
  }

  updateHp(): void {
    if (!this.vo) return;
    this.pBar?.setHp(this.vo.hp);
    this.pBar?.setEnegy(this.vo.energy);
  }

  /** He flinches; pets strike without an effect of their own here. */
  beAttack(attacker: BaseDisplay | null, first = true): void {
    if (!this.stage) return;
    if (attacker) {
      const { hit } = effectsOf(attacker, attacker.attackSkillInfo);
      if (hit) App.SkillManger.createEffect(hit, this, attacker);
    }
    // May be refused, for instance while he strikes or is frozen; the hit effect and the shield's
    // answer are shown all the same.
    this.play(ACTION_Beattack, 1);
    if (attacker && first) this.huDunBeAttack();
  }

  /**
   * Called again by `onMcComplete` if he was busy, as his hit points are still 0. The part after
   * the removal therefore runs twice in that case and has to bear it.
   */
  deadActHandler(killer?: BaseDisplay): void {
    // He ends his own blow first.
    if (!this.isBusy) {
      const skill = killer?.skills[SKILL];
      if (skill?.skill_dis_ty === 2 && BattleUtils.isMelsanSkill(skill.skill_id))
        this.timers.later(300, this.dieRemove);
      else this.dieRemove();
    }
    if (this.role) this.role.alpha = 1;
    this.dropHolds();
    this.dropBuffs(false);
    BattleUtils.BuffManager.forget(this.place, BuffCons.PETRIFACTION, BuffCons.FROZEN);
    if (this.isRelived || !BattleUtils.canRelife(this.place)) return;
    this.isRelived = true;
    // Kept in the field so that `relive` or `dispose` can take it away.
    this.reliveEff = App.BattleManager.flash('re_002', this.home, -1);
  }

  /** Whoever falls to an answer to his own blow still leaps back there. */
  private get home(): Point {
    return { x: this.originalX, y: this.originalY };
  }

  private dieRemove(): void {
    // The removal can be delayed, so the hit points are checked again: whoever was healed in the
    // meantime stays.
    if (!this.stage || this.isFallen || (this.vo && this.vo.hp > 0)) return;
    this.isFallen = true;
    App.BattleManager.flash('d01', this.home);
    if (this.pBar) this.pBar.visible = false;
    const { role } = this;
    if (!role?.stage) return this.leave();
    Tween.removeAll(role);
    Tween.of(role).to({ alpha: 0 }, FADE).call(this.leave, this);
  }
  private leave(): void {
    // Only leaves the stage and isn't disposed of, so `rise` can bring the same object back.
    this.parent?.removeChild(this);
  }

  relive(row: ReliveRow): void {
    this.reliveEff?.dispose();
    this.reliveEff = null;
    if (!this.vo) return;
    applyRelive(this.vo, row);
    this.updateHp();
    this.rise();
    App.BattleManager.flash('re_001', this);
    this.curAction = '';
    this.play(ACTION_Stand);
  }

  private rise(): void {
    this.isFallen = false;
    // Stops a fade still running, which would otherwise end in `leave` and take him off the stage
    // again.
    Tween.removeAll(this.role);
    if (this.role) this.role.alpha = 1;
    if (this.pBar) this.pBar.visible = true;
    App.BattleManager.roleLayer?.addChild(this);
  }

  /** Healed after his fall he stands again as he has his turn. */
  comeBack(): void {
    if (this.vo && this.vo.hp > 0 && (this.isFallen || !this.stage)) this.rise();
  }

  /** Ready for the next battle. */
  override dispose(): void {
    this.turn?.drop();
    this.turn = null;
    this.targets = [];
    this.isFallen = this.isRelived = false;
    this.reliveEff?.dispose();
    this.reliveEff = null;
    super.dispose();
    // Comes last: the pool may hand him out again, so he has to be cleared by then.
    ObjectPool.push(this);
  }
}
defineClass('BaseDisplay', BaseDisplay);
