import { App } from '#core/App';
import type { HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseRoleList } from '#data/tables';

/** What a list shows of an owned hero. */
const shownOf = (hero: HeroVo) => ({
  level: Number(hero.level),
  combat: Number(hero.combat),
  special_skin_id: Math.max(0, Number(hero.special_skin_id) || 0),
  skin_hide: Number(hero.skin_hide) || 0,
});

/** The owned heroes as the records that lists show. Each hero keeps his record, so only changed ones are drawn again. */
export class HeroEntries {
  private entries = new Map<string, PrizeVo>();

  /** Follows the heroes' present state. */
  update(): { changed: PrizeVo[]; isOther: boolean } {
    const before = this.entries;
    const heroes = Object.values(App.HeroData.memberList);
    const changed: PrizeVo[] = [];
    let isNew = false;
    this.entries = new Map();
    for (const hero of heroes) {
      const id = String(hero.urid);
      let entry = before.get(id);
      if (entry?.id !== Number(hero.role_id)) {
        if (!BaseRoleList.getInfo(hero.role_id)) continue;
        entry = new PrizeVo(ResType.Hero, hero.role_id, 1);
        Object.assign(entry, { urid: hero.urid, isGet: true }, shownOf(hero));
        isNew = true;
      } else {
        const now = shownOf(hero);
        const { level, special_skin_id, skin_hide } = entry;
        if (level !== now.level || special_skin_id !== now.special_skin_id || skin_hide !== now.skin_hide)
          changed.push(entry);
        Object.assign(entry, now);
      }
      this.entries.set(id, entry);
    }
    return { changed, isOther: isNew || before.size !== this.entries.size };
  }

  /** Those of an element; 0 for all. */
  of(element: number): PrizeVo[] {
    const all = [...this.entries.values()];
    return element ? all.filter((entry) => entry.element === element) : all;
  }
}
