import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { composed, groupBy, keyed, newIndex } from './table';
import type { Index, Info, Key } from './table';

/** Gold and props of a cost, as (gold, props). */
function goldAndProps(cost: string | undefined): [gold: number, props: number] {
  const prizes = PrizeParser.parse(cost);
  const amount = (type: number): number => prizes.find((prize) => prize.type === type)?.num ?? 0;
  return [amount(ResType.Gold), amount(ResType.Prop)];
}

/** Experience that levels take one after the other. */
const sumOfExp = (list: Index<{ exp_r: number }>, last: number): number => {
  let sum = 0;
  for (let level = 1; level <= last; level += 1) sum += list[level]?.exp_r ?? 0;
  return sum;
};

export class BaseGuildLevelList extends keyed('BaseGuildLevelList', 'level') {
  /** What it takes to come from level 1 to a level. */
  static GetTotalExpCost(level: number): number {
    return sumOfExp(this.list, level - 1);
  }
}

/** The player's levels. */
export class BaseLevelList extends keyed('BaseLevelList', 'level') {
  /** The experience of all levels up to one, that one included. */
  static getExpByLv(level: number): number {
    return sumOfExp(this.list, level);
  }
}

export class BaseGuildBossList extends keyed('BaseGuildBossList', 'check_id') {
  static maxid = 1;

  static override init(rows: Info<'BaseGuildBossList'>[]): void {
    super.init(rows);
    this.maxid = Math.max(1, ...rows.map((row) => row.check_id));
  }
}

type Mill = Info<'BaseGuildMillList'>;
interface MillSpan {
  info: Mill;
  level: number;
  /** The experience with which the level begins, and the last before the next. */
  min_exp: number;
  max_exp: number;
}

/** The guild factory's levels. */
export class BaseGuildMillList extends keyed('BaseGuildMillList', 'level') {
  static sortList: Mill[] = [];
  static expList: Index<MillSpan> = newIndex();
  static maxLv = 1;

  static override init(rows: Mill[]): void {
    super.init(rows);
    this.sortList = Object.values(this.list);
    this.maxLv = this.sortList.at(-1)?.level ?? 1;
    this.expList = newIndex();
    let exp = 0;
    for (const info of this.sortList) {
      const next = exp + info.mill_exp;
      this.expList[info.level] = { info, level: info.level, min_exp: exp, max_exp: next - 1 };
      exp = next;
    }
  }

  static GetInfoFormExp(level: Key): MillSpan | undefined {
    return this.expList[level];
  }

  /** The level that some experience makes; beyond the last one, the last. */
  static GetInfoByExp(exp = 0): Mill | undefined {
    const span = Object.values(this.expList).find(({ min_exp, max_exp }) => min_exp <= exp && exp <= max_exp);
    return span?.info ?? this.getInfo(this.maxLv);
  }
}

/** What guild sciences give, by profession and skill. */
export const BaseGuildOlogySkillList = composed('BaseGuildOlogySkillList', ['profession_id', 'g_skill_id']);

export class BaseGuildOlogyCostList extends keyed('BaseGuildOlogyCostList', 'g_skill_id') {
  /** The sciences that each profession has; the senior ones stand at the same places. */
  static get skills(): number[] {
    return Object.values(this.list).map((row) => row.g_skill_id);
  }
  static getNum(skill: Key, level: number): [gold: number, props: number] {
    const row = this.getInfo(skill);
    const first = goldAndProps(row?.initial_cost);
    const step = goldAndProps(row?.upgrade_cost);
    return [first[0] + level * step[0], first[1] + level * step[1]];
  }
}

/** The places for senior sciences, by profession and place. */
export const BaseGuildOlogySecondList = composed('BaseGuildOlogySecondList', ['profession_id', 'place_id']);

/** By profession, place and skill. */
export class BaseGuildOlogySecondSkillList extends composed('BaseGuildOlogySecondSkillList', [
  'profession_id',
  'place_id',
  'skill_id',
]) {
  static getNum(profession: Key, place: Key, skill: Key): [gold: number, props: number] {
    return goldAndProps(this.getInfo(profession, place, skill)?.cost_res);
  }

  /** A skill and the one that follows it. */
  static getSkillId(profession: Key, place: Key, skill: Key): [skill: Key, next: number] {
    return [skill, this.getInfo(profession, place, skill)?.next_skill_id ?? 0];
  }

  static getLevel(profession: Key, place: Key, skill: Key): number {
    return this.getInfo(profession, place, skill)?.level ?? 0;
  }
}

type WarPrize = Info<'BaseGuildWarPrizeList'>;

/** The guild war's rewards: four kinds, each by grade. */
export class BaseGuildWarPrizeList extends keyed('BaseGuildWarPrizeList', 'auto_id') {
  static type1: Index<WarPrize[]> = newIndex();
  static type2: Index<WarPrize[]> = newIndex();
  static type3: Index<WarPrize[]> = newIndex();
  static type4: Index<WarPrize[]> = newIndex();

  static override init(rows: WarPrize[]): void {
    super.init(rows);
    const ofKind = (kind: number): Index<WarPrize[]> =>
      groupBy(
        rows.filter((row) => row.ty === kind),
        'grade',
      );
    this.type1 = ofKind(1);
    this.type2 = ofKind(2);
    this.type3 = ofKind(3);
    this.type4 = ofKind(4);
  }

  static GetPrizeList(kind: number, grade: Key): WarPrize[] | undefined {
    return [this.type1, this.type2, this.type3, this.type4][kind - 1]?.[grade];
  }
}

export const BaseGuildBwishPoolList = keyed('BaseGuildBwishPoolList', 'auto_id');
export const BaseGuildMillPrizesList = keyed('BaseGuildMillPrizesList', 'auto_id');
export const BaseGuildMvitalityPrizesList = keyed('BaseGuildMvitalityPrizesList', 'auto_id');
export const BaseGuildWarCfgsList = keyed('BaseGuildWarCfgsList', 'cfg_id');
