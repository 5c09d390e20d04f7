import { defineClass } from '#core/classes';
import { ArenaRankVO } from './ArenaRankVO';
import { ArenaUtil } from './ArenaUtil';
import { ChallengerItem } from './ChallengerItem';
import { RivalsView } from './RivalsView';
import type { Rivals, SoloRival } from './replies';

/** Whom to fight one against one. */
export class ChallengerView extends RivalsView<ArenaRankVO> {
  protected readonly rowClass = ChallengerItem;
  protected readonly order = ['a', 'b', 'a'] as const;
  protected get power(): number {
    return ArenaUtil.myZhanliMax;
  }
  protected ask(): void {
    this.proxy.reqShowChallenger();
  }

  showChallengerDown({ a, b }: Rivals<SoloRival>): void {
    ArenaUtil.battleTime = b;
    const rivals = Object.values(a).map((row) => new ArenaRankVO().copyDataChallenge(row));
    this.take(rivals);
  }
}
defineClass('ChallengerView', ChallengerView);
