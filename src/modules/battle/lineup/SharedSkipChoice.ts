import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle } from '#data/enums';
import * as words from '#data/words';
import { type Refusal, SkipChoice } from './SkipChoice';

const [LEVEL, VIP] = [25, 1];
/** Up to here the tower asks for more. */
const [TOWER_FLOOR, TOWER_VIP] = [100, 2];

/** One choice for all kinds of fights, the tower among them. A high level does as well as a VIP's. */
export class SharedSkipChoice extends SkipChoice {
  protected override choice(): 'shared' | undefined {
    const { type } = this.arg;
    if (type === Battle.MO_SHI_TOWER) return 'shared';
    return type !== Battle.BRAVE_COPY && super.choice() ? 'shared' : undefined;
  }

  protected override refusal(): Refusal | null {
    const { type } = this.arg;
    const { vip, level } = GlobalData.selfRoleVo;
    if (vip < VIP && level < LEVEL) return [words.opensAtLvOr21228, VIP];
    const isLow = type === Battle.MO_SHI_TOWER && (peerOf('TowerUtil').floors ?? 0) <= TOWER_FLOOR;
    return (isLow && vip < TOWER_VIP) || (type === Battle.ACTIVE_COPY && vip < VIP)
      ? [words.skippingThisFightTakes23458]
      : null;
  }

  /** It still holds for the other kinds. */
  protected override forget(): void {}
}
