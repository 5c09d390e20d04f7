import { toast } from '#core/toast';
import * as words from '#data/words';
import { BaseMessagesList } from './BaseMessagesList';
import { ResType, SortType } from './enums';
import { PathMar } from './PathMar';
import { BaseAvatarList, BaseRoleList, BaseRoleSkinList } from './tables/heroes';
import {
  BaseArtifactList,
  BaseChipList,
  BaseChipRateList,
  BaseGemList,
  BaseItemList,
  BasePropList,
  BasePropTypesList,
  BaseResOutList,
} from './tables/items';
import type { Key } from './tables/table';

const text = (message: Key | undefined): string => (message ? BaseMessagesList.getMessage(message) : '');

/** Resources of the homestead and the like, which have no rows: message of the name, picture. */
const resources: Record<number, [message: number, picture: string]> = {
  [ResType.DiamondM]: [words.diamondOre306051, 'homestead_json.resDesc1'],
  [ResType.GoldM]: [words.goldOre306052, 'homestead_json.resDesc2'],
  [ResType.cornfieldM]: [words.wheat306053, 'homestead_json.resDesc3'],
  [ResType.sparM]: [words.crystalOre306054, 'homestead_json.resDesc4'],
  [ResType.TowerKey]: [words.towerKey21208, 'base_yaoshi'],
};

/** Currencies and experience: their row, place in lists, and the message of their kind. */
const currencies: Record<number, [row: number, sort: number | undefined, kind: number]> = {
  [ResType.Exp]: [1, SortType.Exp, words.exp314001],
  [ResType.Gold]: [3, SortType.Gold, words.resource314105],
  [ResType.Diamond]: [2, SortType.Diamond, words.resource314105],
  [ResType.GuildExp]: [4, undefined, words.exp314001],
  [ResType.VipExp]: [5, SortType.VipExp, words.exp314001],
};

/** What is said of an id that its table lacks. */
const unknownMessages: Record<number, number> = {
  [ResType.Equipment]: words.unknownEquipment190341,
  [ResType.Prop]: words.unknownItem190342,
  [ResType.Fragment]: words.unknownFragment190174,
  [ResType.Artifact]: words.unknownArtifact190176,
  [ResType.Gem]: words.unknownGem190343,
  [ResType.Hero]: words.unknownHero190385,
};

/** One reward, price or item, as cells and tips show it. */
export class PrizeVo {
  /** One of `ResType`. */
  type = 0;
  id = 0;
  num = 0;
  name = '';
  desc = '';
  quality = 1;
  star = 1;
  res_no?: string;
  /** One of `SortType`. */
  sort?: number;
  typename?: string;
  /** The row that it was filled from. */
  info?: object;
  /** Of heroes only. */
  element?: number;
  profession?: number;
  propt_type_order = 99999;

  // Set by those who show owned heroes or mark cells
  level = 1;
  urid = 0;
  combat = 0;
  special_skin_id?: number;
  skin_hide?: number;
  selected = false;
  locked = false;
  showLevel = true;
  showNum = true;
  composeSort = 0;
  isHope = false;
  /** The player has it, or once had it. */
  isGet = false;
  is_new = false;

  constructor(type?: number, id?: Key, num?: number) {
    if (type !== undefined) this.setData(type, id, num);
  }

  setData(type: number, id?: Key, num?: number): void {
    this.type = type;
    this.id = Number(id) || 0;
    this.num = num || 0;
    const propType = BasePropList.getInfo(this.id)?.prop_type_id;
    const order = propType === undefined ? undefined : BasePropTypesList.getInfo(propType)?.propt_type_order;
    if (order !== undefined) this.propt_type_order = order;
    const shown = this.describe();
    if (shown) Object.assign(this, shown);
    else if (unknownMessages[type]) toast(`${text(unknownMessages[type])}${this.id}`);
  }

  /** What its kind's table tells of it; nothing when there is no row. */
  private describe(): Partial<PrizeVo> | undefined {
    const { type, id } = this;
    const currency = currencies[type];
    if (currency) return currencyOf(type, currency);
    const resource = resources[type];
    if (resource) {
      const [message, res_no] = resource;
      return {
        name: text(message),
        desc: '',
        quality: 1,
        res_no,
        sort: SortType.Prop,
        typename: text(words.resource314105),
      };
    }
    return describers[type]?.(id);
  }

  dispose(): void {
    this.info = this.res_no = this.typename = undefined;
  }
}

function currencyOf(type: number, [id, sort, kind]: [number, number | undefined, number]): Partial<PrizeVo> {
  const info = BaseResOutList.getInfo(id);
  const shown: Partial<PrizeVo> = {
    name: text(info?.res_name),
    desc: text(info?.res_effect),
    res_no: `prop_out${type === ResType.VipExp ? 10 : (info?.res_no ?? '')}`,
    typename: text(kind),
  };
  if (type !== ResType.VipExp) shown.quality = 1;
  if (sort) shown.sort = sort;
  return shown;
}

/** A hero's fragment shows the hero. */
function chipPicture(info: NonNullable<ReturnType<typeof BaseChipList.getInfo>>): string {
  const target = info.chip_id >= 100 && info.chip_ty === 1 ? BaseChipRateList.GetTargetInfo(info.chip_id) : undefined;
  return (target && BaseRoleList.getInfo(target.target_id)?.role_no) || info.chip_no;
}

/** Tells what the row with the id says; nothing when there is none. */
const from =
  <Row extends object>(table: { getInfo(id: Key): Row | undefined }, tell: (row: Row) => Partial<PrizeVo>): Describer =>
  (id) => {
    const info = table.getInfo(id);
    return info && tell(info);
  };
type Describer = (id: number) => Partial<PrizeVo> | undefined;

const describers: Record<number, Describer> = {
  [ResType.Equipment]: from(BaseItemList, (info) => ({
    name: text(info.item_name),
    desc: text(info.item_desc),
    quality: info.item_quality,
    star: info.item_star,
    res_no: info.item_no,
    sort: SortType.Equipment,
    typename: info.item_use_type >= 1 && info.item_use_type <= 4 ? text(20000 + info.item_use_type) : undefined,
    info,
  })),
  [ResType.Prop]: from(BasePropList, (info) => ({
    name: text(info.prop_name),
    desc: text(info.prop_desc),
    quality: info.prop_quality,
    res_no: info.prop_no,
    sort: SortType.Prop,
    typename: text(BasePropTypesList.getInfo(info.prop_type_id)?.prop_type_name),
    info,
  })),
  [ResType.Fragment]: from(BaseChipList, (info) => ({
    name: text(info.chip_name),
    desc: text(info.chip_desc),
    quality: info.chip_quality,
    star: info.chip_ty === 1 ? info.chip_quality : 0,
    res_no: chipPicture(info),
    sort: SortType.Fragment,
    typename: text([0, words.heroFragment20023, words.artifactFragment303038, words.skinFragment303100][info.chip_ty]),
    info,
  })),
  [ResType.Hero]: from(BaseRoleList, (info) => ({
    name: text(info.role_name),
    desc: '',
    quality: info.role_quality,
    star: info.role_quality,
    res_no: info.role_no,
    sort: SortType.Hero,
    typename: text(words.heroes20050),
    element: info.role_element,
    profession: info.role_profession,
    info,
  })),
  [ResType.Avatar]: from(BaseAvatarList, (info) => {
    const shown: Partial<PrizeVo> = {
      quality: info.avatar_quality,
      sort: SortType.Avatar,
      typename: text(words.portrait21642),
      info,
    };
    if (info.avatar_type_id === 2)
      Object.assign(shown, { name: text(info.avatar_name), desc: text(info.avatar_desc), res_no: info.avatar_no });
    else if (info.avatar_type_id === 1) shown.res_no = PathMar.getImagePath(ResType.Avatar, info.avatar_id);
    return shown;
  }),
  [ResType.Gem]: from(BaseGemList, (info) => ({
    name: text(info.gem_name),
    quality: info.gem_quality,
    star: info.gem_star,
    res_no: info.gem_no,
    typename: text(words.gem20348),
    info,
  })),
  [ResType.Artifact]: from(BaseArtifactList, (info) => ({
    name: text(Number(info.artifact_name)),
    quality: info.artifact_quality,
    star: info.artifact_star,
    res_no: info.artifact_no,
    sort: SortType.Artifact,
    typename: text(words.artifact306036),
    info,
  })),
  [ResType.SkinCard]: from(BaseRoleSkinList, (info) => ({
    name: text(info.skin_name),
    desc: text(BaseRoleList.getInfo(info.b_role_id)?.role_name),
    quality: info.skin_quality + 1,
    star: 0,
    res_no: PathMar.getImagePath(ResType.Avatar, info.avatar_id),
    sort: SortType.SkinCard,
    typename:
      info.skin_quality >= 5
        ? text(words.legendSkin366002)
        : info.skin_quality === 4
          ? text(words.rareSkin366001)
          : undefined,
  })),
};

/** The best first. */
export const byWorth = (a: PrizeVo, b: PrizeVo): number => b.quality - a.quality || b.star - a.star;
