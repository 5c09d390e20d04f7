import { App } from '#core/App';
import type { OpenedWith } from '#core/peers';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import * as words from '#data/words';

const lineup = (type: number, lineupType: number) => (): void =>
  App.ControllerManager.open('BattleLineupController2', { type, lineupType });

/** The arena's feature has one editor for three teams; opened while it is open, it would close. */
const teams = (view: OpenedWith<'ArenaControl'>[0]) => (): void => {
  App.ControllerManager.close('ArenaControl');
  App.ControllerManager.open('ArenaControl', view);
};

export interface Formation {
  type: number;
  /** Messages of its name; the second one stands in brackets below. */
  names: readonly [number, number?];
  level: number;
  /** Which of a hero's busy marks is its own. */
  mark: number;
  isThree: boolean;
  edit(): void;
}
const formation = (
  type: number,
  names: Formation['names'],
  level: number,
  mark: number,
  edit: () => void,
  isThree = false,
): Formation => ({ type, names, level, mark, isThree, edit });

const L = LineupTypeCons;
const B = BattleTypeCons;

/** The line-ups that defend, in the order of their tabs. */
export const formations: readonly Formation[] = [
  formation(L.AREAN_DEFEND, [words.soloArena23299], 0, 1, lineup(B.ARENA, L.AREAN_DEFEND)),
  formation(L.ARENA_DIANFENG_DEFEND, [words.trioArena23300], 55, 2, teams('DFLineupView'), true),
  formation(L.ARENA_TEAM_DEFEND, [words.teamArena306035], 60, 3, lineup(B.ARENA, L.ARENA_TEAM_DEFEND)),
  formation(
    L.CROSS_SERVER_PVP_SCORES,
    [words.pointsRound368032, words.worldBoss306528],
    68,
    5,
    lineup(B.CROSS_SERVER_MATCH, L.CROSS_SERVER_PVP_SCORES),
  ),
  formation(L.CROSS_SERVER_PVP_KNOCKOUT, [words.knockout368157], 68, 6, teams('CrossServerPvp'), true),
];
