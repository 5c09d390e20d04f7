import { App } from '#core/App';
import { FunctionType } from '#data/FunctionType';
import type { MainIconView } from './MainIconView';

const pictures: Readonly<Record<number, string>> = {
  [FunctionType.WorldBoss]: 'worldBossIcon',
  [FunctionType.crossServerPVPSmall]: 'crossPVPIcon1',
  [FunctionType.crossServerPVPBig]: 'crossPVPIcon',
};

/** The mode across servers that is open now. */
export class CrossEvent {
  constructor(private readonly view: MainIconView) {}

  update(): void {
    const { crossFuncId, crossCountdown = 0 } = App.CrossData;
    const { view } = this;
    if (!crossFuncId) {
      view.timed.remove('crossServerBtn');
      return;
    }
    view.place('crossServerBtn');
    view.crossServerBtn.picture = pictures[crossFuncId] ?? '';
    this.translate();
    if (crossCountdown > App.getServerTime()) view.timed.count('crossServerBtn', crossCountdown, () => this.end());
    else view.crossServerBtn.showTime('');
  }

  translate(): void {
    const { crossFuncId } = App.CrossData;
    if (crossFuncId) this.view.crossServerBtn.label = App.CrossData.getCrossTitle(crossFuncId);
  }

  /** Another one may follow: the server may need a moment to know. */
  private end(): void {
    this.view.remove('crossServerBtn');
    for (const ms of [3000, 6000]) this.view.later(ms, () => App.CrossData.req17409());
  }
}
