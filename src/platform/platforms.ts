import { CommonConfig } from '#core/CommonConfig';

type Send = (fields: Record<string, unknown>) => void;

/** What a platform without the native shell brings: where the game is, and how its players log in. */
export interface PlatformAdapter {
  /** Prepares the platform, then starts the game. */
  start(run: () => Promise<void>): Promise<void>;
  /** Logs the player in by the platform's own account; false leaves it to the guest road. */
  login(send: Send): boolean;
  /** The login screen has been opened. */
  loginShown?(): void;
  /** Tells the platform what the player does. */
  report?(kind: string): void;
}

const adapters = new Map<number, PlatformAdapter>();

/** By the build's platform number. */
export function addPlatform(platform: number, adapter: PlatformAdapter): void {
  adapters.set(platform, adapter);
}

const current = (): PlatformAdapter | undefined => adapters.get(CommonConfig.platform);

export async function startPlatform(run: () => Promise<void>): Promise<void> {
  const adapter = current();
  await (adapter ? adapter.start(run) : run());
}

export const loginOnPlatform = (send: Send): boolean => current()?.login(send) ?? false;
export const loginShownOnPlatform = (): void => current()?.loginShown?.();
export const reportToPlatform = (kind: string): void => current()?.report?.(kind);
