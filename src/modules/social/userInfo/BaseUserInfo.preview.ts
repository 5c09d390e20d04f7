import type { HeroRecord } from '#data/HeroVo';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './BaseUserInfoController';
import type { CardArg } from './BaseUserInfoController';
import type { Person } from './BaseUserInfoProxy';

const team = [504, 557, 0, 524, 507, 502].map((b, at) =>
  b ? ({ a: at + 1, b, c: 120 - 4 * at, f: 6000, ha: 0, hb: 0 } as HeroRecord) : null,
);
const person: Person = {
  ...{ a: 117, b: 1, c: '100117', d: 'MossyPebble', e: 504, f: 61, g: 3, h: 'The Teapots', i: 3, j: 0, k: 0 },
  ...{ u: 39_400, v: team, w: 2, y: 0, gender: 2 },
};
const card = (arg: CardArg, more: Partial<Person> = {}) =>
  feature('BaseUserInfoController', {
    arg: { uid: 117, ...arg },
    replies: { [P.USER_INFO_UP]: { ...person, ...more } },
  });

export const previews = {
  PlayerCard: card({ view: true }),
  PlayerCardShort: card({ type: 2 }, { d: 'Captain Longname 42', h: '', gender: 0 }),
  FriendCard: card({ isFriend: true }),
  RobotCard: card({ type: 2, isRobot: 1, uid: 1 }),
};
