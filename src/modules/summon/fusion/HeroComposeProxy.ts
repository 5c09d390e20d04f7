import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { HeroRecord } from '#data/HeroVo';
import type { RewardMap } from '#data/PrizeParser';
import { ViewConst } from '#data/ViewConst';
import type { ComposedHeroes } from '#modules/heroes/info/HeroInfoProxy';
import { ProtocolType } from '#net/ProtocolType';

/** A fusion has succeeded. */
export interface Fused {
  /** What was put into the heroes who were spent. */
  pz: RewardMap;
  /** The new hero. */
  ur: HeroRecord;
}

/** Heroes who were promised: the main screen and the bag point at their fragments until they are made. */
const promised: Readonly<Record<number, string>> = { 10_403: 'getVanDrelRen', 511: 'getZhuRong', 557: 'getTovRic' };

export class HeroComposeProxy extends BaseProxy {
  /** The hero who came of the last fusion: he is announced once, even if the reply comes twice. */
  private last: unknown = 0;

  constructor(controller: BaseController) {
    super(controller);
    this.granted(ProtocolType.HERO_COMPOSE_DOWN, this.back10622);
    this.granted(ProtocolType.HERO_CHIPCOMPOSE_DOWN, this.back10608);
  }

  /** `attr`: the heroes to spend, slot by slot, as JSON. `ended` runs however the request ends. */
  req10621(rid: number, attr: string, ended: () => void): boolean {
    return this.sendOnce({ c: ProtocolType.HERO_COMPOSE_UP, rid, attr }, ended);
  }
  /** Makes heroes of fragments. */
  req10607(cid: number, num: number): boolean {
    return this.sendOnce({ c: ProtocolType.HERO_CHIPCOMPOSE_UP, cid, num });
  }

  back10622(data: Fused | undefined): void {
    if (!data?.ur || data.ur.a === this.last) return;
    this.last = data.ur.a;
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.HERO_COMPOSE_DATA_UPDATE, data));
  }

  back10608(heroes: ComposedHeroes | undefined): void {
    const role = Number(heroes?.[0]?.rid);
    if (!role) return;
    const flag = promised[role];
    if (flag) GlobalData.setLocalItem(GlobalData.selfRoleVo.uid + flag, 'false');
    App.ViewManager.close(ViewConst.HeroFragCallView);
  }
}
