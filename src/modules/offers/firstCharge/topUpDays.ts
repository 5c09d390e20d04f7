import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuardedJSON } from '#data/GuardedJSON';
import { BaseRoleList, BaseSkillList } from '#data/tables';
import { copySkill } from '#data/tables/skills';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { ProgressBar } from '#engine/ProgressBar';
import type { Scroller } from '#engine/Scroller';
import type { TouchEvent } from '#engine/touch';
import type { HeroSkillCell } from '#ui/cells/HeroSkillCell';
import { fillList } from '#ui/kit/fillList';
import { FirstChargeItem } from './FirstChargeItem';
import { FirstChargeVo } from './FirstChargeVo';
import { FULL, type TrackDetail } from './replies';

// What the windows share in which top-ups open a gift a day.

/** From one day to the next. */
const DAY = 105;
const READY = 1;
/** At this tier all skills of a hero are open. */
const OPEN_TIER = 5;
/** Of this hero the skill before the last one is worth a look. */
const PEPPER = 532;

interface Place {
  bar: ProgressBar;
  /** What was topped up, and what that means. */
  amount: Label;
  hint: Label;
  list: List;
  scroller: Scroller;
}

/** Fills the bar and the row of days, and brings the first gift that waits into view. */
export function drawDays(
  { aid, recharge, days, lst }: TrackDetail,
  { bar, amount, hint, list, scroller }: Place,
): void {
  const paid = Number(recharge);
  Object.assign(bar, { maximum: FULL, value: Math.min(FULL, paid) });
  amount.text =
    paid > 0
      ? `${BaseMessagesList.getMessage(words.toppedUp302432)}: ${paid}/${FULL}`
      : BaseMessagesList.getMessage(words.notActiveYet190517);
  hint.msg = paid > 0 ? words.aFullBarOpens302431 : words.yourFirstTopUp302430;
  const rows = Object.values(lst).map(({ a, b }, dayId) =>
    Object.assign(new FirstChargeVo(), {
      ...{ id: Number(a), state: Number(b), isCurDay: dayId < Number(days), dayId, actId: Number(aid) },
    }),
  );
  scroller.stop();
  fillList(list, FirstChargeItem, rows);
  const due = rows.findIndex(({ state }) => state === READY);
  list.stage?.layoutAll();
  list.scrollX = paid < FULL ? 0 : Math.min(DAY * (due < 0 ? Number(days) : due), scroller.maxX);
}

/** A tap in the row of days: on a day's button, or on its chest. */
export function tapDay({ target }: TouchEvent): void {
  let row = target as Node | null;
  let name = '';
  for (; row && !(row instanceof FirstChargeItem); row = row.parent) name = row.name || name;
  if (name === 'getAwardBtn') row?.clickHandler();
  else if (name === 'specialImg') row?.openPrizePv();
}

/** A hero's skill that is used and one that always works; they are explained in `home`, `y` from its top. */
export function showSkills(place: Group, hero: number, { home, x, y, scale }: SkillPlace): void {
  hideSkills(place);
  const role = BaseRoleList.getInfo(hero);
  if (!role) return;
  const skills = GuardedJSON.parse<number[]>(place, role.skill) ?? [];
  const passive = GuardedJSON.parse<number[]>(place, role.skill_passive) ?? [];
  for (const id of [skills[1], passive.at(hero === PEPPER ? -2 : -1)]) {
    const skill = id && BaseSkillList.getInfo(id);
    if (!skill) continue;
    const cell = ObjectPool.pop<HeroSkillCell>('HeroSkillCell');
    cell.initView(true, x, y, home);
    cell.qualitylv = OPEN_TIER;
    cell.vo = copySkill(skill, { skill_level: 1, skill_is_active: 2 });
    place.addChild(Object.assign(cell, { scaleX: scale, scaleY: scale }));
  }
}
interface SkillPlace {
  home: Group;
  x: number;
  y: number;
  scale: number;
}
export function hideSkills(place: Group): void {
  for (const cell of [...place.children]) ObjectPool.giveBack(cell as HeroSkillCell);
}
