import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ActVo } from '#data/ActVo';
import { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseSceneList } from '#data/tables';
import { BattleUtils } from '#modules/battle/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { onLayers } from '#ui/previewData';
import './ZhanYiControl';

/** The campaign of a player who idles on a stage. */
const campaign = (hook: number, passed: number, prepare?: () => void) =>
  onLayers(() => {
    const rows = Object.values(BaseRoleList.getRoleList()).filter(({ role_quality }) => role_quality > 4);
    const heroes = [4, 19].map((place, at) =>
      Object.assign(new HeroVo(), { urid: at + 1, role_id: rows[place]?.role_id, skin_id: 0 }),
    );
    App.HeroData.indexArr = heroes;
    App.HeroData.memberList = Object.fromEntries(heroes.map((hero) => [hero.urid, hero]));
    const now = App.getServerTime();
    Object.assign(GlobalData.selfRoleVo, { level: 60, hook_scene_id: hook, last_scene_id: passed, hook_second: now });
    const boxes = Object.values(BaseSceneList.list).filter((row) => row.scene_type === 1 && row.box_prizes);
    const answers: Record<number, [message: number, payload: unknown]> = {
      [P.SCENE_SHOW_UP]: [P.SCENE_SHOW_DOWN, { a: passed, b: hook, c: now, d: now, e: now - 60, f: 5, g: 5, h: 5 }],
      [P.SCENE_SHOWSCENEBOXPRIZE_UP]: [
        P.SCENE_SHOWSCENEBOXPRIZE_DOWN,
        boxes.map(({ scene_id }) => [scene_id, scene_id <= passed ? 1 : 0]),
      ],
      [P.HERO_SHOWEMBATTLE_UP]: [P.HERO_SHOWEMBATTLE_DOWN, { ty: 1, pos: [1, 2, 0, 0, 0, 0] }],
    };
    App.Socket.send = ({ c }: { c: number }) => {
      const answer = answers[c];
      if (answer) setTimeout(() => App.MessageCenter.dispatch(answer[0], answer[1]));
    };
    prepare?.();
    App.ControllerManager.open('ZhanYiControl');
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
