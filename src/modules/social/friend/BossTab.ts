/*
 * Runs the player's own clearing in the friend view: the search with its wandering magnifier, the
 * wait until the next one, and the boss with his figure, health and fight. The boss's id, scene
 * and health are kept on the view: `drawBoss` writes them, `fight` sends them along and `fought`
 * lowers the health, so a boss must be drawn before he can be fought. `FriendUtil.isMyBoss` is
 * shared with the windows for other foes and tells whose battle a report belongs to.
 */
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { countDown } from '#core/countDown';
import { inFlight } from '#core/inFlight';
import { ObjectPool } from '#core/ObjectPool';
import { pause } from '#core/taps';
import { BattleTypeCons as Battle } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { BaseFriendSearchList, BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { BattleReport } from '#modules/battle/api';
import { ProtocolType } from '#net/ProtocolType';
import { challenge, foeOf, hasStamina } from './friendFights';
import { FriendUtil } from './FriendUtil';
import type { FriendView } from './FriendView';
import { LittleMonster } from './LittleMonster';
import type { SearchReply } from './replies';

/** Between two searches that count, and how long one looks. */
const [GUARD, LOOKS] = [1100, 1000];
/** The magnifier's circle, and how far it goes in a frame. */
const [RADIUS, STEP] = [50, 0.1];
const FRAME = 1000 / 60;
/** After a time is up, the server is asked what there is now. */
export const SOON = 1000;

interface RoleShow extends Node {
  init(role: number): void;
  dispose(): void;
}

/** The clearing where the player looks for a boss, and fights him. */
export class BossTab {
  readonly monster: LittleMonster;
  private readonly maySearch = pause(GUARD);
  private figure: RoleShow | null = null;
  private stopSearchTime: (() => void) | null = null;

  constructor(private readonly view: FriendView) {
    this.monster = new LittleMonster(view);
  }

  /** The magnifier wanders about for a moment, then the server is asked. */
  search(): void {
    // A slow answer to the last search would have the next one refused.
    if (inFlight.has(ProtocolType.FRIEND_SEARCH_UP) || !this.maySearch()) return;
    const { lensImg } = this.view;
    // Puts the lens back before its place is read. Otherwise a displaced position would become the
    // new start, and the lens would drift further with each search.
    this.stopLens();
    const [x, y] = [lensImg.x, lensImg.y];
    lensImg.visible = true;
    const way = { angle: 0 };
    const onStep = (): void => {
      lensImg.x = x + RADIUS * (1 + Math.cos(way.angle));
      lensImg.y = y + RADIUS * (1 + Math.sin(way.angle));
    };
    // The angle runs to 0.1 * 1000 / (1000 / 60) = 6 radians, a little less than a full turn of
    // about 6.28. The circle's centre lies 50 right of and 50 below the starting place.
    Tween.of(way, { onStep }).to({ angle: (STEP * LOOKS) / FRAME }, LOOKS);
    // This closure remembers where the lens started. After one run it puts an empty function in
    // its own place, so the timer and `dispose` may both call it.
    this.stopLens = () => {
      Tween.removeAll(way);
      Object.assign(lensImg, { x, y, visible: false });
      this.stopLens = () => undefined;
    };
    this.view.later(LOOKS, () => {
      this.stopLens();
      this.view._controller.proxy.getSearchHelp();
    });
  }
  private stopLens = (): void => undefined;

  show(reply: SearchReply, isNew: boolean): void {
    const { view } = this;
    view.nextSearchTime = Number(reply.d) || 0;
    FriendUtil.scoreTime = Number(reply.e) || 0;
    view.countStamina(reply.g);
    this.showPanel(reply.a > 0);
    if (reply.a > 0) view.initBoss(reply);
    // The previous countdown has to end first, or two of them would write to the same label.
    this.stopSearchTime?.();
    // Settled once, when the reply comes. Without a wait the countdown is started with 0, and the
    // check in `done` keeps that from sending another request.
    const isWaiting = view.nextSearchTime > App.getServerTime();
    const done = (): void => {
      if (isWaiting) view.later(SOON, () => view._controller.proxy.getFriendHelp());
    };
    this.stopSearchTime = countDown(view.searchTimeTxt, isWaiting ? view.nextSearchTime : 0, { done });
    view.searchTimeTxt.visible = view.searchTimeTitleTxt.visible = isWaiting;
    view.searchBtn.enabled = !isWaiting;
    // The little monster is there only while the player waits and has no boss.
    if (isWaiting && !(reply.a > 0)) this.monster.show(isNew);
    else this.monster.leave();
  }

  /** The boss, or the search for one. */
  private showPanel(hasBoss: boolean): void {
    const { bossPanel, searchPanel, hurtBtn, killTxt, bossLevelTxt, bossFigureG } = this.view;
    for (const part of [bossPanel, hurtBtn, killTxt, bossLevelTxt, bossFigureG]) part.visible = hasBoss;
    searchPanel.visible = !hasBoss;
  }

  drawBoss({ a, b, c }: SearchReply): void {
    const { view } = this;
    view.bossId = a;
    const row = BaseFriendSearchList.getInfo(b ?? 0);
    const foe = row && foeOf(row.scene_id);
    if (!row || !foe) return;
    view.scene_id = foe.scene_id;
    if (BaseRoleList.getInfo(foe.role_id)) {
      // One figure is taken from the pool and given a new role for each later boss, until
      // `dispose` lets go of it.
      this.figure ??= ObjectPool.pop<RoleShow>('RoleShow');
      this.figure.init(foe.role_id);
      Object.assign(this.figure, { scaleX: 0.6, scaleY: 0.6, takesTouch: false });
      view.bossFigureG.addChild(this.figure);
      view.bossLevelTxt.text = `LV ${foe.role_level}`;
    }
    // Has to be set before `drawHealth`, which takes the bar's maximum from it.
    view.bossHpMax = row.hp_max;
    this.drawHealth(c ?? 0);
    view.killTxt.text = messageWith(words.bossRewards201176, '');
    view.bossCellC.rewards = PrizeParser.parse(row.kill_prizes).slice(0, 1);
  }

  private drawHealth(left: number): void {
    const { view } = this;
    // The view keeps the plain number, even below zero, and only the bar stops at 0. With 300 left
    // and 500 of damage the view holds -200, the bar shows 0, and `fought` hides the boss.
    view.bossCurHp = left;
    view.hpPro.maximum = view.bossHpMax;
    view.hpPro.value = Math.max(0, left);
  }

  fight(): void {
    const { engryNum, bossId, scene_id, bossCurHp: hp, bossHpMax: maxHp } = this.view;
    if (!hasStamina(engryNum)) return;
    FriendUtil.isMyBoss = true;
    challenge(Battle.VS_FRIEND_BOSS, { boss_id: bossId, scene_id, hp, maxHp });
  }

  /** The player's own boss has been hurt. */
  fought({ ty8 }: BattleReport): void {
    // A fight begun from a FoeWindow clears this flag, so its damage isn't taken off the player's
    // own boss. A report without damage counts as 0.
    if (!FriendUtil.isMyBoss) return;
    this.drawHealth(this.view.bossCurHp - (Number(ty8?.hurt) || 0));
    if (this.view.bossCurHp <= 0) this.showPanel(false);
  }

  dispose(): void {
    this.stopLens();
    this.stopSearchTime?.();
    this.monster.leave();
    this.figure?.dispose();
    this.figure = null;
  }
}
