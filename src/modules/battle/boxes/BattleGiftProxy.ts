import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { ProtocolType } from '#net/ProtocolType';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import type { BattleGiftMainView } from './BattleGiftMainView';
import { type BoxReply, type BoxRow, HERO_BOX } from './boxes';

const GRANTED = 1;

export class BattleGiftProxy extends BaseProxy {
  constructor(
    controller: BaseController,
    private readonly view: BattleGiftMainView,
  ) {
    super(controller);
    this.granted(ProtocolType.SCENE_SHOWSCENEBOXPRIZE_DOWN, this.back10428);
    this.granted(ProtocolType.SCENE_GOTSCENEBOXPRIZE_DOWN, this.back10430);
  }

  req10427(): void {
    this.sendSocketMsg({ c: ProtocolType.SCENE_SHOWSCENEBOXPRIZE_UP });
  }
  req10429(stage: number): void {
    this.sendOnce({ c: ProtocolType.SCENE_GOTSCENEBOXPRIZE_UP, a: String(stage) });
  }

  back10428(list: Record<number, BoxRow> | null): void {
    if (list) this.view.showBoxInfo(Object.values(list));
  }

  back10430(reply: BoxReply | null): void {
    if (!reply || Number(reply.ok) !== GRANTED) return;
    const stage = Number(reply.a);
    App.SoundManager.playEffect('common_10_mp3');
    if (stage === HERO_BOX) App.MessageCenter.dispatch(EventConst.BATTLEGIFT_PRIZE_STATE_REFRESH, reply);
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.UPDATE_BATTLEBOX, reply));
    this.view.taken(stage);
    JSUtil.thinking_track(ThinkingEvent.dungeon_box, JSON.stringify({ dungeon_id: reply.a }));
  }
}
