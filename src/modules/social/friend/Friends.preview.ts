import type { Button } from '#engine/Button';
import type { Component } from '#engine/Component';
import { type Samples, avatar, hero, prizes, rows, sample, say, screen } from '#ui/previewSamples';

interface Person {
  name: string;
  head: number;
  level: number;
  gender: 0 | 1 | 2;
  close?: number;
  /** Hours since the last visit; none for who is here now. */
  away?: string;
  boss?: boolean;
  heart?: 0 | 1 | 2;
  given?: boolean;
}
const people: Person[] = [
  { name: 'MossyPebble', head: 504, level: 61, gender: 2, close: 10, boss: true, heart: 1 },
  { name: 'SirSpoonalot', head: 487, level: 52, gender: 1, close: 8, heart: 1 },
  { name: 'Biscuit42', head: 421, level: 49, gender: 0, close: 5, heart: 2, given: true },
  { name: 'tiny turnip', head: 319, level: 17, gender: 2, close: 1, away: '3h', heart: 0 },
  { name: 'NapCaptain', head: 10507, level: 33, gender: 1, close: 3, away: '2d', heart: 0, given: true },
  { name: 'InkyFingers', head: 10413, level: 44, gender: 2, close: 2, away: '5d', heart: 0 },
];

const who = ({ name, head, level, gender }: Person): Samples => ({
  headC: avatar(head, 0.79),
  levelTxt: level,
  genderImg: gender ? ['', 'base_male', 'base_female'][gender]! : { visible: false, inLayout: false },
  nameTxt: name,
});
const friendRow = (one: Person): Samples => {
  const { close = 0, away, boss = false, heart = 0, given = false } = one;
  const tier = close > 9 ? 4 : close > 6 ? 3 : close > 3 ? 2 : 1;
  const art = (name: string, grey: boolean) => ({ icon: `friend_atlas_json.haoyou_${name}${grey ? '_gray' : ''}` });
  return {
    ...who(one),
    closeImg: `friend_atlas_json.haoyou_closeness${tier}`,
    closeTxt: `${say(190437)}${close}/10`,
    onlineTxt: away ? { text: away, color: 0x5c5d81 } : { text: say(21163), color: 0x00ff00, outline: 2 },
    bossBtn: { visible: boss },
    getBtn: { visible: heart > 0, ...art('js', heart === 2) },
    giveBtn: art('zs', given),
  };
};

const panels = ['friendG', 'recommendG', 'applyG', 'bossG', 'blackG'];
const friends = (tab: number, more: () => Samples = () => ({})) =>
  screen(() =>
    sample('FriendsSkin', {
      tabGroup: (group) => {
        const tabs = (group as Component).children as Button[];
        tabs[tab]!.skinState = 'down';
        if (tab !== 2) tabs[2]!.icon = 'dot';
      },
      ...Object.fromEntries(panels.map((name, at) => [name, { visible: at === tab }])),
      ...more(),
    }),
  );
const bossSide = (): Samples => ({ energyTxt: '7', energyTimeTxt: '01:24:10' });

export const previews = {
  Friends: friends(0, () => ({
    heartTxt: 46,
    friendNumTxt: `${say(190319)}${people.length}/30`,
    friendList: rows('FriendListItemSkin', people.map(friendRow)),
  })),
  FriendsNone: friends(0, () => ({
    heartTxt: 0,
    friendNumTxt: `${say(190319)}0/30`,
    friendEmpty: { visible: true },
    friendEmptyTxt: say(190323),
  })),
  FriendsFound: friends(1, () => ({
    idTxt: { prompt: say(190051) },
    recommendList: rows('FriendSearchItemSkin', people.map(who)),
  })),
  FriendsAsking: friends(2, () => ({
    applyNumTxt: 3,
    applyList: rows('FriendApplyItemSkin', people.slice(3).map(who)),
  })),
  FriendsBoss: friends(3, () => ({
    ...bossSide(),
    searchPanel: { visible: false },
    bossFigureG: hero(532, 0, 0, 0.9),
    bossLevelTxt: 'LV 42',
    hpPro: { maximum: 84000, value: 51200 },
    killTxt: say(201176).replace('{rep1}', ''),
    bossCellC: prizes([[2, 13, 20]], { scale: 0.8 }),
  })),
  FriendsSearch: friends(3, () => ({
    ...bossSide(),
    bossPanel: { visible: false },
    lensImg: { visible: true },
    monsterG: { visible: true },
    monsterImg: 'm104',
    searchTimeTxt: '02:10:45',
  })),
  FriendsBlocked: friends(4, () => ({
    blackNumTxt: say(190454).replace('{rep1}', '1'),
    blackList: rows('FriendBlackItemSkin', people.slice(2, 3).map(who)),
  })),
};
