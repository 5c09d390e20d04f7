import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import type { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import * as words from '#data/words';
import { Tween } from '#engine/Tween';
import { layPrizes } from '#ui/rewards/prizeCells';
import type { XuyuanView } from './XuyuanView';

const COLUMNS = 5;
const [PITCH, LEFT, TOP, MIDDLE] = [120, 5, 20, 54];
const BEST = 5;
/** Things that are no fragments float by, one after the other. */
const FLOAT = 700;

/** What ten wishes have brought: fragments in two rows. */
export class WonFragments {
  constructor(private readonly view: XuyuanView) {}

  showPrize(prizes: readonly PrizeVo[]): void {
    const { view } = this;
    const { heroGp, effG, showGp, showOkBtn, showMoreBtn } = view;
    this.clear();
    showGp.visible = true;
    const isFragment = ({ type, info }: PrizeVo): boolean => type === ResType.Fragment && info !== undefined;
    const cells = layPrizes(heroGp, prizes.filter(isFragment), {
      scale: 0,
      pitch: PITCH,
      columns: COLUMNS,
      x: LEFT + MIDDLE,
      y: TOP + MIDDLE,
    });
    cells.forEach((cell, at) => {
      Object.assign(cell, { originX: MIDDLE, originY: MIDDLE });
      if (cell.vo?.quality !== BEST) return;
      const light = effG.addChild(Object.assign(new UIEffect(effects.wonFrame, -1), { x: cell.x, y: cell.y + 2 }));
      light.setScale(0);
      Tween.of(light)
        .wait(200 * at)
        .to({ scaleX: 1.1, scaleY: 1.1 }, 260)
        .to({ scaleX: 0.9, scaleY: 0.9 }, 100);
    });
    showOkBtn.visible = showMoreBtn.visible = false;
    showMoreBtn.msg = words.times20106;
    view.playGroupTweenForScaleWill(heroGp, () => (showOkBtn.visible = showMoreBtn.visible = true));
    prizes
      .filter((prize) => !isFragment(prize))
      .forEach((prize, at) =>
        at ? view.later(FLOAT * at, () => App.AlertManger.showPrize(prize)) : App.AlertManger.showPrize(prize),
      );
  }

  hide(): void {
    this.view.showGp.visible = false;
    this.clear();
  }
  private clear(): void {
    const { heroGp, effG } = this.view;
    for (const node of [...heroGp.children, ...effG.children]) Tween.removeAll(node);
    GlobalData.cacheGroupChildren(heroGp);
    for (const light of [...effG.children]) (light as UIEffect).dispose();
  }
}
