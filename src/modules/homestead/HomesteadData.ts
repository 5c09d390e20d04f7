import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { isSkill, isProducing, HomesteadType as Type } from '#data/HomesteadType';
import { BaseHomesteadStructureLevelList, type Info } from '#data/tables';
import type { Building, HomesteadReply, PacksReply, Store } from './replies';

/** The highest levels, by the thousands of the kinds. */
const tops: Record<number, number> = { 1: 20, 2: 50, 3: 50, 4: 20, 5: 20, 6: 5, 7: 40, 8: 20, 9: 2 };
const resources: Record<number, 'RESZUANSHI' | 'RESJINKUANG' | 'RESXIAOMAI' | 'RESJINGSHI'> = {
  1: 'RESZUANSHI',
  2: 'RESJINKUANG',
  3: 'RESXIAOMAI',
  4: 'RESJINGSHI',
};
const sums: Record<number, 'SUMXIAOMAI' | 'SUMJINGSHI' | 'SUMJINKUANG' | 'SUMZUANSHIKUANG'> = {
  2: 'SUMXIAOMAI',
  3: 'SUMJINGSHI',
  4: 'SUMJINKUANG',
  5: 'SUMZUANSHIKUANG',
};

export const storeOf = ({ b, s }: Building): Store | null => (isProducing(b) && s ? (s as Store) : null);
export const isFull = (building: Building): boolean => {
  const store = storeOf(building);
  return !!store && store.a >= store.b;
};

/** What all screens of the homestead know: what the last record told, of the player's own or of a visited one. */
export class HomesteadData {
  // Raw resources.
  static RESZUANSHI = 0;
  static RESJINKUANG = 0;
  static RESXIAOMAI = 0;
  static RESJINGSHI = 0;
  // What comes in at a tick, before science adds to it.
  static SUMZUANSHIKUANG = 0;
  static SUMJINKUANG = 0;
  static SUMXIAOMAI = 0;
  static SUMJINGSHI = 0;
  /** Levels: the diamond mine's, the academy's, the tree's, the factory's. */
  static ZUANSHIKUANGLEVEL = 0;
  static kejicstLevel = 0;
  static mainLevel = 0;
  static FACTORYLEVEL = 0;
  /** The factory's id. */
  static factoryUrid = '';
  static ENERGYNO = 0;
  /** The learned skills. */
  static SCIENCEDATA: Building[] = [];
  static WARROOMDATA: Building | null = null;
  /** The highest wild area that is open. */
  static CURWILDID = 1;
  static CURENDINDEX = 0;
  /** Whose homestead is visited. */
  static friendUid: number | null = null;
  /** Their name, as the list had it from which they were chosen. */
  static friendName = '';
  /** The next record that is drawn comes out of the clouds. */
  static cloudAniFlag = true;

  static buyData: PacksReply | null = null;
  /** The last record as it came. */
  static mainData: HomesteadReply | null = null;
  /** The wild find that was tapped last; the line-up editor tells of it. */
  static wildInfo: Info<'BaseHomesteadWildAreaSearchList'> | null = null;
  /** Grows with each record: what was brought in before is counted there. */
  static records = 0;

  /** Whoever leaves a homestead forgets what its record told, but not the record. */
  static resetAllData(): void {
    Object.assign(this, beginning);
  }

  static updateResData({ res }: Pick<HomesteadReply, 'res'>): void {
    this.records += 1;
    for (const [kind, name] of Object.entries(resources)) this[name] = Number(res?.[Number(kind)]) || 0;
  }
  /** How much raw material of a kind is held. */
  static heldOf(kind: number): number {
    const name = resources[kind];
    return name ? this[name] : 0;
  }
  /** Something was brought in. Unknown kinds count as crystal ore. */
  static addRes(kind: number, amount: number): void {
    this[resources[kind] ?? 'RESJINGSHI'] += amount;
  }

  /** Takes all that a record tells, whether a screen draws it or not. */
  static take(record: HomesteadReply): void {
    const { friendUid, friendName, cloudAniFlag, CURENDINDEX } = this;
    Object.assign(this, beginning, { friendUid, friendName, cloudAniFlag, CURENDINDEX });
    this.updateResData(record);
    this.mainData = record;
    this.buyData = record.buy;
    this.CURWILDID = record.a;
    this.SCIENCEDATA = record.lst.filter(({ b }) => isSkill(b));
    for (const building of record.lst) this.takeBuilding(building);
  }

  private static takeBuilding(building: Building): void {
    const { a, b: kind, c: level, s } = building;
    const sum = isProducing(kind) && sums[Math.floor(kind / 1000)];
    if (sum) this[sum] += this.getStruct(kind, level)?.output_num ?? storeOf(building)?.c ?? 0;
    if (kind === Type.TreeGod) this.mainLevel = level;
    else if (kind === Type.Diamond) this.ZUANSHIKUANGLEVEL = level;
    else if (kind === Type.Science) this.kejicstLevel = level;
    else if (kind === Type.WarRoom) this.WARROOMDATA = building;
    else if (kind === Type.EnergyStation) this.ENERGYNO = Number((s as { a: number } | undefined)?.a) || 0;
    else if (kind === Type.Factory) Object.assign(this, { FACTORYLEVEL: level, factoryUrid: a });
  }

  static getCstMaxLevel(kind: number): number | undefined {
    return kind % 1000 > 0 && kind % 1000 < 100 ? tops[Math.floor(kind / 1000)] : undefined;
  }

  /** The row of a building's or skill's level. */
  static getStruct(kind: number, level: number): Info<'BaseHomesteadStructureLevelList'> | null {
    const rows = BaseHomesteadStructureLevelList.getInfo(kind) ?? [];
    return rows.findLast(({ structure_level }) => structure_level === level) ?? null;
  }

  /** The share that a science skill adds to what farms or mines yield. */
  static growthOf(skill: number): number {
    const learned = this.SCIENCEDATA.find(({ b }) => b === skill);
    return (learned && this.getStruct(skill, learned.c)?.output_grow_rate) ?? 0;
  }
}

const { buyData, mainData, wildInfo, records: _records, ...beginning } = { ...HomesteadData };
GlobalData.onDispose(() => {
  HomesteadData.resetAllData();
  // Records go on counting: nothing of the old player's may be added to the new one's.
  Object.assign(HomesteadData, { buyData, mainData, wildInfo });
  HomesteadData.records += 1;
});
defineClass('HomesteadData', HomesteadData);
