import { ObjectPool } from '#core/ObjectPool';
import type { Group } from '#engine/Group';
import { Tween } from '#engine/Tween';
import type { RoleShow } from './RoleShow';

/** A hero or boss on display, who fades when another one takes his place. */
export class ChangingRole {
  private figure: RoleShow | null = null;
  private role = 0;

  constructor(
    private readonly home: Group,
    private readonly hasVoice = false,
  ) {}

  show(role: number): void {
    if (role === this.role) return;
    this.role = role;
    const { figure } = this;
    if (!figure) {
      this.figure = this.home.addChild(ObjectPool.pop<RoleShow>('RoleShow'));
      this.figure.alpha = 0;
      this.appear(this.figure);
      return;
    }
    Tween.removeAll(figure);
    Tween.of(figure)
      .to({ alpha: 0 }, 200)
      .call(() => this.appear(figure));
  }
  private appear(figure: RoleShow): void {
    figure.init(this.role, 0, 'show', this.hasVoice);
    Tween.of(figure).to({ alpha: 1 }, 100);
  }

  dispose(): void {
    const { figure } = this;
    this.figure = null;
    this.role = 0;
    if (!figure) return;
    Tween.removeAll(figure);
    figure.alpha = 1;
    figure.dispose();
  }
}
