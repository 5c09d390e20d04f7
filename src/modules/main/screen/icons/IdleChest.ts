import { App } from '#core/App';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { GlobalData } from '#core/GlobalData';
import { after, cancel } from '#engine/clock';
import { TouchEvent } from '#engine/touch';
import { MainUIUtil } from '#modules/main/api';
import type { MainIconView } from './MainIconView';

/** After this many seconds the idle loot is worth a chest, and after these it is full. */
const SOME = 4 * 3600;
const MUCH = 8 * 3600;

/** A chest over the town, as soon as idle loot has piled up. */
export class IdleChest {
  private chest: DragonBonesTool | null = null;
  private timer = 0;

  constructor(private readonly view: MainIconView) {}

  private get waited(): number {
    return App.getServerTime() - GlobalData.selfRoleVo.hook_second;
  }
  private get action(): string {
    return this.waited >= MUCH ? 'idle2' : 'idle1';
  }

  update(): void {
    const { rewardsC } = this.view;
    const isDue = this.waited >= SOME;
    if (!isDue) this.hide();
    if (!isDue || this.chest) return;
    rewardsC.visible = true;
    const chest = (this.chest = new DragonBonesTool('rewardsboxcity', this.action, 1, this.again, this));
    chest.x = 55;
    chest.y = 95;
    rewardsC.addChild(chest);
    rewardsC.addEventListener(TouchEvent.TAP, this.take, this);
  }

  private again(): void {
    this.timer = after(1000, () => this.chest?.changeAction(this.action, 1));
  }

  private take(): void {
    this.hide();
    MainUIUtil.openMainSys('ZhanYiControl');
    MainUIUtil.reqGuajiRewards();
  }

  hide(): void {
    cancel(this.timer);
    this.view.rewardsC.visible = false;
    this.view.rewardsC.removeEventListener(TouchEvent.TAP, this.take, this);
    this.chest?.dispose();
    this.chest = null;
  }
}
