import { App } from '#core/App';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { Scroller } from '#engine/Scroller';
import { HeroHeadItem, HeroListVO } from '#modules/battle/api';
import { fillList } from '#ui/kit/fillList';

/** Rows that refuse busy heroes. */
const REFUSES_BUSY = 3;

function rowOf({ urid, role_id, level, combat, special_skin_id, skin_hide }: HeroVo, role: BaseRoleInfo): HeroListVO {
  const { role_quality: quality, role_element: zhenyingType } = role;
  const about = { uid: String(urid), heroId: role_id, type: REFUSES_BUSY, isInTeam: false, special_skin_id, skin_hide };
  return Object.assign(new HeroListVO(), about, { quality, zhenyingType, level, combat });
}

/** The player's heroes whom a tab can change, all or those of one element. */
export class HeroRows {
  /** Whatever the filter shows. */
  private heroListDataArr: HeroListVO[] = [];
  private isListed: (role: BaseRoleInfo) => boolean = () => false;
  private element = 0;
  private chosen = '';
  /** They don't come back, also when the player's list is still the old one. */
  private readonly gone = new Set<string>();

  constructor(
    private readonly list: List,
    private readonly scroller: Scroller,
    private readonly nothing: Node,
  ) {}

  /** Those who are shown. */
  private get heroListAC(): List['collection'] {
    return this.list.collection;
  }

  /** Lists heroes of all elements. */
  initHeroList(isListed: (role: BaseRoleInfo) => boolean): void {
    this.isListed = isListed;
    this.element = 0;
    this.chosen = '';
    this.refresh();
    this.scroller.toStart();
  }
  /** Reads the player's heroes anew; filter and place stay. */
  refresh(): void {
    this.heroListDataArr = App.HeroData.indexArr
      .flatMap((hero) => {
        const role = BaseRoleList.getInfo(hero.role_id);
        return role && role.is_puppet !== 1 && this.isListed(role) ? [rowOf(hero, role)] : [];
      })
      .filter(({ uid }) => !this.gone.has(uid))
      .sort((a, b) => b.quality - a.quality || b.combat - a.combat || b.heroId - a.heroId);
    this.mark(this.chosen);
    this.show();
  }
  /** 0 shows all elements. */
  filter(element: number): void {
    this.element = element;
    this.show();
    if (element) this.scroller.toStart();
  }
  private show(): void {
    const { element } = this;
    fillList(
      this.list,
      HeroHeadItem,
      this.heroListDataArr.filter(({ zhenyingType }) => !element || zhenyingType === element),
      this.nothing,
    );
  }

  find(uid: string): HeroListVO | undefined {
    return this.heroListDataArr.find((vo) => vo.uid === uid);
  }
  /** Who is chosen, by his id; "" is nobody. */
  mark(uid: string): void {
    this.chosen = uid;
    for (const vo of this.heroListDataArr) {
      const isChosen = vo.uid === uid;
      if (vo.isInTeam === isChosen) continue;
      vo.isInTeam = isChosen;
      this.heroListAC?.updated(vo);
    }
  }
  drop(uid: string): void {
    this.gone.add(uid);
    this.heroListDataArr = this.heroListDataArr.filter((vo) => vo.uid !== uid);
    this.show();
  }
  become(uid: string, heroId: number): void {
    const vo = this.find(uid);
    if (!vo) return;
    Object.assign(vo, { heroId, special_skin_id: 0, skin_hide: 0 });
    this.heroListAC?.updated(vo);
  }
  /** Others are busy now. */
  redraw(): void {
    for (const vo of this.heroListAC?.source ?? []) this.heroListAC?.updated(vo);
  }

  clear(): void {
    this.heroListDataArr = [];
    this.gone.clear();
    this.list.collection = null;
  }
}
