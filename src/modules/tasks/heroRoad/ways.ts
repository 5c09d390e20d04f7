import { hasLevel } from '#ui/alerts/hasLevel';
import { App } from '#core/App';
import type { Opening } from '#core/peers';
import { FunctionType as F } from '#data/FunctionType';
import { MainUIUtil } from '#modules/main/api';
import { EVENT_TASK, type TaskRow } from './replies';

const ROAD = 'WonderfulActController';
/** The window of events, and the list there of those to come. */
const [LIMITED, TO_COME] = [1, 8001];

interface Place {
  icon: number;
  opens: Opening;
  /** The function whose level it needs. */
  gate?: number;
}
const home = (icon: number): Place => ({ icon, opens: ['HomesteadController'], gate: F.FARM });
const cave: Place = { icon: 8, opens: ['MokuController'], gate: F.VANDREL };
const trial: Place = { icon: 7, opens: ['HeroTrialController'], gate: F.BRAVEEVENT };
const arena: Place = { icon: 5, opens: ['ArenaControl'], gate: F.ARENA };

/** Where tasks are done, by their kind. */
const places: Readonly<Record<number, Place>> = {
  101: home(13),
  102: cave,
  103: { icon: 2, opens: ['SpaceController'], gate: F.JEDISPACE },
  104: trial,
  105: arena,
  106: arena,
  107: arena,
  108: arena,
  109: cave,
  110: trial,
  201: { icon: 6, opens: ['MarketController', 1], gate: F.MARKET },
  202: { ...cave, icon: 9 },
  205: { icon: 3, opens: ['GuildController'], gate: F.GUILD },
  206: home(4),
  207: home(1),
  208: home(14),
};
/** The pictures of events. */
const events: Readonly<Record<number, number>> = { 2020: 10, 2006: 11, 2019: 12, 2002: 0 };

export const isEvent = ({ condition }: Pick<TaskRow, 'condition'>): boolean => condition in events;
export const iconOf = (kind: number, condition: number): string =>
  `heroroad_atlas_json.heroroad_icon${kind === EVENT_TASK ? (events[condition] ?? 0) : (places[kind]?.icon ?? 0)}`;

/** Leaves the road for where a task is done. */
export function go({ p_id: kind, condition }: TaskRow): void {
  const { ControllerManager: features, FunctionData } = App;
  if (kind === EVENT_TASK) {
    const arg = [LIMITED, App.ActData.findActId(condition) ? condition : TO_COME];
    features.close(ROAD);
    features.open(ROAD, arg);
    return;
  }
  const place = places[kind];
  if (!place) return;
  const needed = place.gate ? FunctionData.GetFuncOpenLevel(place.gate) : 0;
  if (!hasLevel(needed)) return;
  features.close(ROAD);
  const [feature, arg]: readonly [string, unknown?] = place.opens;
  if (feature === 'GuildController') MainUIUtil.openMainSys(feature);
  else features.open(feature, arg);
}
