import { seeded } from '#server/fight/random';
import { powerOf } from '#server/game/arena/fighters';
import type { Game } from '#server/game/Game';
import { type Attack, attacksBy, attacksOn, entrantOf, LEAGUE_ROUNDS, type Match, sideOf, type War } from './War';

/** How often somebody attacks in a round, how often one and the same foe, and how often anybody has to defend. */
export const limits = { attacks: 5, same: 3, defences: 5 } as const;
/** What a fight adds to a fighter's points. */
export const points = { won: 10, lost: 2, held: 3 } as const;
/** The kind of line-up that defends. */
export const DEFENCE = 14;
/** Neighbours think that they beat whoever is this much weaker, which a lucky day can change. */
const [SURE, LUCK] = [0.9, 12];

/** The power of fighters, each of whom is looked at once. */
export function powers(game: Game): (fighter: number) => number {
  const known = new Map<number, number>();
  return (fighter) => {
    const one = known.has(fighter) ? null : game.read(fighter);
    if (one) known.set(fighter, powerOf(game, one, DEFENCE));
    return known.get(fighter) ?? 0;
  };
}

/** Whom somebody may still attack. */
export function targetsOf(match: Match, by: number): number[] {
  const own = attacksBy(match, by);
  const foes = match.teams[1 - sideOf(match, by)] ?? [];
  if (own.length >= limits.attacks) return [];
  return foes.filter(
    (foe) => own.filter(({ on }) => on === foe).length < limits.same && attacksOn(match, foe).length < limits.defences,
  );
}

/** Counts an attack for both fighters and for the guild. */
export function count(war: War, match: Match, attack: Attack): void {
  const { by, on, won } = attack;
  const side = sideOf(match, by);
  const guild = entrantOf(war, match.guilds[side] ?? 0);
  match.attacks.push(attack);
  war.points[by] = (war.points[by] ?? 0) + (won ? points.won : points.lost);
  war.points[on] = (war.points[on] ?? 0) + (won ? 0 : points.held);
  if (!won) return;
  match.wins[side] = (match.wins[side] ?? 0) + 1;
  // The league's order stays as it is while the playoffs run.
  if (guild && war.rounds.length <= LEAGUE_ROUNDS) guild.points += 1;
}

/** Neighbours attack the strongest whom they can beat, or else the weakest. */
export function neighboursAttack(war: War, match: Match, until: number, power: ReturnType<typeof powers>): boolean {
  const now = match.due.filter(({ at }) => at <= until);
  match.due.splice(0, now.length);
  for (const { by, at } of now) {
    const foes = targetsOf(match, by).sort((one, other) => power(other) - power(one));
    const on = foes.find((foe) => power(foe) < SURE * power(by)) ?? foes.at(-1);
    if (on === undefined) continue;
    const chance = 1 / (1 + (power(on) / Math.max(1, power(by))) ** LUCK);
    count(war, match, { by, on, won: seeded(at + by)() < chance });
  }
  return now.length > 0;
}
