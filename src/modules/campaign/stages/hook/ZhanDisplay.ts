/*
 * Plays one fighter of the idle battle and carries his blow from the start to the landing. `init`
 * dresses a pooled figure, `attack` picks a target and may run up to it, and `strike` settles
 * whether effect, figure or missile releases the hit. The function from `hitter` then calls the
 * target's `beAttack`. Events of the clip drive the rest: a label in mid-swing releases the blow,
 * and the end of the action sends the fighter home. Since instances are used again, late callbacks
 * compare `life` before they act.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';
import { EventConst } from '#data/EventConst';
import type { BaseRoleInfo, BaseRoleSkinInfo, BaseSkillInfo } from '#data/tables';
import { BaseRoleList, BaseRoleSkinList } from '#data/tables';
import { Ease } from '#engine/ease';
import type { Event } from '#engine/events';
import { MovieClip } from '#engine/MovieClip';
import { Box } from '#engine/Node';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import { BattleUtils, HALO_SKINS, SPECIAL_SKIN } from '#modules/battle/api';

const { ACTION_Attack, ACTION_Beattack, ACTION_Stand, ACTION_Walk, ATTACK_FRAME, SKILL_FRAME } = BattleConst;
const MELEE = 1;
/** One who stands so near strikes from where he is. */
const REACH = 50;
const DASH = 50;
/**
 * Places up to 4 are on the left side, but a blow costs hit points only when it comes from places
 * up to 3.
 */
const LAST_LEFT_PLACE = 4;
const LAST_HERO_PLACE = 3;

/** What releases the blow: the effect that it begins with, the attacker's own movement, or what he throws. */
export enum HitBy {
  /**
   * The hitter hangs on the effect's own frame event, so `onLabel` does nothing for this kind.
   */
  Effect = 0,
  Figure = 1,
  /**
   * The figure's label merely launches it; the hit follows when the manager's timer is up.
   */
  Missile = 2,
}

/** A fighter of the idle battle. It comes from the pool and begins a new life with each `init`. */
export class ZhanDisplay extends Box {
  roleId = 0;
  place = 0;
  skinId = 0;
  isLeft = true;
  dir = 1;
  roleScale = 0.9;
  roleH = 0;
  hp = 0;
  isDead = false;
  /**
   * Home, where `goHome` returns to after a blow.
   */
  originalX = 0;
  originalY = 0;
  curAction = '';
  standFrameNum = 1;
  walkFrameNum = 10;
  roleAttackFrameType = HitBy.Effect;
  beAttackObj: ZhanDisplay | null = null;
  roleInfo: BaseRoleInfo | null = null;
  attackInfo: BaseSkillInfo | null = null;
  /** What the last life has left behind is told by it. */
  life = 0;
  /** A skin whose effects replace the hero's. */
  ownEffects: BaseRoleSkinInfo | null = null;
  readonly role = new MovieClip();
  private readonly shadow = new Picture();
  private skinEfffect: UIEffect | null = null;

  constructor() {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    Object.assign(this.shadow, { source: 'shadow', width: 110, height: 34, originX: 55, originY: 17 });
    this.addChild(this.shadow);
    this.addChild(this.role);
    this.role.addEventListener('loop', this.onActionEnd, this);
    this.role.addEventListener('frameEvent', this.onLabel, this);
  }

  /**
   * Sets neither position nor home. The caller gives both with `setPos` and `setOriginal` before
   * the fighter acts.
   */
  init(roleId: number, place: number, skinId: number): void {
    this.life += 1;
    Object.assign(this, { roleId, place, skinId, isDead: false, beAttackObj: null, alpha: 1, visible: true });
    this.isLeft = place <= LAST_LEFT_PLACE;
    this.dir = this.isLeft ? 1 : -1;
    this.roleScale = GlobalData.isPad ? 0.7 : 0.9;
    // One hero's blow takes one point, so this is also the number of such blows that fells an
    // enemy.
    this.hp = App.MathUtils.random(2, 5);
    this.roleInfo = BaseRoleList.getInfo(roleId) ?? null;
    this.attackInfo = BaseRoleList.getSkills(roleId)['1'] ?? null;
    const skin = (skinId > 0 && BaseRoleSkinList.getInfo(skinId)) || null;
    this.ownEffects = skin?.type === SPECIAL_SKIN ? skin : null;
    this.roleH = ((this.ownEffects ?? this.roleInfo)?.m_height ?? 0) * this.roleScale;
    // Needs `roleScale` and `dir` from above. A skin's art goes before the role's own; with
    // neither, the clip stays empty and `play` answers false.
    this.dress(skin?.skin_no || this.roleInfo?.role_no || '');
    if (!HALO_SKINS.has(skinId)) return;
    this.skinEfffect = new UIEffect(`Halo_${skinId}`, -1);
    this.addChildAt(this.skinEfffect, 0);
  }

  private dress(art: string): void {
    const { role } = this;
    role.movieClipData = art ? App.ResourceUtils.getMCDataByHeroNo(art, 1) : null;
    role.scaleX = this.roleScale * this.dir;
    role.scaleY = this.roleScale;
    this.standFrameNum = BattleUtils.getFrameNum(ACTION_Stand, role.frameLabels) + 1;
    // These counts serve as frame rates. When the walk gives 0, the 10 stands in and `play` runs
    // it at 16.
    this.walkFrameNum = BattleUtils.getFrameNum(ACTION_Walk, role.frameLabels) || 10;
    this.curAction = '';
    this.play(ACTION_Stand);
  }

  get m_height(): number {
    return this.roleInfo?.m_height ?? 0;
  }

  setPos(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }
  setOriginal(x: number, y: number): void {
    this.originalX = x;
    this.originalY = y;
  }

  /** False when the figure can't do it, or was never drawn. */
  play(action: string, times = -1): boolean {
    const { role } = this;
    // `curAction` must stay as it was on failure, because `onLabel` and `onActionEnd` judge the
    // clip's events by it.
    if (!role.movieClipData || !role.playFrom(action, times)) return false;
    this.curAction = action;
    if (action === ACTION_Stand) role.frameRate = this.standFrameNum;
    else if (action === ACTION_Walk) role.frameRate = this.walkFrameNum + 6;
    else role.frameRate = BattleUtils.FRAME;
    return true;
  }

  /** Marches on the spot while the land passes by. */
  march(): void {
    this.goHome();
    this.play(ACTION_Walk);
  }

  /** Walks in from the side. */
  walkHome(ms: number, onArrival: () => void): void {
    this.play(ACTION_Walk);
    // Moves x alone, so y must be the home's already. `dispose` removes the tween and with it the
    // arrival.
    Tween.of(this)
      .to({ x: this.originalX }, ms)
      .call(() => {
        this.play(ACTION_Stand);
        onArrival();
      });
  }

  attack(): void {
    const target = App.ZhanYiManager.findBeAttacker(this);
    if (!target) return;
    this.beAttackObj = target;
    Tween.removeAll(this);
    // With a home at 400, a figure 100 wide and a scale of 0.9, a hero stops at 310 and an enemy,
    // whose `dir` is -1, at 490. The target's home is used for x because the target may be on a
    // run itself.
    const x = target.originalX - this.role.width * this.roleScale * this.dir;
    // Two further down than the target, so that `posSort` draws the attacker in front.
    const y = target.y + 2;
    if (this.attackInfo?.skill_dis_ty === MELEE && Math.hypot(x - this.x, y - this.y) >= REACH)
      Tween.of(this).to({ x, y }, DASH).call(this.strike, this);
    else this.strike();
  }

  private strike(): void {
    const { ownEffects, attackInfo } = this;
    const manager = App.ZhanYiManager;
    manager.posSort();
    const missile = (ownEffects ? ownEffects.skill_process_eno_1 : attackInfo?.process_effect_no) || '';
    const start = (ownEffects ? ownEffects.skill_hangup_eno_1 : attackInfo?.skill_eno_1) || '';
    if (missile) {
      this.roleAttackFrameType = HitBy.Missile;
      // Gets no hitter, since the missile brings the blow; otherwise the target would be struck
      // twice.
      if (start && !missile.startsWith('radial')) manager.createHandleEffect(attackInfo, this, null);
    } else {
      // When no effect could be shown, the answer is false and the figure's label has to release
      // the blow.
      const isTold = start !== '' && manager.createHandleEffect(attackInfo, this, this.hitter());
      this.roleAttackFrameType = isTold ? HitBy.Effect : HitBy.Figure;
    }
    if (this.play(ACTION_Attack, 1)) return;
    // Without a figure nobody would tell of the blow.
    if (this.roleAttackFrameType !== HitBy.Effect) this.hitter()();
    // Without the attack there is no end of an action to send him back.
    this.goHome();
  }

  /** Delivers this blow, unless either of the two has left the field since. */
  private hitter(): () => void {
    // Both lives are noted now and compared on landing. `init` and `dispose` each add one: a blow
    // begun in life 1 finds 2 after the target has gone and 3 once it fights again, and is
    // dropped.
    const { life, beAttackObj: target } = this;
    const targetLife = target?.life;
    return () => {
      if (target && this.life === life && target.life === targetLife && !target.isDead) target.beAttack(this);
    };
  }

  private onLabel({ data }: Event): void {
    const { beAttackObj, roleAttackFrameType } = this;
    if (this.curAction !== ACTION_Attack || !beAttackObj || (data !== ATTACK_FRAME && data !== SKILL_FRAME)) return;
    if (roleAttackFrameType === HitBy.Figure) this.hitter()();
    else if (roleAttackFrameType === HitBy.Missile)
      App.ZhanYiManager.createProcessSkill(this.attackInfo, this, [this.hitter(), beAttackObj]);
  }

  private onActionEnd(): void {
    // Standing and walking loop as well, and must go on undisturbed.
    if (this.curAction !== ACTION_Attack && this.curAction !== ACTION_Beattack) return;
    this.play(ACTION_Stand);
    this.goHome();
  }

  private goHome(): void {
    const { originalX: x, originalY: y } = this;
    if (this.x === x && this.y === y) return;
    App.ZhanYiManager.posSort();
    // A run towards the enemy that is still going would pull against the way back.
    Tween.removeAll(this);
    Tween.of(this).to({ x, y }, DASH, Ease.sineIn);
  }

  /** Only heroes' blows count: they never fall themselves. */
  beAttack(attacker: ZhanDisplay): void {
    if (this.isDead) return;
    if (attacker.place <= LAST_HERO_PLACE) this.hp -= 1;
    const { ownEffects, attackInfo } = attacker;
    const effect = (ownEffects ? ownEffects.skill_hit_eno_1 : attackInfo?.skill_eno_2) || '';
    if (effect) App.ZhanYiManager.createEffect(effect, this);
    // Being hit replaces the attack, so a blow whose label has not come yet is lost: `onLabel`
    // sees another action.
    if (this.hp > 0) this.play(ACTION_Beattack, 1);
    else this.fall();
  }

  private fall(): void {
    // The parent is read before `dispose` detaches the figure; the last effect needs it.
    const { x, y, parent, place } = this;
    this.isDead = true;
    // `dispose` does not take the fighter off the manager's list, so this has to.
    App.ZhanYiManager.removeHero(place);
    parent?.addChild(Object.assign(new UIEffect('d01', 1), { x, y }));
    this.dispose();
    App.SendEvent.dispatchEventWith(EventConst.ZHAN_DROP_GOLD, false, [x, y]);
  }

  /** Back to the pool. Nothing that was still to come may reach its next life. */
  dispose(): void {
    this.life += 1;
    Tween.removeAll(this);
    // The bubble is a child of the figure and would otherwise go into the pool with it.
    App.HeroTipsCompnent.leave(this);
    this.role.stop();
    this.role.movieClipData = null;
    this.skinEfffect?.dispose();
    this.skinEfffect = null;
    this.beAttackObj = this.roleInfo = this.attackInfo = this.ownEffects = null;
    this.curAction = '';
    this.parent?.removeChild(this);
    // Comes last, when nothing of this life is attached any more.
    ObjectPool.push(this);
  }
}
defineClass('ZhanDisplay', ZhanDisplay);
