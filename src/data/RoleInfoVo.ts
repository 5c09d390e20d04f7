import type { HeroRecord } from './HeroVo';

/** What anyone may know of a player. */
export interface ProfileReply {
  a?: {
    a: number;
    /** World, account, name, portrait and level. */
    b: number;
    c: string;
    d: string;
    e: number;
    f: number;
    /** Guild, its name, and the place in it. */
    g: number;
    h: string;
    i: number;
    /** 1 while they are here, and when they were last. */
    j: number;
    k: number;
    /** Whether they are a friend of whoever asks. */
    isFriend?: boolean;
    /** What only some servers tell. */
    l?: unknown;
    o?: unknown;
    p?: string;
    r?: number;
    x?: unknown;
    /** Power, line-up and pet. */
    u: number;
    v: (HeroRecord | null)[];
    w?: number;
    y: number;
    gender?: number;
    /** Where they play, as the black list wants to know. */
    dist_id?: number;
  };
  /** Stage, tower floor, places in both arenas, heroes there are and those met, and achievements. */
  b?: { a: number; b: number; c: number; d: number; e: { a: number; b: number }; f: { ty: number }[] };
}

/** A player's profile, as anyone may see it. */
export class RoleInfoVo {
  uid?: number | string;
  sid?: number;
  ucid?: string;
  name = '';
  txid = 0;
  level = 0;
  guild_id = 0;
  guild_name = '';
  guild_post = 0;
  online?: number;
  last_online_time?: number;
  identity?: unknown;
  country?: unknown;
  signature?: string;
  avatar_id?: number;
  combat = 0;
  /** The line-up: heroes with the keys of hero records; an empty place is null. */
  formation: (HeroRecord | null)[] = [];
  suid?: unknown;
  exp?: number;
  chariot_id = 0;
  /** 1 male, 2 female, 0 not chosen. */
  gender = 0;
  /** Campaign progress. */
  guanka?: number;
  tower?: number;
  arena_rank?: number;
  pvp_rank?: number;
  hero_total?: number;
  hero_has?: number;
  /** By six kinds from 1 on. */
  achievement_data: Record<number, { ty: number }> = {};

  setData({ a, b }: ProfileReply): void {
    const player = a ?? ({} as NonNullable<ProfileReply['a']>);
    const progress: Partial<NonNullable<ProfileReply['b']>> = b ?? {};
    this.uid = player.a;
    this.sid = player.b;
    this.ucid = player.c;
    this.name = player.d;
    this.txid = player.e;
    this.level = player.f;
    this.guild_id = player.g;
    this.guild_name = player.h;
    this.guild_post = player.i;
    this.online = player.j;
    this.last_online_time = player.k;
    this.identity = player.l;
    this.country = player.o;
    this.signature = player.p;
    this.avatar_id = player.r;
    this.combat = player.u;
    this.formation = player.v;
    this.suid = player.x;
    this.exp = player.y;
    this.chariot_id = player.w || 0;
    this.gender = player.gender || 0;
    this.guanka = progress.a;
    this.tower = progress.b;
    this.arena_rank = progress.c;
    this.pvp_rank = progress.d;
    this.hero_total = progress.e?.a;
    this.hero_has = progress.e?.b;
    this.achievement_data = {};
    for (const one of Object.values(progress.f ?? {})) this.achievement_data[(one.ty % 6) + 1] = one;
  }
}
