import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ActVo } from '#data/ActVo';
import { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseSceneList } from '#data/tables';
import { BattleUtils } from '#modules/battle/api';
import type { BoxRow } from '#modules/battle/boxes/boxes';
import type { LineupReply } from '#modules/battle/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './ZhanYiControl';
import type { CampaignReply } from './ZhanYiProxy';

/** The campaign of a player who idles on a stage. */
const campaign = (hook: number, passed: number, prepare?: () => void) =>
  feature('ZhanYiControl', {
    replies: {
      [P.SCENE_SHOW_UP]: (): CampaignReply => {
        const now = App.getServerTime();
        return { a: passed, b: hook, c: now, d: now, e: now - 60, f: 5, g: 5, h: 5, i: {} };
      },
      [P.SCENE_SHOWSCENEBOXPRIZE_UP]: (): BoxRow[] =>
        Object.values(BaseSceneList.list)
          .filter((row) => row.scene_type === 1 && row.box_prizes)
          .map(({ scene_id }) => [scene_id, scene_id <= passed ? 1 : 0]),
      [P.HERO_SHOWEMBATTLE_UP]: { ty: 1, pos: [1, 2, 0, 0, 0, 0], combat: 0, chariot_ids: [] } satisfies LineupReply,
    },
    before: () => {
      const rows = Object.values(BaseRoleList.getRoleList()).filter(({ role_quality }) => role_quality > 4);
      const heroes = [4, 19].map((place, at) =>
        Object.assign(new HeroVo(), { urid: at + 1, role_id: rows[place]?.role_id, skin_id: 0 }),
      );
      App.HeroData.indexArr = heroes;
      App.HeroData.memberList = Object.fromEntries(heroes.map((hero) => [hero.urid, hero]));
      const hook_second = App.getServerTime();
      Object.assign(GlobalData.selfRoleVo, { hook_scene_id: hook, last_scene_id: passed, hook_second });
      prepare?.();
    },
  });

export const previews = {
  Campaign: campaign(8, 7),
  CampaignNext: campaign(45, 45, () => {
    const act = Object.assign(new ActVo(), {
      m_act_id: ActType.GiftPackGuanKa,
      m_end_time: App.getServerTime() + 5400,
    });
    const days = Object.assign(new ActVo(), { m_act_id: ActType.TenDaysLogin });
    App.ActData.mTotalActVo = [act, days];
  }),
  CampaignFight: campaign(60, 59, () => (BattleUtils.battleTime = 75)),
  CampaignWoods: campaign(BaseSceneList.getMapInfos(5)?.[3]?.scene_id ?? 60, 400),
};
