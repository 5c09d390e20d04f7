import { peerOf } from '#core/classes';
import type { Payload } from '#data/PlayerState';
import type { FrameLabel } from '#engine/MovieClip';

/** What line-ups and results ask of other features' classes with static members. */
interface Peers {
  BattleUtils: {
    battleType: number;
    battleSceneId: number;
    isSaodang: boolean;
    FRAME: number;
    battleDataOther: { isSaodang?: boolean; recall?: () => void } | null;
    showLoading(): void;
    clearShowLoadingT(): void;
    removeLoading(): void;
    getPetRes(pet: number): string;
    getHeroResById1(role: number, list: string[], skin?: number): void;
    getFrameNum(name: string, labels: readonly FrameLabel[]): number;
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
