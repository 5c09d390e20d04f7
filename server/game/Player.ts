import type { RewardMap } from '#data/PrizeParser';
import { BaseLevelList, BaseRoleList, BaseVipList } from '#data/tables';
import { takeOffCard } from './cards';
import { count, type Deed } from './deeds';
import type { Game } from './Game';
import { need, type Reason } from './Refusal';
import type { BagPart, HeroData, RoleData } from './RoleData';
import { beginVipStage } from './vipStages';
import { deliver, type Letter } from './world/mailbox';

export const BAG_PARTS: readonly BagPart[] = ['i', 'p', 'c', 's'];
const LEVEL_DIAMONDS = 10;

/** A player's role and what can be done with it. Everything that changes is sent to the client before the reply. */
export class Player {
  readonly changed = new Set<'main' | 'bag' | 'heroes'>();
  readonly changedHeroes = new Set<HeroData>();
  /** What else a payment has brought: it is shown with the goods. */
  readonly besides: RewardMap[] = [];
  /** Whether this is what `on` has given. */
  readonly looksBack: boolean = false;
  private known = '';

  constructor(
    readonly data: RoleData,
    readonly game: Game,
  ) {}

  /** Whether anything was changed since this was asked last; time spent online, which always runs, doesn't count. */
  hasChanged(): boolean {
    const text = JSON.stringify({ ...this.data, online: this.data.online?.taken });
    if (text === this.known) return false;
    this.known = text;
    return true;
  }

  /** The server's time in seconds. */
  get now(): number {
    return Math.floor(this.game.now() / 1000);
  }

  /** The number of today. */
  get day(): number {
    return this.game.clock.today(this.now);
  }

  /**
   * The same player on an earlier day, for what belongs to it: deeds count there, and events are those of then. Of their
   * runs that have begun since, nothing changes.
   */
  on(day: number): Player {
    if (day >= this.day) return this;
    const then = { day: { value: day }, today: { value: this.today }, looksBack: { value: true } };
    return Object.create(this, then) as Player;
  }

  /** On how many days they have been here, this one included. */
  get daysHere(): number {
    const { loginDays, loginDay, hereOn = loginDay } = this.data;
    return loginDays + Number(hereOn !== this.day);
  }
  noteDay(): void {
    Object.assign(this.data, { loginDays: this.daysHere, hereOn: this.day });
  }

  /** Counts of this day: of free summons, dungeon runs, purchases … */
  get today(): Record<string, number> {
    const { day } = this;
    if (this.data.day !== day) Object.assign(this.data, { day, today: {} });
    return this.data.today;
  }

  /** When the next day begins. */
  get tomorrow(): number {
    return this.game.clock.startOf(this.day + 1);
  }

  /** Counts up to a limit, then refuses. */
  countToday(what: string, limit: number, by = 1): void {
    const done = (this.today[what] ?? 0) + by;
    need(done <= limit, 'attempts');
    this.today[what] = done;
  }

  /** Counts for tasks and events: what was done, and how often. */
  did(deed: Deed, times = 1): void {
    count(this, deed, times);
    for (const rules of Object.values(this.game.events)) rules.did?.(this, deed);
  }

  get vip() {
    return BaseVipList.getInfo(this.data.vip);
  }

  get room(): number {
    return this.data.room + (this.vip?.role_carry_limit ?? 0);
  }

  get freeRoom(): number {
    return this.room - Object.keys(this.data.heroes).length;
  }

  count(part: BagPart, id: number): number {
    return this.data.bag[part][id] ?? 0;
  }

  private change(part: BagPart, id: number, by: number): void {
    const items = this.data.bag[part];
    const count = (items[id] ?? 0) + by;
    if (count > 0) items[id] = count;
    else delete items[id];
    this.changed.add('bag');
  }

  /** Takes a price, or refuses and takes nothing. */
  pay(price: RewardMap, short: Reason = 'materials'): void {
    const { gold, diamonds } = this.data;
    need(gold >= (price.g ?? 0), 'gold');
    need(diamonds >= (price.d ?? 0), 'diamonds');
    const things = BAG_PARTS.flatMap((part) =>
      Object.entries(price[part] ?? {}).map(([id, count]) => [part, Number(id), Number(count)] as const),
    );
    for (const [part, id, count] of things) need(this.count(part, id) >= count, short);
    if (price.g || price.d) this.changed.add('main');
    if (price.d) this.did('spend', price.d);
    this.data.gold -= price.g ?? 0;
    this.data.diamonds -= price.d ?? 0;
    for (const [part, id, count] of things) this.change(part, id, -count);
  }

  /** Pays for what can be had only so often a day. Either refuses before anything changes. */
  payToday(what: string, limit: number, price: RewardMap, by = 1, over: Reason = 'attempts'): void {
    need((this.today[what] ?? 0) + by <= limit, over);
    this.pay(price);
    this.countToday(what, limit, by);
  }

  give(reward: RewardMap): void {
    const { data } = this;
    if (reward.g || reward.d || reward.e || reward.x) this.changed.add('main');
    data.gold += reward.g ?? 0;
    data.diamonds += reward.d ?? 0;
    this.gainExp(reward.e ?? 0);
    this.gainVipExp(reward.x ?? 0);
    for (const part of BAG_PARTS)
      for (const [id, count] of Object.entries(reward[part] ?? {})) this.change(part, Number(id), Number(count));
    for (const [role, count] of Object.entries(reward.r ?? {}))
      for (let one = 0; one < Number(count); one += 1) this.addHero(Number(role));
    for (const avatar of reward.a ?? []) {
      if (!data.avatars.includes(avatar)) (data.newPortraits ??= []).push(avatar);
      this.meet(avatar);
    }
  }

  /** Sends a letter: prizes, news, something to make good. */
  mail(letter: Letter): void {
    deliver(this, letter);
  }

  private gainExp(exp: number): void {
    const { data } = this;
    data.exp += exp;
    for (;;) {
      const next = BaseLevelList.getInfo(data.level)?.exp_r ?? 0;
      if (!next || data.exp < next || !BaseLevelList.getInfo(data.level + 1)) return;
      data.exp -= next;
      data.level += 1;
      data.diamonds += LEVEL_DIAMONDS;
      for (const rules of Object.values(this.game.events)) rules.rose?.(this, data.level);
    }
  }

  private gainVipExp(exp: number): void {
    const { data } = this;
    data.vipExp += exp;
    while (data.vip < BaseVipList.vipMax && data.vipExp >= (this.vip?.vip_exp_r ?? Infinity)) {
      data.vip += 1;
      beginVipStage(this);
    }
  }

  hero(id: number): HeroData {
    const hero = this.data.heroes[id];
    need(hero);
    return hero;
  }

  /** Says that the client must hear of a hero's new state. */
  touch(hero: HeroData): void {
    this.changedHeroes.add(hero);
  }

  /** A form of a hero that the player has had: its portrait stays. */
  meet(role: number): void {
    if (!this.data.avatars.includes(role)) this.data.avatars.push(role);
  }

  addHero(role: number, more: Partial<HeroData> = {}): HeroData {
    need(BaseRoleList.getInfo(role));
    const hero = { role, level: 1, tier: 0, items: {}, ...more, id: this.game.store.nextId() };
    this.data.heroes[hero.id] = hero;
    this.meet(role);
    this.changed.add('heroes');
    for (const rules of Object.values(this.game.events)) rules.joined?.(this, role);
    return hero;
  }

  /** What they wear goes back into the bag. */
  removeHeroes(heroes: readonly HeroData[]): void {
    for (const hero of heroes) {
      this.strip(hero);
      takeOffCard(this, hero);
      delete this.data.heroes[hero.id];
      this.changedHeroes.delete(hero);
    }
    // What they have done on missions counts; what they were about to do doesn't.
    const { heroes: left, missions } = this.data;
    if (missions)
      missions.board = missions.board.filter(
        ({ away }) => !away || away.end <= this.now || away.heroes.every((hero) => left[hero]),
      );
    this.changed.add('heroes');
  }

  strip(hero: HeroData): void {
    for (const item of Object.values(hero.items)) this.change('i', item, 1);
    hero.items = {};
    if (hero.artifact) this.change('s', hero.artifact, 1);
    delete hero.artifact;
    this.touch(hero);
  }
}
