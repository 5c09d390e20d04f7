/*
 * Plays a pet's part in a battle. An action puts the hidden pet in the middle of the field; 800 ms
 * later it springs up and its skill comes down, then the targets' rows land, and after a short
 * wait the next action is called for. The setup has to come first, since it looks up the art,
 * sounds and skill names that the later steps use. Every action gets its own Turn, and the
 * callbacks that end the skill or the action hold on to the turn they were started for, so a late
 * one can't end a newer action.
 */
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { defineClass } from '#core/classes';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { DragonBonesCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { BaseChariotDataList, BaseRoleSoundList } from '#data/tables';
import type { Info } from '#data/tables';
import { Ease } from '#engine/ease';
import { Box } from '#engine/Node';
import { resources } from '#engine/resources';
import { Tween } from '#engine/Tween';
import type { BaseDisplayVo } from '#modules/battle/api';
import { BattleUtils } from './BattleUtils';
import { type ActionRow, type TargetRow, areFoes, isPet } from './report';
import { Turn } from './Turn';

const { HERO_ACT_IDLE, HERO_ACT_SHOW } = DragonBonesCons;
/** The battlefield's left pet. */
const LEFT = 13;
/** For its show when its skill has no art. */
const SHOW = 1200;

/** A pet: unseen until the report gives it an action, which it takes in the middle of the field. */
export class PetDisplay extends Box {
  vo: BaseDisplayVo | null = null;
  place = 0;
  private petInfo: Info<'BaseChariotDataList'> | null = null;
  private petRes = '';
  private figure: DragonBonesTool | null = null;
  private turn: Turn | null = null;
  private targets: readonly TargetRow[] = [];
  private readonly timers = new Cleanup(this);

  constructor() {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
  }

  /** What is heard when it comes and when its skill lands. */
  private get sounds(): { debut?: string; skill?: string } {
    const row = BaseRoleSoundList.getInfo(this.petRes);
    // The column may hold several names parted by commas, of which the first is used: "a,b" gives
    // "a_mp3".
    const debut = row?.debut?.split(',')[0];
    return { debut: debut && `${debut}_mp3`, skill: row?.skill && `${row.skill}_mp3` };
  }

  private get dir(): number {
    return this.place === LEFT ? 1 : -1;
  }

  init(vo: BaseDisplayVo): void {
    this.vo = vo;
    this.place = vo.place;
    this.petInfo = BaseChariotDataList.getInfo(vo.id) ?? null;
    // Must be set before the sounds are read, because that getter finds its row by this name.
    this.petRes = BattleUtils.getPetRes(vo.id);
    App.SoundManager.prepareEffects(this.sounds.debut, this.sounds.skill);
    const art = `s_${this.petRes}`;
    // Without this texture there is no figure, yet the pet still acts: its skill is shown, and
    // skillOver ends the action itself.
    if (resources.has(`${art}_tex_png`)) {
      this.figure = new DragonBonesTool(art, HERO_ACT_IDLE, 0, this.loopComplete, this);
      this.figure.scaleX = this.dir;
      // Its middle stands in the middle.
      this.figure.y = 80;
      this.addChild(this.figure);
    }
    this.visible = false;
  }

  attack(row: ActionRow): void {
    const [, , hp, energy, targets] = row;
    // Dropping cancels the old turn's time limit, which would otherwise call giveUp and end the
    // new turn too early.
    this.turn?.drop();
    this.turn = new Turn(
      row,
      (target) => this.land(target),
      this.announce,
      () => this.giveUp(),
    );
    this.targets = targets;
    // The energy stored here is sent out by bloodAndBeattack, once the skill has come down.
    if (this.vo) Object.assign(this.vo, { hp, energy });
    // With nobody to hit there is no show: the turn hands over at once, and announce clears it.
    if (!targets.length) {
      this.turn.end();
      return;
    }
    const { BattleManager } = App;
    this.x = BattleManager.middle.x;
    this.y = BattleManager.middle.y;
    this.timers.later(800, this.createHandleEffect);
  }

  private createHandleEffect(): void {
    const { BattleManager, SkillManger } = App;
    BattleUtils.playSound(this.sounds.debut);
    BattleManager.addGrayBg(null, this.targets);
    const skill = this.petInfo?.skill_eno_1 ?? '';
    const { turn } = this;
    // The clip goes into the role layer before the pet does, so that the pet stands in front of
    // it.
    const isShown = SkillManger.createPetSkill(skill, this, this.dir, () => this.skillOver(turn));
    BattleManager.addPetToRoleLayer();
    this.grow(1);
    if (!isShown) this.timers.later(SHOW, () => this.skillOver(turn));
    this.figure?.changeAction(HERO_ACT_SHOW, 1);
  }

  /** It springs up, or is gone again. */
  private grow(size: 0 | 1): void {
    // A shrinking that still runs would pull against the new growth and hide the pet at its end.
    Tween.removeAll(this);
    if (size) Object.assign(this, { visible: true, scaleX: 0.3, scaleY: 0.3 });
    Tween.of(this)
      .to({ scaleX: size, scaleY: size }, 160, size ? Ease.backOut : Ease.sineIn)
      .set({ visible: size > 0 });
  }

  /** Its skill has come down: the pet goes on with its show unseen. */
  private skillOver(turn: Turn | null): void {
    if (!turn || turn !== this.turn) return;
    App.BattleManager.removeGrayBg();
    this.grow(0);
    this.bloodAndBeattack();
    // With a show animation, loopComplete ends the action; without one nothing would report its
    // end, so it is ended here.
    if (!this.figure?.hasAnimation(HERO_ACT_SHOW)) this.attackEnd();
  }

  private bloodAndBeattack(): void {
    const { turn, vo } = this;
    BattleUtils.playSound(this.sounds.skill);
    for (const row of this.targets) {
      const [place, , damage] = row;
      const target = App.BattleManager.getHero(place);
      // Places 1 and 7 stand for the two sides, as the pet itself isn't in a fighter's place.
      const isHurt = damage > 0 && areFoes(this.place === LEFT ? 1 : 7, place);
      const hit = this.petInfo?.skill_eno_2;
      const effect = isHurt && hit && target?.stage ? App.SkillManger.createEffect(hit, target) : null;
      // The row waits for the blow in the clip; if that doesn't come, the end of the turn lands
      // it.
      if (effect) effect.onFrameEvent = () => turn?.hit(row);
      else turn?.hit(row);
    }
    App.MessageCenter.dispatch(EventConst.SET_PET_ENERGY, [this.place, vo?.energy ?? 0]);
  }

  private land(row: TargetRow): void {
    if (!isPet(row[0])) App.BattleManager.getHero(row[0])?.petOrder(row);
  }

  /** The end of its show is the end of its action. */
  private loopComplete(): void {
    if (this.figure?.lastAction() !== HERO_ACT_SHOW) return;
    this.figure.changeAction(HERO_ACT_IDLE);
    this.attackEnd();
  }

  private attackEnd(): void {
    const { turn } = this;
    // Indexed by battle speed: 2 waits 250 ms, 3 waits 100, and a speed outside the list 500.
    const wait = [500, 500, 250, 100][BattleUtils.battleSpeed] ?? 500;
    this.timers.later(wait, () => turn?.end());
  }

  private giveUp(): void {
    this.turn?.end();
  }

  private readonly announce = (): void => {
    // Cleared before the event goes out: if a listener starts this pet's next action at once,
    // clearing afterwards would wipe out the new turn.
    this.turn = null;
    this.visible = false;
    App.BattleManager.removeGrayBg();
    App.SendEvent.dispatchEventWith(EventConst.BATTLE_CALL_NEXT);
  };

  dispose(): void {
    this.timers.run();
    Tween.removeAll(this);
    // Unlike end, this neither lands the waiting rows nor calls for the next action.
    this.turn?.drop();
    this.turn = null;
    this.targets = [];
    this.figure?.dispose();
    this.figure = null;
    this.vo = this.petInfo = null;
    this.parent?.removeChild(this);
  }
}
defineClass('PetDisplay', PetDisplay);
