import { ActiveCopyUtil } from '#core/featureConstants';
import { defineClass, peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import type { Payload } from '#data/PlayerState';
import { BaseElementLightNewList } from '#data/tables';
import { auraTiers } from './auraTiers';
import { enemiesOfPlayer, enemiesOfScene, monster, robots, rosterOf } from './enemies';
import type { HeroListVO } from './HeroListVO';

const { ACTIVE_COPY, ARENA, BRAVE_COPY, CUSTOMS_PASS, GUILDBATTLE, MO_SHI_TOWER, VS_FRIEND } = BattleTypeCons;
const { ARENA_ATTACK, ARENA_DIANFENG_DEFEND, GUILDBATTLE_ATK } = LineupTypeCons;

const sceneKinds = new Set<number>([
  BattleTypeCons.HOMESTEAD_MONSTER,
  BattleTypeCons.SPACE_CAMP,
  BattleTypeCons.UNION_COPY,
  BattleTypeCons.FRIEND_SMALL_MONSTER,
  BattleTypeCons.VS_FRIEND_BOSS,
  BattleTypeCons.MONTH_BOSS,
  BattleTypeCons.WORLD_BOSS,
]);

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

/** The arena of three against three shows its opponent's teams in the editor only when the player attacks. */
const attacksThree = (battle: number, lineup: number): boolean =>
  battle === ARENA && lineup === ARENA_DIANFENG_DEFEND && peerOf('ArenaUtil').type === 3;

/** What all displays of line-ups share: pets, auras and the enemy's side. */
export class BattleLineupUtil {
  /** The pet of each team, 0 for none; nothing before the first line-up has come. */
  static petLineup: number[] | null = null;
  /** The floor of the tower that was last fought for. */
  static towerFloors = 0;

  // Of the line-up that was counted last: whoever reads them counts his own first.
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

  /** The stage whose monsters are fought; 0 for fights against others. */
  private static sceneOf(battle: number, data: Payload): number {
    if (battle === CUSTOMS_PASS)
      return peerOf('ZhanYiUtils').showData?.hook_scene_id ?? GlobalData.selfRoleVo.hook_scene_id;
    if (battle === MO_SHI_TOWER) return peerOf('TowerUtil').scene_id ?? 0;
    if (battle === ACTIVE_COPY) return (ActiveCopyUtil.battleData?.data as Payload)?.scene_id ?? 0;
    return sceneKinds.has(battle) ? (data?.scene_id ?? 0) : 0;
  }

  /** The enemies of a fight; null where they are kept secret. */
  static getHeroListArr(battle: number, data: Payload, lineup = 0): HeroListVO[] | null {
    const scene = this.sceneOf(battle, data);
    if (scene) return enemiesOfScene(battle, scene, data);
    if (battle === BRAVE_COPY) return this.gateTeam(data?.pointData);
    if (battle === VS_FRIEND) return enemiesOfPlayer(data);
    if (battle === ARENA && lineup === ARENA_ATTACK)
      return Number(data?.isRobot) === 1 ? robots(data.uid) : enemiesOfPlayer(data);
    if (attacksThree(battle, lineup)) return this.teamOfThree(data);
    if (battle === GUILDBATTLE && lineup === GUILDBATTLE_ATK && data?.vo)
      return rosterOf(data.vo.mHeros ?? [], data.vo.mCombat);
    return [];
  }

  /** Of the hero trial's guards, those who still stand. */
  private static gateTeam(gate: Payload): HeroListVO[] {
    const team = Object.values((gate?.i ?? []) as Payload[])
      .filter((one) => one && one.a > 0)
      .map((one) => monster({ heroId: one.e, level: one.b, pos: one.c + 6, hp: one.a, hpMax: one.d }));
    if (team[0]) team[0].combat = gate.a;
    return team;
  }

  /** The third team stays unseen until it is met. */
  private static teamOfThree(data: Payload): HeroListVO[] | null {
    const num = Number(data?.num);
    if (num === 3) return null;
    if (data?.data) return Number(data.data.isRobot) === 1 ? robots(data.data.uid, num) : [];
    if (num !== 1 && num !== 2) return [];
    const all = Object.values((data?.j ?? []) as Payload[]);
    return rosterOf(all.slice(6 * (num - 1), 6 * num));
  }

  /** Adds the heroes of another player's record. */
  static back10234(record: Payload, list: HeroListVO[]): void {
    list.push(...enemiesOfPlayer(record));
  }

  static getPetId(battle: number, data: Payload, lineup = 0): number {
    const pet = ((): unknown => {
      if (battle === BRAVE_COPY) return data?.pointData?.h;
      if (battle === VS_FRIEND) return data?.w;
      if (battle === ARENA && lineup === ARENA_ATTACK) return Number(data?.isRobot) === 1 ? 0 : data?.w;
      if (attacksThree(battle, lineup)) return data?.data ? 0 : data?.a?.[data.num - 1];
      if (battle === GUILDBATTLE && lineup === GUILDBATTLE_ATK) return data?.vo?.mChariotID;
      return 0;
    })();
    return Number(pet) || 0;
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
