import { hallLessons } from '#content/tables/talents';
import { readEffects } from '#data/tables/effects';
import { BaseHeroOlogyList } from '#data/tables';
import type { Bonus } from '#server/fight/effects';
import type { Player } from './Player';

declare module '#server/game/RoleData' {
  interface RoleData {
    hall?: {
      /** Cards that were lit. */
      lit: number[];
      /** Forms of heroes whose points were taken. */
      counted: { role: number; at: number }[];
      /** Levels of the bonuses, by building. */
      levels: Record<number, number>;
      resets: Record<number, number>;
    };
  }
}

/** The building whose bonus all heroes have. */
export const FOR_ALL = 99;

export const hallOf = ({ data }: Player) => (data.hall ??= { lit: [], counted: [], levels: {}, resets: {} });

/** What the hall gives the heroes of a profession. */
export const hallBonuses = ({ data }: Player, profession: number) =>
  [profession, FOR_ALL].map((building) =>
    readEffects(BaseHeroOlogyList.getAttrGain(building, data.hall?.levels[building] ?? 0) ?? ''),
  );

/** What the heroes of a profession have learned there. It helps them in fights alone. */
export const learned = ({ data }: Player, profession: number): [Bonus, number][] =>
  hallLessons(profession)
    .filter(({ opensAt }) => (data.hall?.levels[profession] ?? 0) >= opensAt)
    .flatMap(({ script }) => script.steps.map(({ what, value }): [Bonus, number] => [what as Bonus, value]));
