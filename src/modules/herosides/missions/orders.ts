import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseMissionList } from '#data/tables';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { isDone, type MissionRow } from './board';
import type { HeroMissionProxy } from './HeroMissionProxy';
import { AT_ONCE, COLLECT, COLLECTED_STARS } from './replies';

const proxy = (): HeroMissionProxy | undefined => App.ControllerManager.getController('HeroMissionController')?.proxy;

const take = ({ umid }: MissionRow): void => void (umid && proxy()?.finishUp(COLLECT, umid));

/** The heroes may come home while a question is open: then nothing is paid or lost any more. */
function ifAway(row: MissionRow, then: (umid: number) => void): void {
  if (isDone(row, App.getServerTime())) take(row);
  else if (row.umid) then(row.umid);
}

/** The reward of a rare mission isn't taken by a slip of the finger. */
export function collect(row: MissionRow): void {
  if (row.star >= COLLECTED_STARS) whenAgreed(words.claimTheRewardsOf21348, () => take(row));
  else take(row);
}

export function finish(row: MissionRow): void {
  ifAway(row, (umid) => proxy()?.finishUp(AT_ONCE, umid));
}

export function speedUp(row: MissionRow): void {
  const cost = BaseMissionList.getInfo(row.mission_id ?? 0)?.spend_diamond;
  ifAway(row, () => whenAgreed(messageWith(words.finishAtOnceFor21086, cost), () => finish(row)));
}

export function callBack(row: MissionRow): void {
  ifAway(row, () => whenAgreed(words.callTheseHeroesBack100007, () => ifAway(row, (umid) => proxy()?.cancelUp(umid))));
}

export function lock({ umid, is_locked }: MissionRow): void {
  if (umid && is_locked !== 1) proxy()?.lockUp(1, umid);
}

export function unlock({ umid, is_locked, u_roles }: MissionRow): void {
  if (!umid || !is_locked) return;
  if (u_roles) say(words.heroesAreOutOn200185);
  else proxy()?.lockUp(0, umid);
}

export function seeVip(): void {
  whenAgreed(words.aHigherVipLevel302687, () => {
    // From there no way leads back to the day's tasks.
    GlobalData.isMissionLeave = false;
    App.ControllerManager.close('HeroMissionController');
    App.ControllerManager.open('VipController');
  });
}
