import { effects } from '#core/effects';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import type { Place } from '#data/BattleConst';
import type { Group } from '#engine/Group';
import { Tween } from '#engine/Tween';

const WALK = 1000;
const ABOVE = 40;

/** Where the player stands on the map, and the clash of swords over them while a fight goes on that they have left. */
export class MapMarker {
  private readonly figure: UIEffect;
  private fight: UIEffect | null = null;
  private action = 'stand';
  private readonly size = GlobalData.isPad ? 0.6 : 0.8;

  constructor(private readonly layer: Group) {
    this.figure = new UIEffect('pet101', -1);
    this.figure.loadCompfunc = () => this.figure.playFrom(this.action);
    this.figure.setScale(this.size);
    layer.addChild(this.figure);
  }

  private play(action: string): void {
    this.action = action;
    this.figure.playFrom(action);
  }

  put([x, y]: Place): void {
    Tween.removeAll(this.figure);
    Object.assign(this.figure, { x, y });
    this.play('stand');
    this.placeFight(x, y);
  }

  walkTo([x, y]: Place): void {
    const { figure } = this;
    Tween.removeAll(figure);
    figure.scaleX = x >= figure.x ? this.size : -this.size;
    this.play('walk');
    Tween.of(figure)
      .to({ x, y }, WALK)
      .call(() => this.play('stand'));
    this.placeFight(x, y);
  }

  private placeFight(x: number, y: number): void {
    if (this.fight) Object.assign(this.fight, { x, y: y - ABOVE });
  }

  showFight(): void {
    if (this.fight?.parent) return;
    this.fight ??= new UIEffect(effects.clashingSwords, -1);
    this.placeFight(this.figure.x, this.figure.y);
    this.layer.addChild(this.fight);
  }
  hideFight(): void {
    if (this.fight?.parent) this.layer.removeChild(this.fight);
  }

  dispose(): void {
    Tween.removeAll(this.figure);
    this.fight?.dispose();
    this.fight = null;
    this.figure.dispose();
  }
}
