import { BaseLineupChallengeChildList, BaseLineupChallengeList, BaseRoleList } from '#data/tables';
import { STAGES, type CampReply, type Favor } from '#modules/modes/camps/replies';
import type { Player } from '#server/game/Player';

interface Camp {
  /** Stages cleared, and fights won in the next one. */
  cleared: number;
  won: number;
  /** How strong the next foes are: each defeat weakens them. */
  foes: number;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    camps?: Record<number, Camp>;
  }
}

export const CAMPS = [1, 2, 3, 4, 5, 6] as const;
const WEAKEST = 0.9;
const DEFEAT = 0.02;

export const campOf = ({ data }: Player, camp: number): Camp =>
  (data.camps ??= {})[camp] ?? { cleared: 0, won: 0, foes: 1 };

export const stageRow = (camp: number, stage: number) => BaseLineupChallengeList.getInfo(camp * 1000 + stage);
/** The fights of a stage, in their order. */
const fightsOf = (camp: number, stage: number) =>
  (BaseLineupChallengeChildList.getInfosByLineup_type(camp) ?? []).filter(({ check_id }) => check_id === stage);

/** The fight that comes next in a camp; none when all are won. */
export function nextFight(player: Player, camp: number) {
  const { cleared, won } = campOf(player, camp);
  return fightsOf(camp, cleared + 1)[won];
}

/** Takes down how the next fight has ended. True when it was the last of its stage. */
export function count(player: Player, camp: number, isWon: boolean): boolean {
  const own = { ...campOf(player, camp) };
  const isCleared = isWon && own.won + 1 === fightsOf(camp, own.cleared + 1).length;
  if (!isWon) own.foes = Math.max(WEAKEST, Number((own.foes - DEFEAT).toFixed(2)));
  else Object.assign(own, isCleared ? { cleared: own.cleared + 1, won: 0, foes: 1 } : { won: own.won + 1, foes: 1 });
  (player.data.camps ??= {})[camp] = own;
  return isCleared;
}

const ATTACK = 106;
const FAVOR = 0.1;
const STARS = 5;
/** The first two heroes of a camp's element that come with five stars attack harder there, whatever they grow into. */
const favorites = (camp: number): [number, number] => {
  const element = stageRow(camp, 1)?.restrain_lineup_type;
  const [one = 0, other = 0] = Object.values(BaseRoleList.list)
    .filter((role) => role.role_id === role.b_role_id && role.role_quality === STARS && role.is_regular)
    .filter(({ role_element }) => role_element === element)
    .map(({ role_id }) => role_id);
  return [one, other];
};
export const favorOf = (camp: number, role: number): number =>
  favorites(camp).includes(BaseRoleList.getInfo(role)?.b_role_id ?? -1) ? 1 + FAVOR : 1;

export function campReply(player: Player, camp: number): CampReply {
  const { cleared, won, foes } = campOf(player, camp);
  const [one, other] = favorites(camp).map((role): Favor => [ATTACK, FAVOR, role]) as [Favor, Favor];
  const isDone = cleared >= STAGES;
  return { a: isDone ? 0 : cleared + 1, b: cleared, d: foes, e: camp, f: isDone ? 0 : won + 1, g: [[one], other] };
}
