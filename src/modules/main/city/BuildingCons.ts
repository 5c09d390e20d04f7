import { defineClass } from '#core/classes';
import { buildingSites } from './buildingPlaces';
import { FunctionType } from '#data/FunctionType';
import * as words from '#data/words';

/** Where a building stands on the map, its name's message, and the function whose level opens it. */
export interface BuildingVO {
  id: number;
  name: number;
  x: number;
  y: number;
  funid?: number;
}

const F = FunctionType;
type Row = [id: keyof typeof buildingSites, name: number, funid?: number];
/** An item's place, as seen from its building's foot. */
const FOOT = { x: 159, y: 368 };

/** Front row, in the order in which they are drawn and touched. */
const front: Row[] = [
  [1, words.heroRelease190288],
  [3, words.arena20058, F.ARENA],
  [12, words.market20065],
  [5, words.tavern20066, F.MISSIONEVENT],
  [8, words.wishPool20062, F.CASINO],
  [9, words.wishingTree20159, F.HEROSUMMON],
  [10, words.smithy20025],
  [11, words.heroTrial20057, F.BRAVEEVENT],
  [7, words.summon190058],
  [13, words.heroFusion190289],
  [14, words.homestead23250, F.FARM],
  [6, words.pet306037, F.CHARIOT],
  [15, words.elementCamps306513, F.JEDISPACE],
  [17, words.expeditionRoad368529, F.YZROAD],
  [2, words.cloudTower20055, F.TOWER],
];
const back: Row[] = [[4, words.beastCave21535, F.VANDREL]];
const farBack: Row[] = [[16, words.heroHall22105, F.VALHALLA]];

const records = (rows: Row[]): BuildingVO[] =>
  rows.map(([id, name, funid]) => {
    const [x, y] = buildingSites[id];
    return { id, name, x: x - FOOT.x, y: y - FOOT.y, ...(funid ? { funid } : {}) };
  });

/** The town's buildings, by the row they stand in. */
export class BuildingCons {
  static readonly BUILDING_1 = 1;
  static readonly BUILDING_2 = 2;
  static readonly BUILDING_3 = 3;
  static readonly BUILDING_4 = 4;
  static readonly BUILDING_5 = 5;
  static readonly BUILDING_6 = 6;
  static readonly BUILDING_7 = 7;
  static readonly BUILDING_8 = 8;
  static readonly BUILDING_9 = 9;
  static readonly BUILDING_10 = 10;
  static readonly BUILDING_11 = 11;
  static readonly BUILDING_12 = 12;
  static readonly BUILDING_13 = 13;
  static readonly BUILDING_14 = 14;
  static readonly BUILDING_15 = 15;
  static readonly BUILDING_16 = 16;
  static readonly BUILDING_17 = 17;

  static buildingArr: BuildingVO[] = [];
  static buildingArrHou: BuildingVO[] = [];
  static buildingArrHou0: BuildingVO[] = [];

  static fill(): void {
    this.buildingArr = records(front);
    this.buildingArrHou = records(back);
    this.buildingArrHou0 = records(farBack);
  }
}
defineClass('BuildingCons', BuildingCons);
