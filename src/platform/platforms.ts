import { CommonConfig } from '#core/CommonConfig';

type Send = (fields: Record<string, unknown>) => void;

/** What a platform without the native shell brings: where the game is, and how its players log in. */
export interface PlatformAdapter {
  /** Prepares the platform, then starts the game. */
  start(run: () => Promise<void>): Promise<void>;
  /** Logs the player in by the platform's own account; false leaves it to the guest road. */
  login(send: Send): boolean;
}

const adapters = new Map<number, PlatformAdapter>();

/** By the build's platform number. */
export function addPlatform(platform: number, adapter: PlatformAdapter): void {
  adapters.set(platform, adapter);
}

export async function startPlatform(run: () => Promise<void>): Promise<void> {
  const adapter = adapters.get(CommonConfig.platform);
  await (adapter ? adapter.start(run) : run());
}

export const loginOnPlatform = (send: Send): boolean => adapters.get(CommonConfig.platform)?.login(send) ?? false;
