import { App } from '#core/App';
import { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';
import type { Node } from '#engine/Node';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import type { FreeSummons, Summoned, Wishes } from './HeroSummonProxy';

/** Ten heroes of three to five stars. */
function ten(): Summoned['roles'] {
  const rows = Object.values(BaseRoleList.getRoleList()).filter((row) => row.role_id === row.b_role_id);
  return [3, 4, 3, 3, 5, 4, 3, 3, 5, 3].map((stars, at) => {
    const some = rows.filter(({ role_quality }) => role_quality === stars);
    return { rid: some[(at * 3) % some.length]?.role_id ?? 0, urid: at };
  });
}

const replies = {
  [ProtocolType.HERO_SHOWSUMMON_UP]: (): FreeSummons => ({ a: App.getServerTime() + 9000, b: 0 }),
  [ProtocolType.HERO_SHOWWISH_UP]: (): Wishes => {
    const fives = Object.values(BaseRoleList.getRoleList()).filter(({ role_quality }) => role_quality === 5);
    return { a: fives.slice(0, 20).map(({ role_id }) => role_id), b: 40 };
  },
  [ProtocolType.USER_GETAVATARS_UP]: [],
  [ProtocolType.HERO_SUMMONROLE_UP]: ({ ty }: { ty: number }): Summoned => ({
    ty,
    roles: [6, 7, 9, 10].includes(ty) ? ten() : ten().slice(4, 5),
  }),
};

/** The tavern; `then` goes on from there. */
const tavern = (then?: (tap: (part: string) => void) => void): (() => Promise<Node>) =>
  feature('HeroSummonController', {
    player: { level: 90, vip: 8, energy: 1000, diamond: 90_000, hc_limit: 300 },
    replies,
    before: () => {
      App.BagData.propDict = { 4: [4, 12], 5: [5, 27], 13: [13, 180] } as never;
      App.ActData.mTotalActVo = [{ m_act_id: 2021, m_end_time: Infinity }] as never;
      App.HeroData.indexArr = [new HeroVo()];
    },
    after: () => {
      const view = App.ViewManager.getView(10024) as unknown as Record<string, Node>;
      setTimeout(() => then?.((part) => view[part]?.dispatchEventWith('touchTap')), 900);
    },
  });

export const previews = {
  Summon: tavern(),
  SummonSettings: tavern((tap) => tap('settingBtn')),
  SummonOne: tavern((tap) => tap('zhaoHBtnFree')),
  SummonFriends: tavern((tap) => tap('zhaoFTBtn')),
  SummonTen: tavern((tap) => tap('zhaoHTBtn')),
};
