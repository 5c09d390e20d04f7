import { Group } from '#engine/Group';
import { Label } from '#engine/Label';
import { RectShape } from '#engine/shapes';
import { App } from './App';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';
import { GlobalData } from './GlobalData';

/** The debug switch, and a box with the latest lines on top of the screen. */
export class DebugUtils extends BaseClass {
  private on = false;
  private box: Group | null = null;
  private readonly label = new Label();
  private count = 0;

  set isOpen(on: boolean) {
    this.on = on;
  }

  get isDebug(): boolean {
    return this.on;
  }

  setShowLog(): void {
    GlobalData.showDebugInfo = !GlobalData.showDebugInfo;
    if (GlobalData.showDebugInfo) this.showLog('开启日志log');
    else this.box?.parent?.removeChild(this.box);
  }

  showLog(text: string): void {
    this.box ??= this.makeBox();
    if (this.count > 50) {
      this.count = 0;
      this.label.text = 'log日志清理！';
    }
    if (GlobalData.showDebugInfo) App.StageUtils.getStage().addChild(this.box);
    this.label.text += `\n${text}`;
    this.count += 1;
    // The latest lines stay in sight.
    this.label.y = Math.min(0, this.box.height - this.label.height);
  }

  private makeBox(): Group {
    const box = new Group();
    const ground = new RectShape();
    [box.width, box.height] = [ground.width, ground.height] = [200, 300];
    box.alpha = 0.8;
    box.clips = true;
    ground.fillColor = 0xcccccc;
    this.label.width = 200;
    this.label.size = 20;
    this.label.bold = true;
    this.label.color = 0;
    this.label.wordWrap = !GlobalData.LANGUAGE.startsWith('zh');
    box.addChild(ground);
    box.addChild(this.label);
    return box;
  }
}
defineClass('DebugUtils', DebugUtils);
