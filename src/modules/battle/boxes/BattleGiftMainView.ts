import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { BaseSceneList } from '#data/tables';
import * as words from '#data/words';
import { Collection } from '#engine/Collection';
import type { Parts } from '#engine/parts';
import { MainUIUtil } from '#modules/main/api';
import { PopUp } from '#ui/PopUp';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { BattleGiftController } from './BattleGiftController';
import { BattleGiftItem } from './BattleGiftItem';
import type { BattleGiftMainSkin } from './BattleGiftSkins';
import { type BoxRow, PITCH, TAKEN, nameOf, nextWaiting, prepare, waiting } from './boxes';

export interface BattleGiftMainView extends Parts<typeof BattleGiftMainSkin> {}

/** By the stages where they wait. */
const pictures = { 20: 'battlegift_melsan', 70: 'battlegift_parvik', 95: 'battlegift_vossin' };
const POINTS = 3000;

/** The boxes of the campaign's stages. */
export class BattleGiftMainView extends PopUp<BattleGiftController> {
  protected readonly skinFile = 'BattleGiftMainSkin';
  private hero = 0;
  private boxes = new Collection<BoxRow>();

  override initUI(): void {
    super.initUI();
    this.list.rowClass = BattleGiftItem;
  }

  override open(hero: unknown = 0): void {
    super.open();
    this.hero = Number(hero) || 0;
    this.showWaiting();
    this.whileOpen.message(EventConst.BATTLEGIFT_PRIZE_STATE_REFRESH, this.offerFusion);
    this.keepAsking(() => this.proxy.req10427());
  }

  private showWaiting(): void {
    const text = (id: number): string => BaseMessagesList.getMessage(id);
    const passed = Number(GlobalData.selfRoleVo.last_scene_id) || 0;
    const { stage, says } = nextWaiting(this.boxes.source, passed) ?? waiting[2];
    this.imgHero.source = `battlegift_json.${pictures[stage]}`;
    this.desc1.text = messageWith(words.clearStage306546, nameOf(BaseSceneList.getInfo(stage), text));
    this.desc2.runs = BaseMessagesList.getParser(text(says));
  }

  showBoxInfo(rows: BoxRow[]): void {
    if (!this.isInit()) return;
    const known = rows.map(([stage, state]): BoxRow => [Number(stage), Number(state)]);
    const top = prepare(known);
    this.list.collection = this.boxes = new Collection(known);
    this.showWaiting();
    this.later(60, () => {
      if (this.hero) this.pointAt(this.hero);
      else this.list.scrollY = top;
    });
  }

  /** Somebody was told that this hero is waiting here. */
  private pointAt(hero: number): void {
    const stage = waiting.find((one) => one.hero === hero)?.stage;
    const at = this.boxes.source.findIndex((box) => box[0] === stage);
    if (at < 0) return;
    this.list.scrollY = PITCH * at;
    if (this.boxes.itemAt(at)?.[1] === TAKEN) return;
    App.GuideUtils.show(null, this, this.list, 0, true);
    this.later(POINTS, () => App.GuideUtils.hide());
  }

  taken(stage: number): void {
    const box = this.boxes.source.find(([one]) => one === stage);
    if (!box) return;
    box[1] = TAKEN;
    this.boxes.updated(box);
    this.showWaiting();
  }

  /** The gift's heroes become a greater one by fusion. */
  private offerFusion(): void {
    whenAgreed(
      messageWith(words.isYoursVisitHero306520, BaseMessagesList.getMessage(words.melsansParcel312998)),
      () => {
        App.ControllerManager.close('BattleGiftController');
        MainUIUtil.openMainSys('');
        App.SendEvent.dispatchEvent(new GameEvent(GameEvent.GO_HEROCOMPOSE));
      },
    );
  }

  override close(): void {
    super.close();
    if (this.hero) App.GuideUtils.hide();
  }
}
defineClass('BattleGiftMainView', BattleGiftMainView);
