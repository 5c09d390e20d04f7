import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { Event } from '#engine/events';
import type { Parts } from '#engine/parts';
import { wrapText } from '#ui/wrapText';
import { TipWindow } from './TipWindow';
import type { TopOffsetSkin } from './WindowSkins';

const DESIGN_HEIGHT = 1136;
const MOST = 68;

/** How far the picture can be moved down on this screen. */
export function highestOffset(): number {
  const tall = Math.ceil((App.StageUtils.getHeight() * 640) / App.StageUtils.getWidth());
  return Math.max(0, Math.min(MOST, (tall - DESIGN_HEIGHT) / 2));
}

export interface TopOffsetView extends Parts<typeof TopOffsetSkin> {}
/** Moves the picture down on screens whose top a notch hides. Each step can be seen at once. */
export class TopOffsetView extends TipWindow {
  protected readonly skinFile = 'TopOffsetSkin';

  override initUI(): void {
    super.initUI();
    wrapText(this.ts_desc);
    this.numBox.initComponent(true, false);
    this.numBox.setNumEnabled(false);
    this.numBox.addEventListener('NUMBERBOX_CHANGE', this.numGroupHandler, this);
    this.cleanup.add(() => this.numBox.dispose());
  }

  override open(): void {
    super.open();
    const most = highestOffset();
    this.numBox.setOption(0, most);
    this.numBox.setValue(Math.min(most, GlobalData.topOffset));
  }

  private numGroupHandler({ data }: Event): void {
    App.StageUtils.setTopOffset(data as number);
    App.SendEvent.dispatchEventWith(GameEvent.SCREEN_TOPOFFSET_CHANGE, false, GlobalData.topOffset);
    this.skin.height = App.StageUtils.getMaxHeight();
    this.setCenter();
    this.setMaskBg(this.bgImg);
  }
}
defineClass('TopOffsetView', TopOffsetView);
