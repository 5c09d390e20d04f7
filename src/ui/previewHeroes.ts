import { App } from '#core/App';
import { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';

/** For previews: gives the player some heroes, with ids from 1 on. */
export function fillHeroes(): HeroVo[] {
  const rows = Object.values(BaseRoleList.getRoleList());
  const chosen = [11, 10, 9, 7, 6, 5, 5, 5, 5, 5, 4, 4, 4, 3, 3, 2].flatMap((quality, at) => {
    const row = rows.filter((one) => one.role_quality === quality)[(at * 5) % 6];
    return row ? [row] : [];
  });
  const heroes = chosen.map((row, at) => {
    const hero = new HeroVo();
    hero.setData(row.role_id, row.role_quality, 60 - at, null, 0, 0, null, 0, null, null, [0, 0]);
    return Object.assign(hero, { urid: at + 1, role_id: row.role_id, level: 60 - at, quality_lv: row.role_quality });
  });
  App.HeroData.indexArr = heroes;
  return heroes;
}
