/*
 * Keeps two records in step under the same key of place and effect: the book, which knows until
 * which round an effect lasts, and the map of the Buff objects that show it. A new effect enters
 * both, and a repeated one only refreshes its display. Each way of ending an effect must clear
 * both, or a later one with the same key would be taken for a repeat.
 */
import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { BloodTypeCons, BuffCons } from '#data/enums';
import { BaseEffectList } from '#data/tables';
import type { BaseDisplay } from './BaseDisplay';
import { BattleUtils } from './BattleUtils';
import { Buff } from './Buff';
import { BuffBook, lookOf } from './BuffBook';

/** Shows what effects the fighters carry. */
export class BuffManager extends BaseClass {
  readonly buffList = new Map<string, Buff>();
  private book = new BuffBook();

  addBuff(role: BaseDisplay, effect: number, value: number, rounds: number): void {
    // Immunity is only a rising sign: it is neither booked nor kept.
    if (effect === BuffCons.SHOU_MIANYI) {
      App.BloodManager.createBloodItem(role, role.dir, 0, BloodTypeCons.MIANYI);
      return;
    }
    const row = BaseEffectList.getInfo(effect);
    // This comes before the booking, so that an effect with nothing to show never takes up a key.
    if (!row || (lookOf(effect) === 'icon' && !row.effect_no)) return;
    const key = BuffBook.keyOf(role.place, effect);
    // A plain effect added in round 2 for 3 rounds is booked until 5 and goes when buffUpdate(5)
    // runs.
    if (this.book.add(role.place, effect, value, rounds, BattleUtils.curRound))
      this.buffList.set(key, new Buff(role, effect, value));
    else this.buffList.get(key)?.refresh(value);
  }

  removeBuff(place: number, effect: number): void {
    // The book decides, so removing the same effect twice does nothing the second time.
    if (!this.book.remove(place, effect)) return;
    const key = BuffBook.keyOf(place, effect);
    const buff = this.buffList.get(key);
    this.buffList.delete(key);
    buff?.removeBuff();
  }

  /** A round begins: what has lasted its time ends. */
  buffUpdate(round: number): void {
    for (const { place, effect } of this.book.due(round)) this.removeBuff(place, effect);
  }

  /** The fighter falls or leaves: it goes without wearing off. */
  deleteBuff(buff: Buff): void {
    const { place } = buff.role;
    this.book.remove(place, buff.effectId);
    this.buffList.delete(BuffBook.keyOf(place, buff.effectId));
    buff.dispose();
  }

  /** What held a fighter ends as he falls. */
  forget(place: number, ...effects: number[]): void {
    for (const effect of effects) {
      const buff = this.buffList.get(BuffBook.keyOf(place, effect));
      if (buff) this.deleteBuff(buff);
    }
  }

  /** The battle is over. */
  clear(): void {
    for (const buff of this.buffList.values()) buff.dispose();
    this.buffList.clear();
    this.book = new BuffBook();
  }
}
defineClass('BuffManager', BuffManager);
