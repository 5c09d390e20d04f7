import { peerOf } from '#core/classes';
import type { Node } from '#engine/Node';

/** What the pop-ups ask of the main screen, the town and the campaign. */
interface Peers {
  MainUIUtil: {
    getMainView(): { bagBtn?: Node; heroBtn?: Node } | null;
    getTopHeadPanel(): { goldGroup?: Node; diamondGroup?: Node } | null;
    openMainSys(name: string): void;
    functionGuide(id: number): void;
  };
  CityUtil: { functionGuide(id: number): void; hideGuide3Days(): void };
  BattleUtils: { getPetRes(pet: number): string };
  ZhanYiUtils: { pass_scene_id: number };
}

export const peer = <K extends keyof Peers>(name: K): Partial<Peers[K]> => peerOf(name);
