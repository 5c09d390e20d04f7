import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PlatformCons } from '#data/enums';
import * as words from '#data/words';
import { effectLine, readEffects } from './effects';
import { BaseSkillList } from './skills';
import { groupBy, grouped, keyBy, keyed, newIndex } from './table';
import type { Index, Info, Key } from './table';

export type BaseRoleInfo = Info<'BaseRoleList'>;
export type BaseRoleSkinInfo = Info<'BaseRoleSkinList'>;

const messageOf = (messages: readonly number[], index: number): string => {
  const message = messages[index - 1];
  return message ? BaseMessagesList.getMessage(message) : '';
};

/** Reads a list of ids that stands in a table; empty when it isn't one. */
export function readIds(text: string | undefined): number[] {
  try {
    const ids: unknown = text ? JSON.parse(text) : [];
    return Array.isArray(ids) ? ids.map(Number) : [];
  } catch {
    return [];
  }
}

/** Some heroes aren't shown to one platform's reviewers. */
export const isHidden = (role: number): boolean =>
  CommonConfig.platform === PlatformCons.QQ && GlobalData.isWXBanshu === 1 && GlobalData.qqBlockHeroArr.includes(role);

/** A hero's step is its quality: one line of heroes shares a `b_role_id`. */
export class BaseRoleList extends keyed('BaseRoleList', 'role_id') {
  /** The regular heroes, which the player can get. */
  static sortList: Index<BaseRoleInfo> = newIndex();
  static elementList: Index<BaseRoleInfo[]> = newIndex();
  /** Each line's heroes from quality 5 on, by quality. */
  static classifyByBaseRoleId: Index<Index<BaseRoleInfo>> = newIndex();
  /** Each line's heroes from quality 10 on, by quality. */
  static baseQuality5: Index<Index<BaseRoleInfo>> = newIndex();

  static override init(rows: BaseRoleInfo[]): void {
    super.init(rows);
    this.sortList = keyBy(
      rows.filter((row) => row.is_regular === 1),
      'role_id',
    );
    this.elementList = groupBy(rows, 'role_element');
    this.classifyByBaseRoleId = newIndex();
    this.baseQuality5 = newIndex();
    for (const row of rows) {
      const { b_role_id: line, role_quality: quality } = row;
      if (quality >= 5) (this.classifyByBaseRoleId[line] ??= newIndex())[quality] = row;
      if (quality >= 10) (this.baseQuality5[line] ??= newIndex())[quality] = row;
    }
  }

  /** The hero's skills by their slot: 1 the normal attack, 2 the active skill. */
  static getSkills(id: Key): Index<Info<'BaseSkillList'>> {
    const skills = newIndex<Info<'BaseSkillList'>>();
    for (const skill of readIds(this.getInfo(id)?.skill).map((one) => BaseSkillList.getInfo(one)))
      if (skill) skills[skill.skill_aty] = skill;
    return skills;
  }

  static getRoleList(): Index<BaseRoleInfo> {
    return this.sortList;
  }

  static GetBaseQuality5Hero(id: Key): BaseRoleInfo | null {
    const role = this.getInfo(id);
    const heroes = role && this.elementList[role.role_element];
    return heroes?.find((one) => one.b_role_id === role?.b_role_id && one.role_quality === 5) ?? null;
  }

  static GetRoleIdByBaseId(baseId: Key, quality: Key): number | null {
    return this.classifyByBaseRoleId[baseId]?.[quality]?.role_id ?? null;
  }

  /** A hero's higher form. Only the hero that its line is named after finds them. */
  static GetTopQualityByBase5(id: Key, quality: Key): BaseRoleInfo | null | undefined {
    const role = this.getInfo(id);
    if (!role) return undefined;
    const line = this.baseQuality5[id];
    return role.role_quality === 5 && line ? line[quality] : null;
  }

  static GetProfessionName(profession: number): string {
    return messageOf(
      [words.warrior315002, words.archer315001, words.assassin315003, words.mage315005, words.priest315004],
      profession,
    );
  }

  static GetProfessionNameForCollect(profession: number): string {
    return messageOf(
      [
        words.warriorHall21720,
        words.archerHall21721,
        words.assassinHall21723,
        words.mageHall21724,
        words.priestHall21722,
      ],
      profession,
    );
  }

  static GetElementName(element: number): string {
    return messageOf(
      [words.wind323001, words.water323002, words.fire323003, words.earth323004, words.light323005, words.dark323006],
      element,
    );
  }
}

/** What each step of a hero needs and allows. */
export class BaseRoleStepList extends keyed('BaseRoleStepList', 'ability_step') {
  /** The highest level; 0 for a step that there is none of. */
  static GetLvMaxByQuality(step: Key): number {
    return this.getInfo(step)?.level_r ?? 0;
  }
}

/** Recipes of heroes. */
export class BaseRoleComposeList extends keyed('BaseRoleComposeList', 'role_id') {
  static elementList: Index<Index<BaseRoleInfo>> | null = null;

  static override init(rows: Info<'BaseRoleComposeList'>[]): void {
    super.init(rows);
    this.elementList = null;
  }

  static getRoleList(): Index<Info<'BaseRoleComposeList'>> {
    return this.list;
  }

  /** The heroes of an element that the compose screen offers. */
  static getHeroListByElement(element: Key): Index<BaseRoleInfo> | undefined {
    if (!this.elementList) {
      this.elementList = newIndex();
      for (const { is_regular, role_id } of Object.values(this.list)) {
        const role = BaseRoleList.getInfo(role_id);
        if (is_regular !== 1 || !role || isHidden(role_id)) continue;
        (this.elementList[role.role_element] ??= newIndex())[role_id] = role;
      }
    }
    return this.elementList[element];
  }
}

export class BaseRoleSkinList extends keyed('BaseRoleSkinList', 'skin_id') {
  static specialSkinList: Index<BaseRoleSkinInfo> = newIndex();
  static avatar_list: Index<BaseRoleSkinInfo> = newIndex();

  static override init(rows: BaseRoleSkinInfo[]): void {
    super.init(rows);
    this.specialSkinList = keyBy(
      rows.filter((row) => row.type === 3),
      'skin_id',
    );
    this.avatar_list = keyBy(rows, 'avatar_id');
  }

  static GetSpecialList(): Index<BaseRoleSkinInfo> {
    return this.specialSkinList;
  }

  static GetInfoByBRoleId(line: Key): BaseRoleSkinInfo[] {
    return Object.values(this.list).filter((row) => row.b_role_id === Number(line));
  }

  static GetInfoByAvatar(avatar: Key): BaseRoleSkinInfo | undefined {
    return this.avatar_list[avatar];
  }
}

/** Avatars and portrait frames. */
export class BaseAvatarList extends keyed('BaseAvatarList', 'avatar_id') {
  /** The lines of a tip; those for heroes of one element only, which avatars have none of, come second. */
  static ParseEffect(id: Key, _element = 0): [lines: string, elementLines: string] | undefined {
    const text = this.getInfo(id)?.avatar_effect;
    if (!text) return undefined;
    const lines = Object.entries(readEffects(text)).map(([effect, value]) => effectLine(effect, value));
    return [lines.join('\n'), ''];
  }
}

/** The levels of the hero base's sciences, by profession. */
export class BaseHeroOlogyList extends grouped('BaseHeroOlogyList', 'base_profession') {
  static getBaseInfo(profession: Key, level: Key): Info<'BaseHeroOlogyList'> | null {
    return this.getInfo(profession)?.find((row) => row.base_ology_level === Number(level)) ?? null;
  }

  static GetInfoByTypeLevel(profession: Key, level: Key): Info<'BaseHeroOlogyList'> | null {
    return this.getBaseInfo(profession, level);
  }

  static getAttrGain(profession: Key, level: Key): string | null {
    return this.getBaseInfo(profession, level)?.attr_gain ?? null;
  }

  static getSkillInfo(profession: Key, level: Key): string | null {
    return this.getBaseInfo(profession, level)?.ology_skills ?? null;
  }
}

/** What a hero is worth in the collection book. */
export class BaseBillustratedPointList extends keyed('BaseBillustratedPointList', 'star') {
  static GetChipNum(star: Key): number {
    return this.getInfo(star)?.add_point ?? 0;
  }
}

export class BaseRolePosList extends keyed('BaseRolePosList', 'pos') {
  static roleList: unknown[] = [];
}

export const BaseRoleLevelList = keyed('BaseRoleLevelList', 'level');
export const BaseRoleSoundList = keyed('BaseRoleSoundList', 'role_no');
/** Halos of line-ups of one element; callers walk ids 1 to `num`. */
export const BaseElementLightList = keyed('BaseElementLightList', 'egid');
export const BaseElementLightNewList = keyed('BaseElementLightNewList', 'egid');
export const BaseFreeHeroList = keyed('BaseFreeHeroList', 'role_id');
