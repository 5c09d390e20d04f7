import type { FriendRow } from './replies';

/** A friend whose homestead can be visited. */
export class HomesteadFriendVO {
  uid = 0;
  serverid = 0;
  ucid = 0;
  name = '';
  headId = 0;
  level = 0;
  guildId = 0;
  guildName = '';
  guildPosition = 0;
  isOnline = false;
  lastOfflineTime = 0;
  playType?: number;
  countryCode?: string;
  playerSign?: string;
  heroId?: number;
  canSteal = 0;
  gender = 0;
  intimacy = 0;

  copyData(row: FriendRow): void {
    Object.assign(this, {
      ...{ uid: row.a, serverid: row.b, ucid: row.c, name: row.d, headId: row.e, level: row.f },
      ...{ guildId: row.g, guildName: row.h, guildPosition: row.i, isOnline: row.j, lastOfflineTime: row.k },
      ...{ playType: row.l, countryCode: row.o, playerSign: row.p, heroId: row.r, canSteal: row.s },
      ...{ gender: row.gender, intimacy: row.intimacy },
    });
  }
}
