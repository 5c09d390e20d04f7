import { App } from '#core/App';
import { BattleConst } from '#data/BattleConst';
import { EventConst } from '#data/EventConst';
import { clock } from '#engine/clock';
import { BattleUtils } from '#modules/battle/api';
import { ZhanYiUtils } from '#modules/campaign/api';

const BEAT = 1000;
/** A restart right after a beat must not give two actions at once. */
const LEAST_GAP = 200;
/** Hints are for those who have passed more than the first of these stages and fewer than the second. */
const HINTS = [3, 30] as const;

/** The beat of the idle battle: with each one, one fighter acts. */
export class ZhanYiCtr {
  attackIndex = 0;
  attackTime = -Infinity;
  tipsTime = 0;
  /** The end of this wave has been announced. */
  isEnd = false;

  startGuaJi(): void {
    this.dispose();
    BattleUtils.FRAME = BattleConst.BATTLE_SPEED1;
    this.isEnd = false;
    this.attackIndex = 0;
    this.tipsTime = clock.now();
    App.TimerManager.doTimer(BEAT, 0, this.doAction, this);
    this.doAction();
  }

  doAction(): void {
    const now = clock.now();
    if (now - this.attackTime < LEAST_GAP) return;
    this.attackTime = now;
    this.giveHint(now);
    const { heros } = App.ZhanYiManager;
    if (App.ZhanYiManager.isBattleOver()) {
      this.endBattle();
      return;
    }
    const one = heros[this.attackIndex];
    this.attackIndex = this.attackIndex + 1 < heros.length ? this.attackIndex + 1 : 0;
    one?.attack();
  }

  private giveHint(now: number): void {
    const passed = ZhanYiUtils.pass_scene_id;
    if (passed <= HINTS[0] || passed >= HINTS[1]) return;
    if (now - this.tipsTime < 1000 * App.MathUtils.random(4, 6)) return;
    this.tipsTime = now;
    const hero = App.ZhanYiManager.getRandomAttacker();
    if (hero) App.HeroTipsCompnent.showTips(hero);
  }

  endBattle(): void {
    if (this.isEnd) return;
    this.isEnd = true;
    App.SendEvent.dispatchEventWith(EventConst.ZHAN_CALL_DIREN);
  }

  dispose(): void {
    App.TimerManager.remove(this.doAction, this);
  }
}
