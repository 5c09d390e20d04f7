import { messageWith } from '#data/messageWith';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import { BaseEffectList, effectLine, percentOf, readEffects, sizedEffectLines } from './effects';
import type { Effects } from './effects';
import { BaseRoleList, readIds } from './heroes';
import { BaseSkillList } from './skills';
import { grouped, keyed } from './table';
import type { Info, Key } from './table';

export type BaseItemInfo = Info<'BaseItemList'>;
export type BaseArtifactInfo = Info<'BaseArtifactList'>;
export type WornItems = Record<Key, Pick<BaseItemInfo, 'item_suits_id'>>;
type Markup = ReturnType<typeof BaseMessagesList.getParser>;
/** What the texts of a tip are put into. */
interface TextLabel {
  runs: Readonly<Markup>;
}

const GREY = '#7e7e7e';
const GOLD = '#c29759';
const TITLE = '#e1a413';

const colored = (color: string, text: string): string => `<font color='${color}'>${text}</font>`;
const show = (label: TextLabel | undefined, markup: string): void => {
  if (label) label.runs = BaseMessagesList.getParser(markup);
};
const readList = <T>(text: string | undefined): T[] => {
  try {
    const list: unknown = text ? JSON.parse(text) : [];
    return Array.isArray(list) ? (list as T[]) : [];
  } catch {
    return [];
  }
};

/** Equipment. */
export class BaseItemList extends keyed('BaseItemList', 'item_id') {
  static getInfosByType(useType: Key): BaseItemInfo[] {
    return Object.values(this.list).filter((row) => row.item_use_type === Number(useType));
  }

  /** What it gives every hero, a line for each attribute. */
  static ParseEffect(id: Key): string[] {
    return Object.entries(readEffects(this.getInfo(id)?.item_effect)).map(([effect, value]) =>
      effectLine(effect, value),
    );
  }
}

/** The bonuses of a suit by the number of parts that they need. */
export function suitTiers(suit: Key): [parts: number, effects: Effects][] {
  const text = BaseItemSuitsList.getInfo(suit)?.suits_effect;
  const tiers = readEffects(text) as unknown as Record<string, Effects | null>;
  return Object.entries(tiers).flatMap(([parts, effects]) =>
    effects && Object.keys(effects).length ? [[Number(parts), effects]] : [],
  );
}

export class BaseItemSuitsList extends keyed('BaseItemSuitsList', 'item_suits_id') {
  /** How many of the worn items belong to an item's suit. */
  static CheckSuitsParts(item: Key, worn?: WornItems | null): number {
    if (!worn) return 1;
    const suit = BaseItemList.getInfo(item)?.item_suits_id;
    return suit ? Object.values(worn).filter((one) => one.item_suits_id === suit).length : 0;
  }

  /** The bonus for one profession, gold when the hero has it. */
  static setProfessionLabel(
    item: Key,
    title: TextLabel,
    lines: TextLabel[],
    profession: number,
    heroProfession: number,
  ): void {
    const condition = messageWith(words.bonus308574, BaseRoleList.GetProfessionName(profession));
    show(title, colored(TITLE, condition));
    const color = heroProfession > 0 && heroProfession === profession ? GOLD : GREY;
    readList<[number, number] | []>(BaseItemList.getInfo(item)?.item_pro_effect_show)
      .filter((pair) => pair?.length)
      .forEach(([effect = 0, value = 0], index) => {
        const text = BaseEffectList.EffectIsPercent(effect) ? `${percentOf(value)}%` : value;
        show(lines[index], `<font color=${color}>+${text} ${BaseEffectList.GetEffectName(effect)}</font>`);
      });
  }

  /** The suit's name and its bonuses for two, three and four parts, gold while they are in force. */
  static setSuitLabel(title: TextLabel, lines: TextLabel[], suit: Key, worn: number): void {
    const name = BaseMessagesList.getMessage(this.getInfo(suit)?.suits_name ?? 0);
    show(title, colored(TITLE, `${name}(${worn > 0 ? `${worn}/4` : 4})`));
    suitTiers(suit).forEach(([, effects], tier) => {
      const color = worn >= tier + 2 ? GOLD : GREY;
      for (const [effect, value] of Object.entries(effects)) {
        const message = { 106: words.attack20171, 126: words.health20172 }[effect];
        if (!message) continue;
        const text = `+${Math.floor(percentOf(value))}% ${BaseMessagesList.getMessage(message)}`;
        show(lines[tier], `<font color=${color}>${text}</font>`);
      }
    });
  }
}

/** An effect of an artifact; with an element above 0 it is for heroes of that element only. */
export type ArtifactEffect = [effect: number, value: number, element?: number];

export class BaseArtifactList extends keyed('BaseArtifactList', 'artifact_id') {
  static starMax = 1;

  static override init(rows: BaseArtifactInfo[]): void {
    super.init(rows);
    this.starMax = Math.max(1, ...rows.map((row) => row.artifact_star));
  }

  static effectsOf(id: Key): ArtifactEffect[] {
    return readList<ArtifactEffect>(this.getInfo(id)?.artifact_effect);
  }

  /** The lines of a tip, and as markup those that are for one element: bright when the hero has it. */
  static ParseEffect(id: Key, element = 0): [lines: string, elementLines: string] {
    const lines = readIds(this.getInfo(id)?.artifact_skills).map(
      (skill) => `+${BaseMessagesList.getMessage(BaseSkillList.getInfo(skill)?.skill_desc ?? 0)}`,
    );
    let bound: { element: number; line: string } | undefined;
    for (const [effect, value, only = 0] of this.effectsOf(id)) {
      const line = effectLine(effect, value);
      if (only > 0) bound = { element: only, line };
      else lines.push(line);
    }
    if (!bound) return [lines.join('\n'), ''];
    const fits = element > 0 && element === bound.element;
    const condition = messageWith(words.bonus308574, BaseRoleList.GetElementName(bound.element));
    const block = `${colored(fits ? '#50c64d' : GREY, condition)}\n${colored(fits ? '#C29759' : GREY, bound.line)}`;
    return [lines.join('\n'), block];
  }
}

export class BaseGemList extends keyed('BaseGemList', 'gem_id') {
  static maxQuality = 0;
  static maxStar = 0;

  static override init(rows: Info<'BaseGemList'>[]): void {
    super.init(rows);
    this.maxQuality = Math.max(0, ...rows.map((row) => row.gem_quality));
    this.maxStar = Math.max(0, ...rows.map((row) => row.gem_star));
  }
}

export class BaseGemSuitsList extends keyed('BaseGemSuitsList', 'suits_id') {
  static ParseEffect(suit: Key): string {
    return sizedEffectLines(this.getInfo(suit)?.suits_effect);
  }
}

/** What a fragment becomes. */
export class BaseChipRateList extends grouped('BaseChipRateList', 'chip_id') {
  static override init(rows: Info<'BaseChipRateList'>[]): void {
    super.init(rows.filter((row) => row.condition_ty === 1));
  }

  static GetTargetList(chip: Key): Info<'BaseChipRateList'>[] | undefined {
    return this.list[chip];
  }

  static GetTargetInfo(chip: Key): Info<'BaseChipRateList'> | undefined {
    return this.list[chip]?.[0];
  }
}

/** What a prop lets the player choose from. */
export class BasePropOptionalList extends grouped('BasePropOptionalList', 'prop_id') {
  static getInfos(prop: Key): Info<'BasePropOptionalList'>[] | undefined {
    return this.list[prop];
  }
}

export const BaseChipList = keyed('BaseChipList', 'chip_id');
export const BasePropList = keyed('BasePropList', 'prop_id');
export const BasePropTypesList = keyed('BasePropTypesList', 'prop_type_id');
/** Currencies and experience, as rewards show them. */
export const BaseResOutList = keyed('BaseResOutList', 'roid');

/** The classes of rows, by which tips tell props from fragments. */
export const BasePropInfo = BasePropList.Info;
export type BasePropInfo = Info<'BasePropList'>;
export const BaseChipInfo = BaseChipList.Info;
export type BaseChipInfo = Info<'BaseChipList'>;
