import { App } from '#core/App';
import { defineClass, peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { Label } from '#engine/Label';
import type { ItemTap } from '#engine/List';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { CommonRankType } from '#modules/battle/api';
import type { RankedAs } from './CommonRankItems';
import type { CommonRankSkin } from './RankSkins';
import { RankWindow } from './RankWindow';
import type { RankReply } from './replies';

const { Guanka, Tower, Friend, ActBoss, MOKU, ActBossGuild, ActCanyon } = CommonRankType;
const titles: Readonly<Record<number, number>> = {
  [Guanka]: words.campaignRanking21222,
  [Tower]: words.cloudTowerRanking190115,
  [Friend]: words.ranking20081,
  [ActBoss]: words.playerRanking190037,
  [MOKU]: words.beastCaveRanking190350,
  [ActBossGuild]: words.guildRanking21198,
  [ActCanyon]: words.ranking20081,
};
/** How a profile is opened: without its buttons for friends and mail. */
const TO_LOOK_AT = 2;

export interface CommonRankMainView extends Parts<typeof CommonRankSkin> {}

/** One of the common rankings. */
export class CommonRankMainView extends RankWindow {
  protected readonly skinFile = 'CommonRankSkin';
  private rankType = 0;

  protected override get notice(): Node {
    return this.nothing0;
  }

  override initUI(): void {
    super.initUI();
    (this.nothing0.part('labelDisplay') as Label).msg = words.noRankingYet190087;
    this.timeTxt.msg = words.timeLeft23302;
    this.whenReady(this.towerPrizeBtn, () => App.ViewManager.open(ViewConst.TowerRankPrizeView));
    this.cellList1.addEventListener('itemTap', ({ data }: Event<ItemTap<RankedAs>>) => data && this.look(data.item));
  }

  override open([type]: [number]): void {
    super.open();
    this.rankType = type;
    this.win.titleMsg = titles[type] ?? words.ranking20081;
    this.nothing0.visible = false;
    this.towerPrizeBtn.visible = type === Tower;
    this.timeC.visible = type === Friend && Boolean(peerOf('FriendUtil').scoreTime);
    this.countDownTxt.text = '';
    if (type === Friend) this.countFriends();
    this.whileOpen.message(EventConst.TOWER_RANK_RED_POINT, () => this.callForPrizes(false));
    this.whileOpen.add(() => this.callForPrizes(false));
    const known = GlobalData.rankCacheData[type] as RankReply | undefined;
    if (known) this.updateView(known);
    this.proxy.reqShowRank(type, (ranking) => {
      const { [type]: former } = GlobalData.rankCacheData;
      if (!former || !this.objDiff(ranking, former)) this.updateView(ranking);
    });
  }

  private updateView(ranking: RankReply): void {
    GlobalData.rankCacheData[this.rankType] = ranking;
    this.callForPrizes(this.rankType === Tower && Boolean(peerOf('TowerUtil').rankRedPoint));
    this.draw(ranking, this.rankType);
  }

  /** The chest on the tower's ranking wants to be opened. */
  private callForPrizes(isDue: boolean): void {
    const { towerPrizeBtn } = this;
    (towerPrizeBtn.part('resIcon') as Picture).source = isDue ? GlobalData.dian : '';
    if (isDue) App.EffectUtils.startObjShake(towerPrizeBtn);
    else App.EffectUtils.stopObjShake(towerPrizeBtn);
  }

  /** Until the friends' week is over. */
  private countFriends(): void {
    const tick = (): void => {
      const left = (peerOf('FriendUtil').scoreTime ?? 0) - App.getServerTime();
      if (left > 0) this.countDownTxt.text = App.DateUtils.getFormatBySecond(left, 1);
      else App.TimerManager.remove(tick, this);
    };
    this.whileOpen.timer(1000, 0, tick);
    tick();
  }

  private look({ a }: RankedAs): void {
    const uid = Number(a);
    if (!this.isReady || this.rankType === ActCanyon || !uid || uid === Number(GlobalData.selfRoleVo.uid)) return;
    App.ControllerManager.open('BaseUserInfoController', { type: TO_LOOK_AT, uid });
  }
}
defineClass('CommonRankMainView', CommonRankMainView);
