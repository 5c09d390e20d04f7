import { peerOf } from '#core/classes';
import type { Payload } from '#data/PlayerState';

/** What line-ups and results ask of other features' classes with static members. */
interface Peers {
  BattleUtils: {
    battleType: number;
    isSaodang: boolean;
    battleDataOther: { isSaodang?: boolean; recall?: () => void } | null;
    showLoading(): void;
    clearShowLoadingT(): void;
    removeLoading(): void;
    getPetRes(pet: number): string;
  };
  ZhanYiUtils: { showData: Payload; pass_scene_id: number; reqShow(): void };
  TowerUtil: { floors: number; scene_id: number };
  ArenaUtil: { type: number; currentCombat: number; opponentSid: unknown };
  FriendUtil: {
    battleData: { isNext?: boolean; isSaodang?: boolean } | null;
    friendData: Payload;
  };
  HomesteadData: { wildInfo: Payload };
  MainUIUtil: { openMainSys(name: string): void; getTopHeadPanel(): { levelTxt?: { text: string } } | null };
}

export const peer = <K extends keyof Peers>(name: K): Partial<Peers[K]> => peerOf(name);
