import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { ActVo } from '#data/ActVo';
import { BaseActivityList } from '#data/tables';
import { type IconName, icons } from './iconTable';
import type { MainIconView } from './MainIconView';
import { type Timed, timedIcons } from './timedTable';

interface Countdown {
  /** In server seconds. */
  end: number;
  silent: boolean;
  atZero?: () => void;
}

/** Shows the icons of what is on, with the time that each has left. */
export class TimedIcons {
  private readonly counts = new Map<IconName, Countdown>();

  constructor(private readonly view: MainIconView) {}

  update(): void {
    for (const name of Object.keys(timedIcons) as IconName[]) this.refresh(name);
  }

  refresh(name: IconName): void {
    const row = timedIcons[name];
    if (!row) return;
    const needed = row.opensWith ? App.FunctionData.GetFuncOpenLevel(row.opensWith) : (row.level ?? 0);
    const isGrown = GlobalData.selfRoleVo.level >= needed;
    if (!isGrown && row.stays) return;
    const act = isGrown ? row.find() : undefined;
    if (!act || this.isOver(row, act)) {
      this.remove(name);
      return;
    }
    this.view.place(name);
    this.draw(name, row, act);
    const atZero = row.goes === 'atOnce' ? () => this.remove(name) : undefined;
    this.count(name, row.end?.(act) ?? act.m_end_time, atZero, row.silent);
  }

  private isOver({ goes, end }: Timed, act: ActVo): boolean {
    if (!goes || (end?.(act) ?? act.m_end_time) > App.getServerTime()) return false;
    return typeof goes === 'string' || goes(act);
  }

  private draw(name: IconName, { claims, draw }: Timed, act: ActVo): void {
    const button = this.view[name];
    if (claims) this.view.mark(name, Number(act.m_state) === 1);
    if (draw) draw(button, act);
    else if (!icons[name].msg) button.msg = BaseActivityList.GetInfo(act.m_act_id)?.act_name ?? 0;
  }

  remove(name: IconName): void {
    this.counts.delete(name);
    this.view.remove(name);
  }

  count(name: IconName, end: number, atZero?: () => void, silent = false): void {
    this.counts.set(name, { end, silent, ...(atZero ? { atZero } : {}) });
    this.show(name);
  }

  private show(name: IconName): void {
    const count = this.counts.get(name);
    if (!count) return;
    const left = count.end - App.getServerTime();
    const isCounting = left > 0 && Number.isFinite(left) && !count.silent;
    const button = this.view[name];
    const hadTime = Boolean(button.timeLabel?.text);
    button.showTime(isCounting ? App.DateUtils.getFormatBySecond(left, 1) : '');
    if (hadTime !== isCounting) this.view.settle();
    if (left > 0) return;
    this.counts.delete(name);
    count.atZero?.();
  }

  /** Each second. */
  tick(): void {
    for (const name of [...this.counts.keys()]) this.show(name);
  }
}
