import { BaseMessagesList } from '#data/BaseMessagesList';
import { ColorType } from '#data/ColorType';
import { ResType } from '#data/enums';
import { shareStats } from '#data/heroStats';
import { type Gem, HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { BaseArtifactList, BaseGemList, BaseItemList, BaseRoleList } from '#data/tables';

export interface Recruitment {
  guild_id: number;
  guild_name: string;
  guild_level: number;
  recruit_msg: string;
}

/** The words of a line, what they open, and their colour. */
export type Read<T> = [text: string, opens: T | null, color: number];

// Anybody can write such tags by hand, so nothing in them is taken for granted.

/** The id that a shared hero has among those of other players. */
export const SHARED_HERO = 999;

/** What stands between the marks of a tag, and around them; null without both. */
function bodyOf(text: string, tag: string): string | null {
  const [open, close] = [`<${tag}>`, `</${tag}>`];
  return text.includes(open) && text.includes(close) ? text.replace(open, '').replace(close, '') : null;
}

/** Those of guilds are long. */
const isId = (text: string | undefined): text is string => /^\d{1,15}$/.test(text ?? '');
const named = (name: number | string): string => `[${BaseMessagesList.getMessage(name)}]`;

/** Behind the role, in their order; the last share is of no hero's own. */
const stats = [
  ...(['level', 'quality_lv', 'combat', 'hp_max', 'attack', 'armor', 'speed'] as const),
  ...shareStats.slice(0, -1),
];
const FIRST_GEAR = 1 + stats.length;
const FEWEST = 8;

/** It comes alone or in a list. */
function gemOf(written: unknown): Partial<Gem> {
  const { gem_id = 0, suits_id = 0 } = ([written].flat()[0] ?? {}) as Partial<Gem>;
  if (!gem_id) return none.gems;
  if (!BaseGemList.getInfo(gem_id)) throw new Error('no such gem');
  return { gem_id: Number(gem_id), suits_id: Number(suits_id) || 0 };
}

/** It throws when anything in it is not what a hero can wear or know. */
function gearOf([items = '{}', talents = '[]', gems = '[]', artifact = '0']: string[]): Partial<HeroVo> {
  const worn: NonNullable<HeroVo['items']> = {};
  for (const id of Object.values(JSON.parse(items) as object).filter((one) => Number(one) > 0)) {
    const item = BaseItemList.getInfo(Number(id));
    if (!item) throw new Error('no such item');
    worn[item.item_use_type] = item;
  }
  const talent_list = Object.values(JSON.parse(talents) as object).map(Number);
  if (talent_list.some((id) => !Number.isSafeInteger(id))) throw new Error('no talents');
  if (Number(artifact) && !BaseArtifactList.getInfo(artifact)) throw new Error('no such artifact');
  return {
    items: worn,
    talent_list,
    gems: gemOf(JSON.parse(gems.replaceAll('@@', '_'))),
    artifact: Number(artifact),
  };
}
const none = { items: {}, talent_list: [], gems: [] as Partial<Gem>, artifact: 0 };

export function CheckShare(text: string): Read<HeroVo> {
  const body = bodyOf(text, 'share');
  const fields = body?.replaceAll('gem_id', 'gem@@id').replaceAll('suits_id', 'suits@@id').split('_') ?? [];
  const role = isId(fields[0]) ? BaseRoleList.getInfo(fields[0]) : undefined;
  if (fields.length < FEWEST || !role) return [text, null, 0];
  const hero = Object.assign(new HeroVo(), none, { role_id: role.role_id, urid: SHARED_HERO });
  for (const [at, stat] of stats.entries()) hero[stat] = Math.max(0, Number(fields[at + 1]) || 0);
  try {
    if (fields.length > FIRST_GEAR) Object.assign(hero, gearOf(fields.slice(FIRST_GEAR)));
  } catch {
    // It shows without.
  }
  return [named(role.role_name), hero, ColorType.getColorByQuality(role.role_quality)];
}

/** The tags that name a row of a table: its kind, name and quality. */
const things = {
  artifact: (id: string) => {
    const row = BaseArtifactList.getInfo(id);
    return row && ([ResType.Artifact, row.artifact_name, row.artifact_quality] as const);
  },
  gem: (id: string) => {
    const row = BaseGemList.getInfo(id);
    return row && ([ResType.Gem, row.gem_name, row.gem_quality] as const);
  },
  item: (id: string) => {
    const row = BaseItemList.getInfo(id);
    return row && ([ResType.Equipment, row.item_name, row.item_quality] as const);
  },
};

/** Null without the tag; a body that names nothing is shown as it is. */
const checkThing =
  (tag: keyof typeof things) =>
  (text: string): Read<PrizeVo> | null => {
    const body = bodyOf(text, tag);
    if (body === null) return null;
    const [id = '', suit, ...more] = tag === 'gem' ? body.split('|') : [body];
    const isWhole = isId(id) && !more.length && (tag !== 'gem' || isId(suit));
    const row = isWhole ? things[tag](id) : undefined;
    if (!row) return [body, null, 0];
    const [type, name, quality] = row;
    const prize = new PrizeVo(type, id, 1);
    if (suit) Object.assign(prize, { gem_suits_id: Number(suit) });
    return [named(name), prize, ColorType.getColorByQuality(quality)];
  };
export const CheckArtifact = checkThing('artifact');
export const CheckGem = checkThing('gem');
export const CheckEquip = checkThing('item');

/** The fields of a shared fight: report, type, both levels, who has won, both names. */
export function CheckBattlefieldReport(text: string): string[] | null {
  const fields = bodyOf(text, 'war')?.split('|') ?? [];
  return fields.length > 6 ? fields : null;
}

const clean = (words: string): string => words.replace(/[&<>"'\\]/g, '');

export function CheckRecruit(text: string): [text: string, guild: Recruitment | null] {
  const fields = bodyOf(text, 'recruit')?.split('_') ?? [];
  const [id, name = '', level, message = ''] = fields;
  if (![3, 4].includes(fields.length) || !isId(id) || !isId(level)) return [text, null];
  const [guild_name, recruit_msg] = [clean(name), clean(message)];
  const guild = { guild_id: Number(id), guild_name, guild_level: Number(level), recruit_msg };
  return [`[LV.${guild.guild_level} ${guild_name}] ${recruit_msg}`, guild];
}
