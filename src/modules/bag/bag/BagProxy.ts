import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import { BaseChipList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { WonderfulConst } from '#data/WonderfulConst';
import type { ComposedHeroes } from '#modules/heroes/info/HeroInfoProxy';
import { ProtocolType as P } from '#net/ProtocolType';
import { ChipKind } from './FragCell';

/** How the server counts artifacts among the things of the bag. */
const ARTIFACT = 4;
/** Heroes that were promised: their fragments call for attention until they were composed. */
const promised: Record<number, string> = { 10_403: 'getVanDrelRen', 557: 'getTovRic' };

const composes: Record<number, number> = {
  [ChipKind.HERO]: P.HERO_CHIPCOMPOSE_UP,
  [ChipKind.ARTIFACT]: P.ARTIFACT_CHIPCOMPOSE_UP,
  [ChipKind.SKIN]: P.SKIN_SKINCHIPCOMPOSE_UP,
};

/** Skin cards that were made of fragments. */
export type ComposedSkins = { skin_id: number; num: number }[];

export class BagProxy extends BaseProxy {
  constructor(controller: BaseController) {
    super(controller);
    this.granted(P.HERO_CHIPCOMPOSE_DOWN, this.back10608);
    this.granted(P.ARTIFACT_CHIPCOMPOSE_DOWN, this.back15202);
    this.granted(P.SKIN_SKINCHIPCOMPOSE_DOWN, this.back17806);
    this.granted(P.CARD_GETOPTIONALGIFTPACKPRIZE_DOWN, this.back14606);
    this.granted(P.ACTIVITY_DETAIL_DOWN, this.back10804);
  }

  // Each is false when the former one of its kind is still on its way.

  req10227(type: number, id: number, num: number): boolean {
    return this.sendOnce({ c: P.USER_SELL_UP, ty: type === ResType.Artifact ? ARTIFACT : type, id, num });
  }
  req10607(chip: number, num: number): boolean {
    const kind = BaseChipList.getInfo(chip)?.chip_ty ?? 0;
    const c = composes[kind];
    if (!c || !this.sendOnce({ c, cid: chip, num })) return false;
    if (kind === ChipKind.HERO) GlobalData.guideSetTimeout();
    return true;
  }
  req14603(pack: number, count: number): boolean {
    return this.sendOnce({ c: P.CARD_OPENGIFTPACK_UP, a: pack, b: count });
  }
  req14605(goods: readonly number[]): void {
    this.sendOnce({ c: P.CARD_GETOPTIONALGIFTPACKPRIZE_UP, gid: goods.join('_') });
  }

  req10803(aid: number): void {
    this.sendSocketMsg({ c: P.ACTIVITY_DETAIL_UP, aid });
  }

  back10608(heroes: ComposedHeroes | null): void {
    GlobalData.clearSetTimeout();
    const role = Number(heroes?.[0]?.rid);
    if (!role) return;
    const flag = promised[role];
    if (flag) GlobalData.setLocalItem(`${GlobalData.selfRoleVo.uid}${flag}`, 'false');
    this.back15202();
  }
  back15202(): void {
    App.ViewManager.close(ViewConst.BagTipsView);
    App.ViewManager.close(ViewConst.BagCallView);
  }
  back17806(skins: ComposedSkins | null): void {
    const cards = Object.values(skins ?? []).flatMap(({ skin_id, num }) =>
      Array.from({ length: Number(num) || 0 }, () => new PrizeVo(ResType.SkinCard, skin_id, 1)),
    );
    if (cards.length) App.ViewManager.open(ViewConst.CommonPrizeView, [cards]);
  }
  back14606(): void {
    App.ViewManager.close(ViewConst.BagSelectView);
    App.ViewManager.close(ViewConst.BagTipsView);
  }
  /** The item tip wants to know what begins soon; what else is asked for is told by others. */
  back10804(detail: { aid: number } | null): void {
    if (Number(detail?.aid) === ActType.NextNotice)
      App.SendEvent.dispatchEventWith(WonderfulConst.ACT_ACTIVITY_DETAIL, false, detail);
  }
}
