import type { BattleReport } from '#modules/battle/replay/report';
import { fight, type Team } from '#server/fight/fight';

const PLACES = 6;
/** How much stronger than usual the winner may have been that day, in percent, until the fight ends as it is remembered. */
const FORMS = [0, 3, 6, 10, 15, 25, 40, 70, 120, 250, 600, 2000];

const inForm = (team: Team, percent: number): Team => ({
  ...team,
  fighters: team.fighters.map((one) => {
    const { hp_max, attack } = one.stats;
    const by = 1 + percent / 100;
    return { ...one, stats: { ...one.stats, hp_max: Math.round(hp_max * by), attack: Math.round(attack * by) } };
  }),
});
const onTheRight = (team: Team): Team => ({
  ...team,
  fighters: team.fighters.map((one) => ({ ...one, place: (one.place % PLACES || PLACES) + PLACES })),
});

/** Only the winner of such a fight was kept. It is fought out for whoever wants to see it. */
export function fightAsRemembered(left: Team, right: Team, won: boolean, seed: number): BattleReport {
  for (const [at, form] of FORMS.entries()) {
    const sides = won ? { left: inForm(left, form), right } : { left, right: inForm(right, form) };
    const outcome = fight({ left: sides.left, right: onTheRight(sides.right), seed: seed + at });
    if (outcome.won === won) return outcome.report;
  }
  throw new Error(`Nobody knows how fight ${seed} was ${won ? 'won' : 'lost'}`);
}
