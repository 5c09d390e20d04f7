import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ResType } from '#data/enums';
import { HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { ViewConst } from '#data/ViewConst';
import { onLayers } from '#ui/previewData';
import type { HeroInfoMainView } from './HeroInfoMainView';

function entry(role: number, urid: number): PrizeVo {
  return Object.assign(new PrizeVo(ResType.Hero, role, 1), { urid });
}

/** A hero between two others, in the player's own list. */
function show(role: number, tier: number, level: number): HeroInfoMainView {
  Object.assign(GlobalData.selfRoleVo, {
    uid: 1,
    level: 60,
    gold: 865_200,
    diamond: 4200,
    nickname: 'Mira',
    txid: 319,
  });
  const hero = new HeroVo();
  hero.setData(role, tier, level, null, 0, 0, null, 0, null, null, [0, 0]);
  Object.assign(hero, { urid: 2, role_id: role, level, quality_lv: tier, items: {}, gems: [] });
  App.HeroData.memberList = GlobalData.heroInfoCacheData = { 2: hero };
  App.Socket.send = () => {};
  const vo = entry(role, 2);
  App.ControllerManager.open('HeroInfoController', [vo, [entry(502, 1), vo, entry(511, 3)]]);
  return App.ViewManager.getView(ViewConst.HeroInfoMainView) as HeroInfoMainView;
}

export const previews = {
  HeroInfo: onLayers(() => show(507, 3, 42)),
  HeroInfoStep: onLayers(() => show(511, 1, 30)),
  HeroInfoAsk: onLayers(() => {
    const view = show(511, 1, 30);
    setTimeout(() => view.stepUp.ask(), 400);
  }),
  HeroInfoMax: onLayers(() => show(1101, 11, 240)),
  HeroInfoStars: onLayers(() => {
    const view = show(601, 6, 120);
    setTimeout(() => view.select(2), 400);
  }),
  HeroInfoNew: onLayers(() => {
    const vo = entry(526, 0);
    App.ControllerManager.open('HeroInfoController', [vo, [vo], 1]);
  }),
};
