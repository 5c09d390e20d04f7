import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseElementLightNewList } from '#data/tables';
import { fightKind } from '#modules/battle/kinds';
import { auraTiers } from './auraTiers';
import { type PlayerLineup, enemiesOfPlayer, enemiesOfScene } from './enemies';
import type { HeroListVO } from './HeroListVO';

/** What the aura gives, in percent. */
export interface AuraTotals {
  heroNum: number;
  health: number;
  attack: number;
  reduceDamage: number;
  resistControl: number;
}

/** The rows that say what one more hero adds: of the elements 1 to 4, and of light and dark. */
const [COMMON_HERO, RARE_HERO] = [7, 8];

const effectsOf = (row: number): Record<string, number> => {
  try {
    return (JSON.parse(BaseElementLightNewList.getInfo(row)?.effects ?? '{}') ?? {}) as Record<string, number>;
  } catch {
    return {};
  }
};

const percent = (part: number): number => Math.round(part * 10_000) / 100;

/** What all displays of line-ups share: pets, auras and the enemy's side. */
export class BattleLineupUtil {
  /** The pet of each team, 0 for none; nothing before the first line-up has come. */
  static petLineup: number[] | null = null;
  /** The floor of the tower that was last fought for. */
  static towerFloors = 0;

  // Of the line-up that was counted last: whoever reads them counts their own first.
  static elements: Record<number, number> = {};
  static elementsArr: number[] = [];
  static buffIdArr: number[] = [];
  static readonly buffId = 0;

  /** The last player's pets are nothing to the next one. */
  static reset(): void {
    this.petLineup = null;
    this.towerFloors = 0;
  }

  static battlePetId(team = 0): number {
    return this.petLineup?.[team] ?? 0;
  }

  static setPetId(pet: number, team = 0): void {
    (this.petLineup ??= [])[team] = pet;
  }

  static isPetBattle(pet: number): boolean {
    return this.petLineup?.includes(pet) ?? false;
  }

  /** The enemies of a fight; null where they are kept secret. */
  static getHeroListArr(battle: number, data: unknown, lineup = 0): HeroListVO[] | null {
    const kind = fightKind(battle);
    if (kind.enemies) return kind.enemies(data, lineup);
    const scene = kind.scene?.(data);
    return scene ? enemiesOfScene(scene, kind.health?.(data) ?? undefined) : [];
  }

  /** Adds the heroes of another player's record. */
  static back10234(record: PlayerLineup, list: HeroListVO[]): void {
    list.push(...enemiesOfPlayer(record));
  }

  static getPetId(battle: number, data: unknown, lineup = 0): number {
    return Number(fightKind(battle).enemyPet?.(data, lineup)) || 0;
  }

  /** Counts a line-up by the elements of its six places, 0 for an empty one, and says what its aura gives. */
  static calcAuraTotals(places: readonly number[]): AuraTotals {
    this.elements = {};
    this.elementsArr = [];
    for (const element of places.slice(0, 6)) {
      if (!element) continue;
      this.elements[element] = (this.elements[element] ?? 0) + 1;
      this.elementsArr.push(element);
    }
    this.buffIdArr = auraTiers(this.elements);
    const tiers = this.buffIdArr.map(effectsOf);
    const sum = (effect: number): number => tiers.reduce((all, one) => all + (one[effect] ?? 0), 0);
    const common = this.elementsArr.filter((element) => element < 5).length;
    return {
      heroNum: this.elementsArr.length,
      health: percent(sum(126)),
      attack: percent(sum(106)),
      reduceDamage: percent(common * (effectsOf(COMMON_HERO)[196] ?? 0)),
      resistControl: percent((this.elementsArr.length - common) * (effectsOf(RARE_HERO)[191] ?? 0)),
    };
  }
}
defineClass('BattleLineupUtil', BattleLineupUtil);
GlobalData.onDispose(() => BattleLineupUtil.reset());
