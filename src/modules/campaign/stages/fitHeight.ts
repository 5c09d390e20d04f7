import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { ZhanYiView } from './ZhanYiView';

const LOW = 1136;
const SKY = { width: 870, height: 330 };

/** How wide is the land when all of it is drawn as small as a tablet needs it. */
export const PAD_WIDTH = 800;
const [LOW_MAP, WALK] = [75, 600];

/** Tablets are low: both lands are drawn smaller there, and the map begins behind the top bar. */
function fitPad({ landC, downGp, stageC }: ZhanYiView): void {
  const scale = 640 / PAD_WIDTH;
  for (const land of [landC, downGp]) Object.assign(land, { right: 640 - PAD_WIDTH, scaleX: scale, scaleY: scale });
  landC.top = -LOW_MAP;
  // There is no sky left for the stage's name.
  const parts = landC.parent;
  if (parts) parts.addChildAt(stageC, parts.children.indexOf(downGp));
  downGp.bottom = 98 - WALK * (1 - scale);
}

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
  if (GlobalData.isPad) fitPad(view);
}
