import { App } from '#core/App';
import type { ZhanYiView } from './ZhanYiView';

const LOW = 1136;
const SKY = { width: 870, height: 330 };

/** A higher screen has more sky and more meadow before the walk, so that everything stays in reach of the thumb. */
export function fitHeight(view: ZhanYiView): void {
  view.skin.height = App.StageUtils.getMaxHeight();
  const more = Math.max(0, view.skin.height - LOW);
  // On the lowest screens the trees of the walk would hide the first stages.
  const sky = 0.36 * more - 22;
  view.landC.top = sky;
  view.houImg.height = SKY.height + Math.max(0, sky);
  view.houImg.width = (SKY.width * view.houImg.height) / SKY.height;

  const meadow = 0.4 * more;
  view.downGp.bottom = 98 + meadow;
  const lift = meadow / 2;
  view.group.bottom = 165 + lift;
  view.guajiGp.bottom = 106 + lift;
  view.timeImg.bottom = 142 + lift;
  view.timeTxt.bottom = 145 + lift;
  view.mapBtn.bottom = view.hookBtn.bottom = 108 + lift;
}
