import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { ZhanYiView } from './ZhanYiView';

const LOW = 1136;
const SKY = { width: 870, height: 330 };

/** A higher screen has more sky and more meadow before the walk, so that everything stays in reach of the thumb. */
export function fitHeight(view: ZhanYiView): void {
  view.skin.height = App.StageUtils.getMaxHeight();
  const more = view.skin.height - LOW;
  const sky = Math.max(0, 0.3 * more);
  const meadow = Math.max(0, 0.4 * more);
  view.landC.top = sky;
  view.houImg.width = (SKY.width * (SKY.height + sky)) / SKY.height;
  view.houImg.height = SKY.height + sky;
  view.downGp.bottom = 98 + meadow;
  const lift = meadow * 0.5;
  view.group.bottom = 165 + lift;
  view.guajiGp.bottom = 106 + lift;
  view.timeImg.bottom = 138 + lift;
  view.timeTxt.bottom = 144 + lift;
  view.mapBtn.bottom = view.hookBtn.bottom = 108 + lift;
  if (GlobalData.isPad) fitPad(view);
}

function fitPad(view: ZhanYiView): void {
  view.guajiGp.bottom = 50;
  for (const one of [view.leftGroup, view.btnGp, view.timeImg, view.timeTxt, view.mapBtn, view.hookBtn])
    one.scaleX = one.scaleY = 0.7;
  view.giftBattle.scaleX = view.giftBattle.scaleY = 0.8;
}
