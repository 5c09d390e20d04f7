import type { Row } from './archive';
import { curve, stageMonsters } from './curves';
import { formOf, type Hero, heroes } from './heroList';

/** Health, attack and armor of a 5-star hero of each shape: what monsters are measured by. */
const shapes: Record<string, readonly [number, number, number]> = {
  tank: [780, 78, 36],
  bruiser: [690, 96, 30],
  archer: [570, 112, 22],
  assassin: [550, 118, 20],
  mage: [540, 108, 20],
  priest: [620, 90, 24],
};
function shapeOf({ shape, at }: Hero): readonly [health: number, attack: number, armor: number] {
  const found = shapes[shape];
  if (!found) throw new Error(`${at}: the shape "${shape}" is none of ${Object.keys(shapes).join(', ')}`);
  return found;
}
const byId = new Map(heroes.flatMap((hero) => (hero.star > 5 ? [] : [[formOf(hero, hero.star), hero] as const])));
const stages = curve('stage');
export const stageCount = stages.length;

export interface Strength {
  /** The campaign stage whose monsters are as strong. */
  stage: number;
  /** Times their health. */
  health?: number;
}

/** The monsters of a scene: the line-up of one campaign stage with the strength of another. */
export function monsters(scene: number, lineup: number, { stage, health = 1 }: Strength = { stage: lineup }): Row[] {
  const point = stages[Math.min(stage, stageCount) - 1];
  const names = stageMonsters[Math.min(lineup, stageCount) - 1];
  if (!point || !names) throw new Error(`content/tables/curves.tsv has no stage ${stage}`);
  return names.split(' ').map((name, i) => {
    const [, id = '', place = '', star] = /^(\d+)@(\d+)(\*)?$/.exec(name) ?? [];
    const hero = byId.get(Number(id));
    if (!hero) throw new Error(`content/tables/curves.tsv: stage ${lineup} has an unknown monster "${name}"`);
    const [hp, attack, armor] = shapeOf(hero);
    return {
      scene_item_id: scene * 10 + i,
      scene_id: scene,
      role_id: hero.id,
      role_level: point.monster_level,
      role_pos: Number(place),
      scene_item_type: star ? 2 : 1,
      hp_max: Math.round(hp * point.health_x * (star ? 1.7 : 1) * health),
      attack: Math.round(attack * point.attack_x * (star ? 1.15 : 1)),
      armor,
    };
  });
}

/** One boss with health for a whole fight, who stands in the middle of the front row. */
export function boss(scene: number, hero: number, { stage, health = 1 }: Strength): Row[] {
  const role = byId.get(hero);
  const point = stages[stage - 1];
  if (!role || !point) throw new Error(`no boss ${hero} of stage ${stage}`);
  const [hp, attack, armor] = shapeOf(role);
  return [
    {
      scene_item_id: scene * 10,
      scene_id: scene,
      role_id: hero,
      role_level: point.monster_level,
      role_pos: 8,
      scene_item_type: 2,
      hp_max: Math.round(hp * point.health_x * health),
      attack: Math.round(attack * point.attack_x * 1.15),
      armor,
    },
  ];
}

/** What monsters' power comes to on the client's lists: health / 6 + attack + armor at their level. */
export const powerOf = (rows: readonly Row[]): number =>
  rows.reduce((sum, row) => {
    const armor = Math.floor(Number(row.armor) * (1 + 0.1 * (Number(row.role_level) - 1)));
    return sum + Math.floor(Number(row.hp_max) / 6 + Number(row.attack) + armor);
  }, 0);
