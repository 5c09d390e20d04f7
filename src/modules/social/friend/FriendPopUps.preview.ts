import { PathMar } from '#data/PathMar';
import { type Prize, type Samples, lineup, prizes, rows, sample, say, screen } from '#ui/previewSamples';

const foe = (role: number, level: number): Samples => ({
  lineupC: lineup([[role, level]], 1.2),
  hpPro: { maximum: 84000, value: 51200 },
  energyTxt: 7,
  timeTitleTxt: say(23032),
  timeTxt: '02:10:45',
});
const places = ['first', 'second', 'third'];
const hurt: [name: string, head: number, damage: number][] = [
  ['MossyPebble', 504, 32400],
  ['SirSpoonalot', 487, 28150],
  ['Marigold', 518, 19800],
  ['Biscuit42', 421, 9400],
  ['tiny turnip', 319, 620],
];
const ranks: [rank: string, gifts: readonly Prize[]][] = ['1', '2', '3', '4-5', '6-10', '11-30'].map((rank, at) => [
  rank,
  [
    [7, 0, 200 - 30 * at],
    [2, 13, 60 - 10 * at],
    [2, 19, 30 - 4 * at],
  ],
]);
const medal = (at: number, rank: string): Samples =>
  at < 3 ? { rankImg: `base-rank${at + 1}`, rankTxt: '' } : { rankImg: { visible: false }, rankTxt: rank };

export const previews = {
  FriendBoss: screen(() =>
    sample('FriendBossViewSkin', { ...foe(532, 42), sweepBtn: say(21483), fightBtn: say(190031) }),
  ),
  LittleMonster: screen(() =>
    sample('FriendSmonsterSkin', {
      ...foe(104, 30),
      prizeTxt: say(201176).replace('{rep1}', ''),
      cellC: prizes([[2, 13, 5]], { scale: 0.7 }),
      fightBtn: say(190031),
    }),
  ),
  BossDamage: screen(() =>
    sample('BossHurtRankSkin', {
      rankList: rows(
        'BossHurtRankItemSkin',
        hurt.map(([name, head, damage], at) => ({
          state: places[at] ?? '',
          ...medal(at, String(at + 1)),
          headImg: PathMar.getImagePath(8, head) ?? '',
          nameTxt: name,
          hurtTitleTxt: say(190010),
          hurtTxt: damage,
        })),
      ),
    }),
  ),
  FriendRewards: screen(() =>
    sample('FriendRewardsSkin', {
      prizeList: rows(
        'FriendRewardsItemSkin',
        ranks.map(([rank, gifts], at) => ({ ...medal(at, rank), cellC: prizes(gifts, { scale: 0.8, pitch: 96 }) })),
      ),
    }),
  ),
};
