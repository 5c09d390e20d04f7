import { App } from '#core/App';
import { remote } from '#core/remote';
import { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';
import { after } from '#engine/clock';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './XuyuanController';
import type { Bars, Find, PendingSwap, Rewound, Wished } from './XuyuanProxy';

/** Heroes to be swapped, or to show greater ones the way. */
const owned = [502, 502, 503, 503, 503, 503, 503, 507, 511, 511, 511, 511, 511, 518, 520, 524, 410, 421, 434];
const great = [1020, 1011, 1018, 1002, 1103, 1207, 1311];

function fill(): void {
  const roles = [...owned, ...great].filter((role) => BaseRoleList.getInfo(role));
  App.HeroData.indexArr = roles.map((role, at) => {
    const hero = new HeroVo();
    const stars = BaseRoleList.getInfo(role)?.role_quality ?? 5;
    hero.setData(role, stars, 1, null, 0, 0, null, 0, null, null, [0, 0]);
    return Object.assign(hero, { urid: at + 1, role_id: role, level: stars > 9 ? 200 - 5 * at : 100 - 4 * at });
  });
  App.HeroData.memberList = Object.fromEntries(App.HeroData.indexArr.map((hero) => [hero.urid, hero]));
  App.HeroData.heroLimitStatus = { b: [3] };
  const held: Record<number, number> = { 17: 36, 18: 240, 28: 15 };
  App.BagData.getNumsInBag = (_type, id) => held[Number(id)] ?? 0;
}
const bars: Bars = { b: [1, 2, 3, 4, 9].map((a) => ({ a, b: a === 2 ? 100 : 64, c: a === 9 ? 300 : 100 })) };
const finds: Find[] = [502, 518, 511, 503].map((a, at) => ({
  a,
  b: ['Mira', 'Tilda <b>B.</b>', 'Oskar', '花子'][at]!,
}));
const wished: Wished = {
  ty: 1,
  pz: JSON.stringify({ c: { 502: 50, 518: 50, 421: 90, 487: 30, 319: 40, 362: 40 } }),
};
const rewound: Rewound = {
  pv: 1,
  pz: JSON.stringify({ g: 1_870_000, p: { 1: 640_000, 2: 21_400 }, c: { 10: 2300 }, r: { 520: 4 } }),
};

/** Taps one part after the other, each once it is there: a busy machine takes its time. */
function play([part, ...rest]: string[]): void {
  if (!part) return;
  after(500, () => {
    const isThere = Boolean(remote.find(`XuyuanView.${part}`)?.stage);
    if (isThere) remote.tap(`XuyuanView.${part}`);
    play(isThere ? rest : [part, ...rest]);
  });
}

/** Opens a tab, then taps one part after the other. */
const tree = (tab: number, taps: string[] = [], pending: PendingSwap = {}) =>
  feature('XuyuanController', {
    arg: tab === 1 ? 1 : null,
    replies: {
      [P.MYSTICAL_SHOW_UP]: bars,
      [P.MYSTICAL_SUMMON_UP]: wished,
      [P.MYSTICAL_RECORD_UP]: finds,
      [P.MYSTICAL_SHOWCONVERT_UP]: pending,
      [P.HERO_GOBACK_UP]: rewound,
    },
    before: fill,
    after: () => play([...(tab > 1 ? [`tabGroup[${tab}]`] : []), ...taps]),
  });
const first = 'heroList[0]';

export const previews = {
  WishTree: tree(0),
  WishTreeTen: tree(0, ['zhaohuanBtn0']),
  WishTreeLog: tree(0, ['logBtn']),
  WishTreeRules: tree(0, ['helpBtn']),
  HeroSwap: tree(1),
  HeroSwapChosen: tree(1, [first]),
  HeroSwapPending: tree(1, [], { a: 1, b: 503 }),
  HeroSwapResults: tree(1, [first, 'allHeroBtn']),
  HeroTenStarSwap: tree(2, [first]),
  HeroRewind: tree(3, [first]),
  HeroRewindDetails: tree(3, [first, 'heroBackBtn']),
};
