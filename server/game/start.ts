import type { Player } from './Player';
import type { RoleData, Start } from './RoleData';

const TUTORIAL_DONE = 100;
const FIRST_HEROES = [319, 487];

export const beginRole = (id: number, world: number, now: number): RoleData => ({
  id,
  world,
  nickname: `Reader ${id}`,
  avatar: FIRST_HEROES[0] ?? 0,
  gender: 0,
  level: 1,
  exp: 0,
  vip: 0,
  vipExp: 0,
  gold: 500,
  diamonds: 100,
  energy: 0,
  room: 100,
  created: now,
  today: {},
  day: 0,
  loginDays: 0,
  loginDay: 0,
  guide: TUTORIAL_DONE,
  guide3Days: 0,
  bag: { i: {}, p: { 1: 250 }, c: {}, s: {} },
  heroes: {},
  avatars: [],
  lineups: {},
  campaign: { passed: 0, hook: 1, start: now, since: now, counted: now, loot: {} },
});

/** Whoever begins at the tutorial's first step is shown how to line up the first heroes; others find them lined up. */
export function equip(player: Player, start: Start): void {
  const { level = 1, vip = 0, stage = 0, guide = TUTORIAL_DONE, heroes, rewards = {}, isBack } = start;
  const { data } = player;
  Object.assign(data, { level, vip, guide });
  if (isBack) Object.assign(data, { loginDay: player.day, loginDays: 1, tenDays: 1 });
  Object.assign(data.campaign, { passed: stage, hook: stage + 1 });
  for (const hero of heroes ?? FIRST_HEROES)
    if (typeof hero === 'number') player.addHero(hero);
    else player.addHero(hero.role, hero);
  player.give(rewards);
  if (guide < TUTORIAL_DONE) return;
  const ids = Object.keys(data.heroes).slice(0, 6).map(Number);
  data.lineups[1] = { heroes: Array.from({ length: 6 }, (_, place) => ids[place] ?? 0), pets: [0] };
}
