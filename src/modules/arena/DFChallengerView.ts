import { defineClass } from '#core/classes';
import { ArenaRankVO } from './ArenaRankVO';
import { ArenaUtil } from './ArenaUtil';
import { DFChallengerItem } from './DFChallengerItem';
import { RivalsView } from './RivalsView';
import type { Rivals, TrioRival } from './replies';

/** Whom to fight with three teams. */
export class DFChallengerView extends RivalsView<ArenaRankVO> {
  protected readonly rowClass = DFChallengerItem;
  protected readonly order = ['a', 'a', 'b'] as const;
  protected get power(): number {
    return ArenaUtil.myDFZhanliMax;
  }
  protected ask(): void {
    this.proxy.reqShowDFChallenger();
  }

  showDFChallengerDown({ a, b }: Rivals<TrioRival>): void {
    ArenaUtil.battleTime = b;
    const rivals = Object.values(a).map((row) => new ArenaRankVO().DFcopyDataChallenge(row));
    this.take(rivals);
  }
}
defineClass('DFChallengerView', DFChallengerView);
