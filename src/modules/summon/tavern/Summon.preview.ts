import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';
import type { Node } from '#engine/Node';
import { ProtocolType } from '#net/ProtocolType';
import { onLayers } from '#ui/previewData';

/** The tavern, with a server that answers at once; `then` goes on from there. */
const tavern =
  (then?: (tap: (part: string) => void) => void): (() => Promise<Node>) =>
  () =>
    onLayers(() => {
      Object.assign(GlobalData.selfRoleVo, { uid: 1, level: 90, vip: 8, energy: 1000, diamond: 90_000, hc_limit: 300 });
      App.BagData.propDict = { 4: [4, 12], 5: [5, 27], 13: [13, 180] } as never;
      App.ActData.mTotalActVo = [{ m_act_id: 2021, m_end_time: Infinity }] as never;
      App.HeroData.indexArr = [new HeroVo()];
      const now = App.getServerTime();
      const rows = Object.values(BaseRoleList.getRoleList()).filter((row) => row.role_id === row.b_role_id);
      const ten = [3, 4, 3, 3, 5, 4, 3, 3, 5, 3].map((stars, at) => {
        const some = rows.filter(({ role_quality }) => role_quality === stars);
        return some[(at * 3) % some.length]?.role_id;
      });
      const fives = Object.values(BaseRoleList.getRoleList()).filter(({ role_quality }) => role_quality === 5);
      const replies: Record<number, (ty: number) => object> = {
        [ProtocolType.HERO_SHOWSUMMON_UP]: () => ({ a: now + 9000, b: 0 }),
        [ProtocolType.HERO_SHOWWISH_UP]: () => ({ a: fives.slice(0, 20).map(({ role_id }) => role_id), b: 40 }),
        [ProtocolType.USER_GETAVATARS_UP]: () => [],
        [ProtocolType.HERO_SUMMONROLE_UP]: (ty) => ({
          ty,
          roles: ([6, 7, 9, 10].includes(ty) ? ten : ten.slice(4, 5)).map((rid, urid) => ({ rid, urid })),
        }),
      };
      App.Socket.send = ({ c, ty = 0 }: { c: number; ty?: number }) => {
        const reply = replies[c]?.(ty);
        if (reply) setTimeout(() => App.MessageCenter.dispatch(c + 1, reply, 0), 50);
      };
      App.ControllerManager.open('HeroSummonController');
      const view = App.ViewManager.getView(10024) as unknown as Record<string, Node>;
      setTimeout(() => then?.((part) => view[part]?.dispatchEventWith('touchTap')), 900);
    })();

export const previews = {
  Summon: tavern(),
  SummonSettings: tavern((tap) => tap('settingBtn')),
  SummonOne: tavern((tap) => tap('zhaoHBtnFree')),
  SummonFriends: tavern((tap) => tap('zhaoFTBtn')),
  SummonTen: tavern((tap) => tap('zhaoHTBtn')),
};
