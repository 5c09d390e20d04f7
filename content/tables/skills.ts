import { skillText } from '#content/texts/skillText';
import { allLanguages, type Text, type Texts } from '#content/texts/texts';
import type { Row } from './archive';
import { type Hero, heroes } from './heroList';
import { effectOf, parseScript, raise, type Script, tellsChance } from './skillScript';
import type { MakeTables } from './tables';
import { readTsv } from './tsv';

const names = new Map(
  readTsv('texts/hero-texts.tsv').map((line) => [line.key, allLanguages((language) => line[language] ?? '')]),
);

export const elements = ['', 'wind', 'water', 'fire', 'earth', 'light', 'dark'];
/** Tiers at which the three passive skills open. */
const passiveTiers = [1, 2, 4];
/** This hero's victims fall a moment later: battles tell her active skill by its number at 4 to 9 stars. */
const lateFalls: Record<number, Record<number, number>> = {
  461: { 4: 4324, 5: 5362, 6: 6337, 7: 7337, 8: 8337, 9: 9337 },
};

/** Whether a skill is better from that many stars on: the passive ones from 7, 8 and 9 stars, the active one from 10. */
const raisedAt: Record<number, number> = { 2: 10, 3: 7, 4: 8, 5: 9 };

/** The id of a hero's skill at a number of stars; 0 when there is none in that slot. */
export function skillOf(hero: Hero, slot: number, stars: number): number {
  if (!hero.skills.some((skill) => skill.slot === slot)) return 0;
  const late = slot === 2 && lateFalls[hero.id]?.[stars];
  if (late) return late;
  return hero.id * 100 + slot * 10 + (stars >= (raisedAt[slot] ?? 99) ? 1 : 0);
}

/** The great blow of each shape of heroes; mages call it out of the ground. */
const greatBlows: Record<string, string> = {
  archer: 'b_rain',
  assassin: 'be_whirl',
  bruiser: 'b_fall',
  tank: 'b_wall',
};
/** Those that belong to one figure alone. */
const ownBlows: Record<string, string> = { golem: 'b_landslide', icemage: 'b_frost', pumpkin: 'b_laugh' };

/** How an attack looks, by who makes it and whom it meets. */
function clips(hero: Hero, slot: number, script: Script): Row {
  if (slot > 2) return { skill_dis_ty: 1 };
  const element = elements[hero.element];
  const [first] = script.steps;
  const melee = hero.profession === 1 || hero.profession === 3;
  if (script.steps.every(({ to }) => ['self', 'friend', 'friends2', 'team'].includes(to)))
    return { skill_dis_ty: 2, skill_eno_1: `s_cast_${element}`, skill_eno_2: 'b_1001' };
  const single = ['foe', 'weak', 'strong'].includes(first?.to ?? '');
  if (slot === 1) {
    if (melee) return { skill_dis_ty: 1, skill_eno_2: `${hero.profession === 3 ? 'be_cut' : 'be_hit'}_${element}` };
    // Light and darkness need no time to fly.
    const flying = hero.profession === 2 ? 'p_arrow' : hero.element > 4 ? 'radial' : 'p_ball';
    const burst = hero.profession === 2 ? 'be_hit' : 'b_blast';
    return { skill_dis_ty: 2, process_effect_no: `${flying}_${element}`, skill_eno_2: `${burst}_${element}` };
  }
  const great = ownBlows[hero.figure] ?? `${greatBlows[hero.shape] ?? 'b_big'}_${element}`;
  const blow = { skill_eno_2: great, trigger_shake: 1 };
  if (single && melee) return { skill_dis_ty: 1, ...blow };
  if (single && hero.profession > 3) return { skill_dis_ty: 2, process_effect_no: `radial_${element}`, ...blow };
  if (hero.profession === 2) return { skill_dis_ty: 2, process_effect_no: `p_arrow_${element}`, ...blow };
  return { skill_dis_ty: 2, skill_eno_1: `s_cast_${element}`, ...blow };
}

/** Rows of skills and of their effects. */
export class SkillRows {
  readonly skills: Row[] = [];
  readonly effects: Row[] = [];

  constructor(private readonly texts: Texts) {}

  /**
   * Adds a skill; its name and description are texts' ids. One whose description takes its numbers from the effects is
   * given with how many times as strong as at first it is; "loses 12 %" then wants the 12, not -12.
   */
  add(id: number, script: Script, row: Row, growth?: number): void {
    const scale = growth ?? 1;
    this.skills.push({ skill_id: id, skill_level: 1, skill_is_active: 1, ...row });
    for (const [i, step] of script.steps.entries()) {
      const { id: effect, value } = effectOf(step);
      const grown = value * scale;
      const { to, what, times, rounds } = step;
      this.effects.push({
        skill_effect_id: this.effects.length + 1,
        skill_id: id,
        effect_id: effect,
        effect_value: growth ? Math.abs(grown) : grown,
        skill_rate: (step.chance / 100) * (tellsChance(step) ? scale : 1),
        skill_is_addition: script.lasting && to === 'self' ? 1 : 0,
        effect_args: JSON.stringify({
          ...(i ? {} : { on: script.on, chance: script.onChance }),
          to,
          what,
          times,
          rounds,
        }),
      });
    }
  }

  /** Adds a skill that is told in full, under a name given or already known. */
  addTold(id: number, script: Script, name: Text | number, row: Row): void {
    const told = {
      skill_name: typeof name === 'number' ? name : this.texts.add('skill', id, name),
      skill_desc: this.texts.add('skillText', id, skillText(script)),
    };
    this.add(id, script, { ...told, ...row });
  }
}

/** The skills of all heroes at all their stars. */
export function addHeroSkills(rows: SkillRows, texts: Texts): void {
  for (const hero of heroes) {
    for (const { slot, script: text } of hero.skills) {
      const name = names.get(`skill.${hero.id}.${slot}`);
      if (!name) throw new Error(`content/texts/hero-texts.tsv has no skill.${hero.id}.${slot}`);
      const nameId = texts.add('skill', hero.id * 100 + slot * 10, name);
      const script = parseScript(text);
      const ids = new Map<number, boolean>();
      for (let stars = hero.star; stars <= hero.topStar; stars += 1) {
        ids.set(skillOf(hero, slot, stars), stars >= (raisedAt[slot] ?? 99));
      }
      for (const [id, raised] of ids) {
        rows.addTold(id, raised ? raise(script) : script, nameId, {
          skill_aty: slot,
          skill_no_icon: `skill_${hero.id * 100 + slot * 10}`,
          skill_level: raised ? 2 : 1,
          skill_is_active: slot > 2 ? 2 : 1,
          ability_step_limit: passiveTiers[slot - 3] ?? 0,
          ...clips(hero, slot, script),
        });
      }
    }
  }
}

/** Where flying things start, from the feet of who looks to the right. */
const starts: Record<string, [number, number]> = { p_ball: [50, -60], p_arrow: [50, -60], radial: [50, -60] };
const large = ['dragon', 'icedragon', 'golem', 'lavagolem'];

export const positionTables: MakeTables = () => {
  const rows = heroes.flatMap((hero) =>
    hero.skills.slice(0, 2).flatMap(({ slot, script }) => {
      const flying = clips(hero, slot, parseScript(script)).process_effect_no;
      const [x, y] = (flying && starts[String(flying).replace(/_[a-z]+$/, '')]) || [0, 0];
      if (!flying) return [];
      const [dx, dy] = large.includes(hero.figure) ? [20, -10] : [0, 0];
      return Array.from({ length: hero.topStar - hero.star + 1 }, (_, i) => ({
        role_id: hero.id + 100 * i,
        effect_id: flying,
        position_x: x + dx,
        position_y: y + dy,
      }));
    }),
  );
  return { BaseSkillPositionList: rows.map((row, i) => ({ auto_id: i + 1, ...row })) };
};
