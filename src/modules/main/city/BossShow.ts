import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BaseRoleList } from '#data/tables';
import { MovieClip } from '#engine/MovieClip';
import { Box } from '#engine/Node';

const STAND_RATE = 7;

/** A boss who faces the player's heroes and staggers when hit. */
export class BossShow extends Box {
  roleId = 0;
  action = '';
  private art = '';
  private mc: MovieClip | null = null;

  init(roleId: number): void {
    this.roleId = roleId;
    const art = BaseRoleList.getInfo(roleId)?.role_no;
    if (!art) return;
    if (art !== this.art) {
      App.RESDestroyMgr.add(`${art}_png`);
      this.releaseArt();
      this.art = art;
    }
    if (!this.mc) {
      this.mc = new MovieClip();
      this.mc.scaleX = -1;
      this.mc.addEventListener('loop', this.onLoop, this);
      this.addChild(this.mc);
    }
    const { mc } = this;
    App.ResourceUtils.loadResource([`${art}_png`, `${art}_json`], [], () => {
      if (this.art !== art || this.mc !== mc) return;
      mc.movieClipData = App.ResourceUtils.getMCDataByHeroNo(art);
      this.play(this.action || 'stand', -1);
    });
    this.stand();
  }

  private stand(): void {
    if (this.mc) this.mc.frameRate = STAND_RATE;
    this.play('stand', -1);
  }
  private onLoop(): void {
    if (this.action === 'beattack') this.stand();
  }

  beAttack(): void {
    this.play('beattack', 1);
  }

  /** 0 times: as often as it was to play before. */
  play(action: string, times = 0): void {
    this.action = action;
    if (times) this.times = times;
    this.mc?.playFrom(action, this.times);
  }
  private times = -1;

  getBeAttackHeight(): number {
    return this.mc?.height ?? 0;
  }
  getBeAttackOffectY(): number {
    return this.getBeAttackHeight() / 3;
  }

  setPos(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  private releaseArt(): void {
    if (this.art) App.RESDestroyMgr.remove(`${this.art}_png`);
    this.art = '';
  }

  dispose(): void {
    this.releaseArt();
    this.mc?.removeAllListeners();
    this.mc?.stop();
    if (this.mc) this.removeChild(this.mc);
    this.mc = null;
    this.action = '';
    this.roleId = 0;
    this.parent?.removeChild(this);
    ObjectPool.push(this);
  }
}
defineClass('BossShow', BossShow);
