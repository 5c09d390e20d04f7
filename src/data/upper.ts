import { definedClasses } from '#core/classes';

/** What the player's state asks of classes with static members in the layers beside and above it. */
interface Upper {
  JSUtil: {
    bugly(error: string): void;
    setUser(nickname: string, userId: string): void;
    submitUserData(): void;
    submitRoleInfo(): void;
    submitRoleInfo_Level(): void;
    adjustEvent(name: string): void;
    adjustEvent_gift(name: string): void;
    adjustEvent20038(name: string): void;
    thinking_track(event: string, json?: string): void;
  };
  MainUIUtil: { openMainSys(name: string): void; req108037Day(): void };
  BattleUtils: { battleSceneId: number };
}

/** By name, so that nothing is loaded for it. Undefined while its file isn't loaded, as in the game server. */
export const upper = <K extends keyof Upper>(name: K): Upper[K] | undefined =>
  definedClasses().get(name) as Upper[K] | undefined;
