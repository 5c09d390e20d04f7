import { App } from '#core/App';
import { BaseProxy } from '#core/BaseProxy';
import { ActType } from '#data/ActType';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { GuardedJSON } from '#data/GuardedJSON';
import { BaseActivityMissionList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';
import { HERO_BOX } from '#modules/battle/api';
import type { BoxReply, BoxRow } from '#modules/battle/boxes/boxes';
import { MainUIUtil } from '#modules/main/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import type { BootCampController } from './BootCampController';
import type { BootCampMainView } from './BootCampMainView';
import type { ChooseOneView } from './ChooseOneView';
import type { AllClaimed, Claimed, MissionLimit, MissionsDetail, PacksDetail } from './replies';

const { TenDayChallenge, BountyMissions, NovicePreferential } = ActType;
const GRANTED = 1;

/** Tells the shop's owner what was taken. A mission that no table knows is not told. */
function track(event: string, id: number, tell: (limit: MissionLimit, type: number, days: number) => object): void {
  const row = BaseActivityMissionList.getInfo(id);
  const limit = row && GuardedJSON.parse<MissionLimit>(row, row.mission_limit);
  const days = row && GuardedJSON.parse<{ days: number }>(row, row.mission_params)?.days;
  if (!limit || days === undefined) return;
  const what = { ...tell(limit, Number(row.mission_type), days), reward: row.mission_prizes };
  JSUtil.thinking_track(event, JSON.stringify(what));
}

export class BootCampProxy extends BaseProxy {
  /** The track whose rewards were asked for last. */
  mission_type = 0;

  constructor(
    controller: BootCampController,
    private bootCampMainView: BootCampMainView | null,
    private chooseOneView: ChooseOneView | null,
  ) {
    super(controller);
    this.granted(P.ACTIVITY_DETAIL_DOWN, this.back10804);
    this.granted(P.ACTIVITY_GOTPRIZES_DOWN, this.back10806);
    this.granted(P.ACTIVITY_DIAMONDBUY_DOWN, this.back10808);
    this.granted(P.ACTIVITY_ONEKEYPRIZES_DOWN, this.back10818);
    this.granted(P.SCENE_SHOWSCENEBOXPRIZE_DOWN, this.showSceneBoxPrize);
    this.granted(P.SCENE_GOTSCENEBOXPRIZE_DOWN, this.getSceneBoxPrize);
  }

  req10803(aid: number): void {
    this.sendSocketMsg({ c: P.ACTIVITY_DETAIL_UP, aid });
  }
  req10805(aid: number, aiid: number): void {
    this.sendOnce({ c: P.ACTIVITY_GOTPRIZES_UP, aid, aiid });
  }
  req10807(aid: number, aiid: number): void {
    // Purchases are counted here, so an answer that is lost, late or refused must not leave a wrong count.
    this.sendOnce({ c: P.ACTIVITY_DIAMONDBUY_UP, aid, aiid }, () => this.req10803(aid));
  }
  req10817(aid: number, type: number): void {
    if (this.sendOnce({ c: P.ACTIVITY_ONEKEYPRIZES_UP, aid, type })) this.mission_type = type;
  }
  req10427(): void {
    this.sendSocketMsg({ c: P.SCENE_SHOWSCENEBOXPRIZE_UP });
  }
  req10429(stage: number): void {
    this.sendOnce({ c: P.SCENE_GOTSCENEBOXPRIZE_UP, a: String(stage) });
  }

  /** The window once it stands: the guide of the first days asks by the same numbers while it still loads. */
  private get shown(): BootCampMainView | null {
    return this.bootCampMainView?.isShow() ? this.bootCampMainView : null;
  }

  // Other events answer by the same numbers.

  back10804(detail: MissionsDetail | PacksDetail | null): void {
    const view = this.shown;
    const event = Number(detail?.aid);
    if (event === TenDayChallenge) view?.showTendayChallenge(detail as MissionsDetail);
    else if (event === BountyMissions) view?.showBountyMissions(detail as MissionsDetail);
    else if (event === NovicePreferential) view?.showNovicePreferential(detail as PacksDetail);
  }

  back10806(reply: Claimed | null): void {
    if (Number(reply?.aid) === NovicePreferential) this.shown?.noviceRefreshAfterGet(reply as Claimed);
    if (!reply || Number(reply.aid) !== BountyMissions) return;
    this.shown?.updataBountyAwardList(reply);
    track(ThinkingEvent.newbie_activity, reply.aiid, ({ min }, mission_type) => ({ mission_type, stage: min }));
  }

  back10808(reply: Claimed | null): void {
    if (!reply) return;
    this.shown?.refreshTenDayChallengeBuy(reply);
    if (App.ViewManager.isShow(ViewConst.ChooseOneView)) this.chooseOneView?.refreshMissonList(reply);
    track(ThinkingEvent.newbie_discount, reply.aiid, ({ cur_price }, _, days) => ({
      newbie_goods_id: reply.aiid,
      days,
      cost_diamond_count: cur_price,
    }));
  }

  back10818(reply: AllClaimed | null): void {
    if (!reply) return;
    this.shown?.refreshTenDayChallengeOneKeyGet(reply, this.mission_type);
    for (const id of Object.values(reply.mission_ids ?? {}))
      track(ThinkingEvent.newbie_target, id, (_, mission_type, days) => ({ mission_type, days }));
    this.lead();
  }

  showSceneBoxPrize(boxes: BoxRow[] | null): void {
    if (boxes) this.shown?.showLevelsChallenge(Object.values(boxes));
  }

  getSceneBoxPrize(reply: BoxReply | null): void {
    if (reply && Number(reply.ok) === GRANTED) {
      App.SoundManager.playEffect('common_10_mp3');
      if (Number(reply.a) === HERO_BOX) App.MessageCenter.dispatch(EventConst.BATTLEGIFT_PRIZE_STATE_REFRESH, reply);
      App.SendEvent.dispatchEvent(new GameEvent(GameEvent.UPDATE_BATTLEBOX, reply));
      this.shown?.getBoxPrize(reply);
      JSUtil.thinking_track(ThinkingEvent.dungeon_box, JSON.stringify({ dungeon_id: reply.a }));
    }
    this.lead();
  }

  /** The guide of the first days may go on, also when the camp has been left. */
  private lead(): void {
    after(1000, () => MainUIUtil.req108037Day());
  }

  override destroy(): void {
    super.destroy();
    this.bootCampMainView = this.chooseOneView = null;
  }
}
