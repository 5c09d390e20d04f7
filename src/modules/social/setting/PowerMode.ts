import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { SettingMainView } from './SettingMainView';

/** Frames per second, as a rule and while power is saved. */
const FRAMES = [60, 30] as const;

/** Saves power at the cost of smoothness. No build offers it yet: the group of its buttons stays hidden. */
export class PowerMode {
  constructor(private readonly view: SettingMainView) {
    view.onButton(view.autoBtn0, () => whenAgreed(words.savingPowerDrawsFewer414104, () => this.choose(1)));
    view.onButton(view.autoBtn1, () => this.choose(0));
    this.draw();
  }

  private choose(mode: 0 | 1): void {
    GlobalData.powerMode = mode;
    GlobalData.setLocalItem('powerMode', mode);
    App.StageUtils.setFrameRate(FRAMES[mode]);
    GlobalData.PLAY_UI_Effect = mode === 0;
    this.draw();
  }
  private draw(): void {
    const { autoBtn0, autoBtn1 } = this.view;
    autoBtn0.visible = !(autoBtn1.visible = GlobalData.powerMode === 1);
  }
}
