import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';
import type { MainIconView } from './MainIconView';

const FOLDED = 76;
const MOVE = 200;

/** Tasks, achievements and dungeons on a panel that can be folded away. */
export class TaskPanel {
  private height = 0;

  constructor(private readonly view: MainIconView) {}

  begin(): void {
    this.height = this.view.shrinkImg.height;
    this.show(true);
    this.view.tap(this.view.closedBtn, () => this.fold());
    this.view.tap(this.view.openBtn, () => this.unfold());
  }

  private show(isOpen: boolean): void {
    const { tabGroupLeftTop, closedBtn, openBtn } = this.view;
    tabGroupLeftTop.visible = closedBtn.visible = isOpen;
    openBtn.visible = !isOpen;
  }

  private move(from: number, to: number, isOpen: boolean): void {
    const { shrinkImg, tabGroupLeftTop, closedBtn, openBtn } = this.view;
    tabGroupLeftTop.visible = closedBtn.visible = openBtn.visible = false;
    Tween.removeAll(shrinkImg);
    shrinkImg.height = from;
    Tween.of(shrinkImg)
      .to({ height: to }, MOVE, Ease.backOut)
      .call(() => this.show(isOpen));
  }
  private fold(): void {
    this.move(this.height, FOLDED, false);
  }
  private unfold(): void {
    this.move(FOLDED, this.height, true);
  }

  /** Folded, it still tells of news. */
  mark(hasNews: boolean): void {
    this.view.showButtonDian(this.view.openBtn, hasNews);
  }

  dispose(): void {
    Tween.removeAll(this.view.shrinkImg);
  }
}
