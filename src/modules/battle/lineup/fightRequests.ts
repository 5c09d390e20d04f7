import { LineupTypeCons as Lineup } from '#data/enums';
import { fightKind } from '#modules/battle/kinds';

/** How a line-up editor is opened. */
export interface LineupArg {
  /** The kind of battle. */
  type: number;
  /** The kind under which the line-up is kept. */
  lineupType: number;
  /** What the battle's kind needs: its entry names the type. */
  data?: unknown;
  /** Under which kind three teams are kept in the end. */
  cType?: number;
  /** 1 when the arena can't be entered without this line-up. */
  flag?: number;
}

const defences = new Set<number>([Lineup.AREAN_DEFEND, Lineup.ARENA_TEAM_DEFEND, Lineup.GUILDBATTLE_DEF]);

/** Three teams are set one after the other. */
export const isThreeTeams = ({ lineupType }: LineupArg): boolean => lineupType === Lineup.ARENA_DIANFENG_DEFEND;

/** Nothing follows on the saving of a defence. */
export const isDefence = ({ type, lineupType }: LineupArg): boolean =>
  defences.has(lineupType) || !fightKind(type).request;
