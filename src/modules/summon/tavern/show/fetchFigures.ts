import { App } from '#core/App';
import { figureArt } from '#core/layoutArt';
import { BaseRoleList } from '#data/tables';
import { resources } from '#engine/resources';
import { BattleUtils } from '#modules/battle/api';

/** Loads the figures of heroes who are about to step out of their cards. The tavern frees them with all it has shown. */
export function fetchFigures(roles: readonly number[]): void {
  const art = new Set<string>();
  for (const id of roles) {
    const role = BaseRoleList.getInfo(id);
    const name = role?.show_no || role?.role_no || '';
    if (resources.has(`${name}_tex_png`)) art.add(name);
  }
  for (const name of art) BattleUtils.addShowRes(name);
  const keys = [...art].flatMap(figureArt);
  if (keys.length) App.ResourceUtils.loadResource(keys, []);
}
