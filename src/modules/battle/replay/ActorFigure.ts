/*
 * Sets a fighter up at his place on the battlefield and keeps the drawn figure in step with his
 * action. `init` turns the display data into side, position, scale, art and bar, then two chained
 * timers bring him in: first the entrance effect, then figure, shadow, bar and halo together.
 * Actions go through `play`, which records the one it started in `curAction`; the frame rate and
 * the busy check are read from there. `dispose` clears this again but keeps the clip and the
 * shadow, so a later `init` can use the same object.
 */
import { effects } from '#core/effects';
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';
import { BaseRoleList, BaseRoleSkinList, BaseSceneItemsList } from '#data/tables';
import type { BaseRoleInfo, BaseRoleSkinInfo, BaseSkillInfo } from '#data/tables';
import type { Event } from '#engine/events';
import { MovieClip } from '#engine/MovieClip';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import type { BaseDisplayVo } from '#modules/battle/api';
import { fightKind } from '#modules/battle/kinds';
import { ActorStates } from './ActorStates';
import { BattleUtils } from './BattleUtils';
import { HALO_SKINS, SPECIAL_SKIN } from './fighterArt';
import { HpBar } from './HpBar';
import { isRightSide } from './report';

const { ACTION_Beattack, ACTION_Stand, BATTLE_SPEED2 } = BattleConst;
const BOSS_ITEM = 2;

/** A tablet is low: the rows stand closer there, between the round and what is shown of both sides. */
const padRow = (y: number): number => 760 + (y - 770) * 0.82;

/** The part of a fighter that stands at its place: figure, shadow, bar, halo, and how they come. */
export abstract class ActorFigure extends ActorStates {
  vo: BaseDisplayVo | null = null;
  place = 0;
  dir = 1;
  isBoss = false;
  roleScale = 0.9;
  originalX = 0;
  originalY = 0;
  roleInfo: BaseRoleInfo | null = null;
  protected skin: BaseRoleSkinInfo | null = null;
  protected skills: Partial<Record<string, BaseSkillInfo>> = {};
  protected role_no = '';
  /**
   * Taken from the stand labels of the current art in `dress`; `setSpeed` builds its frame rates
   * on it.
   */
  private standFrames = 0;
  private readonly shadow = new Picture();
  private skinEfffect: UIEffect | null = null;
  protected readonly timers = new Cleanup(this);

  constructor() {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    Object.assign(this.shadow, { source: 'shadow', width: 110, height: 34, originX: 55, originY: 17, visible: false });
    this.addChild(this.shadow);
  }

  protected abstract onMcComplete(): void;
  protected abstract onFrameEvent(event: Event): void;

  /**
   * Decides whether the height comes from the skin's row or from the hero's; the art number
   * prefers the skin's in both cases.
   */
  protected get isSpecial(): boolean {
    return this.skin?.type === SPECIAL_SKIN;
  }

  init(vo: BaseDisplayVo): void {
    const { place, skinId } = vo;
    this.vo = vo;
    this.place = place;
    this.dir = isRightSide(place) ? -1 : 1;
    this.isBoss =
      fightKind(BattleUtils.battleType).boss !== undefined &&
      BaseSceneItemsList.getInfoByPos(BattleUtils.battleSceneId, place)?.scene_item_type === BOSS_ITEM;
    // A boss gets 1.1 and others 0.9; on a tablet that becomes 0.8 and 0.6.
    this.roleScale = (this.isBoss ? 1.1 : 0.9) - (GlobalData.isPad ? 0.3 : 0);
    // Both sides share the six slots of a side: place 9 gives (9 - 1) % 6 = 2, the third entry of
    // its table. A slot without an entry falls back to 0, 0.
    const [x, y] = BattleConst[isRightSide(place) ? 'ZHAN_RIGHT_POSI' : 'ZHAN_LEFT_POSI'][(place - 1) % 6] ?? [0, 0];
    // A row at y 850 stands at 900 on a phone, and at 760 + 80 * 0.82 = 825.6 on a tablet, before
    // the offset is added.
    this.setPos(x + vo.offsetX, vo.offsetY + (GlobalData.isPad ? padRow(y) : y + 50));
    this.roleInfo = BaseRoleList.getInfo(vo.id) ?? null;
    this.skills = BaseRoleList.getSkills(vo.id);
    this.skin = (skinId > 0 && BaseRoleSkinList.getInfo(skinId)) || null;
    this.role_no = this.skin?.skin_no || this.roleInfo?.role_no || '';
    // Must follow the scale, skin and hero set above. The bar and the effects over the head are
    // placed by this height, which is 0 when the row is missing.
    this.roleH = ((this.isSpecial ? this.skin : this.roleInfo)?.m_height ?? 0) * this.roleScale;
    this.hideSkinEffect();
    if (skinId > 0) this.showSkinEffect(skinId);
    this.dress();
    this.showBar(vo);
    const inBack = (place - 1) % 6 >= 3;
    // The front three slots come 200 ms before the back three: 500 and 700 ms without a vertical
    // offset, 100 and 300 ms with one.
    this.timers.later((vo.offsetY ? 300 : 700) - (inBack ? 0 : 200), this.chuchang);
  }

  private dress(): void {
    // The clip outlives `dispose`, which takes its art and listeners away; so both are set again
    // here for each battle.
    const role = (this.role ??= new MovieClip());
    role.takesTouch = false;
    role.movieClipData = App.ResourceUtils.getMCDataByHeroNo(this.role_no, 1);
    this.standFrames = BattleUtils.getFrameNum(ACTION_Stand, role.frameLabels);
    role.scaleX = this.roleScale * this.dir;
    role.scaleY = this.roleScale;
    role.addEventListener('loop', this.onMcComplete, this);
    role.addEventListener('frameEvent', this.onFrameEvent, this);
    this.curAction = '';
    this.play(ACTION_Stand);
  }

  private showBar(vo: BaseDisplayVo): void {
    const right = isRightSide(vo.place);
    if (this.pBar) this.pBar.setCamp(right);
    else this.pBar = new HpBar(right);
    const { pBar } = this;
    pBar.setHpMax(vo.totalHp);
    pBar.setHp(vo.hp);
    pBar.setLevel(vo.level);
    pBar.setEnegyMax(vo.totalEnergy);
    pBar.setEnegy(vo.energy);
    pBar.setEliment(this.roleInfo?.role_element ?? 0);
    pBar.x = -89;
    pBar.placeOver(this.roleH);
    // Stays hidden until `playOver` shows it together with the figure.
    pBar.visible = false;
    this.addChild(pBar);
  }

  showSkinEffect(skinId: number): void {
    // A halo already there is kept, so a change of skin needs `hideSkinEffect` first, as `init`
    // does.
    if (this.skinEfffect || !HALO_SKINS.has(skinId)) return;
    this.skinEfffect = Object.assign(new UIEffect(`Halo_${skinId}`, -1), { visible: false });
    this.addChildAt(this.skinEfffect, 0);
  }
  hideSkinEffect(): void {
    this.skinEfffect?.dispose();
    this.skinEfffect = null;
  }

  private chuchang(): void {
    this.addChild(new UIEffect(effects.comeIn, 1));
    this.timers.later(200, this.playOver);
  }

  private playOver(): void {
    const { role, pBar, skinEfffect } = this;
    if (!role) return;
    role.alpha = 0;
    Tween.of(role).to({ alpha: 1 }, 500);
    // The figure joins the stage only now. Index 1 leaves the lowest child beneath it and the bar,
    // added earlier, above it.
    this.addChildAt(role, 1);
    this.shadow.visible = true;
    if (pBar) pBar.visible = true;
    if (skinEfffect) skinEfffect.visible = true;
  }

  setPos(x: number, y: number): void {
    // Sets the position and the home he returns to. A leap moves only x and y, so the two differ
    // while he is away.
    this.x = this.originalX = x;
    this.y = this.originalY = y;
  }

  /** False when the figure can't do it: stone and ice hold it, a blow isn't broken off, or it was never drawn. */
  play(action: string, times = 0): boolean {
    const { role } = this;
    if (!role || this.isPetrifaction || this.isFrozen || (this.isBusy && action !== ACTION_Stand)) return false;
    if (!role.movieClipData || !role.playFrom(action, times)) return false;
    // Only a started action is recorded. A refused one leaves the old value, and with it the busy
    // state, untouched.
    this.curAction = action;
    this.setSpeed();
    return true;
  }

  /** Standing takes about a second whatever the speed. */
  setSpeed(): void {
    const { role, standFrames, curAction } = this;
    if (!role) return;
    const isFast = BattleUtils.FRAME === BATTLE_SPEED2;
    // With 12 stand frames the rate is 13, or 17 at double speed. An empty action counts as
    // standing. At double speed the flinch also runs at 17, while other actions follow the common
    // frame rate.
    if (curAction === ACTION_Stand || curAction === '') role.frameRate = standFrames + (isFast ? 5 : 1);
    else role.frameRate = isFast && curAction === ACTION_Beattack ? standFrames + 5 : BattleUtils.FRAME;
  }

  hideBar(): void {
    if (this.pBar) this.pBar.visible = !this.pBar.visible;
  }

  dispose(): void {
    Tween.removeAll(this);
    this.timers.run();
    this.hideSkinEffect();
    this.dropBuffs(true);
    // Drops stone and ice without the return to standing that the remove methods would start.
    this.dropHolds();
    this.hudunDisappear();
    const { role } = this;
    if (role) {
      Tween.removeAll(role);
      // `dress` adds both listeners again, so none may stay on the kept clip.
      role.removeAllListeners();
      role.stop();
      role.alpha = 1;
      role.movieClipData = null;
      this.removeChild(role);
    }
    this.pBar?.dispose();
    this.pBar = null;
    // Runs over a copy, so a child that leaves the list as it is disposed makes the loop skip
    // none.
    for (const child of [...this.children]) if (child instanceof UIEffect) child.dispose();
    this.shadow.visible = false;
    this.parent?.removeChild(this);
    this.vo = this.roleInfo = this.skin = null;
    this.curAction = this.role_no = '';
  }
}
