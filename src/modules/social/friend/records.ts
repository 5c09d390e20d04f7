import type { BlockedRecord, PersonRecord } from './replies';

/** A player in the lists of friends, requests and recommendations. */
export class FriendListVO {
  uid: number | string = 0;
  serverid = 0;
  /** The id that players tell each other. */
  ucid: number | string = 0;
  name = '';
  headId = 0;
  level = 0;
  guildId = 0;
  guildName = '';
  guildPosition = 0;
  isOnline = false;
  /** In server seconds. */
  lastOfflineTime = 0;
  playType = 0;
  closeness = 0;
  /** 1 male, 2 female, 0 for those who haven't said. */
  gender = 0;
  /** Their heart: 0 none, 1 can be taken, 2 was taken. */
  friendHeart = 0;
  /** 1 when they were given one today. */
  isGive = 0;
  /** Above 0 while they have a boss. */
  friendBossId = 0;

  copyData(data: PersonRecord): this {
    this.uid = data.a;
    this.serverid = data.b;
    this.ucid = data.c;
    this.name = data.d;
    this.headId = data.e;
    this.level = data.f;
    this.guildId = data.g ?? 0;
    this.guildName = data.h ?? '';
    this.guildPosition = data.i ?? 0;
    this.isOnline = Boolean(Number(data.j));
    this.lastOfflineTime = data.k ?? 0;
    this.playType = data.l ?? 0;
    this.closeness = data.x ?? 0;
    this.gender = Number(data.gender) || 0;
    if (data.u !== undefined) this.friendHeart = data.u;
    if (data.v !== undefined) this.isGive = data.v;
    if (data.w !== undefined) this.friendBossId = data.w;
    return this;
  }
}

/** Somebody whose lines the player doesn't want to see. */
export class FriendBlackVO {
  uid: number | string = 0;
  headId = 0;
  level = 0;
  name = '';
  serverid = 0;
  gender = 0;

  copyData({ a, b, c, d, s, gender }: BlockedRecord): this {
    return Object.assign(this, { uid: a, headId: b, level: c, name: d, serverid: s, gender: Number(gender) || 0 });
  }
}

/** Ids come as numbers or as texts. */
export const isSame = (one: number | string, other: number | string): boolean => String(one) === String(other);
