import { bonusIds } from '#content/tables/skillScript';
import { addEffects, techEffects } from '#data/heroStats';
import type { Effects } from '#data/tables/effects';
import {
  BaseGuildOlogyCostList,
  BaseGuildOlogySecondList,
  BaseGuildOlogySkillList,
  BaseSkillEffectList,
} from '#data/tables';
import type { SeniorTechs, TechsOfClass } from '#modules/guild/tech/replies';
import type { Bonus } from '#server/fight/effects';
import type { Player } from '#server/game/Player';

/** What a player has studied for the heroes of one class. */
export interface Studies {
  /** Levels by tech, and skills by the senior page's places. */
  techs: Record<number, number>;
  seniors: Record<number, number>;
  resets: number;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    /** By class. It helps while the player belongs to a guild. */
    studies?: Record<number, Studies>;
  }
}

export const CLASSES = [1, 2, 3, 4, 5] as const;

const NONE: Readonly<Studies> = { techs: {}, seniors: {}, resets: 0 };
const knownOf = ({ data }: Player, profession: number): Readonly<Studies> => data.studies?.[profession] ?? NONE;

/** To be changed. */
export const studiesOf = ({ data }: Player, profession: number): Studies =>
  ((data.studies ??= {})[profession] ??= { techs: {}, seniors: {}, resets: 0 });

/** The first tech can be studied always, each other one when that before it is high enough. */
export const isTechOpen = (player: Player, profession: number, tech: number): boolean =>
  tech === 1 ||
  (knownOf(player, profession).techs[tech - 1] ?? 0) >=
    (BaseGuildOlogySkillList.getInfo(profession, tech)?.front_skill_level ?? Infinity);

/** The senior page follows the last tech in the same way. */
export const isSeniorOpen = (player: Player, profession: number): boolean =>
  (knownOf(player, profession).techs[BaseGuildOlogyCostList.skills.length] ?? 0) >=
  (BaseGuildOlogySecondList.getInfo(profession, 1)?.front_skill_level ?? Infinity);

export const techsOf = (player: Player): TechsOfClass[] =>
  CLASSES.map((a) => {
    const { techs, resets } = knownOf(player, a);
    return {
      a,
      b: resets,
      c: BaseGuildOlogyCostList.skills.map((tech) => ({
        a: tech,
        b: techs[tech] ?? 0,
        c: isTechOpen(player, a, tech) ? 1 : 0,
      })),
    };
  });

export const seniorsOf = (player: Player): SeniorTechs[] =>
  CLASSES.map((a) => ({
    a,
    b: isSeniorOpen(player, a),
    lst: Object.entries(knownOf(player, a).seniors).map(([place, skill]) => ({ a: Number(place), b: skill })),
  }));

/** What the techs add to the heroes of a class. Nobody has it without a guild, here as in the client. */
export function techBonuses(player: Player, profession: number): Effects {
  const total: Effects = {};
  for (const [tech, level] of Object.entries(player.data.guild ? knownOf(player, profession).techs : {}))
    addEffects(total, techEffects(profession, tech, level));
  return total;
}

/** What the heroes of a class have learned on the senior page. As all skills, it helps them in fights alone. */
export const seniorLessons = (player: Player, profession: number): [Bonus, number][] =>
  Object.values(player.data.guild ? knownOf(player, profession).seniors : {}).flatMap((skill) =>
    (BaseSkillEffectList.GetSkillEffects(skill) ?? []).flatMap(({ effect_id: id, effect_value: value }) => {
      const bonus = (Object.keys(bonusIds) as Bonus[]).find((one) => bonusIds[one] === id);
      return bonus ? [[bonus, 100 * value] satisfies [Bonus, number]] : [];
    }),
  );
