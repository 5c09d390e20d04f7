import { effects } from '#core/effects';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { PrizeParser } from '#data/PrizeParser';
import { BaseGuildBwishPoolList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { BaseCell } from '#ui/cells/BaseCell';
import { takePrizeCell } from '#ui/rewards/prizeCells';
import type { GuildBossPrizeCellSkin } from './GuildBossPrizeSkins';

/** One of a beaten boss's chests. */
export interface Chest {
  place: number;
  /** 1 when somebody has opened it. */
  status: 0 | 1;
  prize_id?: number;
  name?: string;
  is_me?: boolean;
}

const PRIZE = { x: 40, y: 44 };
/** The lights stand a little off the middle, and those of closed chests behind them. */
const [RIGHT, UP] = [7, 20];
const BEHIND = 1;

export interface GuildBossPrizeCell extends Parts<typeof GuildBossPrizeCellSkin> {}

/** A closed chest that glitters, or what somebody has found in it. */
export class GuildBossPrizeCell extends BaseCell<Chest> {
  private lights: UIEffect[] = [];

  constructor() {
    super('GuildBossPrizeCellSkin');
  }

  get isOpened(): boolean {
    return this.record?.status === 1;
  }

  override get vo(): Chest | null {
    return super.vo;
  }
  override set vo(chest: Chest | null) {
    this.record = chest;
    this.clear();
    const { isOpened } = this;
    this.closeImg1.visible = this.closeImg2.visible = !!chest && !isOpened;
    this.openImg.visible = isOpened;
    this.placeTxt.text = String(chest?.place ?? '');
    this.nameTxt.text = (isOpened && chest?.name) || '';
    if (!chest) return;
    if (!isOpened) {
      this.shine(effects.greatSun, 0.7);
      return;
    }
    const [prize] = PrizeParser.parse(BaseGuildBwishPoolList.getInfo(chest.prize_id ?? 0)?.peizes);
    if (prize) this.pushOneCell(this.addChild(Object.assign(takePrizeCell(prize), PRIZE)));
    if (chest.name === GlobalData.selfRoleVo.nickname) this.shine(effects.violetFrame, 2);
  }

  private shine(name: string, scale: number): void {
    const light = Object.assign(new UIEffect(name, -1), { x: this.width / 2 + RIGHT, y: this.height / 2 - UP });
    light.setScale(scale);
    this.lights.push(this.addChildAt(light, BEHIND));
  }

  private clear(): void {
    this.popAllCell();
    for (const light of this.lights.splice(0)) light.dispose();
  }

  override dispose(): void {
    this.clear();
    super.dispose();
  }
}
