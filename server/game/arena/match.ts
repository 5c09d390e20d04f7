import type { BattleReport } from '#modules/battle/replay/report';
import type { FightResult } from '#modules/battle/replay/report';
import { fight, type Team } from '#server/fight/fight';
import { below } from '#server/fight/random';
import { keepReport, withoutCards } from '#server/game/battles';
import type { Game } from '#server/game/Game';
import { holds } from './fighters';

/** Several fights, one after another: who wins more of them wins the match. */
export interface Match {
  won: boolean;
  /** How many each side has won. */
  marks: [ours: number, theirs: number];
  reports: BattleReport[];
}

/** Where nobody stands on a side, that fight is lost without being fought. */
export function playMatch(game: Game, pairs: readonly (readonly [Team, Team])[], isDefence = false): Match {
  const marks: Match['marks'] = [0, 0];
  const reports = pairs.flatMap(([left, right]) => {
    if (!left.fighters.length || !right.fighters.length) {
      if (left.fighters.length) marks[0] += 1;
      else if (right.fighters.length) marks[1] += 1;
      return [];
    }
    const outcome = fight({ left, right, seed: below(game.random, 2 ** 31) });
    const won = isDefence ? holds(outcome) : outcome.won;
    marks[won ? 0 : 1] += 1;
    return [{ ...outcome.report, won: Number(won) }];
  });
  const [ours, theirs] = marks;
  return { won: ours > theirs || (isDefence && ours === theirs), marks, reports };
}

/** The same as the other side sees it. */
export const turned = ({ won, marks: [ours, theirs], reports }: Match): Match => ({
  won: !won,
  marks: [theirs, ours],
  reports: reports.map((report) => ({ ...withoutCards(report), won: Number(!report.won) })),
});

/** Ids for a match's reports, which are kept as soon as it is known what to tell. */
export const idsFor = (game: Game, { reports }: Match): string[] => reports.map(() => String(game.store.nextId()));

/** Keeps all reports. Each tells who has fought; the last one also how the match has ended, and what it has brought. */
export function keepMatch(
  game: Game,
  shelf: string[],
  room: number,
  { match, ids, result, more }: { match: Match; ids: string[]; result: FightResult; more?: Partial<BattleReport> },
): void {
  const before = { ...result };
  delete before.u_ch_score;
  delete before.o_ch_score;
  for (const [at, report] of match.reports.entries()) {
    const isLast = at === match.reports.length - 1;
    const [u_mark, o_mark] = match.marks;
    const told = isLast
      ? { ...more, won: Number(match.won), battle_result: { ...result, u_mark, o_mark } }
      : { battle_result: before };
    keepReport(game, shelf, { ...report, ...told, is_last: Number(isLast), wrid: ids[at] ?? '' }, room);
  }
}
