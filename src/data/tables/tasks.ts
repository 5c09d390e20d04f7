import { FunctionType } from '#data/FunctionType';
import { keyBy, keyed, newIndex } from './table';
import type { Index, Info, Key } from './table';

type Unlock = Info<'BaseFuncsTriggersList'>;

const F = FunctionType;
/** The features that the level-up pop-up announces before they open. */
const announced = new Set<number>([
  F.DAILYMISSION,
  F.EVENTRAID,
  F.GUILD,
  F.MonthAct,
  F.CHAMPION,
  F.TEAMARENA,
  F.CHARIOT,
  F.CASINO,
  F.ARENA,
  F.TOWER,
  F.HEROSUMMON,
  F.MISSIONEVENT,
  F.VANDREL,
  F.FARM,
  F.JEDISPACE,
  F.BRAVEEVENT,
  F.MONTH_BOSS,
  F.SUMMON_WISH,
]);

const byLevel = (a: Unlock, b: Unlock): number => a.func_level - b.func_level;

/** The levels that open features. */
export class BaseFuncsTriggersList extends keyed('BaseFuncsTriggersList', 'func_id') {
  static trailerList: Unlock[] = [];

  static override init(rows: Unlock[]): void {
    super.init(rows);
    this.trailerList = [];
  }

  /** What is open at a level, as far as its opening is celebrated: the latest comes last. */
  static GetFuncsByLevel(level: number): Unlock[] {
    return Object.values(this.list)
      .filter((row) => row.func_level <= level && row.func_res)
      .sort(byLevel);
  }

  /** The next two features to come. */
  static getTrailerLevel(level: number): [Unlock | undefined, Unlock | undefined] {
    if (!this.trailerList.length)
      this.trailerList = Object.values(this.list)
        .filter((row) => announced.has(row.func_id))
        .sort(byLevel);
    const next = this.trailerList.filter((row) => row.func_level > level);
    return [next[0], next[1]];
  }
}

/** Advice on how to become stronger. */
export class BaseStrongList extends keyed('BaseStrongList', 'auto_id') {
  static GetContent(category: Key): Info<'BaseStrongList'>[] {
    return Object.values(this.list).filter((row) => row.strong_type_id === Number(category));
  }
}

export class BaseStrongTypesList extends keyed('BaseStrongTypesList', 'strong_type_id') {
  static get sortList(): Info<'BaseStrongTypesList'>[] {
    return Object.values(this.list);
  }

  static GetList(): Info<'BaseStrongTypesList'>[] {
    return this.sortList;
  }
}

export const BaseSignLoginList = keyed('BaseSignLoginList', 'sign_day_num');
export const BaseOnlineGiftList = keyed('BaseOnlineGiftList', 'gift_id');
export const BaseAchievementList = keyed('BaseAchievementList', 'ach_id');
export const BaseAdvancedList = keyed('BaseAdvancedList', 'type');
export const BaseDailyMissionList = keyed('BaseDailyMissionList', 'mission_id');
export const BaseLoginPrizeList = keyed('BaseLoginPrizeList', 'auto_id');
export const BaseMissionList = keyed('BaseMissionList', 'mission_id');
export const BaseMissionRandomList = keyed('BaseMissionRandomList', 'random_id');
export const BaseGuideC1List = keyed('BaseGuideC1List', 'guide_id');
export const BaseGuideVoicesList = keyed('BaseGuideVoicesList', 'guide_id');

/** The tutorial's checkpoints, also by the message that they show. */
export class BaseLostNodesList extends keyed('BaseLostNodesList', 'node_id') {
  static messages: Index<Info<'BaseLostNodesList'>> = newIndex();

  static override init(rows: Info<'BaseLostNodesList'>[]): void {
    super.init(rows);
    this.messages = keyBy(rows, 'node_message_id');
  }

  static GetInfoByMessage(message: Key): Info<'BaseLostNodesList'> | undefined {
    return this.messages[message];
  }
}
