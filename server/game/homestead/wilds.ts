import { BaseHomesteadWildAreaSearchList, BaseSceneItemsList, type Info } from '#data/tables';
import { wildSpots } from '#modules/homestead/wilds/wildSpots';
import type { Spawn, WildsReply } from '#modules/homestead/replies';
import { placeInFight } from '#server/game/battles';
import { seasonAt } from '#server/game/calendar/seasons';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { homesteadOf } from './state';

interface Found {
  /** Its last two digits are the place. */
  id: number;
  /** The row of wild finds. */
  find: number;
  /** What its monsters have left, as parts, by their places in a fight; none while nobody has fought them. */
  left?: Record<number, number>;
}
interface Area {
  safety: number;
  found: Found[];
}

declare module './state' {
  interface Homestead {
    /** The wilds by area, in one week. `count` makes the ids of what is found. */
    wilds?: { week: number; count: number; areas: Record<number, Area> };
  }
}

const [MONSTER, BOSS, CHEST] = [1, 2, 3];
const SAFE = 100;
/** How many monsters roam an area at first, and how many more come with each day's search: it is safe when the week ends. */
const [ROAMING, LURED] = [3, 3];
const PLACES = 100;
/** The last place of the player's side. */
const LEFT_SIDE = 6;

const findOf = ({ find }: Found): Info<'BaseHomesteadWildAreaSearchList'> => {
  const row = BaseHomesteadWildAreaSearchList.getInfo(find);
  need(row);
  return row;
};
const isChest = (one: Found): boolean => findOf(one).search_type === CHEST;

/** With each week the monsters are back. Chests that nobody has opened stay. */
function wildsOf(player: Player) {
  const home = homesteadOf(player);
  const week = seasonAt('week', player.day).number;
  const wilds = (home.wilds ??= { week, count: 0, areas: {} });
  if (wilds.week !== week) {
    wilds.week = week;
    for (const [area, { found }] of Object.entries(wilds.areas)) {
      wilds.areas[Number(area)] = { safety: 0, found: found.filter(isChest) };
      lure(player, Number(area), ROAMING);
    }
  }
  return wilds;
}

function areaOf(player: Player, area: number): Area {
  const { areas } = wildsOf(player);
  if (!areas[area]) {
    areas[area] = { safety: 0, found: [] };
    lure(player, area, ROAMING);
  }
  return areas[area];
}

/** New monsters come to free places, one boss among them while there is none; each day's first search finds a chest. */
function lure(player: Player, area: number, most: number, isSearch = false): void {
  const { wilds } = homesteadOf(player);
  const { found } = wilds?.areas[area] ?? {};
  if (!wilds || !found) return;
  const finds = Object.values(BaseHomesteadWildAreaSearchList.list).filter(({ wild_area_id }) => wild_area_id === area);
  const kindOf = (kind: number) => finds.filter(({ search_type }) => search_type === kind);
  const taken = new Set(found.map(({ id }) => id % PLACES));
  const free = (wildSpots[area - 1] ?? []).flatMap((_, at) => (taken.has(at + 1) ? [] : at + 1));
  while (free.length && most > 0) {
    const [place = 0] = free.splice(Math.floor(player.game.random() * free.length), 1);
    const hasChest = !isSearch || player.today.wildChest;
    if (!hasChest) player.countToday('wildChest', 1);
    const rows = kindOf(!hasChest ? CHEST : found.some((one) => findOf(one).search_type === BOSS) ? MONSTER : BOSS);
    const row = rows[Math.floor(player.game.random() * rows.length)];
    need(row);
    wilds.count += 1;
    found.push({ id: wilds.count * PLACES + place, find: row.wild_search_id });
    most -= 1;
  }
}

export function explore(player: Player, area: number): void {
  const { safety, found } = areaOf(player, area);
  need(safety < SAFE && found.length < (wildSpots[area - 1]?.length ?? 0), 'nothing');
  player.countToday(`wilds${area}`, 1);
  lure(player, area, LURED, true);
}

function toldOf(one: Found): Spawn {
  const { id: a, find: b, left } = one;
  if (!left) return { a, b };
  const units = BaseSceneItemsList.getMapInfos(findOf(one).scene_id) ?? [];
  const health = units.map(({ role_pos, hp_max }) => [
    0,
    role_pos,
    hp_max,
    Math.ceil(hp_max * (left[placeInFight(role_pos)] ?? 1)),
  ]);
  return { a, b, c: JSON.stringify(health) };
}

export function wildsReply(player: Player, area: number): WildsReply {
  const { safety, found } = areaOf(player, area);
  return { a: area, b: safety, lst: found.map(toldOf) };
}

/** What has this id, wherever it is. */
function find(player: Player, id: number): { one: Found; area: number; row: Info<'BaseHomesteadWildAreaSearchList'> } {
  for (const [area, { found }] of Object.entries(wildsOf(player).areas)) {
    const one = found.find((spawn) => spawn.id === id);
    if (one) return { one, area: Number(area), row: findOf(one) };
  }
  need(false, 'nothing');
}

function takeAway(player: Player, area: number, id: number): void {
  const wild = areaOf(player, area);
  wild.found = wild.found.filter((one) => one.id !== id);
}

/** Opens a chest, and gives its row. */
export function openChest(player: Player, id: number) {
  const { area, row } = find(player, id);
  need(row.search_type === CHEST);
  takeAway(player, area, id);
  return row;
}

/** Somebody to fight: where, how strong he still is, and what comes of it. */
export function monsterAt(player: Player, id: number) {
  const { one, area, row } = find(player, id);
  need(row.search_type !== CHEST && areaOf(player, area).safety < SAFE);
  return {
    area,
    scene: row.scene_id,
    isBoss: row.search_type === BOSS,
    leftAt: (place: number): number => one.left?.[place] ?? 1,
    beaten(): void {
      takeAway(player, area, id);
      areaOf(player, area).safety += row.search_type === BOSS ? 10 : 5;
    },
    /** Tells what those have left who were there; the fallen stay down. */
    hurt(left: ReadonlyMap<number, number>): void {
      one.left ??= {};
      for (const [place, part] of left) if (place > LEFT_SIDE) one.left[place] = part;
    },
  };
}
