import { defineClass } from '#core/classes';
import { ArenaZDRankVO, RivalsView } from '#modules/arena/api';
import type { TeamRival } from '#modules/arena/replies';
import { ZDChallengerItem } from './ZDChallengerItem';

/** Rival teams, and the power of the player's own. */
interface TeamRivals {
  b: number;
  d: readonly TeamRival[];
}

/** Which team to fight. The server's answer opens it, and comes anew when all were seen. */
export class ZDChallengerView extends RivalsView<ArenaZDRankVO> {
  protected override readonly skinFile = 'ZDChallengerSkin';
  protected readonly rowClass = ZDChallengerItem;
  protected readonly order = ['a', 'a', 'b'] as const;
  /** What it was opened with, until it is dealt. */
  private told: TeamRivals | null = null;

  override open(told?: TeamRivals): void {
    this.told = told ?? null;
    super.open();
  }

  protected get power(): number {
    return this.told?.b ?? 0;
  }
  protected ask(): void {
    const { told } = this;
    this.told = null;
    if (told) this.showZDChallengerDown(told);
    else this.proxy.reqShowZDChallengerUp();
  }

  showZDChallengerDown({ d }: TeamRivals): void {
    const rivals = Object.values(d).map((row) => new ArenaZDRankVO().ZDcopyDataChallenge(row));
    this.take(rivals);
  }
}
defineClass('ZDChallengerView', ZDChallengerView);
