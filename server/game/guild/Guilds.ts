import { type Language, languages } from '#content/texts/texts';
import * as words from '#data/words';
import { ProtocolType } from '#net/ProtocolType';
import type { Game, Somebody } from '#server/game/Game';
import { need } from '#server/game/Refusal';
import type { RoleData } from '#server/game/RoleData';
import type { Words } from '#server/game/world/mailbox';
import { idIn, isNeighbour, worldOf } from '#server/game/world/Neighbours';
import { guildStories } from '#server/game/world/people';
import { Guild, type GuildData, type Place, places } from './Guild';
import { live } from './life';
import { techsOf } from './techs';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** When they have left a guild of their own accord. */
    leftGuild?: number;
  }
}

const [FOUNDED, JOINED, LEFT, SENT_AWAY, LEADS] = [
  words.foundedTheGuild419300,
  words.joinedTheGuild419301,
  words.leftTheGuild419302,
  words.wasRemovedFromThe419303,
  words.leadsTheGuildNow419305,
];
/** What a guild of neighbours has from the start, and for each day by their diligence. */
const [FIRST_EXP, DAILY_EXP] = [25_000, 300];
/** Of those that nobody has joined only the last days are told. */
const TOLD_DAYS = 2;

type Founding = Pick<GuildData, 'name' | 'notice' | 'flag' | 'language'>;

/** The guilds of all worlds: those of players are kept, those of neighbours alone are made anew whenever somebody asks. */
export class Guilds {
  private readonly known = new Map<number, Guild>();
  /** Where neighbours have moved to. */
  private homes: Map<number, number> | null = null;
  private readonly tongues = new Map<number, Language>();

  constructor(private readonly game: Game) {}

  /** A guild with all that has happened in it; null when there is none of this number. */
  get(id: number): Guild | null {
    const guild = this.find(id);
    if (!guild) return null;
    const { endsAt } = guild.data;
    if (endsAt && endsAt <= this.now) {
      this.end(guild);
      return null;
    }
    if (live(guild) && this.isKept(id)) {
      this.keep(guild);
      guild.tell();
    }
    return guild;
  }

  /** That of a player or neighbour. */
  of({ data }: Somebody): Guild | null {
    const guild = data.guild ? this.get(data.guild) : null;
    return guild?.has(data.id) ? guild : null;
  }

  /** All guilds of a world, the strongest first. */
  in(world: number): Guild[] {
    const kept = this.kept.map(({ data }) => data.id);
    const invented = guildStories.map(({ number }) => idIn(world, number));
    return [...new Set([...invented, ...kept])]
      .flatMap((id) => this.get(id) ?? [])
      .filter(({ data, memberIds }) => data.world === world && memberIds.length)
      .sort((one, other) => other.data.exp - one.data.exp || one.data.id - other.data.id);
  }

  isKept(id: number): boolean {
    return !!this.game.store.get(`guilds/${id}`);
  }

  keep(guild: Guild): void {
    this.known.set(guild.data.id, guild);
    this.game.store.set(`guilds/${guild.data.id}`, guild.data);
  }

  /** The guild in which a neighbour is now, when this one was their first. */
  homeOf(neighbour: number, first: number): number {
    this.homes ??= new Map(this.kept.flatMap(({ data, memberIds }) => memberIds.map((member) => [member, data.id])));
    return this.homes.get(neighbour) ?? (this.isKept(first) ? 0 : first);
  }

  /**
   * Earlier versions let people into a second guild, and the first one lost its leader by it: everybody stays where their
   * own record says, and every guild has a leader again.
   */
  mend(): void {
    for (const guild of this.kept) {
      const { id, members } = guild.data;
      for (const who of guild.memberIds) {
        const own = this.game.read(who)?.data;
        if (own?.guild === id) continue;
        if (own && !this.find(own.guild ?? 0)?.has(who)) this.settle(who, guild);
        else {
          delete members[who];
          guild.save();
        }
      }
      if (guild.memberIds.length) this.giveBack(guild);
      else this.end(guild);
    }
    this.endWaiting();
    this.game.settle();
  }

  found({ data: { id: leader, world } }: Somebody, founding: Founding): Guild {
    const { now } = this;
    const guild = new Guild(
      {
        ...founding,
        id: this.game.store.nextId(),
        world,
        isOpen: true,
        exp: 0,
        founded: now,
        members: {},
        applications: [],
        log: [],
        livedUntil: now,
      },
      this.game,
    );
    this.join(guild, leader, places.leader, FOUNDED, now);
    return guild;
  }

  /** Somebody is let in. */
  enter(guild: Guild, who: number, at = this.now): void {
    this.join(guild, who, places.member, JOINED, at);
    this.giveBack(guild);
  }

  /** The only way into a guild: whoever let them in, they may have found another one by now. */
  private join(guild: Guild, who: number, place: Place, text: number, at: number): void {
    need(this.isFree(who), 'answered');
    need(guild.hasRoom, 'guildFull');
    guild.data.members[who] = { place, since: at };
    this.noteAbout(guild, who, text, at);
    this.settle(who, guild);
    this.endWaiting();
  }

  /** Somebody goes, or is sent away. */
  leave(guild: Guild, who: number, isSentAway = false): void {
    const { data } = guild;
    delete data.members[who];
    if (isSentAway && isNeighbour(who)) (data.sentAway ??= []).push(who);
    this.settle(who, null);
    this.noteAbout(guild, who, isSentAway ? SENT_AWAY : LEFT);
    if (isSentAway) guild.write(who, words.youWereRemovedFrom419311);
  }

  /** Somebody else leads from now on, and doesn't have to end what the former leader wanted to end. */
  handOver(guild: Guild, to: number): void {
    for (const [id, member] of Object.entries(guild.data.members))
      if (member.place === places.leader) this.setPlace(guild, Number(id), places.member);
    this.endAt(guild, 0);
    this.setPlace(guild, to, places.leader);
    this.noteAbout(guild, to, LEADS);
  }

  setPlace(guild: Guild, who: number, place: Place): void {
    const member = guild.data.members[who];
    if (!member) return;
    member.place = place;
    guild.save();
    this.settle(who, guild);
    if (place === places.leader) guild.write(who, words.youreTheLeaderOf419315);
    if (place === places.deputy) guild.write(who, words.youreADeputyOf419316);
  }

  /** Says when a guild ends; 0 keeps it. Its members hear of it. */
  endAt(guild: Guild, at: number): void {
    const { data, playerIds } = guild;
    if ((data.endsAt ?? 0) === at) return;
    data.endsAt = at;
    guild.save();
    const news = at ? words.theGuildWillBe419312 : words.theGuildWontBe419313;
    for (const id of playerIds) if (!guild.isLeader(id)) guild.write(id, news);
  }

  /** Somebody always leads; not a neighbour where people are in a guild that people have founded. */
  private giveBack(guild: Guild): void {
    const { data, playerIds, memberIds } = guild;
    const heirs = data.founded && playerIds.length ? playerIds : memberIds;
    if (heirs.some((id) => guild.isLeader(id))) return;
    const since = (id: number): number => data.members[id]?.since ?? 0;
    const [heir] = heirs.sort((one, other) => guild.placeOf(one) - guild.placeOf(other) || since(one) - since(other));
    if (heir) this.handOver(guild, heir);
  }

  /** Nobody belongs to it any more. */
  private end(guild: Guild): void {
    const members = guild.memberIds;
    this.known.delete(guild.data.id);
    this.game.store.delete(`guilds/${guild.data.id}`);
    for (const id of members) {
      this.settle(id, null);
      guild.write(id, words.theGuildWasDisbanded419314);
    }
  }

  private noteAbout(guild: Guild, who: number, text: number, at?: number): void {
    const words: Words = [text, this.game.read(who)?.data.nickname ?? ''];
    guild.note(words, at);
    guild.save();
  }

  /** Somebody's own record says where they belong. A player who is here hears of it. */
  private settle(who: number, guild: Guild | null): void {
    this.homes = null;
    if (isNeighbour(who)) return this.game.neighbours.changed(who);
    const player = this.game.player(who);
    if (!player) return;
    const hasMoved = (player.data.guild ?? 0) !== (guild?.data.id ?? 0);
    const own: Partial<RoleData> = { guild: guild?.data.id ?? 0, guildPlace: guild?.placeOf(who) ?? 0 };
    Object.assign(player.data, own);
    player.changed.add('main');
    if (!hasMoved || !player.data.studies) return;
    // A player's techs help while they belong to a guild.
    player.changed.add('heroes');
    this.game.push({ role: who }, ProtocolType.GUILD_SHOWGUILDOLOGY_DOWN, guild ? techsOf(player) : []);
  }

  /** Neighbours leave one of their own guilds for another as long as no player has been there. */
  private isFree(who: number): boolean {
    const own = this.find(this.game.read(who)?.data.guild ?? 0);
    return !own?.has(who) || !this.isKept(own.data.id);
  }

  /** Whoever has found a guild doesn't wait for others any more. */
  private endWaiting(): void {
    for (const guild of this.kept) {
      const { applications } = guild.data;
      const waiting = applications.filter(({ who }) => this.isFree(who));
      if (waiting.length === applications.length) continue;
      guild.data.applications = waiting;
      guild.save();
    }
  }

  private get kept(): Guild[] {
    const names = this.game.store.names('guilds/');
    return names.flatMap((name) => this.find(Number(name.slice('guilds/'.length))) ?? []);
  }

  private find(id: number): Guild | null {
    const known = this.known.get(id);
    if (known) return known;
    const data = this.game.store.get(`guilds/${id}`);
    if (!data) return this.invent(id);
    const guild = new Guild(data, this.game);
    this.known.set(id, guild);
    return guild;
  }

  /** A guild of neighbours as it was two days ago; `live` tells what has happened since. */
  private invent(id: number): Guild | null {
    const { neighbours, clock } = this.game;
    const story = neighbours.guild(id);
    if (!story) return null;
    const world = worldOf(id);
    const people = neighbours.in(world).filter(({ data }) => data.guild === id);
    const diligence = (who: number): number => neighbours.person(who)?.diligence ?? 0;
    const order = people.map(({ data }) => data.id).sort((one, other) => diligence(other) - diligence(one));
    const day = neighbours.today - TOLD_DAYS;
    const sum = order.reduce((all, who) => all + diligence(who), 0);
    const language = this.tongueOf(world);
    const data: GuildData = {
      id,
      world,
      name: story.name[language],
      notice: story.notice[language],
      flag: (story.number * 7) % 20 || 20,
      language: '',
      isOpen: true,
      exp: FIRST_EXP + Math.round(DAILY_EXP * Math.max(0, day - neighbours.firstDay) * sum),
      founded: 0,
      members: Object.fromEntries(
        order.map((who, at) => [who, { place: [places.leader, places.deputy][at] ?? places.member, since: 0 }]),
      ),
      applications: [],
      log: [],
      livedUntil: clock.startOf(day),
    };
    return new Guild(data, this.game);
  }

  /** Neighbours write in the language of the first player who came to their world. */
  private tongueOf(world: number): Language {
    const known = this.tongues.get(world);
    if (known) return known;
    const names = this.game.store.names('roles/') as `roles/${number}`[];
    const [first] = names
      .flatMap((name) => this.game.store.get(name) ?? [])
      .filter((role) => role.world === world)
      .sort((one, other) => one.created - other.created);
    const tongue = languages.find((one) => one === first?.language);
    if (tongue) this.tongues.set(world, tongue);
    return tongue ?? 'en';
  }

  private get now(): number {
    return Math.floor(this.game.now() / 1000);
  }
}
