import type { CS_CrossInfoVo } from './CS_CrossInfoVo';

/** What a division offers the player. Where there is nothing, it stays as it was. */
export interface Column {
  /** To the match that they have before them: shown, and open. */
  enter: boolean;
  canEnter?: boolean;
  /** Into a knockout in which they don't fight. */
  watch: boolean;
  knockout: boolean;
  bracket: boolean;
  ranking: boolean;
  records: boolean;
  standing: 'absent' | 'entered' | 'out' | 'over';
}

const [TAKES_PART, OUT] = [1, 2];
const [RUNS, OVER] = [2, 3];

type State = Pick<CS_CrossInfoVo, 's_joinType' | 's_playerState' | 's_state' | 'c_isKnockout'>;

/** Which buttons a division (1 or 2) has, by the cup's stage, its state, and the part that the player takes. */
export function columnFor(
  division: number,
  { s_joinType: joined, s_playerState: player, s_state: state, c_isKnockout }: State,
): Column {
  const isOwn = Number(joined) === division;
  const isOut = isOwn && player === OUT && state === RUNS;
  const records = isOwn && (player === TAKES_PART || player === OUT) && state === RUNS;
  const base: Column = {
    ...{ enter: true, watch: false, knockout: false, bracket: false, ranking: true, records },
    standing: isOwn ? (isOut ? 'out' : state === OVER ? 'over' : 'entered') : 'absent',
  };
  if (!isOwn || isOut || state === OVER) base.canEnter = false;
  else if (player === TAKES_PART && state === RUNS) base.canEnter = true;
  if (!c_isKnockout) return base;
  const watch = !isOwn || isOut;
  return { ...base, enter: !watch, watch, knockout: !watch, bracket: true, ranking: false };
}
