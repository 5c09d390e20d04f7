import { readEffects } from '#data/tables/effects';
import { BaseHeroOlogyList } from '#data/tables';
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
