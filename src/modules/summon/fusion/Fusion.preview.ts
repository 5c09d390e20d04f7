import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { fusionSlots } from './fusionRecipes';
import { HeroVo } from '#data/HeroVo';
import { BaseChipList, BaseRoleList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { fits } from '#modules/heroes/api';
import type { HeroComposeCell } from '#ui/cells/HeroComposeCell';
import { feature } from '#ui/previewData';
import './HeroComposeController';
import type { FusionArg, HeroComposeView } from './HeroComposeView';

/** Heroes for one fusion and some others, and fragments for more. */
function fill(target: number): void {
  const rows = Object.values(BaseRoleList.getRoleList()).filter((role) => !role.is_puppet);
  const needed = fusionSlots(target).flatMap((slot) =>
    Array.from({ length: slot[2] }, (_, at) => {
      const able = rows.filter((role) => fits({ role_id: role.role_id } as HeroVo, slot));
      return able[at % able.length]?.role_id ?? 0;
    }),
  );
  const others = rows.filter(({ role_quality: stars }) => stars >= 3 && stars <= 5).map(({ role_id }) => role_id);
  App.HeroData.indexArr = [...needed, ...others].map((role, at) => {
    const hero = new HeroVo();
    const stars = BaseRoleList.getInfo(role)?.role_quality ?? 5;
    const level = Math.max(1, 80 - 3 * at);
    hero.setData(role, stars, level, null, 0, 0, null, 0, null, null, [0, 0]);
    return Object.assign(hero, { urid: at + 1, role_id: role, level });
  });
  App.HeroData.memberList = Object.fromEntries(App.HeroData.indexArr.map((hero) => [hero.urid, hero]));
  App.HeroData.heroLimitStatus = { b: [3] };
  const chips = Object.values(BaseChipList.list).filter((row) => row.chip_ty === 1);
  App.BagData.fragments = Object.fromEntries(chips.map(({ chip_id }, at) => [at, [chip_id, 20 + ((at * 37) % 130)]]));
}

const fusion = (arg: FusionArg, autoCompose: number, after?: (view: HeroComposeView) => void) =>
  feature('HeroComposeController', {
    arg,
    before: () => {
      GlobalData.autoCompose = autoCompose;
      fill(arg[1]);
    },
    after: () => after?.(App.ViewManager.getView(ViewConst.HeroComposeView) as HeroComposeView),
  });
const open =
  (key: number, arg: unknown): (() => void) =>
  () =>
    void App.ViewManager.open(key, arg);

export const previews = {
  Fusion: fusion([2, 620], 1),
  FusionShort: fusion([1, 612], 0),
  FusionPicker: fusion([2, 620], 0, (view) => view.openPicker(view.slotC.children[2] as HeroComposeCell)),
  FusionAward: fusion([2, 620], 1, open(ViewConst.HeroComposeAwardView, { g: 128_000, p: { 1: 46_000, 2: 870 } })),
  FusionFragments: fusion([2, 620], 1, open(ViewConst.HeroFragSelectView, { id: 0, quality: 5, element: 3 })),
  FusionCount: fusion([2, 620], 1, open(ViewConst.HeroFragCallView, [[520, 130], 3])),
};
