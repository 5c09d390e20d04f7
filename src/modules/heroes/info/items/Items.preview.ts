import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ResType } from '#data/enums';
import { HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { BaseArtifactList, BaseItemList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { HeroInfoVo } from '#modules/heroes/api';
import { onLayers } from '#ui/previewData';

const [URID, ROLE] = [7, 507];

/** A hero with equipment, artifact and gem, and a bag with all there is. */
const over = (open: () => void) =>
  onLayers(() => {
    const items = Object.values(BaseItemList.list);
    App.BagData.back10208({
      i: items.slice(0, 60).map((row) => [row.item_id, 3]),
      p: [[10, 500]],
      c: [],
      s: Object.values(BaseArtifactList.list).map((row) => [row.artifact_id, 4]),
    });
    Object.assign(GlobalData.selfRoleVo, { uid: 1, level: 90, gold: 800_000, diamond: 1200 });
    const worn = Object.fromEntries([1, 2, 3, 4].map((place) => [place, BaseItemList.getInfosByType(place).at(-1)]));
    const hero = App.HeroData.getHeroBaseInfo(ROLE, 5, 60);
    const more = {
      urid: URID,
      role_id: ROLE,
      level: 60,
      items: worn,
      artifact: 101,
      gems: { gem_id: 4, suits_id: 41 },
    };
    App.HeroData.memberList[URID] = GlobalData.heroInfoCacheData[URID] = Object.assign(new HeroVo(), hero, more);
    const entry = new PrizeVo(ResType.Hero, ROLE, 1);
    entry.urid = URID;
    App.ControllerManager.open('HeroInfoController', [entry, [entry]]);
    // The screen loads its art first, and then stands on top.
    setTimeout(open, 500);
  }, 'role_zhenyingbg1_jpg');
const show = (view: number, info: Partial<HeroInfoVo>, ...more: number[]): void =>
  void App.ViewManager.open(view, [Object.assign(new HeroInfoVo(), { urid: URID }, info), ...more]);

export const previews = {
  ItemChoice: over(() => show(ViewConst.HeroInfoItemTipsView, { useType: 1 })),
  Item: over(() =>
    show(ViewConst.HeroInfoItemSelectView, { useType: 1, showType: ResType.Equipment, item_id: 40, buttonType: 3 }),
  ),
  ArtifactUpgrade: over(() => show(ViewConst.HeroArtifactUpgradeView, { useType: 6, item_id: 101 })),
  GemUpgrade: over(() => show(ViewConst.HeroGemUpgradeView, { useType: 5, item_id: 4, suits_id: 41 }, 2)),
  Attributes: over(() => show(ViewConst.HeroInfoNewMoreView, {})),
  HeroCard: over(() =>
    App.ControllerManager.open('SimpleHeroInfoController', [
      'ComplexHeroInfoMainView',
      GlobalData.heroInfoCacheData[URID],
    ]),
  ),
};
