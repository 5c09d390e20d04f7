import { effects } from '#core/effects';
import { isOwn } from '#modules/guild/api';
import { defineClass } from '#core/classes';
import { ComponentBase } from '#core/ComponentBase';
import { UIEffect } from '#core/UIEffect';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import { type GB_FightPlayerVo, TRIES } from './GB_FightVo';
import type { GuildBattleUnitSkin } from './GuildBattleSkins';
import { lostIn, markOf } from './marks';

export const [OURS, THEIRS] = [1, 2];
/** The fort's middle, about which it gives way to a finger. */
export const MIDDLE = { x: 80, y: 115 };
const COLORS = { own: '#00ff00', other: '#ffffff', beaten: '#878787' };
/** What a defence looks like as it is marked, and where. */
const [HELD, FALLEN] = [
  { effect: effects.violetPointFlash, x: 12, y: 12 },
  { effect: effects.goldPointFlash, x: 11, y: 15 },
];
const MARK_STEP = 26;
/** A fort breaks down in two steps. */
const falls: Record<string, { to: string; effect: string; x: number; y: number; scale: number }> = {
  gwaro_build_a1: { to: 'gwaro_build_a2', effect: effects.fortFalls, x: 79, y: 161, scale: 0.87 },
  gwaro_build_a2: { to: 'gwaro_build_a3', effect: effects.fortCrumbles, x: 80, y: 163, scale: 1 },
};

export interface GuildBattleUnit extends Parts<typeof GuildBattleUnitSkin> {}

/** A fighter's fort on the war's map, or an empty one. */
export class GuildBattleUnit extends ComponentBase {
  /** 1 ours, 2 theirs. */
  type = 0;
  lastStateImg = '';
  fireEff: UIEffect | null = null;
  private _vo: GB_FightPlayerVo | null = null;

  constructor() {
    super('GuildBattleUnitSkin');
  }

  get vo(): GB_FightPlayerVo | null {
    return this._vo;
  }

  private get marks(): Picture[] {
    return [this.defImg0, this.defImg1, this.defImg2, this.defImg3, this.defImg4];
  }

  private showDetails(isShown: boolean): void {
    for (const part of [this.defGroup, this.defBg, this.powerImg]) part.visible = isShown;
  }

  init(number: number): void {
    this.showDetails(false);
    this.indexTxt.text = String(number);
    this.stateImg.source = '';
  }

  setVo(vo: GB_FightPlayerVo | null, animate = false): void {
    this._vo = vo;
    this.showDetails(vo !== null);
    if (!vo) {
      for (const label of [this.nameTxt, this.powerTxt, this.levelTxt]) label.text = '';
      this.dropFire();
      this.showFort(0);
      return;
    }
    const lost = lostIn(vo.mDefArr);
    this.nameTxt.text = vo.mName;
    this.nameTxt.color =
      this.type === OURS ? (isOwn(vo.mUid) ? COLORS.own : COLORS.other) : lost === TRIES ? COLORS.beaten : COLORS.other;
    this.powerTxt.text = String(vo.mCombat);
    this.levelTxt.text = `Lv.${vo.mLevel}`;
    this.drawMarks(vo.mDefArr, animate && this.type === THEIRS);
    this.showFort(lost, animate);
    if (lost > 0 && lost < TRIES) this.burn();
    else this.dropFire();
  }

  private drawMarks(results: readonly number[], animate: boolean): void {
    const whose = this.type === THEIRS ? '_my' : '';
    this.marks.forEach((picture, at) => {
      const mark = markOf(results[at] ?? -1);
      const source = `guildbattle_json.gwar_afang_${mark}${mark === 'n' ? '' : whose}`;
      if (animate && mark !== 'n' && picture.source !== source) {
        const { effect, x, y } = mark === 'w' ? HELD : FALLEN;
        this.play(this.markC, effect, x + at * MARK_STEP, y);
      }
      picture.source = source;
    });
  }

  private showFort(lost: number, animate = false): void {
    const step = lost < 3 ? 1 : lost < TRIES ? 2 : 3;
    const source = `gwaro_build_${this.type === THEIRS ? 'a' : 'b'}${step}`;
    const fall = animate ? falls[this.lastStateImg] : undefined;
    this.stateImg.source = source;
    this.stateImg.visible = true;
    if (this.type !== THEIRS) return;
    this.lastStateImg = source;
    if (fall?.to !== source) return;
    this.stateImg.visible = false;
    const effect = this.play(this.changeC, fall.effect, fall.x, fall.y, () => (this.stateImg.visible = true));
    Object.assign(effect, { scaleX: fall.scale, scaleY: fall.scale });
  }

  private play(box: Group, name: string, x: number, y: number, done: (() => void) | null = null): UIEffect {
    return box.addChild(Object.assign(new UIEffect(name, 1, done), { x, y }));
  }

  private burn(): void {
    this.fireEff ??= this.fireC.addChild(Object.assign(new UIEffect(effects.fortFlames), { x: 77, y: 166 }));
  }
  private dropFire(): void {
    this.fireEff?.dispose();
    this.fireEff = null;
  }

  /** It gives way to a finger. */
  press(): void {
    Tween.removeAll(this);
    Object.assign(this, { scaleX: 1, scaleY: 1 });
    Tween.of(this).to({ scaleX: 0.9, scaleY: 0.9 }, 200).to({ scaleX: 1, scaleY: 1 }, 200);
  }

  dispose(): void {
    this.dropFire();
  }
}
defineClass('GuildBattleUnit', GuildBattleUnit);
