import { BaseRoleList } from '#data/tables';
import { fight } from '#server/fight/fight';
import type { Combatant } from '#server/fight/fighter';
import { below, type Random, seeded } from '#server/fight/random';
import { combatantOf } from '#server/game/heroes';
import { play } from '#server/game/testPlayer';
import { PLACE } from './team';

const TEAM = 6;

export interface Duels {
  /** Percent of fights won in random teams, and by six copies of the hero against random teams. */
  shares: { role: number; mixed: number; copies: number }[];
  rounds: number;
}

/** How often each native 5-star hero wins, all at the same level, tier and equipment. */
export function make({ fights, copies, seed }: { fights: number; copies: number; seed: number }): Duels {
  const { player } = play();
  const random: Random = seeded(seed);
  const rows = Object.values(BaseRoleList.getRoleList()).filter(
    (role) => role.role_quality === 5 && role.b_role_id === role.role_id,
  );
  const heroes = rows.map((role) => {
    const items = { 1: 9, 2: 26, 3: 43, 4: 60 };
    const hero = combatantOf(player.role, { id: 1, role: role.role_id, level: 100, tier: 5, items }, 1);
    return { role: role.role_id, hero, row: PLACE[role.role_profession] ?? 0, won: 0, fought: 0 };
  });
  const pick = () => {
    const rest = [...heroes];
    return Array.from({ length: TEAM }, () => rest.splice(below(random, rest.length), 1))
      .flat()
      .sort((one, other) => one.row - other.row);
  };
  const stand = (team: readonly { hero: Combatant }[], first: number) => ({
    fighters: team.map(({ hero }, at) => ({ ...hero, place: first + at })),
  });

  let rounds = 0;
  for (let at = 0; at < fights; at += 1) {
    const [left, right] = [pick(), pick()];
    const { won, report } = fight({ left: stand(left, 1), right: stand(right, 7), seed: at });
    rounds += report.seq.length;
    for (const one of [...left, ...right]) one.fought += 1;
    for (const one of won ? left : right) one.won += 1;
  }
  const shares = heroes.map(({ role, hero, won, fought }) => {
    const team = Array.from({ length: TEAM }, () => ({ hero }));
    let wins = 0;
    for (let at = 0; at < copies; at += 1)
      wins += Number(fight({ left: stand(team, 1), right: stand(pick(), 7), seed: at }).won);
    return { role, mixed: (100 * won) / fought, copies: (100 * wins) / copies };
  });
  return { shares, rounds: rounds / fights };
}
