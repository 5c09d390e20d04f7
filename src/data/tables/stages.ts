/*
 * Indexes stages, their monsters, maps, puzzles and tower rewards for the lookups that the game
 * makes. Each `init` first fills the inherited `list`, then derives further indexes or arrays from
 * the same row objects, so a change to a row shows in all of them. Lookups only read what `init`
 * built, and a repeated `init` replaces it.
 */
import { SceneTypeCons } from '#data/enums';
import { groupBy, keyBy, keyed, newIndex } from './table';
import type { Index, Info, Key } from './table';

export type BaseSceneInfo = Info<'BaseSceneList'>;
export type BaseSceneItemsInfo = Info<'BaseSceneItemsList'>;

/** All stages: campaign, daily dungeons, tower and the rest. */
export class BaseSceneList extends keyed('BaseSceneList', 'scene_id') {
  /** The campaign's stages by the one before them. */
  static listPre: Index<BaseSceneInfo> = newIndex();
  /**
   * Stages of every type by `map_id`, not just the campaign's.
   */
  static mapList: Index<BaseSceneInfo[]> = newIndex();
  static goldCopyArr: BaseSceneInfo[] = [];
  static resCopyArr: BaseSceneInfo[] = [];
  static heroCopyArr: BaseSceneInfo[] = [];

  static override init(rows: BaseSceneInfo[]): void {
    super.init(rows);
    const ofType = (type: number): BaseSceneInfo[] => rows.filter((row) => row.scene_type === type);
    // Only campaign rows go in, so other types cannot take a key here. If two of them name the
    // same previous stage, the later one wins.
    this.listPre = keyBy(ofType(SceneTypeCons.CUSTOM_PASS), 'scene_id_prev');
    this.mapList = groupBy(rows, 'map_id');
    this.goldCopyArr = ofType(SceneTypeCons.GOLD_COPY);
    this.resCopyArr = ofType(SceneTypeCons.RES_COPY);
    this.heroCopyArr = ofType(SceneTypeCons.HERO_COPY);
  }

  /** The campaign stage that follows one. */
  static getInfoByPre(stage: Key): BaseSceneInfo | undefined {
    return this.listPre[stage];
  }

  static getMapInfos(map: Key): BaseSceneInfo[] | undefined {
    return this.mapList[map];
  }
}

/** The monsters of the stages. */
export class BaseSceneItemsList extends keyed('BaseSceneItemsList', 'scene_item_id') {
  /** By stage. */
  static mapList: Index<BaseSceneItemsInfo[]> = newIndex();

  static override init(rows: BaseSceneItemsInfo[]): void {
    super.init(rows);
    this.mapList = groupBy(rows, 'scene_id');
  }

  static getMapInfos(stage: Key): BaseSceneItemsInfo[] | undefined {
    return this.mapList[stage];
  }

  static getInfoByPos(stage: Key, place: Key): BaseSceneItemsInfo | null {
    // An unknown stage and an empty place both give null. `Number` lets "3" match a `role_pos` of
    // 3, and the first match in table order is taken.
    return this.mapList[stage]?.find((row) => row.role_pos === Number(place)) ?? null;
  }
}

export class BaseMapList extends keyed('BaseMapList', 'map_id') {
  static guankaArr: Info<'BaseMapList'>[] = [];

  static override init(rows: Info<'BaseMapList'>[]): void {
    super.init(rows);
    // A copy in table order with doubled rows kept, whereas walking `list` gives whole-number keys
    // in rising order.
    this.guankaArr = [...rows];
  }
}

/** The puzzles that campaign stages open: by stage, and by their own number. */
export class BaseGameCheckpointList extends keyed('BaseGameCheckpointList', 'scene_id') {
  static listG: Index<Info<'BaseGameCheckpointList'>> = newIndex();

  static override init(rows: Info<'BaseGameCheckpointList'>[]): void {
    super.init(rows);
    this.listG = keyBy(rows, 'auto_id');
  }

  static getInfo2(checkpoint: Key): Info<'BaseGameCheckpointList'> | undefined {
    return this.listG[checkpoint];
  }
}

/** The tower's rewards of two kinds, each by stage. */
export class BaseLastTowerPrizesList extends keyed('BaseLastTowerPrizesList', 'scene_id') {
  static list1: Index<Info<'BaseLastTowerPrizesList'>> = newIndex();
  static num1 = 0;

  static override init(rows: Info<'BaseLastTowerPrizesList'>[]): void {
    // Both kinds use `scene_id` as their key, so rows of type 1 would overwrite those of type 0 if
    // they went in together. `list`, `num` and `getInfo` therefore cover type 0 alone, and rows of
    // any other type are dropped.
    super.init(rows.filter((row) => row.type === 0));
    const others = rows.filter((row) => row.type === 1);
    this.list1 = keyBy(others, 'scene_id');
    this.num1 = others.length;
  }

  static getInfo1(stage: Key): Info<'BaseLastTowerPrizesList'> | undefined {
    return this.list1[stage];
  }
}

export const BaseGameKeysPrizeList = keyed('BaseGameKeysPrizeList', 'auto_id');
/**
 * One row is kept for each `type`.
 */
export const BaseCopyDeployList = keyed('BaseCopyDeployList', 'type');
export const BaseLastTowerList = keyed('BaseLastTowerList', 'auto_id');
export const BaseBraveCopyPrizeList = keyed('BaseBraveCopyPrizeList', 'checkpoint_id');
